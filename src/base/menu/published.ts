// Sample texts for the menu, as the bank's editors would publish them.

const menu = [
  {
    texto: 'Confirmar endereço',
    destination: 'RegistrationAddresses',
    tituloModal: 'Você se mudou?',
    descricaoModal: 'Confira se seu endereço ainda é o mesmo.',
  },
  {
    texto: 'Confirmar telefones',
    destination: 'RegistrationPhones',
    tituloModal: 'Trocou de número?',
    descricaoModal: 'Confira por onde falamos com você.',
  },
];

/**
 * `action` is JSON inside JSON, because `published` turns the whole object into text once more. A
 * reader has to parse twice to reach `target`.
 */
const welcome = {
  id: '2031',
  title: 'O Kov nunca liga para pedir sua senha. Confira nossos telefones.',
  action: JSON.stringify({ type: 1, target: 'Phones' }),
};

/**
 * Each key holds a list with one record, whose `textoNoticia` is text and not an object. The three
 * phone texts use single quotes, which `JSON.parse` rejects, so they need a more lenient reader
 * than the other two.
 */
export const published = {
  'qel-welcome-banner': [{ textoNoticia: JSON.stringify(welcome) }],
  'qel-menu-cadastro': [{ textoNoticia: JSON.stringify([{ menu }]) }],
  'qel-telefones-customerServiceCenter': [{ textoNoticia: "{'subtitle': 'Todos os dias, 24 horas'}" }],
  'qel-telefones-inclusive': [{ textoNoticia: "{'subtitle': 'Para quem não ouve ou não fala'}" }],
  'qel-telefones-ombudsman': [{ textoNoticia: "{'subtitle': 'Dias úteis, das 8h às 20h'}" }],
};
