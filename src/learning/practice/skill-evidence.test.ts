/*
 * Checks what a learner's answers say about a skill, and what that means for the practice of a
 * node. Short lists of answers are turned into completed sessions, which go through the same
 * reading, merging and counting as real ones. An answer's position in its list is also its time,
 * so an expected time such as 1 points at the second answer. Each call builds a new record of
 * sessions, and since results are remembered per record, no case sees those of another.
 */
import { describe, expect, test } from 'vitest';
import { sessionConfig, yesNoExercise } from '../learner/session-fixtures';
import type { ExerciseSession, SessionConfig } from '../session/session-machine';
import { nodeGoalReached, nodeHasEvidence, practicePurposeForNode, skillEvidence } from './skill-evidence';
import { canonicalSkillsForExerciseForGrade } from './skills';

/**
 * Five good answers of one model are enough for this skill; the next one wants two models.
 */
const oneModelSkill = 'math.natural-patterns';
const severalModelsSkill = 'math.grade4.rounding';

interface Answer {
  right: boolean;
  /**
   * Answers with the same number and model count as one question asked again.
   */
  question?: number;
  model?: string;
  help?: boolean;
  config?: SessionConfig;
}

const right: Answer = { right: true };
const wrong: Answer = { right: false };

/** One session for each answer, a second apart; each asks a question of its own unless the answer names one. */
function answered(skill: string, answers: readonly Answer[]): Record<string, ExerciseSession> {
  return Object.fromEntries(
    answers.map((answer, time) => {
      // The default question is the answer's position, which keeps answers from merging unless a
      // case wants them to.
      const { model = 'some_model', question = time, config = sessionConfig('scored', { grade: 4 }) } = answer;
      const exercise = {
        ...yesNoExercise(`q${time}`),
        skills: [skill],
        generation: { generatorId: model, params: { question } },
      };
      const id = `s${time}`;
      // Written to the result in a scored session and to the first attempt in a guided one, the
      // two places a first answer is read from.
      const common = { submittedAt: time, helpUsed: answer.help ?? false };
      const session: ExerciseSession = {
        id,
        config,
        instances: [{ instanceId: id, exercise }],
        index: 0,
        attempts: {},
        status: 'completed',
        results:
          config.mode === 'guided'
            ? {}
            : {
                [id]: {
                  sessionId: id,
                  instanceId: id,
                  response: { type: 'multiple-choice', optionId: 'yes' },
                  firstAnswerCorrect: answer.right,
                  ...common,
                },
              },
        ...(config.mode === 'guided' ? { firstAttempts: { [id]: { correct: answer.right, ...common } } } : {}),
      };
      return [id, session];
    }),
  );
}

function evidence(answers: readonly Answer[], skill = oneModelSkill) {
  return skillEvidence(answered(skill, answers), skill);
}

describe('a skill is demonstrated', () => {
  const rightIn = (model: string): Answer => ({ right: true, model });

  // The cases sit on the limits. Four right of five is exactly the 0.8 needed, and four answers
  // are one short of the minimum. A fifth given with help does not count as independent, which
  // leaves four again.
  test.each<[boolean, string, string, Answer[]]>([
    [true, oneModelSkill, 'by four right answers of five', [wrong, right, right, right, right]],
    [false, oneModelSkill, 'by four answers', [right, right, right, right]],
    [false, oneModelSkill, 'with help', [right, right, right, right, { right: true, help: true }]],
    [false, severalModelsSkill, 'on one model of several', [right, right, right, right, right, right]],
    [true, severalModelsSkill, 'on two models', [right, right, right, right, rightIn('other')]],
  ])('%s: %s %s', (demonstrated, skill, _, answers) => {
    expect(evidence(answers, skill).demonstrated).toBe(demonstrated);
  });
});

describe('trouble', () => {
  test('starts at the first wrong answer of two in three, and ends with the second right one', () => {
    // The first three answers hold two wrong ones, so trouble is found from index 0, but it is
    // dated by the first wrong answer, at 1.
    expect(evidence([right, wrong, wrong])).toMatchObject({ firstDifficultyAt: 1, needsSupport: true });
    // The last three answers are wrong, right, right. One wrong among them is not enough to need
    // support, and the second right answer, at 3, marks the improvement.
    const recovered = evidence([wrong, wrong, right, right]);
    expect(recovered).toMatchObject({ firstDifficultyAt: 0, improvedAt: 3, lastAttemptAt: 3, needsSupport: false });
  });

  test('is none with single wrong answers far apart', () => {
    const calm = evidence([wrong, right, right, wrong]);
    // The times are left out altogether rather than set to undefined, which is why the property
    // itself is checked.
    expect(calm).not.toHaveProperty('firstDifficultyAt');
    expect(calm).not.toHaveProperty('improvedAt');
  });

  test('counts wrong answers by model, most first', () => {
    const answers = ['b', 'c', 'a', 'c'].map((model) => ({ right: false, model }));
    // Models with equal counts come in alphabetical order, so a precedes b although b was missed
    // first.
    expect(evidence(answers).errorModels).toEqual([
      { model: 'c', count: 2 },
      { model: 'a', count: 1 },
      { model: 'b', count: 1 },
    ]);
  });
});

describe('a question answered twice', () => {
  test('keeps the answer given alone', () => {
    // The guided answer is later and right, yet it replaces nothing: an independent answer wins
    // over a supported one. The question stays one wrong attempt at time 0.
    const later = { right: true, question: 0, config: sessionConfig('guided', { grade: 4 }) };
    expect(evidence([{ right: false, question: 0 }, later])).toMatchObject({
      independentAttempts: 1,
      correctIndependent: 0,
      supportedAttempts: 0,
      lastAttemptAt: 0,
    });
  });

  test('keeps the later of two equal answers, and the time of the first', () => {
    // Question 7 counts as wrong at time 2, with its first answer at 0. Ordered by the time that
    // counts, the other wrong answer comes first, so trouble starts at 1.
    const twice = evidence([{ right: true, question: 7 }, wrong, { right: false, question: 7 }]);
    expect(twice).toMatchObject({ independentAttempts: 2, correctIndependent: 0, firstDifficultyAt: 1 });
    // Here question 7 counts from time 1 and comes before the last answer. Trouble is dated by its
    // first answer, at 0, although that one was right.
    expect(evidence([{ right: true, question: 7 }, { right: false, question: 7 }, wrong]).firstDifficultyAt).toBe(0);
  });
});

test('development sessions show nothing', () => {
  const config = sessionConfig('scored', { kind: 'development', grade: 4 });
  expect(evidence([{ right: true, config }]).independentAttempts).toBe(0);
});

// The check row has the same wrong answers as the reinforcement row: the run mode is looked at
// before any evidence.
test.each([
  ['consolidation', 'learn', []],
  ['reinforcement', 'learn', [wrong, wrong]],
  ['review', 'learn', [right, right, right, right, right]],
  ['readiness-check', 'check', [wrong, wrong]],
] as const)('the practice is for %s', (purpose, runMode, answers) => {
  const sessions = answered(oneModelSkill, answers);
  const node = { skills: [oneModelSkill] };
  expect(practicePurposeForNode(node, sessions, runMode)).toBe(purpose);
  // Of these rows, the review one alone has the skill demonstrated and free of trouble, which is
  // what the goal asks for.
  expect(nodeGoalReached(sessions, node)).toBe(purpose === 'review');
  expect(nodeHasEvidence(sessions, node)).toBe(answers.length > 0);
});

// The grade takes part in the mapping: the same exercise trains a skill in grade 6 and none in
// grade 5, and one skill id leads to different canonical skills in grades 4 and 6.
test.each([
  ['is_fraction_simplified', 'fractions.simplification', 6, ['math.fractions.common-divisor']],
  ['simplify_fraction', 'fractions.simplification', 6, ['math.fractions.simplification']],
  ['is_fraction_simplified', 'fractions.simplification', 5, []],
  ['any', 'math.decimal-place-value', 4, ['math.decimal-place-value']],
  ['any', 'math.decimal-place-value', 6, ['math.grade6.decimal-place-value']],
  ['any', 'math.grade5.powers', 4, []],
  ['any', 'math.grade2.make-ten', 3, []],
] as const)('%s exercises on %s train, in grade %i, %j', (generatorId, skill, grade, expected) => {
  // The skill is listed twice to show that the result names it once.
  const exercise = { ...yesNoExercise('q'), skills: [skill, skill], generation: { generatorId, params: {} } };
  expect(canonicalSkillsForExerciseForGrade(exercise, grade)).toEqual(expected);
});
