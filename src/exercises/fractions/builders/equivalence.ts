/** Questions about fractions of equal value: find them among others, or complete one of two pictures. */
import { finalizeGeneratedExercise } from '../../core/making/exercise-generation';
import { fractionsEquivalent, fractionText } from '../../core/numbers/fraction-math';
import { isPositiveInteger, isWholeWithin, wholeNumbers } from '../../core/numbers/integers';
import type { FractionValue } from '../../core/numbers/values';
import type { EquivalentFractionExercise, ExerciseParams, MultipleChoiceExercise } from '../../core/record/exercise';
import { visualTotal } from '../../core/record/exercise-evaluation';
import type { EquivalentFractionSide, PartitionShape } from '../../core/record/presentations';
import {
  type BuilderRequest,
  checkFraction,
  demand,
  expandedBy,
  type FractionOption,
  optionsWithMistakes,
  rotated,
  type SourceRequest,
  simplifiedBy,
} from './fraction-options';

// Among others

interface MatchRequest extends SourceRequest {
  /**
   * Has to be a whole number of at least 2, which `expandedBy` demands. The same number shapes the
   * wrong options, so it matters in both modes.
   */
  factor: number;
  /** With "multiple", the fractions expanded by these are right, too. */
  equivalentFactors?: readonly number[];
  /**
   * Left out, it means one right answer, and then `equivalentFactors` and `simplificationDivisor`
   * go unread.
   */
  selectionMode?: 'single' | 'multiple';
  /** Needed for "multiple": the fraction simplified by it is right, too. */
  simplificationDivisor?: number;
  /**
   * Defaults to 4 and counts right options too. It limits the mistakes only: one is added even
   * when the right answers alone reach the count, and there may be fewer options when the usable
   * mistakes run out.
   */
  preferredOptionCount?: number;
}

/**
 * Checks the fraction before either path multiplies or divides its terms, so both can rely on a
 * numerator of at least 1 and a denominator of at least 2.
 */
export function matchEquivalentFraction(request: MatchRequest): MultipleChoiceExercise {
  checkFraction(request);
  return request.selectionMode === 'multiple' ? matchAllEquivalent(request) : matchOneEquivalent(request);
}

function matchOneEquivalent(request: MatchRequest): MultipleChoiceExercise {
  const { factor, support } = request;
  const expanded = expandedBy(request, factor);
  // A single right fraction goes in as a list of one, and its id becomes `correctOptionId` in
  // `matchExercise`.
  return matchExercise(request, [{ id: 'correct', fraction: expanded }], {
    prompt: '¿Qué fracción es equivalente a esta?',
    ...(support === 'high' ? { description: `Prueba multiplicar los dos números por ${factor}.` } : {}),
    selectionMode: 'single',
    feedback: {
      correct: `${fractionText(expanded)} se obtiene multiplicando los dos números por ${factor}. Representa la misma cantidad.`,
      incorrect: 'Para conservar la cantidad, debemos cambiar el numerador y el denominador de la misma manera.',
    },
  });
}

function matchAllEquivalent(request: MatchRequest): MultipleChoiceExercise {
  const { factor, equivalentFactors = [], simplificationDivisor: divisor, support } = request;
  // Repeated factors would give two options with the same id and the same text. With factor 2 and
  // equivalent factors 3 and 2, the set leaves 2 and 3, in that order.
  const factors = [...new Set([factor, ...equivalentFactors])];
  const expanded = factors.map((each) => ({ id: `expanded-${each}`, fraction: expandedBy(request, each) }));
  // Optional in the request because a question with one answer has no use for it. Once this
  // passes, the compiler also treats `divisor` as a number in the lines below.
  demand(divisor !== undefined, 'Multiple equivalent fraction questions require a simplification divisor');
  const simplified = simplifiedBy(request, divisor, 'simplification divisor');
  // For 4/6 with divisor 2 and factor 2 this is 2/3, then 8/12. The simplified fraction stands
  // first, so its id becomes `correctOptionId`, while `correctOptionIds` names them all. The `as
  // const` keeps the type a tuple with at least one entry, which `matchExercise` asks for.
  const right = [{ id: `simplified-${divisor}`, fraction: simplified }, ...expanded] as const;
  return matchExercise(
    request,
    right,
    {
      prompt: `Selecciona todas las fracciones equivalentes a ${fractionText(request)}.`,
      ...(support === 'high' ? { description: 'Puede haber más de una respuesta correcta.' } : {}),
      selectionMode: 'multiple',
      correctOptionIds: right.map(({ id }) => id),
      feedback: {
        correct: '¡Correcto! Elegiste las fracciones que representan la misma cantidad.',
        incorrect:
          'Revisa todas las opciones: en una fracción equivalente, el numerador y el denominador se multiplican o dividen por el mismo número.',
      },
    },
    { selectionMode: 'multiple', equivalentFactors: factors.join(','), simplificationDivisor: divisor },
  );
}

function matchExercise(
  { id, numerator, denominator, factor, preferredOptionCount = 4 }: MatchRequest,
  right: readonly [FractionOption, ...FractionOption[]],
  asked: Pick<MultipleChoiceExercise, 'prompt' | 'description' | 'selectionMode' | 'correctOptionIds' | 'feedback'>,
  params: ExerciseParams = {},
): MultipleChoiceExercise {
  // The order of the mistakes is their priority. For 2/3 with factor 2 they are 2/6, 4/3, 4/5 and
  // 6/4; one right answer and a count of 4 leave room for the first three. A mistake that happens
  // to be right is skipped: 3/3 with 2 added to both terms is 5/5, still one whole.
  const options = optionsWithMistakes(
    right,
    {
      'denominator-only': [numerator, denominator * factor],
      'numerator-only': [numerator * factor, denominator],
      'added-factor': [numerator + factor, denominator + factor],
      'reversed-result': [denominator * factor, numerator * factor],
    },
    preferredOptionCount,
  );
  // Options arrive with the right ones in front, so they are rotated by the exercise id: the same
  // id and options give the same order again. The mode's own `params` join the three basic numbers
  // in the generation record.
  return finalizeGeneratedExercise({
    id,
    type: 'multiple-choice',
    ...asked,
    optionLayout: 'grid',
    math: { kind: 'fraction', fraction: { numerator, denominator } },
    options: rotated(options, id),
    correctOptionId: right[0].id,
    skills: ['fractions.equivalence'],
    generation: { generatorId: 'match_equivalent_fraction', params: { numerator, denominator, factor, ...params } },
  });
}

// Two pictures

interface PicturedFraction {
  fraction: FractionValue;
  /**
   * Must be cut into as many parts as the denominator says. Any highlighting passed in is replaced
   * by `coloured`.
   */
  visual: PartitionShape;
}

interface MissingValueRequest extends BuilderRequest {
  left: PicturedFraction;
  /**
   * Given complete, although one term is hidden from the learner: the expected answer is read from
   * it.
   */
  right: PicturedFraction;
  /** The term of the right fraction that the learner supplies. */
  missing: EquivalentFractionExercise['missing'];
}

/**
 * Takes the answer from the right fraction itself, so the checks on both pictures come first: they
 * guarantee that the left fraction really leads to that number.
 */
export function buildEquivalentFractionMissingValue(request: MissingValueRequest): EquivalentFractionExercise {
  const { id, left, right, missing, support = 'medium' } = request;
  checkPictures(left, right);
  const expected = right.fraction[missing];
  const shown = right.fraction[missing === 'numerator' ? 'denominator' : 'numerator'];
  // The answer comes first, so the cut to four can't lose it. For 1/2 and 2/4 with the numerator
  // missing, the list is 2, 1, 4, 1, 3 and the choices become 2, 1, 4, 3. The filter removes the 0
  // that appears when the answer is 1.
  const near = [expected, left.fraction[missing], shown, expected - 1, expected + 1].filter(isPositiveInteger);
  const choices = [...new Set(near)].slice(0, 4);
  // Small numbers can coincide too often. With 2/4 on the left and 1/2 on the right, a missing
  // numerator leaves only 1 and 2, and the question is refused.
  demand(choices.length >= 3, 'Equivalent fraction questions require at least three meaningful options');
  return finalizeGeneratedExercise({
    id,
    type: 'equivalent-fraction-missing-value',
    prompt: '¿Qué número falta?',
    description: 'Las dos fracciones representan la misma cantidad.',
    left: coloured(left),
    right: coloured(right),
    missing,
    expected,
    numberBank: rotated(choices, id),
    support,
    feedback: {
      correct: '¡Exacto! Las dos figuras muestran la misma cantidad coloreada.',
      incorrect: 'Compara las dos figuras: las partes coloreadas deben representar la misma cantidad.',
    },
    skills: ['fractions.equivalence'],
    generation: {
      generatorId: 'equivalent_fraction_missing_value',
      params: {
        shape: left.visual.kind,
        leftNumerator: left.fraction.numerator,
        leftDenominator: left.fraction.denominator,
        rightNumerator: right.fraction.numerator,
        rightDenominator: right.fraction.denominator,
        missing,
      },
    },
  });
}

function coloured({ fraction, visual }: PicturedFraction): EquivalentFractionSide {
  // Colours the leading parts, from index 0 to numerator − 1, so both pictures fill from the same
  // end.
  const highlightedPartIndexes = wholeNumbers(0, fraction.numerator - 1);
  return { fraction, visual: { ...visual, highlightedPartIndexes } };
}

function checkPictures(left: PicturedFraction, right: PicturedFraction): void {
  for (const { fraction, visual } of [left, right]) {
    checkFraction(fraction);
    // Sets are ruled out before the parts are counted. Because `fits` is a constant, demanding it
    // also tells the compiler that `visual` is no set, which `isComparable` and the lookup in
    // `comparableSizes` need.
    const fits = visual.kind !== 'set' && visualTotal(visual) === fraction.denominator;
    // A picture shows one whole, so 5/4 has no place in it: there would be more parts to colour
    // than parts.
    demand(
      fits && fraction.numerator <= fraction.denominator,
      'Equivalent fraction values must match their visual partitions',
    );
    demand(isComparable(visual), `Equivalent fraction ${comparableSizes[visual.kind]}`);
  }
  demand(left.visual.kind === right.visual.kind, 'Equivalent fraction visuals must use the same shape');
  demand(
    fractionsEquivalent(left.fraction, right.fraction),
    'Equivalent fraction values must represent the same quantity',
  );
  // Equal value and equal denominators would mean the very same fraction twice, and the left side
  // would show the missing number.
  demand(
    left.fraction.denominator !== right.fraction.denominator,
    'Equivalent fraction questions must use different partitions',
  );
}

type ComparableShape = Exclude<PartitionShape, { kind: 'set' }>;

/**
 * Endings for the error message in `checkPictures`. They repeat the limits in `isComparable`, so
 * change both together. The `satisfies` clause makes a shape without a text a compile error.
 */
const comparableSizes = {
  circle: 'circles support 2 through 8 parts',
  square: 'squares support 2 by 2 or 4 by 4 grids',
  rectangle: 'rectangles support one row with 2, 3, 4, 6, 8, or 12 parts',
} satisfies Record<ComparableShape['kind'], string>;

/** Both pictures must be easy to compare at a glance. */
function isComparable(visual: ComparableShape): boolean {
  switch (visual.kind) {
    case 'circle':
      return isWholeWithin(visual.totalParts, 2, 8);
    case 'square':
      // Grids of 4 or 16 parts. As the two denominators must differ, a pair of squares sets one of
      // each side by side.
      return visual.rows === visual.columns && [2, 4].includes(visual.rows);
    case 'rectangle':
      return visual.rows === 1 && [2, 3, 4, 6, 8, 12].includes(visual.columns);
    default:
      // Compiles only while each comparable shape has a case above, so a new shape can't slip
      // through unnoticed.
      return visual satisfies never;
  }
}
