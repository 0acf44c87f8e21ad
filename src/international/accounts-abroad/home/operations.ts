import { AaiRestClient } from '../frame/AaiRestClient';

export interface MenuEntry {
  texto: string;
  /** The name of a screen. Empty for groups. */
  acao: string;
  subitemDeMenu?: MenuEntry[];
}

export const getMenu = AaiRestClient.getList<{ siglaAgencia: string }, MenuEntry>('menu/{siglaAgencia}');
