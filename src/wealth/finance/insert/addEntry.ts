/*
 * Sends a new entry as an order and tells that order how to recognise the entry in the list of its
 * day, in case the answer doesn't settle whether it was added.
 */
import { inReais, Money } from '@/core/text';
import { newIn } from '@/journeys/order/newIn';
import { order } from '@/journeys/order/order';
import { idOf } from '../entries/entry';
import { entriesQuery, fetchEvents } from '../entries/operations';
import { insertEvent, type NewEntry } from './operations';

const MOST_ON_A_DAY = 100;

export function addEntry(entry: NewEntry, leave: () => void) {
  const { dataTransacao: day, codigoNaturezaContabilTransacao: nature, listaInstituicaoParticipante } = entry;
  // Covers just the day of the entry. The participants come last, so they replace the ones
  // entriesQuery made from the empty list.
  const query = { ...entriesQuery({ firstDay: day, lastDay: day }, [], MOST_ON_A_DAY), listaInstituicaoParticipante };
  // Amounts are compared in cents, so that fractions of reais can't spoil the match.
  return order({
    // Without its description, which customers may correct before they try again.
    title: `Adicionar ${nature === 'C' ? 'receita' : 'despesa'} de ${inReais(entry.valorTransacao)}`,
    leave,
    send: () => insertEvent(entry),
    ...newIn(
      async () => (await fetchEvents(query)).listaLancamento ?? [],
      idOf,
      (listed) =>
        listed.textoDescricaoTransacao === entry.textoDescricao &&
        listed.codigoNaturezaContabilTransacao === nature &&
        listed.codigoGrupoCategoriaTransacao === entry.codigoGrupoCategoria &&
        Money.cents(listed.valorTransacao) === Money.cents(entry.valorTransacao),
    ),
  });
}
