/** True for anything but a list that holds something. */
export const isEmpty = (value: unknown): boolean => !Array.isArray(value) || value.length === 0;

export const contains = <T>(list: readonly T[] | null | undefined, item: T | null | undefined): boolean =>
  item != null && !isEmpty(list) && (list as readonly T[]).includes(item);
