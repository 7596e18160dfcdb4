/** Questions on how decimals are written, what fractions become when they are divided out, and the number line. */
import type { ModelWording } from '../model-wording';

/**
 * Cases come in three forms: when lists parameter values separated by semicolons, always describes
 * a single case, and tuples carry a key. Four period variants share one level 3 case this way.
 * Zeros matter in the notation tasks: 50/100 must be written 0,50, and 0,50 goes back to 50/100,
 * not 1/2. In fraction_to_decimal the denominators have no prime factors but 2 and 5, so the
 * decimal ends: 15/8 is 1,875. The comparison question shows fixed numbers instead of
 * placeholders; 0,4 equals 0,40 and lies to the right of 0,35.
 */
export const decimalNotationWording = {
  decimal_fraction_to_decimal: {
    questions: { main: 'Escribe la fracción como número decimal, sin quitar ceros.' },
    cases: [
      { when: 'coverageCategory=below-one', level: 1 },
      { when: 'coverageCategory=above-one', level: 1 },
      { when: 'coverageCategory=leading-fractional-zero', level: 2 },
      { when: 'coverageCategory=internal-zero', level: 2 },
      { when: 'coverageCategory=trailing-zero', level: 3 },
    ],
  },
  decimal_to_decimal_fraction: {
    questions: { main: 'Escribe el número como fracción decimal, sin simplificar.' },
    cases: [
      { when: 'coverageCategory=below-one', level: 1 },
      { when: 'coverageCategory=above-one', level: 1 },
      { when: 'coverageCategory=leading-fractional-zero', level: 2 },
      { when: 'coverageCategory=internal-zero', level: 2 },
      { when: 'coverageCategory=trailing-zero', level: 3 },
    ],
  },
  identify_decimal_place_digit: {
    questions: { main: '¿Qué cifra ocupa el lugar de {placeName}?' },
    cases: [
      { when: 'coverageCategory=below-one', level: 1 },
      { when: 'coverageCategory=above-one', level: 1 },
      { when: 'coverageCategory=repeated-digits', level: 1 },
      { when: 'coverageCategory=ordinary', level: 2 },
      { when: 'coverageCategory=leading-fractional-zero', level: 2 },
      { when: 'coverageCategory=trailing-zero', level: 2 },
    ],
  },

  fraction_to_decimal: {
    questions: { main: '¿Qué número decimal representa la fracción?' },
    keptIds: ['q.legacy.d79c559b06a4d3f6'],
    cases: [
      {
        always:
          'Denominador 2, 4, 5, 8, 10, 20 o 25; numerador y denominador sin divisores comunes; parte entera de 0 a 2; numerador de hasta 15 con denominador 8 y de hasta 50 con denominador 25; decimal finito.',
        level: 2,
      },
    ],
  },
  classify_decimal_result: {
    questions: { main: { asks: 'Clasifica el resultado exacto de la división.', practice: false } },
    keptIds: ['q.legacy.80da9c052407f6db'],
    cases: [{ always: 'Decimal finito o infinito periódico.', level: 2 }],
  },
  identify_period: {
    questions: { main: '¿Cuál es el período de este número decimal?' },
    cases: [
      { when: 'periodVariant=1-pure', level: 1 },
      { when: 'periodVariant=2-pure', level: 2 },
      { when: 'periodVariant=1-mixed', level: 2 },
      { when: 'periodVariant=2-mixed', level: 3 },
      { when: 'periodVariant=3-any; periodVariant=4-any; periodVariant=5-any; periodVariant=6-any', level: 3 },
    ],
  },

  guided_decimal_number_line_location: {
    questions: { main: '¿Qué número señala el punto azul?' },
    cases: [{ always: 'Un punto entre dos marcas, en la lección.', level: 1 }],
  },
  guided_decimal_number_line_comparison: {
    questions: { main: { asks: '¿Cuál cantidad queda más a la derecha en la recta?', shows: '0,35        0,4' } },
    cases: [{ always: 'Dos puntos de una misma recta, en la lección.', level: 1 }],
  },
  read_decimal_number_line: {
    questions: { main: '¿Qué número representa el punto azul?' },
    cases: [
      ['tenths', 1, 'Leer décimas en la recta.'],
      ['hundredths', 2, 'Leer centésimas en la recta.'],
      ['thousandths', 3, 'Leer milésimas en la recta.'],
    ],
  },
  place_decimals_number_line: {
    questions: { main: 'Coloca los dos decimales en la recta.' },
    cases: [
      ['tenths', 1, 'Colocar décimas en la recta.'],
      ['hundredths', 2, 'Colocar centésimas en la recta.'],
      ['thousandths', 3, 'Colocar milésimas en la recta.'],
    ],
  },
} satisfies Record<string, ModelWording>;
