/*
 * Runs the guided questions and the class checks through the rule and the solver of their exercise
 * model, and expects an empty list of faults. The random checks are built once from 60 fixed seeds
 * and shared by the tests, so a failure comes back on the next run. The final assessment is drawn
 * with the same seeds but is tested only for its length and for being allowed to repeat a guided
 * question.
 */
import { describe, expect, test } from 'vitest';
import { FaultList, numbersIn, type Solver } from '../../core/making/practice-fixtures';
import { seededRandom } from '../../core/numbers/seeded-random';
import type { Exercise } from '../../core/record/exercise';
import { exerciseModelId } from '../../core/record/exercise-model';
import { exerciseRepetitionKey } from '../../core/record/exercise-repetition-key';
import { fractionRules, fractionSolvers } from '../../fractions/fraction-fixtures';
import { assessmentExercises, classCheckExercises, epigraphAssessmentRecipe } from './fraction-lesson-checks';
import { guidedFractions } from './guided-fractions';

/** "Escribe 5/6 como una fracción equivalente con denominador 12". */
const withDenominator: Solver = ({ prompt }) => {
  const [numerator = 0, source = 0, denominator = 0] = numbersIn(prompt);
  // For 5/6 with denominator 12 this is 5 × 12 / 6 = 10. Multiplying first keeps the division
  // exact.
  return { type: 'fraction-input', numerator: (numerator * denominator) / source, denominator };
};

function faultsOf(exercises: readonly Exercise[]): string[] {
  const faults = new FaultList();
  for (const exercise of exercises) {
    const model = exerciseModelId(exercise) ?? '';
    // Prompts that open with "Escribe" state the wanted denominator, so they are solved from their
    // text and not by model.
    const solver = exercise.prompt.startsWith('Escribe') ? withDenominator : fractionSolvers[model];
    faults.look(exercise, { rule: fractionRules[model], solver, again: true });
  }
  return [...faults.found];
}

test('every question that is solved with the learner has one right answer', () => {
  expect(faultsOf(Object.values(guidedFractions).map((build) => build()))).toEqual([]);
});

describe('the checks', () => {
  const checks = Array.from({ length: 60 }, (_, seed) => {
    return Object.values(classCheckExercises).map((build) => build(seededRandom(seed)));
  });

  test('ask as many questions as each class announces, with one right answer each', () => {
    for (const classes of checks) expect(classes.map(({ length }) => length)).toEqual([4, 3, 3]);
    expect(faultsOf(checks.flat(2))).toEqual([]);
  });

  test('ask nothing that the lesson has solved, while its last one may', () => {
    // A pair that the bank also holds, so the checks could draw it if they did not filter.
    const solved = exerciseRepetitionKey(guidedFractions.compareFiveSixthsAndSevenNinths());
    const asks = (exercises: readonly Exercise[]) => exercises.map(exerciseRepetitionKey).includes(solved);
    expect(checks.flat().some(asks)).toBe(false);
    const last = Array.from({ length: 60 }, (_, seed) => assessmentExercises(seededRandom(seed)));
    expect(last.some(asks)).toBe(true);
    expect(last.every(({ length }) => length === epigraphAssessmentRecipe.length)).toBe(true);
  });
});
