/** Grade 5 exercises on what a number is made of: its classes, the values of its digits, and powers of ten. */
import { chosenByVariant, formatNumber, pick, takeOne } from '../../core/making/generator-helpers';
import { completeChoices, withDistractors } from '../../core/making/practice-unit';
import { wholeNumbers } from '../../core/numbers/integers';
import { countedPlaces, formatNumberComposition, splitNumberClasses } from '../../core/numbers/number-format';
import { powerText } from '../../core/numbers/power-text';
import { type RandomSource, shuffled } from '../../core/numbers/seeded-random';
import { type DecimalModel, decimalExercise } from './decimal-question';

// Composing

const compositionCases = [
  'three-digit-basic',
  'one-zero-order',
  'empty-class',
  'multiple-zero-orders',
  'multiple-classes',
] as const;

/**
 * Every place first gets a digit from 1 to 9, and the zeros are then written over the places that
 * the case names. So a number holds no zeros but those the case is about.
 */
export const composeNumber: DecimalModel = (variant, random) => {
  const caseId = chosenByVariant(variant, random, compositionCases);
  // Functions, so that only the chosen case draws a length. Seven digits is the least with two
  // whole classes behind the leading one.
  const length = {
    'three-digit-basic': () => 3,
    'one-zero-order': () => pick(random, 4, 9),
    'empty-class': () => pick(random, 7, 9),
    'multiple-zero-orders': () => pick(random, 6, 9),
    'multiple-classes': () => pick(random, 7, 9),
  }[caseId]();
  const drawn = Array.from({ length }, () => pick(random, 1, 9));
  // The first place keeps its digit. With a zero there, Number(digits) would be shorter than the
  // digitLength in the params.
  for (const place of emptyPlaces(caseId, length, random)) drawn[place] = 0;
  const digits = drawn.join('');
  return decimalExercise(
    {
      model: 'grade5_compose_number',
      variant,
      description: caseId === 'three-digit-basic' ? orderComposition(digits) : formatNumberComposition(digits),
      ...withDistractors(Number(digits), miscomposed(digits).map(Number)),
      correctFeedback: '¡Bien! Conservaste el orden de cada clase y los lugares que ocupan los ceros.',
      incorrect: 'Lee las clases de izquierda a derecha y conserva los lugares vacíos con ceros.',
      skill: 'math.decimal-composition',
      helpStepId: 'compose-number',
      params: { caseId, digits, digitLength: length },
    },
    random,
  );
};

/** "8 centenas + 9 decenas + 4 unidades": as a class, "894 unidades" would say the number itself. */
function orderComposition(digits: string): string {
  // Needs exactly three digits: place 0 is read as the hundreds.
  const orders = ['centena', 'decena', 'unidad'] as const;
  return orders.map((order, place) => countedPlaces(Number(digits[place]), order)).join(' + ');
}

/** Where the zeros go, never to the front. Places count from the left. */
function emptyPlaces(caseId: (typeof compositionCases)[number], length: number, random: RandomSource): number[] {
  // Place 0 is left out here, and that keeps a zero from opening the number in each case below.
  const places = wholeNumbers(1, length - 1);
  // Classes count from the right, 0 for the units. With 7 digits, place 0 is in class 2, places 1
  // to 3 in class 1 and places 4 to 6 in class 0.
  const classAt = (place: number) => Math.floor((length - 1 - place) / 3);
  switch (caseId) {
    case 'one-zero-order':
      return [takeOne(random, places)];
    case 'empty-class': {
      const highest = classAt(0);
      // Subtracting at least 1 spares the leading class. With 7 to 9 digits the highest is 2, so
      // class 1 or class 0 is emptied.
      const emptied = highest - pick(random, 1, highest);
      return places.filter((place) => classAt(place) === emptied);
    }
    case 'multiple-zero-orders': {
      const first = takeOne(random, places);
      // The second zero goes to another class than the first: with 6 digits and a first zero at
      // place 4, places 1 and 2 remain.
      const elsewhere = places.filter((place) => classAt(place) !== classAt(first));
      return [first, takeOne(random, elsewhere.length > 0 ? elsewhere : places)];
    }
    default:
      return [];
  }
}

/** Neighbouring digits exchanged, one digit changed, a class emptied or filled. */
function miscomposed(digits: string): string[] {
  // Candidates come in order of preference and may repeat or equal the number itself. For 111 both
  // exchanges give 111 again; the first three that differ are 211, 121 and 101, the options its
  // test expects.
  const places = [...digits].map((_, place) => place);
  // Overwrites as many digits as the text has, so the length stays: "32" at place 1 turns 1234
  // into 1324.
  const withDigits = (place: number, text: string) => digits.slice(0, place) + text + digits.slice(place + text.length);
  // The leading class is dropped, as it may have fewer than three digits and emptying it would
  // leave zeros in front. The start of the others is counted from the end: with 7 digits and two
  // classes left, places 1 and 4.
  const classes = splitNumberClasses(digits).slice(1);
  return [
    ...places.slice(1).map((place) => withDigits(place - 1, `${digits[place]}${digits[place - 1]}`)),
    ...places.flatMap((place) => otherDigits(Number(digits[place]), 1).map((digit) => withDigits(place, `${digit}`))),
    ...classes.map((group, index) =>
      withDigits(digits.length - 3 * (classes.length - index), group === '000' ? '100' : '000'),
    ),
  ].filter((number) => !number.startsWith('0'));
}

/** The digits beside one, the one in the given direction first, and zero. */
export function otherDigits(digit: number, direction: 1 | -1): number[] {
  // 0 has no digit below it and 9 none above, so both ignore the direction. For 1 the result names
  // 0 twice; callers must bear repeats.
  if (digit === 0) return [1, 2];
  return digit === 9 ? [8, 0] : [digit + direction, digit - direction, 0];
}

// Decomposing

interface Term {
  digit: number;
  /**
   * 0 for the units. Unlike the places above, it counts from the right.
   */
  exponent: number;
}

type Form = 'additive' | 'multiplicative';

/**
 * A case without termCount has a digit other than zero in every order. Where it is given, its
 * maximum lies below the shortest length, so at least two orders are empty.
 */
const decompositionCases = [
  { caseId: 'additive-complete-short', form: 'additive', length: [4, 5] },
  { caseId: 'additive-with-empty-orders', form: 'additive', length: [6, 7], termCount: [3, 4] },
  { caseId: 'multiplicative-complete-short', form: 'multiplicative', length: [3, 3] },
  { caseId: 'multiplicative-with-empty-orders', form: 'multiplicative', length: [5, 7], termCount: [3, 3] },
] as const satisfies readonly { caseId: string; form: Form; length: Range; termCount?: Range }[];

type Range = readonly [number, number];

export const decomposeNumber: DecimalModel = (variant, random) => {
  const drawnCase = chosenByVariant(variant, random, decompositionCases);
  const { caseId, form } = drawnCase;
  const length = pick(random, drawnCase.length[0], drawnCase.length[1]);
  const termCount = 'termCount' in drawnCase ? pick(random, drawnCase.termCount[0], drawnCase.termCount[1]) : length;
  const lowerPlaces = wholeNumbers(1, length - 1);
  // Place 0 is fixed, which guarantees the drawn length. The others must differ, so this relies on
  // takeOne removing from lowerPlaces what it returns.
  const places = [0, ...Array.from({ length: termCount - 1 }, () => takeOne(random, lowerPlaces))];
  // The sort puts the leading term first, and misplaced takes the first term as the leading one.
  // With length 5, places 0, 3, 1 become exponents 4, 3, 1.
  const terms = places
    .map((place): Term => ({ digit: pick(random, 1, 9), exponent: length - 1 - place }))
    .sort((a, b) => b.exponent - a.exponent);
  const number = terms.reduce((sum, { digit, exponent }) => sum + digit * 10 ** exponent, 0);
  return decimalExercise(
    {
      model: 'grade5_decompose_number',
      variant,
      description: formatNumber(number),
      ...completeChoices(
        formatDecomposition(terms, form),
        misplaced(terms, random).map((wrong) => formatDecomposition(wrong, form)),
      ),
      correctFeedback: '¡Bien! Cada cifra conserva el valor de su posición.',
      incorrect: 'Relaciona cada cifra con el orden que ocupa y omite los órdenes con cero.',
      skill: 'math.decimal-decomposition',
      helpStepId: 'decompose-number',
      params: {
        caseId,
        form,
        digits: `${number}`,
        digitLength: length,
        nonzeroOrderCount: termCount,
        omittedZeroOrderCount: length - termCount,
        powers: terms.map(({ exponent }) => exponent).join(','),
      },
    },
    random,
  );
};

/** "40 000 + 3 000 + 20" or "4 · 10⁴ + 3 · 10³ + 2 · 10". */
function formatDecomposition(terms: readonly Term[], form: Form): string {
  // Sorted again, on a copy, because misplaced returns its terms shuffled: a wrong option would
  // otherwise stand out by its order.
  return [...terms]
    .sort((a, b) => b.exponent - a.exponent)
    .map(({ digit, exponent }) => {
      if (form === 'additive') return formatNumber(digit * 10 ** exponent);
      // Units and tens are written without a power: "5 · 1" and "2 · 10".
      return `${digit} · ${exponent < 2 ? 10 ** exponent : powerText(10, exponent)}`;
    })
    .join(' + ');
}

/** A digit one place off, two digits exchanged, one forgotten, one changed: the first stays longest. */
function misplaced([first, ...rest]: readonly Term[], random: RandomSource): Term[][] {
  if (!first) return [];
  // Only the lower terms are shuffled, so that the mistakes do not keep falling on the same order.
  const others = shuffled(rest, random);
  const terms = [first, ...others];
  // Finds the term by identity, not by its digit, since two terms may share a digit. The argument
  // has to be an object out of terms.
  const changed = (term: Term, change: Partial<Term>) =>
    terms.map((other) => (other === term ? { ...term, ...change } : other));

  const movedOne = () => {
    for (const term of others) {
      // A free exponent is unused and below the leading one. With exponents 4, 3, 1 the 3 can only
      // move to 2, while the 1 can go to 0 or 2. A number without empty orders has none free, and
      // this mistake is then left out.
      const exponent = shuffled([-1, 1], random)
        .map((shift) => term.exponent + shift)
        .find((free) => free >= 0 && free < first.exponent && terms.every((other) => other.exponent !== free));
      if (exponent !== undefined) return [changed(term, { exponent })];
    }
    return [];
  };
  // Equal digits are skipped, since exchanging them would give the right answer again. changed
  // replaces only the first of the pair, so the second is still the same object and can be found
  // by identity.
  const exchanged = others.flatMap((term, index) =>
    others
      .slice(index + 1)
      .filter(({ digit }) => digit !== term.digit)
      .map((other) =>
        changed(term, { digit: other.digit }).map((entry) =>
          entry === other ? { ...other, digit: term.digit } : entry,
        ),
      ),
  );
  // The subtler mistakes come first and changed digits fill up the rest, with the leading term
  // last. A changed digit stays within 1 to 9: 1 gives 2 twice, and 9 gives 8 twice.
  return [
    ...movedOne(),
    ...exchanged.slice(0, 1),
    terms.filter((term) => term !== others[0]),
    ...[...others, first].flatMap((term) =>
      [term.digit === 1 ? 2 : term.digit - 1, term.digit === 9 ? 8 : term.digit + 1].map((digit) =>
        changed(term, { digit }),
      ),
    ),
  ];
}

// Powers of ten

export const powerOfTen: DecimalModel = (variant, random) => {
  const exponent = chosenByVariant(variant, random, [1, 2, 3, 4, 5, 6, 7, 8, 9]);
  // Nearest exponents first, and the order matters: for 1 the list begins 2, 0, 3, which gives
  // 100, 1 and 1 000, and only then comes a negative exponent. For 9 nothing above is allowed, so
  // it is 8, 7, 6.
  const near = [1, -1, 2, -2, 3, -3].map((distance) => exponent + distance).filter((other) => other <= 9);
  return decimalExercise(
    {
      model: 'grade5_power_of_ten',
      variant,
      description: `10 elevado a ${exponent}`,
      ...withDistractors(
        10 ** exponent,
        near.map((other) => 10 ** other),
      ),
      correctFeedback: '¡Bien! El exponente indica cuántos ceros siguen al 1.',
      incorrect: 'Escribe un 1 y cuenta tantos ceros como indica el exponente.',
      skill: 'math.powers-of-ten',
      helpStepId: 'powers-of-ten',
      params: { exponent },
    },
    random,
  );
};
