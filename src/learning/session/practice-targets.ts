/** What a practice or an assessment of the lessons covers: one class, one whole lesson or a chapter. */
import type { SchoolGrade } from '@/exercises/core/record/school-grade';
import * as grade4NaturalNumbers from '@/exercises/grade-4/natural-numbers/natural-numbers-ids';
import * as grade4RomanNumerals from '@/exercises/grade-4/roman-numerals/roman-numerals-ids';
import * as grade5DecimalSystem from '@/exercises/grade-5/decimal-numeration/decimal-system-ids';
import * as grade5Equalities from '@/exercises/grade-5/equalities/equalities-ids';
import * as grade6DecimalDivision from '@/exercises/grade-6/decimal-division/decimal-division-ids';
import * as grade6FractionProblems from '@/exercises/grade-6/fraction-problems/fraction-problems-ids';
import * as grade6Fractions from '@/exercises/grade-6/fractions/fractions-ids';
import type { ExerciseSession } from './session-machine';

export type PracticeTarget = Readonly<{ grade: SchoolGrade; chapter: 'main' | 'geometry' }> &
  (
    | Readonly<{ kind: 'class'; epigraphId: string; classId: string }>
    | Readonly<{ kind: 'epigraph'; epigraphId: string }>
    | Readonly<{ kind: 'chapter' }>
  );

/** The lessons that can be practised class by class. All of them belong to the main chapter of their grade. */
const practiceLessons = [
  { grade: 4, ...grade4NaturalNumbers },
  { grade: 4, ...grade4RomanNumerals },
  { grade: 5, ...grade5DecimalSystem },
  { grade: 5, ...grade5Equalities },
  { grade: 6, ...grade6Fractions },
  { grade: 6, ...grade6FractionProblems },
  { grade: 6, ...grade6DecimalDivision },
] as const;

/** Two targets with the same key are the same target. */
export function practiceTargetKey(target: PracticeTarget): string {
  const chapterKey = `${target.grade}/${target.chapter}`;
  switch (target.kind) {
    case 'chapter':
      return chapterKey;
    case 'epigraph':
      return `${chapterKey}/${target.epigraphId}`;
    case 'class':
      return `${chapterKey}/${target.epigraphId}/class/${target.classId}`;
    default:
      return target satisfies never;
  }
}

export function epigraphAssessmentTarget(grade: SchoolGrade, epigraphId: string): PracticeTarget {
  return { kind: 'epigraph', grade, chapter: 'main', epigraphId };
}

/** The target that a session covers; sessions of other kinds have none. */
export function practiceTargetForSession({ config }: ExerciseSession): PracticeTarget | undefined {
  const { kind, grade, activityId, practiceTarget } = config.context;
  if (kind === 'epigraph-assessment') {
    const suffix = '/assessment';
    return activityId.endsWith(suffix)
      ? epigraphAssessmentTarget(grade, activityId.slice(0, -suffix.length))
      : undefined;
  }
  if (kind !== 'practice') return undefined;
  return practiceTarget ?? targetNamed(grade, activityId.replace(/^practice:/, '').replace(/:\d{4}-\d{2}-\d{2}$/, ''));
}

/** Older practices name their lesson or class in the activity id alone. */
function targetNamed(grade: SchoolGrade, name: string): PracticeTarget | undefined {
  for (const { epigraphId, classDefinitions } of practiceLessons.filter((lesson) => lesson.grade === grade)) {
    if (name === epigraphId) return epigraphAssessmentTarget(grade, epigraphId);
    const practised = classDefinitions.find(({ id }) => name === `${epigraphId}/class/${id}`);
    if (practised) return { kind: 'class', grade, chapter: 'main', epigraphId, classId: practised.id };
  }
  return undefined;
}
