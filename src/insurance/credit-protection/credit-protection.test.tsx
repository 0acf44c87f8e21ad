/*
 * Tests the credit protection quote from choosing a loan to the issued policy, mostly by pressing
 * through the screens and then reading the sandbox bank. The bank's clock is moved ahead to see
 * what happens to premiums and overdue loans later on. One test calls `readBeneficiaryPage`
 * directly, and the last one checks what happens before the insurer is contacted.
 */
import { screen } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { shift } from '@/core/date/shift';
import { KovRenderer } from '@/core/navigation';
import { press, see } from '@/journeys/flow/testing';
import { answering, gateway, sandbox } from '@/journeys/testing';
import { isRunning } from '@/sandbox';
import { insurableLoansOf, policiesOf } from '../policies/sandbox';
import { enterInsurance, prepareInsurance, signInsurance } from '../testing';
import { type BeneficiaryQuestion, getHelpText } from './operations';
import { readBeneficiaryPage } from './product';

prepareInsurance();

test('the questions are combined into one text, and codes lose the spaces around them', () => {
  const listaDominio = [{ textoItemDominio: 'Cônjuge', codigoItemDominio: ' 7 ' }];
  const read = (listaQuestao: BeneficiaryQuestion['listaQuestao']) => readBeneficiaryPage({ listaQuestao, listaDominio });
  const [a, b] = [{ textoNomeQuestao: 'A' }, { textoNomeQuestao: 'B' }];
  // Covers the three shapes that `listaQuestao` may have: one question, a list and a record. Each
  // text is followed by a space, hence 'A B ' with one at the end.
  expect([a, [a, b], { first: a, second: b }].map((questions) => read(questions).subtitle)).toEqual(['A ', 'A B ', 'A B ']);
  expect(read(a).questions[0].options).toEqual([{ id: '7', label: 'Cônjuge' }]);
});

test('a loan is insured once, its contract can be read, and the premium is debited, even if the help text fails', async () => {
  const enter = () => enterInsurance('marina', 'CreditProtectionQuote');
  // Set before entering, as the first screen asks for the help text as soon as it is authorized.
  gateway.at(getHelpText, answering(500));
  const marina = await enter();
  await press('Crédito para reforma');
  await press('Meus herdeiros legais');
  await press(/^Avançar$/i);
  await press(/^Contratar por/);
  await signInsurance();
  await press('Ver contrato');
  await see('Meus herdeiros legais');
  const [loan] = marina.loans;
  await see(loan.contract);

  // The policy just issued is the last one in the list.
  const policy = policiesOf(sandbox.bank, marina).at(-1);
  expect(policy).toMatchObject({ group: 'credito', months: policy?.premiums.length });
  expect(marina.accounts[0].entries.some(({ description }) => description === 'Seguro crédito protegido')).toBe(true);
  // Enters the quote a second time: the insured loan must be gone from the list. Waiting for
  // another loan first makes sure that the list has loaded, otherwise the check for absence would
  // pass too early.
  await enter();
  await see('Crédito Veículo Usado');
  expect(screen.queryByText('Crédito para reforma')).toBeNull();
});

test('a loan with a single instalment is insured for every month until then, but not for free if the customer gets more time', async () => {
  const { bank } = sandbox;
  const sebastiao = await enterInsurance('sebastiao', 'CreditProtectionQuote');
  await press('Custeio de café arábica');
  await press('Meus herdeiros legais');
  await press(/^Avançar$/i);
  await press(/^Contratar por/);
  await signInsurance();
  await see('Ver contrato');
  const policy = policiesOf(bank, sebastiao).at(-1);
  const loan = policy?.protects;
  if (!loan) throw new Error('The policy protects no loan');
  // The customer's loan has one instalment, so its due date is also the end of the loan.
  const [{ due }] = loan.instalments;
  expect(policy.ends).toEqual(due);
  // Each premium pays for one month. For a policy that starts on 10 January and a loan due on 25
  // March, three premiums pay until 10 April: not before the due date, yet less than a month after
  // it. Two would end on 10 March and leave days unpaid.
  const paidUntil = shift(policy.starts, policy.premiums.length, 'M');
  expect(Number(due) - Number(paidUntil)).toBeLessThanOrEqual(0);
  expect(Number(shift(due, 1, 'M')) - Number(paidUntil)).toBeGreaterThan(0);
  // More time for the loan must not move the end of the policy, since no premiums were charged for
  // the added months.
  bank.prolong(loan, 6);
  expect(policy.ends).toEqual(due);
  bank.clock.advance(600);
  expect(policy.payments.list.every(({ paidOn }) => paidOn)).toBe(true);
});

test('nobody pays for the insurance of a loan whose last instalment is overdue', () => {
  const { bank } = sandbox;
  const { sebastiao } = bank.customers;
  const loan = sebastiao.loans.find(({ instalments }) => instalments.length === 1 && !instalments[0].paidOn);
  if (!loan) throw new Error('No loan has a single instalment');
  // Makes sure that the loan can be insured at first, so that the last check proves a change.
  expect(insurableLoansOf(bank, sebastiao)).toContain(loan);
  bank.payFrom(loan);
  bank.clock.advance(400);
  // The loan is still running, so it isn't left out merely because it has ended.
  expect(isRunning(loan)).toBe(true);
  expect(insurableLoansOf(bank, sebastiao)).not.toContain(loan);
});

test("a phone that hasn't been released must be released before the insurer is contacted", async () => {
  // Replaces the call that opens the release screen, so it is only recorded.
  const render = vi.spyOn(KovRenderer, 'render').mockImplementation(() => {});
  await enterInsurance('otavio', 'CreditProtectionQuote');
  // Waits, because the screen is asked for some time after the quote is entered.
  await vi.waitFor(() => expect(render).toHaveBeenCalledWith('tela/AutorizacaoParaTransacoesFinanceiras/entrada'));
});
