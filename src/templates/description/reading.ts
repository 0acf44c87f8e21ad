// Functions for data of unknown format.

import { readRecord } from '@/core/publisher';
import { readAmount } from '@/core/text';
import type { Action, Params } from './configuration';

export const isRecord = (value: unknown): value is Params => typeof value === 'object' && value !== null && !Array.isArray(value);

/**
 * Removes members that are null, which means that they are missing. But `requestParams` go back to the server as they are, and a
 * drop-down field has default texts, which null replaces by none.
 */
export function withoutNulls<T extends object>(described: T): T {
  const members = described as Params;
  for (const [name, value] of Object.entries(members)) {
    if (name === 'requestParams' || (members.type === 'selectField' && ['label', 'selectionLabel'].includes(name))) continue;
    if (typeof value === 'object' && value) withoutNulls(value);
    else if (value === null && !Array.isArray(described)) delete members[name];
  }
  return described;
}

/** The records in a list. Empty if the value isn't a list. */
export const recordsOf = <T extends object = Params>(list: readonly T[] | undefined): T[] =>
  Array.isArray(list) ? (list.filter(isRecord) as T[]) : [];

/** Unlike a plain look-up, it doesn't find inherited names such as "constructor". */
export const entryOf = <T>(table: Record<string, T> | undefined, name: unknown): T | undefined =>
  table && typeof name === 'string' && Object.hasOwn(table, name) ? table[name] : undefined;

const RESERVED = ['__proto__', 'constructor', 'prototype'];

/** Whether a name from the server can safely be used as a key. */
export const isSafeName = (name: unknown): name is string => typeof name === 'string' && name !== '' && !RESERVED.includes(name);

export const isNamed = (action?: Action): action is Action => typeof action?.name === 'string' && action.name !== '';

export const asText = (value: unknown): string | undefined =>
  (typeof value === 'string' && value !== '') || typeof value === 'number' ? String(value) : undefined;

export const numberOf = (value: unknown): number | undefined =>
  asText(value) && Number.isFinite(Number(value)) ? Number(value) : undefined;

/** Reads an amount that may be a text such as "1.500,00". Words aren't an amount of 0, which would refuse every value. */
export const amountOf = (value: any): number | undefined => (/\d/.test(asText(value) ?? '') ? readAmount(value) : undefined);

/** The id of an option as the server has written it. Our lists use texts, but it may be a number. */
export const givenId = (options: Params[] | undefined, id: unknown): unknown =>
  recordsOf(options).find((option) => String(option.id) === String(id))?.id ?? id;

export const toBool = (value: unknown): boolean =>
  value === true || (typeof value === 'string' && ['sim', 'yes', 'true'].includes(value.toLowerCase()));

/** In menus and messages, parameters are JSON texts, sometimes with single quotes. */
export function parseJsonParameters(given: unknown, defaults: Params = {}): Params {
  const parsed = readRecord(given);
  return isRecord(parsed) ? { ...defaults, ...parsed } : defaults;
}

/** Returns a copy of the record with a new value at "a.b.c". Paths with reserved names are ignored. */
export function addInPath(record: Params, path: string, value: unknown): Params {
  const [name, ...rest] = path.split('.');
  if (![name, ...rest].every(isSafeName)) return record;
  if (rest.length === 0) return { ...record, [name]: value };
  const inner = entryOf(record, name);
  return { ...record, [name]: addInPath(isRecord(inner) ? inner : {}, rest.join('.'), value) };
}
