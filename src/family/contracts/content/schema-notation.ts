/**
 * A short way to write a JSON Schema whose objects are all closed. Fields name a definition or hold a schema of their
 * own; a question mark makes a field optional. The type of what a schema accepts follows from how it is written.
 */

declare const accepted: unique symbol;

/** Accepts values of one type. */
export type Schema<Value = unknown> = Readonly<Record<string, unknown>> & { readonly [accepted]?: Value };

declare const definition: unique symbol;

/** Stands for the value of a definition until the definitions are known. */
interface Named<Name extends string> {
  readonly [definition]: Name;
}

type Part = string | Schema;
type ValueOf<Written> = Written extends string ? Named<Written> : Written extends Schema<infer Value> ? Value : never;

type Fields<Written> = {
  readonly [Key in keyof Written as Key extends `${string}?` ? never : Key]: ValueOf<Written[Key]>;
} & { readonly [Key in keyof Written as Key extends `${infer Name}?` ? Name : never]?: ValueOf<Written[Key]> };

/** What the definition of a name accepts. */
export type DefinitionValue<Name extends string, Definitions> = Resolved<Named<Name>, Definitions>;

type Resolved<Value, Definitions> =
  Value extends Named<infer Name>
    ? Name extends keyof Definitions
      ? Resolved<ValueOf<Definitions[Name]>, Definitions>
      : never
    : Value extends string | number | boolean | null
      ? Value
      : { readonly [Key in keyof Value]: Resolved<Value[Key], Definitions> };

function part(written: Part): Schema {
  return typeof written === 'string' ? { $ref: `#/$defs/${written}` } : written;
}

export function object<const Written extends Readonly<Record<string, Part>>>(fields: Written): Schema<Fields<Written>> {
  const entries = Object.entries(fields);
  return {
    type: 'object',
    properties: Object.fromEntries(entries.map(([name, written]) => [name.replace('?', ''), part(written)])),
    required: entries.map(([name]) => name).filter((name) => !name.endsWith('?')),
    additionalProperties: false,
  };
}

interface ListBounds {
  readonly min?: number;
  readonly max?: number;
  readonly distinct?: true;
}

export function list<const Written extends Part>(
  items: Written,
  { min, max, distinct }: ListBounds = {},
): Schema<readonly ValueOf<Written>[]> {
  return {
    type: 'array',
    items: part(items),
    ...(min === undefined ? {} : { minItems: min }),
    ...(max === undefined ? {} : { maxItems: max }),
    ...(distinct ? { uniqueItems: true } : {}),
  };
}

export function exactlyOneOf<const Names extends readonly string[]>(...names: Names): Schema<Named<Names[number]>> {
  return { oneOf: names.map(part) };
}

export function fixed<const Value extends string | number>(value: Value): Schema<Value> {
  return { const: value };
}

export function among<const Values extends readonly string[]>(...values: Values): Schema<Values[number]> {
  return { enum: values };
}

export function text(bounds: { minLength?: number; maxLength?: number; pattern?: string } = {}): Schema<string> {
  return { type: 'string', ...bounds };
}

export function integer(minimum?: number, maximum?: number): Schema<number> {
  return {
    type: 'integer',
    ...(minimum === undefined ? {} : { minimum }),
    ...(maximum === undefined ? {} : { maximum }),
  };
}

export const integerOrNull: Schema<number | null> = { type: ['integer', 'null'] };
export const truth: Schema<boolean> = { type: 'boolean' };
