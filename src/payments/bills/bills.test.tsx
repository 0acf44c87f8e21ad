/*
 * Drives the bill payment screens against a sandbox bank, for a person (marina, bento) and a
 * company (aurora). A test usually enters a route with enter, goes through the screens by their
 * visible texts, and signs with signFor. It then checks the screen, the route stack or the bank's
 * own records. Two handles are shared: sandbox holds the bank and the phone, and gateway replaces
 * single answers and counts requests. Amounts in the bank's records are in cents, so -45_600 is a
 * debit of R$ 456,00.
 */
import { cleanup, render, screen, waitFor } from '@testing-library/react';
import { beforeEach, expect, onTestFinished, test, vi } from 'vitest';
import { BASE_BUNDLE, BUNDLES, BundleManager } from '@/core/bundles';
import { defineBundle } from '@/core/define-bundle';
import { FeatureFlag } from '@/core/features';
import { KovShare } from '@/core/files';
import { BundleStage, KovNavigation } from '@/core/navigation';
import { forgetAnswers } from '@/core/query/testing';
import { KovUser } from '@/core/user';
import {
  prepareStage,
  press,
  pressEnter,
  pressLabel,
  pushScreen,
  routes,
  see,
  seeScreen,
  seeStack,
  type,
} from '@/journeys/flow/testing';
import { answering, lostAfter, standBefore } from '@/journeys/testing';
import { drawPdf, SAMPLE_SLIP, SAMPLE_UTILITY_BILL, type Slip, startSandbox } from '@/sandbox';
import '@/ui-kit/register';
import { findCompanyPayment, listCompanyCards, payCompanyTitle, requestPreTitlePaymentSiloc } from './company/operations';
import {
  findPayment,
  payTitle,
  requestPreAgreementPayment,
  requestPreTitlePayment,
  requestValidateTitlePaymentData,
} from './person/operations';
import { billDocument } from './sandbox';
import { billScreens } from './screens';

/**
 * Start and HomeTabContainer only have to exist as routes that the flows begin from or return to,
 * so they render nothing.
 */
const empty = { screen: () => null };
defineBundle({ name: BASE_BUNDLE, scenes: { Start: empty, HomeTabContainer: empty, ...billScreens } });

// Months count from 0, so this is noon on 15 May 2026. The dates in the tests depend on it: 15/05
// is today and 25/05 the due date of the sample slip.
prepareStage(new Date(2026, 4, 15, 12));

let sandbox: ReturnType<typeof startSandbox>;
let gateway: ReturnType<typeof standBefore>;
// A new bank and gateway for each test, so payments and replaced answers don't carry over to the
// next one.
beforeEach(() => {
  sandbox = startSandbox();
  gateway = standBefore(sandbox.bank);
});

/**
 * Takes the latest slip whose issuer's name starts with the text. The cast hides a miss: an
 * unknown issuer gives undefined and fails where the result is used.
 */
const slipOf = (issuer: string) => sandbox.bank.slips.all.findLast((slip) => slip.issuer.name.startsWith(issuer)) as Slip;

/**
 * Unmounts what is on screen and clears the user and the stored answers before logging in, so a
 * second call in one test acts like a new start of the app. The bank and the gateway's replaced
 * answers are kept, which the tests about repeated payments rely on. It waits for Start before
 * pushing the route, and returns the customer's bank record for later checks.
 */
async function enter(who: 'marina' | 'bento' | 'aurora', route: string, params: object, user = 1) {
  cleanup();
  KovUser.clear();
  forgetAnswers();
  const customer = await sandbox.logIn(who, user);
  render(<BundleStage />);
  await seeScreen('Start');
  pushScreen(route, params);
  return customer;
}
/**
 * Goes straight to the detail screen as marina, skipping the entry of the code.
 */
const openBill = (code: string, more = {}) => enter('marina', 'PaymentDetail', { codigoBarraCapturado: code, ...more });

/**
 * The default password is evaluated at each call, so it fits whoever is logged in then: six digits
 * for a company, eight for a person. The action is the full label of the button, so signing also
 * checks the amount and whether the bill is paid or scheduled.
 */
async function signFor(action: string, password = KovUser.isPJ() ? '112233' : '11223344') {
  await see(action);
  await type(/^Senha de \d dígitos/, password);
  await press(action);
}

/**
 * Opens the list by pressing the source selected now, which must be the current account or the
 * card ending in 4821. With another source selected, the first press finds nothing.
 */
async function chooseSource(text: string | RegExp) {
  await press(/^(Conta corrente|Kovara Ouro final 4821)$/);
  await see('À vista');
  await press(text);
}

test("a typing mistake in a slip's code is located, and the slip is paid once even if the response is lost", async () => {
  const { accounts } = await enter('marina', 'Payment', { showCamera: false });
  await press('Continuar');
  await see('Não foi possível identificar o tipo de documento.');
  await press(/^ok$/i);
  await see('Informe os números do boleto ou da conta.');
  const { typedLine } = sandbox.bank.slips.find(SAMPLE_SLIP);
  // Swaps two neighbouring digits, 2718 to 2781, and the message has to name the block that
  // contains them.
  await type('Código de barras', typedLine.replace('2718', '2781'));
  await see('Confira o 2º bloco de números');
  await type('Código de barras', typedLine);
  await press('Continuar');
  await see('para Escola Horizonte Azul');
  await press('Continuar');

  // A wrong password comes first, to show that signing can be repeated on the same screen.
  await signFor('Pagar R$ 456,00', '99999999');
  await see(/Senha incorreta/);
  // The bank carries out the payment but its answer is lost, so the app still has to arrive at the
  // success screen without paying again.
  sandbox.bank.misbehave(payTitle, 'lost after acting');
  await signFor('Pagar R$ 456,00');
  await see('Pagamento realizado');
  // toMatchObject also compares the length of an array, so a second entry for this slip would fail
  // here.
  expect(accounts[0].entries.filter(({ reference }) => reference === SAMPLE_SLIP)).toMatchObject([{ amount: -45_600 }]);
  // PaymentDetail is no longer in the stack, so going back from the success screen can't return to
  // a bill that has been paid.
  expect(routes().map(({ name }) => name)).toEqual(['Start', 'Payment', 'BankSlipSuccess']);

  const shared = vi.spyOn(KovShare, 'shareBase64Image').mockResolvedValue();
  await press('Compartilhar comprovante');
  await waitFor(() => expect(shared).toHaveBeenCalledWith(expect.objectContaining({ mimetype: 'image/png' })));
  await press('Pagar outra conta');
  await seeStack('HomeTabContainer', 'Payment');
});

test.each(['marina', 'aurora'] as const)(
  'a slip that was paid on another phone in the meantime is refused for %s',
  async (who) => {
    const { accounts } = await enter(who, 'Payment', { codigoBarraCapturado: SAMPLE_SLIP });
    const [account] = accounts;
    await see('Pagar com');
    await press('Continuar');
    await see('Pagar R$ 456,00');
    // Pays directly at the bank while the signature screen is already open, so the app can't have
    // known about it when it loaded the bill.
    sandbox.bank.slips.pay({ slip: sandbox.bank.slips.find(SAMPLE_SLIP), from: { account } });
    // Read after that other payment, so the comparison covers only the attempt that is refused.
    const before = account.balance;
    await signFor('Pagar R$ 456,00');
    await see(/Este boleto já foi pago/);
    expect(account.balance).toBe(before);
  },
);

test.each(['marina', 'aurora'] as const)("a response without a receipt doesn't count as a payment for %s", async (who) => {
  // findPayment gets the same empty answer, so looking the payment up can't confirm it either.
  for (const operation of [payTitle, findPayment, payCompanyTitle]) gateway.at(operation, answering(200, { aviso: 'ok' }));
  await enter(who, 'Payment', { codigoBarraCapturado: SAMPLE_SLIP });
  await see('Pagar com');
  await press('Continuar');
  await signFor('Pagar R$ 456,00');
  await see(/^Ainda não sabemos/);
  // A person and a company pay through different operations; the sum covers both and shows that
  // the payment was sent once and not repeated.
  expect(gateway.sent(payTitle) + gateway.sent(payCompanyTitle)).toBe(1);
});

test.each(['marina', 'aurora'] as const)(
  'a slip that can no longer be paid is refused for %s when it is opened, and not after choosing how to pay',
  async (who) => {
    // Two days before the test's today, so the slip has already run out when it is opened.
    sandbox.bank.slips.find(SAMPLE_SLIP).lastDay = new Date(2026, 4, 13);
    await enter(who, 'Payment', { codigoBarraCapturado: SAMPLE_SLIP });
    await see(/O prazo para pagar este boleto terminou/);
    expect(screen.queryByText('Pagar com')).toBeNull();
  },
);

test.each(['marina', 'aurora'] as const)(
  'a bill that is still open after midnight is paid for %s on the new day',
  async (who) => {
    const { accounts } = await enter(who, 'Payment', { codigoBarraCapturado: SAMPLE_SLIP });
    await see('Pagar com');
    await press('Continuar');
    await see('Pagar R$ 456,00');
    // Moves the clock from 15 May to five past midnight on 18 May while the signature screen is
    // open. The signature for the old day is refused, and going back has to offer the new date.
    vi.setSystemTime(new Date(2026, 4, 18, 0, 5));
    await signFor('Pagar R$ 456,00');
    await see(/Volte e continue de novo/);
    await press(/^ok$/i);
    KovNavigation.navigation?.goBack();
    await see('Pagar em 18/05/2026');
    await press('Continuar');
    await signFor('Pagar R$ 456,00');
    await see('Pagamento realizado');
    expect(accounts[0].entries.at(-1)).toMatchObject({ amount: -45_600, reference: SAMPLE_SLIP });
  },
);

test('the payment is signed for the day that the bank has validated', async () => {
  const moved = { dataPagamento: '18/05/2026', valor: 'R$ 456,00' };
  const parametros = Object.entries(moved).map(([chave, valor]) => ({ chave, valor }));
  // The customer keeps today, but the validation answers with 18/05/2026. The signature screen has
  // to follow the answer, so the button says "Agendar" instead of "Pagar".
  gateway.at(requestValidateTitlePaymentData, answering(200, { servicoPagamentoTitulo: { parametros } }));
  await openBill(SAMPLE_SLIP);
  await press('Continuar');
  await see('Agendar R$ 456,00');
  await see('18/05/2026');
});

test('a phone that was only recently released can pay up to the allowance of the chosen day', async () => {
  const { bank } = sandbox;
  // Sends R$ 700,00 today, which leaves R$ 300,00 of an allowance of R$ 1.000,00. The due date has
  // its full allowance, so the R$ 480,00 of the slip fit there but not today.
  bank.move({ from: bank.customers.bento.accounts[0], amount: 70_000, description: 'Pix enviado', isSent: true });
  await enter('bento', 'PaymentDetail', { codigoBarraCapturado: SAMPLE_SLIP });
  await see('Até R$ 300,00');
  await press('Vencimento');
  await see('Até R$ 1.000,00');
  await press('Continuar');
  await see('Agendar R$ 480,00');

  await enter('bento', 'PaymentDetail', { codigoBarraCapturado: SAMPLE_UTILITY_BILL });
  await see('Até R$ 300,00');
  // The same rule for a day from the calendar: choosing the 20th brings back the full R$ 1.000,00.
  // Afterwards the calendar has to open a second time.
  await press('Outra data');
  await press('20');
  await press(/^confirmar$/i);
  await see('Até R$ 1.000,00');
  await press('Outra data');
  await see(/^confirmar$/i);
});

test('a utility bill can be scheduled even if the bank says nothing about the chosen day', async () => {
  await openBill(SAMPLE_UTILITY_BILL);
  await see('Pagar com');
  // Replaced only after the bill is on screen, so opening it succeeds and just the question about
  // the other day is refused.
  gateway.at(requestPreAgreementPayment, answering(422, { error: 'Código inválido' }));
  await press('Vencimento');
  // Waits until the refused request has gone out; otherwise the absence of its message further
  // down would prove nothing.
  await waitFor(() => expect(gateway.sent(requestPreAgreementPayment)).toBe(1));
  await press('Continuar');
  await see(/^Agendar R\$/);
  expect(screen.queryByText(/Código inválido/)).toBeNull();
});

test("on its due date a slip has no discount any more; it's listed as a future entry, and a second payment causes a warning", async () => {
  // Passed as a route param; closing the success screen has to call it with the receipt.
  const paymentModuleCallback = vi.fn();
  const { accounts } = await openBill(SAMPLE_SLIP, { paymentModuleCallback });
  await see('Desconto');
  // Without the price of another day, the slip stays on the one that it has a price for.
  gateway.at(requestPreTitlePayment, answering(503));
  // The price of the due date can't be loaded, so after the message the date has to be 15/05/2026
  // again.
  await press('Vencimento');
  await press(/^ok$/i);
  await see('Pagar em 15/05/2026');
  // Without an answer as second argument the replacement is lifted, and the same press now works.
  // The discount goes, and the amount rises from R$ 456,00 to R$ 480,00.
  gateway.at(requestPreTitlePayment);
  await press('Vencimento');
  await waitFor(() => expect(screen.queryByText('Desconto')).toBeNull());
  await press('Continuar');
  await signFor('Agendar R$ 480,00');
  await see('Pagamento agendado');
  await pressLabel('Fechar');
  expect(paymentModuleCallback).toHaveBeenCalledWith({
    paid: expect.objectContaining({ comprovante: expect.stringContaining('AGENDAMENTO') }),
  });
  // Scheduling puts the slip in the list of future entries, exactly once.
  expect(accounts[0].scheduled.filter(({ reference }) => reference === SAMPLE_SLIP)).toHaveLength(1);

  await openBill(SAMPLE_SLIP);
  await press('Continuar');
  await see(/outro pagamento com dados idênticos/);
  // The warning has to come before the signature, so there must be no password field yet.
  expect(screen.queryByLabelText('Senha de 8 dígitos')).toBeNull();
  await press('Voltar');
  await seeScreen('PaymentDetail');
  // Ten days after 15/05 is the due date, when the bank carries out the scheduled payment.
  sandbox.bank.clock.advance(10);
  expect(sandbox.bank.slips.find(SAMPLE_SLIP).state).toBe('paid');
});

// Each row holds the customer, the text to read and the bundle calls expected. The empty list for
// aurora means that the statement isn't opened for her.
test.each([
  ['marina', /Confira aqui/, [[BUNDLES.EXTRATO, { showsFuture: true }, 'AccountStatementEntry']]],
  // A company's bill may also wait for the second signature.
  ['aurora', /Confira no extrato, em “Futuros”, e em “Pendências”/, []],
] as const)('after a lost answer to a scheduled bill, %s reads where it would be', async (who, where, opened) => {
  // Stands in for opening the statement, so just the arguments are checked; it is restored even if
  // the test fails.
  const openBundle = vi.spyOn(BundleManager, 'openBundle').mockResolvedValue(true);
  onTestFinished(() => openBundle.mockRestore());
  for (const operation of [payTitle, payCompanyTitle]) gateway.at(operation, answering(504));
  await enter(who, 'Payment', { codigoBarraCapturado: SAMPLE_SLIP });
  await press('Vencimento');
  await see('Pagar em 25/05/2026');
  await press('Continuar');
  await signFor('Agendar R$ 480,00');
  await see(where);
  await waitFor(() => expect(openBundle.mock.calls).toMatchObject(opened));
});

test.each(['marina', 'aurora'] as const)('%s is asked once whether to pay a bill again after a lost answer', async (who) => {
  // The payment is lost on its way back and the lookups fail as well, so the app has no way to
  // learn what happened.
  for (const operation of [payTitle, payCompanyTitle]) gateway.at(operation, lostAfter);
  for (const operation of [findPayment, findCompanyPayment]) gateway.at(operation, answering(503));
  // Runs twice. As enter clears the stored answers but not the bank, the second run meets the
  // payment left by the first.
  const pay = async () => {
    await enter(who, 'Payment', { codigoBarraCapturado: SAMPLE_SLIP });
    await see('Pagar com');
    await press('Continuar');
  };
  await pay();
  await signFor('Pagar R$ 456,00');
  await see(/^Ainda não sabemos/);
  await pay();
  await see(/outro pagamento com dados idênticos/);
  await press('Pagar de novo');
  await signFor('Pagar R$ 456,00');
  // One request from the first attempt and one from "Pagar de novo"; a sum of 3 would mean that
  // something was sent without being asked for.
  await waitFor(() => expect(gateway.sent(payTitle) + gateway.sent(payCompanyTitle)).toBe(2));
});

test('after a wrong card code a new one is requested, and it never appears in a route or event', async () => {
  const { cards } = await openBill(SAMPLE_UTILITY_BILL);
  await see('Pagar com');
  await chooseSource(/^Limite R\$ 10/);
  await type('CVV', '977');
  await pressEnter('CVV');
  await seeScreen('PaymentDetail');
  // Looks for the code as a complete quoted value in the params of all open routes and in the
  // reported events, so the same digits within a longer number don't count.
  expect(JSON.stringify([routes().map(({ params }) => params), sandbox.phone.reported])).not.toMatch(/"977"/);
  await press('Continuar');
  await see(/O código de segurança não confere/);
  await press(/^ok$/i);

  // The refused code must not be reused: pressing the same button now asks for the CVV again.
  await press('Continuar');
  await type('CVV', '123');
  await pressEnter('CVV');
  await signFor('Pagar R$ 187,90');
  await see('Pagamento realizado');
  expect(cards[0].purchases.at(-1)).toMatchObject({ amount: 18_790, description: 'Luz do Planalto' });
});

test("instalments don't require the code, and show what they cost", async () => {
  const { cards } = await openBill(SAMPLE_SLIP);
  await see('Pagar com');
  await chooseSource(/^Parcelado · Limite R\$ 10/);
  await seeScreen('PaymentDetail');
  await press('Continuar');
  await press('3 parcelas');
  await press('Custo efetivo total');
  await see('2,99%');
  // Three instalments of R$ 161,18 make R$ 483,54, so R$ 27,54 more than the slip's R$ 456,00. The
  // signature, the success screen and the card purchase must all show the total.
  await press('Continuar com 3x de R$ 161,18');
  await signFor('Pagar R$ 483,54');
  await see('Pagamento realizado');
  await see('R$ 483,54');
  expect(cards[0].purchases.at(-1)).toMatchObject({ amount: 48_354, instalments: 3 });
});

test('points can be used after the customer has seen how many are needed; consumer credit opens a native screen', async () => {
  const visit = vi.spyOn(sandbox.phone.holder, 'visitNativeScreen');
  const marina = await openBill(SAMPLE_UTILITY_BILL);
  await see('Pagar com');
  await chooseSource('Crédito pessoal');
  await seeScreen('PaymentDetail');
  await press('Continuar');
  // The native screen gets the amount as text with a decimal comma and no currency sign.
  expect(visit).toHaveBeenCalledWith('tela/PagamentoParcelado/outrasOpcoes', expect.objectContaining({ valor: '187,90' }));

  // Pressed directly because chooseSource expects the account or the card to be selected, and here
  // it is personal credit.
  await press('Crédito pessoal');
  await press('Pontos Pontara');
  // R$ 187,90 at 50 points per real are 9.395 points, the number that is taken from the balance of
  // 31.400 at the end.
  await see(/custa 9\.395 pontos/);
  await press('Usar meus pontos');
  await see(/^Cada ponto Pontara/);
  await press('Continuar');
  await see('9.395');
  await signFor('Pagar R$ 187,90');
  await see('Pagamento realizado');
  expect(marina.points).toBe(31_400 - 9_395);
});

test("a copied bill is paid from savings with the payer's amount and additional fields, and the clipboard is cleared", async () => {
  const { KovRNClipboard } = sandbox.phone as Required<typeof sandbox.phone>;
  // The code sits in a sentence with another number, 2026, so the app has to pick it out of the
  // text.
  KovRNClipboard.setString?.(`Segue a taxa de 2026: ${slipOf('Taxa').typedLine}`);
  const { accounts } = await enter('marina', 'Payment', { pasteOk: true });
  await see('Pagar com');
  await press('Continuar');
  await see('Digite quanto você quer pagar');
  // The fields take digits as cents: 7500 is R$ 75,00 and 150000 is R$ 1.500,00. The second is
  // additional information, so only R$ 75,00 leave the savings account, accounts[1].
  await type(/^Valor$/, '7500');
  await type(/^Valor da receita/, '150000');
  await chooseSource('Poupança');
  await seeScreen('PaymentDetail');
  await press('Continuar');
  await see('R$ 1.500,00');
  await signFor('Pagar R$ 75,00');
  await see('Pagamento realizado');
  expect(accounts[1].entries.at(-1)).toMatchObject({ amount: -7_500, description: 'Pagamento de conta' });
  expect(await KovRNClipboard.getString?.()).toBe('');
});

test.each([true, false])(
  'the code of a PDF is entered automatically, and automatic debit depends on its parameter (%s)',
  async (isOffered) => {
    // Answers true for this one flag at most, so other flags can't change the flow.
    vi.spyOn(FeatureFlag, 'isFeatureEnabledRuleException').mockImplementation(
      (name) => name === 'SHOW_DBT_AUT_OFFER' && isOffered,
    );
    await enter('marina', 'Payment', { showCamera: false });
    await press('Ler de um PDF'); // the customer chooses a picture instead
    await see('Não foi possível ler o código de barras do arquivo.');
    await press(/^ok$/i);
    // Draws a real PDF of the bill, so the code is read from a document and not supplied by the
    // test. The file is handed over for one choice only, as the bytes decoded from Base64.
    const pdf = await drawPdf(billDocument(slipOf('Luz'), new Date()));
    vi.spyOn(sandbox.phone.holder, 'chooseFile').mockResolvedValueOnce(new Blob([Buffer.from(pdf, 'base64')]));
    await press('Ler de um PDF');
    await see('Pagar com');
    await press('Continuar');
    await signFor('Pagar R$ 187,90');
    await see('Pagamento realizado');
    if (isOffered) await see(/^As próximas contas são pagas/);
    else expect(screen.queryByText('Pôr em débito automático')).toBeNull();
  },
);

test('after three failed validations a slip starts again; another code replaces it', async () => {
  gateway.at(requestValidateTitlePaymentData, answering(422, { error: 'Fora do horário' }));
  await openBill(SAMPLE_SLIP);
  await see('Desconto');
  await press('Vencimento');
  for (let tries = 0; tries < 3; tries += 1) {
    // Waits for the discount to go, as it doesn't apply on the due date, and in later rounds for
    // the previous error to close, so that the next one is surely new.
    await waitFor(() => expect(screen.queryByText(/^(Desconto|Fora do horário)/)).toBeNull());
    await press('Continuar');
    await see(/Fora do horário/);
    await press(/^ok$/i);
  }
  // After the third refusal the chosen due date is dropped and the slip is back at today.
  await see('Pagar em 15/05/2026');

  // Keeps the other params and changes just the code, to show that the open screen loads the new
  // bill instead of keeping the old one.
  const params = { ...routes().at(-1)?.params, codigoBarraCapturado: SAMPLE_UTILITY_BILL };
  KovNavigation.navigation?.navigate('PaymentDetail', params);
  await see('para Luz do Planalto');
});

test("a company's large slip is only paid after its second employee has signed", async () => {
  // Looked up once and used in both rounds, so its state shows what the two signatures did to the
  // same slip.
  const slip = slipOf('Moinho');
  for (const [user, ending, state] of [
    [1, 'Falta uma assinatura', 'open'],
    [2, 'Pagamento realizado', 'paid'],
  ] as const) {
    await enter('aurora', 'Payment', { codigoBarraCapturado: slip.typedLine }, user);
    await see('Pagar com');
    await press('Continuar');
    await signFor('Pagar R$ 7.420,00');
    await see(ending);
    // The company enters by 'Payment' but ends up on 'PaymentPJ', and the success route is the
    // same whether or not a signature is still missing.
    expect(routes().map(({ name }) => name)).toEqual(['Start', 'PaymentPJ', 'BankSlipSuccessPJ']);
    expect(slip.state).toBe(state);
  }
});

test('if the cards fail a company can still pay, if another date fails it returns to the suggested one, and if the bill fails to its code', async () => {
  // Only the cards fail; the bill itself loads, so the customer gets a notice and can go on.
  gateway.at(listCompanyCards, answering(422, { error: 'Cartões indisponíveis' }));
  await enter('aurora', 'PaymentPJ', { codigoBarraCapturado: SAMPLE_SLIP });
  await see('Desconto');
  await see(/^Não foi possível consultar os cartões da empresa/);
  await press('Vencimento');
  await see('Pagar em 25/05/2026');
  // Set after the bill has loaded, so at first only the change of date fails and the screen
  // returns to 15/05/2026 at R$ 456,00.
  gateway.at(requestPreTitlePaymentSiloc, answering(422, { error: 'Consulta indisponível' }));
  await press('Vencimento');
  await see(/Consulta indisponível/);
  await press(/^ok$/i);
  await see('Pagar em 15/05/2026');
  await see('R$ 456,00');

  // The replaced answer still applies and the stored ones are gone, so this time opening the bill
  // fails and the customer is left at the entry of the code.
  await enter('aurora', 'PaymentPJ', { codigoBarraCapturado: SAMPLE_SLIP });
  await see(/Consulta indisponível/);
  await press(/^ok$/i);
  await seeScreen('PaymentPJ');
});

test('with its parameter a company can type the code over the camera image, must fill in additional fields, and pays by card', async () => {
  // Turns on just this parameter, by which the code can be typed while the camera is in use.
  vi.spyOn(FeatureFlag, 'isFeatureEnabled').mockImplementation((name) => name === 'PGTO_QOR_PJ');
  const fields: Slip['fields'] = [{ label: 'Inscrição', mask: 'TEXTO', help: 'Número da inscrição' }];
  // Issues a new bill of R$ 300,00 with a text field of its own, which has to be filled in before
  // the payment can go on.
  const { typedLine } = sandbox.bank.slips.issue({ kind: 'CONVENIO', issuer: { name: 'Prefeitura' }, amount: 30_000, fields });
  const { cards } = await enter('aurora', 'Payment', {});
  await press('Digitar código');
  await type('Código de barras', typedLine);
  await press('Continuar');
  await press('Saldo Disponível');
  await press('Kovara Empresa final 4821');
  // Waits for the list of sources to close, so that the next press reaches the screen below it.
  await waitFor(() => expect(screen.queryByText('Saldo Disponível')).toBeNull());
  await press('Continuar');
  await see(/obrigatório/i);
  await type(/^Número da inscrição/, '4471');
  await press('Continuar');
  await press(/^2x de/);
  // Blocked after the instalments were chosen, so only the payment itself can discover it. Once
  // the card is released, signing again on the same screen has to work.
  cards[0].isBlocked = true; // on another phone
  await signFor('Pagar R$ 313,54');
  await see(/^Este cartão está bloqueado/);
  await press(/^ok$/i);
  cards[0].isBlocked = false;
  await signFor('Pagar R$ 313,54');
  await seeScreen('AgreementSuccessPJ');
  await see('4471');
  // Two instalments of R$ 156,77 make the R$ 313,54 that were signed for.
  expect(cards[0].purchases.at(-1)).toMatchObject({ amount: 31_354, instalments: 2, description: 'Prefeitura' });
  expect(JSON.stringify(sandbox.phone.reported)).toContain('PAGAMENTO||DIGITAR_CODIGO_BARRAS');
});
