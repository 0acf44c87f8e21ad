import type { Customer } from '../customers';
import { addUp } from '../money';
import type { Loan } from './loans';

/** The money that an employer has paid into the national fund for its employee. */
export interface FundAccount {
  code: string;
  employer: string;
  /** In cents, before anything was used. */
  paidIn: number;
  /** What has been used to repay a home loan. */
  used: number;
}

/** Loans with this `deduction` are repaid by the fund. */
export const FUND_DEDUCTION = 'Saque do FGTS';

/** What the fund has paid for this loan, or will pay. The customer may have repaid the loan early instead. */
const fromFund = ({ deduction, endedAs, instalments }: Loan) =>
  deduction === FUND_DEDUCTION
    ? addUp(instalments.flatMap((each) => (each.isRepaid || (endedAs && !each.paidOn) ? [] : (each.paid ?? each.amount))))
    : 0;

/** The customer's accounts with what is left in each. Money that will repay a loan is no longer available. */
export function fundAccountsOf({ fund, loans }: Customer): { account: FundAccount; free: number }[] {
  let promised = addUp(loans.map(fromFund));
  return fund.map((account) => {
    const left = account.paidIn - account.used;
    const taken = Math.min(left, promised);
    promised -= taken;
    return { account, free: left - taken };
  });
}

export const freeInFund = (customer: Customer) => fundAccountsOf(customer).reduce((sum, { free }) => sum + free, 0);
