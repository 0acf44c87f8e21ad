import { gateway } from '@/core/request';

/** An entry of the menu, as the registration system sends it. */
export interface MenuEntry {
  valor?: string;
  /** The screen for entries that aren't basic. */
  tela?: string;
}

export const menuRequest = gateway('mci-cadastro-pf').get<void, MenuEntry[], { listaMenu?: MenuEntry[] }>(
  'v2/menu-cadastro/consultar',
  { empty: 'Erro ao carregar dados.', read: ({ listaMenu = [] }) => listaMenu },
);
