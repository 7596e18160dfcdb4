/** Questions about one picture in equal parts: write its fraction, choose it, or colour the parts. */
import { finalizeGeneratedExercise } from '../../core/making/exercise-generation';
import { fractionText } from '../../core/numbers/fraction-math';
import { isWholeWithin, wholeNumbers } from '../../core/numbers/integers';
import type { FractionInputExercise, FractionSelectExercise, MultipleChoiceExercise } from '../../core/record/exercise';
import { visualTotal } from '../../core/record/exercise-evaluation';
import type { PartitionShape, PartitionVisual } from '../../core/record/presentations';
import { ascendingNumbers } from '../../core/record/response-completeness';
import { type BuilderRequest, demand, optionsWithMistakes, rotated } from './fraction-options';
import { buildConsumableNumberBank } from './number-bank';

/** How the coloured parts lie: side by side, or every other one as far as possible. */
export type Arrangement = 'grouped' | 'separated';

interface ColouringRequest extends BuilderRequest {
  /**
   * This gives the kind and size of the picture. Which parts are coloured is worked out here from
   * the count.
   */
  visual: PartitionShape;
  /** The numerator. */
  selectedCount: number;
}

export interface PictureRequest extends ColouringRequest {
  arrangement?: Arrangement;
}

export function buildFractionFromVisual(request: PictureRequest): FractionInputExercise {
  const { id, visual, selectedCount: count, arrangement, support = 'medium' } = request;
  // This also checks the size and the count, so it runs before the numbers are used in the bank
  // and the texts.
  const picture = colouredPicture(visual, count, arrangement);
  const total = visualTotal(visual);
  // The extra tiles are the uncoloured parts and the counts that are one off. For 3 of 8 they are
  // 5, 2 and 4. The limits keep the neighbours between 1 and the total, so with one coloured part
  // the lower neighbour is 1 again, which the answer already holds.
  return finalizeGeneratedExercise({
    id,
    type: 'fraction-input',
    prompt: 'Completa la fracción que representa el dibujo.',
    visual: picture,
    expected: { numerator: count, denominator: total },
    numberBank: buildConsumableNumberBank(
      [count, total],
      [total - count, Math.max(1, count - 1), Math.min(total, count + 1)],
    ),
    support,
    hints: { numerator: 'Arriba: partes coloreadas.', denominator: 'Abajo: partes en total.' },
    feedback: {
      correct: `${count === 1 ? '1 parte está coloreada' : `${count} partes están coloreadas`} de ${total} en total. La fracción es ${count}/${total}.`,
      incorrect:
        'Cuenta primero las partes coloreadas. Después cuenta todas las partes, también las que no están coloreadas.',
    },
    ...recorded('build_fraction_from_visual', visual, count),
  });
}

export function colorFraction({ id, visual, selectedCount: count, support = 'medium' }: ColouringRequest) {
  const total = visualTotal(visual);
  // The picture starts without colour, so its own check sees a count of 0. The wanted count needs
  // the separate check on the next line.
  const blank = materializeVisual(visual, 0);
  checkCount(visual, count);
  // The Spanish words differ in gender, so the article, the noun and the question word in the
  // feedback must change together.
  const [touched, counted] = visual.kind === 'set' ? ['un objeto', 'objetos'] : ['una parte', 'partes'];
  return finalizeGeneratedExercise<FractionSelectExercise>({
    id,
    type: 'fraction-select',
    prompt: 'Representa esta fracción.',
    description: `Puedes tocar ${touched} otra vez para quitar el color.`,
    visual: blank,
    target: { numerator: count, denominator: total },
    support,
    feedback: {
      correct: `Has coloreado ${count} de ${total} ${counted}. Representaste ${count}/${total}.`,
      incorrect: `Mira el número de arriba y vuelve a contar ${visual.kind === 'set' ? 'cuántos' : 'cuántas'} ${counted} has coloreado.`,
    },
    ...recorded('color_fraction', visual, count),
  });
}

interface ChoiceRequest extends PictureRequest {
  preferredOptionCount?: number;
}

export function chooseFractionFromVisual(request: ChoiceRequest): MultipleChoiceExercise {
  const { id, visual, selectedCount: count, arrangement, support, preferredOptionCount = 4 } = request;
  const picture = colouredPicture(visual, count, arrangement);
  const total = visualTotal(visual);
  const answer = { numerator: count, denominator: total };
  const rest = total - count;
  // The candidates are in order of preference, and the later ones step in when earlier ones drop
  // out. For 3 of 8 the first three fill the places: 8/3, 5/8 and 3/5. For 1 of 2, 1/2 repeats the
  // answer and 0/2 is not usable, so 2/2 comes in.
  const options = optionsWithMistakes(
    [{ id: 'correct', fraction: answer }],
    {
      reversed: [total, count],
      unselected: [rest, total],
      'remaining-as-total': [count, rest],
      'one-fewer-selected': [count - 1, total],
      'one-more-selected': [count + 1, total],
      'one-fewer-total': [count, total - 1],
      'one-more-total': [count, total + 1],
    },
    preferredOptionCount,
  );
  // The right option is first until the list is rotated. The rotation follows the exercise id, so
  // a new id can move the answer to another place.
  return finalizeGeneratedExercise({
    id,
    type: 'multiple-choice',
    prompt: '¿Qué fracción representa el dibujo?',
    ...(support === 'high' ? { description: 'Cuenta las partes coloreadas y después todas las partes.' } : {}),
    visual: picture,
    options: rotated(options, id),
    correctOptionId: 'correct',
    feedback: {
      correct: `Hay ${count === 1 ? '1 parte coloreada' : `${count} partes coloreadas`} de ${total} en total. La fracción es ${fractionText(answer)}.`,
      incorrect: 'Cuenta las partes coloreadas y después todas las partes. Busca esos dos números en ese orden.',
    },
    ...recorded('choose_fraction_from_visual', visual, count),
  });
}

/**
 * The result is spread into each exercise, so the three builders share one skill and record the
 * same numbers, apart from the name of the generator.
 */
function recorded(generatorId: string, visual: PartitionShape, selectedCount: number) {
  const params = { visualKind: visual.kind, selectedCount, total: visualTotal(visual) };
  return { skills: ['fractions.part-whole'], generation: { generatorId, params } };
}

/**
 * The picture is made first, so an unsupported size is reported before a count of 0. A count above
 * the total already fails while the picture is made.
 */
function colouredPicture(visual: PartitionShape, count: number, arrangement?: Arrangement): PartitionVisual {
  const picture = materializeVisual(visual, count, arrangement);
  checkCount(visual, count);
  return picture;
}

function checkCount(visual: PartitionShape, count: number): void {
  const usable = isWholeWithin(count, 1, visualTotal(visual));
  demand(usable, 'The initial generators require a numerator from 1 through the total');
}

/** The picture with its first parts coloured, of a size that a child can still count. */
function materializeVisual(visual: PartitionShape, count: number, arrangement: Arrangement = 'grouped') {
  demand(isCountable(visual), `The initial ${visual.kind} generator supports ${countableSizes[visual.kind]}`);
  const total = visualTotal(visual);
  // Zero is allowed here because the colouring question needs a blank picture. checkCount sets the
  // stricter limit for the numerator.
  demand(isWholeWithin(count, 0, total), 'selectedCount must fit the visual');
  const parts = wholeNumbers(0, total - 1);
  // Even indexes come first, then odd ones: 0, 2, 4, 6, 1, 3, 5, 7 for eight parts. Neighbours are
  // coloured only once the even places are used up.
  const everyOtherFirst = [0, 1].flatMap((rest) => parts.filter((index) => index % 2 === rest));
  const order = arrangement === 'separated' && count > 1 ? everyOtherFirst : parts;
  // The cut comes before the sorting, because sorting first would bring back the grouped order.
  // Five of eight separated parts are 0, 2, 4, 6 and 1, stored as 0, 1, 2, 4, 6.
  return { ...visual, highlightedPartIndexes: ascendingNumbers(order.slice(0, count)) };
}

/**
 * These texts are for the error message and repeat the limits of isCountable by hand, so both must
 * change together.
 */
const countableSizes = {
  circle: '2 to 8 sectors',
  set: '2 to 12 objects',
  square: '2 by 2 or 3 by 3 grids',
  rectangle: '1 or 2 rows and 2 to 6 columns',
};

function isCountable(visual: PartitionShape): boolean {
  switch (visual.kind) {
    case 'circle':
      return isWholeWithin(visual.totalParts, 2, 8);
    case 'set':
      return isWholeWithin(visual.totalItems, 2, 12);
    case 'square':
      // Equal sides are required first, so one range check covers both.
      return visual.rows === visual.columns && isWholeWithin(visual.rows, 2, 3);
    case 'rectangle':
      // Rows and columns have different limits: 2 rows of 3 are accepted, 3 rows of 2 are not.
      return isWholeWithin(visual.rows, 1, 2) && isWholeWithin(visual.columns, 2, 6);
    default:
      // A new kind of shape fails the type check here until it has its own case.
      return visual satisfies never;
  }
}
