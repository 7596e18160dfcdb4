/** Practice of grade 2 with measures: length, the clock and the calendar. */
import { oneOf, pick } from '../../core/making/generator-helpers';
import { completeChoices, groupBuilder, type ModelCases, type ModelDraw } from '../../core/making/practice-unit';
import type { RandomSource } from '../../core/numbers/seeded-random';
import { numberChoices, numbersNear, productQuestion } from '../addition-subtraction/number-questions';
import { weekdays } from './weekdays';

/**
 * The keys return as method names in the three builders below, and the case strings are compared
 * literally inside them, so a renamed model or case has to change in both places.
 */
export const measureModels = {
  length: {
    to_smaller: ['m-dm', 'dm-cm', 'm-cm'],
    to_larger: ['cm-dm', 'dm-m', 'cm-m'],
    measure: ['from-zero', 'from-other', 'far-start'],
  },
  clock: {
    read_hour: ['oclock', 'quarter', 'five'],
    hour_later: ['oclock', 'minutes', 'noon'],
    hours_passed: ['few', 'more', 'with-minutes'],
  },
  calendar: {
    weekday_of: ['first-week', 'any', 'last-week'],
    days_until: ['same-week', 'next-week', 'far'],
    week_later: ['plus-seven', 'minus-seven', 'two-weeks'],
  },
} as const satisfies Record<string, ModelCases>;

// Length

const metresInDecimetres = { larger: 'm', smaller: 'dm', factor: 10 };
const decimetresInCentimetres = { larger: 'dm', smaller: 'cm', factor: 10 };
/**
 * The factor 100 also serves as a mark: drawAmount and to_smaller recognise the step from metres
 * to centimetres by it.
 */
const metresInCentimetres = { larger: 'm', smaller: 'cm', factor: 100 };

/** By case, which names the unit that is converted first. */
const conversions = {
  'm-dm': metresInDecimetres,
  'dm-m': metresInDecimetres,
  'dm-cm': decimetresInCentimetres,
  'cm-dm': decimetresInCentimetres,
  'm-cm': metresInCentimetres,
  'cm-m': metresInCentimetres,
};

export const buildLength = groupBuilder(measureModels.length, {
  to_smaller(caseId, random) {
    const { amount, converted, larger, smaller, factor } = drawConversion(caseId, random);
    // The unchanged number, the wrong power of ten, the factor added instead of multiplied, and
    // one step too many. For 4 m in dm these are 4, 400, 14 and 50; for 1 m in cm they are 1, 10,
    // 101 and 200.
    const traps = [amount, amount * (factor === 100 ? 10 : 100), amount + factor, converted + factor];
    return {
      helpId: 'md2-length',
      params: { amount, big: larger, small: smaller },
      data: `${amount} ${larger} = □ ${smaller}`,
      ...numberChoices(converted, [...traps, ...numbersNear(converted)], 1),
    };
  },

  // Draws the same pair as to_smaller but shows the converted number and asks for the amount, so
  // the answer is a whole number: 70 cm gives 7 dm.
  to_larger(caseId, random) {
    const { amount, converted, larger, smaller } = drawConversion(caseId, random);
    const traps = [converted, amount * 10, amount + 1, amount + 2];
    return {
      helpId: 'md2-length',
      params: { amount, big: larger, small: smaller },
      data: `${converted} ${smaller} = □ ${larger}`,
      ...numberChoices(amount, [...traps, ...numbersNear(amount)], 1),
    };
  },

  measure(caseId, random) {
    const start = caseId === 'from-zero' ? 0 : caseId === 'from-other' ? pick(random, 1, 3) : pick(random, 4, 6);
    // The upper bound keeps the end at 10 or less: from 6, the length is 2 to 4. The least length
    // of 2 keeps length - 1 above zero.
    const length = pick(random, 2, 10 - start);
    const end = start + length;
    const text = (centimetres: number) => `${centimetres} cm`;
    // The end mark comes first, as the reading of someone who ignores the start. From 3 to 8 the
    // answer is 5 cm and that mistake is 8 cm. With a start of 0 the end equals the answer, so the
    // other candidates have to fill the choice.
    return {
      helpId: 'md2-length',
      params: { start, length },
      earlyVisual: { kind: 'ruler', start, end },
      ...completeChoices(text(length), [end, length + 1, length - 1, length + 2].map(text)),
    };
  },
});

/**
 * The amount counts the larger unit in both directions. 'm-dm' and 'dm-m' share one record, so the
 * calling method decides which side is shown and which is asked.
 */
function drawConversion(caseId: keyof typeof conversions, random: RandomSource) {
  const conversion = conversions[caseId];
  const amount = drawAmount(conversion, random);
  return { ...conversion, amount, converted: amount * conversion.factor };
}

/** Never more than 100 of the smaller unit, nor the 3 dm that the lesson explains. */
function drawAmount({ larger, factor }: (typeof conversions)['m-dm'], random: RandomSource): number {
  // With 100 cm to the metre, 1 is the only amount that stays within 100.
  if (factor === 100) return 1;
  return larger === 'dm' ? oneOf(random, [1, 2, 4, 5, 6, 7, 8, 9]) : pick(random, 1, 9);
}

// The clock

const quarters = [15, 30, 45];

export const buildClock = groupBuilder(measureModels.clock, {
  read_hour(caseId, random) {
    const drawn = pick(random, 1, 12);
    const minute = drawMinute(caseId, random);
    // The lesson explains 4:15.
    const hour = drawn === 4 && minute === 15 ? 5 : drawn;
    // Zero hours later asks for the shown time itself.
    return clockQuestion('md2-clock', hour, minute, 0);
  },

  hour_later(caseId, random) {
    // From 12 the answer wraps round to 1, which timeText takes care of.
    const hour = caseId === 'noon' ? 12 : pick(random, 1, 12);
    return clockQuestion('md2-hour-later', hour, drawMinute(caseId, random), 1);
  },

  hours_passed(caseId, random) {
    // A start of at most 6 and at most 6 hours passed keep the end at 12 or less, so the hands
    // never pass 12 between the two clocks.
    const start = pick(random, 1, 6);
    const passed = caseId === 'more' ? pick(random, 4, 6) : pick(random, 1, 3);
    const minute = caseId === 'with-minutes' ? oneOf(random, quarters) : 0;
    const end = start + passed;
    const text = (hours: number) => (hours === 1 ? '1 hora' : `${hours} horas`);
    // When 1 hour passed, passed - 1 is 0 and is filtered out. Start 2 and passed 1 leave 2, 3, 3,
    // 4 and 5; the spare candidates make up for the repeated 3.
    const wrong = [passed + 1, passed - 1, passed + 2, end, passed + 3, passed + 4].filter((hours) => hours > 0);
    return {
      helpId: 'md2-hours-passed',
      params: { start, passed, minute },
      earlyVisual: {
        kind: 'clock',
        clocks: [
          { hour: start, minute },
          { hour: end, minute },
        ],
      },
      ...completeChoices(text(passed), wrong.map(text)),
    };
  },
});

function drawMinute(caseId: 'oclock' | 'noon' | 'quarter' | 'minutes' | 'five', random: RandomSource): number {
  // The full-hour cases return before anything is drawn. Of the others, 'five' gives 5 to 55 in
  // steps of five, and the rest a quarter, so none of them gives 0.
  if (caseId === 'oclock' || caseId === 'noon') return 0;
  return caseId === 'five' ? 5 * pick(random, 1, 11) : oneOf(random, quarters);
}

/** Asks for the time that the clock shows, or for the time an hour later. */
function clockQuestion(helpId: string, hour: number, minute: number, hoursLater: 0 | 1): ModelDraw {
  // Can reach 13, which timeText shows as 1.
  const asked = hour + hoursLater;
  // The fallbacks to 12 replace a 0, which timeText cannot show: one hour before 1 is 12, and at
  // minute 0 the long hand points to 12. Swapped hands turn 8:15 into "Las 3 y 40 minutos". The
  // last entry is two hours on when reading, or the unchanged hour when asked for an hour later.
  const wrong = [
    timeText(asked + 1, minute),
    timeText(asked - 1 || 12, minute),
    // The long hand taken for the hour, and the short one for the minutes.
    timeText(minute / 5 || 12, (hour % 12) * 5),
    timeText(asked, (minute + 30) % 60),
    timeText(hoursLater === 0 ? hour + 2 : hour, minute),
  ];
  return {
    helpId,
    params: { hour, minute },
    earlyVisual: { kind: 'clock', clocks: [{ hour, minute }] },
    ...completeChoices(timeText(asked, minute), wrong),
  };
}

/** "Las 8 y 20 minutos", for hours from 1 up. */
export function timeText(hour: number, minute: number): string {
  // Shifting by one before and after the remainder maps 12 to 12 and 13 to 1. An hour of 0 would
  // stay 0.
  const shown = ((hour - 1) % 12) + 1;
  const hourText = `${shown === 1 ? 'La' : 'Las'} ${shown}`;
  return minute === 0 ? hourText : `${hourText} y ${minute} minutos`;
}

// The calendar

const months: readonly (readonly [title: string, days: number])[] = [
  ['Enero', 31],
  ['Febrero', 28],
  ['Marzo', 31],
  ['Abril', 30],
  ['Mayo', 31],
  ['Junio', 30],
  ['Julio', 31],
  ['Agosto', 31],
  ['Septiembre', 30],
  ['Octubre', 31],
  ['Noviembre', 30],
  ['Diciembre', 31],
];

export const buildCalendar = groupBuilder(measureModels.calendar, {
  weekday_of(caseId, random) {
    const { title, mes, days, firstWeekday } = drawMonth(random);
    // The three ranges cover the month without overlap. With 28 days they are 1 to 7, 8 to 21 and
    // 22 to 28.
    const [first, last] = ({ 'first-week': [1, 7], any: [8, days - 7], 'last-week': [days - 6, days] } as const)[
      caseId
    ];
    const drawn = pick(random, first, last);
    // The lesson explains this one.
    const day = title === 'Junio' && firstWeekday === 3 && drawn === 23 ? 22 : drawn;
    // Day 1 falls on firstWeekday, hence the - 1. With firstWeekday 1 and day 5 the index is 5,
    // viernes. The wrong options lie 1, 6 and 2 days later, and 6 later is the day before: sábado,
    // jueves, domingo.
    const weekdayAfter = (later: number) => weekdays[(firstWeekday + day - 1 + later) % 7]!;
    return {
      helpId: 'md2-calendar',
      // The weekday of the first day decides the answer, so it is part of the question.
      params: { title, mes, day, firstWeekday },
      optionLayout: 'grid',
      earlyVisual: { kind: 'calendar', title, firstWeekday, days, marked: day },
      ...completeChoices(weekdayAfter(0), [1, 6, 2].map(weekdayAfter)),
    };
  },

  days_until(caseId, random) {
    const { title, mes, days, firstWeekday } = drawMonth(random);
    // Leaves room for the 15 days that drawDaysAhead can return, so the marked day stays in the
    // month.
    const today = pick(random, 1, days - 15);
    // Days left until sábado, index 6. With firstWeekday 3 and today 9, today has index 4 and 2
    // days are left.
    const answer = drawDaysAhead(caseId, 6 - ((firstWeekday + today - 1) % 7), random);
    const day = today + answer;
    return productQuestion({
      helpId: 'md2-days-until',
      values: { title, mes, today, day },
      earlyVisual: { kind: 'calendar', title, firstWeekday, days, today, marked: day },
      answer,
      traps: [answer + 1, day],
    });
  },

  week_later(caseId, random) {
    const { title, mes, days, firstWeekday } = drawMonth(random);
    const early = pick(random, 1, days - 15);
    // Going back a week needs at least day 8. Stopping one day before the end keeps the trap today
    // + 1 inside the month.
    const today = caseId === 'minus-seven' ? pick(random, 8, days - 1) : early;
    const answer = today + { 'plus-seven': 7, 'minus-seven': -7, 'two-weeks': 14 }[caseId];
    // The second trap is a week beyond the answer if the month has it. Two weeks after 16 in a
    // month of 31 days is 30; 37 does not exist, so 27 is offered.
    const traps = [today + (caseId === 'two-weeks' ? 7 : 1), answer + 7 <= days ? answer + 7 : answer - 3];
    const wrong = [...traps, ...numbersNear(answer)].filter((day) => day >= 1 && day <= days);
    const text = (day: number) => `${day} de ${mes}`;
    return {
      helpId: 'md2-week-later',
      params: { title, mes, today, answer },
      optionLayout: 'grid',
      earlyVisual: { kind: 'calendar', title, firstWeekday, days, today },
      ...completeChoices(text(answer), wrong.map(text)),
    };
  },
});

function drawDaysAhead(caseId: 'same-week' | 'next-week' | 'far', leftInWeek: number, random: RandomSource): number {
  // On sábado nothing is left of the week; the maximum turns that 0 into 1 and the answer is
  // tomorrow.
  if (caseId === 'same-week') return pick(random, 1, Math.max(1, leftInWeek));
  return caseId === 'next-week' ? pick(random, 7, 10) : pick(random, 11, 15);
}

/**
 * The first weekday is drawn apart from the month, so the calendar matches no particular year.
 * Title and length come from one entry and stay together.
 */
function drawMonth(random: RandomSource) {
  const [title, days] = oneOf(random, months);
  return { title, mes: title.toLowerCase(), days, firstWeekday: pick(random, 0, 6) };
}
