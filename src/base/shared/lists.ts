/** True unless the value is a list with at least one entry. */
export const isEmpty = (value: unknown): boolean => !Array.isArray(value) || value.length === 0;

export const contains = <T>(list: readonly T[] | null | undefined, item: T | null | undefined): boolean =>
  item != null && !isEmpty(list) && (list as readonly T[]).includes(item);
