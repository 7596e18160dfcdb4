/**
 * A question for every kind of answer, option and drawing. The tables name all kinds: a new one does not compile before
 * it can be looked at here. Only the gallery of questions loads them.
 */
import type { DrawnField } from '@/exercise-ui/question/carried-drawings';
import type { ExactDecimal, FractionValue } from '@/exercises/core/numbers/values';
import type {
  Exercise,
  ExerciseOf,
  ExerciseType,
  MultipleChoiceExercise,
  OptionKind,
  OptionValue,
  Support,
} from '@/exercises/core/record/exercise';
import type { FractionMathPresentation, PartitionShape } from '@/exercises/core/record/presentations';

/**
 * The fields that questionSamples writes on each sample. Leaving them out of the tables' types
 * means that a table entry need not repeat them, and that its id follows from its place.
 */
type Own = 'id' | 'feedback' | 'skills';
/**
 * The conditional is there to spread over the union: Omit is applied to each kind of exercise by
 * itself. A plain Omit over the whole union would keep only the fields that all kinds share, and
 * the tables could no longer hold what is particular to one kind, such as numberBank or target.
 */
type Sample<Each = Exercise> = Each extends Exercise ? Omit<Each, Own> : never;
/**
 * What choose, several and noted build. The tables of options, notations and drawings all hold
 * this one shape, because a drawing is looked at here as something carried by a multiple-choice
 * question.
 */
type Choice = Sample<MultipleChoiceExercise>;
/**
 * The keys of the answers table. Multiple choice is left out because the options and drawings
 * tables consist of nothing else.
 */
type Answered = Exclude<ExerciseType, 'multiple-choice'>;

/**
 * Flattens the three tables into one list: answers, then options, then drawings, with the kinds
 * and their samples in the order in which they are written. The id tells where a sample stands, so
 * the second decimal input becomes samples/answers/decimal-input/1. The gallery recognises the
 * samples prefix and uses the id as the name of the case, which its text filter then searches.
 * Putting a sample before others of its kind therefore renames those after it; adding at the end
 * keeps the names.
 */
export function questionSamples(): Exercise[] {
  // The shorthand keys turn the names of the constants into the middle part of the ids, so
  // renaming a table renames its cases. The type argument on the inner call gives the three
  // tables, whose values differ in type, one common element type. The sample is spread before id,
  // feedback and skills, so these three come from here whatever the sample holds.
  return Object.entries({ answers, options, drawings }).flatMap(([table, kinds]) =>
    Object.entries<readonly Sample[]>(kinds).flatMap(([kind, samples]) =>
      samples.map((sample, index) => ({
        ...sample,
        id: `samples/${table}/${kind}/${index}`,
        feedback: { correct: '¡Muy bien!', incorrect: 'Vamos a verlo.' },
        skills: ['samples'],
      })),
    ),
  );
}

// Answers

const answers: { [Type in Answered]: readonly Sample<ExerciseOf<Type>>[] } = {
  'number-order': [{ type: 'number-order', prompt: 'Ordena de menor a mayor.', numbers: [4512, 4521, 4215] }],
  'decimal-input': [
    {
      type: 'decimal-input',
      prompt: '¿Cuánto es?',
      decimalDivisionPresentation: { dividend: decimal('7,5'), divisor: decimal('0,25') },
      expected: decimal('30'),
      answerPolicy: 'MATHEMATICALLY_EQUIVALENT',
    },
    {
      type: 'decimal-input',
      prompt: 'Escribe la fracción como decimal.',
      sourceFraction: fraction('7/100'),
      expected: decimal('0,07'),
      requiredScale: 2,
      answerPolicy: 'EXACT',
    },
  ],
  'fraction-input': [
    {
      type: 'fraction-input',
      prompt: '¿Qué fracción está coloreada?',
      visual: { kind: 'circle', totalParts: 4, highlightedPartIndexes: [0, 1, 2] },
      expected: fraction('3/4'),
      numberBank: [1, 2, 3, 4, 5, 7],
      support: 'high',
      hints: { numerator: 'Arriba: partes coloreadas.', denominator: 'Abajo: partes en total.' },
    },
    {
      type: 'fraction-input',
      prompt: 'Amplifica por 3.',
      math: { kind: 'fraction-transformation', source: fraction('2/3'), operation: 'multiply', factor: 3 },
      expected: fraction('6/9'),
      numberBank: [2, 3, 5, 6, 9, 12],
    },
    {
      type: 'fraction-input',
      prompt: 'Calcula y escribe el resultado.',
      math: { kind: 'fraction-operation', left: fraction('1/4'), operation: 'add', right: fraction('1/6') },
      expected: fraction('5/12'),
      numberBank: [2, 4, 5, 6, 10, 12],
    },
    {
      type: 'fraction-input',
      prompt: 'Escribe el decimal como fracción decimal.',
      decimalPresentation: decimal('0,35'),
      expected: fraction('35/100'),
      numberBank: [7, 10, 20, 35, 100, 1000],
      ...asked('decimal_to_decimal_fraction'),
    },
  ],
  'mixed-number-input': [
    {
      type: 'mixed-number-input',
      prompt: '¿Qué número mixto muestran las figuras?',
      visual: { shape: 'circle', wholeCount: 2, remainderNumerator: 1, denominator: 4 },
      expected: { whole: 2, numerator: 1, denominator: 4 },
      numberBank: [1, 2, 3, 4, 5, 9],
      support: 'high',
    },
    {
      type: 'mixed-number-input',
      prompt: 'Escribe la fracción como número mixto.',
      sourceFraction: fraction('11/4'),
      expected: { whole: 2, numerator: 3, denominator: 4 },
      numberBank: [1, 2, 3, 4, 7, 11],
    },
  ],
  'fraction-select': [
    coloured('3/8', { kind: 'circle', totalParts: 8 }, 'medium'),
    coloured('5/6', { kind: 'square', rows: 2, columns: 3 }, 'high'),
    coloured('2/5', { kind: 'rectangle', rows: 1, columns: 5 }, 'low'),
    coloured('7/12', { kind: 'set', totalItems: 12 }, 'high'),
  ],
  'equivalent-fraction-missing-value': [
    equivalent({ kind: 'circle', totalParts: 4 }, { kind: 'circle', totalParts: 8 }, asked('sample', 'circles')),
    equivalent(
      { kind: 'rectangle', rows: 1, columns: 4 },
      { kind: 'rectangle', rows: 1, columns: 8 },
      asked('sample', 'bars'),
    ),
    equivalent({ kind: 'square', rows: 2, columns: 2 }, { kind: 'square', rows: 2, columns: 4 }, { support: 'high' }),
    equivalent({ kind: 'circle', totalParts: 4 }, { kind: 'circle', totalParts: 8 }, { showVisuals: false }),
  ],
  'decimal-line-placement': [
    {
      type: 'decimal-line-placement',
      prompt: 'Ubica los números en el rayo numérico.',
      line: { start: 30, step: 1, scale: 2 },
      targets: [decimal('0,33'), decimal('0,37')],
      expected: [3, 7],
    },
  ],
};

// Options

const options: { [Kind in OptionKind]: readonly Choice[] } = {
  text: [
    choose('¿Cuánto es 35 + 27?', ['62', '52', '61', '8']),
    choose('¿Qué número es menor que 40 y mayor que 30?', ['treinta y cinco', 'cuarenta y tres', 'veintinueve']),
    choose('¿Qué expresión vale 25?', ['5²', '2⁵', '√25', '∛(27)']),
    choose('¿Cuáles son las fracciones ordenadas de menor a mayor?', ['1/4 < 2/5 < 3/4', '3/4 < 2/5 < 1/4']),
    choose('¿Qué hay que saber para contestar?', [
      'Cuántos lápices caben en cada una de las cajas',
      'De qué color son los lápices',
      'A qué hora abre la tienda',
    ]),
    choose('¿Cuáles son los números vecinos de 4 536?', ['4 535 · 4 537', '4 534 · 4 538', '4 526 · 4 546'], {
      description: '4 536',
      ...asked('grade4_neighbors'),
    }),
    several('¿Qué números son múltiplos de 4?', ['4', '8'], ['6', '10']),
  ],
  fraction: [
    choose('¿Qué fracción es igual a 1/2?', [fractionOption('3/6'), fractionOption('2/6'), fractionOption('1/3')]),
    several(
      '¿Qué fracciones son mayores que 1/2?',
      [fractionOption('3/4'), fractionOption('5/8')],
      [fractionOption('1/3')],
    ),
  ],
  mixedNumber: [
    choose('¿Qué número mixto es igual a 11/4?', [mixedOption(2, '3/4'), mixedOption(3, '1/4'), mixedOption(2, '1/4')]),
  ],
  decimal: [
    choose('¿Qué decimal es igual a 5/6?', [
      { decimal: { kind: 'periodic', integerPart: 0, nonRepeatingDigits: '8', repeatingDigits: '3' } },
      { decimal: { kind: 'periodic', integerPart: 0, nonRepeatingDigits: '', repeatingDigits: '83' } },
      { decimal: { kind: 'finite', value: decimal('0,83') } },
      { decimal: { kind: 'finite', value: decimal('0,56') } },
    ]),
  ],
  division: [
    choose('¿Qué división tiene el mismo cociente que 4,8 : 0,6?', [
      { division: { dividend: decimal('48'), divisor: decimal('6') } },
      { division: { dividend: decimal('48'), divisor: decimal('0,6') } },
      { division: { dividend: decimal('4,8'), divisor: decimal('6') } },
    ]),
  ],
};

// The notation of fractions

const yesOrNo = ['Sí', 'No'];

/**
 * One or more questions for each way of writing fractions, flattened into the math entry of the
 * drawings. That entry reads this constant while the module loads, so it has to stay above
 * drawings, just as yesOrNo has to stay above it; the helpers further down are function
 * declarations and can be called from anywhere. Derived values are written by hand and must agree
 * with the fractions: for 3/4 and 5/7 the cross products are 3 · 7 = 21 and 5 · 4 = 20, so the
 * right sign is the first one given, ">".
 */
const notations: { [Kind in FractionMathPresentation['kind']]: readonly Choice[] } = {
  fraction: [noted('¿Es una fracción propia?', yesOrNo, { kind: 'fraction', fraction: fraction('3/4') })],
  'mixed-number': [
    noted('¿A qué fracción es igual?', [fractionOption('11/4'), fractionOption('9/4'), fractionOption('6/4')], {
      kind: 'mixed-number',
      value: { whole: 2, numerator: 3, denominator: 4 },
    }),
  ],
  'fraction-expression': [
    noted('¿Cuánto es?', [fractionOption('6/4'), fractionOption('6/8'), fractionOption('5/4')], {
      kind: 'fraction-expression',
      left: 2,
      operator: '·',
      right: fraction('3/4'),
    }),
    noted('¿Cuánto es?', [fractionOption('33/16'), fractionOption('11/3'), fractionOption('9/16')], {
      kind: 'fraction-expression',
      left: { whole: 2, numerator: 3, denominator: 4 },
      operator: ':',
      right: { whole: 1, numerator: 1, denominator: 3 },
    }),
  ],
  'fraction-pair': [
    noted('¿Son equivalentes?', yesOrNo, { kind: 'fraction-pair', left: fraction('2/3'), right: fraction('4/6') }),
  ],
  'fraction-list': [
    noted('¿Cuál es la mayor?', [fractionOption('7/8'), fractionOption('3/8'), fractionOption('5/8')], {
      kind: 'fraction-list',
      fractions: [fraction('3/8'), fraction('7/8'), fraction('5/8')],
    }),
  ],
  'fraction-of-number': [
    noted('¿Cuánto es?', ['15', '5', '20', '12'], {
      kind: 'fraction-of-number',
      fraction: fraction('3/4'),
      number: 20,
    }),
  ],
  'fraction-of-missing': [
    noted('¿Qué número falta?', ['20', '15', '12', '45'], {
      kind: 'fraction-of-missing',
      fraction: fraction('3/4'),
      part: 15,
    }),
  ],
  'missing-numerator-equality': [
    noted('¿Qué numerador falta?', ['8', '2', '6', '10'], {
      kind: 'missing-numerator-equality',
      left: fraction('2/3'),
      denominator: 12,
    }),
  ],
  'missing-numerator-sum': [
    noted('¿Qué numerador falta?', ['4', '3', '10', '5'], {
      kind: 'missing-numerator-sum',
      left: fraction('3/8'),
      total: fraction('7/8'),
    }),
  ],
  'number-comparison': [
    noted('¿Qué signo va entre los números?', ['<', '=', '>'], { kind: 'number-comparison', left: 4, right: 7 }),
  ],
  'fraction-comparison': [
    noted('¿Qué signo va entre las fracciones?', ['>', '<', '='], {
      kind: 'fraction-comparison',
      left: fraction('3/4'),
      right: fraction('5/7'),
      crossProducts: { left: 21, right: 20 },
    }),
  ],
  'fraction-operation': [
    noted('¿Cuánto es?', [fractionOption('3/5'), fractionOption('3/10'), fractionOption('2/5')], {
      kind: 'fraction-operation',
      left: fraction('1/5'),
      operation: 'add',
      right: fraction('2/5'),
      showBars: true,
    }),
  ],
  'fraction-transformation': [
    noted('Amplifica por 3.', [fractionOption('6/9'), fractionOption('6/3'), fractionOption('5/6')], {
      kind: 'fraction-transformation',
      source: fraction('2/3'),
      operation: 'multiply',
      factor: 3,
    }),
  ],
};

// Drawings

const drawings: { [Field in DrawnField]: readonly Choice[] } = {
  objectPicture: [choose('¿Con qué unidad se mide la masa de un elefante?', ['t', 'g'], { objectPicture: 'elephant' })],
  earlyVisual: [
    choose('¿Qué número ves?', ['47', '74', '11', '407'], { earlyVisual: { kind: 'tens-units', tens: 4, units: 7 } }),
    choose('¿Cuántos lápices hay en total?', ['20', '9', '25', '16'], {
      earlyVisual: { kind: 'groups', groups: 4, perGroup: 5, object: 'pencil' },
    }),
    choose('Reparte 25 lápices en 5 cajas. ¿Cuántos van en cada caja?', ['5', '20', '4', '30'], {
      earlyVisual: { kind: 'share', total: 25, plates: 5, object: 'pencil' },
    }),
    choose('¿Cuánto mide la línea negra?', ['5 cm', '8 cm', '3 cm', '6 cm'], {
      earlyVisual: { kind: 'ruler', start: 3, end: 8 },
    }),
    choose('¿Cuánto tiempo ha pasado?', ['45 min', '30 min', '15 min', '1 h'], {
      earlyVisual: {
        kind: 'clock',
        clocks: [
          { hour: 3, minute: 0 },
          { hour: 3, minute: 45 },
        ],
      },
    }),
    choose('¿Qué día de la semana es el 12 de mayo?', ['martes', 'lunes', 'jueves', 'domingo'], {
      earlyVisual: { kind: 'calendar', title: 'mayo', firstWeekday: 5, days: 31, today: 4, marked: 12 },
    }),
  ],
  dataChart: [
    choose('¿Cuántos libros leyó Ana?', ['6', '3', '4', '9'], {
      dataChart: {
        kind: 'pictogram',
        title: 'Libros leídos',
        categoryLabel: 'Nombre',
        valueLabel: 'Libros',
        symbol: 'book',
        perSymbol: 2,
        rows: [
          { label: 'Ana', value: 6 },
          { label: 'Luis', value: 4 },
          { label: 'Eva', value: 8 },
        ],
      },
    }),
    choose('¿Qué día se vendieron más helados?', ['viernes', 'lunes', 'martes', 'jueves'], {
      dataChart: {
        kind: 'bars',
        title: 'Helados vendidos',
        categoryLabel: 'Día',
        valueLabel: 'Helados',
        step: 5,
        rows: [
          { label: 'lunes', value: 15 },
          { label: 'martes', value: 20 },
          { label: 'jueves', value: 10 },
          { label: 'viernes', value: 35 },
        ],
      },
    }),
  ],
  measureBills: [choose('¿Cuánto dinero hay?', ['70 pesos', '52 pesos', '50 pesos'], { measureBills: [50, 20] })],
  measureBalance: [
    choose('¿Cuánto pesa la sandía?', ['3 kg 500 g', '3 kg', '2 kg 500 g', '5 kg 300 g'], {
      objectPicture: 'watermelon',
      measureBalance: { left: '3 500 g', right: '3 kg 500 g', weights: ['1 kg', '1 kg', '1 kg', '500 g'] },
    }),
  ],
  description: [
    choose('¿Cuánto es?', ['1 801', '1 701', '1 811', '667'], {
      description: '1 234 + 567',
      ...asked('grade5_natural_addition'),
    }),
    choose('¿Cuánto es?', ['16,55', '5,12', '16,45', '15,55'], {
      description: '12,7 + 3,85',
      ...asked('grade5_dec_add_different'),
    }),
    choose('¿Qué número falta?', ['300', '700', '200', '350'], {
      description: '1 000 = 250 + □ + 300 + 150',
      ...asked('grade4_mental_missing'),
    }),
    choose('¿Qué signo va entre los números?', ['<', '=', '>'], { description: '4 567 __ 4 576', optionLayout: 'row' }),
    choose('¿Qué término falta?', ['90', '80', '95', '100'], {
      description: '30 · 50 · 70 · ?',
      ...asked('grade4_number_pattern'),
    }),
    choose('¿Qué símbolos faltan?', ['IV', 'VI', 'II', 'LI'], {
      description: 'XC□□',
      ...asked('grade4_roman_completion'),
    }),
  ],
  numberLinePresentation: [
    choose('¿Qué fracción señala el punto?', [fractionOption('3/10'), fractionOption('3/7'), fractionOption('4/10')], {
      numberLinePresentation: { denominator: 10, intervalCount: 10, markedIndex: 3, labelMode: 'endpoints' },
    }),
    choose('¿Qué fracción señala el punto?', [fractionOption('5/4'), fractionOption('5/6'), fractionOption('4/5')], {
      numberLinePresentation: { denominator: 4, intervalCount: 6, markedIndex: 5 },
    }),
  ],
  numberLineComparisonPresentation: [
    choose('¿Qué fracción es mayor?', [fractionOption('1/2'), fractionOption('1/3')], {
      numberLineComparisonPresentation: { left: fraction('1/2'), right: fraction('1/3') },
    }),
  ],
  decimalNumberLinePresentation: [
    choose('¿Qué número señala el punto azul?', ['7,6', '7,06', '7,5', '6,7'], {
      decimalNumberLinePresentation: {
        start: decimal('7'),
        end: decimal('8'),
        marker: decimal('7,6'),
        markerLabel: '?',
      },
    }),
    choose('¿Qué número señala el punto azul?', ['0,35', '0,5', '0,53', '3,5'], {
      decimalNumberLinePresentation: {
        start: decimal('0'),
        end: decimal('1'),
        marker: decimal('0,35'),
        markerLabel: '?',
        zoomStart: decimal('0,3'),
        zoomEnd: decimal('0,4'),
        zoomable: true,
      },
    }),
  ],
  decimalPlaceValuePresentation: [
    choose('¿Qué número muestra la tabla?', ['0,028', '0,28', '28', '0,208'], {
      decimalPlaceValuePresentation: { digits: ['0', '0', '2', '8'] },
    }),
  ],
  periodicPresentation: [
    choose('¿Qué cifras se repiten?', ['27', '72', '2', '272'], {
      periodicPresentation: { integerPart: 0, nonRepeatingDigits: '', repeatingDigits: '27' },
    }),
  ],
  decimalDivisionPresentation: [
    choose('¿Por qué número multiplicas para que el divisor sea natural?', ['10', '100', '1 000'], {
      decimalDivisionPresentation: { dividend: decimal('1234,5'), divisor: decimal('0,5') },
    }),
  ],
  roundingPresentation: [
    choose('¿Cómo se redondeó?', ['Por exceso', 'Por defecto', 'Sin cambio'], {
      roundingPresentation: { source: decimal('3,456'), rounded: decimal('3,46'), places: 2 },
    }),
  ],
  estimatePresentation: [
    choose('¿Cuánto pagarás más o menos?', ['$27', '$25', '$30', '$20'], {
      estimatePresentation: {
        items: [
          { productId: 'notebook', name: 'Cuaderno de dibujo', price: decimal('12,80'), roundedPrice: decimal('13') },
          { productId: 'pencil', name: 'Lápiz', price: decimal('4,20'), roundedPrice: decimal('4') },
          { productId: 'paint', name: 'Pintura', price: decimal('9,95'), roundedPrice: decimal('10') },
        ],
        exactTotal: decimal('26,95'),
        estimatedTotal: 27,
      },
    }),
  ],
  decimalPresentation: [
    choose('¿Qué cifra está en las centésimas?', ['7', '3', '2', '4'], { decimalPresentation: decimal('1234,372') }),
  ],
  groupedSetVisual: [
    choose('Tres grupos de cinco son 12 fichas. ¿Cuántas fichas hay en total?', ['20', '12', '15', '8'], {
      groupedSetVisual: { groupCount: 5, itemsPerGroup: 4, highlightedGroupCount: 3, hiddenGroupCount: 2 },
    }),
    choose('¿Cuánto es 2/5 de 20?', ['8', '4', '10', '12'], {
      groupedSetVisual: { groupCount: 5, itemsPerGroup: 4, highlightedGroupCount: 2, layout: 'bar' },
    }),
  ],
  decimalPracticeLine: [
    choose('¿Qué número señala el punto?', ['0,34', '0,4', '0,304', '3,4'], {
      decimalPracticeLine: { line: { start: 30, step: 1, scale: 2 }, markedIndex: 4 },
    }),
  ],
  numberPresentation: [
    choose('¿Cuánto vale la cifra destacada?', ['700 000', '70 000', '7 000', '7'], {
      numberPresentation: { digits: '3727514', highlightedIndexes: [1] },
    }),
  ],
  visual: [
    choose('¿Qué fracción está coloreada?', [fractionOption('3/8'), fractionOption('3/5'), fractionOption('5/8')], {
      visual: { kind: 'circle', totalParts: 8, highlightedPartIndexes: [0, 3, 4] },
    }),
    choose('¿Qué fracción está coloreada?', [fractionOption('4/6'), fractionOption('2/6'), fractionOption('4/2')], {
      visual: { kind: 'square', rows: 2, columns: 3, highlightedPartIndexes: [0, 1, 2, 3] },
    }),
    choose('¿Qué fracción está coloreada?', [fractionOption('2/5'), fractionOption('3/5'), fractionOption('2/3')], {
      visual: { kind: 'rectangle', rows: 1, columns: 5, highlightedPartIndexes: [0, 1] },
    }),
    choose('¿Qué fracción está coloreada?', [fractionOption('5/12'), fractionOption('7/12'), fractionOption('5/7')], {
      visual: { kind: 'set', totalItems: 12, highlightedPartIndexes: [0, 1, 2, 3, 4] },
    }),
  ],
  mixedNumberVisual: [
    choose('¿Qué número muestran las figuras?', [mixedOption(2, '3/4'), mixedOption(3, '3/4'), mixedOption(2, '1/4')], {
      mixedNumberVisual: { shape: 'circle', wholeCount: 2, remainderNumerator: 3, denominator: 4 },
    }),
    choose('¿Qué número muestran las figuras?', [mixedOption(1, '5/6'), mixedOption(2, '5/6'), mixedOption(1, '1/6')], {
      mixedNumberVisual: { shape: 'square', wholeCount: 1, remainderNumerator: 5, denominator: 6 },
    }),
    choose('¿Qué número muestran las figuras?', [mixedOption(1, '2/5'), mixedOption(2, '2/5'), mixedOption(1, '3/5')], {
      mixedNumberVisual: { shape: 'rectangle', wholeCount: 1, remainderNumerator: 2, denominator: 5 },
    }),
  ],
  math: Object.values(notations).flat(),
};

// How samples are written

/** Colouring a picture in which nothing is coloured yet. */
function coloured(target: string, shape: PartitionShape, support: Support): Sample<ExerciseOf<'fraction-select'>> {
  // The empty list of highlighted parts comes after the shape, so the picture starts blank
  // whatever the shape brings. Nothing checks the target against the shape: the caller has to give
  // as many parts as the denominator says, as with 5/6 on a square of 2 rows and 3 columns, or
  // 7/12 on a set of 12 items.
  return {
    type: 'fraction-select',
    prompt: 'Colorea la fracción.',
    target: fraction(target),
    visual: { ...shape, highlightedPartIndexes: [] },
    support,
  };
}

/** 1/4 = ?/8 */
function equivalent(
  quarters: PartitionShape,
  eighths: PartitionShape,
  more: Partial<Sample<ExerciseOf<'equivalent-fraction-missing-value'>>>,
): Sample<ExerciseOf<'equivalent-fraction-missing-value'>> {
  // The highlighted parts are fixed, one on the left and two on the right, so the shapes must have
  // four and eight parts for the pictures to show 1/4 and 2/8. A rectangle of 1 by 4 beside one of
  // 1 by 8 does, and so does a square of 2 by 2 beside one of 2 by 4. The expected 2 is the
  // numerator on the right and has to be in the number bank. The extra fields are spread last, so
  // a sample can add support or a generation, turn the visuals off, or replace a default.
  return {
    type: 'equivalent-fraction-missing-value',
    prompt: '¿Qué número falta para que las fracciones sean equivalentes?',
    left: { fraction: fraction('1/4'), visual: { ...quarters, highlightedPartIndexes: [0] } },
    right: { fraction: fraction('2/8'), visual: { ...eighths, highlightedPartIndexes: [0, 1] } },
    missing: 'numerator',
    expected: 2,
    numberBank: [1, 2, 3, 8],
    ...more,
  };
}

/**
 * An option as the tables write it: a bare string is short for an option with only text, and
 * anything richer is given as the option value itself.
 */
type Written = OptionValue | string;

/** The right option is the first one given; it stands elsewhere on the page. */
function choose(prompt: string, [right = '', ...wrong]: readonly Written[], carried: Partial<Choice> = {}): Choice {
  // The place depends only on the length of the prompt and the number of options, so a question
  // looks the same on every run, without a random source. The remainder lies between 0 and the
  // number of wrong options, which covers every position. "¿Cuánto es?" has 11 characters: with
  // four options 11 % 4 = 3 puts the right one last. "Amplifica por 3." has 16, and with three
  // options 16 % 3 = 1 puts it in the middle. Rewording a prompt can thus move its answer.
  const place = prompt.length % (wrong.length + 1);
  // The wrong options keep their order and are cut at the chosen place to let the right one in.
  // Ids are given after that, by position, which is why the same number names the correct option:
  // for place 1, the options 6/9, 6/3 and 5/6 become 6/3, 6/9, 5/6 and option-1 is correct. The
  // carried fields come last, so they add the drawing or the generation, and would win over a
  // field set here.
  return {
    type: 'multiple-choice',
    prompt,
    options: written([...wrong.slice(0, place), right, ...wrong.slice(place)]),
    correctOptionId: `option-${place}`,
    ...carried,
  };
}

/**
 * A question with more than one right option. Unlike in choose, the right ones stay in front, so
 * their ids are simply the first positions: 4 and 8 against 6 and 10 gives option-0 and option-1
 * as correct. At least one right option is needed, since option-0 is named as correct without
 * looking at the list.
 */
function several(prompt: string, right: readonly Written[], wrong: readonly Written[]): Choice {
  // Both forms of the answer are filled in: the single id points at the first right option, and
  // the list holds all of them, that one included.
  return {
    type: 'multiple-choice',
    prompt,
    options: written([...right, ...wrong]),
    selectionMode: 'multiple',
    correctOptionId: 'option-0',
    correctOptionIds: right.map((_, index) => `option-${index}`),
  };
}

/**
 * Gives each option its id from its position in the list. Both choose and several work out their
 * correct ids from this same numbering, so the three have to change together, and the list must
 * already be in its final order when it gets here.
 */
function written(values: readonly Written[]): Choice['options'] {
  // Values that are not strings are spread as they are, so a fraction, mixed number, decimal or
  // division keeps its own field next to the id.
  return values.map((value, index) => ({
    id: `option-${index}`,
    ...(typeof value === 'string' ? { text: value } : value),
  }));
}

/**
 * A choice whose only carried field is the notation. The order rule of choose holds here too: the
 * first value is the right one, as 8 is for 2/3 = ?/12.
 */
function noted(prompt: string, values: readonly Written[], math: FractionMathPresentation): Choice {
  return choose(prompt, values, { math });
}

/** Drawn as that generator's questions are. A model of its own keeps the words that stand here. */
function asked(generatorId: string, visualConfigurationId = '') {
  // With no configuration named, the key is left out of params altogether instead of being present
  // and empty. There is no caseId either; the gallery does not need one, because it names samples
  // by their id.
  const params = visualConfigurationId ? { visualConfigurationId } : {};
  // Wrapped in a generation field so that the result can be spread into a sample, or handed whole
  // to equivalent as its extra fields.
  return { generation: { generatorId, modelId: 'sample', params } };
}

/** "3/4" */
function fraction(text: string): FractionValue {
  // The defaults stand in only for a part that is absent, so "3" would become 3/1, while a part
  // that is not a number would come through as NaN. The fraction is not reduced: "6/9" stays 6
  // over 9, which the samples about amplifying and equivalence depend on.
  const [numerator = 0, denominator = 1] = text.split('/').map(Number);
  return { numerator, denominator };
}

/**
 * Lets a table write a fraction option as short text. Options such as 6/4 and 4/6 keep exactly the
 * terms written, since the parsing does not simplify.
 */
function fractionOption(text: string): OptionValue {
  return { fraction: fraction(text) };
}

/**
 * The whole part is a number of its own and the text holds only the fraction beside it: 2 with
 * "3/4" gives whole 2, numerator 3, denominator 4. No carrying takes place, so the fraction should
 * be written as a proper one.
 */
function mixedOption(whole: number, text: string): OptionValue {
  return { mixedNumber: { whole, ...fraction(text) } };
}

/** "0,25" */
function decimal(text: string): ExactDecimal {
  // The comma is the only separator understood. Text with a dot would count as having no decimal
  // places, and grouping spaces, which the prompts and descriptions use, would make the
  // coefficient NaN.
  const [whole = '', places = ''] = text.split(',');
  // The digits are joined as text before they become a number, so no decimal fraction is ever
  // computed and the value stays exact: "0,25" gives "025", coefficient 25 with scale 2, and
  // "0,07" gives 7 with scale 2. The scale counts the places as written, so "12,80" is 1280 with
  // scale 2 and keeps its final zero, while "30" is 30 with scale 0.
  return { coefficient: Number(whole + places), scale: places.length };
}
