import { KovUser } from '@/core/user';
import { findRecentTransactions, findSavingsEntries, findSavingsVariations } from '../operations';
import { NUMBER } from '../texts';
import { getSavingTransaction, isDebit, type Transaction } from './transactions';

/** What left the account lately, what is about to, and what left its savings. One list that fails fails all. */
export async function loadTransactions(): Promise<Transaction[]> {
  const transactions = await findRecentTransactions();
  const variations = await findSavingsVariations();
  for (const [place, variation] of variations.entries()) {
    const entries = (await findSavingsEntries({ variacao: variation })).filter(isDebit);
    const isFirst = place + 1 === NUMBER.FIRST_ITEM;
    transactions.push(...entries.map((entry) => getSavingTransaction(entry, KovUser.agencia, isFirst, variation)));
  }
  return transactions;
}
