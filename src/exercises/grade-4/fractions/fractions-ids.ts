/** Ids of the lesson on fractions in grade 4. Stored progress and help links hang on them. */
export const epigraphId = 'math-4-fracciones/fracciones-numericas';
export const classId = 'fractions';

export const fractionSkills = {
  meaning: 'math.grade4.fraction-meaning',
  problems: 'math.grade4.fraction-problems',
  improper: 'math.grade4.proper-improper',
  compare: 'math.grade4.fraction-comparison',
} as const;
