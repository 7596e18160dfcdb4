/** Grade 5: dividing natural numbers, and what it is good for: averages, equations, unequal parts and full boxes. */
import { classId, epigraphId } from '@/exercises/grade-5/division/division-ids';
import { explainingLesson } from '../epigraph';
import { lessonPage } from '../page/lesson-frame';

/**
 * Several pages carry a result from one example to the next, so their order matters. In
 * 'avg-parts' the 42 found first is multiplied by 3 to give 126; in 'avg-share' the second
 * question has no chairs of its own and adds 1 to the 17 full rows of the first. 'div-estimate'
 * numbers its three steps in the labels. 'avg-approx' needs both remainders: with divisor 3, a
 * remainder of 1 stays with the lower number (91 gives 30) and 2 goes to the upper one (50 gives
 * 17). Any changed division must still satisfy quotient · divisor + remainder = dividend, as in 65
 * · 4 + 3 = 263.
 */
export const epigraph = explainingLesson({
  id: epigraphId,
  classId,
  title: 'División de números naturales',
  pages: {
    'div-check': lessonPage({
      title: 'Comprobamos la división',
      intro:
        'Multiplica el cociente por el divisor y suma el resto. Debe salir el dividendo. El resto siempre es menor que el divisor.',
      examples: [
        {
          label: 'División exacta',
          expression: '504 : 7 = 72\nporque 72 · 7 = 504',
          note: 'Dividendo: 504. Divisor: 7.\nCociente: 72.',
        },
        {
          label: 'División inexacta',
          expression: '263 : 4 = 65, resto 3',
          note: 'Comprueba: 65 · 4 + 3 = 263.\nEl resto 3 es menor que 4.',
        },
      ],
    }),
    'div-zero': lessonPage({
      title: 'El cero y el uno en la división',
      intro: 'Puedes dividir 0 entre otro número. Nunca puedes dividir entre 0.',
      examples: [
        {
          label: 'Dividendo cero',
          expression: '0 : 4 = 0',
          note: 'Si no hay nada que repartir, a cada uno le toca 0.',
        },
        {
          label: 'Divisor cero',
          expression: '4 : 0',
          note: 'No se puede calcular:\nningún número por 0 da 4.',
        },
        { label: 'Divisor uno', expression: '4 : 1 = 4', note: 'Entre 1, el número no cambia.' },
      ],
    }),
    'div-zeros': lessonPage({
      title: 'Quitamos los mismos ceros',
      intro: 'Si los dos números terminan en ceros, quita los mismos ceros a los dos. El cociente no cambia.',
      examples: [
        {
          label: 'Un cero',
          expression: '3 600 : 40\n= 360 : 4 = 90',
          note: 'El 40 solo tiene un cero: quita uno a cada número.',
        },
        {
          label: 'Dos ceros',
          expression: '4 500 : 900\n= 45 : 9 = 5',
          note: 'Los dos terminan en dos ceros:\nquítalos todos.',
        },
      ],
    }),
    'div-estimate': lessonPage({
      title: 'Estimamos el cociente',
      intro:
        'Redondea el divisor. Después cambia el dividendo por un número cercano que se divida fácilmente entre él.',
      examples: [
        {
          label: '1. Redondeamos el divisor',
          expression: '41 ≈ 40',
          note: 'Para estimar 2 490 : 41, divide entre 40.',
        },
        {
          label: '2. Redondeamos el dividendo',
          expression: '2 490 ≈ 2 400',
          note: '2 490 son casi 25 centenas.\nEn la tabla del 4, lo más cercano a 25 es 4 · 6 = 24.',
        },
        { label: '3. Calculamos', expression: '2 400 : 40 = 60', note: 'El cociente de 2 490 : 41 está cerca de 60.' },
      ],
    }),
    'div-digits': lessonPage({
      title: '¿Cuántas cifras tiene el cociente?',
      intro:
        'Toma las primeras cifras del dividendo hasta formar un número mayor o igual que el divisor. Ahí empieza el cociente.',
      examples: [
        {
          label: 'Primer dividendo parcial',
          expression: '6 175 : 95   →   617',
          note: '61 es menor que 95. Toma una cifra más.',
        },
        {
          label: 'Contamos',
          expression: '617 decenas  →  2 cifras',
          note: 'Decenas y unidades: una cifra por el 617 y otra por el 5 que queda.',
        },
        {
          label: 'Cociente de una cifra',
          expression: '540 : 92\n540 unidades → 1 cifra',
          note: '54 es menor que 92. Toma el número entero: ya no queda ninguna cifra.',
        },
      ],
    }),
    'avg-what': lessonPage({
      title: 'El promedio',
      intro: 'Suma todos los datos. Después divide la suma entre la cantidad de datos.',
      examples: [
        { label: 'Sumamos', expression: '15 + 9 + 12 + 8 = 44', note: 'Son 4 datos.' },
        { label: 'Dividimos entre 4', expression: '44 : 4 = 11', note: 'El promedio es 11.' },
      ],
    }),
    'avg-approx': lessonPage({
      title: 'Promedio aproximado',
      intro: 'Si la división tiene resto, el promedio está entre dos números naturales. Elige el más cercano.',
      examples: [
        { label: 'Sumamos', expression: '30 + 27 + 34 = 91', note: 'Son 3 datos.' },
        {
          label: 'Dividimos',
          expression: '91 : 3 = 30, resto 1',
          note: 'El promedio está entre 30 y 31.\n90 : 3 = 30 y 93 : 3 = 31. El 91 está más cerca del 90: elige 30.',
        },
        {
          label: 'Con resto 2',
          expression: '50 : 3 = 16, resto 2',
          note: '48 : 3 = 16 y 51 : 3 = 17.\nEl 50 está más cerca del 51: elige 17.',
        },
      ],
    }),
    'avg-equation': lessonPage({
      title: 'Hallamos el valor de x',
      intro: 'Deshaz las operaciones al revés: primero la suma o la resta, después la multiplicación.',
      examples: [
        {
          label: 'Solo multiplicación',
          expression: '3 · x = 48\nx = 48 : 3 = 16',
          note: 'Lo contrario de multiplicar es dividir.',
        },
        {
          label: 'Con una suma',
          expression: '5 · x + 3 = 93\n5 · x = 90\nx = 90 : 5 = 18',
          note: 'Quita primero el 3: 93 − 3 = 90.',
        },
        {
          label: 'Con una resta',
          expression: '4 · x − 2 = 66\n4 · x = 68\nx = 68 : 4 = 17',
          note: 'Devuelve primero el 2: 66 + 2 = 68.',
        },
      ],
    }),
    'avg-parts': lessonPage({
      title: 'Una parte es varias veces la otra',
      intro: 'Si una cantidad es 3 veces la otra, juntas forman 1 + 3 = 4 partes iguales.',
      examples: [
        {
          label: 'La parte menor',
          story: 'Leo y Eva tienen 168 canicas entre los dos. Eva tiene 3 veces las de Leo.',
          expression: '168 : 4 = 42',
          note: 'Leo tiene 1 de las 4 partes: 42 canicas.',
        },
        {
          label: 'La parte mayor',
          expression: '42 · 3 = 126',
          note: 'Eva tiene 3 partes: 126 canicas.\nComprueba: 42 + 126 = 168.',
        },
      ],
    }),
    'avg-share': lessonPage({
      title: '¿Qué hacemos con el resto?',
      intro:
        'El resto es lo que sobra. Lee bien la pregunta: ¿pide los grupos completos o los grupos que hacen falta para todos?',
      examples: [
        {
          label: 'Grupos completos',
          story: 'Hay 53 sillas. Se ponen en filas de 3. ¿Cuántas filas se completan?',
          expression: '53 : 3 = 17, resto 2',
          note: 'Se completan 17 filas.\nLas 2 sillas que sobran no cuentan.',
        },
        {
          label: 'Grupos necesarios',
          story: '¿Cuántas filas hacen falta para todas las sillas?',
          expression: '17 + 1 = 18',
          note: 'Hace falta una fila más para las 2 que sobran.',
        },
      ],
    }),
  },
});
