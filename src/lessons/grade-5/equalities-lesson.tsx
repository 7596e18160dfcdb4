/** Grade 5: sums and differences that can be checked, missing numbers called x, and inequalities. */
import { ColumnOperation } from '@/exercise-ui/text/column-operation';
import { equalityAssessment, guidedEqualities } from '@/exercises/grade-5/equalities/equalities';
import { classDefinitions, epigraphId } from '@/exercises/grade-5/equalities/equalities-ids';
import { type EpigraphStep, explanationStep, guidedStep, lessonOfClasses } from '../epigraph';
import { lessonPage, StoryExample } from '../page/lesson-frame';
import { BigMath, Prose, Scene } from '../page/scene';

/**
 * Hand-built page for the `check-and-parentheses` step, the second one of the first class. It goes
 * to `explanationStep` as a bare component name, where the neighbouring pages hand over the result
 * of a `lessonPage` call, so it must keep working without props. It has its own layout because it
 * mixes running text, large sums and one word problem instead of a list of labelled examples. The
 * order of the children is the order of the teaching: check a subtraction by adding, then do what
 * is in parentheses, then use both signs in a story.
 */
function CheckAndParentheses() {
  // The numbers depend on one another, so change them together. 432 − 185 = 247 is undone by 247 +
  // 185 = 432. In 80 − (30 − 10) the inner 20 comes first and leaves 60, while working from left
  // to right without parentheses would give 40, which is why this example shows that they matter.
  // The story runs 50 + 8 = 58, then 58 − 3 = 55. The two-step text sits in braces because a plain
  // quoted JSX attribute does not turn `\n` into a line break; it would show the backslash and the
  // letter.
  return (
    <Scene title="Comprueba y decide qué va primero">
      <Prose text="Si 432 − 185 = 247, al sumar 247 y 185 debes volver a 432:" />
      <BigMath text="247 + 185 = 432" />
      <Prose text="Lo que está entre paréntesis se calcula primero:" />
      <BigMath text="80 − (30 − 10) = 60" />
      <Prose text={'Paso 1: 30 − 10 = 20.\nPaso 2: 80 − 20 = 60.'} />
      <StoryExample
        expression="50 + 8 − 3 = 55"
        hint="Lo que llega se suma. Lo que se va se resta."
        label="En un problema"
        story="Había 50 libros. Llegaron 8 y prestaron 3. ¿Cuántos quedan?"
      />
    </Scene>
  );
}

/** In the order of the classes. */
const stepsOfClasses: readonly (readonly EpigraphStep[])[] = [
  [
    explanationStep(
      'add-and-subtract',
      lessonPage({
        title: 'Sumar y restar por órdenes',
        intro: 'Escribe unidades debajo de unidades, decenas debajo de decenas y centenas debajo de centenas.',
        examples: [
          {
            label: 'Sumamos',
            expression: '2 568 + 375 = 2 943',
            figure: <ColumnOperation operands={['2 568', '375']} operator="+" result="2 943" />,
            note: '8 + 5 = 13 unidades.\nEscribe 3 y lleva 1 decena.',
          },
          {
            label: 'Restamos',
            expression: '3 152 − 476 = 2 676',
            figure: <ColumnOperation operands={['3 152', '476']} operator="−" result="2 676" />,
            note: 'A 2 no le puedes quitar 6.\nToma 1 decena: 12 − 6 = 6.',
          },
          { label: 'Comprobamos', expression: '2 676 + 476\n= 3 152', note: 'La suma deshace la resta.' },
        ],
      }),
    ),
    explanationStep('check-and-parentheses', CheckAndParentheses),
    guidedStep('guided-subtraction-check', () => guidedEqualities().guidedSubtractionCheck),
  ],
  [
    explanationStep(
      'missing-number',
      lessonPage({
        title: 'Encuentra el número que falta',
        intro: 'La letra x está en el lugar de un número que todavía no conoces.',
        examples: [
          {
            label: 'Falta un sumando',
            expression: 'x + 15 = 23\nx = 23 − 15 = 8',
            note: 'Quita del total el sumando que conoces.',
          },
          {
            label: 'Falta el número inicial',
            expression: 'x − 20 = 45\nx = 45 + 20 = 65',
            note: 'Junta lo que quedó y lo que se quitó.',
          },
          {
            label: 'Falta lo que se quitó',
            expression: '34 − x = 19\nx = 34 − 19 = 15',
            note: 'Quita del número inicial lo que quedó.',
          },
        ],
      }),
    ),
    explanationStep(
      'check-equation',
      lessonPage({
        title: 'Halla x y comprueba',
        intro: 'Primero quita el número que se suma. Después divide. Al final, comprueba.',
        examples: [
          {
            label: 'Buscamos el número',
            expression: '2 · x + 3 = 13\n2 · x = 13 − 3 = 10\nx = 10 : 2 = 5',
            note: 'Quita 3 de 13.\nReparte 10 entre 2.',
          },
          {
            label: 'Comprobamos',
            expression: '2 · 5 + 3\n= 10 + 3 = 13',
            note: 'Sale 13, como en la igualdad: x = 5.',
          },
        ],
      }),
    ),
    guidedStep('guided-missing-number', () => guidedEqualities().guidedMissingNumber),
  ],
  [
    explanationStep(
      'values-that-work',
      lessonPage({
        title: 'Puede haber varias respuestas',
        intro:
          'Pon 0, 1, 2… en el lugar de x y mira si la desigualdad se cumple. Los números que cumplen forman el conjunto S.',
        examples: [
          {
            label: 'Con ≤, el límite entra',
            expression: 'x ≤ 10\nS = {0; 1; 2; …; 10}',
            note: 'El 10 cumple: 10 ≤ 10.',
          },
          {
            label: 'Con <, el límite no entra',
            expression: 'x < 10\nS = {0; 1; 2; …; 9}',
            note: 'El 10 ya no cumple:\n10 no es menor que 10.',
          },
        ],
      }),
    ),
    explanationStep(
      'inequality-boundary',
      lessonPage({
        title: 'Busca el límite',
        intro: 'Haz lo mismo a los dos lados hasta que x quede sola. Al sumar o restar, el signo no cambia.',
        examples: [
          {
            label: 'Quitamos y dividimos',
            expression: '2 · x + 4 < 30\n2 · x < 26\nx < 13',
            note: 'Quita 4 a los dos lados y divide entre 2.\nEl 13 no cumple: 2 · 13 + 4 = 30.',
          },
          {
            label: 'Sumamos',
            expression: 'x − 15 ≥ 12\nx ≥ 27',
            note: 'Suma 15 a los dos lados.\nEl signo ≥ no cambia.',
          },
        ],
      }),
    ),
    guidedStep('guided-solution-set', () => guidedEqualities().guidedSolutionSet),
  ],
];

/**
 * Joins two lists by position: the definition at index 0 gets the first list of steps, index 1 the
 * second, index 2 the third. Reordering either list alone would put steps under the wrong class
 * without a type error. A fourth definition would get `[]` through the fallback, and a step list
 * with no definition would be dropped. `steps` and `completeWithoutCheck` come after the spread,
 * so they win over fields of the same name in a definition. The guided steps wrap
 * `guidedEqualities()` in arrow functions, so building this array does not call it.
 * `equalityAssessment` is likewise passed uncalled, next to a question count of 6.
 */
export const epigraph = lessonOfClasses({
  id: epigraphId,
  title: 'Igualdades y desigualdades con variables',
  classes: classDefinitions.map((definition, index) => ({
    ...definition,
    steps: stepsOfClasses[index] ?? [],
    completeWithoutCheck: true,
  })),
  assessment: { createExercises: equalityAssessment, questionCount: 6 },
});
