import type { FinancingSummary } from './operations';

export const OVERDUE_PARCEL_LABEL = 'Parcelas vencidas';
export const VALUE_LABEL = 'Valor: ';
export const EXPIRATION_DATE_LABEL = 'Vencimento: ';

export interface Bill {
  name: string;
  value: string;
  date: string;
  isOverdue: boolean;
}

const bill = (name: string, isOverdue: boolean, value?: string, date?: string) =>
  value && date ? [{ name, value, date, isOverdue }] : [];

/** Overdue bills come first. Returns undefined for contracts that aren't paid by bill. */
export function billsOf(summary: FinancingSummary): Bill[] | undefined {
  if (summary.billIndicator !== 'S') return undefined;
  return [
    ...bill(OVERDUE_PARCEL_LABEL, true, summary.totalVencValue, summary.parcelVencDate),
    ...bill('Próxima parcela', false, summary.nextValue, summary.nextDate),
  ];
}
