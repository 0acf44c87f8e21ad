import { DateUtil } from '@/core/date';
import { KovUser } from '@/core/user';
import { findRecentTransactions, findSavingsEntries, findSavingsVariations, type SavingsEntry } from '../operations';
import { SecurityFlowTexts } from '../texts';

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

/** Recent debits, scheduled debits and debits from savings. If one of these requests fails, the whole result does. */
export async function loadTransactions(): Promise<Transaction[]> {
  const transactions = [...(await findRecentTransactions())];
  for (const [place, variation] of (await findSavingsVariations()).entries()) {
    const entries = (await findSavingsEntries({ variacao: variation })).filter(isDebit);
    for (const entry of entries) {
      const transaction = getSavingTransaction(entry, KovUser.agencia, place === 0, variation);
      // Two withdrawals may be exactly alike, and the customer has to be able to select only one of them.
      const alike = transactions.filter(({ id }) => id.startsWith(`${transaction.id} `)).length;
      transactions.push({ ...transaction, id: `${transaction.id} ${alike}` });
    }
  }
  return transactions;
}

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

export function sectionsOf(transactions: Transaction[]) {
  const recent = transactions.filter(({ isSchedule, isSaving }) => !isSchedule && !isSaving);
  const days = [...new Set(recent.map(({ date }) => date))];
  return [
    { title: 'Agendadas', transactions: transactions.filter(({ isSchedule }) => isSchedule) },
    ...days.map((date) => ({
      title: DateUtil.format(date, 'D [de] MMMM'),
      transactions: recent.filter((each) => each.date === date),
    })),
    { title: 'Poupança', transactions: transactions.filter(({ isSaving }) => isSaving) },
  ].filter((section) => section.transactions.length > 0);
}
