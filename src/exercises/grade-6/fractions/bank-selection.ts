/** Fills the slots of a recipe with different exercises of the fraction bank. */
import { pick } from '../../core/making/generator-helpers';
import type { RandomSource } from '../../core/numbers/seeded-random';
import type { Exercise } from '../../core/record/exercise';
import { pedagogicalExerciseModelId } from '../../core/record/exercise-model';
import { exerciseRepetitionKey } from '../../core/record/exercise-repetition-key';
import { type BankSkill, bankVariants, type FractionBankVariant } from './fraction-bank';
import type { PracticeRecipe } from './fraction-recipes';

export interface ExerciseSlot {
  /** The place in the recipe. */
  index: number;
  skill: BankSkill;
  /** As it was built: without the help and the look of a practice. */
  exercise: Exercise;
}

/** Whether an exercise may fill the slot at this place of the recipe; -1 stands for none in particular. */
export type BankAcceptance = (exercise: Exercise, skill: BankSkill, index: number) => boolean;

export interface SlotOptions {
  /** Leaves a slot out that nothing can fill, where it would otherwise be an error. */
  allowShortfall?: boolean;
  /** Kinds of question that may not ask the same twice. */
  uniqueSemanticModels?: readonly string[];
}

export function selectExerciseSlots(
  recipe: PracticeRecipe,
  random: RandomSource = Math.random,
  accepts: BankAcceptance = () => true,
  { allowShortfall = false, uniqueSemanticModels = [] }: SlotOptions = {},
): ExerciseSlot[] {
  const left = new Map<BankSkill, FractionBankVariant[]>();
  const asked = new Set<string>();
  const isNew = (exercise: Exercise) => !identities(exercise, uniqueSemanticModels).some((one) => asked.has(one));

  return recipe.flatMap((skill, index) => {
    const variants = left.get(skill) ?? bankVariants(skill);
    left.set(skill, variants);
    const exercise = takeVariant(variants, random, (candidate) => accepts(candidate, skill, index) && isNew(candidate));
    if (!exercise) {
      if (allowShortfall) return [];
      throw new Error(`${variants.length > 0 ? 'No eligible' : 'Not enough'} exercise variants for ${skill}`);
    }
    for (const identity of identities(exercise, uniqueSemanticModels)) asked.add(identity);
    return [{ index, skill, exercise }];
  });
}

/** What may come only once: some questions, and any question about a common divisor. */
function identities(exercise: Exercise, uniqueSemanticModels: readonly string[]): string[] {
  return [
    ...(uniqueSemanticModels.includes(pedagogicalExerciseModelId(exercise)) ? [exerciseRepetitionKey(exercise)] : []),
    ...(exercise.generation?.generatorId === 'choose_common_divisor' ? ['common divisor'] : []),
  ];
}

/** Goes once around from a drawn place. The variant that it takes leaves the list. */
function takeVariant(variants: FractionBankVariant[], random: RandomSource, isUsable: (exercise: Exercise) => boolean) {
  const { length } = variants;
  if (length === 0) return undefined;
  const start = pick(random, 0, length - 1);
  for (let step = 0; step < length; step += 1) {
    const place = (start + step) % length;
    const exercise = variants[place]!();
    if (!isUsable(exercise)) continue;
    variants.splice(place, 1);
    return exercise;
  }
  return undefined;
}

/** The exercises alone. */
export function selectExercises(
  recipe: PracticeRecipe,
  random?: RandomSource,
  accepts?: BankAcceptance,
  allowShortfall = false,
  uniqueSemanticModels: readonly string[] = [],
): Exercise[] {
  const slots = selectExerciseSlots(recipe, random, accepts, { allowShortfall, uniqueSemanticModels });
  return slots.map(({ exercise }) => exercise);
}

export function hasPracticeEligibleVariant(skill: BankSkill, accepts: BankAcceptance): boolean {
  return bankVariants(skill).some((build) => accepts(build(), skill, -1));
}
