/** The lines of drawings: of mathematical signs, and round the things in a picture. */
export const INK = '#17324D';
export const OUTLINE = '#14253D';
