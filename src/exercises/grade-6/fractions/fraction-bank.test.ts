/*
 * Checks the fraction bank, the recipes that draw on it and the new questions of the path.
 * Exercises from all three go through the same fault check, which finds the rule and the solver by
 * the model id of the exercise. The bank is built once and also pinned by its ids and their order,
 * while the recipes run over many seeds. Fixed random sources are used where a test depends on
 * which variant is reached first.
 */
import { describe, expect, test } from 'vitest';
import { FaultList } from '../../core/making/practice-fixtures';
import { fnv1a, type RandomSource, seededRandom } from '../../core/numbers/seeded-random';
import type { Exercise } from '../../core/record/exercise';
import { exerciseModelId } from '../../core/record/exercise-model';
import { exerciseRepetitionKey } from '../../core/record/exercise-repetition-key';
import { fractionRules, fractionSolvers } from '../../fractions/fraction-fixtures';
import { bankExercises, materializeBankExercises, withBankExerciseHelp } from './bank-exercises';
import { hasPracticeEligibleVariant, selectExerciseSlots, selectExercises } from './bank-selection';
import { type BankSkill, bankSkills } from './fraction-bank';
import {
  classOneCheckRecipe,
  classPracticeRecipes,
  classThreeCheckRecipe,
  classTwoCheckRecipe,
  fractionsPracticeRecipes,
} from './fraction-recipes';
import { epigraphId } from './fractions-ids';
import { createGuidedNumberLineExercise } from './number-line-reading';
import { generatePathExerciseVariant } from './path-variants';
import { classPracticeExercises, practiceExercises } from './recipe-practice';

/**
 * Collects the faults of all the exercises in one list, so a failure shows them together. A caller
 * may pass its own list to read more from it afterwards.
 */
function faultsOf(exercises: readonly Exercise[], faults = new FaultList()): string[] {
  for (const exercise of exercises) {
    const model = exerciseModelId(exercise) ?? '';
    // A model without an entry in either table passes undefined here, so a new kind of question
    // needs its rule or solver in the fixtures.
    faults.look(exercise, { rule: fractionRules[model], solver: fractionSolvers[model], again: true });
  }
  return [...faults.found];
}

describe('the bank', () => {
  const bank = materializeBankExercises();
  const exercises = bank.flatMap((entry) => entry.exercises);

  test('has one right answer to every question', () => {
    expect(faultsOf(exercises)).toEqual([]);
  });

  test('gives no answer away by its looks', () => {
    const list = new FaultList();
    // The return value is ignored: the call is there to fill `list`. An exercise that does not set
    // `practiceEnabled` counts as enabled.
    faultsOf(
      exercises.filter(({ practiceEnabled }) => practiceEnabled !== false),
      list,
    );
    expect(list.looks.tricks()).toEqual([]);
  });

  test('keeps the names and the order that phones and lessons know', () => {
    const ids = exercises.map(({ id }) => id);
    expect(ids).toHaveLength(145);
    // A hash of all ids in their order. Renaming, adding, removing or moving one changes it, so a
    // new value here means that the ids known elsewhere have changed.
    expect(fnv1a(ids.join())).toBe(1_790_286_609);
  });

  test('trains the skill that it lists', () => {
    for (const { skill, exercises } of bank) {
      // Compares whole sets, so an exercise that also lists a second skill fails as well.
      expect(new Set(exercises.flatMap(({ skills }) => skills))).toEqual(new Set([skill]));
    }
  });

  test('keeps expansions and comparisons on the line out of practice', () => {
    const isAsked = (skill: BankSkill) =>
      hasPracticeEligibleVariant(skill, ({ practiceEnabled }) => practiceEnabled !== false);
    // Expansion is the one skill with nothing to ask in practice. Basic comparison stays
    // available, although four of its exercises are switched off.
    expect(bankSkills.filter((skill) => !isAsked(skill))).toEqual(['fractions.expansion']);
    expect(bankExercises('fractions.compare-basic').filter((one) => one.practiceEnabled === false)).toHaveLength(4);
  });
});

describe('help', () => {
  const helpOf = (name: string) => {
    const exercises = bankSkills.flatMap(bankExercises);
    // The slash before the name keeps `half` from matching a longer name that ends the same way.
    // An unknown name gives two undefined values instead of an error.
    const { explanation, screen } = exercises.find(({ id }) => id.endsWith(`/${name}`))?.help ?? {};
    return [explanation?.stepId, screen?.helpId];
  };

  test.each([
    ['choose-six-tenths', 'fraction-set-introduction', undefined],
    ['color-five-eighths', 'pizza-introduction', undefined],
    ['nine-twelfths-by-three', 'simplifying-fractions', undefined],
    ['common-divisor-16-24', 'common-divisor', 'find-common-divisor'],
    ['already-3-8', 'three-fourths-cannot-simplify', 'check-fraction-simplified'],
    ['half', 'fraction-number-line', undefined],
  ])('of %s is %s with %s', (name, step, screen) => {
    expect(helpOf(name)).toEqual([step, screen]);
  });

  test('that an exercise brings along stays', () => {
    const [exercise] = bankExercises('fractions.equivalence');
    // `toBe` asks for the same object, not an equal copy, even though the skill passed here is a
    // different one.
    expect(withBankExerciseHelp(exercise!, 'fractions.simplification')).toBe(exercise);
  });
});

describe('a recipe', () => {
  const recipes = [
    classOneCheckRecipe,
    classTwoCheckRecipe,
    classThreeCheckRecipe,
    ...Object.values(classPracticeRecipes),
    ...fractionsPracticeRecipes,
  ];

  test('is filled with different exercises, one of them at most on common divisors', () => {
    for (let seed = 0; seed < 20; seed += 1) {
      for (const recipe of recipes) {
        // No shortfall is allowed, so this throws if any recipe cannot be filled for one of the
        // seeds.
        const chosen = selectExercises(recipe, seededRandom(seed));
        // Skills are compared in order: each slot has to hold the skill that the recipe names at
        // that place.
        expect(chosen.map(({ skills }) => skills[0])).toEqual(recipe);
        expect(new Set(chosen.map(({ id }) => id)).size).toBe(recipe.length);
        const divisors = chosen.filter(({ generation }) => generation?.generatorId === 'choose_common_divisor');
        // Selection gives every question about a common divisor the same identity, whatever its
        // numbers, so a second one is refused.
        expect(divisors.length).toBeLessThan(2);
      }
    }
  });

  test('becomes a practice with other numbers in most slots', () => {
    const practices = (random: RandomSource) => [
      ...Object.keys(classPracticeRecipes).map((classId) => classPracticeExercises(classId, random)),
      practiceExercises(random),
    ];
    // Each seed gives a list of practices and each practice a list of exercises, hence two levels
    // to flatten.
    expect(faultsOf(Array.from({ length: 5 }, (_, seed) => practices(seededRandom(seed))).flat(2))).toEqual([]);
    expect(() => classPracticeExercises('algebra')).toThrow('No practice recipe for class algebra');
  });

  test('that asks for more than there is fails, or leaves the slot out', () => {
    const line: BankSkill = 'fractions.number-line';
    // The number line has three variants in the bank, so its fourth slot finds the list empty.
    const recipe = [line, line, line, line, 'fractions.equivalence'] as const;
    expect(() => selectExerciseSlots(recipe)).toThrow(`Not enough exercise variants for ${line}`);
    const filled = selectExerciseSlots(recipe, () => 0.99, undefined, { allowShortfall: true });
    // Index 3 is missing and 4 is not moved up: slots keep their place in the recipe when one is
    // left out.
    expect(filled.map(({ index }) => index)).toEqual([0, 1, 2, 4]);
    // Here variants are left but none is accepted, which gives the other message.
    expect(() => selectExerciseSlots(recipe, Math.random, () => false)).toThrow(
      `No eligible exercise variants for ${line}`,
    );
  });

  test('can keep a kind of question from asking the same twice', () => {
    // Nine slots may be more than the unique questions can fill, so the call below allows a
    // shortfall. A source of 0 makes the draw repeatable.
    const recipe = Array<BankSkill>(9).fill('fractions.equivalence');
    const model = 'match_equivalent_fraction.select-equivalent';
    const chosen = selectExercises(recipe, () => 0, undefined, true, [model]);
    // Only questions of the named model are compared; the others may ask the same thing twice.
    const keys = chosen.map(exerciseRepetitionKey).filter((key) => key.startsWith(model));
    expect(new Set(keys).size).toBe(keys.length);
  });
});

describe('a stop of the path', () => {
  test.each(['fractions.part-whole', 'fractions.number-line'] as const)('finds new questions on %s', (skill) => {
    const random = seededRandom(skill);
    // All 200 calls share one random source, so the draws differ from each other yet repeat from
    // run to run.
    expect(faultsOf(Array.from({ length: 200 }, () => generatePathExerciseVariant(skill, random)))).toEqual([]);
  });

  test('goes back to the bank when the learner knows them all', () => {
    const known = new Set<string>();
    for (let asked = 0; asked < 27; asked += 1) {
      // Each call is told the ids already seen. A size of 27 after 27 calls proves that none came
      // twice.
      known.add(generatePathExerciseVariant('fractions.number-line', Math.random, known).id);
    }
    expect(known.size).toBe(27);
    const next = generatePathExerciseVariant('fractions.number-line', Math.random, known);
    // With every new question known, the result is a fixed bank exercise in spite of
    // `Math.random`.
    expect(next.id).toBe(`${epigraphId}/bank/number-line/half`);
  });

  test('asks nothing of a value that it is told to leave out', () => {
    // With a source of 0 both calls would draw alike, so a different question can only come from
    // the last argument. That set holds repetition keys, while the one before it holds ids.
    const asked = generatePathExerciseVariant('fractions.part-whole', () => 0);
    const other = generatePathExerciseVariant(
      'fractions.part-whole',
      () => 0,
      new Set(),
      new Set([exerciseRepetitionKey(asked)]),
    );
    expect(exerciseRepetitionKey(other)).not.toBe(exerciseRepetitionKey(asked));
  });
});

test('the line of a lesson has all its marks labelled', () => {
  const exercise = createGuidedNumberLineExercise('read-four-fifths-on-number-line', 4, 5);
  expect(exercise.numberLinePresentation?.labelMode).toBe('all');
  // Pins the order as well as the values: the answer 4/5, then the two marks before it, then 4/6,
  // which keeps the numerator but counts one part too many.
  expect(exercise.options.map(({ fraction }) => `${fraction?.numerator}/${fraction?.denominator}`)).toEqual([
    '4/5',
    '3/5',
    '2/5',
    '4/6',
  ]);
});
