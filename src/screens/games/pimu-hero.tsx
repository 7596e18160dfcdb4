/** What Pimu proposes at the top of the games tab: a challenge of its own, or the game to play next. */
import { useRouter } from 'expo-router';
import type { ReactNode } from 'react';
import { Pressable, Text, View } from 'react-native';
import { useLiveOperations } from '@/app/state/state-provider';
import { oncePerTap } from '@/app/ui/once-per-tap';
import { Button, Mascot } from '@/app/ui/ui-kit';
import { drawTimes } from '@/exercise-ui/text/draw-each';
import { gameTitles } from '@/games/game-basics';
import { pimuChallengeRoute, withPimuChallengeAbandoned, withPimuChallengeAccepted } from '@/games/pimu-offers';
import type { PimuChallenge } from '@/learning/learner/game-records';
import { confirmAction } from '@/platform/confirm-action';
import { type GameCardStatus, type ListedGame, playLabel, roundInWords } from './game-status';

/**
 * What both heroes below fill in. The frame is shared, so they differ in words, in what stands
 * above and below the button, and in what the button does.
 */
type PimuHeroProps = {
  title: string;
  text: string;
  children?: ReactNode;
  /** Under the button. */
  footer?: ReactNode;
  /**
   * The button shows label alone. Its spoken name adds the game, as in "Jugar: …", because the
   * bare word does not say what will be played.
   */
  action: { label: string; game: string; onPress: () => void };
};

function PimuHero({ title, text, children, footer, action: { label, game, onPress } }: PimuHeroProps) {
  return (
    <View className="gap-1.5 rounded-[26px] border border-b-4 border-achievement-line bg-achievement-soft p-4">
      <Text className="font-title text-[24px] leading-[30px] text-ink" role="heading">
        {title}
      </Text>
      <View className="flex-row items-end gap-2">
        <View className="flex-1 gap-3">
          <Text className="text-body text-balance text-secondary" textBreakStrategy="balanced">
            {text}
          </Text>
          {children}
          <Button accessibilityLabel={`${label}: ${game}`} label={label} onPress={onPress} />
          {footer}
        </View>
        <Mascot name="hello" size={116} />
      </View>
    </View>
  );
}

/**
 * Draws a challenge with a row of dots for its progress: with 1 of 2 done, index 0 is filled and
 * index 1 is white. The dots are a single image to a screen reader, which reads the count instead
 * of going through them.
 */
export function ChallengeHero({ challenge }: { challenge: PimuChallenge }) {
  const router = useRouter();
  const { setState } = useLiveOperations();
  const { id, gameId, objective, status, completedCount, targetCount } = challenge;
  const title = gameTitles[gameId];
  // A pending challenge has not been accepted yet. In any other status the same button offers to
  // go on.
  const label = status === 'pending' ? 'Jugar' : 'Continuar';
  // The wrapper encloses both steps, so a double tap does not push the game's screen onto the
  // stack twice.
  const play = oncePerTap(() => {
    // Accepting is applied to the newest state and names the challenge by id. It comes before the
    // navigation, so the acceptance has been requested by the time the game's screen opens.
    setState((latest) => withPimuChallengeAccepted(latest, id));
    router.push(pimuChallengeRoute(gameId));
  });
  // Changes nothing by itself: the state is touched when the learner confirms, and cancelling
  // leaves the challenge as it was.
  const abandon = () =>
    confirmAction({
      title: '¿Abandonar el reto?',
      message: 'Puedes seguir jugando libremente.',
      cancelLabel: 'Seguir',
      confirmLabel: 'Abandonar',
      // The dialog may stay open for a while, so the change is made to the state as it is at
      // confirmation and not as it was when the dialog appeared.
      onConfirm: () => setState((latest) => withPimuChallengeAbandoned(latest, id)),
    });
  return (
    <PimuHero
      action={{ label, game: title, onPress: play }}
      footer={
        <Pressable
          className="-my-2 min-h-[48px] items-center justify-center active:opacity-60"
          onPress={abandon}
          role="button"
        >
          <Text className="text-base font-bold text-secondary">Abandonar reto</Text>
        </Pressable>
      }
      text={`${title}: ${objective.toLowerCase()}.`}
      title="¡Reto de Pimu!"
    >
      <View
        accessibilityLabel={`${completedCount} de ${targetCount} hechos`}
        accessible
        className="flex-row gap-2"
        role="img"
      >
        {drawTimes(targetCount, (index) => (
          <View
            className={`size-[16px] rounded-full border-2 border-achievement-pressed ${index < completedCount ? 'bg-achievement' : 'bg-white'}`}
          />
        ))}
      </View>
    </PimuHero>
  );
}

/**
 * The caller chooses the game and supplies the navigation; this hero changes no state.
 */
type SuggestionProps = { game: ListedGame; status: GameCardStatus; onPlay: () => void };

/**
 * Proposes an ordinary game. For a started one the title speaks of going on and the text tells the
 * round; for a new one the title invites to try it and the text is the game's description.
 */
export function SuggestionHero({ game: { id, description }, status, onPlay }: SuggestionProps) {
  const title = gameTitles[id];
  return (
    <PimuHero
      action={{ label: playLabel(status), game: title, onPress: onPlay }}
      text={status.started ? `${roundInWords(status)}.` : description}
      title={`¿${status.started ? 'Seguimos con' : 'Probamos'} «${title}»?`}
    />
  );
}
