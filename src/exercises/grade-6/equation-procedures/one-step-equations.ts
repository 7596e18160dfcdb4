/** Grade 6 exercises on what solves an equation, and on equations that one operation solves. */
import { coin, oneOf, pick } from '../../core/making/generator-helpers';
import { completeChoices, groupBuilder, withDistractors } from '../../core/making/practice-unit';
import { formatDecimal, normalizeDecimal } from '../../core/numbers/exact-decimal';
import { gcd, normalizeFraction } from '../../core/numbers/fraction-math';
import { wholeNumbers } from '../../core/numbers/integers';
import type { RandomSource } from '../../core/numbers/seeded-random';

// Solutions and solution sets

export const solutionsModels = {
  is_solution: ['additive', 'two-step', 'two-step-subtract'],
  solution_set: ['natural', 'multiplicative', 'additive-empty'],
} as const;

export const buildSolutions = groupBuilder(solutionsModels, {
  is_solution: (caseId, random) => {
    // The additive case uses this as a count of tens, the other two as the solution itself.
    const drawn = pick(random, 2, 12);
    if (caseId === 'additive') {
      const solution = 10 * drawn;
      const addend = pick(random, 15, 90);
      const total = solution + addend;
      // For x + 35 = 75 the solution is 40, and the wrong choices are 110, from adding instead of
      // subtracting, then 50 and 30.
      return {
        helpId: 'eq6-solution',
        params: { solution, addend, total },
        data: `x + ${addend} = ${total}`,
        ...withDistractors(solution, [total + addend, solution + 10, solution - 10]),
      };
    }
    const factor = pick(random, 2, 9);
    // At least 4, so the constant below has a valid range even when it is subtracted, and the
    // result stays at 1 or more.
    const product = factor * drawn;
    const adds = caseId === 'two-step';
    // Nothing that is taken away leaves a number below zero.
    const constant = pick(random, 2, adds ? 20 : Math.min(20, product - 1));
    const result = adds ? product + constant : product - constant;
    // The first slip repeats the sign shown instead of undoing it, and the second stops before
    // dividing. For 4x − 3 = 17, solved by 5, they give 3.5 and 20.
    const confused = adds
      ? [(result + constant) / factor, result - constant]
      : [(result - constant) / factor, result + constant];
    return {
      helpId: 'eq6-solution',
      params: { solution: drawn, factor, constant, result },
      data: `${factor}x ${adds ? '+' : '−'} ${constant} = ${result}`,
      ...withDistractors(drawn, [...confused, drawn + 1, drawn - 1, drawn + 2]),
    };
  },

  solution_set: (caseId, random) => {
    const common = {
      helpId: 'eq6-set',
      incorrectFeedback: 'Resuelve la ecuación. Si su solución no es un número natural, el conjunto es vacío: Ø.',
    };
    if (caseId === 'multiplicative') {
      const factor = pick(random, 2, 9);
      const exact = !coin(random);
      const quotient = pick(random, 2, 12);
      // A remainder from 1 to factor − 1 keeps the total from being divisible. Factor 5, quotient
      // 4 and remainder 2 give 5x = 22, which no natural number solves, so the set is empty and
      // {4} becomes a wrong choice.
      const total = factor * quotient + (exact ? 0 : pick(random, 1, factor - 1));
      return {
        ...common,
        params: { factor, total, exact },
        data: `${factor}x = ${total}${inNaturals}`,
        ...(exact
          ? completeChoices(setOf(quotient), [
              emptySet,
              setOf(total * factor),
              setOf(total - factor),
              setOf(quotient + 1),
            ])
          : completeChoices(emptySet, [setOf(quotient), setOf(quotient + 1), setOf(total - factor), setOf(total)])),
      };
    }
    if (caseId === 'natural') {
      const addend = pick(random, 5, 40);
      const solution = pick(random, 3, 60);
      // The total is larger than the addend, so a natural solution exists. For x + 12 = 30 the set
      // is {18}, and adding the numbers gives the wrong {42}.
      const total = addend + solution;
      return {
        ...common,
        params: { addend, total },
        data: `x + ${addend} = ${total}${inNaturals}`,
        ...completeChoices(setOf(solution), [setOf(total + addend), emptySet, setOf(solution + 1)]),
      };
    }
    // What remains is additive-empty, which in spite of its name also asks for the solution 0.
    // That keeps the empty set from being right each time.
    const addend = pick(random, 6, 30);
    const zero = pick(random, 0, 2) === 0;
    // At least 1 is taken away and at least 1 is left. So x + 12 = 7 would need −5 and has no
    // natural solution, while x + 12 = 12 has the set {0}, where Ø is offered as a wrong choice.
    const total = zero ? addend : addend - pick(random, 1, addend - 1);
    return {
      ...common,
      params: { addend, total, zero },
      data: `x + ${addend} = ${total}${inNaturals}`,
      ...(zero
        ? completeChoices(setOf(0), [emptySet, setOf(addend), setOf(2 * addend)])
        : completeChoices(emptySet, [setOf(addend - total), setOf(0), setOf(addend + total)])),
    };
  },
});

/** Stands after an equation or inequality whose solutions are natural numbers. */
export const inNaturals = '   (x ∈ ℕ)';

/**
 * The equation test writes this text and that of setOf for itself and compares whole strings, so a
 * change of spelling has to be made there too.
 */
const emptySet = 'S = Ø';

function setOf(number: number): string {
  return `S = {${number}}`;
}

// Equations of one step

export const solveModels = {
  solve_one_step: ['additive', 'multiplicative', 'unknown-second'],
  solve_fraction_decimal: ['decimal', 'fraction-result'],
} as const;

/** How an equation of one step is written, its solution, and what comes out when the numbers are joined otherwise. */
interface OneStep {
  data: string;
  solution: number;
  /**
   * May hold numbers below zero, such as −5 for x : 9 = 4, where the divisor is subtracted from
   * the quotient.
   */
  confused: number[];
}

export const buildSolve = groupBuilder(solveModels, {
  solve_one_step: (caseId, random) => {
    // Each case covers two forms and the coin picks one. The form, not the case, selects the
    // function in oneStepForms.
    const form = (
      {
        additive: ['add', 'subtract'],
        multiplicative: ['multiply', 'divide'],
        'unknown-second': ['minuend', 'dividend'],
      } as const
    )[caseId][coin(random) ? 1 : 0];
    const { data, solution, confused } = oneStepForms[form](random);
    return {
      helpId: 'eq6-solve',
      // The same unknown number in the same form is the same question, whatever stands beside it.
      params: { form, solution },
      data,
      ...withDistractors(solution, [...confused, solution + 1, solution + 2, solution - 1]),
    };
  },

  solve_fraction_decimal: (caseId, random) => {
    const helpId = 'eq6-fraction';
    if (caseId === 'decimal') {
      // The numbers are drawn and added as whole tenths, which avoids rounding errors, and become
      // text at the end. Addend 17 and solution 30 give x + 1,7 = 4,7 with the answer "3"; the
      // wrong choices are "6,4", "4" and "2,9".
      const addend = pick(random, 11, 59);
      const solution = pick(random, 11, 89);
      const total = addend + solution;
      const correct = tenthsText(solution);
      return {
        helpId,
        params: { solution: correct },
        data: `x + ${tenthsText(addend)} = ${tenthsText(total)}`,
        ...completeChoices(correct, [addend + total, solution + 10, solution - 1].map(tenthsText)),
      };
    }
    const factor = pick(random, 2, 9);
    // Totals without a common factor make the solution a fraction that cannot be simplified, and
    // since they exceed the factor it is larger than 1. The list is not empty, because factor + 1
    // shares no divisor with the factor.
    const totals = wholeNumbers(factor + 1, factor + 30).filter((each) => gcd(each, factor) === 1);
    const total = oneOf(random, totals);
    // The solution comes first and must stay there, as no other field marks it among the options.
    // For 6x = 7 they are 7/6, the inverted 6/7, then 1/6 and 13/6.
    const quotients = [
      { numerator: total, denominator: factor },
      { numerator: factor, denominator: total },
      { numerator: total - factor, denominator: factor },
      { numerator: total + factor, denominator: factor },
    ];
    return {
      helpId,
      params: { factor, total, solution: `${total}/${factor}` },
      data: `${factor}x = ${total}`,
      options: quotients.map((fraction) => ({ fraction: normalizeFraction(fraction) })),
    };
  },
});

const oneStepForms = {
  add: (random: RandomSource): OneStep => {
    // The second number of the pair is larger by at least 10, so the solution is positive. For x +
    // 40 = 65 it is 25, with 105, 35 and 65 as slips.
    const [addend, total] = roundPair(random);
    const solution = total - addend;
    return { data: `x + ${addend} = ${total}`, solution, confused: [total + addend, solution + 10, total] };
  },
  subtract: (random: RandomSource): OneStep => {
    // Here the smaller number is the one taken away: x − 40 = 65 gives 105, and subtracting
    // instead of adding gives 25.
    const [taken, rest] = roundPair(random);
    const solution = rest + taken;
    return { data: `x − ${taken} = ${rest}`, solution, confused: [rest - taken, solution - 10, rest] };
  },
  multiply: (random: RandomSource): OneStep => {
    const [factor, solution] = [pick(random, 3, 12), pick(random, 3, 15)];
    const product = factor * solution;
    return {
      data: `${factor}x = ${product}`,
      solution,
      confused: [product * factor, product - factor, solution + 1],
    };
  },
  divide: (random: RandomSource): OneStep => {
    // The solution is built from the quotient, so the division comes out whole: x : 4 = 7 gives
    // 28, with 3, 11 and 32 as slips.
    const [divisor, quotient] = [pick(random, 3, 12), pick(random, 3, 15)];
    const solution = divisor * quotient;
    return {
      data: `x : ${divisor} = ${quotient}`,
      solution,
      confused: [quotient - divisor, quotient + divisor, solution + divisor],
    };
  },
  minuend: (random: RandomSource): OneStep => {
    const minuend = 10 * pick(random, 10, 60);
    // Stops one ten short of the minuend, so x is at least 10. For 200 − x = 60 the solution is
    // 140, and adding gives the wrong 260.
    const difference = 10 * pick(random, 1, minuend / 10 - 1);
    const solution = minuend - difference;
    return {
      data: `${minuend} − x = ${difference}`,
      solution,
      confused: [minuend + difference, solution + 10, difference],
    };
  },
  dividend: (random: RandomSource): OneStep => {
    // The dividend is the product of both, so 48 : x = 6 has the whole solution 8; multiplying the
    // numbers shown gives the wrong 288.
    const [quotient, solution] = [pick(random, 2, 9), pick(random, 3, 12)];
    const dividend = quotient * solution;
    return { data: `${dividend} : x = ${quotient}`, solution, confused: [dividend * quotient, quotient, solution + 1] };
  },
};

/** Whole tens, and a larger number that ends in 0 or 5. */
function roundPair(random: RandomSource): [number, number] {
  const smaller = 10 * pick(random, 2, 30);
  return [smaller, smaller + 5 * pick(random, 2, 40)];
}

/** 17 as "1,7" and 30 as "3". */
function tenthsText(tenths: number): string {
  return formatDecimal(normalizeDecimal({ coefficient: tenths, scale: 1 }));
}
