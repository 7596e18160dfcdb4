/*
 * Checks which typed names count as readable, how a name is isolated from the text around it, and
 * how a list of names is joined in Spanish.
 */
import { expect, test } from 'vitest';
import { isReadableName, joinNames, nameInSentence } from './learner-name';

test.each([
  ['Lía', true],
  ['محمد', true],
  ['🦊', true],
  ['', false],
  [' \u00a0', false],
  ['\u200f\u200b', false],
  ['\u3164', false], // the letter that looks like nothing
])('"%s" can be read: %s', (name, readable) => {
  expect(isReadableName(name)).toBe(readable);
});

test('a name is set apart from the sentence around it', () => {
  expect(`¡${nameInSentence('محمد')}, elige!`).toBe('¡\u200e\u2068محمد\u2069, elige!');
});

// "Hilda" takes "e" because its h is silent; "Yolanda" keeps "y" because a vowel follows the Y.
test.each([
  [[], ''],
  [['Ana'], 'Ana'],
  [['Ana', 'Luis', 'Eva'], 'Ana, Luis y Eva'],
  [['Ana', 'Inés'], 'Ana e Inés'],
  [['Ana', 'Íñigo'], 'Ana e Íñigo'],
  [['Ana', 'Hilda'], 'Ana e Hilda'],
  [['Ana', 'Yvonne'], 'Ana e Yvonne'],
  [['Ana', 'Yolanda'], 'Ana y Yolanda'],
  [['Ana', 'Hugo'], 'Ana y Hugo'],
])('%j are named "%s"', (names, spoken) => {
  expect(joinNames(names)).toBe(spoken);
});
