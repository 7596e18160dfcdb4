/** Stories that a division by a decimal answers: pieces of a ribbon, bottles of juice, a purchase, a running tap. */
import { decimalHelpId } from '../../core/checks/decimal-help-concepts';
import { placedExercise } from '../../core/making/practice-unit';
import { strictDraw } from '../../core/making/seeded-practice';
import { formatDecimal, normalizeDecimal } from '../../core/numbers/exact-decimal';
import { multiplyDecimals } from '../../core/numbers/exact-decimal-division';
import type { RandomSource } from '../../core/numbers/seeded-random';
import type { ExactDecimal } from '../../core/numbers/values';
import type { Exercise, ExerciseParams } from '../../core/record/exercise';
import { epigraphId } from './decimal-division-ids';

/**
 * Taken from the keys of the table, so a builder added to `stories` can be asked for by name
 * without a change here.
 */
export type DivisionStory = keyof typeof stories;

/** `name` ends the id of the exercise. */
export function storyExercise(story: DivisionStory, name: string, random: RandomSource): Exercise {
  // The builder makes all its random choices in this one call; the rest only arranges what it
  // returns.
  const { caseId, dividend, divisor, expected, feedback, told } = stories[story](random);
  const modelId = `decimal_division_story.${story}`;
  const exercise: Exercise = {
    id: `${epigraphId}/story/${name}`,
    type: 'decimal-input',
    answerPolicy: 'MATHEMATICALLY_EQUIVALENT',
    prompt: 'Preparando pregunta',
    expected,
    feedback,
    skills: ['math.decimal-divided-by-decimal'],
    help: { explanation: { epigraphId: decimalHelpId, stepId: 'decimal-by-decimal' } },
    generation: {
      generatorId: modelId,
      params: {
        caseId,
        storyContext: caseId,
        ...told,
        dividendCoefficient: dividend.coefficient,
        dividendScale: dividend.scale,
        divisorCoefficient: divisor.coefficient,
        divisorScale: divisor.scale,
        quotientCoefficient: expected.coefficient,
        quotientScale: expected.scale,
      },
    },
  };
  return placedExercise(exercise, { epigraphId, modelId });
}

/**
 * The parts must satisfy dividend ÷ divisor = expected. Both builders ensure it by multiplying two
 * drawn factors and asking for one of them back.
 */
interface Story {
  caseId: string;
  dividend: ExactDecimal;
  divisor: ExactDecimal;
  expected: ExactDecimal;
  feedback: Exercise['feedback'];
  /** The numbers as the story writes them. */
  told: ExerciseParams;
}

const stories = {
  ribbon: (random: RandomSource): Story => {
    // The piece is 0,4, 0,6 or 0,8 and the count 12, 15 or 18. With 0,6 and 15 the total is 9, so
    // the question is 9 ÷ 0,6 = 15. Working back from the product means the quotient never needs
    // rounding.
    const piece = drawnTenths(random, 4, 6, 8);
    // Drawn as 150 tenths, the count would read 15,0. The test for `juice` below compares the
    // coefficient with 15, so it depends on this normalizing.
    const count = normalizeDecimal(drawnTenths(random, 120, 150, 180));
    const total = normalizeDecimal(multiplyDecimals(piece, count));
    return {
      caseId: count.coefficient === 15 ? 'juice' : 'ribbon',
      dividend: total,
      divisor: piece,
      expected: count,
      feedback: {
        correct: '¡Bien! La cantidad encontrada corresponde al reparto del problema.',
        incorrect:
          'Identifica el total y el tamaño de cada parte. Divide el total entre el tamaño de una parte y comprueba con una multiplicación.',
      },
      told: { totalLength: formatDecimal(total), pieceLength: formatDecimal(piece) },
    };
  },

  market: (random: RandomSource): Story => {
    // This draw settles which factor is hidden and comes before the two numbers; changing the
    // order would give other stories for the same random source.
    const asksQuantity = draw(random, 0, 1) === 0;
    const price = drawnTenths(random, 12, 24, 32, 48);
    const quantity = drawnTenths(random, 15, 25, 35);
    const total = normalizeDecimal(multiplyDecimals(price, quantity));
    // With a price of 3,2 and a quantity of 2,5 the total is 8. Asking for the quantity gives 8 ÷
    // 3,2 = 2,5, asking for the price gives 8 ÷ 2,5 = 3,2.
    const [known, wanted] = asksQuantity ? [price, quantity] : [quantity, price];
    // Two and a half kilograms become minutes that a tap runs.
    const place = quantity.coefficient === 25 ? 'tap' : 'market';
    // The case joins question and place, as in `calculate-quantity:tap`. `told` has the same
    // fields in every case, with the wanted number among them.
    return {
      caseId: `${asksQuantity ? 'calculate-quantity' : 'calculate-unit-price'}:${place}`,
      dividend: total,
      divisor: known,
      expected: wanted,
      feedback: {
        correct: `¡Bien! Usaste los datos ${place === 'market' ? 'de la compra' : 'del problema'} para hallar el valor que faltaba.`,
        incorrect: `Divide el ${place === 'market' ? 'importe total' : 'total'} entre el dato conocido y comprueba el resultado con una multiplicación.`,
      },
      told: {
        price: moneyText(price),
        paid: moneyText(total),
        quantity: formatDecimal(quantity),
        litersPerMinute: formatDecimal(price),
        liters: formatDecimal(total),
      },
    };
  },
};

/**
 * The builders above read this when they are called, after the module has loaded, so it can stand
 * below them.
 */
const draw = strictDraw('Empty decimal story values');

/** One of these tenths: 12 is 1,2. */
function drawnTenths(random: RandomSource, ...tenths: readonly number[]): ExactDecimal {
  // Both bounds of the draw are inclusive, so the index stays inside the list as long as at least
  // one value is passed.
  return { coefficient: tenths[draw(random, 0, tenths.length - 1)]!, scale: 1 };
}

/** 1,2 as "1,20" and 8 as "8,00". */
function moneyText({ coefficient, scale }: ExactDecimal): string {
  // For 1,2 one place is missing, so 12 at scale 1 becomes 120 at scale 2. A number with two or
  // more places stays as it is.
  const missing = Math.max(0, 2 - scale);
  return formatDecimal({ coefficient: coefficient * 10 ** missing, scale: scale + missing });
}
