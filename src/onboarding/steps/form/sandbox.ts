import type { Listed } from './options';

/** One of the bank's lists, numbered from one. */
export const listed = <Id extends string, Label extends string>(id: Id, label: Label, names: string[]) =>
  names.map((name, place) => ({ [id]: place + 1, [label]: name })) as Listed<Id, Label>;
