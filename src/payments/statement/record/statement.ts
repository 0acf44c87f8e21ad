import { centsOf, type Entry, isMovement, PERIOD_BALANCE, PREVIOUS_BALANCE, readEntry } from './entry';
import type { StatementRecord, WireEntry, WireFutureEntry } from './types';

export interface Statement {
  record: StatementRecord;
  hasAccount: boolean;
  /** What came and went, the oldest first. */
  entries: Entry[];
  /** What will come and go, the earliest first. */
  future: Entry<WireFutureEntry>[];
  /** The balance brought forward. */
  opening?: Entry;
  /** The balance of the period. */
  balance?: Entry;
  /** What was on the account at the end of each day with entries. */
  dayBalances: Map<string, number>;
}

export function readStatement(record: StatementRecord): Statement {
  const blocks = record.contas ?? [];
  const entries: Entry[] = [];
  const dayBalances = new Map<string, number>();
  for (const { lancamentos = [] } of blocks) {
    let balance = findRow(lancamentos, PREVIOUS_BALANCE)?.cents;
    for (const wire of lancamentos) {
      if (!isMovement(wire)) continue;
      const entry = readEntry(wire, String(entries.length));
      entries.push(entry);
      if (balance === undefined) continue;
      balance += entry.cents;
      dayBalances.set(entry.day, balance);
    }
  }
  // An account that has moved to another branch has a block for each; the last one is the account of today.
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

/** The balance of the newer statement. Nothing when the bank couldn't work it out. */
export function availableBalance({ record: { valorDisponivelContaCorrente: told }, balance }: Statement): number | undefined {
  if (told === undefined) return balance?.cents;
  return told === 'error' ? undefined : centsOf(told);
}

function findRow(rows: WireEntry[], text: string): Entry | undefined {
  const row = rows.find(({ textoHistorico }) => textoHistorico === text);
  return row && readEntry(row, text);
}
