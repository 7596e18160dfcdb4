/** Rounding decimals, what rounding does to them, and estimating what a purchase costs. */

import { decimalHelpId } from '../../core/checks/decimal-help-concepts';
import {
  estimateProducts,
  type RoundingModel,
  roundingGenerationRules,
} from '../../core/checks/rounding-generation-rules';
import { finalizeGeneratedExercise } from '../../core/making/exercise-generation';
import { seededPractice, startSource } from '../../core/making/seeded-practice';
import {
  roundingDirectionLabels,
  roundingPositionNames,
  roundingPrecisionNames,
} from '../../core/numbers/decimal-names';
import { decimalRepresentationsEqual, normalizeDecimal, wholeQuotient } from '../../core/numbers/exact-decimal';
import { roundExactDecimal, roundingParams, roundingPositionDigit } from '../../core/numbers/exact-rounding';
import { isNatural, wholeNumbers } from '../../core/numbers/integers';
import type { GenerationContext, RandomSource } from '../../core/numbers/seeded-random';
import type { ExactDecimal } from '../../core/numbers/values';
import type { Exercise, ExerciseHelp, ExerciseOption, OptionContract } from '../../core/record/exercise';
import {
  constructRoundingParameters,
  estimateParameters,
  inverseRoundingParameters,
  type OneRoundingModel,
  roundingInteger,
  type ShoppingItem,
} from './rounding-values';

// Exercises. Their ids are the caller's; without a category most keep the questions written here.

/** 3,996 to two places is 4,00, zeros included. */
export function roundDecimal(id: string, source: ExactDecimal, requiredScale: number): Exercise {
  // The expected value keeps the scale it was rounded to, which is also passed as the required
  // scale, because the zeros at the end are part of the answer. This model has no options, so no
  // option contract applies to it.
  return finished({
    id,
    type: 'decimal-input',
    answerPolicy: 'EXACT',
    prompt: `Redondea a ${roundingPrecisionNames[requiredScale]}.`,
    decimalPresentation: { ...source },
    expected: roundExactDecimal(source, requiredScale).rounded,
    requiredScale,
    feedback: {
      correct: '¡Correcto! Aplicaste la regla y conservaste los lugares solicitados.',
      incorrect:
        'Mira la cifra siguiente al último lugar que conservarás: si es menor que 5, no aumentes; si es 5 o mayor, aumenta una unidad. Escribe todos los lugares solicitados, incluidos los ceros.',
    },
    skills: ['math.round-decimal'],
    help: explainedBy('rounding-decimals'),
    generation: { generatorId: 'round_decimal', params: roundingParams(source, requiredScale) },
  });
}

export function classifyRoundingDirection(id: string, source: ExactDecimal, places: number): Exercise {
  // The direction is one of the keys of the label table. The same keys serve as option ids below,
  // so it can be used directly as the id of the right option: 3,600 to one place gives UNCHANGED.
  const { rounded, direction } = roundExactDecimal(source, places);
  return finished({
    id,
    type: 'multiple-choice',
    answerPolicy: 'EXACT',
    optionLayout: 'list',
    prompt: `Se redondeó a ${roundingPrecisionNames[places]}. ¿Cómo quedó la aproximación?`,
    roundingPresentation: { source: { ...source }, rounded, places },
    options: Object.entries(roundingDirectionLabels).map(([name, text]) => ({ id: name, text })),
    correctOptionId: direction,
    feedback: {
      correct: '¡Correcto! Comparaste el valor aproximado con el original.',
      incorrect: 'Compara los valores: por defecto queda menor, por exceso queda mayor y, si son iguales, no cambia.',
    },
    skills: ['math.rounding-direction'],
    help: explainedBy('rounding-direction'),
    generation: { generatorId: 'classify_rounding_direction', params: roundingParams(source, places) },
  });
}

/** Options name digits by their positions, so two of them may show the same digit. */
export function identifyRoundingDigit(id: string, source: ExactDecimal, places: number): Exercise {
  const existing = wholeNumbers(0, Math.min(source.scale, 4));
  // Position 0 is the units, 1 the tenths. The deciding place comes first, then the last kept one
  // and the units, and the remaining places fill up to four. The set drops repeats but keeps this
  // order, so 3,995 to two places offers positions 3, 2, 0 and 1. Because the deciding place
  // leads, the cut to four can never remove the right answer.
  const positions = [...new Set([places + 1, places, 0, ...existing])].slice(0, 4);
  return finished({
    id,
    type: 'multiple-choice',
    answerPolicy: 'EXACT',
    optionLayout: 'list',
    prompt: `Para redondear a ${roundingPrecisionNames[places]}, ¿qué cifra debes mirar?`,
    decimalPresentation: { ...source },
    options: positions.map((place) => {
      const digit = roundingPositionDigit(source, place);
      return {
        id: `place-${place}`,
        text: `${digit}, en ${roundingPositionNames[place]}`,
        roundingDigit: { digit, place },
      };
    }),
    correctOptionId: `place-${places + 1}`,
    feedback: {
      correct: '¡Correcto! La cifra siguiente decide si aumentamos la última que conservamos.',
      incorrect:
        'Localiza el último lugar que debes conservar. La cifra que decide está inmediatamente a su derecha, aunque haya otras cifras iguales.',
    },
    skills: ['math.rounding-deciding-digit'],
    help: explainedBy('rounding-deciding-digit'),
    generation: { generatorId: 'identify_rounding_digit', params: roundingParams(source, places) },
  });
}

/** Exactly two of the four candidates must round to the target. */
export function valuesRoundingToTarget(
  id: string,
  target: ExactDecimal,
  candidates: readonly ExactDecimal[],
): Exercise {
  // The scale of the target says how many places to round to, so 4,00 asks for two places and 4
  // for none.
  const places = target.scale;
  // Ids are made from the index in the candidates, exactly as in the options below; both must
  // change together.
  const right = candidates.flatMap((candidate, index) =>
    decimalRepresentationsEqual(roundExactDecimal(candidate, places).rounded, target) ? [`value-${index}`] : [],
  );
  const [first] = right;
  // The first test also tells the compiler that an id exists, since it is needed as the single
  // correct id next to the full list. For a target of 6,3 the candidates 6,25, 6,36, 6,24 and 6,35
  // hold one right value and end here.
  if (first === undefined || right.length !== 2)
    throw new Error('Inverse rounding requires exactly two correct values');
  return finished({
    id,
    type: 'multiple-choice',
    answerPolicy: 'EXACT',
    selectionMode: 'multiple',
    optionLayout: 'grid',
    prompt: `Selecciona los dos valores que se redondean al valor mostrado a ${roundingPrecisionNames[places]}.`,
    decimalPresentation: { ...target },
    options: candidates.map((value, index) => ({
      id: `value-${index}`,
      decimal: { kind: 'finite', value: { ...value } },
    })),
    correctOptionId: first,
    correctOptionIds: right,
    feedback: {
      correct: '¡Correcto! Ambos valores dan el resultado solicitado al redondear.',
      incorrect:
        'Redondea cada opción al lugar indicado. Recuerda que una cifra siguiente igual a 5 hace aumentar la última cifra conservada. Selecciona dos valores.',
    },
    skills: ['math.inverse-rounding'],
    help: explainedBy('rounding-decimals'),
    generation: {
      generatorId: 'values_rounding_to_target',
      params: { targetCoefficient: target.coefficient, targetScale: target.scale, places },
    },
  });
}

export function estimateTotalCost(id: string, items: readonly ShoppingItem[]): Exercise {
  // Prices have to come with two decimals, because the totals are worked out in cents.
  const { options, estimatedTotal, exactTotal } = estimateTotalOptions(items.map(({ price }) => price));
  return finished({
    id,
    type: 'multiple-choice',
    answerPolicy: 'EXACT',
    optionLayout: 'grid',
    prompt: 'Redondea cada precio a unidades y suma para estimar el total.',
    estimatePresentation: {
      items: items.map(({ productId, price }) => ({
        productId,
        price: { ...price },
        name: productName(productId),
        roundedPrice: roundExactDecimal(price, 0).rounded,
      })),
      exactTotal,
      estimatedTotal,
    },
    options,
    correctOptionId: 'total-0',
    feedback: {
      correct: '¡Correcto! Redondeaste cada precio antes de sumar.',
      incorrect:
        'Redondea cada precio por separado a unidades, mirando las décimas. Después suma esos precios aproximados; no redondees solamente la suma final.',
    },
    skills: ['math.estimate-total'],
    help: explainedBy('estimate-total'),
    generation: {
      generatorId: 'estimate_total_cost',
      params: {
        storyTemplate: 'shopping-estimate',
        itemCount: items.length,
        exactTotalCoefficient: exactTotal.coefficient,
        exactTotalScale: exactTotal.scale,
        estimatedTotal,
      },
    },
  });
}

/**
 * Throws for an id that is not in the product list, so an exercise never shows an item without a
 * name.
 */
function productName(productId: string): string {
  const product = estimateProducts.find(({ id }) => id === productId);
  if (!product) throw new Error('Unknown approved product');
  return product.name;
}

interface EstimateOptions {
  /**
   * In whole units, unlike the exact total, which is kept as a coefficient in cents.
   */
  estimatedTotal: number;
  exactTotal: ExactDecimal;
  /** The right total first. */
  options: ExerciseOption[];
}

/** The wrong totals: the cents cut off, only the sum rounded, and near misses. */
export function estimateTotalOptions(prices: readonly ExactDecimal[]): EstimateOptions {
  const sumOf = (worth: (price: ExactDecimal) => number) => prices.reduce((sum, price) => sum + worth(price), 0);
  // Rounded to zero places, the coefficient is the number of whole units itself, so the rounded
  // prices can be added as plain numbers.
  const estimatedTotal = sumOf((price) => roundExactDecimal(price, 0).rounded.coefficient);
  // Adding coefficients is right only while all prices share the scale of 2 that is set here.
  const exactTotal = { coefficient: sumOf(({ coefficient }) => coefficient), scale: 2 };
  // The order decides which totals are offered. Two prices of 1,60 give 4 when each is rounded, 2
  // without the cents and 3 when only the sum 3,20 is rounded; the near misses then add 5.
  const totals = [
    estimatedTotal,
    sumOf(({ coefficient }) => wholeQuotient(coefficient, 100)),
    roundExactDecimal(exactTotal, 0).rounded.coefficient,
    ...[-1, 1, -2, 2].map((miss) => estimatedTotal + miss),
  ];
  // The set keeps the first of equal totals, so the estimate stays in front and becomes total-0,
  // the id that the exercise marks as right. Negative misses are filtered out. A single price of
  // 0,20 estimates 0 and leaves too few totals, which makes the next line throw.
  const offered = [...new Set(totals.filter(isNatural))].slice(0, 4);
  if (offered.length < 4) throw new Error('Cannot build four estimate options');
  const options = offered.map((total, index) => ({ id: `total-${index}`, text: String(total) }));
  return { estimatedTotal, exactTotal, options };
}

function explainedBy(stepId: string): ExerciseHelp {
  return { explanation: { epigraphId: decimalHelpId, stepId } };
}

function finished(exercise: Exercise): Exercise {
  // The cast trusts the generator id that each builder writes into its own exercise. It must be
  // the name of a model, because the contract is looked up under it.
  const model = exercise.generation?.generatorId as RoundingModel;
  return finalizeGeneratedExercise(exercise, undefined, contractOf(model));
}

function contractOf(model: RoundingModel): OptionContract | undefined {
  // This model takes a typed answer, so there are no options to count.
  if (model === 'round_decimal') return undefined;
  const { optionCount, correctCount } = roundingGenerationRules[model];
  return { optionCount, correctCount };
}

// Practice

/** Equal for two exercises that ask the same: the order of options and the zeros at the end of a decimal do not count. */
export function roundingExerciseIdentity(exercise: Exercise): string {
  const { generation, estimatePresentation, roundingPresentation, decimalPresentation } = exercise;
  const start = `${generation?.generatorId}:`;
  if (estimatePresentation) {
    const items = estimatePresentation.items.map(({ productId, price }) => `${productId}:${written(price)}`);
    // Items are sorted because the products are shuffled when drawn; the same list in another
    // order is the same question.
    return start + items.sort().join(';');
  }
  if (exercise.type === 'multiple-choice' && generation?.generatorId === 'values_rounding_to_target') {
    if (!decimalPresentation) throw new Error('Missing inverse target');
    const values = exercise.options.map(({ decimal }) => (decimal?.kind === 'finite' ? written(decimal.value) : ''));
    // The scale of the target is added on its own because the written form drops zeros at the end:
    // 6,0 and 6 would look alike, though one asks for tenths and the other for units.
    return `${start}${written(decimalPresentation)}:${decimalPresentation.scale}:${values.sort().join(';')}`;
  }
  // Classifying a direction keeps its number in the rounding presentation, the other two models in
  // the decimal one.
  const source = roundingPresentation?.source ?? decimalPresentation;
  // The places belong to the identity, since 3,996 to one place and to two places are different
  // questions.
  return `${start}${source ? written(source) : ''}:${generation?.params.places}`;
}

function written(decimal: ExactDecimal): string {
  // Normalizing first makes 3,6 and 3,600 give the same text.
  const { coefficient, scale } = normalizeDecimal(decimal);
  return `${coefficient}/${scale}`;
}

/** 1 to 20 exercises of one model, whose categories and places take turns. */
export function generateRoundingPractice(model: RoundingModel, count: number, context: GenerationContext): Exercise[] {
  const { categories } = roundingGenerationRules[model];
  const start = startSource(context, model);
  // Both starting points are drawn once for the whole practice, not for each exercise. Every
  // exercise then moves on by its index, so neighbours differ in category and places while another
  // seed can begin elsewhere.
  const [firstCategory, firstPlaces] = [roundingInteger(start, 0, categories.length - 1), roundingInteger(start, 0, 3)];
  const drawn = (random: RandomSource, index: number): Exercise => {
    // The remainder wraps around the end: with three categories and a start at 2, the exercises
    // take 2, 0, 1, 2 and so on. Places run through 0 to 3 in the same way.
    const coverageCategory = categories[(firstCategory + index) % categories.length]!;
    const exercise = drawnExercise(model, random, { coverageCategory, places: (firstPlaces + index) % 4, index });
    const { generation } = exercise;
    if (!generation) throw new Error('Missing rounding provenance');
    // The category is stored under its name in the rotation, so an exercise drawn as exactly half
    // or more than half is still recorded as up. Coming last in the spread, these two fields win
    // over equal names in the builder's params.
    const params = { ...generation.params, coverageCategory, generationMode: 'constructive-practice' };
    return { ...exercise, generation: { ...generation, params } };
  };
  const contract = contractOf(model);
  // The contract is spread in only when there is one, so for typed answers the key is absent
  // instead of undefined.
  return seededPractice<Exercise>(
    {
      model,
      idStart: 'rounding',
      plural: 'rounding exercises',
      repeated: 'Repeated rounding configuration',
      ...(contract ? { contract } : {}),
      // Compared by what they ask, not by id, since drafts from different indexes carry different
      // ids even when the question is equal.
      asksTheSame: (one, other) => roundingExerciseIdentity(one) === roundingExerciseIdentity(other),
      draw: drawn,
      // Replaces the provisional id that the draft got when it was drawn.
      build: (id, exercise) => ({ ...exercise, id }),
      fallback: drawn,
      // The seed text depends on the index alone; the fallback itself uses the same function as an
      // ordinary draw, so it keeps the category and places of that index.
      fallbackSeed: (_, index) => `rounding-fallback:${index}`,
    },
    count,
    context,
  );
}

/**
 * The record type demands a builder for every model that rounds one decimal, so a new model of
 * this kind fails to compile until it is added here.
 */
const oneRounding: Record<OneRoundingModel, (id: string, source: ExactDecimal, places: number) => Exercise> = {
  round_decimal: roundDecimal,
  classify_rounding_direction: classifyRoundingDirection,
  identify_rounding_digit: identifyRoundingDigit,
};

function drawnExercise(
  model: RoundingModel,
  random: RandomSource,
  { coverageCategory, places, index }: { coverageCategory: string; places: number; index: number },
): Exercise {
  const id = `rounding/${model}/${index}`;
  if (model === 'estimate_total_cost') {
    // The first character of the category is the number of items. It is read as a single digit,
    // and a count that the rules do not list makes the parameter draw throw.
    return estimateTotalCost(id, estimateParameters(Number(coverageCategory[0]), random));
  }
  if (model === 'values_rounding_to_target') {
    // The four candidates are laid around the target so that two of them round to it, which the
    // builder checks again and otherwise throws.
    const { target, candidates } = inverseRoundingParameters(coverageCategory, places, random);
    return valuesRoundingToTarget(id, target, candidates);
  }
  // Exactly half takes turns with more than half.
  const upward = index % 2 === 1 ? 'greater-5-up' : 'exact-5-up';
  // Only the general name is replaced, as the draw of the discarded digits knows exactly half by
  // its own name. Index 0 cuts a 5 followed by nothing but zeros; index 1 gets a deciding digit
  // from 6 to 9.
  const category = coverageCategory === 'up' ? upward : coverageCategory;
  const drawn = constructRoundingParameters(model, category, random, places);
  // The places must come from the drawn parameters, not from the rotation. Categories that turn a
  // 9 into 0 draw their own: with carry-decimal a wanted 0 is replaced by at least 2, and the
  // source is built for that number.
  return oneRounding[model](id, drawn.source, drawn.places);
}
