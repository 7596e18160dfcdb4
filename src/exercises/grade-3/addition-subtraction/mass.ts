/** Grade 3 exercises on mass: choosing g, kg or t, converting them, reading a balance and comparing. */
import { coin, drawDistinct, formatNumber, oneOf, pick } from '../../core/making/generator-helpers';
import { groupBuilder, type ModelDraw, withDistractors } from '../../core/making/practice-unit';
import type { ObjectPictureId } from '../../core/record/presentations';

/**
 * Becomes the `mass` group of `addSubtractModels`. Its case ids are also keys of `unitChoices` and
 * of the table of draws in `compare_mass`, so a new case needs an entry there as well.
 */
export const massModels = {
  choose_unit: ['kilograms', 'grams', 'tons'],
  to_smaller: ['kg-g', 't-kg', 'kg-g-mixed'],
  to_larger: ['g-kg', 'kg-t', 'g-kg-split'],
  balance: ['kg', 'kg-g', 'three-weights'],
  compare_mass: ['same-unit', 'kg-g', 'close'],
} as const;

/**
 * The phrase brings its own article or preposition, "una sandía" in one list and "de la sandía" in
 * the other, so the two lists cannot be exchanged.
 */
interface WeighedObject {
  /** As the question names it. */
  phrase: string;
  picture: ObjectPictureId;
}

/**
 * The keys are the case ids of `choose_unit`, and `correct` must be one of the three choices
 * offered there. `satisfies` checks the shape but keeps the exact keys, so a lookup by case id
 * stays typed.
 */
const unitChoices = {
  kilograms: {
    correct: 'kg',
    objects: [
      { phrase: 'un saco de arroz', picture: 'rice-sack' },
      { phrase: 'una sandía', picture: 'watermelon' },
      { phrase: 'una bicicleta', picture: 'bicycle' },
      { phrase: 'un perro', picture: 'dog' },
    ],
  },
  grams: {
    correct: 'g',
    objects: [
      { phrase: 'un lápiz', picture: 'pencil' },
      { phrase: 'una goma de borrar', picture: 'eraser' },
      { phrase: 'un botón', picture: 'button' },
      { phrase: 'una hoja de papel', picture: 'paper-sheet' },
    ],
  },
  tons: {
    correct: 't',
    objects: [
      { phrase: 'un camión cargado', picture: 'truck' },
      { phrase: 'un elefante', picture: 'elephant' },
      { phrase: 'un barco', picture: 'ship' },
      { phrase: 'un tren', picture: 'train' },
    ],
  },
} satisfies Record<string, { correct: string; objects: readonly WeighedObject[] }>;

/**
 * `label` stands on the left side of the balance, while `phrase` goes into the parameters of the
 * question.
 */
const balanceObjects: readonly (WeighedObject & { label: string })[] = [
  { label: 'Sandía', phrase: 'de la sandía', picture: 'watermelon' },
  { label: 'Saco de harina', phrase: 'del saco de harina', picture: 'flour-sack' },
  { label: 'Calabaza', phrase: 'de la calabaza', picture: 'pumpkin' },
  { label: 'Caja de libros', phrase: 'de la caja de libros', picture: 'book-box' },
];

/**
 * Grams around 3 kg, which give masses from 2 900 g to 3 200 g. `compare_mass` draws four
 * different ones, so the list must keep at least four distinct values.
 */
const closeOffsets = [-100, 50, 200, 0, -50, 150];

const helpId = 'as3-mass';

export const buildMass = groupBuilder(massModels, {
  choose_unit: (caseId, random): ModelDraw => {
    const { correct, objects } = unitChoices[caseId];
    const { phrase, picture } = oneOf<WeighedObject>(random, objects);
    return {
      helpId,
      params: { object: phrase, objectPicture: picture },
      choices: ['g', 'kg', 't'],
      correct,
      optionOrder: 'fixed',
      objectPicture: picture,
    };
  },

  to_smaller: (caseId, random) => {
    const amount = pick(random, 2, 9);
    if (caseId === 'kg-g-mixed') {
      // From 100 to 950 in steps of 50, so the grams are never zero and never fill another
      // kilogram. For 3 kg 250 g the answer is 3250, and the wrong ones are 550, 32500, 5500 and
      // 253.
      const grams = 100 * pick(random, 1, 9) + 50 * pick(random, 0, 1);
      const answer = 1000 * amount + grams;
      return {
        helpId,
        params: { amount, grams, answer },
        data: `${amount} kg ${grams} g = □ g`,
        ...withDistractors(answer, [100 * amount + grams, 10 * answer, 1000 * amount + 10 * grams, amount + grams]),
      };
    }
    const answer = 1000 * amount;
    return {
      helpId,
      params: { amount, answer },
      data: caseId === 'kg-g' ? `${amount} kg = □ g` : `${amount} t = □ kg`,
      ...withDistractors(answer, [100 * amount, 10 * amount, 10_000 * amount]),
    };
  },

  to_larger: (caseId, random) => {
    const amount = pick(random, 2, 9);
    if (caseId === 'g-kg-split') {
      // Only the grams are asked for: 3 400 g = 3 kg □ g has the answer 400, beside 4, 40, 3400
      // and 4000.
      const grams = 100 * pick(random, 1, 9);
      const total = 1000 * amount + grams;
      return {
        helpId,
        params: { amount, grams, total },
        data: `${formatNumber(total)} g = ${amount} kg □ g`,
        ...withDistractors(grams, [grams / 100, grams / 10, total, 10 * grams]),
      };
    }
    // Both conversions divide by 1000, so the case changes just the unit names.
    const [small, large] = caseId === 'g-kg' ? ['g', 'kg'] : ['kg', 't'];
    return {
      helpId,
      params: { amount },
      data: `${formatNumber(1000 * amount)} ${small} = □ ${large}`,
      ...withDistractors(amount, [10 * amount, 100 * amount, 1000 * amount]),
    };
  },

  balance: (caseId, random) => {
    const { label, phrase, picture } = oneOf(random, balanceObjects);
    const first = 1000 * pick(random, 1, caseId === 'three-weights' ? 3 : 4);
    // With three weights the second is fixed at 500 g and the third is at most 400 g, so the grams
    // never add up to another kilogram: 3 kg + 500 g + 200 g is 3 700 g.
    const second =
      caseId === 'three-weights' ? 500 : caseId === 'kg' ? 1000 * pick(random, 1, 4) : 100 * pick(random, 1, 9);
    const masses = [first, second, ...(caseId === 'three-weights' ? [100 * pick(random, 1, 4)] : [])];
    const total = masses.reduce((sum, mass) => sum + mass, 0);
    const weights = masses.map(massText);
    // For 3 kg + 400 g the second wrong total leaves out the 400 g and the third counts them as 4
    // g, giving 3 004 g. When the second weight is whole kilograms its remainder is 0, so `||
    // 1000` takes off one kilogram instead: 2 kg + 3 kg gives 4 kg.
    return {
      helpId,
      params: { objectName: phrase, total, objectPicture: picture },
      ...withDistractors(
        total,
        [total + 1000, total - (second % 1000 || 1000), first + Math.floor(second / 100), total + 100, 10 * total],
        massText,
      ),
      measureBalance: { left: label, right: weights.join(' + '), weights },
      objectPicture: picture,
    };
  },

  compare_mass: (caseId, random) => {
    // Functions rather than values, so only the chosen case draws from the random source, anew for
    // each mass.
    const draws = {
      'same-unit': () => 1000 * pick(random, 1, 9),
      'kg-g': () => (coin(random) ? 1000 * pick(random, 1, 5) : 100 * pick(random, 6, 49)),
      close: () => 3000 + oneOf(random, closeOffsets),
    };
    // The masses are compared in grams before they become text, so 2 kg cannot turn up twice, even
    // though `kg-g` can reach 2000 through either branch. The right choice goes through the same
    // `massText` and therefore matches its option exactly.
    const masses = drawDistinct(4, draws[caseId]);
    return {
      helpId,
      params: { masses: masses.join(',') },
      choices: masses.map(massText),
      correct: massText(Math.max(...masses)),
    };
  },
});

/** Whole kilograms in kg, anything else in g: 2 000 g are "2 kg". */
function massText(grams: number): string {
  // Two equal masses always get the same text, which the choices rely on. The parts of a mixed
  // mass are not separated: 3400 becomes "3 400 g".
  return grams % 1000 === 0 ? `${grams / 1000} kg` : `${formatNumber(grams)} g`;
}
