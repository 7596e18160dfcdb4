/**
 * Where randomness comes from. The same seed gives the same draws on every device and in every version of the app;
 * the order of draws is part of every generator.
 */

/** Gives a number in [0, 1) on each call. */
export type RandomSource = () => number;

export interface GenerationContext {
  seed?: number | string;
  /** Tells apart generations that share a seed. */
  key?: string;
  /** Used when there is no seed. */
  random?: RandomSource;
  /** For generations with retries: 1 to 100, 8 when absent. */
  maxAttempts?: number;
  /** Only false makes a generation that runs out of attempts fail; otherwise it gives the fallback. */
  production?: boolean;
}

/** Raise it when a seed may stand for other exercises than before. */
export const GENERATION_RULES_VERSION = 1;

export function seededRandom(seed: string | number): RandomSource {
  let state = typeof seed === 'number' ? seed >>> 0 : fnv1a(seed);
  return () => {
    state = (Math.imul(state, 1_664_525) + 1_013_904_223) >>> 0;
    return state / 2 ** 32;
  };
}

/** 32-bit FNV-1a over the first UTF-16 unit of each character. */
export function fnv1a(text: string): number {
  let state = 2_166_136_261;
  for (const character of text) state = Math.imul(state ^ character.charCodeAt(0), 16_777_619) >>> 0;
  return state;
}

/** The source of a context: from its seed, else its own, else one without a seed. */
export function generationRandom({ seed, key = '', random = Math.random }: GenerationContext): RandomSource {
  return seed === undefined ? random : seededRandom(`${GENERATION_RULES_VERSION}:${key}:${seed}`);
}

/** A shuffled copy, at the cost of one draw for each entry but one. */
export function shuffled<Entry>(list: readonly Entry[], random: RandomSource): Entry[] {
  const copy = [...list];
  for (let index = copy.length - 1; index > 0; index -= 1) {
    const draw = random();
    if (!(draw >= 0 && draw < 1)) throw new Error('Random source must return [0, 1)');
    const other = Math.floor(draw * (index + 1));
    const [entry, otherEntry] = [copy[index], copy[other]];
    if (entry === undefined || otherEntry === undefined) throw new Error('Cannot shuffle sparse options');
    copy[index] = otherEntry;
    copy[other] = entry;
  }
  return copy;
}
