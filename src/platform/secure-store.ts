/**
 * The phone's safe for secrets: encrypted, out of backups, and apart from the learner database. A phone may lose the key
 * that encrypts them, and then neither reads nor writes with it ever again: there, a second key takes over.
 */
import { deleteItemAsync, getItemAsync, setItemAsync } from 'expo-secure-store';

const SECOND_KEY = { keychainService: 'second' };

/** What the lost key has encrypted counts as gone. It fails while the phone encrypts nothing at all: that may pass. */
export async function readSecret(key: string): Promise<string | null> {
  const secret = await getItemAsync(key).catch(async () => {
    await setItemAsync('check', 'it encrypts', SECOND_KEY);
    return getItemAsync(key).catch(() => null);
  });
  return secret ?? getItemAsync(key, SECOND_KEY);
}

export async function keepSecret(key: string, secret: string): Promise<void> {
  try {
    await setItemAsync(key, secret);
  } catch {
    await setItemAsync(key, secret, SECOND_KEY);
    await deleteItemAsync(key); // an older secret, which would be found first
  }
}

export async function forgetSecret(key: string): Promise<void> {
  await Promise.all([deleteItemAsync(key), deleteItemAsync(key, SECOND_KEY)]);
}
