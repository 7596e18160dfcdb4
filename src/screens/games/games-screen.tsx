/** The tab "Juegos": the mascot's challenge or a suggestion, and every game of the grade with how far the learner is. */
import { useIsFocused, useRouter } from 'expo-router';
import ArrowRight from 'lucide-react-native/icons/arrow-right';
import Medal from 'lucide-react-native/icons/medal';
import { useEffect, useEffectEvent } from 'react';
import { Image, Pressable, Text, View } from 'react-native';
import { useLiveOperations } from '@/app/state/state-provider';
import { useRecord } from '@/app/state/use-record';
import { useStateInFront } from '@/app/state/use-state-in-front';
import { Icon } from '@/app/ui/icon';
import { oncePerTap } from '@/app/ui/once-per-tap';
import { Copy, CrownPill, Heading, Screen } from '@/app/ui/ui-kit';
import { gameTitles } from '@/games/game-basics';
import { activePimuChallenge, withDuePimuChallenge } from '@/games/pimu-offers';
import type { GameId } from '@/learning/learner/game-records';
import { gameArt, gameRoutes } from './game-art';
import {
  type GameCardStatus,
  gameCardStatus,
  gamesForGrade,
  type ListedGame,
  playLabel,
  roundInWords,
  suggestedGame,
  withGameToPlay,
} from './game-status';
import { ChallengeHero, SuggestionHero } from './pimu-hero';

/**
 * Lists the games of the active grade as cards, with a challenge or a suggested game above them.
 * Grade, progress and challenges are read from the state in front, and from them each render works
 * out one entry per game that serves both the suggestion and the cards. A tap on a card or on the
 * suggestion first records in the state which game is to be played and then opens its route. Apart
 * from this, each time the tab gains focus a challenge that has become due is written into the
 * record, and comes back through the same state to take the suggestion's place.
 */
type Listed = { game: ListedGame; status: GameCardStatus; runs: number };

export function GamesScreen() {
  const router = useRouter();
  const { setState } = useLiveOperations();
  const { activeGrade: grade, gameProgress: progress, pimuChallenges } = useStateInFront();
  // An active challenge wins over the suggestion. With neither of them the cards follow the header
  // directly.
  const challenge = activePimuChallenge(pimuChallenges);
  useDueChallenge();

  // Progress may have no completedRuns at all, or none for this game. Both count as 0 runs, which
  // keeps the medal row off the card.
  const listed = gamesForGrade(grade).map(
    (game): Listed => ({
      game,
      status: gameCardStatus(progress, game.id, grade),
      runs: progress.completedRuns?.[game.id] ?? 0,
    }),
  );
  // Chosen from the entries already worked out, so the suggestion carries the same status and runs
  // as its card further down. It can be missing, hence the check before it is drawn.
  const suggestion = suggestedGame(listed);
  // Shared by the suggestion and the cards. The state is updated before the route is pushed, so
  // the choice is on its way when the game's screen opens.
  const play = (id: GameId) => {
    // Works on the latest state, not on the one this render saw, so a change made in between is
    // not overwritten.
    setState((latest) => withGameToPlay(latest, id));
    router.push(gameRoutes[id]);
  };
  return (
    <Screen spacing={18} tabs>
      <View className="flex-row items-center justify-between gap-3">
        <View className="flex-1">
          <Heading>Juegos</Heading>
          <Copy>A tu ritmo y sin reloj.</Copy>
        </View>
        <CrownPill />
      </View>
      {challenge ? (
        <ChallengeHero challenge={challenge} />
      ) : (
        suggestion && <SuggestionHero {...suggestion} onPlay={oncePerTap(() => play(suggestion.game.id))} />
      )}
      {listed.map((card) => (
        <GameCardView {...card} key={card.game.id} onPress={oncePerTap(() => play(card.game.id))} />
      ))}
    </Screen>
  );
}

/** A challenge that has become due stands there as the tab opens. */
function useDueChallenge(): void {
  // Gaining focus is what triggers the look. A challenge that falls due while the tab stays open
  // is not picked up here until the tab is left and entered again.
  const focused = useIsFocused();
  const record = useRecord();
  // As an effect event it uses the current record function without being a dependency, so a new
  // function does not set off another look. The clock is read when the update runs.
  const look = useEffectEvent(() => record((latest) => withDuePimuChallenge(latest, Date.now())));
  useEffect(() => {
    if (focused) look();
  }, [focused]);
}

type GameCardProps = Listed & { onPress: () => void };

/** One button, so that a child may tap anywhere. */
function GameCardView({ game: { id, description, rounds, accent }, status, runs, onPress }: GameCardProps) {
  // While a game is under way, solved and total give the bar its width: 3 of 10 makes 30%. The
  // total is raised to at least 1 there, so that 0 rounds do not divide by zero.
  const { finished, started, solved, total } = status;
  const title = gameTitles[id];
  const action = playLabel(status);
  // Finished wins over started, so a card is in exactly one of three conditions: finished, under
  // way or not begun. Text and colour follow that order, and the bar belongs to the middle one.
  const underWay = started && !finished;
  const state = finished ? '¡Completado!' : underWay ? roundInWords(status) : `Nuevo · ${rounds} retos`;
  // 1 run reads "Completado 1 vez", 3 runs "Completado 3 veces". At 0 it is undefined, which drops
  // both the medal row and the spoken sentence.
  const completed = runs > 0 ? `Completado ${runs} ${runs === 1 ? 'vez' : 'veces'}` : undefined;
  // This label is what a screen reader says for the whole button, so whatever the card shows in
  // words has to be in it too. A game of 10 rounds, not begun again after 2 runs, ends in "Nuevo ·
  // 10 retos. Completado 2 veces."
  const spoken = `${action}: ${title}. ${description} ${state}.${completed ? ` ${completed}.` : ''}`;
  return (
    <Pressable
      accessibilityLabel={spoken}
      className="gap-3 rounded-[24px] border border-b-4 border-line bg-white p-3.5 active:bg-brand-soft"
      onPress={onPress}
      role="button"
    >
      <View className="flex-row items-center gap-3.5">
        <View className="overflow-hidden rounded-[18px]">
          <Image fadeDuration={0} source={gameArt[id]} style={pictureSize} />
        </View>
        <View className="flex-1 gap-1">
          <Text className="text-[20px] leading-[24px] font-extrabold text-ink">{title}</Text>
          <Text className="text-base leading-[20px] text-secondary">{description}</Text>
          {completed && (
            <View className="flex-row items-center gap-1">
              <Icon color="achievement-text" icon={Medal} size={17} />
              <Text className="text-sm font-bold text-achievement-text">{completed}</Text>
            </View>
          )}
        </View>
      </View>
      <View className="flex-row items-center justify-between gap-3">
        <View className="flex-1 gap-1.5">
          <Text
            className="text-base font-bold"
            maxFontSizeMultiplier={1.15}
            style={{ color: finished ? COMPLETED : underWay ? accent : NOT_BEGUN }}
          >
            {state}
          </Text>
          {underWay && (
            <View className="h-[8px] overflow-hidden rounded-full bg-subtle">
              <View
                className="h-full rounded-full"
                style={{ backgroundColor: accent, width: `${(100 * solved) / Math.max(total, 1)}%` }}
              />
            </View>
          )}
        </View>
        <View className="min-h-[42px] flex-row items-center gap-1.5 rounded-full bg-brand-soft px-4">
          <Text className="text-base font-extrabold text-brand">{action}</Text>
          <Icon color="brand" icon={ArrowRight} size={18} strokeWidth={3} />
        </View>
      </View>
    </Pressable>
  );
}

/**
 * The constants may stand below the component because they are read when a card renders, after the
 * module has been evaluated.
 */
const COMPLETED = '#176B44';
const NOT_BEGUN = '#5B6B7C';
const pictureSize = { width: 96, height: 96 } as const;
