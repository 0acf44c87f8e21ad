import { expect, test } from 'vitest';
import { startSandbox } from '@/sandbox';
import { issuePolicy, policiesOf } from './sandbox';

test('premiums are paid monthly by the current payer, and if the first one is refused there is no policy', () => {
  const { bank } = startSandbox();
  const { marina } = bank.customers;
  const [[account], [card]] = [marina.accounts, marina.cards];
  const terms = { group: 'vida', plan: 'Essencial', coverages: [], assistances: [], premiums: [1000, 1001, 1002] };
  const premiums = (list: { description: string; amount: number }[]) =>
    list.filter((each) => each.description === 'Seguro de vida').map(({ amount }) => Math.abs(amount));

  card.isBlocked = true;
  expect(() => issuePolicy(bank, marina, { ...terms, payer: { card } })).toThrow('bloqueado');
  expect(policiesOf(bank, marina)).toHaveLength(1);

  const policy = issuePolicy(bank, marina, { ...terms, payer: { card, account } });
  card.isBlocked = false;
  bank.clock.advance(35);
  bank.changePayer(policy.payments, { account, day: 5 });
  expect(premiums(account.scheduled)).toEqual([1002]);
  bank.clock.advance(100);
  expect([premiums(account.entries), premiums(card.purchases)]).toEqual([[1000, 1002], [1001]]);
});

test('a cancelled policy disappears and costs nothing more', () => {
  const { bank } = startSandbox();
  const { marina } = bank.customers;
  const [account] = marina.accounts;
  const terms = { group: 'vida', plan: 'Essencial', coverages: [], assistances: [], premiums: [1000, 1001], payer: { account } };
  bank.endPolicy(issuePolicy(bank, marina, terms));
  expect(policiesOf(bank, marina)).toHaveLength(1);
  bank.clock.advance(35);
  expect(account.entries.filter(({ description }) => description === 'Seguro de vida')).toHaveLength(1);
});
