/** Grade 6, help with one method on fractions at a time, each on a worked example. */
import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import { drawEach, drawTimes } from '@/exercise-ui/text/draw-each';
import { unbroken } from '@/exercise-ui/text/prompt-text';
import { SpokenText } from '@/exercise-ui/text/spoken-picture';
import { FractionLines } from '../page/fraction-lines';
import { CardLabel, ExampleCard } from '../page/lesson-frame';
import { Prose, Scene } from '../page/scene';
import { Caption, Row, Sign } from './fraction-drawings';

// Equivalent fractions

export function EquivalentFractionNumbersHelp() {
  // The three cards go in three directions: 3/14 is expanded by 2 to 6/28, 14/35 is reduced by 7
  // to 2/5, and 2/5 = ?/35 asks for a missing numerator. The last one finds the factor from the
  // denominators first, 5 · 7 = 35, and then applies it above, 2 · 7 = 14. The numbers are written
  // by hand in the fraction line, the calculations and the spoken label, so a new example has to
  // be changed in all three.
  return (
    <Scene title="¿Cómo obtener fracciones equivalentes?">
      <Prose text="Las fracciones equivalentes representan la misma cantidad con números distintos. Para obtenerlas, *ampliamos* (multiplicamos) o *simplificamos* (dividimos) arriba y abajo con el mismo número." />
      <FractionMethodCard
        accessibilityLabel="Ampliamos tres catorceavos por dos. El numerador es 3 por 2, que es 6. El denominador es 14 por 2, que es 28. Obtenemos 6 sobre 28."
        title="Ampliamos por 2"
      >
        <FractionLines text="3/14 = 6/28" />
        <Calculations lines={['Numerador: 3 · 2 = 6', 'Denominador: 14 · 2 = 28']} />
      </FractionMethodCard>
      <FractionMethodCard
        accessibilityLabel="Simplificamos catorce sobre treinta y cinco por siete. El numerador es 14 entre 7, que es 2. El denominador es 35 entre 7, que es 5. Obtenemos 2 sobre 5."
        title="Simplificamos por 7"
      >
        <FractionLines text="14/35 = 2/5" />
        <Calculations lines={['Numerador: 14 : 7 = 2', 'Denominador: 35 : 7 = 5']} />
      </FractionMethodCard>
      <FractionMethodCard
        accessibilityLabel="Dos quintos es igual a una fracción con denominador 35. ¿Qué numerador falta? 5 por 7 es 35, y 2 por 7 es 14. El número que falta es 14."
        title="¿Qué número falta?"
      >
        <FractionLines text="2/5 = ?/35" />
        <Caption text="Primero busca por qué número se multiplicó el 5." />
        <Calculations lines={['5 · 7 = 35', '2 · 7 = 14']} />
        <ClosingLine text="El número que falta es 14." />
      </FractionMethodCard>
      <View className="gap-1 rounded-card bg-brand-soft p-4">
        <Text className="text-body font-bold text-brand">Recuerda:</Text>
        <Text className="text-body text-ink">
          Usa siempre el mismo número arriba y abajo. Al simplificar, las dos divisiones deben ser exactas.
        </Text>
      </View>
    </Scene>
  );
}

/**
 * The label tells the whole worked example in words. It is a separate string, not built from
 * children, so the two must be kept in step.
 */
type FractionMethodCardProps = { title: string; accessibilityLabel: string; children: ReactNode };

/**
 * Draws the title above whatever the caller nests inside and hands the label to ExampleCard as its
 * spoken text. The order of fraction, caption and calculations is left to the caller, unlike in
 * DivisorCheckCard, which fixes it.
 */
function FractionMethodCard({ title, accessibilityLabel, children }: FractionMethodCardProps) {
  return (
    <ExampleCard spoken={accessibilityLabel}>
      <CardLabel text={title} />
      {children}
    </ExampleCard>
  );
}

/**
 * Shows one centred line per string, in the order given. Nothing is calculated here: callers pass
 * finished text, which may be a sum or a whole sentence. The text is also the React key, so the
 * strings of one call must differ from each other.
 */
function Calculations({ lines }: { lines: readonly string[] }) {
  return (
    <View className="rounded-control bg-paper p-3">
      {lines.map((line) => (
        <Text className="text-center text-body font-bold text-ink" key={line}>
          {line}
        </Text>
      ))}
    </View>
  );
}

/**
 * The last sentence of an example, in the brand colour so that it stands apart from the
 * ink-coloured calculations above it.
 */
function ClosingLine({ text }: { text: string }) {
  return <Text className="text-center text-body font-bold text-balance text-brand">{text}</Text>;
}

// The least common multiple

export function FindLeastCommonMultipleHelp() {
  // Takes each prime as often as it occurs in the number that has it most. 10 = 2 · 5 and 12 = 2 ·
  // 2 · 3, so the 2 is taken twice because of 12, the 3 once and the 5 once: 2 · 2 · 3 · 5 = 60.
  // Plain multiplication would give 120, as the shared 2 would count once too often. The card
  // below checks the answer by dividing 60 by both numbers.
  return (
    <Scene title="¿Cómo encontrar el mcm?">
      <Prose text="El mcm de dos números es el *menor múltiplo* que comparten, sin contar el 0. Para encontrarlo, descomponemos cada número en factores primos." />
      <ExampleCard spoken="Diez es dos por cinco. Doce es dos por dos por tres. Tomamos dos veces el dos, una vez el tres y una vez el cinco. Su producto es sesenta.">
        <FactorizationRow factors={[2, 5]} number="10" />
        <FactorizationRow factors={[2, 2, 3]} number="12" />
        <View className="h-px bg-line" />
        <View className="items-center">
          <CardLabel text="Tomamos los factores necesarios" />
        </View>
        <Text className="text-center text-sm text-secondary">Cada factor primo, las veces que más se repite.</Text>
        <FactorizationRow factors={[2, 2, 3, 5]} number="mcm" result="60" />
      </ExampleCard>
      <View className="gap-2 rounded-card bg-brand-soft p-4">
        <Text className="text-body font-bold text-ink">Comprobamos que 60 es múltiplo de los dos:</Text>
        <View>
          {['60 : 10 = 6', '60 : 12 = 5'].map((division) => (
            <SpokenText className="text-center text-xl font-extrabold text-brand" key={division}>
              {division}
            </SpokenText>
          ))}
        </View>
      </View>
      <Prose text="60 es el menor número que es múltiplo de 10 y de 12." />
    </Scene>
  );
}

/**
 * The left side is a string because the same row also shows "mcm" there. The result is passed just
 * for that row; the rows for 10 and 12 already name their value on the left.
 */
type FactorizationRowProps = { number: string; factors: readonly number[]; result?: string };

/**
 * Writes a product as boxed factors. The dot is drawn before a factor when its index is above 0,
 * so [2, 2, 3] reads 12 = 2 · 2 · 3 with no dot at either end. The factors are shown in the order
 * given and are not multiplied, so the caller must make sure that they match the number or the
 * result.
 */
function FactorizationRow({ number, factors, result }: FactorizationRowProps) {
  // A prime can repeat, as the 2 does in 12, so its value could not serve as a unique key the way
  // the text does in Calculations. The boxes have a fixed height but just a minimum width, which
  // lets a factor with more digits widen its box.
  return (
    <Row gap={5}>
      <Sign size={20} text={`${number} =`} />
      {drawEach(factors, (factor, index) => (
        <>
          {index > 0 ? <Sign size={20} text="·" /> : null}
          <View
            className="items-center justify-center rounded-[10px] border bg-brand-soft"
            style={{ height: 36, minWidth: 36, borderColor: '#C9E2FC' }}
          >
            <Text className="text-lg font-extrabold text-brand">{factor}</Text>
          </View>
        </>
      ))}
      {result ? <Sign size={20} text={`= ${result}`} /> : null}
    </Row>
  );
}

// Different denominators

const operations = {
  add: {
    heading: 'Sumar',
    verb: 'sumamos',
    label: '3. Sumamos los numeradores',
    sign: '+',
    result: 43,
    spoken: 'Sumamos los numeradores: 25 sobre 60 más 18 sobre 60 es igual a 43 sobre 60.',
    closing: 'El denominador no se suma: sigue siendo 60.',
  },
  subtract: {
    heading: 'Restar',
    verb: 'restamos',
    label: '3. Restamos los numeradores',
    sign: '−',
    result: 7,
    spoken: 'Restamos los numeradores: 25 sobre 60 menos 18 sobre 60 es igual a 7 sobre 60.',
    closing: 'El denominador no se resta: sigue siendo 60.',
  },
} as const;

/**
 * Shares its first two steps with the subtraction page; the chosen record changes the heading, the
 * verb, step three and the closing sentence.
 */
export function AddUnlikeDenominatorsHelp() {
  return <UnlikeDenominatorsHelp operation="add" />;
}

/**
 * Works on the same pair of fractions as the addition page. 25/60 is the larger one and stands
 * first, so the difference, 7/60, stays positive.
 */
export function SubtractUnlikeDenominatorsHelp() {
  return <UnlikeDenominatorsHelp operation="subtract" />;
}

/**
 * Used twice in step one, in the spoken text and in the visible caption, so both give the same
 * list. The list stops at 60 because 12, 24, 36 and 48 are not multiples of 10.
 */
const multiples = 'Múltiplos de 12: 12, 24, 36, 48, 60. El 60 también es múltiplo de 10.';

/**
 * Steps one and two are fixed: 60 : 12 = 5 turns 5/12 into 25/60, and 60 : 10 = 6 turns 3/10 into
 * 18/60. Step three depends on the operation: 25 + 18 = 43 or 25 − 18 = 7.
 */
function UnlikeDenominatorsHelp({ operation }: { operation: keyof typeof operations }) {
  // The result is stored, not worked out, and it also appears inside the spoken sentence. Changing
  // the fractions of step two therefore means updating both records, their spoken texts and their
  // closing sentences, which name the 60.
  const { heading, verb, label, sign, result, spoken, closing } = operations[operation];
  return (
    <Scene title={`${heading} con denominadores diferentes`}>
      <Prose
        text={`Primero escribimos las dos fracciones con el mismo denominador. Después ${verb} los numeradores.`}
      />
      <ExampleCard
        spoken={`Paso uno: buscamos el menor denominador común. El mínimo común múltiplo de 12 y 10 es 60. ${multiples}`}
      >
        <CardLabel text="1. Buscamos el menor denominador común" />
        <Text className="text-center text-lg font-extrabold text-ink">
          {unbroken('mcm (12; 10) = 2 · 2 · 3 · 5 = 60')}
        </Text>
        <Caption text={multiples} />
      </ExampleCard>
      <ExampleCard spoken="Paso dos: transformamos las fracciones. 5 sobre 12, por 5, es 25 sobre 60. 3 sobre 10, por 6, es 18 sobre 60.">
        <CardLabel text="2. Transformamos las fracciones" />
        <View className="flex-row">
          <Transformed factor="por 5" text="5/12 = 25/60" />
          <View className="w-px bg-line" />
          <Transformed factor="por 6" text="3/10 = 18/60" />
        </View>
        <Caption text="Multiplicamos arriba y abajo por el mismo número." />
      </ExampleCard>
      <ExampleCard spoken={`Paso tres. ${spoken}`}>
        <CardLabel text={label} />
        <FractionLines text={`25/60 ${sign} 18/60 = ${result}/60`} />
      </ExampleCard>
      <View className="rounded-card bg-brand-soft p-4">
        <ClosingLine text={closing} />
      </View>
    </Scene>
  );
}

/**
 * One half of step two, with the factor written below the fractions. The factor is plain text, so
 * the caller must keep it in line with the equation: "por 5" belongs to 5/12 = 25/60.
 */
function Transformed({ text, factor }: { text: string; factor: string }) {
  // Equal flex shares the card between the two halves, and the zero minimum width lets a half
  // shrink below the width of its content.
  return (
    <View className="min-w-0 flex-1 items-center gap-2">
      <FractionLines text={text} />
      <Text className="text-base font-bold text-secondary">{factor}</Text>
    </View>
  );
}

// Can it be simplified?

export function CheckFractionSimplifiedHelp() {
  // The two cards are the two possible outcomes. 21 = 3 · 7 and 35 = 5 · 7 share the 7, and
  // dividing both by it leaves 3/5. 7 and 15 = 3 · 5 share no prime, so 7/15 stays as it is.
  return (
    <Scene title="¿Se puede simplificar?">
      <Prose text="Buscamos si el numerador y el denominador tienen un *divisor común mayor que 1*." />
      <DivisorCheckCard
        accessibilityLabel="21 es 3 por 7, y 35 es 5 por 7. Los dos tienen el factor 7. 21 sobre 35 se simplifica a 3 sobre 5."
        conclusion="Los dos tienen el factor 7."
        fraction="21/35"
        result={<FractionLines text="21/35 = 3/5" />}
        rows={['21 = 3 · 7', '35 = 5 · 7']}
        title="Sí: tienen un divisor común"
      />
      <DivisorCheckCard
        accessibilityLabel="7 es un número primo, y 15 es 3 por 5. No comparten ningún factor mayor que 1. Siete quinceavos ya está simplificada."
        conclusion="La fracción ya es irreducible."
        fraction="7/15"
        result={
          <View className="flex-row items-center justify-center gap-3">
            <FractionLines text="7/15" />
            <Text className="shrink text-body font-bold text-brand">No se puede simplificar.</Text>
          </View>
        }
        rows={['7 = 7', '15 = 3 · 5']}
        title="No: solo comparten el 1"
      />
    </Scene>
  );
}

/**
 * Both outcomes use these same props, so the title and the conclusion carry the yes or no; there
 * is no flag for it.
 */
type DivisorCheckCardProps = {
  title: string;
  accessibilityLabel: string;
  fraction: string;
  /** Both terms in prime factors. */
  rows: readonly string[];
  /**
   * A node instead of text, because the second card puts a sentence beside its fraction.
   */
  result: ReactNode;
  conclusion: string;
};

/**
 * Fixes the order of the argument: fraction, prime factors, result, conclusion. The rows go to
 * Calculations, which uses them as keys, so the two rows must be different strings.
 */
function DivisorCheckCard({ title, accessibilityLabel, fraction, rows, result, conclusion }: DivisorCheckCardProps) {
  return (
    <ExampleCard spoken={accessibilityLabel}>
      <CardLabel text={title} />
      <FractionLines text={fraction} />
      <Calculations lines={rows} />
      {result}
      <Text className="text-center text-sm font-semibold text-secondary">{conclusion}</Text>
    </ExampleCard>
  );
}

// Common divisors

export function FindCommonDivisorExerciseHelp() {
  // First comes a pair with a common divisor, 20 and 45 with 5, then a pair without one. 16 has 2
  // as its sole prime factor and 39 = 3 · 13, so trying 2 and 3 shows one failure in each
  // direction, and the answer is "Ninguno".
  return (
    <Scene title="¿Qué significa divisor común?">
      <Prose text="Un número es divisor común de otros dos si los divide *exactamente*, sin que sobre nada." />
      <ExampleCard spoken="20 se reparte en 5 grupos iguales de 4. 45 se reparte en 5 grupos iguales de 9. Por eso 5 es un divisor común de 20 y 45.">
        <GroupingRow divisor={5} groupSize="4" number="20" />
        <View className="h-px bg-line" />
        <GroupingRow divisor={5} groupSize="9" number="45" />
      </ExampleCard>
      <View className="flex-row items-center gap-3 rounded-card border border-success-line bg-success-soft p-4">
        <View aria-hidden className="size-8 items-center justify-center rounded-full bg-success">
          <Text className="text-lg font-extrabold text-white">✓</Text>
        </View>
        <Text className="shrink text-body font-bold text-balance text-ink">5 divide exactamente a 20 y a 45.</Text>
      </View>
      <ExampleCard spoken="¿Y si ninguno sirve? Probamos con 16 y 39. 2 divide a 16, pero no a 39. 3 divide a 39, pero no a 16. Ningún número mayor que 1 divide a los dos. La respuesta es: Ninguno.">
        <CardLabel text="¿Y si ninguno sirve? 16 y 39" />
        <Calculations lines={['2 divide a 16, pero no a 39.', '3 divide a 39, pero no a 16.']} />
        <ClosingLine text="Ningún número mayor que 1 divide a los dos. Elige «Ninguno»." />
      </ExampleCard>
    </Scene>
  );
}

/**
 * The divisor is a number because it sets how many boxes are drawn. The other two values are just
 * printed, so strings are enough.
 */
type GroupingRowProps = { number: string; divisor: number; groupSize: string };

/**
 * Shows a division as equal groups: as many boxes as the divisor says, each holding the group
 * size. For 20 that is 5 boxes with a 4, closed by 20 : 5 = 4.
 */
function GroupingRow({ number, divisor, groupSize }: GroupingRowProps) {
  // The group size is not derived, so the caller must pass number : divisor, and it has to be
  // exact. The boxes share the full width equally, so the rows for 20 and 45 line up although
  // their groups hold 4 and 9.
  return (
    <View className="gap-2">
      <View className="flex-row items-center gap-2">
        <Text className="min-w-[36px] text-2xl font-extrabold text-ink">{number}</Text>
        <Text className="text-body text-secondary">{`en ${divisor} grupos iguales`}</Text>
      </View>
      <View className="flex-row gap-2">
        {drawTimes(divisor, () => (
          <View className="h-12 min-w-0 flex-1 items-center justify-center rounded-[10px] border-2 border-brand bg-brand-soft">
            <Text className="text-xl font-extrabold text-brand">{groupSize}</Text>
          </View>
        ))}
      </View>
      <Text className="text-center text-body font-bold text-ink">{`${number} : ${divisor} = ${groupSize}`}</Text>
    </View>
  );
}
