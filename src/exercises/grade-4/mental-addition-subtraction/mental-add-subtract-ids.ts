/** Ids of the lesson on mental addition and subtraction in grade 4. Stored progress and help links hang on them. */
export const epigraphId = 'math-4-calculo-mental/sumar-y-restar';
export const classId = 'mental-add-subtract';
export const skillId = 'math.grade4.mental-add-subtract';
/** Of the word problems, which the same lesson explains. */
export const problemSkillId = 'math.grade4.add-subtract-problems';
