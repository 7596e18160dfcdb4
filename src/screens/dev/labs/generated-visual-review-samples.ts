/** Generated exercises with the numbers that are hardest to draw: smallest and largest pictures, written zeros, periods. */

import type { DecimalDivisionModel } from '@/exercises/core/checks/decimal-division-rules';
import { decimalGenerationRules } from '@/exercises/core/checks/decimal-generation-rules';
import { estimateProducts } from '@/exercises/core/checks/rounding-generation-rules';
import { finalizeGeneratedExercise } from '@/exercises/core/making/exercise-generation';
import { parseDecimal } from '@/exercises/core/numbers/exact-decimal';
import type { ExactDecimal } from '@/exercises/core/numbers/values';
import type { Exercise } from '@/exercises/core/record/exercise';
import {
  applyInputContract,
  validateConstructiveFraction,
} from '@/exercises/fractions/constructive/constructive-fractions';
import {
  buildEquivalence,
  equivalenceDomain,
  prepareEquivalence,
} from '@/exercises/fractions/constructive/equivalence-models';
import { fractionGenerationRules } from '@/exercises/fractions/constructive/fraction-generation-rules';
import {
  buildVisualPractice,
  prepareVisualPractice,
  visualModels,
  visualPartitions,
} from '@/exercises/fractions/constructive/picture-models';
import { buildDecimalDivision } from '@/exercises/grade-6/decimal-division/decimal-division';
import {
  type DecimalNotationModel,
  decimalFractionToDecimal,
  decimalToDecimalFraction,
  generateDecimalPractice,
} from '@/exercises/grade-6/decimal-notation/decimal-notation';
import {
  buildRationalDecimal,
  type RationalDecimalModel,
} from '@/exercises/grade-6/decimal-notation/rational-decimals';
import { bankExercises } from '@/exercises/grade-6/fractions/bank-exercises';
import {
  classifyRoundingDirection,
  estimateTotalCost,
  identifyRoundingDigit,
  roundDecimal,
  valuesRoundingToTarget,
} from '@/exercises/grade-6/rounding/rounding';

export interface VisualReviewSample {
  readonly id: string;
  readonly label: string;
  readonly exercise: Exercise;
}

/** The same exercises in the same order every time. */
export function generatedVisualReviewSamples(): VisualReviewSample[] {
  return [
    ...picturedFractions(),
    ...equivalentPictures(),
    ...decimalNotation(),
    ...writtenZeros(),
    ...rationalDecimals(),
    ...numberLine(),
    ...decimalDivisions(),
    ...roundings(),
  ];
}

/**
 * Takes the id from the exercise, so the id given to a builder is also the id of the sample.
 */
function sample(exercise: Exercise, label: string): VisualReviewSample {
  return { id: exercise.id, label, exercise };
}

// Fractions

function picturedFractions(): VisualReviewSample[] {
  // Each pair of model and picture kind gives two samples, the smallest and then the largest.
  return visualModels.flatMap((model) =>
    fractionGenerationRules[model].visualKinds.flatMap((kind) => [
      picturedFraction(model, kind, 'minimum'),
      picturedFraction(model, kind, 'maximum'),
    ]),
  );
}

type VisualModel = (typeof visualModels)[number];
type VisualKind = Parameters<typeof visualPartitions>[1];

/**
 * Takes one end of the range of a model and picture kind through the whole making of an exercise:
 * choose a partition, fix the numbers, build, prepare, apply the input contract, finalize,
 * validate. No random choice is made here, so the result depends on the three arguments.
 */
function picturedFraction(model: VisualModel, kind: VisualKind, end: 'minimum' | 'maximum'): VisualReviewSample {
  const isLeast = end === 'minimum';
  // `at(0)` takes the first partition and `at(-1)` the last, so 'minimum' and 'maximum' are true
  // only while the list runs from small to large. An empty list gives undefined, and the next line
  // stops with an error.
  const partition = visualPartitions(model, kind).at(isLeast ? 0 : -1);
  if (!partition) throw new Error('Missing review configuration');
  const isMixed = model === 'choose_mixed_number_from_visual' || model === 'build_mixed_number_from_visual';
  // Mixed numbers and colouring stop one part short of the whole; the other models may fill it.
  // With a denominator of 8, the largest case is 7/8 for `color_fraction`, 2 7/8 for a mixed
  // number and 8/8 for the rest.
  const most = isMixed || model === 'color_fraction' ? partition.denominator - 1 : partition.denominator;
  // `whole` is added for the mixed models alone, as 1 or 2; for other models the key is absent,
  // not undefined. `as const` keeps 'separated' as a literal type.
  const parameters = {
    ...partition,
    numerator: isLeast ? 1 : most,
    ...(isMixed ? { whole: isLeast ? 1 : 2 } : {}),
    arrangement: 'separated',
  } as const;
  const built = buildVisualPractice(model, parameters, `development/generated-visuals/${model}/${kind}/${end}`);
  const exercise = finalizeGeneratedExercise(applyInputContract(prepareVisualPractice(built)));
  // Runs on the finalized exercise, so it sees what will be drawn and not an earlier stage. Its
  // result is not used.
  validateConstructiveFraction(exercise);
  return sample(exercise, `${model} · ${kind} · ${isLeast ? 'mínimo' : 'máximo'}`);
}

function equivalentPictures(): VisualReviewSample[] {
  const model = 'equivalent_fraction_missing_value';
  // Covers the whole domain of the model and not just its ends. The spread turns it into an array
  // so that it can be mapped.
  return [...equivalenceDomain(model)].map((parameters) => {
    const { configurationId, numerator, denominator, missing } = parameters;
    const id = `development/generated-equivalence/${configurationId}/${numerator}/${missing}`;
    const exercise = finalizeGeneratedExercise(prepareEquivalence(buildEquivalence(model, parameters, id)));
    validateConstructiveFraction(exercise);
    return sample(exercise, `${configurationId} · ${numerator}/${denominator} · ${missing}`);
  });
}

/**
 * These come ready-made from the exercise bank and keep their own ids; nothing is built or
 * validated here.
 */
function numberLine(): VisualReviewSample[] {
  return bankExercises('fractions.number-line').map((exercise) =>
    sample(exercise, `recta numérica · punto ${exercise.numberLinePresentation?.markedIndex}`),
  );
}

// Decimals

function decimalNotation(): VisualReviewSample[] {
  // `Object.keys` is typed as plain strings, so the cast restores the model names. It holds as
  // long as the keys of the rules are exactly those models.
  const models = Object.keys(decimalGenerationRules) as DecimalNotationModel[];
  return models.flatMap((key) =>
    generateDecimalPractice(key, 3, { seed: 'decimal-mobile-review', key }).map((exercise) =>
      sample(exercise, `${key} · muestra constructiva`),
    ),
  );
}

function writtenZeros(): VisualReviewSample[] {
  // The shorthand keys turn the function names into text, which then becomes part of each id.
  // Renaming a builder therefore changes the ids of its samples.
  const builders = { decimalFractionToDecimal, decimalToDecimalFraction };
  // One number ends in a zero and the other has zeros inside. Each goes through both builders,
  // which gives four samples. `map` also passes an index, which `decimal` does not take.
  return ['0,50', '1,005'].map(decimal).flatMap((written) =>
    Object.entries(builders).map(([name, build]) => {
      const exercise = build(`development/decimal/${name}/${written.coefficient}`, written);
      return sample(exercise, `${exercise.generation?.generatorId} · ceros escritos`);
    }),
  );
}

/**
 * Fractions separated by spaces, chosen for the shape of their decimals. 1/5 ends at 0,2; 2/9
 * repeats at once; 1/6 has a digit before its period, 0,1666…; 29/7 repeats six digits, 4,142857…;
 * and 1/101 has a period that starts with zeros, 0,00990099…. 6/24 is not in lowest terms and ends
 * at 0,25.
 */
const rationalFixtures: Readonly<Record<RationalDecimalModel, string>> = {
  fraction_to_decimal: '1/5 2/9 29/7 1/6',
  classify_decimal_result: '6/24 119/13',
  identify_period: '2/9 29/11 1/6 1/101',
};

function rationalDecimals(): VisualReviewSample[] {
  return (Object.keys(rationalFixtures) as RationalDecimalModel[]).flatMap((kind) =>
    rationalFixtures[kind].split(' ').map((fraction) => {
      // '29/7' becomes 29 and 7. The defaults satisfy the type check, since each fixture has both
      // parts. They don't catch text that isn't a number, which would arrive as NaN.
      const [numerator = 0, denominator = 0] = fraction.split('/').map(Number);
      const id = `development/phase-b/${kind}/${fraction}`;
      return sample(buildRationalDecimal(kind, id, { numerator, denominator }), `${kind} · ${fraction}`);
    }),
  );
}

/**
 * The quotients all end, but they differ in what has to be written: 7,48 ÷ 4 is 1,87; 0,28 ÷ 0,007
 * is the whole number 40; 2,877 ÷ 4,11 is 0,7, below one; and 0,028 ÷ 4 is 0,007, with zeros after
 * the comma.
 */
const divisionFixtures: readonly (readonly [kind: DecimalDivisionModel, dividend: string, divisor: string])[] = [
  ['divide_decimal_by_natural', '7,48', '4'],
  ['divide_decimal_by_natural', '313,50', '2'],
  ['transform_decimal_division', '31,84', '3,2'],
  ['transform_decimal_division', '6,936', '0,34'],
  ['transform_decimal_division', '0,28', '0,007'],
  ['divide_decimal_by_decimal', '2,877', '4,11'],
  ['divide_decimal_by_decimal', '31,84', '3,2'],
  ['divide_decimal_by_decimal', '14,25', '0,75'],
  ['divide_decimal_by_decimal', '28,35', '8,10'],
  ['divide_decimal_by_natural', '0,028', '4'],
];

function decimalDivisions(): VisualReviewSample[] {
  return divisionFixtures.map(([kind, dividend, divisor]) => {
    // The kind has to be part of the id, because 31,84 ÷ 3,2 appears under two kinds. The numbers
    // go in as written, so '8,10' keeps its last zero.
    const id = `development/phase-c/${kind}/${dividend}/${divisor}`;
    const division = { dividend: decimal(dividend), divisor: decimal(divisor) };
    return sample(buildDecimalDivision(kind, id, division), `${kind} · ${dividend} ÷ ${divisor}`);
  });
}

function roundings(): VisualReviewSample[] {
  const id = (name: string) => `development/phase-d/${name}`;
  const prices = ['12,50', '8,25', '6,80', '7,10', '3,30'].map(decimal);
  // Prices are paired with products by position. If there were fewer products than the five
  // prices, the rest would get the id 'invalid-fixture', which matches no real product.
  const items = prices.map((price, index) => ({ productId: estimateProducts[index]?.id ?? 'invalid-fixture', price }));
  // With halves rounded up, each case has its own difficulty. 3,996 to two places gives 4,00,
  // whose zeros must be written; 9,95 to one place gives 10,0, where the carry adds a digit on the
  // left; 3,600 to one place keeps its value. For the target 6,3, the values 6,25 and 6,349 belong
  // to it, while 6,24 goes to 6,2 and 6,35 to 6,4.
  return [
    roundDecimal(id('short'), decimal('3,625'), 1),
    roundDecimal(id('trailing-zeros'), decimal('3,996'), 2),
    roundDecimal(id('integer-carry'), decimal('9,95'), 1),
    classifyRoundingDirection(id('direction'), decimal('3,625'), 1),
    classifyRoundingDirection(id('unchanged'), decimal('3,600'), 1),
    identifyRoundingDigit(id('digit'), decimal('3,995'), 2),
    valuesRoundingToTarget(id('inverse'), decimal('6,3'), ['6,25', '6,349', '6,24', '6,35'].map(decimal)),
    estimateTotalCost(id('shopping'), items),
    roundDecimal(id('zero'), decimal('0,045'), 2),
  ].map((exercise) => sample(exercise, `${exercise.generation?.generatorId} · aproximación`));
}

/**
 * Reads a number written with a decimal comma. A mistyped fixture throws and names the text, so it
 * can't slip into the gallery as a missing value.
 */
function decimal(written: string): ExactDecimal {
  const read = parseDecimal(written);
  if (!read) throw new Error(`Invalid gallery fixture: ${written}`);
  return read;
}
