/** What the lesson on fractions of grade 6 asks at the end of each class and at its own end: new on every call. */
import { once } from '../../core/making/once';
import type { RandomSource } from '../../core/numbers/seeded-random';
import type { Exercise } from '../../core/record/exercise';
import { matchEquivalentFraction } from '../../fractions/builders/equivalence';
import { selectExercises } from './bank-selection';
import {
  classOneCheckRecipe,
  classThreeCheckRecipe,
  classTwoCheckRecipe,
  type PracticeRecipe,
} from './fraction-recipes';
import { epigraphId } from './fractions-ids';
import { guidedFractions } from './guided-fractions';

type CheckBuilder = (random?: RandomSource) => Exercise[];

/** By the id of the class. */
export const classCheckExercises: Readonly<Record<string, CheckBuilder>> = {
  'understanding-fractions': (random) => [...newQuestions(classOneCheckRecipe, random), everyEquivalentOfSixEighths()],
  'larger-fractions-and-comparison': (random) => newQuestions(classTwoCheckRecipe, random),
  'adding-and-subtracting-fractions': (random) => newQuestions(classThreeCheckRecipe, random),
};

/** A check asks nothing that the lesson has already solved with the learner. */
function newQuestions(recipe: PracticeRecipe, random: RandomSource | undefined): Exercise[] {
  return selectExercises(recipe, random, (exercise) => !guidedContents().has(contentKey(exercise)));
}

const guidedContents = once(() => new Set(Object.values(guidedFractions).map((build) => contentKey(build()))));

/** Equal for exercises that ask the same with more or less help. */
function contentKey({ id, generation }: Exercise): string {
  if (!generation) return id;
  const { support, showCrossProducts, ...params } = generation.params;
  const byName = Object.entries(params).sort(([one], [other]) => (one < other ? -1 : 1));
  return JSON.stringify([generation.generatorId, byName]);
}

function everyEquivalentOfSixEighths(): Exercise {
  return matchEquivalentFraction({
    id: `${epigraphId}/class-check/multiple-equivalent-six-eighths`,
    numerator: 6,
    denominator: 8,
    factor: 2,
    simplificationDivisor: 2,
    selectionMode: 'multiple',
    support: 'low',
  });
}

export const epigraphAssessmentRecipe: PracticeRecipe = [
  'fractions.part-whole',
  'fractions.equivalence',
  'fractions.simplification',
  'fractions.proper-improper',
  'fractions.improper-to-mixed',
  'fractions.compare-basic',
  'fractions.compare-cross-products',
  'fractions.common-denominator',
  'fractions.add-unlike-denominators',
  'fractions.subtract-unlike-denominators',
];

export const assessmentExercises: CheckBuilder = (random) => selectExercises(epigraphAssessmentRecipe, random);
