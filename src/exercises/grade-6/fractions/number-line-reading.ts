/** Reads the fraction at a point of the line from 0 to 1. */
import { fractionsEquivalent } from '../../core/numbers/fraction-math';
import { wholeNumbers } from '../../core/numbers/integers';
import type { FractionValue } from '../../core/numbers/values';
import type { MultipleChoiceExercise } from '../../core/record/exercise';
import { epigraphId } from './fractions-ids';

/** Not finished: its right option comes first until a session takes it. */
export function numberLine(id: string, { numerator, denominator }: FractionValue): MultipleChoiceExercise {
  // The ids count from 1 in the order misreadings returns, so `option-1` is the likeliest slip.
  // That list can hold fewer than three, and the question then has fewer options.
  const mistakes = misreadings({ numerator, denominator }).map((fraction, index) => ({
    id: `option-${index + 1}`,
    fraction,
  }));
  // Numerator and denominator also set the drawing: 3/4 gives four intervals with the point at
  // index 3. `correctOptionId` must match the id of the first option.
  return {
    id,
    type: 'multiple-choice',
    prompt: '¿Qué fracción representa el punto azul?',
    optionLayout: 'grid',
    numberLinePresentation: {
      denominator,
      intervalCount: denominator,
      markedIndex: numerator,
      labelMode: 'endpoints',
    },
    help: { explanation: { epigraphId, stepId: 'fraction-number-line' } },
    options: [{ id: 'correct', fraction: { numerator, denominator } }, ...mistakes],
    correctOptionId: 'correct',
    feedback: {
      correct: '¡Correcto! Leíste la posición de la fracción en el rayo.',
      incorrect:
        'Cuenta en cuántas partes iguales está dividido el tramo de 0 a 1: ese es el denominador. Después cuenta los saltos desde 0 hasta el punto.',
    },
    skills: ['fractions.number-line'],
    generation: {
      generatorId: 'read_fraction_number_line',
      params: { intervalCount: denominator, markedIndex: numerator, numerator, denominator },
    },
  };
}

/** Up to three: the nearest marks first, then marks counted in place of parts and terms in the wrong order. */
function misreadings(answer: FractionValue): FractionValue[] {
  const { numerator, denominator } = answer;
  const distance = (mark: FractionValue) => Math.abs(mark.numerator - numerator);
  // The sort is stable, so of two marks equally far away the lower comes first: for 3/5 the order
  // is 2/5, 4/5, 1/5. With few marks `nearest` or `next` is undefined; for 1/2 both are.
  const [nearest, next, ...others] = wholeNumbers(1, denominator - 1)
    .filter((mark) => mark !== numerator)
    .map((mark) => ({ numerator: mark, denominator }))
    .sort((a, b) => distance(a) - distance(b));
  // The order is the priority, since the loop stops keeping after three. For 3/4 it reads 2/4,
  // 1/4, 3/5, 4/3, and the swapped 4/3 is left over.
  const candidates = [
    nearest,
    next,
    { numerator, denominator: denominator + 1 },
    { numerator: denominator, denominator: numerator },
    ...others,
  ];
  const kept: FractionValue[] = [];
  for (const candidate of candidates) {
    // This skips the undefined places and whatever equals the answer or an earlier pick in value,
    // not just in its terms. Without it two options could both be right.
    const isNew = candidate && ![answer, ...kept].some((earlier) => fractionsEquivalent(earlier, candidate));
    if (isNew && kept.length < 3) kept.push(candidate);
  }
  return kept;
}

/** The same question with every mark labelled, for a lesson. */
export function createGuidedNumberLineExercise(
  stepName: string,
  numerator: number,
  denominator: number,
): MultipleChoiceExercise {
  const exercise = numberLine(`${epigraphId}/guided/${stepName}`, { numerator, denominator });
  // The inner spread carries over `markedIndex`, so the point stays where it was and just the
  // labels change.
  return {
    ...exercise,
    numberLinePresentation: {
      ...exercise.numberLinePresentation,
      denominator,
      intervalCount: denominator,
      labelMode: 'all',
    },
  };
}
