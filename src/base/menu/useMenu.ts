import { askBundles } from '@/core/bundles';
import { reloadAnswer, useAnswer } from '@/core/query';
import { findMenu } from './operations';
import { filterIosMenuItens } from './tree/filterIosMenuItens';
import { addIcons } from './tree/icons';
import { usableItems } from './tree/usableItems';

export async function fetchMenuData() {
  const [menu] = await Promise.all([findMenu(), askBundles()]); // only then it's known for whom each screen is
  return addIcons(usableItems(filterIosMenuItens(menu)));
}

/** The customer's menu. It is loaded once for all screens that need it. */
export const useMenu = () => useAnswer(fetchMenuData);

export const reloadMenu = () => reloadAnswer(fetchMenuData);
