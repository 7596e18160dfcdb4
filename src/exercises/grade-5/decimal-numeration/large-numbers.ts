/** Grade 5 exercises on reading numbers of 7 to 12 digits, class by class. */
import { chosenByVariant, formatNumber, oneOf, pick, takeOne } from '../../core/making/generator-helpers';
import { completeChoices } from '../../core/making/practice-unit';
import { numberToSpanishWordLines, numberToSpanishWords } from '../../core/numbers/number-format';
import type { RandomSource } from '../../core/numbers/seeded-random';
import { otherDigits } from './composition';
import { type DecimalModel, decimalExercise } from './decimal-question';

interface LargeNumber {
  digits: string;
  /** Its classes from the left, the first of one to three digits. */
  groups: readonly string[];
}

/** Some lower classes are empty, as many as asked for. One of the others has a zero among its tens or units. */
export function generateLargeNumber(random: RandomSource, length: number, emptyClasses: number): LargeNumber {
  // For 10 digits this gives 4 classes, the first of 10 - 9 = 1 digit; for 9 digits, 3 classes,
  // the first of 3. The first class is drawn from 1, 10 or 100 upwards, so the length comes out
  // exact.
  const classCount = Math.ceil(length / 3);
  const firstLength = length - 3 * (classCount - 1);
  const groups = [
    `${pick(random, 10 ** (firstLength - 1), 10 ** firstLength - 1)}`,
    ...Array.from({ length: classCount - 1 }, () => `${pick(random, 1, 999)}`.padStart(3, '0')),
  ];
  // Holds the lower classes only, so the first class is never emptied. Each emptied index has to
  // leave this list, or one class could be emptied twice. Callers must leave at least one class
  // occupied for withZero: two empty classes need four classes, that is, 10 digits or more.
  const occupied = groups.slice(1).map((_, index) => index + 1);
  for (let emptied = 0; emptied < emptyClasses; emptied += 1) groups[takeOne(random, occupied)] = '000';
  const withZero = oneOf(random, occupied);
  const group = groups[withZero] ?? '';
  // A group such as '345' becomes '305' or '340'. One digit is cleared, and only when tens and
  // units are both nonzero, so the group can't turn into '000' and raise the number of empty
  // classes.
  if (!group.slice(1).includes('0')) {
    groups[withZero] = pick(random, 1, 2) === 1 ? `${group[0]}0${group[2]}` : `${group.slice(0, 2)}0`;
  }
  return { digits: groups.join(''), groups };
}

/** Nine digits at most, but for one number in ten. */
export function drawnLength(random: RandomSource, least: number): number {
  return random() < 0.1 ? pick(random, 10, 12) : pick(random, least, 9);
}

/**
 * Zeros of empty classes count among the digits too: 5000120 gives one empty class and four zeros.
 */
function zerosIn({ digits, groups }: LargeNumber) {
  return {
    emptyClassCount: groups.filter((group) => group === '000').length,
    internalZeroCount: digits.replace(/[^0]/g, '').length,
  };
}

// Reading

const emptyClassCases = ['no-empty-class', 'one-empty-class', 'multiple-empty-classes'] as const;
/**
 * The index in emptyClassCases serves as the number of empty classes, so the order of that list
 * matters.
 */
const readingCases = (['words-to-digits', 'digits-to-words'] as const).flatMap((direction) =>
  emptyClassCases.map((_, emptyClasses) => ({ direction, emptyClasses })),
);

/** What a number may count, and how long it may be for that. */
const readingContexts = [
  { context: 'Habitantes de un país', mostDigits: 9 },
  { context: 'Kilómetros que recorrió una sonda espacial', mostDigits: 10 },
  { context: 'Litros de agua de una presa', mostDigits: 12 },
  { context: 'Granos de arroz de un almacén', mostDigits: 12 },
  { context: 'Hojas de los árboles de un bosque', mostDigits: 12 },
  { context: 'Veces que vieron un video en internet', mostDigits: 10 },
] as const;

export const readLargeNumber: DecimalModel = (variant, random) => {
  const asked = chosenByVariant(variant, random, readingCases);
  const { direction } = asked;
  // Two empty classes are hard to read, and rare.
  const emptyClasses = asked.emptyClasses === 2 && random() >= 0.3 ? 1 : asked.emptyClasses;
  // Two empty classes need a third lower class to hold the zero that generateLargeNumber places,
  // hence at least 10 digits.
  const length = emptyClasses === 2 ? pick(random, 10, 12) : drawnLength(random, 7);
  const number = generateLargeNumber(random, length, emptyClasses);
  const { digits } = number;
  const toDigits = direction === 'words-to-digits';
  const write = toDigits ? formatNumber : numberToSpanishWords;
  return decimalExercise(
    {
      model: 'grade5_read_large_number',
      variant,
      description: toDigits ? numberToSpanishWordLines(digits).join('\n') : formatNumber(digits),
      ...completeChoices(write(digits), nearbyNumerals(digits).map(write)),
      correctFeedback: '¡Bien! Cada grupo de tres cifras quedó en su clase.',
      incorrect: 'Separa el número en clases de tres cifras antes de leerlo o escribirlo.',
      skill: 'math.decimal-reading',
      helpStepId: 'read-large-numbers',
      // The context is drawn when this function is called, not while the object is being built.
      // The case is named after the final emptyClasses, so a number reduced from two empty classes
      // to one is recorded as 'one-empty-class'.
      params: () => ({
        caseId: `${direction}-${emptyClassCases[emptyClasses]}`,
        ...(toDigits ? {} : drawnContext(length, random)),
        direction,
        digits,
        digitLength: length,
        ...zerosIn(number),
      }),
    },
    random,
  );
};

function drawnContext(length: number, random: RandomSource): { context?: string } {
  const suitable = readingContexts.filter(({ mostDigits }) => length <= mostDigits);
  return random() < 0.5 ? { context: oneOf(random, suitable).context } : {};
}

/** One digit changed or exchanged with the next, from the left. */
function nearbyNumerals(digits: string): string[] {
  // In the last place next is empty and the exchange gives the number back, as it does for two
  // equal neighbours. The filter drops those results, and also the ones with a leading zero, such
  // as 1045 exchanged into 0145.
  return [...digits]
    .flatMap((digit, place) => {
      const [before, next = '', after] = [digits.slice(0, place), digits[place + 1], digits.slice(place + 2)];
      return [
        ...otherDigits(Number(digit), -1).map((other) => `${before}${other}${next}${after}`),
        `${before}${next}${digit}${after}`,
      ];
    })
    .filter((number) => number !== digits && !number.startsWith('0'));
}

// Classes

/** From the units up. */
const classNames = [
  { id: 'units', name: 'unidades' },
  { id: 'thousands', name: 'millares' },
  { id: 'millions', name: 'millones' },
  { id: 'thousands-of-millions', name: 'millares de millones' },
] as const;

export const identifyClass: DecimalModel = (variant, random) => {
  const length = drawnLength(random, 7);
  const number = generateLargeNumber(random, length, pick(random, 0, 1));
  const { digits, groups } = number;
  const place = pick(random, 0, groups.length - 1);
  const group = groups[place] ?? '';
  // Groups '5', '000', '120' with place 1 give start 1, so the highlighted indexes are 1, 2 and 3.
  const start = groups.slice(0, place).join('').length;
  // Cut to the classes the number has, then turned round to run from the left like groups, so that
  // place indexes both. slice makes a copy, so reverse leaves classNames as it is.
  const classes = classNames.slice(0, groups.length).reverse();
  const selected = classes[place]!;
  // Zero for the selected class, so sorting by it puts the right name first and the nearest
  // classes next. The sort works on a copy, because indexOf must keep finding the places in
  // classes.
  const distance = (name: (typeof classes)[number]) => Math.abs(classes.indexOf(name) - place);
  const isEmpty = group === '000';
  return decimalExercise(
    {
      model: 'grade5_identify_class',
      variant,
      description: formatNumber(digits),
      numberPresentation: { digits, highlightedIndexes: [...group].map((_, index) => start + index) },
      choices: [...classes].sort((a, b) => distance(a) - distance(b)).map(({ name }) => name),
      correct: selected.name,
      correctFeedback: '¡Bien! Contaste las clases desde la derecha.',
      incorrect: 'Cada tres órdenes forman una clase. Empieza a contarlas desde la derecha.',
      skill: 'math.decimal-classes',
      helpStepId: 'read-large-numbers',
      params: {
        caseId: `${selected.id}-${isEmpty ? 'empty' : 'occupied'}`,
        digits,
        digitLength: length,
        selectedClass: selected.id,
        selectedGroup: group,
        emptyClass: isEmpty,
        ...zerosIn(number),
      },
    },
    random,
  );
};
