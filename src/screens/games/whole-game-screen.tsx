/** "Completa el entero": the learner chooses pieces until they fill the bar exactly. */
import { Text, View } from 'react-native';
import { useHapticOnIncrease } from '@/app/state/sounds';
import { useLiveData } from '@/app/state/state-provider';
import { drawEach } from '@/exercise-ui/text/draw-each';
import { savedGameFitsGrade, simplifiedFraction } from '@/games/game-basics';
import { newWholeGame, selectedWholeUnits, type WholeAction, wholeTransition } from '@/games/whole-game';
import { wholeGameGrade } from '@/games/whole-puzzles';
import type { GameFraction as Fraction, WholeGameState, WholePuzzle } from '@/learning/learner/game-records';
import { useChallengeGame } from './challenge-game';
import { CHALLENGE_WON, GameFrame } from './game-frame';
import { GameFraction } from './game-kit';
import { GAME_COLUMN } from './game-page';
import { useGameRoom } from './game-room';
import { type SetGame, useSavedGame } from './saved-game';
import { WholeInstructionsIllustration } from './whole-example';
import { PieceBar, PieceTile, pieceColors } from './whole-pieces';
import { groupPieces, wholeSpeech } from './whole-words';

/** The game begins with the fractions of grade 4, whatever the grade of the learner who opens it. */
export function WholeGameScreen() {
  // The grade is converted before it is used, and the converted one serves both to create the game
  // and to test the saved one. Testing with the learner's own grade could reject a game that was
  // made for the converted grade.
  const grade = useLiveData(({ state }) => wholeGameGrade(state.activeGrade));
  const [game, setGame] = useSavedGame(
    'whole',
    () => newWholeGame(Math.random, grade),
    (saved) => savedGameFitsGrade(saved, grade),
  );
  return <WholeGameContent challengeMode={false} game={game} setGame={setGame} />;
}

/**
 * The challenge version: the game comes from useChallengeGame, and until there is one nothing is
 * drawn.
 */
export function PimuWholeScreen() {
  const [game, setGame] = useChallengeGame('whole');
  return game ? <WholeGameContent challengeMode game={game} setGame={setGame} /> : null;
}

/**
 * Kept outside the component because the example is the same for every puzzle. The sentence in
 * idea describes the drawing, so the two have to change together.
 */
const instructions = {
  illustration: <WholeInstructionsIllustration />,
  idea: 'Un cuarto, un cuarto y un medio hacen 1 entero. El tercio no cabe.',
  steps: [
    { id: 'choose', label: 'Toca una pieza para ponerla en la barra.' },
    { id: 'remove', label: 'Tócala otra vez para quitarla.' },
    { id: 'fill', label: 'Llena la barra justo, sin pasarte.' },
  ],
};

type WholeGameProps = { game: WholeGameState; setGame: SetGame<WholeGameState>; challengeMode: boolean };

/**
 * Draws one puzzle and sends taps through wholeTransition. There is no button for checking: the
 * tiles toggle pieces, and the round counts as solved when the phase becomes 'correct'.
 */
function WholeGameContent({ game, setGame, challengeMode }: WholeGameProps) {
  const { puzzles, round, phase, selected, grade } = game;
  const solved = phase === 'correct';
  // Must stay above the early return, since hooks have to run in the same order on every drawing.
  // Going from 0 to 1 marks the moment of success.
  useHapticOnIncrease(solved ? 1 : 0, 'success');
  const puzzle = puzzles[round];
  if (!puzzle) return null;

  // The transition gets the newest game, so two pieces tapped in quick succession both count.
  const act = (action: WholeAction) => setGame((latest) => wholeTransition(latest, action));
  const isLast = round === puzzles.length - 1;
  // In a challenge the end appears with the last solved puzzle; in a game of one's own it waits
  // for the phase 'done'.
  const finished = phase === 'done' || (challengeMode && isLast && solved);
  const end = challengeMode
    ? { title: CHALLENGE_WON, detail: '2/2 · ¡Formaste dos enteros!' }
    : { title: `¡${puzzles.length} enteros completos!`, detail: 'Encontraste piezas que encajan. ¡Bien hecho!' };
  return (
    <GameFrame
      challenge={challengeMode}
      end={finished ? end : undefined}
      endInSight={!solved}
      game="whole"
      instructions={instructions}
      onNext={() => act({ type: 'next' })}
      onReplay={() => setGame(newWholeGame(Math.random, grade))}
      rounds={{ round, total: puzzles.length, solved }}
      speech={wholeSpeech(puzzle, selected, phase)}
    >
      <View>
        <Text className="text-[22px] leading-[27px] font-extrabold text-white" role="heading">
          Forma 1 entero
        </Text>
        <Text className="text-base leading-[21px] text-night-text">{puzzle.title}</Text>
      </View>
      <Built puzzle={puzzle} selected={selected} solved={solved} />
      <Pieces locked={solved} onToggle={(id) => act({ type: 'toggle', id })} puzzle={puzzle} selected={selected} />
    </GameFrame>
  );
}

type ChosenPieces = { puzzle: WholePuzzle; selected: readonly string[] };

/**
 * Shows what the chosen pieces add up to, as a fraction and as bars. The first bar is the whole; a
 * further one, drawn with a title over it, holds the pieces that are left outside.
 */
function Built({ puzzle, selected, solved }: ChosenPieces & { solved: boolean }) {
  const { denominator } = puzzle;
  const { cramped, low, fontScale } = useGameRoom();
  // Colours are given out over all pieces of the puzzle before the chosen ones are picked, so a
  // piece has the same colour in the bar as on its tile.
  const pieces = coloredPieces(puzzle);
  // Goes through selected and not through the puzzle, so the pieces lie in the bar in the order in
  // which they were chosen. An id that the puzzle does not know yields nothing.
  const chosen = selected.flatMap((id) => pieces.filter((piece) => piece.id === id));
  const bars = groupPieces(chosen, denominator);
  const room = builtRoom[cramped ? 'cramped' : 'regular'];
  // The pieces stay under the finger that has chosen one too many. Once solved, a low page has no room to spare for that.
  const keepsRoom = bars.length === 1 && !(solved && low);
  // With a single bar, an empty view below the card holds the height that a second bar would take:
  // 7 + 39.5 + 18 = 64.5 in the regular layout with letters of the usual size. When the second bar
  // appears the card grows and the view shrinks to 0, so the tiles beneath stay about where they
  // were.
  return (
    <>
      <View className="rounded-[20px] border border-night-line bg-night-raised px-3" style={room}>
        <View className="flex-row items-center justify-between" style={{ minHeight: BUILT_VALUE * fontScale }}>
          <Text className="text-base font-bold text-white">Has construido</Text>
          <BuiltValue value={simplifiedFraction(selectedWholeUnits(puzzle, selected), denominator)} />
        </View>
        {drawEach(bars, (bar, index) => (
          <View className="gap-1">
            {index > 0 && (
              <Text className="text-sm leading-[18px] font-bold text-[#FFE5A8]">Piezas que quedan fuera</Text>
            )}
            <PieceBar denominator={denominator} outside={index > 0} pieces={bar} />
          </View>
        ))}
        <Text className="text-center text-sm text-night-text">La barra completa representa 1 entero</Text>
      </View>
      <View style={{ height: keepsRoom ? room.gap + SECOND_BAR + SECOND_TITLE * fontScale : 0 }} />
    </>
  );
}

/**
 * The gap is used twice, as the card's own spacing and in the height of the reserved room, so both
 * follow from a change here.
 */
const builtRoom = {
  regular: { gap: 7, paddingVertical: 10.5 },
  cramped: { gap: 3.5, paddingVertical: 3.5 },
} as const;
/** What a second bar takes, and the line over it in letters of the usual size. */
const SECOND_BAR = 39.5;
/**
 * Multiplied by the font scale where it is used, because the title grows with the learner's
 * letters and the bar does not. It matches the line height of that title.
 */
const SECOND_TITLE = 18;
/** So high is a fraction in such letters. */
const BUILT_VALUE = 44;

function BuiltValue({ value }: { value: Fraction }) {
  // A denominator of 1 means a whole number, which is drawn as a plain figure on white instead of
  // as a fraction over 1.
  if (value.denominator !== 1) return <GameFraction color="#FFFFFF" fraction={value} small />;
  return (
    <View className="min-w-[40px] items-center rounded-[10px] bg-white px-2.5 py-1">
      <Text className="text-[22px] leading-[27px] font-extrabold text-ink" maxFontSizeMultiplier={1.3}>
        {value.numerator}
      </Text>
    </View>
  );
}

const TILE_GAP = 8;

function Pieces({
  puzzle,
  selected,
  locked,
  onToggle,
}: ChosenPieces & { locked: boolean; onToggle: (id: string) => void }) {
  // The rest holds width and height, which are passed on to each tile. The row is given an exact
  // width so that it wraps after inARow tiles: three of 100 need 3 × 108 − 8 = 316.
  const { inARow, ...size } = useTiles(puzzle.pieces.length);
  return (
    <View className="gap-2">
      <Text className="text-base font-bold text-night-text">Tus piezas</Text>
      {/* As wide as the first row: the last one begins under its first tile. */}
      <View
        className="flex-row flex-wrap self-center"
        style={{ gap: TILE_GAP, width: inARow * (size.width + TILE_GAP) - TILE_GAP }}
      >
        {coloredPieces(puzzle).map((piece, index) => (
          <PieceTile
            chosen={selected.includes(piece.id)}
            key={piece.id}
            locked={locked}
            onToggle={onToggle}
            piece={piece}
            place={index + 1}
            {...size}
          />
        ))}
      </View>
    </View>
  );
}

/**
 * The height below which a tile does not go. It is also the test for whether several rows fit.
 */
const LOWEST_TILE = 72;
const LARGEST_TILE = 132;

/** Tiles are square, unless all of them have to share one row: two may not fit under the room for a second bar. */
function useTiles(count: number): { inARow: number; width: number; height: number } {
  // Say 6 tiles, usual letters, and a column of 328. With a room 700 high, 700 − 510 = 190 is
  // left, two rows of three may be 87 high, and the tiles become 87 by 87. With 600, two rows
  // would get 37 each, under the lowest 72, so all six share one row and become 48 wide and 72
  // high.
  const room = useGameRoom();
  // Above and under the tiles, with a second bar: the words under them say what is wrong with it.
  const around = (room.low ? 212 : 240) + 270 * room.fontScale;
  // The height one tile may have when they stand in this many columns. Rows are rounded up, so a
  // last row that is not full costs as much as a full one, and a gap is taken off for every row.
  const highest = (columns: number) => (room.height - around) / Math.ceil(count / columns) - TILE_GAP;
  // Four to a row on a low page or with large letters, where height is scarce, otherwise three;
  // fewer tiles than that make one shorter row.
  const columns = Math.min(count, room.low || room.fontScale > 1.2 ? 4 : 3);
  const inARow = highest(columns) < LOWEST_TILE ? count : columns;
  const column = Math.min(room.width, GAME_COLUMN.width) - 2 * GAME_COLUMN.margin;
  // The column holds one gap less than it has tiles, so a gap is added before dividing and taken
  // off again afterwards: (328 + 8) / 3 − 8 = 104.
  const widest = Math.min(LARGEST_TILE, (column + TILE_GAP) / inARow - TILE_GAP);
  // The lowest height wins over the room there is, so on a very small page the tiles may need more
  // height than was left for them. Rounding down keeps a row from growing wider than the column.
  const height = Math.floor(Math.max(LOWEST_TILE, Math.min(widest, highest(inARow))));
  // The width follows the height unless the row is too narrow for that, and then the tile stands
  // taller than it is wide.
  return { inARow, width: Math.floor(Math.min(widest, height)), height };
}

/**
 * Colours follow the position in the puzzle and start again from the first when there are more
 * pieces than colours. The remainder stays inside the list as long as it has a colour in it, which
 * is what the assertion relies on.
 */
function coloredPieces({ pieces }: WholePuzzle) {
  return pieces.map((piece, index) => ({ ...piece, color: pieceColors[index % pieceColors.length]! }));
}
