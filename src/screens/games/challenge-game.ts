/** The game of a mascot's challenge. It is saved with every move, and touches none of the learner's own games. */
import { useLiveData, useLiveOperations } from '@/app/state/state-provider';
import { challengeGame, withChallengeMoved } from '@/games/pimu-challenges';
import type { GameId, GameStates } from '@/learning/learner/game-records';
import type { SetGame } from './saved-game';

/** Without such a challenge there is no game. */
export function useChallengeGame<Id extends GameId>(
  gameId: Id,
): [game: GameStates[Id] | undefined, setGame: SetGame<GameStates[Id]>] {
  const { setState } = useLiveOperations();
  const game = useLiveData(({ state }) => challengeGame(state, gameId));
  const setGame: SetGame<GameStates[Id]> = (next) =>
    setState((latest) =>
      withChallengeMoved(latest, gameId, (current) => (typeof next === 'function' ? next(current) : next), Date.now()),
    );
  return [game, setGame];
}
