import type { PhoneContact } from '@/core/shell';
import { capitalizeWithExceptions, onlyDigits } from '@/core/text';
import { foldText } from '@/design-system/search/matchesText';
import type { CardSection } from '@/journeys/lists/SectionCards';

/** Some contacts have only a part of the name, or just a phone number. */
export function nameOf({ givenName, familyName, phoneNumbers, emailAddresses }: PhoneContact): string {
  const name = capitalizeWithExceptions([givenName, familyName].filter(Boolean).join(' '));
  return name || phoneNumbers?.[0]?.number || emailAddresses?.[0]?.email || '';
}

/** Grouped by first letter. Names that begin with a symbol or digit come last. */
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

/** Numbers can be found with and without punctuation. */
export const textsOf = (contact: PhoneContact): string[] => [
  nameOf(contact),
  ...(contact.phoneNumbers ?? []).flatMap(({ number }) => [number, onlyDigits(number)]),
];
