/** What lesson pages show of places: digits in their colours, numbers in two groups, and two numbers place by place. */
import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import { placeColumns } from '@/exercise-ui/drawings/place-value';
import { drawEach } from '@/exercise-ui/text/draw-each';
import { SpokenPicture, spokenProps } from '@/exercise-ui/text/spoken-picture';
import { formatNumber, numberToSpanishWords } from '@/exercises/core/numbers/number-format';
import { FittingText } from '@/platform/fitting-text';
import { Panel, Prose } from './scene';

/** The colours of the places, as those of the base-ten pieces. */
export const placeTones = {
  units: { text: 'text-danger', ground: 'bg-danger-soft', line: 'border-danger-line' },
  tens: { text: 'text-warning', ground: 'bg-warning-soft', line: 'border-achievement-line' },
  hundreds: { text: 'text-success', ground: 'bg-success-soft', line: 'border-success-line' },
  thousands: { text: 'text-brand', ground: 'bg-brand-soft', line: 'border-brand-line' },
} as const;

/**
 * Follows the keys of placeTones, so a place added there is accepted here as well.
 */
export type Place = keyof typeof placeTones;

/** What the short heading of a place stands for. */
export function PlaceLegend({ heading, name }: { heading: string; name: string }) {
  // The heading and the name are two pieces of nested text, so spokenProps gets them joined as one
  // phrase.
  return (
    <Text className="text-center text-body text-secondary" {...spokenProps(`${heading} = ${name}`)}>
      <Text className="font-extrabold text-brand">{heading}</Text> = {name}
    </Text>
  );
}

export function DownArrow() {
  return <Text className="text-center text-2xl font-extrabold text-brand">↓</Text>;
}

type NumberPillProps = {
  children: ReactNode;
  look?: string;
  /** What the children draw, where nothing else says it. */
  text?: string;
};

/** A number that stands out from the panel under it. */
export function NumberPill({ children, look = 'bg-white text-brand', text }: NumberPillProps) {
  // Without a text the spread value is false, which adds no props, and the pill is left to its
  // children.
  return (
    <Text
      className={`self-center overflow-hidden rounded-full px-5 py-1 text-center text-3xl font-extrabold ${look}`}
      {...(text !== undefined && spokenProps(text))}
    >
      {children}
    </Text>
  );
}

// Ten of one place are one of the next

type RegroupExampleProps = {
  /**
   * The text is both the heading over the picture and the subject of the spoken sentence: "10
   * unidades" and "1 decena" give "10 unidades forman 1 decena."
   */
  source: { text: string; place: Place; picture: ReactNode };
  target: { text: string; place: Place; picture: ReactNode };
};

export function RegroupExample({ source, target }: RegroupExampleProps) {
  // The card takes its ground and border from the source place alone. The target shows its own
  // colour only in its heading.
  const { ground, line } = placeTones[source.place];
  return (
    <SpokenPicture
      className={`gap-2 rounded-card border px-4 py-3 ${ground} ${line}`}
      label={`${source.text} forman ${target.text}.`}
    >
      <View className="flex-row justify-between gap-2">
        <Text className={`text-xl font-extrabold ${placeTones[source.place].text}`}>{source.text}</Text>
        <Text className={`text-xl font-extrabold ${placeTones[target.place].text}`}>{target.text}</Text>
      </View>
      <View className="flex-row items-center gap-2">
        <View className="flex-1">{source.picture}</View>
        <Text className="text-2xl font-extrabold text-brand">→</Text>
        <View className="items-center" style={{ width: 60 }}>
          {target.picture}
        </View>
      </View>
    </SpokenPicture>
  );
}

// A digit and its value

/** Blue is also the colour of the thousands group, green that of the units group. */
const digitTones = {
  plain: { text: 'text-ink', ground: 'bg-white' },
  blue: { text: 'text-brand', ground: 'bg-brand-tint' },
  green: { text: 'text-success', ground: 'bg-success-soft' },
  yellow: { text: 'text-warning', ground: 'bg-warning-soft' },
  zero: { text: 'text-secondary', ground: 'bg-white' },
} as const;

/**
 * The tone is limited to three of the digitTones; yellow and zero are left to the boards that
 * choose a tone from the digit itself.
 */
type PlaceValueExplanationProps = { digit: string; place: string; value: string; tone?: 'plain' | 'blue' | 'green' };

export function PlaceValueExplanation({ digit, place, value, tone = 'plain' }: PlaceValueExplanationProps) {
  // One tone colours the digit, the name of its place and its value, while the ground lies only
  // behind the digit.
  const { text, ground } = digitTones[tone];
  return (
    <SpokenPicture
      className="flex-row items-center gap-3 rounded-card bg-brand-soft px-4 py-3"
      label={`${place}: ${value}.`}
    >
      <View className={`min-w-[44px] items-center rounded-[10.5px] px-2 py-1 ${ground}`}>
        <Text className={`text-2xl font-extrabold ${text}`}>{digit}</Text>
      </View>
      <View className="shrink">
        <Text className={`text-body font-extrabold ${text}`}>{place}</Text>
        <Text className={`text-body font-bold ${text}`}>{value}</Text>
      </View>
    </SpokenPicture>
  );
}

/** A number of up to four digits in the columns of the thousands. A place that holds a zero has a frame. */
export function ZeroComparisonCard({ number, text }: { number: string; text: string }) {
  // Goes from the thousands down to the units, so there are four columns however short the number
  // is.
  const columns = fourPlaces.map(({ name, place, size }) => {
    // Number cannot read digits with a space between them, so it is taken out first; replace
    // removes one, which is enough for four digits. The count is how many whole units of this size
    // fit in the number: 3 050 gives 3, 30, 305 and 3050.
    const count = Math.floor(Number(number.replace(' ', '')) / size);
    // A count of 0 means that the number does not reach this place, so the column stays empty.
    // Otherwise the last digit of the count belongs here: for 3 050 the hundreds have 30, so the
    // digit is "0", and the tens have 305, so it is "5" with the value 50. The number 0 itself
    // leaves all four columns empty.
    return { name, place, digit: count === 0 ? '' : `${count % 10}`, value: formatNumber((count % 10) * size) };
  });
  // The explanation stands outside the SpokenPicture, whose label tells only the number and its
  // columns, with "vacío" for an empty one.
  return (
    <View className="gap-3 rounded-card border border-line bg-white px-3 py-4">
      <SpokenPicture
        className="gap-3"
        label={`${number}. ${columns.map(({ name, digit }) => `${name}: ${digit || 'vacío'}`).join(', ')}.`}
      >
        <Text className="text-center text-3xl font-extrabold text-ink">{number}</Text>
        <View className="flex-row gap-1">
          {columns.map(({ name, place, digit, value }) => {
            const { text: look, ground } = placeTones[place];
            // The digit is "0" only for a zero inside or at the end of the number, never for an
            // empty leading place, and only then is the frame coloured. The other columns have a
            // transparent border of the same width, so all of them keep one size. A "0" is a
            // non-empty string, so its value is still shown below.
            return (
              <View
                className={`min-h-[100px] min-w-0 flex-1 items-center gap-1 rounded-[10.5px] border-2 py-2 ${ground} ${digit === '0' ? 'border-warning' : 'border-transparent'}`}
                key={name}
              >
                <FittingText className={`text-xs font-bold ${look}`} minimumFontScale={0.8}>
                  {name}
                </FittingText>
                <View className="justify-center" style={{ height: 36 }}>
                  <Text className={`text-2xl font-extrabold ${look}`}>{digit}</Text>
                </View>
                <FittingText className={`text-body font-bold ${look}`} minimumFontScale={0.8}>
                  {digit && value}
                </FittingText>
              </View>
            );
          })}
        </View>
      </SpokenPicture>
      <Prose text={text} />
    </View>
  );
}

/**
 * Listed as they are drawn, from left to right. The size divides the number, the place picks the
 * colours, and the name is also the React key, so it must be unique.
 */
const fourPlaces = [
  { name: 'Millares', place: 'thousands', size: 1000 },
  { name: 'Centenas', place: 'hundreds', size: 100 },
  { name: 'Decenas', place: 'tens', size: 10 },
  { name: 'Unidades', place: 'units', size: 1 },
] as const;

/** Each digit of a number of up to six with what it adds. */
export function ExpandedPlaceValueBoard({ number }: { number: string }) {
  const columns = placeColumns(number).map(({ digit, heading }, index, { length }) => {
    // The power of ten comes from the distance to the last digit: in a number of five digits the
    // second has index 1, so a 5 there is 5 × 10 ** 3 = 5000.
    const value = formatNumber(Number(digit) * 10 ** (length - index - 1));
    // A zero gets a dash and its own spoken words instead of a value. For the others, length -
    // index counts the place from the right, starting at 1, as expandedTone expects.
    return digit === '0'
      ? { digit, heading, value: '—', spoken: 'el 0 no suma nada', tone: digitTones.zero }
      : { digit, heading, value, spoken: `el ${digit} vale ${value}`, tone: digitTones[expandedTone(length - index)] };
  });
  // The label lists the columns in the order drawn, so 203 is read as "el 2 vale 200, el 0 no suma
  // nada, el 3 vale 3".
  return (
    <Panel label={`Tabla del ${number}, de izquierda a derecha: ${columns.map(({ spoken }) => spoken).join(', ')}.`}>
      <NumberPill>{number}</NumberPill>
      <View className="w-full flex-row gap-1">
        {drawEach(columns, ({ digit, heading, value, tone: { text, ground } }) => (
          <View className="min-w-0 flex-1 items-center gap-1">
            <Text className="text-xs font-extrabold text-secondary">{heading}</Text>
            <View className={`w-full items-center rounded-[10.5px] py-1 ${ground}`}>
              <Text className={`text-2xl font-extrabold ${text}`}>{digit}</Text>
            </View>
            <Text className={`text-lg font-extrabold ${text}`}>↓</Text>
            <View className={`w-full items-center rounded-[7px] py-1 ${ground}`}>
              <FittingText className={`text-xs font-extrabold ${text}`} minimumFontScale={0.75}>
                {value}
              </FittingText>
            </View>
          </View>
        ))}
      </View>
    </Panel>
  );
}

/** By the place, 1 for the units. */
function expandedTone(place: number) {
  // Places from 4 up belong to the thousands group and are blue. Of the units group, tens and
  // hundreds are green and only the units themselves are yellow.
  if (place > 3) return 'blue';
  return place === 1 ? 'yellow' : 'green';
}

// Reading in two groups

/** The units are always three digits, and not all of them zeros. */
export function ReadingGroupsBoard({ thousands, units }: { thousands: string; units: string }) {
  // The no-break space keeps both groups on one line.
  const number = `${thousands}\u00a0${units}`;
  // Three zeros are added so that the words name the full amount: "45" is read as 45000.
  const thousandsWords = numberToSpanishWords(`${thousands}000`);
  // Going through Number drops the leading zeros, so "045" is read as 45. A group of "000" would
  // be passed on as "0", which is why it is ruled out.
  const unitsWords = numberToSpanishWords(`${Number(units)}`);
  return (
    <Panel label={`${thousandsWords} ${unitsWords}: ${number}`}>
      <View className="w-full flex-row gap-2">
        <ReadingGroup digits={thousands} name="Millares" tone="blue" words={thousandsWords} />
        <ReadingGroup digits={units} name="Unidades" tone="green" words={unitsWords} />
      </View>
      <NumberPill>{number}</NumberPill>
    </Panel>
  );
}

type ReadingGroupProps = { words: string; digits: string; name: string; tone: 'blue' | 'green' };

function ReadingGroup({ words, digits, name, tone }: ReadingGroupProps) {
  const { text, ground } = digitTones[tone];
  // Parts the leading zeros from the rest so that they can have a colour of their own: "045" gives
  // "0" and "45". The pattern also matches nothing at all, so digits without a leading zero give
  // an empty string.
  const [zeros = ''] = /^0*/.exec(digits) ?? [];
  // The box with the words grows into any spare height, so the arrows, digits and names of the two
  // groups stay level even when one wording takes more lines.
  return (
    <View className={`min-w-0 flex-1 items-center gap-1 rounded-[14px] px-2 py-3 ${ground}`}>
      <View className="w-full grow justify-center rounded-[14px] bg-white px-2 py-1">
        <Text className={`text-center text-base font-bold text-balance ${text}`} textBreakStrategy="balanced">
          {words}
        </Text>
      </View>
      <Text className={`text-xl font-extrabold ${text}`}>↓</Text>
      <Text className={`text-3xl font-extrabold ${text}`}>
        <Text className="text-warning">{zeros}</Text>
        {digits.slice(zeros.length)}
      </Text>
      <Text className={`text-base font-extrabold ${text}`}>{name}</Text>
    </View>
  );
}

/** Thousands, and the three places of the units after them. An empty text is a place still to fill. */
export function ComposeRow({ thousands, units }: { thousands: string; units: readonly string[] }) {
  // The cell of the thousands has only a minimum width and can grow with its digits, while each
  // place of the units has a fixed one.
  return (
    <View className="flex-row justify-center gap-1">
      <View
        className={`h-[48px] min-w-[56px] items-center justify-center rounded-[10.5px] px-2 ${digitTones.blue.ground}`}
      >
        <Text className="text-2xl font-extrabold text-brand">{thousands}</Text>
      </View>
      {drawEach(units, (digit) => {
        // A zero stands out in yellow among the green digits. An empty text also gets the green
        // tone here, but its ground is not used: the cell below has a dashed frame on white
        // instead.
        const { text, ground } = digit === '0' ? digitTones.yellow : digitTones.green;
        return (
          <View
            className={`h-[48px] w-[44px] items-center justify-center rounded-[10.5px] ${digit ? ground : 'border border-interactive border-dashed bg-white'}`}
          >
            <Text className={`text-2xl font-extrabold ${text}`}>{digit}</Text>
          </View>
        );
      })}
    </View>
  );
}
