import { render, screen } from '@testing-library/react';
import { expect, it } from 'vitest';
import { Money } from '@/core/text';
import { formatCents, startSandbox, usableOf } from '@/sandbox';
import type { Movement } from '../movement/movement';
import { CURRENT_ACCOUNT } from '../source/source';
import { ShortageNote } from './ShortageNote';

it.each<[string, Movement['does'], number, RegExp]>([
  ['a payment can use the overdraft', 'pay', 100, /O limite da conta cobre R\$\s1,00, com juros\.$/],
  ['an investment can use all others', 'invest', 0, /O banco resgata .* já sem o Imposto de Renda\.$/],
  ['but not the overdraft', 'invest', 100, /^Falta saldo na conta\. Este valor passa do que você pode usar agora\.$/],
])('tells what the bank does if the account has too little: %s', async (_, does, above, text) => {
  const { bank, logIn } = startSandbox();
  await logIn('marina');
  const [account] = bank.customers.marina.accounts;
  const amount = Money.cents(formatCents(usableOf(account, true) + above));
  render(<ShortageNote does={does} amount={amount} source={CURRENT_ACCOUNT} />);
  expect((await screen.findByText(/^Falta saldo/)).textContent).toMatch(text);
});

it("companies read it too, although the bank doesn't tell them how much they can overdraw", async () => {
  const { bank, logIn } = startSandbox();
  await logIn('aurora');
  const { balance } = bank.customers.aurora.accounts[0];
  const note = (does: Movement['does'], above: number) => (
    <ShortageNote does={does} amount={Money.cents(formatCents(balance + above))} source={CURRENT_ACCOUNT} />
  );
  const { rerender } = render(note('pay', 1));
  await screen.findByText('Falta saldo na conta. O restante pode sair do limite da conta, com juros.');
  rerender(note('invest', 1));
  screen.getByText('Falta saldo na conta. O banco pode recusar.');
  rerender(note('pay', 0));
  expect(screen.queryByText(/^Falta saldo/)).toBeNull();
});
