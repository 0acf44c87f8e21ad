/*
 * Answers the employee income operations from sandbox data, without a real bank. Payslips and
 * yearly statements are both worked out from the payrolls that `employeeOf` finds for a customer.
 * `payslipOf` and `statementOf` build the data answers, and the file answers draw PDFs from the
 * same payrolls. `yearsOf` decides which years have a statement, both for the list of years and
 * for the check before one is built, so the two agree.
 */
import { DateUtil } from '@/core/date';
import { formatCnpj, formatCpf } from '@/core/text';
import {
  type Answer,
  answer,
  type Customer,
  drawPdf,
  EMPLOYER,
  type MenuEntry,
  type PayItem,
  type PayKind,
  reais,
  refuse,
  sumOf,
  writeMoney,
} from '@/sandbox';
import { employeeOf } from '../employee-access/sandbox';
import * as operations from './operations';
import { sectionsOfStatement } from './tax-statement/sections';

const PAYER = { nome: EMPLOYER.name, cnpj: EMPLOYER.cnpj };
/**
 * Items of these kinds are added up as `valorConsignacoes`.
 */
const CONSIGNED: PayKind[] = ['pension', 'health', 'advance'];

/**
 * Finds the payroll by the calendar month in which it was paid, or gives undefined. `getMonth()`
 * counts from 0, so a payment in March gives 2 + 1 = 3, which matches `mes` 3.
 */
function payrollOf(customer: Customer, { matricula, mes, ano }: { matricula?: string; mes: number; ano: number }) {
  const { payrolls } = employeeOf(customer, matricula);
  return payrolls.find(({ paidOn }) => paidOn.getFullYear() === ano && paidOn.getMonth() + 1 === mes);
}

/**
 * A month without a payroll is no error here: the date is empty and so is the list, which the
 * screen shows as a month without payment. For amounts of 5000, -400 of kind 'pension' and -600 of
 * kind 'tax', gross is 5000, net is 4000 and consignments are 400, with the sign turned round.
 */
function payslipOf(customer: Customer, month: Parameters<typeof payrollOf>[1]): operations.Payslip {
  const payroll = payrollOf(customer, month);
  // Adjustments are kept out of the three totals but stay in `listaVerba`, marked 'adjusted', so
  // that the screen can show them in their own mode.
  const ofMonth = (payroll?.items ?? []).filter(({ isAdjustment }) => !isAdjustment);
  return {
    dataPagamento: payroll ? DateUtil.format(payroll.paidOn, 'YYYY-MM-DD') : '',
    valorBruto: reais(sumOf(ofMonth.filter(({ amount }) => amount > 0))),
    valorLiquido: reais(sumOf(ofMonth)),
    valorConsignacoes: reais(-sumOf(ofMonth.filter(({ kind }) => CONSIGNED.includes(kind)))),
    fontePagadora: PAYER,
    listaVerba: (payroll?.items ?? []).map(({ code, name, detail, amount, isAdjustment }) => ({
      origin: isAdjustment ? 'adjusted' : 'month',
      value: reais(amount),
      code,
      name,
      detail,
    })),
  };
}

const payrollsIn = (customer: Customer, year: number) =>
  employeeOf(customer).payrolls.filter(({ paidOn }) => paidOn.getFullYear() === year);

/** Last year's statement is issued in February. */
const issuedOn = (year: number) => new Date(year + 1, 1, 15);

/** The years with a statement: those with a salary in every month. */
function yearsOf(customer: Customer, now: Date): number[] {
  // The set leaves one entry for each year, since every payroll of a year adds the same number. A
  // year then needs exactly twelve payrolls and an issue date that has passed: 2023 counts from 15
  // February 2024, as month 1 of a `Date` is February.
  const years = new Set(employeeOf(customer).payrolls.map(({ paidOn }) => paidOn.getFullYear()));
  return [...years].filter((year) => issuedOn(year) <= now && payrollsIn(customer, year).length === 12);
}

function statementOf(customer: Customer, now: Date, { matricula, anoBase }: operations.OfYear): operations.IncomeStatement {
  employeeOf(customer, matricula);
  // Refuses before anything is added up, so a statement is built just for a year that
  // `findBaseYears` would also list.
  if (!yearsOf(customer, now).includes(anoBase)) throw refuse(422, 'Não há comprovante para este ano');
  const items = payrollsIn(customer, anoBase).flatMap((payroll) => payroll.items);
  // Adds up one kind over the whole year. Deductions are negative in the payrolls but positive on
  // the statement: twelve items of -100 become 1200.
  const line = (name: string, kind: PayKind, code?: string) => {
    const total = sumOf(items.filter((item) => item.kind === kind));
    return { name, value: reais(Math.abs(total)), code };
  };
  // `rendimentosAcumulados` is not set, so `sectionsOfStatement` leaves that section out.
  return {
    dataEmissao: DateUtil.format(issuedOn(anoBase), 'YYYY-MM-DD'),
    fontePagadora: PAYER,
    beneficiario: { nome: customer.mainHolder.name, cpf: customer.mainHolder.document },
    rendimentosTributaveis: [
      line('Total dos rendimentos', 'taxable'),
      line('Contribuição previdenciária oficial', 'social security'),
      line('Contribuição a entidades de previdência complementar', 'pension'),
      line('Imposto sobre a renda retido na fonte', 'tax'),
    ],
    rendimentosIsentos: [line('Auxílio-alimentação', 'exempt')],
    rendimentosTributacaoExclusiva: [line('13º salário e participação nos lucros', 'exclusive')],
    planoSaude: [line(customer.mainHolder.name, 'health', 'Titular')],
  };
}

export const answers: Answer[] = [
  answer(operations.findPayslip, ({ customer, body }) => payslipOf(customer, body)),
  answer(operations.findPayslipFile, async ({ asker, customer, body }) => {
    const payroll = payrollOf(customer, body);
    // Unlike the payslip data, which can be empty, a PDF needs a payroll, so its absence is a
    // refusal.
    if (!payroll) throw refuse(422, 'Não há contracheque para este mês');
    const { items, paidOn } = payroll;
    // Returns a list of blocks to spread into the document: a heading and a table that ends with a
    // total row, or nothing at all if there are no items.
    const table = (heading: string, shown: PayItem[]) =>
      shown.length
        ? [
            { heading },
            {
              columns: [{ title: 'Código' }, { title: 'Verba', share: 4 }, { title: 'Valor', share: 2, align: 'right' as const }],
              rows: [
                ...shown.map(({ code, name, detail, amount }) => [
                  code,
                  [name, detail].filter(Boolean).join(': '),
                  writeMoney(amount),
                ]),
                ['', 'Total', writeMoney(sumOf(shown))],
              ],
            },
          ]
        : [];
    // The amount at the top of the PDF leaves out adjustments, just as `valorLiquido` does, so
    // both show the same net pay.
    const ofMonth = items.filter(({ isAdjustment }) => !isAdjustment);
    return {
      conteudo: await drawPdf({
        title: `Contracheque de ${DateUtil.format(paidOn, 'MMMM/YYYY')}`,
        amount: writeMoney(sumOf(ofMonth)),
        issuedAt: paidOn,
        blocks: [
          {
            facts: [
              { label: 'Nome', value: asker.name },
              { label: 'CPF', value: formatCpf(asker.document) },
              { label: 'Matrícula', value: employeeOf(customer).registration },
              { label: 'Fonte pagadora', value: `${PAYER.nome}, CNPJ ${formatCnpj(PAYER.cnpj)}` },
            ],
          },
          ...table('Pagamentos e descontos do mês', ofMonth),
          ...table(
            'Acertos',
            items.filter(({ isAdjustment }) => isAdjustment),
          ),
        ],
      }),
    };
  }),
  answer(operations.findBaseYears, ({ customer, body, bank }) => {
    employeeOf(customer, body.matricula);
    const years = yearsOf(customer, bank.clock.now());
    // The years are sent as keys with empty values, for example { 2022: {}, 2023: {} }, because
    // `toYears` reads just the keys. With no years the code is `Empty` and the object has no keys.
    const { Success, Empty } = operations.EarningGetRegistrationsCode;
    return {
      codigoRetorno: years.length ? Success : Empty,
      anosBase: Object.fromEntries(years.map((year) => [year, {}])),
    };
  }),
  answer(operations.findIncomeStatement, ({ customer, body, bank }) => statementOf(customer, bank.clock.now(), body)),
  answer(operations.findIncomeStatementFile, async ({ customer, body, bank }) => {
    // Built by the same function as the data answer, so the PDF has the same sections as the
    // screen and is refused for the same years.
    const statement = statementOf(customer, bank.clock.now(), body);
    return {
      conteudo: await drawPdf({
        title: `Comprovante de rendimentos pagos e de imposto sobre a renda retido na fonte: ano-base ${body.anoBase}`,
        issuedAt: issuedOn(body.anoBase),
        blocks: sectionsOfStatement(statement).flatMap(({ title, lines }) => [{ heading: title }, { facts: lines }]),
      }),
    };
  }),
];

/**
 * Each `screen` must match a key of `incomeEntries` in screens.ts.
 */
export const menu: MenuEntry[] = [
  { group: 'Para funcionários', text: 'Contracheque', screen: 'EmployeePayslip' },
  { group: 'Para funcionários', text: 'Informe de rendimentos', screen: 'EmployeeIncomeStatement' },
];
