/** The questions of each stop of the path that is about decimals, put together from several generators. */
import { drawnSeed } from '../../core/making/seeded-practice';
import type { RandomSource } from '../../core/numbers/seeded-random';
import type { Exercise } from '../../core/record/exercise';
import { epigraphId } from '../decimal-division/decimal-division-ids';
import { divisionStories, divisions } from '../decimal-division/division-lesson';
import { generateDecimalLinePractice } from './decimal-line';
import { generateDecimalPractice } from './decimal-notation';
import { generateRationalDecimalPractice } from './rational-decimals';

/** Decimals as fractions, digit by digit and on the number line. */
export function decimalUnderstandingPractice(random: RandomSource): Exercise[] {
  const onLine = (['read_decimal_number_line', 'place_decimals_number_line'] as const).flatMap((model) =>
    generateDecimalLinePractice(model, 8, { seed: drawnSeed(random) }),
  );
  const written = (
    [
      ['decimal_fraction_to_decimal', 'fraction-to-decimal', 'decimal-fraction-conversion'],
      ['decimal_to_decimal_fraction', 'decimal-to-fraction', 'decimal-fraction-conversion'],
      ['identify_decimal_place_digit', 'place-value', 'decimal-place-value'],
    ] as const
  ).flatMap(([model, part, helpId]) =>
    generateDecimalPractice(model, 8, {
      seed: drawnSeed(random),
      key: `${epigraphId}/understanding/${part}`,
    }).map((exercise) => withHelpScreen(exercise, helpId)),
  );
  return [...onLine, ...written];
}

/** Divisions only: the stories and the fractions of the lesson belong to the next stop. */
export function decimalDivisionPractice(random: RandomSource): Exercise[] {
  return [
    ...divisions('divide_decimal_by_natural', 18, random),
    ...divisions('transform_decimal_division', 9, random),
    ...divisions('divide_decimal_by_decimal', 9, random),
  ];
}

/** What a quotient says: fractions as decimals, their periods, and stories. */
export function decimalInterpretationPractice(random: RandomSource): Exercise[] {
  const dividedOut = (
    [
      ['fraction_to_decimal', 'fraction-to-decimal'],
      ['classify_decimal_result', 'result-classification'],
      ['identify_period', 'period'],
    ] as const
  ).flatMap(([model, part]) =>
    generateRationalDecimalPractice(model, 10, {
      seed: drawnSeed(random),
      key: `${epigraphId}/interpretation/${part}`,
    }).map((exercise) => withHelpScreen(exercise, 'finite-and-periodic')),
  );
  return [...dividedOut, ...divisionStories(2, random).map((exercise) => withHelpScreen(exercise, 'check-division'))];
}

/** Keeps the explanation that the exercise brings, and opens a help screen of the lesson beside it. */
function withHelpScreen(exercise: Exercise, helpId: string): Exercise {
  if (!exercise.help) throw new Error(`Generated decimal exercise is missing its explanation: ${exercise.id}`);
  return { ...exercise, help: { ...exercise.help, screen: { epigraphId, helpId } } };
}
