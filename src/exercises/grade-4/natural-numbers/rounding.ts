/** Grade 4 practice of rounding to tens, hundreds and thousands. It belongs to the lesson on natural numbers. */
import { coin, formatNumber, pick } from '../../core/making/generator-helpers';
import {
  groupBuilder,
  type ModelDraw,
  type PracticeUnit,
  practiceOf,
  withDistractors,
} from '../../core/making/practice-unit';
import { roundTo } from '../../core/numbers/exact-rounding';
import type { RandomSource } from '../../core/numbers/seeded-random';
import type { Exercise } from '../../core/record/exercise';
import { epigraphId } from './natural-numbers-ids';

/**
 * The cases of each model. Builders look a case up in units, so a new name for a size needs an
 * entry there; "carry", "four-digits" and "near-limits" have their own ways to draw a number.
 */
export const roundingModels = {
  between: ['tens', 'hundreds'],
  round: ['tens', 'hundreds', 'thousands', 'carry'],
  decide_digit: ['four-digits'],
  direction: ['tens', 'hundreds'],
  which_correct: ['hundreds', 'thousands'],
  rounds_to: ['near-limits'],
} as const;

/**
 * The practice constant stands further down. That works because it is read only when this function
 * is called, after the module has loaded.
 */
export function roundingPractice(count: number, random?: RandomSource): Exercise[] {
  return practiceOf(practice, 'rounding', count, random);
}

const units = { tens: 10, hundreds: 100, thousands: 1000 } as const;

type Unit = (typeof units)[keyof typeof units];

const buildRounding = groupBuilder(roundingModels, {
  between: (caseId, random) => {
    const unit = units[caseId];
    const number = numberFor(random, unit);
    const low = roundedDown(number, unit);
    const pairFrom = (start: number) => `${formatNumber(start)} y ${formatNumber(start + unit)}`;
    // The number lies strictly inside the first pair: 437 gives "430 y 440", then the pairs from
    // 420, 440 and 450.
    return {
      helpId: 'round-nearest',
      params: { number, unit: formatNumber(unit) },
      data: formatNumber(number),
      choices: [low, low - unit, low + unit, low + 2 * unit].map(pairFrom),
      correct: pairFrom(low),
    };
  },

  round: (caseId, random) => {
    const { number, unit } =
      caseId === 'carry' ? carryingNumber(random) : { number: numberFor(random, units[caseId]), unit: units[caseId] };
    const rounded = roundTo(number, unit);
    // Rounds to a neighbouring place: the next larger one, or hundreds when thousands are asked. 3
    // 862 becomes 4 000 instead of 3 900. For 7 987 this is 8 000, the right answer itself, so the
    // candidates after it are needed to fill the options.
    const otherPlace = roundTo(number, unit === 1000 ? 100 : 10 * unit);
    return {
      // A 9 grows in 197 ≈ 200 too, which any case may draw.
      helpId: changesDigitOnLeft(number, rounded, unit) ? 'round-carry' : 'round-rules',
      params: { number, unit: formatNumber(unit) },
      data: `${formatNumber(number)} ≈ □`,
      ...withDistractors(rounded, [
        roundedWrongWay(number, unit),
        otherPlace,
        rounded + unit,
        ...[10, 100, 1000].map((more) => rounded + more),
      ]),
    };
  },

  decide_digit: (_, random) => {
    const digits = differentDigits(random);
    // Place 0 asks for tens, 1 for hundreds and 2 for thousands. The deciding digit is one place
    // further right, at index 3 - place: in 4 752, hundreds lead to digits[2], the 5. The first
    // digit is therefore an option but never the answer.
    const place = pick(random, 0, 2);
    const number = Number(digits.join(''));
    return {
      helpId: 'round-rules',
      params: { number, unit: formatNumber(10 ** (place + 1)) },
      data: formatNumber(number),
      choices: digits.map(String),
      correct: String(digits[3 - place]),
      optionOrder: 'fixed',
    };
  },

  direction: (caseId, random) => {
    const unit = units[caseId];
    const number = numberFor(random, unit);
    // Never equal to the number, because numberFor avoids multiples of the unit. One comparison is
    // therefore enough to tell the two directions apart.
    const rounded = roundTo(number, unit);
    return {
      helpId: 'round-direction',
      params: { number, unit: formatNumber(unit), rounded },
      data: approximation(number, rounded),
      choices: ['Por defecto', 'Por exceso'],
      correct: rounded < number ? 'Por defecto' : 'Por exceso',
      optionOrder: 'fixed',
    };
  },

  which_correct: (caseId, random) => {
    const unit = units[caseId];
    const numbers = differentNumbers(random, unit);
    const [first, second, third, fourth] = numbers as [number, number, number, number];
    const rounded = roundTo(first, unit);
    // The third option rounds to a place too large: 3 862 to 4 000 where hundreds ask for 3 900.
    // For 4 021 both results are 4 000, which would make a second right option, so one unit is
    // added and it shows 4 100.
    const [near, coarser] = [roundTo(third, unit), roundTo(third, 10 * unit)];
    const correct = approximation(first, rounded);
    return {
      helpId: changesDigitOnLeft(first, rounded, unit) ? 'round-carry' : 'round-rules',
      params: { unit: formatNumber(unit), numbers: numbers.join(',') },
      choices: [
        correct,
        approximation(second, roundedWrongWay(second, unit)),
        approximation(third, coarser === near ? near + unit : coarser),
        approximation(fourth, roundedWrongWay(fourth, unit)),
      ],
      correct,
    };
  },

  rounds_to: (_, random): ModelDraw => {
    const unit = coin(random) ? 1000 : 100;
    const target = unit * pick(random, 2, 9);
    // A hundredth of the unit, so one set of formulas serves both: single steps for hundreds and
    // tens for thousands.
    const step = unit / 100;
    // Half a unit below still rounds up to the target, but half a unit above goes on to the next
    // multiple. For 400 the numbers from 350 to 449 fit.
    const [least, tooLarge] = [target - unit / 2, target + unit / 2];
    const steps = () => step * pick(random, 0, 9);
    // Takes the lower limit itself, a number close to it, or one close to the upper limit. For 400
    // that is 350, 350 to 359, or 440 to 449.
    const answer = [() => least, () => least + steps(), () => tooLarge - step - steps()][pick(random, 0, 2)]!();
    // The ranges do not overlap, so the four numbers differ and one fits. Around 400 the others
    // come from 340 to 349, 450 to 459 and 460 to 469.
    const numbers = [least - step - steps(), answer, tooLarge + steps(), tooLarge + 10 * step + steps()];
    return {
      helpId: 'round-nearest',
      params: { unit: formatNumber(unit), target: formatNumber(target), numbers: numbers.join(',') },
      choices: numbers.map(formatNumber),
      correct: formatNumber(answer),
    };
  },
});

const practice: PracticeUnit<'rounding'> = {
  epigraphId,
  modelPrefix: 'grade4_round_',
  incorrectFeedback: 'Observa la cifra que sigue.',
  skills: { rounding: 'math.grade4.rounding' },
  models: { rounding: roundingModels },
  builders: { rounding: buildRounding },
};

// Drawn numbers

/** Never a multiple of the unit. */
function numberFor(random: RandomSource, unit: Unit): number {
  const [least, most] = ({ 10: [21, 989], 100: [210, 9890], 1000: [2100, 49_900] } as const)[unit];
  const number = pick(random, least, most);
  // Adding 1 to 9 is less than any unit, so the sum can't reach the next multiple: 430 becomes 431
  // to 439.
  return number % unit === 0 ? number + pick(random, 1, 9) : number;
}

/** A 9 in the place to round to, which grows: 796 or 3 962. */
function carryingNumber(random: RandomSource): { number: number; unit: Unit } {
  const unit = coin(random) ? 100 : 10;
  const start = pick(random, 1, 9);
  // From 5 upwards the number rounds up, which is what makes the 9 before it grow.
  const deciding = pick(random, 5, 9);
  const number = 100 * start + 90 + deciding;
  // For hundreds another digit is appended, which moves the 9 to the hundreds: 796 becomes 7 962,
  // and that rounds to 8 000.
  return unit === 10 ? { number, unit } : { number: 10 * number + pick(random, 0, 9), unit };
}

/** Four digits for a number that neither starts nor ends with 0. */
function differentDigits(random: RandomSource): number[] {
  const left = [0, 1, 2, 3, 4, 5, 6, 7, 8, 9];
  // Each digit is taken out of the list, so none comes twice. For the first one the draw starts at
  // index 1, where 0 is still at index 0 and is passed over.
  const take = (least: number) => left.splice(pick(random, least, left.length - 1), 1)[0]!;
  const [first, second, third, fourth] = [take(1), take(0), take(0), take(0)];
  // A final 0 changes places with the digit before it, which can't be 0 as well: 4, 7, 5, 0
  // becomes 4, 7, 0, 5.
  return fourth === 0 ? [first, second, fourth, third] : [first, second, third, fourth];
}

/** Four of them, none a multiple of the unit. */
function differentNumbers(random: RandomSource, unit: Unit): number[] {
  const numbers = [numberFor(random, unit)];
  // The shift grows after a rejected number too, so the loop gets on even when every draw is the
  // same. With hundreds and 499 each time, 499 + 101 = 600 is a multiple and is left out; the next
  // try is 499 + 202 = 701.
  for (let shift = unit + 1; numbers.length < 4; shift += unit + 1) {
    const number = numberFor(random, unit) + shift;
    if (number % unit !== 0 && !numbers.includes(number)) numbers.push(number);
  }
  return numbers;
}

// Rounded numbers

function approximation(number: number, rounded: number): string {
  return `${formatNumber(number)} ≈ ${formatNumber(rounded)}`;
}

function roundedDown(number: number, unit: number): number {
  return Math.floor(number / unit) * unit;
}

/** The multiple on the other side of the number. */
function roundedWrongWay(number: number, unit: number): number {
  const low = roundedDown(number, unit);
  // For 3 862 the right result is 3 900, so this gives 3 800; for 3 821 it is 3 800, so this gives
  // 3 900.
  return roundTo(number, unit) === low ? low + unit : low;
}

/** 796 becomes 800: rounding to tens also changes the hundreds. */
function changesDigitOnLeft(number: number, rounded: number, unit: number): boolean {
  // Compares what is left of the rounded place before and after. With tens, 796 goes from 700 to
  // 800, but 437 and 440 both stay at 400.
  return roundedDown(rounded, 10 * unit) !== roundedDown(number, 10 * unit);
}
