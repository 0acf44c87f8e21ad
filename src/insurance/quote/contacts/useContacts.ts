import { keyedBy, optional, useAnswer } from '@/core/query';
import { splitPhone } from '@/core/text';
import { type QuoteDraft, type QuoteProduct, rowOf } from '../product';
import type { Quote } from '../quote';
import { type Contact, type ContactKind, type ContactSource, preferredFirst } from './contacts';

const sourcesOf = ({ contacts }: QuoteProduct) =>
  Object.entries(rowOf(contacts, 'contacts')) as [ContactKind, ContactSource<QuoteDraft>][];

/** Old registrations may lack a phone's area code. The insurer couldn't call such a number, so the customer enters another one. */
const canBeReached = (kind: ContactKind, { label }: Contact) =>
  (kind !== 'phone' && kind !== 'landline') || splitPhone(label).ddd !== '';

/** If a list can't be loaded, the customer can still type the contact. Then null takes its place. */
async function loadList(kind: ContactKind, { list, add }: ContactSource<QuoteDraft>, draft: QuoteDraft) {
  const found = await (add ? optional(list(draft)) : list(draft));
  return found ? preferredFirst(found.filter((contact) => canBeReached(kind, contact))) : null;
}

const loadLists = keyedBy(
  ({ id }: Quote) => id,
  ({ product, draft }) => Promise.all(sourcesOf(product).map(([kind, source]) => loadList(kind, source, draft))),
);

/** The lists of all types that the product needs, and the selected entries. At first, the preferred ones are selected. */
export function useContacts(quote: Quote) {
  const { draft, product } = quote;
  const query = useAnswer(loadLists, quote);
  const sources = sourcesOf(product);
  const kinds = (query.data ?? []).map((loaded, place) => {
    const [kind, source] = sources[place];
    const list = loaded ?? [];
    const added = (draft.addedContacts?.[kind] ?? []).filter(({ id }) => !list.some((listed) => listed.id === id));
    const all = [...list, ...added];
    return { kind, source, list: all, lacksList: !loaded, chosen: draft.contacts?.[kind] ?? all.at(0) };
  });
  return { query, kinds };
}
