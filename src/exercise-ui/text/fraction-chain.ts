/** Option texts that list or compare fractions: "3/4 y 6/8", "1/4 < 2/5 < 3/4". */
import type { FractionValue } from '@/exercises/core/numbers/values';
import { fractionLabel } from './notation-text';
import { spokenMath } from './spoken-math';

const chainSigns = ['y', '<', '>'] as const;
type ChainSign = (typeof chainSigns)[number];

export interface FractionChain {
  fractions: readonly FractionValue[];
  /** One between each two fractions. */
  signs: readonly ChainSign[];
}

/** Nothing for a text of any other form, a single fraction included. */
export function parseFractionChain(text: string | undefined): FractionChain | null {
  const pieces = text?.trim().split(/\s+/) ?? [];
  if (pieces.length < 3 || pieces.length % 2 === 0) return null;
  const fractions = pieces.filter((_, index) => index % 2 === 0).map((piece) => /^(\d+)\/(\d+)$/.exec(piece));
  const signs = pieces.filter((_, index) => index % 2 === 1);
  if (!fractions.every((match) => match !== null) || !signs.every(isChainSign)) return null;
  return {
    fractions: fractions.map(([, numerator, denominator]) => ({
      numerator: Number(numerator),
      denominator: Number(denominator),
    })),
    signs,
  };
}

/** "1 sobre 4 es menor que 2 sobre 5 es menor que 3 sobre 4". */
export function fractionChainLabel({ fractions, signs }: FractionChain): string {
  return spokenMath(fractions.map((fraction, index) => `${fractionLabel(fraction)} ${signs[index] ?? ''}`).join(' '));
}

function isChainSign(piece: string): piece is ChainSign {
  return chainSigns.some((sign) => sign === piece);
}
