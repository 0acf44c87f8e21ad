import { changeAnswer } from '@/core/query';
import { type Cents, Money } from '@/core/text';
import { defineRecords } from '@/journeys/lists/records';
import { run } from '@/journeys/task/run';
import { loadDetail } from '../detail/operations';
import { type EntryKey, type FinanceEntry, idOf } from './entry';
import { type EntriesQuery, fetchEvents } from './operations';

/** An entry, with the totals of the search that has found it. */
export type Found = FinanceEntry & { totals: { count: number; cents: Cents } };

export const entryLists = defineRecords<Found, EntriesQuery, number>({
  idOf,
  async loadPage(query, from = 0) {
    const page = await fetchEvents({ ...query, codigoContinuidadeTabelaInstituicaoParticipante: from });
    const totals = { count: page.quantidadeTotalLancamento, cents: Money.cents(page.valorTotalLancamento) };
    return {
      records: (page.listaLancamento ?? []).map((entry) => ({ ...entry, totals })),
      next: page.codigoContinuidadeTabelaInstituicaoParticipante || undefined,
    };
  },
});

/**
 * Changes an entry, and updates it in the lists and on its own screen right away. Reloading all pages of a long list takes a
 * while and may fail.
 */
export const changeEntry = (entry: EntryKey, send: () => Promise<Partial<FinanceEntry>>) =>
  run(async () => {
    const changed = await send();
    entryLists.update(idOf(entry), (listed) => ({ ...listed, ...changed }));
    changeAnswer(loadDetail, entry, (shown) => ({ ...shown, ...changed }));
  });
