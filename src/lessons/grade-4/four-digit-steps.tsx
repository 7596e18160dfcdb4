/** Grade 4, pages on numbers of four digits: grouping, zeros, what a digit is worth, neighbours, comparison and patterns. */
import { Fragment } from 'react';
import { Text, View } from 'react-native';
import Svg from 'react-native-svg';
import { PlaceValueBoard, PositionValueComparison } from '@/exercise-ui/drawings/place-value-visuals';
import { SpokenPicture, SpokenText, spokenProps } from '@/exercise-ui/text/spoken-picture';
import { countedPlaces } from '@/exercises/core/numbers/number-format';
import { FittingText } from '@/platform/fitting-text';
import {
  HundredPlate,
  TenHundredsGroup,
  TenRod,
  TenTensGroup,
  TenUnitsGroup,
  ThousandCube,
} from '../page/base-ten-pieces';
import { ComparePlacesLesson } from '../page/compare-places';
import { CardLabel, Chip, ExampleCard, LegendEntry, Note, StoryExample } from '../page/lesson-frame';
import { PlaceLegend, placeTones, RegroupExample, ZeroComparisonCard } from '../page/place-value-cards';
import { BigMath, Idea, MarkedText, Panel, Prose, Scene } from '../page/scene';

// Complete groups

const countedNumber = '2378';

/**
 * The covered count is how many digits are cut off on the right, which is also the number of zeros
 * in the group size: 1 for 10, 2 for 100, 3 for 1 000. It must stay at least 1, because slice(-0)
 * returns the whole string and slice(0, -0) returns an empty one, so the two halves would swap.
 * The as const keeps place as a literal type rather than a plain string.
 */
const groupSizes = [
  { label: 'Grupos de 10 (decenas)', covered: 1, place: 'decena' },
  { label: 'Grupos de 100 (centenas)', covered: 2, place: 'centena' },
  { label: 'Grupos de 1 000 (millares)', covered: 3, place: 'millar' },
] as const;

/**
 * Builds one card per group size by cutting the digit string of countedNumber instead of dividing.
 * Cutting two digits from 2378 leaves 23 and 78, the same as 2 378 : 100 = 23 with remainder 78.
 * The spaced form 2 378 is typed by hand in the panel and in the spoken sentence, so a new
 * countedNumber needs those changed too. The scene note about 08 and 000 covers remainders with
 * leading zeros, which 2378 itself doesn't produce.
 */
export function CountByPlaces() {
  return (
    <Scene note={'Si tapas 08, sobran 8 unidades.\nSi tapas 000, sobran 0 unidades.'} title="Contamos grupos completos">
      <Prose text="Tapa cifras desde la derecha. A la izquierda quedan los grupos completos. Las cifras tapadas son las unidades que sobran." />
      <Panel label="2 378 unidades">
        <Text className="text-5xl font-extrabold text-brand">2 378</Text>
        <Text className="text-body font-semibold text-secondary">unidades</Text>
      </Panel>
      {groupSizes.map(({ label, covered, place }) => {
        // The negative end index drops the covered digits, so the three passes give 237, 23 and 2.
        // They are turned into numbers before being passed on with the name of the place.
        const groups = countedPlaces(Number(countedNumber.slice(0, -covered)), place);
        // Kept as a string because the chip shows the digits exactly as they were covered. For a
        // number ending in 08, the chip would read 08, not 8.
        const rest = countedNumber.slice(-covered);
        // Number() drops leading zeros, so the count follows the rule in the scene note: 08
        // becomes 8 units and 000 becomes 0 units. For 2378 the leftovers are 8, 78 and 378.
        const left = countedPlaces(Number(rest), 'unidad');
        // The two chips split the number into bare pieces such as 23 and 78, so the spoken
        // sentence names the whole number, the groups and the leftover together. The label serves
        // as the key and has to stay unique among the group sizes.
        return (
          <ExampleCard key={label} spoken={`${label}: en 2 378 hay ${groups} y sobran ${left}.`}>
            <CardLabel text={label} />
            <View className="flex-row justify-center gap-1">
              <Chip text={countedNumber.slice(0, -covered)} tone="round" />
              <Chip text={rest} tone="look" />
            </View>
            <Text className="text-center text-body font-bold text-ink">{`${groups} y ${left}`}</Text>
            <Text className="text-center text-sm text-secondary">{`Tapamos ${covered === 1 ? '1 cifra' : `${covered} cifras`}.`}</Text>
          </ExampleCard>
        );
      })}
      <View className="flex-row flex-wrap items-center justify-center gap-x-5 gap-y-1">
        <LegendEntry text="Grupos completos" tones={['round']} />
        <LegendEntry text="Unidades que sobran" tones={['look']} />
      </View>
    </Scene>
  );
}

// Ten of one place

export function RegroupTen() {
  // The three exchanges form a chain: what one produces is the piece that the next one gathers in
  // tens, so their order matters. The worked card then applies the middle exchange: 32 tens are 30
  // tens and 2 tens, the 30 become 3 hundreds, and the picture shows 3 plates and 2 rods. In the
  // single-piece drawings the height limits the scale. The rod and the plate share a viewBox
  // height of 44, so both are drawn at 60 / 44, about 1.36, while the cube with height 40 gets
  // 1.5. Changing one viewBox alone breaks that match.
  return (
    <Scene title="Agrupamos de diez en diez">
      <RegroupExample
        source={{ text: '10 unidades', place: 'units', picture: <TenUnitsGroup /> }}
        target={{
          text: '1 decena',
          place: 'tens',
          picture: (
            <Svg height={60} viewBox="0 0 30 44" width={56}>
              <TenRod x={10} />
            </Svg>
          ),
        }}
      />
      <RegroupExample
        source={{ text: '10 decenas', place: 'tens', picture: <TenTensGroup /> }}
        target={{
          text: '1 centena',
          place: 'hundreds',
          picture: (
            <Svg height={60} viewBox="0 0 32 44" width={56}>
              <HundredPlate x={5} y={10} />
            </Svg>
          ),
        }}
      />
      <RegroupExample
        source={{ text: '10 centenas', place: 'hundreds', picture: <TenHundredsGroup /> }}
        target={{
          text: '1 millar',
          place: 'thousands',
          picture: (
            <Svg height={60} viewBox="0 0 36 40" width={60}>
              <ThousandCube x={4} />
            </Svg>
          ),
        }}
      />
      <ExampleCard spoken="Ejemplo: 32 decenas son 30 decenas más 2 decenas, es decir, 3 centenas y 2 decenas.">
        <CardLabel text="Ejemplo" />
        <Text className="text-center text-3xl font-extrabold text-ink">32 decenas</Text>
        <Amounts hundreds="30 decenas" joint=" + " />
        <Svg height={64} viewBox="0 0 110 46" width="100%">
          <HundredPlate x={0} y={13} />
          <HundredPlate x={26} y={13} />
          <HundredPlate x={52} y={13} />
          <TenRod x={84} />
          <TenRod x={98} />
        </Svg>
        <Amounts hundreds="3 centenas" joint=" y " />
        <Note text="Cada 10 decenas forman 1 centena. Las 2 decenas que sobran siguen siendo decenas." />
      </ExampleCard>
    </Scene>
  );
}

/**
 * Writes both equality lines of the 32 tens example, first "= 30 decenas + 2 decenas", then "= 3
 * centenas y 2 decenas". The 2 tens are fixed here because they are the same in both lines; only
 * the amount in the hundreds colour and the joining word change. The caller puts the spaces inside
 * joint, and the equals sign sits in a string literal, since JSX trims spaces next to a line break
 * and the words would otherwise run together.
 */
function Amounts({ hundreds, joint }: { hundreds: string; joint: string }) {
  return (
    <FittingText className="w-full text-center text-xl font-extrabold text-ink" minimumFontScale={0.75}>
      {'= '}
      <Text className={placeTones.hundreds.text}>{hundreds}</Text>
      {joint}
      <Text className={placeTones.tens.text}>2 decenas</Text>
    </FittingText>
  );
}

// Digits and their places

export function FourPlaces() {
  // The cards work as a pair and in this order, because the second text tells what happens when
  // the zero of the first number is removed. Going from 3 205 to 325, the 3 drops from thousands
  // to hundreds and the 2 from hundreds to tens, while the 5 stays in the units.
  return (
    <Scene title="¿Para qué sirve el cero?">
      <ZeroComparisonCard
        number="3 205"
        text="El número *3 205* no tiene decenas. Por eso escribimos un *0* en ese lugar."
      />
      <ZeroComparisonCard
        number="325"
        text="Sin el cero, el *2* pasa a las decenas y el *3* a las centenas. Queda otro número: *325*."
      />
    </Scene>
  );
}

/**
 * The number holds the digit 5 twice, so one drawing can set its two values side by side. By the
 * rule in the text, the first 5 has three digits to its right and is worth 5 000, and the second
 * has one and is worth 50. The other digits are zeros, so 5 000 + 50 is the whole number.
 */
export function SameDigitNewValue() {
  return (
    <View style={{ gap: 17.5 }}>
      <PositionValueComparison digits="5050" targetDigit="5" />
      <Idea text="Escribe la cifra y un 0 por cada cifra que tiene a su derecha. El primer 5 tiene tres: *5 000*." />
    </View>
  );
}

/**
 * The tens are absent from this list, and the page depends on that: its later text says there are
 * none and puts a 0 in their place. The parts must add up to the number shown further down: 6 000
 * + 300 + 2 = 6 302. Each place picks the colours from placeTones and is also the React key, so it
 * can't appear twice.
 */
const parts = [
  { amount: '6', name: 'unidades de millar', place: 'thousands' },
  { amount: '3', name: 'centenas', place: 'hundreds' },
  { amount: '2', name: 'unidades', place: 'units' },
] as const;

/**
 * Leads from separate amounts to the finished number: the parts, the board with each digit in its
 * place, the reason for the 0, then the number and its expanded sum. Only the first row is built
 * from parts. The board, the result and the sum 6 000 + 300 + 2 are written out, so a different
 * number has to be entered in all of them. Each tile has one label joining amount and name, such
 * as "3 centenas", so the digit isn't separated from its place.
 */
export function ComposeFourPlaces() {
  return (
    <Scene title="Construye el número">
      <Prose text="Tenemos:" />
      <View className="flex-row gap-2">
        {parts.map(({ amount, name, place }) => (
          <SpokenPicture
            className={`min-w-0 flex-1 items-center gap-1 rounded-card px-2 py-3 ${placeTones[place].ground}`}
            key={place}
            label={`${amount} ${name}`}
          >
            <Text className={`text-3xl font-extrabold ${placeTones[place].text}`}>{amount}</Text>
            <Text className="text-center text-base font-semibold text-secondary">{name}</Text>
          </SpokenPicture>
        ))}
      </View>
      <Prose text="Colocamos cada cifra en su lugar:" />
      <PlaceValueBoard highlight={2} number="6 302" />
      <PlaceLegend heading="UM" name="unidades de millar, o millares" />
      <Prose text="No hay decenas. En su lugar va un 0." />
      <Panel>
        <Text className="text-body text-secondary">El número que formamos es</Text>
        <SpokenText className="text-4xl font-extrabold text-brand">6 302</SpokenText>
        <SpokenText className="text-xl font-bold text-brand">6 302 = 6 000 + 300 + 2</SpokenText>
      </Panel>
    </Scene>
  );
}

// Order

const neighbors = [
  { name: 'Antecesor', value: '999', caption: 'Uno antes', ground: 'bg-brand-soft', look: 'text-brand' },
  { name: 'Número', value: '1 000', caption: 'Referencia', ground: 'bg-subtle', look: 'text-ink' },
  { name: 'Sucesor', value: '1 001', caption: 'Uno después', ground: 'bg-success-soft', look: 'text-success' },
] as const;

/**
 * Around 1 000 the two neighbours behave differently: going back one changes every digit and loses
 * a place, giving 999, while going forward changes only the units, giving 1 001. The tiles come
 * from neighbors, but the two calculations below repeat the values by hand and reuse the same
 * colours, brand for the one before and success for the one after. Both halves need the same edit
 * if the number changes.
 */
export function CrossThousand() {
  return (
    <Scene
      note="El antecesor es el número que está justo antes. El sucesor es el que está justo después."
      title="Antecesor y sucesor"
    >
      <Prose text="Observa el número 1 000." />
      <View className="flex-row gap-2">
        {neighbors.map(({ name, value, caption, ground, look }) => (
          <SpokenPicture
            className={`min-w-0 flex-1 items-center gap-1 rounded-card px-1 py-3 ${ground}`}
            key={name}
            label={`${name}: ${value}. ${caption}.`}
          >
            <Text className="text-sm font-bold text-secondary">{name}</Text>
            <Text className={`text-2xl font-extrabold ${look}`}>{value}</Text>
            <Text className="text-sm text-secondary">{caption}</Text>
          </SpokenPicture>
        ))}
      </View>
      <View className="rounded-card border border-line bg-white px-4">
        <Calculation expression="1 000 − 1 = 999" look="text-brand" name="Antecesor" />
        <View className="h-px bg-line" />
        <Calculation expression="1 000 + 1 = 1 001" look="text-success" name="Sucesor" />
      </View>
    </Scene>
  );
}

/**
 * One row with the name on the left and the calculation on the right. The shrink class lets the
 * calculation give up width when the row is tight, and the font scale limit of 0.7 bounds how
 * small its text may get. The same expression string is displayed and passed to spokenProps, so
 * what is shown and what is spoken come from one source.
 */
function Calculation({ name, expression, look }: { name: string; expression: string; look: string }) {
  return (
    <View className="flex-row items-center justify-between gap-2 py-3">
      <Text className="text-body font-semibold text-secondary">{name}</Text>
      <FittingText
        className={`shrink text-xl font-extrabold ${look}`}
        minimumFontScale={0.7}
        {...spokenProps(expression)}
      >
        {expression}
      </FittingText>
    </View>
  );
}

/**
 * The two numbers differ in one place only. The thousands tie at 4, the hundreds decide with 2 <
 * 3, and the tens and units are equal, so the conclusion rests on the hundreds alone. The closing
 * story covers the other case: in 6 975 < 7 035 the thousands decide at once, even though 9
 * hundreds are more than 0. The explanations are fixed sentences and must be rewritten along with
 * the numbers. The comparison with > sits in a string literal because JSX text doesn't accept a
 * bare > sign.
 */
export function CompareFourPlaces() {
  return (
    <ComparePlacesLesson
      accessibilityLabel="4 281 y 4 381. Los millares son iguales. 2 centenas son menos que 3 centenas."
      conclusion="4 381 es mayor porque tiene más centenas."
      differenceExplanation="Comparamos las centenas: 2 < 3."
      equalExplanation="Los millares son iguales: 4 = 4."
      firstNumber="4 281"
      places={['Millares', 'Centenas', 'Decenas', 'Unidades']}
      secondNumber="4 381"
      unlike={['1 205', '978']}
    >
      <View className="gap-2 rounded-card bg-warning-soft p-4">
        <Text className="text-center text-body font-semibold text-ink">
          La abertura del signo mira hacia el número mayor.
        </Text>
        <SpokenText className="text-center text-3xl font-extrabold text-ink">{'4 381 > 4 281'}</SpokenText>
      </View>
      <StoryExample
        expression="6 975 < 7 035"
        label="Millares distintos"
        story="Los millares ya son distintos: 6 < 7. No hace falta mirar más."
      />
    </ComparePlacesLesson>
  );
}

/**
 * An arrow is drawn before each term except the first, so three terms get two arrows, and each
 * arrow belongs to the step that leads into its term. The Fragment carries the key because it
 * wraps both the arrow and the box. The row has a single label that spells out the sequence with
 * "más 5" between the terms, and it has to be changed together with the array. The last line
 * continues from the final term: 2 350 + 5 = 2 355.
 */
export function FollowThePattern() {
  return (
    <Scene title="Descubrimos el patrón">
      <Prose text="Mira cómo cambian los números." />
      <SpokenPicture className="flex-row items-center gap-1" label="2 340, más 5, 2 345, más 5, 2 350">
        {['2 340', '2 345', '2 350'].map((term, index) => (
          <Fragment key={term}>
            {index > 0 ? (
              <View className="items-center">
                <Text className="text-sm font-bold text-brand">+5</Text>
                <Text className="text-xl font-extrabold text-brand">→</Text>
              </View>
            ) : null}
            <View className="min-w-0 flex-1 items-center rounded-control border border-line bg-white py-3">
              <Text className="text-xl font-bold text-ink">{term}</Text>
            </View>
          </Fragment>
        ))}
      </SpokenPicture>
      <Text className="text-center text-body text-secondary">
        <MarkedText text="Cada número es *5 mayor* que el anterior." />
      </Text>
      <View className="h-px bg-line" />
      <Prose text="Para encontrar el siguiente, sumamos 5:" />
      <BigMath text="2 350 + 5 = 2 355" />
    </Scene>
  );
}
