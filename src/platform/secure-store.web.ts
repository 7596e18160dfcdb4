/** A browser has no safe. Its own database comes closest: what it has kept is there also when the browser is killed at once. */
import { kept, openStorage, result, write } from './browser-storage';

const SECRETS = 'secrets';

/** Earlier secrets stand in `localStorage`, which a browser writes some seconds late. */
export async function readSecret(key: string): Promise<string | null> {
  const secret = await withSecrets((storage) =>
    result<string | undefined>(storage.transaction(SECRETS).objectStore(SECRETS).get(key)),
  );
  return secret ?? localStorage.getItem(key);
}

export async function keepSecret(key: string, secret: string): Promise<void> {
  await withSecrets((storage) => kept(write(storage, SECRETS, (secrets) => secrets.put(secret, key))));
}

export async function forgetSecret(key: string): Promise<void> {
  localStorage.removeItem(key);
  await withSecrets((storage) => kept(write(storage, SECRETS, (secrets) => secrets.delete(key))));
}

async function withSecrets<Result>(use: (storage: IDBDatabase) => Promise<Result>): Promise<Result> {
  const storage = await openStorage('vamopimu-secrets', (created) => created.createObjectStore(SECRETS));
  try {
    return await use(storage);
  } finally {
    storage.close();
  }
}
