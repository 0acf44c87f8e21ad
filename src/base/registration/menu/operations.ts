import { gateway } from '@/core/request';

/** One entry of the menu, as the registration system offers it. */
export interface MenuEntry {
  valor?: string;
  /** The screen behind an entry that isn't one of the basic ones. */
  tela?: string;
}

export const menuRequest = gateway('mci-cadastro-pf').get<void, MenuEntry[], { listaMenu?: MenuEntry[] }>(
  'v2/menu-cadastro/consultar',
  { empty: 'Erro ao carregar dados.', read: ({ listaMenu }) => listaMenu ?? [] },
);
