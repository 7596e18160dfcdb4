/** How the options of a question are laid out: short mathematics in a grid, longer mathematics in wide rows. */
import type { Exercise, ExerciseOption, MultipleChoiceExercise } from '@/exercises/core/record/exercise';
import { parseFractionChain } from '../text/fraction-chain';
import { allowsSeveral } from './option-state';

const GRID_MAX_CHARACTERS = 7;
const QUANTITY_GRID_MAX_CHARACTERS = 10;
const QUANTITY_MAX_CHARACTERS = 12;
const COLUMN_MAX_CHARACTERS = 20;

export type OptionLayout = 'default' | 'grid' | 'wide';

const mathText = /^[0-9 \u00a0\u202f.,+−×·:=<>?()⁰¹²³⁴-⁹√∛-]+$/;
/** Case matters: "M" is no unit, and "kL" is one. */
const unit = /^(?:[kKhd]?[gmlL]|da[gmlL]|[cm][gml]|t|q|h|min|s)$/;
const money = /^(?:\$.*|¢|pesos?)$/;
const number = /^\$?\d[\d.,]*$/;

/** Their options read better one under the other, however short. */
const neverInGrid = new Set([
  'grade4_power_of_ten_value',
  'grade4_powers_of_ten',
  'grade4_mental_story',
  'decimal_place_value',
  'grade5_compose_number',
  'grade5_power_of_ten',
  'grade5_pow_value',
  'grade5_pr_factorization',
  'grade6_nat_powers_to_number',
  'grade6_nat_sequence_missing',
  'grade6_eq_solve_fraction_decimal',
]);

/** "default" where the exercise arranges its options itself or where they are more than short mathematics. */
export function resolveOptionLayout(exercise: MultipleChoiceExercise): OptionLayout {
  if (exercise.optionLayout || exercise.math?.kind === 'fraction-comparison') return 'default';
  const texts = exercise.options.map(mathematicalText);
  if (!texts.every((text) => text !== undefined)) return 'default';

  const longest = Math.max(...texts.map(visibleLength));
  const hasQuantity = texts.some((text) => !mathText.test(text));
  const inGrid =
    (texts.length === 4 || texts.length === 6) &&
    longest <= (hasQuantity ? QUANTITY_GRID_MAX_CHARACTERS : GRID_MAX_CHARACTERS) &&
    !neverInGrid.has(modelOf(exercise));
  return inGrid ? 'grid' : 'wide';
}

/** The option's text when it is mathematics or a short quantity such as "12 kg", nothing otherwise. */
function mathematicalText({ text }: ExerciseOption): string | undefined {
  const trimmed = text?.trim();
  return trimmed && (mathText.test(trimmed) || isShortQuantity(trimmed)) ? trimmed : undefined;
}

function isShortQuantity(text: string): boolean {
  if (unit.test(text)) return true;
  if (visibleLength(text) > QUANTITY_MAX_CHARACTERS || !/\d/.test(text)) return false;
  const tokens = text.split(/[ \u00a0\u202f]+/);
  return (
    tokens.every((token) => number.test(token) || money.test(token) || unit.test(token) || token === 'y') &&
    tokens.some((token) => unit.test(token) || money.test(token))
  );
}

function visibleLength(text: string): number {
  return [...text].length;
}

function modelOf({ generation, id }: Exercise): string {
  return generation?.generatorId ?? id.split('/')[1] ?? '';
}

/** A few words, a mixed number or two fractions. */
function fitsHalfThePage({ text, mixedNumber }: ExerciseOption): boolean {
  if (mixedNumber) return true;
  if (text === undefined || text.includes('\n') || visibleLength(text) > COLUMN_MAX_CHARACTERS) return false;
  return (parseFractionChain(text)?.fractions.length ?? 0) <= 2;
}

/** Four numbers of one or two digits, and no tick boxes beside them. */
function fitOneRow(exercise: MultipleChoiceExercise): boolean {
  const { options } = exercise;
  return !allowsSeveral(exercise) && options.length === 4 && options.every(({ text = '' }) => text.length <= 2);
}

/** Two columns, one row of equal widths, one row of natural widths, or one under the other. */
export type OptionArrangement = 'columns' | 'equal-row' | 'row' | 'column';

/** `crowded`: one under the other, the last options would lie below the edge of a short page. */
export function optionArrangement(
  exercise: MultipleChoiceExercise,
  layout: OptionLayout,
  crowded = false,
): OptionArrangement {
  const wanted = exercise.math?.kind === 'fraction-comparison' ? undefined : exercise.optionLayout;
  if (layout === 'grid') return crowded && fitOneRow(exercise) ? 'equal-row' : 'columns';
  if (wanted === 'grid' && exercise.generation?.generatorId !== 'grade4_roman_comparison') return 'columns';
  if (wanted === 'row') return 'equal-row';
  if (crowded && layout === 'default' && !exercise.optionLayout && exercise.options.every(fitsHalfThePage))
    return 'columns';
  return exercise.options.some((option) => option.fraction) ? 'row' : 'column';
}
