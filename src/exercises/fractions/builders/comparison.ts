/** Questions about a relation: a fraction and 1, two whole numbers, two fractions. Their options keep their order. */
import { finalizeGeneratedExercise } from '../../core/making/exercise-generation';
import { fractionText } from '../../core/numbers/fraction-math';
import type { FractionValue } from '../../core/numbers/values';
import type { ExerciseGeneration, MultipleChoiceExercise } from '../../core/record/exercise';
import type { FractionMathPresentation, NumberLineComparisonPresentation } from '../../core/record/presentations';
import { type BuilderRequest, demand } from './fraction-options';

/**
 * Places the fraction against 1 by comparing its two terms, without dividing: 9/4 compares 9 with
 * 4, gets '>' and so 'greater-than-one'. This holds for a positive denominator, which the caller
 * must supply.
 */
export function classifyProperImproper(id: string, { numerator, denominator }: FractionValue): MultipleChoiceExercise {
  return finalizeGeneratedExercise({
    id,
    type: 'multiple-choice',
    prompt: '¿La fracción es menor, igual o mayor que 1?',
    math: { kind: 'fraction', fraction: { numerator, denominator } },
    options: [
      { id: 'less-than-one', text: 'Menor que 1' },
      { id: 'equal-one', text: 'Igual a 1' },
      { id: 'greater-than-one', text: 'Mayor que 1' },
    ],
    correctOptionId: { '<': 'less-than-one', '=': 'equal-one', '>': 'greater-than-one' }[
      relationOf(numerator, denominator)
    ],
    feedback: {
      correct: '¡Correcto! Compara el numerador y el denominador con cuidado.',
      incorrect:
        'Compara el numerador con el denominador: así sabrás si hay menos, exactamente un todo o más de un todo.',
    },
    skills: ['fractions.proper-improper'],
    generation: { generatorId: 'classify_proper_improper', params: { numerator, denominator } },
  });
}

interface WholeNumbersRequest extends BuilderRequest {
  left: number;
  right: number;
}

/**
 * Takes any two integers, zero and negative ones included, and throws for other numbers. One
 * `relation` feeds both the correct option and the feedback: 8 and 3 give '>', hence 'greater' and
 * '8 es mayor que 3.'
 */
export function compareWholeNumbers({ id, left, right, support = 'medium' }: WholeNumbersRequest) {
  demand(Number.isInteger(left), 'left number must be an integer');
  demand(Number.isInteger(right), 'right number must be an integer');
  const relation = relationOf(left, right);
  return comparisonExercise({
    id,
    description: support === 'high' ? 'Lee la comparación de izquierda a derecha.' : undefined,
    math: { kind: 'number-comparison', left, right },
    relation,
    feedback: {
      correct: statement(String(left), relation, String(right)),
      incorrect: 'Lee los números de izquierda a derecha y decide cuál representa una cantidad mayor.',
    },
    skill: 'fractions.comparison-symbols',
    generation: { generatorId: 'compare_whole_numbers', params: { left, right, support } },
  });
}

/**
 * Decides the advice, the skill and the model, and which terms must be equal. It does not decide
 * how the answer is computed: that is by cross products for every strategy.
 */
export type ComparisonStrategy = 'same-denominator' | 'same-numerator' | 'cross-products';

/**
 * `showCrossProducts` has an effect only with the 'cross-products' strategy. `numberLine` replaces
 * the strategy's description and advice, but the strategy's demand for equal terms still applies.
 */
export interface FractionsRequest extends BuilderRequest {
  left: FractionValue;
  right: FractionValue;
  strategy: ComparisonStrategy;
  /** Shows the two products under the fractions. */
  showCrossProducts?: boolean;
  /** Marks both fractions on a line from 0 to 1. */
  numberLine?: boolean;
}

/**
 * Validates first, since the cross products order the fractions correctly only when both
 * denominators are positive.
 */
export function compareFractions(request: FractionsRequest): MultipleChoiceExercise {
  checkFractions(request);
  const { id, left, right, strategy, showCrossProducts = false, numberLine = false, support = 'medium' } = request;
  // Whole-number products avoid the rounding of a division. For 3/4 and 4/5 they are 3 · 5 = 15
  // and 4 · 4 = 16, so the relation is '<'.
  const crossProducts = {
    left: left.numerator * right.denominator,
    right: right.numerator * left.denominator,
  };
  const relation = relationOf(crossProducts.left, crossProducts.right);
  // The line outranks the strategy, so a 'cross-products' request on a line gets the line's advice
  // and the basic skill. Within `generation` only `modelId` tells of the line; `params` keeps the
  // strategy as requested.
  const variant = numberLine ? 'number-line' : strategy;
  return comparisonExercise({
    id,
    description: numberLine
      ? 'Mira el rayo: la fracción que está más a la derecha es la mayor.'
      : strategy === 'cross-products' && support === 'high'
        ? 'Compara los resultados de los productos cruzados.'
        : undefined,
    math: {
      kind: 'fraction-comparison',
      left,
      right,
      ...(strategy === 'cross-products' && showCrossProducts ? { crossProducts } : {}),
    },
    numberLine: numberLine ? { left, right } : undefined,
    relation,
    feedback: {
      correct: statement(fractionText(left), relation, fractionText(right)),
      incorrect: adviceAfterMistake[variant],
    },
    skill: variant === 'cross-products' ? 'fractions.compare-cross-products' : 'fractions.compare-basic',
    generation: {
      generatorId: 'compare_fractions',
      modelId: numberLine ? 'compare_fractions.number-line-visual' : `compare_fractions.${strategy}`,
      params: {
        leftNumerator: left.numerator,
        leftDenominator: left.denominator,
        rightNumerator: right.numerator,
        rightDenominator: right.denominator,
        strategy,
        showCrossProducts,
        support,
      },
    },
  });
}

/**
 * Needs a key for each value of `variant`: every strategy and the line.
 */
const adviceAfterMistake = {
  'number-line': 'En el rayo, la fracción que queda más a la derecha representa una cantidad mayor.',
  'same-denominator': 'Como el denominador es igual, compara solamente los numeradores.',
  'same-numerator': 'Como el numerador es igual, recuerda que un denominador menor crea partes más grandes.',
  'cross-products': 'Multiplica cada numerador por el denominador de la otra fracción y compara los productos.',
} as const;

/**
 * Throws at the first broken rule: the terms of each fraction, then what the strategy needs, then
 * what the line needs.
 */
function checkFractions({ left, right, strategy, numberLine }: FractionsRequest): void {
  // The keys 'left' and 'right' become the start of the error message.
  for (const [side, { numerator, denominator }] of Object.entries({ left, right })) {
    demand(Number.isInteger(numerator), `${side} fraction numerator must be an integer`);
    demand(Number.isInteger(denominator), `${side} fraction denominator must be an integer`);
    // Despite the message, improper fractions pass: 9/4 is accepted, while 1/1 is refused for its
    // denominator.
    demand(numerator >= 1 && denominator >= 2, `${side} fraction must be a positive proper fraction candidate`);
  }
  // Reads as "if the strategy is this one, the denominators must be equal"; other strategies pass
  // at once. The next check has the same form.
  demand(
    strategy !== 'same-denominator' || left.denominator === right.denominator,
    'same-denominator comparisons require equal denominators',
  );
  demand(
    strategy !== 'same-numerator' || left.numerator === right.numerator,
    'same-numerator comparisons require equal numerators',
  );
  if (!numberLine) return;
  // With the numerator already known to be at least 1, this puts each fraction strictly between 0
  // and 1, inside the line's range.
  const proper = [left, right].every(({ numerator, denominator }) => numerator < denominator);
  demand(proper, 'Number-line comparisons require fractions between zero and one');
  // Equal quantities such as 1/2 and 2/4 (products 4 and 4) would fall on one point, and neither
  // would lie further to the right, as the advice says.
  const different = left.numerator * right.denominator !== right.numerator * left.denominator;
  demand(different, 'Number-line comparisons require different quantities');
}

// Both comparisons

const relations = {
  '<': { optionId: 'less', words: 'es menor que' },
  '=': { optionId: 'equal', words: 'es igual a' },
  '>': { optionId: 'greater', words: 'es mayor que' },
} as const;

/**
 * The keys double as the visible texts of the options.
 */
type Relation = keyof typeof relations;

/**
 * Whatever is neither equal nor smaller falls to '>', even NaN, so both comparison builders check
 * for integers before calling it.
 */
function relationOf(left: number, right: number): Relation {
  if (left === right) return '=';
  return left < right ? '<' : '>';
}

function statement(left: string, relation: Relation, right: string): string {
  return `${left} ${relations[relation].words} ${right}.`;
}

/**
 * The parts in which the two comparisons differ; `comparisonExercise` supplies the rest.
 * `description` must be passed, even if undefined.
 */
interface ComparisonParts {
  id: string;
  description: string | undefined;
  math: FractionMathPresentation;
  numberLine?: NumberLineComparisonPresentation | undefined;
  relation: Relation;
  feedback: MultipleChoiceExercise['feedback'];
  skill: string;
  generation: ExerciseGeneration;
}

/**
 * Turns undefined parts into absent fields, as exercise records leave out what they lack. The
 * options follow the key order of `relations`, so reordering that table would reorder the signs on
 * screen.
 */
function comparisonExercise({ description, numberLine, relation, skill, ...parts }: ComparisonParts) {
  return finalizeGeneratedExercise<MultipleChoiceExercise>({
    ...parts,
    type: 'multiple-choice',
    prompt: 'Elige el signo correcto.',
    ...(description === undefined ? {} : { description }),
    ...(numberLine === undefined ? {} : { numberLineComparisonPresentation: numberLine }),
    optionLayout: parts.math.kind === 'fraction-comparison' ? 'list' : 'row',
    options: Object.entries(relations).map(([text, { optionId }]) => ({ id: optionId, text })),
    correctOptionId: relations[relation].optionId,
    skills: [skill],
  });
}
