import { matchesText } from '@/design-system/search/matchesText';
import type { KeyedMenuItem } from './MenuItem';

interface ResultSection {
  key: string;
  title: string;
  data: KeyedMenuItem[];
}

const sectionsOf = (menu: KeyedMenuItem[], find: (top: KeyedMenuItem) => KeyedMenuItem[]): ResultSection[] =>
  menu.flatMap((top) => {
    const data = find(top).filter(isNew);
    return data.length ? { key: top.key, title: top.texto ?? '', data } : [];
  });

/** Finds the entries that contain the whole text. */
export function searchMenu(menu: KeyedMenuItem[], text: string, topDescriptions = false): ResultSection[] {
  /** If a group matches, its entries aren't listed separately. */
  const find = (item: KeyedMenuItem, isTop: boolean): KeyedMenuItem[] => {
    const description = isTop && !topDescriptions ? undefined : item.descricao;
    return matchesText(text, item.texto, description) ? [item] : item.subitemDeMenu.flatMap((child) => find(child, false));
  };
  return sectionsOf(menu, (top) => find(top, true));
}

/** The same service may be listed twice in a row with different names. */
const isNew = ({ descricao }: KeyedMenuItem, index: number, found: KeyedMenuItem[]) =>
  index === 0 || !descricao || descricao !== found[index - 1].descricao;
