/** The instructions of the balance game, with a solved example, for each kind of balance. */
import Svg, { Circle, Ellipse, G, Path } from 'react-native-svg';
import { DrawnText } from '@/exercise-ui/text/drawn-text';
import type { BalanceChallenge } from '@/learning/learner/game-records';
import { usePageSize } from '@/platform/page-size';
import { BALANCE_GOLD as gold, WeightShape, weightMetals } from './balance-weights';
import { hiddenCount } from './balance-words';
import { GAME_COLUMN } from './game-page';

/**
 * The x is the middle of the weight on a canvas 360 wide. It is also the React key, so two weights
 * of one lesson need different positions, even when both show a question mark.
 */
type DrawnWeight = readonly [label: string, metal: keyof typeof weightMetals, x: number];

type Lesson = { idea: string; steps: readonly { id: string; label: string }[]; weights: readonly DrawnWeight[] };

/**
 * Steps for the balances where weights are placed. Only the second differs, since it tells which
 * pans may be used.
 */
const placing = (where: string) => [
  { id: 'choose-weight', label: 'Toca una pesa.' },
  { id: 'place-weight', label: where },
  { id: 'balance', label: 'Consigue que los dos lados pesen lo mismo.' },
];

/**
 * Steps for the balances with a hidden weight: here nothing is placed, and the last step is
 * picking the answer in the tray.
 */
const findingOut = (hidden: string, choice: string) => [
  { id: 'look', label: 'Mira la balanza: los dos lados pesan lo mismo.' },
  { id: 'work-out', label: `Calcula cuánto pesa ${hidden}.` },
  { id: 'choose-weight', label: choice },
];

/**
 * The weights have to agree with the sum in the idea, as nothing checks it. Their positions are
 * centred under the ends of the beam, at 80 and 280: a pair stands at 250 and 310, three weights
 * at 37, 80 and 123. The satisfies clause checks the shape and still keeps the exact keys.
 */
const lessons = {
  onePan: {
    idea: 'Los dos lados pesan lo mismo: 8 = 5 + 3.',
    steps: placing('Toca el platillo iluminado para ponerla.'),
    weights: [
      ['8', 'blue', 80],
      ['5', 'gold', 250],
      ['3', 'coral', 310],
    ],
  },
  bothPans: {
    idea: 'Pesas en los dos lados: 8 + 2 = 7 + 3.',
    steps: placing('Toca un platillo para ponerla: puedes usar los dos.'),
    weights: [
      ['8', 'blue', 50],
      ['2', 'green', 110],
      ['7', 'blue', 250],
      ['3', 'coral', 310],
    ],
  },
  hidden: {
    idea: 'Los dos lados pesan lo mismo: el peso oculto es 5 + 3 = 8.',
    steps: findingOut('el peso oculto', 'Toca la pesa que pesa igual.'),
    weights: [
      ['?', 'violet', 80],
      ['5', 'gold', 250],
      ['3', 'coral', 310],
    ],
  },
  hiddenBesideKnown: {
    idea: 'Los dos lados pesan lo mismo: el peso oculto es 8 − 3 = 5.',
    steps: findingOut('el peso oculto', 'Toca la pesa que pesa igual.'),
    weights: [
      ['?', 'violet', 50],
      ['3', 'coral', 110],
      ['8', 'blue', 280],
    ],
  },
  twoHidden: {
    idea: 'Los dos pesos ocultos pesan lo mismo: 13 − 3 = 10 y 10 : 2 = 5.',
    steps: findingOut('cada peso oculto', 'Toca la pesa que pesa igual que uno de ellos.'),
    weights: [
      ['?', 'violet', 37],
      ['?', 'violet', 80],
      ['3', 'coral', 123],
      ['13', 'blue', 280],
    ],
  },
} as const satisfies Record<string, Lesson>;

/**
 * Picks the lesson by what the learner has to do, hidden weights first, because bothPans matters
 * only where weights are placed.
 */
function lessonFor(challenge: BalanceChallenge): Lesson {
  const hidden = hiddenCount(challenge);
  if (hidden === 2) return lessons.twoHidden;
  // With one hidden weight, a second item on the left means that something must be subtracted, as
  // in 8 − 3 = 5. Alone on its side, the hidden weight is simply the sum of the other side, as in
  // 5 + 3 = 8.
  if (hidden === 1) return challenge.left.length > 1 ? lessons.hiddenBesideKnown : lessons.hidden;
  return challenge.bothPans ? lessons.bothPans : lessons.onePan;
}

/** How the balance on the page is solved, shown on another of its kind. */
export function balanceInstructions(challenge: BalanceChallenge) {
  // Returns the words and the drawing from the same lesson, so the sum that is read and the
  // weights that are seen cannot come from different examples.
  const { idea, steps, weights } = lessonFor(challenge);
  return { idea, steps, illustration: <SolvedBalance weights={weights} /> };
}

/**
 * The drawing stops growing at this width: a page that leaves 468 points between its margins still
 * gets 420, and a height of 420 × 260 / 360, about 303.
 */
const WIDEST = 420;
/**
 * The height of the pan rims on the canvas. Cords, dishes and weights are placed from it, so they
 * move together when it changes; the beam and the column do not.
 */
const RIM = 134;

/**
 * Draws the balance level, with no angle, since the examples are solved ones. Weights are painted
 * last, over the dishes, shifted 28 to the left of their x because the shape is drawn from its
 * corner and its label sits at 27, scaled by 1.05.
 */
function SolvedBalance({ weights }: Pick<Lesson, 'weights'>) {
  const window = usePageSize();
  // The margin is taken off twice, once for each side of the page, before the width is capped.
  const width = Math.min(window.width - 2 * GAME_COLUMN.margin, WIDEST);
  return (
    <Svg height={(width * 260) / 360} viewBox="0 0 360 260" width={width}>
      <Circle cx={180} cy={128} fill="#3C7CB0" opacity={0.22} r={122} />
      <Ellipse cx={180} cy={250} fill="#04101C" opacity={0.45} rx={96} ry={7} />
      <Path d="M172 54H188L194 228H166Z" fill={gold.base} stroke={gold.line} strokeWidth={2} />
      <Path d="M183 55H187L192.5 227H186Z" fill={gold.shade} />
      <Path
        d="M116 249C116 234 136 226 162 224H198C224 226 244 234 244 249Z"
        fill={gold.base}
        stroke={gold.line}
        strokeLinejoin="round"
        strokeWidth={2}
      />
      {[80, 280].map((x) => (
        <G key={x}>
          <Path
            d={`M${x} 52V66M${x} 66L${x - 62} ${RIM}M${x} 66L${x + 62} ${RIM}`}
            stroke={gold.cord}
            strokeLinecap="round"
            strokeWidth={2}
          />
          <Path
            d={`M${x - 68} ${RIM}H${x + 68}C${x + 62} ${RIM + 18} ${x + 34} ${RIM + 25} ${x} ${RIM + 25}S${x - 62} ${RIM + 18} ${x - 68} ${RIM}Z`}
            fill={gold.shade}
            stroke={gold.line}
            strokeLinejoin="round"
            strokeWidth={2}
          />
          <Path
            d={`M${x - 68} ${RIM}H${x + 68}C${x + 64} ${RIM + 7} ${x + 40} ${RIM + 13} ${x} ${RIM + 14}S${x - 62} ${RIM + 9} ${x - 68} ${RIM}Z`}
            fill={gold.base}
          />
        </G>
      ))}
      <Path
        d="M44 45H316Q320 45 320 52T316 59H44Q40 59 40 52T44 45Z"
        fill={gold.base}
        stroke={gold.line}
        strokeWidth={2}
      />
      <Path d="M48 49H312" stroke={gold.light} strokeLinecap="round" strokeWidth={2} />
      {[80, 280].map((x) => (
        <Circle cx={x} cy={52} fill={gold.light} key={x} r={5.5} stroke={gold.line} strokeWidth={2} />
      ))}
      <Circle cx={180} cy={52} fill={gold.base} r={15} stroke={gold.line} strokeWidth={2.4} />
      <Circle cx={180} cy={52} fill={gold.light} r={6} stroke={gold.line} strokeWidth={2} />
      {weights.map(([label, metal, x]) => (
        <G key={x} transform={`translate(${x - 28} ${RIM - 56}) scale(1.05)`}>
          <WeightShape metal={weightMetals[metal]} />
          <DrawnText color="#132F4C" fontSize={22} x={27} y={40}>
            {label}
          </DrawnText>
        </G>
      ))}
    </Svg>
  );
}
