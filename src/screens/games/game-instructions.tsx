/** How a game is played: a solved example, the mascot's idea and three steps. It opens the first time, and on request. */
import X from 'lucide-react-native/icons/x';
import { type ReactNode, useEffect, useEffectEvent, useState } from 'react';
import { Text, View } from 'react-native';
import { useLiveData } from '@/app/state/state-provider';
import { useRecord } from '@/app/state/use-record';
import { ClosedByBackKey } from '@/app/ui/closed-by-back-key';
import { onboardingTitleStyle } from '@/app/ui/onboarding-fonts';
import { SpokenPicture } from '@/exercise-ui/text/spoken-picture';
import type { GameId } from '@/learning/learner/game-records';
import type { StudentState } from '@/learning/learner/student-state';
import { useReadFrom } from '@/platform/screen-reader';
import { GamePimu, useBackToGames } from './game-kit';
import { GameButton, GamePage, RoundButton } from './game-page';
import { useGameRoom } from './game-room';

/** Before the first game, or in the middle of one. */
export type InstructionsMode = 'intro' | 'help';

/** What the learner has seen is decided when the game opens: the note that they have comes at once, and hides nothing. */
export function useGameInstructions(game: GameId, markSeen = true) {
  const record = useRecord();
  // Follows the live state, so it turns true soon after the first visit, while `visible` and
  // `mode` keep what they were given on the first render.
  const seen = useLiveData(({ state }) => hasSeen(state, game));
  const [visible, setVisible] = useState(!seen);
  // A learner who has seen the instructions starts with them closed. `help` is then the mode that
  // is ready for a later look.
  const [mode, setMode] = useState<InstructionsMode>(seen ? 'help' : 'intro');
  // As an effect event it sees the current game and recorder without being a dependency, so a new
  // recorder function does not run the effect again.
  const note = useEffectEvent(() => record((latest) => withInstructionsSeen(latest, game)));
  // biome-ignore lint/correctness/useExhaustiveDependencies: another game has instructions of its own
  useEffect(() => {
    // For a mascot's challenge the game frame passes `markSeen` as false. The instructions still
    // open for a learner who does not know them, but they stay unseen and open again in the
    // learner's own game.
    if (!seen && markSeen) note();
  }, [game, seen, markSeen]);
  return {
    visible,
    mode,
    // Whatever the mode was before, a look on request is `help`, so that closing it leads back to
    // the running game and not out of it.
    show: () => {
      setMode('help');
      setVisible(true);
    },
    // Hides the page and leaves the mode alone, since `show` sets it before the next look.
    continueGame: () => setVisible(false),
  };
}

/**
 * The record may have no entry for the game, or no notes at all. Both count as not seen.
 */
function hasSeen({ gameProgress }: StudentState, game: GameId): boolean {
  return gameProgress.instructionsSeen?.[game] === true;
}

function withInstructionsSeen(state: StudentState, game: GameId): StudentState {
  // Gives back the same object when there is nothing to note, so a repeated call makes no new
  // state.
  if (hasSeen(state, game)) return state;
  const { gameProgress } = state;
  // Copies each level down to the flag and leaves the old state untouched. The flags of other
  // games are kept, and a missing `instructionsSeen` spreads as empty.
  return {
    ...state,
    gameProgress: { ...gameProgress, instructionsSeen: { ...gameProgress.instructionsSeen, [game]: true } },
  };
}

type GameInstructionsProps = {
  title: string;
  /** Drawn on the page of the games. Screen readers get its name only. */
  illustration: ReactNode;
  idea: string;
  steps: readonly Readonly<{ id: string; label: string }>[];
  mode: InstructionsMode;
  /**
   * Leads into the game. The button at the foot calls it in both modes, and in `help` the cross
   * and the back key do, too.
   */
  onStart: () => void;
};

/**
 * In `intro` the cross goes back to the games without calling `onStart`, as no game is running
 * yet. The back key is caught only in `help`, where leaving the page would mean leaving the game
 * in progress.
 */
export function GameInstructionsScreen({ title, illustration, idea, steps, mode, onStart }: GameInstructionsProps) {
  const backToGames = useBackToGames();
  const { height, low } = useGameRoom();
  // Also sets the padding of the steps: on a page 540 high the gap is 8 and the padding 10, on a
  // higher one 12 and 14.
  const gap = height < 560 ? 8 : 12;
  return (
    <GamePage
      footer={<GameButton label={mode === 'intro' ? '¡A jugar!' : 'Volver al juego'} onPress={onStart} />}
      gap={gap}
      header={
        <View className="flex-row items-center gap-3">
          <Text
            accessible
            className="flex-1 text-[26px] leading-[32px] text-white"
            maxFontSizeMultiplier={1.3}
            ref={useReadFrom<Text>()}
            role="heading"
            style={onboardingTitleStyle}
          >
            {title}
          </Text>
          <RoundButton
            accessibilityLabel={
              mode === 'intro' ? 'Cerrar explicación y volver a Juegos' : 'Cerrar explicación y volver al juego'
            }
            icon={X}
            onPress={mode === 'intro' ? backToGames : onStart}
          />
        </View>
      }
    >
      {mode === 'help' && <ClosedByBackKey onClose={onStart} />}
      <SpokenPicture label={`Ejemplo resuelto de ${title}`} style={illustrationPlace}>
        {illustration}
      </SpokenPicture>
      <GamePimu text={idea} tone="tip" wordsOnly={low} />
      <View className="rounded-[20px] border border-night-line bg-night-raised" style={{ gap, padding: gap + 2 }}>
        <Text className="text-base font-bold text-night-text">¿Cómo se juega?</Text>
        {steps.map(({ id, label }, index) => (
          <View className="flex-row items-center gap-3" key={id}>
            <View className="size-[28px] items-center justify-center rounded-full bg-achievement">
              <Text className="text-base font-extrabold text-ink" maxFontSizeMultiplier={1.2}>
                {index + 1}
              </Text>
            </View>
            <Text
              className="flex-1 text-base leading-[21px] font-semibold text-balance text-white"
              textBreakStrategy="balanced"
            >
              {label}
            </Text>
          </View>
        ))}
      </View>
    </GamePage>
  );
}

/**
 * The picture takes the height that the words and steps leave over, and stays in the middle of it.
 */
const illustrationPlace = { flexGrow: 1, alignItems: 'center', justifyContent: 'center' } as const;
