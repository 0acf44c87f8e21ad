import { asNumber, listIn } from './answer';

/** Which members of an answer are texts or numbers, for example `{ listaTarifas: [{ codigoTarifa: Number }] }`. */
export type Kinds<T> = T extends string
  ? StringConstructor
  : T extends number
    ? NumberConstructor
    : T extends readonly (infer E)[]
      ? readonly [Kinds<E>]
      : T extends object
        ? { readonly [K in keyof T]?: Kinds<NonNullable<T[K]>> }
        : never;

/** Leaves alone what is missing, and texts that aren't numbers. A list may also come inside a record. */
export function readKinds(answer: unknown, kinds: unknown): unknown {
  if (kinds === Number) return asNumber(answer);
  if (kinds === String) return typeof answer === 'number' ? String(answer) : answer;
  if (Array.isArray(kinds)) {
    const list = listIn(answer as unknown[]);
    for (const [place, entry] of list.entries()) list[place] = readKinds(entry, kinds[0]);
    return answer;
  }
  const members = Object(answer) as Record<string, unknown>;
  for (const [name, kind] of Object.entries(kinds as object)) if (name in members) members[name] = readKinds(members[name], kind);
  return answer;
}

/** For a record that is only found while the answer is read, such as an entry of a list that the bank may call something else. */
export const withKinds =
  <T>(kinds: Kinds<T>) =>
  (record: T): T =>
    readKinds(record, kinds) as T;
