// For values of which only the server knows what they are.
import { parsePublished } from '@/core/publisher';
import type { Action, Params } from './configuration';

export const isRecord = (value: unknown): value is Params => typeof value === 'object' && value !== null && !Array.isArray(value);

/** The records of a list; of anything else none. */
export const recordsOf = <T extends object = Params>(list: readonly T[] | undefined): T[] =>
  Array.isArray(list) ? (list.filter(isRecord) as T[]) : [];

/** A plain look-up would find "constructor" in every table. */
export const entryOf = <T>(table: Record<string, T> | undefined, name: unknown): T | undefined =>
  table && typeof name === 'string' && Object.hasOwn(table, name) ? table[name] : undefined;

const RESERVED = ['__proto__', 'constructor', 'prototype'];

/** Whether a name from the server may become the key of a record. */
export const isSafeName = (name: unknown): name is string => typeof name === 'string' && name !== '' && !RESERVED.includes(name);

export const isNamed = (action?: Action): action is Action => typeof action?.name === 'string' && action.name !== '';

export const asText = (value: unknown): string | undefined =>
  (typeof value === 'string' && value !== '') || typeof value === 'number' ? String(value) : undefined;

export const numberOf = (value: unknown): number | undefined =>
  asText(value) && Number.isFinite(Number(value)) ? Number(value) : undefined;

export const toBool = (value: unknown): boolean =>
  value === true || (typeof value === 'string' && ['sim', 'yes', 'true'].includes(value.toLowerCase()));

/** Menus and messages write parameters as JSON text, some with single quotes. */
export function parseJsonParameters(given: unknown, defaults: Params = {}): Params {
  const parsed = typeof given === 'string' ? parsePublished<unknown>(given, undefined) : given;
  return isRecord(parsed) ? { ...defaults, ...parsed } : defaults;
}

/** A copy of the record with the value at "a.b.c". A path with a reserved name changes nothing. */
export function addInPath(record: Params, path: string, value: unknown): Params {
  const [name, ...rest] = path.split('.');
  if (![name, ...rest].every(isSafeName)) return record;
  if (rest.length === 0) return { ...record, [name]: value };
  const inner = entryOf(record, name);
  return { ...record, [name]: addInPath(isRecord(inner) ? inner : {}, rest.join('.'), value) };
}
