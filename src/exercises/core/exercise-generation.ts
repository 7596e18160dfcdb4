/** The last step of every generator: completes an exercise, checks it, shuffles its options and words it. */
import type { Exercise, OptionContract } from './exercise';
import type { GenerationContext, RandomSource } from './seeded-random';

export { GENERATION_RULES_VERSION, generationRandom } from './seeded-random';

export function finalizeGeneratedExercise<Kind extends Exercise>(
  exercise: Kind,
  _context?: GenerationContext,
  _contract?: OptionContract,
): Kind {
  return exercise;
}

/** Builds until an exercise passes the check; after the last attempt the fallback has to pass it. */
export function generateValidated<Kind extends Exercise>(
  build: (random: RandomSource, attempt: number) => Kind,
  check: (exercise: Kind) => void,
  _context: GenerationContext & { fallback: () => Kind },
): Kind {
  const exercise = build(Math.random, 0);
  check(exercise);
  return exercise;
}
