/** Which topics the notebook has, and to which chapter of a grade each belongs. */
import type { SchoolGrade } from '@/exercises/core/record/school-grade';
import { decimalOperationsTopic } from './decimal-operations-topic';
import type { NotebookTopic } from './notebook-sheet';

export const topicsByGrade: Readonly<
  Partial<Record<SchoolGrade, readonly { readonly chapter: number; readonly topic: NotebookTopic }[]>>
> = {
  6: [{ chapter: 1, topic: decimalOperationsTopic }],
};

/** Whatever grade the learner explores. */
export function notebookTopic(id: string): NotebookTopic | undefined {
  return Object.values(topicsByGrade)
    .flat()
    .find(({ topic }) => topic.id === id)?.topic;
}
