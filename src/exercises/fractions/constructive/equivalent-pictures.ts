/** Pairs of pictures that show one quantity in two partitions, chosen so that a child sees it at a glance. */

export interface EquivalentVisualConfiguration {
  id: string;
  kind: 'circle' | 'rectangle' | 'square';
  /** How many parts the two pictures have. */
  left: number;
  right: number;
  /** How many parts of the left picture may be coloured. */
  numerators: readonly number[];
}

export const equivalentVisualConfigurations: readonly EquivalentVisualConfiguration[] = [
  { id: 'circle-2-4', kind: 'circle', left: 2, right: 4, numerators: [1] },
  { id: 'circle-3-6', kind: 'circle', left: 3, right: 6, numerators: [1, 2] },
  { id: 'rectangle-2-8', kind: 'rectangle', left: 2, right: 8, numerators: [1] },
  { id: 'rectangle-3-6', kind: 'rectangle', left: 3, right: 6, numerators: [1, 2] },
  { id: 'rectangle-4-8', kind: 'rectangle', left: 4, right: 8, numerators: [1, 2, 3] },
  { id: 'rectangle-6-2', kind: 'rectangle', left: 6, right: 2, numerators: [3] },
  { id: 'square-4-16', kind: 'square', left: 4, right: 16, numerators: [2] },
];
