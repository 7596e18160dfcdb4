/** The exercises that the practice of a node can choose from. */
import { applyEditorialConfig, gradeExerciseConfigs } from '@/exercises/core/editorial/editorial-config';
import type { RandomSource } from '@/exercises/core/numbers/seeded-random';
import type { Exercise } from '@/exercises/core/record/exercise';
import { exerciseRepetitionKey } from '@/exercises/core/record/exercise-repetition-key';
import { addSubtractPractice as grade2AddSubtract } from '@/exercises/grade-2/addition-subtraction/add-subtract';
import { multiplyDividePractice as grade2MultiplyDivide } from '@/exercises/grade-2/multiplication-division/multiply-divide';
import { addSubtractPractice as grade3AddSubtract } from '@/exercises/grade-3/addition-subtraction/add-subtract';
import { naturalPractice as grade3Naturals } from '@/exercises/grade-3/natural-numbers/natural-numbers';
import { divisionPractice as grade4Division } from '@/exercises/grade-4/division/mental-division';
import { fractionPractice as grade4Fractions } from '@/exercises/grade-4/fractions/fractions';
import { measurePractice as grade4Measures } from '@/exercises/grade-4/measures/measures';
import { mentalPractice as grade4Mental } from '@/exercises/grade-4/mental-addition-subtraction/mental-add-subtract';
import { wordProblemPractice as grade4Stories } from '@/exercises/grade-4/mental-addition-subtraction/word-problems';
import { mentalMultiplicationPractice as grade4Multiplication } from '@/exercises/grade-4/mental-multiplication/mental-multiplication';
import { naturalClassPractice as grade4Naturals } from '@/exercises/grade-4/natural-numbers/natural-numbers';
import { roundingPractice as grade4Rounding } from '@/exercises/grade-4/natural-numbers/rounding';
import { romanClassPractice as grade4Roman } from '@/exercises/grade-4/roman-numerals/roman-numerals';
import { decimalClassPractice as grade5DecimalSystem } from '@/exercises/grade-5/decimal-numeration/decimal-system';
import { decimalPractice } from '@/exercises/grade-5/decimals/decimals';
import { divisionPractice } from '@/exercises/grade-5/division/division';
import { equalityClassPractice } from '@/exercises/grade-5/equalities/equalities';
import { fractionPractice as grade5Fractions } from '@/exercises/grade-5/fractions/fractions';
import { multiplePractice } from '@/exercises/grade-5/multiples-divisors/multiples';
import { multiplicationPractice } from '@/exercises/grade-5/multiplication-powers-roots/multiplication';
import {
  decimalDivisionPractice,
  decimalInterpretationPractice,
  decimalUnderstandingPractice,
} from '@/exercises/grade-6/decimal-notation/decimal-stops';
import { problemPractice } from '@/exercises/grade-6/equation-problems/equation-problems';
import { equationPractice } from '@/exercises/grade-6/equation-procedures/equations';
import { generateFractionProblems } from '@/exercises/grade-6/fraction-problems/fraction-problems';
import { naturalPractice as grade6Naturals } from '@/exercises/grade-6/natural-numbers/naturals';
import { type LearningPathNode, practiceQuestionCountForNode } from '../path/learning-path';
import { bankExercisesOn, fractionCandidates } from './fraction-candidates';
import { canonicalSkillsForExerciseForGrade } from './skills';

/** What a practice asks for, so that a source can make new questions where the learner knows the old ones. */
export interface PracticeRequest {
  readonly questionCount: number;
  /** Exercise ids and remembered keys of the questions that the learner saw lately. */
  readonly recent: ReadonlySet<string>;
  /** Already chosen for the same session. */
  readonly existing: readonly Exercise[];
}

type CandidateSource = (node: LearningPathNode, random: RandomSource, request: PracticeRequest) => readonly Exercise[];

/** By the practice source that nodes name. A node whose source is still to come has no candidates. */
const candidateSources: Readonly<Record<string, CandidateSource>> = {
  'grade2-add-subtract': forEachClass(grade2AddSubtract, 60),
  'grade2-multiply-divide': forEachClass(grade2MultiplyDivide, 60),
  'grade3-add-subtract': forEachClass(grade3AddSubtract, 60),
  'grade3-naturals': forEachClass(grade3Naturals, 60),
  'grade4-natural': forEachClass(grade4Naturals, 20),
  'grade4-mental': (_, random) => grade4Mental(105, random),
  'grade4-stories': (_, random) => grade4Stories(120, random),
  'grade4-multiplication': (_, random) => grade4Multiplication(105, random),
  'grade4-division': forEachClass(grade4Division, 90),
  'grade4-measures': forEachClass(grade4Measures, 40),
  'grade4-roman': forEachClass(grade4Roman, 20),
  'grade4-rounding': (_, random) => grade4Rounding(60, random),
  'grade5-decimal': forEachClass(grade5DecimalSystem, 20),
  'grade5-equalities': forEachClass(equalityClassPractice, 20),
  'grade5-multiplication': forEachClass(multiplicationPractice, 90),
  'grade6-naturals': forEachClass(grade6Naturals, 60),
  'grade5-division': forEachClass(divisionPractice, 90),
  'grade5-decimals': forEachClass(decimalPractice, 60),
  'decimal-understanding': (_, random) => decimalUnderstandingPractice(random),
  'decimal-division': (_, random) => decimalDivisionPractice(random),
  'decimal-interpretation': (_, random) => decimalInterpretationPractice(random),
  'grade6-equations': forEachClass(equationPractice, 60),
  'grade6-equation-problems': forEachClass(problemPractice, 60),
  'grade6-fractions': fractionCandidates,
  'fraction-problems': (_, random) => generateFractionProblems(12, random).map(withExplanationOnly),
  'grade5-multiples': forEachClass(multiplePractice, 90),
  'grade4-fractions': forEachClass(grade4Fractions, 60),
  'grade5-fractions': forEachClass(grade5Fractions, 60),
};

/** Those that have exercises. */
export const practiceSources: readonly string[] = Object.keys(candidateSources);

/** Asks a generator for `count` exercises of each practice class of the node. */
function forEachClass<ClassId extends string>(
  practise: (classId: ClassId, count: number, random: RandomSource) => readonly Exercise[],
  count: number,
): CandidateSource {
  return ({ practiceClassIds = [] }, random) =>
    practiceClassIds.flatMap((classId) => practise(classId as ClassId, count, random));
}

function withExplanationOnly(exercise: Exercise): Exercise {
  return exercise.help ? { ...exercise, help: { explanation: exercise.help.explanation } } : exercise;
}

/** Fresh exercises from the node's practice source, in the order in which they were made. */
export function generateNodeSpecificCandidates(
  node: LearningPathNode,
  random: RandomSource,
  request: PracticeRequest = firstPractice(node),
): readonly Exercise[] {
  const { practiceSource = '' } = node;
  return Object.hasOwn(candidateSources, practiceSource)
    ? candidateSources[practiceSource]!(node, random, request)
    : [];
}

/** What a practice of the node may ask, to show its kinds of question: as chosen by hand where there is a bank. */
export function reviewCandidates(node: LearningPathNode, random: RandomSource): readonly Exercise[] {
  return node.practiceSource === 'grade6-fractions'
    ? bankExercisesOn(node.skills)
    : generateNodeSpecificCandidates(node, random);
}

function firstPractice(node: LearningPathNode): PracticeRequest {
  return { questionCount: practiceQuestionCountForNode(node), recent: new Set(), existing: [] };
}

/** For each skill of the node, in order, the exercises that train it: no question twice, none kept out of practice. */
export function candidatePools(
  node: LearningPathNode,
  random: RandomSource,
  request?: PracticeRequest,
): ReadonlyMap<string, readonly Exercise[]> {
  const candidates = generateNodeSpecificCandidates(node, random, request).map((exercise) => ({
    exercise,
    skills: canonicalSkillsForExerciseForGrade(exercise, node.grade),
  }));
  const poolOf = (skill: string) => {
    const training = candidates.filter(({ skills }) => skills.includes(skill));
    return uniqueExercises(training.map(({ exercise }) => exercise)).filter(isAvailableForPractice);
  };
  return new Map(node.skills.map((skill) => [skill, poolOf(skill)]));
}

/** Keeps the first exercise of each question. */
export function uniqueExercises(exercises: readonly Exercise[]): Exercise[] {
  const byQuestion = new Map<string, Exercise>();
  for (const exercise of exercises) {
    const question = exerciseRepetitionKey(exercise);
    if (!byQuestion.has(question)) byQuestion.set(question, exercise);
  }
  return [...byQuestion.values()];
}

/** False when the editors keep the question out of practice. */
export function isAvailableForPractice(exercise: Exercise): boolean {
  const isWorded = exercise.generation?.params.questionId !== undefined;
  const worded = isWorded
    ? exercise
    : applyEditorialConfig(exercise, gradeExerciseConfigs, { deferIfUnresolved: true });
  return worded.practiceEnabled !== false;
}
