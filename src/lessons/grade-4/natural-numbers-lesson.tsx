/** Grade 4: the natural numbers to a million, their places and patterns, and rounding. */
import { Text, View } from 'react-native';
import { guidedNaturalExercises, naturalClassCheck } from '@/exercises/grade-4/natural-numbers/natural-lesson';
import { classDefinitions, epigraphId } from '@/exercises/grade-4/natural-numbers/natural-numbers-ids';
import { FittingText } from '@/platform/fitting-text';
import { type EpigraphStep, explanationStep, guidedStep, lessonOfClasses } from '../epigraph';
import { CardLabel, ExampleCard, lessonPage, Note } from '../page/lesson-frame';
import { Prose, Scene } from '../page/scene';
import {
  CompareFourPlaces,
  ComposeFourPlaces,
  CountByPlaces,
  CrossThousand,
  FollowThePattern,
  FourPlaces,
  RegroupTen,
  SameDigitNewValue,
} from './four-digit-steps';
import {
  CompareLargeNaturals,
  ExpandLargeNumber,
  MorePowersOfTen,
  MultiplyPowerByNumber,
  MultiplyTenRepeatedly,
  OtherPowersOfTen,
  ReachTenThousand,
  ReadByGroups,
  SixPlaces,
  ZerosHoldPlaces,
} from './large-number-steps';

// Help with sequences

const sequences = [
  { label: 'Un salto que se repite', numbers: '45  →  40  →  35  →  30', rule: 'En cada paso restamos 5.' },
  {
    label: 'Otra forma de avanzar',
    numbers: '12  →  120  →  1 200  →  12 000',
    rule: 'En cada paso multiplicamos por 10.',
  },
] as const;

/**
 * Draws one card for each entry of sequences, so a further example needs only a new entry there.
 * The label doubles as the React key and therefore has to differ between entries. The rule is
 * written by hand and must hold for each step of its numbers: 45 → 40 → 35 → 30 loses 5 three
 * times, and 12 → 120 → 1 200 → 12 000 grows tenfold three times.
 */
function SequenceHelp() {
  // The spoken text of a card joins label, numbers and rule from the same entry that is drawn, so
  // what is heard and what is seen change together. The numbers may shrink to half their size,
  // which leaves room for a long sequence on a narrow screen.
  return (
    <Scene title="¿Cómo descubrir una secuencia?">
      <Prose text="Mira cómo cambia cada número para llegar al siguiente. Busca una regla que se repita." />
      {sequences.map(({ label, numbers, rule }) => (
        <ExampleCard key={label} spoken={`${label}. ${numbers}. ${rule}`}>
          <CardLabel text={label} />
          <FittingText className="w-full text-center text-3xl font-extrabold text-ink" minimumFontScale={0.5}>
            {numbers}
          </FittingText>
          <Note text={rule} />
        </ExampleCard>
      ))}
      <View className="rounded-card bg-brand-soft p-4">
        <Text className="text-center text-body font-bold text-brand">
          Comprueba que la regla se cumpla entre todos los números. Después, úsala para continuar.
        </Text>
      </View>
    </Scene>
  );
}

// The lesson

function guided(id: string, name: keyof ReturnType<typeof guidedNaturalExercises>): EpigraphStep {
  // Turns the name of a guided exercise into a step. The type of name comes from what
  // guidedNaturalExercises returns, so a misspelled or removed exercise fails to compile instead
  // of giving an undefined one. The call sits inside an arrow function, so building this step does
  // not itself ask for the exercises; that waits until the callback runs. Each run calls
  // guidedNaturalExercises again and picks one entry from the result. The id is separate from the
  // name: 'guided-value' goes with 'guidedValue' only because the caller pairs them.
  return guidedStep(id, () => guidedNaturalExercises()[name]);
}

/** In the order of the classes. */
const stepsOfClasses: readonly (readonly EpigraphStep[])[] = [
  [
    explanationStep('count-by-places', CountByPlaces),
    explanationStep('regroup-ten', RegroupTen),
    guided('guided-regroup', 'guidedRegroup'),
    explanationStep('four-places', FourPlaces),
    explanationStep('same-digit-new-value', SameDigitNewValue),
    guided('guided-value', 'guidedValue'),
    explanationStep('compose-four-places', ComposeFourPlaces),
    guided('guided-compose', 'guidedCompose'),
    explanationStep('cross-thousand', CrossThousand),
    guided('guided-neighbors', 'guidedNeighbors'),
    explanationStep('compare-four-places', CompareFourPlaces),
    guided('guided-compare', 'guidedCompare'),
    explanationStep('follow-the-pattern', FollowThePattern),
    guided('guided-sequence', 'guidedSequence'),
  ],
  [
    explanationStep('reach-ten-thousand', ReachTenThousand),
    explanationStep('multiply-ten-repeatedly', MultiplyTenRepeatedly),
    explanationStep('more-powers-of-ten', MorePowersOfTen),
    explanationStep('other-powers-of-ten', OtherPowersOfTen),
    guided('guided-power', 'guidedPower'),
    explanationStep('six-places', SixPlaces),
    explanationStep('multiply-power-by-number', MultiplyPowerByNumber),
    guided('guided-power-multiplication', 'guidedPowerMultiplication'),
    guided('guided-large-value', 'guidedLargeValue'),
  ],
  [
    explanationStep('read-by-groups', ReadByGroups),
    guided('guided-reading', 'guidedReading'),
    explanationStep('zeros-hold-places', ZerosHoldPlaces),
    guided('guided-zero-reading', 'guidedZeroReading'),
    explanationStep('expand-large-number', ExpandLargeNumber),
    guided('guided-expansion', 'guidedExpansion'),
    explanationStep('compare-large-naturals', CompareLargeNaturals),
    guided('guided-large-order', 'guidedLargeOrder'),
  ],
];

/**
 * Classes and steps are joined by position: the first list of stepsOfClasses goes to the first
 * entry of classDefinitions, so reordering one means reordering the other. A definition with no
 * list at its index gets no steps, and a list with no definition is left out. In the rounding
 * pages, marks counts digits from 0 and skips the space: in 3 726, round 1 is the 7 and look 2 is
 * the 2 that decides. Look is one more than round in these examples, since the digit to the right
 * settles the rounding.
 */
export const epigraph = lessonOfClasses({
  id: epigraphId,
  title: 'La sucesión de los números naturales. Secuencias',
  classes: classDefinitions.map(({ id, title }, index) => ({
    id,
    title,
    steps: stepsOfClasses[index] ?? [],
    // The id ties the check to its own class, whatever the position in the list. As an arrow
    // function it asks for the exercises only when the check is called, not while the classes are
    // being mapped. The question count beside it is a fixed 4 for each class and is not computed
    // from the exercises.
    checkExercises: () => naturalClassCheck(id),
    checkQuestionCount: 4,
  })),
  helpScreens: {
    'sequence-help': SequenceHelp,
    'round-nearest': lessonPage({
      title: 'El múltiplo más cercano',
      intro:
        'Redondear es buscar el múltiplo de 10, de 100 o de 1 000 más cercano. Ese múltiplo también se llama número redondo.',
      examples: [
        {
          label: 'A múltiplo de 10',
          expression: '50 < 57 < 60',
          note: 'El 57 está entre 50 y 60.\nEstá más cerca de 60.',
        },
        {
          label: 'A múltiplo de 100',
          expression: '300 < 351 < 400',
          note: 'La mitad es 350.\nDesde 350 sube a 400.\nEl 349 baja a 300.',
        },
        {
          label: 'Escribimos ≈',
          expression: '57 ≈ 60',
          note: 'Se lee: «57 es aproximadamente igual a 60».',
        },
      ],
    }),
    'round-rules': lessonPage({
      title: 'Las reglas del redondeo',
      intro:
        'Mira la cifra amarilla. De 0 a 4, la azul queda igual. De 5 a 9, la azul sube 1. Las cifras a la derecha de la azul cambian a 0.',
      examples: [
        {
          label: 'A múltiplo de 100 (centenas)',
          expression: '3 726 ≈ 3 700',
          marks: { round: 1, look: 2 },
          note: '2 es menor que 5. El 7 queda igual.',
        },
        {
          label: 'A múltiplo de 10 (decenas)',
          expression: '3 726 ≈ 3 730',
          marks: { round: 2, look: 3 },
          note: '6 es mayor que 5. Al 2 se le suma 1.',
        },
        {
          label: 'A múltiplo de 1 000 (millares)',
          expression: '3 726 ≈ 4 000',
          marks: { round: 0, look: 1 },
          note: '7 es mayor que 5. Al 3 se le suma 1.',
        },
        {
          label: 'Si sigue un 5',
          expression: '365 ≈ 370',
          marks: { round: 1, look: 2 },
          note: 'Con un 5 también sube. Al 6 se le suma 1.',
        },
      ],
    }),
    'round-carry': lessonPage({
      title: 'Cuando la cifra marcada es 9',
      intro: 'Si el 9 tiene que subir 1, se forma un 10: 9 + 1 = 10. Por eso cambia también la cifra de su izquierda.',
      examples: [
        {
          label: 'A múltiplo de 10 (decenas)',
          expression: '296 ≈ 300',
          note: 'Marcamos el 9 y sigue un 6.\n29 decenas más 1 son 30 decenas.',
        },
        {
          label: 'A múltiplo de 100 (centenas)',
          expression: '4 970 ≈ 5 000',
          note: 'Marcamos el 9 y sigue un 7.\n49 centenas más 1 son 50 centenas.',
        },
      ],
    }),
    'round-direction': lessonPage({
      title: 'Por defecto o por exceso',
      intro:
        'Si la cifra azul queda igual, el redondeo es por defecto y da un número menor. Si se le suma 1, es por exceso y da un número mayor.',
      examples: [
        {
          label: 'Por defecto',
          expression: '3 726 ≈ 3 700',
          marks: { round: 1, look: 2 },
          note: 'Sigue un 2. El 7 queda igual.\n3 700 es menor que 3 726.',
        },
        {
          label: 'Por exceso',
          expression: '3 726 ≈ 3 730',
          marks: { round: 2, look: 3 },
          note: 'Sigue un 6. Al 2 se le suma 1.\n3 730 es mayor que 3 726.',
        },
      ],
    }),
  },
});
