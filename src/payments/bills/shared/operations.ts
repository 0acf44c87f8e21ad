import { KovError, UNKNOWN_OUTCOME_MESSAGE } from '@/core/errors';
import { gateway } from '@/core/request';

// Used for persons and companies. Amounts are texts such as "1.234,50", dates are "DD/MM/YYYY".

export interface CreditCard {
  identificadorCartao: string;
  nomeCartao: string;
  nomeBandeira: string;
  /** "**** **** **** 4821" */
  numeroCartao: string;
  limiteDisponivel: string;
}

export interface Parcel {
  numParcela: number;
  vlrParcela: string;
  vlrTaxa: string;
  vlrTotal: string;
  /** In percent, already formatted. */
  taxaJurosMensal: string;
  txCetAno: string;
}

export const payments = gateway('pgt');

export const simulateParcels = payments.post<{ identificadorCartao: string; valor: string }, Parcel[], { parcelas?: Parcel[] }>(
  'v1/contas/parcelas',
  { read: ({ parcelas = [] }) => parcelas },
);

/** Part of the answer to every payment. */
export interface BillReceipt {
  comprovante: string;
  tokenPgr?: string;
}

/** Only a receipt proves that the bill has been paid. With any other answer the outcome is unknown. */
export function withReceipt<Paid extends BillReceipt>(paid: Paid): Paid {
  if (!paid.comprovante) throw new KovError(UNKNOWN_OUTCOME_MESSAGE);
  return paid;
}
