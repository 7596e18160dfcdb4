/** Ids of the lesson on dividing natural numbers in grade 5. Stored progress and help links hang on them. */
export const epigraphId = 'math-5-numeros-naturales/division-de-numeros-naturales';
export const classId = 'division';

export const divisionSkills = {
  divide: 'math.grade5.division',
  problems: 'math.grade5.division-problems',
} as const;
