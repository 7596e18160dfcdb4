/*
 * Builds a sound lesson, course and session, then changes a detail at a time to see what the
 * parsers hand back, what they refuse and in which words. Small makers put a visual, an option or
 * a branch into the shared activity, and `lesson` wraps activities into a document of a chosen
 * version. Refusals go through `errorOf`, so that both the message and the findings can be
 * compared: the schema leaves findings, the feature rules leave none. The last test reads prompts
 * directly, without a parser.
 */
import { describe, expect, test } from 'vitest';
import {
  ContentValidationError,
  getActivityHint,
  getPromptLabel,
  parseCourseDocument,
  parseEpigraphDocument,
  parseEpigraphSessionDocument,
} from './content-contract';
import { type Content, contentContractSchema } from './content-schema';

const activity: Content<'Activity'> = {
  id: 'a1',
  role: 'explanation',
  prompt: { title: 'Partes', body: 'Mira el dibujo.' },
  interaction: { type: 'continue', buttonLabel: 'Seguir' },
};
const shows = (visual: Content<'Visual'>) => ({ ...activity, visual });
/**
 * The given fields are spread last into the first option, so they can add to it or replace its
 * label. The second option stays plain: one option with a feature is enough to need the newer
 * version.
 */
const offers = (option: Partial<Content<'ChoiceOption'>>): Content<'Activity'> => ({
  ...activity,
  interaction: {
    type: 'single_choice',
    options: [
      { id: 'a', label: 'Uno', ...option },
      { id: 'b', label: 'Dos' },
    ],
    correctOptionId: 'a',
  },
});
/**
 * The inner activity sits inside a branch, which the feature checks do not walk into. That is why
 * `set(5)` is refused in a lesson but accepted here.
 */
const leadsTo = (inner: Content<'Activity'>) => ({
  ...activity,
  branchRoutes: [{ optionId: 'a', activities: [inner] }],
});

/**
 * The same activity stands five times, because the schema refuses a check of four. Repeated ids do
 * not matter to the parsers.
 */
const masteryCheck: Content<'AuthoredMasteryCheck'> = {
  id: 'm1',
  skillId: 's1',
  questionCount: 5,
  minimumCorrect: 4,
  requireNoUnresolvedCoreMisconceptions: true,
  failureAction: 'remediate_then_new_attempt',
  source: 'authored',
  activities: [activity, activity, activity, activity, activity],
};

type Version = Content<'EpigraphSchemaVersion'>;
/**
 * Without activities the lesson gets the plain one, so `lesson('2.0.0')` is a sound document that
 * uses no later feature.
 */
const lesson = (schemaVersion: Version, ...activities: Content<'Activity'>[]): Content<'EpigraphDocument'> => ({
  $schema: 'content-contract.schema.json',
  documentType: 'epigraph',
  documentId: 'd1',
  schemaVersion,
  contentVersion: '1.0.0',
  epigraph: {
    id: 'e1',
    chapterId: 'c1',
    learningObjective: 'Leer fracciones',
    activities: activities.length > 0 ? activities : [activity],
    misconceptions: [],
    masteryCheck,
    rewardPolicy: { epigraphCompletionCrowns: 5, skillMasteryCrowns: 5 },
  },
});

const contentRef: Content<'ContentRef'> = { documentId: 'd1', schemaVersion: '2.10.0', contentVersion: '1.0.0' };
const course: Content<'CourseDocument'> = {
  $schema: 'content-contract.schema.json',
  documentType: 'course',
  schemaVersion: '2.1.0',
  contentVersion: '1.0.0',
  course: {
    id: 'MATH-CU-6',
    title: 'Matemática',
    subject: 'mathematics',
    country: 'CU',
    grade: 6,
    language: 'es',
    chapters: [
      {
        id: 'c1',
        title: 'Fracciones',
        order: 1,
        epigraphs: [
          {
            id: 'e1',
            title: 'Partes',
            order: 1,
            estimatedMinutes: 10,
            availability: { status: 'bundled', contentRef },
          },
        ],
      },
    ],
  },
  internal: {
    skills: [{ id: 's1', title: 'Leer', prerequisiteSkillIds: [] }],
    epigraphSkills: [{ epigraphId: 'e1', skillIds: ['s1'] }],
  },
};
/**
 * The cursor names an activity and an option that no fixture holds: a session is checked for its
 * shape, not against the lesson it belongs to. The null numerator stands for a half-filled answer,
 * which the schema accepts.
 */
const session: Content<'EpigraphSessionDocument'> = {
  documentType: 'epigraph_session',
  stateSchemaVersion: '2.4.0',
  session: {
    sessionId: 'x1',
    learnerId: 'l1',
    chapterId: 'c1',
    epigraphId: 'e1',
    epigraphContentRef: contentRef,
    epigraphSnapshotSha256: 'a'.repeat(64),
    phase: 'epigraph',
    cursor: { source: 'branch', parentActivityId: 'a1', optionId: 'b', activityId: 'a2' },
    activityStates: [
      {
        activityInstanceId: 'a1',
        status: 'answered',
        response: { type: 'fraction_input', numerator: null, denominator: 4 },
        feedbackVisible: false,
      },
    ],
    misconceptionStates: [],
  },
};

/**
 * Hands back the error itself, so that a test can look at its findings as well as its message.
 */
function errorOf(read: () => unknown): ContentValidationError {
  try {
    read();
  } catch (error) {
    // An error of another class is not returned: it falls through to the throw below, so a crash
    // in a parser fails the test just as an accepted document does.
    if (error instanceof ContentValidationError) return error;
  }
  throw new Error('Not refused');
}

test('the schema has its definitions, and each of them is used', () => {
  // The lookbehind keeps the path out of the match, so a reference to `#/$defs/Activity` gives
  // just `Activity`.
  const used = JSON.stringify(contentContractSchema).match(/(?<="#\/\$defs\/)\w+/g);
  const defined = Object.keys(contentContractSchema.$defs);
  // The count has to change with each definition added or removed. It also keeps the comparison
  // below from passing on two empty lists.
  expect(defined).toHaveLength(123);
  // Works in both directions: a definition that nothing refers to fails, and so does a reference
  // without a definition. The set drops names that are referred to more than once.
  expect([...new Set(used)].sort()).toEqual([...defined].sort());
});

describe('documents', () => {
  test('are read as they are, each by its own parser', () => {
    // `toBe` asks for the same object: a parser returns what it was given, not a copy.
    expect(parseCourseDocument(course)).toBe(course);
    const document = lesson('2.0.0');
    expect(parseEpigraphDocument(document)).toBe(document);
    expect(parseEpigraphSessionDocument(session)).toBe(session);
    // The lesson passes the schema and is refused for its type alone, hence the empty findings.
    expect(errorOf(() => parseCourseDocument(document))).toMatchObject({
      name: 'ContentValidationError',
      message: 'Expected a course document',
      errors: [],
    });
  });

  // Each row holds a broken document and the pointer that must be among the findings. The text is
  // wrong as a whole, so its pointer is empty.
  test.each<[string, unknown, string]>([
    ['a text', 'course', ''],
    ['one field too many', { ...course, internal: { ...course.internal, extra: 1 } }, '/internal'],
    ['a country of three letters', { ...course, course: { ...course.course, country: 'CUB' } }, '/course/country'],
    [
      'a skill that trains twice',
      { ...course, internal: { ...course.internal, epigraphSkills: [{ epigraphId: 'e1', skillIds: ['s1', 's1'] }] } },
      '/internal/epigraphSkills/0/skillIds',
    ],
    [
      'an authored check of four activities',
      {
        ...lesson('2.0.0'),
        epigraph: {
          ...lesson('2.0.0').epigraph,
          masteryCheck: { ...masteryCheck, activities: Array(4).fill(activity) },
        },
      },
      '/epigraph/masteryCheck/activities',
    ],
  ])('are refused with %s', (_, document, path) => {
    // The course parser serves for the lesson in the last row too, since the schema refuses it
    // before the type is compared.
    const { message, errors } = errorOf(() => parseCourseDocument(document));
    // The first finding must concern the document itself, whose empty pointer is written as `/` in
    // the message.
    expect(message).toMatch(/^Content does not match a supported schema version: \/ /);
    expect(errors.map(({ instancePath }) => instancePath)).toContain(path);
  });
});

/**
 * Out of four items, 3 fits and 5 is too many.
 */
const set = (highlightedCount: number): Content<'Visual'> => ({
  type: 'fraction_set',
  itemShape: 'ball',
  highlightedCount,
  totalCount: 4,
  accessibilityLabel: 'Bolas',
});
/**
 * In sixths, a group size of 2 divides both 4 and 6. A size of 4 divides the numerator but leaves
 * 2 of the 6 parts over.
 */
const grouped = (numerator: number, groupSize: number) =>
  shows({
    type: 'fraction_grouping',
    from: { numerator, denominator: 6 },
    groupSize,
    showResult: true,
    accessibilityLabel: 'Barra',
  });
const compared = (numerator: number) =>
  shows({
    type: 'fraction_comparison',
    first: { numerator: 1, denominator: 4 },
    second: { numerator, denominator: 4 },
    accessibilityLabel: 'Barras',
  });
const irreducible = shows({
  type: 'fraction_simplification_chain',
  steps: [{ from: { numerator: 2, denominator: 4 }, divisor: 2, to: { numerator: 1, denominator: 2 } }],
  display: 'irreducible',
  accessibilityLabel: 'Pasos',
});
const pictured = (numerator: number) => offers({ visual: { numerator, denominator: 4 } });

// A row without a message must be accepted. Rows that break two rules at once fix their order:
// `set(5)` in 2.5.0 is told about its count, but `pictured(5)` in 2.6.0 about its version. The
// rows for 2.10.0 show that versions are not compared as text, where it would come before 2.6.0.
test.each<[Version, Content<'Activity'>, string | undefined]>([
  ['2.5.0', shows(set(5)), 'fraction_set highlightedCount cannot exceed totalCount'],
  ['2.5.0', shows(set(3)), 'fraction_set requires epigraph schemaVersion 2.6.0'],
  ['2.10.0', shows(set(3)), undefined],
  ['2.11.0', grouped(4, 2), 'Fraction grouping requires epigraph schemaVersion 2.12.0'],
  ['2.12.0', grouped(4, 4), 'Fraction grouping must form complete groups within one whole'],
  ['2.12.0', grouped(4, 2), undefined],
  ['2.12.0', grouped(0, 3), undefined],
  ['2.6.0', compared(5), 'fraction_comparison cannot exceed one whole'],
  ['2.6.0', compared(3), 'fraction_comparison requires epigraph schemaVersion 2.7.0'],
  [
    '2.5.0',
    offers({ incorrectFeedback: 'No' }),
    'Choice option incorrectFeedback requires epigraph schemaVersion 2.6.0',
  ],
  ['2.6.0', pictured(5), 'Choice visual requires epigraph schemaVersion 2.7.0'],
  ['2.7.0', pictured(5), 'Choice visual cannot exceed one whole'],
  ['2.8.0', irreducible, 'Irreducible fraction simplification display requires epigraph schemaVersion 2.9.0'],
  ['2.10.0', irreducible, undefined],
  ['2.7.0', leadsTo(activity), 'Branch routes require epigraph schemaVersion 2.8.0'],
  ['2.8.0', leadsTo(shows(set(5))), undefined],
])('version %s and its features: case %#', (version, checked, message) => {
  // The plain activity comes first, so the checks have to go on beyond the first one to find the
  // feature.
  const document = lesson(version, activity, checked);
  // A refused lesson is given to the course parser on purpose: the feature rule must speak before
  // the wrong document type does.
  if (message === undefined) expect(parseEpigraphDocument(document)).toBe(document);
  else expect(errorOf(() => parseCourseDocument(document))).toMatchObject({ message, errors: [] });
});

test('a prompt of blocks is named by its first telling block, and has its hint among them', () => {
  // Each block has its own type as its text, so the result tells which block was chosen.
  const blocks = (...types: Content<'PromptBlock'>['type'][]) => ({
    blocks: types.map((type) => ({ type, text: type })),
  });
  // The question wins because it comes before the heading, not because its type ranks higher.
  expect(getPromptLabel(blocks('paragraph', 'question', 'heading'))).toBe('question');
  expect(getPromptLabel(blocks('paragraph', 'expression'))).toBe('paragraph');
  expect(getPromptLabel(activity.prompt)).toBe('Partes');
  const hinted = { ...activity, hint: 'Cuenta.' };
  expect(getActivityHint(hinted)).toBe('Cuenta.');
  // The hint of the activity is still there, but a prompt of blocks hides it even when no block is
  // a hint.
  expect(getActivityHint({ ...hinted, prompt: blocks('heading') })).toBeUndefined();
  expect(getActivityHint({ ...hinted, prompt: blocks('heading', 'hint') })).toBe('hint');
});
