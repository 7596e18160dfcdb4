/**
 * Gives an exercise the Spanish question, the difficulty level and the practice mark that the editors set for its case.
 * A model that has a configuration must resolve to exactly one case; anything else is an error that names the model.
 * Errors call the configuration "Excel": the editors first wrote its tables there.
 */
import { decimalPlaceNames, roundingPrecisionNames } from '../numbers/decimal-names';
import { formatDecimal } from '../numbers/exact-decimal';
import { fractionText } from '../numbers/fraction-math';
import {
  formatNumber,
  formatNumberClasses,
  formatNumberComposition,
  numberToSpanishWords,
} from '../numbers/number-format';
import type { Exercise, ExerciseParams } from '../record/exercise';
import { exerciseModelId, modelAnswerPolicies } from '../record/exercise-model';
import {
  conditionMatches,
  descriptionExponent,
  descriptionNumbers,
  isGeneralCondition,
  numericParams,
} from './editorial-conditions';
import type {
  EditorialCase,
  EditorialKeyKind,
  EditorialQuestion,
  EditorialStamp,
  GradeExerciseConfig,
} from './editorial-types';
import { grade2ExerciseConfig } from './grade-2-exercise-config';
import { grade3ExerciseConfig } from './grade-3-exercise-config';
import { grade4ExerciseConfig } from './grade-4-exercise-config';
import { grade5ExerciseConfig } from './grade-5-exercise-config';
import { grade6ExerciseConfig } from './grade-6-exercise-config';

/** The built-in configurations, in the order of the grades. */
export const gradeExerciseConfigs: readonly GradeExerciseConfig[] = [
  whenAsked(2, () => grade2ExerciseConfig),
  whenAsked(3, () => grade3ExerciseConfig),
  whenAsked(4, () => grade4ExerciseConfig),
  whenAsked(5, () => grade5ExerciseConfig),
  whenAsked(6, () => grade6ExerciseConfig),
];

/** The wording of a grade is long: it is made when the first exercise of the grade comes. */
function whenAsked(grade: GradeExerciseConfig['grade'], config: () => GradeExerciseConfig): GradeExerciseConfig {
  // The grade can be read without making the wording, which lets configOf pass over other grades
  // cheaply. The object must stay the same one between calls, because modelEntries uses it as a
  // cache key.
  return {
    grade,
    get questions() {
      return config().questions;
    },
    get cases() {
      return config().cases;
    },
  };
}

/** Models that must never reach a learner without the editors' wording. */
export const editorialCoverageModels: ReadonlySet<string> = new Set([
  ...Object.keys(modelAnswerPolicies),
  'read_decimal_number_line',
  'place_decimals_number_line',
  'guided_decimal_number_line_location',
  'guided_decimal_number_line_comparison',
  'grade4_roman_validity',
  'grade4_roman_completion',
  'grade4_roman_comparison',
]);

/** Models whose case cannot be told without one parameter. */
const editorialRequiredParameters = new Map([
  ['grade5_add_subtract_story', 'initial'],
  ['grade5_power_of_ten', 'exponent'],
  ['grade5_natural_addition', 'regroupedOrders'],
  ['grade5_natural_subtraction', 'borrowedOrders'],
  ['grade5_inequality_set', 'inclusive'],
]);

/** Its generator words this model itself, from a configuration of its own. */
const selfWordedModel = 'grade5_group_tens';

/** Stands in messages for a value that the exercise does not have. */
const ABSENT = 'ausente';

/**
 * Waiting is off by default, so an exercise whose case cannot be decided then throws.
 */
export interface EditorialOptions {
  /** Give the exercise back unchanged while its generator has not named its case yet. */
  readonly deferIfUnresolved?: boolean;
}

/** The same record when there is nothing to apply, otherwise a worded copy. */
export function applyEditorialConfig<Kind extends Exercise>(
  exercise: Kind,
  configs: readonly GradeExerciseConfig[] = gradeExerciseConfigs,
  { deferIfUnresolved = false }: EditorialOptions = {},
): Kind {
  const modelId = exerciseModelId(exercise);
  if (modelId === undefined || modelId === selfWordedModel) return exercise;
  // Comes before the case is chosen, so a missing or ambiguous configuration throws even when
  // waiting is allowed.
  const config = configOf(exercise, modelId, configs);
  if (!config) return exercise;
  const row = resolveCase(exercise, modelId, modelEntries(config, modelId).cases, deferIfUnresolved);
  // Without a row the same reference goes back, so a caller can tell by identity that nothing was
  // applied.
  return row ? wordedExercise(exercise, modelId, config, row) : exercise;
}

/**
 * Both lists keep the order of the configuration. They are shared by later calls, so callers only
 * read them.
 */
interface ModelEntries {
  readonly questions: EditorialQuestion[];
  readonly cases: EditorialCase[];
}

/** What each configuration says of each model, sorted out once. */
const entriesByModel = new WeakMap<GradeExerciseConfig, ReadonlyMap<string, ModelEntries>>();

function modelEntries(config: GradeExerciseConfig, modelId: string): ModelEntries {
  let models = entriesByModel.get(config);
  if (!models) {
    const sorted = new Map<string, ModelEntries>();
    // The entry is made at the first mention from either list, so a model with cases but no
    // questions is kept too.
    const entriesOf = (id: string) => {
      const entries = sorted.get(id) ?? { questions: [], cases: [] };
      sorted.set(id, entries);
      return entries;
    };
    for (const question of config.questions) entriesOf(question.modelId).questions.push(question);
    for (const row of config.cases) entriesOf(row.modelId).cases.push(row);
    models = sorted;
    // A configuration is sorted whole at its first use. Rows added to it afterwards are not seen.
    entriesByModel.set(config, models);
  }
  return models.get(modelId) ?? { questions: [], cases: [] };
}

/** The configuration of the grade that the id names, or the only one that knows the model. */
function configOf(
  exercise: Exercise,
  modelId: string,
  configs: readonly GradeExerciseConfig[],
): GradeExerciseConfig | undefined {
  // Questions decide, not cases. A model with questions and no cases passes here and gets its own
  // error in resolveCase.
  const holds = (config: GradeExerciseConfig) => modelEntries(config, modelId).questions.length > 0;
  // The digit must be followed by "-" or "/", so "math-3/x" names grade 3 while "math-25-x" names
  // none.
  const grade = exercise.id.match(/^math-([2-6])[-/]/)?.[1];
  const ofItsGrade = configs.find((config) => String(config.grade) === grade && holds(config));
  if (ofItsGrade) return ofItsGrade;
  const holders = configs.filter(holds);
  // The only holder is accepted just for an id without a grade. An id that names another grade
  // goes on, so that it does not get wording meant for different learners.
  if (grade === undefined && holders.length === 1) return holders[0];
  if (holders.length > 1) {
    throw new Error(`${modelId}: hay configuraciones de varios grados y el ejercicio no identifica su grado`);
  }
  // For the models that need the editors' wording, silence would let the generator's own text
  // through; for others, having no configuration is normal.
  if (editorialCoverageModels.has(modelId)) {
    throw new Error(`${modelId}: no hay cobertura editorial en el Excel de su grado`);
  }
  return undefined;
}

// Choosing the case

function hasKeyKind(row: EditorialCase, ...kinds: EditorialKeyKind[]): boolean {
  return kinds.includes(row.tipoClave);
}

/** The one authorised case of the exercise; undefined when the decision waits for the generator. */
function resolveCase(
  exercise: Exercise,
  modelId: string,
  rows: readonly EditorialCase[],
  deferIfUnresolved: boolean,
): EditorialCase | undefined {
  const params = numericParams(exercise);

  // Looks at all the rows of the model, before the case id narrows them, and at the original text,
  // where the key still has its capital.
  const needsCoverage = rows.some((row) => /(?:^|;)\s*coverageCategory\s*=/.test(row.condicion));
  // Must come before the choice by case id: a single row of kind "caseId" is returned without
  // reading its condition, so the wait would never happen.
  if (deferIfUnresolved && needsCoverage && params.coverageCategory === undefined) return undefined;

  const required = editorialRequiredParameters.get(modelId);
  if (required !== undefined && params[required] === undefined) {
    // A model that needs the editors' wording does not wait for this parameter; it throws at once.
    if (deferIfUnresolved && !editorialCoverageModels.has(modelId)) return undefined;
    throw new Error(`${modelId}: faltan parámetros necesarios para resolver la dificultad editorial`);
  }
  if (rows.length === 0) throw new Error(`${modelId}: Excel no autoriza dificultades para este modelo`);

  // Rows keyed by a case id must name the one of the exercise, compared as text. Rows of the other
  // kinds stay candidates whatever the case id is.
  const candidates = rows.filter(
    (row) =>
      !hasKeyKind(row, 'caseId', 'caseId + condición') || (row.caseId && row.caseId === String(params.caseId ?? '')),
  );
  const [first] = candidates;
  if (!first) {
    // Only a case id that is still missing is worth waiting for. One that is present but matches
    // no row would not be cured by a later pass.
    if (deferIfUnresolved && params.caseId === undefined) return undefined;
    throw new Error(`${modelId}: variante ${params.caseId ?? ABSENT} no autorizada en Excel`);
  }
  // For these two kinds the key itself identifies the row, so the condition is not evaluated when
  // there is only one candidate.
  if (candidates.length === 1 && hasKeyKind(first, 'caseId', 'Modelo sin caseId')) return first;

  const verdicts = candidates.map((row) => ({ row, matches: conditionMatches(exercise, row) }));
  const matched = verdicts.filter(({ matches }) => matches === true).map(({ row }) => row);
  // A general condition holds for every exercise of the model, so it would tie with each specific
  // one. General rows are used only when no specific row matches.
  const specific = matched.filter((row) => !isGeneralCondition(row.condicion));
  const [chosen, ...rivals] = specific.length > 0 ? specific : matched;
  // Two matches of the same rank are not settled by their order; they fall through to the error.
  if (chosen && rivals.length === 0) return chosen;

  // Each candidate must be undecided. A single false verdict means that the exercise did tell
  // something, and then neither the fallback nor the wait applies.
  const undecided = verdicts.every(({ matches }) => matches === undefined);
  if (undecided && candidates.length === 1 && hasKeyKind(first, 'Condición editorial sin caseId')) return first;
  if (undecided && deferIfUnresolved) return undefined;
  // Shows the verdict beside each condition, as in "size=big [false]", with "ausente" for an
  // undecided one.
  const results = verdicts.map(({ row, matches }) => `${row.condicion} [${matches ?? ABSENT}]`).join(' | ');
  throw new Error(
    `${modelId}: Excel no permite resolver una única fila por modelId, caseId, tipoClave y condición (${results}; parámetros ${JSON.stringify(params)})`,
  );
}

// Wording

function wordedExercise<Kind extends Exercise>(
  exercise: Kind,
  modelId: string,
  config: GradeExerciseConfig,
  row: EditorialCase,
): Kind {
  // Searches only the questions of this model, so a row that points to a question of another model
  // fails here.
  const question = modelEntries(config, modelId).questions.find(({ questionId }) => questionId === row.questionId);
  if (!question) {
    throw new Error(`${modelId}: la pregunta ${row.questionId} falta o referencia otro modelo`);
  }
  // Read before the prompt is replaced, because the exercise data may come from the text after its
  // last question mark.
  const variables = templateVariables(exercise);
  // Words for one case replace the template but not the question id, so the stamp stays the same
  // for all the cases of a question.
  const template = question.preguntaByCase?.[row.caseId ?? ''] ?? question.pregunta;
  const prompt = fillTemplate(template, variables, modelId);
  const context = question.contexto === undefined ? undefined : fillTemplate(question.contexto, variables, modelId);
  // A null level leaves the key out. Spreading the stamp then keeps a difficulty level that the
  // exercise already has.
  const stamp: EditorialStamp = {
    questionId: row.questionId,
    tipoClave: row.tipoClave,
    condicion: row.condicion,
    ...(row.level === null ? {} : { difficultyLevel: row.level }),
  };
  // The generation and its parameters are copied as well, so the stamp does not reach the record
  // that was passed in. It is spread last and so replaces the stamp of an earlier pass. An
  // exercise without a generation gets no stamp.
  const worded: Kind = {
    ...exercise,
    prompt,
    ...(context === undefined ? {} : { description: context }),
    ...(exercise.generation && {
      generation: { ...exercise.generation, params: { ...exercise.generation.params, ...stamp } },
    }),
  };
  // The copy may carry the mark of an earlier wording, so a question that allows practice has to
  // remove it.
  if (question.practiceEnabled === false) worded.practiceEnabled = false;
  else delete worded.practiceEnabled;
  return worded;
}

function fillTemplate(template: string, variables: ExerciseParams, modelId: string): string {
  const filled = template.replace(/\{([A-Za-z_][A-Za-z0-9_]*)\}/g, (_, name: string) => {
    // Only own properties count; otherwise "{toString}" would be filled with an inherited
    // function.
    const value = Object.hasOwn(variables, name) ? variables[name] : undefined;
    if (value === undefined) throw new Error(`${modelId}: no hay valor para la variable editorial {${name}}`);
    return String(value);
  });
  // Catches what the pattern above did not take for a slot, such as "{ a }". Braces that come in
  // with a value are refused too.
  if (/[{}]/.test(filled)) throw new Error(`${modelId}: plantilla editorial con llaves sin resolver`);
  return filled;
}

/** Parameters that questions show with their thousands grouped. */
const groupedParameters = [
  'initial',
  'arrived',
  'left',
  'price',
  'paid',
  'quantity',
  'totalLength',
  'pieceLength',
  'numerator',
  'denominator',
  'part',
  'total',
  'factor',
  'leftDenominator',
  'rightDenominator',
  'value',
  'symbol',
  'numeral',
  'correctNumeral',
  'missingFragment',
];

/** Units that exercises record by their sign, and questions write out. */
const unitNames: Readonly<Record<string, string>> = {
  mm: 'milímetros',
  cm: 'centímetros',
  m: 'metros',
  g: 'gramos',
  kg: 'kilogramos',
};

/** What the slots of a question may name. A later line overrides an earlier one. */
export function templateVariables(exercise: Exercise): ExerciseParams {
  const params = numericParams(exercise);
  // A copy, so that the lines below can override values without touching the parameters of the
  // exercise.
  const variables: Record<string, string | number | boolean> = { ...params };
  // An undefined value is skipped, so what an earlier line set remains.
  const set = (name: string, value: string | undefined) => {
    if (value !== undefined) variables[name] = value;
  };

  // Digits stay text, which keeps each digit of a number too long for a safe integer.
  const digits = digitsOf(exercise, params);
  if (digits) variables.digits = digits;
  if (digits || typeof params.number === 'number') variables.number = formatNumber(digits || Number(params.number));

  if (exercise.description) {
    // The description is a provisional value for all six names. When digits are known, the end of
    // this method replaces composition, numberInWords and classes.
    for (const name of ['exerciseData', 'composition', 'pattern', 'classes', 'numberInWords', 'numbers']) {
      variables[name] = exercise.description;
    }
  }
  const [firstNumber, secondNumber] = descriptionNumbers(exercise);
  set('firstNumber', firstNumber && formatNumber(firstNumber));
  set('secondNumber', secondNumber && formatNumber(secondNumber));
  // A numeric exponent parameter is kept; anything else gives way to the power written in the
  // description, if there is one.
  if (typeof params.exponent !== 'number') set('exponent', descriptionExponent(exercise));
  // This list is indexed by the number of places itself, so 2 gives "dos lugares decimales".
  if (typeof params.places === 'number') set('placesName', roundingPrecisionNames[params.places]);
  // Places are counted from 1 here, so 1 takes the first name, "las décimas". A number outside the
  // list finds no name and sets nothing.
  if (typeof params.place === 'number') set('placeName', decimalPlaceNames[params.place - 1]);
  // A unit without a written-out name is shown by its own sign.
  if (typeof params.target === 'string') set('targetName', unitNames[params.target] ?? params.target);
  for (const name of groupedParameters) {
    const value = params[name];
    if (typeof value === 'number' || typeof value === 'string') variables[name] = formatNumber(value);
  }
  // Only when neither a parameter nor the description gave the data. "¿Cuánto es? 3 + 4 " yields
  // "3 + 4"; when nothing follows the mark, the slot stays without a value and a template that
  // names it fails.
  if (!variables.exerciseData && exercise.prompt.includes('?')) {
    set('exerciseData', exercise.prompt.slice(exercise.prompt.lastIndexOf('?') + 1).trim() || undefined);
  }

  if (exercise.type === 'multiple-choice' && exercise.math?.kind === 'fraction') {
    const { fraction } = exercise.math;
    variables.fraction = fractionText(fraction);
    // Comes after the grouped parameters, so the fraction that the learner sees wins over
    // parameters of the same name.
    variables.numerator = formatNumber(fraction.numerator);
    variables.denominator = formatNumber(fraction.denominator);
  }
  if (exercise.type === 'multiple-choice' && exercise.math?.kind === 'fraction-operation') {
    const { left, operation, right } = exercise.math;
    // Replaces the description as exercise data, since the notation is what the exercise shows.
    variables.exerciseData = `${fractionText(left)} ${operation === 'add' ? '+' : '−'} ${fractionText(right)}`;
  }
  if (exercise.decimalDivisionPresentation) {
    variables.dividend = formatDecimal(exercise.decimalDivisionPresentation.dividend);
    variables.divisor = formatDecimal(exercise.decimalDivisionPresentation.divisor);
  }
  if (exercise.roundingPresentation) {
    variables.source = formatDecimal(exercise.roundingPresentation.source);
    variables.rounded = formatDecimal(exercise.roundingPresentation.rounded);
  }
  // Kept last, because these three names may already hold the description.
  if (digits) {
    variables.composition = formatNumberComposition(digits);
    variables.numberInWords = numberToSpanishWords(digits);
    variables.classes = formatNumberClasses(digits, numberClassOf(params.caseId));
  }
  return variables;
}

function digitsOf(exercise: Exercise, params: ExerciseParams): string | undefined {
  // Digits in the parameters go before those of the presentation, which only multiple-choice
  // exercises are asked for.
  if (typeof params.digits === 'string') return params.digits;
  return exercise.type === 'multiple-choice' ? exercise.numberPresentation?.digits : undefined;
}

/** The class of digits that a case asks about. */
function numberClassOf(caseId: string | number | boolean | undefined) {
  // The order matters: an id that begins with "thousands-of-millions" also begins with
  // "thousands", so the longer name must be tried first.
  const classes = ['billions', 'thousands-of-millions', 'millions', 'thousands', 'units'] as const;
  return classes.find((numberClass) => typeof caseId === 'string' && caseId.startsWith(numberClass));
}
