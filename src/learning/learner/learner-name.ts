/** A child's name as it was typed: whether anybody can read it, and how it stands in a sentence. */

/** Spaces, and the characters that Unicode gives no shape of their own. */
const unseen = /[\s\p{Default_Ignorable_Code_Point}]/gu;

export function isReadableName(name: string): boolean {
  return name.replace(unseen, '') !== '';
}

/**
 * Keeps its writing direction to itself: "¡محمد, elige tu avatar!" reads in order. Browsers go by the first letter of a
 * text, even where it is set apart: the mark before the name counts as one that is read from the left.
 */
export function nameInSentence(name: string): string {
  return `\u200e\u2068${name}\u2069`;
}

/** "Ana, Luis y Eva", but "Ana e Inés": "y" gives way before its own sound. */
export function joinNames(names: readonly string[]): string {
  const last = names.at(-1) ?? '';
  if (names.length < 2) return last;
  const and = /^(h?[ií](?![aeo])|y[^aeiouáéíóú])/i.test(last) ? 'e' : 'y';
  return `${names.slice(0, -1).join(', ')} ${and} ${last}`;
}
