/*
 * Plays whole disputes against the sandbox bank, from choosing a purchase to the result, and
 * checks both the screens and the state of the bank. Tests bend single operations through the
 * gateway to lose replies, drop fields or change codes, and move the bank's clock to see how a
 * dispute ends. The last tests skip the screens and check the request bodies and the refund
 * itself. Amounts are in cents, and the clock advances in days.
 */
import { screen } from '@testing-library/react';
import { expect, test } from 'vitest';
import { KovNavigation } from '@/core/navigation';
import { press, see, type } from '@/journeys/flow/testing';
import { answering, gateway, rewritten, sandbox, without } from '@/journeys/testing';
import { invoicesOf, issueCard, replacePlastic } from '@/sandbox';
import { readTransaction } from '../invoices/model';
import { transactionOf } from '../invoices/model/records/sandbox';
import { prepareTransactionReceiptRequest, writeMoment } from '../purchases/receipt';
import { requestCardUnblock } from '../store/operations';
import { giveCardPassword, logInWithCard, openCards, prepareCards } from '../testing';
import { isIn } from '../wallets/device';
import { getListOfDevices } from '../wallets/operations';
import { contestation, duplicateAnswer, requestOf } from './draft';
import {
  fetchContestablePurchases,
  fetchContestedTransactions,
  requestContestation,
  requestContestationReasons,
  requestCvvValidation,
} from './operations';
import { giveBack } from './sandbox';

prepareCards();

/**
 * Most fraud and dispute tests start here. It returns the card along with its available amount and
 * paid invoices from before the dispute, so that tests can compare them afterwards.
 */
async function choosePurchase() {
  const { card } = await logInWithCard('marina');
  await openCards('ContestationCardSelection');
  await press('Farmácia Boa Hora');
  // A function rather than a value, because it has to be read again after the dispute. The before
  // in the result is its first reading.
  const paid = () => invoicesOf(card, new Date()).map((invoice) => invoice.paid);
  return { card, available: card.available, paid, before: paid() };
}

test("reporting fraud asks for the card's code, doesn't store it, and is only sent once even if the response is lost", async () => {
  const { card, available, paid, before } = await choosePurchase();
  // Fixes the code, so that 111 is certainly wrong and 739 right.
  card.code = '739';
  // The request reaches the bank first, and only its reply is replaced by a 504. The dispute
  // therefore exists although the app hears of a failure, and it must be found by looking it up.
  gateway.at(requestContestation, (pass) => pass().then(() => answering(504)(pass)));
  await press('Não reconheço esta compra.');
  await see('Antes de contestar');
  await press('Continuar');
  await press('Acho que foi clonado');
  await press('Continuar');
  await press('Está comigo');
  await type('Código de segurança', '111');
  await press('Continuar');
  // The code page is still open after the refusal, so the right code can be typed without choosing
  // the answer again.
  await see(/Código incorreto/);
  await type('Código de segurança', '739');
  await press('Continuar');
  await see('Pode ter sido clonado');
  // The places where a step could leave the code behind: the params of all open routes and the
  // drafts of the flow.
  const kept = JSON.stringify([
    KovNavigation.navigation?.getState().routes.map(({ params }) => params),
    contestation.drafts.getState(),
  ]);
  // The quotes keep the pattern from matching 739 inside a longer number. The full card number
  // mustn't be there either.
  expect(kept).not.toMatch(new RegExp(`"739"|${card.number}`));

  await press(/^Contestar R\$/);
  await see('Contestação registrada');
  // One request in spite of the lost reply, a blocked card, and the disputed 184.50 available
  // again at once.
  expect([gateway.sent(requestContestation), card.isBlocked, card.available]).toEqual([1, true, available + 18_450]);
  // Otherwise the thief's phone would also pay with the next card.
  const devices = await getListOfDevices({ numeroPlastico: card.number });
  // Deleted devices may still be listed, so they are left out before the list is compared with an
  // empty one.
  expect(devices.filter((device) => !isIn(device, 'DELETED'))).toEqual([]);
  // The refund isn't a payment, and the card stays blocked until it's replaced.
  expect(paid()).toEqual(before);
  // Unblocking is tried directly at the bank, which has to refuse it itself, whatever the app
  // would offer.
  const key = { numeroContaCartao: card.id, numeroPlastico: card.number };
  await expect(requestCardUnblock(key)).rejects.toThrow('Outra pessoa pode ter os dados deste cartão');

  // Nobody pays for the replacement that a fraud has made necessary.
  await press('Solicitar segunda via');
  // The page that follows is about the same card, which the ending below confirms.
  await see('Grátis');
  await see(new RegExp(`final ${card.ending}`));
});

test("a purchase can be disputed even if the earlier disputes can't be loaded", async () => {
  await logInWithCard('marina');
  // Only the list of earlier disputes fails. The button for a new one is in the footer of that
  // page and doesn't depend on the list.
  gateway.at(fetchContestedTransactions, answering(503));
  await openCards('CardCentralV2');
  await press('Contestar compras');
  await press('Contestar uma compra');
  await see('Farmácia Boa Hora');
});

test("whoever can't dispute a purchase in the app learns that, and whom to ask", async () => {
  // The reply arrives, but without its list of reasons. The screen treats that like an empty list.
  gateway.at(requestContestationReasons, without('listaMotivos'));
  await choosePurchase();
  await see('Esta compra não pode ser contestada pelo aplicativo');
  await press('Falar com o atendimento');
  await see('Conversar no WhatsApp');
});

test("a fraud can be reported if the card's code can't be checked and the bank doesn't ask about a copy", async () => {
  // Without these answers the step about a copied card is left out, so the question where the card
  // is follows directly after the message.
  gateway.at(requestContestationReasons, without('listaParticularidades'));
  // An error is no verdict on the code. It mustn't hold the customer up as a wrong code would.
  gateway.at(requestCvvValidation, answering(422));
  await choosePurchase();
  await press('Não reconheço esta compra.');
  await see('Antes de contestar');
  await press('Continuar');
  await press('Está comigo');
  await type('Código de segurança', '111');
  await press('Continuar');
  await press(/^Contestar R\$/);
  await see('Contestação registrada');
});

test('a fraud can be reported if the bank has other codes for whether the card was copied', async () => {
  // Each such code is raised by 500, so 21 arrives as 521 and duplicateAnswer recognises nothing.
  // The switch gives way to the bank's own texts, and pressing one of them moves on without a
  // further button.
  const isCode = (name: string) => name === 'codigoParticularidadeMotivoOcorrencia';
  gateway.at(
    requestContestationReasons,
    rewritten((name, value) => (isCode(name) ? 500 + Number(value) : value)),
  );
  await choosePurchase();
  await press('Não reconheço esta compra.');
  await press('Continuar');
  await press('Pode ter sido clonado');
  await press('Perdi ou foi roubado');
  await see(/^Contestar R\$/);
});

test("if the bank doesn't block the card of a fraud, the customer is told so and can do it", async () => {
  const { card } = await choosePurchase();
  // The bank handles the dispute first, and the block is undone before the reply is passed on. By
  // the time the summary reads the card, it looks as if the bank had never blocked it.
  gateway.at(requestContestation, async (pass) => {
    const reply = await pass();
    Object.assign(card, { isBlocked: false, isCompromised: false });
    return reply;
  });
  await press('Não reconheço esta compra.');
  await press('Continuar');
  await press('Acho que foi clonado');
  await press('Continuar');
  await press('Perdi ou foi roubado');
  await press(/^Contestar R\$/);
  // The summary must go by the card's real state and not assume the block. Pressing the button
  // then changes both the row and the card at the bank.
  await see('Ainda não bloqueado');
  await press('Bloquear cartão');
  await see('Bloqueado');
  expect(card.isBlocked).toBe(true);
});

test("after a fraud with a virtual card, the result is about that card, not about the account's first one", async () => {
  await logInWithCard('marina');
  // The second card of the customer, whose first extra is a virtual card with a number of its own.
  const [, travel] = sandbox.bank.customers.marina.cards;
  const [virtual] = travel.extras;
  // The charge belongs to the account of the travel card, but it is marked as paid with the
  // virtual one. Account and card number thus point to different cards.
  sandbox.bank.charge({ card: travel, amount: 4_000, description: 'Loja Falsa' }).plastic = virtual;
  await openCards('ContestationCardSelection', { cardAccountNumber: travel.id });
  await press('Loja Falsa');
  await press('Não reconheço esta compra.');
  await press('Continuar');
  // For this card the flow asks neither about a copy nor where the card is, so the confirmation
  // follows the message.
  await press(/^Contestar R\$/);
  await see(`Reservas final ${virtual.ending}`);
  await see('Bloqueado');
  // Only the card that paid is blocked, and the main card of the account stays usable.
  expect([virtual.isBlocked, travel.isBlocked]).toEqual([true, false]);
});

test('after a fraud, a digital card gets another number immediately', async () => {
  const { card } = await logInWithCard('marina');
  // Nobody can lose a digital card, so the flow doesn't ask where it is. The two Continuar below
  // belong to the message and to the switch about a copy.
  Object.assign(card, { isDigital: true });
  const { number } = card;
  await openCards('ContestationCardSelection');
  await press('Farmácia Boa Hora');
  await press('Não reconheço esta compra.');
  await press('Continuar');
  await press('Continuar');
  await press(/^Contestar R\$/);
  // Offered although no answer about the card's whereabouts exists, because the summary also helps
  // with digital cards.
  await press('Solicitar segunda via');
  await press('Gerar novo número');
  await giveCardPassword();
  await see('Seu cartão digital tem um novo número');
  // The block ends with the new number. Comparing with the old number shows that the card has
  // really changed and wasn't just unblocked.
  expect([card.isBlocked, card.number === number]).toEqual([false, false]);
});

test('a fraud with a card that has been replaced since leaves the new one alone', async () => {
  const { card } = await logInWithCard('marina');
  // Kept before the replacement, because the same card object has another ending afterwards.
  const { ending } = card;
  replacePlastic(sandbox.bank, { card, address: 'Rua 12 Norte' });
  sandbox.bank.clock.advance(5);
  // Takes the new card out of its waiting state, so it is an ordinary card in use when the dispute
  // starts.
  card.awaitsRelease = false;
  await openCards('ContestationCardSelection');
  await press('Farmácia Boa Hora');
  await press('Não reconheço esta compra.');
  await press('Continuar');
  await press('Continuar');
  await see(`Onde está o cartão final ${ending}?`);
  await press('Perdi ou foi roubado');
  await press(/^Contestar R\$/);
  // The purchase still carries the old number. It matches neither a card of the customer nor an
  // additional one, which is how the summary concludes that the card was replaced.
  await see(`Final ${ending}, já substituído`);
  // Another card would replace the new one, which has nothing to do with the fraud.
  expect(screen.queryByText('Solicitar segunda via')).toBeNull();
  expect([card.isBlocked, card.ending === ending]).toEqual([false, false]);
});

test("a fraud with an additional card doesn't call it replaced if the purchase isn't posted yet", async () => {
  const { card } = await logInWithCard('marina');
  // The additional card of the account, which has paid at the cinema.
  const [additional] = card.extras;
  // Only posted purchases say who has the card.
  gateway.at(fetchContestablePurchases, without('numeroSequencialTitularidadePortador'));
  await openCards('ContestationCardSelection');
  await press('Cinema Boa Vista');
  await press('Não reconheço esta compra.');
  await press('Continuar');
  await press('Continuar');
  await press('Perdi ou foi roubado');
  await press(/^Contestar R\$/);
  // Without the holder's number the summary has to find the card among the additional ones by its
  // last four digits. If it didn't, it would take the card for one that was replaced.
  await see(new RegExp(`final ${additional.ending}$`));
  await see('Bloqueado');
  await see('Ver cartões adicionais');
});

test("a dispute about a broken agreement has its own form, doesn't block the card, and ends with a message", async () => {
  const { card } = await choosePurchase();
  // This reason leads to DisputeForm instead of the questions about the card.
  await press('O vendedor descumpriu o acordo.');
  await press('Não recebi o que comprei');
  await press('Não consegui falar');
  await type(/^O que foi combinado/, 'Entrega em dois dias');
  await press('Continuar');
  await press(/^Contestar R\$/);
  await see('Contestação registrada');
  // Exactly one purchase is marked as disputed, and the card can still be used because nobody else
  // has its data.
  expect([card.isBlocked, card.purchases.filter(({ contestation }) => contestation).length]).toEqual([false, 1]);
  // The decision comes some days after the request. Eight days are enough for it, and the customer
  // learns of it through a message on the phone.
  sandbox.bank.clock.advance(8);
  expect(await sandbox.phone.KovRNNotificationManager.getMessages()).toContain('Sua contestação foi aceita');
});

test('a purchase that was only charged once is charged again a week after the dispute', async () => {
  const { card, available } = await choosePurchase();
  await press('A compra foi cobrada duas vezes.');
  await press('Continuar');
  await press(/^Contestar R\$/);
  await see('Contestação registrada');
  // The amount is given back at first, before the bank has decided. The card isn't blocked, as
  // this isn't a fraud.
  expect([card.available, card.isBlocked]).toEqual([available + 18_450, false]);
  // After a week the bank finds no second charge. It refuses the dispute and takes the 184.50 back
  // as a new purchase with its own description.
  sandbox.bank.clock.advance(7);
  const [contested] = await fetchContestedTransactions({ numeroContaCartao: card.id });
  const again = card.purchases.filter(({ description }) => description === 'Contestação recusada: Farmácia Boa Hora');
  expect([contested.textoSituacao, again.map(({ amount }) => amount)]).toEqual(['Recusada', [18_450]]);
});

test('of two equal charges, only one is given back', async () => {
  const { card } = await logInWithCard('marina');
  const account = { numeroContaCartao: Number(card.id) };
  // Built by hand, since this test sends the requests without the screens. The text is empty
  // because only the codes matter here.
  const reason = { codigoParticularidadeMotivoOcorrencia: 2, textoDescricaoParticularidadeMotivo: '', grupoContestacao: 2 };
  const buy = () => sandbox.bank.charge({ card, amount: 3_000, description: 'Padaria' });
  // Both charges are made before the loop starts, so the first dispute already finds its twin.
  // Charging inside the loop would leave the first purchase without one when it is disputed.
  for (const purchase of [buy(), buy()]) {
    const record = transactionOf(card, { purchase, number: 1, amount: 3_000 });
    await requestContestation(requestOf({ transaction: readTransaction(record, account), reason }));
  }
  sandbox.bank.clock.advance(7);
  const contested = await fetchContestedTransactions({ numeroContaCartao: card.id });
  // Disputing both mustn't refund both: one charge was justified, so one dispute is refused and
  // the other accepted.
  expect(contested.map(({ textoSituacao }) => textoSituacao)).toEqual(['Recusada', 'Aceita']);
});

test('the request bodies contain the padded day, the time as a number, and only the answers for the last reason', async () => {
  const { card } = await logInWithCard('marina');
  // Months count from 0, so this is 9 December 2025 at 00:05:07. Day, hour, minute and second all
  // need padding.
  const purchase = { ...card.purchases[0], date: new Date(2025, 11, 9, 0, 5, 7) };
  const record = { ...transactionOf(card, { purchase, number: 1, amount: 1 }), codigoTipoTransacao: 1 };
  const transaction = readTransaction(record, { numeroContaCartao: Number(card.id) });
  // The receipt request writes the day without separators and sends 2 as the type, although the
  // record says 1. The dispute further down keeps the 1.
  expect(prepareTransactionReceiptRequest(transaction)).toMatchObject({ dataTransacao: '09122025', codigoTipoTransacao: 2 });
  // A time that arrives as the number 507 has to be padded to 000507 before it is split, or it
  // wouldn't read as five past midnight.
  expect(writeMoment(readTransaction({ ...record, horaTransacao: 507 as never }, transaction))).toBe('09/12/2025 às 00:05');

  const said = (code: number) => ({ codigoParticularidadeMotivoOcorrencia: code, textoDescricaoParticularidadeMotivo: '' });
  // Only the answer for a copied card is offered, so the switch has a match for true and none for
  // false.
  const offer = { listaMotivos: [], listaParticularidades: [said(21)] };
  // The texts are left over from another reason that the customer had chosen before. They mustn't
  // be sent with a fraud, which is why the request below has an empty list.
  const fraud = { transaction, offer, reason: { ...said(1), grupoContestacao: 1 }, duplicate: said(21), texts: ['a'] };
  expect([duplicateAnswer(fraud, true), duplicateAnswer(fraud, false)]).toEqual([said(21), undefined]);
  // Two answers are counted: the reason 1 and the copied card's 21.
  expect(requestOf(fraud)).toMatchObject({
    numeroHoraTransacao: 507,
    codigoTipoTransacao: 1,
    numeroPlasticoPortador: card.number,
    quantidadeParticularidade: 2,
    textoDescumprimentoComercialOcorrencia: [],
  });
  // No answer about a copy this time, so only the reason is counted, while all three texts are
  // sent.
  const other = { transaction, offer, reason: { ...said(4), grupoContestacao: 2 }, texts: ['a', 'b', 'c'] };
  expect(requestOf(other)).toMatchObject({ quantidadeParticularidade: 1, quantidadeDescumprimentoComercial: 3 });
});

test('without an account, the refund of a purchase that has been paid stays on the card', async () => {
  const { card } = await logInWithCard('rafael');
  // Read before the payment, so total is what the customer has actually paid.
  const [{ due, total }] = invoicesOf(card, new Date());
  sandbox.bank.payInvoice({ card, due });
  await openCards('ContestationCardSelection');
  await press('Livraria Entrelinhas');
  await press('A compra foi cobrada duas vezes.');
  await press('Continuar');
  await press(/^Contestar R\$/);
  await see('Contestação registrada');
  // Paying brings the available amount back to the limit, and the refund then goes on top of it. A
  // customer without an account has nowhere else to receive the money.
  expect(card.available).toBe(card.limit + total);
});

test('the refund of a purchase that has been paid takes back the points that its invoice has brought', () => {
  const { marina } = sandbox.bank.customers;
  const card = issueCard({ owner: marina, name: 'Teste', limit: 500_000 });
  const purchase = sandbox.bank.charge({ card, amount: 100_000, description: 'Bicicleta' });
  // The starting value is read before the invoice is paid, because the points come with the
  // payment and not with the purchase.
  const { points } = marina;
  sandbox.bank.payInvoice({ card, due: invoicesOf(card, new Date())[0].due });
  // 100,000 cents bring 200 points, which is one for every 500 cents.
  expect(marina.points).toBe(points + 200);
  giveBack(card, purchase, sandbox.bank);
  expect(marina.points).toBe(points);

  // Whoever has spent them meanwhile gets none for the next purchase.
  const buy = () => {
    const bought = sandbox.bank.charge({ card, amount: 100_000, description: 'Bicicleta' });
    sandbox.bank.payInvoice({ card, due: invoicesOf(card, new Date())[0].due });
    return bought;
  };
  const another = buy();
  // Stands for points that were spent before the refund. The 200 can't be taken back now and have
  // to be remembered.
  marina.points = 0;
  giveBack(card, another, sandbox.bank);
  // These 200 points settle what is still owed, so the balance stays at 0. The purchase after that
  // earns its 200 in full.
  buy();
  expect(marina.points).toBe(0);
  buy();
  expect(marina.points).toBe(200);
});

// The name of a case also steers the test: the conditions below compare how with these words, so
// changing one changes what is tested.
test.each(['is still unpaid', 'was paid too late', 'was divided into instalments', 'was divided, but never paid'])(
  'disputed purchases cost no interest, also if the invoice %s',
  (how) => {
    const { bank } = sandbox;
    const [account] = bank.customers.marina.accounts;
    const card = issueCard({ owner: bank.customers.marina, name: 'Teste', limit: 500_000 });
    // Two purchases of 600 and 400 reais, so that giving back the second has to cope with what the
    // first has already corrected.
    const disputed = [60_000, 40_000].map((amount) => bank.charge({ card, amount, description: `Loja ${amount}` }));
    // Invoices that are closed and not fully paid. It is a function because the answer changes
    // with the clock and with each payment.
    const owed = () =>
      invoicesOf(card, bank.clock.now()).filter(({ closes, total, paid }) => closes <= bank.clock.now() && total > paid);
    bank.clock.advance(75);
    // More is owed than the 100,000 that were spent, which proves that interest has been charged.
    // Without it the test would pass for nothing.
    expect(card.limit - card.available).toBeGreaterThan(100_000);
    // Later entries are told from earlier ones by this position in the account.
    const before = account.entries.length;
    if (how === 'was paid too late') for (const { due } of owed()) bank.payInvoice({ card, due, from: account });
    if (how.startsWith('was divided')) {
      const repays = owed().reduce((sum, { total, paid }) => sum + total - paid, 0);
      // The plan costs twice what it repays. If any of that were left after the refunds, it would
      // far exceed the few cents allowed at the end.
      const plan = bank.levy({ card, amount: 2 * repays, repays, instalments: 12, description: 'Parcelamento' });
      for (const { due } of owed()) bank.payInvoice({ card, due, plan });
      // Time for instalments to fall due unpaid and to bring further costs.
      if (how.endsWith('never paid')) bank.clock.advance(75);
    }
    for (const purchase of disputed) {
      // giveBack is called without a request here, so the mark that a request would leave on the
      // purchase is set by hand first.
      purchase.contestation = { protocol: '1', date: bank.clock.now() };
      giveBack(card, purchase, bank);
    }
    // Lets further invoices close, so that costs charged late would still show up.
    bank.clock.advance(70);
    const ofCard = account.entries.slice(before).filter(({ counterpart }) => counterpart === card.name);
    // Starts with what is still owed on the card and adds what the account has paid for it. A
    // payment of 500 is an entry of -500 and raises the cost by 500, and a refund of 500 lowers it
    // again. Both purchases were given back, so nearly nothing may remain.
    const cost = ofCard.reduce((sum, { amount }) => sum - amount, card.limit - card.available);
    // Some cents are lost by rounding.
    expect(Math.abs(cost)).toBeLessThan(5);
  },
);
