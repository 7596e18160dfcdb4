/**
 * Grade 5 exercises on grouping: 451 units of one order make 45 of the next, and 1 is left. Which cases are asked, and in
 * what words, comes from a configuration of their own. Errors call it "Excel", where the editors first wrote it.
 */

import { type Check, checkSaying } from '../../core/checks/exercise-family';
import type { GroupTensConfig } from '../../core/editorial/editorial-types';
import { chosenByVariant, formatNumber, pick } from '../../core/making/generator-helpers';
import { completeChoices } from '../../core/making/practice-unit';
import { decimalGroupings } from '../../core/numbers/decimal-orders';
import { isWholeWithin } from '../../core/numbers/integers';
import { counted } from '../../core/numbers/number-format';
import { type DecimalModel, decimalExercise } from './decimal-question';

/**
 * Also part of the question ids, which must read q.g5.grade5_group_tens.exact or end in
 * with-remainder.
 */
const model = 'grade5_group_tens';
/**
 * The written type is needed: TypeScript lets a call narrow a value, as known and template are
 * narrowed below, only if the function has an explicit annotation.
 */
const demand: Check = checkSaying('');

/** Larger groupings are asked only when there are no others. */
const largestUsual = decimalGroupings.findIndex(({ id }) => id === 'ten-millions-to-hundred-millions');

/**
 * The configuration is checked once, here. The model that is returned leans on that wherever it
 * uses "!" on a case or a template.
 */
export function createGroupTensModel(config: GroupTensConfig): DecimalModel {
  checkConfig(config);
  const cases = config.cases.map((row) => ({ row, ...groupingCase(row.caseId)! }));
  // Compares positions, so it depends on decimalGroupings running from small to large.
  const usual = cases.filter(({ grouping }) => grouping <= largestUsual);

  return (variant, random) => {
    const { row, grouping, exact } = chosenByVariant(variant, random, usual.length > 0 ? usual : cases);
    const { source, target } = decimalGroupings[grouping]!;
    // At least 2 groups, and a remainder below ten, so that no further group can be formed: 45 and
    // 1 make a total of 451.
    const groups = pick(random, 2, 99);
    const remainder = exact ? 0 : pick(random, 1, 9);
    // These names are the slots that a template may use, and they are also stored in the params.
    // Renaming one breaks templates that mention it.
    const values = {
      groups,
      remainder,
      total: 10 * groups + remainder,
      sourceOrder: source.many,
      sourceOrderSingular: source.one,
      targetOrder: target.many,
      targetOrderSingular: target.one,
      exact,
    };

    const groupsText = (count: number) => counted(count, target.one, target.many);
    const answerText = (count: number, left: number) =>
      exact ? groupsText(count) : `${groupsText(count)} y ${counted(left, source.one, source.many)}`;
    // Reaching 3 to either side leaves at least three counts even at the ends: 99 gives 98, 97,
    // 96, and 2 gives 3, 1, 4, 5.
    const nearGroups = [1, -1, 2, -2, 3, -3]
      .map((distance) => groups + distance)
      .filter((count) => isWholeWithin(count, 1, 99));
    // With a remainder, two options miss the groups and one the remainder: for 45 and 1 they are
    // 46 and 1, 44 and 1, 45 and 2. A remainder of 9 goes down to 8, since 10 would be another
    // group.
    const wrongAnswers = exact
      ? nearGroups.slice(0, 3).map((count) => answerText(count, 0))
      : [
          ...nearGroups.slice(0, 2).map((count) => answerText(count, remainder)),
          answerText(groups, remainder === 9 ? 8 : remainder + 1),
        ];

    // The level is taken out of the row because the params store it as difficultyLevel, with 1
    // when there is none.
    const { questionId, level, ...stamp } = row;
    const { pregunta, contexto = '' } = config.questionTemplates[questionId]!;
    return decimalExercise(
      {
        model,
        variant,
        prompt: filled(pregunta, values),
        description: filled(contexto, values),
        ...completeChoices(answerText(groups, remainder), wrongAnswers),
        correctFeedback: `¡Bien! Cada grupo de diez ${source.many} equivale a 1 ${target.one}.`,
        incorrect: `Forma grupos de diez ${source.many}; las que sobren siguen siendo ${source.many}.`,
        skill: 'math.decimal-grouping',
        helpStepId: 'ten-makes-next-order',
        params: { questionId, ...stamp, caseId: `${row.caseId}`, difficultyLevel: level ?? 1, ...values },
      },
      random,
    );
  };
}

/** "units-to-tens-exact" as the place of its grouping and whether something is left. */
function groupingCase(caseId: string | null): { grouping: number; exact: boolean } | undefined {
  // A null or malformed id matches nothing, finds no grouping and ends as undefined.
  const [, id, kind] = /^(.+)-(exact|with-remainder)$/.exec(caseId ?? '') ?? [];
  const grouping = decimalGroupings.findIndex((candidate) => candidate.id === id);
  // Tested with "< 0", because 0 is the place of a real grouping.
  return grouping < 0 ? undefined : { grouping, exact: kind === 'exact' };
}

/**
 * The order decides which error is seen: a wrong modelId is reported before any row is looked at,
 * and the first bad row ends the check.
 */
function checkConfig({ modelId, cases, questionTemplates }: GroupTensConfig): void {
  demand(modelId === model, `Unexpected group-tens model: ${modelId}`);
  demand(cases.length > 0, `No Excel-authorized ${model} cases`);
  for (const [index, { caseId, questionId, conditions, level, ...row }] of cases.entries()) {
    // Only earlier rows are searched, so a row does not count as its own duplicate.
    const isRepeated = cases.slice(0, index).some((earlier) => earlier.caseId === caseId);
    demand(!isRepeated, `Duplicate Excel-authorized ${model} case: ${caseId}`);
    const known = groupingCase(caseId);
    demand(known !== undefined, `Unknown Excel-authorized ${model} case: ${caseId}`);
    const kind = known.exact ? 'exact' : 'with-remainder';
    // The ending of the case must agree with its question; otherwise a text about leftovers could
    // be asked of an exact grouping.
    demand(questionId === `q.g5.${model}.${kind}`, `Case/question mismatch in Excel configuration: ${caseId}`);
    demand(row.modelId === modelId, `Model mismatch in Excel configuration: ${caseId}`);
    demand(conditions.trim() !== '', `Missing conditions for Excel case: ${caseId}`);
    demand(isWholeWithin(level, 1, 3), `Invalid level for Excel case ${caseId}: ${level}`);
    const template = questionTemplates[questionId];
    demand(
      template?.modelId === modelId && template.questionId === questionId,
      `Missing or mismatched Excel question template: ${questionId}`,
    );
  }
}

/**
 * Runs when an exercise is made, not in checkConfig, so a bad slot shows up only once its question
 * is asked.
 */
function filled(template: string, values: Readonly<Record<string, string | number | boolean>>): string {
  const text = template.replace(/\{([A-Za-z_]\w*)\}/g, (slot, name: string) => {
    // Own names only: a slot called toString would otherwise find the method that every object
    // inherits.
    demand(Object.hasOwn(values, name), `Unresolvable ${model} template variable: ${slot}`);
    return name === 'total' ? formatNumber(Number(values.total)) : String(values[name]);
  });
  // A slot the pattern does not recognise, such as "{2x}" or one left open, is still in the text
  // here and must not reach the learner.
  demand(!/[{}]/.test(text), `Malformed ${model} template braces`);
  return text;
}
