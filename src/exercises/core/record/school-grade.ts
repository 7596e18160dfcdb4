/** The grades of school that the app is for. */
export type SchoolGrade = 2 | 3 | 4 | 5 | 6;
