/** What the lesson on fraction problems asks: the questions solved with the learner, its check and its assessment. */
import type { RandomSource } from '../../core/numbers/seeded-random';
import type { FractionValue } from '../../core/numbers/values';
import type { Exercise, ExerciseHelp, FractionInputExercise, MultipleChoiceExercise } from '../../core/record/exercise';
import type { GroupedSetVisual } from '../../core/record/presentations';
import { generateFractionProblems, type ProblemKind, problemKinds } from './fraction-problems';
import { epigraphId } from './fraction-problems-ids';

/** One of each kind. */
export function classOneCheckExercises(random?: RandomSource): Exercise[] {
  return generateFractionProblems(1, random);
}

/** Two of each kind. */
export function assessmentExercises(random?: RandomSource): Exercise[] {
  return generateFractionProblems(2, random);
}

// Solved with the learner: always the same

export function guidedPartTwenty(): Exercise {
  // The picture shows five groups of 4 with none highlighted, so the learner still has to choose
  // how many to take. One group gives the wrong 4, three groups the wrong 12.
  return numberQuestion({
    name: 'two-fifths-of-twenty',
    kind: 'part',
    prompt: '¿Cuánto es 2/5 de 20?',
    choices: [4, 8, 10, 12],
    answer: 8,
    visual: { groupCount: 5, itemsPerGroup: 4, highlightedGroupCount: 0, hiddenGroupCount: 0, layout: 'groups' },
    correct: 'Cada grupo tiene 4 fichas. Dos grupos tienen 8.',
    incorrect: 'Cuenta las fichas de cada uno de los cinco grupos. Después toma dos grupos.',
    helpStep: 'find-a-part',
  });
}

export function guidedPartProcedure(): Exercise {
  // The keys become the option ids and the order here is the order on screen. `correctOptionId`
  // below repeats the first key, so the two must be renamed together.
  const texts = {
    'divide-by-denominator': '12 : 4 · 3 = 9',
    'swap-fraction-numbers': '12 : 3 · 4 = 16',
    'stop-after-dividing': '12 : 4 = 3',
    'take-all-groups': '12 : 4 · 4 = 12',
  };
  return {
    ...asked('three-fourths-of-twelve-procedure', 'part', 'calculate-a-part'),
    type: 'multiple-choice',
    prompt: '¿Cuánto es 3/4 de 12?',
    description: 'Elige el cálculo correcto.',
    optionLayout: 'list',
    options: Object.entries(texts).map(([id, text]) => ({ id, text })),
    correctOptionId: 'divide-by-denominator',
    feedback: {
      correct: 'Primero hallaste un cuarto. Después tomaste tres cuartos.',
      incorrect: 'Divide la cantidad entre el denominador. Después multiplica por el numerador.',
    },
  };
}

export function guidedFractionNineOfSix(): Exercise {
  // The expected fraction is 9/6 divided through by 3. The number bank has to contain its 3 and 2,
  // and it also offers the unsimplified 9 and 6.
  return fractionQuestion({
    name: 'nine-of-six',
    prompt: '¿Qué parte es 9 de 6? Escribe la fracción simplificada.',
    expected: { numerator: 3, denominator: 2 },
    numberBank: [9, 6, 3, 2, 4],
    correct: '9 : 6 es 9/6. Simplificada, es 3/2.',
    incorrect: 'Divide el primer número entre el segundo. Escribe la fracción y mira si se puede simplificar.',
    helpStep: 'find-what-part',
  });
}

export function guidedTotalNine(): Exercise {
  // The wrong choices are numbers from the question itself: 3 and 7 from the fraction, and the
  // given 21.
  return numberQuestion({
    name: 'twenty-one-is-seven-thirds',
    kind: 'total',
    prompt: 'El 21 es 7/3 de un número. ¿Cuál es el número?',
    choices: [3, 7, 9, 21],
    answer: 9,
    correct: 'El recíproco de 7/3 es 3/7, y 21 · 3/7 = 9.',
    incorrect: 'Multiplica por el recíproco de la fracción.',
    helpStep: 'how-find-whole',
  });
}

export function guidedMixedTotal(): Exercise {
  // Three parts are 12, so one is 4 and four are 16. The wrong 9 is 3/4 of 12, which treats the
  // known part as the total.
  return numberQuestion({
    name: 'mixed-candies',
    kind: 'total',
    prompt: 'Ana repartió 12 caramelos, que son 3/4 de los que había en una bolsa. ¿Cuántos había en total?',
    choices: [4, 9, 16, 24],
    answer: 16,
    correct: 'Tres partes son 12. Una parte es 4 y las cuatro partes son 16.',
    incorrect: 'Los 12 caramelos llenan tres partes iguales. Halla una parte y completa las cuatro.',
    helpStep: 'what-am-i-looking-for',
  });
}

export function guidedMixedPart(): Exercise {
  // Uses 12 again, as the bag of candies does, but here 12 is the total and the part is asked: 12
  // : 3 = 4.
  return numberQuestion({
    name: 'mixed-mangoes',
    kind: 'part',
    prompt: 'Luis tiene 12 mangos y usa 1/3 para hacer jugo. ¿Cuántos mangos usa?',
    choices: [3, 4, 6, 9],
    answer: 4,
    correct: 'Un tercio de 12 es un grupo de 4.',
    incorrect: 'Lee qué cantidades conoces y cuál falta. Piensa en tres grupos iguales.',
    helpStep: 'what-am-i-looking-for',
  });
}

export function guidedMixedFraction(): Exercise {
  // The 6 in the bank is the number of balls that are not red, so comparing red with the rest
  // instead of with all 10 can be entered as well.
  return fractionQuestion({
    name: 'mixed-red-balls',
    prompt: 'De 10 pelotas, 4 son rojas. ¿Qué parte son las rojas? Escribe la fracción simplificada.',
    expected: { numerator: 2, denominator: 5 },
    numberBank: [2, 5, 4, 10, 6],
    correct: '4 de 10 es 4/10. Simplificada, es 2/5.',
    incorrect: 'Compara las pelotas rojas con todas las pelotas. Después simplifica.',
    helpStep: 'what-am-i-looking-for',
  });
}

interface Question {
  /**
   * Becomes the last part of the exercise id. It is what tells the guided questions apart, so it
   * must be unique among them.
   */
  name: string;
  prompt: string;
  correct: string;
  incorrect: string;
  helpStep: string;
}

type NumberQuestion = Question & {
  kind: ProblemKind;
  choices: readonly number[];
  /**
   * Must be one of `choices`: the right option is found by an id made from this number, and
   * nothing here checks that it exists.
   */
  answer: number;
  visual?: GroupedSetVisual;
};

/**
 * Each option id is made from its number, so 8 becomes "number-8". A number repeated in `choices`
 * would give two options the same id. The visual is added just when there is one, so that the
 * field is otherwise absent.
 */
function numberQuestion(question: NumberQuestion): MultipleChoiceExercise {
  const { name, kind, prompt, choices, answer, visual, correct, incorrect, helpStep } = question;
  return {
    ...asked(name, kind, helpStep),
    type: 'multiple-choice',
    prompt,
    ...(visual && { groupedSetVisual: visual }),
    options: choices.map((choice) => ({ id: `number-${choice}`, text: `${choice}` })),
    optionLayout: 'grid',
    correctOptionId: `number-${answer}`,
    feedback: { correct, incorrect },
  };
}

/**
 * Has no kind, unlike NumberQuestion, because fractionQuestion files each of these under the kind
 * 'fraction'.
 */
type FractionQuestion = Question & { expected: FractionValue; numberBank: readonly number[] };

function fractionQuestion(question: FractionQuestion): FractionInputExercise {
  const { name, prompt, expected, numberBank, correct, incorrect, helpStep } = question;
  return {
    ...asked(name, 'fraction', helpStep),
    type: 'fraction-input',
    prompt,
    numberBank,
    expected,
    support: 'low',
    feedback: { correct, incorrect },
  };
}

/**
 * Builds what both question forms share: the id, the skill of the kind, and the links to help. The
 * callers spread it first and then add the fields of their own exercise type.
 */
function asked(name: string, kind: ProblemKind, stepId: string) {
  // Looks for a help screen through the step, not through the question's own kind: the first kind
  // whose help names this step lends its screen. If none does, the help holds the explanation
  // alone and has no `screen` field.
  const helpId = Object.values(problemKinds).find(({ helpId: { step } }) => step === stepId)?.helpId.screen;
  const help: ExerciseHelp = {
    explanation: { epigraphId, stepId },
    ...(helpId !== undefined && { screen: { epigraphId, helpId } }),
  };
  return { id: `${epigraphId}/guided/${name}`, skills: [problemKinds[kind].skill], help };
}
