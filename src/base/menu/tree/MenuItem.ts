/** A parameter for the entry's screen. */
export interface MenuParameter {
  nome: string;
  valor: unknown;
}

export interface MenuItem {
  codigo: string;
  codigoPai?: string;
  texto?: string;
  descricao?: string;
  /** What the entry opens. Missing for groups. */
  acao?: string;
  protocolo?: { protocolo?: { parametros?: MenuParameter[]; verificaAutorizacao?: boolean } };
  /** Not available to this customer. */
  bloqueado?: boolean;
  subitemDeMenu?: MenuItem[] | null;
  /** The bank sends none: see `addIcons`. */
  iconName?: string;
}

export interface KeyedMenuItem extends MenuItem {
  /** The entry's position: "1.2" is the third entry inside the second one. */
  key: string;
  subitemDeMenu: KeyedMenuItem[];
}

/** All entries that open something, at any depth. */
export const leavesOf = (items?: MenuItem[] | null): MenuItem[] =>
  (items ?? []).flatMap((item) => (item.acao ? item : leavesOf(item.subitemDeMenu)));
