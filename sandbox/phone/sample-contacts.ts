/*
 * Turns a short table of names, phone numbers and e-mail addresses into the contact objects that a
 * phone would hand over.
 */
import type { PhoneContact } from '@/core/shell';

/**
 * A missing name is written as undefined to keep its place in the tuple, while phones and e-mails
 * can be left off the end.
 */
type Row = [givenName: string | undefined, familyName: string | undefined, phones?: string[], emails?: string[]];

/** Formatted the way people would type them. Some of these contacts have a Pix key in the sandbox. */
const rows: Row[] = [
  ['Paulo', 'Menezes', ['+55 61 98812-3344', '(61) 3322-1100'], ['paulo@exemplo.com.br']],
  ['Joana', 'Brandão', ['61 99777-1020'], ['joana@exemplo.com.br', 'joana.brandao@antigo']],
  ['Tia Cida', undefined, ['98145-2210']],
  ['Mercado da Praça', undefined, ['(61) 3344-5500'], ['caixa@mercadodapraca.com.br']],
  ['Lia', 'Duarte Alves', ['(61) 99333-6669'], ['lia@exemplo.com.br']],
  ['Rui', 'Tavares', ['+351 912 345 678']],
  ['Maria Aparecida', 'dos Santos Cavalcanti de Albuquerque Figueiredo', ['061 99888 7766']],
  [undefined, 'Nogueira', ['(11) 98765-0001']],
  ['Ana', 'Beatriz Moura', ['(21) 99654-3210']],
  ['Ana', 'Paula Reis', ['(21) 99654-3211']],
  ['Álvaro', 'Pinto', ['(31) 98877-6655']],
  ['Portaria', undefined, ['*94']],
  ['Zé', 'do Gás', ['(61) 99321-4455']],
  ['24h Chaveiro', undefined, ['(61) 99111-2424']],
];

/**
 * The id is the row's place, so Paulo is '0' and Joana '1': a row put in between shifts the ids
 * after it.
 */
export const sampleContacts = rows.map(
  ([givenName, familyName, phones = [], emails = []], place): PhoneContact => ({
    id: String(place),
    givenName,
    familyName,
    phoneNumbers: phones.map((number) => ({ number })),
    emailAddresses: emails.map((email) => ({ email })),
  }),
);
