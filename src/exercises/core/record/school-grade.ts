/** The grades of school that the app is for. */
export type SchoolGrade = 2 | 3 | 4 | 5 | 6;

/** "2.º grado", but "3.er grado". */
export function gradeName(grade: SchoolGrade): string {
  return `${grade}.${grade === 3 ? 'er' : 'º'} grado`;
}
