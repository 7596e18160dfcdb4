/** Ids of the lesson on natural numbers in grade 6. Stored progress and help links hang on them. */
export const epigraphId = 'math-6-numeros-naturales/numeros-naturales';
export const classId = 'natural-numbers';

export const naturalSkills = {
  roman: 'math.grade6.roman-numerals',
  powers: 'math.grade6.powers-of-ten',
  numberLine: 'math.grade6.natural-number-line',
  sequences: 'math.grade6.natural-sequences',
} as const;
