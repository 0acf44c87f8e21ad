import { gateway } from '@/core/request';

const mbp = gateway('mbp');

export interface RateSection {
  title: string;
  /** Per cent, without the sign. */
  data?: { title: string; value: number }[];
}

export const requestCharges = mbp.get<
  { numeroContaCartao: number },
  {
    tabs?: { label: string; sections?: RateSection[] }[];
    /** Per cent per month, for customers whose salary is paid into this bank. */
    valorTaxaSalario?: number;
  }
>('v1/fatura/encargos', { empty: 'Os encargos estão indisponíveis no momento.' });

export interface AnnuityInfo {
  title: string;
  description: string;
  okButton: string;
  cancelButton: string;
  url: string;
}

export const requestSpendingSummary = mbp.get<
  void,
  { cards?: { cardTitle: string; info?: { title: string; value: string; subtitle?: string }[] }[]; annuity?: AnnuityInfo }
>('v1/fatura/resumo-gastos', { empty: 'O resumo de gastos está indisponível no momento.' });
