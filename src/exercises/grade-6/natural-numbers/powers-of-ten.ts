/** Grade 6 exercises on numbers written as digits times powers of ten. */
import { formatNumber, pick } from '../../core/making/generator-helpers';
import { groupBuilder, withDistractors } from '../../core/making/practice-unit';
import { wholeNumbers } from '../../core/numbers/integers';
import { powerText } from '../../core/numbers/power-text';
import type { RandomSource } from '../../core/numbers/seeded-random';

/**
 * Both models share these cases, and drawnTerms branches on the same names, so a new case needs a
 * top place there.
 */
const cases = ['up-to-hundred-thousands', 'millions', 'zero-classes'] as const;

export const powersModels = { powers_to_number: cases, missing_power: cases } as const;

/** A digit that stands `exponent` places from the right. */
interface Term {
  digit: number;
  exponent: number;
}

export const buildPowers = groupBuilder(powersModels, {
  powers_to_number: (caseId, random) => {
    const terms = drawnTerms(caseId, random);
    const value = numberOf(terms);
    const text = terms.map(termText).join(' + ');
    // Moves one digit to a neighbouring place, skipping places below 0 and those already taken.
    // For 30507, moving the 5 up gives 30507 - 500 + 5000 = 35007. The other typical slip, the
    // digits written without the empty places, gives 357.
    const misplaced = terms.flatMap(({ digit, exponent }) =>
      [exponent + 1, exponent - 1]
        .filter((other) => other >= 0 && !terms.some((term) => term.exponent === other))
        .map((other) => value - digit * 10 ** exponent + digit * 10 ** other),
    );
    return {
      helpId: 'nat6-powers',
      params: { value, terms: text },
      data: text,
      ...withDistractors(value, [Number(terms.map(({ digit }) => digit).join('')), ...misplaced]),
      correctFeedback: '¡Bien! Cada cifra quedó en su orden.',
      incorrectFeedback: 'El exponente dice cuántos ceros siguen a la cifra. Los órdenes vacíos llevan cero.',
    };
  },

  missing_power: (caseId, random) => {
    const terms = drawnTerms(caseId, random);
    const value = numberOf(terms);
    // The last term is never hidden. As the exponents are distinct and fall, the hidden one is at
    // least 1, and its power is never a bare digit.
    const hidden = terms[pick(random, 0, terms.length - 2)]!;
    const { exponent: missingExponent } = hidden;
    // The start of four exponents in a row that include the missing one, not always at the same
    // place. Missing 4 less 2 gives 2 to 5. The limits still keep it inside: missing 1 gives 1 to
    // 4, and missing 8 less 1 is cut from 7 to 6, giving 6 to 9.
    const first = Math.min(6, Math.max(1, missingExponent - pick(random, 1, 2)));
    // Compares the objects themselves, so exactly the picked term gets the box.
    const shown = terms.map((term) => (term === hidden ? `${term.digit} · □` : termText(term)));
    return {
      helpId: 'nat6-powers',
      params: { value, missingExponent },
      data: `${formatNumber(value)} = ${shown.join(' + ')}`,
      choices: [0, 1, 2, 3].map((more) => powerOfTen(first + more)),
      correct: powerOfTen(missingExponent),
      optionOrder: 'fixed',
      correctFeedback: '¡Bien! Esa potencia da el orden de la cifra.',
      incorrectFeedback: 'Cuenta las cifras que hay a la derecha de esa cifra: ese es el exponente.',
    };
  },
});

/** Three or four digits other than 0, the largest place first. */
function drawnTerms(caseId: (typeof cases)[number], random: RandomSource): Term[] {
  // The highest place decides the size of the number, so it is fixed first and is always used.
  const top = {
    'up-to-hundred-thousands': () => pick(random, 4, 5),
    millions: () => pick(random, 6, 7),
    'zero-classes': () => 8,
  }[caseId]();
  // The class of thousands stays empty in the last case.
  const free = wholeNumbers(0, top - 1).filter((exponent) => caseId !== 'zero-classes' || exponent < 3 || exponent > 5);
  const used = [top];
  const wanted = caseId === 'up-to-hundred-thousands' ? 3 : 4;
  // `splice` takes the place out of `free`, so no exponent comes twice. At least four places are
  // free and at most three are needed, so the list cannot run out.
  while (used.length < wanted) used.push(...free.splice(pick(random, 0, free.length - 1), 1));
  // Digits are drawn after sorting, from the largest place down. Both builders count on this
  // order.
  return used.sort((a, b) => b - a).map((exponent) => ({ digit: pick(random, 1, 9), exponent }));
}

function numberOf(terms: readonly Term[]): number {
  return terms.reduce((sum, { digit, exponent }) => sum + digit * 10 ** exponent, 0);
}

function termText({ digit, exponent }: Term): string {
  // A digit in the units place is written alone, without a power.
  return exponent === 0 ? String(digit) : `${digit} · ${powerOfTen(exponent)}`;
}

function powerOfTen(exponent: number): string {
  return exponent === 1 ? '10' : powerText(10, exponent);
}
