/*
 * Runs the purchase screens against the sandbox bank, from the receipt to paying instalments
 * early, cancelling them and finding out whether a dispute is possible. Most tests start with
 * `openPurchase`, then replace single answers through `gateway.at` to imitate refusals, lost
 * answers or missing fields. Where a change succeeds, the invoices of the sandbox show whether the
 * money has moved. Two small tables test the pure functions from `parcels` directly.
 */
import { screen } from '@testing-library/react';
import { expect, test } from 'vitest';
import { press, pressLabel, see, seeScreen } from '@/journeys/flow/testing';
import { answering, gateway, lostAfter, rewritten, sandbox, without } from '@/journeys/testing';
import { invoicesOf, type Purchase } from '@/sandbox';
import { detailInvoice, requestBillTransactions } from '../invoices/model/operations';
import { giveCardPassword, logInWithCard, openCards, prepareCards } from '../testing';
import {
  type Parcel,
  quotaGetRequest,
  requestInstalmentCancellation,
  requestParcelAnticipation,
  requestParcelList,
} from './instalments/operations';
import { cashPriceOf, organizeParcels } from './instalments/parcels';
import { requestTransactionReceipt } from './operations';

prepareCards();

/** Opens a purchase of R$ 300.00 in three instalments on the open invoice. */
async function openPurchase(invoice: string, daysAgo = 0) {
  const { bank } = sandbox;
  // Changes the sandbox's own card in place. Without other purchases and payments, the invoices
  // hold just what the test charges.
  const card = Object.assign((await logInWithCard('marina')).card, { purchases: [], payments: [] });
  const purchase = bank.charge({ card, amount: 30_000, instalments: 3, description: 'Bicicletaria' });
  // Going back 30 days puts the first instalment on the invoice before the open one.
  purchase.date = new Date(+purchase.date - daysAgo * 86_400_000);
  // Months count from 0, so this pays the invoice due on 10 May 2026, and its instalment is billed
  // as "PAGA".
  if (daysAgo) bank.payInvoice({ card, due: new Date(2026, 4, 10) });
  await openCards(invoice, { cardAccountNumber: card.id });
  await press('Bicicletaria');
  // A function, since the invoices have to be worked out again after each change. Each entry joins
  // the invoice's state and the amount in cents, such as "ABERTA 10000".
  const billed = () =>
    invoicesOf(card, bank.clock.now()).flatMap(({ items, state }) =>
      items.filter((item) => item.purchase === purchase).map(({ amount }) => `${state} ${amount}`),
    );
  return billed;
}

// A known state wins over the date: "1" stays open although its day has passed. "ZETA" isn't in
// `QuotaEnum`, so the day decides.
test.each([
  ['0', '20.05.2026', 'paid'],
  ['1', '10.05.2026', 'other'],
  ['ZETA', '14.05.2026', 'paid'],
  ['ZETA', '15.05.2036', 'other'],
])('an instalment with the state %s, billed on %s, counts as %s', (codigoEstadoParcela, dataTransferenciaPrevisto, group) => {
  const parcel = { codigoEstadoParcela, dataTransferenciaPrevisto } as Parcel;
  // Expecting the other group to be empty proves that the instalment isn't counted twice.
  expect(organizeParcels([parcel])).toMatchObject({ paid: [], other: [], [group]: [parcel] });
});

test('paying early only moves the remaining instalments to the open invoice, and ends there', async () => {
  // Only the next screen needs to know when each instalment is due.
  gateway.at(quotaGetRequest, without('dataTransferenciaPrevisto'));
  const billed = await openPurchase('InvoiceDetail', 30);
  await see('1 de 3 pagas');
  // One instalment is already paid, so the purchase can't go back to a single payment.
  expect(screen.queryByText('Cancelar parcelamento')).toBeNull();
  await press('Antecipar parcelas');
  await see(/^3 de 3 - julho\/2026$/i);
  await press('Continuar');
  await see('Vence dia 10/06');
  await press('Antecipar 2 parcelas');
  await giveCardPassword();
  await see('Antecipação realizada');
  // The paid instalment stays where it was. The one for July joins the one for June, without being
  // merged into a single entry.
  expect(billed()).toEqual(['PAGA 10000', 'ABERTA 10000', 'ABERTA 10000']);
  await pressLabel('Fechar');
  await seeScreen('InvoiceDetail');
});

test("if the instalments can't be loaded, the customer goes back; a cancellation charges the purchase immediately", async () => {
  // Only the entry on the invoice may say how much the purchase costs without its instalments.
  const priced = (entries: object[]) => entries.map((entry) => ({ ...entry, valorCompraAVistaOriginal: 280 }));
  gateway.at(
    detailInvoice,
    rewritten((name, value) => (name === 'lancamentosTitular' ? priced(value as object[]) : value)),
  );
  const billed = await openPurchase('Invoice');
  // Refuses just the list for paying early. The plan on the receipt comes from `quotaGetRequest`,
  // so cancelling stays possible.
  gateway.at(requestParcelList, answering(422));
  await press('Antecipar parcelas');
  await see('Não foi possível obter o detalhamento das parcelas');
  await press('OK');
  await seeScreen('Receit');
  await press('Cancelar parcelamento');
  // The receipt says R$ 300,00, so this price can only come from the invoice's entry.
  await see(/^R\$\s280,00$/);
  await press('Cobrar de uma só vez');
  await giveCardPassword();
  await see('Parcelamento cancelado');
  // One entry with the full 30,000 cents has replaced the three of 10,000.
  expect(billed()).toEqual(['ABERTA 30000']);
});

test.each([
  ['Antecipar parcelas', 'Antecipar 3 parcelas', 'Antecipação realizada'],
  ['Cancelar parcelamento', 'Cobrar de uma só vez', 'Parcelamento cancelado'],
])('%s: if the answer gets lost, the instalments show whether it was done', async (option, action, done) => {
  // The test names come from the table, so the request to disturb is chosen by its button.
  const change = action === 'Cobrar de uma só vez' ? requestInstalmentCancellation : requestParcelAnticipation;
  await openPurchase('Invoice');
  // Both attempts take the same steps. Paying early has one more screen before the final button.
  const confirm = async () => {
    await press(option);
    if (option === 'Antecipar parcelas') await press('Continuar');
    await press(action);
  };
  // The first attempt fails before the bank does anything, so the instalments look as they did and
  // the outcome stays open.
  gateway.at(change, answering(504));
  await confirm();
  await giveCardPassword();
  await see(new RegExp(`^Ainda não sabemos se “${action}: Bicicletaria, R\\$.+” deu certo`));
  await press(/^ok$/i);
  await press('Bicicletaria');
  // This time the bank makes the change and its answer gets lost. The app has to read the success
  // from the instalments.
  gateway.at(change, lostAfter);
  await confirm();
  // After an attempt with an unclear end, the customer has to insist before the change is sent
  // again.
  await press(/mesmo assim$/);
  await giveCardPassword();
  await see(done);
});

// Each row pairs an option with the effect of the opposite one. Both leave no instalment on a
// future invoice, so checking for that alone would mistake one for the other.
test.each<[string, string, Partial<Purchase>]>([
  ['Antecipar parcelas', 'Antecipar 3 parcelas', { instalments: 1 }],
  ['Cancelar parcelamento', 'Cobrar de uma só vez', { anticipatedOn: new Date(2026, 4, 20) }],
])(
  "%s: if it never arrives, the other change isn't taken for it, which another phone has made",
  async (option, action, other) => {
    await openPurchase('Invoice');
    const [purchase] = sandbox.bank.customers.marina.cards[0].purchases;
    for (const change of [requestInstalmentCancellation, requestParcelAnticipation])
      gateway.at(change, (pass) => {
        // Happens when the request is sent, not earlier, because the options would no longer be
        // offered on a purchase already changed.
        Object.assign(purchase, other);
        return answering(504)(pass);
      });
    await press(option);
    if (option === 'Antecipar parcelas') await press('Continuar');
    await press(action);
    await giveCardPassword();
    // The instalments have changed, but not in the way the customer asked for, so the app mustn't
    // report success.
    await see(/^Ainda não sabemos se/);
  },
);

test('an invoice divided into instalments can be paid early without the later interest, but not turned back into one payment', async () => {
  const card = Object.assign((await logInWithCard('marina')).card, { purchases: [], payments: [] });
  // Three instalments for R$ 1.000,00 at 7.9% per month.
  sandbox.bank.levy({ card, amount: 116_202, repays: 100_000, instalments: 3, description: 'Parcelamento' });
  await openCards('Invoice', { cardAccountNumber: card.id });
  await press('Parcelamento');
  expect(screen.queryByText('Cancelar parcelamento')).toBeNull();
  await press('Antecipar parcelas');
  // Only a month's interest is left.
  await see(/^R\$\s1\.07\d,\d\d$/);
  await see(/^Você deixa de pagar R\$\s8\d,\d\d de juros\.$/);
  await press('Continuar');
  await press('Antecipar 3 parcelas');
  await giveCardPassword();
  await see('Antecipação realizada');
  const [{ total }] = invoicesOf(card, new Date());
  // Dividing the cents by 1,000 gives tens of reais, so 108 stands for about R$ 1.080: the R$
  // 1.162,02 less some R$ 83 of interest. The second value shows that the discount also frees the
  // card's limit.
  expect([Math.round(total / 1_000), card.limit - card.available]).toEqual([108, total]);
  const told = await sandbox.phone.KovRNNotificationManager.getMessages();
  expect(told).toContain('Desconto de juros por antecipação');
  // Guards against a notification whose text was put together with a missing value.
  expect(told).not.toContain('undefined');
});

test("a purchase can be disputed unless the bank says no, even if its receipt doesn't mention it", async () => {
  // A missing flag must not be read as "N".
  gateway.at(requestTransactionReceipt, without('indicadorContestarCompras'));
  await openPurchase('Invoice');
  await see('Contestar compra');
});

test('after 90 days, customers read that it is too late to dispute a purchase', async () => {
  const { card } = await logInWithCard('marina');
  // With twelve instalments, the purchase still appears on the current invoice three months later.
  const purchase = sandbox.bank.charge({ card, amount: 120_000, instalments: 12, description: 'Bicicletaria' });
  // Exactly 90 days is already too late, since `isContestable` asks for less than
  // `DISPUTABLE_DAYS`.
  purchase.date = new Date(+purchase.date - 90 * 86_400_000);
  await openCards('Invoice', { cardAccountNumber: card.id });
  await press('Bicicletaria');
  await see(/^O prazo para contestar compras deste dia acabou/);
  expect(screen.queryByText('Contestar compra')).toBeNull();
});

test('without a receipt or its plan, a purchase can still be paid early or disputed', async () => {
  gateway.at(requestTransactionReceipt, answering(422, { error: 'Comprovante não encontrado' }));
  // Without the plan, the app doesn't know whether cancelling is allowed and leaves it out. Paying
  // early is still offered, because its screen loads the instalments through `requestParcelList`.
  gateway.at(quotaGetRequest, answering(422, { error: 'Parcelamento não encontrado' }));
  await openPurchase('InvoiceDetail');
  await see(/Não foi possível consultar o comprovante/);
  await see('Contestar compra');
  await see('Antecipar parcelas');
  expect(screen.queryByText('Cancelar parcelamento')).toBeNull();
  await press('Antecipar parcelas');
  await press('Continuar');
  await see('Bicicletaria');
  await press('Antecipar 3 parcelas');
  await giveCardPassword();
  await see('Antecipação realizada');
});

test('the instalments of a purchase that was posted later are found by that day', async () => {
  // Sets the day of the purchase two days before the one on which it was posted. The sandbox knows
  // the instalments by the posting day and would refuse the other.
  gateway.at(
    requestBillTransactions,
    rewritten((name, value) => (name === 'dataDiaTransacao' ? Number(value) - 2 : value)),
  );
  await openPurchase('InvoiceDetail');
  await see('0 de 3 pagas');
});

// The two invoice screens load their entries through different requests, so both are tested.
test.each([
  ['Invoice', detailInvoice],
  ['InvoiceDetail', requestBillTransactions],
])("on %s, a purchase has its receipt although its entry doesn't say which card has paid", async (invoice, entries) => {
  gateway.at(entries, without('numeroCartaoCredito'));
  await openPurchase(invoice);
  // The entry lacks the number, so these last digits have to come from the card itself.
  await see(new RegExp(`final ${sandbox.bank.customers.marina.cards[0].ending}$`));
  await see('Contestar compra');
  expect(screen.queryByText(/consultar o comprovante/)).toBeNull();
});

// The rows follow the order of preference: the purchase's own price, even if it's 0, then that of
// the linked purchase, then the formatted receipt amount. If nothing is known, a dash appears.
test.each([
  [0, { valorCompra: 7 }, 9, 0],
  [undefined, { valorCompra: 7 }, 9, 7],
  [undefined, undefined, 1234.5, 'R$ 1.234,50'],
  [undefined, {}, undefined, '—'],
])('the full price for %s, %o and %s is %s', (valorCompraAVistaOriginal, linked, valorTransacao, price) => {
  expect(cashPriceOf({ valorCompraAVistaOriginal, valorTransacao }, linked)).toBe(price);
});
