/** Grade 5: multiples and divisors, rules of divisibility, prime numbers, and the mcm and mcd of numbers. */
import { classId, epigraphId } from '@/exercises/grade-5/multiples-divisors/multiples-ids';
import { explainingLesson } from '../epigraph';
import { lessonPage } from '../page/lesson-frame';

export const epigraph = explainingLesson({
  id: epigraphId,
  classId,
  title: 'Múltiplos y divisores',
  pages: {
    // Multiples and divisors
    'md-multiples': lessonPage({
      title: 'Múltiplos de un número',
      intro: 'Multiplica el número por 0, por 1, por 2, por 3, y así sigue. Los resultados son sus múltiplos.',
      examples: [
        {
          label: 'Múltiplos de 10',
          expression: 'M10 = {0; 10; 20; …}',
          note: 'No se acaban nunca. El menor es 0.\nEl 10 también es múltiplo de 10.',
        },
        {
          label: '¿Es múltiplo?',
          expression: '52 : 4 = 13 resto 0\n54 : 4 = 13 resto 2',
          note: 'Divide y mira el resto.\n52 es múltiplo de 4. 54 no lo es.',
        },
      ],
    }),
    'md-divisors': lessonPage({
      title: 'Divisores de un número',
      intro: 'Un divisor divide al número sin que sobre nada. Búscalos en parejas que, multiplicadas, den el número.',
      examples: [
        {
          label: 'Pares de factores de 98',
          expression: '1 · 98\n2 · 49\n7 · 14',
          note: 'Prueba con 1, 2, 3, 4…\nEl par 14 · 7 ya está: no sigas.',
        },
        {
          label: 'Divisores de 98',
          expression: 'D98 = {1; 2; 7; 14; 49; 98}',
          note: 'El menor es 1. El mayor es 98.',
        },
      ],
    }),
    'md-relation': lessonPage({
      title: 'Divisor y múltiplo',
      intro: 'Si un número es divisor de otro, el otro es múltiplo del primero.',
      examples: [
        {
          label: 'Las dos formas de decirlo',
          expression: '38 = 2 · 19',
          note: '2 es divisor de 38.\n38 es múltiplo de 2.',
        },
        {
          label: 'Siempre se cumple',
          expression: '1 · n = n\n0 · n = 0',
          note: '1 es divisor de todos.\n0 es múltiplo de todos: es el menor.\n0 nunca es divisor.',
        },
        {
          label: 'Cada número',
          expression: '46 = 1 · 46',
          note: '46 es múltiplo y divisor de sí mismo.\nEs su mayor divisor.\nSus múltiplos no se acaban nunca.',
        },
      ],
    }),

    // Rules of divisibility
    'dv-sum': lessonPage({
      title: 'Divisible por 3 y por 9',
      intro:
        'Suma las cifras. Si la suma es múltiplo de 3, el número es divisible por 3. Si es múltiplo de 9, es divisible por 9.',
      examples: [
        { label: 'Por 3', expression: '714\n7 + 1 + 4 = 12', note: '12 es múltiplo de 3: 714 es divisible por 3.' },
        {
          label: 'Por 9',
          expression: '819\n8 + 1 + 9 = 18',
          note: '18 es múltiplo de 9: 819 es divisible por 9.\nPor eso también es divisible por 3.',
        },
        {
          label: 'Falta una cifra',
          expression: '5□7\n5 + 7 = 12',
          note: 'El múltiplo de 9 que sigue es 18.\n18 − 12 = 6: falta el 6. Es 567.',
        },
      ],
    }),
    'dv-last': lessonPage({
      title: 'Miramos las últimas cifras',
      intro: 'Por 4, mira las dos últimas cifras. Por 8, las tres últimas. Deben formar un múltiplo de 4 o de 8.',
      examples: [
        {
          label: 'Por 2, 5 y 10',
          expression: 'La última cifra',
          note: 'Por 2: es par.\nPor 5: es 0 o 5.\nPor 10: es 0.',
        },
        {
          label: 'Por 4',
          expression: '130 316\nÚltimas cifras: 16',
          note: '16 es múltiplo de 4: 130 316 es divisible por 4.',
        },
        {
          label: 'Por 8',
          expression: '241 120\nÚltimas cifras: 120',
          note: '120 es múltiplo de 8: 241 120 es divisible por 8.',
        },
      ],
    }),
    'dv-six': lessonPage({
      title: 'Divisible por 6',
      intro: 'Tiene que ser divisible por 2 y también por 3: debe ser par y la suma de sus cifras, múltiplo de 3.',
      examples: [
        {
          label: 'Sí',
          expression: '516\nEs par\n5 + 1 + 6 = 12',
          note: '12 es múltiplo de 3: se cumplen las dos reglas.',
        },
        { label: 'No', expression: '514\nEs par\n5 + 1 + 4 = 10', note: '10 no es múltiplo de 3: falla una regla.' },
      ],
    }),
    'dv-all': lessonPage({
      title: 'Las reglas de divisibilidad',
      intro: 'Para cada divisor, mira una parte del número.',
      examples: [
        { label: 'Por 2 y por 5', expression: 'La última cifra', note: 'Por 2: es par.\nPor 5: es 0 o 5.' },
        {
          label: 'Por 4 y por 8',
          expression: 'Las últimas cifras',
          note: 'Por 4: las dos últimas, múltiplo de 4.\nPor 8: las tres últimas, múltiplo de 8.',
        },
        {
          label: 'Por 3 y por 9',
          expression: 'La suma de las cifras',
          note: 'Por 3: es múltiplo de 3.\nPor 9: es múltiplo de 9.',
        },
        { label: 'Por 6', expression: 'Por 2 y por 3', note: 'Es par y la suma de sus cifras es múltiplo de 3.' },
      ],
    }),

    // Prime numbers
    'pr-what': lessonPage({
      title: 'Primos y compuestos',
      intro: 'Un número primo tiene solo dos divisores: 1 y él mismo. Si tiene más, es compuesto.',
      examples: [
        {
          label: '¿Cómo lo sé?',
          expression: '119 : 2 → resto 1\n119 : 3 → resto 2\n119 : 5 → resto 4\n119 : 7 = 17',
          note: 'Prueba con 2, 3, 5 y 7, solo con los que sean menores que el número.\n119 : 7 es exacta: 119 es compuesto.\nSi ninguna es exacta, es primo.\nSirve para los números hasta 120.',
        },
        {
          label: 'Compuesto',
          expression: '111 = 3 · 37',
          note: 'Parece primo, pero 1 + 1 + 1 = 3: es divisible por 3.',
        },
        { label: '¿Y el 1?', expression: '1', note: 'Ni primo ni compuesto: solo tiene un divisor.' },
      ],
    }),
    'pr-factor': lessonPage({
      title: 'Descomponemos en factores primos',
      intro: 'Divide entre el menor primo que puedas. Repite hasta llegar a 1.',
      examples: [
        {
          label: 'Dividimos',
          expression: '132 : 2 = 66\n66 : 2 = 33\n33 : 3 = 11\n11 : 11 = 1',
          note: 'Usaste 2, 2, 3 y 11.',
        },
        {
          label: 'Escribimos con potencias',
          expression: '132 = 2² · 3 · 11\n4 · 3 · 11 = 132',
          note: 'El 2 está dos veces: 2² = 2 · 2 = 4.\nY 3² es 3 · 3 = 9, no 6.\nMultiplica todo para comprobar.',
        },
        {
          label: 'Divisores primos de 132',
          expression: '2; 3; 11',
          note: 'Cada primo, una sola vez.\nEl 1 no es primo.',
        },
      ],
    }),

    // mcm and mcd
    'mm-lcm': lessonPage({
      title: 'Mínimo común múltiplo (mcm)',
      intro: 'Es el menor múltiplo que comparten los números, sin contar el 0.',
      examples: [
        {
          label: 'Con los múltiplos',
          expression: 'M6 = {0; 6; 12; 18; 24; 30; …}\nM10 = {0; 10; 20; 30; …}',
          note: 'El primero que se repite es 30:\nmcm\u00a0(6;\u00a010)\u00a0=\u00a030.',
        },
        {
          label: 'Con factores primos',
          expression: '8 = 2³\n36 = 2² · 3²\nmcm = 2³ · 3² = 72',
          note: 'Toma los factores comunes y no comunes, con su mayor exponente.',
        },
      ],
    }),
    'mm-gcd': lessonPage({
      title: 'Máximo común divisor (mcd)',
      intro: 'Es el mayor divisor que comparten los números.',
      examples: [
        {
          label: 'Con los divisores',
          expression: 'D8 = {1; 2; 4; 8}\nD28 = {1; 2; 4; 7; 14; 28}',
          note: 'El mayor que se repite es 4:\nmcd\u00a0(8;\u00a028)\u00a0=\u00a04.',
        },
        {
          label: 'Con factores primos',
          expression: '40 = 2³ · 5\n60 = 2² · 3 · 5\nmcd = 2² · 5 = 20',
          note: 'Toma solo los factores comunes, con su menor exponente.',
        },
      ],
    }),
    'mm-coprime': lessonPage({
      title: 'Primos entre sí',
      intro: 'Dos números son primos entre sí cuando el 1 es su único divisor común. No hace falta que sean primos.',
      examples: [
        {
          label: 'Sí lo son',
          expression: '9 y 10',
          note: '9 = 3² y 10 = 2 · 5.\nNo comparten ningún factor.',
        },
        { label: 'No lo son', expression: '14 y 35', note: 'Los dos se dividen exactamente entre 7.' },
      ],
    }),
    'mm-problems': lessonPage({
      title: '¿mcm o mcd?',
      intro: 'Piensa qué pide el problema: volver a coincidir o repartir en partes iguales.',
      examples: [
        {
          label: 'Volver a coincidir: mcm',
          story: 'Una campana suena cada 6 minutos y otra, cada 10. Ahora suenan juntas.',
          expression: 'mcm (6; 10) = 30',
          note: 'Múltiplos de 10: 10, 20, 30. El 30 también es múltiplo de 6.\nLa próxima vez es dentro de 30 minutos, no de 60.',
        },
        {
          label: 'Repartir o cortar en partes iguales sin que sobre: mcd',
          story: 'Con 9 mangos y 15 naranjas quieres hacer la mayor cantidad de bolsas iguales.',
          expression: 'mcd (9; 15) = 3',
          note: 'Divisores de 9: 1, 3 y 9. El mayor que también divide a 15 es 3: salen 3 bolsas.',
        },
      ],
    }),
  },
});
