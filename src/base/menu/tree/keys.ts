import type { KeyedMenuItem, MenuItem } from './MenuItem';

/** Adds to each entry its position in the menu, which the searches need. Whatever else the bank may send is left out. */
export function optimizeMenuForSearch(menu: MenuItem[], prefix = ''): KeyedMenuItem[] {
  return menu.map(({ texto, descricao, acao, protocolo, bloqueado, subitemDeMenu, codigo, codigoPai, iconName }, index) => {
    const key = `${prefix}${index}`;
    const children = optimizeMenuForSearch(subitemDeMenu ?? [], `${key}.`);
    return { key, texto, descricao, acao, protocolo, bloqueado, subitemDeMenu: children, codigo, codigoPai, iconName };
  });
}
