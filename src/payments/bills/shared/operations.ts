import { KovError, UNKNOWN_OUTCOME_MESSAGE } from '@/core/errors';
import { gateway } from '@/core/request';

// What persons and companies share. Amounts are texts, "1.234,50", and days "DD/MM/YYYY".

export interface CreditCard {
  identificadorCartao: string;
  nomeCartao: string;
  nomeBandeira?: string;
  /** "**** **** **** 4821" */
  numeroCartao: string;
  limiteDisponivel?: string;
}

export interface Parcel {
  numParcela: number;
  vlrParcela: string;
  vlrTaxa: string;
  vlrTotal: string;
  /** Per cent, to be shown as they come. */
  taxaJurosMensal: string;
  txCetAno: string;
}

export const payments = gateway('pgt');

export const simulateParcels = payments.post<{ identificadorCartao: string; valor: string }, Parcel[], { parcelas?: Parcel[] }>(
  'v1/contas/parcelas',
  { read: ({ parcelas = [] }) => parcelas },
);

/** What every payment is answered with. */
export interface BillReceipt {
  comprovante: string;
  tokenPgr?: string;
  /** "S": it is paid on its day. */
  indicadorAgendamento?: string;
}

/** Only a receipt says that a bill is paid. Any other answer leaves it unknown. */
export function withReceipt<Paid extends BillReceipt>(paid: Paid): Paid {
  if (!paid.comprovante) throw new KovError(UNKNOWN_OUTCOME_MESSAGE, { outcomeUnknown: true });
  return paid;
}
