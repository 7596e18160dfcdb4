/**
 * The pictures that a learner can be: one family of busts with one head, Pimu's eyes and a soft disc behind each.
 * Canvas: 120 × 120, shown in a circle; no two may be taken for each other at 30 points.
 */
import {
  area,
  box,
  ellipse,
  fill,
  group,
  type Hue,
  hue,
  ink,
  line,
  melt,
  mirror,
  pen,
  polygon,
  star,
  tube,
  turn,
  white,
  within,
} from './kit';
import { bust } from './poses';

/**
 * The outline width that solid uses unless a call passes its own, and that curls and fringe pass
 * on by hand. The three must agree: where a fringe meets the hair behind the head, two different
 * widths would show as a step in the outline.
 */
const width = 4;
/**
 * Draws a closed shape in a Hue with its outline. A call may override the shift of the shading and
 * the width, and lay further drawings on the shape through the on option. Small parts pass a
 * thinner width, such as 3.5 for an ear or 2.6 for a laughing mouth.
 */
const solid = pen(width, 5);

/**
 * Ears and head take a tone as it stands, but portrait builds the neck from the same tone with
 * shade put in the place of base. So shade must stay clearly darker than base, or the chin no
 * longer stands out from the neck. The satisfies clause checks each entry as a Hue and still keeps
 * the exact keys, so a misspelt tone fails to compile.
 */
export const skin = {
  deep: { base: '#8C5A3B', shade: '#6E4329', light: '#B07B58' },
  brown: { base: '#B97B50', shade: '#97603A', light: '#D9A27B' },
  tan: { base: '#DDA478', shade: '#C08355', light: '#F3C9A5' },
  fair: { base: '#F6CFAE', shade: '#E0A982', light: '#FFE6D1' },
} satisfies Record<string, Hue>;

/**
 * The three colours are also used one by one: fringe fills with base, portrait draws the brows in
 * shade, and the girl with glasses has a streak in light. A new colour therefore needs a shade
 * that can still be read as brows on the skin tones it is worn with.
 */
export const hair = {
  black: { base: '#3A2F3F', shade: '#261F2C', light: '#665672' },
  dark: { base: '#5B3A29', shade: '#402619', light: '#8A6049' },
  chestnut: { base: '#A2592E', shade: '#7C3F1D', light: '#CB8456' },
  blond: { base: '#F0BC4E', shade: '#CF9630', light: '#FFE19A' },
  plum: { base: '#8A5CC9', shade: '#6A40A6', light: '#B995EA' },
} satisfies Record<string, Hue>;

/**
 * Plain colour strings and no Hue, because a disc is one flat fill without shading. Some names,
 * such as sky and rose, also exist in hue, where they are whole materials: the two cannot stand in
 * for each other.
 */
const disc = {
  sky: '#CDE9FB',
  rose: '#FFD6D9',
  mint: '#CBF0D6',
  lilac: '#E3D8FB',
  butter: '#FFEDB5',
  peach: '#FFDDBF',
  aqua: '#BFEDEA',
  mist: '#D9E4EF',
};

/**
 * The head is symmetrical about x = 60 and reaches from x 31 to 89 and from y 30 to 91. Much else
 * is drawn to these numbers by hand: the ears sit at 31 and 89, and the fringes start at 31 and
 * end at 89. Whoever changes this path must move them as well. The shoulders run down to y 126, so
 * that their lower outline falls outside the canvas of 120.
 */
const headShape = 'M60 30C80 30 89 43 89 59C89 78 77 91 60 91C43 91 31 78 31 59C31 43 40 30 60 30Z';
const shoulders = 'M12 126C12 106 28 97 46 95H74C92 97 108 106 108 126Z';

/**
 * Draws one eye from back to front: white, outline, pupil, glint, lashes. The side of x = 60 on
 * which it lies decides the rest. Pupils move 1.2 towards the nose: 48 gives 49.2, and 72 gives
 * 70.8. The glints do not mirror: they lie at 47.6 and 69.2, both 1.6 left of their pupil, as if
 * from one light. Lashes have fixed places, made for eyes at 48 and 72, and do not follow x.
 */
const eye = (x: number, lashes: boolean) =>
  fill(ellipse(x, 61, 8.4, 8), white) +
  line(ellipse(x, 61, 8.4, 8), ink, 2.6) +
  fill(ellipse(x + (x < 60 ? 1.2 : -1.2), 61.6, 5, 5.6), ink) +
  fill(ellipse(x + (x < 60 ? -0.4 : -2.8), 59.2, 1.9), white) +
  (lashes
    ? x < 60
      ? line('M41.6 54.6L39.6 51.8M39.6 57.6L36.8 55.8', ink, 2.2)
      : line('M78.4 54.6L80.4 51.8M80.4 57.6L83.2 55.8', ink, 2.2)
    : '');

/**
 * What sets one child apart from the next, on a head and body that they share. The optional texts
 * are finished drawings in the coordinates of the 120 canvas, and portrait puts them between its
 * own layers as they are. A part left out draws nothing.
 */
type Looks = {
  /**
   * Fills the whole canvas before the round cut. It is kept out of what portrait asks for, so that
   * another scene can bring its own background.
   */
  readonly disc: string;
  /**
   * Colours the ears, the head and, in its darker shade, the neck.
   */
  readonly skin: Hue;
  /**
   * In portrait this colours just the brows. The hair itself comes ready coloured in behind and
   * over, so a new hair colour has to be set there, too.
   */
  readonly hair: Hue;
  /**
   * The material of the shoulders, on which the pattern then lies.
   */
  readonly dress: Hue;
  /** Hair and whatever else lies behind the head. */
  readonly behind?: string;
  /** On the clothes, cut off at their edge. */
  readonly pattern?: readonly string[];
  /** Over the clothes, under the chin. */
  readonly chest?: string;
  /** Hair, hat and glasses over the face. */
  readonly over?: string;
  /**
   * Off unless set. A mask draws the eyes anew without lashes, whatever is chosen here.
   */
  readonly lashes?: boolean;
  /**
   * Without a value, the child smiles with closed lips: portrait asks just whether it laughs.
   */
  readonly mouth?: 'smile' | 'laugh';
  /**
   * On unless set to false. Ears are painted after what lies behind the head, so they would stick
   * out over long hair or a helmet. Children with a headset have none either, as its cups sit in
   * the same place.
   */
  readonly ears?: boolean;
  /**
   * On unless set to false. Fringes and masks come down to where the brows are and would leave
   * bits of them in sight, so the children who wear one go without.
   */
  readonly brows?: boolean;
};

/**
 * The helper on is declared further down. That works because child first runs when the avatars are
 * built, and by then both exist. A call placed above that declaration would throw while the module
 * loads.
 */
const child = (looks: Looks) => on(looks.disc, portrait(looks));

/** Head and shoulders, for any scene. */
export function portrait(looks: Omit<Looks, 'disc'>): string[] {
  // The skin is renamed to tone, as it would otherwise hide the table of the same name. The
  // defaults hold for a missing value: ears and brows are there until a child gives them up,
  // lashes only if asked for.
  const { skin: tone, ears = true, brows = true, lashes = false } = looks;
  // The left ear, centred on the edge of the head at x = 31. The head is painted later and hides
  // its inner half. The right ear is this one mirrored about x = 60, which puts it at 89.
  const ear = solid(ellipse(31, 63, 6, 7.5), tone, { shift: [0, 2], width: 3.5 });
  // The laughing mouth has one colour for base and shade and no shift, so it stays flat. Teeth and
  // tongue are drawn larger than the opening and cut off at its edge: the teeth begin at y 72,
  // above the lip at 74, and the tongue reaches 88.4, below the chin side of the mouth at 85. The
  // smile is a single line.
  const mouth =
    looks.mouth === 'laugh'
      ? solid(
          'M51 74C56 75.5 64 75.5 69 74C69 82 65 85 60 85C55 85 51 82 51 74Z',
          { base: '#7C2637', shade: '#7C2637', light: white },
          {
            shift: [0, 0],
            width: 2.6,
            on: [fill(box(48, 72, 24, 5), white), fill(ellipse(60, 85, 5, 3.4), '#F47C7C')],
          },
        )
      : line('M52 76C56 80.5 64 80.5 68 76', ink, 3.2);
  // The order is the picture: each part covers those before it. The neck comes after the clothes,
  // so that it rises out of them, and before the head, which hides its upper end. What is worn on
  // the chest comes before the head, so the chin stays in front. Hats, glasses and masks come
  // last, over eyes and mouth. The parts stay a list, which goes into a scene as it is.
  return [
    looks.behind ?? '',
    solid(shoulders, looks.dress, { shift: [6, 2], ...(looks.pattern ? { on: looks.pattern } : {}) }),
    solid('M50 84V98C50 106 70 106 70 98V84Z', { ...tone, base: tone.shade }, { shift: [0, 0] }),
    looks.chest ?? '',
    ears ? ear + mirror(60, ear) : '',
    solid(headShape, tone, {
      shift: [5, 5],
      on: [fill(ellipse(39, 72, 6, 4), hue.coral.base, 0.4), fill(ellipse(81, 72, 6, 4), hue.coral.base, 0.4)],
    }),
    eye(48, lashes) + eye(72, lashes),
    brows ? line('M41 49C44 46 50 45.5 54 47.5M79 49C76 46 70 45.5 66 47.5', looks.hair.shade, 3.6) : '',
    mouth,
    looks.over ?? '',
  ];
}

/** A scene on its soft disc, cut off where the round frame ends. */
const on = (colour: string, parts: readonly string[]) =>
  within(ellipse(60, 60, 60), fill(box(0, 0, 120, 120), colour), ...parts);

/** Locks as circles, each "x y radius", melted into one head of hair. */
const curls = (material: Hue, locks: string) =>
  melt(
    locks.split('  ').map((lock) => {
      // Two spaces part the locks, one space parts the numbers in a lock: "60 44 34  33 42 17"
      // gives a circle of radius 34 at 60, 44 and one of 17 at 33, 42. With a single space between
      // them, both would count as one lock, and its last three numbers would be dropped without an
      // error. A number left out at the end becomes 0.
      const [x = 0, y = 0, radius = 0] = lock.split(' ').map(Number);
      return area(ellipse(x, y, radius));
    }),
    material,
    width,
    [4, 4],
  );

/** The front of long hair: it flows into the hair behind the head and is drawn only where it ends. */
const fringe = (material: Hue, start: string, edge: string, crown: string) =>
  fill(`${start}${edge}${crown}Z`, material.base) + line(start + edge, ink, width);

// Things to wear ----------------------------------------------------------------------------------

const stitches = (colour: string) => line('M36 104C44 112 76 112 84 104', colour, 3);

/**
 * The ball is drawn about the origin with radius 20 and then scaled and moved, so its outline
 * shrinks with it: radius 15 gives a scale of 0.75. Five black patches stand 72 degrees apart and
 * reach out to 24, beyond the edge, where they are cut off. The pentagon in the middle has its
 * tips 7.5 from the centre, the first straight up at 0, -7.5 because y grows downwards, the next
 * at about 7.1, -2.3. The seams end at 6, just inside those tips.
 */
const ballAt = (x: number, y: number, radius: number) =>
  group(
    `translate(${x} ${y}) scale(${radius / 20})`,
    solid(ellipse(0, 0, 20), hue.snow, {
      shift: [3, 3],
      on: [0, 72, 144, 216, 288]
        .map((angle) =>
          turn(angle, [0, 0], fill(polygon('-7 -24 7 -24 5 -15 0 -12 -5 -15'), ink) + line('M0 -12V-6', ink, 2.5)),
        )
        .concat(
          fill(
            polygon(
              [0, 1, 2, 3, 4].map(
                (tip) => [7.5 * Math.sin((tip * 2 * Math.PI) / 5), -7.5 * Math.cos((tip * 2 * Math.PI) / 5)] as const,
              ),
              1,
            ),
            ink,
          ),
        ),
    }),
  );

/**
 * The band is one curve drawn twice: 11 wide in ink, then 4.5 wide in colour, which leaves 3.25 of
 * outline on either side. The cups come after it and hide its ends. The microphone hangs from the
 * left cup. In a child's over, the headset belongs after the hair, or the hair would cover the
 * band.
 */
const headset = (material: Hue) =>
  line('M29 60C26 22 94 22 91 60', ink, 11) +
  line('M29 60C26 22 94 22 91 60', material.base, 4.5) +
  solid(box(20, 52, 14, 24, 6), material, { shift: [3, 0] }) +
  solid(box(86, 52, 14, 24, 6), material, { shift: [3, 0] }) +
  line('M27 76C28 86 38 89 45 88', ink, 3.6) +
  fill(ellipse(46, 87.5, 4), ink);

/**
 * The mask has no holes. It is painted over the finished face and so covers the eyes, which are
 * then drawn again on top of it. They have to stand at 48 and 72, as in portrait: if they move
 * there, they must move here.
 */
const mask = (material: Hue) =>
  solid(
    'M30 54C42 47 52 50 60 54C68 50 78 47 90 54C92 66 84 74 74 73C66 72 63 68 60 66C57 68 54 72 46 73C36 74 28 66 30 54Z',
    material,
    {
      shift: [0, 4],
      width: 3.5,
    },
  ) +
  eye(48, false) +
  eye(72, false);

/**
 * Both straps are one path, drawn 11 wide in ink and then 5 wide in colour, which leaves an
 * outline of 3 on either side. They run to y 124, so that their lower ends lie outside the canvas.
 */
const explorerStrap = (colour: string) =>
  line('M34 96L40 124M86 96L80 124', ink, 11) + line('M34 96L40 124M86 96L80 124', colour, 5);

// Robots ------------------------------------------------------------------------------------------

type Metal = {
  /**
   * The flat colour behind the robot, as for a child.
   */
  readonly disc: string;
  /**
   * Colours the body and the head. The neck and the blocks at the ears are stone on each robot.
   */
  readonly metal: Hue;
  /**
   * One flat colour for the face plate: robot uses it as base and as shade, so the plate shows no
   * shading.
   */
  readonly screen: string;
  /**
   * The outline of the head as a path. It must enclose the face plate, which takes up x 37 to 83
   * and y 46 to 84, and its sides must overlap the ear blocks at x 21 to 35 and 85 to 99, or these
   * float beside it.
   */
  readonly head: string;
  /**
   * Painted first. Antennas start a little below the top of the head, which then hides their lower
   * ends.
   */
  readonly behind?: string;
  /**
   * Painted last, over the face: a hat, or the star on top of an antenna.
   */
  readonly over?: string;
  /**
   * Painted on the body and before the head. Unlike a child's pattern, it is not cut off at the
   * edge of the body and has to stay within it by itself.
   */
  readonly chest?: string;
  /**
   * The lashes keep the places made for a child's eyes, while a robot's eyes stand one unit closer
   * to the middle.
   */
  readonly lashes?: boolean;
};

/**
 * Does for robots what child and portrait do for children, with the same eyes, smile and disc, so
 * that both look like one family. The order counts here as well: ear blocks before the head, which
 * covers their inner ends, then the face plate, and the eyes on it. The eyes stand at 49 and 71 to
 * leave more of the plate free at its sides. Parts left out become empty texts, which draw
 * nothing.
 */
const robot = ({ disc: colour, metal, screen, head, behind = '', over = '', chest = '', lashes = false }: Metal) =>
  on(colour, [
    behind,
    solid(box(50, 84, 20, 18), hue.stone, { shift: [0, 5] }),
    solid('M20 126V110C20 100 28 96 38 96H82C92 96 100 100 100 110V126Z', metal, { shift: [6, 0] }),
    chest,
    solid(box(21, 52, 14, 20, 5), hue.stone, { shift: [3, 0] }) +
      solid(box(85, 52, 14, 20, 5), hue.stone, { shift: [3, 0] }),
    solid(head, metal, { shift: [6, 6] }),
    solid(box(37, 46, 46, 38, 13), { base: screen, shade: screen, light: white }, { shift: [0, 0], width: 3.5 }),
    eye(49, lashes) + eye(71, lashes),
    line('M54 76C57 79 63 79 66 76', ink, 3.2),
    over,
  ]);

// The catalogue -----------------------------------------------------------------------------------

export const avatars: Readonly<Record<string, string>> = {
  pimu: on(disc.sky, [group('translate(60 64) scale(.152) translate(-520 -400)', bust)]),

  female_afro: child({
    disc: disc.rose,
    skin: skin.deep,
    hair: hair.black,
    dress: hue.sun,
    lashes: true,
    mouth: 'laugh',
    behind: curls(hair.black, '60 44 34  33 42 17  87 42 17  28 64 13  92 64 13  43 27 15  77 27 15  60 23 15'),
    over:
      melt([tube('M33 46C42 30 78 30 87 46', 8)], hue.coral, 3.5, [0, 3]) +
      fill(ellipse(31, 74, 3.6), hue.sun.base) +
      line(ellipse(31, 74, 3.6), ink, 2) +
      fill(ellipse(89, 74, 3.6), hue.sun.base) +
      line(ellipse(89, 74, 3.6), ink, 2),
  }),

  male_afro: child({
    disc: disc.mint,
    skin: skin.brown,
    hair: hair.dark,
    dress: hue.leaf,
    pattern: [stitches(hue.leaf.light)],
    over: curls(hair.dark, '37 33 11  49 22 13  71 22 13  83 33 11  60 18 13  60 30 11  46 33 9  74 33 9'),
  }),

  female_robot: robot({
    disc: disc.lilac,
    metal: hue.rose,
    screen: '#FFF0F5',
    lashes: true,
    head: 'M60 32C84 32 92 46 92 62C92 82 80 91 60 91C40 91 28 82 28 62C28 46 36 32 60 32Z',
    behind: line('M60 34V20', ink, 5),
    over: solid(star(60, 17, 13, 6.5, 5, 2), hue.sun, { shift: [3, 2], width: 3.5 }),
    chest: solid(ellipse(60, 112, 7), hue.sun, { shift: [2, 2], width: 3 }),
  }),

  male_robot: robot({
    disc: disc.butter,
    metal: hue.blue,
    screen: '#EAF6FF',
    head: box(28, 34, 64, 57, 12),
    behind:
      line('M42 36L34 20M78 36L86 20', ink, 5) +
      solid(ellipse(33, 17, 6), hue.coral, { shift: [2, 2] }) +
      solid(ellipse(87, 17, 6), hue.coral, { shift: [2, 2] }),
    chest: line('M48 110H72M48 118H72', hue.sky.light, 4),
  }),

  girl_glasses: child({
    disc: disc.aqua,
    skin: skin.fair,
    hair: hair.chestnut,
    dress: hue.coral,
    ears: false,
    brows: false,
    behind: solid(
      'M60 17C92 17 102 42 100 70C99 88 96 94 88 98H32C24 94 21 88 20 70C18 42 28 17 60 17Z',
      hair.chestnut,
    ),
    over:
      fringe(
        hair.chestnut,
        'M31 60',
        'C36 54 38 48 39 42C48 46 70 47 81 41C82 48 84 54 89 60',
        'C96 34 80 22 60 22C40 22 24 34 31 60',
      ) +
      line('M34 38C37 31 43 27 50 26', hair.chestnut.light, 5) +
      [ink, hue.sun.base]
        .map((colour, index) =>
          line(
            `${ellipse(47.3, 61, 11.6)}${ellipse(72.7, 61, 11.6)}M59 59H61M35 58L30 56M85 58L90 56`,
            colour,
            index === 0 ? 8 : 3.4,
          ),
        )
        .join(''),
  }),

  boy_gamer: child({
    disc: disc.mist,
    skin: skin.tan,
    hair: hair.black,
    dress: hue.night,
    pattern: [line('M52 104L48 124M68 104L72 124', white, 3)],
    ears: false,
    over:
      solid(
        'M31 54C24 34 38 18 62 20C84 20 96 34 89 54C86 50 84 46 82 42L74 46L68 38L58 46L50 38L42 46C37 46 33 49 31 54Z',
        hair.black,
        { shift: [4, 4] },
      ) + headset(hue.leaf),
  }),

  robot_cuban: robot({
    disc: disc.peach,
    metal: { base: '#57BFA9', shade: '#35947F', light: '#A7E5D7' },
    screen: '#EFFCF8',
    head: box(30, 36, 60, 55, 18),
    over:
      solid(
        'M12 42C24 34 40 32 60 32C80 32 96 34 108 42C104 51 84 49 60 49C36 49 16 51 12 42Z',
        { base: '#F4D58B', shade: '#D4AC55', light: white },
        { shift: [0, 5] },
      ) +
      solid(
        'M36 37C36 18 44 10 60 10C76 10 84 18 84 37C70 41 50 41 36 37Z',
        { base: '#F4D58B', shade: '#D4AC55', light: white },
        { on: [line('M34 32C50 38 70 38 86 32', hue.coral.base, 8)] },
      ),
    chest: solid('M38 96C50 102 70 102 82 96L74 108L60 118L46 108Z', hue.coral, { shift: [4, 4] }),
  }),

  girl_princess: child({
    disc: disc.rose,
    skin: skin.tan,
    hair: hair.blond,
    dress: hue.rose,
    lashes: true,
    ears: false,
    brows: false,
    behind: solid(
      'M60 20C92 20 99 46 98 74C98 96 104 104 100 116H20C16 104 22 96 22 74C21 46 28 20 60 20Z',
      hair.blond,
    ),
    chest: [44, 52, 60, 68, 76]
      .map((x, index) => fill(ellipse(x, 103 + (index % 4 === 0 ? 0 : index === 2 ? 6 : 4), 3), white))
      .join(''),
    over:
      fringe(hair.blond, 'M31 64', 'C34 52 52 50 60 36C68 50 86 52 89 64', 'C98 38 80 25 60 25C40 25 22 38 31 64') +
      solid('M38 32L34 13L47 20L60 7L73 20L86 13L82 32C70 27 50 27 38 32Z', hue.sun, {
        shift: [4, 4],
        on: [
          fill(ellipse(60, 22, 4), hue.coral.base),
          fill(ellipse(46, 25, 2.6), hue.sky.shade),
          fill(ellipse(74, 25, 2.6), hue.sky.shade),
        ],
      }),
  }),

  girl_gamer: child({
    disc: disc.butter,
    skin: skin.fair,
    hair: hair.plum,
    dress: hue.sky,
    lashes: true,
    mouth: 'laugh',
    ears: false,
    behind:
      solid('M34 50C12 44 4 66 10 92C24 92 34 84 36 66Z', hair.plum) +
      solid('M86 50C108 44 116 66 110 92C96 92 86 84 84 66Z', hair.plum),
    over:
      solid(
        'M31 56C24 34 40 20 60 20C80 20 96 34 89 56C84 50 80 44 78 38C70 48 52 50 42 46C38 48 34 51 31 56Z',
        hair.plum,
        { shift: [0, 4] },
      ) +
      solid(polygon('32 34 30 8 52 22', 4), hue.coral, { shift: [3, 3] }) +
      solid(polygon('88 34 90 8 68 22', 4), hue.coral, { shift: [3, 3] }) +
      headset(hue.coral),
  }),

  girl_hero: child({
    disc: disc.aqua,
    skin: skin.brown,
    hair: hair.dark,
    dress: hue.violet,
    ears: false,
    brows: false,
    behind:
      solid('M40 82C14 86 0 104 -4 126H124C120 104 106 86 80 82Z', hue.sun) +
      solid('M74 22C92 6 108 20 106 44C105 60 98 66 97 78C88 62 92 46 80 36Z', hair.dark),
    pattern: [fill(star(60, 116, 11, 5.5, 5, 1.5), hue.sun.base)],
    over:
      mask(hue.coral) +
      solid('M31 52C26 32 42 20 60 20C78 20 94 32 89 52C82 44 74 38 64 36C52 36 38 42 31 52Z', hair.dark, {
        shift: [0, 4],
      }),
  }),

  girl_astronaut: child({
    disc: '#B9C7F2',
    skin: skin.brown,
    hair: hair.black,
    dress: hue.snow,
    lashes: true,
    ears: false,
    behind: solid(ellipse(60, 58, 47), hue.snow, { shift: [5, 5] }) + fill(ellipse(60, 59, 38), '#5B78B8'),
    pattern: [fill(box(42, 108, 36, 20, 4), hue.blue.base), line('M50 116H58', hue.coral.light, 5)],
    over:
      solid('M32 52C30 36 44 27 60 27C76 27 90 36 88 52C80 48 74 42 70 36C60 46 44 50 32 52Z', hair.black, {
        shift: [0, 3],
      }) +
      line(ellipse(60, 59, 39), ink, 4) +
      line('M30 44C34 34 42 28 50 26', white, 5, 0.9),
  }),

  boy_hero: child({
    disc: disc.butter,
    skin: skin.fair,
    hair: hair.black,
    dress: hue.blue,
    brows: false,
    mouth: 'laugh',
    behind: solid('M40 82C14 86 0 104 -4 126H124C120 104 106 86 80 82Z', hue.coral),
    pattern: [fill(polygon('66 102 50 116 59 116 54 128 72 112 62 112', 1), hue.sun.base)],
    over:
      mask(hue.blue) +
      solid(
        'M32 50C26 32 38 20 56 22C60 12 76 14 80 20C92 26 92 40 88 50C84 44 82 40 78 36C66 42 46 38 38 40C35 43 33 46 32 50Z',
        hair.black,
        { shift: [4, 4] },
      ),
  }),

  boy_explorer: child({
    disc: disc.mint,
    skin: skin.fair,
    hair: hair.chestnut,
    dress: { base: '#D9B36C', shade: '#B58C44', light: '#F3D9A4' },
    chest:
      solid(polygon('40 95 58 104 48 114', 2), hue.cream, { shift: [0, 0], width: 3.5 }) +
      solid(polygon('80 95 62 104 72 114', 2), hue.cream, { shift: [0, 0], width: 3.5 }),
    over:
      solid('M32 56C30 48 34 42 40 40H80C86 42 90 48 88 56L82 46H38Z', hair.chestnut, { shift: [0, 0] }) +
      solid(
        'M34 40C34 16 46 10 60 10C74 10 86 16 86 40Z',
        { base: '#E9C98A', shade: '#C69F55', light: white },
        { on: [line('M30 36H90', hue.leaf.shade, 8), line('M60 8V30', '#C69F55', 3)] },
      ) +
      solid(
        'M14 46C24 36 42 36 60 36C78 36 96 36 106 46C98 50 80 45 60 45C40 45 22 50 14 46Z',
        { base: '#E9C98A', shade: '#C69F55', light: white },
        { shift: [0, 3] },
      ),
  }),

  boy_soccer: child({
    disc: disc.sky,
    skin: skin.tan,
    hair: hair.dark,
    dress: hue.snow,
    pattern: [28, 60, 92].map((x) => fill(box(x - 8, 90, 16, 40), hue.blue.base)),
    over:
      solid(
        'M32 52C26 30 42 20 60 20C80 20 94 30 88 52C84 46 82 42 80 38C64 44 50 36 42 34C38 40 34 46 32 52Z',
        hair.dark,
        { shift: [4, 4] },
      ) + ballAt(89, 95, 15),
  }),

  boy_scientist: child({
    disc: disc.lilac,
    skin: skin.brown,
    hair: hair.dark,
    dress: hue.snow,
    chest:
      solid(polygon('48 96 72 96 60 122', 2), hue.blue, { shift: [0, 0], width: 3.5 }) +
      line('M60 122V126', ink, 4) +
      group(
        'translate(94 90)',
        solid(
          'M-5 -18H5V-6L15 14C16 18 14 20 10 20H-10C-14 20 -16 18 -15 14L-5 -6Z',
          { base: '#EAF6FF', shade: '#CFE5F6', light: white },
          {
            shift: [0, 0],
            width: 3.5,
            on: [fill(box(-20, 5, 40, 20), hue.leaf.base), fill(ellipse(-2, 1, 2.5), hue.leaf.base)],
          },
        ),
      ),
    over:
      solid(
        'M32 50C20 40 28 28 36 28C34 16 50 12 56 18C62 8 78 12 78 20C92 20 98 36 88 50C86 44 84 42 80 40C66 42 52 42 40 40C36 42 34 46 32 50Z',
        hair.dark,
        { shift: [4, 4] },
      ) +
      line('M30 38C44 32 76 32 90 38', ink, 9) +
      solid(box(36, 24, 23, 18, 8), hue.sky, { shift: [0, 4], width: 3.5 }) +
      solid(box(61, 24, 23, 18, 8), hue.sky, { shift: [0, 4], width: 3.5 }),
  }),

  girl_artist: child({
    disc: disc.peach,
    skin: skin.fair,
    hair: hair.black,
    dress: hue.snow,
    pattern: [14, 26, 38].map((y) => line(`M0 ${y + 88}H120`, hue.blue.base, 5)),
    lashes: true,
    ears: false,
    behind: solid('M60 24C94 24 98 50 96 72C95 84 92 90 86 92H34C28 90 25 84 24 72C22 50 26 24 60 24Z', hair.black),
    over:
      solid(
        'M31 56C28 40 40 32 60 32C80 32 92 40 89 56C82 50 78 44 76 40C62 46 46 46 42 44C38 48 34 52 31 56Z',
        hair.black,
        { shift: [0, 3] },
      ) +
      line('M68 12L72 5', ink, 6) +
      solid('M26 38C14 22 36 8 62 10C90 10 108 24 98 36C92 44 78 34 60 34C44 34 32 44 26 38Z', hue.coral, {
        shift: [5, 5],
      }) +
      fill(ellipse(80, 75, 5, 3.2), hue.sky.shade) +
      turn(
        24,
        [102, 92],
        line('M102 84V118', ink, 9) +
          line('M102 84V118', hue.wood.base, 4) +
          solid('M97 84C95 74 100 70 102 64C104 70 109 74 107 84Z', hue.sun, { shift: [0, 0], width: 3.5 }),
      ),
  }),

  girl_headband: child({
    disc: disc.mint,
    skin: skin.tan,
    hair: hair.black,
    dress: hue.rose,
    lashes: true,
    ears: false,
    brows: false,
    behind: solid(
      'M60 18C98 18 102 50 100 84C100 100 98 108 92 118H28C22 108 20 100 20 84C18 50 22 18 60 18Z',
      hair.black,
    ),
    over:
      fringe(hair.black, 'M31 66', 'C34 54 50 50 60 38C70 50 86 54 89 66', 'C100 38 82 22 60 22C38 22 20 38 31 66') +
      melt([tube('M30 43C36 20 84 20 90 43', 7)], hue.sun, 3.5, [0, 3]) +
      solid(
        'M76 24C66 12 64 28 62 30C70 36 76 34 78 28C82 36 90 38 96 32C96 30 96 14 82 20C80 21 78 22 76 24Z',
        hue.sun,
        { shift: [3, 3], width: 3.5 },
      ),
  }),

  boy_soccer_curly: child({
    disc: disc.rose,
    skin: skin.deep,
    hair: hair.chestnut,
    dress: hue.coral,
    pattern: [fill(box(0, 106, 120, 9), white)],
    mouth: 'laugh',
    over:
      curls(hair.chestnut, '34 39 8  38 28 9  50 21 10  64 19 10  78 25 9  86 37 8  48 33 8  62 30 9  74 33 8') +
      ballAt(31, 95, 15),
  }),

  boy_explorer_cap: child({
    disc: disc.aqua,
    skin: skin.brown,
    hair: hair.black,
    dress: hue.coral,
    behind: solid(box(18, 78, 84, 50, 16), hue.leaf, { shift: [6, 6] }),
    chest: explorerStrap(hue.leaf.base),
    over:
      solid('M32 54C30 46 34 40 38 38H82C86 40 90 46 88 54L82 44H38Z', hair.black, { shift: [0, 0] }) +
      solid('M32 42C30 20 44 12 60 12C76 12 90 20 88 42C70 36 50 36 32 42Z', hue.blue, {
        on: [fill(polygon('52 32 60 18 68 32', 1), white)],
      }) +
      solid('M30 42C44 32 76 32 90 42C98 46 104 52 102 54C84 46 50 44 30 46Z', hue.sun, { shift: [0, 3] }),
  }),
};
