/*
 * Shared steps for tests of the loan screens, all working on the same sandbox, whose clock they
 * read and whose slips they pay.
 */
import { press, pressEnter, see, type } from '@/journeys/flow/testing';
import { sandbox } from '@/journeys/testing';
import { type Customer, type Loan, openInstalments } from '@/sandbox';
import { openSlipOf } from '../repayment/sandbox';
import { enterCredit } from '../testing';

export const enterLoans = (who: Parameters<typeof enterCredit>[0]) => enterCredit(who, 'MyLoans');

export const now = () => sandbox.bank.clock.now();
export const numbersOf = (loan: Loan) => openInstalments(loan).map(({ number }) => number);
/**
 * The amount is in cents, so this is a loan of R$ 1.000 in 6 instalments. The owner needs at least
 * one account.
 */
export const termsFor = (owner: Customer) => ({
  owner,
  account: owner.accounts[0],
  line: { code: 2997, name: 'Empréstimo novo' },
  amount: 100_000,
  count: 6,
  monthlyRate: 3,
});

export async function openRenovationLoan(action: string) {
  const marina = await enterLoans('marina');
  await press('Crédito para reforma');
  await press(action);
  return { marina, loan: marina.loans[0] };
}

export async function signWith(button: RegExp) {
  await see(button);
  await type(/^Senha de 8 dígitos/, '11223344');
  await pressEnter();
}

/**
 * Aurora pays whoever owes the loan. A slip must have been issued before, otherwise this throws.
 */
export function paySlipOf(loan: Loan) {
  const slip = openSlipOf(loan);
  if (!slip) throw new Error('No slip is waiting');
  sandbox.bank.slips.pay({ slip, from: { account: sandbox.bank.customers.aurora.accounts[0] } });
}
