/** Ids of the lesson on equations in grade 6. Stored progress and help links hang on them. */
export const epigraphId = 'math-6-ecuaciones/procedimientos-de-resolucion';
export const classId = 'equations';

export const equationSkills = {
  solutions: 'math.grade6.equation-solutions',
  solve: 'math.grade6.solve-equations',
  multiStep: 'math.grade6.multi-step-equations',
  inequalities: 'math.grade6.natural-inequalities',
} as const;
