/** An item that the customer can select and sort. Selected ones come first in the list. */
export interface Arranged {
  identifier: string;
  desc: string;
  description?: string;
  selected: boolean;
}

/** A newly selected item goes to the end of the selected ones. */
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

/** Moves an item one place up. */
export function moveUp<T extends Arranged>(items: T[], identifier: string): T[] {
  const at = items.findIndex((each) => each.identifier === identifier);
  if (at < 1) return items;
  return [...items.slice(0, at - 1), items[at], items[at - 1], ...items.slice(at + 1)];
}

export const orderOf = (items: Arranged[]) => items.filter(({ selected }) => selected).map(({ identifier }) => identifier);
