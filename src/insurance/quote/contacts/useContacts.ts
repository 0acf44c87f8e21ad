import { useQuery } from '@tanstack/react-query';
import { queryClient } from '@/core/query';
import { type QuoteDraft, rowOf } from '../product';
import { type Quote, stepQuery } from '../quote';
import { type ContactKind, type ContactSource, preferredFirst } from './contacts';

/** The lists of all types that the product needs, and the selected entries. At first, the preferred ones are selected. */
export function useContacts(quote: Quote) {
  const { draft, product } = quote;
  const sources = Object.entries(rowOf(product.contacts, 'contacts')) as [ContactKind, ContactSource<QuoteDraft>][];
  const load = () =>
    Promise.all(sources.map(async ([kind, source]) => ({ kind, source, list: preferredFirst(await source.list(draft)) })));
  const query = useQuery(stepQuery(quote, 'contacts', load), queryClient);
  const kinds = (query.data ?? []).map(({ kind, source, list }) => {
    const added = (draft.addedContacts?.[kind] ?? []).filter(({ id }) => !list.some((listed) => listed.id === id));
    const all = [...list, ...added];
    return { kind, source, list: all, chosen: draft.contacts?.[kind] ?? all.at(0) };
  });
  return { query, kinds };
}
