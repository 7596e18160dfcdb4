/** Ids of the lesson on fractions in grade 5. Stored progress and help links hang on them. */
export const epigraphId = 'math-5-fracciones/fracciones-numericas';
export const classId = 'fractions';

export const fractionSkills = {
  mixed: 'math.grade5.fractions-mixed',
  equivalent: 'math.grade5.fractions-equivalent',
  compare: 'math.grade5.fractions-compare',
  operations: 'math.grade5.fractions-add-subtract',
  multiply: 'math.grade5.fractions-multiply-divide',
  problems: 'math.grade5.fraction-problems',
} as const;
