/*
 * Checks which keys a decimal field asks for, by giving the mocked `react-native` a different
 * phone in each case and reading back the input mode.
 */
import { expect, test, vi } from 'vitest';
import { decimalKeys } from './decimal-keys';

const phone = vi.hoisted(() => ({ OS: 'android', Version: 0, constants: { Manufacturer: '' }, screen: {} }));
vi.mock('react-native', () => ({ Dimensions: { get: () => phone.screen }, Platform: phone }));

test.each([
  ['samsung', 24, 600, 'text'],
  ['samsung', 26, 800, 'text'],
  ['samsung', 27, 800, 'decimal'],
  ['samsung', 24, 360, 'decimal'],
  ['LENOVO', 24, 800, 'decimal'],
])('decimals are written on %s with Android %d, %d points wide, with these keys: %s', (maker, version, width, keys) => {
  // The case's width is the shorter side, and that one decides: 600 gives text, 360 the keypad.
  Object.assign(phone, {
    Version: version,
    constants: { Manufacturer: maker },
    screen: { width: 1280, height: width },
  });
  expect(decimalKeys().inputMode).toBe(keys);
});
