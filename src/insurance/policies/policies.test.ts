/*
 * Runs the sandbox's insurance against a simulated bank whose clock moves only when a test
 * advances it. Each test starts its own sandbox, issues a policy with `issuePolicy`, lets days
 * pass and then looks at accounts, cards, running policies or notices. Most dates are day counts
 * from the start, chosen to fall just before or after a limit set in `./sandbox`. One test logs in
 * and goes through the app's own operations for claims and cancellation instead of calling the
 * bank directly.
 */
import { expect, test } from 'vitest';
import { KovAccountType } from '@/core/accounts';
import { shift } from '@/core/date/shift';
import { type Bank, offeredCards, openAccount, type Policy, startSandbox } from '@/sandbox';
import { listClaimEvents } from '../claims/operations';
import { cancelInsurance } from '../endorsements/cancellation/operations';
import { PaymentMethodCode } from '../kit/payment-methods';
import { canPayBy, expireUnpaid, groupsFor, issuePolicy, notices, policiesOf, startCover, stateOf, typedCard } from './sandbox';

/**
 * Titles of the notices that exist for this policy at the moment of the call. They are worked out
 * from its present state, so a notice vanishes once its reason is gone. The dash after the id
 * keeps policy 1 from matching the codes of policy 12.
 */
const toldAbout = (bank: Bank, { id }: Policy) =>
  notices?.(bank).flatMap(({ code, titulo }) => (code.startsWith(`A${id}-`) ? titulo : []));

// The three amounts differ so that each one shows who paid it: 1000 and 1002 come from the
// account, 1001 from the card.
test('premiums are paid monthly by the current payer, and if the first one is refused there is no policy', () => {
  const { bank } = startSandbox();
  const { marina } = bank.customers;
  const [[account], [card]] = [marina.accounts, marina.cards];
  const terms = { group: 'vida', plan: 'Essencial', coverages: [], assistances: [], premiums: [1000, 1001, 1002] };
  const premiums = (list: { description: string; amount: number }[]) =>
    list.filter((each) => each.description === 'Seguro de vida').map(({ amount }) => Math.abs(amount));

  // The refusal must leave no trace: the one policy counted afterwards is the one she has from the
  // start.
  card.isBlocked = true;
  expect(() => issuePolicy(bank, marina, { ...terms, payer: { card } })).toThrow('bloqueado');
  expect(policiesOf(bank, marina)).toHaveLength(1);

  // The card is still blocked here, and the entries below show that the account pays the first
  // 1000. Unblocked, the card takes the second premium within the next 35 days.
  const policy = issuePolicy(bank, marina, { ...terms, payer: { card, account } });
  card.isBlocked = false;
  bank.clock.advance(35);
  bank.changePayer(policy.payments, { account, day: 5 });
  // Only the third premium is still open, so it's the only one that moves to the account.
  expect(premiums(account.scheduled)).toEqual([1002]);
  bank.clock.advance(100);
  expect(premiums(account.entries)).toEqual([1000, 1002]);
  const charged = card.purchases.filter(({ description }) => description.includes('Seguro de vida'));
  expect(charged.reduce((sum, { amount }) => sum + amount, 0)).toBe(1001);
});

// `canPayBy` is false only for a form of payment whose list is empty, so the answer changes from
// true to false together with the length of `offeredCards`.
test("a card with which nothing can be bought isn't offered for the premiums", () => {
  const { bank } = startSandbox();
  const asker = { bank, customer: bank.customers.bento };
  expect([offeredCards(asker).length, canPayBy(asker, PaymentMethodCode.CREDITO)]).toEqual([1, true]);
  bank.clock.advance(60); // his invoices aren't paid
  expect([offeredCards(asker).length, canPayBy(asker, PaymentMethodCode.CREDITO)]).toEqual([0, false]);
});

test("insurance that is debited from a current account isn't offered to customers who only have savings", () => {
  const { rafael } = startSandbox().bank.customers;
  openAccount({ owner: rafael, branch: '1234-5', number: '70001-1', type: KovAccountType.POUPANCA });
  // As a company he would see only groups for companies, none of which needs an account, and the
  // expectation would hold without testing anything.
  rafael.mode = 'PF';
  expect(groupsFor(rafael).filter(({ needsAccount }) => needsAccount)).toEqual([]);
});

test('a cancelled policy disappears and costs nothing more', () => {
  const { bank } = startSandbox();
  const { marina } = bank.customers;
  const [account] = marina.accounts;
  const terms = { group: 'vida', plan: 'Essencial', coverages: [], assistances: [], premiums: [1000, 1001], payer: { account } };
  bank.endPolicy(issuePolicy(bank, marina, terms));
  // What remains is the policy she already had before this test.
  expect(policiesOf(bank, marina)).toHaveLength(1);
  // Long enough for the second premium of 1001 to fall due, so the single entry is the first
  // premium.
  bank.clock.advance(35);
  expect(account.entries.filter(({ description }) => description === 'Seguro de vida')).toHaveLength(1);
});

// Day 7 is the last with a full refund. On day 8 the result agrees with the unused part of a year
// paid at once: 1000 × 357 / 365 = 978.08, so 978.
test.each([
  [7, 1000],
  [8, 978],
])('whoever cancels after %i days gets %i cents back: everything, as long as they may change their mind', (days, back) => {
  const { bank } = startSandbox();
  const { marina } = bank.customers;
  const payer = { account: marina.accounts[0] };
  const policy = issuePolicy(bank, marina, {
    group: 'vida',
    plan: 'Leve',
    coverages: [],
    assistances: [],
    premiums: [1000],
    payer,
  });
  bank.clock.advance(days);
  expect(bank.cancelPolicy(policy)).toBe(back);
});

test('customers are reminded before an insurance ends, and can buy the next one without a gap', () => {
  const { bank } = startSandbox();
  const { marina } = bank.customers;
  // `endingPolicyOf` recognises the same insurance by a shared entry in `insures`. Without that
  // entry the next policy wouldn't be joined to the end of this one.
  const terms = { group: 'itensPessoais', insures: ['1'], plan: 'Leve', coverages: [], assistances: [], premiums: [1000] };
  const buy = (more = {}) => issuePolicy(bank, marina, { ...terms, payer: { account: marina.accounts[0] }, ...more });
  const policy = buy();
  // About 35 days are left: too many for buying again, which opens at 30, and for the reminder,
  // which comes at 20. Twenty days later both limits have been passed.
  bank.clock.advance(330);
  expect(buy).toThrow('Você já tem este seguro');
  expect(toldAbout(bank, policy)).toEqual([]);
  bank.clock.advance(20);
  expect(toldAbout(bank, policy)).toEqual(['Seu seguro está acabando']);
  // A successor that still awaits its payment doesn't count as a renewal, so the old policy stays
  // open for the purchase that follows.
  buy({ payer: { elsewhere: 'Boleto' }, awaits: 'pagamento' });
  expect(policy.renewedBy).toBeUndefined();
  const next = buy();
  expect([next.starts, policy.renewedBy]).toEqual([policy.ends, next]);
  // The old policy now has its successor and the new one ends far too late, so `endingPolicyOf`
  // finds nothing to follow.
  expect(buy).toThrow('Você já tem este seguro');
});

test('a policy whose first payment never arrives ends without a debit, and can no longer be paid', () => {
  const { bank } = startSandbox();
  const { marina } = bank.customers;
  const [account] = marina.accounts;
  const terms = { group: 'vida', plan: 'Essencial', coverages: [], assistances: [], premiums: [1000, 1001] };
  // Ties a policy to its slip in both directions: paying the slip starts the cover, and the end of
  // the policy cancels the slip.
  const unpaid = () => {
    const policy = issuePolicy(bank, marina, { ...terms, payer: { elsewhere: 'Boleto' }, awaits: 'pagamento' });
    const slip = bank.slips.issue({ issuer: { name: 'Tervida' }, amount: 1000, onPaid: () => startCover(bank, policy, 'Paga') });
    expireUnpaid(bank, policy, slip.cancel);
    return { policy, slip };
  };
  // Same terms and same day, so that payment is the only difference between the two.
  const [kept, left] = [unpaid(), unpaid()];
  bank.clock.advance(20);
  bank.slips.pay({ slip: kept.slip, from: { account } });
  // A whole year is paid for, so it's counted from this day.
  expect(kept.policy.ends.toDateString()).toBe(shift(bank.clock.now(), 12, 'M').toDateString());
  // Day 31 in total, one past the 30 that the insurer waits.
  bank.clock.advance(11);
  expect(policiesOf(bank, marina)).toContain(kept.policy);
  expect(policiesOf(bank, marina)).not.toContain(left.policy);
  expect(() => bank.slips.pay({ slip: left.slip, from: { account } })).toThrow('cancelado');
});

test('whoever buys it in another way instead of making the first payment can no longer make that one', () => {
  const { bank } = startSandbox();
  const { marina } = bank.customers;
  const [account] = marina.accounts;
  const terms = { group: 'vida', plan: 'Essencial', coverages: [], assistances: [], premiums: [1000], insures: ['casa'] };
  const unpaid = issuePolicy(bank, marina, { ...terms, payer: { elsewhere: 'Boleto' }, awaits: 'pagamento' });
  const slip = bank.slips.issue({ issuer: { name: 'Tervida' }, amount: 1000, onPaid: () => startCover(bank, unpaid, 'Paga') });
  // Hands over the slip's cancellation, which the purchase below has to trigger at once; the clock
  // never reaches the 30 days here.
  expireUnpaid(bank, unpaid, slip.cancel);
  const paid = issuePolicy(bank, marina, { ...terms, payer: { account } });
  expect(policiesOf(bank, marina).filter(({ group }) => group === 'vida')).toEqual([paid]);
  expect(() => bank.slips.pay({ slip, from: { account } })).toThrow('cancelado');
});

test('after a first payment that came late, changed premiums are still due on the same days', () => {
  const { bank } = startSandbox();
  const terms = { group: 'vida', plan: 'Essencial', coverages: [], assistances: [], premiums: [1000, 1001, 1001] };
  const payer = { account: bank.customers.marina.accounts[0] };
  const policy = issuePolicy(bank, bank.customers.marina, { ...terms, payer, awaits: 'pagamento' });
  bank.clock.advance(5);
  startCover(bank, policy, 'Paga');
  const days = () => policy.payments.list.map(({ date }) => date.toDateString());
  const before = days();
  // Two amounts for three premiums: the first is already paid, so only the open ones change.
  bank.changeAmounts(policy.payments, [2000, 2]);
  expect(days()).toEqual(before);
});

test('before a policy starts, it covers nothing, and cancelling it returns exactly what was paid', async () => {
  const { bank, logIn } = startSandbox();
  const { accounts } = await logIn('marina');
  const [account] = accounts;
  const before = account.balance;
  const terms = { group: 'residencial', plan: 'Essencial', coverages: [{ name: 'Roubo', amount: 1000 }], assistances: [] };
  // No time passes in this test, so the claim is made 40 days before the start and the second
  // premium never falls due.
  const starts = shift(bank.clock.now(), 40, 'd');
  const { id } = issuePolicy(bank, bank.customers.marina, { ...terms, premiums: [5508, 5507], starts, payer: { account } });
  await expect(listClaimEvents({ propostaId: id })).rejects.toThrow(/só vale a partir de/);
  await cancelInsurance({ proposalId: id, product: 'residencial', version: 'v1', motivo: 1 }, '11223344');
  // The first premium of 5508 was taken and has come back in full.
  expect(account.balance).toBe(before);
});

test('the insurance of a loan ends when the loan is repaid early', () => {
  const { bank } = startSandbox();
  const { marina } = bank.customers;
  const [account] = marina.accounts;
  const [loan] = marina.loans;
  // Gives the account enough money to repay the whole loan at once.
  bank.move({ to: account, amount: 10_000_000, description: 'Depósito' });
  const terms = { group: 'credito', plan: 'Teste', coverages: [], assistances: [], premiums: Array(30).fill(100), months: 30 };
  const policy = issuePolicy(bank, marina, { ...terms, payer: { account }, protects: loan });
  // Every instalment still open is repaid, which finishes the loan that `protects` points to.
  const numbers = loan.instalments.filter(({ paidOn }) => !paidOn).map(({ number }) => number);
  bank.repay({ loan, from: account, numbers });
  expect(policiesOf(bank, marina)).not.toContain(policy);
  expect(account.scheduled.filter(({ description }) => description === policy.product)).toEqual([]);
});

test('a premium that the account could not pay is collected once there is money, and after a month without it the cover ends', () => {
  const { bank } = startSandbox();
  const { teresa } = bank.customers;
  const account = openAccount({ owner: teresa, branch: '1234-5', number: '90001-1' });
  const terms = { group: 'vida', plan: 'Essencial', coverages: [], assistances: [], premiums: Array(12).fill(1000) };
  // Exactly the first premium, so the balance is 0 when the second falls due.
  bank.move({ to: account, amount: 1000, description: 'Depósito' });
  const policy = issuePolicy(bank, teresa, { ...terms, payer: { account } });
  const state = () => stateOf(policy, bank.clock.now()).word;

  bank.clock.advance(35);
  expect([state(), account.balance]).toEqual(['Parcela em atraso', 0]);
  bank.move({ to: account, amount: 1500, description: 'Depósito' });
  // One day after the deposit the missed 1000 is collected: 1500 - 1000 leaves 500, too little for
  // the third premium.
  bank.clock.advance(1);
  expect([state(), account.balance]).toEqual(['Vigente', 500]);

  // The missed premium was paid before the 15 days after which a warning appears.
  expect(toldAbout(bank, policy)).toEqual([]);

  // Day 86. The third premium fell due around day 60, so it's more than 15 days late but not yet
  // 30. Another 15 days take it past the limit.
  bank.clock.advance(50);
  expect(policiesOf(bank, teresa)).toContain(policy);
  expect(toldAbout(bank, policy)).toEqual(['Seu seguro pode acabar']);
  bank.clock.advance(15);
  expect(policiesOf(bank, teresa)).not.toContain(policy);
  expect(toldAbout(bank, policy)).toEqual(['Seu seguro acabou']);
  bank.move({ to: account, amount: 5000, description: 'Depósito' });
  bank.clock.advance(40);
  // 500 + 5000: after the lapse nothing more is debited.
  expect(account.balance).toBe(5500);
});

test('a last premium that is never paid does not make the insurance longer', () => {
  const { bank } = startSandbox();
  const { teresa } = bank.customers;
  const account = openAccount({ owner: teresa, branch: '1234-5', number: '90001-1' });
  bank.move({ to: account, amount: 1000, description: 'Depósito' });
  // The second premium falls due around day 30, so its 30 days of grace would run to about day 60,
  // beyond this end. Lapsing then would move the end from day 40 to a later one.
  const ends = shift(bank.clock.now(), 40, 'd');
  const terms = { group: 'vida', plan: 'Essencial', coverages: [], assistances: [], premiums: [1000, 1000] };
  const policy = issuePolicy(bank, teresa, { ...terms, payer: { account }, ends });
  bank.clock.advance(70);
  expect([policy.ends, policy.lapsedOn]).toEqual([ends, undefined]);
});

test('a typed card of this bank pays itself instead of counting as another bank, and a virtual one is refused', () => {
  const { marina } = startSandbox().bank.customers;
  // The virtual card used below belongs to her second card.
  const [card, { extras }] = marina.cards;
  expect(typedCard(marina, '4111111111111111')).toEqual({ elsewhere: 'Cartão de outro banco, final 1111' });
  expect(typedCard(marina, card.number)).toEqual({ card });
  expect(() => typedCard(marina, extras[0].number)).toThrow('Este cartão não pode pagar');
  // A number that `findOwnPlastic` itself refuses, so it doesn't pass as a card of another bank.
  expect(() => typedCard(marina, '8000999999999999')).toThrow('não está no seu nome');
});
