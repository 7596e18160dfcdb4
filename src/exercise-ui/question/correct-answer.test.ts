/*
 * Checks the Spanish sentences about right, missed and wrong answers, and the rules for naming
 * options in them. Small sample exercises go through the functions of correct-answer, and the
 * results are compared as whole strings. For mistakes, a helper turns the chosen positions into a
 * response and joins the parts of each line into the text a learner would read. The later tests
 * cover the spoken form, line breaks and answers that cannot be given.
 */
import { expect, test } from 'vitest';
import type { Exercise, ExerciseResponse, MultipleChoiceExercise } from '@/exercises/core/record/exercise';
import {
  commonFields,
  fractionOf,
  fractionOption,
  generatedBy,
  sampleChoice,
} from '@/exercises/core/record/exercise-fixtures';
import {
  canBeNamed,
  correctAnswerFeedbackText,
  correctAnswerPresentation,
  missedLine,
  namesWithSeparators,
  type OptionsLine,
  selectionMistake,
  spokenLine,
  wrongLine,
} from './correct-answer';

/**
 * The first two options are the correct ones in both samples: 4 and 8, or 1/2 and 2/4.
 */
const two = { selectionMode: 'multiple', correctOptionIds: ['option-0', 'option-1'] } as const;
const numbers = sampleChoice(['4', '8', '6', '7'], two);
const fractions = sampleChoice(['1/2', '2/4', '1/3', '1/4'].map(fractionOption), two);

/**
 * The chosen numbers are positions in the option list, not the values written there: for numbers,
 * 3 means the option 7.
 */
function mistakeLines(exercise: MultipleChoiceExercise, ...chosen: number[]): string[] {
  const response: ExerciseResponse = { type: 'multiple-choice', optionIds: chosen.map((index) => `option-${index}`) };
  const mistake = selectionMistake(exercise, response);
  const written = ({ before, named, after }: OptionsLine) =>
    before +
    namesWithSeparators(named, 360)
      .map(({ name, separator }) => separator + name)
      .join('') +
    after;
  // The missed line comes before the wrong one, and each is left out when its list is empty.
  return mistake
    ? [
        ...(mistake.missed.length > 0 ? [written(missedLine(mistake))] : []),
        ...(mistake.wrong.length > 0 ? [written(wrongLine(mistake))] : []),
      ]
    : [];
}

test('what was missed and what was wrong is named where it can be, and counted otherwise', () => {
  expect(mistakeLines(numbers, 0)).toEqual(['Te faltó una: 8']);
  // 7 is chosen before 6, yet the sentence says "6 y 7": names follow the order of the options.
  expect(mistakeLines(numbers, 3, 2)).toEqual(['Te faltaron dos: 4 y 8', '6 y 7 no eran correctas.']);
  expect(mistakeLines(numbers, 1, 0, 2)).toEqual(['6 no era correcta.']);
  expect(mistakeLines(numbers, 1, 0)).toEqual([]);
  // Fractions cannot be named inside a sentence, so the same mistakes are only counted.
  expect(mistakeLines(fractions, 2)).toEqual([
    'Te faltaron dos respuestas correctas.',
    'Marcaste una que no era correcta.',
  ]);
  expect(mistakeLines(fractions, 0, 1, 2, 3)).toEqual(['Marcaste dos que no eran correctas.']);
});

// The length limit applies to all names together: 16 and 8 characters make 24 and pass, 16 and 9
// make 25 and fail.
test.each([
  [true, sampleChoice(['una respuesta de', '24 letra'])],
  [false, sampleChoice(['una respuesta de', '25 letras'])],
  [false, sampleChoice(['●'])],
  [false, sampleChoice(['Antes: 1\nDespués: 3'], generatedBy('grade2_as_neighbors'))],
])('can be named in a sentence: %s', (named, exercise) => {
  expect(canBeNamed(exercise, exercise.options)).toBe(named);
});

// The power needs words, and the separator then becomes a semicolon; plain numbers give undefined,
// so the written line is read as it stands.
test.each([
  [['10⁴', '8'], 'Te faltaron dos: 10 elevado a la 4; 8'],
  [['4', '8'], undefined],
])('the answers %j are said in words, where a voice would not say them as they are written', (texts, spoken) => {
  const { options } = sampleChoice(texts);
  expect(spokenLine({ before: 'Te faltaron dos: ', named: options, after: '' })).toBe(spoken);
});

test('an answer stands whole on a line, and a longer one never parts a number from its unit', () => {
  // Splitting at ordinary spaces leaves no-break spaces inside the pieces, so each piece is a
  // stretch that cannot break.
  const words = (pageWidth: number, ...texts: string[]) =>
    namesWithSeparators(
      texts.map((text) => ({ id: text, text })),
      pageWidth,
    ).map(({ name }) => name.split(' '));
  expect(words(320, 'Las 10 y 45 minutos')).toEqual([['Las\u00a010', 'y', '45\u00a0minutos']]);
  expect(words(360, '9 000 + 200 + 10 + 6', '1 000 pasos y 2 000 saltos')).toEqual([
    ['9\u00a0000\u00a0+\u00a0200\u00a0+\u00a010\u00a0+\u00a06'],
    ['1\u00a0000\u00a0pasos', 'y', '2\u00a0000\u00a0saltos'],
  ]);
});

const anyForm = { answerPolicy: 'MATHEMATICALLY_EQUIVALENT' } as const;
const decimal = { ...commonFields, type: 'decimal-input', expected: { coefficient: 5, scale: 1 } } as const;
const coloring = { ...commonFields, type: 'fraction-select', target: fractionOf('3/4') } as const;

// An equivalent decimal may be written in several ways, hence "Una"; a required scale leaves one,
// hence "La". In the colouring cases, 3/4 of four parts or objects makes 3.
test.each<[string, Exercise]>([
  ['La respuesta correcta es:', sampleChoice(['45', '54'])],
  ['Las respuestas correctas son:', numbers],
  ['El orden correcto, de menor a mayor, es:', { ...commonFields, type: 'number-order', numbers: [3, 1] }],
  ['Una respuesta correcta es:', { ...decimal, ...anyForm }],
  ['La respuesta correcta es:', { ...decimal, ...anyForm, requiredScale: 1 }],
  [
    'Debes colorear 3 de las 4 partes.',
    { ...coloring, visual: { kind: 'square', rows: 2, columns: 2, highlightedPartIndexes: [] } },
  ],
  [
    'Debes colorear 3 de los 4 objetos.',
    { ...coloring, visual: { kind: 'set', totalItems: 4, highlightedPartIndexes: [] } },
  ],
])('the right answer is introduced by "%s"', (text, exercise) => {
  expect(correctAnswerFeedbackText(correctAnswerPresentation(exercise)!)).toBe(text);
});

test('an exercise that names no possible answer shows none', () => {
  expect(correctAnswerPresentation(sampleChoice(['45'], { correctOptionId: 'gone' }))).toBeUndefined();
  // Three quarters of two parts would be one and a half, which cannot be coloured in whole parts.
  const visual = { kind: 'circle', totalParts: 2, highlightedPartIndexes: [] } as const;
  expect(correctAnswerPresentation({ ...coloring, visual })).toBeUndefined();
});
