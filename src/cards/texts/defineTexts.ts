/** The names in braces within a text. */
type Names<Text> = Text extends `${string}{${infer Name}}${infer Rest}` ? Name | Names<Rest> : never;
type Values<Text> = [Names<Text>] extends [never] ? [] : [values: Record<Names<Text>, string | number>];

/** Returns a feature's `translate`. The type checker reports keys missing from the table and values missing for a text. */
export const defineTexts =
  <const Table extends Record<string, string>>(table: Table) =>
  <Key extends keyof Table>(key: Key, ...[values]: Values<Table[Key]>): string =>
    table[key].replace(/\{(\w+)\}/g, (_, name) => String((values as Record<string, unknown>)[name]));
