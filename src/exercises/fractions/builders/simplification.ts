/** Questions that change the form of a fraction: expand it, simplify it, find what divides both its terms. */
import { finalizeGeneratedExercise } from '../../core/making/exercise-generation';
import { gcd, isIrreducible } from '../../core/numbers/fraction-math';
import type { FractionValue } from '../../core/numbers/values';
import type { ExerciseParams, FractionInputExercise, MultipleChoiceExercise } from '../../core/record/exercise';
import { checkFraction, expandedBy, rotated, type SourceRequest, simplifiedBy } from './fraction-options';
import { buildConsumableNumberBank } from './number-bank';

/** Only recorded, where the question itself does not use them. */
interface RecordedNumbers {
  /**
   * Both are optional here. The expansion and the simplification each make the one they work with
   * required.
   */
  factor?: number;
  divisor?: number;
}

interface ExpansionRequest extends SourceRequest, RecordedNumbers {
  factor: number;
}

/**
 * The factor is used for the answer, the texts and the tiles, and it is recorded because the whole
 * request is passed on.
 */
export function expandFraction(request: ExpansionRequest): FractionInputExercise {
  checkFraction(request);
  const { numerator, denominator, factor } = request;
  const expected = expandedBy(request, factor);
  // The last two distractors come from adding the factor instead of multiplying by it. For 2/3 by
  // 4 the answer is 8/12, and the tiles offered beside it are 2, 3, 6 and 7.
  return transformationExercise(request, {
    generatorId: 'expand_fraction',
    skill: 'fractions.expansion',
    prompt: `Amplía la fracción por ${factor}.`,
    operation: 'multiply',
    by: factor,
    expected,
    distractors: [numerator, denominator, numerator + factor, denominator + factor],
    hints: {
      numerator: `Arriba: ${numerator} · ${factor}.`,
      denominator: `Abajo: ${denominator} · ${factor}.`,
    },
    incorrect: `Multiplica ${numerator} y ${denominator} por el mismo número: ${factor}.`,
  });
}

interface SimplificationRequest extends SourceRequest, RecordedNumbers {
  divisor: number;
}

/** One step: the answer is in lowest terms only when the divisor is the greatest one. */
export function simplifyFraction(request: SimplificationRequest): FractionInputExercise {
  checkFraction(request);
  const { numerator, denominator, divisor } = request;
  // With 12/18 and a divisor of 2 the expected answer is 6/9, although 2/3 is simpler. The prompt
  // does not name the divisor, but the hidden number is among the tiles offered and in the
  // feedback for a right answer.
  return transformationExercise(request, {
    generatorId: 'simplify_fraction',
    skill: 'fractions.simplification',
    prompt: 'Simplifica la fracción.',
    operation: 'divide',
    by: divisor,
    expected: simplifiedBy(request, divisor),
    distractors: [numerator, denominator, divisor],
    hints: { numerator: 'Divide el numerador y el denominador', denominator: 'por el mismo número.' },
    incorrect: 'Divide el numerador y el denominador por el mismo número. Las dos divisiones deben ser exactas.',
  });
}

interface Transformation {
  generatorId: string;
  skill: string;
  prompt: string;
  operation: 'multiply' | 'divide';
  /**
   * This is the factor or the divisor. The exercise stores it as "factor" in both cases, so the
   * operation has to be read along with it.
   */
  by: number;
  expected: FractionValue;
  distractors: readonly number[];
  hints: NonNullable<FractionInputExercise['hints']>;
  incorrect: string;
}

/**
 * Both transformations meet here, so their bank, support and feedback follow the same rules. The
 * callers check the fraction before they call.
 */
function transformationExercise(request: SourceRequest & RecordedNumbers, asked: Transformation) {
  const { id, numerator, denominator, support = 'medium' } = request;
  const { generatorId, skill, prompt, operation, by, expected, distractors, hints, incorrect } = asked;
  const sign = operation === 'multiply' ? '·' : ':';
  // Callers pass hints every time, but they reach the exercise only with high support. The
  // feedback writes out both calculations, so the expected terms must really come from this
  // operation and number.
  return finalizeGeneratedExercise<FractionInputExercise>({
    id,
    type: 'fraction-input',
    prompt,
    math: { kind: 'fraction-transformation', source: { numerator, denominator }, operation, factor: by },
    expected,
    numberBank: buildConsumableNumberBank([expected.numerator, expected.denominator], distractors),
    support,
    ...(support === 'high' ? { hints } : {}),
    feedback: {
      correct: `${numerator} ${sign} ${by} = ${expected.numerator} y ${denominator} ${sign} ${by} = ${expected.denominator}. La cantidad no cambia.`,
      incorrect,
    },
    skills: [skill],
    generation: { generatorId, params: recorded(request) },
  });
}

export function chooseCommonDivisor(request: SourceRequest & RecordedNumbers): MultipleChoiceExercise {
  checkFraction(request);
  const { id, numerator, denominator, support } = request;
  const shared = gcd(numerator, denominator);
  // The greatest common divisor is the one right number on offer. When it is 1 the terms share
  // nothing larger, and "Ninguno" becomes the answer.
  const answer = shared > 1 ? { id: `divisor-${shared}`, text: String(shared) } : { id: 'none', text: 'Ninguno' };
  // None of these divides both terms, so there is one right option. For 8/12 the answer is 4 and
  // the others are 3, 6 and 8. The 2 is missing because it would be right as well.
  const wrong = uncommonDivisors(numerator, denominator).map((divisor) => ({
    id: `divisor-${divisor}`,
    text: String(divisor),
  }));
  // The id of the right option changes with the numbers, so it is taken from the answer and not
  // written out. "Ninguno" is an option only when it is right.
  return finalizeGeneratedExercise({
    id,
    type: 'multiple-choice',
    prompt: `¿Cuál de estos números divide exactamente a ${numerator} y a ${denominator}?`,
    ...(support === 'high' ? { description: 'Comprueba las dos divisiones.' } : {}),
    math: { kind: 'fraction', fraction: { numerator, denominator } },
    optionLayout: 'grid',
    options: rotated([...wrong, answer], id),
    correctOptionId: answer.id,
    feedback: {
      correct: '¡Correcto! Comprobaste si hay un divisor común mayor que 1.',
      incorrect: 'El divisor debe producir un número entero en las dos divisiones.',
    },
    skills: ['fractions.simplification'],
    generation: { generatorId: 'choose_common_divisor', params: recorded(request) },
  });
}

/** Up to three numbers of one digit that do not divide both terms. Those that divide one of them tempt most. */
function uncommonDivisors(numerator: number, denominator: number): number[] {
  // The count is 0, 1 or 2. Numbers with 2 are common divisors, and neither list below takes them.
  const divisorsAmong = (number: number) => [numerator, denominator].filter((term) => term % number === 0).length;
  const digits = [2, 3, 4, 5, 6, 7, 8, 9];
  const tempting = digits.filter((number) => divisorsAmong(number) === 1);
  // The tempting numbers go first so that the cut keeps them. For 3/5 they are 3 and 5, and the
  // third place goes to 2, the smallest that divides neither.
  return [...tempting, ...digits.filter((number) => divisorsAmong(number) === 0)].slice(0, 3);
}

/**
 * The prompt asks whether the fraction can be simplified, the opposite of the function name. So
 * 6/8 has the answer "yes", and 3/4 has "not-yet", the id of the option that says it is already
 * simplified.
 */
export function isFractionAlreadySimplified({ id, numerator, denominator }: SourceRequest): MultipleChoiceExercise {
  const fraction = { numerator, denominator };
  checkFraction(fraction);
  return finalizeGeneratedExercise({
    id,
    type: 'multiple-choice',
    prompt: '¿Esta fracción se puede simplificar?',
    math: { kind: 'fraction', fraction },
    optionLayout: 'list',
    options: [
      { id: 'yes', text: 'Sí, se puede' },
      { id: 'not-yet', text: 'No, ya está simplificada' },
    ],
    correctOptionId: isIrreducible(fraction) ? 'not-yet' : 'yes',
    feedback: {
      correct: '¡Correcto! Comprobaste si los dos términos tienen un divisor común mayor que 1.',
      incorrect: 'Busca si el numerador y el denominador se pueden dividir por el mismo número.',
    },
    skills: ['fractions.simplification'],
    generation: { generatorId: 'is_fraction_simplified', params: fraction },
  });
}

/**
 * This picks the numbers out of a request that also holds the id and the support. A missing factor
 * or divisor leaves no key behind, and neither does a 0.
 */
function recorded({ numerator, denominator, factor, divisor }: SourceRequest & RecordedNumbers): ExerciseParams {
  return { numerator, denominator, ...(factor ? { factor } : {}), ...(divisor ? { divisor } : {}) };
}
