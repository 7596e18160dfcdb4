/** Every picture that the app ships, with its size in pixels and its drawing. */
import { ellipse, fill, hue, ink, lettering } from './kit';
import { pimuLayers } from './pimu';
import { poses } from './poses';

export type Picture = {
  /** Below `assets/`; the ending chooses the format. */
  readonly file: string;
  readonly width: number;
  readonly height: number;
  /** The part of the drawing that the picture shows: x, y, width, height. */
  readonly view: readonly [number, number, number, number];
  readonly svg: string;
  /** Of the lossy WebP, 0 to 1. */
  readonly quality?: number;
};

const soon = (folder: string, size: number, names: readonly string[]): Picture[] =>
  names.map((name, index) => {
    const tint = Object.values(hue)[index % 7]!;
    return {
      file: `${folder}/${name}.webp`,
      width: size,
      height: size,
      view: [0, 0, 120, 120],
      svg:
        fill(ellipse(60, 60, 56), tint.light) +
        lettering(
          name
            .split('/')
            .at(-1)!
            .replace(/[-_].*/, ''),
          60,
          66,
          20,
          ink,
        ),
    };
  });

const still = (file: string, size: number, svg: string): Picture => ({
  file,
  width: size,
  height: size,
  view: [-10, -34, 1060, 1060],
  svg,
});

const layerScale = 0.75;

export const catalogue: readonly Picture[] = [
  ...pimuLayers.map(({ file, x, y, width, height, svg }) => ({
    file: `pimu/${file}.webp`,
    width: Math.round(width * layerScale),
    height: Math.round(height * layerScale),
    view: [x, y, width, height] as const,
    svg,
  })),
  still('welcome.webp', 1200, poses.welcome),
  still('learn.webp', 540, poses.learn),
  still('celebrate.webp', 540, poses.celebrate),
  still('thinking.webp', 540, poses.thinking),
  still('thinking2.webp', 540, poses.thinking2),
  still('hello.webp', 540, poses.hello),
  still('next.webp', 540, poses.next),
  still('adaptive.png', 900, poses.start),
  still('splash.png', 900, poses.start),
  still('icon.png', 1024, poses.start),
  still('adaptive-icon.png', 1024, poses.start),
  still('adaptive-icon-monochrome.png', 1024, poses.start),
  still('favicon.png', 64, poses.start),
  ...soon(
    'avatars',
    360,
    'pimu female_afro male_afro female_robot male_robot girl_glasses boy_gamer robot_cuban girl_princess girl_gamer girl_hero girl_astronaut boy_hero boy_explorer boy_soccer boy_scientist girl_artist girl_headband boy_soccer_curly boy_explorer_cap'.split(
      ' ',
    ),
  ),
  ...soon(
    'learning/objects',
    360,
    'mango ball book rice-sack watermelon bicycle dog pencil eraser button paper-sheet truck elephant ship train flour-sack pumpkin book-box road-cities room coin apple person feather classroom runner school-year movie'.split(
      ' ',
    ),
  ),
  ...soon(
    'learning-path/landmarks',
    240,
    'tree chest mountain bridge lighthouse tent cave boat waterfall castle compass crystal volcano flower backpack'.split(
      ' ',
    ),
  ),
  ...soon(
    'chapters',
    240,
    'shared/natural-numbers grade-3/addition-subtraction grade-2/multiplication-division shared/magnitudes shared/fractions shared/geometry grade-6/equations grade-6/proportionality grade-6/percentage'.split(
      ' ',
    ),
  ),
  ...soon('welcome', 240, 'path crown offline'.split(' ')),
  ...soon('navigation', 192, ['tab-games']),
  ...soon('profile', 240, ['days']),
  { ...soon('learning', 96, ['audio-listen'])[0]!, file: 'learning/audio-listen.png' },
];
