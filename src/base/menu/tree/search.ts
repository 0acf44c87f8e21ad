import { foldText, matchesText } from '@/design-system/search/matchesText';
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

const FILLERS = /^(?:a|o|e|as|os|um|uma|de|da|do|das|dos|em|no|na|com|por|para|meu|minha|quero|como|rea(?:l|is))$/;

/** "Cartões" and "cartão" are the same word. */
const singular = (word: string) => word.replace(/(?:ao|oes|aes)$/, 'o').replace(/(?<=..)s$/, '');
const wordsOf = (text = '') => foldText(text).split(' ').filter(Boolean).map(singular);

/** The words of a sentence by which an entry can be found. */
export const keywordsOf = (sentence: string) => [...new Set(wordsOf(sentence))].filter((word) => !FILLERS.test(word));

/** How many of the keywords occur in the texts. */
export function countKeywords(keywords: string[], ...texts: (string | undefined)[]): number {
  const words = texts.flatMap(wordsOf);
  return keywords.filter((keyword) => words.some((word) => word.startsWith(keyword))).length;
}

/** For several words that aren't next to each other in the menu: "limite pix". Finds the entries with most of the words. */
export function searchWords(menu: KeyedMenuItem[], text: string): ResultSection[] {
  const keywords = keywordsOf(text);
  const scores = new Map<KeyedMenuItem, number>();
  const rate = (item: KeyedMenuItem, groups: string[]) => {
    const own = groups.length > 0 ? item.descricao : undefined;
    scores.set(item, countKeywords(keywords, ...groups, item.texto, own));
    for (const child of item.subitemDeMenu) rate(child, [...groups, item.texto ?? '']);
  };
  for (const top of menu) rate(top, []);
  const best = Math.max(...scores.values());
  const find = (item: KeyedMenuItem): KeyedMenuItem[] => (scores.get(item) === best ? [item] : item.subitemDeMenu.flatMap(find));
  return best > 0 ? sectionsOf(menu, find) : [];
}
