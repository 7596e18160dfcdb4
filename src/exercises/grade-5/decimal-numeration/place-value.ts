/** Grade 5 exercises on the places of digits: the values of two equal digits, and the name of the order of one. */

import { type Check, checkSaying } from '../../core/checks/exercise-family';
import { finalizeGeneratedExercise } from '../../core/making/exercise-generation';
import { coin, formatNumber, pick } from '../../core/making/generator-helpers';
import { decimalOrders } from '../../core/numbers/decimal-orders';
import { isWholeWithin, wholeNumbers } from '../../core/numbers/integers';
import { type RandomSource, shuffled } from '../../core/numbers/seeded-random';
import type { Exercise, MultipleChoiceExercise } from '../../core/record/exercise';
import type { DecimalModel } from './decimal-question';
import { epigraphId } from './decimal-system-ids';

const demand: Check = checkSaying('');

/** The lesson explains with these: practice never asks about them. */
const numbersOfLesson = {
  placeValue: ['3727514', '5555', '6283641'],
  order: ['583246', '731425', '264731508', '531274806', '742618305'],
} as const;

/**
 * Indexed by what classOf returns, so the order from the units up must hold. Order 14, the highest
 * in a 15-digit number, falls in class 4.
 */
const classKeys = ['units', 'thousands', 'millions', 'thousands-of-millions', 'billions'] as const;

/** The class of an order: three orders to each. */
function classOf(order: number): number {
  return Math.floor(order / 3);
}

// The values of two equal digits

/** The two values are right, in reading order; the wrong ones are the digit's value in other places. */
export function placeValueExercise(
  digits: string,
  target: number,
  distractorPowers: readonly number[],
  caseId?: string,
): MultipleChoiceExercise {
  demand(/^[1-9]\d{3,14}$/.test(digits), 'Place value needs a 4–15 digit number with a nonzero leading digit');
  // Places count from the left and powers from the right: in 35257 the digit 5 has places 1 and 3,
  // hence powers 3 and 1.
  const places = [...digits].flatMap((digit, place) => (digit === String(target) ? [place] : []));
  const powers = [...places.map((place) => digits.length - 1 - place), ...distractorPowers];
  // Four different powers give four different values, which keeps the option ids distinct. The
  // target must stand in the number exactly twice, and exactly two wrong powers must be passed.
  demand(
    isWholeWithin(target, 1, 9) && places.length === 2 && powers.length === 4 && new Set(powers).size === 4,
    'Place value requires two target positions and four distinct choices',
  );
  const options = powers
    .map((power) => target * 10 ** power)
    .map((value) => ({ id: `value-${value}`, text: formatNumber(value) }));
  // The powers of the two target places lead the list, so the first two options are the right
  // ones: 5000 and 50 for 35257 and target 5. With the wrong powers in front, wrong options would
  // be marked as correct.
  const [first = '', second = ''] = options.map(({ id }) => id);
  return finalizeGeneratedExercise({
    id: `${epigraphId}/place-value/${digits}/${target}`,
    type: 'multiple-choice',
    selectionMode: 'multiple',
    optionLayout: 'grid',
    prompt: '¿Cuánto vale cada cifra señalada? Elige dos.',
    description: 'Selecciona dos.',
    numberPresentation: { digits, highlightedIndexes: places },
    options,
    correctOptionId: first,
    correctOptionIds: [first, second],
    feedback: {
      correct: `¡Correcto! Aunque las dos cifras son ${target}, su valor depende de la posición que ocupan.`,
      incorrect: `Fíjate en la posición que ocupa cada ${target} y piensa cuánto vale en ese lugar.`,
    },
    skills: ['math.place-value'],
    help: { explanation: { epigraphId, stepId: 'position-changes-value' } },
    generation: {
      generatorId: 'decimal_place_value',
      params: {
        digits,
        target,
        distractorPowers: distractorPowers.join(','),
        digitLength: digits.length,
        ...(caseId === undefined ? {} : { caseId }),
      },
    },
  });
}

/** Of different numbers, in mixed order. */
export function generatePlaceValueExercises(count = 5, random: RandomSource = Math.random): MultipleChoiceExercise[] {
  return drawnPlaceValues(count, random).map((drawn) => placeValueExercise(...drawn));
}

/** Its turn counts how many numbers are drawn; the last of them is asked about. */
export const positionalValue: DecimalModel = (variant, random) =>
  placeValueExercise(...drawnPlaceValues(variant + 1, random)[variant]!);

type PlaceValueQuestion = Parameters<typeof placeValueExercise>;

/**
 * Length, target and kind of pair go by turns from a random start, so consecutive attempts differ
 * in all three; the final shuffle mixes that alternation. aboutNewNumbers takes counts from 1 to
 * 20, so positionalValue needs a variant from 0 to 19.
 */
function drawnPlaceValues(count: number, random: RandomSource): PlaceValueQuestion[] {
  const firstLength = pick(random, 0, 5);
  const firstTarget = pick(random, 0, 8);
  const drawn = aboutNewNumbers(count, numbersOfLesson.placeValue, 'place value', (attempt) => {
    const length = 4 + ((firstLength + attempt) % 6);
    const inOneClass = attempt % 2 === 0;
    // Not empty at any length drawn here, 4 to 9. The tightest case is 4 digits in one class,
    // where only places 1 and 3 qualify.
    const pairs = pairsOfPlaces(length, inOneClass);
    const pair = pairs[(attempt + pick(random, 0, pairs.length - 1)) % pairs.length]!;
    const target = 1 + ((firstTarget + attempt) % 9);
    const digits = Array.from({ length }, (_, place) => {
      if (pair.includes(place)) return target;
      // Leaving out the target keeps it at exactly two places, as placeValueExercise demands. A 0
      // is refused in the first place, where that same check would reject it.
      const others = [0, 1, 2, 3, 4, 5, 6, 7, 8, 9].filter((digit) => digit !== target && (digit > 0 || place > 0));
      return others[(pick(random, 0, others.length - 1) + attempt + place) % others.length];
    }).join('');
    return {
      digits,
      // Runs only for a number that is accepted, so a repeated one takes no shuffle from random.
      build: (): PlaceValueQuestion => {
        // The index is read here as a power, so the matching place is length - 1 - power. At least
        // two powers are free, since the shortest number has 4 digits and the pair takes two.
        const freePowers = [...digits].flatMap((_, power) => (pair.includes(length - 1 - power) ? [] : [power]));
        const caseId = inOneClass ? 'same-class-repeated-digit' : 'different-classes-repeated-digit';
        return [digits, target, shuffled(freePowers, random).slice(0, 2), caseId];
      },
    };
  });
  return shuffled(drawn, random);
}

/** Never side by side. */
function pairsOfPlaces(length: number, inOneClass: boolean): number[][] {
  const places = wholeNumbers(0, length - 1);
  const classAt = (place: number) => classOf(length - 1 - place);
  // A second - first of at least 2 rules out neighbours and also lists each pair once, from left
  // to right. Six digits in one class give 0 with 2 and 3 with 5.
  return places.flatMap((first) =>
    places
      .filter((second) => second - first >= 2 && (classAt(first) === classAt(second)) === inOneClass)
      .map((second) => [first, second]),
  );
}

// The order of one digit

const orders = decimalOrders.map((_, order) => order);

/** The right order comes first, then the wrong ones: without others given, the nearest. */
export function orderExercise(
  digits: string,
  highlightedIndex: number,
  distractorOrders?: readonly number[],
  caseId?: string,
): MultipleChoiceExercise {
  // An index outside the number yields an empty text, which fails the second test just as a zero
  // does.
  demand(
    /^[1-9]\d{2,14}$/.test(digits) && /^[1-9]$/.test(digits[highlightedIndex] ?? ''),
    'Order exercise needs a 3–15 digit number and a nonzero highlighted digit',
  );
  const order = digits.length - 1 - highlightedIndex;
  const distance = (other: number) => Math.abs(other - order);
  // Of equal distances the lower order goes first: for order 5 the wrong ones are 4, 6 and 3, for
  // order 0 they are 1, 2 and 3.
  const wrong =
    distractorOrders ??
    orders
      .filter((other) => other !== order)
      .sort((a, b) => distance(a) - distance(b) || a - b)
      .slice(0, 3);
  const offered = [order, ...wrong];
  demand(
    wrong.length === 3 && new Set(offered).size === 4 && offered.every((other) => orders.includes(other)),
    'Order exercise needs three different plausible orders',
  );
  const zeroCount = digits.replace(/[^0]/g, '').length;
  return finalizeGeneratedExercise({
    id: `${epigraphId}/order/${digits}/${highlightedIndex}`,
    type: 'multiple-choice',
    prompt: '¿Qué orden ocupa la cifra destacada?',
    numberPresentation: { digits, highlightedIndexes: [highlightedIndex] },
    options: offered.map((other) => ({ id: `order-${other}`, text: decimalOrders[other]!.many })),
    correctOptionId: `order-${order}`,
    feedback: {
      correct: '¡Correcto! Encontraste la clase y la posición de la cifra dentro de ella.',
      incorrect:
        'Busca primero la clase de la cifra. Luego mira si ocupa el lugar de las centenas, decenas o unidades.',
    },
    skills: ['math.decimal-orders'],
    help: {
      explanation: { epigraphId, stepId: 'orders-have-names' },
      screen: { epigraphId, helpId: 'find-order' },
    },
    generation: {
      generatorId: 'decimal_order',
      params: {
        digits,
        highlightedIndex,
        distractorOrders: wrong.join(','),
        order,
        orderClass: classKeys[classOf(order)]!,
        digitLength: digits.length,
        zeroPlaceholder: zeroCount > 0,
        zeroCount,
        ...(caseId === undefined ? {} : { caseId }),
      },
    },
  });
}

/** Of different numbers; their digits take turns through the classes, from the units up. */
export function generateOrderExercises(count = 3, random: RandomSource = Math.random): MultipleChoiceExercise[] {
  const firstLength = pick(random, 0, 12);
  const firstPlace = pick(random, 0, 2);
  return aboutNewNumbers(count, numbersOfLesson.order, 'order', (attempt) => {
    // The class changes with each attempt and the place inside it after every five, so 15 attempts
    // go through 15 different orders. With firstPlace 2, attempt 0 asks for order 2, attempt 1 for
    // order 5 and attempt 5 for order 0.
    const order = 3 * (attempt % 5) + ((Math.floor(attempt / 5) + firstPlace) % 3);
    const lengthShift = firstLength + Math.floor(attempt / 15);
    return drawnOrderQuestion(order, attempt, lengthShift, attempt % 2 === 1, random);
  });
}

/** A digit of the given class, 0 for the units to 4 for the billions. */
export function generateOrderClassExercise(
  orderClass: number,
  random: RandomSource = Math.random,
): MultipleChoiceExercise {
  demand(isWholeWithin(orderClass, 0, 4), 'Expected an order class from units through billions');
  const order = 3 * orderClass + pick(random, 0, 2);
  const hasZeros = coin(random);
  return drawnOrderQuestion(order, orderClass, pick(random, 0, 12), hasZeros, random).build();
}

/** The turn and the shift of the length spread the numbers that one practice asks about. */
function drawnOrderQuestion(order: number, turn: number, lengthShift: number, hasZeros: boolean, random: RandomSource) {
  // orderExercise refuses fewer than 3 digits, and the order must exist in the number. Order 4
  // needs 5 digits; with a shift of 7 and turn 1 the length is 5 + 8 % 11 = 13. The remainder
  // keeps it at 15 or less.
  const shortest = Math.max(3, order + 1);
  const length = shortest + ((lengthShift + turn) % (16 - shortest));
  const highlighted = length - 1 - order;
  const drawnDigit = (shift: number) => 1 + ((pick(random, 0, 8) + shift) % 9);
  const digits = Array.from({ length }, (_, place) => drawnDigit(turn + place));
  // This digit and the highlighted one replace earlier draws, with shifts of their own. When the
  // highlighted digit is also the first, the later assignment wins.
  digits[0] = drawnDigit(Math.floor(turn / 9));
  digits[highlighted] = drawnDigit(turn);
  // The first digit and the highlighted one are never cleared, because orderExercise rejects a 0
  // in either. With 3 digits or more at least one place is left, so a number recorded as
  // 'with-zeros' does have one.
  const free = digits.flatMap((_, place) => (place === 0 || place === highlighted ? [] : [place]));
  const zeroCount = hasZeros ? Math.min(free.length, pick(random, 1, 3)) : 0;
  for (const place of shuffled(free, random).slice(0, zeroCount)) digits[place] = 0;
  const caseId = `${classKeys[classOf(order)]}-${hasZeros ? 'with' : 'without'}-zeros`;
  const number = digits.join('');
  return { digits: number, build: () => orderExercise(number, highlighted, undefined, caseId) };
}

// Both

/** Draws again for a number that was asked about before. */
function aboutNewNumbers<Built>(
  count: number,
  numbersAsked: readonly string[],
  kind: string,
  draw: (attempt: number) => { digits: string; build: () => Built },
): Built[] {
  demand(isWholeWithin(count, 1, 20), 'Expected 1–20 exercises');
  // Begins with the numbers of the lesson, so they count as asked already.
  const asked = new Set(numbersAsked);
  const built: Built[] = [];
  for (let attempt = 0; built.length < count; attempt += 1) {
    // Bounds the search: 5 exercises get at most 200 attempts before this check fails. The attempt
    // grows on repeats too, so the next draw takes another turn instead of the same one.
    demand(attempt < 40 * count, `Unable to generate distinct ${kind} exercises`);
    const { digits, build } = draw(attempt);
    if (!asked.has(digits)) built.push(build());
    asked.add(digits);
  }
  return built;
}

/** Two questions on values, then three on orders. */
export function practiceExercises(random: RandomSource = Math.random): Exercise[] {
  return [...generatePlaceValueExercises(2, random), ...generateOrderExercises(3, random)];
}

/** Every class of the lesson practises the same. */
export function classPracticeExercises(_classId: string, random?: RandomSource): Exercise[] {
  // A random left out is passed on as undefined, and then the default of practiceExercises
  // applies.
  return practiceExercises(random);
}
