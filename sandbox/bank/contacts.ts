import { shift } from '@/core/date/shift';
import type { Clock } from './clock';
import type { Customer } from './customers';
import { RESTRICTED_DAYS } from './phone-release';

// The phone numbers and e-mail addresses on file. Whichever channel changes them, there is only this list.

/** The member of the customer that contains the main contact. */
export const MAIN_CONTACT = { telefone: 'phone', email: 'email' } as const;

export type ContactKind = keyof typeof MAIN_CONTACT;

interface Contact {
  numeroSequencial: number;
  textoContato: string;
  /** From then on, its codes prove who the customer is. Absent if the bank has known it for long. */
  provesFrom?: Date;
}

export interface Contacts {
  list: Contact[];
  /** The main one before the customer changed anything. It's still what was registered with it, such as a Pix key. */
  first?: string;
  /** Not yet confirmed with its code. */
  next?: string;
}

export const contactsOf = (customer: Customer, kind: ContactKind) =>
  customer.records(`contacts ${kind}`, (): Contacts => {
    const main = customer[MAIN_CONTACT[kind]];
    return { first: main, list: main ? [{ numeroSequencial: 1, textoContato: main }] : [] };
  });

export const contactTextsOf = (customer: Customer, kind: ContactKind) =>
  contactsOf(customer, kind).list.map(({ textoContato }) => textoContato);

/**
 * The phones whose codes prove who the customer is. A new one doesn't at first: whoever has found out the password could add their own, and
 * release a phone or replace the password with it.
 */
export const provingPhonesOf = (clock: Clock, customer: Customer) =>
  contactsOf(customer, 'telefone')
    .list.filter(({ provesFrom }) => !provesFrom || clock.now() >= provesFrom)
    .map(({ textoContato }) => textoContato);

export const provesFrom = (clock: Clock) => shift(clock.now(), RESTRICTED_DAYS, 'd');

/** Adds a contact, or changes `former`, which stays the main one if it was. The first contact is always the main one. */
export function keepContact(customer: Customer, kind: ContactKind, text: string, { former = text, isMain = false } = {}) {
  const { list } = contactsOf(customer, kind);
  const main = MAIN_CONTACT[kind];
  let contact = list.find(({ textoContato }) => textoContato === former);
  if (!contact) {
    contact = { numeroSequencial: Math.max(0, ...list.map((each) => each.numeroSequencial)) + 1, textoContato: text };
    list.push(contact);
  }
  if (isMain || list.length === 1 || customer[main] === contact.textoContato) customer[main] = text;
  contact.textoContato = text;
  return contact;
}

/** Keeps the numbers of what the company was given apart from those of what the bank knows. */
const FIRST_GIVEN = 900;

/**
 * The contact details that a partner company offers: those that the bank knows at this moment, and those that the customer has
 * only given to the company.
 */
export function knownTo<T extends object>(customer: Customer, company: string, known: T[]) {
  const given = customer.records(`given to ${company}`, (): T[] => []);
  return {
    all: [...known, ...given],
    add(write: (number: number) => T): T {
      const added = write(FIRST_GIVEN + given.length);
      given.push(added);
      return added;
    },
  };
}
