/** What the keys of the notebook write. */
import { decimalInputDraft } from '@/exercises/core/numbers/exact-decimal';

export const ERASE = '⌫';

export const keyRows = [
  ['1', '2', '3'],
  ['4', '5', '6'],
  ['7', '8', '9'],
  [',', '0', ERASE],
] as const;

export type NotebookKey = (typeof keyRows)[number][number];

/** The answer after a key; nothing when the key is refused. */
export function typedAnswer(answer = '', key: NotebookKey): string | undefined {
  return decimalInputDraft(key === ERASE ? answer.slice(0, -1) : answer + key);
}
