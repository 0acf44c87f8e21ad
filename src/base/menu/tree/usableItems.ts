import { missingNeed } from '@/core/bundles';
import type { MenuItem } from './MenuItem';

/** The searches also find the entries of a blocked group. */
const blocked = (item: MenuItem): MenuItem => ({
  ...item,
  bloqueado: true,
  subitemDeMenu: item.subitemDeMenu?.map(blocked),
});

/** Leaves out what this customer can't use. Blocked entries stay, because they explain themselves. */
export const usableItems = (menu: MenuItem[]): MenuItem[] =>
  menu.flatMap((item) => {
    if (item.bloqueado) return blocked(item);
    if (item.acao) return missingNeed({ target: item.acao }) ? [] : item;
    const subitemDeMenu = usableItems(item.subitemDeMenu ?? []);
    return subitemDeMenu.length ? { ...item, subitemDeMenu } : [];
  });
