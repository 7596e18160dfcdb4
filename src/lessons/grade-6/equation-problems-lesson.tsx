/** Grade 6: from words to expressions with x, and stories that an equation solves. */
import { classId, epigraphId } from '@/exercises/grade-6/equation-problems/equation-problems-ids';
import { explainingLesson } from '../epigraph';
import { lessonPage } from '../page/lesson-frame';

/**
 * Takes a pupil from turning words into an expression with x, to writing an equation for a story,
 * to solving it and answering what was asked. The examples are plain strings and nothing here
 * calculates, so story, equation and note must be kept in step by hand: boards of 90 cm in total,
 * one 14 cm longer, give 2x = 76, x = 38, and 38 + 14 = 52 for the longer one. In the examples
 * with a story, x stands for the smallest quantity. When a question asks for the larger one, the
 * note has to go one step beyond the last line of the equation.
 */
export const epigraph = explainingLesson({
  id: epigraphId,
  classId,
  title: 'Resolución de problemas mediante ecuaciones',
  classTitle: 'Problemas con ecuaciones',
  pages: {
    'prob6-language': lessonPage({
      title: 'Del español al álgebra',
      intro:
        'Llama x al número.\nEl doble es 2x. El triplo es 3x.\nLa mitad es x : 2.\nAumentado en 5 es x + 5.\nDisminuido en 5 es x − 5.',
      examples: [
        { label: 'El cuádruplo de un número', expression: '4x', note: 'Cuatro veces el número.' },
        {
          label: '6 más que el doble de un número',
          expression: '2x + 6',
          note: 'Primero el doble. Después, 6 más.',
        },
        {
          label: 'El doble de la suma de un número y 15',
          expression: '2(x + 15)',
          note: 'El paréntesis dice que se duplica toda la suma.',
        },
        {
          label: 'Un número más su cuádruplo',
          expression: 'x + 4x',
          note: 'Es el mismo número: la misma x.',
        },
      ],
    }),
    'prob6-equation': lessonPage({
      title: 'Escribimos la ecuación',
      intro: 'Llama x a una cantidad. Escribe las otras con la misma x. Súmalas todas: eso es igual al total.',
      examples: [
        {
          label: 'El cuádruplo',
          story: 'Dos cestas tienen 60 naranjas. La segunda tiene el cuádruplo de la primera.',
          expression: 'x + 4x = 60',
          note: 'Primera: x. Segunda: 4x.',
        },
        {
          label: 'Unos metros más',
          story: 'Dos rollos de cable miden 50 m en total. El segundo mide 8 m más que el primero.',
          expression: 'x + (x + 8) = 50',
          note: 'Primero: x. Segundo: x + 8.',
        },
        {
          label: 'Números consecutivos',
          story: 'Tres números consecutivos suman 201.',
          expression: 'x + (x + 1) + (x + 2)\n= 201',
          note: 'Cada uno es 1 más que el anterior.',
        },
        {
          label: 'Más que el doble',
          story: 'Dos vagones llevan 110 pasajeros. El segundo lleva 20 más que el doble del primero.',
          expression: 'x + (2x + 20) = 110',
          note: 'El doble es 2x. Con 20 más, 2x + 20.',
        },
      ],
    }),
    'prob6-solve': lessonPage({
      title: 'Resolvemos y respondemos',
      intro:
        'Escribe la ecuación y halla la x. Después lee otra vez la pregunta: a veces no pide la x, sino la otra cantidad.',
      examples: [
        {
          label: 'Preguntan por la mayor',
          story: 'Dos tablas miden 90 cm en total. Una mide 14 cm más que la otra. ¿Cuánto mide la más larga?',
          expression: 'x + (x + 14) = 90\n2x + 14 = 90\n2x = 76\nx = 38',
          note: 'La corta mide 38 cm.\nLa larga, 38 + 14 = 52 cm.\nComprueba: 38 + 52 = 90.',
        },
        {
          label: 'Preguntan por la menor',
          story: 'Dos sacos pesan 184 kg en total. Uno pesa el triplo que el otro. ¿Cuánto pesa el más liviano?',
          expression: 'x + 3x = 184\n4x = 184\nx = 46',
          note: 'El liviano pesa 46 kg.\nEl otro, 3 · 46 = 138 kg.\nComprueba: 46 + 138 = 184.',
        },
        {
          label: 'Más que el doble',
          story:
            'Dos cajas tienen 41 lápices en total. Una tiene 5 más que el doble de la otra. ¿Cuántos tiene la más llena?',
          expression: 'x + (2x + 5) = 41\n3x + 5 = 41\n3x = 36\nx = 12',
          note: 'Una tiene 12.\nLa otra, 2 · 12 + 5 = 29.',
        },
      ],
    }),
  },
});
