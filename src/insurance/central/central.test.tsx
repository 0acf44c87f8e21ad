import { expect, test } from 'vitest';
import { press, seeScreen } from '@/journeys/flow/testing';
import { sandbox } from '@/journeys/testing';
import { enterInsurance, prepareInsurance, signInsurance } from '../testing';

prepareInsurance();

test('after a change the next premium is paid in the new way, and no longer in the old one', async () => {
  const bento = await enterInsurance('bento', 'InsuranceCentral', { activeTab: 'vida' });
  const [[account], [card]] = [bento.accounts, bento.cards];
  const premiums = (list: { description: string }[]) => list.filter(({ description }) => description === 'Seguro de vida').length;
  const charged = premiums(card.purchases);
  expect(premiums(account.scheduled)).toBe(0);
  await press(/^Seguro de vida/);
  await press('Alterar forma de pagamento');
  await press('Conta corrente');
  await press('20');
  await press('Alterar');
  await signInsurance();
  await seeScreen('InsurancePolicyScreen');
  expect(account.scheduled.find(({ description }) => description === 'Seguro de vida')?.date.getDate()).toBe(20);
  sandbox.bank.clock.advance(45);
  expect([premiums(account.entries), premiums(card.purchases)]).toEqual([1, charged]);
});
