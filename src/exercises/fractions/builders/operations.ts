/** Questions about adding and subtracting fractions, and about the common denominator that this takes. */
import { finalizeGeneratedExercise } from '../../core/making/exercise-generation';
import { fractionsEquivalent, fractionText, isValidFraction, lcm } from '../../core/numbers/fraction-math';
import { isPositiveInteger } from '../../core/numbers/integers';
import type { FractionValue } from '../../core/numbers/values';
import type { ExerciseOption, FractionInputExercise, MultipleChoiceExercise } from '../../core/record/exercise';
import { type BuilderRequest, demand } from './fraction-options';
import { buildConsumableNumberBank } from './number-bank';

/**
 * The keys are also the FractionOperation type and become part of skill and model ids, so renaming
 * one changes recorded data. A new entry widens the type, but unlikeAnswers treats whatever is not
 * "add" as a subtraction when it picks its mistakes.
 */
const operations = {
  add: { name: 'suma', sign: '+', of: (left: number, right: number) => left + right },
  subtract: { name: 'resta', sign: '−', of: (left: number, right: number) => left - right },
} as const;

export type FractionOperation = keyof typeof operations;

// Like denominators

interface LikeRequest extends BuilderRequest {
  leftNumerator: number;
  rightNumerator: number;
  denominator: number;
  operation: FractionOperation;
  /** The two fractions before they were expanded to one denominator. */
  source?: { left: FractionValue; right: FractionValue };
}

/** The answer keeps the denominator, as the question says: it is not simplified. */
export function operateLikeDenominators(request: LikeRequest): FractionInputExercise {
  // The caller brings both fractions to one denominator beforehand. The source, if given, is used
  // for the description and the record, never for the calculation.
  const { id, leftNumerator, rightNumerator, denominator, operation, support = 'medium', source } = request;
  demand(isPositiveInteger(leftNumerator), 'Invalid left numerator');
  demand(isPositiveInteger(rightNumerator), 'Invalid right numerator');
  demand(isPositiveInteger(denominator), 'Invalid denominator');
  const { name, sign, of } = operations[operation];
  const numerator = of(leftNumerator, rightNumerator);
  // Two positive numerators cannot add up to less than 1, so this stops subtractions alone: 5 − 5
  // and 2 − 5 are both refused.
  demand(numerator >= 1, 'Fraction subtraction must have a positive result');
  const left = { numerator: leftNumerator, denominator };
  const right = { numerator: rightNumerator, denominator };
  // The expansion, when there is one, is told at every level of support. Without it, low support
  // gets no description and the other levels get the reason why the denominator stays.
  const description = source
    ? `Ya ampliamos: ${fractionText(source.left)} = ${fractionText(left)} y ${fractionText(source.right)} = ${fractionText(right)}.`
    : support === 'low'
      ? undefined
      : 'Las partes tienen el mismo tamaño, así que el denominador se mantiene.';
  // One of the sum and the difference is the answer, and the other is what the opposite operation
  // gives, so both can be listed for either operation. For 3/4 + 2/4 the bank needs 5 and 4 and is
  // offered 3, 2, 5, 1 and 8. The conditional spreads leave a key out altogether instead of
  // setting it to undefined.
  return finalizeGeneratedExercise({
    id,
    type: 'fraction-input',
    prompt: `Completa el resultado de la ${name}. Conserva el denominador.`,
    ...(description === undefined ? {} : { description }),
    math: { kind: 'fraction-operation', left, operation, right, showBars: !source && support !== 'low' },
    expected: { numerator, denominator },
    numberBank: buildConsumableNumberBank(
      [numerator, denominator],
      [
        leftNumerator,
        rightNumerator,
        leftNumerator + rightNumerator,
        Math.abs(leftNumerator - rightNumerator),
        2 * denominator,
      ],
    ),
    support,
    ...(support === 'high'
      ? {
          hints: {
            numerator: `Arriba: ${name} las partes.`,
            denominator: 'Abajo: conserva el tamaño de las partes.',
          },
        }
      : {}),
    feedback: {
      correct: `${leftNumerator} ${sign} ${rightNumerator} = ${numerator}. El denominador se mantiene en ${denominator}.`,
      incorrect:
        'Opera solamente los numeradores. El denominador se conserva porque las partes tienen el mismo tamaño.',
    },
    skills: [`fractions.${operation}-like-denominators`],
    generation: {
      generatorId: 'operate_like_denominators',
      modelId: `operate_like_denominators.${operation}`,
      params: {
        leftNumerator,
        rightNumerator,
        denominator,
        operation,
        support,
        ...(source && {
          sourceLeftNumerator: source.left.numerator,
          sourceLeftDenominator: source.left.denominator,
          sourceRightNumerator: source.right.numerator,
          sourceRightDenominator: source.right.denominator,
        }),
      },
    },
  });
}

// Unlike denominators

interface UnlikeRequest {
  id: string;
  left: FractionValue;
  right: FractionValue;
  operation: FractionOperation;
  /** 4 fills the options up; otherwise there are as many as there are typical mistakes. */
  optionCount?: number;
}

/**
 * The exercise shows the operands as they were given, while the options are written over their
 * least common denominator. The right option leads the list, because nothing here reorders it.
 */
export function operateUnlikeDenominators(request: UnlikeRequest): MultipleChoiceExercise {
  const { id, left, right, operation, optionCount } = request;
  const { name } = operations[operation];
  const answers = unlikeAnswers(request);
  // This relies on unlikeAnswers putting the result first. The other ids count the mistakes that
  // survived, so "option-1" does not stand for one fixed kind of mistake.
  const options = answers.map((fraction, place) => ({ id: place === 0 ? 'correct' : `option-${place}`, fraction }));
  return finalizeGeneratedExercise({
    id,
    type: 'multiple-choice',
    prompt: `¿Cuál es el resultado de esta ${name}?`,
    math: { kind: 'fraction-operation', left, operation, right },
    optionLayout: 'grid',
    options: optionCount === 4 ? completeUnlikeOptions(options, answers[0]) : options,
    correctOptionId: 'correct',
    feedback: {
      correct: '¡Correcto! Primero igualaste los denominadores y después operaste los numeradores.',
      incorrect: 'Busca un denominador común, amplía las fracciones y después suma o resta los numeradores.',
    },
    skills: [`fractions.${operation}-unlike-denominators`],
    generation: {
      generatorId: 'operate_unlike_denominators',
      modelId: `operate_unlike_denominators.${operation}`,
      params: {
        leftNumerator: left.numerator,
        leftDenominator: left.denominator,
        rightNumerator: right.numerator,
        rightDenominator: right.denominator,
        operation,
      },
    },
  });
}

/** The result over the least common denominator, then typical mistakes of another value. */
function unlikeAnswers({ left, right, operation }: UnlikeRequest): [FractionValue, ...FractionValue[]] {
  // A zero numerator is refused even where the fraction is valid, so 0/3 cannot be an operand.
  const usable = [left, right].every((operand) => isValidFraction(operand) && operand.numerator >= 1);
  demand(usable, 'Operations require positive valid fractions');
  // Both denominators divide their least common multiple, so the two scaling factors are whole
  // numbers. For 5/6 and 1/4 it is 12, and the numerators become 5 · 2 = 10 and 1 · 3 = 3.
  const denominator = lcm(left.denominator, right.denominator);
  const scaledLeft = left.numerator * (denominator / left.denominator);
  const scaledRight = right.numerator * (denominator / right.denominator);
  // The products are checked before they are combined: beyond the safe range they may already be
  // rounded, and the result would be wrong without any sign of it.
  const safe = Number.isSafeInteger(scaledLeft) && Number.isSafeInteger(scaledRight);
  demand(safe, 'Scaled operands exceed safe integer range');
  const result = { numerator: operations[operation].of(scaledLeft, scaledRight), denominator };
  // A difference of zero or less ends here: 1/2 − 3/4 gives 2 − 3 = −1.
  demand(isPositiveInteger(result.numerator), 'Operations require a positive safe result');

  const mistakes: FractionValue[] = [];
  // The mistakes are, in order: adding the numerators without scaling them, adding the scaled ones
  // over the product of the denominators, and doing the opposite operation. For 3/4 + 1/6 = 11/12
  // they are 4/12, 11/24 and 7/12. The first two add even when the question subtracts, as 5/6 −
  // 1/4 shows with 6/12 and 13/24.
  for (const mistake of [
    { numerator: left.numerator + right.numerator, denominator },
    { numerator: scaledLeft + scaledRight, denominator: left.denominator * right.denominator },
    {
      numerator: operation === 'add' ? Math.abs(scaledLeft - scaledRight) : scaledLeft + scaledRight,
      denominator,
    },
  ]) {
    // Mistakes are compared with each other as written, not by value. For 1/2 + 1/6 both 2/6 and
    // 4/12 stay in this list, and completeUnlikeOptions drops the second when four options are
    // wanted.
    const isShown = mistakes.some((earlier) => fractionText(earlier) === fractionText(mistake));
    // The result is compared by value, because a mistake such as 3/6 for a result of 1/2 would be
    // a second right answer. With coprime denominators the product is the least common multiple,
    // so in an addition the second mistake always falls out here.
    if (isValidFraction(mistake) && !fractionsEquivalent(mistake, result) && !isShown) mistakes.push(mistake);
  }
  return [result, ...mistakes];
}

/** Exactly four fractions that differ in value. The missing ones have a numerator too large. */
export function completeUnlikeOptions(options: readonly ExerciseOption[], result: FractionValue): ExerciseOption[] {
  const kept: ExerciseOption[] = [];
  const isKept = (fraction: FractionValue) =>
    kept.some((option) => option.fraction && fractionsEquivalent(option.fraction, fraction));
  for (const option of options) {
    const { id, fraction } = option;
    demand(fraction && isValidFraction(fraction), 'Invalid fraction option');
    // With a result of 3/4, an option 6/8 under another id would be marked wrong although it is
    // right, so it is left out.
    const isSecondAnswer = id !== 'correct' && fractionsEquivalent(fraction, result);
    if (!isSecondAnswer && !isKept(fraction)) kept.push(option);
  }
  // This has to come before the filling, which could otherwise reach four options with no right
  // one among them.
  demand(
    kept.some(({ id }) => id === 'correct'),
    'Missing correct option',
  );
  // The step grows even when a candidate is skipped, or the loop would try the same fraction for
  // ever. For 2/12 with 3/12 already kept, the first step is skipped and the second adds 4/12 as
  // "generated-option-2".
  for (let more = 1; kept.length < 4; more += 1) {
    const fraction = { numerator: result.numerator + more, denominator: result.denominator };
    demand(isValidFraction(fraction), 'Cannot complete safe options');
    if (!isKept(fraction)) kept.push({ id: `generated-option-${more}`, fraction });
  }
  // The loop never removes anything, so more than four different options are refused here, not cut
  // down.
  demand(kept.length === 4, 'Unexpected unlike operation option count');
  return kept;
}

// The common denominator

interface DenominatorsRequest extends BuilderRequest {
  leftDenominator: number;
  rightDenominator: number;
}

/**
 * Unlike the builder above, this one never fills up the options: equal numbers shrink the list.
 * For 1 and 1 just two remain, 1 and 2.
 */
export function chooseLeastCommonDenominator(request: DenominatorsRequest): MultipleChoiceExercise {
  const { id, leftDenominator, rightDenominator, support = 'medium' } = request;
  demand(isPositiveInteger(leftDenominator), 'Invalid left denominator');
  demand(isPositiveInteger(rightDenominator), 'Invalid right denominator');
  const answer = lcm(leftDenominator, rightDenominator);
  // The order matters: when two entries have the same number the earlier one stays, so "lcm" must
  // be first for correctOptionId to exist. The keys become the option ids.
  const values = {
    lcm: answer,
    product: leftDenominator * rightDenominator,
    sum: leftDenominator + rightDenominator,
    'larger-denominator': Math.max(leftDenominator, rightDenominator),
  };
  // An entry stays when the first entry with its number is itself. For 8 and 4 the numbers are 8,
  // 32, 12 and 8, and the last one goes because "lcm" already holds 8.
  const different = Object.entries(values).filter(
    ([, value], place, entries) => entries.findIndex(([, earlier]) => earlier === value) === place,
  );
  return finalizeGeneratedExercise({
    id,
    type: 'multiple-choice',
    prompt: `¿Cuál es el mínimo común múltiplo de ${leftDenominator} y ${rightDenominator}?`,
    description: 'Lo usaremos como denominador común.',
    // The card carries the two denominators: screens show their least common multiple in its own notation.
    math: {
      kind: 'fraction-operation',
      left: { numerator: 1, denominator: leftDenominator },
      operation: 'add',
      right: { numerator: 1, denominator: rightDenominator },
    },
    optionLayout: 'grid',
    options: different.map(([name, value]) => ({ id: name, text: String(value) })),
    correctOptionId: 'lcm',
    feedback: {
      correct: `${answer} es el múltiplo común más pequeño. Podemos ampliar las dos fracciones hasta ese denominador.`,
      incorrect: 'Busca el número más pequeño que sea múltiplo de los dos denominadores.',
    },
    skills: ['fractions.common-denominator'],
    generation: {
      generatorId: 'choose_least_common_denominator',
      params: { leftDenominator, rightDenominator, support },
    },
  });
}
