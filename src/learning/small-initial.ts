/** For a title in the middle of a sentence. */
export function withSmallInitial(title: string): string {
  return title.charAt(0).toLocaleLowerCase('es') + title.slice(1);
}
