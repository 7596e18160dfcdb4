/**
 * Which skills an exercise trains. Generators name skills in their own words; the learning path names them canonically,
 * and the same word can mean another skill in another grade.
 */
import type { Exercise } from '@/exercises/core/record/exercise';
import type { SchoolGrade } from '@/exercises/core/record/school-grade';

/** The canonical skills of an exercise, each once, in the order of its own skills. */
export function canonicalSkillsForExerciseForGrade(exercise: Exercise, grade: SchoolGrade): string[] {
  // The exercise is passed along because in grade 6 one skill word depends on the generator that
  // made it. A word that the grade does not know becomes undefined here and is dropped on the next
  // line.
  const skills = exercise.skills.map((skill) => canonicalSkill(skill, grade, exercise));
  // Two words of one exercise can lead to the same canonical skill: in grade 6 both
  // 'math.decimal-place-value' and 'math.decimal-places' give 'math.grade6.decimal-place-value'.
  // The set keeps the first of them in its place. An exercise with no known word gives an empty
  // list.
  return [...new Set(skills.filter((skill) => skill !== undefined))];
}

/** Whether the skill is among them, without listing them: asked of every answer that a learner has given. */
export function trainsCanonicalSkill(exercise: Exercise, grade: SchoolGrade, canonicalSkillId: string): boolean {
  // Goes through the same canonicalSkill as the full list, so the two functions cannot disagree.
  // It stops at the first match and builds neither array nor set. A word unknown to the grade
  // gives undefined, which equals no skill id.
  return exercise.skills.some((skill) => canonicalSkill(skill, grade, exercise) === canonicalSkillId);
}

/**
 * Reads the words as grade 6 does, whatever grade the exercise was made for. Words that only other
 * grades know are dropped: 'math.grade4.average' yields nothing here. Where the grade can differ,
 * canonicalSkillsForExerciseForGrade is the one to call.
 */
export function canonicalSkillsForExercise(exercise: Exercise): string[] {
  return canonicalSkillsForExerciseForGrade(exercise, 6);
}

/**
 * Translates one skill word for one grade, or gives undefined if the grade does not train it. The
 * grade decides the meaning: 'math.powers-of-ten' stays as it is in grade 4, becomes
 * 'math.grade5.powers-of-ten' in grade 5, and is unknown in grade 6, whose exercises say
 * 'math.grade6.powers-of-ten'.
 */
function canonicalSkill(skill: string, grade: SchoolGrade, exercise: Exercise): string | undefined {
  switch (grade) {
    case 2:
    case 3:
      // Grades 2 and 3 have no table: their words are already canonical and are told by their
      // beginning, so a new skill needs no entry in this file. 'math.grade2.clock' passes in grade
      // 2 and is undefined in grade 3.
      return skill.startsWith(earlySkillPrefixes[grade]) ? skill : undefined;
    case 4:
      return grade4Skills.get(skill);
    case 5:
      return grade5Skills.get(skill);
    default:
      // This word has to be caught before the table is asked, since the table sees only the word
      // and not the generator. With generator 'is_fraction_simplified' the skill is
      // 'math.fractions.common-divisor'; with 'simplify_fraction' it is
      // 'math.fractions.simplification'. Other generators get no canonical skill for it.
      return skill === 'fractions.simplification'
        ? simplificationSkills.get(exercise.generation?.generatorId ?? '')
        : grade6Skills.get(skill);
  }
}

/** Skills that already have their canonical name. */
function unchanged(...skills: readonly string[]): [string, string][] {
  // Pairs each name with itself, the entry shape the Map constructor takes, so these names can be
  // spread in among renamed ones.
  return skills.map((skill) => [skill, skill]);
}

/**
 * The closing dot belongs to the prefix, so that only the whole grade segment matches. The literal
 * keys let canonicalSkill index this with the grade once the switch has narrowed it to 2 or 3.
 */
const earlySkillPrefixes = { 2: 'math.grade2.', 3: 'math.grade3.' } as const;

/**
 * Nothing is renamed in grade 4, so this map serves as a list of the accepted words. A skill
 * missing here is dropped without an error, even if skill-models.ts has models for it. The names
 * without a grade in them are canonical for grade 4 all the same.
 */
const grade4Skills: ReadonlyMap<string, string> = new Map(
  unchanged(
    'math.grade4.add-subtract-problems',
    'math.grade4.mental-add-subtract',
    'math.grade4.mental-multiplication',
    'math.grade4.division-basics',
    'math.grade4.divisibility',
    'math.grade4.divide-powers-of-ten',
    'math.grade4.average',
    'math.grade4.fraction-meaning',
    'math.grade4.fraction-problems',
    'math.grade4.proper-improper',
    'math.grade4.fraction-comparison',
    'math.grade4.rounding',
    'math.grade4.length',
    'math.grade4.mass',
    'math.grade4.time',
    'math.grade4.money',
    'math.decimal-grouping',
    'math.decimal-place-value',
    'math.decimal-composition',
    'math.decimal-zero',
    'math.natural-sequence',
    'math.natural-order',
    'math.natural-patterns',
    'math.powers-of-ten',
    'math.decimal-reading',
    'math.decimal-decomposition',
    'math.roman-symbol-values',
    'math.roman-addition',
    'math.roman-subtraction',
    'math.roman-addition-and-subtraction',
    'math.roman-repetition',
  ),
);

/**
 * The left side is the word an exercise carries, the right side the canonical skill, which must
 * match a key in skill-models.ts to have models. Words shared with grade 4 get a grade 5 name, so
 * that progress in one grade is not taken for the other. The exception is
 * 'math.decimal-decomposition', which keeps its name and so leads to the same model in both
 * grades.
 */
const grade5Skills: ReadonlyMap<string, string> = new Map([
  ['math.decimal-grouping', 'math.grade5.decimal-grouping'],
  ['math.decimal-composition', 'math.grade5.decimal-composition'],
  ['math.place-value', 'math.grade5.place-value'],
  ['math.decimal-orders', 'math.grade5.decimal-orders'],
  ['math.decimal-reading', 'math.grade5.decimal-reading'],
  ['math.decimal-classes', 'math.grade5.decimal-classes'],
  ['math.powers-of-ten', 'math.grade5.powers-of-ten'],
  ['math.natural-order', 'math.grade5.natural-order'],
  ['math.natural-addition', 'math.grade5.natural-addition'],
  ['math.natural-subtraction', 'math.grade5.natural-subtraction'],
  ['math.inverse-add-subtract', 'math.grade5.inverse-add-subtract'],
  ['math.operation-order', 'math.grade5.operation-order'],
  ['math.add-subtract-problems', 'math.grade5.add-subtract-problems'],
  ['math.natural-equations', 'math.grade5.natural-equations'],
  ['math.natural-inequalities', 'math.grade5.natural-inequalities'],
  ...unchanged(
    'math.decimal-decomposition',
    'math.grade5.natural-patterns',
    'math.grade5.multiplication',
    'math.grade5.powers',
    'math.grade5.roots',
    'math.grade5.division',
    'math.grade5.division-problems',
    'math.grade5.multiples-divisors',
    'math.grade5.divisibility',
    'math.grade5.primes',
    'math.grade5.lcm-gcd',
    'math.grade5.fractions-mixed',
    'math.grade5.fractions-equivalent',
    'math.grade5.fractions-compare',
    'math.grade5.decimal-fractions',
    'math.grade5.decimal-compare',
    'math.grade5.fractions-add-subtract',
    'math.grade5.fractions-multiply-divide',
    'math.grade5.fraction-problems',
    'math.grade5.decimal-add-subtract',
    'math.grade5.decimal-multiply',
  ),
]);

/**
 * Several words may lead to one skill, as the two for 'math.grade6.decimal-place-value' do.
 * 'fractions.simplification' is left out on purpose: canonicalSkill settles it first, so an entry
 * for it here would never be read.
 */
const grade6Skills: ReadonlyMap<string, string> = new Map([
  ['fractions.part-whole', 'math.fractions.part-whole'],
  ['fractions.equivalence', 'math.fractions.equivalence'],
  ['fractions.expansion', 'math.fractions.expansion'],
  ['fractions.proper-improper', 'math.fractions.proper-improper'],
  ['fractions.number-line', 'math.fractions.number-line'],
  ['fractions.mixed-number-meaning', 'math.fractions.mixed-number-meaning'],
  ['fractions.improper-to-mixed', 'math.fractions.improper-to-mixed'],
  ['fractions.compare-basic', 'math.fractions.compare-basic'],
  ['fractions.compare-cross-products', 'math.fractions.compare-cross-products'],
  ['fractions.add-like-denominators', 'math.fractions.add-like-denominators'],
  ['fractions.subtract-like-denominators', 'math.fractions.subtract-like-denominators'],
  ['fractions.common-denominator', 'math.fractions.common-denominator'],
  ['fractions.add-unlike-denominators', 'math.fractions.add-unlike-denominators'],
  ['fractions.subtract-unlike-denominators', 'math.fractions.subtract-unlike-denominators'],
  ['fractions.part-of-quantity', 'math.fractions.part-of-quantity'],
  ['fractions.part-as-fraction', 'math.fractions.part-as-fraction'],
  ['fractions.find-total', 'math.fractions.find-total'],
  ['math.decimal-fraction-notation', 'math.grade6.decimal-fraction-notation'],
  ['math.decimal-place-value', 'math.grade6.decimal-place-value'],
  ['math.decimal-places', 'math.grade6.decimal-place-value'],
  ['math.decimal-represent-compare', 'math.grade6.decimal-represent-compare'],
  ...unchanged(
    'math.decimal-divided-by-natural',
    'math.decimal-division-transformation',
    'math.decimal-divided-by-decimal',
    'math.fraction-decimal-equivalence',
    'math.decimal-result-classification',
    'math.decimal-period',
    'math.grade6.roman-numerals',
    'math.grade6.powers-of-ten',
    'math.grade6.natural-number-line',
    'math.grade6.natural-sequences',
    'math.grade6.equation-solutions',
    'math.grade6.solve-equations',
    'math.grade6.multi-step-equations',
    'math.grade6.natural-inequalities',
    'math.grade6.algebraic-language',
    'math.grade6.equation-problems',
  ),
]);

/** In grade 6, "fractions.simplification" is two skills, told apart by the generator. */
const simplificationSkills: ReadonlyMap<string, string> = new Map([
  ['choose_common_divisor', 'math.fractions.common-divisor'],
  ['is_fraction_simplified', 'math.fractions.common-divisor'],
  ['simplify_fraction', 'math.fractions.simplification'],
]);
