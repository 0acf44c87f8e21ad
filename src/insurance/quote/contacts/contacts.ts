import type { ScreenFor } from '@/core/navigation';
import type { Values } from '@/design-system/form';
import type { AddressLookUp } from '@/journeys/address/AddressFields';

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
