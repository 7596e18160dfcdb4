/** Grade 6 exercises on sequences: terms that are missing, and a number that does not belong. */
import { coin, formatNumber, oneOf, pick } from '../../core/making/generator-helpers';
import { completeChoices, groupBuilder, withDistractors } from '../../core/making/practice-unit';
import type { RandomSource } from '../../core/numbers/seeded-random';

export const sequencesModels = {
  sequence_missing: ['add-round', 'subtract-interior', 'two-missing'],
  sequence_intruder: ['thousands', 'hundreds', 'descending'],
} as const;

export const buildSequences = groupBuilder(sequencesModels, {
  sequence_missing: (caseId, random) => {
    const rises = caseId === 'add-round';
    // The small steps of the other two cases are never round, so the learner has to subtract to
    // find them. They start from 12 000 or more and lose at most 56 over five terms, so no term
    // gets near zero.
    const step = oneOf(random, rises ? [250, 500, 1000, 1500] : [-7, -9, -11, -13, -14]);
    const first = rises ? 250 * pick(random, 2, 40) : pick(random, 12_000, 48_000);
    const term = (place: number) => first + place * step;
    const terms = [0, 1, 2, 3, 4].map(term);
    const common = {
      helpId: 'nat6-sequence',
      correctFeedback: '¡Bien! Seguiste la regla de la secuencia.',
      incorrectFeedback: 'Busca cuánto cambia de un término al siguiente y aplica ese cambio.',
    };
    const shownWithout = (...hidden: number[]) =>
      terms.map((each, place) => (hidden.includes(place) ? '?' : formatNumber(each))).join('; ');
    if (caseId === 'two-missing') {
      const pair = (one: number, other: number) => `${formatNumber(one)} y ${formatNumber(other)}`;
      // Both hidden terms move by the same amount, so a wrong pair still has the right distance
      // between its numbers and only a check against a shown term rules it out.
      const changed = (change: number) => pair(term(1) + change, term(3) + change);
      // The second wrong pair applies the rule backwards. From 20 000 in steps of -7 the answer is
      // 19 993 and 19 979, and that pair is 20 007 and 19 993.
      return {
        ...common,
        params: { first, step, terms: terms.join(',') },
        data: shownWithout(1, 3),
        ...completeChoices(changed(0), [changed(1), pair(term(0) - step, term(2) - step), changed(-1), changed(10)]),
      };
    }
    const missingIndex = rises ? 4 : 2;
    const answer = term(missingIndex);
    const ten = 10 * Math.sign(step);
    // Candidates that already stand in the sequence are filtered out below. For 20 000, 19 993, ?,
    // 19 979, 19 972 the first two candidates are 20 000 and 19 979, so 19 976, 19 987, 19 985 and
    // 19 996 remain.
    const near = [term(missingIndex - 1) - step, answer + step, answer + ten, answer + 1, answer - 1, answer - ten];
    return {
      ...common,
      params: { first, step, terms: terms.join(','), missingIndex },
      data: shownWithout(missingIndex),
      ...withDistractors(
        answer,
        near.filter((number) => !terms.includes(number)),
      ),
    };
  },

  /** The first terms are shown; the options go on with the sixth, and one of them is off. */
  sequence_intruder: (caseId, random) => {
    // The entries are functions so that only the chosen case draws from the random source.
    const step = {
      thousands: () => 1000,
      hundreds: () => oneOf(random, [250, 500, 750]),
      descending: () => -oneOf(random, [200, 300, 400]),
    }[caseId]();
    const first = step < 0 ? 1000 * pick(random, 30, 60) + 500 : 500 * pick(random, 1, 9) + 500;
    const term = (place: number) => first + place * step;
    const place = pick(random, 5, 8);
    const offset = intruderOffset(Math.abs(step), random);
    // The offset is smaller than a step, so the intruder lies strictly between the neighbours of
    // its place and cannot equal another option.
    const intruder = term(place) + (coin(random) ? offset : -offset);
    return {
      helpId: 'nat6-sequence',
      params: { first, step, intruder },
      data: [...[0, 1, 2, 3].map((shown) => formatNumber(term(shown))), '…'].join('; '),
      choices: [5, 6, 7, 8].map((each) => formatNumber(each === place ? intruder : term(each))),
      correct: formatNumber(intruder),
      optionOrder: 'fixed',
      correctFeedback: '¡Bien! Ese número no sigue la regla.',
      incorrectFeedback: 'Busca la regla con los primeros términos y comprueba cada número.',
    };
  },
});

/** A round number of less than one step, half a step only where there is no other. */
function intruderOffset(size: number, random: RandomSource): number {
  const unit = { 750: 250, 250: 50 }[size] ?? 100;
  // A step of 400 gives 100, 200 and 300, and 200 is dropped as the half. A step of 200 gives only
  // 100, which is its half, so the list ends up empty and the half is used after all.
  const offsets = Array.from({ length: Math.ceil(size / unit) - 1 }, (_, index) => unit * (index + 1)).filter(
    (offset) => offset !== size / 2,
  );
  return offsets.length === 0 ? size / 2 : oneOf(random, offsets);
}
