/** The learning path of grade 6. Goals are spoken, so they write calculations in words. */

import { epigraphId as decimalDivisionLesson } from '@/exercises/grade-6/decimal-division/decimal-division-ids';
import { epigraphId as equationProblemsLesson } from '@/exercises/grade-6/equation-problems/equation-problems-ids';
import { epigraphId as equationsLesson } from '@/exercises/grade-6/equation-procedures/equations-ids';
import { epigraphId as fractionProblemsLesson } from '@/exercises/grade-6/fraction-problems/fraction-problems-ids';
import { epigraphId as fractionsLesson } from '@/exercises/grade-6/fractions/fractions-ids';
import { epigraphId as naturalNumbersLesson } from '@/exercises/grade-6/natural-numbers/naturals-ids';
import type { LearningPath } from './learning-path';

/**
 * Units refer to blocks by id, so a new block needs its id in a unit's blockIds as well; today
 * each block stands in exactly one unit, in the same order as in blocks. Ids must stay stable,
 * because stored progress is keyed by node id. Several nodes share a practiceSource: the fraction
 * nodes differ in their skills, and the two equation nodes also in their practiceClassIds. The
 * three blocks without an epigraphId are about fractions, the lesson that the path itself names.
 * The suffix in "grade-6-equation-problems-block" keeps the block's id apart from that of its
 * node.
 */
export const fractionLearningPath: LearningPath = {
  id: 'math-6-fractions-path',
  grade: 6,
  title: 'Fracciones y números fraccionarios',
  epigraphId: fractionsLesson,
  units: [
    {
      id: 'grade-6-unit-1',
      title: 'Los números fraccionarios',
      blockIds: [
        'grade-6-naturals',
        'understand',
        'represent-compare',
        'calculate',
        'fraction-problems',
        'division-of-decimals',
      ],
    },
    {
      id: 'grade-6-unit-2',
      title: 'Ecuaciones',
      blockIds: ['grade-6-equations', 'grade-6-equation-problems-block'],
    },
  ],
  blocks: [
    {
      id: 'grade-6-naturals',
      title: 'Los números naturales',
      sectionTitle: 'Números naturales',
      epigraphId: naturalNumbersLesson,
      nodes: [
        {
          id: 'grade-6-natural-numbers',
          title: 'Representar los números naturales',
          goal: 'Lee años en números romanos, usa potencias de diez, busca números en la recta y completa secuencias.',
          icon: 'numbers',
          skills: [
            'math.grade6.roman-numerals',
            'math.grade6.powers-of-ten',
            'math.grade6.natural-number-line',
            'math.grade6.natural-sequences',
          ],
          practiceSource: 'grade6-naturals',
          practiceClassIds: ['roman', 'powers', 'numberLine', 'sequences'],
          practiceQuestions: 8,
        },
      ],
    },
    {
      id: 'understand',
      title: 'Comprender las fracciones',
      sectionTitle: 'Fracciones',
      nodes: [
        {
          id: 'parts-of-a-whole',
          title: 'Partes de un todo',
          goal: 'Colorea partes de una figura, di qué fracción forman y encuéntrala en la recta.',
          icon: 'parts',
          skills: ['math.fractions.part-whole', 'math.fractions.number-line'],
          practiceSource: 'grade6-fractions',
          practiceQuestions: 6,
        },
        {
          id: 'same-value',
          title: 'Mismo valor, forma más sencilla',
          goal: 'Encuentra fracciones que valen lo mismo y busca la más sencilla, como un medio en lugar de cuatro octavos.',
          icon: 'equivalent',
          skills: [
            'math.fractions.equivalence',
            'math.fractions.expansion',
            'math.fractions.common-divisor',
            'math.fractions.simplification',
          ],
          practiceSource: 'grade6-fractions',
          practiceQuestions: 8,
        },
      ],
    },
    {
      id: 'represent-compare',
      title: 'Representar y comparar',
      sectionTitle: 'Fracciones',
      nodes: [
        {
          id: 'more-than-one',
          title: 'Más de un entero',
          goal: 'Reconoce las fracciones que pasan de un entero y conviértelas en números mixtos.',
          icon: 'mixed',
          skills: [
            'math.fractions.proper-improper',
            'math.fractions.mixed-number-meaning',
            'math.fractions.improper-to-mixed',
          ],
          practiceSource: 'grade6-fractions',
          practiceQuestions: 6,
        },
        {
          id: 'which-is-greater',
          title: '¿Cuál es mayor?',
          goal: 'Compara dos fracciones y di cuál es mayor, aunque tengan denominadores diferentes.',
          icon: 'compare',
          skills: ['math.fractions.compare-basic', 'math.fractions.compare-cross-products'],
          practiceSource: 'grade6-fractions',
          practiceQuestions: 6,
        },
      ],
    },
    {
      id: 'calculate',
      title: 'Calcular',
      sectionTitle: 'Fracciones',
      nodes: [
        {
          id: 'fraction-calculation',
          title: 'Sumar y restar fracciones',
          goal: 'Suma y resta fracciones; si los denominadores son diferentes, busca primero uno común.',
          icon: 'combine',
          skills: [
            'math.fractions.add-like-denominators',
            'math.fractions.subtract-like-denominators',
            'math.fractions.common-denominator',
            'math.fractions.add-unlike-denominators',
            'math.fractions.subtract-unlike-denominators',
          ],
          practiceSource: 'grade6-fractions',
          practiceQuestions: 8,
        },
      ],
    },
    {
      id: 'fraction-problems',
      title: 'La parte, la fracción y el total',
      sectionTitle: 'Problemas con fracciones',
      epigraphId: fractionProblemsLesson,
      nodes: [
        {
          id: 'fraction-word-problems',
          title: 'Problemas con fracciones',
          goal: 'Resuelve historias en las que falta la parte, la fracción o el total.',
          icon: 'word-problem',
          skills: ['math.fractions.part-of-quantity', 'math.fractions.part-as-fraction', 'math.fractions.find-total'],
          practiceSource: 'fraction-problems',
          practiceQuestions: 6,
        },
      ],
    },
    {
      id: 'division-of-decimals',
      title: 'Entender y representar decimales',
      sectionTitle: 'Decimales',
      epigraphId: decimalDivisionLesson,
      nodes: [
        {
          id: 'decimal-division',
          title: 'Entender y representar decimales',
          goal: 'Escribe fracciones como números con coma, ubícalos en la recta y di qué lugar ocupa cada cifra.',
          icon: 'place-value',
          skills: [
            'math.grade6.decimal-fraction-notation',
            'math.grade6.decimal-place-value',
            'math.grade6.decimal-represent-compare',
          ],
          practiceSource: 'decimal-understanding',
          practiceQuestions: 6,
        },
        {
          id: 'decimal-division-calculation',
          title: 'Dividir con decimales',
          goal: 'Divide números con coma y aprende a cambiar la división por otra más fácil que da lo mismo.',
          icon: 'decimal-division',
          skills: [
            'math.decimal-divided-by-natural',
            'math.decimal-division-transformation',
            'math.decimal-divided-by-decimal',
          ],
          practiceSource: 'decimal-division',
          practiceQuestions: 6,
        },
        {
          id: 'decimal-quotient-interpretation',
          title: 'Interpretar cocientes y aplicarlos',
          goal: 'Convierte fracciones en números con coma, descubre si sus cifras se repiten y resuelve historias.',
          icon: 'decimal-division',
          skills: ['math.fraction-decimal-equivalence', 'math.decimal-period', 'math.decimal-divided-by-decimal'],
          practiceSource: 'decimal-interpretation',
          practiceQuestions: 6,
        },
      ],
    },
    {
      id: 'grade-6-equations',
      title: 'Ecuaciones',
      sectionTitle: 'Ecuaciones',
      epigraphId: equationsLesson,
      nodes: [
        {
          id: 'grade-6-equations-and-solutions',
          title: 'Ecuaciones y sus soluciones',
          goal: 'Encuentra el valor de x que cumple una ecuación y comprueba que la igualdad es verdadera.',
          icon: 'sequence',
          skills: ['math.grade6.equation-solutions', 'math.grade6.solve-equations'],
          practiceSource: 'grade6-equations',
          practiceClassIds: ['solutions', 'solve'],
          practiceQuestions: 8,
        },
        {
          id: 'grade-6-equations-and-inequalities',
          title: 'Resolver ecuaciones e inecuaciones',
          goal: 'Resuelve ecuaciones de varios pasos y encuentra los números naturales que cumplen una inecuación.',
          icon: 'sequence',
          skills: ['math.grade6.multi-step-equations', 'math.grade6.natural-inequalities'],
          practiceSource: 'grade6-equations',
          practiceClassIds: ['multiStep', 'inequalities'],
          practiceQuestions: 8,
        },
      ],
    },
    {
      id: 'grade-6-equation-problems-block',
      title: 'Problemas con ecuaciones',
      sectionTitle: 'Ecuaciones',
      epigraphId: equationProblemsLesson,
      nodes: [
        {
          id: 'grade-6-equation-problems',
          title: 'Problemas con ecuaciones',
          goal: 'Convierte una historia en una ecuación, resuélvela y responde la pregunta.',
          icon: 'word-problem',
          skills: ['math.grade6.algebraic-language', 'math.grade6.equation-problems'],
          practiceSource: 'grade6-equation-problems',
          practiceClassIds: ['language', 'problems'],
          practiceQuestions: 8,
        },
      ],
    },
  ],
};
