/** Ids of the lesson on mental division in grade 4. Stored progress and help links hang on them. */
export const epigraphId = 'math-4-calculo-mental/dividir';
export const classId = 'mental-division';

export const divisionSkills = {
  basics: 'math.grade4.division-basics',
  divisibility: 'math.grade4.divisibility',
  zeros: 'math.grade4.divide-powers-of-ten',
  average: 'math.grade4.average',
} as const;
