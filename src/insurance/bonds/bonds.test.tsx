/*
 * Drives the bond journeys through their screens against a sandbox bank, and checks both the texts
 * shown and what the bank has recorded. `enter` logs the customer in and opens a screen, and
 * `signUntil` signs an order and waits for its result. The bank counts in cents while the screens
 * show reais, so R$ 59,90 on the screen is 5990 in an account.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';
import { AnalyticsCentral } from '@/core/analytics';
import { BASE_BUNDLE, BUNDLES } from '@/core/bundles';
import { defineBundle } from '@/core/define-bundle';
import { KovLinking } from '@/core/files';
import { KovNavigation } from '@/core/navigation';
import { prepareStage, press, routes, see, type } from '@/journeys/flow/testing';
import { enterBundle } from '@/journeys/flow/testing-bundles';
import { answering, standBefore } from '@/journeys/testing';
import { startSandbox } from '@/sandbox';
import { consultarFormulario, incluirTituloPM } from './operations';
import { BONDS_TAB } from './records';
import { bondsOf } from './register/sandbox';
import { formatCapMoney } from './texts';
import { amountProblem } from './titles/redemption';
import '@/bundles/qel-react-native-tervida';
import '@/ui-kit/register';

const scenes = {
  HomeTabContainer: { screen: () => <p>Início</p> },
  DocumentPreviewScreen: {
    // The document arrives in base64. Decoding it puts its text on the page, where a test can look
    // for it.
    screen: ({ route }: { route: { params: { resource: string } } }) => <p>{atob(route.params.resource)}</p>,
  },
};
defineBundle({ name: BASE_BUNDLE, scenes });
prepareStage(new Date(2027, 0, 12, 11));

let sandbox: ReturnType<typeof startSandbox>;
// A new bank for each test keeps purchases and redemptions from changing the balances and title
// numbers that the next test expects.
beforeEach(() => {
  sandbox = startSandbox();
});

/**
 * Resolves to the customer's record in the bank, which the tests use to read accounts, cards and
 * the document number.
 */
const enter = (screen = 'CapTitlesScreen', params = {}) =>
  enterBundle(BUNDLES.SEGUROS, () => sandbox.logIn('marina'), screen, params);

/**
 * Waiting for the result text matters: the tests read balances straight afterwards, when the order
 * must already be done.
 */
async function signUntil(result: string) {
  await type(/^Senha de 8/, '11223344');
  await press(/^Confirmar$/i);
  await see(result);
}

// Numbers and strings with a decimal point are both accepted. Zero gives an empty text, not "R$
// 0,00".
test.each([
  [1500.5, 'R$ 1.500,50'],
  ['99.90', 'R$ 99,90'],
  ['50', 'R$ 50,00'],
  [0, ''],
])('%s is written "%s"', (value, text) => expect(formatCapMoney(value)).toBe(text));

test('the bounds of a partial redemption are inclusive', () => {
  // One cent outside either bound is refused: 50.49 is below 50.5 and 200.01 is above 200. The
  // bounds themselves give undefined, which means no problem.
  const problems = [50.49, 50.5, 200, 200.01].map((amount) =>
    amountProblem(amount, { valorMinimoResgate: 50.5, valorMaximoResgate: 200 }),
  );
  expect(problems).toEqual(['Valor mínimo a resgatar é 50.5', undefined, undefined, 'Valor máximo a resgatar é 200']);
});

test('the best offer is debited and planned, and cancelling undoes both', async () => {
  const tags = vi.spyOn(AnalyticsCentral.getInstance(), 'sendAdjustEventWithToken');
  const [account] = (await enter()).accounts;
  // The bank changes the account object in place, so the starting balance has to be kept as a
  // number.
  const before = account.balance;
  // A function, because the schedule is read twice: after the purchase and again after the
  // cancellation.
  const planned = () => account.scheduled.filter(({ description }) => description === 'Título de capitalização');
  await press('Tallir Mensal');
  await see('R$ 59,90');
  await press('Continuar');
  await press('Escolher o pagamento');
  await see('Como quer pagar?');
  await press('Continuar');
  // Going on without a way of paying brings up this message, which must be closed before the
  // choice can be made.
  await see('Favor selecione uma forma pagamento.');
  await press(/^Entendi$/i);
  await press('Conta corrente');
  fireEvent.click(await screen.findByLabelText('Dia 20'));
  await press('Continuar');
  await press('Contratar');
  await signUntil('Título contratado');
  // The first instalment of R$ 59,90 is taken at once; the planned debit checked next is for the
  // chosen day.
  expect(account.balance).toBe(before - 5990);
  expect(planned().map(({ date }) => date.getDate())).toEqual([20]);
  // The insurer names the plan's tag.
  await waitFor(() => expect(tags).toHaveBeenCalledWith('capofr'));

  await press('Ver meus títulos');
  await press('700201 · Ativo');
  await press('Resgate Total / Cancelamento');
  await press('Cancelar título');
  await signUntil('Título cancelado');
  // The cancellation gives back the full 5990 and leaves no planned debit behind.
  expect([account.balance, planned()]).toEqual([before, []]);
});

test('a single payment stands on the card, and leads back to the central where it was begun', async () => {
  const [card] = (await enter('InsuranceCentral', { activeTab: BONDS_TAB })).cards;
  await press('Tallir Pagamento Único');
  await press('24 meses');
  await press('R$ 1.000,00');
  await press('Continuar');
  await press('Escolher o pagamento');
  await press(`${card.name} final ${card.ending}`);
  await press('Continuar');
  await press('Contratar');
  await signUntil('Título contratado');
  // R$ 1.000,00 is 100,000 cents. The purchase is the last entry on the card.
  expect(card.purchases.at(-1)).toMatchObject({ amount: 100_000, description: 'Título de capitalização' });
  // The screens of the purchase are gone from the stack, so going back from the result can't
  // reopen a finished sale.
  expect(routes().map(({ name }) => name)).toEqual(['InsuranceCentral', 'CapTitlesScreen', 'CapResultScreen']);
});

test('a debit card takes the price from the account at once, and a card of another bank takes it there', async () => {
  const [account] = (await enter()).accounts;
  const before = account.balance;
  // Leaves the term and amount as the screen preselects them, which gives a price of R$ 500,00, or
  // 50,000 cents.
  const begin = async () => {
    await press('Tallir Pagamento Único');
    for (const text of ['Continuar', 'Escolher o pagamento']) await press(text);
  };
  await begin();
  for (const text of [/^Cartão de débito final/, 'Continuar', 'Contratar']) await press(text);
  await signUntil('Título contratado');
  expect(account.balance).toBe(before - 50_000);

  await press('Ver meus títulos');
  await begin();
  for (const text of ['Cartão de crédito de outro banco', 'Continuar']) await press(text);
  // The five fields are the number, the printed name, the expiry, the brand and the issuing bank,
  // and the test fills in each of them below.
  expect(await see('Campo obrigatório')).toHaveLength(5);
  await type('Número do cartão', '4111111111111111');
  await type('Nome impresso no cartão', 'Marina Duarte');
  await type('Validade', '1231');
  for (const text of ['Bandeira', 'Visa', 'Banco emissor', 'Banco do Vale', 'Continuar', 'Contratar']) await press(text);
  await signUntil('Título contratado');
  // Still only the first purchase is missing from the account, since the second was charged to the
  // other bank's card.
  expect(account.balance).toBe(before - 50_000);
  for (const text of ['Ver meus títulos', '700202 · Ativo']) await press(text);
  await see('Cartão de outro banco, final 1111');
});

test('a purchase whose answer is lost is found among the titles, and sent only once', async () => {
  const marina = await enter();
  const gateway = standBefore(sandbox.bank);
  // `pass` lets the sandbox carry out the purchase first. Just the answer is then replaced by an
  // empty 504, so the title exists although the app isn't told.
  gateway.at(incluirTituloPM, async (pass) => ({ ...(await pass()), status: 504, text: '' }));
  await press('Tallir Pagamento Único');
  for (const text of ['Continuar', 'Escolher o pagamento', 'Conta corrente', 'Continuar', 'Contratar']) await press(text);
  await signUntil('Título contratado');
  await see('700201');
  // A repeated order would show up here as a second request and a fifth title.
  expect([gateway.sent(incluirTituloPM), bondsOf(sandbox.bank, marina).length]).toEqual([1, 4]);
});

test('the papers of a plan open: its conditions as a PDF, and its form only at a secure address', async () => {
  const open = vi.spyOn(KovLinking, 'openURL').mockResolvedValue(undefined);
  await enter();
  for (const text of ['Tallir Mensal', 'Continuar', 'Condições gerais']) await press(text);
  // PDF data begins with "%PDF", so the decoded content is recognised by its start.
  await see(/^%PDF/);
  KovNavigation.goBack();

  for (const text of ['Formulário de contratação', 'Abrir']) await press(text);
  await waitFor(() => expect(open).toHaveBeenCalledWith(expect.stringMatching(/^https:.*formulario/)));
  // The second answer has a plain http address. It must give the error text and leave the count of
  // opened pages at the one from before.
  standBefore(sandbox.bank).at(consultarFormulario, answering(200, { textoLinkFormularioContratacao: 'http://tallir.example' }));
  for (const text of ['Formulário de contratação', 'Abrir']) await press(text);
  await see('Erro ao buscar o formulário da proposta. Tente novamente mais tarde.');
  expect(open).toHaveBeenCalledOnce();
});

test('neither a failed cancellation check nor a hindrance leads on to the redemption', async () => {
  const { document } = await enter();
  const gateway = standBefore(sandbox.bank);
  // These paths have the title and the customer's document filled in, so they can be built only
  // after the login.
  const check = (name: string) => ({ path: `/qor-otc/api/${name}/700101/${document}` });
  const [cancellation, redemption] = [check('v1/verificarCancelamentoProposta'), check('v2/validarResgateTotal')];
  gateway.at(cancellation, answering(500));
  for (const text of ['700101 · Ativo', 'Resgate Total / Cancelamento']) await press(text);
  // The pattern accepts several closing labels, since the wording of the error's button isn't what
  // is tested.
  await press(/^(OK|Agora não|Fechar|Cancelar)$/i);
  // No redemption check may be sent while the outcome of the cancellation check is unknown.
  expect(gateway.sent(redemption)).toBe(0);

  // The cancellation check has to get through this time, or the hindrance in the redemption check
  // would never be reached.
  gateway.at(cancellation);
  const listaMatrizOcorrencia = [{ textoOcorrencia: 'Há uma parcela em processamento.' }];
  gateway.at(redemption, answering(200, { quantidadeOcorrencia: 1, listaMatrizOcorrencia }));
  await press('Resgate Total / Cancelamento');
  await see('Há uma parcela em processamento.');
  // The customer stays on the title's own screen after reading the hindrance.
  expect(routes().at(-1)?.name).toBe('CapTitleScreen');
});

test('an older title is redeemed in part, and then in full', async () => {
  const [account] = (await enter()).accounts;
  const before = account.balance;
  await press('700101 · Ativo');
  await press('Resgate parcial');
  // The digits are typed as cents: 8000 is R$ 80,00, the same 8000 that is later added to the
  // balance.
  await type(/^Valor a resgatar/, '8000');
  await press('Continuar');
  await see('Selecione uma conta para o crédito');
  await press(/^Entendi$/i);
  for (const text of ['Crédito em conta corrente', 'Continuar', 'Resgatar']) await press(text);
  await signUntil('Resgate feito');
  expect(account.balance).toBe(before + 8000);

  for (const text of ['Ver meus títulos', '700101 · Ativo', 'Resgate Total / Cancelamento']) await press(text);
  await see('Onde quer receber?');
  for (const text of ['Crédito em conta corrente', 'Continuar', 'Resgatar']) await press(text);
  await signUntil('Resgate feito');
  // The full redemption pays out the remaining 90,000 cents on top of the earlier 8000.
  expect(account.balance).toBe(before + 8000 + 90_000);
});

test('only the ticked title is reapplied', async () => {
  const marina = await enter();
  await press('Reaplicar');
  await see('Quais títulos quer reaplicar?');
  await press('Reaplicar');
  // With nothing ticked, the button gives this message and no order is signed.
  await see('Escolha ao menos um título para reaplicar.');
  await press(/^Entendi$/i);
  await press('Tallir Pagamento Único 700102');
  await press('Reaplicar');
  await signUntil('Reaplicação feita');
  expect(bondsOf(sandbox.bank, marina).map(({ saved }) => saved)).toEqual([108_000, 0, 50_000, 150_050]);
});

test('the renewal is withdrawn from, and no report names the CPF that stood in the paths', async () => {
  const reports = vi.spyOn(AnalyticsCentral.getInstance(), 'sendPiwikEventWithParametersOrdered');
  const marina = await enter();
  for (const text of ['700101 · Ativo', 'Desistir da renovação', 'Desistir']) await press(text);
  await signUntil('Desistência registrada');
  expect(bondsOf(sandbox.bank, marina)[0].renews).toBe(false);
  // Turning the recorded calls into one string lets the search cover every event and parameter at
  // once.
  const reported = JSON.stringify(reports.mock.calls);
  // This shows that the path was reported at all; without it, the next expectation would also hold
  // if nothing had been sent.
  expect(reported).toContain('validarDesistenciaRenovacao/700101/');
  expect(reported).not.toContain(marina.document);
});
