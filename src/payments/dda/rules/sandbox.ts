import { DateUtil, daysLate } from '@/core/date';
import {
  type Account,
  ANY,
  actLater,
  answer,
  type Bank,
  type Customer,
  cents,
  findSavings,
  ONE_SIGNATURE,
  refusalOf,
  refuse,
  type Slip,
  type SlipPaying,
  type SlipPayment,
  usableOf,
  waitingFor,
} from '@/sandbox';
import { limitOf as personLimitOf } from '../../bills/person/sandbox';
import { DdaConstants } from '../shared/constants';
import { bestDay, type DdaSlip, isToPay, membershipOf, slipOf, slipsOf, startOfDay, type Visit } from '../shared/sandbox';
import { listRules, removeRule, type SchedulingRule, saveRule, TypeRadio, valid } from './operations';

/** A rule doesn't name the current account that pays. It's the one that the customer was using. */
interface KeptRule {
  terms: SchedulingRule;
  account: Account;
}

/** Several companies may have the same name. Only samples have no number. */
const beneficiaryOf = ({ issuer: { document, name } }: Slip) => document ?? name;

/** Rules by the beneficiary. */
export const rulesOf = ({ records }: Customer) => records('dda rules', () => new Map<string, KeptRule>());
/** The payments that the rules have scheduled, and not the customer. */
const plannedByRules = ({ records }: Customer) => records('payments by dda rules', () => new Set<SlipPayment>());
let numbered = 0;

/** The maximum for automatic payments. For companies, it is the amount that a single user may sign. */
const limitOf = (customer: Customer) => (customer.mode === 'PJ' ? ONE_SIGNATURE : personLimitOf(customer));
const monthOf = ({ due }: DdaSlip) => DateUtil.format(due, 'YYYY-MM');

/**
 * Schedules all current slips, and checks for new ones every morning while the rule exists. Overdue slips aren't paid automatically,
 * and neither are those whose payment the customer has cancelled.
 */
function follow(visit: Visit, kept: KeptRule) {
  const { bank, customer } = visit;
  const { terms: rule, account } = kept;
  const [beneficiary] = [...rulesOf(customer)].find(([, each]) => each === kept) ?? [];
  if (!beneficiary) return;
  const today = startOfDay(bank.clock.now());
  const most = rule.valueMaxIndicator ? cents(rule.maxValue) : limitOf(customer);
  const slips = slipsOf(visit).filter((slip) => beneficiaryOf(slip) === beneficiary);
  for (const slip of slips) {
    const due = daysLate(slip.due, today) === 0 ? today : slip.due;
    const date = rule.typeScheduling === DdaConstants.BEST_DATE_PAYMENT_CODE ? bestDay(bank, slip) : due;
    const { total } = bank.slips.priceOn(slip, date);
    const isInTime =
      due >= today && due >= DateUtil.newDate(rule.selectedDate) && !(rule.endDate && due > DateUtil.newDate(rule.endDate));
    const isDecided = (other: Slip) =>
      other.state !== 'open' || other.calledOffBy === customer || waitingFor(customer, other.barCode) !== undefined;
    const isFirst = !slips.some((other) => isDecided(other) && monthOf(other) === monthOf(slip));
    const isPayable = date > today ? date < DateUtil.addDays(today, 365) : total <= usableOf(account);
    if (!isToPay(visit, slip) || slip.calledOffBy === customer) continue;
    if (!isInTime || !isPayable || total > most || total <= 0) continue;
    if (isFirst || rule.allowMoreCharge === TypeRadio.MORE_THAN_ONE) {
      payIfPossible(bank, { slip, from: { account }, date });
      for (const payment of slip.payments) if (payment.plan) plannedByRules(customer).add(payment);
    }
  }
  bank.clock.at(DateUtil.addDays(today, 1), () => follow(visit, kept));
}

/**
 * If the day's limit is used up, for example, the slip stays open, and the customer is reminded of it. If another user of the company
 * has to sign the payment, only this one waits.
 */
function payIfPossible(bank: Bank, paying: SlipPaying) {
  refusalOf(() => actLater(bank, () => void bank.slips.pay(paying)));
}

/** What a rule has scheduled follows its changes: customers read there how these slips are paid. */
function planAgain(customer: Customer, slips: Slip[]) {
  const planned = plannedByRules(customer);
  for (const slip of slips) {
    const former = slip.payments.find((payment) => payment.plan && planned.has(payment));
    former?.plan?.cancel();
    if (former) slip.calledOffBy = undefined;
  }
}

const signed = { 'X-QOR-AUTH-CREDENTIAL': ANY } as const;

export const answers = [
  answer(listRules, ({ customer, account: { number } }) => ({
    regras: [...rulesOf(customer).values()].flatMap(({ terms, account }) => (account.number === number ? [terms] : [])),
  })),
  answer(valid, ({ body, customer }) => {
    if (!/^[\d.]+,\d\d$/.test(body.scheduliLimitValue)) throw refuse(400, 'Requisição inválida: scheduliLimitValue');
    return { withinLimit: cents(body.scheduliLimitValue) <= limitOf(customer) };
  }),
  answer(
    saveRule,
    ({ bank, customer, account, body }) => {
      if (!membershipOf(bank, customer).contract) throw refuse(422, 'Você ainda não aderiu ao DDA');
      if (cents(body.maxValue) > limitOf(customer)) throw refuse(422, 'Valor acima do seu limite para pagamentos');
      const paying = body.typeAccount ? findSavings(customer, body.typeAccount) : account;
      if (!paying) throw refuse(422, 'Poupança não localizada');
      const rule = { ...body, id: body.id ?? ++numbered };
      const named = slipOf({ bank, customer }, rule.beneficiary.chaveOBR);
      const beneficiary = beneficiaryOf(named);
      const other = rulesOf(customer).get(beneficiary)?.account;
      // A slip is only paid once, and customers only see the rules of the account in use.
      if (other && other.number !== account.number)
        throw refuse(422, `Os boletos de ${named.issuer.name} já são agendados na conta ${other.number}`, {
          providencia: 'Para agendar aqui, exclua antes o agendamento de lá.',
        });
      const slips = slipsOf({ bank, customer }).filter((slip) => beneficiaryOf(slip) === beneficiary);
      if (!body.id) for (const slip of slips) slip.calledOffBy = undefined;
      planAgain(customer, slips);
      const kept = { terms: rule, account: paying };
      rulesOf(customer).set(beneficiary, kept);
      follow({ bank, customer }, kept);
      return rule;
    },
    { headers: signed, fields: { 'beneficiary.chaveOBR': ANY, allowMoreCharge: ANY, valueMaxIndicator: ANY, selectedDate: ANY } },
  ),
  answer(
    removeRule,
    ({ customer, body }) => {
      const [beneficiary] = [...rulesOf(customer)].find(([, { terms }]) => terms.id === body.id) ?? [];
      if (!beneficiary) throw refuse(404, 'Agendamento não localizado');
      rulesOf(customer).delete(beneficiary);
      return {};
    },
    { headers: signed },
  ),
];
