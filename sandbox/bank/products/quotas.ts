import { ofAllHolders } from '../asking';
import type { Clock } from '../clock';
import type { Account } from '../ledger';
import { addUp, sumOf } from '../money';
import { refuse } from '../requests/refuse';
import { beginDues, changeAmounts, type Dues, isStopped, openDues, paidDues, payAhead } from './dues';

export interface Bid {
  assembly: number;
  date: Date;
  amount: number;
  percent: number;
  /** "V" lowers the instalment, "P" the number of instalments. */
  lowers: string;
  state: 'OFERTADO' | 'CONTEMPLADO' | 'NAO_CONTEMPLADO' | 'SEM_SALDO';
}

/** A customer's place in a consortium, whose members save together for a purchase. */
export interface Quota {
  /** The code of the group. */
  group: number;
  number: number;
  /** The name of what the customer wants to buy. */
  goods: string;
  payments: Dues;
  /** The letter of credit, once the quota has won. */
  letter?: number;
  /** Pays what is left if the customer dies. Its monthly premium is part of each instalment. */
  insurance?: { amount: number; premium: number };
  /** Set if it has won because everything was paid. */
  paidOff?: Date;
  /** At most one for each assembly, the latest one last. */
  bids: Bid[];
}

export interface QuotaTerms extends Pick<Quota, 'group' | 'number' | 'goods' | 'insurance'> {
  /** The kind of consortium, for the statement. */
  kind: string;
  account: Account;
  /** In cents. */
  instalment: number;
  months: number;
}

/** The first letter belongs to a sample customer. */
let letters = 55_031;

/** Nothing else that was offered for the quota counts any more. */
export function award(quota: Quota, bid?: Bid): void {
  quota.letter = ++letters;
  quota.bids = quota.bids.filter((each) => each === bid);
}

/** Every member gets the credit, at the latest when everything has been paid. */
function awardWhenPaid(clock: Clock, quota: Quota): void {
  if (quota.letter || owedOf(quota) > 0) return;
  award(quota);
  quota.paidOff = clock.now();
}

/** The first instalment is paid immediately. */
export function joinConsortium(clock: Clock, { kind, account, instalment, months, ...quota }: QuotaTerms): Quota {
  const { owner } = account;
  const payments = beginDues(clock, {
    owner,
    reference: `${quota.group}/${quota.number}`,
    description: `Consórcio ${kind}`,
    counterpart: 'Kovara Consórcios',
    payer: { account },
    amounts: Array(months).fill(instalment),
    stopsWhenMissed: true,
    onDue: () => awardWhenPaid(clock, joined),
  });
  const joined: Quota = { ...quota, payments, bids: [] };
  owner.quotas.push(joined);
  return joined;
}

const unpaid = ({ payments }: Quota) => payments.list.filter(({ paidOn }) => !paidOn);

export const isSuspended = ({ payments }: Quota) => isStopped(payments);
export const paidOf = ({ payments }: Quota) => sumOf(paidDues(payments));
export const owedOf = (quota: Quota) => sumOf(unpaid(quota));
export const monthsLeft = (quota: Quota) => unpaid(quota).length;
export const instalmentOf = (quota: Quota) => (unpaid(quota)[0] ?? quota.payments.list[0]).amount;

/** What an instalment costs before its month. Nothing is left to be insured then. */
export const aheadOf = ({ insurance }: Quota, amount: number) => Math.max(0, amount - (insurance?.premium ?? 0));

/** The price for paying everything now. */
export const settlementOf = (quota: Quota) => addUp(unpaid(quota).map(({ amount }) => aheadOf(quota, amount)));

/** How much less is due after paying so much ahead, from the last month on: also the insurance of the months that are paid. */
function coveredBy(quota: Quota, paid: number): number {
  let [left, covered] = [paid, paid];
  for (const { amount } of unpaid(quota).reverse()) {
    const price = aheadOf(quota, amount);
    if (left < price) break;
    left -= price;
    covered += amount - price;
  }
  return covered;
}

/** Refuses while an instalment is missing, which has to be paid first. */
export function payQuota(clock: Clock, quota: Quota, amount: number): void {
  if (isSuspended(quota)) throw refuse(422, 'Esta cota está suspensa', { providencia: 'Pague antes a parcela em atraso.' });
  payAhead(clock, quota.payments, amount, coveredBy(quota, amount));
  awardWhenPaid(clock, quota);
}

/** What is still due after a winning bid. Lower instalments are insured until the end, unless the bid pays for everything. */
function leftAfter(quota: Quota, { amount, lowers }: Pick<Bid, 'amount' | 'lowers'>): number {
  const keepsMonths = lowers === 'V' && amount < settlementOf(quota);
  return owedOf(quota) - (keepsMonths ? amount : coveredBy(quota, amount));
}

/** A winning bid leaves either lower instalments for the same time, or the same instalments for a shorter time. */
export const afterBid = (quota: Quota, amount: number) => ({
  instalment: Math.ceil(leftAfter(quota, { amount, lowers: 'V' }) / monthsLeft(quota)),
  months: Math.ceil(leftAfter(quota, { amount, lowers: 'P' }) / instalmentOf(quota)),
});

const costOf = (quota: Quota, { amount }: Bid) => Math.min(amount, settlementOf(quota));

/** Keeps the numbers of bids apart from those of scheduled payments. */
const FIRST_BID = 60_000_000;

/** The bids that will be debited from this account if they win. */
export const bidDebits = (account: Account) =>
  ofAllHolders(account.owner, ({ quotas }) => quotas).flatMap((quota) => {
    const { bids, group, number, payments } = quota;
    const { payer, description, counterpart, reference } = payments;
    if (payer.account !== account) return [];
    const words = { from: account, announcedAs: 'Lance, se vencer', description, counterpart, reference };
    return bids
      .filter(({ state }) => state === 'OFERTADO')
      .map((bid) => {
        const id = FIRST_BID * bid.assembly + group * 1000 + number;
        return { id, date: bid.date, amount: costOf(quota, bid), ...words };
      });
  });

/** Throws if the account has too little money. If the customer has paid instalments since the bid, it may be more than is still owed. */
export function payBid(clock: Clock, quota: Quota, bid: Bid): void {
  const amount = costOf(quota, bid);
  const { instalment } = afterBid(quota, amount);
  payAhead(clock, quota.payments, amount, owedOf(quota) - leftAfter(quota, { ...bid, amount }));
  if (bid.lowers !== 'V' || instalment === 0) return;
  const left = owedOf(quota);
  const months = Math.ceil(left / instalment);
  const last = left - instalment * (months - 1);
  if (openDues(quota.payments).length > 0) changeAmounts(clock, quota.payments, [...Array(months - 1).fill(instalment), last]);
}
