/** Ids of the lesson on mental multiplication in grade 4. Stored progress and help links hang on them. */
export const epigraphId = 'math-4-calculo-mental/multiplicar';
export const classId = 'mental-multiplication';
export const skillId = 'math.grade4.mental-multiplication';
