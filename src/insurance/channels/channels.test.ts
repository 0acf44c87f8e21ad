/*
 * Checks how `parseContacts` picks icons and reports missing contact details.
 */
import { expect, test } from 'vitest';
import { parseContacts } from './channels';

test('only the contact named exactly "WhatsApp" has its icon, and an empty list is mentioned', () => {
  const contact = (titulo: string) => ({ titulo, icone: 'ui-chat', url: 'https://exemplo.com.br' });
  const textoModelo = JSON.stringify({ titulo: 'Contatos', contatos: [contact('WhatsApp'), contact('Whatsapp')] });
  // The second contact differs only in the case of one letter, so it keeps the icon that was sent.
  expect(parseContacts({ textoModelo }, 'Erro').items.map(({ icon }) => icon)).toEqual(['telephone-circle', 'ui-chat']);
  expect(() => parseContacts({ textoModelo: '' }, 'Erro ao buscar')).toThrow('Erro ao buscar');
});
