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

const names = readdirSync(import.meta.dirname).flatMap((file) => file.match(/^(.+)\.figure\.ts$/)?.[1] ?? []);

for (const name of names) {
  test(name, async ({ task }) => {
    const { figure }: { figure: () => Promise<Figure> } = await import(`./${name}.figure.ts`);
    const { ratio, most, ...told } = await figure();
    Object.assign(task.meta, { ratio, most, ...told });
    expect(ratio).toBeLessThanOrEqual(most);
  });
}
