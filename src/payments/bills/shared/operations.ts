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
