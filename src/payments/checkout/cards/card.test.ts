import { expect, test } from 'vitest';
import { getCardAdministrator, listedRecordOf, stepFor, toCheckoutCard } from './card';

const record = {
  numeroSequencialPlasticoUsuario: 1,
  codigoEstadoPlastico: 'VALIDADO',
  numeroPlastico: '4****2244',
  nomeBandeiraPlastico: 'VISA',
  nomeAdministradorCartao: 'VISA',
};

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
  expect(toCheckoutCard({ ...record, numeroPlastico: 4000000000002244 })).toMatchObject({
    numeroPlasticoMascarado: '•••• •••• •••• 2244',
    cvvLength: 3,
  });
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
  const cardsHere = [
    ['4****4821', 'Ouro'],
    ['5****4821', 'Ouro'],
    ['5****4821', 'Viagem'],
  ];
  const listed = cardsHere.map(([numeroPlastico, nomePersonalizado]) => ({
    ...record,
    numeroSequencialPlasticoUsuario: 0,
    numeroPlastico,
    nomePersonalizado,
    valorLimiteDisponivel: 100,
  }));
  const cards = listed.map(toCheckoutCard);
  expect(cards.map(listedRecordOf)).toEqual(listed);
  // After a purchase, and in another order, they are still the same cards.
  const later = listed.map((card) => ({ ...card, valorLimiteDisponivel: 90 })).reverse();
  expect(later.map(toCheckoutCard).map(({ id }) => id)).toEqual(cards.map(({ id }) => id).reverse());

  const unnumbered = ['Prata', 'Compras'].map((nomePersonalizado) => ({
    ...listed[0],
    numeroPlastico: undefined,
    nomePersonalizado,
  }));
  expect(unnumbered.map(toCheckoutCard)).toMatchObject([{ lastDigits: '' }, { lastDigits: '' }]);
  expect(unnumbered.map(toCheckoutCard).map(listedRecordOf)).toEqual(unnumbered);
});
