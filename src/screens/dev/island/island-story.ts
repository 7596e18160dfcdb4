/** What is told on the island. The marks and their order are the clues to its last door: the words may change, they may not. */
import beachPicture from '@assets/island/beach.webp';
import campPicture from '@assets/island/camp.webp';
import observatoryPicture from '@assets/island/observatory.webp';
import ruinsPicture from '@assets/island/ruins.webp';
import tidesPicture from '@assets/island/tides.webp';
import type { IslandPlace } from '@/learning/learner/game-records';

/**
 * One thing to look at in a place: `label` names the action and `text` tells what Pimu learns from
 * it. The ten ids below all differ, even between places, so keep a new one distinct too.
 */
type Detail = Readonly<{ id: string; label: string; text: string }>;

/**
 * Marker and trail describe the same spot in two systems and have to be moved together. `marker`
 * is in percent of the map, while `trail` is an SVG path in units of 100 by 150. For the camp,
 * left 33% is 33 units and top 43% is 64.5, and its trail starts at 39 70, about six units right
 * of and below that point. The other places keep nearly the same offset, so a marker moved alone
 * would come loose from its line.
 */
type PlaceStory = Readonly<{
  title: string;
  /**
   * React Native's bundler turns an imported image into a numeric asset id, so this is neither a
   * path nor an address.
   */
  picture: number;
  /** Where its marker begins on the map. */
  marker: Readonly<{ left: `${number}%`; top: `${number}%` }>;
  /** From this marker to the next, on a map of 100 by 150. */
  trail?: string;
  /** Earned with its mechanism. */
  badge: string;
  /**
   * Sets the scene as Pimu finds it, with the puzzle still unsolved: the tide still hides the
   * path, and the chamber is still under water.
   */
  story: string;
  /**
   * Tells what has changed once the obstacle of `story` is gone, such as the water falling in the
   * ruins. The observatory has none, because `secret` carries on from its opened discs.
   */
  discovery?: string;
  /**
   * A pair and not a list: the type check fails for a place with one detail or with three.
   */
  details: readonly [Detail, Detail];
  /** What it adds to the notebook and to the bag. */
  clue?: string;
  /**
   * Left out where nothing is picked up, as on the tide path and in the observatory. Later text
   * relies on some of these things: the battery found at the camp is what Pimu connects in
   * `secret`.
   */
  find?: string;
}>;

/**
 * The record needs an entry for each `IslandPlace`, so a new place without a story fails the type
 * check. The clues are spread over four entries: the beach gives the sun 3 marks, the tide path
 * gives the waves 2, the camp gives the stone 1, and the ruins give the order sun, waves, stone,
 * which reads 3, 2, 1. Each number stands in both `discovery` and `clue`, and the two must agree.
 * Each trail ends where the next begins, as 20 57 does between beach and tides, so the order of
 * the entries is also the route; the observatory ends it and has no trail.
 */
export const placeStories: Readonly<Record<IslandPlace, PlaceStory>> = {
  beach: {
    title: 'Playa del naufragio',
    picture: beachPicture,
    marker: { left: '12%', top: '61%' },
    trail: 'M18 98Q10 75 20 57',
    badge: 'Caja encontrada',
    story:
      'La isla asoma entre la niebla. En la playa, Pimu encuentra un barco abandonado y un mapa guardado en una botella. ¡Alguien estuvo aquí antes!',
    discovery:
      'Bajo la arena hay una placa de bronce con un sol y tres marcas. En el reverso dice: «No confíes en la marea». Pimu guarda la placa y el mapa.',
    details: [
      {
        id: 'wreck',
        label: 'Examinar el barco',
        text: 'El casco está cubierto de sal, pero la cuerda que lo amarra parece nueva. Alguien volvió a esta playa hace poco.',
      },
      {
        id: 'bottle',
        label: 'Observar la botella',
        text: 'En el vidrio hay un dibujo: una montaña, una torre y una línea que desaparece bajo las olas.',
      },
    ],
    clue: '☀ La placa de la playa muestra un sol con 3 marcas.',
    find: 'Mapa de la isla y placa de bronce.',
  },
  tides: {
    title: 'Sendero de las mareas',
    picture: tidesPicture,
    marker: { left: '14%', top: '34%' },
    trail: 'M20 57Q27 57 39 70',
    badge: 'Sendero abierto',
    story:
      'Un sendero de piedras cruza la bahía, y las huellas de alguien se pierden bajo el agua. Junto al sendero, un tablero indica la profundidad en cada intervalo.',
    discovery:
      'El agua baja y deja ver el sendero. En la otra orilla, una roca tiene dos marcas con forma de ola. De su borde cuelga una cuerda reciente: alguien cruzó hace poco.',
    details: [
      {
        id: 'footprints',
        label: 'Seguir las huellas',
        text: 'Las huellas pasan junto al tablero de las mareas. Algunas son recientes y otras casi se han borrado.',
      },
      {
        id: 'stones',
        label: 'Mirar las piedras',
        text: 'Entre las rocas hay canales hechos a mano. Por ellos entra y sale el agua con la marea.',
      },
    ],
    clue: '≈ La roca del sendero tiene 2 marcas de olas.',
  },
  camp: {
    title: 'Campamento abandonado',
    picture: campPicture,
    marker: { left: '33%', top: '43%' },
    trail: 'M39 70Q60 62 80 66',
    badge: 'Provisiones listas',
    story:
      'Entre los árboles hay una tienda vacía. Un diario habla de una exploradora llamada Lina y de un observatorio que todavía envía una señal. Para seguir, Pimu tiene que repartir las provisiones.',
    discovery:
      'Con las bolsas listas, Pimu lee el diario. Lina dibujó una piedra con una marca y escribió: «Las compuertas no se mueven solas». La cuerda y la batería pueden servir más adelante.',
    details: [
      {
        id: 'fire',
        label: 'Examinar la fogata',
        text: 'La ceniza está fría, pero las ramas rotas que hay encima todavía conservan su color.',
      },
      {
        id: 'tent',
        label: 'Mirar la tienda',
        text: 'La tela lleva el mismo dibujo que la botella: una torre sobre la montaña.',
      },
    ],
    clue: '◆ El diario de Lina muestra una piedra con 1 marca. Las compuertas no se mueven solas.',
    find: 'Cuerda, batería y diario de Lina.',
  },
  ruins: {
    title: 'Ruinas inundadas',
    picture: ruinsPicture,
    marker: { left: '74%', top: '40%' },
    trail: 'M80 66Q85 25 60 14',
    badge: 'Cámara despejada',
    story:
      'El agua cubre una cámara de piedra. Dos compuertas controlan su nivel, y detrás de ellas se alcanza a ver un grabado. En la historia la marea sube, pero Pimu puede pensar con calma.',
    discovery:
      'La cámara queda al descubierto. El grabado muestra tres discos en este orden: sol, olas y piedra. Un cable moderno sale de aquí y llega hasta el observatorio.',
    details: [
      {
        id: 'gears',
        label: 'Examinar los engranajes',
        text: 'Una rueda gira despacio. El mecanismo es antiguo, pero una pieza de metal brilla como nueva.',
      },
      {
        id: 'wall',
        label: 'Observar la pared',
        text: 'Hay un grabado bajo el agua. Solo se podrá leer entero cuando la cámara quede al descubierto.',
      },
    ],
    clue: 'El grabado de las ruinas ordena los discos: sol, olas y piedra.',
    find: 'Esquema de los discos del observatorio.',
  },
  observatory: {
    title: 'Observatorio',
    picture: observatoryPicture,
    marker: { left: '54%', top: '5%' },
    badge: 'Observatorio abierto',
    story:
      'En la cima, un viejo observatorio sigue funcionando. Tres discos cierran la puerta del mecanismo. Las marcas que Pimu encontró en la isla parecen encajar aquí.',
    details: [
      {
        id: 'window',
        label: 'Mirar desde la cima',
        text: 'Desde la cima se ven los canales que recorren la isla hasta el mar. ¡Todos están conectados!',
      },
      {
        id: 'antenna',
        label: 'Examinar la antena',
        text: 'Una lucecita parpadea junto al cable que viene de las ruinas. El observatorio todavía recibe energía.',
      },
    ],
  },
};

/**
 * Closes with the question that the first paragraph of `secret` answers, so a change to one has to
 * fit the other.
 */
export const premise =
  'Una vez cada cien años, una isla sale del mar. Pimu llega para explorarla y encuentra señales de que alguien estuvo aquí antes. ¿Por qué la isla vuelve a desaparecer?';

/**
 * Three paragraphs that build on each other: the discs open the machine, the battery and the brake
 * stop it, and the last record raises the question of who restarted it. They make sense in this
 * order only. `as const` fixes the length and the order in the type.
 */
export const secret = [
  'Los discos encajan. Bajo el piso, una máquina mueve las compuertas y desvía el agua para esconder la isla. ¡No desaparece por casualidad!',
  'Pimu conecta la batería al panel y jala el freno de emergencia. Los engranajes se detienen y el agua deja de subir.',
  'El último registro tiene una fecha reciente. Lina encontró la máquina, pero después alguien volvió a encenderla. Y una señal sigue saliendo hacia el mar.',
] as const;

/**
 * Two ways to close the story, each following a thread left open before: Lina's diary from the
 * camp, and the signal that the last paragraph of `secret` mentions. `as const` keeps the two keys
 * as exact names, so a misspelt one fails the type check.
 */
export const endings = {
  diary: 'Pimu guarda el diario de Lina. Sus últimas páginas podrían explicar quién volvió a activar la máquina.',
  signal: 'Pimu anota la dirección de la señal. Alguien, en algún lugar del mar, podría estar escuchando.',
} as const;
