/** What the questions on the natural numbers of grade 4 share: how they are finished, and how numbers become options. */
import type { ChoiceParts } from '../../core/making/generator-helpers';
import { placedChoice, signChoices, withDistractors } from '../../core/making/practice-unit';
import { isWholeWithin } from '../../core/numbers/integers';
import { parseNumberComparison } from '../../core/numbers/number-comparison';
import { expandedForm, formatNumber, placeValues } from '../../core/numbers/number-format';
import type { RandomSource } from '../../core/numbers/seeded-random';
import type { Exercise, ExerciseParams } from '../../core/record/exercise';
import { epigraphId } from './natural-numbers-ids';

/** The variant counts the turns of the model; many models change their form with it. */
export type NaturalModel = (variant: number, random: RandomSource) => Exercise;

/** The variant of the questions that a lesson solves with the learner. Some models then ask for a case worth showing. */
export const guidedVariant = 20;

interface NaturalQuestion extends Omit<ChoiceParts, 'epigraphId' | 'prompt' | 'random'> {
  caseId?: string | undefined;
  /** The drawn numbers, which tell the question from others of its case. */
  asked?: readonly number[];
  /** More values for the wording. */
  params?: ExerciseParams;
  helpScreenId?: string;
}

export function naturalExercise(question: NaturalQuestion, random: RandomSource): Exercise {
  const { caseId, asked, params, helpScreenId, ...parts } = question;
  return placedChoice({
    ...parts,
    epigraphId,
    random,
    params: {
      ...(caseId === undefined ? {} : { caseId }),
      ...(asked === undefined ? {} : { asked: asked.join(',') }),
      ...params,
    },
    helpId: helpScreenId === undefined ? undefined : { step: parts.helpStepId, screen: helpScreenId },
  });
}

// Numbers by their places, 0 for the units

export function digitOf(value: number, place: number): number {
  return Math.floor(value / 10 ** place) % 10;
}

/** The digits of two places change places; beside an empty place, a digit moves there. */
export function exchanged(value: number, place: number, other: number): number {
  return value + (digitOf(value, other) - digitOf(value, place)) * (10 ** place - 10 ** other);
}

/** All that come of exchanging two of the places. */
export function exchangedPairs(value: number, places: readonly number[]): number[] {
  return places.flatMap((place, index) => places.slice(index + 1).map((other) => exchanged(value, place, other)));
}

// Options

/** The right number and, after it, the first three other candidates within the range. */
export function choicesFromPositionalErrors(
  correct: number,
  candidates: readonly number[],
  least: number,
  most: number,
) {
  return withDistractors(
    correct,
    candidates.filter((candidate) => isWholeWithin(candidate, least, most)),
  );
}

/** "5 000 + 300 + 2". */
export function expansionOf(value: number): string {
  return expandedForm(placeValues(value));
}

/** Which sign stands between two numbers, with feedback that names the place that decides. */
export function comparisonOf(left: number, right: number) {
  const description = `${formatNumber(left)} __ ${formatNumber(right)}`;
  const { placeName = '' } = parseNumberComparison(description) ?? {};
  const place = `${placeName === 'millares' ? 'los' : 'las'} ${placeName}`;
  const { choices, correct } = signChoices(left, right);
  return {
    asked: [left, right],
    description,
    choices,
    correct,
    ...(left === right
      ? {
          correctFeedback: '¡Bien! Los dos números tienen el mismo valor.',
          incorrect: 'Comprueba si las dos escrituras representan el mismo número.',
        }
      : {
          correctFeedback: `¡Bien! La primera diferencia aparece en ${place}.`,
          incorrect: `Compara ${place}; allí aparece la primera diferencia.`,
        }),
  };
}
