/*
 * Checks how texts are prepared for display: sentence case, figures that stay whole, and marks for
 * missing values. The first tests render real components and compare what is drawn with what a
 * screen reader gets. The tables after them call the functions directly.
 */
import { render, screen } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { Button } from '../components/press/Button';
import { Paragraph } from '../components/text/Paragraph';
import { mapFigures } from './figures';
import { keepFiguresWhole } from './keepFiguresWhole.ts';
import { sentenceCase } from './sentenceCase';

// Vitest moves both calls above the imports, so the components rendered below get the real modules
// even if a mock is registered for them.
vi.unmock('./sentenceCase');
vi.unmock('./keepFiguresWhole');

test("screen readers get a button's original text, while it's drawn in sentence case and without breaking its amount", () => {
  render(<Button label="PAGAR R$ 10,00" onPress={() => {}} />);
  expect(screen.getByRole('button', { name: 'PAGAR R$ 10,00' }).textContent).toBe('Pagar R$ 10,00');
  expect(screen.getByText('R$ 10,00').style.whiteSpace).toBe('nowrap');
});

test("a check digit isn't read as a subtraction, nor a hidden amount as asterisks", () => {
  const { container } = render(<Paragraph>Conta 45678-9: R$ ***</Paragraph>);
  // The web version splits the figure after its hyphen, into "Conta 45678-" and "9", and puts the
  // invisible character between them. The label below doesn't contain it.
  expect(container.textContent).toBe('Conta 45678-\u200b9: R$ ***');
  screen.getByRole('img', { name: 'Conta 45678-9: R$ oculto' });
});

test('nobody reads or hears "undefined" where the bank has sent no value', () => {
  // The two labels fail differently: the template writes "undefined", and `Number(undefined)`
  // writes "NaN".
  const days: number | undefined = undefined;
  render(<Button label={`Pagar em ${days} dias`} accessibilityLabel={`Pagar em ${Number(days)} dias`} onPress={() => {}} />);
  expect(screen.getByRole('button', { name: 'Pagar em — dias' }).textContent).toBe('Pagar em — dias');
  // The parts are joined before the search. Splitting by a captured group puts figures at odd
  // places, so a text that begins with one yields an empty first piece.
  expect(mapFigures(['R$ 1,00 em ', Number.NaN, ' dias'], (figure) => `[${figure}]`)).toEqual(['', '[R$ 1,00]', ' em — dias']);
});

test.each([
  ['AVANÇAR', 'Avançar'],
  ['É MEU CPF', 'É meu CPF'],
  ['OK, ENTENDI', 'OK, entendi'],
  ['FAZER OUTRO PIX', 'Fazer outro Pix'],
  ['LER QR CODE', 'Ler QR Code'],
  ['HABILITAR KOV CODE', 'Habilitar Kov Code'],
  ['PAGAR R$ 10,00', 'Pagar R$ 10,00'],
  ['IR PARA O INÍCIO', 'Ir para o início'],
  ['QUERO IR AGORA', 'Quero ir agora'],
  ['2ª VIA', '2ª via'],
  ['NÃO. VOLTAR', 'Não. Voltar'],
  ['Enviar para MARIA', 'Enviar para MARIA'],
])('the label %s is drawn as %s', (written, drawn) => {
  // 'HABILITAR KOV CODE' first becomes "habilitar Kov code", then the phrase restores "Kov Code",
  // and the start is capitalised last. In '2ª VIA' the digit comes first, so "via" stays small.
  expect(sentenceCase(written)).toBe(drawn);
});

test.each([
  ['Celular (61) 98812-3344', 'Celular [(61) 98812-3344]'],
  ['+55 (61) •••••-3344', '[+55 (61) •••••-3344]'],
  ['O número (61) *****7777.', 'O número [(61) *****7777].'],
  ['Text to (305) ***-0142.', 'Text to [(305) ***-0142].'],
  ['CPF •••.356.904-•• · Banco', 'CPF [•••.356.904-•• ·] Banco'],
  ['CNPJ 40.721.986/0001-03', 'CNPJ [40.721.986/0001-03]'],
  ['Saiu - R$ 1.200,00, em 26/12/2026.', 'Saiu [- R$ 1.200,00], em [26/12/2026].'],
  ['De 27/10/2026 · EUR 1.500,00', 'De [27/10/2026 ·] [EUR 1.500,00]'],
  ['Vence em 26 de dez. de 2026.', 'Vence em [26 de dez. de 2026].'],
  ['Due on Dec 26, 2026: £ 123.45', 'Due on [Dec 26, 2026]: [£ 123.45]'],
  [['Conta ', 12009, '-X'], '[Conta 12009-X]'],
  ['Agência 1234-5 • Conta 45678-9', '[Agência 1234-5 •] [Conta 45678-9]'],
  ['c1a7e5d2-40b8-4f63-8d19-6e2b7a90f354', 'c1a7e5d2-40b8-4f63-8d19-6e2b7a90f354'],
  ['Ligue 0800 404 0001', 'Ligue [0800 404 0001]'],
  ['83640000001-1.33120138000-2', '83640000001-1.33120138000-2'],
])('in %s no line ends inside %s', (text, marked) => {
  // The result is a string without figures and an array with them, and `flat` accepts both. The
  // bar code is found as one figure, but its 27 characters exceed the limit of 22, so it gets no
  // brackets.
  expect([mapFigures(text, (figure) => `[${figure}]`)].flat().join('')).toBe(marked);
});

test.each([
  ['Saldo de R$ 1.234,56', 'Saldo de R$_1.234,56'],
  ['1.234 pontos', '1.234 pontos'],
  ['CPF 123.456.789-09', 'CPF 123.|456.|789-|09'],
])('%s stays on one line of a phone, and an amount one number for its screen reader', (text, drawn) => {
  // Makes the invisible characters visible: "_" is the no-break space and "|" the word joiner. A
  // dot gets a joiner only if a hyphen or slash follows later in the figure, so "1.234" stays
  // untouched.
  const characters = [keepFiguresWhole(text)].flat().join('').replaceAll('\u00a0', '_').replaceAll('\u2060', '|');
  expect(characters).toBe(drawn);
});
