import type { Item, Params } from '../description/configuration';
import { isRecord, isSafeName } from '../description/reading';

const SUFFIX = '##';

export const baseNameOf = (name: string) => String(name).split(SUFFIX)[0];

/** Items that share a name are told apart as "telefone##1" and "telefone##2", also in the lists that they hold. */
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

/** What the server gets of a form's values. A shared name has the last value, and all of them as "telefone__ARRAY". */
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
