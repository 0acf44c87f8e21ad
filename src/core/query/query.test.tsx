import { onlineManager, useQuery } from '@tanstack/react-query';
import { cleanup, render, screen, waitFor } from '@testing-library/react';
import { afterEach, expect, test, vi } from 'vitest';
import { KovRequest } from '@/core/request';
import { installShell } from '@/core/shell';
import { KovUser } from '@/core/user';
import { queryClient } from '.';

const customer = (mci: string) => ({ idClient: mci, mci, accounts: [] });

function Balance({ load }: { load: () => Promise<unknown> }) {
  const { data, error } = useQuery({ queryKey: ['balance'], queryFn: load }, queryClient);
  return <p>{error ? error.message : data ? String(data) : 'loading'}</p>;
}

afterEach(() => {
  cleanup();
  onlineManager.setOnline(true);
  KovUser.clear();
});

test("a failed call isn't repeated and is shown as an error, even without a connection", async () => {
  onlineManager.setOnline(false);
  const load = vi.fn().mockRejectedValue(new Error('Sem conexão'));
  render(<Balance load={load} />);
  await screen.findByText('Sem conexão');
  expect(load).toHaveBeenCalledOnce();
});

test("a customer's data is removed before the next login, and whatever is still on the screen is requested again", async () => {
  const answers: ((balance: string) => void)[] = [];
  const load = () => new Promise((resolve) => answers.push(resolve));
  KovUser.update(customer('1'));
  queryClient.setQueryData(['statement'], 'of Ana');
  render(<Balance load={load} />);
  answers[0]('Ana: 10');
  await screen.findByText('Ana: 10');
  void queryClient.refetchQueries();

  KovUser.update(customer('2'));
  expect(queryClient.getQueryData(['statement'])).toBeUndefined();
  await screen.findByText('loading');
  // Only now does the answer arrive that was requested for the first customer.
  answers[1]('Ana: 20');
  await waitFor(() => expect(answers).toHaveLength(3));
  answers[2]('Bruno: 30');
  await screen.findByText('Bruno: 30');

  KovUser.clear();
  await screen.findByText('loading');
  expect(answers).toHaveLength(3);
});

test('after reloading, the old access through `response` still works', async () => {
  let balance = 0;
  installShell({
    fetch: async () => Response.json({ balance: ++balance }),
    KovRNRequestInterceptor: { isReady: async () => true },
    KovRNAnalyticsCentral: { sendPiwikEvent: () => {} },
  });
  const ask = () => queryClient.fetchQuery({ queryKey: ['answer'], queryFn: () => KovRequest.get('https://a/b') });
  await ask();
  expect((await ask()).response.balance).toBe(2);
});
