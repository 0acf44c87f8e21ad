import { expect, test } from 'vitest';
import { getCardAdministrator, listedRecordOf, stepFor, toCheckoutCard } from './card';

const record = { numeroSequencialPlasticoUsuario: 1, codigoEstadoPlastico: 'VALIDADO' };

test.each([
  ['Mastercard Gold', 'MASTER'],
  ['elo master', 'MASTER'],
  ['Visa', 'VISA'],
  ['Outra', 'Outra'],
])('the card brand of %s is %s', (name, brand) => expect(getCardAdministrator(name)).toBe(brand));

test('a card is shown without its number, and Amex has five digits and a longer code', () => {
  const numeroPlastico = '370000000051006';
  const card = toCheckoutCard({
    ...record,
    numeroPlastico,
    nomeBandeiraPlastico: 'AMEX GOLD',
    nomePersonalizado: 'A',
    cardHolder: 'B',
  });
  expect(card).toMatchObject({ lastDigits: '51006', cvvLength: 4, nomeBandeiraPlastico: 'Amex Gold', nomePersonalizado: 'B' });
  expect(JSON.stringify(card)).not.toContain('37000');
  expect(toCheckoutCard({ ...record, numeroPlastico: 4000000000002244, nomeBandeiraPlastico: 'VISA' })).toMatchObject({
    numeroPlasticoMascarado: '•••• •••• •••• 2244',
    cvvLength: 3,
  });
  expect(toCheckoutCard(record).lastDigits).toBe('');
});

test.each([
  ['VIP', false, 'select'],
  ['DESAFIO_SOLICITADO', false, 'validate'],
  ['TOKENIZADO', false, 'ask for the code'],
  ['TOKENIZADO', true, 'revalidate'],
  ['ERROR', false, 'ask for the code'],
  ['DESCONHECIDO', true, 'refuse'],
  ['OUTRO', true, 'select'],
])('a card with the status %s and a stored code (%s): %s', (codigoEstadoPlastico, isHeld, step) =>
  expect(stepFor(toCheckoutCard({ ...record, codigoEstadoPlastico }), isHeld)).toBe(step),
);

test('a payment repeats the card as the bank has listed it, even if two have the same last digits', () => {
  const listed = ['4****4821', '5****4821', '5****4821'].map((numeroPlastico, place) => ({
    numeroPlastico,
    identificadorCartao: `card ${place}`,
    valorLimiteDisponivel: 100,
  }));
  const cards = listed.map(toCheckoutCard);
  expect(cards.map(listedRecordOf)).toEqual(listed);
  // After a purchase, and in another order, they are still the same cards.
  const later = listed.map((card) => ({ ...card, valorLimiteDisponivel: 90 })).reverse();
  expect(later.map(toCheckoutCard).map(({ id }) => id)).toEqual(cards.map(({ id }) => id).reverse());

  const unnumbered = ['Ouro', 'Viagem'].map((nomePersonalizado) => ({ nomePersonalizado }));
  expect(unnumbered.map(toCheckoutCard).map(listedRecordOf)).toEqual(unnumbered);
});

test('a card of this bank can be selected even if the bank only lists its number and brand, but not if it is invalid', () => {
  const listed = { numeroPlastico: '************4821', nomeBandeiraPlastico: 'VISA' };
  expect(stepFor(toCheckoutCard(listed), false)).toBe('select');
  expect(stepFor(toCheckoutCard({ ...listed, numeroSequencialPlasticoUsuario: '0' as never }), false)).toBe('select');
  expect(stepFor(toCheckoutCard({ ...listed, codigoEstadoPlastico: 'DESCONHECIDO' }), true)).toBe('refuse');
});
