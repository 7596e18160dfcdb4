/** Which explanation pages can also be listened to, and their recordings. */

/** By lesson. The other pages have none. */
export const narratedPages = {
  'math-2-adicion-sustraccion-hasta-100/adicion-y-sustraccion': [
    'as2-compare',
    'as2-cross-add',
    'as2-cross-add-missing',
    'as2-cross-subtract',
    'as2-cross-subtract-missing',
    'as2-make-ten',
    'as2-neighbors',
    'as2-no-cross',
    'as2-no-cross-missing',
    'as2-numbers',
    'as2-tens',
    'as2-two-digit',
    'as2-two-digit-missing',
    'as2-within-ten',
  ],
  'math-3-numeros-naturales-hasta-10000/numeros-naturales': [
    'nat3-compare',
    'nat3-compose',
    'nat3-is-multiple',
    'nat3-multiples',
    'nat3-neighbors',
    'nat3-order',
    'nat3-read',
    'nat3-regroup',
    'nat3-round-hundred',
    'nat3-round-thousand',
    'nat3-sequence',
    'nat3-shapes',
    'nat3-zeros',
  ],
  'math-4-numeros-naturales/sucesion-de-los-numeros-naturales': [
    'compare-four-places',
    'compare-large-naturals',
    'compose-four-places',
    'count-by-places',
    'cross-thousand',
    'expand-large-number',
    'more-powers-of-ten',
    'multiply-power-by-number',
    'read-by-groups',
    'regroup-ten',
    'round-carry',
    'round-direction',
    'round-nearest',
    'round-rules',
    'same-digit-new-value',
    'sequence-help',
    'six-places',
    'zeros-hold-places',
  ],
  'math-4-numeros-romanos/los-numeros-romanos': [
    'roman-adding-help',
    'roman-combined-help',
    'roman-comparing-help',
    'roman-repetition-help',
    'roman-subtracting-help',
    'roman-writing-help',
    'roman-symbols',
  ],
  'math-5-numeros-naturales/multiplicacion-potenciacion-radicacion': [
    'mult-distributive',
    'mult-estimate',
    'mult-multiples',
    'mult-order',
    'mult-properties',
    'mult-zeros',
    'pow-compute',
    'pow-order',
    'pow-perfect',
    'pow-what',
  ],
  'math-5-sistema-de-numeracion-decimal/igualdades-y-desigualdades': [
    'add-and-subtract',
    'check-and-parentheses',
    'check-equation',
    'inequality-boundary',
    'missing-number',
    'values-that-work',
  ],
  'math-5-sistema-de-numeracion-decimal/sistema-de-numeracion-decimal': [
    'compare-large-numbers',
    'compose-number',
    'decompose-number',
    'number-patterns',
    'position-changes-value',
    'powers-of-ten',
    'predecessor-successor',
    'read-large-numbers',
    'ten-makes-next-order',
  ],
  'math-6-numeros-fraccionarios/fracciones-y-numeros-fraccionarios': [
    'add-subtract-like-denominators',
    'add-unlike-denominators-help',
    'basic-fraction-comparison',
    'check-fraction-simplified',
    'cross-products-comparison',
    'equivalent-fraction-numbers',
    'find-common-divisor',
    'find-least-common-multiple',
    'fraction-number-line',
    'fraction-set-introduction',
    'improper-to-mixed-number',
    'improper-to-mixed-number-division',
    'numerator-denominator',
    'pizza-introduction',
    'proper-and-improper-fractions',
    'simplifying-fractions',
    'subtract-unlike-denominators-help',
  ],
  'math-6-numeros-naturales/numeros-naturales': [
    'nat6-between',
    'nat6-line',
    'nat6-powers',
    'nat6-roman',
    'nat6-sequence',
  ],
} as const;

/**
 * Taken from the object itself, where "as const" keeps every id as a literal type. A page added to
 * the list above is thus part of the key type at once.
 */
type Narrated = typeof narratedPages;

/** The lesson and its page. Reports of use name a recording like this. */
export type ExplanationAudioKey = {
  /**
   * Builds the keys lesson by lesson and then unites them through the index at the end. This way a
   * page is joined only to its own lesson; one template over all lessons and all pages would also
   * admit pairs that do not exist.
   */
  [Lesson in keyof Narrated]: `${Lesson}/${Narrated[Lesson][number]}`;
}[keyof Narrated];

/**
 * The same keys as in ExplanationAudioKey, but for use at run time. It is a set of plain strings,
 * so that has() can be asked about any pair of ids, narrated or not.
 */
const keys: ReadonlySet<string> = new Set(
  Object.entries(narratedPages).flatMap(([lesson, pages]) => pages.map((page) => `${lesson}/${page}`)),
);

/** "g3-nat3-compare.mp3", for a page of a lesson of grade 3. */
export function recordingName(epigraphId: string, pageId: string): string {
  // Only the digit after "math-" is taken from the lesson id, so the id has to begin that way, as
  // all those listed above do. The rest of it is left out of the name. Two lessons of one grade
  // must therefore not share a page id, or both pages would ask for the same recording.
  return `g${/^math-(\d)/.exec(epigraphId)?.[1]}-${pageId}.mp3`;
}

/** The recording of a page, as the app's other sounds are named. It loads when it is first played. */
export function explanationAudioFor(epigraphId?: string, pageId?: string): number | undefined {
  // The pair is checked before the recordings are touched. Asking the context for a file it does
  // not hold throws, so a page without a recording has to end here with undefined.
  if (!epigraphId || !pageId || !keys.has(`${epigraphId}/${pageId}`)) return undefined;
  // The first call opens the context and the second looks up the file. Its keys are paths relative
  // to the folder, hence the "./": page nat3-compare of grade 3 asks for "./g3-nat3-compare.mp3".
  // Every page listed above needs a file of exactly that name.
  return recordings()(`./${recordingName(epigraphId, pageId)}`);
}

/** Read only when a page asks: at the start of the app nobody listens yet. */
const recordings = () => require.context('../../assets/audio/explanations', false, /\.mp3$/);
