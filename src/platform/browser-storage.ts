/** A browser's own database (IndexedDB), with promises. Each thing that is kept has one of its own. */
import { reloadWhenUsedAgain } from './only-tab';

/** Opens it. When it is new, `create` makes its stores. */
export async function openStorage(name: string, create: (storage: IDBDatabase) => void): Promise<IDBDatabase> {
  const request = indexedDB.open(name, 1);
  request.onupgradeneeded = () => create(request.result);
  const storage = await result(request);
  // The browser has closed it by itself, as when its user deletes what it keeps: this page could save nothing more.
  storage.onclose = reloadWhenUsedAgain;
  return storage;
}

/** Once this returns, the browser finishes the writing, also when the page is closed. */
export function write(storage: IDBDatabase, name: string, fill: (records: IDBObjectStore) => void): IDBTransaction {
  const transaction = storage.transaction(name, 'readwrite');
  fill(transaction.objectStore(name));
  transaction.commit();
  return transaction;
}

/** Resolves once all of it has been kept. Safari also calls a transaction complete when it has refused what it was to keep. */
export function kept(transaction: IDBTransaction): Promise<void> {
  return new Promise((resolve, reject) => {
    transaction.onerror = ({ target }) => reject((target as IDBRequest).error);
    transaction.oncomplete = () => resolve();
    transaction.onabort = () => reject(transaction.error ?? new Error('The browser did not keep the change'));
  });
}

export function result<Value>(request: IDBRequest<Value>): Promise<Value> {
  return new Promise((resolve, reject) => {
    request.onsuccess = () => resolve(request.result);
    request.onerror = () => reject(request.error);
  });
}
