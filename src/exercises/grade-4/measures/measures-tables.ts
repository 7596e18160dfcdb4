/** What the measures of grade 4 are about: things with the unit that suits them, and units that turn into each other. */
import type { ObjectPictureId } from '../../core/record/presentations';
import type { MeasureClassId } from './measures-ids';

/**
 * The thing as a question shows it. Its object text goes into the prompt parameters, and its units
 * become the options as they stand.
 */
interface MeasuredThing {
  /** As the question names it. */
  readonly object: string;
  readonly objectPicture: ObjectPictureId;
  /** To choose from, the right one first. */
  readonly units: readonly string[];
}

/**
 * Using satisfies instead of an annotation keeps the literal keys, so chooseUnit accepts length,
 * mass and time but not money. The order inside units carries meaning: chooseUnit takes units[0]
 * as the correct answer, so sorting a list would change what counts as right. In each list that
 * first unit is the largest offered one that fits in the thing at least once, and the test checks
 * this against its own table of sizes, where a new thing needs an entry too.
 */
export const measureUnitItems = {
  length: [
    { object: 'el largo de un lápiz', objectPicture: 'pencil', units: ['centímetros', 'metros', 'kilómetros'] },
    {
      object: 'la distancia entre dos ciudades',
      objectPicture: 'road-cities',
      units: ['kilómetros', 'centímetros', 'metros', 'milímetros'],
    },
    { object: 'el largo de una habitación', objectPicture: 'room', units: ['metros', 'kilómetros', 'milímetros'] },
    { object: 'el grosor de una moneda', objectPicture: 'coin', units: ['milímetros', 'metros', 'kilómetros'] },
  ],
  mass: [
    {
      object: 'el peso de una manzana',
      objectPicture: 'apple',
      units: ['gramos', 'toneladas', 'miligramos', 'decigramos'],
    },
    {
      object: 'el peso de una persona',
      objectPicture: 'person',
      units: ['kilogramos', 'toneladas', 'gramos', 'miligramos'],
    },
    {
      object: 'el peso de un camión',
      objectPicture: 'truck',
      units: ['toneladas', 'gramos', 'miligramos', 'decigramos'],
    },
    {
      object: 'el peso de un lápiz',
      objectPicture: 'pencil',
      units: ['gramos', 'toneladas', 'kilogramos', 'miligramos'],
    },
  ],
  time: [
    {
      object: 'la duración de una clase',
      objectPicture: 'classroom',
      units: ['minutos', 'segundos', 'días', 'semanas'],
    },
    {
      object: 'la duración de una carrera corta',
      objectPicture: 'runner',
      units: ['segundos', 'días', 'meses', 'años'],
    },
    {
      object: 'la duración de un curso escolar',
      objectPicture: 'school-year',
      units: ['meses', 'segundos', 'minutos', 'horas'],
    },
    { object: 'la duración de una película', objectPicture: 'movie', units: ['horas', 'segundos', 'meses', 'años'] },
  ],
} satisfies Partial<Record<MeasureClassId, readonly MeasuredThing[]>>;

/**
 * Goes from the larger unit to the smaller one, so an answer is a product and stays whole: 3 horas
 * become 3 * 60 = 180 minutos.
 */
interface Conversion {
  /**
   * Plural, because the drawn amounts start at 2.
   */
  readonly source: string;
  readonly target: string;
  /** How many of the target make one of the source. */
  readonly factor: number;
}

/**
 * Each class needs at least one row, since convert picks an index up to length - 1 without a
 * check. The first row is also the one the guided exercise shows, as its random source gives
 * zeros.
 */
export const measureConversions: Readonly<Record<MeasureClassId, readonly Conversion[]>> = {
  length: [
    { source: 'metros', target: 'cm', factor: 100 },
    { source: 'centímetros', target: 'mm', factor: 10 },
    { source: 'kilómetros', target: 'm', factor: 1000 },
  ],
  mass: [
    { source: 'kilogramos', target: 'g', factor: 1000 },
    { source: 'toneladas', target: 'kg', factor: 1000 },
  ],
  time: [
    { source: 'horas', target: 'minutos', factor: 60 },
    { source: 'minutos', target: 'segundos', factor: 60 },
    { source: 'años', target: 'meses', factor: 12 },
    { source: 'semanas', target: 'días', factor: 7 },
  ],
  money: [{ source: 'pesos', target: 'centavos', factor: 100 }],
};
