/** Grade 2 practice of adding and subtracting to 100: numbers, calculation and stories. */

import { pick } from '../../core/making/generator-helpers';
import { groupBuilder, type ModelDraw, type PracticeUnit, practiceOf } from '../../core/making/practice-unit';
import type { RandomSource } from '../../core/numbers/seeded-random';
import type { Exercise } from '../../core/record/exercise';
import { addSubtractSkills, epigraphId } from './add-subtract-ids';
import { sumQuestion } from './number-questions';
import { buildMakeTen, buildNumbers, makeTenModels, numbersModels } from './numbers';
import {
  buildCrossAdd,
  buildCrossSubtract,
  buildNoCross,
  buildTwoDigit,
  crossAddModels,
  crossSubtractModels,
  noCrossModels,
  twoDigitModels,
} from './sums';

// Stories: the editors' questions tell them

const problemsModels = {
  join: ['lapices', 'patio'],
  remove: ['globos', 'caramelos'],
  compare_story: ['bolas', 'mangos'],
} as const;

/**
 * Each builder passes story the drawn values, the right answer and the result of the opposite
 * operation, which becomes the first wrong answer.
 */
const buildProblems = groupBuilder(problemsModels, {
  // As a is at least 12 and b at most 9, the trap a − b stays positive: 12 and 9 give the answer
  // 21 and the trap 3.
  join(storyContext, random) {
    const a = pick(random, 12, 60);
    const b = pick(random, 3, 9);
    return story({ storyContext, a, b }, a + b, a - b);
  },
  // With a up to 90 and b up to 9 the trap a + b reaches at most 99, so it stays within the limit
  // of 100 for options.
  remove(storyContext, random) {
    const a = pick(random, 20, 90);
    const b = pick(random, 3, 9);
    return story({ storyContext, a, b }, a - b, a + b);
  },
  // The difference is drawn and b derived from it, so b is at least 30 − 25 = 5. The trap a + b
  // can pass 100, as 90 + 87 does; numberChoices then drops it and near misses take its place.
  compare_story(storyContext, random) {
    const a = pick(random, 30, 90);
    const difference = pick(random, 3, 25);
    const b = a - difference;
    return story({ storyContext, a, b }, difference, a + b);
  },
});

/**
 * No data is passed, since the story itself shows the numbers. sumQuestion records the answer
 * after the given values and adds near misses behind the single trap.
 */
function story(values: ModelDraw['params'], answer: number, wrongOperation: number): ModelDraw {
  return sumQuestion({ helpId: 'as2-problems', values, answer, traps: [wrongOperation] });
}

/** The models of each skill group with their cases, in the order in which they take turns. */
export const addSubtractModels = {
  makeTen: makeTenModels,
  numbers: numbersModels,
  noCross: noCrossModels,
  crossAdd: crossAddModels,
  crossSubtract: crossSubtractModels,
  twoDigit: twoDigitModels,
  problems: problemsModels,
} as const;

export type AddSubtractGroup = keyof typeof addSubtractModels;

/**
 * The keys of builders must match those of addSubtractModels, and each builder handles the models
 * and cases listed under its key.
 */
const unit: PracticeUnit<AddSubtractGroup> = {
  epigraphId,
  modelPrefix: 'grade2_as_',
  incorrectFeedback: 'Revisa el cálculo con calma.',
  skills: addSubtractSkills,
  models: addSubtractModels,
  builders: {
    makeTen: buildMakeTen,
    numbers: buildNumbers,
    noCross: buildNoCross,
    crossAdd: buildCrossAdd,
    crossSubtract: buildCrossSubtract,
    twoDigit: buildTwoDigit,
    problems: buildProblems,
  },
};

/**
 * Uses unit at call time, so the practice can be asked for only after this module has loaded.
 */
export function addSubtractPractice(group: AddSubtractGroup, count: number, random?: RandomSource): Exercise[] {
  return practiceOf(unit, group, count, random);
}
