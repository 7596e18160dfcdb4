/**
 * Chooses the exercises of a node's practice, one at a time: first what the learner still has to show, then variety, then
 * the level that the practice lacks. They are asked from easy to hard.
 */

import { type RandomSource, seededRandom } from '@/exercises/core/numbers/seeded-random';
import type { Exercise } from '@/exercises/core/record/exercise';
import { pedagogicalExerciseModelId } from '@/exercises/core/record/exercise-model';
import { recentlyUsedExerciseKey } from '@/exercises/core/record/exercise-repetition-key';
import {
  type LearningPathNode,
  MAX_NODE_PRACTICE_QUESTIONS,
  practiceQuestionCountForNode,
} from '../path/learning-path';
import type { ById } from '../path/learning-path-progress';
import type { ExerciseSession } from '../session/session-machine';
import {
  denominatorForExercise,
  isWholeFractionExercise,
  mixedNumberVisualSignature,
  preferDifferentMixedVisual,
} from './exercise-traits';
import { candidatePools, reviewCandidates, uniqueExercises } from './node-candidates';
import {
  type DifficultyPreference,
  type DifficultyQuota,
  editorialDifficultyCurveScore,
  editorialDifficultyPreferenceForEvidence,
  editorialDifficultyQuota,
  practiceDifficultyPreference,
} from './practice-difficulty';
import { observationsFor, type PracticePurpose, type SkillStanding, skillStanding } from './skill-evidence';
import { canonicalSkillsForExerciseForGrade } from './skills';

export interface NodeSelectionOptions {
  readonly random?: RandomSource;
  /** The learner's sessions, read for what they show about each skill. */
  readonly sessions?: ById<ExerciseSession>;
  readonly purpose?: PracticePurpose;
  readonly questionCount?: number;
  /** Exercise ids and remembered keys of the questions that the learner saw lately. */
  readonly recentlyUsedExerciseIds?: readonly string[];
  /** Already chosen for the same session: never repeated, and counted towards its limits. */
  readonly existingExercises?: readonly Exercise[];
}

/** The kind of question, as a practice counts it. */
export const pedagogicalModelId = pedagogicalExerciseModelId;

export const MAX_QUESTIONS_PER_PEDAGOGICAL_MODEL = 2;
/** Holds for the node "parts-of-a-whole". */
export const MAX_WHOLE_FRACTION_QUESTIONS_PER_PRACTICE = 1;

/** When the drawn candidates run short, such as stories that all tell of the same things, others are drawn. */
const MAX_MORE_DRAWS = 5;

const partsNodeId = 'parts-of-a-whole';

/** How many questions count as a full share of one skill; the inequalities node has a single skill to fill it. */
const maxQuestionsPerSkill = (node: LearningPathNode) =>
  node.id === 'grade-5-values-that-satisfy-inequalities' ? 6 : 3;

/**
 * Returns fewer exercises than asked for, or none, when the candidates run short. A random source may stand in for the
 * options, followed by what the learner saw lately.
 */
export function selectNodeExercises(
  node: LearningPathNode,
  options: NodeSelectionOptions | RandomSource = {},
  recentExerciseIds: readonly string[] = [],
): Exercise[] {
  const {
    random = Math.random,
    sessions = {},
    purpose = 'consolidation',
    questionCount = practiceQuestionCountForNode(node),
    recentlyUsedExerciseIds = recentExerciseIds,
    existingExercises = [],
  } = typeof options === 'function' ? { random: options } : options;
  const count = Math.min(MAX_NODE_PRACTICE_QUESTIONS, questionCount);
  if (!(count > 0)) return [];

  const recent = new Set(recentlyUsedExerciseIds);
  const drawPools = () => candidatePools(node, random, { questionCount: count, recent, existing: existingExercises });
  const questionsIn = (pools: ReadonlyMap<string, readonly Exercise[]>) =>
    uniqueExercises([...pools.values()].flat()).map((exercise) => questionOf(exercise, node));
  const pools = drawPools();
  let candidates = questionsIn(pools);
  const plan = practicePlan(node, pools, sessions, purpose, count);

  const existing = existingExercises.map((exercise) => questionOf(exercise, node));
  const chosen: Question[] = [];
  let moreDraws = MAX_MORE_DRAWS;
  while (chosen.length < count) {
    const next = nextQuestion(candidates, [...existing, ...chosen], plan, recent, random);
    if (next) chosen.push(next);
    else if (moreDraws > 0) {
      moreDraws -= 1;
      candidates = questionsIn(drawPools());
    } else break;
  }
  return orderExercisesByEditorialDifficulty(chosen.map(({ exercise }) => exercise));
}

/** Exercises without a level come first; those of one level keep their order. */
export function orderExercisesByEditorialDifficulty(exercises: readonly Exercise[]): Exercise[] {
  const rank = (exercise: Exercise) => {
    const level = difficultyLevel(exercise) ?? 0;
    return [1, 2, 3].includes(level) ? level : 0;
  };
  return [...exercises].sort((a, b) => rank(a) - rank(b));
}

/** One exercise for each kind of question that the node asks: the same ones every time. */
export function practiceReviewExamplesForNode(node: LearningPathNode): Exercise[] {
  const random = seededRandom(`exercise-review:${node.grade}:${node.id}`);
  const examples = new Map<string, Exercise>();
  for (const exercise of uniqueExercises(reviewCandidates(node, random))) {
    const { model, skills } = questionOf(exercise, node);
    if (skills.length > 0 && !examples.has(model)) examples.set(model, exercise);
  }
  return [...examples.values()];
}

// What the practice is after

interface PracticePlan {
  readonly node: LearningPathNode;
  /** The skills that the learner has not shown yet, or has trouble with. */
  readonly focus: ReadonlySet<string>;
  readonly needSupport: ReadonlySet<string>;
  /** How many questions each skill should get. */
  readonly targets: ReadonlyMap<string, number>;
  readonly quota: DifficultyQuota;
}

function practicePlan(
  node: LearningPathNode,
  pools: ReadonlyMap<string, readonly Exercise[]>,
  sessions: ById<ExerciseSession>,
  purpose: PracticePurpose,
  count: number,
): PracticePlan {
  const skills = [...pools].filter(([, pool]) => pool.length > 0).map(([id]) => trainedSkill(sessions, id));
  const focus = skills.filter(({ demonstrated, needsSupport }) => !demonstrated || needsSupport);
  const targets = focus.length > 0 ? focus : skills;
  const share = Math.max(1, Math.min(maxQuestionsPerSkill(node), Math.ceil(count / targets.length)));
  const preference =
    purpose === 'reinforcement' ? 'support' : practiceDifficultyPreference(targets.map((skill) => skill.preference));
  return {
    node,
    focus: new Set(focus.map(({ id }) => id)),
    needSupport: new Set(focus.filter(({ needsSupport }) => needsSupport).map(({ id }) => id)),
    targets: new Map(targets.map(({ id }) => [id, share])),
    quota: editorialDifficultyQuota(preference, count),
  };
}

interface TrainedSkill extends SkillStanding {
  readonly id: string;
  readonly preference: DifficultyPreference;
}

function trainedSkill(sessions: ById<ExerciseSession>, id: string): TrainedSkill {
  const standing = skillStanding(sessions, id);
  const lastAnswers = observationsFor(sessions).get(id).slice(-3);
  const recentSuccess = lastAnswers.some(({ independent, correct }) => independent && correct);
  return { id, ...standing, preference: editorialDifficultyPreferenceForEvidence(standing, recentSuccess) };
}

// Choosing one question

/** An exercise with what the choice asks about it again and again. */
interface Question {
  readonly exercise: Exercise;
  /** Names the question as the learner's recent ones are remembered. */
  readonly key: string;
  readonly model: string;
  /** Those of its skills that the node trains. */
  readonly skills: readonly string[];
  readonly level: number | undefined;
}

function questionOf(exercise: Exercise, node: LearningPathNode): Question {
  return {
    exercise,
    key: recentlyUsedExerciseKey(exercise),
    model: pedagogicalModelId(exercise),
    skills: canonicalSkillsForExerciseForGrade(exercise, node.grade).filter((skill) => node.skills.includes(skill)),
    level: difficultyLevel(exercise),
  };
}

function difficultyLevel({ generation }: Exercise): number | undefined {
  const level = generation?.params.difficultyLevel;
  return typeof level === 'number' ? level : undefined;
}

/** `taken` holds the questions of the session so far. Limits always hold; each preference gives way when none meets it. */
function nextQuestion(
  candidates: readonly Question[],
  taken: readonly Question[],
  plan: PracticePlan,
  recent: ReadonlySet<string>,
  random: RandomSource,
): Question | undefined {
  const allowed = candidates.filter((candidate) => isAllowed(candidate, taken, plan.node));
  const fresh = preferring(allowed, ({ exercise, key }) => !recent.has(exercise.id) && !recent.has(key));
  const focused = preferring(fresh, ({ skills }) => skills.some((skill) => plan.focus.has(skill)));
  const wanted = highest(withAnotherVisual(focused, taken), questionScore(taken, plan));
  const varied = plan.node.id === partsNodeId ? preferring(wanted, hasNewDenominator(taken)) : wanted;
  const fitting = highest(varied, levelScore(varied, taken, plan.quota));
  if (fitting.length === 0) return undefined;
  return fitting[Math.min(fitting.length - 1, Math.floor(random() * fitting.length))];
}

function preferring<Entry>(entries: readonly Entry[], meets: (entry: Entry) => boolean): readonly Entry[] {
  const preferred = entries.filter(meets);
  return preferred.length > 0 ? preferred : entries;
}

function highest<Entry>(entries: readonly Entry[], score: (entry: Entry) => number): readonly Entry[] {
  const scores = entries.map(score);
  const best = Math.max(...scores);
  return entries.filter((_, index) => scores[index] === best);
}

function isAllowed({ exercise, key, model, level }: Question, taken: readonly Question[], node: LearningPathNode) {
  const sameModel = taken.filter((other) => other.model === model);
  if (sameModel.length >= MAX_QUESTIONS_PER_PEDAGOGICAL_MODEL) return false;
  if (taken.some((other) => other.key === key || other.exercise.id === exercise.id)) return false;

  const repeats = (trait: (exercise: Exercise) => unknown) => {
    const value = trait(exercise);
    return value !== undefined && sameModel.some((other) => trait(other.exercise) === value);
  };
  if (repeats(({ generation }) => generation?.params.storyContext)) return false;
  if (repeats(({ generation }) => generation?.params.objectPicture)) return false;
  if (model === 'identify_period') {
    if (repeats(({ periodicPresentation }) => periodicPresentation?.repeatingDigits)) return false;
    if (level === 1 && sameModel.some((other) => other.level === 1)) return false;
  }
  if (node.id !== partsNodeId || !isWholeFractionExercise(exercise)) return true;
  const wholes = taken.filter((other) => isWholeFractionExercise(other.exercise));
  return wholes.length < MAX_WHOLE_FRACTION_QUESTIONS_PER_PRACTICE;
}

function withAnotherVisual(questions: readonly Question[], taken: readonly Question[]): readonly Question[] {
  const lastVisual = taken.map(({ exercise }) => mixedNumberVisualSignature(exercise)).findLast(Boolean);
  if (lastVisual === undefined) return questions;
  const exercises = questions.map(({ exercise }) => exercise);
  const kept = new Set(preferDifferentMixedVisual(exercises, lastVisual));
  return questions.filter(({ exercise }) => kept.has(exercise));
}

function hasNewDenominator(taken: readonly Question[]): (question: Question) => boolean {
  const used = new Set(taken.map(({ exercise }) => denominatorForExercise(exercise)));
  return ({ exercise }) => {
    const denominator = denominatorForExercise(exercise);
    return denominator !== undefined && !used.has(denominator);
  };
}

/** What speaks for a question, the weightiest first. */
const MERITS = {
  firstOnSkill: 10_000,
  newModelOnSkill: 2_600,
  moreOnSkill: 2_400,
  newModel: 12,
  skillNeedsSupport: 8,
  constructive: 1,
};

function questionScore(taken: readonly Question[], { node, targets, needSupport }: PracticePlan) {
  const takenFor = new Map(node.skills.map((skill) => [skill, taken.filter(({ skills }) => skills.includes(skill))]));
  const knownModels = new Set(taken.map(({ model }) => model));
  return ({ exercise, model, skills }: Question): number => {
    let score = knownModels.has(model) ? 0 : MERITS.newModel;
    for (const skill of skills) {
      const asked = takenFor.get(skill) ?? [];
      if (asked.length < (targets.get(skill) ?? 0)) {
        score += asked.length === 0 ? MERITS.firstOnSkill : MERITS.moreOnSkill;
      }
      if (!asked.some((other) => other.model === model)) score += MERITS.newModelOnSkill;
      if (needSupport.has(skill)) score += MERITS.skillNeedsSupport;
    }
    const isConstructive = exercise.generation?.params.generationMode === 'constructive-practice';
    return node.id === 'fraction-calculation' && isConstructive ? score + MERITS.constructive : score;
  };
}

function levelScore(candidates: readonly Question[], taken: readonly Question[], quota: DifficultyQuota) {
  const levels = new Set(candidates.map(({ level }) => level).filter((level) => level !== undefined));
  const takenPerLevel = new Map([1, 2, 3].map((level) => [level, taken.filter((one) => one.level === level).length]));
  return ({ level }: Question) => editorialDifficultyCurveScore(level, quota, takenPerLevel, levels);
}
