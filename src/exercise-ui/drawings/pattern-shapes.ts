/** The four coloured shapes of repeating patterns, and how a sequence of them is read. */

type ShapeFigure =
  | { type: 'polygon'; points: string }
  | { type: 'circle'; center: number; radius: number }
  | { type: 'square'; corner: number; side: number; cornerRadius: number };

/**
 * `name` is the phrase that gets spoken, so it holds the colour as well as the shape; a new `fill`
 * needs a new name.
 */
type PatternShape = { name: string; fill: string; figure: ShapeFigure };

/** Figures fill a box of 40 by 40. */
export const patternShapes = {
  '▲': { name: 'triángulo azul', fill: '#2F8FE8', figure: { type: 'polygon', points: '20,5 36,34 4,34' } },
  '●': { name: 'círculo rojo', fill: '#F0504A', figure: { type: 'circle', center: 20, radius: 15 } },
  '■': {
    name: 'cuadrado amarillo',
    fill: '#F5C518',
    figure: { type: 'square', corner: 6, side: 28, cornerRadius: 4 },
  },
  '★': {
    name: 'estrella verde',
    fill: '#52AE79',
    figure: {
      type: 'polygon',
      points: '20,4 24.7,14.6 36,15.6 27.4,23.2 30,34.4 20,28.4 10,34.4 12.6,23.2 4,15.6 15.3,14.6',
    },
  },
} as const satisfies Record<string, PatternShape>;

export type PatternShapeText = keyof typeof patternShapes;

/**
 * Looks at own keys alone, so a text such as 'toString' does not pass as a shape. Undefined is
 * accepted so that an optional value can be tested directly.
 */
export function isPatternShape(text: string | undefined): text is PatternShapeText {
  return text !== undefined && Object.hasOwn(patternShapes, text);
}

export function patternShapeName(shape: PatternShapeText): string {
  return patternShapes[shape].name;
}

/** "Secuencia: estrella verde, triángulo azul, figura que falta." */
export function shapeSequenceLabel(sequence: string): string {
  // A token outside the table is read as the missing figure, and so is the empty one that a double
  // space leaves.
  const names = sequence
    .split(' ')
    .map((token) => (isPatternShape(token) ? patternShapeName(token) : 'figura que falta'));
  return `Secuencia: ${names.join(', ')}.`;
}
