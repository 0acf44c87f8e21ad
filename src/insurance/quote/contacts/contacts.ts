import { KovError } from '@/core/errors';
import type { ScreenFor } from '@/core/navigation';
import { keyedBy, optional, useAnswer } from '@/core/query';
import { splitPhone } from '@/core/text';
import type { Values } from '@/design-system/form';
import type { AddressLookUp } from '@/journeys/address/AddressFields';
import { mustHave, type Quote, type QuoteDraft, type QuoteProduct } from '../quote';

export type ContactKind = 'phone' | 'landline' | 'email' | 'address';

export interface Contact {
  id: string;
  label: string;
  description?: string;
  isPreferred?: boolean;
  /** The insurer's original data, needed for sending it back. */
  item: any;
}

/** The list from which the customer chooses a contact. */
export type ContactScreen = ScreenFor<{ flow: string; kind: ContactKind }>;

export interface ContactSource<Draft> {
  /** The route with which the product opens `ContactListScreen` for this type. */
  screen: ContactScreen;
  /** An analytics token, sent when the customer opens the list. */
  tag?: string;
  /** Replaces the type's usual name, for example "Telefone celular". */
  name?: string;
  isOptional?: boolean;
  /** The text of an alert if none is chosen. Without it, a sheet is shown. */
  missing?: string;
  list(draft: Draft): Promise<Contact[]>;
  /** Gets `phone`, `email` or `AddressValues`. Without it, none can be added. */
  add?(values: Values, draft: Draft): Promise<Contact>;
  /** Replaces a phone or e-mail with the one that the customer has typed. */
  edit?(contact: Contact, values: Values, draft: Draft): Promise<Contact>;
  /** For insurers with their own search for postcodes. */
  lookUp?: AddressLookUp;
  /** Sends a choice to the insurer right away. If that fails, the earlier choice stays. */
  take?(contact: Contact, draft: Draft): Promise<Partial<Draft> | undefined>;
}

export const CONTACT_WORDS = {
  phone: { name: 'Telefone', icon: 'ui-phone', add: 'Adicionar telefone', edit: 'Alterar telefone' },
  landline: { name: 'Telefone fixo', icon: 'ui-phone', add: 'Adicionar telefone fixo', edit: 'Alterar telefone fixo' },
  email: { name: 'E-mail', icon: 'ui-mail', add: 'Adicionar e-mail', edit: 'Alterar e-mail' },
  address: { name: 'Endereço', icon: 'ui-location', add: 'Adicionar endereço', edit: 'Alterar endereço' },
};

export const preferredFirst = (contacts: Contact[]) =>
  [...contacts].sort((one, other) => Number(other.isPreferred ?? 0) - Number(one.isPreferred ?? 0));

const sourcesOf = ({ contacts }: QuoteProduct) =>
  Object.entries(mustHave(contacts, 'contacts')) as [ContactKind, ContactSource<QuoteDraft>][];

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

interface Saving<A> {
  save(): Promise<Partial<A>>;
  /** The customer's addresses. */
  list(): Promise<A[]>;
  numberOf(address: Partial<A>): number | undefined;
  /** What customers read if the new address doesn't get a number. */
  unnumbered?: string;
}

const CHOOSE_ANOTHER = 'Não foi possível guardar este endereço. Escolha outro.';

/**
 * Proposals name an address by its number. If the insurer's answer doesn't tell that of a new one, or gets lost, its list does: nobody else
 * adds anything there meanwhile.
 */
export async function saveNumbered<A extends object>(
  typed: Partial<A>,
  { save, list, numberOf, unnumbered = CHOOSE_ANOTHER }: Saving<A>,
): Promise<A> {
  const before = await optional(list());
  const known = before?.find((each) => JSON.stringify({ ...each, ...typed }) === JSON.stringify(each));
  if (known) return known;
  let failure: unknown = new KovError(unnumbered);
  try {
    const saved = { ...typed, ...(await save()) };
    if (numberOf(saved)) return saved as A;
  } catch (error) {
    failure = error;
  }
  const numbers = before?.map(numberOf);
  const added = numbers && (await optional(list()))?.find((each) => !numbers.includes(numberOf(each)));
  if (!added) throw failure;
  return added;
}
