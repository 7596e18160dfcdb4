/*
 * Checks how an exercise is matched to an editorial case, how its question is filled in, and which
 * values a question may name. Small builders make an exercise, a case row and a configuration with
 * one question; levelOf then reduces a whole pass to a difficulty level, the word "unchanged" or a
 * thrown error. The check of question ids and the test of grade3_as_to_larger read the built-in
 * configurations, while the others bring their own or need none. The last group calls
 * templateVariables directly, without choosing a case.
 */
import { describe, expect, test } from 'vitest';
import type { ExerciseParams, MultipleChoiceExercise } from '../record/exercise';
import { applyEditorialConfig, gradeExerciseConfigs, templateVariables } from './editorial-config';
import type { EditorialCase, GradeExerciseConfig } from './editorial-types';

/**
 * The given fields are spread last, so a test can replace any default. The default id names grade
 * 2, which is also the default grade of the configurations built below.
 */
function exerciseOf(
  modelId: string,
  params: ExerciseParams,
  fields: Partial<MultipleChoiceExercise> = {},
): MultipleChoiceExercise {
  return {
    id: 'math-2-numeros/calculo',
    type: 'multiple-choice',
    prompt: 'Preparando pregunta',
    options: [
      { id: 'option-0', text: '1' },
      { id: 'option-1', text: '2' },
    ],
    correctOptionId: 'option-0',
    feedback: { correct: '¡Bien!', incorrect: 'Revisa.' },
    skills: ['math.test'],
    generation: { generatorId: modelId, modelId, params },
    ...fields,
  };
}

test('question ids are unique, and every question is asked by a case', () => {
  const questions = gradeExerciseConfigs.flatMap((config) => config.questions.map((question) => question.questionId));
  const asked = gradeExerciseConfigs.flatMap((config) => config.cases.map((row) => row.questionId));
  // A set drops duplicates, so equal sizes mean that no id occurs twice, even across grades.
  expect(new Set(questions).size).toBe(questions.length);
  // Equality works both ways: no question is left without a case, and no case asks for an unknown
  // question.
  expect(new Set(asked)).toEqual(new Set(questions));
});

describe('choosing the case', () => {
  const model = 'test_model';
  // Written with a capital and an accent, so it is recognised only if the text is normalised.
  const general = 'Variaciones numéricas dentro del mismo razonamiento';
  // The default case id looks at the kind that the test passes, not at the default kind below it.
  // A row built without a kind therefore has a null case id unless the test names one.
  const row = (fields: Partial<EditorialCase>): EditorialCase => ({
    questionId: 'q',
    modelId: model,
    caseId: fields.tipoClave?.startsWith('caseId') ? 'one' : null,
    tipoClave: 'caseId',
    condicion: '',
    conditions: '',
    level: 1,
    ...fields,
  });
  const config = (cases: EditorialCase[], pregunta = '¿Cuánto es?', grade: 2 | 3 = 2): GradeExerciseConfig => ({
    grade,
    questions: [{ questionId: 'q', modelId: model, pregunta }],
    cases,
  });
  const levelOf = (cases: EditorialCase[], params: ExerciseParams, deferIfUnresolved = false) => {
    const exercise = exerciseOf(model, params);
    const worded = applyEditorialConfig(exercise, [config(cases)], { deferIfUnresolved });
    // Compares identity, not content: a pass that has nothing to apply must give back the very
    // same record.
    return worded === exercise ? 'unchanged' : worded.generation?.params.difficultyLevel;
  };

  test('an exercise gets the question of its case and remembers the case; a second pass changes nothing', () => {
    const configs = [config([row({ caseId: 'one', condicion: 'Sumar.', level: 2 })], '¿Cuánto es {a} y 1 más?')];
    const worded = applyEditorialConfig(exerciseOf(model, { caseId: 'one', a: 12 }), configs);
    expect(worded.prompt).toBe('¿Cuánto es 12 y 1 más?');
    expect(worded.generation?.params).toEqual({
      caseId: 'one',
      a: 12,
      questionId: 'q',
      tipoClave: 'caseId',
      condicion: 'Sumar.',
      difficultyLevel: 2,
    });
    // The stamp left by the first pass must not disturb the choice of the case, and is written
    // again with the same values.
    expect(applyEditorialConfig(worded, configs)).toEqual(worded);
  });

  test('a case with words of its own keeps the id by which phones know its question', () => {
    const worded = (caseId: string) => {
      // No configurations are passed, so the built-in ones apply, and the id "math-3/x" selects
      // grade 3.
      const { prompt, generation } = applyEditorialConfig(
        exerciseOf('grade3_as_to_larger', { caseId }, { id: 'math-3/x' }),
      );
      return [prompt, generation?.params.questionId];
    };
    const id = 'q.g3.grade3_as_to_larger.main';
    expect(worded('g-kg')).toEqual(['Convierte a la unidad mayor. ¿Qué número falta?', id]);
    expect(worded('g-kg-split')).toEqual(['Completa la igualdad. ¿Qué número falta?', id]);
  });

  // Waiting is for a missing case id only. The unknown id "three" is an error even when waiting is
  // allowed, and a missing id is an error when it is not.
  test('a case waits for its generator only while no case is named', () => {
    const cases = [row({ caseId: 'one' }), row({ caseId: 'two', level: 2 })];
    expect(levelOf(cases, {}, true)).toBe('unchanged');
    expect(levelOf(cases, { caseId: 'two' }, true)).toBe(2);
    expect(() => levelOf(cases, { caseId: 'three' }, true)).toThrow(
      'test_model: variante three no autorizada en Excel',
    );
    expect(() => levelOf(cases, {})).toThrow('test_model: variante ausente no autorizada en Excel');
  });

  // The condition is false for each row, since size is "small". The first two kinds are taken
  // without asking the condition when they stand alone; the other three need it to hold.
  test.each([
    ['caseId', 1],
    ['Modelo sin caseId', 1],
    ['caseId + condición', 'error'],
    ['Regla de modelo sin caseId', 'error'],
    ['Condición editorial sin caseId', 'error'],
  ] as const)('a single row of kind "%s" whose condition fails gives %s', (tipoClave, expected) => {
    const resolve = () => levelOf([row({ tipoClave, condicion: 'size=big' })], { caseId: 'one', size: 'small' });
    if (expected === 'error') expect(resolve).toThrow('size=big [false]; parámetros {"caseId":"one","size":"small"}');
    else expect(resolve()).toBe(expected);
  });

  // Without a size parameter "size=big" is neither true nor false. One row of this kind is
  // accepted as it is, but two of them leave nothing to choose by.
  test('an undecided condition is taken only from a single editorial condition, and defers otherwise', () => {
    const undecided = { tipoClave: 'Condición editorial sin caseId', condicion: 'size=big' } as const;
    expect(levelOf([row(undecided)], {})).toBe(1);
    expect(levelOf([row(undecided), row(undecided)], {}, true)).toBe('unchanged');
    expect(() => levelOf([row(undecided), row(undecided)], {})).toThrow('size=big [ausente] | size=big [ausente]');
  });

  test('a specific condition wins over a general one, and two specific ones are an error', () => {
    const cases = [
      row({ tipoClave: 'Modelo sin caseId', condicion: general, level: 1 }),
      row({ tipoClave: 'Condición editorial sin caseId', condicion: '1 orden con reagrupación', level: 2 }),
    ];
    // With one regrouped order both rows match and the specific one wins. With none only the
    // general row is left.
    expect(levelOf(cases, { regroupedOrders: 1 })).toBe(2);
    expect(levelOf(cases, { regroupedOrders: 0 })).toBe(1);
    expect(() => levelOf([...cases, cases[1]!], { regroupedOrders: 1 })).toThrow('única fila');
  });

  // The case id alone would select the row, so this shows that the wait for the category comes
  // before the choice by id.
  test('a coverage category that is not known yet defers, whatever the case', () => {
    const cases = [row({ caseId: 'one', condicion: 'size=big; coverageCategory = proper' })];
    expect(levelOf(cases, { caseId: 'one' }, true)).toBe('unchanged');
    expect(levelOf(cases, { caseId: 'one' })).toBe(1);
  });

  test('the grade comes from the id, or from the only configuration that knows the model', () => {
    const grades = [config([row({ caseId: 'one' })]), config([row({ caseId: 'one', level: 3 })], '¿Qué es?', 3)];
    const exercise = (id: string) => exerciseOf(model, { caseId: 'one' }, { id });
    expect(applyEditorialConfig(exercise('math-3/x'), grades).generation?.params.difficultyLevel).toBe(3);
    // Neither 7 nor 25 is read as a grade, and grade 4 has no configuration here. With two holders
    // of the model, each of these ids is ambiguous.
    for (const id of ['math-7-x', 'math-25-x', 'math-4-x']) {
      expect(() => applyEditorialConfig(exercise(id), grades)).toThrow('hay configuraciones de varios grados');
    }
    expect(applyEditorialConfig(exercise('otro'), grades.slice(1)).prompt).toBe('¿Qué es?');
    // An id that names grade 4 must not borrow the wording of grade 3, even though that is the
    // only configuration with the model.
    const elsewhere = exercise('math-4-x');
    expect(applyEditorialConfig(elsewhere, grades.slice(1))).toBe(elsewhere);
  });

  // The configuration is looked up before any decision to wait, so the option cannot hide a
  // missing one.
  test('a model that needs wording fails without it, even while others wait', () => {
    const exercise = exerciseOf('simplify_fraction', {});
    expect(() => applyEditorialConfig(exercise, [], { deferIfUnresolved: true })).toThrow(
      'simplify_fraction: no hay cobertura editorial en el Excel de su grado',
    );
  });

  // The second template names a property that each object inherits, which must not count as a
  // value. The third has spaces inside the braces, so it is not a slot and its braces remain.
  test.each([
    ['{a} y {nombre}', 'no hay valor para la variable editorial {nombre}'],
    ['{toString}', 'no hay valor para la variable editorial {toString}'],
    ['{ a }', 'plantilla editorial con llaves sin resolver'],
  ])('the template "%s" is refused', (pregunta, message) => {
    const exercise = exerciseOf(model, { caseId: 'one', a: 12 });
    expect(() => applyEditorialConfig(exercise, [config([row({ caseId: 'one' })], pregunta)])).toThrow(message);
  });

  test('a question can replace the description and keep an exercise out of practice', () => {
    const plain = config([row({ caseId: 'one', level: null })]);
    const closed: GradeExerciseConfig = {
      ...plain,
      questions: [{ ...plain.questions[0]!, contexto: 'Son {a}.', practiceEnabled: false }],
    };
    const exercise = exerciseOf(model, { caseId: 'one', a: 1234, difficultyLevel: 2 }, { description: 'Antes' });
    const worded = applyEditorialConfig(exercise, [closed]);
    expect(worded).toMatchObject({ description: 'Son 1234.', practiceEnabled: false });
    // The row has no level, so the level that the exercise already had stays.
    expect(worded.generation?.params.difficultyLevel).toBe(2);

    // The plain question has no mark and no context: the mark of the earlier pass is removed,
    // while the description it wrote remains.
    const reopened = applyEditorialConfig(worded, [plain]);
    expect(reopened).not.toHaveProperty('practiceEnabled');
    expect(reopened.description).toBe('Son 1234.');
    // Wording works on a copy, so the first record keeps its description through both passes.
    expect(exercise.description).toBe('Antes');
  });
});

describe('what a question may name', () => {
  test('numbers with digits are grouped, composed and read', () => {
    const exercise = exerciseOf(
      'm',
      { caseId: 'thousands-empty' },
      {
        description: '1 234 y 98',
        numberPresentation: { digits: '2005', highlightedIndexes: [] },
      },
    );
    // The description first fills composition, classes and words, and the digits then replace
    // those three. The pattern keeps the description. The case id begins with "thousands", so that
    // class is in brackets.
    expect(templateVariables(exercise)).toMatchObject({
      number: '2 005',
      classes: '[2] | 005',
      composition: '2 millares + 5 unidades',
      numberInWords: 'dos mil cinco',
      pattern: '1 234 y 98',
      firstNumber: '1 234',
      secondNumber: '98',
    });
  });

  test('parameters, notation and presentations override one another in order', () => {
    const exercise = exerciseOf(
      'm',
      { total: 12000, price: '16,80', numerator: 9, places: 2, place: 1, left: 'XIV' },
      {
        prompt: '¿Cuánto es? 3 + 4 ',
        math: { kind: 'fraction', fraction: { numerator: 3, denominator: 1000 } },
        roundingPresentation: {
          source: { coefficient: 250, scale: 2 },
          rounded: { coefficient: 3, scale: 0 },
          places: 0,
        },
      },
    );
    // The numerator 9 from the parameters gives way to the 3 of the notation. The scale of 2 keeps
    // the last zero in "2,50", and the exercise data is the trimmed text after the question mark.
    expect(templateVariables(exercise)).toMatchObject({
      total: '12 000',
      price: '16,80',
      left: 'XIV',
      numerator: '3',
      denominator: '1 000',
      fraction: '3/1000',
      placesName: 'dos lugares decimales',
      placeName: 'las décimas',
      exerciseData: '3 + 4',
      source: '2,50',
      rounded: '3',
    });
  });

  test('an operation and a power of ten come from what the exercise shows', () => {
    const operation = { left: { numerator: 1, denominator: 2 }, right: { numerator: 1, denominator: 3 } };
    const exercise = exerciseOf(
      'm',
      { exponent: 'x' },
      {
        description: '4 · 10¹²',
        math: { kind: 'fraction-operation', operation: 'subtract', ...operation },
      },
    );
    // The exponent "x" is not a number, so the one in the description replaces it. The operation
    // in turn replaces the description as exercise data.
    expect(templateVariables(exercise)).toMatchObject({ exerciseData: '1/2 − 1/3', exponent: '12' });
  });
});
