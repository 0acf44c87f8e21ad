/** For each field, its name on the server and the default if it is missing. */
type Schema = Record<string, readonly [name: string, absent: unknown]>;

type Any<T> = T extends string ? string : T extends number ? number : T extends boolean ? boolean : T;
type Answer<S extends Schema> = { [Field in keyof S as S[Field][0]]?: Any<S[Field][1]> };
type Fields<S extends Schema> = { -readonly [Field in keyof S]: Any<S[Field][1]> };

/** Returns a function that reads such a record from the server's answer or from an item of a list. */
export const record =
  <const S extends Schema>(schema: S) =>
  (answer: Answer<S> = {}): Fields<S> => {
    const sent = answer as Record<string, unknown>;
    return Object.fromEntries(
      Object.entries(schema).map(([field, [name, absent]]) => [field, sent[name] ?? absent]),
    ) as Fields<S>;
  };
