/** Measures every figure of this folder. */
import { expect, test } from 'vitest';

export interface Figure {
  name: string;
  /** How many times as long as the baseline of the same run. */
  ratio: number;
  /** The ratio that still feels quick to a child. */
  most: number;
}

const modules = import.meta.glob<{ figure: () => Promise<Figure> }>('./*.figure.ts');

for (const [file, load] of Object.entries(modules)) {
  test(file.replace('./', '').replace('.figure.ts', '').replaceAll('-', ' '), async ({ task }) => {
    const { figure } = await load();
    const { ratio, most } = await figure();
    Object.assign(task.meta, { ratio, most });
    expect(ratio).toBeLessThanOrEqual(most);
  });
}
