/** "Arma el número": the learner puts digits into places, for the largest number, the smallest, or the nearest to another. */
import { Text, View } from 'react-native';
import { useHapticOnIncrease } from '@/app/state/sounds';
import { useLiveData } from '@/app/state/state-provider';
import { drawEach } from '@/exercise-ui/text/draw-each';
import { savedGameFitsGrade } from '@/games/game-basics';
import { numberBuilderAllowsLeadingZero, numberBuilderPlaces } from '@/games/number-builder-challenges';
import {
  emptySlots,
  type NumberBuilderAction,
  newNumberBuilderGame,
  numberBuilderHint,
  numberBuilderPraise,
  numberBuilderTransition,
} from '@/games/number-builder-game';
import type { NumberBuilderChallenge, NumberBuilderGameState } from '@/learning/learner/game-records';
import { say } from '@/platform/screen-reader';
import { useChallengeGame } from './challenge-game';
import { CHALLENGE_WON, GameFrame } from './game-frame';
import { ClearButton, type Speech } from './game-kit';
import { GameButton } from './game-page';
import { useGameRoom } from './game-room';
import { NumberBuilderExample, numberIdea } from './number-builder-example';
import { DigitSlot, DigitTile, numberRule, RuleCard } from './number-builder-pieces';
import { type SetGame, useSavedGame } from './saved-game';

/**
 * The game of the learner's own. It is created for the active grade, and the third argument is
 * asked on every drawing whether the stored game still suits that grade. When the grade changes so
 * that it no longer fits, the stored game is replaced by a new one, so grade has to be the live
 * value and not one remembered from the first drawing.
 */
export function NumberBuilderGameScreen() {
  const grade = useLiveData(({ state }) => state.activeGrade);
  const [game, setGame] = useSavedGame(
    'numberBuilder',
    () => newNumberBuilderGame(Math.random, grade),
    (saved) => savedGameFitsGrade(saved, grade),
  );
  return <NumberBuilderContent challengeMode={false} game={game} setGame={setGame} />;
}

/**
 * The same content for a challenge from Pimu, with the game taken from useChallengeGame instead of
 * the learner's saved one. Where that gives no game, nothing is drawn, so NumberBuilderContent can
 * count on having one.
 */
export function PimuNumberBuilderScreen() {
  const [game, setGame] = useChallengeGame('numberBuilder');
  return game ? <NumberBuilderContent challengeMode game={game} setGame={setGame} /> : null;
}

const steps = [
  { id: 'choose', label: 'Toca una cifra.' },
  { id: 'place', label: 'Toca la casilla donde va.' },
  { id: 'check', label: 'Cuando tengas tu número, toca «Comprobar».' },
];

type NumberBuilderProps = {
  game: NumberBuilderGameState;
  setGame: SetGame<NumberBuilderGameState>;
  challengeMode: boolean;
};

/**
 * Draws one round from the game state and turns taps into transitions. It keeps no state of its
 * own: what is held, placed or solved is read from game, and changes go out through setGame, so
 * both screens above can share it.
 */
function NumberBuilderContent({ game, setGame, challengeMode }: NumberBuilderProps) {
  // The grade comes from the game and not from the learner's live state, so a replay makes a new
  // game of the same grade as the one just finished.
  const { challenges, round, slots, phase, grade } = game;
  const solved = phase === 'correct';
  // Solving turns 0 into 1, which is the increase that is felt; the next round brings it back to 0
  // and so makes the next success an increase again. The hook stands before the early return
  // below, because hooks must run in the same order on every drawing.
  useHapticOnIncrease(solved ? 1 : 0, 'success');
  const challenge = challenges[round];
  // A round outside the list has no challenge to show. The check also narrows the type for the
  // rest of the function.
  if (!challenge) return null;

  // Hands over a function instead of a finished game, so two quick taps build on one another.
  // Computing from the drawn game would let the second tap undo the first.
  const act = (action: NumberBuilderAction) => setGame((latest) => numberBuilderTransition(latest, action));
  const isLast = round === challenges.length - 1;
  // A game of one's own ends with the phase 'done', after the last round has been closed. A
  // challenge ends as soon as its last round is solved, while the phase is still 'correct', so
  // there is no further step to take.
  const finished = phase === 'done' || (challengeMode && isLast && solved);
  const end = challengeMode
    ? { title: CHALLENGE_WON, detail: '2/2 · ¡Armaste los dos números!' }
    : {
        title: '¡Armaste los 10 números!',
        detail: 'Ordenaste las cifras y usaste el valor de cada posición. ¡Muy bien!',
      };
  // In round 0 this is undefined, and then neither the badge nor the announcement of a new rule
  // appears.
  const before = challenges[round - 1];
  // Compares the mode alone. From the largest to the smallest number the badge shows; from the
  // nearest to 500 to the nearest to 300 it does not. The rule card below compares the whole
  // sentence, so that second change is still announced there.
  const isNewRule = before !== undefined && before.mode !== challenge.mode;
  return (
    <GameFrame
      challenge={challengeMode}
      end={finished ? end : undefined}
      footer={<GameButton disabled={slots.includes(null)} label="Comprobar" onPress={() => act({ type: 'check' })} />}
      game="numberBuilder"
      instructions={{
        illustration: <NumberBuilderExample mode={challenge.mode} places={numberBuilderPlaces(challenge)} />,
        idea: numberIdea(challenge),
        steps,
      }}
      onNext={() => act({ type: 'next' })}
      onReplay={() => setGame(newNumberBuilderGame(Math.random, grade))}
      rounds={{ round, total: challenges.length, solved, badge: isNewRule ? '¡Nueva regla!' : undefined }}
      speech={speechFor(game, challenge)}
    >
      <RuleCard isNew={before !== undefined && numberRule(before) !== numberRule(challenge)} mode={challenge.mode}>
        {numberRule(challenge)}
      </RuleCard>
      <BuiltNumber
        challenge={challenge}
        game={game}
        onSlot={(index) => setGame((latest) => withSlotTapped(latest, index))}
      />
      <Digits
        challenge={challenge}
        game={game}
        onClear={() => {
          // The emptied slots are a change that is merely seen, so it is also spoken.
          say('Todas las posiciones, vacías');
          setGame(withoutDigits);
        }}
        onDigit={(id) => act({ type: 'select', id })}
      />
    </GameFrame>
  );
}

/** What a tap on a slot means depends on the newest game: fast fingers are ahead of the drawing. */
function withSlotTapped(game: NumberBuilderGameState, index: number): NumberBuilderGameState {
  // With a digit in hand the tap places it, without one it clears the slot. The choice is made
  // from the game passed in by setGame: if a digit was selected a moment ago and the screen has
  // not been drawn again, the tap still places it.
  return numberBuilderTransition(game, { type: game.selectedDigitId ? 'place' : 'clear', index });
}

/** All digits back in their row. */
function withoutDigits(game: NumberBuilderGameState): NumberBuilderGameState {
  // The two names are taken out so that rest lacks them: no digit stays in hand and no hint about
  // the old number stays on show.
  const { selectedDigitId, feedback, ...rest } = game;
  // Outside play the same object is returned, which withGameMoved recognises as no move, so
  // nothing is saved.
  if (game.phase !== 'play') return game;
  return { ...rest, slots: emptySlots(game.challenges[game.round]) };
}

type PartProps = { game: NumberBuilderGameState; challenge: NumberBuilderChallenge };

type BuiltNumberProps = PartProps & { onSlot: (index: number) => void };

/**
 * Draws the slots from left to right. They hold digit ids and not values, so two equal digits stay
 * distinct, and the value has to be looked up in the challenge.
 */
function BuiltNumber({ game: { slots, phase, selectedDigitId }, challenge, onSlot }: BuiltNumberProps) {
  // A challenge without decimals is a whole number, and no comma is drawn.
  const { digits, decimals = 0 } = challenge;
  // An empty slot (null) and no selection both give undefined. A digit 0 gives 0, so the results
  // must be compared with undefined and not tested for truth.
  const digitIn = (id: string | null | undefined) => digits.find((digit) => digit.id === id)?.value;
  const zeroFirst = numberBuilderAllowsLeadingZero(challenge);
  const selected = digitIn(selectedDigitId);
  const { cramped } = useGameRoom();
  return (
    <View
      className={`gap-2 rounded-[20px] border border-night-line bg-night-raised px-3.5 ${cramped ? 'py-1' : 'py-2.5'}`}
    >
      {!cramped && <Text className="text-base font-bold text-night-text">Tu número</Text>}
      <View className="flex-row justify-center gap-1.5">
        {drawEach(slots, (id, index) => {
          // The ban on zero concerns the first slot alone, and is lifted where the challenge
          // allows a leading zero.
          const noZero = index === 0 && !zeroFirst;
          // With 0 in hand, the first slot stays uninviting where zero is banned, while the others
          // light up. Comparing with undefined matters here: a plain truth test would treat a held
          // 0 as no digit at all.
          const inviting = selected !== undefined && !(noZero && selected === 0);
          const held = digitIn(id);
          return (
            <>
              {decimals > 0 && index === slots.length - decimals && <Comma />}
              <DigitSlot
                disabled={phase !== 'play'}
                inviting={inviting}
                noZero={noZero}
                onPress={() => {
                  // Says what the tap is expected to do. A zero tapped onto a first slot that
                  // refuses it matches neither branch, and so does an empty slot with nothing in
                  // hand: nothing is announced then.
                  if (inviting) say(`${selected} en la posición ${index + 1}`);
                  else if (selected === undefined && held !== undefined) say(`Posición ${index + 1}, vacía`);
                  // Called whether or not the slot is inviting, since the transition decides from
                  // the newest game what happens.
                  onSlot(index);
                }}
                place={index + 1}
                solved={phase !== 'play'}
                value={held}
              />
            </>
          );
        })}
      </View>
      <Text className="text-center text-base leading-[20px] text-night-text">{placesNote(challenge, zeroFirst)}</Text>
    </View>
  );
}

function Comma() {
  return (
    <Text
      accessibilityLabel="coma"
      role="img"
      className="self-end text-[34px] leading-[40px] font-extrabold text-white"
    >
      ,
    </Text>
  );
}

function placesNote(challenge: NumberBuilderChallenge, zeroFirst: boolean): string {
  const places = numberBuilderPlaces(challenge);
  // Digits that will be left over. With 5 digits for 3 places the note reads "Elige 3 cifras:
  // sobran 2."; with 4 digits it is "sobra una", and with 3 each digit is used once.
  const spare = challenge.digits.length - places;
  const note =
    spare === 0
      ? 'Usa cada cifra una vez.'
      : `Elige ${places} cifras: ${spare === 1 ? 'sobra una' : `sobran ${spare}`}.`;
  return zeroFirst ? note : `${note} No empieces por 0.`;
}

type DigitsProps = PartProps & { onDigit: (id: string) => void; onClear: () => void };

/**
 * The digits keep their order in the row. One that lies in a slot is shown as placed, and that is
 * tested before the selection, so placed wins if an id should be both.
 */
function Digits({ game: { slots, phase, selectedDigitId }, challenge, onDigit, onClear }: DigitsProps) {
  const playing = phase === 'play';
  return (
    <View className="gap-1.5">
      <View className="min-h-[36px] flex-row items-center justify-between">
        <Text className="text-base font-bold text-night-text">Cifras disponibles</Text>
        {playing && <ClearButton accessibilityLabel="Borrar todas las cifras colocadas" onPress={onClear} />}
      </View>
      <View className="flex-row justify-center gap-2">
        {challenge.digits.map(({ id, value }) => (
          <DigitTile
            disabled={!playing}
            key={id}
            onPress={() => onDigit(id)}
            state={slots.includes(id) ? 'placed' : id === selectedDigitId ? 'selected' : 'free'}
            value={value}
          />
        ))}
      </View>
    </View>
  );
}

/**
 * The first case that applies decides, so the order counts: praise once play is over, then the
 * hint after a failed check, then what to do next. A hint therefore stays ahead of the ordinary
 * tips for as long as the feedback is 'try-again'.
 */
function speechFor(game: NumberBuilderGameState, challenge: NumberBuilderChallenge): Speech {
  const { slots, phase, feedback, selectedDigitId } = game;
  if (phase !== 'play') return { tone: 'success', text: numberBuilderPraise(challenge, slots) };
  if (feedback === 'try-again') return { tone: 'hint', text: numberBuilderHint(challenge, slots) };
  if (selectedDigitId) return { tone: 'tip', text: 'Ahora toca la casilla donde va esa cifra.' };
  // Reached with no digit in hand. One empty slot is enough for this tip, just as it is enough to
  // keep the "Comprobar" button disabled.
  if (slots.includes(null)) return { tone: 'tip', text: 'Toca una cifra y luego la casilla donde va.' };
  return { tone: 'tip', text: '¿Listo? Toca «Comprobar». Para cambiar una cifra, tócala en tu número.' };
}
