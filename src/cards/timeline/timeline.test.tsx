/*
 * Tests the timeline at two levels: the grouping alone, with handmade items, and the whole screen
 * against the sandbox bank. The screen tests replace the card's own records before opening it, so
 * that only the events they create are expected.
 */
import { screen } from '@testing-library/react';
import { expect, test } from 'vitest';
import { press, see, seeScreen } from '@/journeys/flow/testing';
import { gateway, sandbox, without } from '@/journeys/testing';
import { ship } from '@/sandbox';
import { destinationOf } from '../delivery/sandbox';
import { requestTimeline } from '../invoices/model/operations';
import { logInWithCard, openCards, prepareCards } from '../testing';
import { sectionsOf } from './sections';

prepareCards();

test('events that the app does not know are left out, and so are months without others', () => {
  const month = (mesString: string) => ({ tipo: 'HEADER', mesString });
  // April holds nothing but an unknown event, so its section ends up empty and must disappear
  // together with its heading.
  const items = [
    month('Maio'),
    { tipo: 'FINANCIAL', textoTituloTransacao: 'Café' },
    { tipo: 'RAFFLE' },
    month('Abril'),
    { tipo: 'RAFFLE' },
  ];
  expect(
    sectionsOf(items).map(({ title, data }) => [title, data.map(({ textoTituloTransacao }) => textoTituloTransacao)]),
  ).toEqual([['Maio', ['Café']]]);
});

test('a purchase shows its instalments, and one abroad its price there', async () => {
  const { card } = await logInWithCard('marina');
  card.purchases = [];
  // Amounts are in hundredths: 30_000 is R$ 300,00, and the 2_000 abroad is US$ 20,00.
  sandbox.bank.charge({ card, amount: 30_000, instalments: 3, description: 'Bicicletaria' });
  sandbox.bank.charge({ card, amount: 11_000, foreign: { currency: 840, amount: 2_000 }, description: 'Bookshop' });
  // The bank only has to send the price in reais for purchases abroad.
  gateway.at(requestTimeline, without('valorTransacaoReal'));
  await openCards('CardActivity', { cardAccountNumber: card.id });
  await see('em 3x');
  await see(/^R\$.300,00$/);
  await see(/^US\$.20,00$/);
  // The purchase abroad now lacks its price in reais, which must not be shown as zero.
  expect(screen.queryByText(/^R\$.0,00$/)).toBeNull();
});

test('purchases and payments are listed by month, whichever invoice they belong to, and a new card leads to its delivery', async () => {
  const { card } = await logInWithCard('marina');
  const { bank } = sandbox;
  Object.assign(card, { purchases: [], payments: [] });
  const purchase = bank.charge({ card, amount: 30_000, description: 'Bicicletaria' });
  // prepareCards sets the day to 20 May 2026 by default, so this purchase is 30 days old: in an
  // earlier month, but within the sandbox's 90 days.
  purchase.date = new Date(2026, 3, 20);
  bank.payInvoice({ card, due: new Date(2026, 4, 10) });
  ship(bank, { card, address: destinationOf(card.owner) });
  await openCards('CardActivity', { cardAccountNumber: card.id });
  await see('Abril de 2026');
  const shown = document.body.textContent;
  // Matches the text of the whole page, because the order matters: May with the payment and the
  // new card, then April with the purchase.
  expect(shown).toMatch(/Maio de 2026.*Pagamento da fatura.*− R\$.300,00.*emitido.*Abril de 2026.*Bicicletaria.*R\$.300,00/);
  await press(/^Cartão final \d{4} emitido$/);
  await seeScreen('TrackingCards');
  await see(new RegExp(`^${card.name} final ${card.ending}$`));
  await see('Pedido recebido');
});
