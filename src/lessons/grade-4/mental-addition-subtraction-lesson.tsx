/** Grade 4: adding and subtracting in the head, and the stories that ask for it. */
import { mentalGuidedExercise } from '@/exercises/grade-4/mental-addition-subtraction/mental-add-subtract';
import { classId, epigraphId } from '@/exercises/grade-4/mental-addition-subtraction/mental-add-subtract-ids';
import { wordProblemGuided } from '@/exercises/grade-4/mental-addition-subtraction/word-problems';
import { explanationStep, guidedStep, lessonOfClasses } from '../epigraph';
import { lessonPage, StoryExample } from '../page/lesson-frame';

/**
 * Each two-step example splits the second number so that the first part lands on a round one. 47
 * lacks 3 to reach 50, so 8 becomes 3 + 5; 53 is 3 above 50, so the same split serves the
 * subtraction; 2 998 lacks 2, so 15 becomes 2 + 13. New examples should keep this, or the notes
 * stop making sense. The page is used twice, as the first step of the first class and as the help
 * screen mental-strategies, so an edit shows in both places.
 */
const MentalStrategies = lessonPage({
  title: 'Sumar y restar mentalmente',
  intro: 'Separa un número en partes y calcula paso a paso.',
  examples: [
    { label: 'Sumamos decenas', expression: '50 + 30 = 80', note: '5 decenas y 3 decenas son 8 decenas.' },
    {
      label: 'Completamos la decena',
      expression: '47 + 8 = 47 + 3 + 5 = 55',
      note: 'Primero 47 + 3 = 50.\nDespués 50 + 5 = 55.',
    },
    {
      label: 'Restamos',
      expression: '53 − 8 = 53 − 3 − 5 = 45',
      note: 'Primero 53 − 3 = 50.\nDespués 50 − 5 = 45.',
    },
    {
      label: 'Cerca de un millar',
      expression: '2\u00a0998 + 15 = 3\u00a0013',
      note: 'Primero 2 998 + 2 = 3 000.\nDespués 3 000 + 13 = 3 013.\nPara restar, baja primero al millar.',
    },
  ],
});

/**
 * Both examples use 17 and 6, so only the event in the story differs: receiving 6 gives 23, giving
 * 6 away leaves 11. The page opens the second class and also serves as the help screens
 * mental-stories and problems-join-remove, so its text has to make sense in all three places. It
 * is a constant that the lesson below reads while the module loads, and so has to be declared
 * before it.
 */
const MentalStories = lessonPage({
  title: '¿Sumamos o restamos?',
  intro: 'Si llegan más o juntas dos cantidades, suma. Si se van o se quitan, resta.',
  examples: [
    {
      label: 'Si llegan más',
      expression: '17 + 6 = 23',
      note: 'Ana tenía 17 mangos y recibió 6.\nAhora tiene más.',
    },
    { label: 'Si se van', expression: '17 − 6 = 11', note: 'Ana tenía 17 mangos y regaló 6.\nAhora tiene menos.' },
  ],
});

/**
 * Each class starts with an explanation and goes on to two guided exercises, which are wrapped in
 * arrow functions so that they are made only when the step asks for them. Help screens are found
 * by their key, so those strings have to stay the same as the ones used to ask for them. The
 * worked numbers can be checked by hand: 1 015 − 17 = 998, where 17 is 2 up to 1 000 plus 15 more,
 * and 498 + 34 becomes 534 − 2 = 532. In the two-step page, the 30 found first is the number the
 * second step starts from.
 */
export const epigraph = lessonOfClasses({
  id: epigraphId,
  title: 'Sumar y restar mentalmente',
  classes: [
    {
      id: classId,
      title: 'Sumar y restar mentalmente',
      steps: [
        explanationStep('mental-overview', MentalStrategies),
        guidedStep('mental-guided-addition', () => mentalGuidedExercise('addition')),
        guidedStep('mental-guided-story', () => mentalGuidedExercise('story')),
      ],
      completeWithoutCheck: true,
    },
    {
      id: 'add-subtract-problems',
      title: 'Resolver problemas de suma y resta',
      steps: [
        explanationStep('story-problem-overview', MentalStories),
        guidedStep('story-guided-join', () => wordProblemGuided('join')),
        guidedStep('story-guided-compare', () => wordProblemGuided('compare')),
      ],
      completeWithoutCheck: true,
    },
  ],
  helpScreens: {
    'mental-strategies': MentalStrategies,
    'mental-stories': MentalStories,
    'mental-inverse': lessonPage({
      title: 'La suma y la resta se ayudan',
      intro: 'Con una suma compruebas una resta. Con una resta hallas el número que falta.',
      examples: [
        {
          label: 'Comprobamos',
          expression: '56 − 20 = 36',
          note: 'Suma lo que queda y lo que quitaste:\n36 + 20 = 56.',
        },
        {
          label: 'Encontramos lo que falta',
          expression: '32 + ? = 47',
          note: 'Resta del total la parte que conoces:\n47 − 32 = 15. Falta el 15.',
        },
        {
          label: 'También en una resta',
          expression: '56 − ? = 36',
          note: 'Resta lo que queda:\n56 − 36 = 20. Falta el 20.',
        },
        {
          label: 'Cerca de un millar',
          expression: '1 015 − ? = 998',
          note: 'De 998 a 1 000 van 2, y a 1 015 van 15 más.\n2 + 15 = 17. Falta el 17.',
        },
      ],
    }),
    'mental-decomposition': lessonPage({
      title: 'Descomponemos para sumar',
      intro: 'Separa un sumando en decenas y unidades. La cantidad no cambia.',
      examples: [
        {
          label: 'Ejemplo',
          expression: '235 + 42 = 235 + 40 + 2',
          note: 'El 42 se separa en 40 y 2.',
        },
      ],
    }),
    'mental-compensation': lessonPage({
      title: 'Compensamos al sumar',
      intro: 'Cambia un número por otro redondo que esté cerca. Después quita lo que agregaste.',
      examples: [
        {
          label: 'Ejemplo',
          expression: '498 + 34 = 500 + 34 − 2',
          note: 'De 498 a 500 agregas 2.\nPor eso, al final restas 2.',
        },
      ],
    }),
    'problems-join-remove': MentalStories,
    'problems-compare': lessonPage({
      title: 'Comparamos cantidades',
      intro: 'Para saber cuántos más hay, resta la cantidad menor de la mayor.',
      examples: [
        {
          label: 'Ejemplo',
          expression: '32 − 5 = 27',
          note: 'Una caja tiene 32 lápices y otra tiene 5.\nLa primera tiene 27 más.',
        },
      ],
    }),
    'problems-missing': lessonPage({
      title: 'Encontramos lo que falta',
      intro: 'Piensa qué buscas: ¿una parte que falta o la cantidad del principio?',
      examples: [],
      children: (
        <>
          <StoryExample
            label="Una parte que falta"
            story="En un estante caben 39 libros y hay 32. ¿Cuántos libros más caben?"
            expression="39 − 32 = 7"
          />
          <StoryExample
            label="La cantidad del principio"
            story="Luis regaló 5 canicas y ahora tiene 32. ¿Cuántas tenía antes?"
            hint="Junta las que le quedan y las que regaló."
            expression="32 + 5 = 37"
          />
        </>
      ),
    }),
    'problems-two-step': lessonPage({
      title: 'Resolvemos paso a paso',
      intro: 'Calcula el primer cambio. Con ese resultado, calcula el segundo.',
      examples: [
        { label: 'Llegan más', expression: '24 + 6 = 30', note: 'Había 24 libros y llegan 6.' },
        { label: 'Se prestan algunos', expression: '30 − 3 = 27', note: 'De esos 30 libros se prestan 3.\nQuedan 27.' },
      ],
    }),
  },
});
