/** Grade 6, pages on what a fraction is: part of a whole or of a set, more than a whole, a place on the line. */
import { Text, View } from 'react-native';
import Svg, { Rect } from 'react-native-svg';
import { Copy, Description } from '@/app/ui/ui-kit';
import { FractionNumberLineVisual } from '@/exercise-ui/drawings/fraction-number-line';
import { drawEach, drawTimes } from '@/exercise-ui/text/draw-each';
import { INK } from '@/exercise-ui/text/drawing-colors';
import { DENOMINATOR_COLOR, NUMERATOR_COLOR } from '@/exercise-ui/text/fraction-notation';
import { SpokenPicture } from '@/exercise-ui/text/spoken-picture';
import { FractionConclusionCard } from '../page/fraction-conclusion-card';
import { FractionPartsBar } from '../page/fraction-parts-bar';
import { ExampleCard } from '../page/lesson-frame';
import { MarkedText, Prose, Scene } from '../page/scene';
import { unlikeDenominatorExample } from '../page/unlike-denominator-example';
import {
  CellBar,
  CodedFraction,
  FractionCircleDiagram,
  MixedNumberNotation,
  PartWholeFractionVisual,
  Row,
  Sign,
  Words,
} from './fraction-drawings';

// Part of a whole

export function PizzaIntroduction() {
  // The sentences name 10 equal parts and 7 coloured ones, and the fraction below repeats them as
  // [7, 10]. PartWholeFractionVisual gets no props here, so these numbers have to follow what it
  // draws. The stars in the sentences are left for MarkedText to handle, and each sentence doubles
  // as its React key.
  return (
    <Scene title="Mira esta fracción">
      <PartWholeFractionVisual />
      {['La pizza entera es *el todo*.', 'Está dividida en *10 partes iguales.*', '*7* partes están *coloreadas.*'].map(
        (text) => (
          <Description key={text}>
            <MarkedText text={text} />
          </Description>
        ),
      )}
      <View className="flex-row flex-wrap items-center gap-3">
        <Description>7 de 10 se escribe así:</Description>
        <CodedFraction label="Siete décimos" of={[7, 10]} size="small" />
      </View>
      <Description>
        <MarkedText text="Esto es una *fracción.*" />
      </Description>
      <FractionConclusionCard>
        <Text className="text-body text-ink italic">Una fracción dice cuántas partes de un todo tenemos.</Text>
      </FractionConclusionCard>
    </Scene>
  );
}

/**
 * Ties the two numbers to their meaning by colour: the numerator colour returns in its definition,
 * in the filled cells of the square and in the 5 of the closing text, and the denominator colour
 * in its own definition and in the 16.
 */
export function NumeratorDenominator() {
  // The example 5/16 is repeated in the notation, in the square, in the spoken labels and in the
  // closing text, and none of them is derived from another. In that last text the words are string
  // expressions because JSX would drop the line break and trim the space at the edge of a line.
  return (
    <Scene title="¿Qué nos dice esta fracción?">
      <Prose text="Cada número de la fracción dice algo distinto." />
      <View className="flex-row gap-4 rounded-card border border-line bg-white p-4">
        <CodedFraction label="Cinco dieciseisavos" of={[5, 16]} size="xl" />
        <View className="min-w-0 flex-1 justify-between py-2">
          <Definition color={NUMERATOR_COLOR} text="Las partes que tomamos del todo." title="Numerador" />
          <Definition
            color={DENOMINATOR_COLOR}
            text="Las partes iguales en que se divide el todo."
            title="Denominador"
          />
        </View>
      </View>
      <SpokenPicture
        className="self-center"
        label="El cuadrado es el todo. Está dividido en dieciséis partes iguales, y cinco están coloreadas."
      >
        <SixteenPartSquare />
      </SpokenPicture>
      <Copy>
        <Text className="font-bold" style={{ color: NUMERATOR_COLOR }}>
          5
        </Text>
        {' cuenta las partes coloreadas.\n'}
        <Text className="font-bold" style={{ color: DENOMINATOR_COLOR }}>
          16
        </Text>
        {' cuenta todas las partes iguales.'}
      </Copy>
    </Scene>
  );
}

/**
 * The title grows with the reader's font setting up to 1.15 times, which limits how far it can
 * outgrow the space beside the large fraction. The explanation under it has no such limit. The
 * colour is the caller's, so that it can match the number that is being defined.
 */
function Definition({ title, text, color }: { title: string; text: string; color: string }) {
  return (
    <View>
      <Text className="text-lg font-extrabold" maxFontSizeMultiplier={1.15} style={{ color }}>
        {`→ ${title}`}
      </Text>
      <Text className="text-sm text-secondary">{text}</Text>
    </View>
  );
}

/**
 * Numbers the cells from 0, row by row. The remainder by 4 gives the column and the whole quotient
 * gives the row: cell 6 is in column 2 of row 1, at x = 2 + 2 · 24 = 50 and y = 2 + 24 = 26. Cells
 * 0 to 4 are filled, which is the whole top row and the first cell of the next.
 */
function SixteenPartSquare() {
  // Four cells of 24 make 96, and the margin of 2 on both sides fills the view box of 100. The
  // outline is 4 thick and centred on its edge, so it reaches exactly to 0 and 100 without being
  // cut off. It comes last because SVG paints later shapes on top, and it has to cover the thinner
  // cell borders at the rim.
  return (
    <Svg height={160} viewBox="0 0 100 100" width={160}>
      {drawTimes(16, (cell) => (
        <Rect
          fill={cell < 5 ? NUMERATOR_COLOR : '#EEF4FA'}
          height={24}
          stroke={INK}
          strokeWidth={2}
          width={24}
          x={2 + (cell % 4) * 24}
          y={2 + Math.floor(cell / 4) * 24}
        />
      ))}
      <Rect fill="none" height={96} rx={2} stroke={INK} strokeWidth={4} width={96} x={2} y={2} />
    </Svg>
  );
}

/**
 * Moves from one divided object to a set: the whole is now 15 separate balls, and 7 coloured ones
 * make 7/15.
 */
export function FractionSetIntroduction() {
  // Five balls of 40 and the four gaps between them give 5 · 40 + 4 · 12 = 248. With less width
  // the fifth ball would wrap, and the drawing would no longer show the three rows of five that
  // the spoken label describes. Balls 0 to 6 are coloured: the first row and two of the second.
  return (
    <Scene title="El todo también puede ser un conjunto">
      <SpokenPicture
        className="items-center rounded-card bg-brand-soft py-5"
        label="Hay quince bolas en tres filas de cinco. Siete están coloreadas."
      >
        {/* Exactly as wide as five balls, on every phone. */}
        <View className="flex-row flex-wrap" style={{ width: 248, gap: 12 }}>
          {drawTimes(15, (ball) => (
            <View
              className={`rounded-full ${ball < 7 ? 'border-brand bg-brand' : 'border-secondary bg-white'}`}
              style={ballSize}
            />
          ))}
        </View>
      </SpokenPicture>
      <View className="gap-3 rounded-card border bg-brand-soft p-4" style={{ borderColor: '#C9E2FC' }}>
        <Text className="text-2xl font-extrabold text-ink">El todo son las 15 bolas.</Text>
        <Prose text="7 de las 15 bolas están coloreadas." />
        <View className="items-center">
          <CodedFraction label="Siete quinceavos" of={[7, 15]} />
        </View>
      </View>
    </Scene>
  );
}

/**
 * React Native counts the border as part of the width, so a ball stays 40 wide with its border of
 * 3. A change of size here also changes the row width of 248 above.
 */
const ballSize = { width: 40, height: 40, borderWidth: 3 } as const;

// More than a whole

export function ProperAndImproperFractions() {
  // Shows the three cases against the same denominator, 15: 7 is below it, 15 is equal to it and
  // 19 is above it. The equal case sits in the improper card because the definition there says
  // "greater than or equal". The bars of an example must add up to its numerator: 15 + 4 = 19.
  return (
    <Scene title="Fracciones propias e impropias">
      <View className={typeCard}>
        <TypeTitle text="El numerador es menor que el denominador." title="Fracción propia" />
        <FifteenthsExample
          bars={[7]}
          label="Siete quinceavos: 7 de 15 partes coloreadas. Es menor que 1."
          numerator={7}
          relation="Es menor que 1."
        />
      </View>
      <View className={typeCard}>
        <TypeTitle text="El numerador es mayor o igual que el denominador." title="Fracción impropia" />
        <FifteenthsExample
          bars={[15]}
          label="Quince quinceavos: las 15 partes están coloreadas. Es igual a 1."
          numerator={15}
          relation="Es igual a 1."
        />
        <View className="h-px bg-line" />
        <FifteenthsExample
          bars={[15, 4]}
          label="Diecinueve quinceavos: una barra completa y 4 de 15 partes de otra. Es mayor que 1. Es un entero y cuatro quinceavos."
          mixed
          numerator={19}
          relation="Es mayor que 1."
        />
      </View>
    </Scene>
  );
}

/**
 * Shared by both cards of the proper and improper page and by the card that compares a half with a
 * third, so a change of style reaches both pages.
 */
const typeCard = 'gap-4 rounded-card border border-line bg-white p-4';

/**
 * Heads a card with the name of the kind of fraction and the rule that decides it; the examples
 * below apply that rule.
 */
function TypeTitle({ title, text }: { title: string; text: string }) {
  return (
    <View>
      <Text className="text-lg font-extrabold text-ink">{title}</Text>
      <Text className="text-base text-secondary">{text}</Text>
    </View>
  );
}

/**
 * The numerator, the bars and the label describe the same amount three times. Nothing checks them
 * against each other, so they must be changed together.
 */
type FifteenthsExampleProps = {
  numerator: number;
  /**
   * The sentence that compares the fraction with 1. It is passed in and not worked out from the
   * numerator.
   */
  relation: string;
  /** How many cells of each bar have their colour. */
  bars: readonly number[];
  /**
   * Speaks for the whole example, so it covers the fraction, the bars and the comparison with 1.
   */
  label: string;
  /** Also written as a mixed number. */
  mixed?: boolean;
};

/**
 * Writes the fraction and its relation to 1 above one bar of 15 cells for each entry in bars. The
 * mixed number is fixed at one whole and 4/15, so the mixed flag fits just the example with
 * numerator 19; another numerator would need its own whole and rest.
 */
function FifteenthsExample({ numerator, relation, bars, label, mixed = false }: FifteenthsExampleProps) {
  return (
    <SpokenPicture className="gap-3" label={label}>
      <View className="flex-row flex-wrap items-center gap-3">
        <CodedFraction label="" of={[numerator, 15]} size="small" />
        {mixed ? (
          <>
            <Sign text="=" />
            <MixedNumberNotation
              denominator={15}
              label="Un entero y cuatro quinceavos"
              numerator={4}
              size="inline"
              whole={1}
            />
          </>
        ) : null}
        <Text className="text-base font-bold text-ink">{relation}</Text>
      </View>
      <View style={{ gap: 6 }}>
        {drawEach(bars, (filled) => (
          <CellBar cells={15} className="h-7 w-full max-w-[300px]" filled={filled} />
        ))}
      </View>
    </SpokenPicture>
  );
}

/**
 * Introduces the mixed number by drawing, before ImproperToMixedNumberDivision reaches it by
 * calculation.
 */
export function ImproperToMixedNumber() {
  // The list [3, 3, 3, 2] is 11/3 split into circles: three full ones use 9 thirds, and 11 − 9 = 2
  // thirds are left. The same split gives the whole 3 and the numerator 2 of the mixed number.
  // These are written separately, so another fraction needs a new list, new notation and new
  // spoken text.
  return (
    <Scene title="De fracción impropia a número mixto">
      <Prose text="Una fracción impropia también se escribe como número mixto. Míralo en un dibujo." />
      <ExampleCard spoken="Once tercios se dibujan con tres círculos completos y otro con dos tercios coloreados. Once tercios son tres enteros y sobran dos tercios: tres enteros y dos tercios.">
        <View style={{ gap: 16 }}>
          <Row>
            <CodedFraction label="" of={[11, 3]} size="small" />
            <Words text="se puede dibujar así:" />
          </Row>
          <View className="flex-row items-start" style={{ gap: 4 }}>
            {drawEach([3, 3, 3, 2], (filled) => (
              <ThirdsCircle filled={filled} />
            ))}
          </View>
          <Row>
            <CodedFraction label="" of={[11, 3]} size="small" />
            <Words text="son *3 enteros* y sobran" />
            <CodedFraction label="" of={[2, 3]} size="small" />
          </Row>
          <Row>
            <CodedFraction label="Once tercios" of={[11, 3]} />
            <Sign size={36} text="=" />
            <MixedNumberNotation denominator={3} label="Tres enteros y dos tercios" numerator={2} whole={3} />
          </Row>
        </View>
      </ExampleCard>
      <FractionConclusionCard>
        <SpokenPicture className="flex-row items-center gap-3" label="Tres enteros y dos tercios es un número mixto.">
          <MixedNumberNotation denominator={3} label="" numerator={2} size="inline" whole={3} />
          <Text className="shrink text-body font-bold text-ink">es un número mixto.</Text>
        </SpokenPicture>
      </FractionConclusionCard>
    </Scene>
  );
}

/**
 * One circle of the row with its amount below. A count of 3 fills the circle and reads "1 entero";
 * any other count is written as a small fraction over 3, so the last circle shows 2 above 3.
 */
function ThirdsCircle({ filled }: { filled: number }) {
  // The circles share the width equally and line up at the top, since the caption of a full circle
  // and the stacked fraction differ in height. The bar between the two numbers is a plain view 2
  // high.
  return (
    <View className="min-w-0 flex-1 items-center gap-1">
      <FractionCircleDiagram denominator={3} numerator={filled} size={64} />
      {filled === 3 ? (
        <Text className="text-sm font-bold text-secondary">1 entero</Text>
      ) : (
        <View className="items-center">
          <Text className="text-sm leading-[16px] font-extrabold" style={{ color: NUMERATOR_COLOR }}>
            {filled}
          </Text>
          <View className="rounded-full bg-interactive" style={{ height: 2, width: 16 }} />
          <Text className="text-sm leading-[16px] font-extrabold" style={{ color: DENOMINATOR_COLOR }}>
            3
          </Text>
        </View>
      )}
    </View>
  );
}

/** What each number of the division becomes, in the colour that it has in the mixed number. */
const divisionRoles = [
  { value: 6, fill: '#DFE7EF', color: INK, text: 'El cociente: los enteros.' },
  { value: 3, fill: '#DCEBFF', color: NUMERATOR_COLOR, text: 'El resto: el numerador.' },
  { value: 4, fill: '#FFF0D9', color: DENOMINATOR_COLOR, text: 'El divisor: el denominador, que no cambia.' },
] as const;
/**
 * Names the entries by their position, so the order in divisionRoles must stay quotient,
 * remainder, divisor. Swapping two entries would put wrong numbers into the equation without a
 * type error, as they have the same shape.
 */
const [quotient, remainder, divisor] = divisionRoles;

/**
 * Same step as ImproperToMixedNumber, but by division: 27 : 4 = 6 with 3 left over, since 6 · 4 +
 * 3 = 27. The remainder has to be smaller than the divisor, or another whole could still be taken
 * out.
 */
export function ImproperToMixedNumberDivision() {
  // The equation picks the three entries by name, and the list below it runs through the same
  // entries, so value and colour agree in both. The 27, the closing mixed number and the spoken
  // text are written out on their own and must be changed along with divisionRoles.
  return (
    <Scene title="De fracción impropia a número mixto">
      <Prose text="Para escribir una fracción impropia como número mixto, dividimos." />
      <ExampleCard spoken="Dividimos el numerador entre el denominador. 27 entre 4 es 6 y sobran 3. El cociente, 6, son los enteros. El resto, 3, es el numerador. El divisor, 4, es el denominador, que no cambia. Entonces, 27 cuartos son seis enteros y tres cuartos.">
        <Text className="text-center text-body font-bold text-ink">Dividimos el numerador entre el denominador.</Text>
        <Text className="text-center text-2xl font-extrabold text-ink">
          {'27 : '}
          <Text style={{ color: divisor.color }}>{divisor.value}</Text>
          {' = '}
          <Text style={{ color: quotient.color }}>{quotient.value}</Text>
          {' y sobran '}
          <Text style={{ color: remainder.color }}>{remainder.value}</Text>
        </Text>
        <View className="gap-2 rounded-control p-3" style={{ backgroundColor: '#F1F7FF' }}>
          {drawEach(divisionRoles, ({ value, fill, color, text }) => (
            <View className="flex-row items-center gap-3">
              <View
                className="items-center justify-center rounded-[10px]"
                style={{ width: 48, height: 40, backgroundColor: fill }}
              >
                <Text className="text-2xl font-extrabold" style={{ color }}>
                  {value}
                </Text>
              </View>
              <Text className="shrink text-sm text-secondary">{text}</Text>
            </View>
          ))}
        </View>
        <Text className="text-body font-bold text-ink">Entonces:</Text>
        <View className="rounded-control p-3" style={{ backgroundColor: '#F1F7FF' }}>
          <Row>
            <CodedFraction label="Veintisiete cuartos" of={[27, 4]} />
            <Sign size={36} text="=" />
            <MixedNumberNotation denominator={4} label="Seis enteros y tres cuartos" numerator={3} whole={6} />
          </Row>
        </View>
      </ExampleCard>
    </Scene>
  );
}

// On the line

export function FractionNumberLine() {
  // The line has 10 intervals of one tenth, so it ends at 1, and the mark at index 7 counts seven
  // jumps from 0, not seven tick marks including the 0. The two sentences below take the
  // denominator from the intervals and the numerator from the jumps.
  return (
    <Scene title="Las fracciones en el rayo numérico">
      <Prose text="Las fracciones también tienen su lugar en el rayo numérico, la recta que empieza en 0." />
      <View className="rounded-card border border-line bg-white px-2 py-4">
        <FractionNumberLineVisual
          accessibilityLabel="El rayo numérico va de cero a uno en diez partes iguales. Un punto está a siete saltos de cero: siete décimos."
          line={{ denominator: 10, intervalCount: 10, markedIndex: 7, labelMode: 'endpoints' }}
          showMarkedValue
          variant="plain"
        />
      </View>
      <Prose text="De 0 a 1 hay *10 partes iguales*. Por eso, el denominador es 10." />
      <Prose text="El punto está a *7 saltos* de 0. Por eso, el numerador es 7." />
      <FractionConclusionCard>
        <SpokenPicture className="flex-row items-center gap-3" label="El punto es siete décimos.">
          <Text className="text-body font-bold text-ink">El punto es</Text>
          <CodedFraction label="Siete décimos" of={[7, 10]} size="small" />
        </SpokenPicture>
      </FractionConclusionCard>
    </Scene>
  );
}

// Parts of different size

export function UnlikePartsMeaning() {
  // The two bars come from a shared example, but the texts here name 1/2 and 1/3 outright. If that
  // example gets other fractions, the sentences and labels on this page have to change too.
  const { left, right } = unlikeDenominatorExample;
  // The label stands after the spread, so it wins over a label that the shared object might carry.
  // Comparing the bars gives the reason for the common denominator: a half and a third cannot be
  // counted together until both are cut into parts of one size, such as 3/6 and 2/6.
  return (
    <Scene title="¿Por qué igualamos las partes?">
      <Prose text="*1/2* y *1/3* son partes del mismo todo, pero no tienen el mismo tamaño." />
      <View className={typeCard}>
        <FractionPartsBar {...left} label="Una mitad" />
        <FractionPartsBar {...right} label="Un tercio" />
        <Text className="text-body font-bold text-brand">Una mitad es más grande que un tercio.</Text>
      </View>
      <Prose text="Antes de sumar o restar, buscamos partes del mismo tamaño para contarlas juntas." />
    </Scene>
  );
}
