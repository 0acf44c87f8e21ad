import { flag } from '@/core/text';
import {
  ANY,
  addUp,
  answer,
  type Customer,
  checkTold,
  currentAccountOf,
  debtOf,
  endLoan,
  isInArrears,
  isRunning,
  type Loan,
  noteTold,
  openInstalments,
  overdueInstalments,
  payrollMarginOf,
  reais,
  refuse,
  type Session,
} from '@/sandbox';
import { CreditType, CreditLineCodes as Line } from '../lines/codes';
import { isOfFamily } from '../lines/registry';
import { type Lending, monthsOfIncome, offerLines } from '../lines/sandbox';
import { consultRenewalPermission, listRenegotiable, listRenewable, loadRules } from './operations';

/** The line that can renew this type of loan, if there is one. */
function renewalLineOf({ line: { code }, owner, account }: Loan): number | undefined {
  const line = { codigoLinhaCredito: code };
  if (!isOfFamily(line, 'new loan', 'payroll', 'renewal')) return undefined;
  if (owner.mode === 'NC') return Line.RENOVE_NC;
  if (isOfFamily(line, 'payroll') || code === Line.RENOVACAO_CONSIGNADO) return Line.RENOVACAO_CONSIGNADO;
  return account && owner.mode === 'PF' ? Line.RENOVACAO : undefined;
}

const candidatesOf = ({ loans }: Customer, code: number) =>
  loans.filter(
    (loan) => renewalLineOf(loan) === code && isRunning(loan) && openInstalments(loan).length < loan.instalments.length,
  );
const renewablesOf = (customer: Customer, code: number, today: Date) =>
  candidatesOf(customer, code).filter((loan) => overdueInstalments(loan, today).length === 0);

const aboutDebt = ({ contract }: Loan) => `debt of ${contract}`;

function lend({ bank, customer, body, terms, session }: Lending): Loan {
  const today = bank.clock.now();
  const named: { numeroContratoOperacao: string }[] = body.listaOperacaoRenegociado ?? [];
  const renewed = renewablesOf(customer, terms.line.code, today).filter(({ contract }) =>
    named.some(({ numeroContratoOperacao }) => numeroContratoOperacao === contract),
  );
  if (renewed.length === 0 || renewed.length !== named.length) throw refuse(422, 'Estes empréstimos não podem ser renovados');
  const change = terms.amount - renewed.reduce((sum, loan) => sum + debtOf(loan, today), 0);
  for (const each of renewed)
    checkTold(session, aboutDebt(each), debtOf(each, today), 'O saldo devedor mudou', 'Comece a renovação de novo.');
  if (change < 0) throw refuse(422, 'O valor não paga o saldo devedor');
  const loan = bank.lend(terms);
  for (const former of renewed) endLoan(bank.clock, former, 'renewed');
  const to = currentAccountOf(customer);
  if (to && change > 0) bank.move({ to, amount: change, description: `Empréstimo ${loan.line.name}`, reference: loan.contract });
  return loan;
}

/** A renewal can be renewed too. It then ends, so it doesn't use up the limit of the next one. */
const replaceable = (customer: Customer, code: number) =>
  addUp(candidatesOf(customer, code).flatMap(({ line, amount }) => (line.code === code ? amount : [])));

const line = (code: number, name: string, monthlyRate: number, most: number, limit: number, deduction?: string) =>
  offerLines({
    code,
    name,
    monthlyRate,
    deduction,
    counts: [2, most],
    // Whoever has no income any more can still renew their loans, but only up to what was once lent to them.
    limit: (customer) => {
      const lent = addUp(candidatesOf(customer, code).map(({ amount }) => amount));
      const granted = deduction ? limit : Math.max(lent, monthsOfIncome(12, limit)(customer));
      return Math.min(limit, granted) + replaceable(customer, code);
    },
    isOpenTo: (customer) => candidatesOf(customer, code).length > 0,
    record: { codigoTipoCredito: CreditType.RENOVACAO },
    lend,
  });
line(Line.RENOVACAO, 'Renovação', 1.49, 72, 4_000_000);
line(Line.RENOVACAO_CONSIGNADO, 'Renovação do consignado', 1.39, 84, 6_000_000, 'Desconto em folha');
line(Line.RENOVE_NC, 'Renovação', 4.2, 24, 400_000);

const figuresOf = (loan: Loan, today: Date) => ({
  numeroContratoOperacao: loan.contract,
  valorSolicitado: reais(loan.amount),
  percentualJuroMensal: loan.monthlyRate,
  valorParcela: reais(openInstalments(loan)[0].amount),
  valorSaldoDevedor: reais(debtOf(loan, today)),
});
function listed(customer: Customer, code: number, today: Date, session: Session) {
  const loans = renewablesOf(customer, code, today);
  for (const loan of loans) noteTold(session, aboutDebt(loan), debtOf(loan, today));
  return loans.map((loan) => figuresOf(loan, today));
}
const ofLine = { fields: { codigoLinhaCredito: ANY } };

export const answers = [
  answer(
    consultRenewalPermission,
    ({ bank, customer, body }) => {
      const loan = customer.loans.find(({ contract }) => contract === body.numeroContratoOperacao);
      const code = loan && renewalLineOf(loan);
      const today = bank.clock.now();
      const isAllowed = Boolean(
        loan && code && !isInArrears(customer, today) && renewablesOf(customer, code, today).includes(loan),
      );
      return { indicadorPermiteRenovacao: flag(isAllowed), codigoLinhaCredito: code };
    },
    { fields: { numeroContratoOperacao: ANY, token: ANY } },
  ),
  answer(loadRules, ({ customer }) => ({ codigoLinhaCredito: customer.mode === 'NC' ? Line.RENOVE_NC : Line.RENOVACAO })),
  answer(
    listRenewable,
    ({ bank, customer, body, session }) => ({
      listaOperacaoRenegociado: listed(customer, body.codigoLinhaCredito, bank.clock.now(), session),
    }),
    ofLine,
  ),
  answer(
    listRenegotiable,
    ({ bank, customer, session, body: { codigoLinhaCredito: code } }) => ({
      valorMargemConsignavel: code === Line.RENOVACAO_CONSIGNADO ? reais(payrollMarginOf(customer) ?? 0) : 0,
      listaOcorrenciaOperacao: listed(customer, code, bank.clock.now(), session).map(
        ({ valorParcela, valorSaldoDevedor, ...rest }) => ({
          ...rest,
          valorPrestacaoRenegociado: valorParcela,
          valorRenegociadoRenegociado: valorSaldoDevedor,
        }),
      ),
    }),
    ofLine,
  ),
];
