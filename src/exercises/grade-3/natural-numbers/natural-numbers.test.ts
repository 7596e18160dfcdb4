/*
 * Solves the generated exercises a second time, from what the pupil sees, and checks that one
 * option is right. `rules` holds a predicate for each model, which gets an option and the shown
 * exercise and reads the prompt, description, chart or number line. `practiceFaults` combines
 * those rules with the practice and must report nothing for any group. The remaining tests pin
 * down exact options for recorded parameters, the spread of right answers by size, and the error
 * for a random source that repeats itself.
 */
import { expect, test } from 'vitest';
import {
  type AnswerRule,
  comparesShown,
  continuesSequence,
  isLargest,
  linesOf,
  namesNeighbors,
  numbersIn,
  optionsAsMade,
  practiceFaults,
  questionNamed,
  worth,
} from '../../core/making/practice-fixtures';
import { numberToSpanishWords } from '../../core/numbers/number-format';
import { seededRandom } from '../../core/numbers/seeded-random';
import { naturalModels, naturalPractice } from './natural-numbers';
import { buildTimes10 } from './zeros';

/**
 * Halves go up, as `Math.round` does for positive numbers: 350 to hundreds is 3.5, then 4, then
 * 400.
 */
const roundsTo = (value: number, base: number) => Math.round(value / base) * base;

/**
 * The keys are model names. A rule must work out the answer itself instead of reading a recorded
 * one, or it would repeat a mistake of the generator.
 */
const rules: Record<string, AnswerRule> = {
  multiples_line: (option, { decimalNumberLinePresentation: line }) => worth(option) === line?.marker.coefficient,
  next_multiple: continuesSequence,
  which_multiple: isMultiple,
  digit_value: (option, { numberPresentation }) => {
    const { digits = '', highlightedIndexes: [position = 0] = [] } = numberPresentation ?? {};
    // Cuts the number at the highlighted digit and turns the digits after it into zeros: in 4725
    // with position 1, "725" becomes "700".
    return worth(option) === Number(digits.slice(position).replace(/(?<=.)./g, '0'));
  },
  words_to_number: (option, { description }) => numberToSpanishWords(String(worth(option))) === description,
  neighbors: namesNeighbors,
  compare: comparesShown,
  greatest: isLargest,

  sequence_missing: continuesSequence,
  // Takes the step from the first two terms. The number in the option must equal its size, and the
  // option must start with "Sumar" exactly when the sequence rises.
  sequence_rule: (option, { description = '' }) => {
    const [first = 0, second = 0] = description.split('; ').map(worth);
    return (
      worth(option.replace(/\D+/, '')) === Math.abs(second - first) && option.startsWith('Sumar') === second > first
    );
  },
  /** The shortest block of shapes that repeats. */
  shape_next: (option, { description = '' }) => {
    const shapes = description.replace('□', option).split(' ');
    const repeats = (size: number, row: string[]) =>
      row.every((shape, index) => index < size || shape === row[index - size]);
    // The block is found without the last shape, which is the option being tested, so a wrong
    // option cannot shape the pattern. The whole row, option included, must then repeat that
    // block.
    const size = [1, 2, 3].find((length) => repeats(length, shapes.slice(0, -1)));
    return size !== undefined && repeats(size, shapes);
  },
  term_position: (option, { description = '', prompt }) => {
    const [first = 0, second = 0] = description.split('; ').map(worth);
    const [position = 0] = numbersIn(prompt);
    // The first term needs no step, hence `position - 1`: for 50; 100 the fifth term is 50 + 4 ×
    // 50 = 250.
    return worth(option) === first + (position - 1) * (second - first);
  },

  round_hundred: roundsShown,
  round_thousand: roundsShown,
  rounds_to: (option, { prompt }) => {
    // The prompt has to name the rounded number before the base, because the two are told apart
    // only by their order.
    const [target, base] = numbersIn(prompt) as [number, number];
    return roundsTo(Number(worth(option)), base) === target;
  },
  nearest_line: (option, { decimalNumberLinePresentation: line, prompt }) =>
    worth(option) === roundsTo(line?.marker.coefficient ?? 0, numbersIn(prompt)[0]!),

  zeros_story: (option, { generation, prompt }) => {
    const [a, b] = numbersIn(prompt) as [number, number];
    // The text does not tell a rule whether to add or subtract, so the recorded case id decides.
    // Paper and seeds add; any other case subtracts.
    const joins = ['paper', 'seeds'].includes(`${generation?.params.caseId}`);
    return worth(option) === (joins ? a + b : a - b);
  },
  divisible: isMultiple,

  // Equal length is not enough: the option must also use the unit that the prompt asks for.
  two_units: (option, { description = '', prompt }) =>
    worth(option) === worth(description) && prompt.includes(option.endsWith(' cm') ? 'centímetros' : 'milímetros'),
  compare_money: isLargest,
  /** The bus and the piggy bank name one amount, and a peso. */
  money_story: (option, { prompt }) => {
    const [a = 0, b] = numbersIn(prompt);
    return worth(option) === (b === undefined ? 100 - a : a + b);
  },

  read_value: (option, { dataChart, prompt }) => worth(option) === charted(dataChart, prompt),
  compare_values: (option, { dataChart, prompt }) => {
    // The part before " que " ends with the row of the larger value and the part after it with the
    // smaller, so a reversed question would give a negative difference and fail.
    const [larger = '', smaller = ''] = prompt.split(' que ');
    return worth(option) === charted(dataChart, larger) - charted(dataChart, smaller);
  },
  total_values: (option, { dataChart }) =>
    worth(option) === valuesOf(dataChart).reduce((sum, [, value]) => sum + value, 0),
  // An option that names no row gives NaN, and since no comparison with NaN is true, it counts as
  // wrong.
  most: (option, { dataChart }) => valuesOf(dataChart).every(([, value]) => value <= charted(dataChart, option)),

  two_join: answersBoth(1, 1),
  two_remove: answersBoth(-1, -1),
  two_mixed: answersBoth(-1, 1),
};

type Shown = Parameters<AnswerRule>[1];

/**
 * A function declaration, so `rules` can use it although it stands further down. The first number
 * in the prompt must be the divisor.
 */
function isMultiple(option: string, { prompt }: Shown): boolean {
  return Number(worth(option)) % numbersIn(prompt)[0]! === 0;
}

/** "350 ≈ □" under "Redondea el número a múltiplos de 100." */
function roundsShown(option: string, { description = '', prompt }: Shown): boolean {
  return worth(option) === roundsTo(numbersIn(description)[0]!, numbersIn(prompt)[0]!);
}

/** The story names two amounts, then what changes each of them. */
function answersBoth(firstSign: 1 | -1, secondSign: 1 | -1): AnswerRule {
  return (option, { prompt }) => {
    const [a, b, c, d] = numbersIn(prompt) as [number, number, number, number];
    // `String` joins the two lines of the option with a comma. With 300, 500, 100 and 200,
    // removing first and adding second gives "200,700", and both parts have to match.
    return String(linesOf(option)) === `${a + firstSign * c},${b + secondSign * d}`;
  };
}

function valuesOf(chart: Shown['dataChart']): [string, number][] {
  // A missing chart or one of kind `grid` counts as having no rows, so a lookup finds nothing
  // instead of throwing.
  return chart && chart.kind !== 'grid' ? chart.rows.map(({ label, value }) => [label, value]) : [];
}

/** The value of the row that a text such as "¿Cuántas pelotas hay en la caja 2?" ends with. */
function charted(chart: Shown['dataChart'], text: string): number {
  // Labels start with a capital but stand in lower case inside a question, so both sides are
  // lowered. The question mark goes because the label must come last.
  const named = text.replace('?', '').toLowerCase();
  return valuesOf(chart).find(([label]) => named.endsWith(label.toLowerCase()))?.[1] ?? Number.NaN;
}

test.each(Object.keys(naturalModels) as (keyof typeof naturalModels)[])(
  'every exercise of %s has one right answer',
  (group) => {
    expect(practiceFaults(group, { practice: naturalPractice, models: naturalModels, rules })).toEqual([]);
  },
);

// Each row gives the group, model, recorded parameters, shown text and options. The right option
// stands first, followed by the mistakes in the order they were made, so reordering a builder's
// list can break these expectations.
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
  // Each triple is a wanted value with the limits of its draw. The formula turns it into a
  // fraction in the middle of that value's share of the range, so rounding cannot tip it to a
  // neighbour. The triples must follow the order in which the builder draws.
  const draws = [
    [97, 11, 99],
    [3, 1, 9],
    [5, 1, 9],
    [106, 101, 999],
  ].map(([value = 0, min = 0, max = 0]) => (value - min + 0.5) / (max - min + 1));
  expect(buildTimes10('divisible', 'ten', () => draws.shift() ?? 0)).toMatchObject({
    choices: ['970', '973', '1 065', '985'],
  });
});

test('with round numbers, the size of an option does not tell whether it is right', () => {
  const ranks = naturalPractice('zeros', 400, seededRandom('ranks')).map((exercise) => {
    // The right option comes first here, so the rank counts how many of the wrong ones are
    // smaller, from 0 to 3.
    const [right = 0, ...others] = optionsAsMade(exercise).map(worth);
    return others.filter((other = 0) => other < right).length;
  });
  for (const rank of [0, 1, 2, 3]) {
    // No rank may reach 65 % of the 400 exercises, that is 260, or always choosing the largest or
    // smallest option would pay off. The fixed seed keeps the result the same on every run.
    expect(ranks.filter((other) => other === rank).length, `${rank} smaller options`).toBeLessThan(0.65 * ranks.length);
  }
});

test('a random source that repeats itself ends in a clear error', () => {
  // A constant 0.5 yields the same value at each draw, so a chart never gets four different ones.
  // The search has to give up with this message instead of running forever.
  expect(() => naturalPractice('data', 1, () => 0.5)).toThrow('The random source gave no usable numbers');
});
