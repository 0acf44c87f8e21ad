/** The codes of the bank's servers. Some still use an older table, in which payment accounts have another code. */
export const ACCOUNT_KINDS = { contaCorrente: '1', poupanca: '2', pagamento: '3', pagamentoOld: '4' } as const;

/** For accounts whose kind isn't told. Only savings accounts have a variation, and for others servers may send 0. */
export const kindByVariation = (variation?: string) => ACCOUNT_KINDS[Number(variation) > 0 ? 'poupanca' : 'contaCorrente'];

export interface AccountKind {
  id: string;
  label: string;
}

export const accountKinds: AccountKind[] = [
  { id: ACCOUNT_KINDS.contaCorrente, label: 'Conta corrente' },
  { id: ACCOUNT_KINDS.poupanca, label: 'Poupança' },
  { id: ACCOUNT_KINDS.pagamento, label: 'Pagamento' },
];
