/** What the lesson on dividing decimals asks: the practice of its two classes, their checks and its assessment. */
import type { DecimalDivisionModel } from '../../core/checks/decimal-division-rules';
import { drawnSeed } from '../../core/making/seeded-practice';
import type { RandomSource } from '../../core/numbers/seeded-random';
import type { Exercise } from '../../core/record/exercise';
import { generateRationalDecimalPractice } from '../decimal-notation/rational-decimals';
import { generateDecimalDivisionPractice } from './decimal-division';
import { epigraphId } from './decimal-division-ids';
import { storyExercise } from './division-stories';

/** For the class "divide-by-natural": divisions, then fractions that are divided out. */
export function naturalPractice(count: number, random: RandomSource = Math.random): Exercise[] {
  // The extras come out of `count` and are not added to it: 3 gives two divisions and one
  // fraction, 7 gives five divisions and both fraction models.
  const extras = extraQuestions(count);
  return [
    ...divisions('divide_decimal_by_natural', count - extras, random),
    ...(['fraction_to_decimal', 'classify_decimal_result'] as const)
      .slice(0, extras)
      .flatMap((model, index) =>
        generateRationalDecimalPractice(model, 1, { seed: drawnSeed(random), key: `${epigraphId}/result/${index}` }),
      ),
  ];
}

/** For the class "divide-by-decimal": equal divisions, quotients, then stories. */
export function decimalPractice(count: number, random: RandomSource = Math.random): Exercise[] {
  const extras = extraQuestions(count);
  // Rounding down leaves an odd question to the equal divisions: 10 splits into 4, 4 and 2
  // stories, 7 into 3, 2 and 2. A count of 1 leaves no quotients at all.
  const quotients = Math.floor((count - extras) / 2);
  return [
    ...divisions('transform_decimal_division', count - extras - quotients, random),
    ...divisions('divide_decimal_by_decimal', quotients, random),
    ...divisionStories(extras, random),
  ];
}

/**
 * There are two stories to take from, so a higher count still gives two. Each story's own name
 * ends its id, which keeps the pair apart.
 */
export function divisionStories(count: number, random: RandomSource): Exercise[] {
  return (['ribbon', 'market'] as const).slice(0, count).map((story) => storyExercise(story, story, random));
}

export function naturalCheck(): Exercise[] {
  return naturalPractice(3);
}

export function decimalCheck(): Exercise[] {
  return decimalPractice(3);
}

/**
 * The story is named `assessment` here, so its id differs from that of the market story in the
 * practice.
 */
export function assessmentExercises(): Exercise[] {
  return [
    ...divisions('divide_decimal_by_natural', 2, Math.random),
    ...divisions('transform_decimal_division', 1, Math.random),
    ...divisions('divide_decimal_by_decimal', 1, Math.random),
    storyExercise('market', 'assessment', Math.random),
  ];
}

/**
 * An empty request returns before a seed is drawn, so it takes nothing from `random` and the
 * groups after it draw as if it were not there.
 */
export function divisions(model: DecimalDivisionModel, count: number, random: RandomSource): Exercise[] {
  if (count <= 0) return [];
  return generateDecimalDivisionPractice(model, count, { seed: drawnSeed(random), key: `${epigraphId}/${model}` });
}

/**
 * The result never exceeds 2, which is as many fraction models and stories as the callers can
 * slice off.
 */
function extraQuestions(count: number): number {
  if (count >= 7) return 2;
  return count >= 3 ? 1 : 0;
}
