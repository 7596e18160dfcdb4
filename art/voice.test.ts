/*
 * Checks the Latin American respelling on plain sentences, so the tests need no voice program.
 */
import { expect, test } from 'vitest';
import { respelled } from './voice';

// Feliz and diez gain an accent; vez, with a single vowel, and lápiz, which has its accent, only
// change their z.
test.each([
  ['Cinco, doce y trece: la cabeza.', 'Sinco, dose y trese: la cabesa.'],
  ['Tres veces por diez.', 'Tres veses por diés.'],
  ['Feliz otra vez, con un lápiz y la raíz.', 'Felís otra ves, con un lápis y la raís.'],
  ['La fracción es correcta.', 'La fracsión es correcta.'],
  ['Excelente, ocho en la piscina.', 'Exelente, ocho en la pisina.'],
  ['Faltan dos. ¿Y ahora?', 'Faltan dos. Y ahora?'],
])('spells words as they sound in Latin America: %s', (text, spelled) => {
  expect(respelled(text)).toBe(spelled);
});
