/** Grade 6 exercises on equations of two steps, with x on both sides, and on equations of equal solution. */
import { pick } from '../../core/making/generator-helpers';
import { completeChoices, groupBuilder, withDistractors } from '../../core/making/practice-unit';

export const multiStepModels = {
  two_step: ['add', 'subtract', 'divide'],
  both_sides: ['small', 'larger'],
  equivalent: ['add-subtract', 'multiply', 'isolate'],
} as const;

export const buildMultiStep = groupBuilder(multiStepModels, {
  two_step: (caseId, random) => {
    const a = pick(random, 2, 9);
    // For division the solution is a multiple of a, so that x : a is whole.
    const solution = caseId === 'divide' ? a * pick(random, 2, 12) : pick(random, 2, 15);
    // Nothing that is taken away leaves a number below zero.
    const b = pick(random, 3, caseId === 'subtract' ? Math.min(30, a * solution - 1) : 30);
    // A table of functions, so that just the chosen case is worked out. The confused results come
    // from using the wrong operation or skipping a step, and some are not whole numbers.
    const { left, right, confused } = {
      add: () => {
        // With a = 3, solution 4 and b = 6 the right side is 18. Adding 6 instead of subtracting
        // gives 8, forgetting to divide gives 12, and forgetting the 6 gives 6.
        const right = a * solution + b;
        return { left: `${a}x + ${b}`, right, confused: [(right + b) / a, right - b, right / a] };
      },
      subtract: () => {
        const right = a * solution - b;
        return { left: `${a}x − ${b}`, right, confused: [(right - b) / a, right + b, right / a] };
      },
      divide: () => {
        // With a = 4, solution 20 and b = 3 the right side is 8. Dividing again instead of
        // multiplying gives 1.25, adding the 3 gives 44, and ignoring it gives 32.
        const right = solution / a + b;
        return { left: `x : ${a} + ${b}`, right, confused: [(right - b) / a, (right + b) * a, right * a] };
      },
    }[caseId]();
    return {
      helpId: 'eq6-two-step',
      params: { solution, a, b },
      data: `${left} = ${right}`,
      ...withDistractors(solution, [...confused, solution + 1, solution - 1, solution + 2, solution + 3]),
    };
  },

  both_sides: (caseId, random) => {
    const small = caseId === 'small';
    const c = pick(random, 1, small ? 3 : 6);
    // a is larger than c, so x has a positive factor once the terms are gathered on the left, and
    // a − c is not zero in the divisions below.
    const a = c + pick(random, 1, small ? 2 : 4);
    const solution = pick(random, 1, small ? 8 : 15);
    const b = pick(random, 1, 20);
    // Chosen so that the drawn solution fits: with c = 2, a = 5, solution 4 and b = 3, d is 15 and
    // the equation reads 5x + 3 = 2x + 15.
    const d = b + (a - c) * solution;
    const confused = [(d - b) / (a + c), (d + b) / (a - c), d / (a - c)];
    return {
      helpId: 'eq6-both-sides',
      params: { solution, a, b, c, d },
      data: `${times(a)} + ${b} = ${times(c)} + ${d}`,
      ...withDistractors(solution, [...confused, solution + 1, solution - 1, solution + 2, solution + 3]),
    };
  },

  /** The wrong equations change one side only, or a part of a side. */
  equivalent: (caseId, random) => {
    const common = {
      helpId: 'eq6-equivalent',
      incorrectFeedback: 'Haz la misma operación en los dos miembros: así la solución no cambia.',
    };
    const solution = pick(random, 2, 12);
    if (caseId === 'add-subtract') {
      const [b, k] = [pick(random, 2, 15), pick(random, 2, 9)];
      const right = solution + b;
      // With b = 9, k = 4 and solution 12, x + 9 = 21 becomes x + 13 = 25. The conditions leave
      // out wrong equations whose solution would be zero or negative, and a subtracted k that
      // would not leave a positive number beside x.
      return {
        ...common,
        params: { solution, b, k },
        data: `x + ${b} = ${right}`,
        ...completeChoices(`x + ${b + k} = ${right + k}`, [
          ...(right > b + k ? [`x + ${b + k} = ${right}`] : []),
          `x + ${b} = ${right + k}`,
          ...(right - k > b + k ? [`x + ${b + k} = ${right - k}`] : []),
          ...(b > k ? [`x + ${b - k} = ${right + k}`] : []),
          `x + ${b + k} = ${right + k + 1}`,
          `x + ${b + k} = ${right + k - 1}`,
        ]),
      };
    }
    const [a, b] = [pick(random, 2, 6), pick(random, 2, 15)];
    const right = a * solution + b;
    const data = `${a}x + ${b} = ${right}`;
    if (caseId === 'isolate') {
      // Subtracting b from both sides is right: 3x + 5 = 17 becomes 3x = 12. The wrong ones add
      // the 5, drop the factor, or drop the 5 on the left side alone.
      return {
        ...common,
        params: { solution, a, b },
        data,
        ...completeChoices(`${a}x = ${right - b}`, [`${a}x = ${right + b}`, `x + ${b} = ${right}`, `${a}x = ${right}`]),
      };
    }
    const k = pick(random, 2, 4);
    // With k = 2, 3x + 5 = 17 becomes 6x + 10 = 34. Each wrong equation leaves one of the three
    // numbers unmultiplied, which changes the solution.
    return {
      ...common,
      params: { solution, a, b, k },
      data,
      ...completeChoices(`${a * k}x + ${b * k} = ${right * k}`, [
        `${a * k}x + ${b} = ${right * k}`,
        `${a * k}x + ${b * k} = ${right}`,
        `${a}x + ${b * k} = ${right * k}`,
      ]),
    };
  },
});

/** "3x", and "x" for once x. */
function times(factor: number): string {
  return factor === 1 ? 'x' : `${factor}x`;
}
