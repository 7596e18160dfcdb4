/** What a figure takes from its runs: one that something else disturbed does not move it. */
export function median(times: readonly number[]): number {
  return [...times].sort((a, b) => a - b)[Math.floor(times.length / 2)]!;
}
