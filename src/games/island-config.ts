/** The numbers of the island adventure, the help for them, and when each of its five mechanisms gives way. */
import type { IslandAdventureState, IslandBag, IslandItem, IslandPlace } from '@/learning/learner/game-records';

/** In the order in which they open. */
export const islandPlaces: readonly IslandPlace[] = ['beach', 'tides', 'camp', 'ruins', 'observatory'];

/**
 * The bag totals and the camp check both walk this list. An item left out of it would be neither
 * weighed nor required.
 */
export const islandItems: readonly IslandItem[] = ['battery', 'rope', 'water', 'food'];

/** The path of the tides is crossed at this depth or less, in centimetres. */
const SAFE_DEPTH = 40;

/** Marks found for the sun, the waves and the stone. */
const MARKS = [3, 2, 1];

/**
 * The mechanisms check against these numbers and also write them into their hints, so several
 * fields depend on each other, as noted below. Changing one alone can leave a hint that leads to a
 * wrong answer.
 */
export type IslandConfig = Readonly<{
  upper: boolean;
  /** Where the box lies on the beach, and how many columns to the right of A1. */
  coordinate: string;
  /**
   * Has to agree with the number in `coordinate`: 2 steps from A1 lead to A3, which is the column
   * of C3.
   */
  east: number;
  /**
   * In centimetres, one for each interval. `tide` in the state is an index into this list.
   */
  tideLevels: readonly number[];
  weights: Readonly<Record<IslandItem, number>>;
  capacities: Readonly<Record<IslandBag, number>>;
  initialWater: number;
  targetWater: number;
  /**
   * How far each gate lowers the water. Using each once must lead from `initialWater` to
   * `targetWater`, since the last hint says so: 8 − 2 − 3 = 3, and 12 − 3 − 5 = 4.
   */
  gates: readonly [first: number, second: number];
}>;

/**
 * Battery and rope fill the large bag exactly, 4 + 3 = 7, and water and food put 3 kg in the small
 * one. Other splits can pass too, such as battery, water and food in the large bag and the rope in
 * the small.
 */
const lower: IslandConfig = {
  upper: false,
  coordinate: 'C3',
  east: 2,
  tideLevels: [60, 50, 30, 55],
  weights: { battery: 4, rope: 3, water: 2, food: 1 },
  capacities: { large: 7, small: 5 },
  initialWater: 8,
  targetWater: 3,
  gates: [2, 3],
};

/**
 * Here battery and rope weigh 6 + 4 = 10, again just what the large bag holds, and the other two
 * weigh 5 of the 7 kg allowed.
 */
const upper: IslandConfig = {
  upper: true,
  coordinate: 'C4',
  east: 3,
  tideLevels: [85, 55, 35, 65],
  weights: { battery: 6, rope: 4, water: 3, food: 2 },
  capacities: { large: 10, small: 7 },
  initialWater: 12,
  targetWater: 4,
  gates: [3, 5],
};

export const islandConfig = (grade: number): IslandConfig => (grade >= 5 ? upper : lower);

/** Kilograms in each bag. */
export function islandBagTotals({ grade, bags }: IslandAdventureState): Record<IslandBag, number> {
  const { weights } = islandConfig(grade);
  const totals = { large: 0, small: 0 };
  for (const item of islandItems) {
    const bag = bags[item];
    // An item in no bag adds nothing, so low totals don't show that everything is packed.
    if (bag) totals[bag] += weights[item];
  }
  return totals;
}

type Mechanism = Readonly<{
  isSolved: (state: IslandAdventureState, config: IslandConfig) => boolean;
  /** Said after a check that failed. */
  feedback: string;
  /**
   * Exactly three, from the vaguest to the full solution. `islandHint` picks one by its position.
   */
  hints: (config: IslandConfig) => readonly [string, string, string];
}>;

export const islandMechanisms: Readonly<Record<IslandPlace, Mechanism>> = {
  beach: {
    isSolved: ({ coordinate }, config) => coordinate === config.coordinate,
    feedback: 'Empieza en A1 y cuenta las columnas hacia la derecha y las filas hacia abajo.',
    // The two rows down are fixed in the text, so `coordinate` has to stay in row C for every
    // configuration.
    hints: ({ east, coordinate }) => [
      'La letra indica la fila y el número indica la columna.',
      'Empieza en A1. Avanza primero hacia la derecha y después hacia abajo.',
      `Desde A1, ${east} pasos a la derecha llevan a A${east + 1}. Dos filas hacia abajo llegan a ${coordinate}.`,
    ],
  },
  tides: {
    // No choice yet counts as unsolved. An index outside the table reads as infinitely deep and
    // fails as well, while a depth of exactly 40 passes.
    isSolved: ({ tide }, { tideLevels }) =>
      tide !== null && (tideLevels[tide] ?? Number.POSITIVE_INFINITY) <= SAFE_DEPTH,
    feedback: 'Compara la profundidad de cada intervalo con el límite seguro de 40 cm.',
    // The last hint names one interval and reads its depth at index 2. The lowest level must
    // therefore stay third in `tideLevels`, and below 40, as 30 and 35 are.
    hints: ({ tideLevels }) => [
      'Busca el intervalo en que el agua esté más baja.',
      'La profundidad debe ser igual o menor que 40 cm durante todo el intervalo.',
      `En 10:00–11:00 la tabla indica ${tideLevels[2]} cm. Esa profundidad es menor que 40 cm.`,
    ],
  },
  camp: {
    isSolved: (state, { capacities }) => {
      const { large, small } = islandBagTotals(state);
      // The weights alone aren't enough: with nothing packed both totals are 0 and within the
      // limits, so each item must also have a bag.
      return islandItems.every((item) => state.bags[item]) && large <= capacities.large && small <= capacities.small;
    },
    feedback: 'Coloca todos los objetos y compara el peso de cada bolsa con su capacidad.',
    // The sum of battery and rope is printed as `capacities.large`, not added up. The equation is
    // true only while the two weigh exactly what the large bag holds.
    hints: ({ weights: { battery, rope, water, food }, capacities }) => [
      'Reparte los objetos y suma el peso de cada bolsa.',
      'Prueba a juntar la batería y la cuerda en la bolsa grande.',
      `Batería y cuerda pesan ${battery} + ${rope} = ${capacities.large} kg. Agua y provisiones pesan ${water} + ${food} = ${water + food} kg.`,
    ],
  },
  ruins: {
    isSolved: ({ water }, { targetWater }) => water === targetWater,
    feedback: 'Observa el nivel actual y calcula cuánto necesitas bajar. Puedes reiniciar las compuertas.',
    hints: ({ gates: [first, second], initialWater, targetWater }) => [
      'Calcula cuánto debe bajar el nivel antes de abrir la cámara.',
      `Cada compuerta baja el agua una cantidad distinta: ${first} o ${second}. Puedes usarlas en cualquier orden.`,
      `Partiendo de ${initialWater}, baja ${first} y después ${second}. Así llegarás a ${targetWater}.`,
    ],
  },
  observatory: {
    // Compares position by position, so the order counts: 3, 2, 1 opens it and 1, 2, 3 does not.
    isSolved: ({ dials }) => dials.every((value, index) => value === MARKS[index]),
    feedback: 'Consulta las pistas del cuaderno y sigue el orden de los símbolos de las ruinas.',
    // Takes nothing from the configuration, as the marks are the same for all grades. The last
    // hint spells out the numbers in `MARKS`, so the two must change together.
    hints: () => [
      'El cuaderno conserva las marcas que encontraste en la isla.',
      'Las ruinas muestran el orden: primero el sol, después las olas y por último la piedra.',
      'La placa del sol tiene 3 marcas, la roca de las olas tiene 2 y el diario muestra 1 junto a la piedra. Ajusta los discos en ese orden.',
    ],
  },
};

/** Levels 1 and 2 are hints, and 3 explains the whole way. Levels beyond them give the nearest. */
export function islandHint({ grade }: IslandAdventureState, place: IslandPlace, level: number): string {
  const [first, second, third] = islandMechanisms[place].hints(islandConfig(grade));
  // Level 0 gives the first hint and level 7 the third, so a caller may keep counting up without a
  // limit.
  return level <= 1 ? first : level < 3 ? second : third;
}
