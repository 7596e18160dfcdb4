/*
 * Checks the grade 3 practice of natural numbers against rules that find the right answer anew. A
 * rule gets an option, the recorded params and what the learner is shown, and uses whichever of
 * the two settles the matter; the chart rules read their rows through `valuesOf` and `charted`.
 * `practiceFaults` applies the rules group by group, while a table of recorded cases pins down
 * exact options. The last two tests control the random source, once with chosen draws and once
 * with a constant.
 */
import { expect, test } from 'vitest';
import { numberToSpanishWords } from '../core/number-format';
import {
  type AnswerRule,
  continuesSequence,
  linesOf,
  namesNeighbors,
  practiceFaults,
  questionNamed,
  worth,
} from '../core/practice-fixtures';
import { naturalModels, naturalPractice } from './grade-3-natural-numbers';
import { buildTimes10 } from './grade-3-zeros';

type Values<Names extends string> = Record<Names, number>;

/**
 * A half goes up: 350 / 100 is 3.5, which rounds to 4 and gives 400.
 */
const roundsTo = (value: number, base: number) => Math.round(value / base) * base;
const largest = (list: string) => Math.max(...list.split(',').map(Number));

const rules: Record<string, AnswerRule> = {
  multiples_line: (option, _, { decimalNumberLinePresentation: line }) => worth(option) === line?.marker.coefficient,
  next_multiple: continuesSequence,
  // An option that cannot be read becomes NaN, and NaN % base is never 0, so it does not count as
  // right.
  which_multiple: (option, { base }: Values<'base'>) => Number(worth(option)) % base === 0,
  digit_value: (option, _, { numberPresentation }) => {
    const { digits = '', highlightedIndexes: [position = 0] = [] } = numberPresentation ?? {};
    // Keeps the highlighted digit and turns each one after it into 0. For '4725' with position 1,
    // the slice '725' becomes '700'. The lookbehind spares the first digit of the slice, as
    // nothing stands before it.
    return worth(option) === Number(digits.slice(position).replace(/(?<=.)./g, '0'));
  },
  // Goes the opposite way from the question: the option is put into words and compared with the
  // words shown.
  words_to_number: (option, _, { description }) => numberToSpanishWords(String(worth(option))) === description,
  neighbors: namesNeighbors,
  compare: (option, _, { description = '' }) => {
    const [first = 0, second = 0] = description.split(' __ ').map(worth);
    // Of two readable numbers exactly one sign holds. An option that is none of the three looks up
    // undefined, which the comparison with true turns into false.
    return { '<': first < second, '>': first > second, '=': first === second }[option] === true;
  },
  greatest: (option, { values }: { values: string }) => worth(option) === largest(values),

  sequence_missing: continuesSequence,
  sequence_rule: (option, _, { description = '' }) => {
    const [first = 0, second = 0] = description.split('; ').map(worth);
    // The size and the direction must both fit. For '40; 35' the option must name 5 and must not
    // begin with 'Sumar'. The replacement takes away just the first run of non-digits, the words
    // before the number.
    return (
      worth(option.replace(/\D+/, '')) === Math.abs(second - first) && option.startsWith('Sumar') === second > first
    );
  },
  /** The shortest block of shapes that repeats. */
  shape_next: (option, _, { description = '' }) => {
    const shapes = description.replace('□', option).split(' ');
    // A row repeats with a given size when each shape after the first block equals the one that
    // many places before it.
    const repeats = (size: number, row: string[]) =>
      row.every((shape, index) => index < size || shape === row[index - size]);
    // The size is found without the last shape, which is taken to be the missing one; otherwise a
    // wrong option could bring its own pattern. In 'A B A B □' size 1 fails and size 2 fits, so
    // the fifth shape must equal the third, A.
    const size = [1, 2, 3].find((length) => repeats(length, shapes.slice(0, -1)));
    return size !== undefined && repeats(size, shapes);
  },
  term_position: (option, { position }: Values<'position'>, { description = '' }) => {
    const [first = 0, second = 0] = description.split('; ').map(worth);
    // The first term is position 1, so one step fewer than the position is added: '3; 6' at
    // position 10 gives 3 + 9 × 3 = 30.
    return worth(option) === first + (position - 1) * (second - first);
  },

  round_hundred: (option, { value }: Values<'value'>) => worth(option) === roundsTo(value, 100),
  round_thousand: (option, { value }: Values<'value'>) => worth(option) === roundsTo(value, 1000),
  rounds_to: (option, { target, base }: Values<'target' | 'base'>) => roundsTo(Number(worth(option)), base) === target,
  nearest_line: (option, { base }: Values<'base'>, { decimalNumberLinePresentation: line }) =>
    worth(option) === roundsTo(line?.marker.coefficient ?? 0, base),

  zeros_story: (option, { caseId, a, b }: Values<'a' | 'b'> & { caseId: string }) =>
    worth(option) === (caseId === 'paper' || caseId === 'seeds' ? a + b : a - b),
  divisible: (option, { divisor }: Values<'divisor'>) => Number(worth(option)) % divisor === 0,

  compare_money: (option, { amounts }: { amounts: string }) => worth(option) === largest(amounts),
  // The bus and the piggy bank start from 100 and use only a; the other cases add both amounts.
  money_story: (option, { caseId, a, b }: Values<'a' | 'b'> & { caseId: string }) =>
    worth(option) === (caseId === 'bus' || caseId === 'piggy' ? 100 - a : a + b),

  read_value: (option, { labelPhrase }: { labelPhrase: string }, { dataChart }) =>
    worth(option) === charted(dataChart, labelPhrase),
  // The order of the phrases matters: the value of the second is taken from that of the first.
  compare_values: (option, words: Record<'labelPhrase' | 'otherPhrase', string>, { dataChart }) =>
    worth(option) === charted(dataChart, words.labelPhrase) - charted(dataChart, words.otherPhrase),
  total_values: (option, _, { dataChart }) =>
    worth(option) === valuesOf(dataChart).reduce((sum, [, value]) => sum + value, 0),
  // Here the option is a label, not a number. In a tie for the top value both labels pass, so the
  // chart needs a single highest row to have one right answer.
  most: (option, _, { dataChart }) => valuesOf(dataChart).every(([, value]) => value <= charted(dataChart, option)),

  // The array becomes text joined by a comma, so both lines must be right and in order: a = 3, b =
  // 5, c = 2, d = 1 needs '5,6'.
  two_join: (option, { a, b, c, d }: Values<'a' | 'b' | 'c' | 'd'>) => String(linesOf(option)) === `${a + c},${b + d}`,
  two_remove: (option, { a, b, c, d }: Values<'a' | 'b' | 'c' | 'd'>) =>
    String(linesOf(option)) === `${a - c},${b - d}`,
  two_mixed: (option, { a, b, c, d }: Values<'a' | 'b' | 'c' | 'd'>) => String(linesOf(option)) === `${a - c},${b + d}`,
};

/**
 * Taken from the third parameter of a rule, so the chart type follows any change made there.
 */
type Shown = Parameters<AnswerRule>[2];

function valuesOf(chart: Shown['dataChart']): [string, number][] {
  return chart && chart.kind !== 'grid' ? chart.rows.map(({ label, value }) => [label, value]) : [];
}

/** The value of the row that a phrase such as "en la caja 2" names. */
function charted(chart: Shown['dataChart'], phrase: string): number {
  // Case is ignored, and the first row whose label ends the phrase wins. Without one the result is
  // NaN, which equals nothing, so a wrong label shows up as a question with no right option.
  return valuesOf(chart).find(([label]) => phrase.toLowerCase().endsWith(label.toLowerCase()))?.[1] ?? Number.NaN;
}

test.each(Object.keys(naturalModels) as (keyof typeof naturalModels)[])(
  'every exercise of %s has one right answer',
  (group) => {
    expect(practiceFaults(group, { practice: naturalPractice, models: naturalModels, rules })).toEqual([]);
  },
);

// The right option comes first in each row. For 3 m 5 cm that is 3 × 100 + 5 = 305, while 35, 3
// 005 and 8 come from 3 × 10 + 5, 3 × 1000 + 5 and 3 + 5.
test.each([
  ['rounding', 'round_hundred', 'caseId=five;value=350;base=100;answer=400', '350 ≈ □', ['400', '300', '500', '600']],
  [
    'length',
    'split_units',
    'caseId=mm;whole=4;rest=7;total=47',
    '47 mm = □',
    ['4 cm 7 mm', '40 cm 7 mm', '4 cm 70 mm', '5 cm 7 mm'],
  ],
  [
    'length',
    'two_units',
    'caseId=m-cm-zero;whole=3;rest=5;total=305',
    '3 m 5 cm',
    ['305 cm', '35 cm', '3 005 cm', '8 cm'],
  ],
  ['money', 'cents_to_pesos', 'caseId=zero;cents=805', '805 ¢ = □', ['$8 y 5 ¢', '$80 y 5 ¢', '$8 y 50 ¢', '$9 y 5 ¢']],
  [
    'count',
    'regroup',
    'caseId=ten-in-next;answer=10;order=centenas',
    '1 millar = □ centenas',
    ['10', '100', '1 000', '1'],
  ],
] as const)('%s: %s offers the typical mistakes for %s', (group, model, recorded, shown, options) => {
  expect(questionNamed(naturalPractice, group, model, recorded)).toEqual({ shown, options });
});

test('a number divisible by ten has three wrong ones beside it even when two of them coincide', () => {
  // Each triple is a wanted value with the lowest and highest of its range. Half a step is added
  // to land in the middle of the value's slot: 97 in 11 to 99 gives 86.5 / 89, and scaling that by
  // 89, rounding down and adding 11 gives 97 again.
  const draws = [
    [97, 11, 99],
    [3, 1, 9],
    [5, 1, 9],
    [106, 101, 999],
  ].map(([value = 0, min = 0, max = 0]) => (value - min + 0.5) / (max - min + 1));
  // The draws are used up in order, so a change in how often or when the builder draws changes
  // this result. Once they run out, the source gives 0.
  expect(buildTimes10('divisible', 'ten', () => draws.shift() ?? 0).choices).toEqual(['970', '973', '1 065', '985']);
});

// A constant source can never bring a different draw, so the practice must give up with an error
// instead of trying for ever.
test('a random source that repeats itself ends in a clear error', () => {
  expect(() => naturalPractice('data', 1, () => 0.5)).toThrow('The random source gave no usable numbers');
});
