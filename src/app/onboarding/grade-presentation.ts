/** The name and colours of each school grade. */
import type { SchoolGrade } from '@/exercises/core/record/school-grade';
import { grades } from '@/learning/path/learning-path';

export type GradePresentation = Readonly<{
  name: string;
  /** Of its badge. */
  background: string;
  /** Of the number on the badge. */
  foreground: string;
  border: string;
}>;

export const gradePresentation: Readonly<Record<SchoolGrade, GradePresentation>> = {
  2: { name: 'Segundo grado', background: '#E4F4FF', foreground: '#2687C8', border: '#B9DFF5' },
  3: { name: 'Tercer grado', background: '#E6F8EA', foreground: '#249A54', border: '#BCE7C8' },
  4: { name: 'Cuarto grado', background: '#FFF4D6', foreground: '#C88700', border: '#FFE7AA' },
  5: { name: 'Quinto grado', background: '#FCE8F3', foreground: '#C83E86', border: '#F8D3E8' },
  6: { name: 'Sexto grado', background: '#EEE8FF', foreground: '#6745C2', border: '#D9C8FF' },
};

/** Lists colour their numbered badges with these grades in turn. */
export const gradeColorCycle = grades;
