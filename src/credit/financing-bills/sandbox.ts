/*
 * Plays the bank's side of the financing bill requests in the sandbox and adds the menu entry for
 * their screen. The summary, the check for an existing bill and the issuing of a bill look the
 * loan up through financingOf, so they agree on which instalments are overdue at the bank's clock.
 */
import { DateUtil } from '@/core/date';
import {
  ANY,
  answer,
  type Bank,
  type Customer,
  debtOf,
  isRunning,
  type MenuEntry,
  openInstalments,
  overdueInstalments,
  refuse,
  writeMoney,
} from '@/sandbox';
import { findLoan } from '../contracts/sandbox';
import { issueInstalmentSlip, issueLoanSlip, payableOf, slipExistenceOf } from '../repayment/sandbox';
import { getBill, getResume, listActiveOperations, verifyBillExists } from './operations';

/**
 * The next instalment is found by skipping as many open ones as are overdue, which relies on the
 * overdue ones coming first. With five open and two overdue, index 2 gives the third. If every
 * open one is overdue, next is undefined.
 */
function financingOf({ bank, customer, body }: { bank: Bank; customer: Customer; body: { numeroOperacao: string } }) {
  const loan = findLoan({ customer, body: { numeroContratoOperacao: body.numeroOperacao } });
  const overdue = overdueInstalments(loan, bank.clock.now());
  return { loan, overdue, next: openInstalments(loan).at(overdue.length) };
}

export const answers = [
  answer(listActiveOperations, ({ customer }) => ({
    listaOperacao: customer.loans
      .filter((loan) => loan.purchase && isRunning(loan))
      .map(({ contract, line, account }) => ({
        numeroOperacao: contract,
        nomeLinhaCredito: line.name,
        codigoFormaReposicaoParcela: account ? 1 : 2,
        codigoEstadoOperacao: 2,
      })),
  })),
  answer(
    getResume,
    (visit) => {
      const { loan, overdue, next } = financingOf(visit);
      // Parts without an instalment behind them are left out. With two overdue, the total covers
      // both but the date is the first one's.
      return {
        billIndicator: !loan.account,
        ...(overdue[0] && {
          totalVencValue: writeMoney(debtOf(loan, visit.bank.clock.now(), overdue)),
          parcelVencDate: DateUtil.format(overdue[0].due),
        }),
        ...(next && { nextValue: writeMoney(next.amount), nextDate: DateUtil.format(next.due) }),
      };
    },
    { fields: { numeroOperacao: ANY, codigoFormaReposicaoParcela: ANY, codigoEstadoOperacao: ANY } },
  ),
  answer(verifyBillExists, (visit) => slipExistenceOf(financingOf(visit).loan)),
  answer(getBill, (visit) => {
    const { bank, body } = visit;
    const { loan, overdue, next } = financingOf(visit);
    if (body.indicadorParcelaVencida !== 'S') return issueInstalmentSlip(bank, loan, next);
    // Without this check, a bill for overdue instalments would be issued for an empty list.
    if (overdue.length === 0) throw refuse(422, 'Não há parcelas vencidas');
    return issueLoanSlip(bank, loan, payableOf(bank, loan, overdue));
  }),
];

export const menu: MenuEntry[] = [
  { group: 'Empréstimos', place: 30, text: 'Boletos de financiamento', screen: 'FinancingBills', kinds: ['PF'] },
];
