/** Grade 4 exercises on the order of numbers to 10 000: neighbours, comparison and sequences. */
import {
  chosenByVariant,
  formatNumber,
  numberOrderExercise,
  pick,
  unsortedNumbers,
} from '../../core/making/generator-helpers';
import { completeChoices, neighborsText, placedExercise, withDistractors } from '../../core/making/practice-unit';
import type { RandomSource } from '../../core/numbers/seeded-random';
import type { Exercise } from '../../core/record/exercise';
import { epigraphId } from './natural-numbers-ids';
import {
  choicesFromPositionalErrors,
  comparisonOf,
  guidedVariant,
  type NaturalModel,
  naturalExercise,
} from './natural-question';

/**
 * Asks for the numbers just before and after a drawn one. The case decides whether one of them
 * lies in another ten, hundred or thousand.
 */
export const neighbors: NaturalModel = (variant, random) => {
  const cases = ['ordinary', 'cross-ten', 'cross-hundred', 'cross-thousand'] as const;
  const caseId = variant === guidedVariant ? 'cross-thousand' : chosenByVariant(variant, random, cases);
  const thousands = 1000 * pick(random, 2, 8);
  // Both ends of a block cross its border: after 5 349 comes 5 350, and before 5 340 comes 5 339.
  // So the last digits are either all nines or all zeros.
  const nineOrNone = (nines: number) => (pick(random, 0, 1) === 1 ? nines : 0);
  // The functions in the table delay the draws: only the chosen case takes numbers from the random
  // source. With plain values every case would draw, and a seed would give other exercises.
  const number =
    variant === guidedVariant
      ? 7999
      : thousands +
        {
          // Units from 2 to 7 keep both neighbours within the same ten, so nothing carries.
          ordinary: () => 100 * pick(random, 1, 8) + 10 * pick(random, 1, 8) + pick(random, 2, 7),
          'cross-ten': () => 100 * pick(random, 2, 8) + 10 * pick(random, 1, 8) + nineOrNone(9),
          'cross-hundred': () => 100 * pick(random, 2, 8) + nineOrNone(99),
          'cross-thousand': () => nineOrNone(999),
        }[caseId]();
  return naturalExercise(
    {
      model: 'grade4_neighbors',
      variant,
      caseId,
      asked: [number],
      description: formatNumber(number),
      ...completeChoices(neighborsText(number - 1, number + 1), [
        neighborsText(number + 1, number - 1),
        neighborsText(number - 10, number + 10),
        neighborsText(number, number + 1),
      ]),
      correctFeedback: '¡Bien! El antecesor es uno menos y el sucesor, uno más.',
      incorrect: 'Busca el número que está justo antes y el que está justo después.',
      skill: 'math.natural-sequence',
      helpStepId: 'cross-thousand',
    },
    random,
  );
};

export const compare: NaturalModel = (variant, random) => {
  const caseId = comparedCase(variant, random);
  return naturalExercise(
    {
      model: 'grade4_compare_four_places',
      variant,
      caseId,
      ...comparisonOf(...comparedNumbers(caseId, variant, random)),
      skill: 'math.natural-order',
      helpStepId: 'compare-four-places',
    },
    random,
  );
};

type ComparedCase = 'equal' | 'same-length' | 'different-length';

/**
 * The guided variant returns before any draw. Otherwise one of six values gives equal numbers, and
 * the variant takes part in the choice between the other two cases.
 */
function comparedCase(variant: number, random: RandomSource): ComparedCase {
  if (variant === guidedVariant) return 'same-length';
  return pick(random, 1, 6) === 1 ? 'equal' : chosenByVariant(variant, random, ['same-length', 'different-length']);
}

function comparedNumbers(caseId: ComparedCase, variant: number, random: RandomSource): [number, number] {
  // Three digits against four: the number of digits alone decides. A further draw settles which
  // side the longer one stands on.
  if (caseId === 'different-length') {
    const short = pick(random, 100, 999);
    const long = pick(random, 1000, 9999);
    return pick(random, 0, 1) === 1 ? [long, short] : [short, long];
  }
  const number = pick(random, 2000, 8000);
  if (caseId === 'equal') return [number, number];
  const distance = pick(random, 20, 90);
  // Even variants put the larger number on the right, odd ones on the left. From 2 000 − 90 to 8
  // 000 + 90 the second number keeps four digits.
  return [number, variant % 2 === 0 ? number + distance : number - distance];
}

export const orderFour: NaturalModel = (variant, random) => {
  const first = pick(random, 1000, 7000) + variant;
  // A gap of at least 10 keeps the three numbers different and already in ascending order, as
  // orderExercise expects them.
  const second = first + pick(random, 10, 80);
  const third = second + pick(random, 10, 80);
  return orderExercise(
    {
      model: 'grade4_order_four_places',
      variant,
      ascending: [first, second, third],
      incorrect: 'Compara desde el lugar de mayor valor.',
      helpStepId: 'compare-four-places',
    },
    random,
  );
};

interface OrderQuestion {
  model: string;
  variant: number;
  caseId?: string;
  ascending: readonly number[];
  incorrect: string;
  helpStepId: string;
}

/**
 * Takes the numbers in ascending order and does not sort them itself. They are mixed for display,
 * while asked records them sorted, so the same three numbers count as the same question however
 * they are mixed.
 */
export function orderExercise({ caseId, ascending, ...parts }: OrderQuestion, random: RandomSource): Exercise {
  const exercise = numberOrderExercise({
    ...parts,
    epigraphId,
    prompt: 'Preparando pregunta',
    numbers: unsortedNumbers(ascending, random),
    correctFeedback: '¡Bien! Ordenaste de menor a mayor.',
    skill: 'math.natural-order',
    random,
  });
  return placedExercise(exercise, {
    epigraphId,
    modelId: parts.model,
    params: { ...(caseId === undefined ? {} : { caseId }), asked: ascending.join(',') },
  });
}

// Sequences

const jumps = {
  'add-2': 2,
  'subtract-2': -2,
  'add-5': 5,
  'subtract-5': -5,
  'add-10': 10,
  'subtract-10': -10,
  'add-20': 20,
  'subtract-20': -20,
  'add-100': 100,
  'subtract-100': -100,
} as const;

const sequenceCases = [...(Object.keys(jumps) as (keyof typeof jumps)[]), 'multiply-by-10'] as const;

export const sequence: NaturalModel = (variant, random) => {
  const caseId = variant === guidedVariant ? 'add-10' : chosenByVariant(variant, random, sequenceCases);
  // Splits the shown terms from the rest, which holds the choices and the feedback and goes into
  // the question as it is.
  const { terms, ...answered } =
    caseId === 'multiply-by-10' ? timesTen(random) : withJump(jumps[caseId], variant, random);
  // The first term is enough for asked: together with the case it fixes the whole sequence.
  return naturalExercise(
    {
      model: 'grade4_number_pattern',
      variant,
      caseId,
      asked: terms.slice(0, 1),
      description: [...terms.map(formatNumber), '?'].join(' · '),
      ...answered,
      skill: 'math.natural-patterns',
      helpStepId: 'follow-the-pattern',
      helpScreenId: 'sequence-help',
    },
    random,
  );
};

/** The first three terms, and what the learner answers the fourth with. */
function withJump(jump: number, variant: number, random: RandomSource) {
  const reach = 3 * Math.abs(jump);
  // The range leaves room for all four terms between 1 000 and 10 000. With a jump of 20 the start
  // is at most 9 940, and with −20 at least 1 060.
  const [least, most] = jump > 0 ? [1000, 10_000 - reach] : [1000 + reach, 10_000];
  // Drawn for even variants too, which do not use it. Moving the draw into the condition below
  // would shift the later draws of a seed.
  const drawn = pick(random, least, most);
  const start = variant % 2 === 0 ? startNearBoundary(jump, least, most, random) : drawn;
  const [second, third, answer] = [start + jump, start + 2 * jump, start + 3 * jump];
  const sign = Math.sign(jump);
  // The sign places the near misses between the third term and the answer, for falling sequences
  // as well. Five candidates are needed: with a jump of 2 and the answer 10 000, the two near
  // misses are both 9 999 and 10 002 is out of range, which leaves 9 998, 9 999 and 9 996.
  return {
    terms: [start, second, third],
    ...choicesFromPositionalErrors(answer, [third, third + sign, answer - sign, answer + jump, second], 1000, 10_000),
    correctFeedback: '¡Bien! Encontraste el salto que se repite.',
    incorrect: 'Compara dos números vecinos y repite ese mismo salto.',
  };
}

function timesTen(random: RandomSource) {
  random(); // Not used, but without this draw a seed would give other exercises.
  const start = pick(random, 1, 9);
  const third = 100 * start;
  // A start of 4 shows 4 · 40 · 400 and asks for 4 000, beside 400, 410 and 404. As the start
  // stays below 10, the last two always differ.
  return {
    terms: [start, 10 * start, third],
    ...withDistractors(1000 * start, [third, third + 10, third + start]),
    correctFeedback: '¡Bien! Cada término es diez veces el anterior.',
    incorrect: 'Compara dos términos vecinos: ¿cuántas veces aumenta el número?',
  };
}

/** One to three steps before a whole ten, hundred or thousand. A start that two of them share is listed for each. */
function startNearBoundary(step: number, least: number, most: number, random: RandomSource): number {
  const size = Math.abs(step);
  // Steps of 2 and 5 aim at whole tens, 10 and 20 at hundreds, and 100 at thousands.
  const unit = size >= 100 ? 1000 : size >= 10 ? 100 : 10;
  const starts: number[] = [];
  // A rising sequence may start at most and meet its boundary three steps later, so the loop runs
  // that far: with a step of 10 and most 9 970, the boundary 10 000 still gives the start 9 970.
  for (let boundary = Math.ceil(least / unit) * unit; boundary <= most + 3 * size; boundary += unit) {
    for (const steps of [1, 2, 3]) {
      // The signed step puts the start on the right side: before 3 000 a step of 20 gives 2 980,
      // and a step of −20 gives 3 020.
      const start = boundary - steps * step;
      if (start >= least && start <= most) starts.push(start);
    }
  }
  // A start listed twice is drawn more often, such as 1 005 with a step of 5, which lies before
  // both 1 010 and 1 020. Removing duplicates would change what a seed gives.
  return starts[pick(random, 0, starts.length - 1)]!;
}
