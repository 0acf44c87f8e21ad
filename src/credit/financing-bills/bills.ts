import { type FinancingSummary, getResume, listActiveOperations } from './operations';

export const OVERDUE_PARCEL_LABEL = 'Parcelas vencidas';
export const VALUE_LABEL = 'Valor: ';
export const EXPIRATION_DATE_LABEL = 'Vencimento: ';

export interface Bill {
  name: string;
  /** Value and date are empty if the bank doesn't tell them. */
  value: string;
  date: string;
  isOverdue: boolean;
}

const bill = (name: string, isOverdue: boolean, value?: string, date?: string) =>
  value && date ? [{ name, value, date, isOverdue }] : [];

/** What is overdue of this contract. Without a contract, the bank isn't asked. */
export async function loadOverdue(contract?: string): Promise<{ overdue?: Bill }> {
  if (!contract) return {};
  const { listaOperacao = [] } = await listActiveOperations();
  const financing = listaOperacao.find(({ numeroOperacao }) => numeroOperacao === contract);
  if (!financing) return {};
  const { numeroOperacao, codigoFormaReposicaoParcela, codigoEstadoOperacao } = financing;
  const summary = await getResume({ numeroOperacao, codigoFormaReposicaoParcela, codigoEstadoOperacao });
  return { overdue: billsOf(summary).find(({ isOverdue }) => isOverdue) };
}

/** Overdue instalments come first. The next one can be paid by bill even if the bank tells nothing about it. */
export function billsOf(summary: FinancingSummary): Bill[] {
  const next = 'Próxima parcela';
  const told = [
    ...bill(OVERDUE_PARCEL_LABEL, true, summary.totalVencValue, summary.parcelVencDate),
    ...bill(next, false, summary.nextValue, summary.nextDate),
  ];
  return told.length > 0 || !summary.billIndicator ? told : [{ name: next, value: '', date: '', isOverdue: false }];
}
