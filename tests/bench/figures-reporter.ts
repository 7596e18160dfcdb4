/** Prints one line for each figure, and the error of one that could not be measured. */
import type { Reporter, TestCase } from 'vitest/node';

export default class FiguresReporter implements Reporter {
  onTestCaseResult(test: TestCase) {
    const result = test.result();
    if (result.state === 'skipped') return;
    const { name = test.name, ratio, most } = test.meta() as { name?: string; ratio?: number; most?: number };
    const verdict = result.state === 'passed' ? 'holds ' : 'FAILED';
    console.log(`${verdict}  ${name}: ${ratio?.toFixed(2) ?? 'not measured'} (at most ${most ?? '?'})`);
    if (ratio === undefined) for (const error of result.errors ?? []) console.log(error.stack ?? error.message);
  }
}
