import type { Phone } from './operations';

/** The preferred phone number, or else the first one, followed by all others. Each text contains the area code and the number. */
export function phonesOf(phones: Phone[]) {
  const contact = phones.find(({ contatoPreferencial }) => contatoPreferencial) ?? phones[0];
  const write = ({ numeroDDD, numeroTelefone }: Phone) => `${numeroDDD}${numeroTelefone}`;
  return {
    telefoneContato: contact ? write(contact) : '',
    telefonesCliente: phones.filter(({ numeroTelefone }) => numeroTelefone !== contact.numeroTelefone).map(write),
  };
}
