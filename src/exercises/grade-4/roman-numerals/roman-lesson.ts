/** What the lesson on Roman numerals of grade 4 asks: the exercises solved with the learner, and the check of each class. */
import type { RandomSource } from '../../core/numbers/seeded-random';
import type { Exercise } from '../../core/record/exercise';
import { differentExercises } from './roman-numerals';
import { type RomanQuestion, romanExercise, structureSkills } from './roman-question';
import { additiveReading, combinedReading, numeralWriting, subtractiveReading, symbolValue } from './roman-reading';
import { repetitionLimit } from './roman-rules';

// Guided exercises

type GuidedQuestion = Omit<RomanQuestion, 'variant' | 'params'> & { variant?: number };

/**
 * The entries are fixed, so each `correct` must be spelled exactly as one of its `choices`. `as
 * const satisfies` checks every entry yet keeps the literal names, from which the return type of
 * `guidedRomanExercises` takes its keys. The two subtractive entries share a model, so XL needs
 * `variant: 1` to get a key other than that of IV, which falls back to 0. The numbers 8, 19, 23
 * and 40 also stand in `reservedValues`, which `isAskable` refuses: change them in both places.
 */
const guidedQuestions = {
  guidedRomanSymbolValue: {
    model: 'grade4_roman_symbol_value',
    description: 'L',
    choices: ['1', '5', '10', '50'],
    correct: '50',
    correctFeedback: '¡Bien! L siempre representa cincuenta.',
    incorrect: 'Recuerda que cada símbolo romano tiene un valor fijo.',
    skill: 'math.roman-symbol-values',
    helpStepId: 'roman-symbols',
  },
  guidedRomanAdditiveReading: {
    model: 'grade4_roman_additive_reading',
    description: 'VIII',
    choices: ['6', '7', '8', '10'],
    correct: '8',
    correctFeedback: '¡Bien! VIII representa ocho.',
    incorrect: 'Lee los símbolos de izquierda a derecha y suma sus valores.',
    skill: structureSkills.additive,
    helpStepId: 'roman-addition',
  },
  guidedRomanNumeralWriting: {
    model: 'grade4_roman_numeral_writing',
    description: '23',
    choices: ['XXIII', 'XIII', 'XVI', 'XXX'],
    correct: 'XXIII',
    correctFeedback: '¡Bien! Primero escribimos las dos decenas y luego las tres unidades.',
    incorrect: 'Representa primero las decenas y después añade los símbolos de las unidades.',
    skill: structureSkills.additive,
    helpStepId: 'form-multi-symbol-numbers',
  },
  guidedRomanSubtractiveReading: {
    model: 'grade4_roman_subtractive_reading',
    description: 'IV',
    choices: ['3', '4', '5', '6'],
    correct: '4',
    correctFeedback: '¡Bien! IV representa cuatro.',
    incorrect: 'Compara el valor de los símbolos y observa cuál está a la izquierda.',
    skill: structureSkills.subtractive,
    helpStepId: 'roman-subtraction',
  },
  guidedRomanTensSubtractiveReading: {
    model: 'grade4_roman_subtractive_reading',
    variant: 1,
    description: 'XL',
    choices: ['40', '50', '60', '90'],
    correct: '40',
    correctFeedback: '¡Bien! XL representa cuarenta.',
    incorrect: 'Compara el valor de los símbolos y observa cuál está a la izquierda.',
    skill: structureSkills.subtractive,
    helpStepId: 'roman-subtraction-tens-and-hundreds',
  },
  guidedRomanCombinedReading: {
    model: 'grade4_roman_addition_and_subtraction',
    description: 'XIX',
    choices: ['18', '19', '20', '21'],
    correct: '19',
    correctFeedback: '¡Bien! XIX se forma con 10 + (10 − 1), que es 19.',
    incorrect: 'Separa la decena y observa que IX se forma restando antes de sumar.',
    skill: structureSkills.combined,
    helpStepId: 'roman-addition-and-subtraction',
  },
} as const satisfies Record<string, GuidedQuestion>;

/** The same ones every time. */
export function guidedRomanExercises(): Readonly<Record<keyof typeof guidedQuestions, Exercise>> {
  // The pairs are inferred as plain arrays, so `Object.fromEntries` gives back `any` and the
  // compiler does not check the declared record. The names agree because both come from the same
  // table.
  const exercises = Object.entries(guidedQuestions).map(([name, question]) => {
    // The annotation widens the entry to `GuidedQuestion`; without it, `variant` could not be read
    // from the entries that lack it.
    const { variant = 0, ...parts }: GuidedQuestion = question;
    // The variant goes in twice: as the key of the exercise and as its sole param.
    return [name, romanExercise({ ...parts, variant, params: { variant } })];
  });
  return Object.fromEntries(exercises);
}

// Class checks, without help

export function romanClassCheck(random: RandomSource = Math.random): Exercise[] {
  // Four different models, one question from each, in this order. No comparison of repetition keys
  // is made here.
  const models = [symbolValue, additiveReading, numeralWriting, repetitionLimit];
  return models.map((model) => withoutHelp(romanExercise(model(random))));
}

/**
 * Two models over the two rounds of `differentExercises` give at most four exercises, two of each
 * kind. Asking for more than 4 would need a further model.
 */
export function romanSubtractionClassCheck(random: RandomSource = Math.random): Exercise[] {
  return differentExercises([subtractiveReading, combinedReading], 4, random).map(withoutHelp);
}

/**
 * Copies everything but `help` into a new object, so the exercise passed in keeps its own.
 */
function withoutHelp({ help, ...exercise }: Exercise): Exercise {
  return exercise;
}
