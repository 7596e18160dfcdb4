/*
 * Checks the grade 2 practice by working out answers again from the prompt, the picture or the
 * recorded case. The rules judge one option at a time, and practiceFaults applies them to each
 * group in turn. Small helpers bring clock texts and clock pictures to the same scale of minutes
 * so that they can be compared. Fixed parameter strings then pin down the exact options of some
 * questions, and a long seeded run looks for questions that the lesson already explains.
 */
import { expect, test } from 'vitest';
import { type AnswerRule, numbersIn, practiceFaults, questionNamed, worth } from '../../core/making/practice-fixtures';
import { seededRandom } from '../../core/numbers/seeded-random';
import { type MultiplyDivideGroup, multiplyDivideModels, multiplyDividePractice } from './multiply-divide';

/**
 * Written out here instead of imported, so a changed order in the list of the practice makes
 * weekday_of fail.
 */
const weekdays = ['domingo', 'lunes', 'martes', 'miércoles', 'jueves', 'viernes', 'sábado'];

/**
 * The keys are model names. A rule has to reject wrong options as well as accept the right one.
 */
const rules: Record<string, AnswerRule> = {
  count_total: picturesTotal,
  which_product: picturesTotal,
  share: isQuotient,
  // Accepts any multiple of the first number in the prompt, so a second multiple among the options
  // would count as right too.
  divisible: (option, { prompt }) => Number(worth(option)) % numbersIn(prompt)[0]! === 0,
  // Multiplies all numbers in the prompt, so a story may contain no number besides its two
  // factors.
  times_story: (option, { prompt }) =>
    worth(option) === numbersIn(prompt).reduce((product, number) => product * number),
  share_story: isQuotient,
  groups_story: isQuotient,

  measure: (option, { earlyVisual }) =>
    earlyVisual?.kind === 'ruler' && option === `${earlyVisual.end - earlyVisual.start} cm`,
  read_hour: (option, { earlyVisual }) => minutesOf(option) === shownMinutes(earlyVisual)[0],
  // The remainder by 720 wraps the twelve-hour dial: 11:30 is 690 minutes, and an hour later 750
  // becomes 30, which is 12:30.
  hour_later: (option, { earlyVisual }) => minutesOf(option) === (Number(shownMinutes(earlyVisual)[0]) + 60) % 720,
  hours_passed: (option, { earlyVisual }) => {
    const [before = 0, after = 0] = shownMinutes(earlyVisual);
    // A clock at 12 counts as 0 minutes, so 720 is added before the remainder. From 6 to 12 is 0 -
    // 360 + 720 = 360, or 6 hours.
    return 60 * Number.parseInt(option, 10) === (after - before + 720) % 720;
  },
  // The prompt must name the day that the picture marks. The space before the number keeps a
  // marked 3 from matching "23 de".
  weekday_of: (option, { earlyVisual, prompt }) =>
    earlyVisual?.kind === 'calendar' &&
    prompt.includes(` ${earlyVisual.marked} de ${earlyVisual.title.toLowerCase()}`) &&
    weekdays.indexOf(option) === (earlyVisual.firstWeekday + Number(earlyVisual.marked) - 1) % 7,
  days_until: (option, { earlyVisual, prompt }) => {
    // Relies on the prompt naming today before the day asked about.
    const [today = 0, day = 0] = numbersIn(prompt);
    return (
      earlyVisual?.kind === 'calendar' &&
      earlyVisual.today === today &&
      earlyVisual.marked === day &&
      day <= earlyVisual.days &&
      worth(option) === day - today
    );
  },
  week_later: (option, { earlyVisual, generation, prompt }) => {
    // A case without an entry leads to NaN below, which equals no day, so the rule fails instead
    // of passing.
    const later = { 'plus-seven': 7, 'minus-seven': -7, 'two-weeks': 14 }[`${generation?.params.caseId}`];
    const [today = 0] = numbersIn(prompt);
    const day = Number.parseInt(option, 10);
    return (
      earlyVisual?.kind === 'calendar' &&
      earlyVisual.today === today &&
      day <= earlyVisual.days &&
      day === today + (later ?? Number.NaN)
    );
  },
};

function isQuotient(option: string, { prompt }: { prompt: string }): boolean {
  // The total has to come first in the prompt, then the number it is divided by.
  const [total, parts] = numbersIn(prompt) as [number, number];
  return worth(option) === total / parts;
}

type Picture = Parameters<AnswerRule>[1]['earlyVisual'];

function picturesTotal(option: string, { earlyVisual }: { earlyVisual?: Picture }): boolean {
  return earlyVisual?.kind === 'groups' && worth(option) === earlyVisual.groups * earlyVisual.perGroup;
}

/** "Las 8 y 20 minutos" on a clock of twelve hours. */
function minutesOf(text: string): number {
  // A text without minutes counts as the full hour; one without a number gives NaN and equals
  // nothing. "Las 12 y 30 minutos" becomes 30.
  const [hour = Number.NaN, minutes = 0] = (text.match(/\d+/g) ?? []).map(Number);
  return 60 * (hour % 12) + minutes;
}

function shownMinutes(picture: Picture): number[] {
  return picture?.kind === 'clock' ? picture.clocks.map(({ hour, minute }) => 60 * (hour % 12) + minute) : [];
}

test.each(Object.keys(multiplyDivideModels) as MultiplyDivideGroup[])(
  'every exercise of %s has one right answer',
  (group) => {
    const faults = practiceFaults(group, { practice: multiplyDividePractice, models: multiplyDivideModels, rules });
    expect(faults).toEqual([]);
  },
);

// Each row holds group, model, recorded parameters, the shown text or undefined for none, and the
// options with the right answer first.
test.each([
  // "2 + 2" would be right, too.
  ['groups', 'which_product', 'caseId=small;groups=2;perGroup=2;object=ball', undefined, '2 · 2, 3 · 3, 3 · 2, 2 · 3'],
  ['groups', 'which_product', 'caseId=medium;groups=3;perGroup=4;object=ball', undefined, '3 · 4, 3 + 4, 4 · 4, 3 · 5'],
  ['groups', 'repeated_sum', 'caseId=small;groups=2;perGroup=2', '2 · 2', '2 + 2, 2 + 2 + 2, 3 + 3, 2 + 2 + 2 + 2'],
  ['tables3to5', 'missing_factor', 'caseId=large;factor=4;other=7;answer=7', '4 · □ = 28', '7, 24, 4, 8'],
  ['tables0to7', 'divide', 'caseId=large;factor=0;other=7;answer=0', '0 : 7', '0, 7, 1, 10'],
  ['length', 'to_smaller', 'caseId=m-dm;amount=4;big=m;small=dm', '4 m = □ dm', '40, 4, 14, 50'],
  ['length', 'to_larger', 'caseId=cm-m;amount=1;big=m;small=cm', '100 cm = □ m', '1, 100, 10, 2'],
  ['clock', 'read_hour', 'caseId=oclock;hour=12;minute=0', undefined, 'Las 12, La 1, Las 11, Las 12 y 30 minutos'],
  ['clock', 'hour_later', 'caseId=noon;hour=12;minute=0', undefined, 'La 1, Las 2, Las 12, La 1 y 30 minutos'],
  ['clock', 'hours_passed', 'caseId=few;start=2;passed=1;minute=0', undefined, '1 hora, 2 horas, 3 horas, 4 horas'],
  [
    'calendar',
    'weekday_of',
    'caseId=first-week;title=Marzo;mes=marzo;day=5;firstWeekday=1',
    undefined,
    'viernes, sábado, jueves, domingo',
  ],
  [
    'calendar',
    'week_later',
    'caseId=minus-seven;title=Mayo;mes=mayo;today=20;answer=13',
    undefined,
    '13 de mayo, 21 de mayo, 20 de mayo, 14 de mayo',
  ],
] as const)('the wrong answers of %s, %s are typical mistakes: %s', (group, model, recorded, shown, options) => {
  const question = questionNamed(multiplyDividePractice, group, model, recorded);
  expect(question).toEqual({ shown, options: options.split(', ') });
});

test('never asks what the lesson explains', () => {
  // The fixed seed makes each run check the same exercises.
  const random = seededRandom('explained');
  const shown = (['tables3to5', 'tables0to7', 'length', 'clock', 'calendar'] as const).flatMap((group) =>
    multiplyDividePractice(group, 2000, random).map(
      ({ generation, description, earlyVisual }) =>
        `${generation?.generatorId} ${description ?? JSON.stringify(earlyVisual)}`,
    ),
  );
  // The clock and calendar patterns match the picture as JSON, so they depend on the order of its
  // keys in the builders.
  const explained = [
    /\b(4 · 6|6 · 4|4 · □ = 24|6 · □ = 24|24 : [46]|□ : 4 = 6|□ : 6 = 4|3 dm|30 cm)$/,
    /read_hour .*"hour":4,"minute":15/,
    /weekday_of .*"title":"Junio","firstWeekday":3,.*"marked":23/,
  ];
  expect(shown.filter((text) => explained.some((pattern) => pattern.test(text)))).toEqual([]);
});
