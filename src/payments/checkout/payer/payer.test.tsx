/*
 * Plays whole checkouts through the rendered screens, against a simulated bank and phone. Each
 * test gets a new `sandbox`, and `gateway` stands before its bank to change single answers or
 * count requests. `enter` starts a session and opens a route, the small helpers sign or give a
 * card's code, and the tests then compare the screens with what the bank has booked. Amounts in
 * the bank are in cents, those reported to the caller in reais.
 */
import { cleanup, fireEvent, render, screen, waitFor } from '@testing-library/react';
import { beforeEach, expect, onTestFinished, test, vi } from 'vitest';
import { consumerCreditScreens } from '@/bundles/base/screens';
import { readDeviceStatus } from '@/core/authorisation/status';
import { BASE_BUNDLE } from '@/core/bundles';
import { defineBundle } from '@/core/define-bundle';
import { KovLinking } from '@/core/files';
import { BundleStage, KovNavigation } from '@/core/navigation';
import { bankChanged } from '@/core/query';
import { forgetAnswers } from '@/core/query/testing';
import { customerSecrets, forgetCustomerSecrets, QelParametersPersistenceAS } from '@/core/storage';
import { KovUser } from '@/core/user';
import { clausesOf } from '@/credit/authorisation/sandbox';
import { PURCHASE_CREDIT } from '@/credit/lines/sandbox';
import {
  field,
  prepareStage,
  press,
  pressEnter,
  pressLabel,
  pushScreen,
  routes,
  see,
  seeScreen,
  type,
} from '@/journeys/flow/testing';
import { drawReceipt } from '@/journeys/receipt/operations';
import { journeyScreens } from '@/journeys/screens';
import { answering, rewritten, standBefore, without, withoutContent } from '@/journeys/testing';
import { announce } from '@/pix/charges/record/sandbox';
import { consult, execute } from '@/pix/payment/sandbox';
import { payments as pixPayments } from '@/pix/shared/sandbox';
import { startSandbox, writeMoney } from '@/sandbox';
import '@/ui-kit/register';
import { listCards } from '../cards/operations';
import { SAMPLE_CHARGES } from '../register/samples/sandbox';
import { findCharge } from '../register/sandbox';
import { PILOTS } from '../shared/codes';
import { getPaymentReceipt } from '../shared/operations';
import { getPaymentDetails } from '../shared/payment-state';
import { offeredKinds } from './kinds';
import {
  confirmCardPayment,
  getPartnerUrlLink,
  getPixQrCode,
  getSolicitationInfo,
  getSolicitationValues,
  listOwnPixPayments,
  postDebitAccountPaymentConfirmation,
  postDebitAccountPaymentStarter,
  type Solicitation,
} from './operations';
import { currentPayer } from './payer';
import { checkoutPayerScreens } from './screens';

/**
 * These routes only have to exist, as the start or the destination of a journey.
 */
const empty = { screen: () => null };
defineBundle({
  name: BASE_BUNDLE,
  shared: journeyScreens,
  scenes: { Start: empty, HomeTabContainer: empty, Feedback: empty, ...checkoutPayerScreens, ...consumerCreditScreens },
});

// Months count from zero, so this is a day in May. The card tests depend on it: `0426` has
// expired, `0526` is still valid.
prepareStage(new Date(2026, 4, 15, 12));

let sandbox: ReturnType<typeof startSandbox>;
/**
 * `at` with a reply changes the answers of one operation, and without a reply gives it back to the
 * bank. `sent` counts its requests.
 */
let gateway: ReturnType<typeof standBefore>;
const onPaymentSuccess = vi.fn();
beforeEach(() => {
  sandbox = startSandbox();
  gateway = standBefore(sandbox.bank);
  // The pilot has to be there before a test logs in, or cards of other banks wouldn't be offered.
  sandbox.bank.customers.marina.pilots.push(PILOTS.OTHER_CARD);
  // The mock is shared by all tests, so calls from the previous one must be forgotten.
  onPaymentSuccess.mockClear();
});

const { everyWay, dueLater, overdue, openAmount, openFinanceOnly, expired } = SAMPLE_CHARGES;
/**
 * Reads the bank's current state, so call it after the action whose result is checked.
 */
const paymentsOf = (charge: number) => findCharge(sandbox.bank, charge).payments;

/**
 * Can be called repeatedly in a test. The screens, the user and the cached answers are dropped,
 * but the bank keeps its state, so a second visit meets the payments of the first. The returned
 * customer is the bank's own record, whose balances change as payments are made. `params` comes
 * last and can replace `onPaymentSuccess`.
 */
async function enter(params: object, route = 'CheckoutPayment', who: 'marina' | 'bento' | 'otavio' | 'lia' = 'marina') {
  cleanup();
  KovUser.clear();
  forgetAnswers();
  const customer = await sandbox.logIn(who);
  render(<BundleStage />);
  await seeScreen('Start');
  pushScreen(route, { onPaymentSuccess, ...params });
  return customer;
}
const open = (solicitationNumber: number, more = {}) => enter({ solicitationNumber, ...more });

/**
 * Waits for the action first, because the button only appears once the price has loaded.
 */
async function signFor(action: string | RegExp, password = '11223344') {
  await see(action);
  await type(/^Senha de 8 dígitos/, password);
  await press(action);
}
async function giveCvv(cvv = '123') {
  await see('Confirme o CVV');
  await type('CVV', cvv);
  await pressEnter('CVV');
}
const closeSheet = () => press(/^ok$/i);

test('a debit from savings is made once even if the response is lost, and the customer and the caller read how the price comes about', async () => {
  // Only the displayed rebate is added, the price stays at 600.00. The original amount must
  // therefore be worked out as 600.00 + 40.00 + 12.50 = 652.50.
  gateway.at(
    getSolicitationValues,
    rewritten((name, value) => (name === 'valorAbatimentoCalculado' ? 12.5 : value)),
  );
  const { accounts } = await open(dueLater);
  const before = accounts[1].balance;
  await see(writeMoney(accounts[0].balance));
  // The account that is already chosen is pressed first: this must close the list too.
  await press('Debitar de: Conta corrente');
  await press('Conta corrente');
  await seeScreen('CheckoutPayment');
  await press('Debitar de: Conta corrente');
  await press('Poupança');
  await seeScreen('CheckoutPayment');
  await press('Débito em conta');
  await see('− R$ 40,00');
  await see('− R$ 12,50');
  await see('R$ 652,50');

  // Without the payment's number there is nothing to confirm, so the second request must not be
  // sent at all.
  gateway.at(postDebitAccountPaymentStarter, without('numeroPagamento'));
  await signFor('Pagar R$ 600,00');
  await see(/^Não foi possível iniciar o pagamento/);
  expect(gateway.sent(postDebitAccountPaymentConfirmation)).toBe(0);
  gateway.at(postDebitAccountPaymentStarter);
  await closeSheet();
  gateway.at(postDebitAccountPaymentConfirmation, answering(422, { error: 'Erro', codigoMensagem: 'M410-001' }));
  await signFor('Pagar R$ 600,00');
  await see(/^A senha informada não confere\. Verifique/);
  gateway.at(postDebitAccountPaymentConfirmation);
  // The bank books the debit, but its answer doesn't arrive. The payment is then found by the
  // number it got when it was started.
  sandbox.bank.misbehave(postDebitAccountPaymentConfirmation, 'lost after acting');
  await signFor('Pagar R$ 600,00');
  await see('Pagamento confirmado');

  // 60,000 cents is one debit of R$ 600,00, although the customer signed three times.
  expect(before - accounts[1].balance).toBe(60_000);
  // The checkout's own screens have left the stack, so going back can't reach the signed summary.
  expect(routes().map(({ name }) => name)).toEqual(['Start', 'CheckoutPaymentSuccess']);
  expect(onPaymentSuccess).toHaveBeenCalledOnce();
  expect(onPaymentSuccess.mock.lastCall?.[0]).toMatchObject({
    paymentUniqueNumber: paymentsOf(dueLater)[0].number,
    paymentType: 'DEB',
    account: [{ variation: '51' }],
    payment: [{ amountPaid: 600, discountValue: 40, rebateValue: 12.5 }],
  });
});

test("a card of another bank isn't offered for a charge that doesn't accept it", async () => {
  // The charge accepts cards, but has no `EC3` entry, and the customer's pilot alone must not be
  // enough for the button.
  const listaTipoPagamento = [{ codigoTipoPagamento: 'CRT', codigoIdentificadorSolicitacaoPagamento: '1' }];
  gateway.at(
    getSolicitationInfo,
    rewritten((name, value) => (name === 'listaTipoPagamento' ? listaTipoPagamento : value)),
  );
  await open(everyWay);
  await press('Cartão de crédito');
  await press('Visa final 4821');
  await seeScreen('PaymentCreditCardSelection');
  await see('Cartões');
  expect(screen.queryByText('Usar outro cartão')).toBeNull();
});

// The first reply is a timeout, the second a success that lacks the payment's state. Both leave
// the outcome unknown.
test.each([answering(504), answering(200, { aviso: 'ok' })])(
  "a payment without a confirmation isn't shown as a success and isn't offered again (%#)",
  async (reply) => {
    await open(everyWay, { paymentType: 'DEB' });
    // The payment has been started but not confirmed, so looking it up finds neither a refusal nor
    // a paid state.
    gateway.at(postDebitAccountPaymentConfirmation, reply);
    await signFor('Pagar R$ 180,00');
    await see(/^Ainda não sabemos/);
    // The customer leaves the checkout instead of returning to the charge, where the same payment
    // could be signed again.
    await seeScreen('HomeTabContainer');
    expect(onPaymentSuccess).not.toHaveBeenCalled();
  },
);

test('a refusal without a reason is not explained with what the bank said when the payment began', async () => {
  // This subtitle belongs to the start of the payment. The rejection below has none, and must show
  // the general text instead of borrowing this one.
  const begun = { numeroPagamento: 1, subtituloEstadoPagamento: 'Aguardando a senha' };
  gateway.at(postDebitAccountPaymentStarter, answering(200, begun));
  gateway.at(postDebitAccountPaymentConfirmation, answering(200, { codigoEstadoPagamento: 'REJEITADO' }));
  await open(everyWay, { paymentType: 'DEB' });
  await signFor('Pagar R$ 180,00');
  await see('O pagamento não foi aceito');
});

test('a payment by card is looked up if the bank confirms it without a word', async () => {
  // The empty answer has no state to read, so the success shown below has to come from looking the
  // payment up.
  gateway.at(confirmCardPayment, withoutContent);
  await open(everyWay, { paymentType: 'CRT' });
  await signFor(/^Pagar R\$\s180,00/);
  await giveCvv();
  await see('Pagamento confirmado');
  expect(onPaymentSuccess).toHaveBeenCalledOnce();
});

test('a receipt can be shared and saved even if the bank only sends its text', async () => {
  // The parts of this text are separated by a slash and an `n`, not by a line break, and still
  // have to be shown as separate details.
  gateway.at(getPaymentReceipt, answering(200, { comprovante: 'Pago com: Conta corrente/nValor: R$ 180,00' }));
  const shared = vi.spyOn(sandbox.phone.KovRNFiles, 'shareFile');
  // Both formats need an answer: the receipt is shared as a PDF after the image has been asked
  // for.
  for (const type of ['png', 'pdf'])
    gateway.at({ path: drawReceipt.path.replace('{document}', type) }, answering(200, { arquivoBase64: 'QUJD' }));
  await enter({ receiptKind: 'DEB', receiptCod: '5' }, 'PaymentReceipt');
  await see('Conta corrente');
  await press('Compartilhar comprovante');
  await press('PDF');
  await waitFor(() => expect(shared).toHaveBeenCalledOnce());
  vi.spyOn(sandbox.phone.KovRNFiles, 'save').mockResolvedValue();
  await press('Salvar em PDF');
  await see(/^Comprovante salvo/);
});

// The instalments cost more than the charge: the card is used for 230.70, while the caller is told
// the price of 219.66, made up of 215.00, 0.36 interest and a fine of 4.30.
test('a card pays an overdue charge in instalments, and its code never appears in a route or event', async () => {
  const { cards } = await open(overdue);
  const before = cards[1].available;
  await press('Cartão de crédito');
  await press('Visa final 4821');
  await press('Elo final 9027');
  await seeScreen('CardPaymentSummary');
  await press(/^1x de/);
  await press('3 parcelas');
  await signFor('Pagar R$ 230,70');
  // A wrong code is refused by the bank. The customer then signs again and is asked for the code
  // again.
  await giveCvv('999');
  await see(/código de segurança não confere/);
  await closeSheet();
  await signFor('Pagar R$ 230,70');
  await giveCvv();
  await see('Pagamento confirmado');

  expect(before - cards[1].available).toBe(23_070);
  expect(onPaymentSuccess.mock.lastCall?.[0]).toMatchObject({
    creditCard: [{ cardLastDigits: '9027', cardFlag: 'Elo' }],
    account: [],
    payment: [{ amountPaid: 219.66, interestValue: 0.36, ticketValue: 4.3 }],
  });
  const told = JSON.stringify([routes(), sandbox.phone.reported]);
  // Shows that events were recorded at all. Without it, the next check would also pass on an empty
  // list.
  expect(told).toContain('paymentCrtChangedCard');
  // The code is searched for with its quotes, so that a longer number containing the same digits
  // doesn't count.
  expect(told).not.toMatch(new RegExp(`"123"|11223344|${cards[1].number}`));
});

// Each row gives the card's role, what is pressed to choose it, the ending of the card that
// disappears, and the one that remains. In the second row no card is pressed, so the draft holds
// none.
test.each([
  ['chosen', ['Visa final 4821', 'Elo final 9027'], '9027', 'Visa final 4821'],
  ['suggested', [], '4821', 'Elo final 9027'],
])('if the %s card disappears before the payment, no other one takes its place', async (_, choice, gone, other) => {
  await open(overdue);
  for (const text of ['Cartão de crédito', ...choice, /^1x de/, '3 parcelas']) await press(text);
  // Looks at every value of a record, so the test needn't know which field contains the card's
  // number.
  const isLeft = (card: object) => !Object.values(card).some((value) => String(value).endsWith(gone));
  gateway.at(
    listCards,
    rewritten((_, value) => (Array.isArray(value) ? value.filter(isLeft) : value)),
  );
  // Makes the open checkout load the cards again, this time without the removed one.
  bankChanged();
  await see('Escolha um cartão');
  expect(screen.queryByText(/^Pagar R/)).toBeNull();
  await press('Escolha um cartão');
  await see(other);
  // The remaining card may be listed, but the customer has to choose it. Until then it must not
  // look selected.
  expect(screen.queryByRole('radio', { checked: true })).toBeNull();
  await press(other);
  await see('Pagar R$ 230,70');
});

test("a saved card's code is requested once, belongs to its customer, and is removed with the card or the account", async () => {
  const pickSaved = async () => {
    await open(everyWay);
    await press('Cartão de outro banco');
    await press('Mastercard final 7310');
  };
  await pickSaved();
  await giveCvv();
  await seeScreen('CardPaymentSummary');
  // The second visit goes straight to the password, because the code from the first one has been
  // kept.
  await pickSaved();
  await signFor('Pagar R$ 180,00');
  await see('Pagamento confirmado');
  // Both kinds of card use the same summary, but the bank must receive the kind for another bank's
  // card.
  expect(paymentsOf(everyWay).map(({ kind }) => kind)).toEqual(['EC3']);

  // Kept before the next login, which replaces the current customer.
  const marina = KovUser.currentClient ?? expect.unreachable();
  const held = () => customerSecrets(marina).get('cvv:1');
  // The stored text has at least 20 characters, so it can't be just the three digits that were
  // typed.
  expect(await held()).toMatch(/^.{20,}$/);
  await enter({}, 'Start', 'bento');
  // Without an argument the secrets of the current customer are read, who is now another one.
  expect(await customerSecrets().get('cvv:1')).toBeUndefined();
  await forgetCustomerSecrets(marina);
  expect(await held()).toBeUndefined();

  // The code was erased above, so it is asked for and stored once more. Otherwise the deletion
  // below would have nothing to remove.
  await pickSaved();
  await giveCvv();
  await seeScreen('CardPaymentSummary');
  await open(everyWay);
  await press('Cartão de outro banco');
  await press('Editar');
  const erasers = await screen.findAllByLabelText('Apagar');
  expect(erasers).toHaveLength(4);
  // The first entry is the Mastercard used above, as its disappearance from the list confirms.
  fireEvent.click(erasers[0]);
  await see('Deseja excluir?');
  await press(/^(excluir|sim)$/i);
  await waitFor(() => expect(screen.queryByText('Mastercard final 7310')).toBeNull());
  expect(await held()).toBeUndefined();
});

test("a card whose validation has expired is validated again, and a typed one is checked before it's saved", async () => {
  await open(everyWay);
  await press('Cartão de outro banco');
  await press('Amex final 51006');
  await giveCvv('1234');
  // To validate a card, the customer enters the amount of a small charge made to it.
  await type('Valor da cobrança', '1,12');
  await press('Validar cartão');
  await seeScreen('CardPaymentSummary');

  // From the summary, the current card leads to the selection and from there to the list of saved
  // cards, so this covers the second way to a new card.
  await press('Amex final 51006');
  await press('Usar outro cartão');
  await press('Adicionar cartão');
  // The number is too short and the card expired last month. Both mistakes must be reported at
  // once, before anything is saved.
  await type(/^Número do cartão/, '4000000');
  await type(/^Validade/, '0426');
  await press(/^avançar$/i);
  await see('Verifique o número do cartão. Mín. 14 dígitos');
  await see('Cartão vencido');
  await type(/^Número do cartão/, '4000000000005555');
  await type(/^Nome impresso/, 'MARINA ALVES');
  // A card is valid until the end of its month, so the current one is accepted.
  await type(/^Validade/, '0526');
  await type('CVV', '321');
  await press(/^avançar$/i);
  await seeScreen('CardPaymentSummary');
  await see('Visa final 5555');
  await signFor('Pagar R$ 180,00');
  await see('Pagamento confirmado');
});

test("a card of another bank can pay even if the bank refuses to list the customer's cards", async () => {
  // The cards can't be loaded, so the list opens instead of the form. It shows the bank's reason,
  // but must still offer to add a card.
  gateway.at(listCards, answering(422, { error: 'Cliente sem cartões' }));
  await open(everyWay);
  await press('Cartão de outro banco');
  await see('Cliente sem cartões');
  await press('Adicionar cartão');
  await type(/^Número do cartão/, '4000000000005555');
  await type(/^Nome impresso/, 'MARINA ALVES');
  await type(/^Validade/, '0526');
  await type('CVV', '321');
  await press(/^avançar$/i);
  await see('Visa final 5555');
  await signFor('Pagar R$ 180,00');
  await see('Pagamento confirmado');
});

test("a virtual card of this bank is typed like another bank's, but the purchase is on the invoice of its card", async () => {
  const { cards } = sandbox.bank.customers.marina;
  const card = cards.find(({ extras }) => extras.some(({ kind }) => kind === 'virtual'));
  const virtual = card?.extras.find(({ kind }) => kind === 'virtual');
  if (!card || !virtual?.terms) throw new Error('Marina has no virtual card');
  // Raised to R$ 10.000,00, so that the limit of the virtual card can't be why a payment of R$
  // 180,00 fails.
  virtual.terms.limit = 1_000_000;
  await open(everyWay);
  await press('Cartão de outro banco');
  await press('Adicionar cartão');
  await type(/^Número do cartão/, virtual.number);
  await type(/^Nome impresso/, 'MARINA ALVES');
  await type(/^Validade/, '0526');
  await type('CVV', virtual.code);
  await press(/^avançar$/i);
  await signFor('Pagar R$ 180,00');
  await see('Pagamento confirmado');
  // The purchase belongs to the main card and only names the virtual one as the plastic that was
  // used.
  expect(card.purchases.at(-1)).toMatchObject({ amount: 18_000, plastic: virtual });

  // The card stays saved, but is only offered as long as it can pay.
  const isOffered = async () => (await listCards()).some(({ numeroPlastico }) => String(numeroPlastico).endsWith(virtual.ending));
  expect(await isOffered()).toBe(true);
  const { expires } = virtual.terms;
  virtual.terms.expires = new Date(0);
  expect(await isOffered()).toBe(false);
  // The date is restored before the card is removed, so the last check can't pass just because it
  // has expired.
  virtual.terms.expires = expires;
  card.extras = card.extras.filter((extra) => extra !== virtual);
  expect(await isOffered()).toBe(false);
});

test("the wallet opens with its terms, or the app store if the phone doesn't have it", async () => {
  QelParametersPersistenceAS.qelParameters = { BITFY_ANDROID_FALLBACK: 'market://details?id=carteira' };
  // These parameters are shared beyond this test, so they are reset even if it fails.
  onTestFinished(() => void Object.assign(QelParametersPersistenceAS, { qelParameters: {} }));
  const opened = vi.spyOn(KovLinking, 'openURL').mockResolvedValue();
  await open(everyWay);
  await press('Carteira Bitfy');
  await screen.findByTestId('disclaimer-with-link');
  gateway.at(getPartnerUrlLink, answering(200, { urlParceiro: 'bitfy://pagar' }));
  await press('Abrir a Bitfy');
  await waitFor(() => expect(opened).toHaveBeenLastCalledWith('bitfy://pagar'));
  // From here on the bank creates its own link, which the test needs below to answer in the
  // customer's place.
  gateway.at(getPartnerUrlLink);
  opened.mockClear();
  // Only the first call fails, as if the wallet weren't installed. The second one, to the store,
  // succeeds.
  opened.mockRejectedValueOnce(new Error('No such app'));
  await press('Abrir a Bitfy');
  await waitFor(() => expect(opened).toHaveBeenLastCalledWith('market://details?id=carteira'));
  // `mockClear` made the bank's link the first recorded call. Posting to it plays the customer's
  // consent in the wallet.
  await sandbox.phone.fetch(opened.mock.calls[0][0], { method: 'POST', body: JSON.stringify({ agrees: true }) });
  // Coming back to the app is what makes the checkout ask whether the payment has arrived.
  sandbox.phone.emit('OnResume');
  await see('Pagamento confirmado');
});

test('a slip opens as a document, and the caller can decide what closing does', async () => {
  const onCloseModuleButton = vi.fn();
  await open(dueLater, { onCloseModuleButton });
  // The caller's function replaces the closing, so the checkout is still open and the slip can be
  // chosen next.
  await pressLabel('Fechar');
  expect(onCloseModuleButton).toHaveBeenCalledOnce();
  await press('Boleto');
  await seeScreen('DocumentPreviewScreen');
  expect(routes().at(-1)?.params.resource).toMatch(/^JVBER/);
});

test("points are taken from the common balance, and can't be used if there are too few", async () => {
  // The record is read again after the payment: 22,400 points are left of 31,400.
  const marina = await open(everyWay, { paymentType: 'PTS' });
  await signFor('Pagar com 9.000 pontos');
  await see('Pagamento confirmado');
  expect(marina.points).toBe(22_400);

  // One point less than the price of 9,000, the nearest case that must be refused.
  marina.points = 8_999;
  await open(everyWay, { paymentType: 'PTS' });
  await see(/^Seus pontos não bastam/);
  expect(screen.queryByText(/^Pagar com/)).toBeNull();

  // Without figures from the bank the payment is still offered, but its button can't name a
  // number.
  gateway.at(getSolicitationValues, without('pontos'));
  await open(everyWay, { paymentType: 'PTS' });
  await see('Pagar com pontos');
  expect(screen.queryByText(/^Seus pontos não bastam/)).toBeNull();
});

test('consumer credit creates a loan, and its receipt needs no further request', async () => {
  const { loans } = await open(everyWay);
  await press('Kov Financiamento');
  await press('Ver todas as opções');
  await press('3 parcelas');
  await press('Continuar');
  // Pressed without the required permission, to see that the journey explains this and stays where
  // it is.
  await press('Autorizar e continuar');
  await see('Para contratar, autorize o débito das parcelas.');
  await press('Autorizo o débito das parcelas na minha conta');
  // Only this optional permission is given. The loan must later have `paysOverdue` set and
  // `usesOverdraft` not.
  await press('Debitar parcelas vencidas quando houver saldo');
  await press('Autorizar e continuar');
  await press('Aceitar e continuar');
  await press('Termos do financiamento');
  await see(/você contrata o crédito e autoriza/);
  KovNavigation.navigation?.goBack();
  await press('Mais detalhes');
  await see('IOF');
  await see('Conta de débito');
  KovNavigation.navigation?.goBack();
  await signFor(/^Financiar em 3 x/);
  await seeScreen('CheckoutPaymentSuccess');
  // The screens of the credit journey must be gone as well, not just those of the checkout.
  expect(routes().map(({ name }) => name)).toEqual(['Start', 'CheckoutPaymentSuccess']);
  await see(/^3 x de R\$/);
  await press('Ver comprovante');
  await see('Quem pagou');
  expect(loans.at(-1)).toMatchObject({ amount: 18_000, count: 3, debits: { usesOverdraft: false, paysOverdue: true } });
  // The receipt is built from the answer to the payment, so the operation that creates one isn't
  // called.
  expect(gateway.sent({ path: '/qor-cck/api/v1/pagamento/gerarComprovantePagamento' })).toBe(0);
});

test('customers who have accepted the clauses skip them, and choose again if a refusal changes the price', async () => {
  // Marked as signed before the method is chosen, so the journey goes from the permissions
  // straight to the confirmation.
  clausesOf(await open(everyWay)).areSigned = true;
  await press('Kov Financiamento');
  await press('6 parcelas');
  await press('Continuar');
  await press('Autorizo o débito das parcelas na minha conta');
  await press('Autorizar e continuar');
  await seeScreen('CDCModuleConfirmation');
  // The price changes while the customer is on the confirmation, which still has R$ 180,00. The
  // bank refuses, the values are loaded again, and the new price closes the credit screens above
  // the summary.
  findCharge(sandbox.bank, everyWay).amount = 20_000;
  await signFor(/^Financiar em 6 x/);
  await seeScreen('FinancedPaymentSummary');
  await see('R$ 200,00');
  expect(paymentsOf(everyWay)).toEqual([]);
});

test("an open amount is requested, within the bank's limits", async () => {
  await open(openAmount);
  await see(/^Quanto você quer pagar para /);
  // Pressed with the amount still empty, which must ask for it instead of opening the summary.
  await press('Débito em conta');
  await see('Digite o valor que você quer pagar');
  // One cent above the limit.
  await type('Valor do pagamento', '20.000,01');
  await press('Débito em conta');
  await see('O valor máximo é R$ 20.000,00');
  await type('Valor do pagamento', '12,34');
  await press('Débito em conta');
  await signFor('Pagar R$ 12,34');
  await see('Pagamento confirmado');
  expect(paymentsOf(openAmount).at(-1)?.amount).toBe(1234);
});

/**
 * Pays the charge's Pix code from outside the checkout, directly in the bank. `consult` has to
 * come first, because it registers the payment that `announce` needs and returns the token for
 * `execute`. Each `endToEndPix` stands for a separate payment.
 */
function payByPix(endToEndPix: string) {
  const { bank } = sandbox;
  const { marina } = bank.customers;
  const pix = findCharge(bank, everyWay).pix ?? expect.unreachable();
  const body = { valor: '180,00', dataPagamento: '15052026', textoDescricao: '', endToEndPix } as any;
  const { tokenPgr } = consult(bank, marina, marina.accounts[0], body, pix.payee);
  announce(bank, pix, pixPayments(bank).get(endToEndPix) ?? expect.unreachable());
  execute(bank, { endToEndPix, tokenPgr } as any);
}

test('the Pix code is copied, paying it ends the checkout, and its receipt stays available if the file fails', async () => {
  await open(everyWay);
  await press('Pix');
  await press('Copiar código');
  await see('Código copiado.');
  expect(await sandbox.phone.KovRNClipboard.getString()).toMatch(/^000201/);
  expect(JSON.stringify(sandbox.phone.reported)).toContain('Copiar código na lista');
  // This payment is already there when the screen is opened again. It must not be mistaken for a
  // new one.
  payByPix('E1');

  await enter({ solicitationNumber: everyWay }, 'CheckoutPixPaymentScreen');
  await field('QR Code da cobrança');
  const asked = gateway.sent(listOwnPixPayments);
  // Waits for one more request than before, so the screen has had the chance to react to the old
  // payment and must still be open.
  await waitFor(() => expect(gateway.sent(listOwnPixPayments)).toBeGreaterThan(asked));
  onPaymentSuccess.mockClear();
  await seeScreen('CheckoutPixPaymentScreen');
  payByPix('E2');
  sandbox.phone.emit('OnResume');
  await see('Pagamento confirmado');
  // The second payment of the charge. The caller must be told its number, and not that of the
  // first.
  const { number } = paymentsOf(everyWay)[1];
  const payment = [{ amountPaid: 180, discountValue: 0 }];
  expect(onPaymentSuccess.mock.calls).toMatchObject([[{ paymentType: 'PIX', paymentUniqueNumber: number, payment }]]);

  const fileOf = (document: string) => ({ path: drawReceipt.path.replace('{document}', document) });
  // Only the image fails. The receipt's details must still appear, and the PDF isn't requested
  // until the customer wants it.
  gateway.at(fileOf('pngPixBacen'), answering(422, { error: 'KovIIBException: Sem imagem' }));
  await press('Ver comprovante');
  await see(/^Só o arquivo para compartilhar ainda não ficou pronto.\sSem imagem$/);
  await see('E2');
  expect(gateway.sent(fileOf('pdfPixBacen'))).toBe(0);

  const shared = vi.spyOn(sandbox.phone.KovRNFiles, 'shareFile').mockRejectedValue(new Error('full'));
  await press('Compartilhar comprovante');
  await press('PDF');
  await see(/^Não foi possível compartilhar o comprovante/);
  await press('OK');
  vi.spyOn(sandbox.phone.KovRNFiles, 'save').mockRejectedValue(new Error('full'));
  await press('Salvar em PDF');
  await see(/^Não foi possível salvar o arquivo. Confira se há espaço/);
  expect(JSON.stringify(sandbox.phone.reported)).toContain('Compartilhar PDF');
  expect(shared.mock.lastCall?.[0]).toMatchObject({ fileName: expect.stringMatching(/^Comprovante_\d+\.pdf$/) });
});

test('Open Finance: refusing at the other bank pays nothing, and agreeing opens the screen that the caller wants', async () => {
  const opened = vi.spyOn(KovLinking, 'openURL').mockResolvedValue();
  // Plays a visit to the other bank. The first query comes before the customer has decided, so it
  // offers to try again. The decision is then posted to the address opened last, and returning to
  // the app fetches the result.
  async function visitInstitution(agrees: boolean) {
    await press('Banco Aroeira');
    await press('Ir para Banco Aroeira');
    await press('Consultar pagamento');
    await see(/^tentar novamente$/i);
    await sandbox.phone.fetch(opened.mock.lastCall?.[0] ?? '', { method: 'POST', body: JSON.stringify({ agrees }) });
    sandbox.phone.emit('OnResume');
  }
  const opener = { solicitationNumber: openFinanceOnly, operationCode: 'CCK-OPB-INVESTIMENTO', redirectTo: 'Feedback' };
  // The Pix screen is opened for a charge that only accepts Open Finance, so it must show the
  // institutions without requesting a Pix code.
  await enter(opener, 'CheckoutPixPaymentScreen');
  await see('Banco do Cerrado');
  expect(screen.queryByText('Corretora Buriti')).toBeNull();
  expect(gateway.sent(getPixQrCode)).toBe(0);

  await visitInstitution(false);
  await see('Pagamento cancelado');
  expect(paymentsOf(openFinanceOnly)).toEqual([]);
  await press('Tentar de novo');
  await visitInstitution(true);
  await seeScreen('Feedback');
  // The caller's screen replaces the result screen and gets the operation's code, so that it can
  // recognise its own payment.
  expect(routes()).toMatchObject([{ name: 'Start' }, { params: { operationCode: opener.operationCode, paymentType: 'OPB' } }]);
  expect(paymentsOf(openFinanceOnly)).toMatchObject([{ amount: 35_000 }]);
});

test("a newly released phone shows the charge but can't pay; a blocked one doesn't show it", async () => {
  const visited = vi.spyOn(sandbox.phone.holder, 'visitNativeScreen');
  await enter({ solicitationNumber: everyWay }, 'CheckoutPayment', 'bento');
  // A debit is stopped before its summary opens, because `openKind` checks the phone for methods
  // that are signed here.
  await press('Débito em conta');
  await see(/^Que pena!/);
  await closeSheet();
  await waitFor(() => expect(visited.mock.lastCall?.[0]).toContain('AutorizacaoParaTransacoesFinanceiras'));
  // `openKind` lets this method through, so its own screen has to refuse the phone before listing
  // any institution.
  await press('Open Finance');
  await see('Dispositivo não liberado');
  expect(screen.queryByText('Banco Aroeira')).toBeNull();

  await enter({ solicitationNumber: everyWay }, 'CheckoutPayment', 'otavio');
  await see('Liberar dispositivo');
  expect(screen.queryByText('Débito em conta')).toBeNull();
});

test("if the phone's release hasn't been checked yet, the bank is asked", async () => {
  await enter({}, 'Start');
  // Set after logging in and before the checkout opens, so the checkout meets a status that hasn't
  // been checked.
  KovUser.statusAuthorizationFinancialTransactions = 'SEM_CONSULTA';
  KovNavigation.navigation?.push('CheckoutPayment', { solicitationNumber: everyWay });
  await see('Débito em conta');
});

test("if that fails, the phone isn't called blocked", async () => {
  await enter({}, 'Start');
  KovUser.statusAuthorizationFinancialTransactions = 'SEM_CONSULTA';
  // The status stays unknown, which must be reported as a failed query and not as a phone that
  // isn't released.
  gateway.at(readDeviceStatus, answering(503, {}));
  pushScreen('CheckoutPixPaymentScreen', { solicitationNumber: everyWay });
  await press('Pagar com Open Finance');
  await see(/^Não foi possível consultar a situação deste dispositivo/);
  expect(screen.queryByText(/^Que pena!/)).toBeNull();
  expect(screen.queryByText('Dispositivo não liberado')).toBeNull();
});

test("what can't be paid explains why, and a link only contains the number", async () => {
  await open(expired);
  await see(/Esta cobrança expirou/);
  // The requested method isn't among those the charge accepts, so none is left to offer.
  await open(openFinanceOnly, { paymentType: 'DEB' });
  await see('Não há nenhuma forma de pagamento disponível.');
  // The answer arrives, but without a price. Nothing may be signed without an amount, so it counts
  // as a failure.
  gateway.at(getSolicitationValues, answering(200, { listaParcelamento: [] }));
  await open(everyWay, { paymentType: 'DEB' });
  await see(/^Não foi possível calcular o valor/);
  expect(screen.queryByText(/^Pagar R/)).toBeNull();
  await enter({}, 'CheckoutPaymentDetailsScreen');
  await see('O pagamento recebido é inválido.');
  expect(gateway.sent(getPaymentDetails)).toBe(0);
  // The route claims a confirmed payment that the bank doesn't know. The bank's answer decides
  // what is shown.
  await enter({ paymentData: { numeroPagamento: 7, codigoEstadoPagamento: 'CONFIRMADO' } }, 'CheckoutPaymentDetailsScreen');
  await see('Não encontramos este pagamento');

  // The link brings its own data for the charge. The name shown must be the bank's, loaded with
  // the number.
  await enter(
    { solicitationNumber: everyWay, solicitationData: { nomeRecebedor: 'Outro', valorFimCalculado: 1 } },
    'CheckoutPaymentLink',
  );
  await see('para Padaria Aurora Ltda');
});

test("payment methods that the customer or the charge doesn't support are left out", () => {
  // `BTF` is left out because the list has no Pix entry, and `XYZ` because it is unknown. The
  // payer's permissions exclude `DEB`, `CDC` and `EC3`.
  const listaTipoPagamento = ['DEB', 'CDC', 'EC3', 'BTF', 'XYZ', 'CRT'].map((codigoTipoPagamento) => ({ codigoTipoPagamento }));
  const payer = { hasAccount: false, mayBorrow: false, mayUseOtherCard: false };
  expect(offeredKinds({ listaTipoPagamento } as Solicitation, payer)).toEqual(['CRT']);
});

test("customers under 18 aren't offered a loan", async () => {
  await enter({ solicitationNumber: everyWay }, 'CheckoutPayment', 'lia');
  // Waits until the methods are listed. Before that, the missing loan would prove nothing.
  await see('Débito em conta');
  expect(screen.queryByText('Kov Financiamento')).toBeNull();
});

test('a Pix in instalments uses the same limit as a financed charge', async () => {
  const { marina } = sandbox.bank.customers;
  const line = { code: PURCHASE_CREDIT.pix, name: 'Parcela Pix' };
  // A loan of R$ 11.900,00 from the Pix line leaves too little of the common limit for a charge of
  // R$ 180,00.
  sandbox.bank.lend({ owner: marina, account: marina.accounts[0], line, amount: 1_190_000, count: 24, monthlyRate: 3 });
  await open(everyWay);
  await see('Débito em conta');
  expect(screen.queryByText('Kov Financiamento')).toBeNull();
});

test.each([
  ['a person', undefined, 'desc', true],
  ['a company', '7', 'textoUrlPadrao', true],
  ['a company', '7', 'desc', false],
])("%s (%s) whose pilot is listed under %s can use another bank's card: %s", (_, mciPJ, member, expected) => {
  // The computed key comes last and overwrites the field of the same name, so the pilot's code is
  // in just one of them. For a company it only counts in `textoUrlPadrao`.
  const pilot = { desc: 'Kov Pay', nomeAplicativo: 'Kov Pay', textoUrlPadrao: 'Pay', [member]: 'KovPAY_CARTAO_TERCEIRO' };
  KovUser.update({ mciPJ } as never, { pilotList: [pilot] } as never);
  expect(currentPayer().mayUseOtherCard).toBe(expected);
});
