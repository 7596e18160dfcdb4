/** The exercises of the fraction bank as a practice asks them: with links to the lesson that explains them. */
import type { Exercise } from '../../core/record/exercise';
import { type BankSkill, bankSkills, bankVariants } from './fraction-bank';
import { epigraphId } from './fractions-ids';

export interface BankSkillExercises {
  skill: BankSkill;
  exercises: readonly Exercise[];
}

/** The whole bank, in its order. */
export function materializeBankExercises(): BankSkillExercises[] {
  return bankSkills.map((skill) => ({ skill, exercises: bankExercises(skill) }));
}

/**
 * Lives as long as the module. Every caller gets the same array and the same exercise objects, so
 * a change made to one would show up everywhere.
 */
const built = new Map<BankSkill, readonly Exercise[]>();

/** Built when first asked for, and kept. */
export function bankExercises(skill: BankSkill): readonly Exercise[] {
  // The look of a practice is applied before the help. Both steps hand back the exercise they were
  // given when they have nothing to change.
  const exercises =
    built.get(skill) ??
    bankVariants(skill).map((build) => withBankExerciseHelp(withBankPracticePresentation(build()), skill));
  built.set(skill, exercises);
  return exercises;
}

/** In practice, two equivalent fractions are completed without their pictures. */
export function withBankPracticePresentation(exercise: Exercise): Exercise {
  // Type and generator must both match; any other exercise is returned as the same object.
  if (exercise.type !== 'equivalent-fraction-missing-value') return exercise;
  if (exercise.generation?.generatorId !== 'equivalent_fraction_missing_value') return exercise;
  // Taken out by name so that the copy has no description. The prompt and the feedback are
  // replaced below for the same reason: the pictures are no longer shown.
  const { description, ...shown } = exercise;
  return {
    ...shown,
    prompt: '¿Qué número falta para que las fracciones sean equivalentes?',
    showVisuals: false,
    feedback: {
      correct: '¡Exacto! Las dos fracciones representan la misma cantidad.',
      incorrect: 'Multiplica o divide el numerador y el denominador por el mismo número.',
    },
  };
}

/** What the exercise links to already stays. */
export function withBankExerciseHelp(exercise: Exercise, skill: BankSkill): Exercise {
  // An exercise with its own screen is returned as the same object, so it does not get the default
  // explanation either.
  if (exercise.help?.screen) return exercise;
  const helpId = helpScreen(exercise, skill);
  // The order of the spreads decides who wins. The default explanation comes before
  // `exercise.help`, so one that the exercise brings replaces it. The screen is added only when
  // there is one, which avoids a `screen` key that holds undefined.
  return {
    ...exercise,
    help: {
      explanation: { epigraphId, stepId: explanationStep(exercise, skill) },
      ...exercise.help,
      ...(helpId === undefined ? {} : { screen: { epigraphId, helpId } }),
    },
  };
}

/**
 * The default step for each skill. Because the type is a full `Record`, a new skill does not
 * compile until it has a step here.
 */
const explanationSteps: Readonly<Record<BankSkill, string>> = {
  'fractions.part-whole': 'numerator-denominator',
  'fractions.equivalence': 'equivalent-fractions',
  'fractions.expansion': 'expanding-fractions',
  'fractions.simplification': 'simplifying-fractions',
  'fractions.proper-improper': 'proper-and-improper-fractions',
  'fractions.number-line': 'fraction-number-line',
  'fractions.mixed-number-meaning': 'improper-to-mixed-number',
  'fractions.improper-to-mixed': 'improper-to-mixed-number-division',
  'fractions.compare-basic': 'basic-fraction-comparison',
  'fractions.compare-cross-products': 'cross-products-comparison',
  'fractions.add-like-denominators': 'add-subtract-like-denominators',
  'fractions.subtract-like-denominators': 'add-subtract-like-denominators',
  'fractions.common-denominator': 'add-subtract-unlike-denominators',
  'fractions.add-unlike-denominators': 'add-after-common-denominator',
  'fractions.subtract-unlike-denominators': 'add-after-common-denominator',
};

function explanationStep(exercise: Exercise, skill: BankSkill): string {
  const { visual, generation } = exercise;
  // A set or a circle has its own introduction in the lesson. Other pictures, and exercises
  // without one, fall through to the table.
  if (skill === 'fractions.part-whole' && visual && 'kind' in visual) {
    if (visual.kind === 'set') return 'fraction-set-introduction';
    if (visual.kind === 'circle') return 'pizza-introduction';
  }
  if (skill === 'fractions.simplification') {
    const cannotSimplify = 'three-fourths-cannot-simplify';
    if (generation?.generatorId === 'is_fraction_simplified') return cannotSimplify;
    if (generation?.generatorId === 'choose_common_divisor') {
      // When the right option is `none`, the two numbers have no divisor to offer, so the link
      // goes to the step about a fraction that cannot be simplified.
      const hasNone = exercise.type === 'multiple-choice' && exercise.correctOptionId === 'none';
      return hasNone ? cannotSimplify : 'common-divisor';
    }
  }
  return explanationSteps[skill];
}

/**
 * Undefined means that no screen is linked and the exercise keeps just its explanation.
 */
function helpScreen({ generation }: Exercise, skill: BankSkill): string | undefined {
  switch (skill) {
    case 'fractions.equivalence':
    case 'fractions.expansion':
      return 'equivalent-fraction-numbers';
    case 'fractions.common-denominator':
      return 'find-least-common-multiple';
    case 'fractions.add-unlike-denominators':
      return 'add-unlike-denominators-help';
    case 'fractions.subtract-unlike-denominators':
      return 'subtract-unlike-denominators-help';
    case 'fractions.simplification':
      // Within simplification only these two generators have a screen; the rest, such as dividing
      // by a given number, get undefined.
      if (generation?.generatorId === 'is_fraction_simplified') return 'check-fraction-simplified';
      return generation?.generatorId === 'choose_common_divisor' ? 'find-common-divisor' : undefined;
    default:
      return undefined;
  }
}
