/** Measures every figure of this folder. */
import { readdirSync } from 'node:fs';
import { expect, test } from 'vitest';

export interface Figure {
  name: string;
  /** How many times as long as the baseline of the same run. */
  ratio: number;
  /** The ratio that still feels quick to a child. */
  most: number;
}

const files = readdirSync(import.meta.dirname).filter((file) => file.endsWith('.figure.ts'));

for (const file of files) {
  test(file, async ({ task }) => {
    const { figure }: { figure: () => Promise<Figure> } = await import(`./${file}`);
    const { name, ratio, most } = await figure();
    Object.assign(task.meta, { name, ratio, most });
    expect(ratio).toBeLessThanOrEqual(most);
  });
}
