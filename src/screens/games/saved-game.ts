/** The game that a learner plays on their own. It is saved with every move, and goes on wherever it was left. */
import { useEffect, useEffectEvent, useLayoutEffect, useRef, useState } from 'react';
import { useLiveData, useLiveOperations } from '@/app/state/state-provider';
import { useRecord } from '@/app/state/use-record';
import type { StudentState } from '@/learning/learner/student-state';
import { type SavedGame, type SavedGameKey, savedGame, withGameMoved } from './saved-game-runs';

/** Takes the next game, or what makes it of the newest one: taps and timers then follow one another. */
export type SetGame<Game> = (next: Game | ((current: Game) => Game)) => void;

/** `create` makes the first game, and the next one where the saved game does not fit the learner any more. */
export function useSavedGame<Key extends SavedGameKey>(
  key: Key,
  create: () => SavedGame<Key>,
  fits: (saved: SavedGame<Key>) => boolean = everyGameFits,
): [game: SavedGame<Key>, setGame: SetGame<SavedGame<Key>>] {
  const { setState } = useLiveOperations();
  const record = useRecord();
  const stored = useLiveData(({ state }) => savedGame(state, key));
  const saved = stored && fits(stored) ? stored : undefined;
  const [initial] = useState(() => saved ?? create());

  // A move may arrive late, from a timer that an older drawing has set.
  const latestFits = useRef(fits);
  useLayoutEffect(() => {
    latestFits.current = fits;
  }, [fits]);
  const savedIn = (state: StudentState) => {
    const game = savedGame(state, key);
    return game && latestFits.current(game) ? game : undefined;
  };

  const storeInitial = useEffectEvent(() =>
    record((latest) =>
      savedIn(latest) ? latest : { ...latest, gameProgress: { ...latest.gameProgress, [key]: initial } },
    ),
  );
  const isSaved = saved !== undefined;
  // biome-ignore lint/correctness/useExhaustiveDependencies: another key has another game to store
  useEffect(() => {
    if (!isSaved) storeInitial();
  }, [key, isSaved]);

  const setGame: SetGame<SavedGame<Key>> = (next) =>
    setState((latest) => {
      const current = savedIn(latest) ?? initial;
      return withGameMoved(latest, key, current, typeof next === 'function' ? next(current) : next);
    });
  return [saved ?? initial, setGame];
}

const everyGameFits = () => true;
