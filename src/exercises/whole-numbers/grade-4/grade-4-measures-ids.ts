/** Ids of the lesson on measures and time in grade 4. Stored progress and help links hang on them. */
export const epigraphId = 'math-4-magnitudes/medidas-y-tiempo';
