/** Days as the learner lives them: by the phone's own clock, which may have been wrong. */

/** The local day of a time, as YYYY-MM-DD. */
export function localDayKey(time: number): string {
  const date = new Date(time);
  const twoDigits = (value: number) => String(value).padStart(2, '0');
  return `${String(date.getFullYear()).padStart(4, '0')}-${twoDigits(date.getMonth() + 1)}-${twoDigits(date.getDate())}`;
}

/** How many days have passed since then. A time that a clock running ahead has noted counts as none, which is long ago. */
export function daysSince(time: number | undefined, now: number): number {
  return time === undefined || time > now ? Number.POSITIVE_INFINITY : (now - time) / 86_400_000;
}
