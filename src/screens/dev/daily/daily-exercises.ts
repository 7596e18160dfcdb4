/** The five questions of the daily challenge of each grade. */
import type { MultipleChoiceExercise } from '@/exercises/core/record/exercise';
import type { SchoolGrade } from '@/exercises/core/record/school-grade';

/**
 * Stands in for the hint of a question that brings none, such as 18 − 6 in grade 2. The learner
 * reads it as the exercise's description, so it has to suit any subject.
 */
const READ_CALMLY = 'Lee con calma, encuentra los datos importantes y elige la mejor respuesta.';

/**
 * Pairs keep the table below short; `dailyExercise` makes objects of them in the same order. An id
 * has to be unique within its question, since the correct option is found by it, but may come back
 * in another: `twelve` stands for 12 in one and for 12 cm in the next.
 */
type Options = readonly (readonly [id: string, text: string])[];

/**
 * What has to be written for one question. Its id is missing because the key in `byGrade` provides
 * it, and its type because all of them are multiple choice.
 */
type DailyQuestion = {
  /**
   * A single skill, though an exercise holds a list: `dailyExercise` wraps it into a list of one.
   */
  skill: string;
  prompt: string;
  /**
   * Left out, it becomes `READ_CALMLY`.
   */
  hint?: string;
  /**
   * One of these has to carry the id named in `correct`, letter for letter. Both are plain
   * strings, so the compiler does not notice when they differ, and then no option would be the
   * right one.
   */
  options: Options;
  /** By its id. */
  correct: string;
  /**
   * Follows "Sí. " in the finished feedback, so it starts with a capital as a sentence of its own
   * and does not say yes again.
   */
  right: string;
  /**
   * Used as it stands, with nothing put before it. It is the same for each wrong option, so it
   * cannot speak of the one that was chosen; the texts below suggest a way to work the answer out.
   */
  wrong: string;
};

/**
 * Turns a short entry of the table into a full exercise. From `math-2-add-twelve-three` the pair
 * `['fifteen', '15']` becomes `{ id: 'fifteen', text: '15' }`, `correctOptionId` is `fifteen`, the
 * skills are `['math.addition']`, and the feedback for a right answer reads "Sí. Desde 12 contamos
 * tres más: 13, 14, 15."
 */
function dailyExercise(id: string, question: DailyQuestion): MultipleChoiceExercise {
  // The default takes effect only where `hint` is undefined, so every exercise ends up with a
  // description.
  const { skill, prompt, hint = READ_CALMLY, options, correct, right, wrong } = question;
  return {
    id,
    type: 'multiple-choice',
    prompt,
    description: hint,
    options: options.map(([optionId, text]) => ({ id: optionId, text })),
    correctOptionId: correct,
    skills: [skill],
    feedback: { correct: `Sí. ${right}`, incorrect: wrong },
  };
}

/**
 * By grade, then by the exercise's id. The outer type asks for an entry for each `SchoolGrade`, so
 * a new grade does not compile until it has questions. How many there are is not checked: the
 * challenge's screen promises five. The order within a grade counts, because these keys keep the
 * order in which they are written and `sampleExercise` picks by position: the first question of
 * each grade serves as its sample, and the fourth of grade 2 has to stay the one about geometry.
 * Ids begin with subject and grade, which keeps them apart across grades.
 */
const byGrade: Readonly<Record<SchoolGrade, Readonly<Record<string, DailyQuestion>>>> = {
  2: {
    'math-2-add-twelve-three': {
      skill: 'math.addition',
      prompt: '¿Cuánto es 12 + 3?',
      hint: 'Empieza en 12 y cuenta tres más.',
      options: [
        ['fourteen', '14'],
        ['fifteen', '15'],
        ['sixteen', '16'],
      ],
      correct: 'fifteen',
      right: 'Desde 12 contamos tres más: 13, 14, 15.',
      wrong: 'Pon el 12 en tu mente y cuenta tres números más, uno por uno.',
    },
    'math-2-subtract-eighteen-six': {
      skill: 'math.subtraction',
      prompt: '¿Cuánto es 18 − 6?',
      options: [
        ['ten', '10'],
        ['twelve', '12'],
        ['fourteen', '14'],
      ],
      correct: 'twelve',
      right: '8 unidades menos 6 son 2, y queda la decena: 18 − 6 = 12.',
      wrong: 'Quita solo de las unidades. La decena no cambia.',
    },
    'math-2-compare-thirty-two-forty-seven': {
      skill: 'math.number-comparison',
      prompt: '¿Cuál es el número mayor?',
      options: [
        ['thirty-nine', '39'],
        ['forty-seven', '47'],
        ['thirty-two', '32'],
      ],
      correct: 'forty-seven',
      right: '47 tiene 4 decenas, y los otros números solo tienen 3.',
      wrong: 'Mira primero las decenas de cada número.',
    },
    'math-2-triangle-sides': {
      skill: 'math.geometry.triangle-sides',
      prompt: '¿Cuántos lados tiene un triángulo?',
      hint: 'Un lado es cada línea recta que forma la figura.',
      options: [
        ['three', '3'],
        ['four', '4'],
        ['five', '5'],
      ],
      correct: 'three',
      right: 'Un triángulo se cierra con 3 líneas rectas.',
      wrong: 'Dibuja un triángulo con el dedo y cuenta cada línea recta.',
    },
    'math-2-two-tens': {
      skill: 'math.place-value',
      prompt: '¿Qué número forman 2 decenas?',
      options: [
        ['two', '2'],
        ['twelve', '12'],
        ['twenty', '20'],
      ],
      correct: 'twenty',
      right: 'Cada decena vale 10, y 10 + 10 = 20.',
      wrong: 'Una decena son 10 unidades. Cuenta de diez en diez.',
    },
  },
  3: {
    'math-3-multiply-three-four': {
      skill: 'math.multiplication',
      prompt: '¿Cuánto es 3 · 4?',
      hint: 'Imagina 3 grupos con 4 objetos en cada uno.',
      options: [
        ['seven', '7'],
        ['twelve', '12'],
        ['sixteen', '16'],
      ],
      correct: 'twelve',
      right: '3 grupos de 4 son 4 + 4 + 4 = 12.',
      wrong: 'Suma el 4 tantas veces como grupos hay.',
    },
    'math-3-divide-twenty-five': {
      skill: 'math.division',
      prompt: '¿Cuánto es 20 : 5?',
      options: [
        ['four', '4'],
        ['five', '5'],
        ['ten', '10'],
      ],
      correct: 'four',
      right: '4 · 5 = 20, así que 20 : 5 = 4.',
      wrong: 'Busca por cuánto hay que multiplicar el 5 para llegar a 20.',
    },
    'math-3-multiply-seven-two': {
      skill: 'math.multiplication',
      prompt: '¿Cuánto es 7 · 2?',
      options: [
        ['nine', '9'],
        ['twelve', '12'],
        ['fourteen', '14'],
      ],
      correct: 'fourteen',
      right: 'El doble de 7 es 7 + 7 = 14.',
      wrong: 'Multiplicar por 2 es sumar el número consigo mismo.',
    },
    'math-3-square-sides': {
      skill: 'math.geometry.square-sides',
      prompt: '¿Cuántos lados tiene un cuadrado?',
      options: [
        ['three', '3'],
        ['four', '4'],
        ['six', '6'],
      ],
      correct: 'four',
      right: 'Un cuadrado tiene 4 lados, y todos miden lo mismo.',
      wrong: 'Dibuja un cuadrado con el dedo y cuenta cada línea recta.',
    },
    'math-3-add-thirty-five-ten': {
      skill: 'math.addition',
      prompt: '¿Cuánto es 35 + 10?',
      options: [
        ['forty', '40'],
        ['forty-five', '45'],
        ['fifty-five', '55'],
      ],
      correct: 'forty-five',
      right: 'Hay una decena más, y las unidades no cambian: 45.',
      wrong: 'Sumar 10 es poner una decena más. Mira bien las unidades.',
    },
  },
  4: {
    'math-4-divide-one-twenty-three': {
      skill: 'math.division',
      prompt: '¿Cuánto es 120 : 3?',
      hint: 'Reparte las 12 decenas en 3 partes iguales.',
      options: [
        ['thirty', '30'],
        ['forty', '40'],
        ['sixty', '60'],
      ],
      correct: 'forty',
      right: '12 decenas entre 3 son 4 decenas: 40.',
      wrong: 'Calcula primero 12 : 3 y recuerda que son decenas.',
    },
    'math-4-multiply-twenty-five-four': {
      skill: 'math.multiplication',
      prompt: '¿Cuánto es 25 · 4?',
      options: [
        ['fifty', '50'],
        ['seventy-five', '75'],
        ['one-hundred', '100'],
      ],
      correct: 'one-hundred',
      right: '25 · 2 = 50, y el doble de 50 es 100.',
      wrong: 'Calcula el doble, y después otra vez el doble.',
    },
    'math-4-square-perimeter-three': {
      skill: 'math.geometry.perimeter',
      prompt: 'Un cuadrado tiene lados de 3 cm. ¿Cuánto mide su perímetro?',
      options: [
        ['six', '6 cm'],
        ['nine', '9 cm'],
        ['twelve', '12 cm'],
      ],
      correct: 'twelve',
      right: 'El contorno tiene 4 lados de 3 cm: 4 · 3 = 12 cm.',
      wrong: 'Recorre todo el contorno y suma cada lado.',
    },
    'math-4-add-three-fifty-one-fifty': {
      skill: 'math.addition',
      prompt: '¿Cuánto es 350 + 150?',
      options: [
        ['four-hundred', '400'],
        ['five-hundred', '500'],
        ['six-hundred', '600'],
      ],
      correct: 'five-hundred',
      right: '50 + 50 = 100, y 300 + 100 + 100 = 500.',
      wrong: 'Junta primero las dos mitades de centena.',
    },
    'math-4-half-eighteen': {
      skill: 'math.division',
      prompt: '¿Cuál es la mitad de 18?',
      options: [
        ['six', '6'],
        ['eight', '8'],
        ['nine', '9'],
      ],
      correct: 'nine',
      right: '9 + 9 = 18, así que la mitad es 9.',
      wrong: 'Busca dos números iguales que sumen 18.',
    },
  },
  5: {
    'math-5-add-two-decimal-halves': {
      skill: 'math.decimal-addition',
      prompt: '¿Cuánto es 0,5 + 0,5?',
      hint: 'Piensa en dos mitades que se juntan.',
      options: [
        ['one-tenth', '0,10'],
        ['one', '1'],
        ['five', '5'],
      ],
      correct: 'one',
      right: '5 décimas y 5 décimas son 10 décimas: una unidad.',
      wrong: 'Cuenta las décimas. Diez décimas forman una unidad.',
    },
    'math-5-compare-unit-fractions': {
      skill: 'math.fractions.comparison',
      prompt: '¿Cuál es la fracción mayor?',
      options: [
        ['quarter', '1/4'],
        ['half', '1/2'],
        ['eighth', '1/8'],
      ],
      correct: 'half',
      right: 'Si se parte en menos partes, cada parte es mayor: 1/2.',
      wrong: 'Imagina el mismo pan partido en 2, en 4 y en 8 partes.',
    },
    'math-5-add-two-point-five-one-point-five': {
      skill: 'math.decimal-addition',
      prompt: '¿Cuánto es 2,5 + 1,5?',
      options: [
        ['three', '3'],
        ['four', '4'],
        ['four-and-half', '4,5'],
      ],
      correct: 'four',
      right: '2 + 1 = 3, y las dos mitades forman 1 más: 4.',
      wrong: 'Suma por un lado los enteros y por otro las décimas.',
    },
    'math-5-rectangle-area-three-four': {
      skill: 'math.geometry.area',
      prompt: 'Un rectángulo tiene 3 filas de 4 cuadrados iguales. ¿Cuántos cuadrados lo cubren?',
      options: [
        ['seven', '7'],
        ['twelve', '12'],
        ['fourteen', '14'],
      ],
      correct: 'twelve',
      right: '3 filas de 4 cuadrados son 3 · 4 = 12.',
      wrong: 'Cuenta los cuadrados de una fila y mira cuántas filas hay.',
    },
    'math-5-three-quarters-twenty': {
      skill: 'math.fractions.of-quantity',
      prompt: '¿Cuánto son 3/4 de 20?',
      options: [
        ['five', '5'],
        ['ten', '10'],
        ['fifteen', '15'],
      ],
      correct: 'fifteen',
      right: 'Un cuarto de 20 es 5, y tres cuartos son 3 · 5 = 15.',
      wrong: 'Halla primero un cuarto. Después toma tres de esas partes.',
    },
  },
  6: {
    'math-6-pizza-one-quarter': {
      skill: 'math.fractions.part-whole',
      prompt: 'Una pizza se cortó en 4 partes iguales y comiste una. ¿Qué fracción comiste?',
      hint: 'Abajo van todas las partes iguales; arriba, las que tomas.',
      options: [
        ['half', '1/2'],
        ['quarter', '1/4'],
        ['three-quarters', '3/4'],
      ],
      correct: 'quarter',
      right: 'Es 1 de 4 partes iguales: 1/4.',
      wrong: 'Cuenta en cuántas partes se cortó y cuántas se comieron.',
    },
    'math-6-add-two-halves': {
      skill: 'math.fractions.addition',
      prompt: '¿Cuánto es 1/2 + 1/2?',
      options: [
        ['half', '1/2'],
        ['one', '1'],
        ['two', '2'],
      ],
      correct: 'one',
      right: 'Dos mitades forman un todo: 2/2 = 1.',
      wrong: 'Suma los numeradores y conserva el denominador.',
    },
    'math-6-divide-four-point-eight-two': {
      skill: 'math.decimal-division',
      prompt: '¿Cuánto es 4,8 : 2?',
      options: [
        ['two-point-four', '2,4'],
        ['two-point-eight', '2,8'],
        ['four-point-six', '4,6'],
      ],
      correct: 'two-point-four',
      right: 'La mitad de 4 es 2, y la mitad de 8 décimas son 4 décimas: 2,4.',
      wrong: 'Reparte primero los enteros y después las décimas.',
    },
    'math-6-round-seven-point-eight': {
      skill: 'math.decimal-rounding',
      prompt: '¿Qué número natural está más cerca de 7,8?',
      options: [
        ['seven', '7'],
        ['eight', '8'],
        ['nine', '9'],
      ],
      correct: 'eight',
      right: 'Hasta 8 faltan 2 décimas, y desde 7 hay 8 décimas.',
      wrong: 'Mira cuántas décimas hay hasta el natural de cada lado.',
    },
    'math-6-triangle-angle-sum': {
      skill: 'math.geometry.triangle-angles',
      prompt: '¿Cuánto suman los ángulos de un triángulo?',
      options: [
        ['ninety', '90°'],
        ['one-eighty', '180°'],
        ['three-sixty', '360°'],
      ],
      correct: 'one-eighty',
      right: 'Los tres ángulos juntos forman un ángulo llano: 180°.',
      wrong: 'Recorta las tres puntas de un triángulo y ponlas una junto a otra.',
    },
  },
};

/**
 * Built once, when the module loads; whoever asks later gets the same lists and objects, so they
 * must not be changed in place. `Object.entries` turns the grade 2 into the text `'2'`, but
 * `dailyExercises[2]` still finds it, since property names are text anyway. `Object.fromEntries`
 * forgets which keys there are, hence the cast. The compiler takes the cast at its word: that each
 * grade is really there rests on the type of `byGrade`.
 */
export const dailyExercises = Object.fromEntries(
  Object.entries(byGrade).map(([grade, questions]) => [
    grade,
    Object.entries(questions).map(([id, question]) => dailyExercise(id, question)),
  ]),
) as unknown as Readonly<Record<SchoolGrade, readonly MultipleChoiceExercise[]>>;

/** The question of a lesson that has no content of its own. */
export function sampleExercise(grade: SchoolGrade, chapter: string): MultipleChoiceExercise {
  // Geometry takes the fourth question of grade 2, about the sides of a triangle, whatever the
  // grade; any other chapter takes the first question of its own grade. So grade 5 with `geometry`
  // gives `math-2-triangle-sides`, and grade 5 with another chapter gives
  // `math-5-add-two-decimal-halves`. Moving questions about in `byGrade` changes what comes out
  // here.
  const exercise = chapter === 'geometry' ? dailyExercises[2][3] : dailyExercises[grade]?.[0];
  // Reached when a position is empty: a grade that is not in the table, a grade without questions,
  // or a grade 2 with fewer than four. It stops here with a clear message, and callers can count
  // on getting an exercise.
  if (!exercise) throw new Error('Missing multiple-choice sample exercise');
  // The very object that the daily challenge uses, under the same id, not a copy made for the
  // lesson.
  return exercise;
}
