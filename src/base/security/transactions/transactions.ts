import { DateUtil } from '@/core/date';
import type { SavingsEntry } from '../operations';
import { NUMBER, SecurityFlowTexts } from '../texts';

/** An entry of the account that the customer has to check. */
export interface Transaction {
  id: string;
  historicalText: string;
  /** `historicalText` with the recipient. Entries without a receipt may have none. */
  voucherHistoricalText?: string;
  value: number;
  /** "DD/MM/YYYY" */
  date: string;
  isSchedule?: boolean;
  isSaving?: boolean;
  isFirst?: boolean;
  isSelected?: boolean;
}

export const getSavingTransaction = (entry: SavingsEntry, account: string, isFirst: boolean, variation: number): Transaction => ({
  ...entry,
  id: [account, variation, entry.dataLancamento, entry.textoHistorico, entry.valorLancamento].join(' '),
  historicalText: entry.textoHistorico,
  voucherHistoricalText: entry.textoHistorico,
  value: entry.valorLancamento,
  date: entry.dataLancamento,
  isSaving: true,
  isFirst,
});

export const accountType = ({ isSaving }: Transaction) => (isSaving ? 'Poupança' : 'Conta corrente');

export const isDebit = ({ indicadorValor }: SavingsEntry) => indicadorValor === SecurityFlowTexts.INDICATOR.DEBIT;

const NUMBER_SEPARATOR = 'Nr.';

/** Second line of an entry: the date or the recipient. */
export function transactionDetail({ isSchedule, isSaving, date, historicalText, voucherHistoricalText }: Transaction): string {
  if (isSchedule) return `agendado para ${date}`;
  if (isSaving || !voucherHistoricalText?.includes(historicalText)) return '';
  const [, rest = ''] = voucherHistoricalText.split(historicalText);
  if (rest.split(NUMBER_SEPARATOR).length === 2) return rest.trim();
  const words = rest.split(' ');
  return words.length > 1
    ? words
        .map((word) => word.replace(/^\n/, ''))
        .join(' ')
        .trim()
    : '';
}

/** The entries that are scheduled, those from savings, or those of a day. */
function transactionsOf(transactions: Transaction[], kind: number, date?: string): Transaction[] {
  if (kind === NUMBER.SCHEDULE) return transactions.filter(({ isSchedule }) => isSchedule);
  if (kind === NUMBER.SAVING) return transactions.filter(({ isSaving }) => isSaving);
  return transactions.filter((each) => !each.isSchedule && !each.isSaving && each.date === date);
}

export interface Section {
  title: string;
  transactions: Transaction[];
}

export function sectionsOf(transactions: Transaction[]): Section[] {
  const days = [...new Set(transactions.filter(({ isSchedule, isSaving }) => !isSchedule && !isSaving).map(({ date }) => date))];
  return [
    { title: 'Agendadas', transactions: transactionsOf(transactions, NUMBER.SCHEDULE) },
    ...days.map((date) => ({
      title: DateUtil.format(date, 'D [de] MMMM'),
      transactions: transactionsOf(transactions, 0, date),
    })),
    { title: 'Poupança', transactions: transactionsOf(transactions, NUMBER.SAVING) },
  ].filter((section) => section.transactions.length > 0);
}
