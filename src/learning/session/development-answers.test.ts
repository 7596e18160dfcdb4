/*
 * Checks that the actions made by developmentSessionActions, replayed through the real
 * transitionSession, bring a session to 'completed' with the expected grades. Scored sessions are
 * played from the start under each profile. A guided one is picked up in the middle, after a wrong
 * answer, to show that it is retried and then answered right whatever the profile.
 */
import { describe, expect, test } from 'vitest';
import { sessionConfig, yesNoSession } from '../learner/session-fixtures';
import { developmentSessionActions } from './development-answers';
import { type ExerciseSession, type SessionAction, transitionSession } from './session-machine';

/**
 * Folds the actions over the session, each one applied to the result of the one before.
 */
const play = (session: ExerciseSession, actions: readonly SessionAction[]) =>
  actions.reduce((latest, action) => transitionSession(latest, action, 1), session);
const grades = ({ results }: ExerciseSession) => Object.values(results).map((result) => result.firstAnswerCorrect);

describe('a session plays itself to the end', () => {
  const scored = yesNoSession('scored', sessionConfig('scored'));

  // Each predicate tells from the zero-based position whether that question should be right, so
  // "mixed" expects right, wrong, right and so on.
  test.each([
    ['correct', () => true],
    ['mixed', (position: number) => position % 2 === 0],
    ['incorrect', () => false],
  ] as const)('with %s answers', (profile, isRight) => {
    const played = play(scored, developmentSessionActions(scored, profile));
    expect(played.status).toBe('completed');
    expect(grades(played)).toEqual(scored.instances.map((_, position) => isRight(position)));
    // A finished session needs no more actions, so the result is empty and not an error.
    expect(developmentSessionActions(played, profile)).toEqual([]);
  });

  test('from wherever the learner is, and a guided one always right', () => {
    const guided = yesNoSession('guided', sessionConfig('guided'));
    const [first] = guided.instances;
    const { instanceId } = first!;
    const response = { type: 'multiple-choice', optionId: 'no' } as const;
    // There is no 'next' here, so the session stays on its first question with a wrong answer
    // already evaluated.
    const missed = play(guided, [
      { type: 'select', instanceId, response },
      { type: 'submit', instanceId },
    ]);
    // The 'incorrect' profile is chosen to show that guided mode overrides it.
    const actions = developmentSessionActions(missed, 'incorrect');
    expect(actions[0]?.type).toBe('retry');
    const played = play(missed, actions);
    expect(played.status).toBe('completed');
    expect(Object.values(played.attempts).every(({ evaluated }) => evaluated?.correct)).toBe(true);
  });
});
