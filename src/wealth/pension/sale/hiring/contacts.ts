/*
 * Turns the customer's registered phones, e-mail addresses and street addresses into selectable
 * contacts and works out which one of each kind the sale uses. The registered lists and new
 * entries go through the same three builders, so both have the same labels and ids. What the
 * customer picks is kept in the draft and takes precedence over the registered defaults, while the
 * original item travels along for the hiring request.
 */
import { formatPhone, splitPhone } from '@/core/text';
import type { Contact, ContactKind, QuoteProduct } from '@/insurance';
import { PostalCode } from '@/journeys/address/postal-code';
import type { SaleDraft } from '../draft';
import type { Address, Phone } from '../operations';

/**
 * The id is the JSON text of the item, so equal details get equal ids as long as their properties
 * are in the same order. Both callers of ofPhone therefore put ddd before numero.
 */
const contact = (item: unknown, label: string, description?: string): Contact => ({
  id: JSON.stringify(item),
  label,
  description,
  item,
});

const ofPhone = (phone: Phone) => contact(phone, formatPhone(`${phone.ddd}${phone.numero}`));
const ofEmail = (email: string) => contact(email, email);
/**
 * Reduces the postal code to digits before the id is made, so the way it was punctuated doesn't
 * produce a different contact. The description shows it formatted again.
 */
const ofAddress = (address: Address) =>
  contact(
    { ...address, cep: PostalCode.digits(address.cep) },
    address.street,
    `${address.city}, ${PostalCode.write(address.cep)}`,
  );

/** Incomplete contact details can't be chosen. */
function registered({ personalData: { listaEndereco = [] }, registeredContacts = {} }: SaleDraft) {
  const { listaTelefonesBrasil = [], listaEmails = [] } = registeredContacts;
  return {
    phone: listaTelefonesBrasil.flatMap(({ ddd, numero }) => (ddd && numero ? [ofPhone({ ddd, numero })] : [])),
    email: listaEmails.flatMap(({ email }) => (email ? [ofEmail(email)] : [])),
    address: listaEndereco.filter(({ street }) => street).map(ofAddress),
  };
}

/** The customer's choice, or the first entry of each type. */
export function contactsOf(draft: SaleDraft): Partial<Record<ContactKind, Contact>> {
  const { phone, email, address } = registered(draft);
  // The spread must come last so that a choice replaces the default. A kind with no entries and no
  // choice stays undefined.
  return { phone: phone[0], email: email[0], address: address[0], ...draft.contacts };
}

const source = (kind: keyof ReturnType<typeof registered>) => ({
  screen: 'PensionContactList' as const,
  list: async (draft: SaleDraft) => registered(draft)[kind],
});

/** New contact details are only used for this contract, and don't change the customer's registration. */
export const contactSources: QuoteProduct<SaleDraft>['contacts'] = {
  phone: {
    ...source('phone'),
    async add({ phone }) {
      const { ddd, phoneNumber } = splitPhone(phone);
      return ofPhone({ ddd, numero: phoneNumber });
    },
  },
  email: { ...source('email'), add: async ({ email }) => ofEmail(email.trim()) },
  address: {
    ...source('address'),
    add: async ({ cep, nomeLogradouro, numero, complemento, bairro, cidade, uf }) =>
      ofAddress({
        cep,
        street: [nomeLogradouro, numero, complemento].filter(Boolean).join(', '),
        district: bairro,
        city: cidade,
        state: uf,
      }),
  },
};
