import { daysBetween } from '@/core/date/banking-days';
import { shift } from '@/core/date/shift';
import { withoutAccents } from '@/core/text/characters';
import type { WireBeneficiary } from '@/insurance/policies/records';
import { refundedAccountOf } from '../asking';
import type { Clock } from '../clock';
import type { Customer, Home, Party } from '../customers';
import type { Account } from '../ledger';
import { addUp, sumOf } from '../money';
import { move } from '../paying';
import { refuseForGood } from '../requests/refuse';
import { withState } from '../undo';
import { type Card, type Purchase, reverse } from './cards';
import { beginDues, beginWaiting, type Dues, endDues, openDues, type Payer, paidDues } from './dues';
import { lastDue, monthsLeft } from './instalments';
import type { Loan } from './loans';
import type { Slip } from './slips';

/** What an insurance policy says. Amounts are in cents. */
export interface PolicyTerms {
  owner: Customer;
  /** Who has signed the contract and is insured. Defaults to the owner's main holder. */
  holder?: Party;
  /** The tab of the insurance centre. */
  group: string;
  /** For a farm, if it insures what grows there and not machines or buildings: "Milho". */
  crop?: string;
  /** "Seguro residencial" */
  product: string;
  plan: string;
  /**
   * `paidOut` is what the insurer has already paid for claims, and `deductible` the part of each damage that customers pay themselves, unless
   * everything is lost. If `isForAll` is paid in full, for example for a stolen car, there is nothing left to insure. A coverage with
   * `starts` begins later than the policy.
   */
  coverages: { name: string; amount: number; paidOut?: number; deductible?: number; isForAll?: boolean; starts?: Date }[];
  assistances: string[];
  beneficiaries?: WireBeneficiary[];
  /** The first premium is paid at once, the others monthly. */
  premiums: number[];
  payer: Payer;
  /** What whoever signs it for a company has to read besides the price. */
  conditions?: string[];
  /** The duration. Defaults to a year, or to the rest of the loan that it protects. */
  months?: number;
  /** The last day, if it isn't `months` after the first. */
  ends?: Date;
  /** Defaults to `startsAfter`. */
  starts?: Date;
  /** The number of days between the first payment and the beginning. 0 by default. */
  startsAfter?: number;
  /** What has to happen before anything is covered: an inspection, or the first payment if it isn't made at once. */
  awaits?: 'vistoria' | 'pagamento';
  /** The first premium has already been paid in another way, for example as part of a loan. */
  isFirstPaid?: boolean;
  /** The company that receives the premiums. Defaults to Tervida. */
  insurer?: string;
  /** The customer's contact details for this policy. Defaults to those that the bank knows. */
  contact?: { email?: string; phone?: string };
  /**
   * The loan that it repays if something happens to the customer. It covers the time until the last instalment. If the customer
   * gets more time for the loan later, that isn't covered, because nobody has paid a premium for it.
   */
  protects?: Loan;
  /**
   * What it insures: a home (`placeOf`), a car's chassis, the people of a dental plan, or the customer. The same can't be insured by two
   * such policies at once. Leave it out if that makes sense.
   */
  insures?: (string | number)[];
  /** The names of those who are insured, if that isn't just the holder. */
  people?: string[];
  /** The insured home or shop. It may be another than where the customer lives. */
  place?: Home;
  renews?: Policy;
  /** For policies that already have a number, such as that of their proposal. By default, they are numbered consecutively. */
  id?: number;
}

export interface Policy extends Omit<PolicyTerms, 'payer' | 'isFirstPaid'> {
  id: number;
  holder: Party;
  insurer: string;
  signedOn: Date;
  starts: Date;
  ends: Date;
  /** Everything that is paid for it. `premiums` are their amounts. */
  payments: Dues;
  /** The slip for the first payment. */
  slip?: Slip;
  /** Set while the first payment is missing. Makes sure that nobody can make it any more. */
  refusePayment?(): void;
  /** Set if it ended because a premium wasn't paid. */
  lapsedOn?: Date;
  /** Set if it ended before the end of its term. */
  endedEarly?: boolean;
  /** Set if it has never insured anything: it wasn't paid, or the customer has got everything back. */
  isVoid?: boolean;
  /** Set if it ended because the insurer has paid for everything that it insured. */
  isUsedUp?: boolean;
  /** The premiums to come, which the insurer has then taken off its payment. */
  withheld?: number;
  /** Set if the loan that it protected was paid or replaced. */
  endsWithLoan?: boolean;
  /** What has come back to an account at another bank, because the customer has none here. */
  returnedElsewhere?: number;
  /** The policy that was bought to continue this one. It may have been cancelled, or still wait for its first payment. */
  next?: Policy;
  /** `next`, but only if it really insures the time after this one. */
  readonly renewedBy?: Policy;
  /** What the customer has told the insurer about the home since then. */
  property?: string;
}

/** Identifies the home or shop at this address, however somebody has written it. */
const placeOf = ({ numeroCep, textoLogradouro, textoComplemento = '' }: Home): string =>
  [String(numeroCep).replace(/\D/g, '').padStart(8, '0'), textoLogradouro, textoComplemento]
    .map((text) => withoutAccents(text.toLowerCase()).replace(/[^a-z0-9]/g, ''))
    .join(' ');

/** For a policy about the home or shop at this address. */
export const insuring = (home: Home): Pick<PolicyTerms, 'insures' | 'place'> => ({
  insures: [placeOf(home)],
  place: { ...home },
});

let issued = 410_000;

const startAfterPaying = (clock: Clock, { startsAfter = 0 }: Pick<PolicyTerms, 'startsAfter'>) =>
  shift(clock.now(), startsAfter, 'd');

/**
 * Whoever buys the same insurance again, for example on a second phone, pays for nothing. As long as the first payment is missing,
 * customers can still buy it in another way. Returns the policies that this one then replaces.
 */
export function checkNotInsured(
  { owner, holder, group, insures = [] }: Pick<PolicyTerms, 'owner' | 'holder' | 'group' | 'insures'>,
  starts: Date,
): Policy[] {
  const same = runningPolicies(owner, starts).filter(
    (each) =>
      each.group === group &&
      each.holder.document === (holder ?? owner.mainHolder).document &&
      each.insures?.some((one) => insures.includes(one)),
  );
  if (same.some(({ awaits }) => awaits !== 'pagamento')) {
    throw refuseForGood('Você já tem este seguro', { providencia: 'Ele está em “Meus seguros”.' });
  }
  return same;
}

/** Charges the first premium and creates the policy. If something is wrong, it fails without changing anything. */
export function insure(clock: Clock, terms: PolicyTerms): Policy {
  const { premiums: amounts, payer, conditions, isFirstPaid, ...said } = terms;
  const {
    owner,
    holder = owner.mainHolder,
    product,
    insurer = 'Tervida',
    starts = startAfterPaying(clock, said),
    id = ++issued,
  } = said;
  const unpaid = checkNotInsured(terms, starts);
  const payments = beginDues(clock, {
    owner,
    reference: String(id),
    description: product,
    counterpart: insurer,
    about: terms.group,
    conditions,
    payer,
    amounts,
    starts: said.starts,
    until: terms.protects && shift(lastDue(terms.protects), -1, 'd'),
    isFirstPaid,
    awaitsFirst: terms.awaits === 'pagamento',
    isOnePrice: true,
    onLapse() {
      // The last premium may only lapse after the end.
      if (policy.ends <= clock.now()) return;
      policy.lapsedOn = clock.now();
      endPolicy(clock, policy);
    },
  });
  for (const former of unpaid) endPolicy(clock, former);
  const { protects, months = protects ? monthsLeft(protects, starts) : 12 } = said;
  const state = { ends: said.ends ?? (protects && lastDue(protects)) };
  const policy: Policy = withState(
    {
      ...said,
      // Other policies may have been made from the same list, and each counts its own claims.
      coverages: said.coverages.map((coverage) => ({ ...coverage, paidOut: undefined })),
      id,
      holder,
      insurer,
      signedOn: new Date(Math.min(+clock.now(), +starts)),
      starts,
      months,
      get ends() {
        return state.ends ?? shift(this.starts, months, 'M');
      },
      set ends(day) {
        state.ends = day;
      },
      get renewedBy() {
        const { next, ends } = this;
        return next && next.awaits !== 'pagamento' && next.ends > ends ? next : undefined;
      },
      payments,
      get premiums() {
        return this.payments.list.map(({ amount }) => amount);
      },
    },
    state,
  );
  owner.policies.push(policy);
  if (policy.renews) policy.renews.next = policy;
  return policy;
}

/** What the policy was waiting for has happened. */
export function beginCover(clock: Clock, policy: Policy): void {
  const starts = new Date(Math.max(+policy.starts, +startAfterPaying(clock, policy)));
  Object.assign(policy, { awaits: undefined, refusePayment: undefined, starts });
  beginWaiting(clock, policy.payments);
}

/** Ends a policy immediately. No more premiums are charged. */
export function endPolicy(clock: Clock, policy: Policy): void {
  endDues(policy.payments);
  policy.refusePayment?.();
  policy.endedEarly = policy.ends > clock.now();
  policy.ends = clock.now();
  policy.isVoid = paidDues(policy.payments).length === 0;
}

/** By law, whoever hasn't bought something in a shop can change their mind within so many days, and gets everything back. */
const DAYS_TO_WITHDRAW = 7;

/**
 * What was paid for the time after today. In the first days, and if the policy hasn't started yet, that is everything. The insurer has
 * earned the premium for what it has paid out.
 */
function unusedOf({ payments, premiums, coverages, signedOn, starts, ends }: Policy, now: Date): number {
  const paidOut = addUp(coverages.map((coverage) => coverage.paidOut ?? 0));
  const isWithdrawn = paidOut === 0 && daysBetween(signedOn, now) <= DAYS_TO_WITHDRAW;
  const used = isWithdrawn ? 0 : Math.max(0, daysBetween(starts, now)) / Math.max(1, daysBetween(starts, ends));
  const unused = sumOf(paidDues(payments)) - addUp(premiums) * used;
  const insured = sumOf(coverages);
  const left = insured > 0 ? 1 - paidOut / insured : 1;
  return Math.max(0, Math.round(unused * left));
}

/** The rest of a premium that comes back when the policy is cancelled. */
export interface PremiumRefund {
  amount: number;
  card?: Card;
  /** The part that the card gets, and the purchase that it belongs to. */
  toCard: number;
  purchase?: Purchase;
  /** Gets what the card doesn't. There is none if the customer has no account here. */
  account?: Account;
}

/**
 * A card gets back no more than it has paid. The rest goes to the account that the customer has chosen (`to`) or their own. It belongs to
 * whoever has signed the contract, even if somebody else has paid by Pix or slip.
 */
export function refundOf(policy: Policy, now: Date, to?: Account): PremiumRefund {
  const { owner, payments, protects } = policy;
  const amount = unusedOf(policy, now);
  const { orderedIn } = payments;
  const { card, account = refundedAccountOf(owner, { account: protects?.account, orderedIn }) } = payments.payer;
  const purchase = payments.list.findLast((due) => due.purchase)?.purchase;
  if (!card || !purchase || to) return { amount, toCard: 0, account: to ?? account };
  // What isn't due yet is taken off the card anyway.
  const unpaid = sumOf(openDues(payments).filter((due) => due.purchase));
  const paid = sumOf(card.purchases.filter(({ reference }) => reference === purchase.reference)) - unpaid;
  return { amount, card, purchase, account, toCard: account ? Math.min(amount, Math.max(0, paid)) : amount };
}

/** Ends a policy before its time, and returns the rest of the premium, also to another bank. Returns what the customer gets back. */
export function cancelPolicy(clock: Clock, policy: Policy, to?: Account): number {
  const { product, insurer: counterpart, payments } = policy;
  const date = clock.now();
  const { amount, card, toCard, purchase, account } = refundOf(policy, date, to);
  endPolicy(clock, policy);
  policy.isVoid ||= amount === sumOf(paidDues(payments));
  if (!account && payments.payer.elsewhere) policy.returnedElsewhere = amount;
  if (amount === 0 || policy.returnedElsewhere) return amount;
  if (card && purchase && toCard > 0) reverse(clock, { card, purchase, amount: toCard, isOfDue: true });
  const words = { description: `Devolução ${product}`, counterpart, meaning: 'refund' as const, refundOf: product };
  if (account && amount > toCard) move(clock, { to: account, amount: amount - toCard, date, ...words });
  return amount;
}

/** The policies that haven't ended yet. A renewal is among them before it starts. */
export const runningPolicies = ({ policies }: Customer, now: Date) => policies.filter(({ ends }) => ends > now);
