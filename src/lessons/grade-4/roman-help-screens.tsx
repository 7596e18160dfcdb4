/** Grade 4, one page for each kind of question on Roman numerals, with numerals taken apart. */
import { Text, View } from 'react-native';
import { drawEach } from '@/exercise-ui/text/draw-each';
import { unbroken } from '@/exercise-ui/text/prompt-text';
import { SpokenPicture } from '@/exercise-ui/text/spoken-picture';
import { formatNumber } from '@/exercises/core/numbers/number-format';
import { romanSymbols, subtractivePairs, toRoman } from '@/exercises/core/numbers/roman-numerals';
import { FittingText } from '@/platform/fitting-text';
import { CardLabel, ExampleCard, Note } from '../page/lesson-frame';
import { Prose, Scene, spokenMarked } from '../page/scene';

/**
 * Draws the help pages for Roman numerals, each a Scene with a short rule and worked cards.
 * RomanParts receives only numbers and derives from them the total, the numeral, the equation and
 * the spoken sentence. RomanExample instead shows lines written by hand, whose numerals, values
 * and spoken label must be kept in agreement by whoever edits them. SymbolStrip, the list of pairs
 * and the highlighting in Part read the shared tables romanSymbols and subtractivePairs, so a
 * change there reaches the pages without further edits.
 */
export function RomanAddingHelp() {
  return (
    <Scene title="Sumamos los símbolos">
      <Prose text="Si los símbolos van de mayor a menor, suma sus valores." />
      <SymbolStrip />
      <RomanParts title="Dos símbolos" values={[50, 10]} />
      <RomanParts title="Varios símbolos" values={[1000, 200, 10, 5]} />
    </Scene>
  );
}

/**
 * Both cards leave out the title, so they go from number to numeral. The first adds 1000 + 200 +
 * 60 + 3 = 1263 and joins M, CC, LX and III. The second, 494, consists only of subtracting pairs,
 * CD, XC and IV, so its three parts stand out.
 */
export function RomanWritingHelp() {
  return (
    <Scene title="¿Cómo se escribe en números romanos?">
      <Prose text="Separa el número en sus partes. Escribe cada parte y únelas en orden." />
      <SymbolStrip />
      <RomanParts values={[1000, 200, 60, 3]} />
      <RomanParts note="Las partes con 4 o 9 se escriben restando." values={[400, 90, 4]} />
    </Scene>
  );
}

/**
 * The pairs are split into a row of three and a row with the rest. The texts say six, so the table
 * needs six entries for words and rows to agree.
 */
export function RomanSubtractingHelp() {
  return (
    <Scene title="Cuando restamos">
      <Prose text="Un símbolo menor a la izquierda de uno mayor se resta." />
      <RomanExample
        label="IX es 10 menos 1, igual a 9. XC es 100 menos 10, igual a 90."
        lines={['*I*X = 10 − 1 = 9', '*X*C = 100 − 10 = 90']}
        note="El símbolo de color es el que se resta."
        title="El menor va delante"
      />
      <ExampleCard spoken={`Solo se restan estas seis parejas: ${listed(subtractivePairs, 'es')}.`}>
        <CardLabel text="Solo estas seis parejas" />
        {[subtractivePairs.slice(0, 3), subtractivePairs.slice(3)].map((row) => (
          <View className="flex-row gap-2" key={row[0]?.symbol}>
            {row.map(({ value }) => (
              <Part key={value} value={value} />
            ))}
          </View>
        ))}
      </ExampleCard>
    </Scene>
  );
}

/**
 * The first card has two parts and so shows its sum, XLIV = 40 + 4 = 44. The second has four and
 * shows only MCMXCII and its total of 1992; there CM and XC stand out, while M and II stay plain.
 */
export function RomanCombinedHelp() {
  return (
    <Scene title="Suma y resta en el mismo número">
      <Prose text="Busca primero las parejas que restan. Después suma todas las partes." />
      <SymbolStrip />
      <RomanParts title="Dos parejas" values={[40, 4]} />
      <RomanParts
        note="Las parejas que restan están en color."
        title="Parejas y símbolos sueltos"
        values={[1000, 900, 90, 2]}
      />
    </Scene>
  );
}

/**
 * The first two numerals share MMMXL and differ only in the ending, IV against IX, so the
 * comparison rests on 4 < 9. In the second card the longer numeral, VIII, is the smaller one.
 */
export function RomanComparingHelp() {
  return (
    <Scene title="Comparamos números romanos">
      <Prose text="Halla el valor de cada número y compara las cantidades." />
      <SymbolStrip />
      <RomanExample
        label="MMMXLIV es 3 044 y MMMXLIX es 3 049. 3 044 es menor que 3 049."
        lines={['MMMXLIV = 3 044', 'MMMXLIX = 3 049', '3 044 < 3 049']}
        note="Entonces MMMXLIV < MMMXLIX."
        title="Hallamos cada valor"
      />
      <RomanExample
        label="VIII es 8 y IX es 9. 8 es menor que 9."
        lines={['VIII = 8', 'IX = 9', 'VIII < IX']}
        note="El número con más símbolos no siempre es el mayor."
        title="Cuidado"
      />
    </Scene>
  );
}

/**
 * Between them the two cards place the seven symbols once each, so a symbol taken from one list
 * belongs in the other.
 */
export function RomanRepetitionHelp() {
  return (
    <Scene title="¿Qué símbolos se pueden repetir?">
      <Prose text="En los números romanos hay reglas para repetir símbolos." />
      <RomanExample
        lines={['I   ·   X   ·   C   ·   M']}
        note={'Por ejemplo, XXX = 30.\nNunca van cuatro iguales seguidos.'}
        title="Hasta tres veces seguidas"
      />
      <RomanExample lines={['V   ·   L   ·   D']} note="El 10 se escribe X, no VV." title="Una sola vez" />
    </Scene>
  );
}

// Symbols and pairs

/** "I vale 1; V vale 5 y X vale 10": the letters of a numeral have the commas. */
function listed(symbols: typeof romanSymbols, verb: string): string {
  const items = symbols.map(({ symbol, value }) => `${symbol} ${verb} ${formatNumber(value)}`);
  // Needs at least two symbols, because the last one is set apart and joined with "y". A single
  // symbol would leave the text starting with " y ".
  return `${items.slice(0, -1).join('; ')} y ${items.at(-1)}`;
}

function SymbolStrip() {
  return (
    <SpokenPicture className="flex-row rounded-card bg-brand-soft px-1 py-3" label={`${listed(romanSymbols, 'vale')}.`}>
      {romanSymbols.map(({ symbol, value }) => (
        <View className="flex-1 items-center" key={symbol}>
          <Text className="text-lg font-extrabold text-ink">{symbol}</Text>
          <Text className="text-xs font-bold text-secondary">{formatNumber(value)}</Text>
        </View>
      ))}
    </SpokenPicture>
  );
}

/**
 * Given through style, so the class list of a subtracting pair carries no border colour of its
 * own.
 */
const PAIR_EDGE = '#EACB84';

/** A part of a numeral and its value. Pairs that subtract stand out. */
function Part({ value, valueFirst = false }: { value: number; valueFirst?: boolean }) {
  const numeral = toRoman(value);
  // Compares the whole numeral, so only a value that is exactly one pair stands out: 90 gives XC
  // and matches, while 94 gives XCIV and does not.
  const subtracts = subtractivePairs.some(({ symbol }) => symbol === numeral);
  // With valueFirst the column is reversed by layout alone; the numeral remains the first child in
  // the tree.
  return (
    <View
      className={`flex-1 items-center rounded-control border py-2 ${valueFirst ? 'flex-col-reverse' : ''} ${subtracts ? 'bg-warning-soft' : 'border-line bg-paper'}`}
      style={subtracts ? { borderColor: PAIR_EDGE } : null}
    >
      <Text className={`text-2xl font-extrabold ${subtracts ? 'text-warning' : 'text-ink'}`}>{numeral}</Text>
      <Text className="text-sm font-bold text-secondary">{formatNumber(value)}</Text>
    </View>
  );
}

// Numerals taken apart

type RomanPartsProps = {
  /** Of each part, from left to right. */
  values: readonly number[];
  /** Without a title the number itself is asked for, so that each value stands before its symbols. */
  title?: string;
  /**
   * Shown below the result and also added to the end of the spoken text.
   */
  note?: string;
};

function RomanParts({ values, title, note }: RomanPartsProps) {
  const value = values.reduce((sum, part) => sum + part, 0);
  const number = formatNumber(value);
  // The numeral is made from the total, not by joining the parts. The two agree when the values
  // run from the highest place to the lowest: 1000, 200, 10 and 5 give M, CC, X, V and MCCXV. With
  // 5 before 10 the parts would read V, X and the result XV.
  const numeral = toRoman(value);
  const writes = title === undefined;
  const parts = values.map(formatNumber);
  // Written out only for two parts, as in LX = 50 + 10 = 60. It has no effect when the number
  // comes first, because that form of the result leaves it out.
  const sum = parts.length === 2 ? `${parts.join(' + ')} = ` : '';
  const result = writes ? `${number} = ${numeral}` : `${numeral} = ${sum}${number}`;
  const inWords = parts.join(' más ');
  const spoken = writes
    ? `${number} es ${inWords}. Se escribe ${numeral}.`
    : `${numeral} es ${inWords}, igual a ${number}.`;
  // The value serves as React key, so the values of one card must differ. Filtering drops a
  // missing note before joining, which keeps "undefined" out of the speech.
  return (
    <ExampleCard spoken={[`${title ?? number}.`, spoken, note].filter(Boolean).join(' ')}>
      <CardLabel text={title ?? number} />
      <View className="flex-row gap-2">
        {values.map((part) => (
          <Part key={part} value={part} valueFirst={writes} />
        ))}
      </View>
      <Text className="text-center text-xl font-extrabold text-ink">{result}</Text>
      {note ? <Note text={note} /> : null}
    </ExampleCard>
  );
}

type RomanExampleProps = {
  title: string;
  /** A symbol between asterisks is the one that is subtracted. */
  lines: readonly string[];
  note: string;
  /** The lines in words. Without it the card is read text by text. */
  label?: string;
};

function RomanExample({ title, lines, note, label }: RomanExampleProps) {
  // Without a label the expression stays undefined, so no half-finished sentence is passed on.
  return (
    <ExampleCard spoken={label && `${title}. ${label} ${note}`}>
      <CardLabel text={title} />
      <View>
        {drawEach(lines, (line) => (
          <FittingText
            className="w-full text-center text-2xl font-extrabold text-ink"
            minimumFontScale={0.65}
            {...spokenMarked(line)}
          >
            {drawEach(unbroken(line).split('*'), (part, index) =>
              index % 2 === 1 ? <Text className="text-warning">{part}</Text> : part,
            )}
          </FittingText>
        ))}
      </View>
      <Note text={note} />
    </ExampleCard>
  );
}
