/*
 * Checks in the sandbox bank when a slip for a single instalment can be paid and what it costs.
 * The first test changes the loan in four ways, each of which must cancel the slip; the second
 * follows one slip from issue to payment.
 */
import { expect, test } from 'vitest';
import { shift } from '@/core/date/shift';
import { audit, type Bank, debtOf, type Loan, openInstalments, startSandbox } from '@/sandbox';
import { issueInstalmentSlip } from './sandbox';

test.each<[string, (bank: Bank, loan: Loan) => unknown]>([
  ['was debited on its day', ({ clock }) => clock.advance(32)],
  ['was lowered by an early payment', (bank, loan) => bank.repay({ loan, amount: 100_000 })],
  ['was postponed', (bank, loan) => bank.postpone(loan, openInstalments(loan)[0].number)],
  ['got more time', (bank, loan) => bank.prolong(loan, 6)],
])('nobody can pay the slip for an instalment that %s', (_, change) => {
  const { bank } = startSandbox();
  const {
    loans: [loan],
    accounts: [account],
  } = bank.customers.marina;
  bank.move({ to: account, amount: 1_000_000, description: 'Depósito' });
  issueInstalmentSlip(bank, loan, openInstalments(loan)[0]);
  const slip = bank.slips.all[bank.slips.all.length - 1];
  const payment = { slip, from: { account } };
  // The slip must be payable before the change, otherwise the error expected below could have
  // another cause.
  expect(bank.slips.check(payment)).toBeLessThanOrEqual(slip.amount);
  change(bank, loan);
  expect(() => bank.slips.check(payment)).toThrow('Este boleto foi cancelado');
});

test('a slip for an instalment costs less before its day, like any early payment, and can only be paid until then', () => {
  const { bank } = startSandbox();
  const { loans, accounts } = bank.customers.marina;
  const [next] = openInstalments(loans[0]);
  // Calculated before the payment, while the instalment is still open, to compare with what is
  // charged later.
  const price = debtOf(loans[0], bank.clock.now(), [next]);
  issueInstalmentSlip(bank, loans[0], next);
  const slip = bank.slips.all[bank.slips.all.length - 1];
  expect(slip.amount).toBe(next.amount);
  expect(price).toBeLessThan(next.amount);
  // Seven days after the due date is past the slip's deadline. This only checks a date and pays
  // nothing, so the slip can still be paid below.
  const late = { slip, from: { account: accounts[0] }, date: shift(next.due, 7, 'd') };
  expect(() => bank.slips.check(late)).toThrow('O prazo para pagar este boleto terminou');
  expect(bank.slips.pay({ slip, from: { account: accounts[0] } }).amount).toBe(price);
  // The instalment records the reduced price, not its full amount, and the audit must report
  // nothing.
  expect([next.paid, audit(bank)]).toEqual([price, []]);
  expect(() => bank.slips.check({ slip, from: { account: accounts[0] } })).toThrow('Este boleto já foi pago');
});
