/** Which skills a practice or a check of the grade 6 fraction lesson asks, slot by slot. */
import type { BankSkill } from './fraction-bank';

/** A skill may fill several slots, each with another exercise. */
export type PracticeRecipe = readonly BankSkill[];

/**
 * Gives three of the four questions of this check. The fourth, on the equivalents of 6/8, is added
 * after the draw, so a slot added here makes the check longer than the tests expect.
 */
export const classOneCheckRecipe: PracticeRecipe = [
  'fractions.part-whole',
  'fractions.equivalence',
  'fractions.simplification',
];
/**
 * Practice in this class also covers 'fractions.proper-improper', 'fractions.number-line' and
 * 'fractions.mixed-number-meaning'. The check leaves those out.
 */
export const classTwoCheckRecipe: PracticeRecipe = [
  'fractions.improper-to-mixed',
  'fractions.compare-basic',
  'fractions.compare-cross-products',
];
/**
 * Equal denominators are practised in this class but not checked. The three slots follow the steps
 * of the work: find the denominator, then add, then subtract.
 */
export const classThreeCheckRecipe: PracticeRecipe = [
  'fractions.common-denominator',
  'fractions.add-unlike-denominators',
  'fractions.subtract-unlike-denominators',
];

/** By the id of the class. */
export const classPracticeRecipes: Readonly<Record<string, PracticeRecipe>> = {
  'understanding-fractions': [
    'fractions.part-whole',
    'fractions.equivalence',
    'fractions.expansion',
    'fractions.expansion',
    'fractions.expansion',
    'fractions.simplification',
    'fractions.simplification',
    'fractions.simplification',
  ],
  'larger-fractions-and-comparison': [
    'fractions.proper-improper',
    'fractions.number-line',
    'fractions.mixed-number-meaning',
    'fractions.improper-to-mixed',
    'fractions.compare-basic',
    'fractions.compare-basic',
    'fractions.compare-cross-products',
    'fractions.compare-cross-products',
  ],
  'adding-and-subtracting-fractions': [
    'fractions.add-like-denominators',
    'fractions.subtract-like-denominators',
    'fractions.common-denominator',
    'fractions.common-denominator',
    'fractions.add-unlike-denominators',
    'fractions.add-unlike-denominators',
    'fractions.subtract-unlike-denominators',
    'fractions.subtract-unlike-denominators',
  ],
};

/**
 * Ten slots with ten different skills. It has addition with unlike denominators but no subtraction
 * of that kind, which recipe B asks twice.
 */
export const fractionsPracticeRecipeA: PracticeRecipe = [
  'fractions.part-whole',
  'fractions.expansion',
  'fractions.simplification',
  'fractions.mixed-number-meaning',
  'fractions.compare-basic',
  'fractions.compare-cross-products',
  'fractions.add-like-denominators',
  'fractions.subtract-like-denominators',
  'fractions.common-denominator',
  'fractions.add-unlike-denominators',
];
/**
 * Also ten slots, but nine skills, as subtraction with unlike denominators fills the last two.
 * Neither recipe asks 'fractions.proper-improper' or 'fractions.number-line'.
 */
export const fractionsPracticeRecipeB: PracticeRecipe = [
  'fractions.equivalence',
  'fractions.expansion',
  'fractions.simplification',
  'fractions.improper-to-mixed',
  'fractions.compare-basic',
  'fractions.compare-cross-products',
  'fractions.common-denominator',
  'fractions.add-unlike-denominators',
  'fractions.subtract-unlike-denominators',
  'fractions.subtract-unlike-denominators',
];
/**
 * As a constant tuple it keeps its length of two in the type, so a position beyond the second is a
 * compile error.
 */
export const fractionsPracticeRecipes = [fractionsPracticeRecipeA, fractionsPracticeRecipeB] as const;
