import type { PhoneContact } from '@/core/shell';
import { StringUtil } from '@/core/text';
import { foldText } from '@/design-system/search/matchesText';
import type { CardSection } from '../lists/SectionCards';

/** "Ana Beatriz Moura". An address book may hold only a part of it, or a number alone. */
export function nameOf({ givenName, familyName, phoneNumbers, emailAddresses }: PhoneContact): string {
  const name = StringUtil.captilizeWithExceptions([givenName, familyName].filter(Boolean).join(' '));
  return name || phoneNumbers?.[0]?.number || emailAddresses?.[0]?.email || '';
}

/** By the first letter of the name. Names that begin with a sign or a number come last. */
export function sectionizeContacts(contacts: PhoneContact[]): CardSection<PhoneContact>[] {
  const sections = new Map<string, PhoneContact[]>();
  const byName = contacts
    .map((contact) => ({ contact, name: foldText(nameOf(contact)) }))
    .sort((a, b) => (a.name < b.name ? -1 : 1));
  for (const { contact, name } of byName) {
    const letter = /^[a-z]/.test(name) ? name.charAt(0).toUpperCase() : '#';
    if (!sections.has(letter)) sections.set(letter, []);
    sections.get(letter)?.push(contact);
  }
  return [...sections]
    .sort(([a], [b]) => Number(a === '#') - Number(b === '#'))
    .map(([title, data]) => ({ key: title, title, data }));
}

/** A number is found as it is written, and by its digits alone. */
export const textsOf = (contact: PhoneContact): string[] => [
  nameOf(contact),
  ...(contact.phoneNumbers ?? []).flatMap(({ number }) => [number, StringUtil.keepOnlyNumbers(number)]),
];
