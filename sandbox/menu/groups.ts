/** People, youth accounts, companies, customers without an account, and customers abroad. */
export type Kind = 'PF' | 'YOUTH' | 'PJ' | 'NC' | 'AAI';

export interface Group {
  kinds: Kind[];
  /** Customers who see the group but can't use it. */
  blocked?: (Kind | 'SIMPLARA' | 'SALARY')[];
  /** Only customers with this property see the group. */
  onlyFor?: 'isFarmer' | 'employee';
  /** The entries make payments, so they require a released phone. */
  movesMoney?: boolean;
}

/** The groups of the sample menu, in order. Empty groups aren't shown. */
export const groups = {
  Pix: { kinds: ['PF', 'YOUTH', 'PJ'], movesMoney: true },
  Pagamentos: { kinds: ['PF', 'YOUTH', 'PJ'], movesMoney: true },
  Transferências: { kinds: ['PF', 'PJ'], movesMoney: true },
  'Conta e extrato': { kinds: ['PF', 'YOUTH', 'PJ'] },
  Cartões: { kinds: ['PF', 'YOUTH', 'PJ', 'NC'] },
  Empréstimos: { kinds: ['PF', 'YOUTH', 'PJ', 'NC'], blocked: ['YOUTH', 'SIMPLARA', 'SALARY'] },
  Agronegócio: { kinds: ['PF'], onlyFor: 'isFarmer' },
  Investimentos: { kinds: ['PF', 'PJ'], movesMoney: true },
  'Minhas finanças': { kinds: ['PF', 'YOUTH'] },
  Seguros: { kinds: ['PF', 'PJ', 'NC'], blocked: ['SIMPLARA', 'SALARY'] },
  'Shopping Kov': { kinds: ['PF', 'YOUTH', 'NC'] },
  'Câmbio e exterior': { kinds: ['PF', 'PJ', 'AAI'] },
  Serviços: { kinds: ['PF', 'YOUTH', 'PJ', 'NC'] },
  'Para funcionários': { kinds: ['PF'], onlyFor: 'employee' },
  'Meu cadastro': { kinds: ['PF', 'NC'] },
  Segurança: { kinds: ['PF', 'YOUTH', 'PJ', 'NC', 'AAI'] },
} satisfies Record<string, Group>;
