/*
 * Checks the numbers and the Spanish sentences behind the early pictures without drawing any of
 * them. Helpers get plain times and amounts, and their results are compared with written-out
 * degrees, weeks and squares. Labels are compared as whole sentences, so new wording has to be
 * changed here too. The tests share no state that changes.
 */
import { expect, test } from 'vitest';
import type { EarlyVisual } from '@/exercises/core/record/presentations';
import {
  calendarWeeks,
  clockHandDegrees,
  clockPoint,
  earlyVisualLabel,
  tenBarSquares,
  tenBarsLabel,
} from './early-visual-figures';
import { groupedSetLabel, groupStates } from './grouped-set';
import { shapeSequenceLabel } from './pattern-shapes';

// At 3:30 the hour hand is at (3 + 30 / 60) × 30 = 105 degrees. Hours wrap at twelve: 12 counts as
// 0, and 13:20 gives (1 + 20 / 60) × 30 = 40.
test.each([
  ['3:30', { hour: 3, minute: 30 }, { hour: 105, minute: 180 }],
  ['12:00', { hour: 12, minute: 0 }, { hour: 0, minute: 0 }],
  ['12:45', { hour: 12, minute: 45 }, { hour: 22.5, minute: 270 }],
  ['13:20', { hour: 13, minute: 20 }, { hour: 40, minute: 120 }],
])('the hands at %s', (_, time, degrees) => {
  expect(clockHandDegrees(time)).toEqual(degrees);
});

test('a quarter turn points at the 3', () => {
  const { x, y } = clockPoint(37, 90);
  // The cosine of 90 degrees is not exactly 0 in floating point, hence closeTo for y.
  expect([x, y]).toEqual([97, expect.closeTo(60, 10)]);
});

test('a month lies in weeks from Sunday to Saturday', () => {
  // A month of 31 days from a Saturday needs the most weeks: (6 + 31) / 7, rounded up, is 6.
  const weeks = calendarWeeks(6, 31);
  expect(weeks).toHaveLength(6);
  expect(weeks[0]).toEqual([...Array(6).fill(undefined), 1]);
  expect(weeks[5]).toEqual([30, 31, ...Array(5).fill(undefined)]);
  expect(calendarWeeks(0, 28)).toHaveLength(4);
  expect(weeks.flat().filter((day) => day !== undefined)).toEqual(Array.from({ length: 31 }, (_, day) => day + 1));
});

// In the last case 11 - 2 = 9 squares stay, and the two taken ones lie across the break between
// the bars.
test.each([
  [{ first: 6, second: 0, taken: 0 }, ['111111....']],
  [{ first: 3, second: 8, taken: 0 }, ['1112222222', '2.........']],
  [{ first: 11, second: 0, taken: 2 }, ['111111111-', '-.........']],
])('the ten bars of %o', (amounts, drawn) => {
  const signs = { first: '1', second: '2', taken: '-', empty: '.' };
  expect(tenBarSquares(amounts).map((bar) => bar.map((square) => signs[square]).join(''))).toEqual(drawn);
});

test('groups are hidden from the last back, and hiding wins', () => {
  // The fourth group is both highlighted and hidden, and has to come out hidden.
  const set = { groupCount: 5, itemsPerGroup: 4, highlightedGroupCount: 4, hiddenGroupCount: 2 };
  expect(groupStates(set)).toEqual(['highlighted', 'highlighted', 'highlighted', 'hidden', 'hidden']);
});

/**
 * At 12:45 the hour hand lies between 12 and 1, not 13. The calendar's sentence leaves out the
 * marked day.
 */
const early: readonly [EarlyVisual, string][] = [
  [{ kind: 'groups', groups: 3, perGroup: 2, object: 'apple' }, '3 platos con 2 objetos en cada uno.'],
  [{ kind: 'share', total: 6, plates: 2, object: 'pencil' }, '6 objetos para repartir en 2 cajas.'],
  [{ kind: 'clock', clocks: [{ hour: 12, minute: 0 }] }, 'Reloj: el horario en el 12 y el minutero en el minuto 0.'],
  [
    {
      kind: 'clock',
      clocks: [
        { hour: 8, minute: 20 },
        { hour: 12, minute: 45 },
      ],
    },
    'Reloj 1: el horario entre el 8 y el 9 y el minutero en el minuto 20. Reloj 2: el horario entre el 12 y el 1 y el minutero en el minuto 45.',
  ],
  [
    { kind: 'calendar', title: 'Junio', firstWeekday: 2, days: 30, today: 20, marked: 24 },
    'Calendario de Junio. El día 1 es martes. Hoy es el 20.',
  ],
];

test('pictures say what they show', () => {
  expect(early.map(([visual]) => earlyVisualLabel(visual))).toEqual(early.map(([, spoken]) => spoken));
  expect(tenBarsLabel({ first: 11, second: 0, taken: 2 })).toBe('11 casillas azules; se quitan 2, las rojas.');
  expect(shapeSequenceLabel('★ ▲ □')).toBe('Secuencia: estrella verde, triángulo azul, figura que falta.');
  expect(groupedSetLabel({ groupCount: 5, itemsPerGroup: 4, highlightedGroupCount: 3, hiddenGroupCount: 2 })).toBe(
    '5 grupos iguales de 4 fichas; 3 visibles, 2 por descubrir; 3 destacados',
  );
});
