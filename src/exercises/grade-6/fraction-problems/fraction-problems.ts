/**
 * Short stories about a part, the fraction that it is, and the total: two of the three are told, the third is asked for.
 * No two stories of a practice have the same numbers.
 */
import { formatNumber, oneOf } from '../../core/making/generator-helpers';
import { placedExercise } from '../../core/making/practice-unit';
import { isPositiveInteger, isWholeWithin } from '../../core/numbers/integers';
import { type RandomSource, shuffled } from '../../core/numbers/seeded-random';
import type { FractionValue } from '../../core/numbers/values';
import type { Exercise, FractionInputExercise, MultipleChoiceExercise } from '../../core/record/exercise';
import { ascendingNumbers } from '../../core/record/response-completeness';
import { epigraphId } from './fraction-problems-ids';

/** A part of a total, and the fraction in lowest terms that it is. */
interface FractionProblemRelation extends FractionValue {
  /**
   * What both terms of the fraction are multiplied by: 3/4 with factor 5 is a part of 15 out of
   * 20. With factor 1 the told numbers are already in lowest terms.
   */
  factor: number;
  part: number;
  total: number;
}

/** In the order in which they are drawn. */
export const problemKinds = {
  part: {
    skill: 'fractions.part-of-quantity',
    helpId: { step: 'calculate-a-part', screen: 'find-fraction-part' },
    moreFactors: [],
  },
  fraction: {
    skill: 'fractions.part-as-fraction',
    helpId: { step: 'find-what-part', screen: 'find-fraction-from-part' },
    moreFactors: [],
  },
  total: {
    skill: 'fractions.find-total',
    helpId: { step: 'how-find-whole', screen: 'find-fraction-total' },
    moreFactors: [50, 100, 200, 500],
  },
};
export type ProblemKind = keyof typeof problemKinds;

/**
 * Each fraction is below 1 and in lowest terms. Keep it so: the factor is then the greatest common
 * divisor of part and total, which the choice of stories to simplify and the feedback depend on.
 */
const baseFractions: readonly FractionValue[] = [
  { numerator: 1, denominator: 2 },
  { numerator: 2, denominator: 3 },
  { numerator: 3, denominator: 4 },
  { numerator: 2, denominator: 5 },
  { numerator: 3, denominator: 5 },
  { numerator: 4, denominator: 5 },
];

/**
 * Shared by the three kinds. Stories that ask for the total add the larger ones in `moreFactors`,
 * without which no part would reach the 200 that the potato harvest needs.
 */
const factors = [1, 2, 3, 4, 5, 6, 8, 10];

interface FractionStoryContext {
  id: string;
  kind: ProblemKind;
  /** Stories that a practice should not tell side by side. */
  group?: string;
  /**
   * Decides which numbers suit the story. A relation that no story of its kind accepts is not
   * drawn.
   */
  accepts: (relation: FractionProblemRelation) => boolean;
}

const totalWithin =
  (min: number, max: number) =>
  ({ total }: FractionProblemRelation) =>
    isWholeWithin(total, min, max);

/** The questions are worded by story. */
const stories: readonly FractionStoryContext[] = [
  { id: 'cafe-hours', kind: 'part', accepts: totalWithin(24, 24) },
  { id: 'books-read', kind: 'part', accepts: totalWithin(12, 30) },
  { id: 'mangoes-sold', kind: 'part', accepts: totalWithin(12, 30) },
  { id: 'blue-pencils', kind: 'fraction', group: 'objects', accepts: totalWithin(4, 24) },
  { id: 'mango-trees', kind: 'fraction', group: 'objects', accepts: totalWithin(4, 24) },
  { id: 'red-balls', kind: 'fraction', group: 'objects', accepts: totalWithin(4, 24) },
  { id: 'train-stops', kind: 'fraction', accepts: totalWithin(4, 24) },
  { id: 'potato-harvest', kind: 'total', accepts: ({ part, total }) => part >= 200 && total <= 5000 },
  { id: 'book-collection', kind: 'total', accepts: (relation) => relation.part >= 4 && totalWithin(12, 30)(relation) },
  { id: 'oranges-sold', kind: 'total', accepts: (relation) => relation.part >= 4 && totalWithin(12, 36)(relation) },
];

interface Candidate {
  story: FractionStoryContext;
  relation: FractionProblemRelation;
  distractors: readonly number[];
}

/** `perKind` stories of each of the three kinds, shuffled. */
export function generateFractionProblems(perKind: number, random: RandomSource = Math.random): Exercise[] {
  if (!isPositiveInteger(perKind)) throw new Error('perKind must be positive');
  // Shared by the three kinds, so numbers told in a story about a part do not come back in one
  // about a total. The same story may come twice, with other numbers.
  const used = new Set<string>();
  // Kinds are drawn in the key order of `problemKinds`. Reordering those keys changes what a given
  // seed produces.
  const picks = Object.keys(problemKinds).flatMap((kind) => {
    const candidates = allCandidates(kind as ProblemKind);
    return Array.from({ length: perKind }, (_, index) => {
      // Applies to the first two fraction stories, and only when at least two are asked for. From
      // the third on, `simplifies[index]` is undefined and any relation fits.
      const fits = kind === 'fraction' && perKind > 1 ? simplifies[index] : undefined;
      const eligible = candidates.filter(
        ({ relation }) => !used.has(relationKey(relation)) && (fits?.(relation) ?? true),
      );
      // Reached when `perKind` asks for more stories than there are unused relations of a kind.
      if (eligible.length === 0) throw new Error('No valid fraction problem candidate');
      const picked = oneOf(random, eligible);
      used.add(relationKey(picked.relation));
      return picked;
    });
  });
  // Shuffling comes after all the draws: the rule for the first two fraction stories goes by the
  // order of drawing, not by the order in which the learner sees them.
  return shuffled(picks, random).map(materialize);
}

/** The first fraction to write has to be simplified, the second has not; after that, either may come. */
const simplifies: readonly ((relation: FractionProblemRelation) => boolean)[] = [
  ({ factor }) => factor > 1,
  ({ factor }) => factor === 1,
];

/**
 * Part and total follow from these three, so the key identifies the numbers completely. It also
 * ends the exercise id, so a change here changes the ids.
 */
function relationKey({ numerator, denominator, factor }: FractionProblemRelation): string {
  return `${numerator}/${denominator}/${factor}`;
}

/**
 * Crosses each base fraction with each factor, then pairs the result with every story of the kind
 * that accepts it. A relation that suits several stories is therefore listed several times and is
 * more likely to be drawn.
 */
function allCandidates(kind: ProblemKind): Candidate[] {
  const relations = baseFractions.flatMap(({ numerator, denominator }) =>
    [...factors, ...problemKinds[kind].moreFactors].map((factor) => {
      return { numerator, denominator, factor, part: numerator * factor, total: denominator * factor };
    }),
  );
  return relations.flatMap((relation) => {
    const distractors = numberDistractors(kind, relation);
    // A question with options needs three wrong ones; a written fraction uses none of them. This
    // leaves 1/2 to the fraction stories: with numerator 1, most candidates equal the part or the
    // total and at most two remain.
    if (kind !== 'fraction' && distractors.length < 3) return [];
    return stories
      .filter((story) => story.kind === kind && story.accepts(relation))
      .map((story) => ({ story, relation, distractors }));
  });
}

/** Numbers that come out when the part and the total are taken for one another, or a step is left out. */
function numberDistractors(kind: ProblemKind, relation: FractionProblemRelation): number[] {
  const { numerator, denominator, factor, part, total } = relation;
  // The order matters, because only the first three usable values are kept. Some candidates may be
  // fractions or zero here; the filter below drops them.
  const candidates =
    kind === 'part'
      ? [factor, total - part, total / numerator, part + factor, part - factor, denominator, numerator]
      : [
          factor,
          part * denominator,
          (part * numerator) / denominator,
          part * numerator,
          total + factor,
          total - factor,
        ];
  // Neither told nor asked numbers may be a wrong option, and a part may not exceed its total. For
  // 3/4 of 24 the part is 18; the candidates 6, 6, 8, 24, 12, 4, 3 lose 24, which is the total.
  const usable = candidates.filter(
    (value) => isPositiveInteger(value) && value !== part && value !== total && (kind !== 'part' || value <= total),
  );
  // Repeats go before the cut, so that they do not use up a place: 6, 6, 8, 12, 4, 3 becomes 6, 8,
  // 12.
  return [...new Set(usable)].slice(0, 3);
}

// Exercises

function materialize({ story, relation, distractors }: Candidate): Exercise {
  // A story without a group stands for itself: `train-stops` has its own id as context, while
  // `blue-pencils` and `red-balls` share `objects`.
  const { id: caseId, kind, group: storyContext = caseId } = story;
  const { skill, helpId } = problemKinds[kind];
  const modelId = `fraction_word_problem.${kind}`;
  const exercise = {
    id: `${epigraphId}/problem/${kind}/${caseId}/${relationKey(relation)}`,
    prompt: 'Preparando pregunta',
    skills: [skill],
    generation: {
      generatorId: 'fraction_word_problem',
      modelId,
      params: { kind, caseId, contextId: caseId, storyContext, ...relation, partText: formatNumber(relation.part) },
    },
  };
  // The shared fields come first and the ones for the type of question are laid over them. The
  // distractors are left aside when a fraction is to be written.
  const asked =
    kind === 'fraction'
      ? { ...exercise, ...fractionToWrite(relation) }
      : { ...exercise, ...numberToChoose(kind, relation, distractors) };
  return placedExercise<Exercise>(asked, { epigraphId, modelId, helpId });
}

function numberToChoose(
  kind: 'part' | 'total',
  { numerator, denominator, factor, part, total }: FractionProblemRelation,
  distractors: readonly number[],
) {
  const answer = kind === 'part' ? part : total;
  // Ids come from the values, so the options must differ from one another. They do, because the
  // distractors exclude the part, the total and repeats.
  const optionId = (value: number) => `number-${value}`;
  return {
    type: 'multiple-choice',
    optionLayout: 'grid',
    options: [answer, ...distractors].map((value) => ({ id: optionId(value), text: formatNumber(value) })),
    correctOptionId: optionId(answer),
    feedback: {
      correct:
        kind === 'part'
          ? `Al dividir ${total} entre ${denominator}, cada grupo vale ${factor}; ${numerator} grupos son ${part}.`
          : `${part} entre ${numerator} da ${factor} por parte; ${denominator} partes son ${total}.`,
      incorrect: '¿Qué conoces y qué necesitas hallar? Revisa cómo se relacionan la parte y el total.',
    },
  } satisfies Partial<MultipleChoiceExercise>;
}

function fractionToWrite({ numerator, denominator, factor, part, total }: FractionProblemRelation) {
  // Near misses of the two terms. For 1/2, `numerator - 1` is 0 and is dropped.
  const others = [denominator - numerator, numerator - 1, denominator + 1].filter(isPositiveInteger);
  // The answer goes in first, so the cut to six tiles below cannot remove it. For 12 of 16 the set
  // is 3, 4, 12, 16, 1, 2, 5; the 5 is cut and the learner sees 1, 2, 3, 4, 12, 16. With factor 1
  // the part and total repeat the answer, so there are fewer tiles.
  const tiles = new Set([numerator, denominator, part, total, ...others]);
  return {
    type: 'fraction-input',
    answerPolicy: 'IRREDUCIBLE',
    expected: { numerator, denominator },
    support: 'low',
    numberBank: ascendingNumbers([...tiles].slice(0, 6)),
    feedback: {
      correct:
        factor === 1
          ? `${part} de ${total} es ${numerator}/${denominator}, y ya no se puede simplificar.`
          : `${part}/${total} = ${numerator}/${denominator}: dividimos los dos números entre ${factor}.`,
      incorrect: 'La parte va arriba y el total, abajo. Después simplifica: divide los dos entre el mismo número.',
    },
  } satisfies Partial<FractionInputExercise>;
}
