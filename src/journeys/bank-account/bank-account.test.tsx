/*
 * Checks how the bank field and the account fields around it behave when banks are changed, loaded
 * late or known only in part. The rendering tests run against the sandbox's bank, after logging
 * in. Where the list of banks has to fail or be unusual, `standBefore` answers in the bank's
 * place. Tests that open the search also render `OverlayHost`, because that screen is an overlay
 * outside the form.
 */
import { fireEvent, render, screen, waitFor } from '@testing-library/react';
import { expect, it, test, vi } from 'vitest';
import { Button } from '@/design-system/components/press/Button';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { OverlayHost } from '@/design-system/overlay';
import { startSandbox } from '@/sandbox';
import { ScreenForm } from '../asking/ScreenForm';
import { answering, pretendKit, standBefore } from '../testing';
import { AccountFields } from './AccountFields';
import { BankField } from './BankField';
import { losesNumbers, mainBanks } from './banks';
import { listBanks } from './operations';

const [kovara, caixa, itau] = mainBanks[0].opcoes as any[];
// Numbers are lost when `kovara` is on one side of the change only, since its branch has another
// format. Between two other banks they stay. No former bank counts as another bank.
test.each([
  [undefined, kovara, true],
  [undefined, caixa, false],
  [caixa, itau, false],
  [caixa, kovara, true],
  [kovara, caixa, true],
  [kovara, kovara, false],
  [caixa, { ...kovara, codigoISPB: '' }, true],
  [caixa, { valor: '212', texto: 'BANCO AURORA' }, false],
])('when changing from bank %o to %o, the typed numbers are cleared: %s', (former, next, loses) => {
  expect(Boolean(losesNumbers(former, next))).toBe(loses);
});

// An empty list must count as a failure too. If it were taken as the whole list, the button for
// trying again would disappear.
it.each([
  ['failed', answering(500)],
  ['had no banks', answering(200, {})],
])('finds a bank in the whole list, even if the first attempt %s', async (_, first) => {
  const customer = pretendKit();
  const { bank, logIn } = startSandbox();
  await logIn('marina');
  const onSubmit = vi.fn();
  render(
    <>
      <ScreenContainer footer={<Button label="AVANÇAR" onPressFormBehavior="submit" />}>
        <ScreenForm onSubmit={onSubmit}>
          <AccountFields />
        </ScreenForm>
      </ScreenContainer>
      <OverlayHost />
    </>,
  );
  fireEvent.click(screen.getByText('Selecione'));
  await screen.findByText('CEF'); // Caixa's logo: a first letter would be the same for most banks
  const gateway = standBefore(bank);
  // Must be in place before the customer types, because the first text in the search already loads
  // the list.
  gateway.at(listBanks, first);
  fireEvent.change(await screen.findByPlaceholderText('Nome ou número do banco'), { target: { value: 'aurora' } });
  // Once the message is there, the failure is known to the field. Typing earlier would prove
  // nothing, as a request under way also prevents another.
  await waitFor(() => expect(customer.saw).toHaveLength(1));
  fireEvent.change(screen.getByPlaceholderText('Nome ou número do banco'), { target: { value: 'banco aurora' } });
  await screen.findByText('Nada encontrado para "banco aurora"');
  await screen.findByText('OUTROS BANCOS');
  // Still one request after the second text: after a failure, typing doesn't load again.
  expect(gateway.sent(listBanks)).toBe(1);
  // Without an answer of its own, the request reaches the sandbox's bank again, which knows BANCO
  // AURORA.
  gateway.at(listBanks);
  fireEvent.click(await screen.findByText('OUTROS BANCOS'));
  fireEvent.click(await screen.findByText('BANCO AURORA'));

  fireEvent.change(screen.getByLabelText('Agência sem dígito'), { target: { value: '0318' } });
  fireEvent.change(screen.getByLabelText('Conta com dígito'), { target: { value: '771204' } });
  fireEvent.change(screen.getByLabelText('CPF ou CNPJ de quem recebe'), { target: { value: '30448291789' } });
  fireEvent.click(screen.getByText('AVANÇAR'));
  await waitFor(() => expect(onSubmit).toHaveBeenCalled());
  // The form receives the whole bank, not just its code, and the numbers as the fields format
  // them: 771204 becomes 77120-4. The kind is the default, as none was chosen.
  expect(onSubmit.mock.calls[0][0]).toMatchObject({
    banco: { codigoISPB: '30718462' },
    tipoConta: '1',
    agencia: '0318',
    conta: '77120-4',
    cnpjCpf: '304.482.917-89',
  });
});

// The first bank is among those available at once. The second isn't, so its name appears only if
// the field loads the whole list without being asked.
it.each([
  [kovara.valor, kovara.texto],
  ['212', 'BANCO AURORA'],
])('names the bank %s, of which only the code is known', async (valor, name) => {
  pretendKit();
  const { logIn } = startSandbox();
  await logIn('marina');
  render(
    <ScreenForm onSubmit={() => {}}>
      <BankField formID="bank" initial={{ valor, texto: '', codigoISPB: '' }} />
    </ScreenForm>,
  );
  await screen.findByText(name);
});

it("doesn't choose a bank without a code by itself, and marks only the one that the customer chooses", async () => {
  pretendKit();
  const { bank, logIn } = startSandbox();
  await logIn('marina');
  // Both have null as their code, so a comparison by code couldn't tell them apart.
  const opcoes = ['COOPERATIVA DO VALE', 'COOPERATIVA DO MAR'].map((texto) => ({ texto, valor: null }));
  standBefore(bank).at(listBanks, answering(200, { centralTransferencias: { bancos: [{ titulo: 'Bancos', opcoes }] } }));
  render(
    <>
      <ScreenForm onSubmit={() => {}}>
        <BankField formID="bank" />
      </ScreenForm>
      <OverlayHost />
    </>,
  );
  fireEvent.click(screen.getByText('Selecione'));
  fireEvent.click(await screen.findByText('OUTROS BANCOS'));
  const sea = await screen.findByText('COOPERATIVA DO MAR');
  // The list has arrived and nothing is chosen yet. Looking up the missing code would have found
  // the first of the two.
  expect(screen.getByText('Selecione')).toBeTruthy();
  fireEvent.click(sea);
  // The field's label now includes the chosen bank. Opening the search again shows which options
  // are marked.
  fireEvent.click(await screen.findByLabelText('Banco, COOPERATIVA DO MAR'));
  await screen.findByText('COOPERATIVA DO VALE');
  const marked = [...document.querySelectorAll('[aria-pressed=true]')].map(({ textContent }) => textContent);
  expect(marked).toEqual([expect.stringContaining('COOPERATIVA DO MAR')]);
});
