/** Fractions and mixed numbers read from a picture, or coloured in one. */

import { type Check, checkSaying, recordsAll } from '../../core/checks/exercise-family';
import { flattened } from '../../core/making/exercise-generation';
import { isWholeWithin, wholeNumbers } from '../../core/numbers/integers';
import type { RandomSource } from '../../core/numbers/seeded-random';
import type { Exercise, ExerciseParams, ExerciseType } from '../../core/record/exercise';
import { visualTotal } from '../../core/record/exercise-evaluation';
import { exerciseModelId, picturedMixedNumber } from '../../core/record/exercise-model';
import type { MixedNumberVisual, PartitionShape, PartitionVisual } from '../../core/record/presentations';
import { ascendingNumbers } from '../../core/record/response-completeness';
import {
  buildMixedNumberFromVisual,
  chooseMixedNumberFromVisual,
  completeMixedVisualOptions,
} from '../builders/mixed-number';
import { buildFractionFromVisual, chooseFractionFromVisual, colorFraction } from '../builders/part-whole';
import {
  type ConstructiveFamily,
  type ConstructiveFractionParameters,
  drawsSaying,
  hasPolicyOfItsModel,
  sameTerms,
  withParams,
} from './constructive-family';
import {
  visualGenerationDomain as domain,
  type Range,
  fractionGenerationRules as rules,
} from './fraction-generation-rules';
import { cellSize, sectorSize, visualUsableSize } from './picture-sizes';

export const visualModels = [
  'build_fraction_from_visual',
  'color_fraction',
  'choose_fraction_from_visual',
  'choose_mixed_number_from_visual',
  'build_mixed_number_from_visual',
] as const;
type VisualModel = (typeof visualModels)[number];
type VisualKind = 'circle' | 'square' | 'rectangle' | 'set';

const { between, among } = drawsSaying('Invalid visual random range', 'Empty visual domain');
const demand: Check = checkSaying('Invalid constructive visual: ');

export const visualFamily: ConstructiveFamily<VisualModel> = {
  owns: (modelId): modelId is VisualModel => (visualModels as readonly string[]).includes(modelId),
  construct: constructVisual,
  domain: visualDomain,
  build: buildVisualPractice,
  prepare: prepareVisualPractice,
  identity: visualIdentity,
  validate: validateVisualPractice,
  parametersText: JSON.stringify,
};

/**
 * The split that runs through all the steps here: mixed numbers carry a `whole` and a picture with
 * a `shape`, whereas fractions carry an arrangement and a picture with a `kind`.
 */
function showsMixedNumber(modelId: VisualModel) {
  return modelId === 'choose_mixed_number_from_visual' || modelId === 'build_mixed_number_from_visual';
}

// How a picture may be cut

export interface VisualPartition {
  visualKind: VisualKind;
  denominator: number;
  /** Of the grids of a fraction. */
  rows?: number;
  columns?: number;
}

/**
 * Drawing, listing and checking all ask this function, so a cut allowed here is allowed in all
 * three. It throws for a kind the model's row does not list, such as a set for a mixed number.
 */
export function visualPartitions(modelId: VisualModel, visualKind: VisualKind): VisualPartition[] {
  const kinds: readonly VisualKind[] = rules[modelId].visualKinds;
  if (!kinds.includes(visualKind)) throw new Error('Unsupported model visual kind');
  const parts = (denominators: Iterable<number>) =>
    [...denominators].map((denominator) => ({ visualKind, denominator }));
  const grid = (rows: number, columns: number) => ({ visualKind, denominator: rows * columns, rows, columns });
  const isMixed = showsMixedNumber(modelId);
  switch (visualKind) {
    case 'circle': {
      const sectors: Range = isMixed ? domain.mixedCircleParts : domain.circleParts;
      return parts(wholeNumbers(...sectors));
    }
    case 'set':
      return parts(wholeNumbers(...domain.setItems));
    case 'square':
      // The mixed denominators are a list of two values, not the ends of a range, so they must not
      // go through `wholeNumbers`.
      return isMixed
        ? parts(domain.mixedSquareDenominators)
        : domain.squareGrids.map(([rows, columns]) => grid(rows, columns));
    case 'rectangle': {
      if (isMixed) return parts(wholeNumbers(...domain.mixedRectangleParts));
      // Parts to be tapped need more room than parts to be read. The narrowest screen leaves 320 −
      // 40 = 280 points: five columns get 56 each, but six would get under 47, short of the touch
      // minimum of 48.
      const columns: Range = modelId === 'color_fraction' ? domain.selectableRectangleColumns : domain.rectangleColumns;
      // One row of six and two rows of three both have the denominator 6 and stay separate
      // partitions, because they look different.
      return wholeNumbers(...domain.rectangleRows).flatMap((rows) =>
        wholeNumbers(...columns).map((count) => grid(rows, count)),
      );
    }
  }
}

export function constructVisual(modelId: VisualModel, random: RandomSource): ConstructiveFractionParameters {
  // Drawing the kind first gives each the same chance. Drawn straight from all partitions, a set
  // with its 11 sizes would crowd out the square with its two grids.
  const visualKind: VisualKind = among(random, rules[modelId].visualKinds);
  const partition = among(random, visualPartitions(modelId, visualKind));
  const { denominator } = partition;
  if (showsMixedNumber(modelId)) {
    const whole = between(random, ...domain.mixedWhole);
    // The remainder is a proper fraction, so the last figure of a mixed number is neither empty
    // nor full.
    return { ...partition, numerator: between(random, 1, denominator - 1), whole };
  }
  const colours = modelId === 'color_fraction';
  // A probability of 0.2 makes the limit 200, which 200 of the 1000 numbers from 0 to 999 fall
  // below. For colouring, the test stops at the first condition and no number is drawn.
  const isWhole = !colours && between(random, 0, 999) < domain.wholeProbability * 1000;
  const numerator = isWhole ? denominator : between(random, 1, denominator - 1);
  return { ...partition, numerator, arrangement: colours ? 'grouped' : among(random, domain.arrangements) };
}

/**
 * Lists the same parameters that `constructVisual` draws, each once, so a change to the bounds of
 * one has to be made in the other. A circle in fifths gives 10 entries when it is read, from 5
 * numerators and 2 arrangements, and 4 when it is coloured.
 */
export function* visualDomain(modelId: VisualModel): Iterable<ConstructiveFractionParameters> {
  const colours = modelId === 'color_fraction';
  const partitions = rules[modelId].visualKinds.flatMap((visualKind) => visualPartitions(modelId, visualKind));
  for (const partition of partitions) {
    const { denominator } = partition;
    if (showsMixedNumber(modelId)) {
      for (const whole of wholeNumbers(...domain.mixedWhole)) {
        for (const numerator of wholeNumbers(1, denominator - 1)) yield { ...partition, numerator, whole };
      }
      continue;
    }
    for (const numerator of wholeNumbers(1, colours ? denominator - 1 : denominator)) {
      for (const arrangement of colours ? (['grouped'] as const) : domain.arrangements) {
        yield { ...partition, numerator, arrangement };
      }
    }
  }
}

// Exercises

export function buildVisualPractice(
  modelId: VisualModel,
  parameters: ConstructiveFractionParameters,
  id: string,
): Exercise {
  const { visualKind, numerator, denominator, whole, arrangement } = parameters;
  if (!visualKind) throw new Error('Missing visual parameters');
  if (showsMixedNumber(modelId)) {
    // Besides refusing bad input, this narrows the types: the request below needs a definite whole
    // and a shape other than a set.
    if (visualKind === 'set' || whole === undefined) throw new Error('Invalid mixed parameters');
    const request = { id, shape: visualKind, whole, numerator, denominator, support: 'low' } as const;
    return modelId === 'build_mixed_number_from_visual'
      ? buildMixedNumberFromVisual(request)
      : chooseMixedNumberFromVisual({ ...request, preferredOptionCount: 4 });
  }
  const request = { id, visual: pictureOf(parameters), selectedCount: numerator, support: 'low' } as const;
  // The key is left out altogether when there is no arrangement, instead of being passed as
  // undefined.
  const placed = arrangement === undefined ? request : { ...request, arrangement };
  // Gets the request without the arrangement, since here the learner decides which parts are
  // coloured.
  if (modelId === 'color_fraction') return colorFraction(request);
  return modelId === 'build_fraction_from_visual'
    ? buildFractionFromVisual(placed)
    : chooseFractionFromVisual({ ...placed, preferredOptionCount: 4 });
}

/**
 * The denominator is handed on for circles and sets only. A grid is described by its rows and
 * columns, whose product is the number of parts.
 */
function pictureOf({ visualKind, denominator, rows, columns }: ConstructiveFractionParameters): PartitionShape {
  if (visualKind === 'circle') return { kind: visualKind, totalParts: denominator };
  if (visualKind === 'set') return { kind: visualKind, totalItems: denominator };
  if (!visualKind || rows === undefined || columns === undefined) throw new Error('Missing grid configuration');
  return { kind: visualKind, rows, columns };
}

export function exerciseVisual(exercise: Exercise): PartitionVisual | MixedNumberVisual {
  // Only multiple-choice exercises are asked for a mixed-number picture, and it takes precedence
  // over an ordinary one.
  const visual = (exercise.type === 'multiple-choice' ? exercise.mixedNumberVisual : undefined) ?? exercise.visual;
  if (!visual) throw new Error('Missing exercise visual');
  return visual;
}

/** Equal for pictures that look the same, whatever led to them. */
export function visualIdentity(exercise: Exercise): string {
  const visual = exerciseVisual(exercise);
  const modelId = exerciseModelId(exercise);
  if ('shape' in visual) {
    return JSON.stringify([modelId, visual.shape, visual.wholeCount, visual.remainderNumerator, visual.denominator]);
  }
  // Grids are told apart by rows and columns, so 1 × 6 and 2 × 3 differ although both have six
  // parts.
  const size = 'rows' in visual ? [visual.rows, visual.columns] : visualTotal(visual);
  // A picture to be coloured starts with nothing highlighted, so its target count stands in for
  // the selection. Elsewhere the indexes are sorted, so 0, 2 and 2, 0 are one picture, while the
  // same number of parts in other places is another. A full picture comes out the same for both
  // arrangements.
  const selection =
    exercise.type === 'fraction-select' ? exercise.target.numerator : ascendingNumbers(visual.highlightedPartIndexes);
  return JSON.stringify([modelId, visual.kind, size, selection]);
}

/**
 * Has to run before `validateVisualPractice`, which demands the layout recorded here and compares
 * the recorded kind with the picture.
 */
export function prepareVisualPractice(exercise: Exercise): Exercise {
  const visual = exerciseVisual(exercise);
  const visualKind = 'shape' in visual ? visual.shape : visual.kind;
  const recorded = withParams(exercise, { visualKind, visualLayout: 'existing-renderer-v1' });
  return recorded.type === 'multiple-choice' && 'shape' in visual
    ? { ...recorded, options: completeMixedVisualOptions(recorded.options, picturedMixedNumber(visual)) }
    : recorded;
}

// Checks

const interactions: Readonly<Record<VisualModel, ExerciseType>> = {
  build_fraction_from_visual: 'fraction-input',
  color_fraction: 'fraction-select',
  choose_fraction_from_visual: 'multiple-choice',
  choose_mixed_number_from_visual: 'multiple-choice',
  build_mixed_number_from_visual: 'mixed-number-input',
};

export function validateVisualPractice(modelId: VisualModel, exercise: Exercise): void {
  const visual = exerciseVisual(exercise);
  const params = exercise.generation?.params ?? {};
  demand(hasPolicyOfItsModel(exercise) && exercise.type === interactions[modelId], modelId);
  demand(params.visualLayout === 'existing-renderer-v1', modelId);
  // Once this holds, the kind of picture tells which family of models is being checked, so the
  // branch below can go by the picture alone.
  demand(showsMixedNumber(modelId) === 'shape' in visual, modelId);
  const shown =
    'shape' in visual ? checkedMixedNumber(modelId, exercise, visual) : checkedParts(modelId, exercise, visual);
  // The record must agree both with the figures the checks derive and with the picture itself,
  // spread out under the prefix `visual`.
  demand(recordsAll(params, { ...shown, ...flattened('visual', visual) }), modelId);
  const bank = 'numberBank' in exercise ? exercise.numberBank : undefined;
  // A missing bank becomes null, the value the rules use for models without number entry, so a
  // bank where none belongs fails as surely as one of the wrong length.
  demand((bank?.length ?? null) === rules[modelId].numberBankTokens, modelId);
}

/** Checks the picture, and gives what the exercise has to record of it. */
function checkedMixedNumber(modelId: VisualModel, exercise: Exercise, visual: MixedNumberVisual): ExerciseParams {
  const { shape, wholeCount: whole, remainderNumerator: numerator, denominator } = visual;
  const byHand = exercise.generation?.params.generationMode === 'predefined-fallback';
  // Drawn exercises show at most 2 wholes, predefined ones up to 3.
  const largestWhole = byHand ? domain.curatedFallbackWholeMaximum : domain.mixedWhole[1];
  demand(isWholeWithin(whole, domain.mixedWhole[0], largestWhole), modelId);
  demand(isWholeWithin(numerator, 1, denominator - 1), modelId);
  demand(
    visualPartitions(modelId, shape).some((partition) => partition.denominator === denominator),
    modelId,
  );
  demand(compactPartSize(shape, denominator) >= domain.minimumReadonlyCellSize, modelId);
  // Only the model with number entry has an expected value to compare; the multiple-choice one
  // passes here.
  demand(
    exercise.type !== 'mixed-number-input' ||
      (sameTerms(exercise.expected, { numerator, denominator }) && exercise.expected.whole === whole),
    modelId,
  );
  return { whole, numerator, denominator, shape, visualKind: shape };
}

/**
 * A square is cut equally both ways, so the root of its parts gives the cells along a side: 9
 * parts make 3. A rectangle's parts are measured in one row, so their number is used directly: 6
 * parts share a width of 144.
 */
function compactPartSize(shape: MixedNumberVisual['shape'], parts: number): number {
  if (shape === 'circle') return sectorSize(domain.compactCircleSize, parts);
  return shape === 'square'
    ? cellSize(domain.compactSquareSize, Math.sqrt(parts))
    : cellSize(domain.compactRectangleWidth, parts);
}

function checkedParts(modelId: VisualModel, exercise: Exercise, visual: PartitionVisual): ExerciseParams {
  const colours = exercise.type === 'fraction-select';
  const total = visualTotal(visual);
  const coloured = visual.highlightedPartIndexes.length;
  const selectedCount = colours ? exercise.target.numerator : coloured;
  // Stays undefined for circles and sets. Their partitions have no rows or columns either, so the
  // comparison below holds for them and comes down to the number of parts.
  const grid = 'rows' in visual ? visual : undefined;
  demand(
    visualPartitions(modelId, visual.kind).some(
      ({ denominator, rows, columns }) => denominator === total && rows === grid?.rows && columns === grid?.columns,
    ),
    modelId,
  );
  // A picture to be read may be fully coloured, but one to be coloured must start empty and leave
  // at least one part over.
  demand(isWholeWithin(selectedCount, 1, colours ? total - 1 : total) && (!colours || coloured === 0), modelId);
  // The required size follows from use: 48 points for parts that are tapped, 20 for parts that are
  // only looked at.
  const smallest = colours ? domain.minimumTouchSize : domain.minimumReadonlyCellSize;
  demand(visualUsableSize(visual, colours) >= smallest, modelId);
  return { total, selectedCount, visualKind: visual.kind };
}
