import type { KeyedMenuItem, MenuItem } from './MenuItem';

/** Adds to each entry its position in the menu, which the searches need. */
export function optimizeMenuForSearch(menu: MenuItem[], prefix = ''): KeyedMenuItem[] {
  return menu.map(({ texto, descricao, acao, protocolo, bloqueado, subitemDeMenu, codigo, codigoPai }, index) => {
    const key = `${prefix}${index}`;
    const children = optimizeMenuForSearch(subitemDeMenu ?? [], `${key}.`);
    return { key, texto, descricao, acao, protocolo, bloqueado, subitemDeMenu: children, codigo, codigoPai };
  });
}
