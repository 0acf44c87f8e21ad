/*
 * Runs the detail and result screens against the sandbox bank, with only the navigation and single
 * answers of the bank faked. start opens the detail screen on a donation of R$ 40,00 that waits
 * for a signature; the tests then sign or delete it and compare what the customer reads with what
 * the bank has done. The cases include lost answers, refusals, a missing term and operations that
 * need two signatures.
 */
import { cleanup, fireEvent, render, screen, waitFor } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';
import { KovUser } from '@/core/user';
import { DEBOUNCE_TIME } from '@/design-system/components/press/Touchable';
import { OverlayHost } from '@/design-system/overlay';
import { press, pressEnter } from '@/journeys/flow/testing';
import { requestCancelPendencie } from '@/journeys/pendencies/operations';
import { openedReceipts } from '@/journeys/receipt/openReceipt';
import { answering, lostAfter, pretendKit, standBefore } from '@/journeys/testing';
import { callOffOrder, leaveUnsigned, startSandbox } from '@/sandbox';
import { confirmPendencie, requestCheckTerms } from './operations';
import PendencySigned from './PendencySigned';
import PendingSignatureDetail from './PendingSignatureDetail';

// The logged-in user is shared state, so without this a test would begin with the login of the one
// before.
beforeEach(() => KovUser.clear());

async function start(name: 'marina' | 'otavio' = 'marina') {
  const customer = pretendKit();
  const { bank, logIn } = startSandbox();
  const marina = await logIn(name);
  const navigation: any = { goBack: vi.fn(), replace: vi.fn(), addListener: () => () => {} };
  const donation = marina.unsigned.find(({ title }) => title === 'Doação');
  // The payee is left out, so the name that start waits for can only come from the bank's
  // description.
  const pendingIssue = { numeroSequencialOperacaoPendente: donation?.number ?? 0, valorOperacao: '40,00' };
  render(
    <>
      <PendingSignatureDetail navigation={navigation} route={{ name: 'PendingSignatureDetail', params: { pendingIssue } }} />
      <OverlayHost />
    </>,
  );
  // The button to sign appears only once the description has loaded, so the tests must not go on
  // before that.
  await screen.findByText(/^Doação, R\$ 40,00 para Instituto Ler Mais\..*Sai da conta/s);
  return { customer, bank, marina, navigation };
}
const remove = async () => {
  // The button ignores a second press right after the first.
  await vi.waitFor(() => {
    fireEvent.click(screen.getByLabelText('excluir pendência'));
    // This throws until the question has opened, which makes waitFor press the bin again.
    screen.getByText('EXCLUIR');
  }, 5000);
  await press('EXCLUIR');
};

test.each([false, true])('a signed operation is carried out and reported, even if the answer gets lost (%s)', async (isLost) => {
  const { bank, customer, marina, navigation } = await start();
  // The bank still carries out the signature, but its answer never reaches the application, so the
  // screen has to find out by looking the operation up.
  if (isLost) standBefore(bank).at(confirmPendencie, lostAfter);
  const [account] = marina.accounts;
  const before = account.balance;
  await press('Confirmar R$ 40,00');
  fireEvent.change(await screen.findByLabelText('Senha de 8 dígitos'), { target: { value: '11223344' } });
  await pressEnter();
  await waitFor(() => expect(navigation.replace).toHaveBeenCalledOnce());
  // Balances are in cents, so R$ 40,00 is 4_000. The exact difference also shows that a lost
  // answer doesn't lead to a second debit.
  expect(before - account.balance).toBe(4_000);
  expect(customer.saw.join()).not.toContain('Ainda não sabemos');
});

test('whoever signs reads what has become of the operation, and gets its receipt when everybody has signed', async () => {
  pretendKit();
  const { bank, logIn } = startSandbox();
  const { aurora } = bank.customers;
  const order = leaveUnsigned(aurora, {
    title: 'Pix',
    amount: 600_000,
    receiver: 'Forno & Cia',
    conditions: ['Chave: 123'],
    since: bank.clock.now(),
    // No money has to move here, because the test looks only at the signatures and the receipt.
    carryOut() {},
  });
  // Places count from 1, so place 2 is users[1]. The earlier screen and login are removed first;
  // otherwise the texts of the first signer's screen could still be found during the second round.
  const signAs = async (place: number) => {
    cleanup();
    KovUser.clear();
    await logIn('aurora', place);
    // Signing directly at the bank skips the detail screen, so only the result is under test.
    bank.signOrder(aurora, order, aurora.users[place - 1]);
    const navigation: any = { navigate: vi.fn(), pop: vi.fn(), addListener: () => () => {} };
    const params = { numeroSequencialOperacaoPendente: order.number };
    render(<PendencySigned navigation={navigation} route={{ name: 'PendencySigned', params }} />);
    await screen.findByText('R$ 6.000,00');
    return navigation;
  };
  await signAs(1);
  await screen.findByText('Falta outra assinatura');
  // A receipt exists only for an operation that everybody has signed, so the first signer must not
  // be offered one.
  expect(screen.queryByText('Ver comprovante')).toBeNull();

  const { navigate } = await signAs(2);
  await screen.findByText('Operação confirmada');
  await press('Ver comprovante');
  await waitFor(() => expect(navigate).toHaveBeenCalledOnce());
  const [{ text }] = Object.values(openedReceipts.getState());
  const names = aurora.users.map(({ name }) => name).join(' e ');
  for (const line of ['Valor: R$ 6.000,00', 'Para: Forno & Cia', 'Chave: 123', `Assinada por: ${names}`])
    expect(text).toContain(line);
});

test("whoever hasn't signed the term at the branch reads that instead of signing, whatever the phone may do", async () => {
  const { bank } = await start('otavio');
  // With the device authorised, the missing term is the only thing left that can disable the
  // button.
  bank.customers.otavio.device = 'AUTORIZADO';
  await screen.findByText('Falta seu termo de autorização');
  const button = screen.getByRole('button', { name: 'Confirmar R$ 40,00' });
  expect(button.getAttribute('aria-disabled')).toBe('true');
  await expect(requestCheckTerms()).resolves.toBe(false);
});

test("an operation that has ended meanwhile isn't offered for a signature any more", async () => {
  const { customer, bank, marina } = await start();
  // The order ends at the bank while the screen still shows it as open, as if somebody else had
  // deleted it.
  callOffOrder(
    bank.clock,
    marina,
    marina.unsigned.find(({ title }) => title === 'Doação'),
  );
  await press('Confirmar R$ 40,00');
  fireEvent.change(await screen.findByLabelText('Senha de 8 dígitos'), { target: { value: '11223344' } });
  await pressEnter();
  await waitFor(() => expect(customer.saw.at(-1)).toContain('Esta pendência foi excluída'));
  // The failed signature makes the screen load the description again. The bank refuses that too,
  // and both the button and the bin go away.
  await waitFor(() => expect(screen.queryByText('Confirmar R$ 40,00')).toBeNull());
  expect(screen.queryByLabelText('excluir pendência')).toBeNull();
});

test.each([500, 504])(
  "after a signature fails with %i, the bank's message is shown and the customer can sign again",
  async (status) => {
    const { bank, customer, navigation } = await start();
    const gateway = standBefore(bank);
    // After such a status the application can't know whether the signature counted, so the message
    // has to promise that trying again does nothing twice.
    gateway.at(confirmPendencie, answering(status, { error: 'Erro no processamento' }));
    const signIt = async () => {
      await press('Confirmar R$ 40,00');
      fireEvent.change(await screen.findByLabelText('Senha de 8 dígitos'), { target: { value: '11223344' } });
      await pressEnter();
    };
    await signIt();
    const words = /^Ainda não sabemos.*tente de novo: nada será feito duas vezes.*Erro no processamento/s;
    await waitFor(() => expect(customer.saw.at(-1)).toMatch(words), { timeout: 6000 });
    // The button ignores a second press right after the first.
    await new Promise((resolve) => setTimeout(resolve, DEBOUNCE_TIME));
    // Without a second argument the prepared answer is dropped and the sandbox bank replies by
    // itself again.
    gateway.at(confirmPendencie);
    await signIt();
    await waitFor(() => expect(navigation.replace).toHaveBeenCalledOnce());
  },
);

test("if a pending operation can't be deleted, the screen stays open, but not if only the answer gets lost", async () => {
  const { customer, bank, marina, navigation } = await start();
  const recover = bank.misbehave(requestCancelPendencie, 'fail');
  await remove();
  await waitFor(() => expect(customer.saw.at(-1)).toContain('Serviço indisponível no momento'));
  // Both of the customer's unsigned operations are still there, and the screen hasn't been left.
  expect([marina.unsigned.length, navigation.goBack.mock.calls.length]).toEqual([2, 0]);

  recover();
  // This time the bank does delete the operation and only the answer is lost, so the screen should
  // close and one of the two operations should remain.
  standBefore(bank).at(requestCancelPendencie, lostAfter);
  await remove();
  await waitFor(() => expect(navigation.goBack).toHaveBeenCalledOnce());
  expect(marina.unsigned).toHaveLength(1);
});
