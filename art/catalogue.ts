/** Every picture that the app ships, with its size in pixels and its drawing. */
import { avatars } from './avatars';
import { familyConnection } from './family';
import { games } from './games';
import { islandMap, islandPlaceScenes } from './island';
import { box, ellipse, fill, ink, line, white, within } from './kit';
import { landmarks } from './landmarks';
import { lessonScenes } from './lessons';
import { objects } from './objects';
import { pimuLayers, stencil } from './pimu';
import { bust, poses } from './poses';
import { badges, chapters } from './signs';

/**
 * One file to be made and what goes into it. The view keeps the proportions of the picture, so
 * that nothing is stretched: a lesson scene shows 320 × 250 units on 960 × 750 pixels, three
 * pixels to a unit.
 */
export type Picture = {
  /** Below `assets/`; the ending chooses the format. */
  readonly file: string;
  /**
   * In whole pixels, which is why the layers of Pimu are rounded.
   */
  readonly width: number;
  /**
   * Has to change together with the width and the view.
   */
  readonly height: number;
  /** The part of the drawing that the picture shows: x, y, width, height. */
  readonly view: readonly [number, number, number, number];
  /**
   * Drawn in the same units as the view. These differ between the sources: 120 across for an
   * avatar, 400 for the island, over 1000 for Pimu.
   */
  readonly svg: string;
  /** Of the lossy WebP, 0 to 1. */
  readonly quality?: number;
};

/**
 * The key of a drawing becomes its file name: pimu in the folder avatars gives avatars/pimu.webp.
 * Renaming a key therefore renames the file. These drawings must use the canvas of 120 × 120; at a
 * size of 300, a unit takes 2.5 pixels.
 */
const square = (folder: string, size: number, drawings: Readonly<Record<string, string>>): Picture[] =>
  Object.entries(drawings).map(([name, svg]) => ({
    file: `${folder}/${name}.webp`,
    width: size,
    height: size,
    view: [0, 0, 120, 120],
    svg,
  }));

/**
 * One view for each of these poses, so that Pimu keeps his size and place when one picture follows
 * another. The file name comes with its ending, as some of them are PNG.
 */
const still = (file: string, size: number, svg: string): Picture => ({
  file,
  width: size,
  height: size,
  view: [-10, -34, 1060, 1060],
  svg,
});

/**
 * Pixels for each unit of a layer. A side of 333 units would give 249.75 and is rounded to 250;
 * the view keeps the exact size, so the drawing is off by less than a pixel.
 */
const layerScale = 0.75;

/** Held before the chest. */
const openBook = [
  fill('M180 640Q350 590 520 660Q690 590 860 640L880 850Q700 800 520 870Q340 800 160 850Z', '#195DB5'),
  fill('M206 628Q360 585 520 650L520 838Q355 775 190 822Z', white),
  fill('M834 628Q680 585 520 650L520 838Q685 775 850 822Z', '#EAF3FF'),
  line('M206 628Q360 585 520 650Q680 585 834 628L850 822Q685 775 520 838Q355 775 190 822Z', ink, 12),
  line(
    'M520 650V838M270 668Q370 645 460 678M265 718Q370 695 460 728M580 678Q670 645 770 668M580 728Q670 695 775 718',
    ink,
    10,
  ),
  ...[190, 850].flatMap((x) => [fill(ellipse(x, 735, 62, 54), white), line(ellipse(x, 735, 62, 54), ink, 12)]),
].join('');

/**
 * Painted into the icon and the favicon as their background. The layered icon's picture holds the
 * bust alone.
 */
const brandBlue = '#195DB5';
/** Face and tuft. Phones show only the middle two thirds of a layered icon, cut to a circle or another shape. */
const iconView = [137, 12, 766, 766] as const;
/**
 * The icon's view, widened by half: 766 becomes 1149, and the extra 383 is shared as 191.5 on each
 * side. Its middle two thirds are then exactly iconView. Of the 864 pixels, these take up 576.
 */
const layeredIconView = [137 - 191.5, 12 - 191.5, 766 * 1.5, 766 * 1.5] as const;

/**
 * Groups such as avatars, objects and games are spread from their modules, so a new drawing there
 * gets its picture by itself. Badges are picked one by one, and a new one needs its own entry
 * here. The favicon's circle follows from iconView: its centre is 137 + 383 = 520 and 12 + 383 =
 * 395.
 */
export const catalogue: readonly Picture[] = [
  ...pimuLayers.map(({ file, x, y, width, height, svg }) => ({
    file: `pimu/${file}.webp`,
    width: Math.round(width * layerScale),
    height: Math.round(height * layerScale),
    view: [x, y, width, height] as const,
    svg,
  })),
  // Shown a little over the sheet below it: a fifteenth stays free under the boots, which then stand on its edge.
  { file: 'welcome.webp', width: 1200, height: 1200, view: [45, -8, 1014, 1014], svg: poses.welcome, quality: 0.8 },
  still('learn.webp', 540, poses.learn),
  still('celebrate.webp', 540, poses.celebrate),
  still('thinking.webp', 540, poses.thinking),
  still('thinking2.webp', 540, poses.thinking2),
  still('hello.webp', 540, poses.hello),
  still('next.webp', 540, poses.next),
  { file: 'learning.webp', width: 336, height: 336, view: [90, -10, 860, 860], svg: bust + openBook },
  still('adaptive.png', 900, poses.start),
  still('splash.png', 600, poses.start),
  { file: 'icon.png', width: 1024, height: 1024, view: iconView, svg: fill(box(0, -10, 1040, 992), brandBlue) + bust },
  {
    file: 'favicon.png',
    width: 64,
    height: 64,
    view: iconView,
    svg: within(ellipse(520, 395, 383), fill(box(0, -10, 1040, 992), brandBlue), bust),
  },
  { file: 'notification-icon.png', width: 96, height: 96, view: [60, -28, 920, 920], svg: stencil(white) },
  { file: 'adaptive-icon.png', width: 864, height: 864, view: layeredIconView, svg: bust },
  { file: 'adaptive-icon-monochrome.png', width: 432, height: 432, view: layeredIconView, svg: stencil(white) },
  ...square('avatars', 300, avatars),
  ...square('learning/objects', 360, objects),
  ...square('learning-path/landmarks', 240, landmarks),
  ...square('chapters', 240, chapters),
  ...square('games', 336, games),
  ...square('welcome', 240, { path: badges.path, crown: badges.crown, offline: badges.offline }),
  ...square('navigation', 160, { 'tab-games': badges.tabGames }),
  ...square('profile', 240, { days: badges.days }),
  ...Object.entries(lessonScenes).map(
    ([name, svg]): Picture => ({ file: `${name}.webp`, width: 960, height: 750, view: [0, 0, 320, 250], svg }),
  ),
  {
    file: 'family-connection/vamopimu-family-connection2.webp',
    width: 1197,
    height: 849,
    view: [0, 0, 399, 283],
    svg: familyConnection,
    quality: 0.8,
  },
  { file: 'island/map.webp', width: 1000, height: 1500, view: [0, 0, 400, 600], svg: islandMap, quality: 0.3 },
  ...Object.entries(islandPlaceScenes).map(
    ([name, svg]): Picture => ({
      file: `island/${name}.webp`,
      width: 1200,
      height: 660,
      view: [0, 0, 400, 220],
      svg,
      quality: 0.75,
    }),
  ),
  { file: 'learning/audio-listen.png', width: 96, height: 96, view: [0, 0, 120, 120], svg: badges.audioListen },
];
