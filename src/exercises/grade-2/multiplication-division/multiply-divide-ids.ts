/** Ids of the lesson on multiplying, dividing and measuring in grade 2. Stored progress and help links hang on them. */
export const epigraphId = 'math-2-multiplicacion-division-hasta-100/multiplicacion-y-division';
export const classId = 'multiply-divide';

export const multiplyDivideSkills = {
  groups: 'math.grade2.equal-groups',
  tables2and10: 'math.grade2.tables-2-10',
  tables3to5: 'math.grade2.tables-3-4-5',
  tables0to7: 'math.grade2.tables-0-1-6-7',
  tables8and9: 'math.grade2.tables-8-9',
  order: 'math.grade2.operation-order',
  problems: 'math.grade2.multiply-divide-problems',
  length: 'math.grade2.length',
  clock: 'math.grade2.clock',
  calendar: 'math.grade2.calendar',
} as const;
