/** Persons, youth accounts, companies, customers without an account, and those abroad. */
export type Kind = 'PF' | 'YOUTH' | 'PJ' | 'NC' | 'AAI';

export interface Group {
  kinds: Kind[];
  /** Shown to them, but not for them. */
  blocked?: Kind[];
  /** What a customer must be to see it. */
  onlyFor?: 'isFarmer' | 'employee';
  /** Money leaves the account: the phone must be released. */
  movesMoney?: boolean;
}

/** The groups of the sample menu, in their order. One without entries isn't shown. */
export const groups = {
  Pix: { kinds: ['PF', 'YOUTH', 'PJ'], movesMoney: true },
  Pagamentos: { kinds: ['PF', 'YOUTH', 'PJ'], movesMoney: true },
  Transferências: { kinds: ['PF', 'PJ'], movesMoney: true },
  'Conta e extrato': { kinds: ['PF', 'YOUTH', 'PJ'] },
  Cartões: { kinds: ['PF', 'YOUTH', 'PJ', 'NC'] },
  Empréstimos: { kinds: ['PF', 'YOUTH', 'PJ', 'NC'], blocked: ['YOUTH'] },
  Agronegócio: { kinds: ['PF'], onlyFor: 'isFarmer' },
  Investimentos: { kinds: ['PF', 'PJ'], movesMoney: true },
  'Minhas finanças': { kinds: ['PF', 'YOUTH'] },
  Seguros: { kinds: ['PF', 'PJ', 'NC'] },
  'Shopping Kov': { kinds: ['PF', 'YOUTH', 'NC'] },
  'Câmbio e exterior': { kinds: ['PF', 'PJ', 'AAI'] },
  Serviços: { kinds: ['PF', 'YOUTH', 'PJ', 'NC'] },
  'Para funcionários': { kinds: ['PF'], onlyFor: 'employee' },
  'Meu cadastro': { kinds: ['PF', 'NC'] },
  Segurança: { kinds: ['PF', 'YOUTH', 'PJ', 'NC', 'AAI'] },
} satisfies Record<string, Group>;
