import { waitFor } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { AnalyticsCentral } from '@/core/analytics';
import { KovNavigation } from '@/core/navigation';
import { queryClient } from '@/core/query';
import { StringUtil } from '@/core/text';
import { press, routes, see, type } from '@/journeys/flow/testing';
import { answering, gateway, lostAfter, sandbox } from '@/journeys/testing';
import { writeReais } from '@/sandbox';
import { clausesOf } from '../authorisation/sandbox';
import {
  AMOUNT,
  askFor,
  authorise,
  enterCredit,
  newestLoan,
  preparePersonalCredit,
  signContract,
  takeInstalments,
} from '../testing';
import * as operations from './back-end/operations';
import { useUnsigned } from './confirmation/unsigned';

preparePersonalCredit();

const { CreditCloudJourneyService: cloud } = operations;
const automatic = { creditLineCodeToFilterOffers: 2997 };

async function takeTwoYears() {
  await askFor('1.000,00');
  await press('Ver parcelas');
  await takeInstalments(24);
}

test('simulation, summary and contract agree to the cent, the money arrives, and the instalments are debited', async () => {
  const marina = await enterCredit('marina');
  const [account] = marina.accounts;
  const before = account.balance;
  await press('Simular empréstimo');
  await askFor('3.000,00');
  await press('Crédito Salário');
  await press('15');
  await press('Ver parcelas');
  await see(/primeiro vencimento em 02\/2027/);
  await press('Ver todos os prazos');
  await press('3 parcelas de');
  await press('Continuar');
  await press('Proteção Completa');
  const offered = (await see(/^Parcela de .*vantagens$/s))[0].textContent;
  await press('Declaro que estou em boas condições de saúde');
  await press('Continuar com seguro');
  await press('Autorizar e continuar');
  await see('Para contratar, autorize o débito das parcelas.');
  await press('Debitar parcelas vencidas quando houver saldo');
  await authorise();
  await see('Regulamento do cashback');
  expect(routes().at(-1)).toMatchObject({
    name: 'ResumeProposal',
    params: { trackingOptions: { eventPrefix: 'cdc2991-Cashback' } },
  });
  await signContract();
  await see('Empréstimo contratado');

  const loan = newestLoan(marina);
  expect(loan).toMatchObject({ amount: 300_000, count: 3, premium: 18_000, debits: { paysOverdue: true, usesOverdraft: false } });
  expect(offered?.replace(/\s/g, ' ')).toContain(writeReais(loan.instalment));
  await see(`3 x de ${writeReais(loan.instalment)}`);
  expect([account.balance - before, gateway.sent(cloud.acceptProposalV3)]).toEqual([300_000, 1]);
  expect(routes().map(({ name }) => name)).toEqual(['CentralCreditAccountHolderLoanOptions', 'LendingSuccess']);

  sandbox.bank.clock.advance(37);
  expect(loan.instalments.filter(({ paidOn }) => paidOn).map(({ due }) => due)).toEqual([new Date(2027, 1, 15)]);
});

test.each([
  ['marina', cloud.effectiveReceptionProposalV3],
  ['bento', operations.includeProposalV9],
] as const)(
  '%s declares an illness and the response is lost: there is one contract, without insurance',
  async (who, operation) => {
    const customer = await enterCredit(who, AMOUNT, automatic);
    const before = customer.loans.length;
    gateway.at(operations.checkVulnerableAudience, answering(200, { indicadorVulnerabilidade: 'N' }));
    gateway.at(operation, lostAfter);
    await takeTwoYears();
    await press('Proteção Essencial');
    await press(/^Tenho uma doença/);
    await press('Continuar com seguro');
    await see('Não podemos incluir o seguro');
    await press('Continuar sem seguro');
    await authorise();
    await signContract();
    await see('Empréstimo contratado');
    expect([customer.loans.length - before, gateway.sent(operation), newestLoan(customer).premium]).toEqual([1, 1, undefined]);
  },
);

test('by SMS: the clauses must be read first, and the sheet reopens after a wrong code and after a new one', async () => {
  const bento = await enterCredit('bento', AMOUNT, automatic);
  const before = bento.loans.length;
  clausesOf(bento).areSigned = true;
  await takeTwoYears();
  await press('Continuar sem seguro');
  await press('Autorizo o débito das parcelas na minha conta');
  await press('Autorizar e continuar');
  await see('Contrate com calma');
  await press(/^Entendi$/i);
  await press('Confirmar por SMS');
  await see('É necessário ler as Cláusulas Gerais.');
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
  await see('Código de validação incorreto');
  await press(/^Reenviar SMS$/i);
  await press(/-0000$/);
  await see('Código SMS enviado!');
  await confirm('112233');
  await see('Empréstimo contratado');
  expect(bento.loans.length - before).toBe(1);
});

test('an unsigned proposal can be continued from the credit centre, and is changed or signed as the bank has stored it', async () => {
  const marina = await enterCredit('marina');
  await press('Simular empréstimo');
  await askFor('1.000,00');
  await press('Crédito Salário');
  await press('Ver parcelas');
  await takeInstalments(24);
  await press('Continuar sem seguro');
  await authorise();
  await see('Detalhes e custos');
  await queryClient.invalidateQueries();
  async function resume() {
    KovNavigation.navigation?.popToTop();
    await press('Continuar proposta');
    await see('Simular de novo');
  }

  await resume();
  await press('Simular de novo');
  await see('De quanto você precisa?');
  expect(routes().at(-1)?.params).toMatchObject({ valorSolicitado: 1000, creditLine: { codigoLinhaCredito: 2991 } });

  // The details of lines with cashback need the CPF, so it is requested again until it has loaded.
  await resume();
  gateway.at(operations.getBasicData, answering(200));
  await press('Detalhes e custos');
  await see(/Erro ao consultar os seus dados/);
  await press(/^OK$/i);
  gateway.at(operations.getBasicData);
  await press('Detalhes e custos');
  await see(StringUtil.formatCpf(marina.document));
  KovNavigation.goBack();

  await signContract();
  await see('Empréstimo contratado');
  await see(/^R\$\s1\.000,00$/);
  expect(routes().at(-1)?.params.trackingOptions).toEqual({ eventPrefix: 'cdc2991-Cashback' });
  expect([newestLoan(marina).count, gateway.sent(cloud.acceptProposalV3), useUnsigned.getState().proposal]).toEqual([
    24,
    1,
    undefined,
  ]);
});

test('if the bank has recalculated the amount, the customer is told and gets the new one', async () => {
  const marina = await enterCredit('marina', AMOUNT, automatic);
  const listaPrazo = [{ quantidadeParcela: 24, valorParcela: 50, percentualJuroMensal: 3.49 }];
  const recalculated = { listaPrazo, indicadorRecalculoValorFinanciado: 'S', valorTotalFinanciado: 800 };
  gateway.at(cloud.simulateOfferV2, answering(200, recalculated));
  await askFor('1.000,00');
  await press('Ver parcelas');
  await see(/podemos emprestar R\$\s800,00/);
  await press(/^Entendi$/i);
  await press('Continuar');
  await press('Continuar sem seguro');
  await authorise();
  await signContract();
  await see('Empréstimo contratado');
  expect([newestLoan(marina).amount, gateway.sent(cloud.simulateOfferV2)]).toEqual([80_000, 1]);
});

test('going back keeps the instalments of a loan that stays the same, and none of another line', async () => {
  await enterCredit('marina', AMOUNT);
  async function chooseLine(name: string) {
    await askFor('3.000,00');
    await press(name);
    await press('Ver parcelas');
    await see(/^24 x de/);
  }
  const backToAmount = () => KovNavigation.navigation?.pop(routes().length - 1);
  await chooseLine('Crédito Salário');
  await takeInstalments(24);
  await see('Continuar sem seguro');

  backToAmount();
  await chooseLine('Crédito Salário');
  await press('Continuar');
  await see('Continuar sem seguro');

  backToAmount();
  await chooseLine('Crédito Automático');
  await press('Continuar');
  await see('Escolha um prazo');
});

test("a phone that hasn't been released doesn't get a code instead of the password", async () => {
  const otavio = await enterCredit('otavio', AMOUNT, automatic);
  await takeTwoYears();
  await press('Continuar sem seguro');
  await authorise();
  await press('Confirmar por SMS');
  await see(/liber/i);
  expect([gateway.sent(operations.confirmOperationSmsCodeStep1), otavio.loans]).toEqual([0, []]);
});

test("a summary without amounts can't be signed", async () => {
  await enterCredit('marina', AMOUNT, automatic);
  gateway.at(cloud.resumeV3, answering(200, { textoFormaCobranca: 'Débito em conta' }));
  await takeTwoYears();
  await press('Continuar sem seguro');
  await authorise();
  await see(/Erro ao retornar dados do resumo/);
});

test('a summary without texts is reported, and the customer goes back', async () => {
  const events = vi.spyOn(AnalyticsCentral.getInstance(), 'sendPiwikEvent');
  await enterCredit('marina', AMOUNT, automatic);
  gateway.at(operations.checkVulnerableAudience, answering(422, { error: 'Fora do ar' }));
  await takeTwoYears();
  await press('Continuar sem seguro');
  await authorise();
  await see(/Fora do ar/);
  expect(routes().at(-1)?.name).toBe('CentralCreditAccountHolderGeneralClauses');
  expect(events).toHaveBeenCalledWith('CDC_FGTS', 'Erro ao checar vunerabilidades: Fora do ar.', 'ON_ERROR');
});

test('an advance on the 13th salary uses its own operations in the cloud version, and has no date to choose', async () => {
  const marina = await enterCredit('marina');
  await press('Antecipar');
  await press('13º salário');
  await askFor('1.000,00');
  await see(/^1 x de/);
  await press('Continuar');
  await authorise();
  await signContract();
  await see('Empréstimo contratado');
  expect([gateway.sent(cloud.acceptProposal13), newestLoan(marina).instalments[0].due]).toEqual([1, new Date(2027, 11, 20)]);
});
