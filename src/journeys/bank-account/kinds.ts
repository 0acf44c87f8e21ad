/** By the codes of the bank's servers. Those that go by the older table know a payment account by another code. */
export const ACCOUNT_KINDS = { contaCorrente: '1', poupanca: '2', pagamento: '3', pagamentoOld: '4' } as const;

export interface AccountKind {
  id: string;
  label: string;
}

export const accountKinds: AccountKind[] = [
  { id: ACCOUNT_KINDS.contaCorrente, label: 'Conta corrente' },
  { id: ACCOUNT_KINDS.poupanca, label: 'Poupança' },
  { id: ACCOUNT_KINDS.pagamento, label: 'Pagamento' },
];

export const olderAccountKinds = accountKinds.map((kind) =>
  kind.id === ACCOUNT_KINDS.pagamento ? { ...kind, id: ACCOUNT_KINDS.pagamentoOld } : kind,
);
