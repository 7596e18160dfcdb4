/**
 * What a learner's sessions show about each skill: what was answered right at first, alone or with help, and what that
 * says about a node of the path.
 */
import type { Exercise } from '@/exercises/core/record/exercise';
import { pedagogicalExerciseModelId } from '@/exercises/core/record/exercise-model';
import { exerciseRepetitionKey } from '@/exercises/core/record/exercise-repetition-key';
import { allFractionPathNodes, grades, type LearningPathNode } from '../path/learning-path';
import type { ById } from '../path/learning-path-progress';
import type { ExerciseSession } from '../session/session-machine';
import { availableModelsForSkill } from './skill-models';
import { trainsCanonicalSkill } from './skills';

/** The learner's first answer to one question. The same question asked again is still one observation. */
export type SkillObservation = Readonly<{
  signature: string;
  model: string;
  /** The earliest answer to the question, and the answer that counts. */
  firstAt: number;
  at: number;
  correct: boolean;
  /** Answered in a scored session, without help. */
  independent: boolean;
  helpUsed: boolean;
}>;

export type SkillEvidence = Readonly<{
  skillId: string;
  independentAttempts: number;
  correctIndependent: number;
  supportedAttempts: number;
  /** When the learner first ran into trouble with the skill. */
  firstDifficultyAt?: number;
  lastAttemptAt?: number;
  /** When the learner got past that trouble. */
  improvedAt?: number;
  /** Shown alone, often, accurately and on enough kinds of question. */
  demonstrated: boolean;
  needsSupport: boolean;
  models: readonly string[];
  errorModels: readonly Readonly<{ model: string; count: number }>[];
}>;

export type PracticePurpose = 'readiness-check' | 'reinforcement' | 'review' | 'consolidation';

type NodeSkills = Pick<LearningPathNode, 'skills'>;

export const NODE_GOAL_MIN_ATTEMPTS_PER_SKILL = 5;
export const NODE_GOAL_MIN_ACCURACY = 0.8;

export function skillEvidence(sessions: ById<ExerciseSession>, skillId: string): SkillEvidence {
  const observations = observationsFor(sessions).get(skillId);
  const independent = observations.filter((observation) => observation.independent);
  const correctIndependent = independent.filter(({ correct }) => correct).length;
  const models = [...new Set(independent.map(({ model }) => model))];
  const lastAttemptAt = independent.at(-1)?.at;
  return {
    skillId,
    independentAttempts: independent.length,
    correctIndependent,
    supportedAttempts: observations.length - independent.length,
    ...troubleTimes(observations),
    ...(lastAttemptAt === undefined ? {} : { lastAttemptAt }),
    ...skillStanding(sessions, skillId),
    models,
    errorModels: errorModels(observations),
  };
}

/** The part of the evidence that practices go by. */
export type SkillStanding = Pick<SkillEvidence, 'demonstrated' | 'needsSupport'>;

export function skillStanding(sessions: ById<ExerciseSession>, skillId: string): SkillStanding {
  const independent = observationsFor(sessions)
    .get(skillId)
    .filter((observation) => observation.independent);
  const correct = independent.filter((observation) => observation.correct).length;
  const models = new Set(independent.map(({ model }) => model));
  return {
    demonstrated:
      independent.length >= NODE_GOAL_MIN_ATTEMPTS_PER_SKILL &&
      correct / independent.length >= NODE_GOAL_MIN_ACCURACY &&
      models.size >= Math.min(2, availableModelsForSkill(skillId).size),
    needsSupport: skillNeedsSupport(sessions, skillId),
  };
}

/** What the practice of a node is for. */
export function practicePurposeForNode(
  node: NodeSkills,
  sessions: ById<ExerciseSession>,
  runMode: string,
): PracticePurpose {
  if (runMode === 'check') return 'readiness-check';
  const skills = nodeStanding(sessions, node);
  if (skills.some(({ needsSupport }) => needsSupport)) return 'reinforcement';
  return skills.every(({ demonstrated }) => demonstrated) ? 'review' : 'consolidation';
}

export function nodeGoalReached(sessions: ById<ExerciseSession>, node: NodeSkills): boolean {
  return nodeStanding(sessions, node).every(({ demonstrated, needsSupport }) => demonstrated && !needsSupport);
}

export function nodeNeedsSupport(sessions: ById<ExerciseSession>, node: NodeSkills): boolean {
  return node.skills.some((skillId) => skillNeedsSupport(sessions, skillId));
}

export function nodeHasEvidence(sessions: ById<ExerciseSession>, node: NodeSkills): boolean {
  return node.skills.some((skillId) => observationsFor(sessions).get(skillId).length > 0);
}

function nodeStanding(sessions: ById<ExerciseSession>, node: NodeSkills): SkillStanding[] {
  return node.skills.map((skillId) => skillStanding(sessions, skillId));
}

export type LocalDifficultySummaryEntry = Readonly<{
  skillId: string;
  independentAttempts: number;
  correct: number;
  supportedAttempts: number;
  demonstrated: boolean;
  needsSupport: boolean;
  firstDifficultyAt: number | null;
  lastAttemptAt: number | null;
  improvedAt: number | null;
  commonExerciseModels: SkillEvidence['models'];
  commonErrorModels: SkillEvidence['errorModels'];
}>;

/** One entry for each skill of each node, in their order. */
export function buildLocalDifficultySummary(
  sessions: ById<ExerciseSession>,
  nodes: readonly NodeSkills[] = allFractionPathNodes,
): LocalDifficultySummaryEntry[] {
  return nodes
    .flatMap((node) => node.skills.map((skillId) => skillEvidence(sessions, skillId)))
    .map((evidence) => ({
      skillId: evidence.skillId,
      independentAttempts: evidence.independentAttempts,
      correct: evidence.correctIndependent,
      supportedAttempts: evidence.supportedAttempts,
      demonstrated: evidence.demonstrated,
      needsSupport: evidence.needsSupport,
      firstDifficultyAt: evidence.firstDifficultyAt ?? null,
      lastAttemptAt: evidence.lastAttemptAt ?? null,
      improvedAt: evidence.improvedAt ?? null,
      commonExerciseModels: evidence.models,
      commonErrorModels: evidence.errorModels,
    }));
}

// Which skills need support

/** What has been found out so far about a record of sessions. Whoever keeps it with them spares the next start reading them all. */
export type KnownSupport = Readonly<Record<string, boolean>>;
export const NOTHING_KNOWN: KnownSupport = {};

const supportOfRecord = new WeakMap<ById<ExerciseSession>, KnownSupport>();

export function knownSupport(sessions: ById<ExerciseSession>): KnownSupport {
  return supportOfRecord.get(sessions) ?? NOTHING_KNOWN;
}

export function rememberSupport(sessions: ById<ExerciseSession>, known: KnownSupport): void {
  supportOfRecord.set(sessions, known);
}

function skillNeedsSupport(sessions: ById<ExerciseSession>, skillId: string): boolean {
  const known = knownSupport(sessions);
  const needed = known[skillId] ?? isTrouble(observationsFor(sessions).get(skillId).slice(-3));
  if (known[skillId] === undefined) rememberSupport(sessions, { ...known, [skillId]: needed });
  return needed;
}

// Trouble and errors

function isTrouble(answers: readonly SkillObservation[]): boolean {
  return answers.filter(({ correct }) => !correct).length >= 2;
}

/** Trouble begins with two wrong answers out of three, and ends with the second right answer given alone. */
function troubleTimes(
  observations: readonly SkillObservation[],
): Pick<SkillEvidence, 'firstDifficultyAt' | 'improvedAt'> {
  const start = observations.findIndex((_, index) => isTrouble(observations.slice(index, index + 3)));
  const since = start < 0 ? [] : observations.slice(start);
  const firstWrong = since.find(({ correct }) => !correct);
  const recovery = since.filter(({ independent, correct }) => independent && correct)[1];
  return {
    ...(firstWrong && { firstDifficultyAt: firstWrong.firstAt }),
    ...(recovery && { improvedAt: recovery.at }),
  };
}

function errorModels(observations: readonly SkillObservation[]): SkillEvidence['errorModels'] {
  const counts = new Map<string, number>();
  for (const { model, correct } of observations) {
    if (!correct) counts.set(model, (counts.get(model) ?? 0) + 1);
  }
  return [...counts]
    .map(([model, count]) => ({ model, count }))
    .sort((a, b) => b.count - a.count || a.model.localeCompare(b.model));
}

// Observations. A learner has thousands of answers, and naming the question behind one is slow: it happens once for each
// exercise, and only when a skill that it trains is asked about. Records never change, so what was read from one holds
// for as long as it lives.

/** By canonical skill, each list in time order. */
export interface ObservationsBySkill {
  get(skillId: string): readonly SkillObservation[];
}

const observationsOfRecord = new WeakMap<ById<ExerciseSession>, ObservationsBySkill>();

export function observationsFor(sessions: ById<ExerciseSession>): ObservationsBySkill {
  const known = observationsOfRecord.get(sessions);
  if (known) return known;
  const observed = new Map<string, readonly SkillObservation[]>();
  const bySkill = {
    get(skillId: string) {
      const observations = observed.get(skillId) ?? observe(sessions, skillId);
      observed.set(skillId, observations);
      return observations;
    },
  };
  observationsOfRecord.set(sessions, bySkill);
  return bySkill;
}

function observe(sessions: ById<ExerciseSession>, skillId: string): readonly SkillObservation[] {
  const bySignature = new Map<string, SkillObservation>();
  for (const session of Object.values(sessions)) {
    for (const observation of observationsIn(session, skillId)) {
      const kept = bySignature.get(observation.signature);
      bySignature.set(observation.signature, kept ? merged(kept, observation) : observation);
    }
  }
  return [...bySignature.values()].sort((a, b) => a.at - b.at);
}

const observationsOfSession = new WeakMap<ExerciseSession, Map<string, readonly SkillObservation[]>>();

/** What one session shows about a skill. Of all sessions, only the one being played ever changes. */
function observationsIn(session: ExerciseSession, skillId: string): readonly SkillObservation[] {
  const bySkill = observationsOfSession.get(session) ?? new Map<string, readonly SkillObservation[]>();
  observationsOfSession.set(session, bySkill);
  const known = bySkill.get(skillId);
  if (known) return known;
  const { kind, grade } = session.config.context;
  const isPractice = kind !== 'development' && grades.includes(grade);
  const observed = (isPractice ? session.instances : []).flatMap(({ instanceId, exercise }) => {
    const answer = trainsCanonicalSkill(exercise, grade, skillId) && firstAnswer(session, instanceId);
    return answer ? { ...questionAsked(exercise), ...answer } : [];
  });
  bySkill.set(skillId, observed);
  return observed;
}

/** An answer given alone is never replaced by one given with help; otherwise the later answer counts. */
function merged(kept: SkillObservation, next: SkillObservation): SkillObservation {
  const replaces = next.independent === kept.independent ? next.at >= kept.at : next.independent;
  return { ...(replaces ? next : kept), firstAt: Math.min(kept.firstAt, next.firstAt) };
}

function firstAnswer(
  session: ExerciseSession,
  instanceId: string,
): Omit<SkillObservation, 'signature' | 'model'> | undefined {
  const first = session.firstAttempts?.[instanceId];
  const result = session.results[instanceId];
  const correct = first?.correct ?? result?.firstAnswerCorrect;
  const at = first?.submittedAt ?? result?.submittedAt ?? session.completedAt;
  if (correct === undefined || at === undefined) return undefined;
  const helpUsed = first?.helpUsed ?? result?.helpUsed ?? false;
  return { firstAt: at, at, correct, independent: session.config.mode === 'scored' && !helpUsed, helpUsed };
}

type Question = Pick<SkillObservation, 'signature' | 'model'>;
const questions = new WeakMap<Exercise, Question>();

function questionAsked(exercise: Exercise): Question {
  const known = questions.get(exercise);
  if (known) return known;
  const model = pedagogicalExerciseModelId(exercise);
  const signature = exercise.generation ? exerciseRepetitionKey(exercise) : `${model}:${exercise.id}`;
  const question = { signature, model };
  questions.set(exercise, question);
  return question;
}
