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
