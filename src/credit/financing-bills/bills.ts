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

/** For contracts that are debited from the account, there is nothing to pay by bill. */
export const isPaidByBill = ({ billIndicator }: FinancingSummary) => billIndicator === 'S';

/** Overdue instalments come first. */
export function billsOf(summary: FinancingSummary): Bill[] {
  return [
    ...bill(OVERDUE_PARCEL_LABEL, true, summary.totalVencValue, summary.parcelVencDate),
    ...bill('Próxima parcela', false, summary.nextValue, summary.nextDate),
  ];
}
