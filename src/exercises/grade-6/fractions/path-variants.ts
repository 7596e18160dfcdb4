/**
 * More questions on parts of a whole and on the number line than the bank holds: every picture and every point that a
 * child can still count.
 */
import { wholeNumbers } from '../../core/numbers/integers';
import type { RandomSource } from '../../core/numbers/seeded-random';
import type { Exercise } from '../../core/record/exercise';
import { visualTotal } from '../../core/record/exercise-evaluation';
import { exerciseRepetitionKey } from '../../core/record/exercise-repetition-key';
import type { PartitionShape } from '../../core/record/presentations';
import { buildFractionFromVisual, chooseFractionFromVisual, colorFraction } from '../../fractions/builders/part-whole';
import { bankExercises, withBankExerciseHelp } from './bank-exercises';
import { epigraphId } from './fractions-ids';
import { numberLine } from './number-line-reading';

/** Nothing is built before its turn comes. */
interface PathRecipe {
  id: string;
  /**
   * Takes the id as an argument, so the generator can test the id against its exclusions before it
   * pays for building.
   */
  build: (id: string) => Exercise;
}

/**
 * The keys also define PathVariantSkill, so a skill added here is accepted by the generator at
 * once.
 */
const pathRecipes = { 'fractions.part-whole': partWholeRecipes, 'fractions.number-line': numberLineRecipes };

export type PathVariantSkill = keyof typeof pathRecipes;

/**
 * A list depends on nothing random, so it is made on the first request for its skill and shared by
 * later calls.
 */
const listed = new Map<PathVariantSkill, readonly PathRecipe[]>();

/** The first exercise from a drawn place on that asks nothing excluded; when there is none, the first of the bank. */
export function generatePathExerciseVariant(
  skill: PathVariantSkill,
  random: RandomSource,
  excludedIds: ReadonlySet<string> = new Set(),
  excludedKeys: ReadonlySet<string> = new Set(),
): Exercise {
  const recipes = listed.get(skill) ?? pathRecipes[skill]();
  listed.set(skill, recipes);
  const draw = random();
  // Written as a negation so that NaN, for which both comparisons are false, is rejected too.
  if (!(draw >= 0 && draw < 1)) throw new Error('Random source must return [0, 1)');
  // The number line has 27 recipes, so a draw of 0.5 starts at index 13, which is 5/6. The loop
  // then goes to the end and wraps round to the places before the start, visiting each recipe at
  // most once.
  const start = Math.floor(draw * recipes.length);
  for (const { id, build } of [...recipes.slice(start), ...recipes.slice(0, start)]) {
    if (excludedIds.has(id)) continue;
    const exercise = build(id);
    // The repetition key needs the built exercise, so this test comes after the cheaper one on the
    // id. Help is added just to the exercise that is returned.
    if (!excludedKeys.has(exerciseRepetitionKey(exercise))) return withBankExerciseHelp(exercise, skill);
  }
  // Neither exclusion set is consulted here, so a caller that has used up every recipe can get an
  // exercise it has already seen.
  const [first] = bankExercises(skill);
  if (!first) throw new Error(`No exercise variants available for ${skill}`);
  return first;
}

function numberLineRecipes(): PathRecipe[] {
  // Ordered by denominator, then numerator. The ends 0 and 1 are left out, so each point lies
  // strictly inside the line.
  return wholeNumbers(3, 8).flatMap((denominator) =>
    wholeNumbers(1, denominator - 1).map((numerator) => ({
      id: `${epigraphId}/path/number-line/${numerator}-of-${denominator}`,
      build: (id) => numberLine(id, { numerator, denominator }),
    })),
  );
}

function partWholeRecipes(): PathRecipe[] {
  return pictures().flatMap(({ label, visual }) => {
    const total = visualTotal(visual);
    return wholeNumbers(1, total).flatMap((selectedCount) => {
      const baseId = `${epigraphId}/path/part-whole/${label}-${selectedCount}-of-${total}`;
      const request = { visual, selectedCount, support: 'low' } as const;
      // The ending goes into the id because both arrangements share the same picture and count;
      // without it their ids would collide.
      const reading = (ending: string, arrangement: 'grouped' | 'separated'): PathRecipe[] => [
        { id: `${baseId}${ending}/build`, build: (id) => buildFractionFromVisual({ id, ...request, arrangement }) },
        { id: `${baseId}${ending}/choose`, build: (id) => chooseFractionFromVisual({ id, ...request, arrangement }) },
      ];
      // With one part or all parts selected there is nothing to set apart, so the separated pair
      // would repeat the grouped one. At a total of 4, a count of 2 gives five recipes when
      // colouring is offered, and a count of 1 gives three.
      const canBeSeparated = total >= 4 && selectedCount > 1 && selectedCount < total;
      return [
        ...reading('', 'grouped'),
        ...(visual.kind === 'square'
          ? []
          : [{ id: `${baseId}/color`, build: (id: string) => colorFraction({ id, ...request }) }]),
        ...(canBeSeparated ? reading('/separated', 'separated') : []),
      ];
    });
  });
}

function pictures(): { label: string; visual: PartitionShape }[] {
  // The kind is part of the label because a 2 by 2 grid occurs both as a square and as a
  // rectangle, and the recipe ids are built from the label.
  const grid = (kind: 'square' | 'rectangle', rows: number, columns: number) => ({
    label: `${kind}-${rows}x${columns}`,
    visual: { kind, rows, columns },
  });
  // The order here fixes the order of the recipes, and so which one a given draw starts from.
  return [
    ...wholeNumbers(2, 8).map((totalParts) => ({
      label: `circle-${totalParts}`,
      visual: { kind: 'circle', totalParts } as const,
    })),
    ...wholeNumbers(2, 12).map((totalItems) => ({
      label: `set-${totalItems}`,
      visual: { kind: 'set', totalItems } as const,
    })),
    grid('square', 2, 2),
    grid('square', 3, 3),
    ...[1, 2].flatMap((rows) => wholeNumbers(2, 6).map((columns) => grid('rectangle', rows, columns))),
  ];
}
