/*
 * Plays lists of moves through the real session machine and checks what the question page would
 * offer after each one. `play` carries one session from move to move and joins the three values
 * into a line, so expected lines match the moves by position.
 */
import { expect, test } from 'vitest';
import { actionFor, type Move, sessionConfig, yesNoSession } from '@/learning/learner/session-fixtures';
import { transitionSession } from '@/learning/session/session-machine';
import { feedbackStateOf, primaryActionType, primaryLabel } from './question-flow';

/** What the page offers after each move: feedback, label of the large button, and what it sends. */
function play(mode: 'guided' | 'scored', moves: readonly Move[]) {
  let session = yesNoSession('played', sessionConfig(mode));
  return moves.map((move) => {
    session = transitionSession(session, actionFor(session, move), 0);
    return [feedbackStateOf(session), primaryLabel(session, 'Terminar'), primaryActionType(session)].join(' | ');
  });
}

/**
 * Begins with the separator because `join` writes the undefined feedback of an unchecked answer as
 * an empty string.
 */
const open = ' | Comprobar | submit';

test('a guided question is tried twice before its solution shows', () => {
  expect(play('guided', ['no', 'submit', 'retry', 'no', 'submit', 'next', 'yes', 'submit'])).toEqual([
    open,
    'guided-retry | Intentar otra vez | retry',
    open,
    open,
    'solution | Continuar | next',
    open,
    open,
    'correct | Terminar | next',
  ]);
});

// After "previous" the line equals that of the first "submit": the checked attempt is still there,
// and "next" leads back to an open question.
test('a scored question shows its solution at once, and an earlier one keeps its feedback', () => {
  expect(play('scored', ['no', 'submit', 'next', 'previous', 'next', 'no', 'submit'])).toEqual([
    open,
    'solution | Continuar | next',
    open,
    'solution | Continuar | next',
    open,
    open,
    'solution | Terminar | next',
  ]);
});
