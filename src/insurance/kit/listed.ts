import { needed } from '@/core/request';

/** Returns the list, and fails if the insurer has left it out. For lists without which customers can't go on. */
export const listed = <T>(list: T[] | undefined): T[] =>
  needed(list, 'A seguradora não enviou a lista. Tente de novo em instantes.');

/** Checks such a record: `plans.map(withListed('listaCobertura'))`. */
export const withListed =
  <K extends string>(name: K) =>
  <T extends { [N in K]?: unknown[] }>(record: T) =>
    ({ ...record, [name]: listed(record[name]) }) as Listed<T, K>;

type Listed<T, K extends string> = T & { [N in K & keyof T]-?: NonNullable<T[N]> };
