import type { Listed } from './options';

/** Creates one of the bank's lists, with codes starting at 1. */
export const listed = <Id extends string, Label extends string>(id: Id, label: Label, names: string[]) =>
  names.map((name, place) => ({ [id]: place + 1, [label]: name })) as Listed<Id, Label>;
