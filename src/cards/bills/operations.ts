import { service } from '@/core/request';

/** One invoice of one card. */
export interface Bill {
  numeroContaCartao?: string;
  /** The card's name, with its brand in it. */
  nomeModalidade: string;
  /** "1" to "4": the brand's place in a list. */
  marcaBandeira?: string;
  codigoEstadoFatura: string;
  /** "DD/MM/YYYY" */
  dataVencimentoFatura: string;
  /** In reais. */
  valorSaldoFaturaContaCartao?: number;
}

export interface BillPeriod {
  /** "YYYYMM" */
  anoMes?: string;
  /** "S" of the period to show first. */
  selected?: string;
  faturas?: Bill[];
}

/** The invoices of all the customer's cards, month by month. */
export const requestCardsBills = service('ServicoCentralCartoes').post<
  void,
  { centralCartoes?: { periodosFatura?: BillPeriod[] } }
>('faturas', {
  empty: 'As faturas estão indisponíveis no momento.',
});
