import type { Item, Params } from '../description/configuration';
import { isRecord, isSafeName } from '../description/reading';

const SUFFIX = '##';

export const baseNameOf = (name: string) => String(name).split(SUFFIX)[0];

/** The first of several items keeps its plain name, so that its value isn't lost when the server adds the others. */
export const firstNameOf = (name?: string) => name?.replace(/##1$/, '');

/** A key for each item, which stays the same when the server adds or removes items of other types or names. */
export function keysOf(items: Item[]): string[] {
  const counts = new Map<string, number>();
  return items.map(({ type, name }) => {
    const kind = `${type} ${name ? baseNameOf(name) : ''}`;
    const count = (counts.get(kind) ?? 0) + 1;
    counts.set(kind, count);
    return `${kind} ${count}`;
  });
}

/** If several items have the same name, they become "telefone##1", "telefone##2" and so on. This includes nested items. */
export function addSuffixToDuplicatedNames(items: Item[] | undefined): Item[] {
  if (!Array.isArray(items)) return [];
  const names = items.map((item) => item?.name);
  return items.map((item, index) => {
    if (!isRecord(item)) return item;
    const lists = Object.entries(item).filter(([, value]) => Array.isArray(value));
    const copy = { ...item, ...Object.fromEntries(lists.map(([field, list]) => [field, addSuffixToDuplicatedNames(list)])) };
    if (!item.name || names.indexOf(item.name) === names.lastIndexOf(item.name)) return copy;
    const number = names.slice(0, index + 1).filter((name) => name === item.name).length;
    return { ...copy, name: `${item.name}${SUFFIX}${number}` };
  });
}

/**
 * Converts a form's values for the server. If several items have the same name, it contains the last value, and "telefone__ARRAY"
 * has all of them.
 */
export function formatFormParameters(values: Params = {}): Params {
  const parameters: Params = {};
  for (const [key, value] of Object.entries(values)) {
    const name = baseNameOf(key);
    if (!isSafeName(name)) continue;
    parameters[name] = value;
    if (name !== key) parameters[`${name}__ARRAY`] = [...(parameters[`${name}__ARRAY`] ?? []), value];
  }
  return parameters;
}
