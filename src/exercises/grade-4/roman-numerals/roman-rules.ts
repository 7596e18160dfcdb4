/** Grade 4 exercises on the rules of Roman numerals: what may be repeated, what may be subtracted, and what is missing. */
import { oneOf } from '../../core/making/generator-helpers';
import { romanSymbols, subtractivePairs, toRoman, valueOfCanonicalRoman } from '../../core/numbers/roman-numerals';
import { fnv1a, type RandomSource, shuffled } from '../../core/numbers/seeded-random';
import {
  drawnWithin,
  mixedChoices,
  type RomanQuestion,
  type RomanStructure,
  randomValue,
  structureSkills,
} from './roman-question';

/**
 * The result follows the order of `romanSymbols`, not that of the letters passed in.
 */
const symbolsOf = (letters: string) => romanSymbols.filter(({ symbol }) => letters.includes(symbol));

// Repetition

export function repetitionLimit(random: RandomSource): RomanQuestion {
  // Sixty per cent of the questions are on symbols that may be repeated, the rest on V, L and D.
  const isRepeatable = random() < 0.6;
  const { symbol } = oneOf(random, symbolsOf(isRepeatable ? 'IXCM' : 'VLD'));
  // Position in `romanSymbols`, counted from 1. It enters the variant, so another order of that
  // list would change the ids.
  const place = 1 + romanSymbols.findIndex((other) => other.symbol === symbol);
  const correct = isRepeatable ? '3' : '1';
  return {
    model: 'grade4_roman_repetition_limit',
    variant: 500_000 + (isRepeatable ? 0 : 100) + place,
    description: symbol,
    choices: shuffled(['1', '2', '3', '4'], random),
    correct,
    correctFeedback: '¡Bien! Aplicaste la regla de repetición del símbolo.',
    incorrect: 'I, X, C y M pueden repetirse hasta tres veces; V, L y D se usan una sola vez.',
    skill: 'math.roman-repetition',
    params: { caseId: isRepeatable ? 'repeatable-up-to-three' : 'single-use-once', symbol },
  };
}

/** A symbol, alone or after a larger one, that may stand `most` times. */
function repeatedSymbol(random: RandomSource, hasPrefix: (draw: number) => boolean) {
  // M is not among the repeatable ones here: no larger symbol could stand before it, and four of
  // them would pass 3999.
  const isRepeatable = random() < 0.5;
  const { symbol, value } = oneOf(random, symbolsOf(isRepeatable ? 'IXC' : 'VLD'));
  const larger = romanSymbols.filter((other) => other.value > value);
  // V, L and D get no prefix, and no draw is made for one. The caller's test decides how often the
  // others do: below 0.35 for the invalid case, from 0.5 up for the valid one.
  const prefix = isRepeatable && hasPrefix(random()) ? oneOf(random, larger) : { symbol: '', value: 0 };
  return {
    ruleFocus: isRepeatable ? 'repeatable-max-three' : 'single-use-once',
    most: isRepeatable ? 3 : 1,
    // Writes any number of repeats, even forbidden ones; the cases below use that to go past
    // `most`.
    written: (times: number) => prefix.symbol + symbol.repeat(times),
    worth: (times: number) => prefix.value + times * value,
  };
}

// Which writing is right, or wrong

interface Writings {
  choices: readonly string[];
  correct: string;
  ruleFocus: string;
  illegalPair?: string;
}

/** The smaller symbol must not stand before any of the targets. */
const forbiddenSubtractions = [
  { ruleFocus: 'I-only-VX', subtractor: 'I', targets: ['L', 'C', 'D', 'M'] },
  { ruleFocus: 'X-only-LC', subtractor: 'X', targets: ['D', 'M'] },
  { ruleFocus: 'V-cannot-subtract', subtractor: 'V', targets: ['X', 'L', 'C', 'D', 'M'] },
  { ruleFocus: 'L-cannot-subtract', subtractor: 'L', targets: ['C', 'D', 'M'] },
  { ruleFocus: 'D-cannot-subtract', subtractor: 'D', targets: ['M'] },
];

/**
 * One entry for each `caseId` that `romanValidity` can form. Each gives four choices with a single
 * right answer among them, in any order, since they are shuffled later.
 */
const writings = {
  'repetition-find-invalid': (random) => {
    const { ruleFocus, most, written, worth } = repeatedSymbol(random, (draw) => draw < 0.35);
    // One repeat too many. For XIIII this is 14, and the proper numerals beside it are XIV, XIII
    // and XV; for VV it is 10, with X, IX and XI.
    const value = worth(most + 1);
    const correct = written(most + 1);
    return { choices: [...shuffled([value, value - 1, value + 1].map(toRoman), random), correct], correct, ruleFocus };
  },
  'repetition-find-valid': (random) => {
    const { ruleFocus, most, written } = repeatedSymbol(random, (draw) => draw >= 0.5);
    // Starts at the limit and goes beyond it, so the first alone is valid: III beside IIII, IIIII
    // and IIIIII, or V beside VV, VVV and VVVV.
    return { choices: [most, most + 1, most + 2, most + 3].map(written), correct: written(most), ruleFocus };
  },
  'subtraction-find-invalid': (random) => {
    const { ruleFocus, subtractor, targets } = oneOf(random, forbiddenSubtractions);
    // One forbidden target for the drawn symbol, such as IC. It stands among three allowed pairs
    // and is the answer, since the question asks for the wrong writing.
    const illegalPair = subtractor + oneOf(random, targets);
    const choices = [...shuffledPairs(random).slice(0, 3), illegalPair];
    return { choices, correct: illegalPair, ruleFocus, illegalPair };
  },
  'subtraction-find-valid': (random) => {
    const [correct = ''] = shuffledPairs(random);
    // Spreads the table into its 15 forbidden pairs, from which three different ones are taken. An
    // allowed pair added to that table by mistake would give a second right answer.
    const illegal = forbiddenSubtractions.flatMap(({ subtractor, targets }) => targets.map((one) => subtractor + one));
    const choices = [correct, ...shuffled(illegal, random).slice(0, 3)];
    return { choices, correct, ruleFocus: 'allowed-subtractive-pairs' };
  },
} satisfies Record<string, (random: RandomSource) => Writings>;

function shuffledPairs(random: RandomSource): string[] {
  return shuffled(
    subtractivePairs.map(({ symbol }) => symbol),
    random,
  );
}

export function romanValidity(random: RandomSource, family: 'repetition' | 'subtraction'): RomanQuestion {
  // `as const` keeps the type to the four possible keys, so the lookup in `writings` is checked by
  // the compiler.
  const caseId = `${family}-find-${random() < 0.5 ? 'invalid' : 'valid'}` as const;
  // The rest holds `ruleFocus` and, where there is one, `illegalPair`; both go into the params.
  const { choices, correct, ...rule }: Writings = writings[caseId](random);
  return {
    model: 'grade4_roman_validity',
    variant: 600_000 + fnv1a(`${caseId}:${[...choices].sort().join('|')}`),
    description: '',
    choices: shuffled(choices, random),
    correct,
    correctFeedback: '¡Bien! Comprobaste si la escritura respeta las reglas romanas.',
    incorrect: 'Revisa las reglas de repetición y los símbolos que pueden restarse.',
    skill: `math.roman-${family}`,
    params: { caseId, correctNumeral: correct, family, ...rule },
  };
}

// Missing symbols

export function romanCompletion(
  random: RandomSource,
  structures: readonly RomanStructure[] = ['additive', 'subtractive', 'combined'],
): RomanQuestion {
  const structure = oneOf(random, structures);
  // A numeral of one symbol, such as M, would leave nothing beside the hole. Only additive numbers
  // can be that short, so the spare 12 fits the structure whenever it is needed.
  const value = drawnWithin(
    65,
    () => randomValue(structure, random),
    (drawn) => toRoman(drawn).length > 1,
    12,
  );
  const numeral = toRoman(value);
  // Two symbols go missing in about a quarter of the numerals longer than two, so at least one
  // stays visible. Shorter ones make no draw here.
  const missingLength = numeral.length > 2 && random() < 0.24 ? 2 : 1;
  // Tries every position where the gap fits: five symbols with two missing give four. Each try
  // shuffles its own distractors, so the length of the numeral affects the later draws.
  const holes = Array.from({ length: numeral.length - missingLength + 1 }, (_, holeIndex) => {
    const before = numeral.slice(0, holeIndex);
    const missing = numeral.slice(holeIndex, holeIndex + missingLength);
    const after = numeral.slice(holeIndex + missingLength);
    return { holeIndex, before, missing, after, ...completionDistractors(before, missing, after, value, random) };
  });
  // The best place for a hole is where other symbols would give numerals, too, only of other numbers.
  const mostNumerals = Math.max(...holes.map(({ numerals }) => numerals));
  const { holeIndex, before, missing, after, fragments } = oneOf(
    random,
    holes.filter(({ numerals }) => numerals === mostNumerals),
  );
  return {
    model: 'grade4_roman_completion',
    variant: 700_000 + 100 * value + 3 * holeIndex + missingLength,
    description: before + '□'.repeat(missingLength) + after,
    ...mixedChoices(missing, fragments, random),
    correctFeedback: '¡Bien! Completaste la escritura romana del número.',
    incorrect: 'Fíjate en el valor y el orden de los símbolos que faltan.',
    skill: structureSkills[structure],
    params: { caseId: structure, value, numeral, holeIndex, missingLength, missingFragment: missing },
  };
}

/** Fragments with one wrong symbol: first those that give the numerals of the nearest numbers, then any others. */
function completionDistractors(before: string, missing: string, after: string, value: number, random: RandomSource) {
  // Builds every string as long as the gap: 7 for one symbol, 49 for two. The missing letters
  // matter here by their number alone.
  const fragments = [...missing].reduce(
    (starts) => starts.flatMap((start) => romanSymbols.map(({ symbol }) => start + symbol)),
    [''],
  );
  // Exactly one place differs, which leaves 6 candidates for one symbol and 12 for two, and
  // excludes the right fragment.
  const wrong = fragments.filter(
    (other) => [...other].filter((symbol, place) => symbol !== missing[place]).length === 1,
  );
  // Shuffled before sorting: the sort is stable, so candidates at the same distance stay in random
  // order.
  const ranked = shuffled(wrong, random)
    .map((fragment) => {
      const other = valueOfCanonicalRoman(before + fragment + after);
      // 10_000 exceeds any difference between numbers up to 3999, so writings that are no numeral
      // come last and merely fill up the three.
      return { fragment, distance: other === undefined ? 10_000 : Math.abs(other - value) };
    })
    .sort((a, b) => a.distance - b.distance)
    .slice(0, 3);
  // `numerals` counts how many of the three chosen give a real numeral, from 0 to 3.
  // `romanCompletion` compares the holes by it.
  return {
    fragments: ranked.map(({ fragment }) => fragment),
    numerals: ranked.filter(({ distance }) => distance < 10_000).length,
  };
}
