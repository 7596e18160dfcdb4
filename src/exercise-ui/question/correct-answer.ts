/** What the right answer to an exercise is and how it is introduced, and what went wrong where several were asked for. */

import type { ExactDecimal, FractionValue, MixedNumberValue } from '@/exercises/core/numbers/values';
import type {
  AnswerPolicy,
  DecimalLinePlacementExercise,
  Exercise,
  ExerciseOption,
  ExerciseResponse,
  MultipleChoiceExercise,
} from '@/exercises/core/record/exercise';
import { visualTotal } from '@/exercises/core/record/exercise-evaluation';
import { ascendingNumbers } from '@/exercises/core/record/response-completeness';
import { labeledPairForOption } from '../answers/labeled-pairs';
import { optionLabel } from '../answers/option-label';
import { allowsSeveral, chosenOptionIds, correctOptionIds } from '../answers/option-state';
import { isPatternShape } from '../drawings/pattern-shapes';
import { textEm } from '../text/math-text-sizing';
import { keepNumbersTogether, keepNumbersWithWords, unbroken } from '../text/prompt-text';

export type CorrectAnswerPresentation =
  | { kind: 'number-order'; order: readonly number[] }
  | { kind: 'decimal-line'; exercise: DecimalLinePlacementExercise }
  | { kind: 'options'; exercise: MultipleChoiceExercise; optionIds: readonly string[]; multipleRequired: boolean }
  | { kind: 'fraction'; value: FractionValue; oneOfMany: boolean }
  | { kind: 'decimal'; value: ExactDecimal; oneOfMany: boolean }
  | { kind: 'mixed-number'; value: MixedNumberValue; oneOfMany: boolean }
  | { kind: 'fraction-selection'; value: FractionValue; unit: 'objects' | 'parts' }
  | { kind: 'equivalence'; value: number };

/** Nothing for an exercise whose own data name no answer that could be shown. */
export function correctAnswerPresentation(exercise: Exercise): CorrectAnswerPresentation | undefined {
  const oneOfMany = exercise.answerPolicy === ('MATHEMATICALLY_EQUIVALENT' satisfies AnswerPolicy);
  switch (exercise.type) {
    case 'number-order':
      return { kind: 'number-order', order: ascendingNumbers(exercise.numbers) };
    case 'decimal-line-placement':
      return { kind: 'decimal-line', exercise };
    case 'multiple-choice': {
      const multipleRequired = allowsSeveral(exercise);
      const optionIds = multipleRequired ? (exercise.correctOptionIds ?? []) : [exercise.correctOptionId];
      const known =
        optionIds.length > 0 && optionIds.every((id) => exercise.options.some((option) => option.id === id));
      return known ? { kind: 'options', exercise, optionIds, multipleRequired } : undefined;
    }
    case 'fraction-input':
      return { kind: 'fraction', value: exercise.expected, oneOfMany };
    case 'decimal-input':
      return {
        kind: 'decimal',
        value: exercise.expected,
        oneOfMany: oneOfMany && exercise.requiredScale === undefined,
      };
    case 'mixed-number-input':
      return { kind: 'mixed-number', value: exercise.expected, oneOfMany };
    case 'fraction-select': {
      const { target, visual } = exercise;
      const possible =
        Number.isInteger(target.numerator) && target.numerator >= 0 && target.numerator <= visualTotal(visual);
      const unit = visual.kind === 'set' ? 'objects' : 'parts';
      return possible ? { kind: 'fraction-selection', value: target, unit } : undefined;
    }
    case 'equivalent-fraction-missing-value':
      return { kind: 'equivalence', value: exercise.expected };
    default:
      return exercise satisfies never;
  }
}

/** The words before the answer, or the whole sentence where the answer needs no drawing. */
export function correctAnswerFeedbackText(presentation: CorrectAnswerPresentation): string {
  switch (presentation.kind) {
    case 'number-order':
      return 'El orden correcto, de menor a mayor, es:';
    case 'equivalence':
      return `La respuesta correcta es: ${presentation.value}`;
    case 'fraction-selection': {
      const { numerator, denominator } = presentation.value;
      const all = presentation.unit === 'objects' ? `los ${denominator} objetos` : `las ${denominator} partes`;
      return `Debes colorear ${numerator} de ${all}.`;
    }
    case 'options':
      return presentation.multipleRequired && presentation.optionIds.length > 1
        ? 'Las respuestas correctas son:'
        : 'La respuesta correcta es:';
    case 'decimal-line':
      return 'La respuesta correcta es:';
    case 'fraction':
    case 'decimal':
    case 'mixed-number':
      return presentation.oneOfMany ? 'Una respuesta correcta es:' : 'La respuesta correcta es:';
    default:
      return presentation satisfies never;
  }
}

/** The right options of a question in words, for those who cannot see them marked. */
export function spokenAnswer(exercise: Exercise): string {
  const presentation = correctAnswerPresentation(exercise);
  if (presentation?.kind !== 'options') return '';
  const { options } = presentation.exercise;
  const spoken = options
    .filter(({ id }) => presentation.optionIds.includes(id))
    .map((option) => optionLabel(option, 'idle', labeledPairForOption(exercise.generation?.generatorId, option.text)));
  return `${correctAnswerFeedbackText(presentation)} ${spoken.join('; ')}.`;
}

/** Both lists in the order of the exercise's options. */
export interface SelectionMistake {
  missed: readonly ExerciseOption[];
  wrong: readonly ExerciseOption[];
  /** All of them can be named in a sentence. */
  plain: boolean;
}

/** Nothing where one answer was asked for, or where the choice was right. */
export function selectionMistake(
  exercise: Exercise,
  response: ExerciseResponse | undefined,
): SelectionMistake | undefined {
  if (exercise.type !== 'multiple-choice' || !allowsSeveral(exercise)) return undefined;
  if (response?.type !== 'multiple-choice' || !response.optionIds) return undefined;
  const chosen = chosenOptionIds(response);
  const correct = correctOptionIds(exercise);
  const missed = exercise.options.filter(({ id }) => correct.includes(id) && !chosen.includes(id));
  const wrong = exercise.options.filter(({ id }) => chosen.includes(id) && !correct.includes(id));
  if (missed.length + wrong.length === 0) return undefined;
  return { missed, wrong, plain: canBeNamed(exercise, [...missed, ...wrong]) };
}

const MAX_NAMED_CHARACTERS = 24;

/** Whether a sentence can hold these options: texts without drawings, short together. */
export function canBeNamed({ generation }: Exercise, options: readonly ExerciseOption[]): boolean {
  const texts = options.map(({ text }) =>
    text === undefined || isPatternShape(text) || labeledPairForOption(generation?.generatorId, text) ? null : text,
  );
  return !texts.includes(null) && texts.join('').length <= MAX_NAMED_CHARACTERS;
}

const countWords = ['', 'una', 'dos', 'tres', 'cuatro'];

/** One to four in words. */
function countWord(count: number): string {
  return countWords[count] || String(count);
}

/** A line about right, missed or wrong options. It names them where it can, and counts them otherwise. */
export interface OptionsLine {
  before: string;
  named: readonly ExerciseOption[];
  after: string;
}

export function missedLine({ missed, plain }: SelectionMistake): OptionsLine {
  const one = missed.length === 1;
  const start = `${one ? 'Te faltó' : 'Te faltaron'} ${countWord(missed.length)}`;
  if (plain) return { before: `${start}: `, named: missed, after: '' };
  return counted(`${start} ${one ? 'respuesta correcta' : 'respuestas correctas'}.`);
}

export function wrongLine({ wrong, plain }: SelectionMistake): OptionsLine {
  const one = wrong.length === 1;
  if (plain) return { before: '', named: wrong, after: one ? ' no era correcta.' : ' no eran correctas.' };
  return counted(
    one ? 'Marcaste una que no era correcta.' : `Marcaste ${countWord(wrong.length)} que no eran correctas.`,
  );
}

/** The line in words; nothing where its names are heard as they are written. */
export function spokenLine({ before, named, after }: OptionsLine): string | undefined {
  const spoken = named.map((option) => optionLabel(option, 'idle'));
  if (spoken.every((name, index) => name === named[index]?.text)) return undefined;
  return `${before}${spoken.join('; ')}${after}`;
}

function counted(text: string): OptionsLine {
  return { before: text, named: [], after: '' };
}

export const NAME_SIZE = 22;
/** What stands beside a line of the feedback. */
const FEEDBACK_INSET = 129;

interface NamePart {
  name: string;
  separator: string;
  /** How much larger the name may grow with the letters of the phone. */
  growth: number;
}

/** "4, 8 y 12": each name with the words before it. One longer than a line breaks, but a number keeps its unit. */
export function namesWithSeparators(options: readonly ExerciseOption[], pageWidth: number): NamePart[] {
  const lineEm = (pageWidth - FEEDBACK_INSET) / NAME_SIZE;
  return options.map(({ text = '' }, index) => ({
    name: textEm(text) > lineEm ? keepNumbersWithWords(keepNumbersTogether(text)) : unbroken(text),
    growth: Math.max(1, lineEm / Math.max(1, textEm(text))),
    separator: index === 0 ? '' : index === options.length - 1 ? ' y ' : ', ',
  }));
}
