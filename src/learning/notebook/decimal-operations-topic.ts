/**
 * Calculating with decimals on paper, for grade 6. The order of the draws is part of what learners have stored: another
 * one would put other problems under their answers.
 */
import { drawUntil } from '@/exercises/core/making/generator-helpers';
import { decimalPower, normalizeDecimal } from '@/exercises/core/numbers/exact-decimal';
import type { RandomSource } from '@/exercises/core/numbers/seeded-random';
import type { ExactDecimal } from '@/exercises/core/numbers/values';
import {
  type NotebookProblem,
  type NotebookSolutionStep,
  type NotebookTopic,
  formatNotebookNumber as written,
} from './notebook-sheet';

/**
 * The generate functions are hoisted declarations, but quotients also reads the constant
 * placesByDivisor, so a sheet can be generated only once this module has finished loading.
 */
export const decimalOperationsTopic: NotebookTopic = {
  id: 'grade-6-decimal-operations',
  title: 'Operaciones con decimales',
  sheets: [
    {
      id: 'sumar-y-restar',
      title: 'Sumar y restar',
      rule: {
        title: 'Sumar y restar decimales',
        points: [
          'Escribe los números de modo que las comas queden una debajo de la otra.',
          'Si un número tiene menos cifras decimales, puedes completarlo con ceros.',
          'Calcula como con los naturales y coloca la coma del resultado debajo de las demás.',
        ],
      },
      generate: sumsAndDifferences,
    },
    {
      id: 'multiplicar',
      title: 'Multiplicar',
      rule: {
        title: 'Multiplicar decimales',
        points: [
          'Multiplica como si los factores fueran números naturales.',
          'Cuenta cuántas cifras decimales tienen los factores entre todos.',
          'En el producto, separa con la coma esa misma cantidad de cifras, contando desde la derecha.',
        ],
      },
      generate: products,
    },
    {
      id: 'dividir',
      title: 'Dividir',
      rule: {
        title: 'Dividir decimales',
        points: [
          'Si el divisor tiene coma, multiplica el dividendo y el divisor por 10, 100 o 1 000 hasta que el divisor sea natural.',
          'Divide como con los números naturales.',
          'Coloca la coma en el cociente al bajar la primera cifra decimal y sigue dividiendo si hace falta.',
        ],
      },
      generate: quotients,
    },
  ],
};

// The sheets

function sumsAndDifferences(random: RandomSource): NotebookProblem[] {
  // Draws run from top to bottom and left to right, with those of the story last, after the coin.
  // A number rejected for its final 0 takes further random values, so changing one range can shift
  // the numbers after it too.
  const { decimal, coin } = drawsFrom(random);
  const [a1, a2] = [decimal(101, 899, 1), decimal(101, 899, 2)];
  // The ranges keep the difference positive: b1 lies between 40,01 and 99,99 and b2 between 10,01
  // and 39,99, so the smallest result is 0,02.
  const [b1, b2] = [decimal(4001, 5999, 2), decimal(1001, 2999, 2)];
  const [c1, c2, c3] = [decimal(100001, 99999, 3), decimal(101, 899, 1), decimal(101, 899, 2)];
  // d1 has one decimal place and d2 has two, which is why the solution can begin by completing d1
  // with a zero. The smallest d1 is 20,1 and the largest d2 is 19,99, so the result stays above 0.
  const [d1, d2] = [decimal(201, 799, 1), decimal(101, 1899, 2)];
  // The bracket comes to at most 99,9 + 9,99 = 109,89, which is below the smallest e1, 200,001.
  const [e1, e2, e3] = [decimal(200001, 199999, 3), decimal(101, 899, 1), decimal(101, 899, 2)];
  // Needed twice: as a step of its own and, through its result, as the number subtracted in the
  // last column.
  const inBrackets = column('+', e2, e3);
  return [
    calculation('a', 1, `${written(a1)} + ${written(a2)}`, [column('+', a1, a2)]),
    calculation('b', 1, `${written(b1)} − ${written(b2)}`, [column('−', b1, b2)]),
    calculation('c', 2, `${written(c1)} + ${written(c2)} + ${written(c3)}`, [column('+', c1, c2, c3)]),
    calculation('d', 2, `${written(d1)} − ${written(d2)}`, [
      text(`Completamos con un cero: ${written(d1)} = ${written(atScale(d1, 2))}.`),
      column('−', d1, d2),
    ]),
    calculation('e', 3, `${written(e1)} − (${written(e2)} + ${written(e3)})`, [
      text('Primero calculamos el paréntesis.'),
      inBrackets,
      text('Después restamos.'),
      column('−', e1, inBrackets.result),
    ]),
    coin() ? kilogramsStory() : litresStory(),
  ];

  function kilogramsStory(): NotebookProblem {
    const [first, second] = [decimal(101, 899, 2), decimal(11, 89, 1)];
    const sum = column('+', first, second);
    return {
      id: 'f',
      level: 2,
      story: `Ana compra ${written(first)} kg de malanga y ${written(second)} kg de boniato. ¿Cuántos kilogramos compra en total?`,
      unit: 'kg',
      answer: sum.result,
      solution: [text(`Sumamos: ${written(first)} + ${written(second)}`), sum],
    };
  }

  function litresStory(): NotebookProblem {
    // The tank holds at least 100,1 L and at most 99,99 L are used, so some water is left.
    const [full, used] = [decimal(1001, 1500, 1), decimal(2001, 7999, 2)];
    const rest = column('−', full, used);
    return {
      id: 'f',
      level: 2,
      story: `Un tanque tenía ${written(full)} L de agua. Se usaron ${written(used)} L para regar el huerto. ¿Cuántos litros quedan en el tanque?`,
      unit: 'L',
      answer: rest.result,
      solution: [text(`Restamos: ${written(full)} − ${written(used)}`), rest],
    };
  }
}

function products(random: RandomSource): NotebookProblem[] {
  const { decimal, whole, choice, coin } = drawsFrom(random);
  const [a1, a2] = [decimal(101, 899, 2), whole(3, 7)];
  // Three places, from 0,011 to 9,999, so that moving the comma by one, two or three places needs
  // no added zeros.
  const b = decimal(11, 9989, 3);
  const places = choice([1, 2, 3]);
  const power = natural(decimalPower(places));
  const [c1, c2] = [decimal(11, 89, 1), decimal(11, 89, 1)];
  const [d1, d2] = [decimal(101, 899, 2), decimal(11, 89, 2)];
  const [e1, e2] = [decimal(101, 899, 1), decimal(101, 899, 2)];
  const moved = commaMoved(b, places);
  return [
    multiplication('a', 1, a1, a2),
    {
      id: 'b',
      level: 1,
      operation: `${written(b)} · ${written(power)}`,
      answer: moved,
      solution: [
        text(
          `Al multiplicar por ${written(power)}, la coma se corre ${places === 1 ? 'un lugar' : `${places} lugares`} a la derecha.`,
        ),
        text(`Resultado: ${written(moved)}`),
      ],
    },
    multiplication('c', 2, c1, c2),
    multiplication('d', 2, d1, d2),
    multiplication('e', 3, e1, e2),
    coin() ? flowerBedStory() : juiceStory(),
  ];

  function flowerBedStory(): NotebookProblem {
    const [length, width] = [decimal(21, 79, 1), decimal(11, 39, 1)];
    return {
      id: 'f',
      level: 2,
      story: `Un cantero rectangular mide ${written(length)} m de largo y ${written(width)} m de ancho. ¿Cuál es su área?`,
      unit: 'm²',
      answer: product(length, width),
      solution: [
        text(`El área es largo por ancho: ${written(length)} · ${written(width)}`),
        ...multiplySteps(length, width),
      ],
    };
  }

  function juiceStory(): NotebookProblem {
    const [jugs, size] = [whole(6, 10), decimal(101, 199, 2)];
    return {
      id: 'f',
      level: 2,
      story: `En una fiesta se sirven ${written(jugs)} jarras de jugo. Cada jarra tiene ${written(size)} L. ¿Cuántos litros de jugo se sirven?`,
      unit: 'L',
      answer: product(size, jugs),
      solution: [text(`Multiplicamos: ${written(size)} · ${written(jugs)}`), ...multiplySteps(size, jugs)],
    };
  }
}

/** The places that the quotient needs behind the comma, by divisor. */
const placesByDivisor = { 4: 2, 5: 1, 8: 3, 25: 2 } as const;

/** All divisions but one are built backwards, from the quotient. */
function quotients(random: RandomSource): NotebookProblem[] {
  const { decimal, whole, choice, coin } = drawsFrom(random);
  // The quotient is drawn and the dividend is worked out from it below, so the division comes out
  // exactly: a quotient of 2,45 and a divisor of 4 become the problem 9,8 : 4.
  const [aQuotient, aDivisor] = [decimal(101, 899, 2), whole(3, 7)];
  const bDivisor = choice([4, 5, 8, 25] as const);
  // From 11 to 60 times the divisor, both included: 88 to 480 for a divisor of 8.
  const drawn = whole(11 * bDivisor, 49 * bDivisor + 1).coefficient;
  // A multiple of the divisor would give a whole quotient, so it moves up by one: 88 becomes 89
  // for a divisor of 8.
  const bDividend = drawn % bDivisor === 0 ? drawn + 1 : drawn;
  const bPlaces = placesByDivisor[bDivisor];
  // The power of ten is a multiple of the divisor, which keeps the coefficient whole: 89 · 1000 /
  // 8 = 11125, or 11,125. A dividend of 90 gives 11250, which is normalized to 11,25.
  const bQuotient = normalizeDecimal({
    coefficient: (bDividend * decimalPower(bPlaces)) / bDivisor,
    scale: bPlaces,
  });
  const [cQuotient, cDivisor] = [decimal(101, 899, 2), decimal(11, 89, 1)];
  const [dQuotient, dDivisor] = [whole(6, 35), decimal(11, 89, 2)];
  // A quotient from 0,1 to 0,9 makes the dividend smaller than the divisor, so the result begins
  // with 0.
  const [eQuotient, eDivisor] = [decimal(1, 9, 1), decimal(101, 899, 2)];
  return [
    division('a', 1, dividendOf(aQuotient, aDivisor), aDivisor, aQuotient),
    division('b', 1, natural(bDividend), natural(bDivisor), bQuotient),
    division('c', 2, dividendOf(cQuotient, cDivisor), cDivisor, cQuotient),
    division('d', 2, dividendOf(dQuotient, dDivisor), dDivisor, dQuotient),
    division('e', 3, dividendOf(eQuotient, eDivisor), eDivisor, eQuotient),
    coin() ? notebooksStory() : sodaStory(),
  ];

  function notebooksStory(): NotebookProblem {
    const [count, price] = [whole(3, 6), decimal(105, 391, 2)];
    // Uses product and not dividendOf, so that a sum of money keeps both places: 2,45 · 4 is
    // written as 9,80.
    const total = product(price, count);
    return {
      id: 'f',
      level: 2,
      story: `Luis pagó $ ${written(total)} por ${written(count)} libretas iguales. ¿Cuánto costó cada libreta?`,
      unit: 'pesos',
      answer: price,
      solution: [text(`Dividimos el total entre ${written(count)}.`), ...divisionSteps(total, count, price)],
    };
  }

  function sodaStory(): NotebookProblem {
    const size = choice([
      { coefficient: 5, scale: 1 },
      { coefficient: 15, scale: 1 },
      { coefficient: 25, scale: 2 },
      { coefficient: 75, scale: 2 },
    ]);
    const bottles = whole(6, 19);
    // Built from whole bottles, so nothing is left over: 8 bottles of 0,25 L give 2 L to share
    // out.
    const volume = dividendOf(size, bottles);
    return {
      id: 'f',
      level: 2,
      story: `Se reparten ${written(volume)} L de refresco en pomos de ${written(size)} L cada uno. ¿Cuántos pomos se llenan?`,
      unit: 'pomos',
      answer: bottles,
      solution: [text(`Dividimos ${written(volume)} entre ${written(size)}.`), ...divisionSteps(volume, size, bottles)],
    };
  }
}

// Draws

function drawsFrom(random: RandomSource) {
  // Includes low and excludes low + span, for random values from 0 up to but not including 1:
  // draw(3, 7) gives 3 to 9.
  const draw = (low: number, span: number) => low + Math.floor(random() * span);
  // Draws again while the last digit is 0, so that a number really has the places of its scale:
  // 250 at scale 2 would be just 2,5. The range has to contain a fitting number, and how many
  // random values are taken is not fixed.
  const notRound = (low: number, span: number) =>
    drawUntil(
      () => draw(low, span),
      (value) => value % 10 !== 0,
    );
  return {
    whole: (low: number, span: number) => natural(draw(low, span)),
    /** Its last digit is never 0. */
    decimal: (low: number, span: number, scale: number): ExactDecimal => ({ coefficient: notRound(low, span), scale }),
    choice: <Entry>(entries: readonly Entry[]) => entries[draw(0, entries.length)] as Entry,
    coin: () => random() < 0.5,
  };
}

// Problems and their solutions

function calculation(
  id: string,
  level: NotebookProblem['level'],
  operation: string,
  solution: readonly [...NotebookSolutionStep[], ReturnType<typeof column>],
): NotebookProblem {
  // The parameter type demands a column as the last step. Its result becomes the answer, so the
  // two cannot disagree. The cast is needed because an index worked out from the length loses that
  // type.
  const last = solution[solution.length - 1] as ReturnType<typeof column>;
  return { id, level, operation, answer: last.result, solution };
}

/**
 * The answer keeps the places of both factors, with any zeros at the end: 1,25 · 4 is stored as
 * 5,00.
 */
function multiplication(
  id: string,
  level: NotebookProblem['level'],
  first: ExactDecimal,
  second: ExactDecimal,
): NotebookProblem {
  const operation = `${written(first)} · ${written(second)}`;
  return { id, level, operation, answer: product(first, second), solution: multiplySteps(first, second) };
}

/**
 * The quotient is taken as given and not checked here: callers must pass numbers for which
 * quotient · divisor = dividend.
 */
function division(
  id: string,
  level: NotebookProblem['level'],
  dividend: ExactDecimal,
  divisor: ExactDecimal,
  quotient: ExactDecimal,
): NotebookProblem {
  const operation = `${written(dividend)} : ${written(divisor)}`;
  return { id, level, operation, answer: quotient, solution: divisionSteps(dividend, divisor, quotient) };
}

function text(content: string): NotebookSolutionStep {
  return { kind: 'text', text: content };
}

/** The result keeps the places of the longest number: 45,67 − 12,37 = 33,30. */
function column(operator: '+' | '−', first: ExactDecimal, ...others: readonly ExactDecimal[]) {
  const operands = [first, ...others];
  const scale = Math.max(...operands.map((operand) => operand.scale));
  // Whole coefficients at a common scale avoid binary rounding: 12,3 + 4,56 becomes 1230 + 456 =
  // 1686 at scale 2, or 16,86. The default 0 only satisfies the type, since there is always a
  // first operand.
  const [start = 0, ...rest] = operands.map((operand) => atScale(operand, scale).coefficient);
  const coefficient = rest.reduce((total, next) => (operator === '+' ? total + next : total - next), start);
  return { kind: 'column', operator, operands, result: { coefficient, scale } } as const;
}

/**
 * Follows the rule of the sheet: 1,5 · 2,4 becomes 15 · 24 = 360, then 1 + 1 = 2 places, then 3,60
 * = 3,6. The last equality is left out when normalizing does not shorten the result.
 */
export function multiplySteps(first: ExactDecimal, second: ExactDecimal): NotebookSolutionStep[] {
  const result = product(first, second);
  const short = normalizeDecimal(result);
  const [left, right, together] = [first, second, result].map(({ coefficient }) => written(natural(coefficient)));
  return [
    text(`Multiplicamos como si fueran naturales: ${left} · ${right} = ${together}.`),
    text(
      `Los factores tienen ${first.scale} + ${second.scale} = ${result.scale} cifras decimales: separamos ${result.scale} cifras con la coma.`,
    ),
    text(`Resultado: ${written(result)}${short.scale === result.scale ? '' : ` = ${written(short)}`}`),
  ];
}

/**
 * For 3,75 : 1,5 with the quotient 2,5 the lines multiply both numbers by 10, show 37,5 : 15, give
 * the result 2,5 and check it with 2,5 · 1,5 = 3,75.
 */
export function divisionSteps(
  dividend: ExactDecimal,
  divisor: ExactDecimal,
  quotient: ExactDecimal,
): NotebookSolutionStep[] {
  // The places of the divisor alone decide how far both commas move. Moving them equally leaves
  // the quotient as it is, and the dividend may still have a comma afterwards.
  const { scale } = divisor;
  const withoutComma = [
    `Eliminamos la coma del divisor: multiplicamos los dos números por ${written(natural(decimalPower(scale)))}.`,
    `${written(dividend)} : ${written(divisor)} = ${written(commaMoved(dividend, scale))} : ${written(commaMoved(divisor, scale))}`,
  ];
  return [
    ...(scale > 0 ? withoutComma : []),
    quotient.scale === 0
      ? 'Dividimos como si fueran números naturales.'
      : 'Dividimos como si fueran naturales. Colocamos la coma en el cociente al bajar la primera cifra decimal y, si hace falta, agregamos ceros al resto.',
    `Resultado: ${written(quotient)}`,
    `Comprobamos: ${written(quotient)} · ${written(divisor)} = ${written(dividend)}`,
  ].map(text);
}

// Exact arithmetic

function natural(coefficient: number): ExactDecimal {
  return { coefficient, scale: 0 };
}

/**
 * The wanted scale must not be below the number's own, because this only adds zeros: 20,1 at scale
 * 2 goes from 201 to 2010.
 */
function atScale({ coefficient, scale }: ExactDecimal, wanted: number): ExactDecimal {
  return { coefficient: coefficient * decimalPower(wanted - scale), scale: wanted };
}

function product(first: ExactDecimal, second: ExactDecimal): ExactDecimal {
  return { coefficient: first.coefficient * second.coefficient, scale: first.scale + second.scale };
}

/**
 * Normalized, so that a problem shows its dividend without needless zeros: 1,25 · 4 gives 5 and
 * not 5,00.
 */
function dividendOf(quotient: ExactDecimal, divisor: ExactDecimal): ExactDecimal {
  return normalizeDecimal(product(quotient, divisor));
}

/** Multiplied by 10, 100 or 1 000. */
function commaMoved(value: ExactDecimal, places: number): ExactDecimal {
  // With enough places only the scale shrinks: 0,045 moved by 2 is 45 at scale 1, or 4,5.
  // Otherwise zeros are added: 7,5 moved by 3 is 75 · 100 = 7500.
  const { coefficient, scale } = value;
  return normalizeDecimal(
    scale >= places
      ? { coefficient, scale: scale - places }
      : { coefficient: coefficient * decimalPower(places - scale), scale: 0 },
  );
}
