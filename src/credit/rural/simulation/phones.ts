import type { Phone } from './operations';

/** The one that the customer prefers, else the first, and all others. Each is its area code and its number in one text. */
export function phonesOf(phones: Phone[]) {
  const contact = phones.find(({ contatoPreferencial }) => contatoPreferencial) ?? phones[0];
  const write = ({ numeroDDD, numeroTelefone }: Phone) => `${numeroDDD}${numeroTelefone}`;
  return {
    telefoneContato: contact ? write(contact) : '',
    telefonesCliente: phones.filter(({ numeroTelefone }) => numeroTelefone !== contact.numeroTelefone).map(write),
  };
}
