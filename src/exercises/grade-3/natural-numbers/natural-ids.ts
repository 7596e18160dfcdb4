/** Ids of the lesson on natural numbers to 10 000 in grade 3. Stored progress and help links hang on them. */
export const epigraphId = 'math-3-numeros-naturales-hasta-10000/numeros-naturales';
export const classId = 'natural-numbers';

export const naturalSkills = {
  count: 'math.grade3.count-multiples',
  places: 'math.grade3.place-value',
  order: 'math.grade3.order-compare',
  patterns: 'math.grade3.patterns',
  rounding: 'math.grade3.rounding',
  zeros: 'math.grade3.add-subtract-multiples',
  times10: 'math.grade3.times-ten-hundred',
  length: 'math.grade3.length',
  money: 'math.grade3.money',
  data: 'math.grade3.data',
  twoQuestions: 'math.grade3.two-question-problems',
} as const;
