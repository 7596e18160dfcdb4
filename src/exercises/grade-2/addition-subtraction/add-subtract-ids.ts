/** Ids of the lesson on adding and subtracting to 100 in grade 2. Stored progress and help links hang on them. */
export const epigraphId = 'math-2-adicion-sustraccion-hasta-100/adicion-y-sustraccion';
export const classId = 'add-subtract';

export const addSubtractSkills = {
  makeTen: 'math.grade2.make-ten',
  numbers: 'math.grade2.numbers-to-100',
  noCross: 'math.grade2.add-subtract-no-crossing',
  crossAdd: 'math.grade2.add-crossing-ten',
  crossSubtract: 'math.grade2.subtract-crossing-ten',
  twoDigit: 'math.grade2.two-digit-crossing',
  problems: 'math.grade2.add-subtract-problems',
} as const;
