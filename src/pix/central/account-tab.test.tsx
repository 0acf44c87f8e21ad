/*
 * Tests which kind of account and which payee `AccountTab` passes on, and when it asks for the
 * recipient's document. The tests go through the form as a customer would: they choose a bank, say
 * whose account it is, fill in the rest and submit. `OverlayHost` is rendered next to the tab in
 * each test, for what opens above the form.
 */
import { fireEvent, render, screen, waitFor } from '@testing-library/react';
import { expect, it, onTestFinished, vi } from 'vitest';
import { KovUser } from '@/core/user';
import { OverlayHost } from '@/design-system/overlay';
import { ACCOUNT_KINDS } from '@/journeys/bank-account';
import { pretendKit } from '@/journeys/testing';
import { startSandbox } from '@/sandbox';
import { pixProfile } from '../shared/profile';
import { AccountTab } from './AccountTab';

/**
 * The list of banks and the fields after it appear with a delay. Waiting for the branch field here
 * lets `submit` look for it at once.
 */
async function chooseBank() {
  for (const text of ['Selecione', 'ITAU UNIBANCO S.A.']) fireEvent.click(await screen.findByText(text));
  await screen.findByLabelText('Agência sem dígito');
}
function submit() {
  fireEvent.change(screen.getByLabelText('Agência sem dígito'), { target: { value: '0318' } });
  fireEvent.change(screen.getByLabelText('Conta com dígito'), { target: { value: '771204' } });
  fireEvent.click(screen.getByText('AVANÇAR'));
}

// Without a relevant pilot everyone gets the current identifier. With one, customers outside it
// send the older identifier, and those in it the current one.
it.each([
  [undefined, [], ACCOUNT_KINDS.pagamento],
  ['PIX_DOMINIO_TIPO_CONTA', [], ACCOUNT_KINDS.pagamentoOld],
  ['PIX_DOMINIO_TIPO_CONTA', ['PIX_DOMINIO_TIPO_CONTA'], ACCOUNT_KINDS.pagamento],
])('if the pilot %s is relevant, a customer in %j sends a payment account as %s', async (accountKindsPilot, pilots, type) => {
  // The profile is a shared object that outlives a test. It is changed in place and has to be
  // reset afterwards, even if an expectation fails, or later tests would run with this pilot.
  Object.assign(pixProfile(), { accountKindsPilot });
  onTestFinished(() => void Object.assign(pixProfile(), { accountKindsPilot: undefined }));
  pretendKit();
  const { bank, logIn } = startSandbox();
  bank.customers.marina.pilots.push(...pilots);
  await logIn('marina');
  const onPayment = vi.fn();
  render(
    <>
      <AccountTab onPayment={onPayment} />
      <OverlayHost />
    </>,
  );
  await chooseBank();
  // With the customer's own account there's no document to type, so `submit` only needs the branch
  // and account numbers.
  for (const text of ['Pagamento', 'A conta é minha']) fireEvent.click(screen.getByText(text));
  submit();
  await waitFor(() => expect(onPayment).toHaveBeenCalled());
  expect(onPayment.mock.calls[0][0].payee.account.type).toBe(type);
});

it("asks the second holder of a joint account for the document, because the bank would answer with the first one's", async () => {
  pretendKit();
  // The 2 logs in the second holder of the account.
  await startSandbox().logIn('bento', 2);
  const onPayment = vi.fn();
  render(
    <>
      <AccountTab onPayment={onPayment} />
      <OverlayHost />
    </>,
  );
  await chooseBank();
  // Without this choice the customer can't skip the document, which is then typed below. The payee
  // must be the person with that document, not the first holder.
  expect(screen.queryByText('A conta é minha')).toBeNull();
  fireEvent.change(screen.getByLabelText('CPF ou CNPJ de quem recebe'), { target: { value: '77711122268' } });
  submit();
  await waitFor(() => expect(onPayment).toHaveBeenCalled());
  expect(onPayment.mock.calls[0][0].payee).toMatchObject({ name: 'Clara Siqueira Lima', document: '77711122268' });
});

it("asks customers in safe mode for the document too, because the app doesn't know their account", async () => {
  pretendKit();
  startSandbox();
  KovUser.clear(); // a login in safe mode leaves it empty
  render(
    <>
      <AccountTab safeMode onPayment={vi.fn()} />
      <OverlayHost />
    </>,
  );
  // There is no login in this test, so the form has to work without a known customer. It is only
  // looked at and not submitted.
  await chooseBank();
  await screen.findByLabelText('CPF ou CNPJ de quem recebe');
  expect(screen.queryByText('A conta é minha')).toBeNull();
});
