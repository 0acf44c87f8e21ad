import { onBankingDay } from '@/core/date/banking-days';
import { businesses } from '../../businesses';
import type { Customer } from '../customers';
import { sumOf, type WholeCents } from '../money';
import { keptOf } from '../products/loans';
import { INCOME_AT, repeat } from '../schedule';
import type { World } from '../world';

/** The category of a pay item in the yearly statement for the tax office. */
export type PayKind = 'taxable' | 'exempt' | 'exclusive' | 'social security' | 'tax' | 'pension' | 'health' | 'advance';

export interface PayItem {
  code: string;
  name: string;
  detail?: string;
  kind: PayKind;
  /** In cents. Negative for deductions. */
  amount: WholeCents;
  /** Corrects an earlier month's pay, and is paid separately. */
  isAdjustment?: boolean;
}

export interface Payroll {
  paidOn: Date;
  items: PayItem[];
}

/** A loan from the bank to its employee, repaid from the monthly salary. */
export interface PayAdvance {
  name: string;
  instalments: { amount: number; paidOn?: Date }[];
}

/** The employment data of someone who works for the bank. */
export interface Employee {
  registration: string;
  identityCard: string;
  dependants: { code: number; name: string; kinship: string }[];
  /** Oldest first. */
  payrolls: Payroll[];
  advances: PayAdvance[];
}

export const EMPLOYER = { name: businesses.kovara.name, cnpj: businesses.kovara.document };
const PAYDAY = 20;

export const openParts = ({ instalments }: PayAdvance) => instalments.filter(({ paidOn }) => !paidOn);

const share = (amount: number, percent: number) => Math.round((amount * percent) / 100);
const SOCIAL_SECURITY = 95_161;
const taxOn = (amount: number) => Math.max(share(amount, 27.5) - 90_873, 0);

/** Salaries rise every September. */
const wageOn = (day: Date) => Math.round(780_000 * 1.045 ** (day.getFullYear() - 2020 + (day.getMonth() >= 8 ? 1 : 0)));

/** What everybody is paid on this day, without what is kept for advances and loans. */
function itemsOn(day: Date): PayItem[] {
  const month = day.getMonth() + 1;
  const wage = wageOn(day);
  const bonus = share(wage, 30);
  const pension = share(wage, 7);
  const items: PayItem[] = [
    { code: '001', name: 'Vencimento padrão', kind: 'taxable', amount: wage },
    { code: '014', name: 'Gratificação de função', kind: 'taxable', amount: bonus },
    { code: '032', name: 'Auxílio-alimentação', kind: 'exempt', amount: 118_500 },
    { code: '501', name: 'INSS', kind: 'social security', amount: -SOCIAL_SECURITY },
    { code: '502', name: 'Imposto de renda', kind: 'tax', amount: -taxOn(wage + bonus - SOCIAL_SECURITY - pension) },
    { code: '510', name: 'Previdência complementar', kind: 'pension', amount: -pension },
    { code: '520', name: 'Plano de saúde', kind: 'health', amount: -share(wage, 3.5) },
  ];
  const extra = month === 12 ? '13º salário' : month % 6 === 3 ? 'Participação nos lucros' : undefined;
  if (extra) {
    const amount = wage + bonus;
    items.push({ code: '090', name: extra, kind: 'exclusive', amount });
    items.push({ code: '590', name: `IR: ${extra}`, kind: 'exclusive', amount: -taxOn(amount) });
  }
  if (month % 4 === 0) {
    const overtime = { isAdjustment: true, detail: 'Do mês anterior' };
    const amount = share(wage, 6);
    items.push({ ...overtime, code: '301', name: 'Horas extras', kind: 'taxable', amount });
    items.push({ ...overtime, code: '502', name: 'Imposto de renda', kind: 'tax', amount: -share(amount, 27.5) });
  }
  return items;
}

/** If the amount can't be divided evenly, the last instalment of an advance is smaller. */
export function divideAdvance(amount: number, count: number): { amount: number }[] {
  const part = Math.ceil(amount / count);
  return Array.from({ length: count }, (_, place) => ({ amount: Math.min(part, amount - place * part) }));
}

/** An interest-free advance on the salary, paid out immediately. */
export function advancePay(
  { employee, accounts }: Customer,
  { move }: Pick<World, 'move'>,
  amount: number,
  count: number,
): PayAdvance {
  if (!employee) throw new Error('Only employees get advances on their pay');
  const advance: PayAdvance = { name: 'Adiantamento social', instalments: divideAdvance(amount, count) };
  employee.advances.push(advance);
  move({ to: accounts[0], amount, description: advance.name, counterpart: EMPLOYER.name, meaning: 'loan' });
  return advance;
}

/** What is kept of the salary on this day: one instalment of each advance a month. */
function partsOn({ advances, payrolls }: Employee, day: Date) {
  const [last = day] = payrolls.slice(-1).map(({ paidOn }) => paidOn);
  const place = Math.max(0, (day.getFullYear() - last.getFullYear()) * 12 + day.getMonth() - last.getMonth() - 1);
  return advances.flatMap((advance) => openParts(advance).slice(place, place + 1));
}

/** What the payslip says about the instalments that are kept of the salary. */
function keptItems({ loans }: Customer, { advances }: Employee, kept: object[]): PayItem[] {
  const sources = [
    ...advances.map((advance) => ({ ...advance, code: '560' })),
    ...loans.map(({ line, instalments }) => ({ name: line.name, instalments, code: '565' })),
  ];
  return sources.flatMap(({ code, name, instalments }) =>
    instalments.flatMap((each, place): PayItem[] => {
      const detail = `Parcela ${place + 1} de ${instalments.length}`;
      return kept.includes(each) ? [{ code, name, detail, kind: 'advance', amount: -each.amount }] : [];
    }),
  );
}

const paydayIn = (year: number, month: number) => onBankingDay(new Date(year, month, PAYDAY, INCOME_AT));

/** Pays the bank's employee every month, starting with the given one. The payments match the payslips. */
export function keepPayroll(owner: Customer, { schedule, move }: Pick<World, 'schedule' | 'move'>, first: Date): void {
  const { employee } = owner;
  if (!employee) throw new Error('Only employees are on the payroll');
  const [to] = owner.accounts;
  owner.salary = repeat(schedule, (last) => {
    const since = last?.date ?? paydayIn(first.getFullYear(), first.getMonth() - 1);
    const date = paydayIn(since.getFullYear(), since.getMonth() + 1);
    const items = itemsOn(date);
    const [adjustment, amount] = [true, undefined].map((which) => sumOf(items.filter((item) => item.isAdjustment === which)));
    const extra = sumOf(items.filter(({ kind }) => kind === 'exclusive'));
    const parts = () => partsOn(employee, date);
    const ofLoans = () => keptOf(owner, { salary: amount - sumOf(parts()), since, until: date });
    const kept = () => [...parts(), ...ofLoans()];
    const onEnd = () => {
      employee.payrolls.push({ paidOn: date, items: [...items, ...keptItems(owner, employee, kept())] });
      for (const instalment of ofLoans()) instalment.isKept = true;
      for (const part of parts()) part.paidOn = date;
      if (adjustment > 0) move({ to, amount: adjustment, description: 'Acerto de salário', counterpart: EMPLOYER.name });
    };
    return { to, amount, date, description: 'Salário', counterpart: EMPLOYER.name, isAgreed: true, kept, extra, onEnd };
  });
}
