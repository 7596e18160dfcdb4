/** One example of every kind of question that the stops of a grade ask, and the page that explains each. */
import { decimalHelpId } from '@/exercises/core/checks/decimal-help-concepts';
import type { Exercise } from '@/exercises/core/record/exercise';
import { allLearningPathNodesForGrade, type LearningPathNode } from '@/learning/path/learning-path';
import { pedagogicalModelId, practiceReviewExamplesForNode } from '@/learning/practice/node-selection';
import { learningContentById } from '@/lessons/learning-content';

/**
 * `id` is unique across the catalogue and serves as list key and activity name; `modelId` repeats
 * wherever several stops ask the same kind of question.
 */
export interface ReviewExample {
  readonly id: string;
  readonly kind: 'practice';
  readonly modelId: string;
  readonly exercise: Exercise;
}

export interface ReviewCatalogEntry {
  readonly node: LearningPathNode;
  readonly practiceExamples: readonly ReviewExample[];
}

/**
 * Lives as long as the module and has no way to be emptied. Callers get the stored array itself,
 * which is why the types are readonly.
 */
const catalogs = new Map<number, readonly ReviewCatalogEntry[]>();

/** Built when a grade is first asked for, and kept. Stops without a lesson are left out. */
export function exerciseReviewCatalogForGrade(grade: number): readonly ReviewCatalogEntry[] {
  // `??` goes on to build only when nothing is stored, so a grade with an empty catalogue is not
  // built again. On a hit, the `set` below stores the same array once more, which changes nothing.
  const catalog =
    catalogs.get(grade) ??
    allLearningPathNodesForGrade(grade)
      .filter(({ epigraphId }) => learningContentById(grade, epigraphId))
      .map((node) => ({ node, practiceExamples: examplesOf(node) }));
  catalogs.set(grade, catalog);
  return catalog;
}

/**
 * The first exercise of each model wins and later ones are skipped. For models A, B, A the result
 * is the first and the second exercise, in that order, because a Map keeps the order of insertion.
 */
function examplesOf(node: LearningPathNode): ReviewExample[] {
  const byModel = new Map<string, ReviewExample>();
  for (const exercise of practiceReviewExamplesForNode(node)) {
    const modelId = pedagogicalModelId(exercise);
    if (byModel.has(modelId)) continue;
    byModel.set(modelId, { id: `${node.id}/practice/${modelId}`, kind: 'practice', modelId, exercise });
  }
  return [...byModel.values()];
}

export interface CatalogGroup {
  readonly title: string;
  readonly nodes: readonly ReviewCatalogEntry[];
}

/** Blocks with one title become one group, which stands where the first of them stood. */
export function groupNodesByBlock(entries: readonly ReviewCatalogEntry[]): CatalogGroup[] {
  // A Set keeps the first appearance of each title. Entries titled A, B, A give the groups A and
  // B, with the first and third entries in A, in their old order.
  const titles = [...new Set(entries.map(({ node }) => node.blockTitle))];
  return titles.map((title) => ({ title, nodes: entries.filter(({ node }) => node.blockTitle === title) }));
}

// What explains an example

export type ExplanationTarget =
  | { readonly kind: 'lesson-step'; readonly epigraphId: string; readonly stepId: string }
  | { readonly kind: 'help-screen'; readonly epigraphId: string; readonly helpId: string }
  | { readonly kind: 'decimal-concept'; readonly stepId: string };

/** Its own help screen, concept or step; without any of them, the first page of the lesson of its stop. */
export function explanationForExample(
  { help }: Exercise,
  grade: number,
  epigraphId?: string,
): ExplanationTarget | undefined {
  // The most specific help comes first. Missing links are passed on as undefined, and the lookup
  // answers undefined for them.
  const screen = helpScreenTarget(grade, help?.screen?.epigraphId, help?.screen?.helpId);
  if (screen) return screen;
  const { explanation } = help ?? {};
  // Must come before the step lookup: this id marks the table of decimal concepts, so the target
  // needs no lesson and carries the step id alone.
  if (explanation?.epigraphId === decimalHelpId) return { kind: 'decimal-concept', stepId: explanation.stepId };
  const step = explanationStepTarget(grade, explanation?.epigraphId, explanation?.stepId);
  // Without a lesson to fall back on, the undefined `step` is itself the answer.
  if (step || epigraphId === undefined) return step;
  // Steps of other types are passed over, even when they stand at the start of the lesson. If the
  // lesson or such a step is missing, the result is undefined.
  const first = learningContentById(grade, epigraphId)?.steps.find(({ type }) => type === 'explanation');
  return first && { kind: 'lesson-step', epigraphId, stepId: first.id };
}

export function helpScreenTarget(
  grade: number,
  epigraphId: string | undefined,
  helpId: string | undefined,
): ExplanationTarget | undefined {
  if (epigraphId === undefined || helpId === undefined) return undefined;
  const screens = learningContentById(grade, epigraphId)?.helpScreens ?? {};
  // Asks for own keys only. With `in` or a plain lookup, an id such as 'constructor' would be
  // found on Object.prototype and become a target without a page.
  return Object.hasOwn(screens, helpId) ? { kind: 'help-screen', epigraphId, helpId } : undefined;
}

export function explanationStepTarget(
  grade: number,
  epigraphId: string | undefined,
  stepId: string | undefined,
): ExplanationTarget | undefined {
  if (epigraphId === undefined || stepId === undefined) return undefined;
  const steps = learningContentById(grade, epigraphId)?.steps ?? [];
  // The id alone is not enough: a step that asks a question can carry it too, and it has no
  // explanation to show. Such a link then falls back to the first page.
  const explains = steps.some(({ id, type }) => id === stepId && type === 'explanation');
  return explains ? { kind: 'lesson-step', epigraphId, stepId } : undefined;
}
