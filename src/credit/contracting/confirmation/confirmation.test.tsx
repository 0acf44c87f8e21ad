/*
 * Walks through the confirmation of a loan on the rendered screens: reading the terms, checking
 * the summary, and signing with the password or a code by SMS. A sandbox bank keeps the loans, and
 * gateway.at replaces the answer of a single operation where a test needs a failure. The tests
 * then compare what the customer sees with the bank's loans, the number of requests and the
 * proposal kept in useUnsigned. Bento's loans go through the older back end and marina's through
 * the cloud one, which differ in the texts to read and in what can be resumed.
 */
import { screen, waitFor } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { AnalyticsCentral } from '@/core/analytics';
import { KovNavigation, KovRenderer } from '@/core/navigation';
import { bankChanged, renewAnswers } from '@/core/query';
import { formatCpf } from '@/core/text';
import { press, pressLabel, pushScreen, routes, see, type } from '@/journeys/flow/testing';
import { answering, gateway, sandbox } from '@/journeys/testing';
import { keepContact } from '@/sandbox';
import { adhesionContractGetGeneralClauses, getGeneralClauses } from '../../authorisation/operations';
import { clausesOf } from '../../authorisation/sandbox';
import {
  AMOUNT,
  AUTOMATIC,
  askFor,
  authorise,
  enterCredit,
  newestLoan,
  preparePersonalCredit,
  signContract,
  takeInstalments,
  takeTwoYears,
} from '../../testing';
import { getTextSummary } from '../../texts/operations';
import * as operations from '../back-end/operations';
import { useUnsigned } from './unsigned';

preparePersonalCredit();

const { CreditCloudJourneyService: cloud } = operations;

test('by SMS: the clauses must be read first, and the sheet reopens after a wrong code and after a new one', async () => {
  const bento = await enterCredit('bento', AMOUNT, AUTOMATIC);
  const before = bento.loans.length;
  clausesOf(bento).areSigned = true;
  // With more than one phone, sendCode asks which one gets the code. With a single phone it would
  // send at once, and there would be no number to press below.
  keepContact(bento, 'telefone', '61999990001');
  await takeTwoYears();
  await press('Continuar sem seguro');
  await press('Autorizo o débito das parcelas na minha conta');
  await press('Autorizar e continuar');
  await see('Contrate com calma');
  await press(/^Entendi$/i);
  await press('Confirmar por SMS');
  await see('É necessário ler as Cláusulas Gerais.');
  // OK leads to the reader with the clauses. Going back from there returns to the summary, where
  // the same button now goes on to the phones.
  await press(/^OK$/i);
  await waitFor(() => expect(routes().at(-1)?.name).toBe('CheckSimulationInfo'));
  KovNavigation.goBack();

  async function confirm(code: string) {
    await type(/^Código de validação/, code);
    await press(/^Confirmar$/i);
  }
  await press('Confirmar por SMS');
  await press(/-0001$/);
  await confirm('000000');
  await see(/^Código incorreto/);
  // A wrong code reopens the sheet without a new SMS. This button runs sendCode again, which asks
  // for the phone once more, so another one can be chosen.
  await press(/^Reenviar SMS$/i);
  await press(/-9991$/);
  await see('Código SMS enviado!');
  await confirm('112233');
  await see('Empréstimo contratado');
  // Counted as a difference because the customer may already have loans. The refused code must not
  // have made one.
  expect(bento.loans.length - before).toBe(1);
});

test('an unsigned proposal can be continued from the credit centre, and is changed or signed as the bank has stored it', async () => {
  const marina = await enterCredit('marina');
  await press('Simular empréstimo');
  await askFor('1.000,00');
  await press('Crédito Salário');
  await press('Ver parcelas');
  await takeInstalments(24);
  await pressLabel('Fechar');
  await press('Continuar aqui');
  await press('Continuar sem seguro');
  await authorise();
  await see('Detalhes e custos');
  await renewAnswers();
  async function resume() {
    KovNavigation.navigation?.popToTop();
    await press('Continuar proposta');
    await see('Simular de novo');
  }

  await resume();
  await press('Simular de novo');
  await see('De quanto você precisa?');
  // simulateAgain passes the amount in reais, so R$ 1.000,00 is 1000 here, while the sandbox bank
  // would count it as 100_000 cents.
  expect(routes().at(-1)?.params).toMatchObject({ valorSolicitado: 1000, creditLine: { codigoLinhaCredito: 2991 } });

  // The details of lines with cashback need the CPF, so it is requested again until it has loaded.
  await resume();
  // An answer without the data makes findCpf fail. run then shows the message and returns nothing,
  // so showDetails doesn't open the details.
  gateway.at(operations.getBasicData, answering(200));
  await press('Detalhes e custos');
  await see(/Erro ao consultar os seus dados/);
  await press(/^OK$/i);
  // Without a handler, the operation gets its normal answer back.
  gateway.at(operations.getBasicData);
  await press('Detalhes e custos');
  await see(formatCpf(marina.mainHolder.document));
  KovNavigation.goBack();

  await signContract();
  await see('Empréstimo contratado');
  await see(/^R\$\s1\.000,00$/);
  expect(routes().at(-1)?.params.trackingOptions).toEqual({ eventPrefix: 'cdc2991-Cashback' });
  // acceptProposalV3 was sent once, before the customer left: resumedDraft hands the stored key to
  // the back end, so signing doesn't register a second proposal. The kept proposal must be gone,
  // or the credit centre would still offer a signed one.
  expect([newestLoan(marina).count, gateway.sent(cloud.acceptProposalV3), useUnsigned.getState().proposal]).toEqual([
    24,
    1,
    undefined,
  ]);
});

test("a second loan that the customer doesn't want after a lost answer isn't offered for signing either", async () => {
  await enterCredit('marina', AMOUNT, AUTOMATIC);
  // A 504 leaves open whether the bank has made the loan, so the customer gets neither a success
  // nor a refusal.
  gateway.at(cloud.effectiveReceptionProposalV3, answering(504));
  await takeTwoYears();
  await press('Continuar sem seguro');
  await authorise();
  await signContract();
  await see(/^Ainda não sabemos se “Contratar R\$\s1\.000,00 de Crédito Automático” deu certo/);
  await press(/^ok$/i);

  // The same amount and line as the unresolved loan, which is why signing first asks whether to do
  // it again.
  pushScreen(AMOUNT, AUTOMATIC);
  await takeTwoYears();
  await press('Continuar sem seguro');
  await press('Autorizo o débito das parcelas na minha conta');
  await press('Autorizar e continuar');
  await press(/^Contratar R\$/);
  await press('Não fazer de novo');
  // Declining must also empty the store, because a proposal left in it could be continued from the
  // credit centre.
  await waitFor(() => expect(useUnsigned.getState().proposal).toBeUndefined());
});

test("a loan that never arrives isn't taken for another one like it, which only has another amount", async () => {
  const marina = await enterCredit('marina', AMOUNT, AUTOMATIC);
  gateway.at(cloud.effectiveReceptionProposalV3, (pass) => {
    const line = { code: 2997, name: 'Crédito Automático' };
    sandbox.bank.lend({ owner: marina, account: marina.accounts[0], amount: 200_000, count: 24, monthlyRate: 2, line });
    return answering(504)(pass);
  });
  await takeTwoYears();
  await press('Continuar sem seguro');
  await authorise();
  await signContract();
  await see(/^Ainda não sabemos se “Contratar R\$\s1\.000,00/);
});

test("a phone that hasn't been released doesn't get a code instead of the password", async () => {
  const otavio = await enterCredit('otavio', AMOUNT, AUTOMATIC);
  await takeTwoYears();
  await press('Continuar sem seguro');
  await authorise();
  // The gate for unreleased phones opens a screen through KovRenderer. The mock keeps it from
  // rendering and records its address.
  const render = vi.spyOn(KovRenderer, 'render').mockImplementation(() => {});
  await press('Confirmar por SMS');
  await waitFor(() => expect(render).toHaveBeenCalledWith('tela/AutorizacaoParaTransacoesFinanceiras/entrada'));
  // hireWithCode passes the gate before anything else, so not even the list of phones, which is
  // step 1, may be requested.
  expect([gateway.sent(operations.confirmOperationSmsCodeStep1), otavio.loans]).toEqual([0, []]);
});

test("a proposal of which nobody knows the amount can't be signed", async () => {
  gateway.at(cloud.resumeV3, answering(200, { textoFormaCobranca: 'Débito em conta' }));
  const creditLine = { codigoLinhaCredito: 2997, nomeLinhaCredito: 'Crédito Automático' };
  // Number, protocol and line are enough for resumedDraft, which then falls back to an amount of
  // 0. The bank's summary adds only a text, so findSummary finds no amount above zero and throws.
  const proposal = { numeroPropostaContratoCredito: 1, numeroProtocoloAtendimento: 2, creditLine };
  await enterCredit('marina', 'ResumeProposal', proposal);
  await see(/Erro ao retornar dados do resumo/);
});

test('if the bank only has the PDF of the general terms, it must be opened before the customer accepts or signs', async () => {
  // Waits for the preview before going back, because an earlier goBack would close the screen
  // below it instead.
  const readPdf = async () => {
    await waitFor(() => expect(routes().at(-1)?.name).toBe('DocumentPreviewScreen'));
    KovNavigation.goBack();
  };
  gateway.at(getGeneralClauses, answering(404));
  // An answer without texts. The older back end can do without them, so the summary still opens
  // after a message and the loan can be signed.
  gateway.at(getTextSummary, answering(200));
  const bento = await enterCredit('bento', AMOUNT, AUTOMATIC);
  const before = bento.loans.length;
  await takeTwoYears();
  await press('Continuar sem seguro');
  await press('Autorizo o débito das parcelas na minha conta');
  await press('Autorizar e continuar');
  await see('Leia as cláusulas para continuar.');
  expect(screen.queryByText('Aceitar e continuar')).toBeNull();
  await press('Ler as cláusulas');
  await readPdf();
  clausesOf(bento).areSigned = true;
  KovNavigation.goBack();

  await press('Autorizar e continuar');
  await press(/^Entendi$/i);
  await see(/Não foi possível consultar os textos deste crédito/);
  // Runs twice below: clauses that failed to load don't count as read, so the second attempt to
  // sign must bring the same reminder.
  const remind = async () => {
    await press(/^Contratar R\$/);
    await see('É necessário ler as Cláusulas Gerais.');
    await press(/^OK$/i);
  };
  gateway.at(adhesionContractGetGeneralClauses, answering(503, { error: 'Cláusulas indisponíveis' }));
  bankChanged();
  await remind();
  await see('Cláusulas indisponíveis');
  await press(/^OK$/i);
  gateway.at(adhesionContractGetGeneralClauses);
  await remind();
  await readPdf();
  await signContract();
  await see('Empréstimo contratado');
  expect(bento.loans.length - before).toBe(1);
});

// One customer for each back end. The audience is needed in both, so loadSummary fails as a whole
// when this request does, even if the summary and the texts have loaded.
test.each([
  ['marina', 503],
  ['bento', 422],
] as const)("%s can't sign if nobody knows whether they are vulnerable, and goes back (%i)", async (who, status) => {
  const events = vi.spyOn(AnalyticsCentral.getInstance(), 'sendPiwikEvent');
  await enterCredit(who, AMOUNT, AUTOMATIC);
  gateway.at(operations.checkVulnerableAudience, answering(status, { error: 'Fora do ar' }));
  await takeTwoYears();
  await press('Continuar sem seguro');
  await authorise();
  await see(/Fora do ar/);
  await press(/^ok$/i);
  await waitFor(() => expect(routes().at(-1)?.name).toBe('CentralCreditAccountHolderGeneralClauses'));
  // The text must match the label in loadAudience letter by letter, including its spelling.
  expect(events).toHaveBeenCalledWith('CDC_FGTS', 'Erro ao checar vunerabilidades: Fora do ar.', 'ON_ERROR');
});
