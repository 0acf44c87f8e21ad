import { readKinds } from '@/core/request';

/** For each field, its name on the server and the default if it is missing. */
type Schema = Record<string, readonly [name: string, absent: unknown]>;

type Any<T> = T extends string ? string : T extends number ? number : T extends boolean ? boolean : T;
type Answer<S extends Schema> = { [Field in keyof S as S[Field][0]]?: Any<S[Field][1]> };
type Fields<S extends Schema> = { -readonly [Field in keyof S]: Any<S[Field][1]> };

const KINDS: Record<string, unknown> = { number: Number, string: String };

/**
 * Returns a function that reads such a record from the server's answer or from an item of a list. Its numbers are numbers even if the
 * server sends them as texts: otherwise the app wouldn't know the state "4".
 */
export const record =
  <const S extends Schema>(schema: S) =>
  (answer: Answer<S> = {}): Fields<S> => {
    const sent = answer as Record<string, unknown>;
    const read = ([name, absent]: Schema[string]) => {
      const kind = KINDS[typeof absent];
      return (kind ? readKinds(sent[name], kind) : sent[name]) ?? absent;
    };
    return Object.fromEntries(Object.entries(schema).map(([field, row]) => [field, read(row)])) as Fields<S>;
  };
