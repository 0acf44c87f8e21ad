import type { KeyedMenuItem, MenuItem } from './MenuItem';

/** Adds to each entry its position in the menu, which the searches need. */
export function optimizeMenuForSearch(menu: MenuItem[], prefix = ''): KeyedMenuItem[] {
  return menu.map((item, index) => {
    const key = `${prefix}${index}`;
    return { ...item, key, subitemDeMenu: optimizeMenuForSearch(item.subitemDeMenu ?? [], `${key}.`) };
  });
}
