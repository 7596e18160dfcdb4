/** Grade 5, pages on the orders of a large number: their pattern in every class, and how to find that of a digit. */
import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import { drawEach } from '@/exercise-ui/text/draw-each';
import { unbroken } from '@/exercise-ui/text/prompt-text';
import { SpokenPicture } from '@/exercise-ui/text/spoken-picture';
import { Panel, Scene } from '../page/scene';

/** Three digits, leading zeros included, and what their class is called. */
type DigitGroup = Readonly<{ digits: string; name: 'millones' | 'millares' | 'unidades' }>;

/**
 * The three class sets of a tone: `text` for words and digits, `tint` for the border and ground of
 * the box round a digit, `card` for the ground of a whole example. Keep them as full strings:
 * Tailwind finds class names by scanning the source, so a name put together from the tone at run
 * time would get no style. In green, box and card share one ground, so only the border sets the
 * box apart.
 */
const tones = {
  blue: { text: 'text-brand', tint: 'border-brand-line bg-brand-tint', card: 'bg-brand-soft' },
  green: { text: 'text-success', tint: 'border-success-line bg-success-soft', card: 'bg-success-soft' },
} as const;

/**
 * Taken from the keys above, so a new tone there is accepted here at once, and a lookup by `Tone`
 * needs no fallback.
 */
type Tone = keyof typeof tones;

/**
 * Colour ties the number to the examples below it: the blue 7 of 731 goes with 700 000, the green
 * 2 of 264 with 200 000 000. The spoken label, the groups and both examples are written by hand,
 * so a new number has to be changed in all of them together. 508 gets no tone and stays plain.
 */
export function OrdersHaveNames() {
  return (
    <Scene title="Cómo se organizan los números grandes">
      <SpokenPicture
        className="flex-row gap-1 rounded-card bg-brand-soft px-2 py-4"
        label="264 millones, 731 millares y 508 unidades. En cada clase: centenas, decenas y unidades. Se destacan el 7 en las centenas de millar y el 2 en las centenas de millón."
      >
        <PatternGroup digits="264" name="millones" tone="green" />
        <Bar />
        <PatternGroup digits="731" name="millares" tone="blue" />
        <Bar />
        <PatternGroup digits="508" name="unidades" />
      </SpokenPicture>
      <View className="gap-2">
        <Text className="text-lg text-ink">Cada grupo de tres órdenes forma una clase.</Text>
        <Text className="text-lg text-ink">En todas las clases se repite lo mismo: centenas, decenas y unidades.</Text>
      </View>
      <OrderExample digit="7" order="centenas de millar" tone="blue" value="700 000" />
      <OrderExample digit="2" order="centenas de millón" tone="green" value="200 000 000" />
    </Scene>
  );
}

/**
 * Walks through one digit in two steps, class first and place second: in 274 index 1 is the 7,
 * which stands in the tens of the thousands, hence "decenas de millar". The index, the sentence
 * and the panel must go on naming the same digit.
 */
export function FindOrderHelp() {
  return (
    <Scene note="Busca primero la clase. Después mira el lugar dentro de la clase." title="Cómo encontrar el orden">
      <SpokenPicture
        className="flex-row gap-1 rounded-card bg-brand-soft px-2 py-4"
        label="531 millones, 274 millares, 806 unidades."
      >
        <ClassGroup digits="531" name="millones" />
        <Bar />
        <ClassGroup digits="274" highlightedIndex={1} name="millares" />
        <Bar />
        <ClassGroup digits="806" name="unidades" />
      </SpokenPicture>
      <Text className="text-body text-ink">
        El <Strong>7</Strong> está en la clase de los <Strong>millares</Strong> y ocupa el lugar de las{' '}
        <Strong>decenas</Strong>.
      </Text>
      <Panel label="Millares y decenas: decenas de millar.">
        <Text className="text-xl font-extrabold text-brand">millares + decenas</Text>
        <Text className="text-xl font-bold text-ink">↓</Text>
        <Text className="text-2xl font-extrabold text-ink">decenas de millar</Text>
      </Panel>
    </Scene>
  );
}

/**
 * Sets weight and colour only, because a `Text` nested in another takes its size from the outer
 * one and flows on within the sentence.
 */
function Strong({ children }: { children: string }) {
  return <Text className="font-extrabold text-brand">{children}</Text>;
}

// A number in its classes

/** A class of which one digit may stand out. */
function ClassGroup({ digits, name, highlightedIndex }: DigitGroup & { highlightedIndex?: number }) {
  // Without `highlightedIndex` the comparison is with undefined, which equals no index, so the
  // digits all keep the plain look.
  return (
    <DigitClass digits={digits} letterLook="font-bold text-brand" name={name}>
      {(digit, index) => <Digit look={index === highlightedIndex ? 'text-brand underline' : 'text-ink'}>{digit}</Digit>}
    </DigitClass>
  );
}

/** A class whose hundreds stand out. */
function PatternGroup({ digits, name, tone }: DigitGroup & { tone?: Tone }) {
  // The place to stand out is fixed at index 0, so a caller picks only the tone, or leaves it out
  // for a plain class.
  return (
    <DigitClass digits={digits} letterLook="font-extrabold text-secondary" name={name}>
      {(digit, index) => {
        // `text` stays undefined for a plain digit and so also decides on the underline below. The
        // transparent border takes the same room as a coloured one, which keeps the digits level:
        // in 731 the 7 has a visible frame, the 3 and the 1 an unseen one.
        const { text, tint } = tone && index === 0 ? tones[tone] : { text: undefined, tint: 'border-transparent' };
        // The fixed height has to hold the digit's line of 38 and a border of 1 above and below,
        // 40 of the 42 at normal text size.
        return (
          <View className={`h-[42px] w-full items-center justify-center rounded-[10.5px] border ${tint}`}>
            <Digit look={text ? `${text} underline` : 'text-ink'}>{digit}</Digit>
          </View>
        );
      }}
    </DigitClass>
  );
}

/**
 * `children` is a function, called once per digit with its index, so each kind of class decides
 * how its digits look while the layout stays in one place. `letterLook` styles only the letters
 * below the digits.
 */
type DigitClassProps = DigitGroup & { letterLook: string; children: (digit: string, index: number) => ReactNode };

/** Three digits over the letters of their places, and the name of their class. */
function DigitClass({ digits, name, letterLook, children }: DigitClassProps) {
  // The index picks the letter from 'CDU': in 264 the 2 gets C, the 6 gets D and the 4 gets U.
  // That holds only for exactly three digits; "64" without its leading zero would show the 6 as
  // hundreds.
  return (
    <View className="min-w-0 flex-1 gap-2">
      <View className="flex-row">
        {drawEach(Array.from(digits), (digit, index) => (
          <View className="min-w-0 flex-1 items-center">
            {children(digit, index)}
            <Text className={`text-sm ${letterLook}`}>{'CDU'[index]}</Text>
          </View>
        ))}
      </View>
      <Text className="text-center text-xs font-extrabold tracking-wider text-secondary uppercase">{name}</Text>
    </View>
  );
}

/**
 * Tabular figures give each digit the same width, so a 1 takes as much room as an 8.
 */
function Digit({ look, children }: { look: string; children: string }) {
  return <Text className={`text-[30px] leading-[38px] font-extrabold tabular-nums ${look}`}>{children}</Text>;
}

/**
 * Shares size and line height with `Digit`, but not its weight, so it reads as a divider. It has
 * no flex of its own: it takes its natural width and the classes split the rest equally.
 */
function Bar() {
  return <Text className="text-[30px] leading-[38px] font-normal text-secondary">|</Text>;
}

// The place and the value of one digit

type OrderExampleProps = { digit: string; order: string; value: string; tone: Tone };

/**
 * `order` must be a feminine plural such as "centenas de millar", since both the label and the
 * visible line put "las" before it. `value` is ready-made text, with its spaces between groups of
 * three; nothing here computes it from the digit.
 */
function OrderExample({ digit, order, value, tone }: OrderExampleProps) {
  const { text, tint, card } = tones[tone];
  // `shrink` lets the sentences wrap beside the box and the arrow. React Native does not shrink
  // children of a row by default, so long lines would run past the card.
  return (
    <SpokenPicture
      className={`flex-row items-center gap-3 rounded-card px-3 py-3 ${card}`}
      label={`El ${digit} está en las ${order}. Su valor es ${value}.`}
    >
      <View className={`items-center rounded-[10.5px] border px-3 py-1 ${tint}`}>
        <Text className={`text-[32px] leading-[40px] font-extrabold ${text}`}>{digit}</Text>
      </View>
      <Text className={`text-2xl font-extrabold ${text}`}>→</Text>
      <View className="shrink">
        <Text className="text-body text-ink">
          Está en las <Text className={`font-extrabold ${text}`}>{unbroken(order)}.</Text>
        </Text>
        <Text className="text-body text-ink">
          Su valor es <Text className={`font-extrabold ${text}`}>{unbroken(value)}.</Text>
        </Text>
      </View>
    </SpokenPicture>
  );
}
