/** Grade 6: what solves an equation, how to find it step by step, and inequalities in the natural numbers. */
import { classId, epigraphId } from '@/exercises/grade-6/equation-procedures/equations-ids';
import { explainingLesson } from '../epigraph';
import { lessonPage } from '../page/lesson-frame';

/**
 * Leads from testing a number in an equation, through solution sets, one-step and two-step
 * equations, to x on both sides, equivalent equations and inequalities. The worked lines are fixed
 * strings, so a changed number must be carried through expression, note and check: 7x + 3 = 2x +
 * 33 gives 5x = 30, x = 6, and both sides come to 45. The comma is the decimal sign (12,3 − 6,7 =
 * 5,6), which is why sets separate their members with semicolons. Sets hold natural numbers from
 * 0, so 13x = 90 has an empty one: 13 · 6 = 78 and 13 · 7 = 91.
 */
export const epigraph = explainingLesson({
  id: epigraphId,
  classId,
  title: 'Procedimientos de resolución de ecuaciones',
  classTitle: 'Ecuaciones',
  pages: {
    // Solutions
    'eq6-solution': lessonPage({
      title: '¿Es solución?',
      intro: 'Escribe el número en el lugar de la x y calcula. Si la igualdad se cumple, ese número es solución.',
      examples: [
        {
          label: 'Probamos el 13',
          expression: '3x + 35 = 74\n3 · 13 + 35 = 74 ✓',
          note: '3x significa 3 · x.\nSe cumple: el 13 es solución.',
        },
        {
          label: 'Probamos el 14',
          expression: '3x + 35 = 74\n3 · 14 + 35 = 77 ✗',
          note: 'Da 77 y no 74.\nEl 14 no es solución.',
        },
      ],
    }),
    'eq6-set': lessonPage({
      title: 'El conjunto solución',
      intro:
        'x ∈ ℕ quiere decir que la x es un número natural: 0, 1, 2, 3…\nS reúne las soluciones. Si ningún natural sirve, S = Ø, el conjunto vacío.',
      examples: [
        { label: 'Sirve un número', expression: '13x = 91\nS = {7}', note: 'Porque 13 · 7 = 91.' },
        {
          label: 'No sirve ninguno',
          expression: '13x = 90\nS = Ø',
          note: '90 : 13 no da un número natural.',
        },
        {
          label: 'Sirve el 0',
          expression: 'x + 45 = 45\nS = {0}',
          note: 'Porque 0 + 45 = 45. Hay una solución.\nPor eso no es el conjunto vacío.',
        },
      ],
    }),

    // One step
    'eq6-solve': lessonPage({
      title: 'Dejamos sola la x',
      intro:
        'La operación contraria deshace la que acompaña a la x. Al final, escribe tu número en el lugar de la x y comprueba.',
      examples: [
        {
          label: 'Falta un sumando',
          expression: 'x + 140 = 365\nx = 365 − 140 = 225',
          note: 'La resta deshace la suma.\nComprueba: 225 + 140 = 365.',
        },
        {
          label: 'Falta el minuendo',
          expression: 'x − 240 = 160\nx = 160 + 240 = 400',
          note: 'La suma deshace la resta.',
        },
        {
          label: 'Falta un factor',
          expression: '15x = 90\nx = 90 : 15 = 6',
          note: '15x significa 15 · x.\nLa división deshace la multiplicación.',
        },
        {
          label: 'Falta el dividendo',
          expression: 'x : 15 = 6\nx = 15 · 6 = 90',
          note: 'La multiplicación deshace la división.',
        },
        {
          label: 'Cuidado: falta el sustraendo',
          expression: '650 − x = 275\nx = 650 − 275 = 375',
          note: 'La x va después del signo menos.\nAquí se resta: 650 − 375 = 275.',
        },
        {
          label: 'Cuidado: falta el divisor',
          expression: '98 : x = 14\nx = 98 : 14 = 7',
          note: 'La x va después del signo de dividir.\nAquí se divide: 98 : 7 = 14.',
        },
      ],
    }),
    'eq6-fraction': lessonPage({
      title: 'Soluciones que no son naturales',
      intro: 'A veces la división no es exacta. Entonces la x es una fracción. También puede ser un número decimal.',
      examples: [
        {
          label: 'Una fracción',
          expression: '11x = 13\nx = 13/11\n11 · 13/11 = 13',
          note: 'El número que multiplica a la x va abajo.\n11 veces 13 onceavos son 13.',
        },
        {
          label: 'Un decimal',
          expression: 'x + 6,7 = 12,3\nx = 12,3 − 6,7 = 5,6',
          note: 'Se resuelve igual que con naturales.',
        },
      ],
    }),

    // More steps
    'eq6-two-step': lessonPage({
      title: 'Ecuaciones de dos pasos',
      intro: 'Primero deshaz la suma o la resta. Después, la multiplicación o la división.',
      examples: [
        {
          label: 'Multiplica y suma',
          expression: '12x + 9 = 69\n12x = 60\nx = 5',
          note: 'Resta 9. Después divide entre 12.\nComprueba: 12 · 5 + 9 = 69.',
        },
        {
          label: 'Multiplica y resta',
          expression: '11x − 7 = 59\n11x = 66\nx = 6',
          note: 'Suma 7. Después divide entre 11.\nComprueba: 11 · 6 − 7 = 59.',
        },
        {
          label: 'Divide y suma',
          expression: 'x : 4 + 35 = 40\nx : 4 = 5\nx = 20',
          note: 'Resta 35. Después multiplica por 4.\nComprueba: 20 : 4 + 35 = 40.',
        },
      ],
    }),
    'eq6-both-sides': lessonPage({
      title: 'Hay x a los dos lados',
      intro: 'Quita las mismas x de los dos lados, hasta que solo queden en uno. Una x sola es 1x.',
      examples: [
        {
          label: 'Lo mismo a cada lado',
          expression: '7x + 3 = 2x + 33\n5x + 3 = 33\n5x = 30\nx = 6',
          note: 'Quita 2x de cada lado: 7x − 2x = 5x.\nComprueba los dos lados:\n7 · 6 + 3 = 45\n2 · 6 + 33 = 45',
        },
      ],
    }),
    'eq6-equivalent': lessonPage({
      title: 'Ecuaciones equivalentes',
      intro:
        'Dos ecuaciones son equivalentes si tienen la misma solución. Para formar una, haz lo mismo a los dos lados.',
      examples: [
        {
          label: 'Sumamos 7 a los dos lados',
          expression: 'x + 45 = 52\nx + 52 = 59',
          note: 'En las dos, la x es 7.',
        },
        {
          label: 'Multiplicamos todo por 3',
          expression: '3x + 1 = 13\n9x + 3 = 39',
          note: 'Por 3 el 3x, el 1 y el 13.\nEn las dos, la x es 4.',
        },
        {
          label: 'Restamos 5 a los dos lados',
          expression: '13x + 5 = 70\n13x = 65',
          note: 'En las dos, la x es 5.',
        },
      ],
    }),
    'eq6-inequality': lessonPage({
      title: 'Inecuaciones',
      intro:
        'Resuélvela como una ecuación, pero deja su signo. Después escribe todos los naturales que la cumplen, desde el 0.',
      examples: [
        {
          label: 'Menor que',
          expression: 'x + 25 < 30\nx < 5\nS = {0; 1; 2; 3; 4}',
          note: 'El mayor que sirve es el 4.\nEl 5 no: 5 + 25 = 30,\ny 30 no es menor que 30.',
        },
        {
          label: 'Menor o igual que',
          expression: '7x ≤ 40\nS = {0; 1; …; 5}',
          note: 'El mayor que sirve es el 5: 7 · 5 = 35.\nEl 6 no: 7 · 6 = 42.\nLos puntos son el 2, el 3 y el 4.',
        },
      ],
    }),
  },
});
