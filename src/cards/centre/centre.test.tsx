/*
 * Drives the rendered card screens by presses, with the sandbox bank behind them. `logInWithCard`
 * hands out the bank's own records, and `openCards` shows a screen with its route parameters.
 * Tests change those records before opening a screen, so that it loads the wanted state, and
 * replace single answers through `gateway`. The last table checks `dueLabel` by itself.
 */
import { act, screen, waitFor } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { BUNDLES } from '@/core/bundles';
import { ACCESS_EXPIRED, KovError } from '@/core/errors';
import { EventBus } from '@/core/events';
import { KovLinking } from '@/core/files';
import { NavigationTypes } from '@/core/navigation';
import { open } from '@/core/open';
import { renewAnswers } from '@/core/query';
import { press, see, seeScreen } from '@/journeys/flow/testing';
import { answering, gateway, reversed, sandbox } from '@/journeys/testing';
import { requestCardData } from '../store/operations';
import { logInWithCard, openCards, prepareCards } from '../testing';
import { getContractFlow } from '../toll-tag/operations';
import { dueLabel } from './dueLabel';

prepareCards();

test('unexpected errors are shown, and a phone that the bank no longer knows loses its access', async () => {
  const { card } = await logInWithCard('marina');
  await openCards('CardCentralV2', { cardAccountNumber: card.id });
  await see('Dados do cartão');
  // Imitates what the browser sends for a rejected promise that nobody handled. The reason has to
  // be a KovError, because the frame ignores other errors.
  window.dispatchEvent(Object.assign(new Event('unhandledrejection'), { reason: new KovError('Ninguém esperava') }));
  await see(/Ninguém esperava/);

  const expired = vi.fn();
  const stop = EventBus.subscribe(ACCESS_EXPIRED, expired, expired);
  for (const error of ['Outra falha', 'Não foi possível verificar o dispositivo. Tente novamente mais tarde.']) {
    // Checked before each request, so the test fails if the first 500, with an unrelated text,
    // already ends the access.
    expect(expired).not.toHaveBeenCalled();
    gateway.at(getContractFlow, answering(500, { error }));
    // The request fails as well, but only what the interceptor does with the answer matters here.
    await getContractFlow().catch(() => {});
  }
  stop();
  expect(expired).toHaveBeenCalledOnce();
  await see(/verificar o dispositivo/);
});

// The message leads to the screen that is already open, so the new parameters must replace the
// card shown: first R$ 764,60, then R$ 452,50 of another card.
test.each(['CardCentralV2', 'Invoice'] as const)(
  'a message about another card shows that one, even if %s is open',
  async (target) => {
    const { customer, card } = await logInWithCard('marina');
    await openCards(target, { cardAccountNumber: card.id });
    await see('R$ 764,60');
    const params = { cardAccountNumber: customer.cards[1].id };
    await open({ type: NavigationTypes.SCREEN, target, targetBundle: BUNDLES.CARTAO, params });
    await see('R$ 452,50');
  },
);

test.each([
  ['CARTAO_ADICIONAL', 'Dê um cartão a quem você confia'],
  ['PULSEIRAS', 'Pague com um gesto, sem carteira e sem celular'],
])('%s: whoever has none yet is offered the first one', async (action, offer) => {
  await logInWithCard('rafael');
  await openCards('ChooseCard', { action });
  await press('Kovara Fácil');
  await see(offer);
});

test('an alert about a purchase with a virtual card leads to the card that it belongs to', async () => {
  const { card } = await logInWithCard('marina', 1);
  card.isBlocked = true;
  // The route has only the ending of the virtual card. The block is set on the card that owns it,
  // so the note proves that this one was selected.
  await openCards('CardTimeline', { finalCartao: card.extras[0].ending });
  await see('Enquanto estiver bloqueado, este cartão recusa novas compras.');
});

test('the spending on all cards is summed up, and the annuity explained', async () => {
  const { customer } = await logInWithCard('marina');
  // Replaced so that no browser opens and the address can be checked.
  const opened = vi.spyOn(KovLinking, 'openURL').mockResolvedValue();
  await openCards('CardCentralV2');
  await press(/^Resumo de gastos/);
  for (const { name, ending } of customer.cards) await press(`${name} final ${ending}`);
  // One amount for each card must be on the screen at the same time, so opening a card's spending
  // may not close the others.
  expect(await screen.findAllByLabelText(/^Fatura aberta Até agora R\$/)).toHaveLength(customer.cards.length);
  await press('Como funciona a anuidade');
  await press('Saber mais no site');
  await waitFor(() => expect(opened).toHaveBeenCalledWith('https://kovara.com.br/anuidade'));
});

test('the amount to pay next has its own due date, even if an earlier invoice has just been paid', async () => {
  const { card } = await logInWithCard('marina');
  const { bank } = sandbox;
  // Without the old purchases and payments, the invoices hold only the amounts charged below.
  Object.assign(card, { purchases: [], payments: [] });
  // Months count from 0, so this is 20 April. It falls on the invoice due on 10 May, which the
  // next line pays, and the second purchase belongs to the one due on 10 June.
  bank.charge({ card, amount: 5_000, description: 'Livraria' }).date = new Date(2026, 3, 20);
  bank.payInvoice({ card, due: new Date(2026, 4, 10) });
  bank.charge({ card, amount: 7_000, description: 'Padaria' });
  await openCards('CardCentralV2', { cardAccountNumber: card.id });
  await see('Vence em 10/06');
});

test('a card with overdue invoices says why none of its limit is available', async () => {
  const { card } = await logInWithCard('marina');
  const { bank } = sandbox;
  Object.assign(card, { purchases: [], payments: [] });
  // 20 February, and no payment is left on record, so the invoice for it is overdue.
  bank.charge({ card, amount: 5_000, description: 'Livraria' }).date = new Date(2026, 1, 20);
  await openCards('CardCentralV2', { cardAccountNumber: card.id });
  await see(/^O banco não aceita compras agora/);
});

test('the selected card stays the same if the bank sorts the cards differently later', async () => {
  const { card } = await logInWithCard('marina');
  card.isBlocked = true;
  await openCards('CardCentralV2');
  await see(/^Enquanto estiver bloqueado/);
  // The block marks the selected card. With the list reversed, a selection by position would move
  // to another card and the note would vanish.
  gateway.at(requestCardData, reversed);
  await act(() => renewAnswers());
  // Without a second request the check below would prove nothing, as the order would never have
  // changed.
  expect(gateway.sent(requestCardData)).toBe(2);
  screen.getByText(/^Enquanto estiver bloqueado/);
});

test("the card centre leads to the card's invoices by month, and to the instalments of the coming ones", async () => {
  await logInWithCard('marina');
  await openCards('CardCentralV2');
  await press('Histórico de faturas');
  await press(/^Próximos meses/);
  await see('Julho de 2026');
  await seeScreen('NextMonths');
});

test("the card centre leads to the card's rates, of which only the total cost is yearly", async () => {
  await logInWithCard('marina');
  await openCards('CardCentralV2');
  await press(/^Encargos do cartão/);
  await see('CET ANUAL');
  expect(await screen.findAllByText(/% ao ano$/)).toHaveLength(3);
});

// Today's date is passed in, so the clock doesn't matter. 1 April is 31 days after 1 March, a
// single day takes the singular, and a day in the past shows just its date.
test.each([
  ['2026-02-28', '28/02', false],
  ['2026-03-01', 'Vence hoje, 01/03', true],
  ['2026-03-02', 'Vence em 1 dia, 02/03', false],
  ['2026-04-01', 'Vence em 31 dias, 01/04', false],
])('on the first of March, shows when an invoice is due on %s', (due, label, isToday) => {
  expect(dueLabel(due, '2026-03-01')).toMatchObject({ label, isToday });
});
