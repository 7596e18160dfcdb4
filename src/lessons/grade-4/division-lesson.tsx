/** Grade 4: dividing in the head, from sharing to averages. */
import { classId, epigraphId } from '@/exercises/grade-4/division/mental-division-ids';
import { explainingLesson } from '../epigraph';
import { lessonPage } from '../page/lesson-frame';

/**
 * Used twice, by the 'div-share' and the 'div-inverse' page, so an edit here changes both. The
 * method splits the dividend into two parts that the divisor divides without remainder. The first
 * part is a round multiple, 3 · 20 = 60, and the second is what is left, 75 − 60 = 15. Each part
 * is divided alone and the quotients are added: 20 + 5 = 25. A replacement number needs the same
 * property, because a split such as 70 and 5 leaves a remainder in both parts. The \n in the note
 * puts the two partial divisions on their own line.
 */
const beyondTheTables = {
  label: 'Si no está en la tabla',
  expression: '75 : 3 = 20 + 5 = 25',
  note: '60 es 3 · 20. Separa 75 en 60 y 15.\n60 : 3 = 20 y 15 : 3 = 5.',
};

export const epigraph = explainingLesson({
  id: epigraphId,
  classId,
  title: 'División',
  pages: {
    'div-share': lessonPage({
      title: 'Dividir es repartir',
      intro: 'Dividir es repartir en partes iguales: a todos les toca lo mismo.',
      examples: [
        { label: 'Repartimos', expression: '12 : 3 = 4', note: '12 lápices entre 3 niños.\nA cada uno le tocan 4.' },
        {
          label: '72 naranjas en 9 cajas: 72 : 9 = ?',
          expression: '9 · 8 = 72  →  72 : 9 = 8',
          note: 'Piensa: ¿9 por cuánto da 72?\nHay 8 naranjas en cada caja.',
        },
        beyondTheTables,
      ],
    }),
    'div-terms': lessonPage({
      title: 'Los términos de la división',
      intro: 'El dividendo es lo que repartes. El divisor dice entre cuántos. El cociente es el resultado.',
      examples: [
        {
          label: 'Dividendo : divisor = cociente',
          expression: '60 : 5 = 12',
          note: 'El dividendo es 60.\nEl divisor es 5.\nEl cociente es 12.',
        },
      ],
    }),
    'div-inverse': lessonPage({
      title: 'La división y la multiplicación',
      intro: 'Son operaciones inversas: una deshace lo que hace la otra.',
      examples: [
        {
          label: 'Usamos lo que sabemos',
          expression: '7 · 8 = 56, entonces 56 : 8 = 7',
          note: '¿Qué número por 8 da 56? El 7.',
        },
        beyondTheTables,
        {
          label: 'Comprobamos',
          expression: '60 : 5 = 12 porque 12 · 5 = 60',
          note: 'Multiplica el cociente por el divisor.\nDebe dar el dividendo.',
        },
        {
          label: 'Hallamos un factor',
          expression: '5 · ? = 60  →  60 : 5 = 12',
          note: 'Divide el producto entre el factor que conoces.\nFalta el 12.',
        },
      ],
    }),
    'div-remainder': lessonPage({
      title: 'Cuando sobra algo',
      intro: 'Resta el divisor todas las veces que puedas. Esas veces son el cociente. Lo que sobra es el resto.',
      examples: [
        { label: 'Restamos 5', expression: '17 − 5 − 5 − 5 = 2', note: 'Restas el 5 tres veces.\nSobran 2.' },
        {
          label: 'Cociente y resto',
          expression: '17 : 5 = 3, resto 2',
          note: 'El resto siempre es menor que el divisor: 2 < 5.',
        },
      ],
    }),
    'div-rules': lessonPage({
      title: 'Reglas de divisibilidad',
      intro: 'Mira en qué cifras termina el número. Puede cumplir varias reglas a la vez.',
      examples: [
        {
          label: 'Por 2',
          expression: '3\u00a045[8]',
          bracketed: true,
          note: 'La última cifra es 0, 2, 4, 6 u 8.',
        },
        { label: 'Por 5', expression: '7\u00a021[5]', bracketed: true, note: 'La última cifra es 0 o 5.' },
        { label: 'Por 10', expression: '4\u00a036[0]', bracketed: true, note: 'La última cifra es 0.' },
        {
          label: 'Por 100',
          expression: '25\u00a07[00]',
          bracketed: true,
          note: 'Las dos últimas cifras son 0.',
        },
        {
          label: 'Por 1 000',
          expression: '63\u00a0[000]',
          bracketed: true,
          note: 'Las tres últimas cifras son 0.',
        },
      ],
      bracketLegend: 'Cifra que miramos',
    }),
    'div-divisors': lessonPage({
      title: 'Divisores de un número',
      intro: 'Un divisor divide el número sin que sobre nada.',
      examples: [
        { label: 'Es divisor', expression: '24 : 6 = 4', note: '6 · 4 = 24 y no sobra nada.\n6 es divisor de 24.' },
        {
          label: 'No es divisor',
          expression: '24 : 5 = 4, resto 4',
          note: 'Sobran 4.\n5 no es divisor de 24.',
        },
      ],
    }),
    'div-zeros': lessonPage({
      title: 'Dividimos con ceros',
      intro:
        'Resuelve primero la división que sabes. Los ceros que agregas al dividendo, agrégalos también al cociente.',
      examples: [
        { label: 'La que sabemos', expression: '24 : 3 = 8' },
        {
          label: 'Agregamos ceros',
          expression: '2 4[00] : 3 = 8[00]',
          bracketed: true,
          note: 'Agregas 2 ceros al 24.\nAgrega también 2 ceros al 8.',
        },
        {
          label: 'Si ya termina en 0',
          expression: '4 0[00] : 5 = 8[00]',
          bracketed: true,
          note: 'La que sabes es 40 : 5 = 8.\nAgregas 2 ceros, no 3.',
        },
      ],
      bracketLegend: 'Ceros agregados',
    }),
    'div-remove-zeros': lessonPage({
      title: 'Quitamos los mismos ceros',
      intro: 'Quita los mismos ceros al dividendo y al divisor. El cociente no cambia.',
      examples: [
        {
          label: 'Un cero',
          expression: '2\u00a040[0] : 3[0] = 240 : 3',
          bracketed: true,
          note: 'Quitas un cero a cada número.',
        },
        {
          label: 'La que sabemos',
          expression: '24 : 3 = 8  →  240 : 3 = 80',
          note: 'Entonces 2 400 : 30 = 80.',
        },
        {
          label: 'Dos ceros',
          expression: '6\u00a00[00] : 2[00]\n= 60 : 2 = 30',
          bracketed: true,
          note: 'Quitas dos ceros a cada número.',
        },
      ],
      bracketLegend: 'Ceros que quitamos',
    }),
    'div-average': lessonPage({
      title: 'El promedio',
      intro: 'Suma todos los datos. Después divide entre la cantidad de datos.',
      examples: [
        {
          label: 'Sumamos los datos',
          expression: '6 + 9 + 12 = 27',
          note: 'Rosa leyó 6, 9 y 12 páginas en 3 días.',
        },
        { label: 'Dividimos entre 3', expression: '27 : 3 = 9', note: 'Leyó en promedio 9 páginas cada día.' },
        { label: 'Todo junto', expression: '(6 + 9 + 12) : 3 = 9', note: 'Divides entre 3 porque hay 3 datos.' },
      ],
    }),
    'div-average-use': lessonPage({
      title: 'Usamos el promedio',
      intro: 'Si todos tienen la misma cantidad de datos, la suma mayor da el promedio mayor.',
      examples: [
        { label: 'Notas de Daniel: 7, 9 y 8', expression: '7 + 9 + 8 = 24' },
        {
          label: 'Notas de Rosa: 9, 10 y 8',
          expression: '9 + 10 + 8 = 27',
          note: '27 es más que 24.\nEl promedio de Rosa es mayor: 27 : 3 = 9.',
        },
        {
          label: 'El dato que falta',
          expression: '6 · 3 = 18  →  18 − 4 − 6 = 8',
          note: 'Tres datos con promedio 6 suman 18.\nResta los que conoces, 4 y 6.\nFalta el 8.',
        },
      ],
    }),
  },
});
