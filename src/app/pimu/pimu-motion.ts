/**
 * How the mascot moves: for each mood, the course of every value that drives the puppet. All courses run on one clock,
 * so that a jump and its stretch stay together however long they repeat.
 */
export type PimuMood = 'idle' | 'think' | 'celebrate';

/** Angles in degrees, clockwise; offsets in units of the canvas; `blink` and `talk` switch pictures above 0.5. */
export type PuppetValue =
  'armLeft' | 'armRight' | 'handLeft' | 'handRight' | 'lift' | 'squash' | 'tap' | 'brows' | 'blink' | 'talk';

/** A move to a target in so many milliseconds, after an optional wait. */
type Step = readonly [target: number, duration: number, wait?: number];

/** Where a value starts, what it does once, and what it then repeats for good. */
type Course = Readonly<{ from: number; once: readonly Step[]; loop: readonly Step[] }>;

export type PuppetMotion = Readonly<Record<PuppetValue, Course>>;

/** How deep the puppet crouches before it changes its mood, and how long that takes. */
export const CROUCH = { squash: 0.86, duration: 240 } as const;

const still = (value: number): Course => ({ from: value, once: [], loop: [] });

const blink: Course = {
  from: 0,
  once: [],
  loop: [
    [1, 70, 3200],
    [0, 70, 90],
  ],
};

const sway = (rest: number, reach: number): Course => ({
  from: rest,
  once: [],
  loop: [
    [reach, 1600],
    [rest, 1600],
  ],
});

const breath: readonly Step[] = [
  [1.02, 1600],
  [1, 1600],
];

/** The hop with which a new mood arrives; the thinking gestures begin after it. */
const hop = 580;

/** The pose that a mood holds while nothing moves. */
export function restingPose(mood: PimuMood): PuppetMotion {
  const celebrates = mood === 'celebrate';
  return {
    armLeft: still(celebrates ? 50 : -52),
    armRight: still(celebrates ? -50 : 52),
    handLeft: still(celebrates ? 0 : 14),
    handRight: still(celebrates ? 0 : -14),
    lift: still(0),
    squash: still(1),
    tap: still(0),
    brows: still(0),
    blink: still(0),
    talk: still(1),
  };
}

/** The motion of a mood. With an entrance it begins crouched, as the change from another mood left it. */
export function moodMotion(mood: PimuMood, entrance: boolean): PuppetMotion {
  const pose = restingPose(mood);
  const squashFrom = entrance ? CROUCH.squash : 1;
  if (mood === 'celebrate') {
    return {
      ...pose,
      blink,
      lift: {
        from: 0,
        once: [],
        loop: [
          [-90, 260],
          [0, 240],
          [0, 1500],
        ],
      },
      squash: {
        from: squashFrom,
        once: [],
        loop: [
          [1.05, 260],
          [0.93, 240],
          [1, 300],
          [1, 1200],
        ],
      },
      armLeft: {
        from: 50,
        once: [],
        loop: [
          [58, 500],
          [44, 500],
        ],
      },
      armRight: {
        from: -50,
        once: [],
        loop: [
          [-58, 500],
          [-44, 500],
        ],
      },
      handLeft: {
        from: 0,
        once: [],
        loop: [
          [24, 200],
          [-18, 200],
        ],
      },
      handRight: {
        from: 0,
        once: [],
        loop: [
          [-24, 200],
          [18, 200],
        ],
      },
    };
  }
  const calm: PuppetMotion = {
    ...pose,
    blink,
    lift: {
      from: 0,
      once: entrance
        ? [
            [-40, 260],
            [0, 320],
          ]
        : [],
      loop: [],
    },
    squash: {
      from: squashFrom,
      once: entrance
        ? [
            [1.06, 260],
            [1, 320],
          ]
        : [],
      loop: breath,
    },
    armLeft: sway(-52, -47),
    armRight: sway(52, 47),
    handLeft: sway(14, 23),
    handRight: sway(-14, -23),
  };
  if (mood === 'idle') return calm;
  const gesture = (from: number, loop: readonly Step[]): Course => ({
    from,
    once: entrance ? [[from, hop]] : [],
    loop,
  });
  return {
    ...calm,
    tap: gesture(0, [
      [7, 100],
      [0, 100],
      [7, 100],
      [0, 100],
      [7, 100],
      [0, 100],
      [0, 1300],
    ]),
    brows: gesture(0, [
      [-10, 150],
      [-10, 450],
      [0, 150],
      [0, 1150],
    ]),
    talk: gesture(1, [
      [1, 0],
      [0, 0, 300],
      [1, 0, 300],
      [0, 0, 300],
      [0, 1000],
    ]),
  };
}

// Reading a motion. Worklets are not hoisted, so each stands after those that it calls.

function ease(from: number, to: number, share: number): number {
  'worklet';
  const eased = share < 0.5 ? 2 * share * share : 1 - 2 * (1 - share) * (1 - share);
  return from + (to - from) * eased;
}

/** Every move eases in and out. */
function courseAt(course: Course, time: number): number {
  'worklet';
  let value = course.from;
  let left = time;
  for (const [target, duration, wait = 0] of course.once) {
    if (left < wait + duration) return left <= wait ? value : ease(value, target, (left - wait) / duration);
    left -= wait + duration;
    value = target;
  }
  let cycle = 0;
  for (const [, duration, wait = 0] of course.loop) cycle += wait + duration;
  if (cycle === 0) return value;
  if (left >= cycle) {
    value = course.loop[course.loop.length - 1]![0];
    left %= cycle;
  }
  for (const [target, duration, wait = 0] of course.loop) {
    if (left < wait + duration) return left <= wait ? value : ease(value, target, (left - wait) / duration);
    left -= wait + duration;
    value = target;
  }
  return value;
}

export type PuppetPose = Readonly<Record<PuppetValue, number>>;

/** Every value of a motion, so many milliseconds after its start. */
export function poseAt(motion: PuppetMotion, time: number): PuppetPose {
  'worklet';
  return {
    armLeft: courseAt(motion.armLeft, time),
    armRight: courseAt(motion.armRight, time),
    handLeft: courseAt(motion.handLeft, time),
    handRight: courseAt(motion.handRight, time),
    lift: courseAt(motion.lift, time),
    squash: courseAt(motion.squash, time),
    tap: courseAt(motion.tap, time),
    brows: courseAt(motion.brows, time),
    blink: courseAt(motion.blink, time),
    talk: courseAt(motion.talk, time),
  };
}
