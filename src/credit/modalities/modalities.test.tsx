/*
 * Walks through project loans on the screens, from choosing a line and a seller to the signed
 * contract, with the sandbox bank answering. The tests share describeProject, which ends at the
 * seller search, and continue through terms, authorisation and signature as far as they need. Some
 * replace single answers with gateway.at to show what a failure or an odd value does. Results are
 * read from the screens, the sandbox customer's loans and balance, and the number of requests
 * sent.
 */
import { expect, test, vi } from 'vitest';
import { shift } from '@/core/date/shift';
import { FeatureFlag } from '@/core/features';
import { press, see, seeScreen, type } from '@/journeys/flow/testing';
import { answering, gateway, rewritten, sandbox } from '@/journeys/testing';
import { wireDay } from '@/sandbox';
import {
  consultarResumoPropostaContratacaoV2,
  includeProposal,
  listLiberationWaysPromise,
} from '../contracting/back-end/operations';
import { receiptOf } from '../contracts/sandbox';
import { getCreditLinesForClient } from '../lines/operations';
import { authorise, conclude, enterCredit, newestLoan, preparePersonalCredit, signContract, takeInstalments } from '../testing';
import { getTextSummary } from '../texts/operations';
import { consultCreditLineDetails, getCompanyInfo, getCovenantDetails, hire, simulateDeadlines } from './operations';
import { menu, SAMPLE_SELLER } from './sandbox';

preparePersonalCredit();

async function describeProject(line: string, cnpj: string) {
  await press(line);
  await press('Simular');
  await type('Valor do projeto', '10.000,00');
  await type(/^CNPJ do vendedor/, cnpj);
  await press('Buscar vendedor');
}

// Each row names the operation that has to hire the loan, and the general operations that fail in
// that run. With the feature on, includeProposal is sent; otherwise hire.
test.each([
  [false, hire, []],
  [true, includeProposal, [consultarResumoPropostaContratacaoV2, getTextSummary]],
])("renewable energy at the seller's rate, combined: %s", async (isUnified, operation, others) => {
  const marina = await enterCredit('marina', 'CdcModalities');
  // Every other feature asked for through this method is off, whichever row runs.
  vi.spyOn(FeatureFlag, 'isFeatureEnabledRuleException').mockImplementation(
    (name) => isUnified && name === 'CDC_ENERGIAS_EFETIVAR_CONTRATACAO',
  );
  // The bank may only have the hiring summary for this loan, and refuse what it answers about other loans.
  for (const general of others) gateway.at(general, answering(422, { error: 'Linha não encontrada' }));
  // The money goes to the seller, so the balance has to be the same after signing.
  const before = marina.accounts[0].balance;
  await describeProject('Energia Renovável', SAMPLE_SELLER.cnpj);
  await see(SAMPLE_SELLER.name);
  await press('Ver prazos');
  await seeScreen('DeadlinesInsertCNPJ');
  await takeInstalments(48);
  await authorise();
  await see('Resumo da contratação');
  await signContract();
  await see(/todas as vantagens do Open Banking/);
  await press(/^Agora não$/i);
  await seeScreen('RenewableEnergySuccess');
  await see(`O dinheiro vai direto para ${SAMPLE_SELLER.name}.`);
  const loan = newestLoan(marina);
  // 1.09 is the line's 1.39 less the 0.3 that the sandbox takes off for the seller's agreement.
  // The count of 1 shows that the expected operation ran, and ran once.
  expect([loan.monthlyRate, marina.accounts[0].balance, gateway.sent(operation)]).toEqual([1.09, before, 1]);
  expect(JSON.stringify(receiptOf(loan))).toContain(SAMPLE_SELLER.name);
});

test("nobody signs a loan without the ways to pay it out and back, and reads the bank's words", async () => {
  gateway.at(listLiberationWaysPromise, answering(422, { error: 'Formas de pagamento indisponíveis' }));
  const marina = await enterCredit('marina', 'CdcModalities');
  const before = marina.loans.length;
  await describeProject('Crédito Reforma', SAMPLE_SELLER.cnpj);
  await see(SAMPLE_SELLER.name);
  await press('Ver prazos');
  await takeInstalments(36);
  await authorise();
  await signContract();
  await see('Formas de pagamento indisponíveis');
  // An error on the screen doesn't prove that nothing was lent, but the unchanged number of loans
  // does.
  expect(marina.loans).toHaveLength(before);
});

test("a seller who referred the customer doesn't have to be typed, and has different terms", async () => {
  // The menu entry's params carry the seller's CNPJ, so the search button is pressed without
  // typing one.
  const [{ screen, params }] = menu;
  await enterCredit('marina', screen, params);
  await press('Simular');
  await type('Valor do projeto', '10.000,00');
  await press('Buscar vendedor');
  await press('Ver prazos');
  await seeScreen('DeadlinesWithCNPJ');
  await see('1,09% a.m.');
});

test('a changed CNPJ is looked up again, and continuing without one keeps the amount', async () => {
  await enterCredit('marina', 'CdcModalities');
  await describeProject('Energia Renovável', SAMPLE_SELLER.cnpj);
  await see(SAMPLE_SELLER.name);
  // The sandbox refuses any CNPJ other than the sample seller's, so the new search has to replace
  // the agreement found before.
  await type(/^CNPJ do vendedor/, '11222333000181');
  await press('Buscar vendedor');
  await see(/não tem convênio/);
  expect(gateway.sent(simulateDeadlines)).toBe(0);
  await press('Simular sem CNPJ');
  await press('Ver prazos');
  await seeScreen('DeadlinesWithoutCNPJ');
  await see(/^R\$\s10\.000,00 ·/);
  await see('1,39% a.m.');
});

test('a seller without an agreement is refused, even if the bank only leaves out its number', async () => {
  await enterCredit('marina', 'CdcModalities');
  // The call succeeds here, so the refusal has to come from identifyPartner, which treats a number
  // of 0 as no agreement.
  gateway.at(getCovenantDetails, answering(200, { numeroConvenio: 0, nomeConvenio: '' }));
  await describeProject('Energia Renovável', SAMPLE_SELLER.cnpj);
  await see(/não tem convênio/);
  await press('Simular sem CNPJ');
  await press('Ver prazos');
  await seeScreen('DeadlinesWithoutCNPJ');
});

test('the instalments of a project keep the date for which they were calculated', async () => {
  const { now } = sandbox.bank.clock;
  const later = wireDay(shift(now(), 2, 'M'));
  // Only the list of lines gets the date two months ahead. The sandbox still answers the line's
  // details from its own record.
  gateway.at(
    getCreditLinesForClient,
    rewritten((name, value) => (name === 'dataMinimoPrimeiroParcela' ? later : value)),
  );
  const marina = await enterCredit('marina', 'CdcModalities');
  await describeProject('Crédito Reforma', SAMPLE_SELLER.cnpj);
  await see(SAMPLE_SELLER.name);
  await press('Ver prazos');
  await takeInstalments(36);
  await conclude();
  // One month from now, not the two months in the rewritten list.
  expect(wireDay(newestLoan(marina).instalments[0].due)).toBe(wireDay(shift(now(), 1, 'M')));
});

test("a newer line continues without the company's name, and without its own details", async () => {
  const marina = await enterCredit('marina', 'CdcModalities');
  gateway.at(consultCreditLineDetails, answering(422, { error: 'Consulta indisponível' }));
  // An answer without a body counts as a failure, which lines other than renewable energy only
  // show as an alert.
  gateway.at(getCompanyInfo, answering(200));
  await describeProject('Crédito Reforma', SAMPLE_SELLER.cnpj);
  await see(/Erro ao consultar atributos da empresa/);
  await press(/^OK$/i);
  await see(SAMPLE_SELLER.nomeConvenio);
  await press('Ver prazos');
  await takeInstalments(36);
  await conclude();
  // The agreement survives both failures: 1.89 less 0.3 is 1.59.
  expect(newestLoan(marina)).toMatchObject({ line: { code: 2311 }, monthlyRate: 1.59 });
});
