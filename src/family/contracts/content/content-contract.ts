/** Reads learning content that comes as JSON: refuses what the schema or the version of the document does not allow. */
import { Validator } from '@cfworker/json-schema';
import { once } from '@/exercises/core/making/once';
import { type Content, contentContractSchema, epigraphSchemaVersions } from './content-schema';

type ContentDocument = Content<'CourseDocument' | 'EpigraphDocument' | 'EpigraphSessionDocument'>;
type Activity = Content<'Activity'>;
type Fraction = Content<'FractionBar'>;

/**
 * One finding of the schema, in a form that does not depend on the validator's own field names.
 */
export interface ContentFinding {
  /** A JSON pointer to the value, empty for the document itself. */
  readonly instancePath: string;
  readonly message: string;
}

/**
 * What the parsers throw for content they refuse. Filled `errors` mean that the schema did not
 * match; a wrong document type or a broken feature rule has just its message.
 */
export class ContentValidationError extends Error {
  override readonly name = 'ContentValidationError';
  /** What the schema found; empty when another rule was broken. */
  readonly errors: readonly ContentFinding[];

  constructor(message: string, errors: readonly ContentFinding[] = []) {
    super(message);
    this.errors = errors;
  }
}

// The validator marks the schema that it is given, so it gets a copy. It goes on after the first finding.
const validator = once(() => new Validator(JSON.parse(JSON.stringify(contentContractSchema)), '2020-12', false));

/**
 * The schema comes first, because the feature rules read nested fields without looking whether
 * they exist. Callers get the value narrowed to the three document types and still have to compare
 * `documentType`.
 */
export function assertContentDocument(value: unknown): asserts value is ContentDocument {
  const { valid, errors } = validator().validate(value);
  if (!valid) {
    // The validator writes locations as `#/course/country`; without the `#` they are JSON
    // pointers, and the document itself becomes an empty text.
    const findings = errors.map(({ instanceLocation, error }) => ({
      instancePath: instanceLocation.replace('#', ''),
      message: error,
    }));
    // Only the sentence shows the document itself as `/`. The findings keep the empty pointer.
    const told = findings.map(({ instancePath, message }) => `${instancePath || '/'} ${message || 'is invalid'}`);
    throw new ContentValidationError(`Content does not match a supported schema version: ${told.join('; ')}`, findings);
  }
  assertSchemaFeatureCompatibility(value as ContentDocument);
}

/**
 * The type is compared after the full check, so a lesson that breaks a feature rule is refused for
 * that rule, not for being no course. The other two parsers work the same way.
 */
export function parseCourseDocument(value: unknown): Content<'CourseDocument'> {
  assertContentDocument(value);
  if (value.documentType !== 'course') throw new ContentValidationError('Expected a course document');
  return value;
}

export function parseEpigraphDocument(value: unknown): Content<'EpigraphDocument'> {
  assertContentDocument(value);
  if (value.documentType !== 'epigraph') throw new ContentValidationError('Expected an epigraph document');
  return value;
}

export function parseEpigraphSessionDocument(value: unknown): Content<'EpigraphSessionDocument'> {
  assertContentDocument(value);
  if (value.documentType !== 'epigraph_session') {
    throw new ContentValidationError('Expected an epigraph session document');
  }
  return value;
}

// What each version of a lesson document may hold

type Version = (typeof epigraphSchemaVersions)[number];
/** Refuses a document older than the version; the words say what needs it. */
type Since = (version: Version, feature: string) => void;

/**
 * Courses and sessions pass untouched. In a lesson the first broken rule throws, so a document
 * with several faults is told about one.
 */
function assertSchemaFeatureCompatibility(document: ContentDocument): void {
  if (document.documentType !== 'epigraph') return;
  const { epigraph, schemaVersion } = document;
  const since: Since = (version, feature) => {
    // Compares places in the list, which therefore has to run from the oldest version to the
    // newest. As text, 2.10.0 would count as older than 2.6.0.
    const isAllowed = epigraphSchemaVersions.indexOf(schemaVersion) >= epigraphSchemaVersions.indexOf(version);
    // The feature text brings its own verb, as in "Branch routes require", and this completes the
    // sentence.
    demand(isAllowed, `${feature} epigraph schemaVersion ${version}`);
  };
  const { activities, misconceptions, masteryCheck } = epigraph;
  // A mastery check from another source adds no activities to the checks.
  const authored = masteryCheck.source === 'authored' ? masteryCheck : undefined;
  const checked = [
    ...activities,
    ...misconceptions.flatMap(({ remediationActivities }) => remediationActivities),
    ...(authored?.activities ?? []),
    ...(authored?.retryActivities ?? []),
  ];
  for (const activity of checked) {
    checkVisual(activity, since);
    checkOptions(activity, since);
    const { visual } = activity;
    // Having the field is what counts, whatever it holds, so a chain for an older version has to
    // leave `display` out.
    if (visual && 'display' in visual) since('2.9.0', 'Irreducible fraction simplification display requires');
  }
  if (activities.some(({ branchRoutes }) => branchRoutes)) since('2.8.0', 'Branch routes require');
}

/**
 * Whether the version or the numbers are checked first differs between the cases, and decides
 * which message a visual with both faults gets. The tests hold that order.
 */
function checkVisual({ visual }: Activity, since: Since): void {
  switch (visual?.type) {
    case 'fraction_set':
      demand(visual.highlightedCount <= visual.totalCount, 'fraction_set highlightedCount cannot exceed totalCount');
      since('2.6.0', 'fraction_set requires');
      break;
    case 'fraction_grouping': {
      since('2.12.0', 'Fraction grouping requires');
      const { from, groupSize } = visual;
      // 4/6 in groups of 2 passes and makes 2/3. In groups of 4 it fails, since 6 leaves 2 over. A
      // numerator of 0 fits any size that divides the denominator.
      const isGrouped = from.numerator % groupSize === 0 && from.denominator % groupSize === 0;
      demand(isGrouped && !fractionExceedsWhole(from), 'Fraction grouping must form complete groups within one whole');
      break;
    }
    case 'fraction_comparison':
      demand(![visual.first, visual.second].some(fractionExceedsWhole), 'fraction_comparison cannot exceed one whole');
      since('2.7.0', 'fraction_comparison requires');
      break;
    default:
  }
}

function checkOptions({ interaction }: Activity, since: Since): void {
  if (interaction.type !== 'single_choice' && interaction.type !== 'multiple_select') return;
  const { options } = interaction;
  if (options.some(({ incorrectFeedback }) => incorrectFeedback)) {
    since('2.6.0', 'Choice option incorrectFeedback requires');
  }
  // Options without a picture give an empty list and vanish, so the version matters once one
  // option has a picture.
  const pictures = options.flatMap(({ visual }) => visual ?? []);
  if (pictures.length > 0) since('2.7.0', 'Choice visual requires');
  demand(!pictures.some(fractionExceedsWhole), 'Choice visual cannot exceed one whole');
}

function fractionExceedsWhole({ numerator, denominator }: Fraction): boolean {
  // A full whole such as 4/4 is allowed; 5/4 is not.
  return numerator > denominator;
}

function demand(holds: boolean, message: string): void {
  if (!holds) throw new ContentValidationError(message);
}

// Reading a prompt

export function isBlockPrompt(prompt: Content<'Prompt'>): prompt is Content<'BlockPrompt'> {
  return 'blocks' in prompt;
}

/** A prompt of blocks has its hint among them. */
export function getActivityHint({ prompt, hint }: Activity): string | undefined {
  // For a prompt of blocks the activity's own `hint` is not a fallback: without a hint block the
  // result is undefined.
  return isBlockPrompt(prompt) ? prompt.blocks.find(({ type }) => type === 'hint')?.text : hint;
}

/** A short text that names the prompt. */
export function getPromptLabel(prompt: Content<'Prompt'>): string {
  if (!isBlockPrompt(prompt)) return prompt.title;
  const { blocks } = prompt;
  // The first block of these three types wins by position. With a paragraph, a question and a
  // heading, it is the question.
  const naming = blocks.find(({ type }) => type === 'heading' || type === 'instruction' || type === 'question');
  // Without such a block the first one gives the name, and an empty list gives an empty text.
  return (naming ?? blocks[0])?.text ?? '';
}
