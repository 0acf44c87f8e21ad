import { type Cents, Money } from '@/core/text';
import { type AccountEntry, centsOf, isMovement, PERIOD_BALANCE, PREVIOUS_BALANCE, readEntry } from './entry';
import type { StatementRecord, WireEntry, WireFutureEntry } from './types';

export interface Statement {
  record: StatementRecord;
  /** If the bank sends no account, the customer may have none, or nothing has moved. */
  hasAccount: boolean;
  /** Booked entries, oldest first. */
  entries: AccountEntry[];
  /** Scheduled entries, earliest first. */
  future: AccountEntry<WireFutureEntry>[];
  /** The balance at the start of the period. */
  opening?: AccountEntry;
  /** The balance at the end of the period. */
  balance?: AccountEntry;
  /** The balance at the end of each day with entries. */
  dayBalances: Map<string, Cents<string>>;
}

export function readStatement(record: StatementRecord): Statement {
  const blocks = record.contas ?? [];
  const entries: AccountEntry[] = [];
  const dayBalances = new Map<string, Cents<string>>();
  for (const { lancamentos = [] } of blocks) {
    let balance = findRow(lancamentos, PREVIOUS_BALANCE)?.cents;
    for (const wire of lancamentos) {
      if (!isMovement(wire)) continue;
      const entry = readEntry(wire, String(entries.length));
      entries.push(entry);
      if (balance === undefined) continue;
      balance = Money.sum([balance, entry.cents]);
      dayBalances.set(entry.day, balance);
    }
  }
  // If the account has moved to another branch, there is one block for each. The last one is the current account.
  const last = blocks.at(-1)?.lancamentos ?? [];
  return {
    record,
    hasAccount: blocks.length > 0,
    entries,
    future: (record.lancamentosFuturosV3 ?? []).map((wire, place) => readEntry(wire, `future ${place}`, true)),
    opening: findRow(blocks[0]?.lancamentos ?? [], PREVIOUS_BALANCE),
    balance: findRow(last, PERIOD_BALANCE) ?? findRow(last, PREVIOUS_BALANCE),
    dayBalances,
  };
}

/**
 * The current account's balance for the newer version. If the bank couldn't calculate it, it is undefined for a past month. In the
 * current month, the balance among the entries is just as good.
 */
export function availableBalance(
  { record: { valorDisponivelContaCorrente: told }, balance }: Statement,
  isCurrent: boolean,
): Cents<string> | undefined {
  if (told === undefined || (told === 'error' && isCurrent)) return balance?.cents;
  return told === 'error' ? undefined : centsOf(told);
}

function findRow(rows: WireEntry[], text: string): AccountEntry | undefined {
  const row = rows.find(({ textoHistorico }) => textoHistorico === text);
  return row && readEntry(row, text);
}
