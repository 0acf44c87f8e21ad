import { shift } from '@/core/date/shift';
import type { Plan, TitleRequest } from '@/insurance/bonds/records';
import type { Clock } from '../clock';
import type { Customer } from '../customers';
import { dayText } from '../days';
import { move } from '../ledger';
import { cents, sumOf } from '../money';
import { refusalOf, refuse } from '../requests/refuse';
import { schedule } from '../schedule';
import { beginDues, type Dues, endDues, openDues, type Payer, paidDues } from './dues';

// Capitalization bonds: the customer saves a fixed amount, once or every month, and takes part in draws.

/** In months. */
export const BOND_TERMS = { monthly: [36, 48, 60], single: [12, 24] };

export interface BondPlan extends Plan {
  /** Paid once, not every month. */
  isSingle: boolean;
}

const plansOf = (terms: number[], values: number[], isSingle: boolean): BondPlan[] =>
  terms.flatMap((valorPrazoPagamento) =>
    values.map((valorParcela, place) => {
      const code = valorPrazoPagamento * 10 + place;
      return {
        codigoPlano: code,
        codigoItemComercializacao: code,
        codigoIdentificacaoTitulo: code,
        nomePlanoReduzido: isSingle ? 'TALLIR ÚNICO' : 'TALLIR MENSAL',
        nomeDocumento: `condicoes-${code}`,
        valorParcela,
        valorPrazoPagamento,
        isSingle,
      };
    }),
  );

export const MONTHLY_PLANS = plansOf(BOND_TERMS.monthly, [30, 59.9, 100], false);
export const SINGLE_PLANS = plansOf(BOND_TERMS.single, [500, 1000, 1500], true);

export function findPlan(code: unknown): BondPlan {
  const plan = [...MONTHLY_PLANS, ...SINGLE_PLANS].find(({ codigoPlano }) => codigoPlano === Number(code));
  if (!plan) throw refuse(404, 'Plano não encontrado');
  return plan;
}

/** In reais. The draw in December has a bigger prize. */
export const prizesOf = ({ valorParcela }: BondPlan) => ({ everyMonth: valorParcela * 100, inDecember: valorParcela * 1000 });

/** There is a draw every month until the end of the term. */
export const drawsOf = ({ plan, starts }: Bond) =>
  Array.from({ length: plan.valorPrazoPagamento }, (_, month) => {
    const date = shift(starts, month + 1, 'M');
    const { everyMonth, inDecember } = prizesOf(plan);
    return { date, prize: date.getMonth() === 11 ? inDecember : everyMonth };
  });

export interface BondTerms {
  owner: Customer;
  plan: BondPlan;
  payer: Payer;
  /** Only for sample bonds. By default, bonds are numbered consecutively. */
  id?: number;
  /** The amount comes from this mature bond, which ends. */
  former?: Bond;
  /** The first payment has already been made. */
  isFirstPaid?: boolean;
}

/** Amounts are in cents. */
export interface Bond {
  id: number;
  plan: BondPlan;
  starts: Date;
  ends: Date;
  payments: Dues;
  /** What has been taken out, including the discount for redeeming early. */
  taken: number;
  readonly saved: number;
  /** At the end of the term, another bond with the same plan begins. */
  renews: boolean;
  callOffRenewal?(): void;
  renewedBy?: Bond;
  /** How it was ended, if it was. */
  ended?: string;
  /** The day on which its number was drawn. */
  drawnOn?: Date;
  /** Newest first. */
  requests: TitleRequest[];
}

const CANCELLABLE_DAYS = 7;
const EARLY_PERCENT = 90;

export const mayCancel = ({ starts, taken }: Bond, now: Date) => taken === 0 && shift(starts, CANCELLABLE_DAYS, 'd') > now;

/** The percentage that the customer gets. Whoever may still cancel loses nothing by redeeming instead. */
const percentOn = (bond: Bond, now: Date) => (bond.ends <= now || mayCancel(bond, now) ? 100 : EARLY_PERCENT);

export const redeemable = (bond: Bond, now: Date) => Math.round((bond.saved * percentOn(bond, now)) / 100);

/** What a partial redemption of this amount takes from the bond. */
export const costOf = (bond: Bond, amount: number, now: Date) =>
  Math.min(bond.saved, Math.round((amount * 100) / percentOn(bond, now)));

const DESCRIPTION = 'Título de capitalização';
const COMPANY = 'Tallir';

let issued = 700_200;

/** Makes the first payment and creates the bond. If something is wrong, it fails without changing anything. */
export function openBond(clock: Clock, terms: BondTerms): Bond {
  const { owner, plan, payer, former, isFirstPaid, id = ++issued } = terms;
  const starts = clock.now();
  const payments = beginDues(clock, {
    owner,
    reference: String(id),
    description: DESCRIPTION,
    counterpart: COMPANY,
    meaning: 'saved',
    payer,
    amounts: Array(plan.isSingle ? 1 : plan.valorPrazoPagamento).fill(cents(plan.valorParcela)),
    isFirstPaid: isFirstPaid ?? Boolean(former),
    onDue: () => bond.renews && openDues(payments).length === 0 && planRenewal(clock, bond),
  });
  if (former) endBond(former, 'REAPLICADO');
  const bond: Bond = {
    id,
    plan,
    starts,
    ends: shift(starts, plan.valorPrazoPagamento, 'M'),
    payments,
    taken: 0,
    renews: !plan.isSingle,
    requests: [{ textoTipoSolicitacao: 'Contratação', dataSolicitacao: dayText(starts), navegavel: false }],
    get saved() {
      return sumOf(paidDues(this.payments)) - this.taken;
    },
  };
  owner.bonds.push(bond);
  return bond;
}

/**
 * When the term is over, another bond begins. Its first payment is scheduled as soon as the last one of this bond has been made.
 * The money of this bond stays there until the customer redeems it.
 */
function planRenewal(clock: Clock, bond: Bond) {
  const { plan, ends, payments } = bond;
  const { owner, payer } = payments;
  const next = { id: ++issued, owner, plan, payer };
  const [amount] = payments.list.map((due) => due.amount);
  function begin(isFirstPaid: boolean) {
    bond.renews = false;
    // If the card is refused, there is no new bond.
    refusalOf(() => {
      bond.renewedBy = openBond(clock, { ...next, isFirstPaid });
    });
  }
  const { cancel } = payer.account
    ? schedule(clock, {
        ...{ from: payer.account, amount, date: ends, description: DESCRIPTION, counterpart: COMPANY },
        reference: String(next.id),
        meaning: 'saved',
        onEnd(ending) {
          if (ending === 'done') begin(true);
          else bond.renews = false;
        },
      })
    : { cancel: clock.at(ends, () => begin(false)) };
  bond.callOffRenewal = cancel;
}

/** Makes a bond win the next draw. By chance that would happen to nobody. */
export function winNextDraw(clock: Clock, bond: Bond): void {
  const next = drawsOf(bond).find(({ date }) => date > clock.now());
  const to = bond.payments.payer.account;
  if (!next || !to) return;
  clock.at(next.date, () => {
    if (bond.ended) return;
    bond.drawnOn = next.date;
    move({
      to,
      amount: cents(next.prize),
      description: 'Prêmio de capitalização',
      counterpart: COMPANY,
      date: clock.now(),
    });
  });
}

export function stopRenewal(bond: Bond): void {
  bond.callOffRenewal?.();
  bond.renews = false;
}

/** The caller has to transfer the money. */
export function endBond(bond: Bond, how: string): void {
  endDues(bond.payments);
  stopRenewal(bond);
  Object.assign(bond, { ended: how, taken: bond.taken + bond.saved });
}
