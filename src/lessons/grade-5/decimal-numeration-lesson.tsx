/** Grade 5: the decimal numbering system up to the thousands of millions. */
import { Text, View } from 'react-native';
import { PositionValueComparison } from '@/exercise-ui/drawings/place-value-visuals';
import { unbroken } from '@/exercise-ui/text/prompt-text';
import { SpokenPicture } from '@/exercise-ui/text/spoken-picture';
import { decimalAssessment, guidedDecimals } from '@/exercises/grade-5/decimal-numeration/decimal-system';
import { classDefinitions, epigraphId } from '@/exercises/grade-5/decimal-numeration/decimal-system-ids';
import { FittingText } from '@/platform/fitting-text';
import { type EpigraphStep, explanationStep, guidedStep, lessonOfClasses } from '../epigraph';
import { lessonPage } from '../page/lesson-frame';
import { BigMath, Panel, Prose, Scene } from '../page/scene';
import { FindOrderHelp, OrdersHaveNames } from './orders-and-classes-steps';

// The value depends on the position

function TenMakesNextOrder() {
  // Each statement handed to MathCard holds exactly one " = " with a plain space on both sides,
  // because MathCard splits on that text. The five small cards climb one order at a time, from
  // units to hundreds of thousands. The larger card applies the same rule to a count: 1 250 : 10 =
  // 125 with nothing left over. The closing sentence then needs a number that does leave
  // something, so it uses 1 253, where the last digit 3 stays behind as tens.
  return (
    <Scene title="De diez en diez">
      <Prose text="Con 10 unidades formas 1 decena. En todos los órdenes pasa lo mismo:" />
      <View style={{ gap: 7 }}>
        <MathCard text="10 unidades = 1 decena" />
        <MathCard text="10 decenas = 1 centena" />
        <MathCard text="10 centenas = 1 unidad de millar" />
        <MathCard text="10 unidades de millar = 1 decena de millar" />
        <MathCard text="10 decenas de millar = 1 centena de millar" />
      </View>
      <Prose text="Con cantidades grandes también formas grupos de 10:" />
      <MathCard text="1 250 decenas de millar = 125 centenas de millar" />
      <Prose text="Lo que sobra se queda en su orden. Es la última cifra: 1 253 decenas son 125 centenas y 3 decenas." />
    </Scene>
  );
}

/** A statement on a panel of its own. A long one breaks after the sign, and nowhere else: its letters grow little. */
function MathCard({ text }: { text: string }) {
  // The text is cut at the sign and joined again with a no-break space before "=" and an ordinary
  // space after it. A card too wide for one line therefore ends its first line with the sign: "10
  // unidades de millar =" above "1 decena de millar". The panel label takes the text as it was
  // passed, without the special spaces. The 1.15 limit caps how far the system font setting can
  // enlarge the letters.
  return (
    <Panel label={text}>
      <Text className="text-center text-2xl font-extrabold text-brand" maxFontSizeMultiplier={1.15}>
        {text.split(' = ').map(unbroken).join('\u00a0= ')}
      </Text>
    </Panel>
  );
}

/**
 * 3727514 holds the digit 7 twice, and that is what the comparison needs: the first has five
 * digits to its right and is worth 700 000, the second has three and is worth 7 000. The sentence
 * below works out just the first, leaving the second to the pupil. It is fixed text, so another
 * number or target digit means rewriting it too.
 */
function PositionChangesValue() {
  return (
    <View style={{ gap: 17.5 }}>
      <PositionValueComparison digits="3727514" targetDigit="7" />
      <Prose text="Escribe la cifra y un 0 por cada cifra que tiene a su derecha. El primer 7 tiene cinco: 700 000." />
    </View>
  );
}

/**
 * The note asks for a rule that fits the other terms too, because one pair can mislead. In 3; 7;
 * 15; 31 the step from 3 to 7 could be "add 4", but 7 to 15 adds 8. Only doubling and adding 1
 * holds throughout: 3 · 2 + 1 = 7, 7 · 2 + 1 = 15, 15 · 2 + 1 = 31. Nothing computes the terms
 * from the rule, so the two strings of a card must be kept in agreement by hand.
 */
function NumberPatterns() {
  return (
    <Scene
      note="Compara dos términos vecinos: ¿qué operación lleva de uno al otro? Debe servir también para los demás."
      title="Descubrimos la regla"
    >
      <Prose text="Cada término sale del anterior. La regla es siempre la misma." />
      <PatternCard rule="sumamos 25" terms="15; 40; 65; 90" />
      <PatternCard rule="dividimos entre 3" terms="486; 162; 54; 18" />
      <PatternCard rule="multiplicamos por 2 y sumamos 1" terms="3; 7; 15; 31" />
    </Scene>
  );
}

/**
 * Terms arrive as one string separated by semicolons, since the comma is the decimal sign in these
 * lessons. The dash before the rule is added here, so callers pass the bare phrase.
 */
function PatternCard({ terms, rule }: { terms: string; rule: string }) {
  return (
    <Panel>
      <View className="w-full items-center">
        <FittingText className="text-[28px] leading-[36px] font-extrabold text-brand" minimumFontScale={0.65}>
          {terms}
        </FittingText>
        <Text className="text-center text-lg font-extrabold text-brand">— {rule}</Text>
      </View>
    </Panel>
  );
}

// Large numbers

const classesOfNumber = [
  { digits: '5', name: 'MILLARES DE MILLONES' },
  { digits: '014', name: 'MILLONES' },
  { digits: '000', name: 'MILLARES' },
  { digits: '000', name: 'UNIDADES' },
] as const;

/**
 * Digits are kept as strings because the leading zeros matter: as a number, 014 would lose the 0
 * that fills its group of three. Only the first class may be shorter than three digits. The names
 * double as list keys and so must stay different from one another. The spoken label is written by
 * hand, not built from classesOfNumber, so a change to one needs the same change in the other and
 * in the reading below, where 5 thousands of millions and 14 millions become "cinco mil catorce
 * millones".
 */
function ReadLargeNumbers() {
  return (
    <Scene title="Cada tres cifras forman una clase">
      <Prose text="Separa el número en grupos de tres cifras, desde la derecha. Cada grupo tiene un nombre:" />
      <SpokenPicture
        className="flex-row gap-1"
        label="5 014 000 000 en clases: 5 millares de millones, 14 millones, 0 millares y 0 unidades."
      >
        {classesOfNumber.map(({ digits, name }) => (
          <View className="min-w-0 flex-1 items-center gap-1 rounded-[14px] bg-brand-soft px-0.5 py-3" key={name}>
            <Text className="text-3xl font-extrabold text-brand">{digits}</Text>
            <Text className="text-center text-[10px] leading-[13px] font-bold text-secondary">{name}</Text>
          </View>
        ))}
      </SpokenPicture>
      <Prose text="Se lee *cinco mil catorce millones*. Las clases 000 no se nombran." />
      <Prose text="Al escribir, cada grupo después del primero lleva tres cifras. Complétalo con ceros: *dos mil siete* es 2 007." />
    </Scene>
  );
}

/**
 * The exponents are Unicode superscript characters inside plain strings, so no extra markup is
 * needed to raise them. Each exponent has to match the zeros typed after the 1: 10¹² is a 1
 * followed by four groups of three.
 */
function PowersOfTen() {
  return (
    <Scene note="En 10¹² el exponente es 12: escribe un 1 y doce ceros." title="Potencias de diez">
      <Prose text="El número pequeño de arriba es el exponente. Dice cuántos ceros van después del 1: 10² = 100." />
      <BigMath text="10¹⁰ = 10 000 000 000" />
      <BigMath text="10¹² = 1 000 000 000 000" />
    </Scene>
  );
}

// Order

function CompareLargeNumbers() {
  return (
    <Scene
      note="Para ordenar varios números, compáralos igual y escribe cada vez el menor de los que quedan."
      title="Compara desde la izquierda"
    >
      <Prose text="El número con más cifras es mayor. Si tienen las mismas, decide la primera cifra distinta. Si no hay ninguna distinta, son iguales (=)." />
      <Panel label="45 678 es menor que 45 768">
        <FittingText
          className="w-full text-center text-[28px] leading-[36px] font-extrabold text-brand"
          minimumFontScale={0.65}
        >
          {'45\u00a0'}
          <Deciding digit="6" />
          {'78 < 45\u00a0'}
          <Deciding digit="7" />
          68
        </FittingText>
      </Panel>
      <Prose text="El 4 y el 5 son iguales en los dos. Después, 6 es menor que 7: ya sabes cuál es menor." />
    </Scene>
  );
}

/** It belongs inside another text. */
function Deciding({ digit }: { digit: string }) {
  // Nested in another Text, it inherits size and weight from there and sets only the colours. The
  // narrow no-break spaces widen the coloured patch around the digit and keep the line from
  // breaking at its edges, which would split the number in two.
  return <Text className="bg-achievement-soft text-achievement-text">{`\u202f${digit}\u202f`}</Text>;
}

/** In the order of the classes. */
const stepsOfClasses: readonly (readonly EpigraphStep[])[] = [
  [
    explanationStep('ten-makes-next-order', TenMakesNextOrder),
    guidedStep('group-decimal-orders', () => guidedDecimals().guidedGrouping),
    explanationStep('position-changes-value', PositionChangesValue),
    guidedStep('identify-two-values', () => guidedDecimals().guidedPlaceValue),
    explanationStep('orders-have-names', OrdersHaveNames),
    guidedStep('identify-order', () => guidedDecimals().guidedOrder),
    explanationStep('number-patterns', NumberPatterns),
  ],
  [
    explanationStep('read-large-numbers', ReadLargeNumbers),
    explanationStep('powers-of-ten', PowersOfTen),
    explanationStep(
      'compose-number',
      lessonPage({
        title: 'Formamos el número',
        intro: 'Escribe las clases de izquierda a derecha. Después de la primera, cada clase ocupa tres lugares.',
        examples: [
          {
            label: 'Una clase vacía',
            expression: '4 millones + 25 unidades\n= 4 000 025',
            note: 'No hay millares: van tres ceros.\nLas 25 unidades se escriben 025.',
          },
          {
            label: 'Todas las clases',
            expression: '6 millones + 310 millares\n+ 52 unidades\n= 6 310 052',
            note: 'Las 52 unidades se escriben 052.',
          },
          {
            label: 'Una sola clase',
            expression: '5 centenas + 7 decenas\n+ 2 unidades = 572',
            note: 'Cada cifra va en su lugar.',
          },
        ],
      }),
    ),
    explanationStep(
      'decompose-number',
      lessonPage({
        title: 'Descomponemos el número',
        intro: 'Cada cifra vale según su lugar. Los lugares con 0 no se escriben.',
        examples: [
          {
            label: 'Con sumas',
            expression: '4 057 = 4 000 + 50 + 7',
            note: 'El 0 de las centenas no se escribe.',
          },
          {
            label: 'Con potencias de 10',
            expression: '4 057 = 4 · 10³\n+ 5 · 10 + 7 · 1',
            note: '4 000 = 4 · 10³, 50 = 5 · 10 y 7 = 7 · 1.',
          },
        ],
      }),
    ),
    guidedStep('guided-reading', () => guidedDecimals().guidedReading),
  ],
  [
    explanationStep('compare-large-numbers', CompareLargeNumbers),
    explanationStep(
      'predecessor-successor',
      lessonPage({
        title: 'Antecesor y sucesor',
        intro: 'El antecesor está una unidad antes. El sucesor está una unidad después.',
        examples: [
          {
            label: 'Antecesor',
            expression: '4 080 000 − 1\n= 4 079 999',
            note: 'El 8 baja a 7.\nLos ceros que siguen pasan a ser 9.',
          },
          {
            label: 'Sucesor',
            expression: '4 079 999 + 1\n= 4 080 000',
            note: 'Los 9 del final pasan a ser 0.\nEl 7 sube a 8.',
          },
        ],
      }),
    ),
    guidedStep('guided-comparison', () => guidedDecimals().guidedComparison),
  ],
];

/**
 * Definitions and steps are paired by index alone, so reordering or inserting a class in
 * classDefinitions calls for the same change in stepsOfClasses. A definition with no matching
 * entry gets an empty list of steps, and a surplus entry is dropped without notice. The spread
 * comes first, so steps and completeWithoutCheck override fields of the same name. The guided
 * steps pass arrow functions, so loading this module does not yet call guidedDecimals.
 */
export const epigraph = lessonOfClasses({
  id: epigraphId,
  title: 'El sistema de numeración decimal',
  classes: classDefinitions.map((definition, index) => ({
    ...definition,
    steps: stepsOfClasses[index] ?? [],
    completeWithoutCheck: true,
  })),
  helpScreens: { 'find-order': FindOrderHelp },
  assessment: { createExercises: decimalAssessment, questionCount: 6 },
});
