/**
 * Practices that a seed brings back: each exercise draws from a source of its own, named by its place in the list, and
 * no question comes twice.
 */
import { validateExercise } from '../checks/exercise-validation';
import { isWholeWithin } from '../numbers/integers';
import { type GenerationContext, generationRandom, type RandomSource } from '../numbers/seeded-random';
import type { Exercise, OptionContract } from '../record/exercise';
import { finalizeGeneratedExercise, generateValidated } from './exercise-generation';

export interface SeededPractice<Drawn> {
  model: string;
  /** Begins the id of every exercise. */
  idStart: string;
  /** What an error calls them: "decimal exercises". */
  plural: string;
  /** What an attempt fails with when its question was asked before. */
  repeated: string;
  contract?: OptionContract;
  asksTheSame: (one: Drawn, other: Drawn) => boolean;
  /** `asked` holds what the earlier exercises were built from. */
  draw: (random: RandomSource, index: number, asked: readonly Drawn[]) => Drawn;
  build: (id: string, drawn: Drawn, context: GenerationContext) => Exercise;
  /** What to ask when every attempt has failed; it must not be asked yet. */
  fallback: (random: RandomSource, index: number, asked: readonly Drawn[]) => Drawn;
  /** The seed of that question, given the seed of the practice. */
  fallbackSeed: (seed: GenerationContext['seed'], index: number) => string | number;
}

/** Makes 1 to 20 exercises. */
export function seededPractice<Drawn>(
  {
    model,
    idStart,
    plural,
    repeated,
    contract,
    asksTheSame,
    draw,
    build,
    fallback,
    fallbackSeed,
  }: SeededPractice<Drawn>,
  count: number,
  context: GenerationContext,
): Exercise[] {
  if (!isWholeWithin(count, 1, 20)) throw new Error(`Expected 1–20 ${plural}`);
  const asked: Drawn[] = [];
  return Array.from({ length: count }, (_, index) => {
    const own = { ...context, key: `${context.key ?? ''}:${model}:${index}` };
    const earlier = [...asked];
    const finish = (drawn: Drawn, finishing: GenerationContext) => {
      if (earlier.some((other) => asksTheSame(other, drawn))) throw new Error(repeated);
      asked[index] = drawn;
      return finalizeGeneratedExercise(build(`${idStart}/${model}/${index}`, drawn, finishing), finishing, contract);
    };
    return generateValidated((random) => finish(draw(random, index, earlier), own), validateExercise, {
      ...own,
      fallback: () => {
        const spare = { ...own, seed: fallbackSeed(context.seed, index) };
        return finish(fallback(generationRandom(spare), index, earlier), spare);
      },
    });
  });
}

/** A seed for one practice, taken from the source of a larger one. */
export function drawnSeed(random: RandomSource): number {
  return Math.floor(random() * 1_000_000_000);
}

/** Decides where a practice begins in its round of categories: from a seed, whether the practice has one or not. */
export function startSource(context: GenerationContext, model: string): RandomSource {
  const { seed, key } = context;
  return generationRandom({ seed: seed ?? key ?? model, key: `${key ?? ''}:${model}:categories` });
}

/** Draws whole numbers, both bounds included, and refuses a source or a range that has none to give. */
export function strictDraw(complaint: string) {
  return (random: RandomSource, low: number, high: number): number => {
    const value = random();
    if (!(value >= 0 && value < 1) || high < low) throw new Error(complaint);
    return low + Math.floor(value * (high - low + 1));
  };
}
