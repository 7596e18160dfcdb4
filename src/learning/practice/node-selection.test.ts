import { beforeEach, describe, expect, test, vi } from 'vitest';
import type { Exercise, ExerciseParams } from '@/exercises/core/record/exercise';
import { pedagogicalExerciseModelId } from '@/exercises/core/record/exercise-model';
import { recentlyUsedExerciseKey } from '@/exercises/core/record/exercise-repetition-key';
import { sessionConfig, withFirstAnswers, yesNoExercise } from '../learner/session-fixtures';
import { learningPathNodeById } from '../path/learning-path';
import { createSession } from '../session/session-machine';
import { candidatePools } from './node-candidates';
import { type NodeSelectionOptions, practiceReviewExamplesForNode, selectNodeExercises } from './node-selection';

vi.mock('./node-candidates', async (original) => ({
  ...(await original<typeof import('./node-candidates')>()),
  candidatePools: vi.fn(),
}));

const [sum, order] = ['math.grade2.sums', 'math.grade2.order'];
const node = { ...learningPathNodeById('grade-2-make-ten')!, skills: [sum, order] };
const partsNode = { ...learningPathNodeById('parts-of-a-whole')!, skills: ['math.fractions.part-whole'] };

/** A question named by its model and its values: "add 7 level=2". */
function question(name: string, more: ExerciseParams = {}, skills: readonly string[] = [sum]): Exercise {
  const [generatorId = '', value = ''] = name.split(' ');
  return { ...yesNoExercise(name), skills, generation: { generatorId, params: { value, ...more } } };
}

/** The ids of the chosen questions. Of equally good ones, the first is chosen. */
function choose(candidates: readonly Exercise[], options: NodeSelectionOptions = {}, from = node): string[] {
  const pools = from.skills.map((skill) => {
    const bySkill = from === node ? candidates.filter(({ skills }) => skills.includes(skill)) : candidates;
    return [skill, bySkill] as const;
  });
  vi.mocked(candidatePools).mockReturnValue(new Map(pools));
  return selectNodeExercises(from, { random: () => 0, ...options }).map(({ id }) => id);
}

beforeEach(() => {
  vi.mocked(candidatePools).mockReset();
});

describe('what a practice never does', () => {
  test('ask a kind of question three times, not even across an exam', () => {
    const sums = [question('add 1'), question('add 2'), question('add 3')];
    expect(choose(sums)).toHaveLength(2);
    expect(choose(sums, { existingExercises: [question('add 9')] })).toHaveLength(1);
  });

  test('repeat a question that the exam has already asked', () => {
    const existingExercises = [question('add 1')];
    const sameQuestion = { ...question('add 1'), id: 'another id' };
    expect(choose([sameQuestion, question('add 2')], { existingExercises })).toEqual(['add 2']);
  });

  test.each(['storyContext', 'objectPicture'])('show the same %s twice for one kind of question', (param) => {
    const [bakery, library] = [{ [param]: 'bakery' }, { [param]: 'library' }];
    expect(choose([question('buy 1', bakery), question('buy 2', bakery)])).toHaveLength(1);
    expect(choose([question('buy 1', bakery), question('buy 2', library)])).toHaveLength(2);
    expect(choose([question('buy 1', bakery), question('sell 2', bakery)])).toHaveLength(2);
  });

  test('show the same period twice, or two easy ones', () => {
    const period = (name: string, repeatingDigits: string, difficultyLevel: number): Exercise => ({
      ...question(`identify_period ${name}`, { difficultyLevel }),
      periodicPresentation: { integerPart: 0, nonRepeatingDigits: '', repeatingDigits } as never,
    });
    expect(choose([period('a', '3', 1), period('b', '3', 2)])).toHaveLength(1);
    expect(choose([period('a', '3', 1), period('b', '6', 1)])).toHaveLength(1);
    expect(choose([period('a', '3', 1), period('b', '6', 2)])).toHaveLength(2);
  });

  test('ask for two wholes, or for the same parts while there are others', () => {
    const parts = (name: string, selectedCount: number, total: number) =>
      question(name, { selectedCount, total }, ['fractions.part-whole']);
    expect(choose([parts('colour 1', 4, 4), parts('name 2', 6, 6)], {}, partsNode)).toHaveLength(1);
    const eighths = ['a', 'b', 'c'].map((model) => parts(`${model} 1`, 3, 8));
    const chosen = choose([...eighths, parts('d 1', 2, 5)], { questionCount: 2 }, partsNode);
    expect(chosen).toContain('d 1');
  });
});

describe('what a practice prefers', () => {
  test('questions that the learner has not seen lately, in either way of remembering them', () => {
    const [first, second, third] = [question('add 1'), question('add 2'), question('add 3')] as const;
    const recentlyUsedExerciseIds = [first.id, recentlyUsedExerciseKey(second)];
    expect(choose([first, second, third], { questionCount: 1, recentlyUsedExerciseIds })).toEqual(['add 3']);
    expect(choose([first, second], { questionCount: 1, recentlyUsedExerciseIds })).toHaveLength(1);
  });

  test('a first question on each skill, then new kinds of question', () => {
    const sums = ['add', 'subtract', 'double'].map((model) => question(`${model} 1`));
    const orders = [question('compare 1', {}, [order]), question('compare 2', {}, [order])];
    const two = choose([...sums, ...orders], { questionCount: 2 });
    expect(two.filter((id) => id.startsWith('compare'))).toHaveLength(1);
    const four = choose([...sums, question('add 2'), ...orders], { questionCount: 4 });
    expect(new Set(four.map((id) => id.split(' ')[0])).size).toBe(4);
  });

  test('the skills that the learner has yet to show', () => {
    const answered = ['a', 'b', 'a', 'b', 'a'].map((model, index) => question(`${model} ${index}`));
    const session = createSession('s', sessionConfig('scored'), () => answered);
    const sessions = { s: withFirstAnswers(session, [true, true, true, true, true]) };
    const sums = [question('add 1'), question('double 1')];
    const orders = [question('compare 1', {}, [order]), question('compare 2', {}, [order])];
    expect(choose([...sums, ...orders], { questionCount: 2, sessions })).toEqual(['compare 1', 'compare 2']);
    expect(choose(sums, { sessions })).toHaveLength(2);
  });

  test.each([
    ['consolidation', [1, 1, 1, 2, 2, 2, 3, 3]],
    ['reinforcement', [1, 1, 1, 1, 2, 2, 2, 3]],
  ] as const)('the levels of a %s, from easy to hard', (purpose, levels) => {
    const candidates = [3, 2, 1].flatMap((difficultyLevel) =>
      ['a', 'b', 'c', 'd', 'e', 'f', 'g', 'h'].map((model) =>
        question(`${model} ${difficultyLevel}`, { difficultyLevel }),
      ),
    );
    expect(choose(candidates, { purpose, questionCount: 8 }).map((id) => Number(id.split(' ')[1]))).toEqual(levels);
  });
});

describe('how many', () => {
  const many = Array.from({ length: 15 }, (_, index) => question(`model${index} 1`));

  test('ten at most, and nothing is generated for none', () => {
    expect(choose(many, { questionCount: 15 })).toHaveLength(10);
    expect(choose(many)).toHaveLength(8);
    vi.mocked(candidatePools).mockClear();
    const random = vi.fn(() => 0);
    expect(selectNodeExercises(node, { questionCount: 0, random })).toEqual([]);
    expect(selectNodeExercises(node, { questionCount: Number.NaN, random })).toEqual([]);
    expect(random).not.toHaveBeenCalled();
    expect(candidatePools).not.toHaveBeenCalled();
  });
});

test.each(['grade-2-problems', 'grade-3-data'])('review examples of %s: each kind of question once', (nodeId) => {
  const reviewed = learningPathNodeById(nodeId)!;
  const examples = practiceReviewExamplesForNode(reviewed);
  expect(examples.length).toBeGreaterThan(1);
  expect(new Set(examples.map(pedagogicalExerciseModelId)).size).toBe(examples.length);
  expect(practiceReviewExamplesForNode(reviewed)).toEqual(examples);
});
