/** Decimals on a number line of ten steps: one to read, or two to place. */
import { finalizeGeneratedExercise } from '../../core/making/exercise-generation';
import {
  type DecimalLineParameters,
  decimalLineLabel,
  decimalLineValue,
  generateDecimalLineParameters,
} from '../../core/numbers/decimal-line';
import { type GenerationContext, generationRandom } from '../../core/numbers/seeded-random';
import type { Exercise } from '../../core/record/exercise';
import { epigraphId } from '../decimal-division/decimal-division-ids';

/**
 * The table's keys are both the model names and the way to pick a builder, so the two cannot drift
 * apart.
 */
export type DecimalLineModel = keyof typeof builders;

/** Rounds of drawing for each exercise before the practice makes do with fewer. */
const MAX_ROUNDS = 30;

/** Up to `count` exercises of one model, no question twice. */
export function generateDecimalLinePractice(
  model: DecimalLineModel,
  count: number,
  context: GenerationContext,
): Exercise[] {
  // One source serves all rounds, so each round goes on from where the last one stopped.
  const random = generationRandom(context);
  const byQuestion = new Map<string, Exercise>();
  // The limit is shared by the whole practice: 8 exercises have up to 240 draws between them. When
  // these run out, the caller gets a shorter list and no error.
  for (let round = 0; round < MAX_ROUNDS * count && byQuestion.size < count; round += 1) {
    const drawn = generateDecimalLineParameters({ random });
    // This text decides what counts as a repeat and also ends the id, so ids are unique within a
    // practice and the same question gets the same id in another one.
    const question = `${model}:${drawn.line.scale}:${drawn.line.start}:${positionsAsked(model, drawn)}`;
    if (byQuestion.has(question)) continue;
    const id = `${epigraphId}/practice/${question}`;
    byQuestion.set(question, finalizeGeneratedExercise(builders[model](id, drawn), context));
  }
  // A map keeps the order of insertion, so the exercises come out in the order they were drawn.
  return [...byQuestion.values()];
}

/** Two decimals are the same question in either order. */
function positionsAsked(model: DecimalLineModel, { positions: [first, second] }: DecimalLineParameters): string {
  // Reading shows just the first mark, so draws that differ in the second alone are one question.
  // For placing, 8 and 3 give `3-8`, as do 3 and 8.
  return model === 'read_decimal_number_line' ? String(first) : `${Math.min(first, second)}-${Math.max(first, second)}`;
}

/**
 * When reading, the wrong options are both neighbours and a mark far off: 4 gives 3, 5 and 9,
 * while 5 gives 4, 6 and 1. For marks 1 to 9 the four options differ and lie between 0 and 10.
 */
const builders = {
  read_decimal_number_line: (id: string, { line, caseId, positions: [marked] }: DecimalLineParameters): Exercise => ({
    ...commonFields(id),
    type: 'multiple-choice',
    prompt: '¿Qué número representa el punto azul?',
    optionLayout: 'grid',
    decimalPracticeLine: { line, markedIndex: marked },
    options: [marked, marked - 1, marked + 1, marked < 5 ? 9 : 1].map((position) => ({
      id: `position-${position}`,
      text: decimalLineLabel(line, position),
    })),
    correctOptionId: `position-${marked}`,
    generation: { generatorId: 'read_decimal_number_line', params: { caseId, ...line, first: marked } },
  }),

  // Targets and expected positions keep the drawn order and must match index by index; the sorting
  // in `positionsAsked` touches the id alone.
  place_decimals_number_line: (id: string, { line, caseId, positions }: DecimalLineParameters): Exercise => {
    const [first, second] = positions;
    return {
      ...commonFields(id),
      type: 'decimal-line-placement',
      prompt: 'Coloca los dos decimales en la recta.',
      line,
      targets: [decimalLineValue(line, first), decimalLineValue(line, second)],
      expected: positions,
      generation: { generatorId: 'place_decimals_number_line', params: { caseId, ...line, first, second } },
    };
  },
};

/**
 * `as const` keeps `EXACT` and the other texts as literal types, which the builders need for their
 * result to count as an `Exercise`.
 */
function commonFields(id: string) {
  return {
    id,
    answerPolicy: 'EXACT',
    feedback: { correct: '¡Muy bien!', incorrect: 'Revisa la escala entre los extremos de la recta.' },
    skills: ['math.decimal-represent-compare'],
    help: {
      explanation: { epigraphId, stepId: 'decimal-number-line' },
      screen: { epigraphId, helpId: 'decimal-number-line' },
    },
  } as const;
}
