import { DateUtil } from '@/core/date';
import { stillOffered } from '@/journeys/asking/stillOffered';
import type { Item, Params } from '../description/configuration';
import { asText, entryOf, givenId, isSafeName, numberOf, recordsOf } from '../description/reading';
import { evaluate } from '../expressions/evaluate';
import { baseNameOf, firstNameOf, keysOf } from '../frame/parameters';

interface Validation {
  jsExpression?: string;
  errorMessage?: string;
}

function holds(expression: string, __value: unknown): boolean {
  try {
    return Boolean(evaluate(expression, { __value }));
  } catch {
    return false;
  }
}

/** The message of the first rule that the value breaks. */
export const performValidation = (value: unknown, rules?: Validation[]): string | undefined =>
  asText(recordsOf(rules).find(({ jsExpression }) => jsExpression && !holds(jsExpression, value))?.errorMessage);

/** No CPF, date or bar code is longer, and an e-mail address may be. */
const LONGEST_PATTERN = 99;

/**
 * How many characters fit, if the format doesn't tell it itself (`ofFormat`). Servers may count only the digits. Then a whole CPF, or an
 * amount with its dots (`write`), wouldn't fit, and nobody could go on.
 */
export function roomIn({ maxLength }: Item, ofFormat = Number.POSITIVE_INFINITY, write = (text: string) => text) {
  const limit = numberOf(maxLength) ?? 0;
  if (limit <= 0 || ofFormat <= LONGEST_PATTERN) return undefined;
  return limit > LONGEST_PATTERN ? limit : write('9'.repeat(limit)).length;
}

/** Initial values for the types of fields on which other items can depend. */
const startValues: Record<string, (item: Item) => unknown> = {
  selectField: ({ value }) => value,
  switch: ({ toggled }) => toggled === true,
  checkboxGroup: ({ optionsList }) => recordsOf(optionsList).flatMap(({ id, checked }) => (checked === true ? String(id) : [])),
};

/**
 * All other fields keep their value themselves. If the server sends another one after a refresh, such as the price of the chosen
 * plan, the new key makes the field start again with it.
 */
export function fieldKeysOf(items: Item[]): string[] {
  const keys = keysOf(items);
  return items.map((item, index) => {
    const start = entryOf(startValues, item.type) ? undefined : (item.value ?? item.initialValue ?? item.checked);
    // A tick only counts for the text that the customer has read.
    return `${keys[index]} ${start} ${item.type === 'checkbox' ? item.label : ''}`;
  });
}

/** The server's values for the fields on which others can depend, by name. */
export const startsOf = (items: Item[]): Params =>
  Object.fromEntries(items.map((item) => [firstNameOf(item.name) ?? '', entryOf(startValues, item.type)?.(item)]));

/** The value of a field on which others can depend: the customer's choice or, if there is none, the server's. */
export function choiceOf(item: Item, choices: Params): any {
  const [own, given] = [entryOf(choices, firstNameOf(item.name)), entryOf(startValues, item.type)?.(item)];
  const choice = own ?? given;
  if (item.type === 'switch') return choice;
  const options = recordsOf<{ id: unknown }>(item.optionsList);
  return Array.isArray(choice) ? stillOffered(choice, options) : stillOffered([own, given], options)[0];
}

/**
 * Tells for each item whether it is visible. With `visibleWhen: { name, values }` it depends on another field, which must be
 * visible too and have one of the values.
 */
export function shouldRender(items: Item[], choices: Params): boolean[] {
  const fields = new Map<unknown, Item>();
  for (const item of items) {
    const name = item.name && baseNameOf(item.name);
    if (name && !fields.has(name)) fields.set(name, item);
  }
  const sourceOf = ({ visibleWhen }: Item) => fields.get(visibleWhen?.name);
  const hasWantedValue = (item: Item) => {
    const wanted = [item.visibleWhen?.values ?? [true]].flat().map(String);
    return [choiceOf(sourceOf(item) as Item, choices)].flat().some((value) => wanted.includes(String(value)));
  };

  const shown = new Map<Item, boolean>();
  for (const item of items) {
    // Fields can depend on each other in a long chain, so each one is only looked at once.
    const chain: Item[] = [];
    let next: Item | undefined = item;
    while (next?.visibleWhen && !shown.has(next)) {
      shown.set(next, false); // which stays so if the fields depend on each other in a circle
      chain.unshift(next);
      next = sourceOf(next);
    }
    let isShown = next !== undefined && (shown.get(next) ?? true);
    for (const each of chain) {
      isShown &&= hasWantedValue(each);
      shown.set(each, isShown);
    }
  }
  return items.map((item) => shown.get(item) ?? true);
}

export function parseToLocaleDateString(value: unknown, format = 'DD/MM/YYYY'): string | null {
  return typeof value === 'string' || value instanceof Date ? DateUtil.format(value, format) : null;
}

/** Converts values that the server expects in another format. */
const writers: Record<string, (value: any, item: Item) => unknown> = {
  checkbox: (ids: Set<string>) => ids.size > 0,
  checkboxGroup: (ids: Set<string>, { optionsList }) => [...ids].map((id) => givenId(optionsList, id)),
  radioGroup: (id, { optionsList }) => givenId(optionsList, id),
  selectField: (id, { optionsList }) => givenId(optionsList, id),
  dateField: (day) => parseToLocaleDateString(day),
};

/**
 * The form's values in the order of its items, with passwords listed separately. A field without a value is sent as an empty one,
 * unless another item with the same name has a value.
 */
export function gather(items: Item[], fields: Params) {
  const named = items.filter((item): item is Item & { name: string } => isSafeName(item.name));
  const filled = named.filter(({ name }) => entryOf(fields, name) !== undefined);
  const given = new Set(filled.map(({ name }) => baseNameOf(name)));
  const missing = named.map(({ name }) => baseNameOf(name)).filter((name) => !given.has(name));
  const written = (some: typeof named) =>
    some.map((item) => [item.name, entryOf(writers, item.type)?.(fields[item.name], item) ?? fields[item.name]] as const);

  const secrets = filled.filter(({ type }) => type === 'password');
  const values = Object.fromEntries([
    ...Object.entries(fields).filter(([key]) => !named.some(({ name }) => name === key)),
    ...missing.map((name) => [name, '']),
    ...written(filled.filter((item) => !secrets.includes(item))),
  ]);
  return { values, secrets: secrets.length > 0 ? Object.fromEntries(written(secrets)) : undefined };
}
