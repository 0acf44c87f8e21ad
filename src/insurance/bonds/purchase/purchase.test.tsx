/*
 * Walks through the purchase of a bond as a customer would, by pressing the labels on the screens,
 * and then checks the sandbox's accounts, cards and bonds. The gateway replaces single answers to
 * play failures, such as a lost response or a missing text. Amounts in the sandbox are in cents,
 * while the screens show them in reais. Several tests buy more than one bond, so the order of
 * their steps matters.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { AnalyticsCentral } from '@/core/analytics';
import { KovLinking } from '@/core/files';
import { KovNavigation } from '@/core/navigation';
import { press, routes, see, seeScreen, type } from '@/journeys/flow/testing';
import { answering, type Gateway, gateway, sandbox } from '@/journeys/testing';
import { bonds, type Customer, issueCard } from '@/sandbox';
import { enterInsurance, prepareInsurance, signUntil } from '../../testing';
import {
  consultarFormulario,
  getFullRedemptionText,
  incluirTituloPM,
  listarTipoPagamento,
  listarTitulosVespan,
} from '../operations';
import { BONDS_TAB } from '../records';

prepareInsurance();

/**
 * Most tests use this customer and start at the list of bonds; one starts from the insurance tab
 * instead.
 */
const enter = (screen = 'CapTitlesScreen', params = {}) => enterInsurance('marina', screen, params);

test('the best offer is debited from the account in use and scheduled, and cancelling undoes both', async () => {
  const tags = vi.spyOn(AnalyticsCentral.getInstance(), 'sendAdjustEventWithToken');
  const { accounts, bonds } = await enter();
  // Taken before the list is reversed, so it remains the account in use and not whatever comes
  // first afterwards.
  const [account] = accounts;
  accounts.reverse(); // another account is now the first one
  const before = account.balance;
  // A function, because the new bond doesn't exist yet. Each call looks up the bond that is last
  // at that moment.
  const planned = () => account.scheduled.filter(({ reference }) => reference === String(bonds.at(-1)?.id));
  await press('Tallir Mensal');
  await see('R$ 59,90');
  await press('Continuar');
  await press('Escolher o pagamento');
  await see('Como quer pagar?');
  // Continuing without a choice has to bring up the message and leave the customer on this screen.
  await press('Continuar');
  await see('Favor selecione uma forma pagamento.');
  await press(/^Entendi$/i);
  await press('Conta corrente');
  fireEvent.click(await screen.findByLabelText('Dia 20'));
  await press('Continuar');
  await press(/^Contratar por/);
  await signUntil('Título contratado');
  // The first instalment is paid at once: R$ 59,90 is 5990 cents.
  expect(account.balance).toBe(before - 5990);
  // The next instalment is planned for the chosen day, and it is the only entry that refers to
  // this bond.
  expect(planned().map(({ date }) => date.getDate())).toEqual([20]);
  // The tag depends on the plan, and is configured by the insurer.
  await waitFor(() => expect(tags).toHaveBeenCalledWith('capofr'));

  await press('Ver meus títulos');
  await press(`${bonds.at(-1)?.id} · Ativo`);
  await press('Resgate Total / Cancelamento');
  await press('Cancelar título');
  await signUntil('Título cancelado');
  // Cancelling returns the 5990 cents and removes the planned debit.
  expect([account.balance, planned()]).toEqual([before, []]);
});

test('who pays from savings reads that on the bond, and who has too little reads before the signature what is redeemed', async () => {
  const { accounts, bonds } = await enter();
  await press('Tallir Mensal');
  for (const text of ['Continuar', 'Escolher o pagamento', 'Poupança']) await press(text);
  fireEvent.click(await screen.findByLabelText('Dia 20'));
  for (const text of ['Continuar', /^Contratar por/]) await press(text);
  await signUntil('Título contratado');
  await press('Ver meus títulos');
  await press(`${bonds.at(-1)?.id} · Ativo`);
  // The day and the source were chosen during the purchase, and are read back here from the bond
  // itself.
  await see('Débito na poupança, dia 20');

  // Empties the account, so the whole price of the next bond is lacking. That is why the message
  // below names the full R$ 500,00.
  sandbox.bank.move({ from: accounts[0], amount: accounts[0].balance, description: 'Saque' });
  await enter();
  await press('Tallir Pagamento Único');
  for (const text of ['Continuar', 'Escolher o pagamento', 'Conta corrente', 'Continuar', /^Contratar por/]) await press(text);
  await see(/^Falta saldo na conta\. O banco resgata R\$\s500,00/);
});

test("a single payment appears on the card's invoice, and afterwards the customer returns to the bonds", async () => {
  // Starting in the insurance tab gives the navigation a known first route, which the last check
  // of this test relies on.
  const [card] = (await enter('InsuranceCentral', { activeTab: BONDS_TAB })).cards;
  await press('Tallir Pagamento Único');
  await press('24 meses');
  await press('R$ 1.000,00');
  await press('Continuar');
  await press('Escolher o pagamento');
  await press(`${card.name} final ${card.ending}`);
  await press('Continuar');
  await press(/^Contratar por/);
  await signUntil('Título contratado');
  // R$ 1.000,00 is 100_000 cents, so this also proves that the pressed amount was charged and not
  // the preselected one.
  expect(card.purchases.at(-1)).toMatchObject({ amount: 100_000, description: 'Título de capitalização' });
  // The plan, payment and summary screens are gone from the history, so going back from the result
  // leads to the list of bonds.
  expect(routes().map(({ name }) => name)).toEqual(['InsuranceCentral', 'CapTitlesScreen', 'CapResultScreen']);
});

test('a payment by debit card is taken from the account immediately, also with a card of another bank', async () => {
  const owner = await enter();
  // The empty place skips the second account. The third one is needed for a card that doesn't
  // belong to the account in use.
  const {
    accounts: [account, , salary],
    bonds,
  } = owner;
  issueCard({ owner, name: 'Kovara Débito', limit: 0, ending: '7777', orderedIn: salary });
  const before = account.balance;
  const begin = async () => {
    await press('Tallir Pagamento Único');
    for (const text of ['Continuar', 'Escolher o pagamento']) await press(text);
  };
  await begin();
  await see(/^Cartão de débito final/);
  // Checked after the other debit card has appeared. Any earlier, the text could be absent just
  // because the cards were still loading.
  expect(screen.queryByText(/7777/)).toBeNull(); // it debits another account
  for (const text of [/^Cartão de débito final/, 'Continuar', /^Contratar por/]) await press(text);
  await signUntil('Título contratado');
  // The preselected amount is the first one, R$ 500,00, which is 50_000 cents.
  expect(account.balance).toBe(before - 50_000);

  await press('Ver meus títulos');
  await begin();
  for (const text of ['Cartão de crédito de outro banco', 'Continuar']) await press(text);
  // One message for each field: number, name, expiry, brand and issuer.
  expect(await see('Campo obrigatório')).toHaveLength(5);
  await type('Número do cartão', '4111111111111111');
  await type('Nome impresso no cartão', 'Marina Duarte');
  await type('Validade', '1231');
  for (const text of ['Bandeira', 'Visa', 'Banco emissor', 'Banco do Vale', 'Continuar', /^Contratar por/]) await press(text);
  await signUntil('Título contratado');
  // The same balance as after the debit card purchase, so the second bond has taken nothing from
  // the account.
  expect(account.balance).toBe(before - 50_000);
  for (const text of ['Ver meus títulos', `${bonds.at(-1)?.id} · Ativo`]) await press(text);
  // writeSource keeps the last four digits of a typed card: 4111111111111111 is shown as 1111.
  await see('Cartão de outro banco, final 1111');
});

test('a bond can be bought even if the insurer has no text about its redemption', async () => {
  await enter();
  // The failed request leads to the fallback text on the summary, and the button there works as
  // usual.
  gateway.at(getFullRedemptionText, answering(422, { error: 'Texto não cadastrado' }));
  await press('Tallir Pagamento Único');
  for (const text of ['Continuar', 'Escolher o pagamento', 'Conta corrente', 'Continuar']) await press(text);
  await see(/^Quem resgata antes do fim do prazo/);
  await press(/^Contratar por/);
  await signUntil('Título contratado');
  expect(gateway.lastTo(incluirTituloPM).codigoItemComercializacao).toBeDefined();
});

test("customers without an account aren't offered to pay from one, even if the insurer accepts that", async () => {
  await enterInsurance('rafael', 'CapTitlesScreen');
  // The insurer's answer is set here, so the missing account option must come from the customer
  // having no account.
  gateway.at(listarTipoPagamento, answering(200, { listaFormaPagamento: [71, 72, 73] }));
  await press('Tallir Pagamento Único');
  for (const text of ['Continuar', 'Escolher o pagamento']) await press(text);
  // Waits for the list of payment methods first; otherwise the check for a missing option would
  // also pass on an empty screen.
  await see('Cartão de crédito de outro banco');
  expect(screen.queryByText('Conta corrente')).toBeNull();
});

test('if the response to a purchase is lost, the bond is found in the list, and nothing is sent twice', async () => {
  const marina = await enter();
  // The request is passed on and carried out, and only its answer is replaced by an empty 504. The
  // app has to find out by itself that the bond exists.
  gateway.at(incluirTituloPM, async (pass) => ({ ...(await pass()), status: 504, text: '' }));
  await press('Tallir Pagamento Único');
  for (const text of ['Continuar', 'Escolher o pagamento', 'Conta corrente', 'Continuar', /^Contratar por/]) await press(text);
  await signUntil('Título contratado');
  await see(String(marina.bonds.at(-1)?.id));
  // The first number counts the requests for the purchase: a second attempt would make it 2.
  expect([gateway.sent(incluirTituloPM), marina.bonds.length]).toEqual([1, 4]);
});

// Each case gives a name, an answer for the list of bonds before the purchase, and something that
// happens while the purchase is being sent. In the first there is no earlier list to compare with;
// in the second a new bond does appear, but with another price.
test.each<[string, Gateway | undefined, (owner: Customer) => unknown]>([
  ["an older bond, if they couldn't be listed before the purchase", answering(503), () => {}],
  [
    'a bond of another price that is bought on another phone',
    undefined,
    (owner) => sandbox.bank.openBond({ owner, plan: bonds.SINGLE_PLANS[2], payer: { account: owner.accounts[0] } }),
  ],
])("%s isn't taken for the new one", async (_, listing, buyAnother) => {
  const marina = await enter();
  await press('Tallir Pagamento Único');
  for (const text of ['Continuar', 'Escolher o pagamento', 'Conta corrente', 'Continuar', /^Contratar por/]) await press(text);
  gateway.at(listarTitulosVespan, listing);
  gateway.at(incluirTituloPM, (pass) => {
    // The list works again from here on, so in the first case it's the missing earlier list that
    // prevents a match, not a second failure.
    gateway.at(listarTitulosVespan);
    buyAnother(marina);
    return answering(504)(pass);
  });
  // With no matching bond, the customer must read that the outcome is unknown, neither a success
  // nor a failure.
  await signUntil(/^Ainda não sabemos/);
});

test('the documents of a plan open: the conditions as a PDF, the form only at a secure address', async () => {
  // Replaced by a mock that does nothing, so that calls can be counted without leaving the test.
  const open = vi.spyOn(KovLinking, 'openURL').mockResolvedValue(undefined);
  await enter();
  for (const text of ['Tallir Mensal', 'Continuar', 'Condições gerais']) await press(text);
  await seeScreen('DocumentPreviewScreen');
  // The document is passed to the preview as base64, and a PDF begins with %PDF once decoded.
  expect(atob(routes().at(-1)?.params.resource)).toMatch(/^%PDF/);
  KovNavigation.goBack();

  for (const text of ['Formulário de contratação', 'Abrir']) await press(text);
  await waitFor(() => expect(open).toHaveBeenCalledWith(expect.stringMatching(/^https:.*formulario/)));
  // From now on the form has an http address, which openHiringForm refuses.
  gateway.at(consultarFormulario, answering(200, { textoLinkFormularioContratacao: 'http://tallir.example' }));
  for (const text of ['Formulário de contratação', 'Abrir']) await press(text);
  await see('Erro ao buscar o formulário da proposta. Tente novamente mais tarde.');
  // The one call is from the https address above, so the http address was never opened.
  expect(open).toHaveBeenCalledOnce();
});
