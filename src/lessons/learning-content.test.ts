/** The lessons as the path finds them: every exercise has its page, and every sum on a page is right. */
import type { ReactElement } from 'react';
import { describe, expect, test, vi } from 'vitest';
import { explainedByDecimalConcept } from '@/exercises/core/checks/decimal-help-concepts';
import { numbersIn } from '@/exercises/core/making/practice-fixtures';
import { seededRandom } from '@/exercises/core/numbers/seeded-random';
import type { Exercise } from '@/exercises/core/record/exercise';
import { epigraphId as divisionLesson } from '@/exercises/grade-4/division/mental-division-ids';
import { allLearningPathNodesForGrade, grades } from '@/learning/path/learning-path';
import { generateNodeSpecificCandidates } from '@/learning/practice/node-candidates';
import { type Epigraph, type ExplanationView, explanationScreen } from './epigraph';
import { availableLearningContent, learningContentById, learningContentFor } from './learning-content';
import { Lesson, type LessonExample } from './page/lesson-frame';
import { spokenExample } from './page/lesson-text';
import { statements } from './page/sums-fixtures';

// Pages are read here as data.
vi.mock('@/app/ui/ui-kit', () => ({ Copy: 'Copy', Description: 'Description', Heading: 'Heading' }));

/**
 * Grades with an empty list are left out, so the tests below run only where there are lessons. A
 * grade joins them as soon as the registry returns a lesson for it.
 */
const taughtGrades = grades.filter((grade) => availableLearningContent(grade).length > 0);

describe('the registry', () => {
  test('finds a lesson by grade and id, and by its slot in the main chapter', () => {
    for (const grade of taughtGrades) {
      const lessons = availableLearningContent(grade);
      for (const lesson of lessons) {
        expect(learningContentById(grade, lesson.id)).toBe(lesson);
        // Asks another grade for the same id: grade 3 for the lessons of grade 2, and grade 2 for
        // those of all others. Grade 2 cannot ask itself, since it would find the lesson.
        expect(learningContentById(grade === 2 ? 3 : 2, lesson.id)).toBeUndefined();
      }
      // In grade 6, other lessons stand around those of the main chapter.
      const mainChapter = lessons.filter(({ id }) => grade !== 6 || id.startsWith('math-6-numeros-fraccionarios/'));
      // Every index of the whole list is tried as a slot. Grade 6 has six lessons but three in the
      // main chapter, so slots 0 to 2 find those and 3 to 5 give undefined, which filter(Boolean)
      // drops. The comparison checks their order, too.
      expect(lessons.map((_, slot) => learningContentFor(grade, 'main', slot)).filter(Boolean)).toEqual(mainChapter);
      expect(learningContentFor(grade, 'geometry', 0)).toBeUndefined();
    }
  });

  test('has nothing for other grades, slots and kinds of value', () => {
    expect(availableLearningContent(1)).toEqual([]);
    expect(availableLearningContent('2' as unknown as number)).toEqual([]);
    // Grade 2 has two lessons, so slot 2 lies just past the end. The string '0' would find the
    // first lesson if the array were simply indexed; it finds nothing because slots are compared
    // strictly.
    for (const slot of [2, -1, 0.5, '0' as unknown as number]) {
      expect(learningContentFor(2, 'main', slot)).toBeUndefined();
    }
  });

  test('keeps its own list out of reach', () => {
    const list = availableLearningContent(3);
    const [first] = list;
    // Reverses the caller's array in place. If the registry had handed out its own, the next call
    // would begin with the last lesson and the line below would fail.
    list.reverse();
    expect(availableLearningContent(3)[0]).toBe(first);
  });
});

// Checks both directions: each generated exercise must open a page of its lesson, and each page
// opened is noted in explained, so that the second loop can find the rest. Pages are noted as
// component functions and not as ids, so a page with two ids counts as opened by either.
test.each(taughtGrades)('every exercise of grade %i finds the page that explains it', (grade) => {
  const explained = new Set<ExplanationView | undefined>();
  const explain = (lesson: Epigraph, exercise: Exercise) => {
    const { id, help: { explanation, screen } = {} } = exercise;
    // Where exercises of several grades share a concept, the lesson explains it under the same id or on a help screen.
    const isConcept = explainedByDecimalConcept(exercise);
    // Gathers up to two references: the explanation and the help screen. For a shared concept this
    // lesson's id replaces the one in the exercise, and where it has a help screen only that is
    // checked. An ordinary exercise without an explanation yields undefined as its lesson id,
    // which fails the comparison.
    for (const [epigraphId, pageId] of [
      ...(isConcept && screen ? [] : [[isConcept ? lesson.id : explanation?.epigraphId, explanation?.stepId]]),
      ...(screen ? [[screen.epigraphId, screen.helpId]] : []),
    ]) {
      const page = explanationScreen(lesson, pageId);
      expect([epigraphId, typeof page], `${id} opens a page ${pageId} of this lesson`).toEqual([lesson.id, 'function']);
      explained.add(page);
    }
  };
  for (const node of allLearningPathNodesForGrade(grade)) {
    const lesson = learningContentById(grade, node.epigraphId);
    if (!lesson) continue; // still to be written
    for (const seed of [1, 2, 3, 4]) {
      const exercises = generateNodeSpecificCandidates(node, seededRandom(`${node.id} ${seed}`));
      for (const exercise of exercises) explain(lesson, exercise);
    }
  }
  // And no page waits for an exercise in vain, unless it leads on to the next step of a lesson that also asks.
  for (const lesson of availableLearningContent(grade)) {
    const guided = lesson.steps.flatMap((step) => (step.type === 'guided' ? [step.exercise] : []));
    for (const exercise of guided) explain(lesson, exercise);
    // A single guided step in the lesson excuses all its unopened explanation steps, but none of
    // its help screens. In a lesson without guided steps, each page must have been opened.
    const idle = pagesOf(lesson).filter(({ component, isStep }) => !explained.has(component) && !(isStep && guided[0]));
    expect(idle, 'pages that no question opens').toEqual([]);
  }
});

/** Each page once, however many ids it has. */
function pagesOf({ steps, helpScreens = {} }: Epigraph) {
  // The order of the two loops matters: set() on a component that is already there replaces its
  // entry. A page that is both help screen and step therefore ends as a step, which the search for
  // idle pages treats differently.
  const pages = new Map<ExplanationView, { id: string; isStep: boolean }>();
  for (const [id, component] of Object.entries(helpScreens)) pages.set(component, { id, isStep: false });
  for (const step of steps) if (step.type === 'explanation') pages.set(step.component, { id: step.id, isStep: true });
  return [...pages].map(([component, page]) => ({ ...page, component }));
}

test.each(taughtGrades.flatMap(availableLearningContent))(
  '$id asks as much as it announces',
  ({ classes, steps, assessment }) => {
    expect(new Set(steps.map(({ id }) => id)).size).toBe(steps.length);
    for (const { id, checkExercises, checkQuestionCount } of classes) {
      if (!checkExercises) continue;
      // Three questions may well come twice by chance, but not four times.
      const [first = [], ...others] = Array.from({ length: 4 }, () => checkExercises());
      // A class that announces no count is compared with its own length, so only announced counts
      // are tested here.
      expect(first.length, id).toBe(checkQuestionCount ?? first.length);
      // The right side is the first round three times over. One differing round among the other
      // three is enough to pass.
      expect(others, id).not.toEqual(others.map(() => first));
    }
    if (assessment) expect(assessment.createExercises()).toHaveLength(assessment.questionCount);
  },
);

// The sums

type PageProps = { title: string; intro: string; examples: readonly LessonExample[]; bracketLegend?: string };

/** Those made of examples. The others are read in a browser, as are all their drawings. */
const pages = taughtGrades.flatMap(availableLearningContent).flatMap((lesson) =>
  pagesOf(lesson).flatMap(({ id, component }) => {
    // Calls the component as a plain function, outside rendering, to get at the props of its
    // element. Every page is called like this before its type is known, so a page component has to
    // manage without props and hooks.
    const page = (component as () => ReactElement<PageProps>)();
    return page.type === Lesson ? [{ lessonId: lesson.id, id, ...page.props }] : [];
  }),
);

/** The example with its missing number filled in, which its note has to name. */
function solved({ expression, note = '', ...example }: LessonExample): LessonExample {
  if (!/[?□]/.test(expression)) return { ...example, expression, note };
  // Reads the number after "falta" or "faltan", with its spaces and a decimal comma: "Falta el 23
  // 434." gives "23 434". Of "faltan el 47 y el 41" it takes only the 47.
  const missing = /[Ff]altan? (?:el )?([\d ]*\d(?:,\d+)?)/.exec(note)?.[1];
  expect(missing, expression).toBeDefined();
  // Fills the first gap only, as the pattern has no g flag: "50; ?; 44; ?; 38" becomes "50; 47;
  // 44; ?; 38".
  return { ...example, expression: expression.replace(/[?□]/g, `${missing}`), note };
}

test('every sum and comparison on a page is right', () => {
  let checked = 0;
  for (const page of pages) {
    // All texts at once, those of the figures included. A sign between two lines joins them.
    const texts = JSON.stringify({ ...page, examples: page.examples.map(solved) })
      .replace(/\\n(?=[=+−])/g, ' ')
      .replaceAll('=\\n', '= ')
      .replaceAll('\\n', '\n')
      .replace(/[[\]{}]/g, '');
    for (const { sum, holds } of statements(texts)) {
      expect(holds, `${page.id}: ${sum}`).toBe(true);
      checked++;
    }
  }
  // Without this floor the test would also pass if statements() recognised nothing, because the
  // loop would then expect nothing.
  expect(checked).toBeGreaterThan(150);
});

test('no division of grade 4 is asked whose result stands on the page that explains it', () => {
  // Removes brackets and the plain or no-break space between two digits, so "2 400 : 3" becomes
  // "2400 : 3" and can be compared with a division built from bare numbers.
  const written = (text: string) => text.replace(/[[\]]/g, '').replace(/(?<=\d)[ \u00a0](?=\d)/g, '');
  // By page id, the divisions whose result is shown. The lookahead demands " = " and a digit, so
  // "60 : 5 = □" is not taken. A page without any gives null, of which Set makes an empty set.
  const solvedOn = new Map(
    pages
      .filter(({ lessonId }) => lessonId === divisionLesson)
      .map(({ id, examples }) => [id, new Set(written(JSON.stringify(examples)).match(/\d+ : \d+(?= = \d)/g))]),
  );
  const asked = allLearningPathNodesForGrade(4)
    .filter(({ epigraphId }) => epigraphId === divisionLesson)
    .flatMap((node) =>
      Array.from({ length: 60 }, (_, seed) => generateNodeSpecificCandidates(node, seededRandom(`${seed}`))).flat(),
    );
  const solved = asked.flatMap(({ prompt, description = '', help }) => {
    // "17 lápices entre 5 niños", "□ · 5 = 60" or, after the fact that is known, "2 400 : 3 = □".
    const [first = 0, second = 0] = numbersIn(`${prompt} ${description.split('→').at(-1)}`);
    // The larger number goes first, because a question may name the divisor before the dividend:
    // "□ · 5 = 60" has 5 and then 60, and becomes "60 : 5".
    const division = `${Math.max(first, second)} : ${Math.min(first, second)}`;
    // Looks only at the page that the exercise itself names, so a result shown elsewhere in the
    // lesson does not count.
    return solvedOn.get(`${help?.explanation?.stepId}`)?.has(division) ? [`${prompt} ${description}`] : [];
  });
  expect([...new Set(solved)]).toEqual([]);
});

test('whoever listens to an example hears its sums, too', () => {
  const sumsIn = (text: string) => statements(text).map(({ sum }) => sum);
  for (const { id, examples } of pages) {
    for (const example of examples.map(solved)) {
      const { label, story = '', expression, note = '' } = example;
      // Joins a sum that is broken before or after a sign, since its halves would not be
      // recognised as one. An arrow becomes a semicolon, which keeps what stands on its two sides
      // apart.
      const lines = expression
        .replace(/[[\]{}]/g, '')
        .replace(/\n(?=[=<>+−·:])|(?<=[=+−·:])\n/g, ' ')
        .replaceAll(' →', ';')
        .split('\n');
      const sums = [label, story, ...lines, note].flatMap(sumsIn);
      // Both lists are sorted, so the spoken text may have another order, but a sum written twice
      // must also be heard twice.
      expect(sumsIn(spokenExample(example)).sort(), id).toEqual(sums.sort());
    }
  }
});

test('a page names each of its examples once, and explains highlights only where it has some', () => {
  for (const { id, examples, bracketLegend } of pages) {
    // Examples are told apart by their expression alone; a different label or note does not make a
    // second one.
    expect(new Set(examples.map(({ expression }) => expression)).size, id).toBe(examples.length);
    if (bracketLegend)
      expect(
        examples.some(({ bracketed }) => bracketed),
        id,
      ).toBe(true);
  }
});
