/*
 * Holds the authored paths of grades 2 to 6 to their structural rules, compares node skills with
 * the tables of the exercise sources, and pins down lookups, practice lengths and session ids. The
 * structural tests share two lists built while this module loads, so a grade module that throws on
 * import stops the whole run before its first test. One test loads a grade module a second time,
 * against a mocked class list, to see it refuse.
 */
import { describe, expect, onTestFinished, test, vi } from 'vitest';
import { addSubtractSkills as grade2AddSubtract } from '@/exercises/grade-2/addition-subtraction/add-subtract-ids';
import { multiplyDivideSkills } from '@/exercises/grade-2/multiplication-division/multiply-divide-ids';
import { addSubtractSkills as grade3AddSubtract } from '@/exercises/grade-3/addition-subtraction/add-subtract-ids';
import { naturalSkills as grade3Naturals } from '@/exercises/grade-3/natural-numbers/natural-ids';
import { divisionSkills as grade4Division } from '@/exercises/grade-4/division/mental-division-ids';
import { fractionSkills as grade4Fractions } from '@/exercises/grade-4/fractions/fractions-ids';
import { decimalSkills } from '@/exercises/grade-5/decimals/decimals-ids';
import { divisionSkills as grade5Division } from '@/exercises/grade-5/division/division-ids';
import { fractionSkills as grade5Fractions } from '@/exercises/grade-5/fractions/fractions-ids';
import { multipleSkills } from '@/exercises/grade-5/multiples-divisors/multiples-ids';
import { multiplicationSkills } from '@/exercises/grade-5/multiplication-powers-roots/multiplication-ids';
import { problemSkills } from '@/exercises/grade-6/equation-problems/equation-problems-ids';
import { equationSkills } from '@/exercises/grade-6/equation-procedures/equations-ids';
import { naturalSkills as grade6Naturals } from '@/exercises/grade-6/natural-numbers/naturals-ids';
import {
  allLearningPathNodesForGrade,
  grades,
  learningPathActivitySessionConfig,
  learningPathForGrade,
  learningPathNodeById,
  learningPathsByGrade,
  practiceQuestionCountForNode,
} from './learning-path';

const paths = grades.map((grade) => learningPathsByGrade[grade]);
const nodes = grades.flatMap(allLearningPathNodesForGrade);

describe('the authored paths', () => {
  test('give every path, unit, block and node an id of its own', () => {
    const ids = paths.flatMap((path) => [
      path.id,
      ...path.units.map(({ id }) => id),
      ...path.blocks.map(({ id }) => id),
    ]);
    // Ids of paths, units, blocks and nodes go into one pool, so a node may not even share its id
    // with a block of another grade. The filter keeps repeats only, so a failure names them.
    // Lookup by id returns the first match in grade order, and a second node with the same id
    // could never be found.
    const all = [...ids, ...nodes.map(({ id }) => id)];
    expect(all.filter((id, index) => all.indexOf(id) !== index)).toEqual([]);
    // Node counts for grades 2 to 6 in that order, 90 in all. Adding or removing a node means
    // changing its number here.
    expect(grades.map((grade) => allLearningPathNodesForGrade(grade).length)).toEqual([17, 15, 22, 23, 13]);
  });

  test.each(paths)('$id: the units cover the blocks in order, and no section is split', ({ units, blocks }) => {
    // Comparing the flattened lists catches a block that is left out, listed twice or out of
    // order, also across the border between two units.
    expect(units.flatMap(({ blockIds }) => blockIds)).toEqual(blocks.map(({ id }) => id));
    // Keeps a heading only where it differs from the one before. Blocks headed A, A, B leave A, B
    // and pass; A, B, A leave three headings but two distinct ones, so the split section fails.
    const headings = blocks.map(({ sectionTitle }) => sectionTitle).filter((title, i, all) => title !== all[i - 1]);
    expect(new Set(headings).size).toBe(headings.length);
  });

  test('say in one sentence what each node practises', () => {
    // A capital letter, 22 to 152 characters other than a full stop, then the closing one: 24 to
    // 154 characters in total. A full stop inside, as in an abbreviation, fails too.
    expect(nodes.filter(({ goal }) => !/^\p{Lu}[^.]{22,152}\.$/u.test(goal))).toEqual([]);
  });

  // Skill tables by the name that nodes give in practiceSource. A node whose source has no entry
  // here goes unchecked in the test below, so a new source needs its table added.
  const skillsBySource: Record<string, Readonly<Record<string, string>>> = {
    'grade2-add-subtract': grade2AddSubtract,
    'grade2-multiply-divide': multiplyDivideSkills,
    'grade3-naturals': grade3Naturals,
    'grade3-add-subtract': grade3AddSubtract,
    'grade4-division': grade4Division,
    'grade4-fractions': grade4Fractions,
    'grade5-decimals': decimalSkills,
    'grade5-division': grade5Division,
    'grade5-fractions': grade5Fractions,
    'grade5-multiples': multipleSkills,
    'grade5-multiplication': multiplicationSkills,
    'grade6-equations': equationSkills,
    'grade6-equation-problems': problemSkills,
    'grade6-naturals': grade6Naturals,
  };

  // Order counts: the first class must train the first listed skill, and so on. A class id unknown
  // to its source maps to undefined and fails the comparison, which reports the node id.
  test('ask each source for the classes that train the skills of the node', () => {
    for (const { id, practiceSource = '', practiceClassIds, skills } of nodes) {
      const skillByClass = skillsBySource[practiceSource];
      if (skillByClass)
        expect(
          practiceClassIds?.map((classId) => skillByClass[classId]),
          id,
        ).toEqual(skills);
    }
  });
});

test.each([
  [4, 'grade-4/natural-numbers/natural-numbers-ids'],
  [5, 'grade-5/equalities/equalities-ids'],
])('the path of grade %i does not load without the classes it names', async (grade, ids) => {
  const classDefinitions = [{ id: 'only', title: 'Una sola clase' }];
  // doMock is not hoisted and affects later imports only, so the real paths loaded at the top stay
  // as they are.
  vi.doMock(`@/exercises/${ids}`, () => ({ epigraphId: 'some-lesson', classDefinitions }));
  // Registered before the expectation, so the mock is removed even when that fails.
  onTestFinished(() => void vi.doUnmock(`@/exercises/${ids}`));
  // The query makes this a module of its own. Without it the import would return the grade module
  // already loaded with the real classes, and nothing would throw.
  await expect(import(`./grade-${grade}.ts?incomplete`)).rejects.toThrow(
    `Grade ${grade} learning path requires its authored class definitions`,
  );
});

test('nodes are found in every grade, with what their block and path say', () => {
  expect(learningPathNodeById('grade-4-rounding')).toMatchObject({
    grade: 4,
    blockId: 'grade-4-natural-numbers',
    sectionTitle: 'Números naturales',
  });
  const fractions = 'math-6-numeros-fraccionarios/fracciones-y-numeros-fraccionarios';
  expect(learningPathNodeById('which-is-greater')?.epigraphId).toBe(fractions);
  expect(learningPathNodeById('nowhere')).toBeUndefined();
  // Grades 1 and 7 lie just outside the served range of 2 to 6.
  expect([1, 7].map(learningPathForGrade)).toEqual([undefined, undefined]);
  expect(allLearningPathNodesForGrade(7)).toEqual([]);
});

test.each([
  ['grade-2-problems', 6],
  ['grade-3-data', 8],
  ['parts-of-a-whole', 6],
  // Four nodes go by their number of skills.
  ['grade-4-read-and-compare-large-numbers', 8],
  ['grade-5-read-and-compare-large-numbers', 8],
])('the practice of %s has %i questions', (nodeId, count) => {
  const node = learningPathNodeById(nodeId);
  // An id that no longer exists gives undefined here and fails against the count, rather than
  // throwing.
  expect(node && practiceQuestionCountForNode(node)).toBe(count);
});

test('without a length of its own, a practice asks two questions for each skill, from 4 to 8', () => {
  // One skill gives 2, raised to 4; three give 6; five give 10, cut to 8. That cut comes from the
  // rule for skills, as the general maximum is 10.
  const lengths = [1, 3, 5].map((count) => practiceQuestionCountForNode({ skills: Array(count).fill('some-skill') }));
  expect(lengths).toEqual([4, 6, 8]);
});

// An unknown node does not throw: it falls back to grade 6 and the id of that path.
test.each([
  ['grade-3-money', 3, 'math-3-learning-path'],
  ['nowhere', 6, 'math-6-fractions-path'],
])('the practice of %s is a session of grade %i', (nodeId, grade, pathId) => {
  // The activity id joins path, node, run mode, step index and step id in this order. A session
  // under way is resumed only when it agrees, so a changed format would cut learners off from
  // theirs.
  expect(learningPathActivitySessionConfig(nodeId, 'learn', 0, 'practice', 'scored')).toEqual({
    mode: 'scored',
    context: { kind: 'learning-path', grade, activityId: `${pathId}/${nodeId}/learn/0/practice` },
  });
});
