/** The pictures of the early grades in numbers: hands of a clock, ticks of a ruler, weeks of a month, and their words. */
import { counted } from '@/exercises/core/numbers/number-format';
import type { ClockTime, EarlyVisual } from '@/exercises/core/record/presentations';
import { containerFor } from '@/exercises/grade-2/multiplication-division/share-words';
import { weekdays } from '@/exercises/grade-2/multiplication-division/weekdays';

export function earlyVisualLabel(visual: EarlyVisual): string {
  switch (visual.kind) {
    case 'tens-units':
      return `${counted(visual.tens, 'tira')} de 10 cuadraditos y ${counted(visual.units, 'cuadradito suelto', 'cuadraditos sueltos')}.`;
    case 'groups': {
      const { kind, one } = containerFor(visual.object);
      const each = kind === 'box' ? 'cada una' : 'cada uno';
      return `${counted(visual.groups, one)} con ${counted(visual.perGroup, 'objeto')} en ${each}.`;
    }
    case 'share':
      return `${counted(visual.total, 'objeto')} para repartir en ${counted(visual.plates, containerFor(visual.object).one)}.`;
    case 'ruler':
      return `Una regla en centímetros con una línea negra del ${visual.start} al ${visual.end}.`;
    case 'clock':
      return visual.clocks
        .map(({ hour, minute }, index) => {
          const name = visual.clocks.length === 1 ? 'Reloj' : `Reloj ${index + 1}`;
          const [from, to] = [hour % 12 || 12, (hour % 12) + 1];
          const hand = minute === 0 ? `en el ${from}` : `entre el ${from} y el ${to}`;
          return `${name}: el horario ${hand} y el minutero en el minuto ${minute}.`;
        })
        .join(' ');
    case 'calendar': {
      const calendar = `Calendario de ${visual.title}. El día 1 es ${weekdays[visual.firstWeekday]}.`;
      return visual.today === undefined ? calendar : `${calendar} Hoy es el ${visual.today}.`;
    }
    default:
      return visual satisfies never;
  }
}

// The clock, in a box of 120 by 120

export const CLOCK_CENTER = 60;

/** A point at a distance from the centre; the angle runs clockwise from 12 o'clock, in degrees. */
export function clockPoint(radius: number, degrees: number): { x: number; y: number } {
  const angle = (degrees * Math.PI) / 180;
  return { x: CLOCK_CENTER + radius * Math.sin(angle), y: CLOCK_CENTER - radius * Math.cos(angle) };
}

/** The hour hand moves on with the minutes. */
export function clockHandDegrees({ hour, minute }: ClockTime): { hour: number; minute: number } {
  return { hour: ((hour % 12) + minute / 60) * 30, minute: minute * 6 };
}

// The ruler, in a box of 318 by 96

export function rulerX(centimetres: number): number {
  return 12 + 28 * centimetres;
}

export interface RulerTick {
  x: number;
  length: number;
  width: number;
}

export const rulerTicks: readonly RulerTick[] = Array.from({ length: 101 }, (_, millimetre) => ({
  x: 12 + 2.8 * millimetre,
  length: millimetre % 10 === 0 ? 18 : millimetre % 5 === 0 ? 12 : 7,
  width: millimetre % 10 === 0 ? 2 : 1,
}));

// The calendar

/** The days of a month in weeks from Sunday to Saturday; nothing where a week reaches out of the month. */
export function calendarWeeks(firstWeekday: number, days: number): (number | undefined)[][] {
  return Array.from({ length: Math.ceil((firstWeekday + days) / 7) }, (_, week) =>
    Array.from({ length: 7 }, (_, weekday) => {
      const day = week * 7 + weekday - firstWeekday + 1;
      return day >= 1 && day <= days ? day : undefined;
    }),
  );
}

// Ten bars

export interface TenBarAmounts {
  first: number;
  /** Added after the first amount. */
  second: number;
  /** Taken away from the end of the first amount. */
  taken: number;
}

export type TenBarSquare = 'first' | 'taken' | 'second' | 'empty';

/** The squares in reading order, ten to a bar. */
export function tenBarSquares({ first, second, taken }: TenBarAmounts): TenBarSquare[][] {
  const bars = Math.ceil(Math.max(first + second, 10) / 10);
  return Array.from({ length: bars }, (_, bar) =>
    Array.from({ length: 10 }, (_, place) => {
      const square = bar * 10 + place;
      if (square < first - taken) return 'first';
      if (square < first) return 'taken';
      return square < first + second ? 'second' : 'empty';
    }),
  );
}

export function tenBarsLabel({ first, second, taken }: TenBarAmounts): string {
  return taken === 0
    ? `${first} casillas azules y ${second} amarillas.`
    : `${first} casillas azules; se quitan ${taken}, las rojas.`;
}

type Sharing = { total: number; plates: number; most: number };

/** Objects to be shared lie as they come, up to `most` in a row: rows as long as a share would tell the answer. */
export function sharedPerRow({ total, plates, most }: Sharing): number {
  return most * plates === total ? most - 1 : most;
}
