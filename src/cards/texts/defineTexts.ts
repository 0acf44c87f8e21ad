/** The names that stand in braces in a text. */
type Names<Text> = Text extends `${string}{${infer Name}}${infer Rest}` ? Name | Names<Rest> : never;
type Values<Text> = [Names<Text>] extends [never] ? [] : [values: Record<Names<Text>, string | number>];

/** Gives a feature its `translate`. A key that the table lacks, or a value that a text lacks, fails the type check. */
export const defineTexts =
  <const Table extends Record<string, string>>(table: Table) =>
  <Key extends keyof Table>(key: Key, ...[values]: Values<Table[Key]>): string =>
    table[key].replace(/\{(\w+)\}/g, (_, name) => String((values as Record<string, unknown>)[name]));
