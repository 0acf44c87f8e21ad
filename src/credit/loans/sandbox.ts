/*
 * Plays the bank's side of the loan services, pairing each request with a function that works out
 * the reply from the customer's records. Loans and proposals take different paths: a loan within
 * its deadline is cancelled by means of a slip, while a proposal is simply removed. Cancelling
 * also stores its result per customer, and the later lookup reads it from there, so nothing can be
 * found before a cancellation has been requested. The current time comes from the bank's clock.
 */
import { BUNDLES } from '@/core/bundles/names';
import { shift } from '@/core/date/shift';
import {
  answer,
  type Customer,
  debtOf,
  endLoan,
  type FeatureSandbox,
  isRunning,
  type Loan,
  type MenuEntry,
  overdueInstalments,
  RURAL_LINE,
  reais,
  refuse,
  waitingFor,
  wireDay,
} from '@/sandbox';
import { endingOf, findContract, isLoan, ofContract, removeProposal } from '../contracts/sandbox';
import { isOfFamily } from '../lines/registry';
import { limitLeft, linesOf } from '../lines/sandbox';
import { issueLoanSlip } from '../repayment/sandbox';
import {
  type Cancellation,
  cancelOperation,
  findCancellation,
  loadLimit,
  loadLoanInfo,
  loadMoreDetail,
  loadToken,
} from './operations';

/**
 * The comparison with this deadline is strict: a loan dated 1 March at midnight can be cancelled
 * until the end of 7 March, but no longer from 8 March on.
 */
const DAYS_TO_REGRET = 7;

/** The maximum for a single new loan, in cents. The credit centre shows the same amount. */
export const loanLimitOf = (customer: Customer, today: Date) =>
  Math.max(
    0,
    ...linesOf(customer).flatMap((line) =>
      isOfFamily({ codigoLinhaCredito: line.code }, 'new loan', 'payroll') ? limitLeft(line, customer, today) : [],
    ),
  );

/**
 * Also if a salary has already paid the first instalment. A part of a rural contract is only paid early: cancelling it wouldn't make the
 * credit available again.
 */
const canBeGivenBack = (loan: Loan, today: Date) =>
  loan.line.code !== RURAL_LINE && isRunning(loan) && today < shift(loan.date, DAYS_TO_REGRET, 'd');

/**
 * An ending takes precedence over the instalments, so a loan that has ended is never shown as late
 * or up to date. While it has no ending, a single overdue instalment is enough for "Em atraso".
 */
function stateOf(loan: Loan, today: Date) {
  const isLate = overdueInstalments(loan, today).length > 0;
  return {
    indicadorPermitidoCancelamento: canBeGivenBack(loan, today) ? 'P' : 'N',
    textoEstadoContrato: endingOf(loan) ?? (isLate ? 'Em atraso' : 'Em dia'),
  };
}
/**
 * A proposal has no deadline for cancelling, and its 'S' tells the app that no money has to be
 * returned.
 */
const proposed = (customer: Customer, contract: string) => ({
  indicadorPermitidoCancelamento: 'S',
  textoEstadoContrato: waitingFor(customer, contract) ? 'Falta assinar' : 'Em análise',
});

/**
 * Keyed by contract number. The answers to cancelOperation and findCancellation must share this
 * record name, or the second wouldn't see what the first has stored.
 */
const cancellationsOf = ({ records }: Customer) => records('cancelled loans', () => new Map<string, Cancellation>());

export const answers = [
  answer(loadLimit, ({ customer, bank }) => ({ valorLimiteDisponivel: reais(loanLimitOf(customer, bank.clock.now())) })),
  answer(loadToken, ({ asker }) => ({ token: `T${asker.mci}` })),
  answer(
    loadMoreDetail,
    ({ bank, customer, body }) => {
      const contract = findContract(customer, body.numeroContratoOperacao);
      return isLoan(contract) ? stateOf(contract, bank.clock.now()) : proposed(customer, contract.contract);
    },
    ofContract,
  ),
  answer(loadLoanInfo, ({ customer, body }) => {
    // Amounts are converted from cents for the reply, so 250_000 becomes 2500.
    const { amount, count, signedOn } = findContract(customer, body.numeroContratoOperacao);
    return { valorSolicitado: reais(amount), quantidadeParcela: count, dataContratacao: wireDay(signedOn) };
  }),
  answer(cancelOperation, ({ bank, customer, body }) => {
    const contract = findContract(customer, body.numeroContratoOperacao);
    const cancellation: Cancellation = { indicadorEfetivacaoTransacao: 'S' };
    if (isLoan(contract)) {
      // Refusing comes before any change, so a late request leaves neither a slip nor a stored
      // cancellation.
      if (!canBeGivenBack(contract, bank.clock.now())) throw refuse(422, 'O prazo para cancelar este empréstimo terminou');
      // Whether the loan is running is checked when this is called, not when the slip is issued,
      // so a loan that has ended in the meantime keeps its ending.
      const settle = () => {
        if (isRunning(contract)) endLoan(bank.clock, contract, 'cancelled');
      };
      // The slip asks for the debt at this moment. The loan itself isn't ended here but in
      // `settle`.
      cancellation.bloqueto = issueLoanSlip(bank, contract, { amount: debtOf(contract, bank.clock.now()), settle });
    } else removeProposal(customer, contract);
    // Reached by both branches. Another request for the same contract replaces the earlier entry.
    cancellationsOf(customer).set(contract.contract, cancellation);
    return cancellation;
  }),
  answer(findCancellation, ({ bank, customer, body }) => {
    const cancellation = cancellationsOf(customer).get(body.numeroContratoOperacao);
    // Without a slip this is undefined, so the cancellation of a proposal stays available. With a
    // cancelled slip the customer gets the same 404 as if nothing had been requested.
    const hasLapsed = cancellation?.bloqueto && bank.slips.find(cancellation.bloqueto.codigoLinhaBloqueto).isCancelled;
    if (!cancellation || hasLapsed) throw refuse(404, 'Cancelamento não encontrado');
    return cancellation;
  }),
];

export const operations: FeatureSandbox['operations'] = [
  { opr: 'emprestimo', rn: true, target: 'LoanDetails', targetBundle: BUNDLES.CREDITO, loginRequired: true },
];

export const menu: MenuEntry[] = [
  {
    group: 'Empréstimos',
    place: 20,
    text: 'Meus empréstimos',
    description: 'Acompanhar, pagar e renovar',
    screen: 'MyLoans',
    kinds: ['PF', 'PJ', 'YOUTH', 'NC'],
  },
];
