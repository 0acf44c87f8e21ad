/*
 * Draws documents and reads them back with `readPdf`, so the checks concern the texts that a
 * reader of the PDF finds, not the calculated positions. The last test covers the conversion of
 * SVG drawings for phones instead.
 */
import { expect, test } from 'vitest';
import { reply } from '../bank/requests/letters';
import { drawBanner } from './banner';
import { drawPdf } from './draw';
import { forPhones } from './for-phones';
import { readPdf } from './read';

/**
 * Month 0 is January. The time is local, as in the footer, so the expected text holds in any time
 * zone.
 */
const issuedAt = new Date(2027, 0, 5, 9, 41, 7);

test('a long table shows all its rows, and every page has the column titles and a page number', async () => {
  const rows = Array.from({ length: 90 }, (_, index) => [`Linha ${index}`, `${index},00`]);
  const columns = [
    { title: 'Histórico', share: 3 },
    { title: 'Valor', align: 'right' as const },
  ];
  const pages = await readPdf(await drawPdf({ title: 'Extrato', issuedAt, blocks: [{ columns, rows }] }));
  // With at least three pages, one of them both continues the table and is continued.
  expect(pages.length).toBeGreaterThan(2);
  expect(pages.flat().filter((text) => /^Linha|,00$/.test(text))).toEqual(rows.flat());
  for (const [index, page] of pages.entries()) {
    expect(page).toEqual(expect.arrayContaining(['Histórico', `Página ${index + 1} de ${pages.length}`]));
  }
  expect(pages[0].join()).toContain('05/01/2027 às 09:41:07');
});

test("text typed by a customer can't break the file or run off the page", async () => {
  const endless = 'w'.repeat(300);
  const facts = [
    { label: 'Mensagem', value: 'Pão 🍞\t• −' },
    { label: 'Chave', value: endless },
  ];
  const [page] = await readPdf(await drawPdf({ title: 'Pix', issuedAt, blocks: [{ facts }] }));
  expect(page).toContain('Pão ? • -');
  const lines = page.filter((text) => text.startsWith('w'));
  expect(lines.length).toBeGreaterThan(4);
  // Joining without spaces proves that breaking a long word neither drops nor adds a letter.
  expect(lines.join('')).toBe(endless);
});

test('phones get the drawings in an answer as PNG', async () => {
  const banner = drawBanner({ title: 'Frete grátis', text: 'Até 100%', ground: '#FFF3DA', accent: '#FFB938' });
  // Text between two drawings shows that only the drawings are converted.
  const { text } = await forPhones(reply(200, JSON.stringify([banner, 'Comprar', banner])));
  const picture = expect.stringMatching(/^data:image\/png;base64,iVBOR[\w+/=]+$/);
  expect(JSON.parse(String(text))).toEqual([picture, 'Comprar', picture]);
});
