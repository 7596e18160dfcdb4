/** Grade 6, pages on decimals as fractions, digit by digit and on the number line. */
import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import { DecimalNumberLine as NumberLineView } from '@/exercise-ui/drawings/decimal-number-line';
import { DecimalPlaceValueBoard } from '@/exercise-ui/drawings/decimal-place-value-board';
import { drawEach } from '@/exercise-ui/text/draw-each';
import { FractionNotationView } from '@/exercise-ui/text/fraction-notation';
import { SpokenPicture, SpokenText } from '@/exercise-ui/text/spoken-picture';
import { decimalNumberLineTeachingPresentation } from '@/exercises/grade-6/decimal-division/division-guided';
import { fractionRowItems } from '../page/fraction-row-items';
import { Prose, Scene } from '../page/scene';

// Decimals and fractions

export function DecimalFractionConversion() {
  // Colours carry meaning on this page: tenths green, hundredths blue, thousandths purple. The
  // examples follow it, 1207/100 in blue and 125/10 in green. The page asks not to simplify
  // because 125/10 would become 25/2, whose denominator is no longer 10, 100 or 1 000.
  return (
    <Scene title="Fracciones decimales y decimales">
      <Prose text="Divide la unidad en 10, 100 o 1 000 partes iguales. Cada parte se escribe como fracción o con coma." />
      <View className="gap-2">
        <FormulaCard name="Décimas" text="1/10 → 0,1" tone="green" />
        <FormulaCard name="Centésimas" text="1/100 → 0,01" tone="blue" />
        <FormulaCard name="Milésimas" text="1/1000 → 0,001" tone="purple" />
      </View>
      <FormulaCard text="1207/100 = 12,07" tone="blue" />
      <Prose text="El 100 tiene *dos ceros*: van *dos cifras* después de la coma. Si faltan cifras, pon ceros delante." />
      <FormulaCard text="12,5 = 125/10" tone="green" />
      <Prose text="Al revés, quita la coma. Una cifra después de la coma: el denominador es 10. No simplifiques." />
    </Scene>
  );
}

/**
 * 1000 has three zeros but 28 only two digits, so one zero goes in front: 0,028. The board gets
 * the digits alone, units first and without the comma, so its first 0 is the whole part.
 */
export function DecimalFractionWorkedExample() {
  return (
    <Scene title="Un ejemplo con milésimas">
      <FormulaCard text="28/1000 = 0,028" tone="green" />
      <DecimalPlaceValueBoard digits={['0', '0', '2', '8']} />
      <Prose text="28 milésimas son 0 décimas, 2 centésimas y 8 milésimas. Los ceros guardan el lugar de cada cifra." />
    </Scene>
  );
}

/**
 * The way back from a decimal with zeros: two digits after the comma make the denominator 100, and
 * 007 without the comma is just 7.
 */
export function DecimalToFraction() {
  return (
    <Scene title="De decimal a fracción">
      <Prose text="Un decimal se puede escribir como fracción decimal." />
      <FormulaCard text="0,07 = 7/100" tone="blue" />
      <Prose text="El 7 está en las centésimas: son 7 partes de 100." />
    </Scene>
  );
}

// Places

export function DecimalPlaceValue() {
  // `digits` and `placeValues` run in parallel, five entries each, and index 2 is the 0 between
  // the 4 and the 7. A different number means changing all three and the texts. Without that 0 the
  // 7 would be worth 0,07 instead of 0,007, which is what the yellow card shows.
  return (
    <Scene title="Cada cifra tiene su lugar">
      <Prose text="En 3,4071 cada cifra vale según su lugar." />
      <Prose text="Cuenta desde la coma hacia la derecha: 1.º décimas, 2.º centésimas, 3.º milésimas y 4.º diezmilésimas." />
      <DecimalPlaceValueBoard
        appearance="teaching"
        digits={['3', '4', '0', '7', '1']}
        highlightedIndex={2}
        placeValues={[
          '3 unidades',
          '4 décimas\n(0,4)',
          '0 centésimas\n(0,00)',
          '7 milésimas\n(0,007)',
          '1 diezmilésima\n(0,0001)',
        ]}
      />
      <YellowCard>
        <Prose text="El 0 guarda el lugar de las centésimas. Sin él, el 7 pasa a las centésimas y el número cambia:" />
        <SpokenText className="text-center text-2xl font-extrabold text-ink">3,4071 → 3,471</SpokenText>
      </YellowCard>
    </Scene>
  );
}

// The number line

export function DecimalNumberLine() {
  // From 1,20 to 1,30 is 0,10, so ten steps are 0,01 each, and 1,20 + 7 · 0,01 = 1,27. The
  // drawing's data comes from the guided exercises, while the heading, the start label and the
  // text are written here and have to agree with it. The drawing is imported as `NumberLineView`
  // because this page already has its name.
  return (
    <Scene title="Decimales en la recta numérica">
      <YellowCard>
        <Text className="text-center text-xl font-extrabold text-ink">De 1,20 a 1,30</Text>
        <NumberLineView
          appearance="teaching"
          presentation={decimalNumberLineTeachingPresentation}
          showAxisLabels={false}
          showPointLabels
          startPointLabel="1,20"
        />
        <Prose text="Hay 10 pasos iguales. Cada paso es una centésima: 0,01. Con 7 pasos desde 1,20 llegas a 1,27." />
        <Prose text="Con una cifra después de la coma, como de 8,0 a 9,0, cada paso es una décima. Con tres, como de 0,020 a 0,030, cada paso es una milésima." />
      </YellowCard>
    </Scene>
  );
}

/**
 * Equal length makes the comparison one of whole numbers: 40 hundredths against 35. Without the
 * added zero, 4 against 35 would point to the wrong decimal.
 */
export function DecimalComparison() {
  return (
    <Scene title="¿Cuál decimal es mayor?">
      <Prose text="Escribe los dos números con la misma cantidad de cifras después de la coma." />
      <FormulaCard text="0,4 = 0,40" tone="green" />
      <Prose text="Ahora compara:" />
      <FormulaCard text="0,40 > 0,35" tone="purple" />
      <Toned tone="green">
        <Prose text="0,4 es mayor que 0,35: está más a la derecha en la recta." />
      </Toned>
    </Scene>
  );
}

// Cards

const tones = {
  green: { border: '#B8DFA8', ground: '#EFF8E9', text: '#347A29' },
  blue: { border: '#B5D1F1', ground: '#EDF5FF', text: '#195DB5' },
  purple: { border: '#DCC1EF', ground: '#F6EDFC', text: '#773D9D' },
  yellow: { border: '#F1D16B', ground: '#FFF7DD', text: '#8A5B00' },
} as const;
type Tone = keyof typeof tones;

/**
 * `label` is optional because only `FormulaCard` has a line to be spoken as one; the other cards
 * hold sentences.
 */
type TonedProps = { tone: Tone; children: ReactNode; label?: string };

/**
 * Border and ground go in through `style`, since they are plain colour values looked up at run
 * time and not class names. The tone's `text` colour is not applied here: a card that wants it
 * sets it on its own `Text`, as `FormulaCard` does.
 */
function Toned({ tone, children, label }: TonedProps) {
  const { border, ground } = tones[tone];
  return (
    <SpokenPicture
      className="gap-3 rounded-card border p-4"
      label={label}
      style={{ borderColor: border, backgroundColor: ground }}
    >
      {children}
    </SpokenPicture>
  );
}

/**
 * Passes no label on, so a caller cannot give the card one spoken line; use `Toned` directly for
 * that.
 */
function YellowCard({ children }: { children: ReactNode }) {
  return <Toned tone="yellow">{children}</Toned>;
}

/** A line of numbers and drawn fractions, after the name of a place where it has one. Like the fractions, it never grows. */
function FormulaCard({ text, tone, name }: { text: string; tone: Tone; name?: string }) {
  // One style object for the name and the plain parts of the line, so both keep the card's colour.
  // The drawn fractions are not given it.
  const color = { color: tones[tone].text };
  // An array item is a numerator and denominator and is drawn as a fraction; any other item is
  // turned into a string and shown as text. So "1/10 → 0,1" mixes both, while "0,40 > 0,35" has no
  // fraction to draw. The name takes the free width and pushes the formula to the right; without a
  // name the formula is centred. The label joins the two, as in "Décimas: 1/10 → 0,1".
  return (
    <Toned label={name ? `${name}: ${text}` : text} tone={tone}>
      <View className="flex-row items-center justify-center gap-3">
        {name ? (
          <Text allowFontScaling={false} className="flex-1 text-lg font-extrabold" style={color}>
            {name}
          </Text>
        ) : null}
        {drawEach(fractionRowItems(text), (item) =>
          Array.isArray(item) ? (
            <FractionNotationView fraction={{ numerator: item[0], denominator: item[1] }} size="compact" />
          ) : (
            <Text allowFontScaling={false} className="text-3xl font-extrabold" style={color}>
              {`${item}`}
            </Text>
          ),
        )}
      </View>
    </Toned>
  );
}
