/** Grade 3: adding and subtracting up to 10 000, and units of mass. */
import { classId, epigraphId } from '@/exercises/grade-3/addition-subtraction/add-subtract-ids';
import { explainingLesson } from '../epigraph';
import { lessonPage } from '../page/lesson-frame';

export const epigraph = explainingLesson({
  id: epigraphId,
  classId,
  title: 'Adicionamos y sustraemos hasta 10 000',
  pages: {
    'as3-tens': lessonPage({
      title: 'Sumar y restar decenas',
      intro: 'Separa el número en decenas y unidades. Calcula con las decenas y, al final, junta las unidades.',
      examples: [
        {
          label: 'Adicionar',
          expression: '23 + 60 = 80 + 3 = 83',
          note: 'Decenas: 20 + 60 = 80.\nJunta las 3 unidades.',
        },
        {
          label: 'Sustraer',
          expression: '97 − 70 = 20 + 7 = 27',
          note: 'Decenas: 90 − 70 = 20.\nJunta las 7 unidades.',
        },
        {
          label: 'Número que falta',
          expression: '35 + [60] = 95',
          bracketed: true,
          note: 'Las 5 unidades no cambian.\nDe 30 a 90 faltan 60.',
        },
        { label: 'Falta el primero', expression: '? + 70 = 97', note: 'Resta: 97 − 70 = 27. Falta el 27.' },
      ],
    }),
    'as3-two-digit': lessonPage({
      title: 'Sumar y restar números de dos lugares',
      intro:
        'Separa el segundo número en decenas y unidades. Calcula primero con las decenas y después con las unidades.',
      examples: [
        {
          label: 'Adicionar',
          expression: '43 + 25 = 43 + 20 + 5 = 68\n430 + 250 = 680',
          note: '43 + 20 = 63 y 63 + 5 = 68.\nCon un cero al final se calcula igual.',
        },
        {
          label: 'Sustraer',
          expression: '68 − 25 = 68 − 20 − 5 = 43',
          note: '68 − 20 = 48 y 48 − 5 = 43.',
        },
        {
          label: 'Comprobar',
          expression: '43 + 25 = 68 → 68 − 25 = 43\n68 − 25 = 43 → 68 − 43 = 25',
          note: 'Haz otra resta. Debe salir un número que ya tenías.',
        },
        { label: 'Falta en una suma', expression: '43 + ? = 68', note: 'Resta: 68 − 43 = 25.\nFalta el 25.' },
        { label: 'Falta lo que se quita', expression: '68 − ? = 43', note: 'Resta: 68 − 43 = 25.\nFalta el 25.' },
        {
          label: 'Falta el primero de una resta',
          expression: '? − 25 = 43 → 43 + 25 = 68',
          note: 'Suma lo que queda y lo que se quitó.\nFalta el 68.',
        },
      ],
    }),
    'as3-cross': lessonPage({
      title: 'Pasar la centena y el millar',
      intro: 'Busca el cálculo fácil que está escondido. Resuélvelo y después escribe los ceros.',
      examples: [
        { label: 'Decenas', expression: '70 + 70 = 140', note: '7 + 7 = 14. Escribe un cero: 140.' },
        { label: 'Centenas', expression: '1 400 − 700 = 700', note: '14 − 7 = 7. Escribe dos ceros: 700.' },
        {
          label: 'Número que falta',
          expression: '700 + [700] = 1\u00a0400',
          bracketed: true,
          note: '7 + 7 = 14. Escribe dos ceros.\nFalta el 700.',
        },
      ],
    }),
    'as3-cross-story': lessonPage({
      title: '¿Sumar o restar?',
      intro: 'La palabra «quedan» no decide. Piensa qué buscas: lo que queda ahora o lo que había antes.',
      examples: [
        {
          label: 'Buscar lo que queda',
          expression: '1 400 − 600 = 800',
          note: 'Había 1 400 panes y se vendieron 600.\n¿Cuántos quedan? Resta.\n14 − 6 = 8. Escribe dos ceros: 800.',
        },
        {
          label: 'Restar decenas',
          expression: '97 − 70 = 27',
          note: 'Hay 97 asientos y 70 están ocupados.\nDecenas: 90 − 70 = 20. Junta las 7 unidades.\nQuedan 27 libres.',
        },
        {
          label: 'Buscar lo que había',
          expression: '800 + 600 = 1 400',
          note: 'Se vendieron 600 panes y quedan 800.\n¿Cuántos había? Suma.',
        },
      ],
    }),
    'as3-mass': lessonPage({
      title: 'Unidades de masa',
      intro: 'Lo liviano se mide en gramos (g).\nLo mediano, en kilogramos (kg).\nLo muy pesado, en toneladas (t).',
      examples: [
        {
          label: 'De la unidad mayor a la menor',
          expression: 't → kg → g',
          note: 'En cada paso multiplicas por 1 000.',
        },
        { label: 'A la unidad menor', expression: '3 kg 40 g = 3 040 g', note: '3 kg son 3 000 g. Suma los 40 g.' },
        {
          label: 'A la unidad mayor',
          expression: '5 250 g = 5 kg 250 g',
          note: '5 000 g son 5 kg. Sobran 250 g.',
        },
        { label: 'Comparar', expression: '10 kg > 9 900 g', note: 'Pasa a gramos: 10 kg son 10 000 g.' },
        {
          label: 'Balanza equilibrada',
          expression: '5 kg + 500 g = 5 500 g',
          note: '5 kg son 5 000 g.\nLos dos lados tienen la misma masa.',
        },
      ],
    }),
  },
});
