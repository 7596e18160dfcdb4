/*
 * Checks which secret is read when the phone loses its keys, against a store in memory. `lostKeys`
 * is matched against the key and name of an entry, so a test can lose one key or both and later
 * get them back.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { forgetSecret, keepSecret, readSecret } from './secure-store';

/** What a phone does with secrets: without their key it can still delete them, and nothing else. */
const phone = vi.hoisted(() => ({ secrets: new Map<string, string>(), lostKeys: /^$/ }));
vi.mock('expo-secure-store', () => {
  type Options = { keychainService?: string };
  // `token` stands at `first token`, or at `second token` under the second key.
  const place = (name: string, { keychainService = 'first' }: Options = {}) => `${keychainService} ${name}`;
  const withKey = (at: string) => {
    if (phone.lostKeys.test(at)) throw new Error('Could not decrypt the value');
    return phone.secrets;
  };
  return {
    getItemAsync: async (name: string, options?: Options) => {
      const at = place(name, options);
      // An absent entry gives null even under a lost key; only one that exists throws.
      return phone.secrets.has(at) ? withKey(at).get(at) : null;
    },
    setItemAsync: async (name: string, secret: string, options?: Options) => {
      const at = place(name, options);
      withKey(at).set(at, secret);
    },
    deleteItemAsync: async (name: string, options?: Options) => void phone.secrets.delete(place(name, options)),
  };
});

beforeEach(() => Object.assign(phone, { secrets: new Map(), lostKeys: /^$/ }));

test('a phone that has lost its key has lost its secrets, and keeps new ones', async () => {
  await keepSecret('token', 'old');
  phone.lostKeys = /^first/;
  expect(await readSecret('token')).toBeNull();
  await keepSecret('token', 'new');
  expect(await readSecret('token')).toBe('new');
  await forgetSecret('token');
  expect(await readSecret('token')).toBeNull();
});

test('no secret is taken for lost while the phone cannot encrypt for a moment', async () => {
  await keepSecret('device', 'good');
  // Both keys fail now, so the trial write of `check` throws as well, and `readSecret` rejects
  // instead of giving null.
  phone.lostKeys = /./;
  await expect(readSecret('device')).rejects.toThrow();
  await expect(keepSecret('device', 'other')).rejects.toThrow();
  phone.lostKeys = /^$/;
  expect(await readSecret('device')).toBe('good');
});

test('of two secrets with one name, the one that was kept last is read', async () => {
  await keepSecret('token', 'first');
  phone.lostKeys = /^first/;
  // This goes under the second key and deletes `first`, which would otherwise be read once its key
  // is back.
  await keepSecret('token', 'second');
  phone.lostKeys = /^$/;
  expect(await readSecret('token')).toBe('second');
  await keepSecret('token', 'third');
  expect(await readSecret('token')).toBe('third');
});
