/** Options of two lines, such as "Antecesor: 4 535" over "Sucesor: 4 537", as labels and values. */

interface LabeledValue {
  label: string;
  value: string;
}

export type LabeledPair = readonly [LabeledValue, LabeledValue];

export function labeledPairForOption(
  generatorId: string | undefined,
  text: string | undefined,
): LabeledPair | undefined {
  if (!generatorId || !text) return undefined;
  if (generatorId === 'grade4_neighbors' || generatorId === 'grade5_neighbors') {
    const neighbors = parseNeighborOption(text);
    return (
      neighbors && [
        { label: 'Antecesor', value: neighbors.predecessor },
        { label: 'Sucesor', value: neighbors.successor },
      ]
    );
  }
  return /^grade[23]_/.test(generatorId) ? parseLabeledPairOption(text) : undefined;
}

/** Reads the two named lines, or two numbers with "·" between them. */
export function parseNeighborOption(text: string): { predecessor: string; successor: string } | undefined {
  const match = /^Antecesor: *(\d[\d ]*)\nSucesor: *(\d[\d ]*)$/.exec(text) ?? /^ *(\d[\d ]*)· *(\d[\d ]*)$/.exec(text);
  const [, predecessor, successor] = match ?? [];
  return predecessor && successor ? { predecessor: predecessor.trim(), successor: successor.trim() } : undefined;
}

/** Reads two lines of the form "label: value". */
export function parseLabeledPairOption(text: string): LabeledPair | undefined {
  const lines = text.split('\n').map((line) => /^([^:]+): *(\S.*)$/.exec(line.trim()));
  const [first, second] = lines.map((match) => match && { label: match[1]!.trim(), value: match[2]!.trim() });
  return lines.length === 2 && first && second ? [first, second] : undefined;
}
