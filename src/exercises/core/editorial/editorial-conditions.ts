/**
 * The editors' conditions, free Spanish text with machine-readable parts: whether one holds for an exercise, and the
 * tags (facts about the exercise) that conditions ask for.
 */

import { gcd } from '../numbers/fraction-math';
import { plainDigits } from '../numbers/power-text';
import type { FractionValue } from '../numbers/values';
import type { Exercise, ExerciseParams } from '../record/exercise';
import { exerciseModelId } from '../record/exercise-model';
import type { EditorialCase } from './editorial-types';
import { addRomanDifficultyTags } from './roman-difficulty';

/** A condition that holds one of these applies to every exercise of its model. */
export const generalConditionPhrases = [
  'variaciones numericas dentro del mismo razonamiento',
  'regla del modelo',
  'condicion editorial general',
] as const;

/** Tags that a condition may simply mention. */
export const conditionTagWords = [
  'above-one',
  'below-one',
  'equal-one',
  'positive',
  'coprime',
  'divides',
  'shared-factor',
  'proper',
  'improper',
  'inclusive',
  'exclusive',
  'same-denominator',
  'same-numerator',
  'cross-products',
  'integer',
  'one-to-ten',
  'above-ten',
  'fraction',
  'part',
  'total',
] as const;

/** Without accents and in lower case, whatever the language of the device. */
export function normalizeEditorialText(text: string): string {
  // Printable ASCII has no accents to strip, so such text takes the short path.
  if (!/[^ -~]/.test(text)) return text.toLowerCase();
  // NFD splits "ó" into "o" and a combining mark, and the replacement drops the mark, so
  // "reagrupación" becomes "reagrupacion". Signs such as "≤", "×" and "⁶" are left as they are,
  // and the rules below look for them in that form.
  return text
    .normalize('NFD')
    .replace(/[\u0300-\u036f]/g, '')
    .toLowerCase();
}

/**
 * The values may also be strings or booleans, so callers check the type before they count or
 * measure.
 */
export function numericParams(exercise: Exercise): ExerciseParams {
  return exercise.generation?.params ?? {};
}

/** True for the conditions that every exercise of their model meets. */
export function isGeneralCondition(condition: string): boolean {
  // The phrases are stored without accents and in lower case, so the condition must be normalised
  // first. A phrase may stand anywhere in a longer text.
  const text = normalizeEditorialText(condition);
  return generalConditionPhrases.some((phrase) => text.includes(phrase));
}

/** Numbers written in a description; digits grouped with spaces are one number. */
export function descriptionNumbers(exercise: Exercise): string[] {
  // "1 234 y 98" gives "1234" and "98". The run of digits may end in a space, which is removed
  // with the grouping spaces.
  return (exercise.description?.match(/\d[\d ]*/g) ?? []).map((written) => written.replaceAll(' ', ''));
}

/** The exponent of the first power of ten in a description, in ordinary digits. */
export function descriptionExponent(exercise: Exercise): string | undefined {
  // "4 · 10¹²" gives "12". Only superscript digits count, so a plain "10" elsewhere in the text is
  // passed over.
  const exponent = exercise.description?.match(/10\s*([⁰¹²³⁴⁵⁶⁷⁸⁹]+)/)?.[1];
  return exponent === undefined ? undefined : plainDigits(exponent);
}

// Conditions

/** What a rule says of a condition: it holds, it fails, or the exercise does not tell. */
type Verdict = boolean | undefined;

/**
 * Built once per condition and handed to each rule in turn. The tag set is shared through the
 * cache in tagsOf, so a rule must not change it.
 */
interface ConditionSubject {
  readonly exercise: Exercise;
  readonly params: ExerciseParams;
  readonly tags: ReadonlySet<string>;
}

/** A rule gives "pass" when the condition does not have its form. */
type ConditionRule = (condition: string, subject: ConditionSubject) => Verdict | 'pass';

/** Whether the condition of a case row holds for an exercise; undefined when the exercise does not tell. */
export function conditionMatches(exercise: Exercise, row: EditorialCase): boolean | undefined {
  // The rules are written for normalised text. Keys lose their capitals too, so "coverageCategory"
  // reaches them as "coveragecategory".
  const condition = normalizeEditorialText(row.condicion.trim());
  const subject = { exercise, params: numericParams(exercise), tags: tagsOf(exercise) };
  for (const rule of conditionRules) {
    const verdict = rule(condition, subject);
    // An undefined verdict also ends the search, because the rule recognised the form and could
    // not decide. Only "pass" hands the condition to the next rule.
    if (verdict !== 'pass') return verdict;
  }
  return undefined;
}

/**
 * Decided by the skills of the exercise, which derivedTags adds to the tags in normalised form. It
 * comes before the general forms so that these two phrases are not read by another rule.
 */
const fractionExpansion: ConditionRule = (condition, { exercise, tags }) => {
  if (exerciseModelId(exercise) !== 'expand_fraction') return 'pass';
  if (condition.includes('sumar y restar')) return tags.has('fractions.common-denominator');
  if (condition.includes('reconocer y construir')) return tags.has('fractions.expansion');
  return 'pass';
};

/** "clave=valor; clave=otro valor": each key must have one of its values. */
const assignments: ConditionRule = (condition, { params, tags }) => {
  const allowed = new Map<string, string[]>();
  for (const part of condition.split(';')) {
    const [, key, value] = part.match(/^\s*([a-z]\w*)\s*=\s*(.+)$/s) ?? [];
    // A key written twice collects its values: "size=a; size=b" accepts either. Parts without a
    // key and a value are left out.
    if (key !== undefined && value !== undefined) allowed.set(key, [...(allowed.get(key) ?? []), value]);
  }
  if (allowed.size === 0) return 'pass';

  const verdicts = [...allowed].map(([key, values]): Verdict => {
    const actual = paramNamed(params, key) ?? (key === 'formato' ? paramNamed(params, 'format') : undefined);
    // A parameter that exists decides alone, and the tags are not asked. Values are compared as
    // text, so the number 3 meets "3" and true meets "true".
    if (actual !== undefined) return values.includes(normalizeEditorialText(String(actual)));
    const tagged = values.some((value) => {
      // Some facts exist only as tags, such as "exponente=6" read from a description. A coverage
      // category may also be met by the bare tag, so "coverageCategory = proper" accepts "proper".
      return tags.has(`${key}=${value}`) || (key === 'coveragecategory' && tags.has(value));
    });
    // A tag that is absent proves nothing here, so the verdict is undefined and not false.
    return tagged || undefined;
  });
  // One false key fails the whole condition, whatever the others say.
  if (verdicts.includes(false)) return false;
  if (verdicts.every((verdict) => verdict === true)) return true;
  // With some keys met and others unknown, the condition stays undecided. With none known, later
  // rules may still read it: "exponente=3" on an exercise tagged "exponente=4" passes here and
  // then fails in the exponent rule.
  return verdicts.includes(true) ? undefined : 'pass';
};

/**
 * The names of the parameters are normalised for the comparison, since the key from the condition
 * has already lost its capitals.
 */
function paramNamed(params: ExerciseParams, normalizedName: string): string | number | boolean | undefined {
  return Object.entries(params).find(([name]) => normalizeEditorialText(name) === normalizedName)?.[1];
}

const tagList: ConditionRule = (condition, { tags }) => {
  if (!condition.includes('/')) return 'pass';
  const wanted = condition
    .split('/')
    .map((tag) => tag.trim())
    .filter((tag) => tag !== '');
  // The length check matters because every() is true for an empty list, so a condition of slashes
  // alone would otherwise hold.
  return wanted.length > 0 && wanted.every((tag) => tags.has(tag));
};

const exponentRange: ConditionRule = (condition, { params, tags }) => {
  const range = condition.match(/exponentes?\s+(\d+)\s*[-–]\s*(\d+)/);
  if (!range) return 'pass';
  const tagged = [...tags].find((tag) => tag.startsWith('exponente='))?.slice('exponente='.length);
  // The parameter goes before the tag read from the description. With neither, Number gives NaN,
  // both comparisons are false and the condition fails. Both ends of the range are included:
  // "exponentes 4-6" accepts 4, 5 and 6.
  const exponent = Number(params.exponent ?? tagged);
  return exponent >= Number(range[1]) && exponent <= Number(range[2]);
};

/**
 * Unlike the assignments rule, this one finds the exponent in the middle of a sentence, and an
 * exercise without the tag fails the condition.
 */
const exponent: ConditionRule = (condition, { tags }) => {
  const wanted = condition.match(/exponente\s*=\s*(\d+)/);
  return wanted ? tags.has(`exponente=${wanted[1]}`) : 'pass';
};

const jump: ConditionRule = (condition, { tags }) => {
  const size = condition.match(/salto\s*=\s*([+-]?\d+)/);
  const crossing = condition.match(/((?:sin )?cruce de)\s+(decena|centena|millar)/);
  if (!size && !crossing) return 'pass';
  // The size of the jump and the crossing are only meaningful together; one without the other
  // leaves the condition undecided.
  if (!size || !crossing) return undefined;
  // Number drops an optional plus and jumpTag writes it back, so "salto=10" and "salto=+10" both
  // ask for "jump=+10".
  return tags.has(jumpTag(Number(size[1]))) && tags.has(`${crossing[1]} ${crossing[2]}`);
};

/**
 * Asks for an exact count: "1 orden con reagrupacion" needs the tag "1 reagrupacion". In "2 o mas
 * ordenes" the number is not next to the noun, so that form goes on to the next rule.
 */
const carriedOrders: ConditionRule = (condition, { tags }) => {
  const wanted = condition.match(/(\d+)\s+(?:orden|ordenes)\s+con\s+(reagrupacion|prestamo)/);
  return wanted ? tags.has(`${wanted[1]} ${wanted[2]}`) : 'pass';
};

const carriedOrdersAtLeast: ConditionRule = (condition, { params }) => {
  const wanted = condition.match(/(\d+)\s+o mas\s+(?:orden|ordenes)\s+con\s+(reagrupacion|prestamo)/);
  if (!wanted) return 'pass';
  // Tags hold only the exact count, so a minimum has to be compared with the parameter itself.
  const orders = wanted[2] === 'reagrupacion' ? params.regroupedOrders : params.borrowedOrders;
  return typeof orders === 'number' && orders >= Number(wanted[1]);
};

const zeroGroups: ConditionRule = (condition, { params, tags }) => {
  const tag =
    condition.includes('ambos') && condition.includes('ceros')
      ? 'both-groups-zero'
      : firstMentioned(condition, [
          ['grupo de millares contiene ceros', 'thousands-group-zero'],
          ['grupo de unidades contiene ceros', 'units-group-zero'],
          ['ninguno de los dos grupos', 'no-group-zero'],
        ]);
  if (tag === undefined) return 'pass';
  const told = typeof params.thousandsDigits === 'string' && typeof params.unitsDigits === 'string';
  // derivedTags adds a zero-group tag only when both digit strings are known. Without them a
  // missing tag would look like a failed condition.
  return told ? tags.has(tag) : undefined;
};

const limits: ConditionRule = (condition, { params, tags }) => {
  const tag = firstMentioned(condition, [
    ['incluye el limite', 'inclusive'],
    ['incluye el valor limite', 'inclusive'],
    ['no se incluye', 'exclusive'],
    ['limite no incluido', 'exclusive'],
    ['≤', 'inclusive'],
    ['<', 'exclusive'],
  ]);
  if (tag === undefined) return 'pass';
  // "x ≤ 5" asks for the tag "inclusive": it holds when the parameter is true, fails when it is
  // false, and stays undecided when there is none.
  return params.inclusive === undefined ? undefined : tags.has(tag);
};

const powersOfTen: ConditionRule = (condition, { tags }) => {
  const tag = firstMentioned(condition, [
    ['factor de 2 a 8', 'factored-power'],
    ['1 × 10⁶', 'single-million-power'],
    ['1 x 10⁶', 'single-million-power'],
  ]);
  if (tag === undefined) return 'pass';
  // addPowerTags adds at most one of these two tags, so one of them present settles the question,
  // and neither means that no such power was read.
  const told = tags.has('factored-power') || tags.has('single-million-power');
  return told ? tags.has(tag) : undefined;
};

/**
 * Gives true or "pass", never false, so a text without a general phrase still reaches the last
 * rule.
 */
const general: ConditionRule = (condition) => isGeneralCondition(condition) || 'pass';

const tagWord: ConditionRule = (condition, { tags }) => {
  const [word, ...others] = conditionTagWords.filter((candidate) => condition.includes(candidate));
  // The last rule gives no "pass". No known word, or several of them, leaves the condition
  // undecided, as the text does not say how several would combine.
  return word === undefined || others.length > 0 ? undefined : tags.has(word);
};

/** The first rule whose form the condition has decides. */
const conditionRules: readonly ConditionRule[] = [
  fractionExpansion,
  assignments,
  tagList,
  exponentRange,
  exponent,
  jump,
  carriedOrders,
  carriedOrdersAtLeast,
  zeroGroups,
  limits,
  powersOfTen,
  general,
  tagWord,
];

/**
 * The order of the phrases counts: the first one found decides, even when a later one also occurs.
 */
function firstMentioned(condition: string, phrases: readonly (readonly [string, string])[]): string | undefined {
  return phrases.find(([phrase]) => condition.includes(phrase))?.[1];
}

// Tags

const knownTags = new WeakMap<Exercise, ReadonlySet<string>>();

/** Found once for all the conditions that ask about the exercise. */
function tagsOf(exercise: Exercise): ReadonlySet<string> {
  // The cache is keyed by the record object. Parameters changed in place after the first question
  // are not seen, while a worded copy is a new object and gets its own tags.
  const tags = knownTags.get(exercise) ?? derivedTags(exercise);
  knownTags.set(exercise, tags);
  return tags;
}

/** Facts about an exercise, from its parameters, notation, description and skills. */
export function derivedTags(exercise: Exercise): Set<string> {
  const params = numericParams(exercise);
  const tags = new Set<string>();

  for (const [name, value] of Object.entries(params)) {
    const text = normalizeEditorialText(String(value));
    // Each parameter gives two tags: coverageCategory "proper" adds "proper" and
    // "coveragecategory=proper". The bare value is what lists with slashes and single tag words
    // look for.
    tags.add(text).add(`${normalizeEditorialText(name)}=${text}`);
  }
  if (params.inclusive === true) tags.add('inclusive');
  if (params.inclusive === false) tags.add('exclusive');
  if (typeof params.repeatingDigits === 'string' && params.repeatingDigits !== '') {
    // Repeating digits "142857" give "periodlength=6". The key is in lower case because conditions
    // arrive that way.
    tags.add(`periodlength=${params.repeatingDigits.length}`);
  }
  addNotationTags(exercise, tags);
  addRomanDifficultyTags(exercise, tags, params);
  addPowerTags(exercise, tags);
  if (typeof params.regroupedOrders === 'number') tags.add(`${params.regroupedOrders} reagrupacion`);
  if (typeof params.borrowedOrders === 'number') tags.add(`${params.borrowedOrders} prestamo`);
  // The same test as in zeroGroups, and the two must stay in step.
  if (typeof params.thousandsDigits === 'string' && typeof params.unitsDigits === 'string') {
    tags.add(zeroGroupTag(params.thousandsDigits.includes('0'), params.unitsDigits.includes('0')));
  }
  for (const skill of exercise.skills) tags.add(normalizeEditorialText(skill));
  addJumpTags(exercise, tags);
  return tags;
}

function addNotationTags({ math }: Exercise, tags: Set<string>): void {
  // BigInt throws on a number that is not an integer, so only exact fractions go on to the
  // arithmetic.
  if (math?.kind === 'fraction-operation' && isExactFraction(math.left) && isExactFraction(math.right)) {
    addOperationTags(math.left, math.right, math.operation, tags);
  }
  if (math?.kind === 'fraction') {
    const { numerator, denominator } = math.fraction;
    if (numerator < denominator) tags.add('proper');
    if (numerator > denominator) tags.add('improper');
    if (numerator === denominator) tags.add('equal-one');
    if (Number.isSafeInteger(numerator) && Number.isSafeInteger(denominator)) {
      // 6/8 is tagged "proper" and "shared-divisor". The tag "shared-factor" is kept for the
      // denominators of two different fractions.
      tags.add(gcd(numerator, denominator) === 1 ? 'coprime' : 'shared-divisor');
    }
  }
  if (math?.kind === 'fraction-transformation') tags.add(`factor=${math.factor}`);
}

/**
 * A positive denominator keeps the comparisons with one whole the right way round.
 */
function isExactFraction({ numerator, denominator }: FractionValue): boolean {
  return Number.isSafeInteger(numerator) && Number.isSafeInteger(denominator) && denominator > 0;
}

function addOperationTags(left: FractionValue, right: FractionValue, operation: string, tags: Set<string>): void {
  // Brings both fractions to the product of the denominators: 1/2 + 2/3 becomes 3 + 4 over 6, and
  // 7 > 6 gives "above-one". BigInt keeps products exact beyond the safe integers.
  const leftPart = BigInt(left.numerator) * BigInt(right.denominator);
  const rightPart = BigInt(right.numerator) * BigInt(left.denominator);
  const whole = BigInt(left.denominator) * BigInt(right.denominator);
  const result = operation === 'add' ? leftPart + rightPart : leftPart - rightPart;
  tags.add(result > whole ? 'above-one' : result === whole ? 'equal-one' : 'below-one');
  if (result > 0n) tags.add('positive');

  // Equal denominators stop here; their common divisor equals the smaller one, so 6 and 6 would
  // otherwise be tagged "divides".
  if (left.denominator === right.denominator) return;
  const shared = gcd(left.denominator, right.denominator);
  const smaller = Math.min(left.denominator, right.denominator);
  // 3 and 4 give "coprime", 3 and 6 "divides", 4 and 6 "shared-factor". The test for 1 comes
  // first, so a denominator of 1 counts as coprime.
  tags.add(shared === 1 ? 'coprime' : shared === smaller ? 'divides' : 'shared-factor');
}

function addPowerTags(exercise: Exercise, tags: Set<string>): void {
  const exponentDigits = descriptionExponent(exercise);
  if (exponentDigits !== undefined) tags.add(`exponente=${exponentDigits}`);
  const [, factor, power] = exercise.description?.match(/([1-9]\d*)\s*[×x·]\s*10([⁰¹²³⁴⁵⁶⁷⁸⁹]+)/) ?? [];
  if (factor !== undefined && power !== undefined) {
    // "1 × 10⁶" gives "single-million-power"; any other factor or exponent, as in "4 · 10¹²",
    // gives "factored-power".
    tags.add(factor === '1' && plainDigits(power) === '6' ? 'single-million-power' : 'factored-power');
  }
}

function zeroGroupTag(inThousands: boolean, inUnits: boolean): string {
  if (inThousands) return inUnits ? 'both-groups-zero' : 'thousands-group-zero';
  return inUnits ? 'units-group-zero' : 'no-group-zero';
}

function addJumpTags(exercise: Exercise, tags: Set<string>): void {
  const [first, second] = descriptionNumbers(exercise).map(Number);
  // With fewer than two numbers no jump or crossing tag is added, and a complete jump condition
  // then fails.
  if (first === undefined || second === undefined) return;
  tags.add(jumpTag(second - first));
  for (const [unit, size] of Object.entries({ decena: 10, centena: 100, millar: 1000 })) {
    // Two numbers cross a unit when they lie in different blocks of its size. From 98 to 103 the
    // tens go from 9 to 10 and the hundreds from 0 to 1, but the thousands stay at 0, which gives
    // "sin cruce de millar".
    const crosses = Math.floor(first / size) !== Math.floor(second / size);
    tags.add(`${crosses ? 'cruce de' : 'sin cruce de'} ${unit}`);
  }
}

/**
 * Used both to add the tag and to look for it, so the two spellings agree: 5 gives "+5", -5 keeps
 * its own sign and 0 has none.
 */
function jumpTag(size: number): string {
  return `jump=${size > 0 ? '+' : ''}${size}`;
}
