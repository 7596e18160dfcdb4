/** Records that wait in the database until somebody looks into them: a year of practice must not hold up a start. */
import { once } from '@/exercises/core/making/once';

/** Stands for the record that `read` gives. Passing it on, comparing it and asking for what is `known` do not read it yet. */
export function lateRecord<Value extends object>(known: Partial<Value>, read: () => Value): Value {
  const record = once(read);
  return new Proxy({} as Value, {
    get: (_, name) => Reflect.get(name in known ? known : record(), name),
    has: (_, name) => Reflect.has(record(), name),
    ownKeys: () => Reflect.ownKeys(record()),
    getOwnPropertyDescriptor: (_, name) => Reflect.getOwnPropertyDescriptor(record(), name),
  });
}

/** Reads the record, unless that has happened. */
export function readNow(record: object): void {
  Reflect.ownKeys(record);
}
