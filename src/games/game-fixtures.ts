/** Games played through to their end, sensibly and at random. */
import { type RandomSource, seededRandom } from '@/exercises/core/numbers/seeded-random';
import { integerBetween } from './game-basics';

const SEEDS = 200;

/** Plays two hundred games of each grade, each with luck of its own. Whatever is thrown tells which game it was. */
export function playGames(grades: readonly number[], play: (grade: number, random: RandomSource) => void): void {
  for (const grade of grades) {
    for (let seed = 0; seed < SEEDS; seed += 1) {
      try {
        play(grade, seededRandom(`game-${grade}-${seed}`));
      } catch (cause) {
        throw new Error(`Grade ${grade}, seed ${seed}: ${cause instanceof Error ? cause.message : cause}`, { cause });
      }
    }
  }
}

/** Cheap enough to ask after every one of a million moves. */
export function ensure(holds: boolean, what: string, state?: unknown): void {
  if (!holds) throw new Error(state === undefined ? what : `${what} ${JSON.stringify(state)}`);
}

export function oneOf<Item>(random: RandomSource, items: readonly Item[]): Item {
  return items[integerBetween(random, 0, items.length - 1)]!;
}
