/** What the screen of an entry gets under a name. */
export interface MenuParameter {
  nome: string;
  valor: unknown;
}

/** An entry of the bank's menu, as the server gives it. */
export interface MenuItem {
  codigo: string;
  codigoPai?: string;
  texto?: string;
  descricao?: string;
  /** What the entry opens. Without one it only groups others. */
  acao?: string;
  protocolo?: { protocolo?: { parametros?: MenuParameter[]; verificaAutorizacao?: boolean } };
  /** Not for this customer. */
  bloqueado?: boolean;
  subitemDeMenu?: MenuItem[] | null;
}

export interface KeyedMenuItem extends MenuItem {
  /** Where the entry stands: "1.2" is the third one under the second of the menu. */
  key: string;
  subitemDeMenu: KeyedMenuItem[];
}

/** All that can be opened, however deep it lies in groups. */
export const leavesOf = (items?: MenuItem[] | null): MenuItem[] =>
  (items ?? []).flatMap((item) => (item.acao ? item : leavesOf(item.subitemDeMenu)));
