import { daysBetween } from '@/core/date/banking-days';
import { shift } from '@/core/date/shift';
import { apportion } from '@/core/text/apportion';
import type { Clock } from '../clock';
import type { Customer } from '../customers';
import type { Account } from '../ledger';
import { addUp } from '../money';
import { beginDues, continueDues, type Dues, endDues, openDues } from './dues';
import { partOf } from './interest';
import { rateIn } from './investment-products';

// Pension plans. Amounts are in cents.

// biome-ignore format: a table
export const FUNDS = [
  { id: 11, name: 'Rodudoz Renda Fixa', risk: 'baixo', fee: 0.8, rate: 0.8, swing: 0.04, aim: 'Acompanha os juros do dia a dia com títulos públicos e de grandes bancos.' },
  { id: 12, name: 'Rodudoz Inflação', risk: 'médio', fee: 1, rate: 0.9, swing: 0.5, aim: 'Protege o poder de compra com títulos públicos corrigidos pela inflação.' },
  { id: 13, name: 'Rodudoz Multimercado', risk: 'médio', fee: 1.5, rate: 1, swing: 0.9, aim: 'Combina juros, moedas e ações, conforme o momento da economia.' },
  { id: 14, name: 'Rodudoz Ações', risk: 'alto', fee: 2, rate: 1.2, swing: 2.6, aim: 'Investe em ações de empresas brasileiras, para quem tem muitos anos pela frente.' },
];

/** Percentages or cents, in the order of `FUNDS`. */
export type ByFund = number[];

interface PlanEntry {
  date: Date;
  kind: 'contribution' | 'yield' | 'withdrawal' | 'reallocation';
  text: string;
  parts: ByFund;
  /** A cancelled withdrawal, and the entry that gives it back. */
  isCancelled?: boolean;
}

export interface PlanTerms {
  owner: Customer;
  name: string;
  participant: string;
  nickname?: string;
  /** In a PGBL plan, the whole withdrawal is taxed, in a VGBL plan only the yield. */
  modality: 'PGBL' | 'VGBL';
  taxation: number;
  /** The last contribution is due in the month before this date. */
  exit: Date;
  monthly: number;
  /** Paid when the plan begins, in addition to the first monthly contribution. */
  initial: number;
  /** How contributions are divided. */
  direction: ByFund;
  /** The account that pays the contributions. */
  account: Account;
  /** Defaults to the day of the month on which the plan began. */
  debitDay?: number;
  /** Covers end with the monthly contributions. */
  covers?: RiskCover[];
}

/** Its monthly price is debited with the contribution, but isn't added to the balance. */
interface RiskCover {
  name: string;
  benefit: number;
  premium: number;
}

export interface HeldPlan extends PlanTerms {
  number: string;
  began: Date;
  entries: PlanEntry[];
  payments: Dues;
}

export const heldIn = ({ entries }: HeldPlan): ByFund => FUNDS.map((_, place) => addUp(entries.map(({ parts }) => parts[place])));

export function contribute(plan: HeldPlan, amount: number, text: string, date: Date, direction = plan.direction) {
  plan.entries.push({ date, kind: 'contribution', text, parts: apportion(amount, direction) });
}

/** Adds the yield every month, on the day on which the plan began. What was paid in since the last time has only earned for its days. */
function keepEarning(clock: Clock, plan: HeldPlan, month = 1) {
  const [last, date] = [month - 1, month].map((passed) => shift(plan.began, passed, 'M'));
  const shareOf = (entry: PlanEntry) => Math.min(1, daysBetween(entry.date, date) / daysBetween(last, date));
  clock.at(date, () => {
    const parts = FUNDS.map((fund, place) => {
      const held = addUp(plan.entries.map((entry) => entry.parts[place] * shareOf(entry)));
      return partOf(held, rateIn(fund, date), 100);
    });
    if (parts.some(Boolean)) plan.entries.push({ date, kind: 'yield', text: 'Rendimento', parts });
    keepEarning(clock, plan, month + 1);
  });
}

const monthsBetween = (from: Date, to: Date) =>
  Math.max(1, 12 * (to.getFullYear() - from.getFullYear()) + to.getMonth() - from.getMonth());

let issued = 4_810_200;

/** Creates a plan, with its first monthly contribution and the initial one. A month without enough money is skipped. */
export function openPlan(clock: Clock, terms: PlanTerms): HeldPlan {
  const { owner, name, account, debitDay: day, monthly, initial, covers = [], exit } = terms;
  const premium = addUp(covers.map((cover) => cover.premium));
  const began = clock.now();
  const number = String(++issued);
  const later = monthly + premium > 0 ? Array(monthsBetween(began, exit) - 1).fill(monthly + premium) : [];
  const payments = beginDues(clock, {
    owner,
    reference: number,
    description: 'Previdência',
    counterpart: name,
    meaning: 'saved',
    payer: { account, day },
    amounts: [monthly + initial + premium, ...later],
    sparesOverdraft: true,
    onDue({ paidOn }) {
      if (paidOn && monthly > 0) contribute(plan, monthly, 'Contribuição mensal', paidOn);
    },
  });
  const plan: HeldPlan = { ...terms, number, began, entries: [], payments };
  contribute(plan, monthly + initial, 'Contribuição inicial', began);
  keepEarning(clock, plan);
  owner.pensionPlans.push(plan);
  return plan;
}

/** Nothing more is paid every month. Returns what undoes that. */
export function stopContributions(clock: Clock, plan: HeldPlan): () => void {
  const { monthly, payments } = plan;
  const open = openDues(payments);
  plan.monthly = 0;
  endDues(payments);
  return () => {
    plan.monthly = monthly;
    continueDues(clock, payments, open);
  };
}
