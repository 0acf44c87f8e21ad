import type { KeyedMenuItem, MenuItem } from './MenuItem';

/** The menu as the searches take it: each entry knows where it stands. */
export function optimizeMenuForSearch(menu: MenuItem[], prefix = ''): KeyedMenuItem[] {
  return menu.map(({ texto, descricao, acao, protocolo, bloqueado, subitemDeMenu, codigo, codigoPai }, index) => {
    const key = `${prefix}${index}`;
    const children = optimizeMenuForSearch(subitemDeMenu ?? [], `${key}.`);
    return { key, texto, descricao, acao, protocolo, bloqueado, subitemDeMenu: children, codigo, codigoPai };
  });
}
