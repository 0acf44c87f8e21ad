import { KovUser } from '@/core/user';
import { findRecentTransactions, findSavingsEntries, findSavingsVariations } from '../operations';
import { NUMBER } from '../texts';
import { getSavingTransaction, isDebit, type Transaction } from './transactions';

/** Recent debits, scheduled debits and debits from savings. If one of these requests fails, the whole result does. */
export async function loadTransactions(): Promise<Transaction[]> {
  const transactions = [...(await findRecentTransactions())];
  for (const [place, variation] of (await findSavingsVariations()).entries()) {
    const entries = (await findSavingsEntries({ variacao: variation })).filter(isDebit);
    const isFirst = place + 1 === NUMBER.FIRST_ITEM;
    for (const entry of entries) {
      const transaction = getSavingTransaction(entry, KovUser.agencia, isFirst, variation);
      // Two withdrawals may be exactly alike, and the customer has to be able to select only one of them.
      const alike = transactions.filter(({ id }) => id.startsWith(`${transaction.id} `)).length;
      transactions.push({ ...transaction, id: `${transaction.id} ${alike}` });
    }
  }
  return transactions;
}
