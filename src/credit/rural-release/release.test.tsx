/*
 * Drives the release of rural credit through its rendered screens, from the choice of recipients
 * to the signature and the payout, against a sandbox bank that starts anew for each test. A
 * gateway stands before that bank: it counts and keeps the requests, and lets a test replace
 * single answers. Most tests enter the bundle with start parameters, act as the customer would,
 * wait for a text and then check the screen, the number of requests or the bank's own data. An
 * answer has to be replaced before the step that asks for it, so the place of each replacement
 * decides what fails.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react';
import { beforeEach, expect, test } from 'vitest';
import '@/bundles/qel-liberacao-credito-rural-qelapp';
import { BASE_BUNDLE, BUNDLES } from '@/core/bundles';
import { defineBundle } from '@/core/define-bundle';
import { KovNavigation } from '@/core/navigation';
import { bankChanged, renewAnswers } from '@/core/query';
import { prepareStage, press, pressEnter, routes, see, type } from '@/journeys/flow/testing';
import { enterBundle } from '@/journeys/flow/testing-bundles';
import { journeyScreens } from '@/journeys/screens';
import { answering, lostAfter, rewritten, standBefore, without } from '@/journeys/testing';
import { type Entry, startSandbox } from '@/sandbox';
import '@/ui-kit/register';
import { DisplayStep } from './codes';
import * as release from './operations';
import { releasableOperations, releasesOf } from './register/sandbox';

defineBundle({ name: BASE_BUNDLE, shared: journeyScreens, scenes: { HomeTabContainer: { screen: () => <p>Início</p> } } });
// Months count from zero, so this is 10 January 2027 at noon, local time.
prepareStage(new Date(2027, 0, 10, 12));

let sandbox: ReturnType<typeof startSandbox>;
let gateway: ReturnType<typeof standBefore>;
// The gateway is built on the bank of the new sandbox, so the sandbox has to come first. Making
// both again keeps releases, replaced answers and request counts from reaching the next test.
beforeEach(() => {
  sandbox = startSandbox();
  gateway = standBefore(sandbox.bank);
});
/**
 * The login is passed as a function that reads `sandbox` when it runs, so it uses the bank of the
 * current test. The result is the logged-in customer, whose accounts and loans some tests inspect.
 */
const enter = (params = {}) => enterBundle(BUNDLES.LIBERACAO_RURAL, () => sandbox.logIn('sebastiao'), undefined, params);
const front = () => routes().at(-1)?.name;
const CONTRACT = 60_101;
const CATTLE = 60_099;

/**
 * Picks the entries of a release by their description, so that other movements in the same account
 * don't disturb the comparison of amounts.
 */
const isCredit = ({ description }: Entry) => description === 'Crédito rural';

/**
 * Starts on the list of recipients and ends by submitting the form, without waiting for a result:
 * the outcome depends on the branch. The bank refuses 9999, as the account isn't in the supplier's
 * name there, and accepts 1234.
 */
async function addSupplier(branch: string) {
  await press('Adicionar quem recebe');
  await press('Fornecedor');
  await type('CNPJ do vendedor', '11222333000181');
  await press('Selecione');
  await press('KOVARA S.A.');
  await type('Agência sem dígito', branch);
  await type('Conta com dígito', '803210');
  await press('Continuar');
}

/**
 * Needs a request that still waits for its signature. The agreement comes first, because without
 * it the app shows a message instead of going on. The outcome is left to the caller, since some
 * tests expect the signature to fail.
 */
async function sign() {
  await press('Concordo com o custo efetivo total');
  await press('Assinar e liberar');
  await type(/^Senha de 8 dígitos/, '11223344');
  await pressEnter();
}

test('one part goes to a supplier and the rest to the farmer, and nobody gets more than is available', async () => {
  const farmer = await enter();
  const { aurora } = sandbox.bank.customers;
  // Reads the accounts again at each call, the farmer's first and the supplier's second, so the
  // same function serves before and after the payout.
  const arrived = () => [farmer, aurora].map(({ accounts }) => accounts[0].entries.filter(isCredit).map(({ amount }) => amount));
  // The farmer may already have credits from earlier releases. They are kept here, so that later
  // checks can tell the new amount from the old ones.
  const [former] = arrived();
  await press('Custeio de café arábica');
  await press(/^Café arábica, 18 ha$/);

  await addSupplier('9999');
  await see(/A conta não está no nome de quem recebe/);
  await press(/^ok$/i);
  // Just the branch is typed again; the other fields keep their values after the refusal.
  await type('Agência sem dígito', '1234');
  await press('Continuar');
  await see('Padaria Aurora Ltda');

  // The supplier stays in the form when the customer goes back to the types of recipients.
  KovNavigation.navigation?.pop(2);
  // The name has to vanish first. Otherwise the next wait for it could be met by the screen that
  // is being left.
  await waitFor(() => expect(screen.queryByText('Padaria Aurora Ltda')).toBeNull());
  await press('Fornecedor');
  await press('Continuar');
  await see('Padaria Aurora Ltda');
  // Amounts are typed in cents: 9999999 means R$ 99.999,99, which is above the R$ 92.010,00
  // available, while 2000000 means R$ 20.000,00 and fits.
  await type('Valor', '9999999');
  await press('Confirmar');
  await see(/valor máximo é R\$ 92\.010,00/);
  await type('Valor', '2000000');
  await press('Confirmar');

  // The borrower's own account would get everything, so the screen opens for the customer to reduce the amount.
  await press('Sebastião Teixeira Rocha');
  // What the supplier gets is already taken off: 92.010 − 20.000 = 72.010.
  await see(/Até R\$ 72\.010,00/);
  await type('Valor', '1500000');
  await press('Confirmar');
  // The total of both recipients: 20.000 for the supplier and 15.000 for the farmer.
  await see('R$ 35.000,00');
  await press('Continuar');

  await see('Falta assinar');
  await see(/R\$ 48,00/);
  await press('Assinar e liberar');
  await see(/concorde antes com o custo efetivo total/);
  await press(/^ok$/i);
  // The missing agreement stops the signature in the app, before a request reaches the bank.
  expect(gateway.sent(release.assinarSolicitacaoLiberacaoCredito)).toBe(0);
  await sign();
  await see('Com o banco');
  // Signing alone moves no money: the farmer has just the earlier credits and the supplier none.
  expect(arrived()).toEqual([former, []]);

  sandbox.bank.clock.advance(1);
  await press('Atualizar situação');
  await see('Crédito liberado');
  // The comparison is exact, so a second payment to either of them, or a wrong split, would fail
  // here. Amounts are in cents.
  expect(arrived()).toEqual([[...former, 1_500_000], [2_000_000]]);
  // The loan has the number that the release shows.
  await press('Destinos por contrato');
  // The screen pads the number to nine digits and groups them: 60101002 becomes 060.101.002.
  await see('Contrato 060.101.002');
  expect(farmer.loans.at(-1)?.contract).toBe('60101002');

  // The bank doesn't always say who got it.
  gateway.at(release.consultarSolicitacaoLiberacaoCredito, without('parcelasLiberacao'));
  // The answer was replaced after the screen had loaded, so the app has to be told to ask again.
  bankChanged();
  await see('O banco não informou quem recebe este crédito');
});

test('a supplier is paid in any way that the bank offers, whatever the codes of both', async () => {
  // The place in the list gives the codes 70 and 71, so the app can't rely on fixed codes and has
  // to take them from the answer.
  const ways = ['Crédito em conta', 'TED'].map((textoDescricaoFormaMovimentacao, place) => ({
    codigoFormaMovimentacaoPermitido: 70 + place,
    textoDescricaoFormaMovimentacao,
  }));
  // Swaps the two types of recipients by subtracting from 3: 1 becomes 2 and 2 becomes 1. The app
  // has to send back the codes it was given.
  gateway.at(
    release.consultarOperacaoCreditoPassivelEdicao,
    rewritten((name, value) => {
      // The bank calls the farmer 2 and the supplier 1.
      if (name.startsWith('codigoTipoDestinatario')) return 3 - Number(value);
      // Lists with a single way of payment get both ways instead, which makes the app ask how the
      // supplier will be paid. Longer lists stay as they are.
      return name === 'formasMovimentacaoPermitidas' && (value as object[]).length === 1 ? ways : value;
    }),
  );
  await enter({ fluxoAgro: true, numeroUnicoOperacao: CONTRACT });
  await press(/^Café arábica, 18 ha$/);
  await addSupplier('1234');
  await see('Como o vendedor vai receber?');
  await press('TED');
  await see('Padaria Aurora Ltda');
  await see('TED');
  await type('Valor', '2000000');
  await press('Confirmar');
  await press('Continuar');
  // The request has to be sent before its content can be read below.
  await waitFor(() => expect(gateway.sent(release.salvarSolicitacaoLiberacao)).toBe(1));
  const [enterprise] = gateway.lastTo(release.salvarSolicitacaoLiberacao).empreendimentosFinanciadosASalvar;
  // The supplier carries code 2 because of the swap above. The list must have exactly this one
  // recipient, though the recipient may have further fields.
  expect(enterprise.subcontratosOperacao[0].parcelasLiberacao[0].destinacoesCredito).toMatchObject([
    { codigoTipoBeneficiarioCredito: 2, numeroIdentificadorBeneficiarioCredito: '11222333000181' },
  ]);
});

test("a signed release stays signed on the screen, even if its new state can't be loaded", async () => {
  await enter({ fluxoAgro: true, numeroUnicoOperacao: CONTRACT, realizaLiberacaoSemiautomatica: true });
  await press('Pedir liberação');
  await see('Falta assinar');
  // Replaced once the request is on the screen, so its first load works and what fails is each
  // later look at its state. The signature itself still reaches the bank.
  for (const question of [
    release.consultarEtapaExibicaoSolicitacaoLiberacaoCredito,
    release.consultarSolicitacaoLiberacaoCredito,
  ]) {
    gateway.at(question, answering(500));
  }
  await sign();
  await see('Você já assinou esta solicitação.');
  await see('Atualizar situação');
  // A button that came back would invite the customer to sign a second time.
  expect(screen.queryByText('Assinar e liberar')).toBeNull();
});

test("nobody signs a release if the bank doesn't tell which signatures it still needs, or what it costs", async () => {
  await enter({ fluxoAgro: true, numeroUnicoOperacao: CONTRACT, realizaLiberacaoSemiautomatica: true });
  const refuse = answering(422, { error: 'Consulta indisponível' });
  gateway.at(release.consultarEtapaExibicaoSolicitacaoLiberacaoCredito, refuse);
  gateway.at(release.listarDespesasSolicitacaoLiberacao, answering(500));
  await press('Pedir liberação');
  await see('Consulta indisponível');
  // Without an answer as second argument, the gateway gives the bank's own answer again.
  gateway.at(release.consultarEtapaExibicaoSolicitacaoLiberacaoCredito);
  await renewAnswers();
  await see('Falta assinar');
  // The signatures are known by now, but the costs still fail, and that alone keeps the button
  // away.
  expect(screen.queryByText('Assinar e liberar')).toBeNull();
  gateway.at(release.listarDespesasSolicitacaoLiberacao);
  await press('Tentar de novo');
  await see('Assinar e liberar');
});

test("a signed release can be followed, even if the bank doesn't tell what it costs", async () => {
  await enter({ fluxoAgro: true, numeroUnicoOperacao: CONTRACT, realizaLiberacaoSemiautomatica: true });
  await press('Pedir liberação');
  await sign();
  await see('Atualizar situação');
  // The costs fail from here on, after the signature, because signing needs them.
  gateway.at(release.listarDespesasSolicitacaoLiberacao, answering(500));
  await enter({ fluxoAgro: true, numeroUnicoOperacao: CONTRACT });
  await see(/^Tentar de novo$/i);
  await see('Atualizar situação');
});

test('a recipient removed after a failure is neither sent again nor paid', async () => {
  await enter({ fluxoAgro: true, numeroUnicoOperacao: CONTRACT });
  await press(/^Café arábica, 18 ha$/);
  await press('Sebastião Teixeira Rocha');
  // Saving still works and the step after it fails, so the bank already holds a request when the
  // customer returns to the list.
  gateway.at(release.avancarSolicitacaoLiberacaoCredito, answering(422, { error: 'Análise indisponível' }));
  await press('Continuar');
  await see(/Análise indisponível/);
  await press(/^ok$/i);
  expect(front()).toBe('ListOfCreditDestinationsScreen');
  // Pressing the chosen recipient again removes it, which leaves nobody to pay.
  await press('Sebastião Teixeira Rocha');
  await press('Continuar');
  await see(/Escolha para quem vai o crédito/);
  // The one save belongs to the first attempt. The second stops at the message, before anything is
  // sent.
  expect(gateway.sent(release.salvarSolicitacaoLiberacao)).toBe(1);
});

test('whoever releases a part of the credit late reads that the last one is released with it', async () => {
  sandbox.bank.clock.advance(31);
  await enter({ fluxoAgro: true, numeroUnicoOperacao: CONTRACT });
  // The \s also matches a non-breaking space, which currency formatting may put after the symbol.
  await see(/^A 3ª parcela, de R\$\s92\.010,00, entra junto/);
  await see('Continuar com R$ 92.010,00');
});

test('nothing is requested for a recipient until there is an amount', async () => {
  // Marks the recipients as chosen but takes their amounts away, a state in which the choice alone
  // must not be enough to continue.
  const unpriced = (name: string, value: unknown) => {
    if (name === 'selecaoRealizada') return true;
    return name === 'valorDestinacaoCredito' ? undefined : value;
  };
  gateway.at(release.consultarOperacaoCreditoPassivelEdicao, rewritten(unpriced));
  await enter({ fluxoAgro: true, numeroUnicoOperacao: CONTRACT });
  await press(/^Café arábica, 18 ha$/);
  await press('Continuar');
  await see(/e quanto/);
  await press(/^ok$/i);
  await press(/^Alterar/);
  await type('Valor', '1500000');
  await press('Confirmar');
  await press('Continuar');
  await see('Falta assinar');
  // Counts both presses of the button, so the first one, without an amount, sent nothing.
  expect(gateway.sent(release.salvarSolicitacaoLiberacao)).toBe(1);
});

test('the borrower can be paid into another own account, and back into the one linked to the loan', async () => {
  await enter({ fluxoAgro: true, numeroUnicoOperacao: CONTRACT });
  await press(/^Café arábica, 18 ha$/);
  await press('Alterar');
  await press('Alterar quem recebe');
  await press('Crédito em conta na Kovara');
  await type('Agência com dígito', '1234-5');
  await type('Conta com dígito', '45678-9');
  await press('Confirmar');
  await see(/Esta conta não está no seu nome/);
  await press(/^ok$/i);
  // The branch stays filled in; a different account number is enough to pass the check of the
  // owner.
  await type('Conta com dígito', '72405-1');
  await press('Confirmar');
  await see('Crédito em conta na Kovara');
  await press('Alterar quem recebe');
  await press('Conta ligada ao contrato');
  // The fields of the other account have to be gone before confirming, so that the confirmation
  // applies to the linked account.
  await waitFor(() => expect(screen.queryByLabelText('Conta com dígito')).toBeNull());
  await press('Confirmar');
  await see('Conta ligada ao contrato');
  expect(front()).toBe('DetailsOfCreditDestinationScreen');
});

test("start parameters alone can't pay anything out, and only work for the rural credit's operation", async () => {
  // Without `fluxoAgro`, the same number opens the operation instead of a release.
  await enter({ numeroUnicoOperacao: CONTRACT, realizaLiberacaoSemiautomatica: true });
  await see(/^Operação 60101/);
  await enter({ fluxoAgro: true, numeroUnicoOperacao: CONTRACT, realizaLiberacaoSemiautomatica: true });
  await see('R$ 92.010,00');
  // The amount is already on the screen, yet the request waits for the customer to press the
  // button.
  expect(gateway.sent(release.realizarSolicitacaoLiberacaoSemiautomatizada)).toBe(0);
  await press('Pedir liberação');
  await see('Falta assinar');
  expect(gateway.sent(release.consultarExistenciaSolicitacaoLiberacaoAndamentoOperacaoCredito)).toBe(0);

  // The bank refuses a second request, so the customer sees the existing one.
  await enter({ fluxoAgro: true, numeroUnicoOperacao: CONTRACT, realizaLiberacaoSemiautomatica: true });
  await press('Pedir liberação');
  await see(/já tem uma liberação em andamento/);
  await press(/^ok$/i);
  await see('Falta assinar');

  // Opening the loan also leads there. Only the customer includes the insurance. That changes the cost, which needs a new agreement.
  await enter({ fluxoAgro: true, numeroUnicoOperacao: CONTRACT });
  // This agreement doesn't outlast the change of the insurance below, which is why `sign` gives it
  // again later.
  await press('Concordo com o custo efetivo total');
  await see(/^Não incluído neste crédito/);
  await press('Incluir ou tirar o seguro');
  // Asking for an unchecked switch also proves that the insurance starts switched off.
  fireEvent.click(await screen.findByRole('switch', { name: /Incluir o seguro/, checked: false }));
  await press('Salvar seguro');
  await see(/^Incluído neste crédito/);
  expect(front()).toBe('SummaryReleaseRequestScreen');

  // Large amounts need the guarantor's signature first, and then the bank's approval.
  await sign();
  await see('Com o banco');
  await see('Falta a assinatura do avalista.');
  await enter({ fluxoAgro: true, numeroUnicoOperacao: CONTRACT });
  await see('Falta a assinatura do avalista.');
  await waitFor(() => expect(screen.queryByText('Assinar e liberar')).toBeNull());
  // A message about the money reloads the screen.
  sandbox.bank.clock.advance(1);
  bankChanged();
  await see('Crédito liberado');
  expect(screen.queryByText('Falta a assinatura do avalista.')).toBeNull();
});

test('a signature whose answer gets lost is looked up, whatever steps the bank knows', async () => {
  await enter({ fluxoAgro: true, numeroUnicoOperacao: CONTRACT, realizaLiberacaoSemiautomatica: true });
  await press('Pedir liberação');
  await see('Falta assinar');
  // Replaced after the request has loaded, so later answers name step 77 and the screen still has
  // to show that the bank has the request.
  gateway.at(
    release.consultarEtapaExibicaoSolicitacaoLiberacaoCredito,
    rewritten((name, value) => (name === 'codigoEtapaExibicaoIndicada' ? 77 : value)),
  );
  gateway.at(release.assinarSolicitacaoLiberacaoCredito, lostAfter);
  await sign();
  await see('Com o banco');
  // The lost answer must lead to a look at the state and not to a second signature.
  expect(gateway.sent(release.assinarSolicitacaoLiberacaoCredito)).toBe(1);
});

test('without an insurance, the request only offers to change its recipients', async () => {
  gateway.at(release.consultarSeguroPrestamistaSolicitacaoLiberacao, answering(422, { error: 'Esta operação não tem seguro' }));
  gateway.at(release.listarDespesasSolicitacaoLiberacao, answering(422, { error: 'Esta liberação não tem despesas' }));
  // Messages may contain texts.
  await enter({ fluxoAgro: 'true', numeroUnicoOperacao: String(CATTLE), realizaLiberacaoSemiautomatica: 'true' });
  await press('Pedir liberação');
  await see('Falta assinar');
  await see('Esta operação não tem seguro');
  await see('Esta liberação não tem despesas');
  expect(screen.queryByText('Seguro prestamista')).toBeNull();
  await press('Alterar solicitação');
  await see('O que você quer financiar agora?');
});

// The flag is both the start parameter and the text in the title. It covers the request filled in
// by the bank and the one the customer edits, and both must end in the same message.
test.each([true, false])(
  'a loan without anything to release says so, also if the bank leaves out the list: %s',
  async (isFilledIn) => {
    gateway.at(release.consultarOperacaoCreditoPassivelEdicao, without('empreendimentosFinanciados'));
    await enter({ fluxoAgro: true, numeroUnicoOperacao: CONTRACT, realizaLiberacaoSemiautomatica: isFilledIn });
    await see('Nenhum crédito para liberar agora');
  },
);

test("the bank fills in a request even for a loan that can't be edited", async () => {
  gateway.at(release.consultarOperacaoCreditoPassivelEdicao, answering(422, { error: 'Operação não editável' }));
  await enter({ fluxoAgro: true, numeroUnicoOperacao: CONTRACT, realizaLiberacaoSemiautomatica: true });
  await see(String(CONTRACT));
  await press('Pedir liberação');
  await see('Falta assinar');
});

test.each(['somebody has changed the recipients on another phone', 'it costs something else on the next day'])(
  'a signature only applies to what the customer has seen: %s',
  async (reason) => {
    const farmer = await enter({ fluxoAgro: true, numeroUnicoOperacao: CONTRACT, realizaLiberacaoSemiautomatica: true });
    await press('Pedir liberação');
    await see('Falta assinar');
    // This is the bank's own record and not a copy: changing it below changes what the bank
    // compares, and its step can be read after the attempt.
    const [request] = releasesOf(farmer);
    // The title picks the case: the one ending in "day" moves the clock, the other raises the
    // version as a change from elsewhere would.
    if (reason.endsWith('day')) sandbox.bank.clock.advance(1);
    else request.version += 1;
    await sign();
    await see(/Confira quem recebe e quanto custa/);
    expect(request.step).toBe(DisplayStep.SIGNATURE);
  },
);

test('once the loan has to be paid back, the rest of it is no longer offered', async () => {
  const { bank, logIn } = sandbox;
  const farmer = await logIn('sebastiao');
  // Shows that there is something to offer at first, so the empty list below is due to the 400
  // days that pass.
  expect(releasableOperations(bank, farmer)).not.toEqual([]);
  bank.clock.advance(400);
  expect(releasableOperations(bank, farmer)).toEqual([]);
});
