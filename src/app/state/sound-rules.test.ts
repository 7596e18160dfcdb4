/*
 * Holds the two sound rules to their promises without playing anything. A list of moves is
 * replayed on a yes-or-no session and the last move is judged, and the path rule is tried again
 * with one input changed at a time.
 */
import { expect, test } from 'vitest';
import { actionFor, type Move, sessionConfig, yesNoSession } from '@/learning/learner/session-fixtures';
import { transitionSession } from '@/learning/session/session-machine';
import { answerSoundForAction, shouldPlayPathTransitionSound } from './sound-rules';

test.each<[Move[], string | undefined]>([
  [['yes', 'submit'], 'success'],
  [['no', 'submit'], 'wrong'],
  [['yes'], undefined],
  [['submit'], undefined],
  [['no', 'submit', 'submit'], undefined],
  [['yes', 'submit', 'next', 'no', 'submit'], 'wrong'],
])('after %j the last action sounds %s', (moves, sound) => {
  let session = yesNoSession('s', sessionConfig('scored'));
  // The last move is left out here: the rule tries it on the session as it stood before, and a
  // submit already applied would count as graded and stay silent.
  for (const move of moves.slice(0, -1)) session = transitionSession(session, actionFor(session, move), 1);
  expect(answerSoundForAction(session, actionFor(session, moves.at(-1)!))).toBe(sound);
});

test('a step on the path sounds once, and only where it is seen to move', () => {
  const step = { advancesPath: true, animated: true, transitionKey: 'b', lastPlayedTransitionKey: 'a' };
  expect(shouldPlayPathTransitionSound(step)).toBe(true);
  expect(shouldPlayPathTransitionSound({ ...step, lastPlayedTransitionKey: 'b' })).toBe(false);
  expect(shouldPlayPathTransitionSound({ ...step, animated: false })).toBe(false);
});
