/** Ids of the lesson on equation word problems in grade 6. Stored progress and help links hang on them. */
export const epigraphId = 'math-6-ecuaciones/problemas-mediante-ecuaciones';
export const classId = 'equation-problems';

export const problemSkills = {
  language: 'math.grade6.algebraic-language',
  problems: 'math.grade6.equation-problems',
} as const;
