/*
 * Takes loans from the first simulation to the signed contract and checks that the screens and the
 * sandbox bank agree. The presses follow the order of the journey: amount, line, instalments,
 * insurance, authorisation, summary and signature, with some steps left out by certain lines or
 * answers. Answers are replaced through gateway.at, and the bank's clock is moved to make offers
 * outdated or instalments due. The bank counts money in cents, while its answers to the app are in
 * reais, so R$ 800,00 is 800 in a mocked answer and 80_000 in a loan.
 */
import { screen, waitFor } from '@testing-library/react';
import { expect, test } from 'vitest';
import { DateUtil } from '@/core/date';
import { shift } from '@/core/date/shift';
import { KovNavigation } from '@/core/navigation';
import { press, routes, see } from '@/journeys/flow/testing';
import { answering, gateway, lostAfter, rewritten, sandbox } from '@/journeys/testing';
import { type Customer, openAccount, writeMoney } from '@/sandbox';
import { CreditLineCodes } from '../lines/codes';
import { getCreditLinesForClient } from '../lines/operations';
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
} from '../testing';
import * as operations from './back-end/operations';

preparePersonalCredit();

const { CreditCloudJourneyService: cloud } = operations;

test('simulation, summary and contract agree to the cent, the money arrives in the account in use, and the instalments are debited there', async () => {
  const marina = await enterCredit('marina');
  // Taken before the order is reversed, so this stays the account in use. Code that simply picked
  // the customer's first account would pay into the wrong one and fail the checks below.
  const [account] = marina.accounts;
  const before = account.balance;
  marina.accounts.reverse(); // another account is now the first one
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
  // Read now, because the option is no longer on the screen once the loan exists and its
  // instalment can be compared.
  const offered = screen.getByRole('radio', { name: /^Proteção Completa/ }).getAttribute('aria-label');
  await press('Declaro que estou em boas condições de saúde');
  await press('Continuar com seguro');
  await press('Autorizar e continuar');
  await see('Para contratar, autorize o débito das parcelas.');
  // This choice is what the contract stores as paysOverdue. The overdraft isn't chosen, so
  // usesOverdraft stays false.
  await press('Debitar parcelas vencidas quando houver saldo');
  await authorise();
  await see('Regulamento do cashback');
  await see(`Conta ${account.number}`);
  expect(routes().at(-1)).toMatchObject({
    name: 'ResumeProposal',
    params: { trackingOptions: { eventPrefix: 'cdc2991-Cashback' } },
  });
  await signContract();
  await see('Empréstimo contratado');

  const loan = newestLoan(marina);
  // In cents: R$ 3.000,00 lent and R$ 180,00 for the insurance.
  expect(loan).toMatchObject({ amount: 300_000, count: 3, premium: 18_000, debits: { paysOverdue: true, usesOverdraft: false } });
  // Turns every kind of white space into a plain space, so that a no-break space in the label
  // can't spoil the comparison.
  expect(offered?.replace(/\s/g, ' ')).toContain(writeMoney(loan.instalment));
  await see(`3 x de ${writeMoney(loan.instalment)}`);
  // The account receives the full amount asked for, without the premium being taken off or added.
  expect([account.balance - before, gateway.sent(cloud.acceptProposalV3)]).toEqual([300_000, 1]);
  // The steps in between have left the stack, so going back from the success screen can't reach
  // the summary and sign again.
  expect(routes().map(({ name }) => name)).toEqual(['CentralCreditAccountHolderLoanOptions', 'LendingSuccess']);

  // 37 days reach the first due date but not the second. Months count from 0 in Date, so (2027, 1,
  // 15) is 15 February.
  sandbox.bank.clock.advance(37);
  expect(loan.instalments.filter(({ paidOn }) => paidOn).map(({ due }) => due)).toEqual([new Date(2027, 1, 15)]);
  const entries = account.entries.filter(({ reference }) => reference === loan.contract);
  expect(entries.map(({ amount }) => amount)).toEqual([300_000, -loan.instalment]);
});

test.each([
  ['marina', cloud.effectiveReceptionProposalV3],
  ['bento', operations.includeProposalV9],
] as const)(
  '%s declares an illness and the response is lost: there is one contract, without insurance',
  async (who, operation) => {
    const customer = await enterCredit(who, AMOUNT, AUTOMATIC);
    const before = customer.loans.length;
    gateway.at(operations.checkVulnerableAudience, answering(200, { indicadorVulnerabilidade: 'N' }));
    // The bank carries out the request and only its answer is lost, unlike a plain 504, after
    // which there may be no loan to find.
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
    // One new loan and one request: the loan is found by looking it up, not by sending again.
    // There is no premium, because the declared illness ruled out the insurance chosen first.
    expect([customer.loans.length - before, gateway.sent(operation), newestLoan(customer).premium]).toEqual([1, 1, undefined]);
  },
);

test("if the month of the first instalment can't be loaded, the customer is told and can go on", async () => {
  // The month only informs the customer, so after the message a dash takes its place and the
  // journey stays open.
  gateway.at(operations.consultarResumoPropostaContratacaoV2, answering(503, { error: 'Fora do ar' }));
  await enterCredit('marina');
  await press('Simular empréstimo');
  await askFor('3.000,00');
  await press('Crédito Salário');
  await press('15');
  await press('Ver parcelas');
  await see(/Fora do ar/);
  await press(/^(ok|fechar)$/i);
  await see(/primeiro vencimento em -$/);
  await see('Continuar');
});

test('with the newer back end, the receipt may only come with the summary of the signed contract, whose number may have dots', async () => {
  gateway.at(cloud.validatesTargetPublicV2, answering(400, { error: 'Requisição inválida' }));
  // Without a receipt in the answer to the signature, withReceipt loads the summary again and
  // takes it from there. The number must reach the screen with its dots, because withState lets
  // the answer's own fields win over those from the list.
  const numbered = { base64Comprovante: undefined, numeroContratoOperacao: '000.880.009' };
  gateway.at(
    cloud.effectiveReceptionProposalV3,
    rewritten((name, value) => (name === '' ? { ...(value as object), ...numbered } : value)),
  );
  // Lets the normal answer through and adds only the receipt, so the summary before signing still
  // has its figures.
  gateway.at(cloud.resumeV3, async (pass) => {
    const reply = await pass();
    return { ...reply, text: JSON.stringify({ ...JSON.parse(reply.text), base64Comprovante: 'JVBERi0=' }) };
  });
  await enterCredit('marina', AMOUNT, AUTOMATIC);
  await takeTwoYears();
  await press('Continuar sem seguro');
  await authorise();
  await signContract();
  await see('000.880.009');
  await press('Comprovante');
  await waitFor(() => expect(routes().at(-1)?.params).toMatchObject({ resource: 'JVBERi0=' }));
});

test('customers to whom the bank refuses to offer insurance read why, and get the loan without it', async () => {
  // Unlike a declared illness, this refusal comes before any plan is shown, so there is no
  // insurance step to continue from.
  gateway.at(cloud.listInsurancePlansV2, answering(422, { error: 'Seguro indisponível para a sua idade' }));
  await enterCredit('marina', AMOUNT, AUTOMATIC);
  await takeTwoYears();
  await see('Seguro indisponível para a sua idade');
  await press(/^ok$/i);
  await authorise();
  await see('Detalhes e custos');
});

/** The bank refuses the loan for this reason, and the customer goes back to the instalments. */
async function signADayLater({ loans }: Customer, reason: RegExp) {
  await see('Detalhes e custos');
  const before = loans.length;
  // Moved only once the summary is on the screen, so that the offer is a day old when it is
  // signed.
  sandbox.bank.clock.advance(1);
  await signContract();
  await see(reason);
  expect(loans).toHaveLength(before);
  await press(/^OK$/i);

  // Counts the screens above the instalments. With five routes and the instalments at index 2, it
  // pops 5 - 1 - 2 = 2 of them.
  const terms = routes().findIndex(({ name }) => name === 'AccountHolderInstallmentSelection');
  KovNavigation.navigation?.pop(routes().length - 1 - terms);
}

test("a loan isn't signed for the instalments of the day before, but for those of a new simulation", async () => {
  const marina = await enterCredit('marina', AMOUNT);
  await askFor('3.000,00');
  await press('Crédito Salário');
  await press('15');
  await press('Ver parcelas');
  await takeInstalments(24);
  await press('Continuar sem seguro');
  await authorise();
  await signADayLater(marina, /As parcelas mudaram/);
  // The choice of 24 instalments is still there, so nothing is selected again, but the value now
  // comes from the new simulation.
  await press('Continuar');
  await press('Continuar sem seguro');
  await press('Autorizar e continuar');
  await see('Detalhes e custos');
  await signContract();
  await see('Empréstimo contratado');
  await see(`24 x de ${writeMoney(newestLoan(marina).instalment)}`);
});

test('if the first date has become too early, the customer goes back and gets a later one', async () => {
  const marina = await enterCredit('marina', AMOUNT, AUTOMATIC);
  await takeTwoYears();
  await press('Continuar sem seguro');
  await authorise();
  await signADayLater(marina, /Volte e escolha outra data/);
  // Calculated after the clock has moved, so it is one month from the new day and not from the day
  // of the first simulation.
  const first = DateUtil.format(shift(sandbox.bank.clock.now(), 1, 'M'));
  await see(new RegExp(`primeiro vencimento em ${first}$`));
  await takeInstalments(24);
  await press('Continuar sem seguro');
  await press('Autorizar e continuar');
  await see('Detalhes e custos');
  await signContract();
  await see('Empréstimo contratado');
  await see(first);
});

test('if the bank has recalculated the amount, the customer is told and gets the new one', async () => {
  const marina = await enterCredit('marina', AMOUNT, AUTOMATIC);
  const listaPrazo = [{ quantidadeParcela: 24, valorParcela: 50, percentualJuroMensal: 3.49 }];
  // The "S" marks the amount as recalculated: the customer asks for 1,000 reais and is offered
  // 800.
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
  // 800 reais are 80_000 cents. The single request shows that accepting the new amount doesn't
  // start another simulation.
  expect([newestLoan(marina).amount, gateway.sent(cloud.simulateOfferV2)]).toEqual([80_000, 1]);
});

test('going back keeps the instalments of a loan that stays the same, and none of another line', async () => {
  await enterCredit('marina', AMOUNT);
  async function chooseLine(name: string) {
    await askFor('3.000,00');
    await press(name);
    await press('Ver parcelas');
    await see('24 parcelas');
  }
  // Leaves only the first route, which is the amount screen because the journey was entered there.
  // With four routes it pops three.
  const backToAmount = () => KovNavigation.navigation?.pop(routes().length - 1);
  await chooseLine('Crédito Salário');
  await takeInstalments(24);
  await see('Continuar sem seguro');

  backToAmount();
  await chooseLine('Crédito Salário');
  // Works without selecting anything, since amount and line are the same as before. After the
  // change of line below, the same press only brings a request to choose.
  await press('Continuar');
  await see('Continuar sem seguro');

  backToAmount();
  await chooseLine('Crédito Automático');
  await press('Continuar');
  await see('É necessário selecionar uma opção para continuar.');
});

test('an advance on the 13th salary uses its own operations in the cloud version, and has no date to choose', async () => {
  const marina = await enterCredit('marina');
  await press('Antecipar');
  await press('13º salário');
  await askFor('1.000,00');
  await see('1 parcela');
  await press('Continuar');
  await authorise();
  await signContract();
  await see('Empréstimo contratado');
  // The advance is accepted through its own operation, and its one instalment falls due on 21
  // December 2027, as month 11 is December.
  expect([gateway.sent(cloud.acceptProposal13), newestLoan(marina).instalments[0].due]).toEqual([1, new Date(2027, 11, 21)]);
});

test('only the account that gets the salary is offered an advance on it, because the advance is debited there', async () => {
  const owner = await sandbox.logIn('marina');
  const offered = async () =>
    (await getCreditLinesForClient()).listaLinhaCredito.map(({ codigoLinhaCredito }) => codigoLinhaCredito);
  const repaidBySalary = [2991, CreditLineCodes.ANTECIPE_DECIMO];
  expect(await offered()).toEqual(expect.arrayContaining(repaidBySalary));
  openAccount({ owner, branch: '1234-5', number: '90001-1' });
  // Logging in takes the first account, so the new one is put in front just for that. Afterwards
  // the order is restored, and the session keeps an account that is no longer the first.
  owner.accounts.reverse();
  await sandbox.logIn('marina'); // with the new account
  owner.accounts.reverse();
  // Checked one by one, because a negated arrayContaining would already pass if just one of the
  // two lines were missing.
  for (const code of repaidBySalary) expect(await offered()).not.toContain(code);
});
