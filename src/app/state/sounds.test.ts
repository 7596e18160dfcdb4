/*
 * Runs the sound effects against a mocked phone that writes plays, pauses and pulses into one
 * list, in the order they happen. Time is faked: a test opens the effects, runs the timers so that
 * the promises of preparing and rewinding settle, and then reads what was heard or felt. The
 * module under test keeps its players between tests, so a test that opens the effects also closes
 * them.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { openSoundEffects, playStudentHaptic, playStudentSound } from './sounds';

/**
 * Hoisted, because the mock factories are moved above the imports and must find this object there.
 */
const phone = vi.hoisted(() => ({ events: [] as string[], audioFails: false }));

vi.mock('@/platform/haptics', () => ({
  feelImpact: async (strength: string) => void phone.events.push(`feel ${strength}`),
  feelSuccess: async () => void phone.events.push('feel success'),
  // Fails on purpose: a refused pulse must be swallowed, not surface as an unhandled rejection.
  feelSelection: async () => Promise.reject(new Error('no motor')),
}));
vi.mock('@/platform/sound-player', () => ({
  prepareSoundEffects: async () => {
    if (phone.audioFails) throw new Error('no audio');
  },
  createSoundPlayer: (asset: string) => ({
    play: () => phone.events.push(`play ${asset.split('/').at(-1)}`),
    pause: () => phone.events.push(`pause ${asset.split('/').at(-1)}`),
    rewind: async () => {},
    release: () => {},
  }),
}));

const heard = () => phone.events.filter((event) => event.startsWith('play'));
const felt = () => phone.events.filter((event) => event.startsWith('feel'));

beforeEach(() => {
  vi.useFakeTimers();
  phone.events = [];
  phone.audioFails = false;
});
afterEach(() => vi.useRealTimers());

test('the newest effect takes the place of one that has not begun', async () => {
  const close = openSoundEffects();
  await vi.runAllTimersAsync();
  playStudentSound('success');
  playStudentSound('path');
  // Both rewinds settle only now. The first finds that the count has moved on and does not play.
  await vi.runAllTimersAsync();
  expect(heard()).toEqual(['play path.wav']);
  close();
});

test('an effect silences the one before it, and troubles no other player', async () => {
  const close = openSoundEffects();
  await vi.runAllTimersAsync();
  for (const sound of ['success', 'path'] as const) {
    playStudentSound(sound, 'arrival');
    await vi.runAllTimersAsync();
  }
  close();
  expect(phone.events.filter((event) => !event.startsWith('feel'))).toEqual([
    'play success.wav',
    'pause success.wav',
    'play path.wav',
    'pause path.wav',
  ]);
});

test('before the phone is ready, after it refused, and once closed, effects are only felt', async () => {
  const early = openSoundEffects();
  playStudentSound('success');
  // Closed before preparing has settled, so these players are never registered.
  early();
  await vi.runAllTimersAsync();
  phone.audioFails = true;
  const refused = openSoundEffects();
  await vi.runAllTimersAsync();
  playStudentSound('path');
  refused();
  await vi.runAllTimersAsync();
  expect(heard()).toEqual([]);
  expect(felt()).toEqual(['feel success', 'feel light']);
});

test('closing the effects silences one that is about to start', async () => {
  const close = openSoundEffects();
  await vi.runAllTimersAsync();
  playStudentSound('wrong');
  close();
  await vi.runAllTimersAsync();
  expect(heard()).toEqual([]);
});

test('a sound brings its own pattern unless the caller names another', async () => {
  playStudentSound('level_completed');
  // The three pulses are due at 0, 130 and 260 ms, so two have come by now.
  await vi.advanceTimersByTimeAsync(130);
  expect(felt()).toEqual(['feel medium', 'feel medium']);
  await vi.runAllTimersAsync();
  expect(felt().at(-1)).toBe('feel heavy');
  phone.events = [];
  playStudentSound('level_completed', 'arrival');
  playStudentHaptic('snap');
  await vi.runAllTimersAsync();
  expect(felt()).toEqual(['feel light']);
});
