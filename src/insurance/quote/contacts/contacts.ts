import type { Values } from '@/design-system/form';
import type { AddressLookUp } from '@/journeys/address/AddressFields';

export type ContactKind = 'phone' | 'landline' | 'email' | 'address';

export interface Contact {
  id: string;
  label: string;
  description?: string;
  isPreferred?: boolean;
  /** The insurer's own record, which goes back to it. */
  item: any;
}

export interface ContactSource<Draft> {
  /** The route under which the product shows `ContactListScreen` for this kind. */
  screen: string;
  /** Sent when the customer goes to change it. */
  tag?: string;
  /** In the place of the kind's own: "Telefone celular". */
  name?: string;
  isOptional?: boolean;
  /** The alert for who goes on without one, in the place of the sheet. */
  missing?: string;
  list(draft: Draft): Promise<Contact[]>;
  /** Gets `phone`, `email` or the `AddressValues`. Absent: none can be added. */
  add?(values: Values, draft: Draft): Promise<Contact>;
  /** Replaces a phone or e-mail by what the customer has typed in its place. */
  edit?(contact: Contact, values: Values, draft: Draft): Promise<Contact>;
  /** Of an insurer that looks postal codes up by itself. */
  lookUp?: AddressLookUp;
  /** Tells the insurer of a choice at once. When it fails the former one stays. */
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
