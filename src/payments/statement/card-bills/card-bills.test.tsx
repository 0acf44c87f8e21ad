import { cleanup, render, screen } from '@testing-library/react';
import { beforeEach, expect, test } from 'vitest';
import { requestCardsBills } from '@/cards';
import { forgetAnswers, isAsking } from '@/core/query/testing';
import { KovUser } from '@/core/user';
import { answering, layOutAtOnce, rewritten, standBefore } from '@/journeys/testing';
import { invoicesOf, startSandbox, writeMoney } from '@/sandbox';
import { CardExtract } from './CardExtract';

layOutAtOnce();
// Answers kept from an earlier test would count as loaded, so no request would be sent.
beforeEach(() => {
  cleanup();
  KovUser.clear();
  forgetAnswers();
});

const tab = (isShown: boolean) => <CardExtract navigation={{} as never} isShown={isShown} />;

test('the bills are loaded on the first visit, and later only after a failure', async () => {
  const { bank, logIn } = startSandbox();
  const [card] = (await logIn('marina')).cards;
  bank.charge({ card, amount: 1234, description: 'Banca' });
  const gateway = standBefore(bank);
  gateway.at(requestCardsBills, answering(503));
  const { rerender } = render(tab(false));
  // Hiding and showing again makes one visit, as if the customer had changed tabs.
  const visit = () => [false, true].map((isShown) => rerender(tab(isShown)));
  expect(isAsking()).toBe(false);

  visit();
  await screen.findByText('Não foi possível carregar');
  expect(screen.queryByText(/Não há Faturas/)).toBeNull();

  // The bank may write debts with a minus sign.
  gateway.at(
    requestCardsBills,
    rewritten((name, value) => (name === 'valorSaldoFaturaContaCartao' ? -Number(value) : value)),
  );
  visit();
  const open = invoicesOf(card, new Date()).find(({ state }) => state === 'ABERTA');
  await screen.findByText(writeMoney(open?.total ?? 0));
  visit();
  // Two requests: the refused one and the successful one. The third visit sent none.
  expect([isAsking(), gateway.sent(requestCardsBills)]).toEqual([false, 2]);
});

test('a debit card has no bills', async () => {
  await startSandbox().logIn('lia');
  render(tab(true));
  await screen.findByText('Não há Faturas para serem exibidas.');
});
