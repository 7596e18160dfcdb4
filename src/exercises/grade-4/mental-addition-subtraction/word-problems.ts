/** Grade 4 practice of word problems with addition and subtraction, about a child and their things or about books. */

import {
  groupBuilder,
  type ModelDraw,
  type PracticeUnit,
  practiceExercise,
  practiceOf,
  valuesText,
  withDistractors,
} from '../../core/making/practice-unit';
import type { RandomSource } from '../../core/numbers/seeded-random';
import type { Exercise } from '../../core/record/exercise';
import { type Between, type Range, shiftedDraws } from '../calculation';
import { epigraphId, problemSkillId } from './mental-add-subtract-ids';

const levels = ['level-1', 'level-2', 'level-3'] as const;
type Level = (typeof levels)[number];

export const wordProblemModels = {
  join: levels,
  remove: levels,
  compare: levels,
  missing: levels,
  initial: levels,
  'two-step': levels,
} as const;

export function wordProblemPractice(count: number, random?: RandomSource): Exercise[] {
  return practiceOf(unit, 'problems', count, random);
}

/** The question that the lesson works out with the learner: always the same. */
export function wordProblemGuided(model: keyof typeof wordProblemModels): Exercise {
  return practiceExercise(unit, 'problems', model, 0, () => 0);
}

const names = ['Ana', 'Luis', 'Marta', 'Pablo', 'Elena', 'Daniel'] as const;
const things = [
  { item: 'mangos', cuantos: 'Cuántos' },
  { item: 'estampas', cuantos: 'Cuántas' },
  { item: 'lápices', cuantos: 'Cuántos' },
  { item: 'libros', cuantos: 'Cuántos' },
  { item: 'naranjas', cuantos: 'Cuántas' },
  { item: 'canicas', cuantos: 'Cuántas' },
] as const;
/** Nobody owns 445 mangos. */
const thingsByTheHundred = things.filter(({ item }) => item === 'estampas' || item === 'canicas');

interface Amounts {
  a: number;
  b: number;
  /** Given away at the end of the longer stories. */
  c: number;
}

interface Problem {
  answer: number;
  /** What a hasty reader would answer. */
  wrong: readonly number[];
  helpScreen: string;
  /** What the story tells beside its first two amounts. */
  told?: { c: number } | { total: number };
  hasOtherChild?: boolean;
}

const buildProblem = groupBuilder(wordProblemModels, {
  join: problem(({ a, b }) => ({ answer: a + b, wrong: [a - b, a, b], helpScreen: 'problems-join-remove' })),
  remove: problem(({ a, b }) => ({ answer: a - b, wrong: [a + b, a, b], helpScreen: 'problems-join-remove' })),
  compare: problem(({ a, b }) => ({
    answer: a - b,
    wrong: [a + b, a, b],
    helpScreen: 'problems-compare',
    hasOtherChild: true,
  })),
  missing: problem(({ a, b }) => ({
    answer: b,
    wrong: [a, a + b, a - b],
    helpScreen: 'problems-missing',
    told: { total: a + b },
  })),
  initial: problem(({ a, b }) => ({ answer: a + b, wrong: [a - b, a, b], helpScreen: 'problems-missing' })),
  'two-step': problem(({ a, b, c }) => ({
    answer: a + b - c,
    wrong: [a + b + c, a + b, a - c],
    helpScreen: 'problems-two-step',
    told: { c },
  })),
});

function problem(solve: (amounts: Amounts) => Problem) {
  return (level: Level, random: RandomSource, turn: number): ModelDraw => {
    const between = shiftedDraws(random, Math.floor(turn / levels.length));
    const amounts = drawnAmounts(level, between);
    const storyContext = between(0, 1) === 0 ? 'person' : 'books';
    const { a, b } = amounts;
    const owned = a + b < 100 ? things : thingsByTheHundred;
    // Drawn for the books, too: what a seed draws next does not depend on the story.
    const name = names[between(0, names.length - 1)]!;
    const { item, cuantos } = owned[between(0, owned.length - 1)]!;

    const { answer, wrong, helpScreen, told, hasOtherChild } = solve(amounts);
    const other = hasOtherChild && { other: name === 'Luis' ? 'Ana' : 'Luis' };
    const children = storyContext === 'person' && { name, item, ...other };
    const params = { a, b, ...told, ...children, storyContext };
    return {
      helpId: { step: 'story-problem-overview', screen: helpScreen },
      caseId: `${level}-${storyContext}`,
      params,
      promptParams: children ? { cuantos } : {},
      key: encodeURIComponent(valuesText(params)),
      ...withDistractors(answer, [...wrong, answer + 10, answer + 1]),
    };
  };
}

const tensByLevel: Readonly<Record<Level, Range>> = { 'level-1': [2, 4], 'level-2': [4, 8], 'level-3': [2, 8] };

/** The second amount can be taken from the first, and together they never make 100. The third does not undo the second. */
function drawnAmounts(level: Level, between: Between): Amounts {
  const hundreds = level === 'level-3' ? between(1, 4) : 0;
  const drawn = 100 * hundreds + 10 * between(...tensByLevel[level]) + between(1, 8);
  const b = 10 * (level === 'level-1' ? 1 : between(1, 2)) + between(2, 8);
  const a = Math.max(drawn, b + 11);
  const c = between(11, 18);
  return { a: a + b === 100 ? a + 1 : a, b, c: c === b ? c - 1 : c };
}

const unit: PracticeUnit<'problems'> = {
  epigraphId,
  modelPrefix: 'grade4_story_',
  incorrectFeedback: 'Revisa los datos y lo que pregunta el problema.',
  skills: { problems: problemSkillId },
  models: { problems: wordProblemModels },
  builders: { problems: buildProblem },
  variant: 'turn',
};
