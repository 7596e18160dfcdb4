/** Grade 4, the steps that teach Roman numerals: their symbols, and when these are repeated, added and subtracted. */

import romanPicture from '@assets/roman.webp';
import romanSumPicture from '@assets/roman-sum.webp';
import Lightbulb from 'lucide-react-native/icons/lightbulb';
import type { ReactNode } from 'react';
import { Image, Text, View } from 'react-native';
import { drawEach } from '@/exercise-ui/text/draw-each';
import { SpokenPicture, SpokenText } from '@/exercise-ui/text/spoken-picture';
import { formatNumber } from '@/exercises/core/numbers/number-format';
import { romanSymbols, toRoman } from '@/exercises/core/numbers/roman-numerals';
import { FittingText } from '@/platform/fitting-text';
import { MarkedText, Prose, Scene, spokenMarked } from '../page/scene';

/**
 * Draws the screens that teach Roman numerals step by step, from where they are seen to adding and
 * subtracting in one number. Most worked figures receive a numeral as text: symbolValues looks up
 * its letters, and the card computes the total or difference that it both shows and speaks. The VI
 * picture, the XIV figure and several tips are written by hand, so their numbers, words and labels
 * must be changed together. The colours and symbolCards stand below the screens that use them,
 * which works because a component reads them only when it renders.
 */
export function WhereWeSeeRomanNumerals() {
  return (
    <Scene title="¿Dónde vemos números romanos?">
      <Prose text="Se usan desde hace muchísimo tiempo. Todavía los ves en relojes, edificios, monumentos y capítulos de libros." />
      <Picture label="Un niño señala los números romanos de un reloj." source={romanPicture} surface="brand" />
      <View className="gap-1 rounded-card border border-line bg-white p-4">
        <Text className="text-lg font-bold text-ink">Se escriben con letras.</Text>
        <Prose text="En lugar de 5 escribimos V, y en lugar de 10 escribimos X." />
      </View>
    </Scene>
  );
}

/**
 * Seven symbols make a row of four and a row of three. The cards share the width of their row
 * equally, so those in the second row are wider.
 */
export function RomanSymbols() {
  return (
    <Scene title="Los símbolos romanos">
      <Prose text="Los números romanos se escriben con estos siete símbolos." />
      <View className="gap-2 rounded-card bg-brand-soft p-3">
        {[symbolCards.slice(0, 4), symbolCards.slice(4)].map((row) => (
          <View className="flex-row gap-2" key={row[0]?.symbol}>
            {row.map((card) => (
              <RomanSymbolCard key={card.symbol} {...card} />
            ))}
          </View>
        ))}
      </View>
      <Tip text={'*Cada símbolo tiene un valor fijo.*\nCon ellos se forman otros números.'} />
    </Scene>
  );
}

/**
 * Multiplies each unit by 1, 2 and 3, so a row holds one symbol repeated: 10 gives X, XX and XXX
 * for 10, 20 and 30. The factors must stop at 3, because toRoman writes 4 as the pair IV and the
 * row would no longer show repetition.
 */
export function RepeatingRomanSymbols() {
  return (
    <Scene title="Cuando repetimos símbolos">
      <Prose text="Algunos símbolos se repiten hasta tres veces. Sus valores se suman." />
      <View className="gap-2 rounded-card bg-brand-soft p-3">
        {[1, 10, 100].map((unit) => (
          <View className="flex-row gap-2" key={unit}>
            {[1, 2, 3].map((times) => (
              <RepeatedSymbol key={times} value={times * unit} />
            ))}
          </View>
        ))}
      </View>
      <View className="flex-row items-center gap-3 rounded-card bg-danger-soft p-4">
        <View aria-hidden className="size-7 items-center justify-center rounded-full bg-danger">
          <Text className="text-lg font-extrabold text-white">!</Text>
        </View>
        <Text className="shrink text-body font-semibold text-ink">
          {'Nunca repetimos un símbolo más de tres veces seguidas.\nV, L y D se escriben una sola vez.'}
        </Text>
      </View>
    </Scene>
  );
}

export function RomanAddition() {
  return (
    <Scene title="Cuando sumamos">
      <Prose text="Si el símbolo mayor va primero, sumamos los dos valores." />
      <Picture
        label="VI se descompone en V y I; sus valores, 5 y 1, se suman para formar 6."
        source={romanSumPicture}
        surface="warning"
      />
      <View className="gap-1 rounded-card bg-brand-soft p-4">
        <SpokenText className="text-center text-body font-semibold text-secondary">
          VI está formado por V y I.
        </SpokenText>
        <SpokenText className="text-center text-2xl font-extrabold text-ink">5 + 1 = 6</SpokenText>
      </View>
      <Tip
        surface="success"
        text={`Otros números también se escriben sumando símbolos.\n*${sumLine('VII')}*\n*${sumLine('XI')}*`}
      />
    </Scene>
  );
}

/**
 * The cards work out 10 + 5 + 1 = 16 and 10 + 10 + 1 + 1 + 1 = 23 from the numerals, but the tip
 * repeats both totals as fixed text and has to follow any change of numeral.
 */
export function FormNumbersWithSeveralSymbols() {
  return (
    <Scene title="Formamos números con varios símbolos">
      <Prose text="Para formar números más grandes, sumamos varios símbolos. El mayor va primero." />
      <RomanFormationCard numeral="XVI" surface="warning" />
      <RomanFormationCard numeral="XXIII" surface="success" />
      <Tip surface="brand" text="XVI es 16 y XXIII es 23." />
    </Scene>
  );
}

/**
 * The examples compute 5 − 1 = 4 and 10 − 1 = 9. The tip names the same two numerals by hand.
 */
export function RomanSubtractionBasics() {
  return (
    <Scene title="Cuando el orden cambia el valor">
      <Prose text="Si un símbolo menor va a la izquierda de uno mayor, lo restamos." />
      <RomanSubtractionExample numeral="IV" surface="warning" />
      <RomanSubtractionExample numeral="IX" surface="success" />
      <Tip
        surface="success"
        text={'Solo algunos símbolos se pueden restar.\nPor ahora, aprende estos dos casos: IV y IX.'}
      />
    </Scene>
  );
}

/**
 * The same card as for IV and IX, one place higher: 50 − 10 = 40 and 100 − 10 = 90.
 */
export function RomanSubtractionTensAndHundreds() {
  return (
    <Scene title="Más ejemplos de resta">
      <Prose text="También restamos con símbolos de decenas y centenas." />
      <RomanSubtractionExample numeral="XL" surface="warning" />
      <RomanSubtractionExample numeral="XC" surface="success" />
      <Tip surface="success" text="El símbolo menor va a la izquierda del mayor. Por eso se resta." />
    </Scene>
  );
}

/**
 * The line for XIX is typed out because sumLine only adds: it would give 10 + 1 + 10 = 21 instead
 * of 19.
 */
export function RomanAdditionAndSubtraction() {
  return (
    <Scene title="Combinamos suma y resta">
      <Prose text="En un mismo número romano podemos sumar y restar." />
      <RomanCombinedExample />
      <Tip surface="success" text={'Otros números también combinan las dos:\n*XIX = 10 + (10 − 1) = 19*'} />
    </Scene>
  );
}

// Shared pieces

const surfaces = { brand: 'bg-brand-soft', warning: 'bg-warning-soft', success: 'bg-success-soft' } as const;
/**
 * Taken from the keys of surfaces, so a new surface is allowed as soon as it is added there, and
 * BULB_COLORS then fails to compile until it has a colour for it.
 */
type Surface = keyof typeof surfaces;

const BULB_COLORS: Record<Surface, string> = { brand: '#D18A00', warning: '#D18A00', success: '#16834A' };

/** What stands between asterisks stands out. */
function Tip({ text, surface = 'warning' }: { text: string; surface?: Surface }) {
  // The text must be able to shrink, since in a React Native row it would otherwise keep its full
  // width and run past the edge beside the bulb. Both spokenMarked and MarkedText receive the raw
  // text with its asterisks, so neither should be handed an already stripped one.
  return (
    <View className={`flex-row items-center gap-3 rounded-card p-4 ${surfaces[surface]}`}>
      <View>
        <Lightbulb aria-hidden color={BULB_COLORS[surface]} size={28} strokeWidth={2.2} />
      </View>
      <Text
        className="shrink text-body text-balance text-secondary"
        textBreakStrategy="balanced"
        {...spokenMarked(text)}
      >
        <MarkedText text={text} />
      </Text>
    </View>
  );
}

/**
 * The source is a number because React Native's bundler turns an imported image into an asset id.
 */
function Picture({ source, label, surface }: { source: number; label: string; surface: Surface }) {
  // With contain the whole picture fits into the fixed height of 250, and any room left over shows
  // the surface colour. A fade duration of 0 turns off the fade-in that Android applies to images
  // by default.
  return (
    <SpokenPicture className={`overflow-hidden rounded-card ${surfaces[surface]}`} label={label}>
      <Image fadeDuration={0} resizeMode="contain" source={source} style={{ width: '100%', height: 250 }} />
    </SpokenPicture>
  );
}

/** A figure on a surface of its own, inside a pale edge. */
function FramedFigure({ label, surface, children }: { label: string; surface: Surface; children: ReactNode }) {
  return (
    <SpokenPicture
      className={`gap-3 rounded-card p-3 ${surfaces[surface]}`}
      label={label}
      style={{ borderWidth: 6, borderColor: PALE_WHITE }}
    >
      {children}
    </SpokenPicture>
  );
}

/**
 * The last two digits are the opacity: B3 is 179 of 255, about 70 %, so the colour behind tints
 * whatever is painted with it.
 */
const PALE_WHITE = '#FFFFFFB3';
const FIRST_COLOR = '#123454';
const SECOND_COLOR = '#D92D20';
const EQUATION_GROUND = '#E8F3FF';

// Symbols

const symbolLooks = {
  I: { name: 'uno', surface: '#DFEFFF', color: '#175AB4' },
  V: { name: 'cinco', surface: '#DDF5E9', color: '#128148' },
  X: { name: 'diez', surface: '#FFF2CC', color: '#9A6900' },
  L: { name: 'cincuenta', surface: '#FCE3E3', color: '#B42318' },
  C: { name: 'cien', surface: '#EFE5FF', color: '#5B31A5' },
  D: { name: 'quinientos', surface: '#DBF5F6', color: '#0F7075' },
  M: { name: 'mil', surface: '#FFE8D8', color: '#9A4F1A' },
} as const;

/**
 * Here value is the formatted text, ready to show and speak, not the number found in romanSymbols.
 */
type SymbolCard = { symbol: string; value: string; name: string; surface: string; color: string };

/**
 * Built once when the module loads. The cast asserts that each symbol has an entry in symbolLooks;
 * the compiler does not check it, so a symbol added to romanSymbols without a look would get a
 * card with no name or colours.
 */
const symbolCards = romanSymbols.map(
  ({ symbol, value }): SymbolCard => ({
    symbol,
    value: formatNumber(value),
    ...symbolLooks[symbol as keyof typeof symbolLooks],
  }),
);

/**
 * The three texts are replaced for a screen reader by one sentence, such as "V, cinco, vale 5".
 */
function RomanSymbolCard({ symbol, value, name, surface, color }: SymbolCard) {
  return (
    <SpokenPicture
      className="flex-1 items-center justify-center rounded-control py-2"
      label={`${symbol}, ${name}, vale ${value}`}
      style={{ minHeight: 92, backgroundColor: surface }}
    >
      <Text className="text-4xl font-extrabold" style={{ color }}>
        {symbol}
      </Text>
      <Text className="text-lg font-bold text-ink">{value}</Text>
      <Text className="text-xs text-secondary">{name}</Text>
    </SpokenPicture>
  );
}

/**
 * Takes only the value and derives the numeral, so 20 shows XX and is spoken as "XX vale 20". The
 * value is printed without number formatting, which suits the values used here, 300 at most.
 */
function RepeatedSymbol({ value }: { value: number }) {
  return (
    <SpokenPicture
      className="flex-1 items-center justify-center rounded-control border"
      label={`${toRoman(value)} vale ${value}`}
      style={{ minHeight: 76, borderColor: '#D6E7F8', backgroundColor: PALE_WHITE }}
    >
      <Text className="text-3xl font-extrabold text-ink">{toRoman(value)}</Text>
      <Text className="text-base font-bold text-ink">{value}</Text>
    </SpokenPicture>
  );
}

// Numerals taken apart

/** What each symbol is worth by itself. */
function symbolValues(numeral: string): number[] {
  // Gives one value per letter in the order written, repeats included: XXIII becomes 10, 10, 1, 1,
  // 1. Position plays no part, so IV gives 1 and 5 and the caller decides whether to add or
  // subtract. An unknown letter becomes NaN, which carries through to the result instead of
  // passing as 0.
  return Array.from(numeral, (letter) => romanSymbols.find(({ symbol }) => symbol === letter)?.value ?? Number.NaN);
}

const total = (values: readonly number[]) => values.reduce((sum, value) => sum + value, 0);

/** "VII = 5 + 1 + 1 = 7". */
function sumLine(numeral: string): string {
  // Only for numerals that purely add. One with a subtracting pair would get a wrong total, as IX
  // would come out as 1 + 10 = 11.
  const values = symbolValues(numeral);
  return `${numeral} = ${values.join(' + ')} = ${total(values)}`;
}

/**
 * Pairs each value with its letter through the shared index, which holds because symbolValues
 * returns one entry per letter. Like sumLine it only adds, so XVI fits and XIV would show 16.
 * Repeated values are fine, as the cards are drawn by place and not keyed by value here.
 */
function RomanFormationCard({ numeral, surface }: { numeral: string; surface: Surface }) {
  const values = symbolValues(numeral);
  return (
    <SpokenPicture
      className={`gap-3 rounded-card p-4 ${surfaces[surface]}`}
      label={`${numeral}: ${values.join(' más ')} es igual a ${total(values)}`}
    >
      <View className="flex-row gap-2">
        {drawEach(values, (value, place) => (
          <View className="flex-1 items-center rounded-control py-2" style={{ backgroundColor: PALE_WHITE }}>
            <Text className="text-3xl font-extrabold text-ink">{numeral.charAt(place)}</Text>
            <Text className="text-sm font-bold text-secondary">{value}</Text>
          </View>
        ))}
      </View>
      <Text className="text-center text-xl font-extrabold text-brand">{`${values.join(' + ')} = ${total(values)}`}</Text>
    </SpokenPicture>
  );
}

/** For numerals of two symbols, the smaller first. */
function RomanSubtractionExample({ numeral, surface }: { numeral: string; surface: Surface }) {
  // Reads the first two values and ignores any further ones. The zeros stand in only when the
  // numeral is too short; a NaN from an unknown letter is kept.
  const [smaller = 0, larger = 0] = symbolValues(numeral);
  // Relies on the smaller symbol coming first: XC gives 100 − 10 = 90, whereas VI would give 1 − 5
  // = −4.
  const result = larger - smaller;
  return (
    <FramedFigure label={`${numeral}: ${larger} menos ${smaller} es igual a ${result}`} surface={surface}>
      <View className="flex-row items-center gap-3">
        <View className="flex-row gap-2">
          <ValuedSymbol color={FIRST_COLOR} symbol={numeral.charAt(0)} value={smaller} />
          <ValuedSymbol color={SECOND_COLOR} symbol={numeral.charAt(1)} value={larger} />
        </View>
        <Equation result={result} text={`${larger} − ${smaller}`} />
      </View>
      <Text className="text-center text-body font-semibold text-secondary">{`${numeral} significa ${result}.`}</Text>
    </FramedFigure>
  );
}

/**
 * Fixed to XIV and written by hand, because the other cards either add all the symbols or subtract
 * exactly two. The symbols stay in the order X, I, V, while the equation reads 10 + (5 − 1) = 14,
 * with the pair turned round inside the parentheses. The label says the same in words, so all of
 * these change together.
 */
function RomanCombinedExample() {
  return (
    <FramedFigure label="XIV: diez más la diferencia entre cinco y uno es catorce." surface="warning">
      <View className="flex-row justify-center gap-8">
        <ValuedSymbol color={FIRST_COLOR} symbol="X" value={10} />
        <ValuedSymbol color={SECOND_COLOR} symbol="I" value={1} />
        <ValuedSymbol color={FIRST_COLOR} symbol="V" value={5} />
      </View>
      <View className="flex-row">
        <Equation result={14} text="10 + (5 − 1)" />
      </View>
      <Text className="text-center text-body font-semibold text-secondary">
        {'XIV se forma con X y IV:\n10 + 4 = 14.'}
      </Text>
    </FramedFigure>
  );
}

/**
 * Shows the value it is given without looking up the symbol, so the caller must pass a matching
 * pair. Symbol, arrow and value share one colour, which keeps them together as a column.
 */
function ValuedSymbol({ symbol, value, color }: { symbol: string; value: number; color: string }) {
  return (
    <View className="items-center">
      <Text className="text-5xl font-extrabold" style={{ color }}>
        {symbol}
      </Text>
      <Text className="text-2xl font-bold" style={{ color }}>
        ↓
      </Text>
      <Text className="text-lg font-extrabold" style={{ color }}>
        {value}
      </Text>
    </View>
  );
}

/**
 * Adds the equals sign itself, so text must hold only the left side, such as "5 − 1". It fills the
 * free space along its parent's main axis and so belongs in a row; the XIV figure wraps it in one
 * for that reason, since in a column it would stretch in height. The result is nested in the same
 * text, so both parts flow as one line.
 */
function Equation({ text, result }: { text: string; result: number }) {
  return (
    <View className="flex-1 justify-center rounded-control px-2 py-4" style={{ backgroundColor: EQUATION_GROUND }}>
      <FittingText className="w-full text-center text-2xl font-bold text-ink" minimumFontScale={0.65}>
        {`${text} = `}
        <Text className="text-3xl font-extrabold text-brand">{result}</Text>
      </FittingText>
    </View>
  );
}
