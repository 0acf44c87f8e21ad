/*
 * Checks in the sandbox bank how a loan and the insurance sold with it affect each other, from the
 * sale to cancellation, early repayment and claims. The tests share the variable that holds the
 * sandbox, and borrow reads it, so it must be set before borrow runs.
 */
import { beforeEach, expect, test } from 'vitest';
import { pay } from '@/insurance/claims/sandbox';
import { insurableLoansOf } from '@/insurance/policies/sandbox';
import { isRunning, openInstalments, startSandbox } from '@/sandbox';
import { clausesOf } from '../../authorisation/sandbox';
import { CreditLineCodes as Line } from '../../lines/codes';
import { contract } from '../back-end/sandbox';

// Insurance that is bought together with a loan, and whose premium is part of it.

let sandbox: ReturnType<typeof startSandbox>;
beforeEach(() => {
  sandbox = startSandbox();
});

/** Marina borrows R$ 5.000,00 for a year. */
async function borrow() {
  const { bank } = sandbox;
  const { marina } = bank.customers;
  bank.move({ to: marina.accounts[0], amount: 2_000_000, description: 'Depósito' });
  clausesOf(marina).areSigned = true;
  const line = { codigoLinhaCredito: Line.CREDITO_AUTOMATICO, codigoPlanoSeguro: 2 };
  await contract({ bank, customer: marina, body: { ...line, valorSolicitado: 5_000, quantidadeParcela: 12, diaVencimento: 15 } });
  // The new loan and policy are expected at the end of the customer's lists. The check that
  // follows fails early if either list is empty, and narrows the types for the callers.
  const [loan, policy] = [marina.loans.at(-1), marina.policies.at(-1)];
  if (!loan || !policy) throw new Error('Marina has no insured loan');
  return { bank, marina, account: marina.accounts[0], loan, policy };
}

test('a loan whose instalments contain a premium is insured, and not offered the same again', async () => {
  const { bank, marina, loan, policy } = await borrow();
  expect(policy).toMatchObject({ protects: loan, premiums: [loan.premium], plan: 'Proteção Completa' });
  expect(insurableLoansOf(bank, marina)).not.toContain(loan);
});

test('the rest of the premium comes back, whether the customer first cancels the insurance or repays the loan', async () => {
  const costs: number[] = [];
  for (const cancelsFirst of [true, false]) {
    // Both orders must start from the same state, so each round replaces the sandbox before it
    // calls borrow.
    sandbox = startSandbox();
    const { bank, account, loan, policy } = await borrow();
    bank.clock.advance(90);
    const before = account.balance;
    if (cancelsFirst) bank.cancelPolicy(policy);
    const paid = bank.repay({ loan, from: account, numbers: openInstalments(loan).map(({ number }) => number) });
    // Measured on the account, so the cost is what the repayment took minus what came back of the
    // premium, in whichever order that happened.
    costs.push(before - account.balance);
    // A cost below the sum repaid means that something came back. The second round tests the first
    // round's cost again, and the last check shows that both are equal.
    expect(costs[0]).toBeLessThan(paid);
    // A claim that the insurer was still examining ends without a payment.
    expect(pay(bank, { policy, coverage: policy.coverages[0], to: account })).toBe(false);
  }
  expect(costs[0]).toBe(costs[1]);
});

test.each([
  ['Morte', 0],
  ['Perda de renda', 8],
])('after claims about “%s”, the insurer pays instalments once and %i are left', async (name, left) => {
  const { bank, account, loan, policy } = await borrow();
  const before = account.balance;
  const coverage = policy.coverages.find((each) => each.name === name) as (typeof policy.coverages)[number];
  // A second claim on the same coverage pays nothing. "Perda de renda" settles 12 - 8 = 4
  // instalments, while "Morte" settles all 12 and so ends the loan. The unchanged balance shows
  // that the money goes into the loan, not to the account passed in.
  expect([1, 2].map(() => pay(bank, { policy, coverage, to: account }))).toEqual([true, false]);
  expect([openInstalments(loan).length, account.balance, isRunning(loan)]).toEqual([left, before, left > 0]);
});

test('the premium for what the insurer has already paid out does not come back', async () => {
  const { bank, policy } = await borrow();
  // With each coverage used up to its full amount, no premium is left to return.
  for (const coverage of policy.coverages) coverage.paidOut = coverage.amount;
  expect(bank.cancelPolicy(policy)).toBe(0);
});
