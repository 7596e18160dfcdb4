/** Grade 6 exercises on years written in Roman numerals. */
import { oneOf } from '../../core/making/generator-helpers';
import { once } from '../../core/making/once';
import { completeChoices, groupBuilder } from '../../core/making/practice-unit';
import { wholeNumbers } from '../../core/numbers/integers';
import { romanSymbols, tokenizeRomanNumeral, toRoman } from '../../core/numbers/roman-numerals';
import type { RandomSource } from '../../core/numbers/seeded-random';

/**
 * Used as the keys of the lists in `years`, so the names must agree there.
 */
const cases = ['additive', 'one-subtractive', 'several-subtractive'] as const;

export const romanModels = { roman_to_year: cases, year_to_roman: cases } as const;

export const buildRoman = groupBuilder(romanModels, {
  roman_to_year: (caseId, random) => {
    const { year, roman } = drawnYear(caseId, random);
    // For 1999 the first three are 2221, 2099 and 1989. A year without subtracted pairs has a
    // symbol sum equal to the year itself, so that candidate is no mistake and the later ones
    // matter.
    const near = [symbolSum(roman), year + 100, year - 10, year + 5, year - 100];
    return {
      helpId: 'nat6-roman',
      params: { year, roman },
      data: roman,
      ...completeChoices(String(year), near.map(String)),
      correctFeedback: '¡Bien! Leíste cada símbolo y cada par como CM o XC.',
      incorrectFeedback:
        'Lee de izquierda a derecha. Si un símbolo menor va antes de uno mayor (CM, XC, IV), se resta.',
    };
  },

  year_to_roman: (caseId, random) => {
    const { year, roman } = drawnYear(caseId, random);
    // The nearby years are changed as numbers and then converted, so each is a well-formed
    // numeral. For 1959 the first two are MCMLXIX and MDCCCLIX.
    const near = [year + 10, year - 100, year + 1, year - 5].map(toRoman);
    return {
      helpId: 'nat6-roman',
      params: { year, roman },
      data: String(year),
      ...completeChoices(roman, [withoutPairs(roman), ...near]),
      correctFeedback: '¡Bien! Escribiste cada parte del año en romano.',
      incorrectFeedback: 'Separa el año en millares, centenas, decenas y unidades, y escribe cada parte.',
    };
  },
});

function drawnYear(caseId: (typeof cases)[number], random: RandomSource) {
  // Each case draws from its own list, so no draw is wasted on a year of another kind.
  const year = oneOf(random, years()[caseId]);
  return { year, roman: toRoman(year) };
}

/** By how many symbols are subtracted. */
const years = once(() => {
  const all = wholeNumbers(1500, 2030);
  // A pair such as CM is one token marked subtractive, so this counts pairs and not symbols. MCMLX
  // has one, while MCMXCIX has three: CM, XC and IX.
  const withPairs = (accepts: (pairs: number) => boolean) =>
    all.filter((year) => accepts(tokens(toRoman(year)).filter(({ subtractive }) => subtractive).length));
  return {
    additive: withPairs((pairs) => pairs === 0),
    'one-subtractive': withPairs((pairs) => pairs === 1),
    'several-subtractive': withPairs((pairs) => pairs > 1),
  };
});

function tokens(roman: string) {
  // A numeral that cannot be split yields no tokens, so the callers need no check for null.
  return tokenizeRomanNumeral(roman) ?? [];
}

/** Reads every symbol as added: MCMXC as 2210. */
function symbolSum(roman: string): number {
  // MCMXCIX gives 1000 + 100 + 1000 + 10 + 100 + 1 + 10 = 2221.
  return [...roman].reduce((sum, symbol) => sum + valueOfSymbol(symbol), 0);
}

function valueOfSymbol(symbol: string): number {
  // A symbol that is not in the table adds 0 to the sum.
  return romanSymbols.find((each) => each.symbol === symbol)?.value ?? 0;
}

/** Writes every symbol as added: XC as LXXXX, and IV as IIII. */
function withoutPairs(roman: string): string {
  return tokens(roman)
    .map(({ symbol, value, order, subtractive }) => {
      // A plain token passes unchanged; just the pairs are spelled out.
      if (!subtractive) return symbol;
      const one = symbol.charAt(0);
      // The symbol worth five of the same order is needed for nines. For CM the order is 100, so
      // it is D.
      const five = romanSymbols.find((each) => each.value === 5 * order)?.symbol ?? '';
      // CM becomes DCCCC and IX becomes VIIII, while IV needs no five and becomes IIII. MCMLIX
      // thus turns into MDCCCCLVIIII.
      return value === 9 * order ? five + one.repeat(4) : one.repeat(4);
    })
    .join('');
}
