/** Calendar days as the learner lives them: in the phone's own time zone. */

/** The local day of a time, as YYYY-MM-DD. */
export function localDayKey(time: number): string {
  const date = new Date(time);
  const twoDigits = (value: number) => String(value).padStart(2, '0');
  return `${String(date.getFullYear()).padStart(4, '0')}-${twoDigits(date.getMonth() + 1)}-${twoDigits(date.getDate())}`;
}
