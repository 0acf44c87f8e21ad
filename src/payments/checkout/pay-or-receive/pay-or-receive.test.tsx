/*
 * Drives the whole journey of asking for and paying money through its real screens, against a
 * sandbox bank that starts afresh for each test. Tests open a screen with enter, act by visible
 * texts, and then check both what is shown and what the bank has recorded. Where the sandbox
 * wouldn't fail by itself, the gateway in front of it gives a prepared answer for one operation.
 * Amounts typed into fields and kept by the bank are in cents, while those in route params are in
 * reais.
 */
import { act, cleanup, fireEvent, render, screen, waitFor } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';
import { ratingsOf } from '@/base/shared/rating/sandbox';
import { consumerCreditScreens } from '@/bundles/base/screens';
import { type AccountRecord, AccountManagerPersistenceAS as accounts } from '@/core/accounts';
import { AnalyticsCentral } from '@/core/analytics';
import { BASE_BUNDLE } from '@/core/bundles';
import { defineBundle } from '@/core/define-bundle';
import { KovShare } from '@/core/files';
import { BundleStage, KovNavigation, pressBack } from '@/core/navigation';
import { forgetAnswers } from '@/core/query/testing';
import { customerSecrets } from '@/core/storage';
import { KovUser } from '@/core/user';
import { prepareStage, press, pressEnter, pressLabel, pushScreen, routes, see, seeScreen, type } from '@/journeys/flow/testing';
import { answering, standBefore } from '@/journeys/testing';
import { startSandbox } from '@/sandbox';
import '@/ui-kit/register';
import type { CodeCameraProps } from '@/ui-kit/scanner/camera';
import { checkoutPayerScreens } from '../payer/screens';
import { COMPANY_PILOT, canReceive, customerNumberOf, getAccountAccessibilityText, isTokenOf } from './asking/accounts';
import { createPaymentRequest, obtainToken } from './asking/operations';
import { tokens } from './asking/sandbox';
import { fillOptionCard } from './paying/card-option';
import { issueRequestSlip } from './paying/operations';
import { PAY_OR_RECEIVE_CREDIT_CARD, PAY_OR_RECEIVE_NEW_CHECKOUT, PAY_OR_RECEIVE_NEW_CHECKOUT_B } from './paying/options';
import { listPaymentRequests, requestPaymentDetail, shelvePaymentRequest, updatePayments } from './requests/operations';
import { recordOf, requests, SAMPLE_REQUESTS } from './requests/sandbox';
import { payOrReceiveScreens } from './screens';

/**
 * The scanner's latest props, so that a test can call onRead as if the camera had seen a code.
 * Stays undefined until a scanner is rendered.
 */
let camera: CodeCameraProps | undefined;
// Vitest moves this call above the imports, so the scanner screen gets this component. That works
// with the variable above because it is only assigned when the component renders.
vi.mock('@/ui-kit/scanner/CodeCamera', () => ({
  CodeCamera(props: CodeCameraProps) {
    camera = props;
    return null;
  },
}));

const empty = { screen: () => null };
/**
 * Destinations outside this journey. They render nothing, since the tests only check that they
 * were reached and with which params.
 */
const others = {
  Start: empty,
  HomeTabContainer: empty,
  LoginModal: empty,
  ServiceRatingScreen: empty,
  DocumentPreviewScreen: empty,
};
defineBundle({
  name: BASE_BUNDLE,
  scenes: { ...others, ...checkoutPayerScreens, ...consumerCreditScreens, ...payOrReceiveScreens },
});

// Months count from zero, so 4 is May. The day has to be fixed because the name of the saved image
// contains it.
prepareStage(new Date(2026, 4, 15, 12));

let sandbox: ReturnType<typeof startSandbox>;
let gateway: ReturnType<typeof standBefore>;
// A new bank for each test means that balances, pilots and requests changed by one test don't
// reach the next. The gateway has to be created after the sandbox, as it wraps that bank.
beforeEach(async () => {
  KovUser.clear();
  sandbox = startSandbox();
  gateway = standBefore(sandbox.bank);
});

type Who = 'marina' | 'bento' | 'aurora' | 'rafael';
const { bentos, bentosOpen, collection, rent } = SAMPLE_REQUESTS;
/**
 * Finds a request by position: the sample with the id bentos comes first and ids count up by one,
 * so bentos + 2 is at index 2. Reordering the samples would break this.
 */
const requestOf = (id: number) => requests(sandbox.bank)[id - bentos];
/**
 * Requests are appended, so the last one is the latest. Comparing it before and after an action
 * shows whether anything was created.
 */
const newest = () => requests(sandbox.bank).at(-1);

async function logIn(who: Who) {
  await sandbox.logIn(who);
  return KovUser.account as AccountRecord;
}

/**
 * Acts like a restart of the app: the old screens, the login and cached answers go, while the
 * sandbox and stored secrets remain. Calling it twice in a test therefore shows what survives.
 * Without a customer, the screen opens before any login. The stage must show Start before a screen
 * can be pushed onto it.
 */
async function enter(who: Who | undefined, route: string, params?: object) {
  cleanup();
  KovUser.clear();
  forgetAnswers();
  if (who) await logIn(who);
  render(<BundleStage />);
  await seeScreen('Start');
  pushScreen(route, params);
}

/** Completes the login above the current screen. */
async function passLogin(who: Who) {
  await seeScreen('LoginModal');
  // Taken from the route before goBack removes it. The order then follows a real login: the
  // customer is known first, the modal closes, and only then does the waiting screen continue.
  const { onLoginSuccess } = routes().at(-1)?.params ?? {};
  await logIn(who);
  KovNavigation.navigation?.goBack();
  onLoginSuccess({ from: 'the login' });
}

/**
 * The value is typed as digits of cents, so '15000' means R$ 150,00. An empty value leaves the
 * amount open.
 */
async function askFor(value: string, description: string) {
  await type('Valor', value);
  await type('Descrição', description);
  await press('Criar solicitação');
}

/**
 * Waits for the button first, because the password field belongs to the confirmation that appears
 * with it.
 */
async function signFor(action: string | RegExp) {
  await see(action);
  await type(/^Senha de 8 dígitos/, '11223344');
  await press(action);
}

test('the tutorial appears once; a request is created, sent and saved; the next one needs no login, but its payments do', async () => {
  const [shareUrl, shareFile] = [vi.spyOn(KovShare, 'shareUrl'), vi.spyOn(KovShare, 'shareBase64')];
  const onCloseTutorial = vi.fn();
  await enter('marina', 'PayOrReceiveInitial', { onCloseTutorial });
  await see('Peça dinheiro sem complicação');
  await pressLabel(/^fechar$/i);
  await press('Nova solicitação');
  // Turning to the next step after closing the tutorial must not report the closing a second time.
  expect(onCloseTutorial).toHaveBeenCalledOnce();
  await press('Aceitar boleto');
  await askFor('15000', 'Aluguel');
  await press('Enviar link');
  await press('Salvar para impressão');
  expect(shareUrl.mock.lastCall?.[0].message).toMatch(/^Marina.*150,00 \(Aluguel\).*https:/);
  expect(shareFile.mock.lastCall?.[0]).toMatchObject({ fileName: 'Aluguel_15_05_2026.png', mimetype: 'image/png' });
  // The key has branch and account without their check digits. The token stored on the device has
  // to be the very one the bank handed out, or the request without a login below would be refused.
  expect(tokens(sandbox.bank).has((await customerSecrets().get('pay-or-receive token:1234-45678')) ?? '')).toBe(true);

  // Read before enter, which clears KovUser. Before a login, the route's params are the only way
  // for the screen to know the account.
  const { account: selectedAccount, currentClient: selectedClient } = KovUser;
  await enter(undefined, 'PayOrReceiveInitial', { selectedAccount, selectedClient });
  await press('Nova solicitação');
  await askFor('', 'Vaquinha');
  await press('Acompanhar pagamentos');
  // Slips are accepted although the option wasn't pressed this time: useBilletIndicator had stored
  // the choice for this account. The empty value became an amount of 0.
  expect(newest()).toMatchObject({ takesSlips: true, charge: { name: 'Vaquinha', amount: 0 } });
  await passLogin('marina');
  await see('0 Pagamentos');
  await see('Aberto');
  await see('Arquivar');
  pressBack();
  // The params are those that passLogin gave to onLoginSuccess, so leaving after a login on the
  // way leads to a home that received the login's result.
  await waitFor(() => expect(routes()).toMatchObject([{ name: 'HomeTabContainer', params: { from: 'the login' } }]));
});

test('the pages of the tutorial turn at every press, and going back from the first one leaves it', async () => {
  await enter('bento', 'PayOrReceiveInitial');
  // There are three pages: two presses lead to the last one. Of the three steps back, two return
  // to the first page and the third leaves the tutorial.
  for (const _ of [1, 2]) await press('AVANÇAR');
  await see('Começar');
  for (const _ of [1, 2, 3]) await act(async () => void pressBack());
  await seeScreen('Start');
});

test('customers who created a request are invited to the survey until they answer it', async () => {
  await enter('marina', 'PayOrReceiveReceiving');
  await askFor('2000', 'Pizza');
  await press(/^O que você achou/);
  await seeScreen('ServiceRatingScreen');
  const { parameters, setInitStar } = routes().at(-1)?.params ?? {};
  // Stands in for the rating screen, which is empty here. The sandbox stops offering the survey
  // once a rating has its researchId, so parameters must contain that number. The callback then
  // tells the inviting screen to look again.
  ratingsOf(sandbox.bank.customers.marina).push({ ...parameters, quantidadeEstrela: 5, listaMotivo: [] });
  setInitStar();
  await waitFor(() => expect(screen.queryByText(/^O que você achou/)).toBeNull());
});

test('customers without an account can pay before a login, but not ask for money', async () => {
  const selectedAccount = await logIn('rafael');
  const selectedClient = KovUser.currentClient;
  await enter(undefined, 'PayOrReceiveInitial', { selectedAccount, selectedClient });
  await pressLabel(/^fechar$/i);
  await see('Colar link');
  expect(screen.queryByText('Nova solicitação')).toBeNull();
});

test('a company that logs in on the way no longer has the option to pay', async () => {
  // Nobody is known yet, so paying is still on offer. It must disappear once the login turns out
  // to be that of a company, even though the initial screen was already open below.
  await enter(undefined, 'PayOrReceiveInitial');
  await pressLabel(/^fechar$/i);
  await see('Colar link');
  await press('Minhas solicitações');
  await passLogin('aurora');
  await seeScreen('PayOrReceiveRequests');
  KovNavigation.navigation?.goBack();
  await waitFor(() => expect(screen.queryByText('Colar link')).toBeNull());

  // Nor can it pay by a link in a message.
  pushScreen('PayOrReceiveCheckout', { paymentID: bentos });
  await see('Este serviço é para pessoas');
  await seeScreen('PayOrReceiveInitial');
});

test('if the bank refuses a token the customer logs in; changing the account requires a confirmation before anything is created', async () => {
  const selectedAccount = await logIn('marina');
  // Replaces the token that the device holds for this account, so the attempt without a login uses
  // one that the bank never handed out.
  await customerSecrets().put('pay-or-receive token:1234-45678', 'worn out');
  const before = newest();
  await enter(undefined, 'PayOrReceiveReceiving', { selectedAccount });
  gateway.at(createPaymentRequest, answering(401, { error: 'Token expirado' }));
  await askFor('2000', 'Pizza');
  await seeScreen('LoginModal');
  // Without a prepared answer, calls to this operation reach the sandbox again.
  gateway.at(createPaymentRequest);
  await passLogin('bento');
  await see('Esta não é a conta escolhida');
  // The form was filled in for Marina's account, but Bento logged in. Until he confirms, the
  // newest request must be the same object as before.
  expect(newest()).toBe(before);
  await press('Receber nesta');
  await seeScreen('PayOrReceiveRequestDetail');
  expect(newest()?.account.owner).toBe(sandbox.bank.customers.bento);
});

test('after a lost answer, a request is found in the list; without a login, customers see the list, and are asked before another is created', async () => {
  await enter('marina', 'PayOrReceiveReceiving');
  // The bank creates the request but its answer gets lost. The screen can still offer to send the
  // link because it finds the request in the list, which is why newest returns it here.
  sandbox.bank.misbehave(createPaymentRequest, 'lost after acting');
  await askFor('15000', 'Aluguel');
  await see('Enviar link');
  const former = newest();
  const { account: selectedAccount } = KovUser;
  await enter(undefined, 'PayOrReceiveReceiving', { selectedAccount });
  // This time the call never reaches the bank, but the app can't tell that from a lost answer. The
  // list would settle it, and that requires a login.
  gateway.at(createPaymentRequest, answering(504));
  await askFor('15000', 'Aluguel');
  await see(/^Ainda não sabemos se “Criar solicitação de R\$\s150,00 \(Aluguel\)” deu certo/);
  await press(/^OK$/i);
  gateway.at(createPaymentRequest);
  await passLogin('marina');
  await seeScreen('PayOrReceiveRequests');
  pressBack();
  await press('Criar solicitação');
  // The earlier request has the same amount and description, so creating another one takes a
  // second, explicit press.
  await press(/mesmo assim$/);
  await see('Enviar link');
  expect(newest()).not.toBe(former);
});

test('a company chooses its account before logging in; without a token nothing is created', async () => {
  // Has to precede the login, as canReceive looks for the pilot in the account record that the
  // login returns.
  sandbox.bank.customers.aurora.pilots.push(COMPANY_PILOT);
  const selectedAccount = await logIn('aurora');
  const before = newest();
  await enter(undefined, 'PayOrReceiveReceiving', { selectedAccount });
  await askFor('2000', 'Bolo');
  await press('Escolha a conta que vai receber');
  await press('Chave KE100001');
  await press(/Conta 80321-0/);
  // Choosing an account must return to the form that was already open, not put a second one on top
  // of it.
  await waitFor(() => expect(routes().map(({ name }) => name)).toEqual(['Start', 'PayOrReceiveReceiving']));
  // The call succeeds but contains no token. fetchToken must fail on this instead of passing an
  // undefined token on, and the customer is sent to the logged-in area with nothing created.
  gateway.at(obtainToken, answering(200, {}));
  await press('Criar solicitação');
  await seeScreen('LoginModal');
  // The login then asks for the password of this account, and not of the company's first one.
  expect(routes().at(-1)?.params).toMatchObject({ automaticLogin: true, branch: '1234-5', number: '80321-0' });
  await passLogin('aurora');
  await see('Serviço indisponível temporariamente. Tente criar sua solicitação pela área logada.');
  await seeScreen('Start');
  expect(newest()).toBe(before);
});

test('accounts on offer, how screen readers describe them, and who a request belongs to', async () => {
  const [person, company] = [await logIn('marina'), await logIn('aurora')];
  const inPilot = { ...company, pilotList: [COMPANY_PILOT] };
  const offered = [
    person,
    { ...company, pilotList: [] },
    inPilot,
    { ...inPilot, idAccount: 'unknown', accountPJ: { idAccountPJ: 'x' } },
  ];
  // In order: a person can receive, a company outside the pilot can't, one in the pilot can, and a
  // company account that its client doesn't list can't.
  expect(offered.map(canReceive)).toEqual([true, false, true, false]);
  // Empties the list of accounts on the stored client itself. The same company account that was
  // accepted above is now refused, so being in the pilot isn't enough. This has to come after the
  // check above.
  Object.assign(accounts.findClientForAccount(company) ?? {}, { contas: [] });
  expect(canReceive(inPilot)).toBe(false);

  const named = { ...person, nickname: 'Ma' };
  // Check digits are read out separately from the numbers. If the account has a key, as in the
  // next case, the key takes the place of both numbers.
  expect(getAccountAccessibilityText(named)).toBe('Ma - Agência: 1234. Dígito 5. Conta-corrente: 45678. Dígito 9');
  expect(getAccountAccessibilityText({ ...named, accountAAI: { chaveCliente: 'KA1' } })).toBe('Ma - Chave: KA1');
  const requesters = [
    { ...person, mciPJ: 9 },
    { ...company, mci: undefined },
    { ...person, mci: undefined },
  ];
  // An mciPJ goes first, so 9 gives '9' as a string. Without an mci, a number is still found for
  // both the company and the person.
  expect(requesters.map(customerNumberOf)).toEqual(['9', '700200201', '700100101']);
});

// The numbers of a token come without check digits and must match in full: 4567 is only the
// beginning of 45678 and is rejected.
test.each([
  [1234, 45678, true],
  [1234, 4567, false],
])('a token for %s and %s is for branch 1234-5 and account 45678-9: %s', async (agencia, conta, isIts) => {
  const { accountPF } = await logIn('marina');
  expect(isTokenOf(accountPF, { token: 't', agencia, conta })).toBe(isIts);
});

test('archiving only requires a confirmation if slips are open, and requests with payments stay in the list', async () => {
  await logIn('bento');
  // Bento issues a slip for Marina's request but doesn't pay it. An open slip is what makes
  // archiving ask for a confirmation.
  await issueRequestSlip({ paymentID: rent, valor: 350 });
  await enter('marina', 'PayOrReceiveRequests');
  const archive = async (name: string) => {
    fireEvent.keyDown((await see(name))[0], { key: 'ArrowLeft' }); // shows the button, as a swipe does
    await pressLabel(`Arquivar ${name}`);
  };

  await archive('Aluguel da casa de praia');
  await press('Manter');
  // Declining must leave the slip payable. Only the confirmed attempt below cancels it and takes
  // the request off the list.
  expect(requestOf(rent).slips[0].isCancelled).toBeFalsy();
  await archive('Aluguel da casa de praia');
  await see(/serão invalidados/);
  await press('Arquivar');
  await waitFor(() => expect(screen.queryByText('Aluguel da casa de praia')).toBeNull());
  expect(requestOf(rent).slips[0].isCancelled).toBe(true);

  // This request is archived without a question. As it already has payments, it stays in the list
  // and is marked as archived.
  await archive('Vaquinha da viagem');
  await press('Arquivada · 3 Pagamentos');
  await see('Esta solicitação não recebe mais pagamentos.');
  expect(screen.queryByText('Salvar para impressão')).toBeNull();

  // Opened by id alone and with cached answers gone, so the archived state has to come from the
  // bank and not from the list item.
  await enter('marina', 'PayOrReceiveDetailItem', { id: collection });
  await see('Esta solicitação não recebe mais pagamentos.');
});

test.each([
  ['by its number', () => ({ id: rent })],
  ['for another account than the one in the list', () => ({ item: recordOf(requestOf(rent)) })],
])('a request opened %s shows its date, can be renamed, and stays active if archiving fails', async (_, named) => {
  // With an empty list, the detail screen has to work from the id or the item it was given.
  gateway.at(listPaymentRequests, answering(200, { solicitacoesDePagamentoPorMes: [] }));
  // A refused update of payments mustn't keep the request from being shown.
  gateway.at(updatePayments, answering(422));
  await enter('marina', 'PayOrReceiveDetailItem', named());
  await see('14/05/2026');
  await press('Aluguel da casa de praia');
  await type('Descrição', 'Casa de praia');
  await press('Salvar');
  await see('Casa de praia');
  // After the refusal is dismissed, the button for saving is still there, which an archived
  // request wouldn't have.
  gateway.at(shelvePaymentRequest, answering(422, { error: 'Agora não' }));
  await press('Arquivar');
  await see(/^ok$/i);
  await see('Salvar para impressão');

  // Without a link, it can still be active.
  gateway.at(requestPaymentDetail, answering(200, { total: 0, qrCode: '', pagamentos: [] }));
  await enter('marina', 'PayOrReceiveDetailItem', named());
  await see('Esta solicitação está sem link de pagamento.');

  // If the bank refuses to list payments, the rest remains.
  gateway.at(requestPaymentDetail, answering(422, { error: 'Sem pagamentos' }));
  await enter('marina', 'PayOrReceiveDetailItem', named());
  await Promise.all([see('Sem pagamentos'), see('Casa de praia')]);

  // Lifts the refusal first, so that the message below comes from Bento asking for a request that
  // isn't his.
  gateway.at(requestPaymentDetail);
  await enter('bento', 'PayOrReceiveDetailItem', { id: collection });
  await see(/Não encontramos esta solicitação/);
});

test('when paying by card the payer bears the surcharge and the recipient gets everything at once', async () => {
  const sendEvent = vi.spyOn(AnalyticsCentral.getInstance(), 'sendEvent');
  const { marina, bento } = sandbox.bank.customers;
  marina.pilots.push(PAY_OR_RECEIVE_CREDIT_CARD, PAY_OR_RECEIVE_NEW_CHECKOUT_B);
  const before = bento.accounts[0].balance;
  // The value in the params is ignored: the request is for R$ 100,00, and the bank's amount
  // counts.
  await enter('marina', 'PayOrReceiveCheckout', { paymentID: bentos, value: '1' });
  await see(/^Pagar para Bento/);
  await see(/2x de R\$\s52,12/);
  await press('Cartão de crédito');
  await see(/o total é R\$\s109,55/);
  await press('Continuar');
  await see('Tarifa do cartão');
  await see(/^Sem juros/);
  await signFor(/^Pagar R\$\s109,55/);
  await type('CVV', '123');
  await pressEnter('CVV');
  await seeScreen('PayOrReceivePayingSuccess');
  // The route has reais and the bank cents. Of the 109.55 charged to the card, 9.55 is the
  // surcharge, so the purchase is 10,955 cents while Bento's balance rises by exactly 10,000.
  expect(routes().at(-1)?.params).toMatchObject({ installments: 1, installmentValue: 109.55, value: 100 });
  expect(requestOf(bentos).charge.payments).toMatchObject([{ purchase: { amount: 10_955 } }]);
  expect(bento.accounts[0].balance - before).toBe(10_000);
  const chosen = { tipo_pagamento: '2', paymentID: bentos, option: 'onCard', value: 109.55 };
  expect(sendEvent).toHaveBeenCalledWith('Pagar ou Receber:Pagamento', expect.objectContaining(chosen));
  await pressLabel('Fechar');
  await waitFor(() => expect(routes()).toMatchObject([{ name: 'HomeTabContainer' }]));
});

test('customers who only have a digital card can pay with it', async () => {
  const { marina } = sandbox.bank.customers;
  marina.pilots.push(PAY_OR_RECEIVE_CREDIT_CARD);
  // Leaves no physical card, so the option must not depend on having one.
  for (const card of marina.cards) card.isDigital = true;
  await enter('marina', 'PayOrReceiveCheckout', { paymentID: bentos });
  await press('Cartão de crédito');
  await see(/o total é R\$\s109,55/);
});

test('a saved card can pay a request without any pilot, and a caller that shows the result itself does so', async () => {
  // Returning true tells the card screen that the caller shows the result, so it must not open its
  // own. The last check confirms that the route hasn't changed.
  const onPaymentSuccess = vi.fn(() => true);
  const { number: solicitationNumber } = requestOf(bentos).charge;
  const shown = { profileUserDataParms: { nomeClienteDestino: 'Bento' }, transactionName: 'Churrasco', value: 100 };
  await enter('marina', 'PayOrReceiveCardPayment', { ...shown, solicitationNumber, onPaymentSuccess });
  // Pressing the selected card opens the choice of cards. Another card needs its CVV before it is
  // taken over, and only then does the confirmation show it.
  await press('Visa final 4821');
  await press('Mastercard final 7310');
  await type('CVV', '123');
  await pressEnter('CVV');
  await seeScreen('PayOrReceiveCardPayment');
  await see('Mastercard final 7310');
  await signFor(/^Pagar R\$\s109,55/);
  await waitFor(() => expect(onPaymentSuccess).toHaveBeenCalledOnce());
  expect(onPaymentSuccess.mock.lastCall).toMatchObject([{ ...shown, card: { lastDigits: '7310' }, installments: 1 }]);
  expect(routes().at(-1)?.name).toBe('PayOrReceiveCardPayment');
});

test("the bank decides whether a code is that of a request, unless it's a Pix", async () => {
  await enter('marina', 'PayOrReceiveScanner');
  await waitFor(() => expect(camera).toBeDefined());
  // Looks camera up at each reading, because every render of the scanner replaces its props. act
  // lets the resulting updates finish before the next check.
  const read = (data: string) => act(async () => camera?.onRead({ type: 'qr', data }));
  // A Pix code is turned down with a message and the scanner stays open, so the next code can be
  // read straight away.
  await read('00020126360014br.gov.bcb.pix0114407219860001035204000053039865802BR');
  await see('Este QR Code não é de uma solicitação do Pagar ou receber.');
  await press(/^ok$/i);
  await read('https://pague.example/c/8127');
  await seeScreen('PayOrReceiveCheckout');
});

test('an open amount is requested and paid by debit; card and slip are only offered if allowed', async () => {
  await enter('marina', 'PayOrReceiveLink');
  // The link is pasted with text before it, which linkIn strips.
  await type('Link da solicitação', `Pague aqui: https://www.kovara.com.br/pagar-receber/${bentosOpen}`);
  await press('Continuar');
  // The request has no amount, so the first press asks for one instead of paying. After 2550 is
  // typed, the same option leads to the confirmation of R$ 25,50.
  await press('À vista/PIX');
  await see('Digite o valor que você quer pagar');
  expect([screen.queryByText('Cartão de crédito'), screen.queryByText('Boleto')]).toEqual([null, null]);
  await type('Valor do pagamento', '2550');
  await press('À vista/PIX');
  await signFor(/^Pagar R\$\s25,50/);
  await see('Pagamento confirmado');
  expect(requestOf(bentosOpen).charge.payments).toMatchObject([{ kind: 'DEB', amount: 2550 }]);
});

test('a paid slip counts as a payment; instalments cost what was estimated; the newer checkout has its own list', async () => {
  const { marina, bento } = sandbox.bank.customers;
  bento.users[0].photo = 'QUJD';
  await enter('marina', 'PayOrReceiveCheckout', { paymentID: bentos, flow: 'PIX' });
  await see('Fazer pagamento');
  await see('Bento Siqueira Lima');
  await screen.findByTestId('AVATAR_IMAGE_COMPONENT_TEST_ID');
  await press('Boleto');
  await seeScreen('DocumentPreviewScreen');
  // A slip is paid outside the checkout, so the bank is told directly. The payment must then
  // appear on the request with the full 10,000 cents.
  sandbox.bank.slips.pay({ slip: requestOf(bentos).slips[0], from: { account: marina.accounts[0] } });
  expect(requestOf(bentos).charge.payments).toMatchObject([{ kind: 'BLT', amount: 10_000 }]);
  KovNavigation.navigation?.goBack();
  await press('Parcelado');
  await press('Ver todas as opções');
  await press('2 parcelas');
  await press('Continuar');
  await seeScreen('CDCModuleDebitAuthorization');

  // This pilot, unlike the one with the suffix _B in the card test, makes PayOrReceiveCheckout
  // hand the request over to the newer checkout.
  marina.pilots.push(PAY_OR_RECEIVE_NEW_CHECKOUT);
  await enter('marina', 'PayOrReceiveCheckout', { paymentID: bentos });
  await seeScreen('CheckoutPayment');
});

test.each([
  [undefined, 'paymentInfo incorreto'],
  [{ list: [] }, 'paymentInfo incorreto'],
  [
    {
      list: [
        {
          parametros: [
            { chave: 'numeroCartao', valor: '1' },
            { chave: 'valor', valor: null },
          ],
        },
      ],
    },
    'cardValueOrRequire null',
  ],
  [
    {
      list: [
        {
          parametros: [
            { chave: 'numeroCartao', valor: '1' },
            { chave: 'valor', valor: '' },
          ],
        },
      ],
    },
    'cardValueOrRequire null',
  ],
])("paying by card isn't possible with %j", (answer, errorCode) => {
  // A missing or empty list counts as wrong payment info, whereas a card whose price is null or
  // empty has its own code. Neither may end in an option with an amount of 0.
  expect(() => fillOptionCard(answer)).toThrow(expect.objectContaining({ errorCode }));
});

// The price can come as plain digits of cents or in Brazilian notation. Both have to give 110,955
// cents; reading the first as reais would charge a hundred times too much.
test.each(['110955', '1.109,55'])('a price on the card of %s is R$ 1.109,55', (valor) => {
  const parametros = [
    { chave: 'numeroCartao', valor: '1' },
    { chave: 'valor', valor },
  ];
  expect(fillOptionCard({ list: [{ parametros }] }).amountCharged).toBe(110_955);
});
