/*
 * Drives the receiving screens against the sandbox bank, from charges and refunds to contacts,
 * agreements and slips. Each test calls start, opens a route, acts through the visible texts and
 * then checks the screen, the bank's records or both. A reply given to gateway.at takes the place
 * of the bank's until gateway.at is called for that operation without one. bank.misbehave with
 * "lost after acting" is different: the bank does the work and the response goes missing. The
 * bank's amounts and the digits typed are cents, while the requests carry reais.
 */
import { fireEvent, render, screen, waitFor } from '@testing-library/react';
import { expect, onTestFinished, test, vi } from 'vitest';
import { AnalyticsCentral } from '@/core/analytics';
import { BASE_BUNDLE } from '@/core/bundles';
import { DateUtil } from '@/core/date';
import { defineBundle } from '@/core/define-bundle';
import { CONECTION_ERROR, CONNECTION_ERROR_MESSAGE } from '@/core/errors';
import { KovShare } from '@/core/files';
import { BundleStage, pressBack } from '@/core/navigation';
import { renewAnswers } from '@/core/query';
import { Money, writeMoney } from '@/core/text';
import { KovUser } from '@/core/user';
import { listStates } from '@/journeys/address/operations';
import { prepareStage, press, pressEnter, pressLabel, pushScreen, routes, see, seeScreen, type } from '@/journeys/flow/testing';
import { answering, hurry, lostAfter, standBefore, without, withoutEntries } from '@/journeys/testing';
import { listActiveKeys } from '@/pix';
import { noted, type Slip, startSandbox, usableOf } from '@/sandbox';
import '@/ui-kit/register';
import { agreementsOf } from '../../agreements/sandbox';
import { SAMPLE_CHARGES, SAMPLE_COVENANTS } from '../register/samples/sandbox';
import { charges, findCharge, payCharge, refund } from '../register/sandbox';
import { deleteCharge, getChargeInfo, getChargePayments, getContactChargeList, postBankslip } from './charges/operations';
import { existingContact } from './contacts/contact';
import { CONTACT_NOT_FOUND, getContactExistsCpf, getContactInfo, getContactList } from './contacts/operations';
import { getCurrentCovenant } from './covenant/current';
import { getCovenantPaymentKinds, postCovenantList, registerCovenant, updatePixKey } from './covenant/operations';
import { postCharge } from './issuing/operations';
import { postDevolutionConfirmation } from './received/operations';
import { receiverScreens } from './screens';
import {
  type CovenantData,
  cancelBill,
  changeBill,
  findBillCovenant,
  getBill,
  getBillPdfFile,
  issueBill,
  listBills,
  STATUS_CODE,
} from './slips/operations';

/**
 * Start and HomeTabContainer exist to be navigated from and to, so they draw nothing.
 */
const empty = { screen: () => null };
defineBundle({ name: BASE_BUNDLE, scenes: { Start: empty, HomeTabContainer: empty, ...receiverScreens } });

// Months count from 0, so this is noon on 15 May 2026. The days picked in May, the due dates and
// the protest date below are worked out from it.
prepareStage(new Date(2026, 4, 15, 12));

const open = (route: string, params?: object) => pushScreen(route, params);

/**
 * The last user is cleared before the new login, and the login comes before rendering, so the
 * screens start with the right customer. The spy is set after Start appears, and told therefore
 * lists the names of later events.
 */
async function start(who: 'aurora' | 'marina' = 'aurora') {
  KovUser.clear();
  const { bank, logIn } = startSandbox();
  const customer = await logIn(who);
  render(<BundleStage />);
  await seeScreen('Start');
  const events = vi.spyOn(AnalyticsCentral.getInstance(), 'sendPiwikEvent');
  return { bank, customer, gateway: standBefore(bank), told: () => events.mock.calls.map(([, , name]) => name) };
}

/**
 * Waiting for the screen makes the step complete before the next one looks for its fields.
 */
async function goOn(to: string, button: string | RegExp = 'AVANÇAR') {
  await press(button);
  await seeScreen(to);
}

async function pickDay(label: RegExp, day: number) {
  await pressLabel(label);
  // The part before the day keeps a digit from preceding it: 5 finds "5 de maio" but not "15 de
  // maio" or "25 de maio".
  await pressLabel(new RegExp(`(^|\\D)${day} de maio`, 'i'));
  await press(/^Confirmar$/i);
}

/**
 * The value is typed as cents, so "500" is R$ 5,00. The description is the name by which later
 * steps find the charge.
 */
async function giveValue(cents: string) {
  await type('Valor', cents);
  await type('Descrição', 'Torta');
  await goOn('ChargePaymentKindsSelection');
}

test('a charge for a contact gets a due date and a discount, and is shared as a link', async () => {
  const { bank, gateway, told } = await start();
  const views = vi.spyOn(AnalyticsCentral.getInstance(), 'sendViewEvent');
  const shared = vi.spyOn(KovShare, 'shareUrl').mockResolvedValue();
  open('ContactDetail', { contactId: 1 });
  await goOn('ChargeInitial', 'CRIAR COBRANÇA');
  await giveValue('500');
  // R$ 5,00 is too little for a slip. The customer gives the slip up below, which leaves DEB as
  // the one way to pay, and the attempt is among the recorded events.
  await press('Boleto bancário');
  await press('Débito em conta');
  await press('AVANÇAR');
  await press('Não aceitar boleto');
  await press('Incluir vencimento');
  await goOn('ChargeOptions', 'Não mostrar de novo');

  // A discount needs a due date, so going on without one is turned away.
  await press('Incluir descontos');
  await press('AVANÇAR');
  await see('Informe a data de vencimento');
  await pickDay(/^Vencimento/, 25);
  await goOn('ChargeDiscount');
  // The discount is R$ 1,00. Asking to go on without it once its amount is typed brings a dialog,
  // and it is still part of the charge at the end.
  await type('Valor do desconto', '100');
  await press('Seguir sem desconto');
  await press('OK, ENTENDI');
  await pickDay(/^Para quem paga até/, 25);
  // The first discount already runs until the due date, the 25th, which leaves no later day for a
  // second.
  await press('Adicionar outro');
  await see('Não cabe outro desconto');
  await press('OK, ENTENDI');
  await goOn('ChargeContactDetail');
  // The contact was chosen before the charge began, yet the selection lies below it, so going back
  // can still change the payer.
  expect(routes().at(-2)?.name).toBe('ChargeContactSelection');
  await see('Pagador');
  await goOn('ChargeConfirmation');
  await goOn('ChargeIssued', 'Emitir cobrança');
  await press('Compartilhar cobrança');

  // The match is partial and names the fields that the form decided. The debtor's document shows
  // that the charge went to the contact and not to just anybody.
  expect(charges(bank).at(-1)).toMatchObject({
    amount: 500,
    kinds: ['DEB'],
    isSingle: true,
    debtor: { document: bank.customers.marina.mainHolder.document },
    due: { day: new Date(2026, 4, 25), discounts: [{ amount: 100 }] },
  });
  // Sharing happens after the press has returned, hence the wait.
  await waitFor(() =>
    expect(shared).toHaveBeenCalledWith({ title: 'Kov Pay', message: expect.stringMatching(/R\$ 5,00 \(Torta\).*https:/) }),
  );
  // arrayContaining ignores order and other events.
  expect(told()).toEqual(expect.arrayContaining(['Boleto abaixo do mínimo', 'Avançar sem vencimento', 'ChargeInitial||AVANÇAR']));
  expect(views).toHaveBeenCalledWith('ChargeConfirmation', {
    flowName: 'receiveForContact',
    flowVersion: 'withDiscount_noInterestFee',
  });
  // The form's screens are gone from the stack, so going back can't lead into a charge that was
  // already issued.
  expect(routes().map(({ name }) => name)).toEqual(['Start', 'ContactDetail', 'ChargeIssued']);
  // The details come without the number of payments, so the screen can't read from them that there
  // are none.
  gateway.at(getChargeInfo, without('quantidadePagamentos'));
  await goOn('ChargeDetail', 'Ver cobrança');
  await see('Condições');
  expect(gateway.sent(getChargePayments), 'nobody can have paid yet').toBe(0);
});

test("payment methods that can't be set up are mentioned, and a charge can have a Pix key that its contract doesn't accept", async () => {
  const { gateway } = await start();
  // The error has a technical prefix. The pattern below matches the end of the text, so it holds
  // whatever introduces the message.
  gateway.at(getCovenantPaymentKinds, answering(503, { error: 'KovIIBException: Convênio em manutenção' }));
  open('ReceiveValue', { covenantNumber: SAMPLE_COVENANTS.orders });
  await see('Aurora Encomendas');
  await see(/Convênio em manutenção$/);
  // The bank has to answer again before the retry, or the retry would fail in the same way.
  gateway.at(getCovenantPaymentKinds);
  await press('Tentar de novo');
  await giveValue('');
  await press('Pix');
  await press('AVANÇAR');
  await goOn('CovenantPixKeySelection', 'Escolher chave');

  // The contract refuses the new key, but the charge goes on with it: the confirmation shows the
  // CNPJ as key and warns that later charges may not have it.
  gateway.at(updatePixKey, answering(422, { error: 'Chave recusada' }));
  await press('CNPJ');
  await goOn('ChargeConfirmation');
  await see('11.222.333/0001-81');
  await see(/As próximas talvez não.*Chave recusada/s);
});

test("a charge isn't shown as created if the bank refuses it, or if nobody knows whether it was", async () => {
  // hurry returns the function that ends it, which runs even when the test fails.
  onTestFinished(hurry());
  const { bank, gateway } = await start();
  open('ChargeInitial');
  await see('Padaria Aurora');
  await giveValue('500');
  await press('Débito em conta');
  await goOn('ChargeConfirmation');
  // A refusal is a definite answer. The customer reads the connection error, stays on the
  // confirmation and can try again.
  gateway.at(postCharge, answering(422, { error: 'Provedor retornou erro: problema de conexão' }));
  await press('Emitir cobrança');
  await see(CONECTION_ERROR);
  await press('OK');
  // A success without any content doesn't prove that there is a charge. The outcome counts as
  // unknown, and the customer is taken to where the charges are listed.
  gateway.at(postCharge, answering(200, {}));
  await press('Emitir cobrança');
  await see(/^Ainda não sabemos se “Emitir cobrança de R\$\s5,00 \(Torta\)” deu certo/);
  await seeScreen('MyReceiveHome');
  await press('OK');
  gateway.at(postCharge);

  // What has been entered is still there. Somebody else's charge of the same amount isn't taken for the first one.
  pressBack();
  // Same contract and amount as the uncertain charge, 5 reais being 500 cents, but another
  // description. It must not settle the question, so the next attempt still asks first.
  await postCharge({
    numeroConvenio: SAMPLE_COVENANTS.shop,
    nomeSolicitacaoPagamento: 'Bolo',
    valorSolicitacaoPagamento: 5,
    listaTipoPagamento: [{ codigoTipoPagamento: 'DEB' }],
    indicadorPagamentoUnico: false,
  });
  await press('Emitir cobrança');
  await see('Isso talvez já tenha sido feito');
  // Counted after the other charge was made, so the difference is due to the last attempt alone.
  const before = charges(bank).length;
  // The charge is created but its response lost. It must be found again: one more charge in the
  // bank, and the result screen instead of a warning.
  bank.misbehave(postCharge, 'lost after acting');
  await goOn('ChargeIssued', /mesmo assim$/);
  expect(charges(bank)).toHaveLength(before + 1);
  await press('Ver cobrança');
  await see('Torta');
});

test('a charge keeps its contract while another charge is made above it', async () => {
  const { bank } = await start();
  open('ChargeInitial');
  await see('Padaria Aurora');
  // A second form opens above the first with a contract of its own. Once it is closed, the first
  // must still show Padaria Aurora.
  open('ReceiveValue', { covenantNumber: SAMPLE_COVENANTS.orders });
  await see('Aurora Encomendas');
  pressBack();
  await see('Padaria Aurora');
  // Switching to the other contract and back within the first form must not leave the wrong one
  // behind either.
  await press('Padaria Aurora');
  await press('Aurora Encomendas');
  await press('Padaria Aurora');
  pressBack();
  await giveValue('500');
  await press('Débito em conta');
  await goOn('ChargeConfirmation');
  await goOn('ChargeIssued', 'Emitir cobrança');
  // The bank's record decides, since the name on the screen could differ from the contract that
  // was sent.
  expect(charges(bank).at(-1)?.covenant).toBe(SAMPLE_COVENANTS.shop);
});

test("a charge for a contract that the customer doesn't have is never made for another one, unless they choose it", async () => {
  await start();
  // The customer has no contract with this number. The form asks for one instead of quietly taking
  // another.
  open('ReceiveValue', { covenantNumber: 1 });
  await see('Em qual convênio você recebe?');
  // The button is found even while disabled, so its state is read from aria-disabled.
  const isWaiting = () => screen.getByRole('button', { name: 'AVANÇAR' }).getAttribute('aria-disabled') === 'true';
  expect(isWaiting()).toBe(true);
  await press('Aurora Encomendas');
  await waitFor(() => expect(isWaiting()).toBe(false));
  // The choice also becomes the current contract, the one that loadReceived and the other lists
  // ask for.
  expect((await getCurrentCovenant()).numeroConvenio, 'whose charges are listed').toBe(SAMPLE_COVENANTS.orders);
});

test("a charge shows its payments, even if its details don't say how many there are", async () => {
  const { bank, gateway } = await start();
  // Neither the number of payments nor the sum received is in the details, so the total below
  // can't come from them.
  gateway.at(getChargeInfo, without('quantidadePagamentos', 'valorRecebidoSolicitacaoPagamento'));
  open('MyReceiveHome');
  await press('Cesta de café da manhã');
  await see('Condições');
  expect(gateway.sent(getChargePayments)).toBe(0);

  const [account] = bank.customers.marina.accounts;
  // The payment is made behind the screen's back. renewAnswers is what makes the open screen ask
  // again and find it.
  payCharge(bank, { charge: findCharge(bank, SAMPLE_CHARGES.everyWay), kind: 'DEB', from: { account } });
  await renewAnswers();
  await see('Total recebido: R$ 180,00');
});

test('what was given back, the fee and sales by card that arrive a month later are not counted as received', async () => {
  const { bank, customer } = await start();
  const { accounts, cards } = bank.customers.marina;
  const charge = findCharge(bank, SAMPLE_CHARGES.everyWay);
  const debit = payCharge(bank, { charge, kind: 'DEB', from: { account: accounts[0] } });
  // R$ 50,00 of the R$ 180,00 go back, which leaves the R$ 130,00 expected as received.
  refund(bank, debit, { from: customer.accounts[0], amount: 5_000 });
  const sale = payCharge(bank, { charge, kind: 'CRT', from: { card: cards[0] } });
  // This leaves the account today, so the whole sale is still to come.
  refund(bank, sale, { from: customer.accounts[0], amount: 18_000 });
  open('MyReceiveHome');
  await press('Cesta de café da manhã');
  await see('Total recebido: R$ 130,00');
  await see('R$ 130,00');
  await see('A receber');
  // The card sale of R$ 180,00 less R$ 8,98. Its refund isn't taken off here, and neither sum is
  // part of the R$ 130,00.
  await see('R$ 171,02');
});

test('a refund stays within its limit, and is made once even if the response is lost', async () => {
  const { bank, customer, gateway, told } = await start();
  const [account] = bank.customers.marina.accounts;
  const payment = payCharge(bank, { charge: findCharge(bank, SAMPLE_CHARGES.everyWay), kind: 'DEB', from: { account } });
  // Taken after the payment and before the refund, so the differences at the end are due to the
  // refund alone.
  const before = [customer.accounts[0].balance, account.balance];
  open('MyReceiveHome');
  await press('Pagas');
  // The filter has to take effect before the next press, or it could hit a row of the old list.
  await waitFor(() => expect(screen.queryByText('Bolo de casamento')).toBeNull());
  await press('Cesta de café da manhã');
  await press('Marina Duarte Alves');
  await goOn('DevolutionInitial', 'Devolver');
  // One cent above the R$ 180,00 that were paid, the smallest amount over the limit.
  await type('Valor da devolução', '18001');
  await press('AVANÇAR');
  await see('Valor acima do limite');
  await press('OK, ENTENDI');
  await type('Valor da devolução', '5000');
  await goOn('DevolutionSummary');

  // This code means a wrong password. The customer stays at the password field and can type
  // another, without filling in the refund again.
  gateway.at(postDevolutionConfirmation, answering(422, { error: 'Erro', codigoMensagem: 'M410-001' }));
  await press('Devolver R$ 50,00');
  await type(/^Senha de 6 dígitos/, '332211');
  await pressEnter();
  await see(/^A senha informada não confere\. Verifique/);
  gateway.at(postDevolutionConfirmation);
  // The bank makes the refund and the response is lost. The result still appears, because the
  // refund is found in the payment's list.
  bank.misbehave(postDevolutionConfirmation, 'lost after acting');
  await type(/^Senha de 6 dígitos/, '112233');
  await pressEnter();
  await seeScreen('DevolutionResult');
  // One request was refused and one got lost. A third would mean that the lost one had been
  // repeated, with the risk of paying twice.
  expect(gateway.sent(postDevolutionConfirmation)).toBe(2);
  expect(payment.refunds).toHaveLength(1);
  expect(told(), 'no amount in an event').toContain('DevolutionSummary||Devolver');
  // Exactly R$ 50,00 moved from the receiver's account to the payer's.
  expect([customer.accounts[0].balance, account.balance]).toEqual([before[0] - 5_000, before[1] + 5_000]);
  await goOn('ReceivedPaymentDetail', 'Voltar ao pagamento');
});

test('while nobody knows about a refund, customers are asked before they make another one, even if the first arrives meanwhile', async () => {
  onTestFinished(hurry());
  const { bank, customer, gateway } = await start();
  const [account] = bank.customers.marina.accounts;
  const payment = payCharge(bank, { charge: findCharge(bank, SAMPLE_CHARGES.everyWay), kind: 'DEB', from: { account } });
  // Starts from the payment each time, so the form works with the refunds known at that moment.
  const fillIn = async (amount: string) => {
    open('ReceivedPaymentDetail', { receiveDetailData: { numeroPagamento: payment.number } });
    await goOn('DevolutionInitial', 'Devolver');
    await type('Valor da devolução', amount);
    await goOn('DevolutionSummary');
  };
  // The screen after the password depends on the outcome: the payment if it is unknown, the result
  // if it went well.
  const signFor = async (to: string) => {
    await type(/^Senha de 6 dígitos/, '112233');
    await pressEnter();
    await seeScreen(to);
  };

  // The 504 takes the place of the bank's answer, so no refund is made, but the app can't tell
  // that from one whose response was lost.
  gateway.at(postDevolutionConfirmation, answering(504));
  await fillIn('5000');
  await press('Devolver R$ 50,00');
  await signFor('ReceivedPaymentDetail');
  await see(/^Ainda não sabemos se “Devolver R\$\s50,00 para Marina.*” deu certo\. Confira aqui/);
  await press('OK');
  gateway.at(postDevolutionConfirmation);
  await fillIn('4000');
  // The first amount arrives after the second form was filled in and before it is confirmed. The
  // question must come up all the same.
  refund(bank, payment, { from: customer.accounts[0], amount: 5_000 });
  await press('Devolver R$ 40,00');
  await see('Você já confirmou algo parecido');
  await goOn('ReceivedPaymentDetail', 'Não fazer de novo');
  // Declining sends nothing: the one refund is the one booked directly above.
  expect(payment.refunds.map(({ amount }) => amount)).toEqual([5_000]);

  // The same R$ 40,00 now lead straight to the password, without the question.
  await fillIn('4000');
  await press('Devolver R$ 40,00');
  await signFor('DevolutionResult');
});

test('a charge that can no longer be paid is not offered for sharing', async () => {
  const { bank } = await start();
  // Waiting for the state to appear first matters, as the button would also be absent while the
  // details load.
  open('ChargeDetail', { numberReceivePayment: SAMPLE_CHARGES.expired });
  await see('Expirada');
  expect(screen.queryByText('Compartilhar cobrança')).toBeNull();
  open('ChargeDetail', { numberReceivePayment: SAMPLE_CHARGES.dueLater });
  await see('Compartilhar cobrança');
  // The charge is deleted although the response is lost, and the customer is told so instead of
  // reading an error.
  bank.misbehave(deleteCharge, 'lost after acting');
  await press('Excluir cobrança');
  await press('Excluir');
  await see('Cobrança excluída');
  // Opened anew, so that the state comes from the bank and not from the screen that deleted it.
  open('ChargeDetail', { numberReceivePayment: SAMPLE_CHARGES.dueLater });
  await see('Excluída');
  expect(screen.queryByText('Compartilhar cobrança')).toBeNull();
});

test("a charge's slip is shared as a picture", async () => {
  const { gateway } = await start();
  const shared = vi.spyOn(KovShare, 'shareBase64Image').mockResolvedValue();
  const base64Content = 'iVBORw0KGgo'.repeat(9);
  gateway.at(postBankslip, answering(200, { imagemBoleto: base64Content }));
  open('ChargeDetail', { numberReceivePayment: SAMPLE_CHARGES.dueLater });
  await press('Compartilhar boleto');
  // The picture must reach the sharing function unchanged. lastCall is undefined until then, which
  // waitFor takes as a reason to try again.
  await waitFor(() => expect(shared.mock.lastCall?.[0]).toMatchObject({ base64Content }));
});

test("the rest of a payment can be given back, and its payer's CPF stays hidden", async () => {
  const { bank, customer } = await start();
  const [account] = bank.customers.marina.accounts;
  const payment = payCharge(bank, { charge: findCharge(bank, SAMPLE_CHARGES.everyWay), kind: 'DEB', from: { account } });
  // R$ 180,00 less R$ 50,00 leave the R$ 130,00 that the form offers below.
  refund(bank, payment, { from: customer.accounts[0], amount: 5_000 });
  open('MyReceiveHome');
  await press('Cesta de café da manhã');
  await press('Marina Duarte Alves');
  await seeScreen('ReceivedPaymentDetail');
  // The first digits of the CPF are replaced by dots.
  await see(/^•••\./);
  await goOn('DevolutionInitial', 'Devolver');
  await see('Você pode devolver até R$ 130,00');
  // Nothing is typed: the field already holds the whole rest, so going on refunds all of it.
  await goOn('DevolutionSummary');
  await see(/^Devolução de /);
});

test("a payment that was given back in full isn't offered again", async () => {
  const { bank, customer } = await start();
  const [account] = bank.customers.marina.accounts;
  const payment = payCharge(bank, { charge: findCharge(bank, SAMPLE_CHARGES.everyWay), kind: 'DEB', from: { account } });
  refund(bank, payment, { from: customer.accounts[0], amount: payment.amount });
  open('ReceivedPaymentDetail', { receiveDetailData: { numeroPagamento: payment.number } });
  // Shows that the details have loaded. Without this wait the missing button would prove nothing.
  await see('Devoluções');
  expect(screen.queryByText('Devolver')).toBeNull();
});

test('a refund above what the account can pay is stopped first, and one that needs its overdraft says so', async () => {
  const { customer } = await start('marina');
  // The most that the account can pay, in cents. One cent more is stopped by the form, while
  // exactly this much passes, because the form refuses what is above the bound and not the bound
  // itself.
  const usable = usableOf(customer.accounts[0]);
  const receiveDetailInfo = { nomeSolicitacaoPagamento: 'Bolo', valorPagamento: usable / 100 };
  open('DevolutionInitial', { receiveDetailInfo, paymentNumber: 1, isPJ: false });
  await see(/^Você pode devolver até/);
  await renewAnswers();
  await type('Valor da devolução', String(usable + 1));
  await press('AVANÇAR');
  await see('Saldo insuficiente');
  await press('OK, ENTENDI');
  await type('Valor da devolução', String(usable));
  await goOn('DevolutionSummary');
  await press(/^Devolver R\$/);
  // The amount fits what is usable but not the balance alone, and the customer hears of it before
  // signing.
  await see(/^Falta saldo na conta/);
});

test("a contact is only added once, and not while the bank can't say whether it exists", async () => {
  const { bank, gateway } = await start();
  open('MyContactsHome');
  await goOn('AddNewContact', 'Adicionar novo contato');
  // Marina is already a contact, so going on offers to enter another document instead of adding
  // her again.
  await type('CPF', bank.customers.marina.mainHolder.document);
  // The name is filled in from the document, and going on has to wait for it.
  await screen.findByDisplayValue('Marina Duarte Alves');
  await press('AVANÇAR');
  await press('Informar outro documento');

  await type('CPF', bank.customers.otavio.mainHolder.document);
  await screen.findByDisplayValue('Otávio Nunes Braga');
  // The bank can't say whether the contact exists. That must not be read as "no", so the form
  // stays where it is.
  gateway.at(getContactExistsCpf, answering(422, { error: 'Cadastro fora do ar' }));
  await press('AVANÇAR');
  await see('Cadastro fora do ar');
  await press('OK');
  // The status is the same as before, and the message code makes the difference: this one does
  // mean that there is no such contact, and existingContact returns undefined.
  gateway.at(getContactExistsCpf, answering(422, { error: 'Sem cadastro', codigoMensagem: CONTACT_NOT_FOUND }));
  expect(await existingContact({ cpf: '1', cnpj: 0 })).toBeUndefined();
  gateway.at(getContactExistsCpf);
  await goOn('NewContactAddress');
  // Without the list of states the address form explains why, and it can be closed and opened
  // again. The contact can be saved all the same.
  gateway.at(listStates, answering(422, { error: 'Estados fora do ar' }));
  await press('Informar o endereço');
  await press('Não sei o CEP');
  await see('Estados fora do ar');
  await press('OK');
  await pressLabel(/^fechar$/i);
  await press('Informar o endereço');
  await goOn('ContactDetail', 'Salvar contato');
  await press('Acessar cobranças');
  await see('Este contato ainda não possui cobranças.');
});

// The date may come with dots, day first, or as an ISO day. Both must give 13/04 below April.
test.each(['13.04.2026', '2026-04-13'])("a contact's charge of %s is shown with its date, below its month", async (date) => {
  const { gateway } = await start();
  const charge = {
    numeroSolicitacaoPagamento: 1,
    nomeSolicitacaoPagamentoPessoaFisica: 'Torta',
    dataCriacaoSolicitacaoPagamento: date,
    horarioCriacaoSolicitacaoPagamento: '09.05.00',
  };
  gateway.at(getContactChargeList, answering(200, { listaOcorrencia: [charge] }));
  open('MyContactCharges', { contactId: 1, name: 'Marina', cpf: '529.982.247-25', cnpj: 0 });
  // The time arrives with dots and seconds, 09.05.00, and is shown as 09:05.
  for (const text of ['Abril', 'Emitida às 09:05', '13/04']) await see(text);
});

test('a contact with both documents shows both', async () => {
  const { gateway } = await start();
  // The documents are plain numbers here, and the screen adds the punctuation to each.
  gateway.at(getContactInfo, answering(200, { codigoPessoa: 1, nome: 'Ana', cpf: 52998224725, cnpj: 11222333000181 }));
  open('ContactDetail', { contactId: 1 });
  await see(/^CPF: 529\.982\.247-25\s+CNPJ: 11\.222\.333\/0001-81$/);
});

test('a contact without a name is listed and can be charged too', async () => {
  const { gateway } = await start();
  // The name is missing from both the list and the details, so neither screen can borrow it from
  // the other.
  for (const operation of [getContactList, getContactInfo]) gateway.at(operation, without('nome'));
  open('MyContactsHome');
  // The row is found by its test id, as it has no name to look for.
  const [contact] = await screen.findAllByTestId('kov-simple-item-contacts');
  fireEvent.click(contact);
  await seeScreen('ContactDetail');
  await see(/^CPF: /);
  await goOn('ChargeInitial', 'CRIAR COBRANÇA');
});

// Two ways to fail with a text of their own: an answer that reports trouble between servers, and
// no answer at all.
test.each([
  [
    "the bank's servers don't reach each other",
    answering(422, { error: 'Provedor retornou erro: problema de conexão' }),
    CONECTION_ERROR,
  ],
  ['the phone is offline', lostAfter, CONNECTION_ERROR_MESSAGE],
])(
  'if %s, customers read why the name of the state is missing, and the address has the abbreviation',
  async (_, failing, why) => {
    const { gateway } = await start();
    gateway.at(listStates, failing);
    open('ContactDetail', { contactId: 1 });
    await see(why);
    // The abbreviation comes with the contact's address, so it can be shown without the list of
    // states.
    await see(/Brasília, DF/);
  },
);

test('customers without an agreement sign up, with a key for Pix, but not if the bank refuses to list what they have', async () => {
  const { gateway } = await start('marina');
  // A refusal isn't an empty list. Offering to sign up here could give a customer a second
  // agreement.
  gateway.at(postCovenantList, answering(422, { error: 'Consulta suspensa' }));
  open('CheckoutHome');
  await see('Consulta suspensa');
  expect(screen.queryByText('Fazer meu cadastro')).toBeNull();
  await press('Voltar');
  // An empty list does mean that there is no agreement, and signing up is offered.
  gateway.at(postCovenantList, withoutEntries);
  open('CheckoutHome');
  await goOn('RegisterCovenant', 'Fazer meu cadastro');
  gateway.at(postCovenantList);
  await goOn('CovenantPixKeySelection');
  // Pix needs a key, so going on without one brings a dialog.
  await press('AVANÇAR');
  await press('OK, ENTENDI');
  await press('CPF');
  await goOn('RegisterCovenantConfirmation');
  await press('Aceitar e cadastrar');
  await type(/^Senha de 8 dígitos/, '11223344');
  await pressEnter();
  await seeScreen('CheckoutHome');
  await see('Minhas cobranças');

  // Even when the existing keys can't be listed, registering a new one stays possible.
  gateway.at(listActiveKeys, answering(422, { error: 'Chaves em revisão' }));
  open('CovenantPixKeySelection', {});
  await see('Chaves em revisão');
  await see('Cadastrar chave Pix');
});

test("an agreement with another Pix key isn't taken for the one whose answer got lost", async () => {
  const { gateway } = await start('marina');
  open('RegisterCovenant');
  await goOn('CovenantPixKeySelection');
  await press('CPF');
  await goOn('RegisterCovenantConfirmation');
  gateway.at(registerCovenant, async (pass) => {
    // The bank's own answer is put back first. Otherwise the call on the next line would end up in
    // this same function again.
    gateway.at(registerCovenant);
    // An agreement with an e-mail address as key appears while the customer's own request, with
    // the CPF, gets a 504. The two differ in the key, so the outcome stays unknown.
    await registerCovenant({ listaTipoPagamento: ['PIX'], chavePix: 'marina@exemplo.com.br' }, '11223344');
    return answering(504)(pass);
  });
  await press('Aceitar e cadastrar');
  await type(/^Senha de 8 dígitos/, '11223344');
  await pressEnter();
  await see(/^Ainda não sabemos/);
});

/**
 * Expects the instructions screen to be next and leaves it open, with a fine of R$ 3,00 from the
 * second day after the due date.
 */
async function setFine() {
  await goOn('InstructionTicket', 'Sem multa');
  await press('Um valor');
  await type(/^Valor$/, '300');
  await type('Dias após o vencimento', '2');
  await press('Salvar');
  await see('R$ 3,00 após 2 dia(s)');
}

test('a company can sign a contract for slips even if the bank refuses to look for one', async () => {
  const { gateway } = await start();
  // The refusal is shown together with the offer to sign, so it doesn't block the customer.
  gateway.at(findBillCovenant, answering(422, { error: 'Convênio não localizado' }));
  open('CovenantSummary');
  await see(/Convênio não localizado/);
  await see('Contratar');
});

test('a slip filled in by another screen can also have instructions', async () => {
  await start();
  // The value is in cents and the date has the day first. No earlier form was filled in, so the
  // screen has to work from these params alone.
  open('BillInstructionsSummary', { dadosBoleto: { valor: 20_000, dataVencimento: '20/05/2026' } });
  await setFine();
});

test('a slip that was paid late shows what has come', async () => {
  const { bank } = await start();
  bank.customers.aurora.accounts[0].feePackage.current.code = 1000; // it includes no slips
  const covenantData = (await findBillCovenant())?.convenio as CovenantData;
  // A contract number that isn't the customer's is refused, even with the rest of the data right.
  await expect(listBills({ ...covenantData, convenio: 2_870_001 })).rejects.toThrow('Convênio não localizado');
  const [late] = await listBills({ ...covenantData, codigoEstadoTituloCobranca: STATUS_CODE.EXPIRATION });
  // The list has reais and the slips cents, so the amount is multiplied by 100 to find the same
  // slip.
  const slip = bank.slips.all.find(({ amount }) => amount === late.valorOriginal * 100) as Slip;
  const { amount } = bank.slips.pay({ slip, from: { account: bank.customers.marina.accounts[0] } });
  // Paid after its due date, the slip costs more than its face value. The details must show this
  // higher sum as what has come.
  expect(amount).toBeGreaterThan(slip.amount);
  // The agreement's fee is debited with those of the whole month.
  const [shop] = bank.customers.aurora.accounts;
  // 290 cents, the R$ 2,90 that the contract's summary shows.
  expect(shop.scheduled.find(({ description }) => description === 'Tarifas de convênios')).toMatchObject({ amount: 290 });
  open('BillDetail', { covenantData, billNumber: late.numeroBoleto });
  await see(writeMoney(Money.fromCents(amount)));
});

test('a slip can only be paid, and shared, until the day that its issuer sees', async () => {
  const { bank } = await start();
  const covenantData = (await findBillCovenant())?.convenio as CovenantData;
  const [{ numeroBoleto, valorOriginal }] = await listBills({
    ...covenantData,
    codigoEstadoTituloCobranca: STATUS_CODE.NOT_PAID,
  });
  const slip = bank.slips.all.find(({ amount }) => amount === valorOriginal * 100) as Slip;
  // Taken from the details that the issuer sees, so screen and bank are held to the same day.
  const lastDay = DateUtil.newDate((await getBill({ numeroBoleto })).dataLimiteRecebimentoTitulo ?? '');
  const from = { account: bank.customers.marina.accounts[0] };
  // check throws when a slip can't be paid, so returning is the proof for the last day itself. One
  // day later it throws.
  bank.slips.check({ slip, from, date: lastDay });
  expect(() => bank.slips.check({ slip, from, date: DateUtil.addDays(lastDay, 1) })).toThrow('O prazo para pagar');
  open('BillDetail', { covenantData, billNumber: numeroBoleto });
  await see('Compartilhar boleto');
  // The clock moves to the day after, and the screen is opened again: now it suggests changing the
  // due date and no longer offers to share.
  vi.setSystemTime(DateUtil.addDays(lastDay, 1));
  open('BillDetail', { covenantData, billNumber: numeroBoleto });
  await see('Alterar boleto');
  await see(/^Este boleto não pode mais ser pago.*mude o vencimento/);
  await see('Podia ser pago até');
  expect(screen.queryByText('Compartilhar boleto')).toBeNull();
});

test('an unpaid slip goes to protest on the day that its issuer has chosen, and costs what the agreement says', async () => {
  const { bank } = await start();
  const [account] = bank.customers.aurora.accounts;
  const covenantData = (await findBillCovenant())?.convenio as CovenantData;
  const bills = await listBills({ ...covenantData, codigoEstadoTituloCobranca: STATUS_CODE.NOT_PAID });
  // The slip is picked by its value of R$ 1.725,50, as its number isn't fixed in the test.
  const { numeroBoleto = '' } = bills.find(({ valorOriginal }) => valorOriginal === 1725.5) ?? {};
  // told counts notices of protest, and fees reads the amount scheduled for agreements, 0 while
  // there is none.
  const told = () => noted(bank).filter(({ titulo }) => titulo === 'Boleto enviado a protesto').length;
  const fees = () => account.scheduled.find(({ description }) => description === 'Tarifas de convênios')?.amount ?? 0;
  // The market's slip is due in nine days, and goes to protest fifteen days later.
  bank.clock.advance(23);
  // Nine days to the due date and fifteen more make 24. After 23 nothing has happened; on the next
  // day there is one notice and a fee of R$ 9,50.
  expect([told(), fees()]).toEqual([0, 0]);
  bank.clock.advance(1);
  expect([told(), fees()]).toEqual([1, 950]);
  open('BillDetail', { covenantData, billNumber: numeroBoleto });
  await see('Protesto 15 dias após o vencimento');
  // A rebate is still possible after the protest, and the slip isn't sent a second time on the
  // following day.
  await changeBill({ ...covenantData, numeroBoleto, valorAbatimentoTitulo: 10 });
  bank.clock.advance(1);
  expect(told()).toBe(1);
  // The protest itself can no longer be withdrawn by setting its days to 0.
  await expect(changeBill({ ...covenantData, numeroBoleto, quantidadeDiaProtesto: 0 })).rejects.toThrow('já foi enviado');
});

test('a new slip costs what the contract says if it is paid late, and is in the name that the company has chosen', async () => {
  const { bank } = await start();
  const { aurora, marina } = bank.customers;
  // Set before the summary is opened, so the new slip takes its interest, fine and issuer from
  // these rules without anybody typing them.
  agreementsOf(aurora).slipRules = { daysToPayLate: 30, monthlyInterest: 1, fine: 2, issuer: 'Padaria Aurora' };
  open('CovenantSummary');
  await see('R$ 2,90');
  await goOn('BillEmission', 'Emitir boleto');
  await type('Valor do boleto', '30000');
  await type('Descrição', 'Café');
  await pickDay(/^Vencimento/, 20);
  await type('CPF ou CNPJ', marina.mainHolder.document);
  await type('Nome', 'Marina');
  await goOn('BillInstructionsSummary');
  await see(/ao mês$/);
  await see(/após 1 dia/);
  await goOn('BillDetail', 'Emitir boleto');
  const slip = bank.slips.all[bank.slips.all.length - 1];
  expect(slip.issuer.name).toBe('Padaria Aurora');
  // On the due date the slip costs R$ 300,00. A day later come the fine of 2%, 600 cents, and one
  // day of 1% a month, 10 cents: 30,610 in all.
  expect([20, 21].map((day) => bank.slips.priceOn(slip, new Date(2026, 4, day)).total)).toEqual([30_000, 30_610]);
});

test('a slip is issued with a fine, costs less after a rebate, and nothing after being cancelled', async () => {
  const { bank, gateway } = await start();
  open('CovenantSummary');
  await see('R$ 2,90');
  await goOn('BillEmission', 'Emitir boleto');
  await type('Valor do boleto', '20000');
  await type('Descrição', 'Café');
  await pickDay(/^Vencimento/, 19);
  await type('CPF ou CNPJ', bank.customers.marina.mainHolder.document);
  await type('Nome', 'Marina');
  await goOn('BillInstructionsSummary');
  await setFine();
  // Going back to change the due date must not lose the fine, which is seen again afterwards.
  pressBack();
  await seeScreen('BillEmission');
  await pickDay(/^Vencimento/, 20);
  await goOn('BillInstructionsSummary');
  await see('R$ 3,00 após 2 dia(s)');
  // The slip is issued and the response lost, yet its details open, so it was found again.
  bank.misbehave(issueBill, 'lost after acting');
  await goOn('BillDetail', 'Emitir boleto');
  const slip = bank.slips.all[bank.slips.all.length - 1];

  await press('Alterar boleto');
  await goOn('InstructionDejection', 'Abatimento');
  await type('Valor do abatimento', '1000');
  await goOn('BillDetail', 'Salvar');
  // The rebate of R$ 10,00 makes 19,000 of 20,000. On the 21st, one day late, the fine doesn't
  // apply yet; on the 22nd its 300 are added.
  expect([21, 22].map((day) => bank.slips.priceOn(slip, new Date(2026, 4, day)).total)).toEqual([19_000, 19_300]);

  gateway.at(getBillPdfFile, answering(200, { boletoPdf: '' }));
  await press('Compartilhar boleto');
  await see(/^Não foi possível compartilhar o boleto/);
  await press('OK');
  await see('Tarifa de R$ 1,20');
  // The slip is cancelled without a response, and the screen must still report it as done.
  bank.misbehave(cancelBill, 'lost after acting');
  await press(/^Cancelar boleto/);
  await press('CANCELAR');
  await see('Boleto cancelado');
  await see('Cancelado');
  expect(screen.queryByText('Compartilhar boleto')).toBeNull();
  // The bank itself refuses payment, so the slip isn't just hidden from the screen.
  expect(() => bank.slips.pay({ slip, from: { account: bank.customers.marina.accounts[0] } })).toThrow('cancelado');
});
