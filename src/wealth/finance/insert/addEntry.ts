import { createOnce } from '@/journeys/task/createOnce';
import { type EntryKey, type FinanceEntry, idOf, keyOf } from '../entries/entry';
import { entriesQuery, fetchEvents } from '../entries/operations';
import { insertEvent, type NewEntry } from './operations';

const MOST_ON_A_DAY = 100;

export function addEntry(entry: NewEntry) {
  const { dataTransacao: day, textoDescricao, listaInstituicaoParticipante } = entry;
  const query = { ...entriesQuery({ firstDay: day, lastDay: day }, [], MOST_ON_A_DAY), listaInstituicaoParticipante };
  return createOnce<EntryKey, FinanceEntry>({
    key: ['entry', entry],
    send: () => insertEvent(entry),
    list: async () => (await fetchEvents(query)).listaLancamento ?? [],
    idOf,
    isLike: ({ textoDescricaoTransacao }) => textoDescricaoTransacao === textoDescricao,
    read: keyOf,
  });
}
