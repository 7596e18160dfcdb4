/**
 * Equivalent fractions: found among options, or completed between two pictures of one quantity. Only the pairs of
 * pictures that were chosen by hand are shown.
 */

import { type Check, checkSaying } from '../../core/checks/exercise-family';
import { fractionsEquivalent, isIrreducible } from '../../core/numbers/fraction-math';
import { isWholeWithin, wholeNumbers } from '../../core/numbers/integers';
import type { RandomSource } from '../../core/numbers/seeded-random';
import type { FractionValue } from '../../core/numbers/values';
import type {
  EquivalentFractionExercise,
  Exercise,
  ExerciseOption,
  MultipleChoiceExercise,
} from '../../core/record/exercise';
import type { PartitionShape } from '../../core/record/presentations';
import { buildEquivalentFractionMissingValue, matchEquivalentFraction } from '../builders/equivalence';
import {
  type ConstructiveFamily,
  type ConstructiveFractionParameters,
  correctIds,
  drawsSaying,
  hasPolicyOfItsModel,
  isProperFraction,
  optionsTellValue,
  sameTerms,
  withParams,
} from './constructive-family';
import { type EquivalentVisualConfiguration, equivalentVisualConfigurations } from './equivalent-pictures';
import { fractionGenerationRules, visualGenerationDomain } from './fraction-generation-rules';
import { cellSize, narrowestPage } from './picture-sizes';

/**
 * The list serves `owns` at run time and gives the model type below, so the two cannot drift
 * apart.
 */
export const equivalenceModels = [
  'match_equivalent_fraction.single',
  'match_equivalent_fraction.multiple',
  'equivalent_fraction_missing_value',
] as const;
type EquivalenceModel = (typeof equivalenceModels)[number];

export const equivalentMissingPositions = ['numerator', 'denominator'] as const;

const single = fractionGenerationRules['match_equivalent_fraction.single'];
const multiple = fractionGenerationRules['match_equivalent_fraction.multiple'];

const { among } = drawsSaying('Invalid random source', 'Empty equivalence domain');
const demand: Check = checkSaying('Invalid equivalence parameters: ');

/**
 * Ids use JSON text because `listedParameters` leaves out `sourceFactor`, `configurationId` and
 * `missing`. Without them, two questions that differ only there would share an id. `prepare` runs
 * before `validate`, which expects the completed options and number bank.
 */
export const equivalenceFamily: ConstructiveFamily<EquivalenceModel> = {
  // The cast is needed because `includes` on the literal list would accept only its own members,
  // not any string.
  owns: (modelId): modelId is EquivalenceModel => (equivalenceModels as readonly string[]).includes(modelId),
  construct: constructEquivalence,
  domain: equivalenceDomain,
  build: buildEquivalence,
  prepare: prepareEquivalence,
  identity: equivalenceIdentity,
  validate: validateEquivalence,
  parametersText: JSON.stringify,
};

// Parameters

/** Of matching questions they hold the fraction in its smallest shown form; of pictures, the left fraction. */
export function* equivalenceDomain(modelId: EquivalenceModel): Iterable<ConstructiveFractionParameters> {
  // Pictured questions come from the curated list alone; the ranges below play no part in them.
  if (modelId === 'equivalent_fraction_missing_value') {
    for (const configuration of equivalentVisualConfigurations) yield* completionsOf(configuration);
    return;
  }
  for (const denominator of wholeNumbers(...single.denominator)) {
    for (const numerator of wholeNumbers(1, denominator - 1)) {
      for (const factor of wholeNumbers(...single.factor)) {
        // The single-answer model takes reducible fractions too, such as 2/4. The other model
        // passes through the stricter filter of `expandedSources`.
        if (modelId === 'match_equivalent_fraction.single') yield { numerator, denominator, factor };
        else yield* expandedSources({ numerator, denominator, factor });
      }
    }
  }
}

/**
 * Each numerator gives two questions, one for each hidden term, so three numerators make six.
 */
function* completionsOf({ id, left, numerators }: EquivalentVisualConfiguration) {
  for (const numerator of numerators) {
    for (const missing of equivalentMissingPositions)
      yield { numerator, denominator: left, configurationId: id, missing };
  }
}

/** A fraction that can be simplified and expanded without its terms growing too large. */
function* expandedSources(fraction: FractionValue & { factor: number }) {
  // The fraction is the simplified answer of the question, and `keepsMatchingRule` demands that it
  // cannot be reduced further.
  if (!isIrreducible(fraction)) return;
  for (const sourceFactor of wholeNumbers(...multiple.sourceFactor)) {
    // Testing the denominator is enough, since the numerator of a proper fraction is smaller. For
    // 3/4 with source factor 2 and factor 3, the shown fraction is 6/8 and the largest term is the
    // 24 of 18/24.
    if (fraction.denominator * sourceFactor * fraction.factor <= multiple.maximumTerm)
      yield { ...fraction, sourceFactor };
  }
}

/**
 * Groups are listed once for each model and shared by later calls, so they must not be changed.
 */
const drawnGroups = new Map<EquivalenceModel, readonly (readonly ConstructiveFractionParameters[])[]>();

/** Each pair of pictures is as likely as any other, however many questions it allows. */
export function constructEquivalence(modelId: EquivalenceModel, random: RandomSource): ConstructiveFractionParameters {
  // The list is made at the first draw of a model, not when the module loads.
  const groups = drawnGroups.get(modelId) ?? groupsOf(modelId);
  drawnGroups.set(modelId, groups);
  // The inner draw picks a group and the outer one a member. Matching models have one group, yet
  // still spend a draw on it, which counts for what a seed gives.
  return among(random, among(random, groups));
}

/**
 * Pictures are grouped by configuration so that one with many numerators does not crowd out the
 * others. For matching questions one group makes each set of parameters equally likely.
 */
function groupsOf(modelId: EquivalenceModel): ConstructiveFractionParameters[][] {
  return modelId === 'equivalent_fraction_missing_value'
    ? equivalentVisualConfigurations.map((configuration) => [...completionsOf(configuration)])
    : [[...equivalenceDomain(modelId)]];
}

// Building

export function buildEquivalence(
  modelId: EquivalenceModel,
  parameters: ConstructiveFractionParameters,
  id: string,
): Exercise {
  return modelId === 'equivalent_fraction_missing_value'
    ? picturedPair(parameters, id)
    : matchingQuestion(modelId === 'match_equivalent_fraction.multiple', parameters, id);
}

function matchingQuestion(
  several: boolean,
  { numerator, denominator, factor, sourceFactor }: ConstructiveFractionParameters,
  id: string,
): Exercise {
  // The parameter type leaves the factors optional, so a set made for another model is stopped
  // here before it turns into `NaN` terms.
  if (factor === undefined || (several && sourceFactor === undefined)) throw new Error('Missing equivalence factors');
  // A source of 1 shows the fraction as it stands, which is what the single-answer model needs.
  const source = several && sourceFactor !== undefined ? sourceFactor : 1;
  // The factor applies to the shown fraction, not to the simplified one. From 2/3 with source
  // factor 2 and factor 3, the question shows 4/6, and its right answers are 2/3 and 12/18.
  return matchEquivalentFraction({
    id,
    numerator: numerator * source,
    denominator: denominator * source,
    factor,
    ...(several ? { selectionMode: 'multiple', simplificationDivisor: source } : { selectionMode: 'single' }),
    preferredOptionCount: 4,
    support: 'low',
  });
}

function picturedPair({ numerator, configurationId, missing }: ConstructiveFractionParameters, id: string): Exercise {
  // The parameters carry only the id of the configuration; its shape and right denominator are
  // looked up again.
  const configuration = equivalentVisualConfigurations.find((candidate) => candidate.id === configurationId);
  if (!configuration || !missing) throw new Error('Missing curated configuration');
  const { kind, left, right } = configuration;
  // The right numerator scales the left one: 1 of 2 parts beside 4 parts becomes 1 * 4 / 2 = 2. It
  // is whole only when the configuration allows that numerator.
  const exercise = buildEquivalentFractionMissingValue({
    id,
    left: { fraction: { numerator, denominator: left }, visual: pictureOf(kind, left) },
    right: {
      fraction: { numerator: (numerator * right) / left, denominator: right },
      visual: pictureOf(kind, right),
    },
    missing,
    support: 'low',
  });
  // The recorded id is what `isApprovedPair` looks up and `equivalenceIdentity` compares.
  return withParams(exercise, { visualConfigurationId: configuration.id });
}

function pictureOf(kind: EquivalentVisualConfiguration['kind'], parts: number): PartitionShape {
  if (kind === 'circle') return { kind, totalParts: parts };
  // A square needs a perfect square of parts: 9 gives 3 rows of 3.
  const side = Math.sqrt(parts);
  // Any other shape becomes a bar of one row, so 6 parts stand side by side.
  return kind === 'square' ? { kind, rows: side, columns: side } : { kind, rows: 1, columns: parts };
}

// Completing, also what was written by hand

export function prepareEquivalence(exercise: Exercise): Exercise {
  // Generated and handwritten exercises both pass through here, so the steps must also work on an
  // exercise that is already complete.
  if (exercise.type === 'equivalent-fraction-missing-value') return withCompleteBank(exercise);
  if (exercise.type !== 'multiple-choice' || exercise.math?.kind !== 'fraction') {
    throw new Error('Invalid equivalence interaction');
  }
  return { ...exercise, options: completeOptions(exercise, exercise.math.fraction) };
}

function withCompleteBank(exercise: EquivalentFractionExercise): Exercise {
  const { left, right, numberBank = [] } = exercise;
  // A handwritten exercise need not name its configuration, so it is recognised by its shape and
  // two denominators.
  const configuration = equivalentVisualConfigurations.find(
    (candidate) =>
      candidate.kind === left.visual.kind &&
      candidate.left === left.fraction.denominator &&
      candidate.right === right.fraction.denominator,
  );
  if (!configuration) throw new Error('Unapproved visual relationship');
  const { numberBankTokens } = fractionGenerationRules.equivalent_fraction_missing_value;
  // Tokens already present come first and duplicates drop out. With a limit of 6, the bank 4, 8, 4
  // becomes 4, 8, 1, 2, 3, 5. The numbers up to the limit alone would fill the bank, so it always
  // reaches the exact size that `isApprovedPair` demands; a longer bank is cut.
  const tokens = [...new Set([...numberBank, ...wholeNumbers(1, numberBankTokens)])].slice(0, numberBankTokens);
  return withParams({ ...exercise, numberBank: tokens }, { visualConfigurationId: configuration.id });
}

/** The right options and, up to the number that the rule asks for, distractors of different values. */
function completeOptions(exercise: MultipleChoiceExercise, shown: FractionValue): ExerciseOption[] {
  const right = correctIds(exercise);
  // Right options go in first, so the limit on the number of options can never push one out.
  const options = right.flatMap((id) => exercise.options.filter((option) => option.id === id));
  // The exercise's own wrong options are preferred. The spare ones raise the shown numerator: for
  // 3/4 they are 4/4, 5/4 and so on, each of a different value and none equal to the shown
  // fraction.
  const candidates = [
    ...exercise.options.filter(({ id }) => !right.includes(id)),
    ...Array.from({ length: 60 }, (_, index) => ({
      id: `count-offset-${index + 1}`,
      fraction: { numerator: shown.numerator + index + 1, denominator: shown.denominator },
    })),
  ];
  for (const candidate of candidates) {
    if (options.length >= single.answerOptions) break;
    const { fraction } = candidate;
    // This is worked out anew for each candidate, so a distractor just added also blocks others of
    // its value. The shown fraction is included to keep out a second, unmarked right answer.
    const taken = [shown, ...options.flatMap((option) => option.fraction ?? [])];
    if (fraction && !taken.some((other) => fractionsEquivalent(other, fraction))) options.push(candidate);
  }
  return options;
}

export function equivalenceIdentity({ generation }: Exercise): string {
  if (!generation) throw new Error('Missing equivalence generation data');
  const { modelId, generatorId, params } = generation;
  // Parameters that are absent become null in the JSON text, so each value keeps its place and
  // cannot be mistaken for its neighbour. Other recorded data, such as the generation mode, does
  // not change the identity.
  return JSON.stringify([
    modelId,
    generatorId,
    ...[
      'numerator',
      'denominator',
      'factor',
      'simplificationDivisor',
      'visualConfigurationId',
      'leftNumerator',
      'leftDenominator',
      'rightNumerator',
      'rightDenominator',
      'missing',
    ].map((name) => params[name]),
  ]);
}

// Checks

export function validateEquivalence(modelId: EquivalenceModel, exercise: Exercise): void {
  demand(hasPolicyOfItsModel(exercise), modelId);
  // A pictured pair has no options, so it is finished here and does not reach the matching checks.
  if (exercise.type === 'equivalent-fraction-missing-value') {
    demand(isApprovedPair(exercise), modelId);
    return;
  }
  if (exercise.type !== 'multiple-choice' || exercise.math?.kind !== 'fraction') throw new Error('Missing fraction');
  // This checks the ranges and the required right answers; the next check makes sure that no
  // option is marked wrongly and no two distractors are worth the same.
  demand(keepsMatchingRule(modelId, exercise, exercise.math.fraction), modelId);
  demand(optionsTellValue(exercise, exercise.math.fraction), modelId);
}

function keepsMatchingRule(modelId: EquivalenceModel, exercise: MultipleChoiceExercise, shown: FractionValue): boolean {
  const several = modelId === 'match_equivalent_fraction.multiple';
  const { denominator: denominators, factor: factors, maximumTerm } = several ? multiple : single;
  // An exercise without a record gives undefined values here, which the range check below turns
  // into a plain refusal.
  const { numerator, denominator, factor, simplificationDivisor } = exercise.generation?.params ?? {};
  // A divisor of 1 makes the simplified fraction equal to the shown one, so the shared checks
  // below serve both models.
  const divisor = several ? simplificationDivisor : 1;
  // The range starts at 1 for the single-answer model; the last condition of the result demands
  // more than 1 where there are several answers.
  if (!isWholeWithin(factor, ...factors) || !isWholeWithin(divisor, 1, multiple.sourceFactor[1])) return false;

  // This reverses the source factor: 4/6 with divisor 2 gives back 2/3.
  const simplified = { numerator: shown.numerator / divisor, denominator: shown.denominator / divisor };
  const expanded = { numerator: shown.numerator * factor, denominator: shown.denominator * factor };
  // Terms are compared, not values: where 12/18 is required, an option 2/3 does not count although
  // it is worth the same.
  const isRight = (fraction: FractionValue) =>
    exercise.options.some(
      (option) => correctIds(exercise).includes(option.id) && option.fraction && sameTerms(option.fraction, fraction),
    );
  // The recorded terms must match the shown ones, because identity and keys are built from the
  // record. The expanded fraction must be a marked answer in both models, the simplified one only
  // where several are asked for.
  return (
    isProperFraction(shown) &&
    shown.numerator === numerator &&
    shown.denominator === denominator &&
    isProperFraction(simplified) &&
    isWholeWithin(simplified.denominator, ...denominators) &&
    expanded.denominator <= maximumTerm &&
    isRight(expanded) &&
    (!several || (divisor > 1 && isIrreducible(simplified) && isRight(simplified)))
  );
}

function isApprovedPair({ left, right, missing, expected, numberBank = [], generation }: EquivalentFractionExercise) {
  const { visualConfigurationId } = generation?.params ?? {};
  // The check starts from the recorded id and then compares the exercise with that configuration,
  // so a record that names another one fails.
  const configuration = equivalentVisualConfigurations.find(({ id }) => id === visualConfigurationId);
  if (!configuration) throw new Error('Unapproved visual configuration');
  const { numberBankTokens } = fractionGenerationRules.equivalent_fraction_missing_value;
  // Length and set size together demand exactly the set number of different tiles. `expected` must
  // be the hidden term of the right fraction, which has to equal the left one in value.
  return (
    configuration.numerators.includes(left.fraction.numerator) &&
    left.fraction.denominator === configuration.left &&
    right.fraction.denominator === configuration.right &&
    fractionsEquivalent(left.fraction, right.fraction) &&
    expected === right.fraction[missing] &&
    numberBank.length === numberBankTokens &&
    new Set(numberBank).size === numberBankTokens &&
    [left, right].every((side) => showsItsFraction(side, configuration.kind))
  );
}

/** What a bar has on the narrowest phone, with its fraction and the padding of its card beside it. */
const widthBesideNotation = narrowestPage - 24 - 64 - 12;

/** The first parts are coloured, and large enough to be told apart. */
function showsItsFraction(
  { fraction, visual }: EquivalentFractionExercise['left'],
  kind: EquivalentVisualConfiguration['kind'],
): boolean {
  const coloured = visual.highlightedPartIndexes;
  if (visual.kind !== kind) return false;
  // For a numerator of 3 the coloured indexes must be 0, 1, 2 in that order; 0, 2, 3 has the right
  // count but is refused.
  if (coloured.length !== fraction.numerator || coloured.some((part, index) => part !== index)) return false;
  // A circle has no rows or columns, so the cell size check below does not apply to it.
  if (visual.kind === 'circle') return visual.totalParts === fraction.denominator;
  const { rows, columns } = visual;
  // A square has a fixed size, whereas a bar gets what the narrowest page leaves beside the
  // fraction.
  const width = kind === 'square' ? visualGenerationDomain.compactSquareSize : widthBesideNotation;
  // The parts must add up to the denominator, in equal rows and columns for a square and in one
  // row for a bar. The number of columns decides how wide a cell is, so many parts in one bar can
  // fail where a square passes.
  return (
    rows * columns === fraction.denominator &&
    rows === (kind === 'square' ? columns : 1) &&
    cellSize(width, columns) >= visualGenerationDomain.minimumReadonlyCellSize
  );
}
