/*
 * Offers the phone numbers and e-mail addresses of a policy as choices for requests to the
 * insurer. Each source reads the policy's registered contacts and turns them into entries, and can
 * add one that the customer types in. The chosen entries are kept in the draft, from which
 * contactSection shows them and writeContacts builds the request's fields.
 */
import { splitPhone } from '@/core/text';
import type { FigureSection } from '../../kit/Figures';
import type { Contact, ContactKind, ContactScreen, ContactSource } from '../../quote/contacts/contacts';
import type { QuoteDraft } from '../../quote/quote';
import type { PolicyKey } from '../operations';
import { dataVersionOf } from '../versions';
import { LISTS, listsIn } from './contact-data';
import { fetchRegistrationData, type ListType, type PolicyContact, TypeList } from './operations';

type Draft = QuoteDraft & PolicyKey;

/**
 * The label serves as the id because contacts that were typed in all have the number 0. Two
 * entries with the same label therefore count as the same contact.
 */
const entryOf = (type: ListType, item: PolicyContact): Contact => {
  const written = LISTS[type].write(item);
  return { ...written, id: written.label, item };
};

/** A policy's contact details, for requests to the insurer. New ones are only used for the current request. */
const source = (type: ListType, screen: ContactScreen, missing: string): ContactSource<Draft> => ({
  screen,
  missing,
  async list({ proposalId, product }) {
    const asked = { version: dataVersionOf(product), product, proposalId };
    // A failure is passed on to the caller, unlike in loadPolicyData, which can do without the
    // answer for some products.
    const { listas } = await fetchRegistrationData(asked);
    return listsIn(listas)
      .filter(({ tipo }) => tipo === type)
      .flatMap(({ contacts }) => contacts.map(({ contact }) => entryOf(type, contact)));
  },
  // Converts the values just as a real change would, but sends nothing to the insurer.
  add: async (values) => entryOf(type, { id: 0, ...LISTS[type].read(values) }),
});

export const policyContacts = (phones: ContactScreen, emails: ContactScreen) => ({
  phone: source(TypeList.listPhone, phones, 'Não foi possível obter telefone do usuário'),
  email: source(TypeList.listEmail, emails, 'Não foi possível obter email do usuário'),
});

/** The chosen contact details. Tapping one lets the customer change it. */
export const contactSection = ({ contacts }: QuoteDraft, change: (kind: ContactKind) => void): FigureSection => ({
  title: 'Contato',
  rows: [
    { label: 'Telefone', description: contacts?.phone?.label, onPress: () => change('phone') },
    { label: 'E-mail', description: contacts?.email?.label, onPress: () => change('email') },
  ],
});

/** Writes the contacts in the insurer's format. */
export function writeContacts({ contacts }: QuoteDraft) {
  // The area code and the number go in separate fields. A contact that hasn't been chosen is
  // passed on as undefined.
  const { ddd, phoneNumber } = splitPhone(contacts?.phone?.item.telefone);
  return { ddd, telefone: phoneNumber, email: contacts?.email?.item.email };
}
