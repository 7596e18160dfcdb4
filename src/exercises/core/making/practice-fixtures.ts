/** For tests: plays a practice over hundreds of seeds and works every answer out again from what the learner sees. */

import { formatDecimal } from '../numbers/exact-decimal';
import { fractionText } from '../numbers/fraction-math';
import { decimalRepresentationText } from '../numbers/rational-decimal-analysis';
import { type RandomSource, seededRandom } from '../numbers/seeded-random';
import type { Exercise, ExerciseOption, ExerciseResponse, MultipleChoiceExercise } from '../record/exercise';
import { evaluate } from '../record/exercise-evaluation';
import { exerciseModelId } from '../record/exercise-model';
import { exerciseRepetitionKey } from '../record/exercise-repetition-key';
import { AnswerLooks } from './answer-looks-fixtures';
import { compared, exactValue, ratio, same } from './exact-fixtures';
import { finalizeGeneratedExercise } from './exercise-generation';
import type { ModelCases } from './practice-unit';

/** Whether an option answers the question, worked out from what the learner sees and not from what the builder drew. */
export type AnswerRule = (option: string, exercise: MultipleChoiceExercise) => boolean;

/** The answer to a question without options, worked out in the same way. */
export type Solver = (exercise: Exercise) => ExerciseResponse;

type Practice<Group extends string> = (group: Group, count: number, random: RandomSource) => Exercise[];

interface PracticeUnderTest<Group extends string> {
  practice: Practice<Group>;
  models: Readonly<Record<Group, ModelCases>>;
  /** By model, without prefix. The others must show an expression that the option solves. */
  rules: Readonly<Record<string, AnswerRule>>;
  /** For the models that are not answered by choosing. */
  solvers?: Readonly<Record<string, Solver>>;
}

const SEEDS = 300;

/** Every case of every model comes at least once for each seed. An empty list means that nothing is wrong. */
export function practiceFaults<Group extends string>(
  group: Group,
  { practice, models, rules, solvers = {} }: PracticeUnderTest<Group>,
): string[] {
  const casesByModel = Object.entries(models[group]);
  const unseen = new Set(casesByModel.flatMap(([model, cases]) => cases.map((id) => `${model} ${id}`)));
  const round = casesByModel.length * Math.max(1, ...casesByModel.map(([, cases]) => cases.length));
  const faults = new FaultList();
  for (let seed = 0; seed < SEEDS; seed += 1) {
    for (const exercise of practice(group, round, seededRandom(`practice-${seed}`))) {
      const model = modelWithoutPrefix(exercise);
      const caseId = String(exercise.generation?.params.caseId);
      for (const name of unseen) if (`${model} ${caseId}`.startsWith(name)) unseen.delete(name);
      faults.look(exercise, { rule: rules[model], solver: solvers[model], again: seed < 20 });
    }
  }
  return [...faults.found, ...faults.looks.tricks(), ...[...unseen].map((name) => `${name}: never asked`)];
}

function modelWithoutPrefix(exercise: Exercise): string {
  return (exerciseModelId(exercise) ?? '').replace(/^grade\d_[a-z]+_/, '');
}

/** Collects what is wrong with exercises, each looked at as a learner and a teacher would. */
export class FaultList {
  readonly found = new Set<string>();
  readonly looks = new AnswerLooks();
  private readonly answers = new Map<string, string>();

  /** `again` also takes the exercise through a session. */
  look(
    exercise: Exercise,
    {
      rule = solvesShown,
      solver,
      again = false,
    }: { rule?: AnswerRule | undefined; solver?: Solver | undefined; again?: boolean },
  ): void {
    const found = [
      ...wordingFaults(exercise),
      ...(exercise.type === 'multiple-choice' ? choiceFaults(exercise, rule) : []),
      ...(exercise.type === 'number-order' ? orderFaults(exercise.numbers) : []),
      ...(exercise.type === 'multiple-choice' || exercise.type === 'number-order'
        ? []
        : answerFaults(exercise, solver)),
      ...(again ? sessionFaults(exercise) : []),
    ];
    const answer = exercise.type === 'multiple-choice' ? rightText(exercise) : '';
    const earlier = this.answers.get(exercise.id) ?? answer;
    // Many numbers lie between 4,2 and 4,3: it stays one question.
    const isSame = earlier === answer || (exercise.type === 'multiple-choice' && rule(earlier, exercise));
    if (!isSame) found.push('shares its id with another question');
    this.answers.set(exercise.id, answer);
    if (exercise.type === 'multiple-choice' && exercise.selectionMode !== 'multiple') {
      this.looks.add(modelWithoutPrefix(exercise), exercise, exercise.options.map(optionText), answer);
    }
    const name = `${modelWithoutPrefix(exercise)} ${exercise.generation?.params.caseId}`;
    for (const fault of found) {
      if (this.found.size < 20)
        this.found.add(`${name}: ${fault} (${decodeURIComponent(exercise.id).split('/').pop()})`);
    }
  }
}

/** What an option shows, as text: "3/4", "2 1/3", "0,25", "12 : 4". */
export function optionText({ text, fraction, mixedNumber, decimal, division }: ExerciseOption): string {
  if (text !== undefined) return text;
  if (fraction) return fractionText(fraction);
  if (mixedNumber) return `${mixedNumber.whole} ${fractionText(mixedNumber)}`;
  if (decimal) return decimalRepresentationText(decimal);
  return division ? `${formatDecimal(division.dividend)} : ${formatDecimal(division.divisor)}` : '';
}

function choiceFaults(exercise: MultipleChoiceExercise, rule: AnswerRule): string[] {
  const { options, correctOptionId, correctOptionIds = [correctOptionId], generation } = exercise;
  const several = exercise.selectionMode === 'multiple';
  const texts = options.map(optionText);
  const right = options.filter((option) => rule(optionText(option), exercise)).map(({ id }) => id);
  const isGradedRight = (ids: readonly string[]) => {
    const [optionId = null] = ids;
    return evaluate(
      exercise,
      several ? { type: 'multiple-choice', optionIds: ids } : { type: 'multiple-choice', optionId },
    ).correct;
  };
  const graded = options.filter(({ id }) => isGradedRight(several && right.includes(id) ? right : [id]));
  const answer = generation?.params.answer;
  // Shared questions on the forms of a fraction offer 1/1 and 2/2 as two mistakes.
  const isAboutForms = exercise.answerPolicy !== 'EXACT';
  return [
    ...(right.length === correctOptionIds.length
      ? []
      : [`${right.length} right options, by the rule of its test, in ${texts.join(' | ')}`]),
    ...(correctOptionIds.every((id) => right.includes(id))
      ? []
      : [`wrong answer marked right in ${texts.join(' | ')}`]),
    ...(graded.length === right.length && graded.every(({ id }) => right.includes(id)) ? [] : ['graded wrongly']),
    ...(new Set(texts.map((text) => (isCalculation(text) || isAboutForms ? text : valueKey(text)))).size ===
    texts.length
      ? []
      : [`options of equal value in ${texts.join(' | ')}`]),
    ...(typeof answer === 'number' &&
    answer !== (worth(rightText(exercise)) ?? Number.parseInt(rightText(exercise), 10))
      ? ['records another answer']
      : []),
  ];
}

/** Equal for "2/4" and "1/2", and for "1 m" and "100 cm". The digits "05" are no number. */
function valueKey(text: string): string | number {
  if (/^0\d/.test(text)) return text;
  const exact = exactValue(text);
  return exact ? `${exact.top}/${exact.bottom}` : (worth(text) ?? text);
}

function answerFaults(exercise: Exercise, solver: Solver | undefined): string[] {
  if (!solver) return ['nobody has told how to solve it'];
  const response = solver(exercise);
  const isRight = evaluate(exercise, response).correct;
  return [
    ...(isRight ? [] : [`the right answer is graded wrong: ${JSON.stringify(response)}`]),
    ...(namedForm.test(exercise.prompt) ? [] : equalAnswers(exercise).map((text) => `${text} is right, too`)),
  ];
}

/** Words of a question that tell in which form it wants a fraction. */
const namedForm = /denominador|Cuenta las partes|Amplía|todo lo (posible|que se pueda)|simplificada|sin simplificar/;

/** Fractions that the tiles can also write: of the same value, but graded wrong. */
function equalAnswers(exercise: Exercise): string[] {
  if (exercise.type !== 'fraction-input' && exercise.type !== 'mixed-number-input') return [];
  const { numberBank = [], expected } = exercise;
  const tiles = [...numberBank];
  if ('whole' in expected) tiles.splice(tiles.indexOf(expected.whole), 1);
  const written = tiles.flatMap((numerator, place) =>
    tiles.filter((_, other) => other !== place).map((denominator) => ({ numerator, denominator })),
  );
  const value = ratio(expected.numerator, expected.denominator);
  return written
    .filter((fraction) => same(ratio(fraction.numerator, fraction.denominator), value))
    .filter((fraction) => {
      const response: ExerciseResponse =
        'whole' in expected
          ? { type: 'mixed-number-input', whole: expected.whole, ...fraction }
          : { type: 'fraction-input', ...fraction };
      return !evaluate(exercise, response).correct;
    })
    .map(fractionText);
}

function orderFaults(numbers: readonly number[]): string[] {
  const ordered = numbers.every((number, index) => index === 0 || number > numbers[index - 1]!);
  return [
    ...(ordered ? ['numbers already in order'] : []),
    ...(new Set(numbers).size === numbers.length ? [] : ['repeated numbers']),
  ];
}

function wordingFaults(exercise: Exercise): string[] {
  const { prompt, description = '' } = exercise;
  if (prompt === 'Preparando pregunta') return ['has no question in the table of its grade in core/editorial'];
  const options = exercise.type === 'multiple-choice' ? exercise.options.map(optionText) : [];
  return [
    ...(/^[¿\p{Lu}][^¿?]*((((?<=, )¿\p{Ll}|(?<!, )¿\p{Lu})[^¿?]*)?\?( \p{Lu}[^¿?]*\.)?|\.)$/u.test(prompt)
      ? []
      : [`no whole sentence "${prompt}"`]),
    ...[prompt, description, ...options].flatMap((text) => [
      // A set of numbers stands in braces too.
      ...(/\{[A-Za-z]|undefined|null|NaN/.test(text) ? [`unfilled wording "${text}"`] : []),
      // A sign between two numbers may stand wide.
      ...(/[\p{L}\d]\s\s+[\p{L}\d]|^\s|\s$/u.test(text) ? [`stray space in "${text}"`] : []),
      ...(/(?<![\d,]|\d\s)1 (?!más|menos|tres|seis|dos)\p{L}{2,}s(?!\p{L})/u.test(text)
        ? [`plural of one in "${text}"`]
        : []),
    ]),
  ];
}

/** A session finishes the exercise again with a shuffle of its own: nothing else may change. */
function sessionFaults(exercise: Exercise): string[] {
  const again = finalizeGeneratedExercise(exercise, { seed: 7, key: 'session' });
  const seen = ({ id, prompt, description }: Exercise) => [id, prompt, description].join();
  return [
    ...(seen(again) === seen(exercise) ? [] : ['changes when a session takes it']),
    ...(exerciseRepetitionKey(again) === exerciseRepetitionKey(exercise) ? [] : ['is another question in a session']),
  ];
}

/** Two of them may be wrong by the same amount: "4 · 3" and "3 · 4" for 3 groups of 3. */
function isCalculation(text: string): boolean {
  return / [+−·:] /.test(text);
}

/** Plays on until the question with these recorded values comes. Tells what it shows: the right option, then the others. */
export function questionNamed<Group extends string>(
  practice: Practice<Group>,
  group: Group,
  model: string,
  recorded: string,
): { shown: string | undefined; options: string[] } {
  const random = seededRandom(recorded);
  const ending = `_${model}/${encodeURIComponent(recorded)}`;
  for (let round = 0; round < 2000; round += 1) {
    const exercise = practice(group, 24, random).find(({ id }) => id.endsWith(ending));
    if (exercise) return { shown: exercise.description, options: optionsAsMade(exercise) };
  }
  throw new Error(`${model} never asks ${recorded}`);
}

/** Unshuffled: the right option of most models, then the typical mistakes in the order of their weight. */
export function optionsAsMade(exercise: Exercise | undefined): string[] {
  const options = exercise?.type === 'multiple-choice' ? exercise.options : [];
  return [...options].sort((a, b) => a.id.localeCompare(b.id)).map(optionText);
}

function rightText({ options, correctOptionId }: MultipleChoiceExercise): string {
  return options
    .filter(({ id }) => id === correctOptionId)
    .map(optionText)
    .join();
}

/** For questions whose options are the numbers or quantities to compare. */
export function isLargest(option: string, { options }: MultipleChoiceExercise): boolean {
  return options.every(({ text = '' }) => (worth(text) ?? Number.NaN) <= (worth(option) ?? Number.NaN));
}

/** "34 + □ = 59" with the option in the box, or "34 + 25" equal to the option. */
function solvesShown(option: string, { description = '' }: MultipleChoiceExercise): boolean {
  const [left = '', right = ''] = description.includes('□')
    ? description.replace('□', option).split(' = ')
    : [description, option];
  const [exact, other] = [exactValue(left), exactValue(right)];
  if (exact && other) return same(exact, other);
  const value = worth(left);
  return value !== undefined && value === worth(right);
}

/** "91 □ 19", "91 __ 19", "2³ □ 3²" or "0,5 □ 0,45" with one of the signs. */
export function comparesShown(sign: string, { description = '' }: MultipleChoiceExercise): boolean {
  const [first, second] = description.split(/□|__/).map(exactValue);
  if (!first || !second) throw new Error(`Nothing to compare in ${description}`);
  const order = compared(first, second);
  return { '<': order < 0, '>': order > 0, '=': order === 0 }[sign] === true;
}

/** "12; 22; 32; □" with the option in the box keeps one distance. */
export function continuesSequence(option: string, { description = '' }: MultipleChoiceExercise): boolean {
  const terms = description
    .replace('□', option)
    .split('; ')
    .map((term) => worth(term) ?? 0);
  const steps = terms.slice(1).map((term, index) => term - (terms[index] ?? 0));
  return new Set(steps).size === 1;
}

/** "Antes: 11" and, below it, "Después: 13" for 12. */
export function namesNeighbors(option: string, { description = '' }: MultipleChoiceExercise): boolean {
  const [before, after] = linesOf(option);
  return before === Number(worth(description)) - 1 && after === Number(worth(description)) + 1;
}

/** The numbers of an option of two lines. */
export function linesOf(option: string): (number | undefined)[] {
  return option.split('\n').map((line) => worth(line.split(': ')[1] ?? ''));
}

/** The numbers of a text in reading order, thousands grouped or not. */
export function numbersIn(text: string): number[] {
  return (text.match(/\d{1,3}(?:[ \u00a0]\d{3})+(?!\d)|\d+/g) ?? []).map((number) => Number(number.replace(/\D/g, '')));
}

const UNITS: Readonly<Record<string, number>> = Object.fromEntries(
  'mm 1, cm 10, dm 100, m 1000, km 1000000, g 1, kg 1000, t 1000000, ¢ 1, unidad 1, unidades 1, decena 10, decenas 10, centena 100, centenas 100, millar 1000, millares 1000'
    .split(', ')
    .map((unit) => unit.split(' '))
    .map(([name, size]) => [name, Number(size)]),
);

/** What a number, a quantity with units or a calculation is worth; nothing for other texts. */
export function worth(text: string): number | undefined {
  const plain = text
    .replace(/(?<=\d)[ \u00a0](?=\d{3}(?!\d))/g, '')
    .replace(/\$(\d+) y (\d+) ¢/, (_, pesos, cents) => `${100 * Number(pesos) + Number(cents)} ¢`);
  if (!/^\d/.test(plain)) return undefined;
  const value = plain
    .split(/ (?=[+−] )/)
    .map((term) => (term.startsWith('− ') ? -product(term.slice(2)) : product(term.replace('+ ', ''))))
    .reduce((sum, term) => sum + term, 0);
  return Number.isNaN(value) ? undefined : value;
}

function product(text: string): number {
  const [first = '', ...rest] = text.split(/ (?=[·:] )/);
  return rest.reduce(
    (value, factor) => (factor.startsWith('·') ? value * quantity(factor.slice(2)) : value / quantity(factor.slice(2))),
    quantity(first),
  );
}

/** "3 m 5 cm" in the smallest unit of its kind. */
function quantity(text: string): number {
  if (/^\d+$/.test(text)) return Number(text);
  const parts = [...text.matchAll(/(\d+) (\S+)(?: |$)/g)];
  const read = parts.map(([part]) => part).join('').length === text.length && parts.length > 0;
  return read
    ? parts.reduce((sum, [, count, unit]) => sum + Number(count) * (UNITS[unit ?? ''] ?? Number.NaN), 0)
    : Number.NaN;
}
