/** Grade 4, pages on numbers beyond four digits: powers of ten, places up to the hundred thousands, reading and comparing. */
import { Fragment } from 'react';
import { Text, View } from 'react-native';
import { NumberTiles, PlaceValueBoard } from '@/exercise-ui/drawings/place-value-visuals';
import { drawEach, drawTimes } from '@/exercise-ui/text/draw-each';
import { SpokenPicture, SpokenText, spokenProps } from '@/exercise-ui/text/spoken-picture';
import { FittingText } from '@/platform/fitting-text';
import { saidAs } from '@/platform/screen-reader';
import { ComparePlacesLesson } from '../page/compare-places';
import {
  ComposeRow,
  DownArrow,
  ExpandedPlaceValueBoard,
  NumberPill,
  PlaceLegend,
  PlaceValueExplanation,
  ReadingGroupsBoard,
} from '../page/place-value-cards';
import { BigMath, Idea, Panel, Prose, Scene } from '../page/scene';

/**
 * Carries the count past the last four-digit number and ties the new first digit to its place. The
 * tiles, the sum, the board and the legend all speak of the same 10 000, so a change of number
 * touches each of them.
 */
export function ReachTenThousand() {
  // Indexes count from 0: active 2 picks the third tile, 10 000, the number just reached.
  // Highlight 0 goes with the leading 1, the digit that the note and the DM legend are about.
  return (
    <Scene
      note="El 10 000 es el primer número de cinco cifras. Su 1 ocupa un lugar nuevo: las decenas de millar."
      title="Después de 9 999 viene 10 000. "
    >
      <NumberTiles active={2} values={['9 998', '9 999', '10 000']} />
      <BigMath compact text="9 999 + 1 = 10 000" />
      <PlaceValueBoard highlight={0} number="10 000" />
      <PlaceLegend heading="DM" name="decenas de millar" />
    </Scene>
  );
}

// Powers of ten

const products = [
  { factors: 2, name: 'Dos', result: '100' },
  { factors: 3, name: 'Tres', result: '1 000' },
  { factors: 4, name: 'Cuatro', result: '10 000' },
] as const;

/**
 * Draws one block for each row of products. The result is read from the table and not calculated,
 * so factors and result must agree there: 3 factors go with 1 000. The name doubles as the React
 * key and therefore has to be different in each row.
 */
export function MultiplyTenRepeatedly() {
  // The chain of tens is built twice from the same count, with "por" for the spoken label and with
  // dots for the eye: 3 gives "10 por 10 por 10" and "10 · 10 · 10". The dividing line is drawn
  // before each block except the first, so none hangs at the top or bottom. The font scale of 0.7
  // lets the longest line, with four tens, shrink from 22 to about 15 pixels.
  return (
    <Scene
      note="Al multiplicar el 10 por sí mismo varias veces, resultan números cada vez mayores."
      title="Multiplicar el 10 varias veces"
    >
      <Panel>
        {products.map(({ factors, name, result }, index) => (
          <Fragment key={name}>
            {index > 0 ? <View className="h-px w-full bg-brand-line" /> : null}
            <SpokenPicture
              className="w-full items-center gap-2"
              label={`${name} factores de 10: ${Array(factors).fill('10').join(' por ')} es igual a ${result}.`}
            >
              <Text className="text-sm font-bold text-secondary">{`${name} factores de 10`}</Text>
              <TenTiles count={factors} />
              <FittingText className="text-[22px] leading-[28px] font-extrabold text-ink" minimumFontScale={0.7}>
                <Text className="text-brand">{Array(factors).fill('10').join(' · ')}</Text>
                {` = ${result}`}
              </FittingText>
            </SpokenPicture>
          </Fragment>
        ))}
      </Panel>
    </Scene>
  );
}

/**
 * Shows a product of tens as separate tiles, so the factors can be counted. It carries no spoken
 * text of its own; both callers place it inside a SpokenPicture whose label already says the
 * product.
 */
function TenTiles({ count }: { count: number }) {
  // Each dot is drawn together with the tile after it and skipped for index 0, so 4 tiles get 3
  // dots. The row doesn't wrap, which suits the counts of 2 to 4 used here; a much longer product
  // would run out of width.
  return (
    <View className="flex-row items-center gap-1">
      {drawTimes(count, (index) => (
        <>
          {index > 0 ? <Text className="text-2xl font-extrabold text-secondary">·</Text> : null}
          <View className="items-center rounded-[10.5px] border border-line bg-white px-3 py-1">
            <Text className="text-2xl font-extrabold text-brand">10</Text>
          </View>
        </>
      ))}
    </View>
  );
}

/** 10 with its exponent in amber. It belongs inside another text. */
function PowerOfTen({ exponent }: { exponent: string }) {
  // The two pieces come back without a text around them, so they take size and weight from the
  // text they sit in and set only their colour. The exponent must already be a raised character
  // such as ⁴. Nothing here lifts it, so a plain 4 would show as 104.
  return (
    <>
      <Text className="text-brand">10</Text>
      <Text className="text-warning">{exponent}</Text>
    </>
  );
}

/**
 * Moves from the written-out product to the short form and then names its two parts. Colour
 * carries the link: the 10 has the same brand colour as the Base box, and the exponent has the
 * same amber as the Exponente box.
 */
export function MorePowersOfTen() {
  return (
    <Scene title="Una forma más corta de escribir">
      <Panel>
        <SpokenPicture
          className="items-center gap-2"
          label="10 por 10 por 10 por 10 se escribe 10 elevado a la cuatro. Es un 1 con 4 ceros: 10 000."
        >
          <TenTiles count={4} />
          <DownArrow />
          <View className="rounded-card bg-white px-5 py-2">
            <Text className="text-[30px] leading-[38px] font-extrabold text-ink">
              <PowerOfTen exponent="⁴" /> = 1<Text className="text-warning">{'0\u00a0000'}</Text>
            </Text>
          </View>
        </SpokenPicture>
        <Text className="text-center text-body font-semibold text-brand">Se lee «diez elevado a la cuatro».</Text>
        <Definition
          look="bg-brand-tint text-brand"
          sign="10"
          text="Es el número que se multiplica por sí mismo."
          title="Base"
        />
        <Definition
          look="bg-warning-soft text-warning"
          sign="4"
          text={'Dice cuántas veces aparece el 10: 4 veces. Por eso, 10⁴ es un 1 con 4 ceros: 10\u00a0000.'}
          title="Exponente"
        />
      </Panel>
    </Scene>
  );
}

/**
 * The look prop brings both background and text colour for the sign box, and the caller picks them
 * to match the colours of the power shown above. The sign is the plain digit 4, not the raised
 * one, since it stands alone here.
 */
function Definition({ sign, title, text, look }: { sign: string; title: string; text: string; look: string }) {
  // The minimum width of 48 gives "10" and "4" equally wide boxes, so the two titles start at the
  // same place. The text column needs shrink because React Native views don't shrink by default;
  // without it a long explanation would run past the edge instead of wrapping.
  return (
    <View className="w-full flex-row items-center gap-3 rounded-card bg-white p-3">
      <Text
        className={`min-w-[48px] overflow-hidden rounded-[10.5px] py-2 text-center text-2xl font-extrabold ${look}`}
      >
        {sign}
      </Text>
      <View className="shrink">
        <Text className="text-body font-extrabold text-ink">{title}</Text>
        <SpokenText className="text-base text-secondary">{text}</SpokenText>
      </View>
    </View>
  );
}

/**
 * The order matters: the page prints "· 10" between neighbours, so each result must be ten times
 * the one before, as in 10 000, 100 000, 1 000 000. Skipping a power would make that step false.
 * Exponents are raised characters because PowerOfTen prints them as they are.
 */
const powers = [
  { exponent: '⁴', result: '10 000', name: 'Diez mil' },
  { exponent: '⁵', result: '100 000', name: 'Cien mil' },
  { exponent: '⁶', result: '1 000 000', name: 'Un millón' },
] as const;

/**
 * Shows the powers as a ladder in which each step down is one more multiplication by 10. The rows
 * come from the powers table, and name serves as the key, so it has to be unique there.
 */
export function OtherPowersOfTen() {
  // The step is drawn before each row but the first, so three powers get two arrows. The visible
  // "· 10" is given the words "por 10" for screen readers. The equation is split into several
  // coloured pieces, so its spoken props are made from one joined string, for example 10⁴ = 10
  // 000.
  return (
    <Scene
      note="Cada vez que multiplicas por 10, llegas a la siguiente potencia de diez. Es un número diez veces mayor."
      title="Otras potencias de diez"
    >
      <Panel>
        {powers.map(({ exponent, result, name }, index) => (
          <Fragment key={name}>
            {index > 0 ? (
              <View className="flex-row items-center gap-2">
                <DownArrow />
                <Text className="text-xl font-extrabold text-brand" {...saidAs('por 10')}>
                  · 10
                </Text>
              </View>
            ) : null}
            <View className="w-full items-center rounded-card bg-white px-3 py-2">
              <FittingText
                className="text-[25px] leading-[32px] font-extrabold text-ink"
                minimumFontScale={0.7}
                {...spokenProps(`10${exponent} = ${result}`)}
              >
                <PowerOfTen exponent={exponent} /> = {result}
              </FittingText>
              <Text className="text-base font-semibold text-secondary">{name}</Text>
            </View>
          </Fragment>
        ))}
      </Panel>
    </Scene>
  );
}

/**
 * Works 4 · 10⁵ in the order the intro asks for: first the power becomes 100 000, then 4 · 100 000
 * gives 400 000. The style constant it uses is declared further down; that works because it is
 * read only when the page is drawn, after the module has loaded.
 */
export function MultiplyPowerByNumber() {
  return (
    <Scene title="Un número por una potencia de 10">
      <Prose text="Primero escribe la potencia con sus ceros. Después multiplica." />
      <Panel>
        <NumberPill look="bg-brand-tint text-ink" text="10⁵ = 100 000">
          <PowerOfTen exponent="⁵" /> = {'100\u00a0000'}
        </NumberPill>
        <SpokenPicture
          className="w-full items-center gap-1 rounded-card bg-white px-3 py-4"
          label={'4 por 10 elevado a la cinco es 4 por 100\u00a0000, y eso es 400\u00a0000.'}
        >
          <Text className={powerStep}>
            4 · <PowerOfTen exponent="⁵" />
          </Text>
          <DownArrow />
          <Text className={powerStep}>{'4 · 100\u00a0000'}</Text>
          <DownArrow />
          <NumberPill look="bg-brand-tint text-brand">{'400\u00a0000'}</NumberPill>
        </SpokenPicture>
      </Panel>
      <Idea text={'El número pequeño de arriba dice cuántos ceros hay: *10⁵ = 100\u00a0000* tiene 5 ceros.'} />
    </Scene>
  );
}

/**
 * Shared by the two working steps so that 4 · 10⁵ and 4 · 100 000 look alike and read as the same
 * product rewritten.
 */
const powerStep = 'text-[22px] leading-[30px] font-extrabold text-ink';

// Six places

const placeGroups = [
  [
    { heading: 'CM', digit: '3' },
    { heading: 'DM', digit: '2' },
    { heading: 'UM', digit: '5' },
  ],
  [
    { heading: 'C', digit: '4' },
    { heading: 'D', digit: '1' },
    { heading: 'U', digit: '8' },
  ],
] as const;

/**
 * Follows a single number, 325 418, through its places. Its digits are written out in the pill, in
 * placeGroups, in the spoken label, in the value card and in the explanations below, so another
 * number means changing all of them.
 */
export function SixPlaces() {
  // The number is split in the pill so that only the 5 is underlined, the same digit the table and
  // the card pick out. In the table the border belongs to the second group, so the line falls
  // between UM and C, exactly where 325 418 has its gap.
  return (
    <Scene title="Números de cinco y seis cifras">
      <Panel>
        <NumberPill look="bg-white text-ink" text="325 418">
          32<Text className="text-brand underline">5</Text> 418
        </NumberPill>
        <SpokenPicture
          className="w-full flex-row"
          label="3 centenas de millar, 2 decenas de millar, 5 unidades de millar, 4 centenas, 1 decena y 8 unidades."
        >
          {drawEach(placeGroups, (places, group) => (
            <View className={`flex-1 flex-row gap-1 ${group > 0 ? 'ml-2 border-brand-line border-l pl-2' : ''}`}>
              {places.map(({ heading, digit }) => {
                // Picks the thousands column by its heading, not by its digit, so the highlight
                // stays on that place if the digits change. The card below, which says the 5 is
                // worth 5 000, has to keep up with it.
                const shown = heading === 'UM';
                // Headings are unique within a group and serve as keys. The three cells of a group
                // share its width equally, and min-w-0 lets them get narrower than their content
                // would ask for on small screens.
                return (
                  <View
                    className={`min-w-0 flex-1 items-center rounded-[10.5px] py-2 ${shown ? 'bg-brand-tint' : 'bg-white'}`}
                    key={heading}
                  >
                    <Text className="text-xs font-bold text-secondary">{heading}</Text>
                    <Text className={`text-2xl font-extrabold ${shown ? 'text-brand' : 'text-ink'}`}>{digit}</Text>
                  </View>
                );
              })}
            </View>
          ))}
        </SpokenPicture>
      </Panel>
      <View className="items-center rounded-card bg-brand-tint p-4">
        <Text className="text-center text-body text-ink">
          El <Text className="font-extrabold text-brand">5</Text> está en las unidades de millar:
        </Text>
        <SpokenText className="text-3xl font-extrabold text-brand">vale 5 000</SpokenText>
      </View>
      <PlaceValueExplanation digit="3" place="Centenas de millar" value="El 3 vale 300 000" />
      <PlaceValueExplanation digit="2" place="Decenas de millar" value="El 2 vale 20 000" />
      <PlaceValueExplanation digit="4" place="Centenas" value="El 4 vale 400" />
    </Scene>
  );
}

// Reading and writing

export function ReadByGroups() {
  // Both groups are passed as strings because the leading zeros matter: 007 as a number would be
  // just 7, and the rule that three digits follow "mil" would be lost. The first board is the
  // plain case, 243 516; the second, 100 007, has zeros to keep in place.
  return (
    <Scene title="Separa en dos grupos">
      <Prose text="Lo que va antes de la palabra «mil» son los millares. Lo que va después ocupa siempre 3 cifras." />
      <ReadingGroupsBoard thousands="243" units="516" />
      <ReadingGroupsBoard thousands="100" units="007" />
    </Scene>
  );
}

/**
 * Builds 43 007 in three stages: the known digit in its place, the empty places filled with 0, and
 * the finished number. Seeing the gaps first shows why the answer isn't 437.
 */
export function ZerosHoldPlaces() {
  // Both rows pass three entries for the units, with empty strings for the open places, so the 7
  // stays in the last of the three while the zeros appear. In the pill, the amber piece holds a
  // non-breaking space and the two added zeros between 43 and 7, which together read 43 007. The
  // closing board, 507 042, has a zero inside the thousands and another at the start of the units.
  return (
    <Scene note="Los ceros no se leen, pero guardan su lugar." title="Los ceros guardan lugares">
      <SpokenPicture
        className="items-center gap-2 rounded-card border border-line bg-white p-4"
        label={'43 millares y 7 unidades. Las unidades ocupan 3 lugares: 0, 0 y 7. Se forma el 43\u00a0007.'}
      >
        <Text className="text-body font-bold text-ink">43 millares y 7 unidades</Text>
        <ComposeRow thousands="43" units={['', '', '7']} />
        <DownArrow />
        <ComposeRow thousands="43" units={['0', '0', '7']} />
        <DownArrow />
        <NumberPill look="bg-brand-soft text-brand">
          43<Text className="text-warning">{'\u00a000'}</Text>7
        </NumberPill>
      </SpokenPicture>
      <Prose text="Las unidades ocupan 3 lugares. En los lugares vacíos va un 0." />
      <ReadingGroupsBoard thousands="507" units="042" />
    </Scene>
  );
}

/**
 * Uses a six-digit number with two zeros, so the sum has only four terms: 400 000 + 3 000 + 20 + 5
 * = 403 025. The places for ten thousands and hundreds add nothing, which is what the closing
 * sentence is about.
 */
export function ExpandLargeNumber() {
  // The equation is shown in two texts, the number with its equals sign above and the sum below,
  // so the long sum gets a full line and can shrink to fit. The panel's label joins them again for
  // a screen reader and must be changed with them.
  return (
    <Scene title="Separa cada valor">
      <Prose text="Un número de seis cifras se puede escribir como la suma de lo que vale cada cifra." />
      <ExpandedPlaceValueBoard number="403 025" />
      <Panel label="403 025 = 400 000 + 3 000 + 20 + 5">
        <Text className="text-[24px] leading-[30px] font-extrabold text-brand">{'403\u00a0025 ='}</Text>
        <FittingText className="text-[22px] leading-[28px] font-extrabold text-brand" minimumFontScale={0.7}>
          {'400\u00a0000 + 3\u00a0000 + 20 + 5'}
        </FittingText>
      </Panel>
      <Idea text="Cada cifra suma lo que vale. *Si es cero, no se suma nada.*" />
    </Scene>
  );
}

/**
 * Supplies only the numbers and sentences; ComparePlacesLesson does the drawing. The explanations
 * are fixed text, not worked out from the two numbers, so a new pair means rewriting them as well.
 */
export function CompareLargeNaturals() {
  // From the left, 4 = 4 and 5 = 5, then 6 > 0 decides in the thousands. The pair is a useful one
  // because the tens point the other way, 0 against 9, and still change nothing. There is one
  // place heading for each of the six digits. The unlike pair has numbers of different length, six
  // digits against five.
  return (
    <ComparePlacesLesson
      accessibilityLabel="456 908 y 450 098. Las centenas de millar y las decenas de millar son iguales. 6 unidades de millar son más que 0 unidades de millar."
      conclusion="456 908 es mayor porque tiene más unidades de millar."
      differenceExplanation="Comparamos las unidades de millar: 6 > 0."
      equalExplanation="Las centenas y decenas de millar son iguales: 4 = 4 y 5 = 5."
      firstNumber="456 908"
      places={['CM', 'DM', 'UM', 'C', 'D', 'U']}
      secondNumber="450 098"
      unlike={['248\u00a0184', '35\u00a0520']}
    />
  );
}
