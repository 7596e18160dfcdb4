/** Records that wait in the database until somebody looks into them: a year of practice must not hold up a start. */

type Traps = Required<Pick<ProxyHandler<object>, 'get' | 'has' | 'ownKeys' | 'getOwnPropertyDescriptor'>>;

/** The record that `read` gives. Passing it on, comparing it and asking for what is `known` do not read it yet. */
export function lateRecord<Value extends object>(known: Partial<Value>, read: () => Value): Value {
  const record = { ...known };
  const readNow = () => {
    Object.assign(record, read());
    for (const trap of Object.keys(traps) as (keyof Traps)[]) delete (traps as Partial<Traps>)[trap];
  };
  const traps: Traps = {
    get(_, name) {
      if (!(name in known)) readNow();
      return Reflect.get(record, name);
    },
    has(_, name) {
      readNow();
      return Reflect.has(record, name);
    },
    ownKeys() {
      readNow();
      return Reflect.ownKeys(record);
    },
    getOwnPropertyDescriptor(_, name) {
      readNow();
      return Reflect.getOwnPropertyDescriptor(record, name);
    },
  };
  return new Proxy(record, traps) as Value;
}

/** Reads the record, unless that has happened. */
export function readNow(record: object): void {
  Reflect.ownKeys(record);
}
