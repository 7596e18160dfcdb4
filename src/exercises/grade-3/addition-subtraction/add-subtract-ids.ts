/** Ids of the lesson on adding and subtracting to 10 000 in grade 3. Stored progress and help links hang on them. */
export const epigraphId = 'math-3-numeros-naturales-hasta-10000/adicion-y-sustraccion';
export const classId = 'add-subtract';

export const addSubtractSkills = {
  tens: 'math.grade3.add-subtract-tens',
  twoDigit: 'math.grade3.add-subtract-two-digit',
  cross: 'math.grade3.add-subtract-crossing',
  mass: 'math.grade3.mass',
} as const;
