/**
 * What the stops of grade 6 on fractions can ask: the exercises of the bank and, where it is short or the learner knows
 * it by heart, new ones.
 */
import type { RandomSource } from '@/exercises/core/numbers/seeded-random';
import type { Exercise } from '@/exercises/core/record/exercise';
import { exerciseModelId } from '@/exercises/core/record/exercise-model';
import {
  exerciseRepetitionKey,
  recentlyUsedExerciseKey,
  rememberedQuestions,
} from '@/exercises/core/record/exercise-repetition-key';
import {
  constructiveParameterKey,
  generateConstructiveFraction,
} from '@/exercises/fractions/constructive/constructive-fractions';
import { isConstructiveFractionModel } from '@/exercises/fractions/constructive/fraction-generation-rules';
import { bankExercises, withBankExerciseHelp } from '@/exercises/grade-6/fractions/bank-exercises';
import { type BankSkill, bankSkills } from '@/exercises/grade-6/fractions/fraction-bank';
import { epigraphId } from '@/exercises/grade-6/fractions/fractions-ids';
import { generatePathExerciseVariant } from '@/exercises/grade-6/fractions/path-variants';
import type { LearningPathNode } from '../path/learning-path';
import type { PracticeRequest } from './node-candidates';
import { canonicalSkillsForExercise } from './skills';

/** Skill by skill: what the bank has, what is made anew, and pictures and points that the bank has no room for. */
export function fractionCandidates(node: LearningPathNode, random: RandomSource, request: PracticeRequest): Exercise[] {
  return node.skills.flatMap((skill) => {
    const fromBank = bankExercisesOn([skill]);
    switch (skill) {
      case 'math.fractions.part-whole':
        return partWholeCandidates(fromBank, random, request);
      case 'math.fractions.number-line':
        return [...fromBank, ...pathVariants('fractions.number-line', random, request)];
      case 'math.fractions.expansion':
        return fromBank.some(isForPractice) ? fromBank : [...fromBank, ...expansionCandidates(random, request)];
      case 'math.fractions.simplification':
        return [...generateCalculationCandidates(fromBank, random, request), ...fromBank];
      default:
        return node.id === 'fraction-calculation'
          ? [...generateCalculationCandidates(fromBank, random, request), ...fromBank]
          : fromBank;
    }
  });
}

function isForPractice({ practiceEnabled }: Exercise): boolean {
  return practiceEnabled !== false;
}

/** The exercises of the bank that train one of these skills, in the order of the bank. */
export function bankExercisesOn(canonicalSkillIds: readonly string[]): Exercise[] {
  const isTrained = (skill: BankSkill) => bankSkillIds(skill).some((id) => canonicalSkillIds.includes(id));
  return bankSkills
    .filter(isTrained)
    .flatMap(bankExercises)
    .filter((exercise) => canonicalSkillsForExercise(exercise).some((id) => canonicalSkillIds.includes(id)));
}

/** Simplifying is two skills on the path. */
function bankSkillIds(skill: BankSkill): string[] {
  return [`math.${skill}`, ...(skill === 'fractions.simplification' ? ['math.fractions.common-divisor'] : [])];
}

// New exercises of the models in the bank

const FRESH_CANDIDATES = 4;
const SPARE_ATTEMPTS = 8;

/** Makes exercises like the first of these until there are a few that the learner has not seen lately. */
export function generateCalculationCandidates(
  fromBank: readonly Exercise[],
  random: RandomSource,
  { questionCount, recent, existing }: PracticeRequest,
): Exercise[] {
  const [template] = fromBank;
  const wanted = Math.min(questionCount, FRESH_CANDIDATES);
  const known = new Set([...recent, ...existing.map(recentlyUsedExerciseKey)]);
  const isFresh = (exercise: Exercise) => !known.has(exercise.id) && !known.has(recentlyUsedExerciseKey(exercise));
  const made: Exercise[] = [];
  for (const exercise of newExercisesLike(template, fromBank, random, wanted + recent.size + SPARE_ATTEMPTS)) {
    made.push(exercise);
    if (made.filter(isFresh).length >= wanted) break;
  }
  return made;
}

/** Different questions of the template's model, with its help; they end early when no more can be made. */
function* newExercisesLike(
  template: Exercise | undefined,
  fallbacks: readonly Exercise[],
  random: RandomSource,
  attempts: number,
): Iterable<Exercise> {
  const model = template && exerciseModelId(template);
  if (!isConstructiveFractionModel(model)) return;
  const excluded = new Set<string>();
  const asked = new Set<string>();
  for (let attempt = 0; attempt < attempts; attempt += 1) {
    const fallback = () => fallbacks[attempt % fallbacks.length]!;
    let exercise: Exercise;
    try {
      exercise = generateConstructiveFraction(model, { random, prefix: epigraphId, excluded, fallback });
    } catch {
      return; // The bank still has its exercises.
    }
    excluded.add(constructiveParameterKey(exercise));
    const question = exerciseRepetitionKey(exercise);
    if (asked.has(question)) continue;
    asked.add(question);
    yield { ...exercise, ...(template?.help && { help: template.help }) };
  }
}

/** While the bank's own expansions are kept for lessons, practice finds the expanded fraction among others. */
function expansionCandidates(random: RandomSource, { questionCount }: PracticeRequest): Exercise[] {
  const matching = bankExercises('fractions.equivalence').filter(
    (exercise) => exerciseModelId(exercise) === 'match_equivalent_fraction.single',
  );
  const made = newExercisesLike(matching[0], matching.slice(0, 1), random, questionCount + SPARE_ATTEMPTS);
  return [...made].map((exercise) => ({ ...exercise, skills: [...exercise.skills, 'fractions.expansion'] }));
}

// Pictures and points

function partWholeCandidates(
  fromBank: readonly Exercise[],
  random: RandomSource,
  request: PracticeRequest,
): Exercise[] {
  const isColouring = (exercise: Exercise) => exerciseModelId(exercise) === 'color_fraction';
  const candidates = [
    ...fromBank.filter((exercise) => !isColouring(exercise)),
    ...pathVariants('fractions.part-whole', random, request),
  ];
  const colouring = fromBank.find(isColouring);
  if (!colouring || candidates.some(isColouring)) return candidates;
  const made = generateConstructiveFraction('color_fraction', {
    random,
    prefix: epigraphId,
    fallback: () => colouring,
  });
  return [...candidates, withBankExerciseHelp(made, 'fractions.part-whole')];
}

/** Different from one another and from what the learner knows, as long as there are such. */
function pathVariants(
  skill: Parameters<typeof generatePathExerciseVariant>[0],
  random: RandomSource,
  { questionCount, recent, existing }: PracticeRequest,
): Exercise[] {
  const ids = new Set([...recent, ...existing.map(({ id }) => id)]);
  const questions = new Set([...rememberedQuestions(recent), ...existing.map(exerciseRepetitionKey)]);
  const made: Exercise[] = [];
  for (let attempt = 0; attempt < questionCount + SPARE_ATTEMPTS; attempt += 1) {
    const exercise = generatePathExerciseVariant(skill, random, ids, questions);
    if (ids.has(exercise.id)) break;
    ids.add(exercise.id);
    const question = exerciseRepetitionKey(exercise);
    if (!questions.has(question)) made.push(exercise);
    questions.add(question);
  }
  return made;
}
