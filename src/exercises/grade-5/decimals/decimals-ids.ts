/** Ids of the lesson on decimal expressions in grade 5. Stored progress and help links hang on them. */
export const epigraphId = 'math-5-fracciones/expresiones-decimales';
export const classId = 'decimals';

export const decimalSkills = {
  fractions: 'math.grade5.decimal-fractions',
  compare: 'math.grade5.decimal-compare',
  addSubtract: 'math.grade5.decimal-add-subtract',
  multiply: 'math.grade5.decimal-multiply',
} as const;
