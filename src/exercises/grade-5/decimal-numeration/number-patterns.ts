/** Grade 5 exercises on number sequences: the missing one of four terms. */
import { oneOf, pick } from '../../core/making/generator-helpers';
import { withDistractors } from '../../core/making/practice-unit';
import { formatNumberPattern } from '../../core/numbers/number-format';
import type { RandomSource } from '../../core/numbers/seeded-random';
import type { Exercise } from '../../core/record/exercise';
import { decimalExercise } from './decimal-question';

/** A case tells the rule and whether the last term is missing or the third. */
export const grade5NumberPatternCases = [
  'add-fixed-next',
  'subtract-fixed-interior',
  'divide-by-four-next',
  'double-and-add-three-interior',
  'add-crossing-next',
  'subtract-crossing-interior',
  'double-and-add-three-next',
  'divide-by-four-interior',
  'add-fixed-interior',
  'subtract-fixed-next',
  'add-crossing-interior',
  'subtract-crossing-next',
] as const;

type PatternCase = (typeof grade5NumberPatternCases)[number];

const crossedBoundaries = [
  { boundary: 100, crossedOrder: 'centenas' },
  { boundary: 1000, crossedOrder: 'millares' },
  { boundary: 10_000, crossedOrder: 'decenas de millar' },
] as const;

interface Sequence {
  terms: readonly number[];
  rule: string;
  /** What is added, divided by, or added after doubling. */
  step: number;
  /** Where the terms reach another order, and which. */
  boundary?: number;
  crossedOrder?: string;
}

export function numberPatternForCase(caseId: PatternCase, variant: number, random: RandomSource): Exercise {
  const { terms, rule, step, boundary = 0, crossedOrder = 'none' } = drawnSequence(caseId, random);
  // The case names steer the code: their beginning chooses the rule in drawnSequence and in
  // mistakes, their end the missing term. A new case must keep that form, or it is treated as a
  // subtraction with the last term missing.
  const missingIndex = caseId.endsWith('interior') ? 2 : 3;
  const [before = 0, missing = 0] = terms.slice(missingIndex - 1);
  const exercise = decimalExercise(
    {
      model: 'grade5_number_pattern',
      variant,
      description: formatNumberPattern(terms, missingIndex),
      ...withDistractors(missing, mistakes(caseId, step, before, missing)),
      correctFeedback: '¡Bien! Encontraste y aplicaste la regla de la secuencia.',
      incorrect: 'Compara los términos vecinos y busca el cambio que se repite.',
      skill: 'math.grade5.natural-patterns',
      helpStepId: 'number-patterns',
      params: { caseId, terms: terms.join(','), missingIndex, rule, step, boundary, crossedOrder },
    },
    random,
  );
  // Takes variant out of the recorded parameters and keeps the others. The exercise is copied
  // rather than changed.
  const { variant: _, ...params } = exercise.generation?.params ?? {};
  return { ...exercise, generation: { ...exercise.generation!, params } };
}

function drawnSequence(caseId: PatternCase, random: RandomSource): Sequence {
  if (caseId.startsWith('divide-by-four')) {
    // The terms are built backwards from the last, so that each division is exact: last 5 and step
    // 3 give 135, 45, 15, 5. The divisor is the drawn step, from 2 to 4.
    const step = pick(random, 2, 4);
    const last = pick(random, 1, 8);
    return { terms: [3, 2, 1, 0].map((power) => last * step ** power), rule: `dividir entre ${step}`, step };
  }
  if (caseId.startsWith('double-and-add-three')) {
    const terms = [pick(random, 4, 12)];
    const step = pick(random, 1, 5);
    // A start of 7 with step 3 gives 7, 17, 37, 77.
    while (terms.length < 4) terms.push(2 * terms.at(-1)! + step);
    return { terms, rule: `multiplicar por 2 y sumar ${step}`, step };
  }
  const adds = caseId.startsWith('add');
  const rule = adds ? 'sumar una cantidad fija' : 'restar una cantidad fija';
  if (caseId.includes('crossing')) {
    const crossed = oneOf(random, crossedBoundaries);
    const step = oneOf(random, [5, 6, 20, 35]) * (adds ? 1 : -1);
    // The boundary is the third term: it is itself missing in an interior case, and otherwise the
    // missing term is the first beyond it. For 1000, step 20 gives 960, 980, 1000, 1020, and step
    // -20 gives 1040, 1020, 1000, 980.
    return { terms: [-2, -1, 0, 1].map((steps) => crossed.boundary + steps * step), rule, step, ...crossed };
  }
  const step = adds ? 10 * pick(random, 1, 5) : -pick(random, 2, 5);
  // A subtraction starts at 40 or more and goes down three steps of at most 5, so its terms stay
  // at 25 or above.
  const first = adds ? 10 * pick(random, 1, 9) : pick(random, 40, 95);
  return { terms: [0, 1, 2, 3].map((steps) => first + steps * step), rule, step };
}

/** Of someone who goes on from the term before. */
function mistakes(caseId: PatternCase, step: number, before: number, missing: number): number[] {
  const oneMore = [1, 2, 3, 4].map((distance) => missing + distance);
  if (caseId.startsWith('divide')) {
    return [before, before - step, before / (step === 2 ? 4 : 2), 2 * missing, ...oneMore];
  }
  // After 37 with step 3 the answer is 77. The mistakes are 74, without the addition, 40, without
  // the doubling, and 111, tripled.
  if (caseId.startsWith('double')) return [2 * before, before + step, 3 * before, ...oneMore];
  // Steps here are at least 2 in size, so the three values differ from the answer and from each
  // other, without the help of oneMore. After 20, 50, 80 with answer 110 they are 80, 111 and 50.
  return [before, missing + Math.sign(step), caseId.endsWith('interior') ? missing + step : before - step];
}
