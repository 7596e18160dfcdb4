/*
 * Reads mood motions at chosen milliseconds and checks the numbers. Nothing is drawn and no clock
 * runs: each test builds a motion with `moodMotion` and asks `poseAt` for its poses. The result
 * depends on the arguments alone, so the tests share no state.
 */
import { expect, test } from 'vitest';
import { moodMotion, type PuppetValue, poseAt } from './pimu-motion';

const moods = ['idle', 'think', 'celebrate'] as const;
/**
 * Without `blink` and `talk`, which only switch pictures and may jump.
 */
const moving: readonly PuppetValue[] = [
  'armLeft',
  'armRight',
  'handLeft',
  'handRight',
  'lift',
  'squash',
  'tap',
  'brows',
];

test.each(moods)('%s moves without a jump from one cycle to the next', (mood) => {
  for (const entrance of [false, true]) {
    const motion = moodMotion(mood, entrance);
    let before = poseAt(motion, 0);
    let largestStep = 0;
    for (let time = 5; time < 12_000; time += 5) {
      const pose = poseAt(motion, time);
      largestStep = Math.max(largestStep, ...moving.map((value) => Math.abs(pose[value] - before[value])));
      before = pose;
    }
    // The fastest move is the fall of 90 in 240 ms: at its peak 0.75 per ms, or 3.75 in a step of
    // 5.
    expect(largestStep).toBeLessThan(4);
  }
});

test('the eyes stay closed for 160 ms of each 3430', () => {
  const motion = moodMotion('idle', false);
  const closed = Array.from({ length: 3430 }, (_, time) => poseAt(motion, 100 * 3430 + time).blink > 0.5);
  // Both halfway points, 3235 and 3395, give exactly 0.5 and do not count, which leaves 3236 to
  // 3394.
  expect(closed.filter(Boolean)).toHaveLength(159);
});

test('after an hour of celebration the stretch still goes with the jump', () => {
  const motion = moodMotion('celebrate', true);
  // An hour is 1800 whole cycles of 2000 ms for both values.
  const top = poseAt(motion, 3_600_000 + 260);
  expect(top.lift).toBeCloseTo(-90);
  expect(top.squash).toBeCloseTo(1.05);
  const landed = poseAt(motion, 3_600_000 + 500);
  expect(landed.lift).toBeCloseTo(0);
  expect(landed.squash).toBeCloseTo(0.93);
});

test('a thinking puppet that has just arrived hops first and gestures afterwards', () => {
  const arriving = moodMotion('think', true);
  expect(poseAt(arriving, 0).squash).toBe(0.86);
  expect(poseAt(arriving, 260)).toMatchObject({ lift: -40, squash: 1.06, tap: 0, brows: 0, talk: 1 });
  // The hop of 580 ms, then the first tap of 100.
  expect(poseAt(arriving, 680).tap).toBe(7);
  expect(poseAt(moodMotion('think', false), 100)).toMatchObject({ lift: 0, tap: 7 });
});
