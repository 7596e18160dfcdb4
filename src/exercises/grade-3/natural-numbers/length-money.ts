/** Grade 3 exercises on length and money: converting units, writing quantities with two units, and prices. */
import { coin, drawDistinct, formatNumber, oneOf, pick } from '../../core/making/generator-helpers';
import { completeChoices, groupBuilder, type ModelDraw, withDistractors } from '../../core/making/practice-unit';
import type { RandomSource } from '../../core/numbers/seeded-random';

// Length

export const lengthModels = {
  to_smaller: ['times-ten', 'times-hundred', 'times-thousand'],
  to_larger: ['ten', 'hundred', 'thousand'],
  two_units: ['cm-mm', 'm-cm', 'm-cm-zero'],
  split_units: ['mm', 'cm', 'cm-zero'],
} as const;

interface UnitPair {
  big: string;
  small: string;
  /**
   * How many of the small unit make one of the big unit.
   */
  factor: number;
}

/**
 * The three lists are sorted by factor because the case ids of `to_smaller` and `to_larger` name
 * the factor. A pair in the wrong list would be asked under the wrong case.
 */
const tenfold: readonly UnitPair[] = [
  { big: 'm', small: 'dm', factor: 10 },
  { big: 'dm', small: 'cm', factor: 10 },
  { big: 'cm', small: 'mm', factor: 10 },
];
const hundredfold: readonly UnitPair[] = [
  { big: 'm', small: 'cm', factor: 100 },
  { big: 'dm', small: 'mm', factor: 100 },
];
const thousandfold: readonly UnitPair[] = [
  { big: 'km', small: 'm', factor: 1000 },
  { big: 'm', small: 'mm', factor: 1000 },
];

const lengthHelp = 'nat3-length';

export const buildLength = groupBuilder(lengthModels, {
  to_smaller: (caseId, random) => {
    const pairs = { 'times-ten': tenfold, 'times-hundred': hundredfold, 'times-thousand': thousandfold }[caseId];
    const { big, small, factor, amount } = drawnLength(pairs, random);
    const answer = amount * factor;
    // Lists all three powers of ten whatever the factor is, so one of them equals the answer and
    // the other two are wrong. For 4 m = □ cm the answer is 400, beside 40, 4000 and 104.
    const wrong = [amount * 10, amount * 100, amount * 1000, amount + factor];
    return {
      helpId: lengthHelp,
      params: { big, small, amount, answer },
      data: `${amount} ${big} = □ ${small}`,
      ...withDistractors(answer, wrong),
    };
  },

  to_larger: (caseId, random) => {
    const pairs = { ten: tenfold, hundred: hundredfold, thousand: thousandfold }[caseId];
    const { big, small, factor, amount } = drawnLength(pairs, random);
    // The quantity shown is built from the answer, so converting it back always gives a whole
    // number.
    const shown = amount * factor;
    return {
      helpId: lengthHelp,
      params: { big, small, amount, answer: amount },
      data: `${formatNumber(shown)} ${small} = □ ${big}`,
      ...withDistractors(amount, [shown / 10, shown / 100, shown * 10, amount * 10, amount + 1]),
    };
  },

  two_units: (caseId, random) => {
    const { small, factor, whole, rest, total, written } = mixedLength(caseId, random);
    // For 3 m 5 cm the answer is 305 cm. The wrong ones are 35, digits simply put together; 3005,
    // one zero too many; 8, both counts added; and 350, the 5 read as tens.
    return {
      helpId: lengthHelp,
      params: { whole, rest, total },
      promptParams: { unitName: small === 'cm' ? 'centímetros' : 'milímetros' },
      data: written(whole, rest),
      ...withDistractors(
        total,
        [Number(`${whole}${rest}`), whole * factor * 10 + rest, whole + rest, whole * factor + rest * 10],
        (length) => `${formatNumber(length)} ${small}`,
      ),
    };
  },

  split_units: (caseId, random) => {
    const { small, whole, rest, total, written } = mixedLength(caseId, random);
    // The third wrong choice splits off only the last digit. It adds something new for 325 cm, as
    // "32 m 5 cm"; for millimetres it equals the right answer, and for 305 cm it repeats the first
    // choice. The other three candidates remain distinct and wrong.
    return {
      helpId: lengthHelp,
      params: { whole, rest, total },
      data: `${total} ${small} = □`,
      ...completeChoices(written(whole, rest), [
        written(whole * 10, rest),
        written(whole, rest * 10),
        written(Math.floor(total / 10), total % 10),
        written(whole + 1, rest),
      ]),
    };
  },
});

function drawnLength(pairs: readonly UnitPair[], random: RandomSource): UnitPair & { amount: number } {
  const pair = oneOf(random, pairs);
  const amount = pick(random, 2, 9);
  // Only the factor 10 may get amounts from 20 to 90. With the larger factors the amount stays at
  // 9 or less, so no converted length passes 9000.
  return { ...pair, amount: pair.factor === 10 && coin(random) ? 10 * amount : amount };
}

function mixedLength(caseId: (typeof lengthModels)['two_units' | 'split_units'][number], random: RandomSource) {
  const [big, small, factor] =
    caseId === 'cm-mm' || caseId === 'mm' ? (['cm', 'mm', 10] as const) : (['m', 'cm', 100] as const);
  const whole = pick(random, 2, 9);
  // The rest must be smaller than the factor, or the length could be split in another way. The
  // zero cases also use one digit, which puts a 0 in the middle: 3 m 5 cm is 305 cm.
  const oneDigit = factor === 10 || caseId === 'm-cm-zero' || caseId === 'cm-zero';
  const rest = oneDigit ? pick(random, 1, 9) : pick(random, 11, 99);
  return {
    ...{ small, factor, whole, rest },
    total: whole * factor + rest,
    // Remembers the two units, so callers can write wrong counts in the same form as the right
    // ones.
    written: (bigCount: number, smallCount: number) => `${bigCount} ${big} ${smallCount} ${small}`,
  };
}

// Money, counted in cents

export const moneyModels = {
  cents_to_pesos: ['one-peso', 'pesos', 'zero'],
  pesos_to_cents: ['one-peso', 'pesos', 'zero'],
  compare_money: ['same-format', 'mixed', 'close'],
  money_story: ['postcard', 'banks', 'bus', 'piggy', 'gift', 'savings'],
} as const;

const moneyHelp = 'nat3-money';

export const buildMoney = groupBuilder(moneyModels, {
  cents_to_pesos: (caseId, random) => {
    const cents = drawnAmount(caseId, random);
    const [pesos, rest] = split(cents);
    // For 347 ¢ the right choice is "$3 y 47 ¢". The wrong ones split before the last digit, "$34
    // y 7 ¢", swap the digits of the cents, "$3 y 74 ¢", or have one peso too many.
    return {
      helpId: moneyHelp,
      params: { cents },
      data: `${cents} ¢ = □`,
      ...completeChoices(moneyText(cents), [
        pesosText(10 * pesos + Math.floor(rest / 10), rest % 10),
        pesosText(pesos, misreadCents(rest)),
        pesosText(pesos + 1, rest),
      ]),
    };
  },

  pesos_to_cents: (caseId, random) => {
    const cents = drawnAmount(caseId, random);
    const [pesos, rest] = split(cents);
    // Joining the digits is a mistake only when the cents have one digit: $3 y 5 ¢ gives 35
    // instead of 305. With two digits it gives the right amount, and the other three candidates
    // supply the mistakes.
    return {
      helpId: moneyHelp,
      params: { cents },
      data: `${moneyText(cents)} = □ ¢`,
      ...withDistractors(cents, [
        Number(`${pesos}${rest}`),
        100 * pesos + 10 * rest,
        1000 * pesos + rest,
        pesos + rest,
      ]),
    };
  },

  compare_money: (caseId, random) => {
    const amounts = drawDistinct(4, () => {
      // Offers pairs such as 305 and 350, which differ only in the place of the 5. There are
      // twelve possible amounts for four different draws.
      if (caseId === 'close') return 100 * pick(random, 3, 5) + oneOf(random, [5, 50, 55, 15]);
      return drawnAmount(coin(random) ? 'pesos' : 'one-peso', random);
    });
    // Outside `same-format` every second amount is written in cents, so the `close` case mixes
    // both forms too. The texts keep the order of `amounts`, which lets the position of the
    // largest amount find the right text.
    const texts = amounts.map((cents, index) =>
      caseId === 'same-format' || index % 2 === 0 ? moneyText(cents) : `${cents} ¢`,
    );
    return {
      helpId: moneyHelp,
      params: { amounts: amounts.join(',') },
      choices: texts,
      correct: texts[amounts.indexOf(Math.max(...amounts))] ?? '',
    };
  },

  money_story: (storyContext, random): ModelDraw => {
    const { a, b, answer, opposite } = moneyStory(storyContext, random);
    return {
      helpId: moneyHelp,
      params: { storyContext, a, b, answer },
      ...withDistractors(answer, [answer + 10, answer - 10, opposite, answer + 100], moneyText),
    };
  },
});

function drawnAmount(size: 'one-peso' | 'pesos' | 'zero', random: RandomSource): number {
  // The cents are never 0, so both parts of an amount always have something to read. The `zero`
  // case gives amounts such as 305, with a 0 in the tens.
  const pesos = size === 'one-peso' ? 1 : pick(random, 2, 9);
  return 100 * pesos + (size === 'zero' ? pick(random, 1, 9) : pick(random, 11, 99));
}

function moneyStory(story: (typeof moneyModels.money_story)[number], random: RandomSource) {
  if (story === 'bus' || story === 'piggy') {
    // From 15 to 90 in steps of 5, so something is always missing to complete the peso. With 85
    // the answer is 15 and the opposite operation gives 185.
    const a = 10 * pick(random, 2, 9) - 5 * pick(random, 0, 1);
    return { a, b: 100, answer: 100 - a, opposite: a + 100 };
  }
  const passesPeso = story === 'gift' || story === 'savings';
  // Gift and savings sums run from 95 to 185 cents. The postcard and bank sums run from 30 to 90
  // and so stay below one peso.
  const a = passesPeso ? 10 * pick(random, 5, 9) + 5 : 10 * pick(random, 2, 5) + 5 * pick(random, 0, 1);
  const b = passesPeso ? 10 * pick(random, 4, 9) : 10 * pick(random, 1, 3) + 5 * pick(random, 0, 1);
  return { a, b, answer: a + b, opposite: a - b };
}

function split(cents: number): readonly [pesos: number, rest: number] {
  return [Math.floor(cents / 100), cents % 100];
}

function pesosText(pesos: number, cents: number): string {
  return `$${pesos} y ${cents} ¢`;
}

/** "$3 y 5 ¢", or "85 ¢" below one peso. */
function moneyText(cents: number): string {
  // Exactly 100 counts as a peso and becomes "$1 y 0 ¢".
  return cents < 100 ? `${cents} ¢` : pesosText(...split(cents));
}

/** 5 cents as 50, 47 as 74, and 44, which reads the same backwards, as 34. */
function misreadCents(cents: number): number {
  if (cents < 10) return cents * 10;
  // Two-digit numbers with equal digits are the multiples of 11. Swapping their digits would give
  // the right amount again, so they lose a ten instead.
  return cents % 11 === 0 ? cents - 10 : 10 * (cents % 10) + Math.floor(cents / 10);
}
