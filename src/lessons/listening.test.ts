/*
 * Feeds rows of playback states to followListening and compares the reports that come back. Each
 * row goes through change in order and is followed by one leave, so a playback can end in two
 * ways: at the end of the recording or cut short by the learner.
 */
import { expect, test } from 'vitest';
import { followListening } from './listening';

/**
 * With this length the end begins at 20.3 − 0.2 = 20.1, which parts the cases 20.09 and 20.11,
 * though both round to 20.
 */
const DURATION = 20.3;
const playing = (position: number) => ({ playing: true, position, duration: DURATION });
const still = (position: number) => ({ playing: false, position, duration: DURATION });
const end = (finished: boolean, seconds: number) => ['audio_end', { audio: 'page', finished, seconds }];

test.each([
  ['never played', [still(0)], []],
  ['left while it plays', [playing(0), playing(7.6)], [end(false, 8)]],
  ['left after a pause', [playing(4.2), still(4.4)], [end(false, 4)]],
  ['heard to its end, which players tell more than once', [playing(19.9), still(20.11), still(20.3)], [end(true, 20)]],
  ['stopped just before its end', [playing(19.9), still(20.09)], [end(false, 20)]],
  ['heard twice', [playing(20), still(20.3), still(0), playing(0.1), still(20.3)], [end(true, 20), end(true, 20)]],
  ['heard again and left', [playing(20), still(20.3), still(0), playing(3)], [end(true, 20), end(false, 3)]],
])('a recording that was %s reports each end once', (_, playbacks, reports) => {
  const told: unknown[] = [];
  const listening = followListening('page', (...report) => told.push(report));
  playbacks.forEach(listening.change);
  listening.leave();
  expect(told).toEqual(reports);
});
