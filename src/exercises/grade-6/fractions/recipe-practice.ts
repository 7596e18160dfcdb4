/**
 * A practice of the grade 6 fraction lesson, slot by slot: an exercise of the bank says what each slot is about, and
 * most of them are asked with new numbers.
 */
import { applyEditorialConfig } from '../../core/editorial/editorial-config';
import { isWholeWithin } from '../../core/numbers/integers';
import type { RandomSource } from '../../core/numbers/seeded-random';
import type { Exercise, MultipleChoiceExercise } from '../../core/record/exercise';
import { exerciseModelId } from '../../core/record/exercise-model';
import { exerciseRepetitionKey } from '../../core/record/exercise-repetition-key';
import { matchEquivalentFraction } from '../../fractions/builders/equivalence';
import { buildMixedNumberFromVisual } from '../../fractions/builders/mixed-number';
import {
  constructiveParameterKey,
  generateConstructiveFraction,
} from '../../fractions/constructive/constructive-fractions';
import { isConstructiveFractionModel } from '../../fractions/constructive/fraction-generation-rules';
import { withBankExerciseHelp, withBankPracticePresentation } from './bank-exercises';
import { type ExerciseSlot, hasPracticeEligibleVariant, selectExerciseSlots } from './bank-selection';
import type { BankSkill } from './fraction-bank';
import { classPracticeRecipes, fractionsPracticeRecipes, type PracticeRecipe } from './fraction-recipes';
import { epigraphId } from './fractions-ids';

const EXPANSION: BankSkill = 'fractions.expansion';
const MATCHING = 'match_equivalent_fraction';
const MAX_REPLACEMENT_TRIES = 8;

/** What a practice has asked already. */
interface Used {
  /**
   * Keys of the number choices already drawn. They are handed to the generator as exclusions, so
   * one practice avoids drawing the same numbers twice.
   */
  readonly parameters: Set<string>;
  /**
   * Repetition keys of the questions on matching equivalent fractions, which can coincide even
   * when their parameters differ.
   */
  readonly equivalences: Set<string>;
}

/** One exercise for each slot; a slot that nothing new can fill is left out. */
export function selectPracticeRecipe(recipe: PracticeRecipe, random: RandomSource = Math.random): Exercise[] {
  const hasExpansion = hasPracticeEligibleVariant(EXPANSION, isPracticeEligible);
  // The replacement keeps the length and the positions, so a slot's index still points at the
  // skill that `recipe` asked for. standsForExpansion relies on this.
  const skills = hasExpansion
    ? recipe
    : recipe.map((skill): BankSkill => (skill === EXPANSION ? 'fractions.equivalence' : skill));
  const slots = selectExerciseSlots(skills, random, isPracticeEligible, {
    allowShortfall: true,
    uniqueSemanticModels: hasExpansion ? [] : [`${MATCHING}.select-equivalent`],
  });
  const standsForExpansion = ({ index }: ExerciseSlot) => !hasExpansion && recipe[index] === EXPANSION;
  // The matching questions of the other slots are entered before any slot is filled, so a
  // replacement early in the practice cannot take a question that a later slot holds. Slots that
  // stand for expansion are left out, as their own exercise is not asked.
  const used: Used = {
    parameters: new Set(),
    equivalences: new Set(
      slots
        .filter((slot) => recipe[slot.index] !== EXPANSION && isMatching(slot.exercise))
        .map(({ exercise }) => exerciseRepetitionKey(exercise)),
    ),
  };
  // Slots are filled in order and each one adds to `used`, so what an earlier slot asked limits
  // the later ones. An empty list from expansionQuestion removes its slot.
  return slots.flatMap((slot) =>
    standsForExpansion(slot) ? expansionQuestion(slot.exercise, used, random) : [slotQuestion(slot, used, random)],
  );
}

export function classPracticeExercises(classId: string, random: RandomSource = Math.random): Exercise[] {
  const recipe = classPracticeRecipes[classId];
  if (!recipe) throw new Error(`No practice recipe for class ${classId}`);
  return selectPracticeRecipe(recipe, random);
}

/** From the whole lesson. */
export function practiceExercises(random: RandomSource = Math.random): Exercise[] {
  // The choice between the two recipes takes the first draw, before any slot is selected. With a
  // seeded source, changing the order of draws changes the whole practice.
  const [first, second] = fractionsPracticeRecipes;
  return selectPracticeRecipe(random() < 0.5 ? first : second, random);
}

function isPracticeEligible(exercise: Exercise): boolean {
  // Just an explicit false excludes an exercise; a setting that is absent counts as eligible.
  return applyEditorialConfig(exercise).practiceEnabled !== false;
}

function isMatching(exercise: Exercise): boolean {
  // The prefix covers each variant of the model, such as `.single` and `.select-equivalent`.
  // Comparing with true turns a missing model id into false.
  return exerciseModelId(exercise)?.startsWith(MATCHING) === true;
}

function slotQuestion({ exercise, skill }: ExerciseSlot, used: Used, random: RandomSource): Exercise {
  // A sister question already carries the help of the bank exercise, so the bank's help and
  // presentation are added just when there is none.
  const template =
    sisterQuestion(exercise, random) ?? withBankExerciseHelp(withBankPracticePresentation(exercise), skill);
  // Read from the template and not from the bank exercise, because a sister question can belong to
  // another model.
  const modelId = exerciseModelId(template);
  const asked = isConstructiveFractionModel(modelId)
    ? withHelpOf(template, newNumbers(modelId, template, used, random))
    : template;
  // withHelpOf returns a new object each time, so this holds whenever the constructive branch ran,
  // even if the generator fell back to the template. Exercises of other models add no parameters.
  if (asked !== template) used.parameters.add(constructiveParameterKey(asked));
  const question = worded(asked);
  // The key is taken after the wording is applied, so it belongs to the question as the child gets
  // it.
  if (isMatching(question)) used.equivalences.add(exerciseRepetitionKey(question));
  return question;
}

function newNumbers(modelId: string, template: Exercise, { parameters }: Used, random: RandomSource): Exercise {
  return generateConstructiveFraction(modelId, {
    random,
    prefix: epigraphId,
    excluded: parameters,
    // Hands back the template itself when the generator gives up, so the slot is still filled,
    // with the template's own numbers.
    fallback: () => template,
  });
}

function worded(exercise: Exercise): Exercise {
  // The presentation comes first, so the editorial settings are applied to the exercise as it will
  // be practised.
  return applyEditorialConfig(withBankPracticePresentation(exercise));
}

function withHelpOf({ help }: Exercise, exercise: Exercise): Exercise {
  // When the source has no help, the help of the new exercise is dropped and not kept, so an
  // explanation never comes from anywhere but the source.
  const { help: _, ...unexplained } = exercise;
  return help ? { ...exercise, help } : (unexplained as Exercise);
}

/** Half the time, a picture is written as a number instead of chosen, and all equivalent fractions are wanted instead of one. */
function sisterQuestion(exercise: Exercise, random: RandomSource): Exercise | undefined {
  const modelId = exerciseModelId(exercise);
  if (modelId === 'choose_mixed_number_from_visual') {
    // A number is drawn just for the two models that have a sister, so other exercises leave the
    // random sequence untouched. An undefined result tells slotQuestion to keep the bank exercise.
    return random() < 0.5 ? numberToWrite(exercise) : undefined;
  }
  if (modelId === `${MATCHING}.single`) return random() < 0.5 ? everyEquivalent(exercise) : undefined;
  return undefined;
}

function numberToWrite(exercise: Exercise): Exercise | undefined {
  // Without a picture there is nothing to write a number for, and undefined sends slotQuestion
  // back to the bank exercise.
  const visual = exercise.type === 'multiple-choice' ? exercise.mixedNumberVisual : undefined;
  if (!visual) return undefined;
  const { shape, wholeCount: whole, remainderNumerator: numerator, denominator } = visual;
  const id = `${exercise.id}/build`;
  const toWrite = buildMixedNumberFromVisual({ id, shape, whole, numerator, denominator, support: 'low' });
  return withHelpOf(exercise, toWrite);
}

function everyEquivalent(exercise: Exercise): Exercise | undefined {
  const fraction = shownFraction(exercise);
  if (!fraction) return undefined;
  // Doubling makes both terms even, so the divisor 2 leaves whole numbers. A bank fraction of 2/3
  // is passed on as 4/6, which can be simplified to 2/3 and expanded to 8/12.
  const matching = matchEquivalentFraction({
    id: `${exercise.id}/multiple`,
    numerator: 2 * fraction.numerator,
    denominator: 2 * fraction.denominator,
    factor: 2,
    simplificationDivisor: 2,
    selectionMode: 'multiple',
    support: 'low',
  });
  return withHelpOf(exercise, matching);
}

function shownFraction(exercise: Exercise) {
  const { type, math } = exercise;
  return type === 'multiple-choice' && math?.kind === 'fraction' ? math.fraction : undefined;
}

/** The bank asks nothing about expanding that may be practised: a question on equivalent fractions takes its place. */
function expansionQuestion(exercise: Exercise, used: Used, random: RandomSource): Exercise[] {
  // Serves both as the pattern for new numbers and as the fallback when the generator finds none.
  const template = expansionTemplate(exercise);
  for (let attempt = 0; attempt < MAX_REPLACEMENT_TRIES; attempt += 1) {
    const drawn = newNumbers(`${MATCHING}.single`, template, used, random);
    const [parameters, question] = [constructiveParameterKey(drawn), exerciseRepetitionKey(drawn)];
    // Both tests are needed: the first catches the same choice of numbers, the second a question
    // that other parameters or another slot already produced.
    const isNew = !used.parameters.has(parameters) && !used.equivalences.has(question);
    // Recorded even when the draw is rejected, so the next attempt excludes it. A fallback to the
    // template can therefore be accepted once at most.
    used.parameters.add(parameters);
    if (!isNew) continue;
    used.equivalences.add(question);
    // The help comes from the bank exercise of the slot. The expansion skill is added so that the
    // answer counts towards it, and the set keeps it from being listed twice.
    return [worded({ ...withHelpOf(exercise, drawn), skills: [...new Set([...drawn.skills, EXPANSION])] })];
  }
  return [];
}

function expansionTemplate(exercise: Exercise): MultipleChoiceExercise {
  return matchEquivalentFraction({
    ...expandedFraction(exercise),
    id: `${exercise.id}/expansion-replacement-template`,
    support: 'low',
  });
}

function expandedFraction(exercise: Exercise): { numerator: number; denominator: number; factor: number } {
  const fraction = shownFraction(exercise);
  // Uses the fraction the bank exercise shows, with its recorded factor if that is a usable one.
  if (fraction) return { ...fraction, factor: factorOrTwo(exercise.generation?.params.factor) };
  if (exercise.type === 'equivalent-fraction-missing-value') {
    const [left, right] = [exercise.left.fraction, exercise.right.fraction];
    // The factor is read off the two sides: 2/3 and 6/9 give 6 / 2 = 3. A simplification such as
    // 4/6 and 2/3 gives 0.5, which factorOrTwo replaces with 2.
    return { ...left, factor: factorOrTwo(right.numerator / left.numerator) };
  }
  // For an exercise with no fraction to borrow, the pattern is 3/5 expanded by 2, which is 6/10.
  return { numerator: 3, denominator: 5, factor: 2 };
}

function factorOrTwo(factor: unknown): number {
  // A factor of 1 would leave the fraction unchanged, and a broken ratio would not give whole
  // terms, so both become 2. The parameter is unknown because recorded params carry no fixed type.
  return isWholeWithin(factor, 2, Number.MAX_SAFE_INTEGER) ? factor : 2;
}
