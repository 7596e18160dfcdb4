/** Grade 4: multiplying in the head with the properties of multiplication. */
import { classId, epigraphId } from '@/exercises/grade-4/mental-multiplication/mental-multiplication-ids';
import { explainingLesson } from '../epigraph';
import { lessonPage } from '../page/lesson-frame';

/**
 * Describes a lesson as plain data: explainingLesson receives the ids and two maps of pages, and
 * lessonPage turns a title, an intro and a list of examples into one of those pages. Nothing is
 * calculated, so an expression and its note have to be changed together. The tens page even splits
 * one sum over two examples: 134 · 2 = 268 ends the first, and 268 · 10 = 2 680 starts from it. In
 * the examples with bracketed set, square brackets enclose the part that bracketLegend names, such
 * as [6 · 4] in 60 + 24 = 84. A \n in a text starts a new line.
 */
export const epigraph = explainingLesson({
  id: epigraphId,
  classId,
  title: 'Multiplicar mentalmente',
  pages: {
    'mult-properties': lessonPage({
      title: 'Propiedades de la multiplicación',
      intro: 'Hacen más fácil multiplicar. Mira qué cambia en cada igualdad.',
      examples: [
        {
          label: 'Conmutativa',
          expression: '3 · 10 = 10 · 3',
          note: 'Cambia el orden de los factores.\nEl producto es el mismo.',
        },
        {
          label: 'Asociativa',
          expression: '(3 · 5) · 2 = 3 · (5 · 2)',
          note: 'Cambian los factores que agrupas.\nEl producto es el mismo: 30.',
        },
        {
          label: 'Distributiva',
          expression: '3 · (4 + 2) = 3 · 4 + 3 · 2',
          note: 'Multiplicas cada sumando y después sumas: 12 + 6 = 18.\nTambién sirve con una resta.',
        },
      ],
    }),
    'mult-grouping': lessonPage({
      title: 'Agrupamos factores',
      intro: 'Multiplica primero dos factores que den un número redondo, como 10, 20 o 100.',
      examples: [
        {
          label: 'Ejemplo',
          expression: '25 · 7 · 4 = 7 · (25 · 4)',
          note: 'Primero 25 · 4 = 100.\nDespués 7 · 100 = 700.',
        },
      ],
    }),
    'mult-tens': lessonPage({
      title: 'Multiplicamos por un múltiplo de 10',
      intro: 'Escribe el múltiplo de 10 como un producto: 20 = 2 · 10.',
      examples: [
        {
          label: 'Multiplicamos por las decenas',
          expression: '134 · 20 = (134 · 2) · 10',
          note: 'Primero 134 · 2 = 268.',
        },
        {
          label: 'Agregamos un cero',
          expression: '268 · 10 = 2 680',
          note: 'Para multiplicar por 10, agrega un cero al final.',
        },
      ],
    }),
    'mult-distributive': lessonPage({
      title: 'Descomponemos un factor',
      intro: 'Escribe un factor como una suma o una resta fácil. Multiplica cada parte y junta los resultados.',
      examples: [
        {
          label: 'Con una suma',
          expression: '6 · 14 = 6 · 10 + [6 · 4]\n= 60 + 24 = 84',
          bracketed: true,
          note: '14 es 10 + 4.\nSumas 6 · 4 = 24, no 4.',
        },
        {
          label: 'Con una resta',
          expression: '7 · 29 = 7 · 30 − [7 · 1]\n= 210 − 7 = 203',
          bracketed: true,
          note: '29 es 30 − 1.\nRestas 7 · 1 = 7, no 1.',
        },
      ],
      bracketLegend: 'Lo que sumamos o restamos',
    }),
    'mult-order': lessonPage({
      title: '¿Qué calculamos primero?',
      intro: 'Primero lo que está entre paréntesis. Después las multiplicaciones. Al final, las sumas y las restas.',
      examples: [
        { label: 'Sin paréntesis', expression: '3 + 4 · 5 = 3 + 20 = 23', note: 'Primero 4 · 5 = 20.' },
        { label: 'Con paréntesis', expression: '(3 + 4) · 5 = 7 · 5 = 35', note: 'Primero 3 + 4 = 7.' },
      ],
    }),
  },
  helpPages: {
    'mult-story': lessonPage({
      title: 'Grupos iguales',
      intro: 'Cuando varios grupos tienen la misma cantidad, multiplica.',
      examples: [
        {
          label: 'Grupos iguales',
          expression: '4 · 20 = 80',
          note: 'Hay 4 bolsas de 20 caramelos.\nPiensa 4 · 2 = 8 y agrega el cero.',
        },
        {
          label: 'Algo más',
          expression: '4 · 20 + 5 = 85',
          note: 'Hay también 5 caramelos sueltos.\nSúmalos después de multiplicar.',
        },
      ],
    }),
  },
});
