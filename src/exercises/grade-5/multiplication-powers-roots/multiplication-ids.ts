/** Ids of the lesson on multiplication, powers and roots in grade 5. Stored progress and help links hang on them. */
export const epigraphId = 'math-5-numeros-naturales/multiplicacion-potenciacion-radicacion';
export const classId = 'multiplication';

export const multiplicationSkills = {
  multiply: 'math.grade5.multiplication',
  powers: 'math.grade5.powers',
  roots: 'math.grade5.roots',
} as const;
