/** Something that the customer puts into an order of their own, or leaves out of it. Those in the order come first. */
export interface Arranged {
  identifier: string;
  desc: string;
  description?: string;
  selected: boolean;
}

/** A chosen one joins the end of the order, a dropped one the rest. */
export function toggle<T extends Arranged>(items: T[], identifier: string): T[] {
  const item = items.find((each) => each.identifier === identifier);
  if (!item) return items;
  const others = items.filter((each) => each !== item);
  return [
    ...others.filter(({ selected }) => selected),
    { ...item, selected: !item.selected },
    ...others.filter(({ selected }) => !selected),
  ];
}

/** Changes places with the one before. */
export function moveUp<T extends Arranged>(items: T[], identifier: string): T[] {
  const at = items.findIndex((each) => each.identifier === identifier);
  if (at < 1) return items;
  return [...items.slice(0, at - 1), items[at], items[at - 1], ...items.slice(at + 1)];
}

export const orderOf = (items: Arranged[]) => items.filter(({ selected }) => selected).map(({ identifier }) => identifier);
