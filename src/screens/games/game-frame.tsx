/** The course of every game: how it is played, its rounds, and the celebration at the end. */
import { type ComponentProps, type ReactNode, useState } from 'react';
import { View } from 'react-native';
import { LOW_BELOW } from '@/exercise-ui/text/page-width';
import { gameTitles } from '@/games/game-basics';
import type { GameId } from '@/learning/learner/game-records';
import { GameInstructionsScreen, useGameInstructions } from './game-instructions';
import { GameCelebration, GameHeader, GamePimu, GameRounds, type Speech } from './game-kit';
import { GameButton, GamePage } from './game-page';
import { useGameRoom } from './game-room';

type GameFrameProps = {
  game: GameId;
  /** The game is the mascot's challenge, and not one of the learner's own. */
  challenge: boolean;
  instructions: Pick<ComponentProps<typeof GameInstructionsScreen>, 'illustration' | 'idea' | 'steps'> & {
    /** The learner goes on to the game, the first time or after a look at the help. */
    onStart?: () => void;
  };
  /** What is said once the game is finished. The celebration then stands in place of the round. */
  end: Pick<ComponentProps<typeof GameCelebration>, 'title' | 'detail'> | undefined;
  onReplay: () => void;
  rounds: Pick<ComponentProps<typeof GameRounds>, 'round' | 'total' | 'badge'> & { solved: boolean };
  onNext: () => void;
  speech: Speech;
  /** The lowest page on which the mascot is seen beside its words. */
  pimuFrom?: number;
  endInSight?: boolean;
  children: ReactNode;
  /** In the place of the button to the next round, while this one is being played. */
  footer?: ReactNode;
};

export function GameFrame({
  game,
  challenge,
  instructions: { onStart, ...ownInstructions },
  end,
  onReplay,
  rounds,
  onNext,
  speech,
  pimuFrom = LOW_BELOW,
  endInSight = false,
  children,
  footer,
}: GameFrameProps) {
  const instructions = useGameInstructions(game, !challenge);
  const title = gameTitles[game];
  const { height, fontScale, low } = useGameRoom();
  if (instructions.visible) {
    return (
      <GameInstructionsScreen
        {...ownInstructions}
        mode={instructions.mode}
        onStart={() => {
          onStart?.();
          instructions.continueGame();
        }}
        title={title}
      />
    );
  }
  const header = (
    <GameHeader onHelp={instructions.show} title={challenge ? `Reto de Pimu · ${shortTitles[game] ?? title}` : title} />
  );
  if (end) {
    return (
      <GamePage header={challenge ? undefined : header}>
        <GameCelebration {...end} challenge={challenge ? game : undefined} onReplay={onReplay} />
      </GamePage>
    );
  }
  return (
    <GamePage
      endInSight={endInSight}
      footer={
        rounds.solved ? (
          <GameButton label={rounds.round === rounds.total - 1 ? 'Terminar' : 'Siguiente reto'} onPress={onNext} />
        ) : (
          footer
        )
      }
      gap={low ? 4 : 10}
      header={header}
      words={
        <SteadyRoom held={endInSight && !rounds.solved}>
          <GamePimu {...speech} wordsOnly={height < pimuFrom || fontScale > 1.2} />
        </SteadyRoom>
      }
    >
      <GameRounds {...rounds} short={challenge} />
      {children}
    </GamePage>
  );
}

/** While it is held, what gets lower leaves its room free: the end of a game that is kept in sight would move with it. */
function SteadyRoom({ held, children }: { held: boolean; children: ReactNode }) {
  const [tallest, setTallest] = useState(0);
  return (
    <View
      onLayout={({ nativeEvent: { layout } }) => setTallest((before) => Math.max(before, layout.height))}
      style={{ minHeight: held ? tallest : 0 }}
    >
      {children}
    </View>
  );
}

const shortTitles: Partial<Record<GameId, string>> = { memory: 'Memoria', balance: 'Balanza' };

/** The headline over every challenge that has been won. */
export const CHALLENGE_WON = '¡Lo conseguiste! 🎉';
