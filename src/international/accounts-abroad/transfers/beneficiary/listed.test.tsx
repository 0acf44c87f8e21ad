/*
 * Checks the beneficiary step for amounts above the limit, where only saved beneficiaries are
 * accepted. open logs in to the sandbox, optionally replaces the bank's list, begins a draft and
 * renders the screen with the parameters from the flow's navigate call. The tests then look for
 * the notice, the beneficiary's name or the country field.
 */
import { render, screen } from '@testing-library/react';
import { test, vi } from 'vitest';
import type { Navigation } from '@/core/navigation';
import { Money } from '@/core/text';
import { answering, pretendKit, standBefore } from '@/journeys/testing';
import { startSandbox } from '@/sandbox';
import { start } from '../../frame/start';
import type { Conta } from '../../frame/store';
import { abroad } from '../../frame/store';
import type { Beneficiary } from '../draft';
import { emptyTransfer, ofTemplate, transferFlow } from '../flow';
import { getListaBeneficiarios } from '../operations';
import { BENEFICIARIES } from '../register/known';
import TransferenciaEUABeneficiario from './TransferenciaEUABeneficiario';

const notice = 'pleaseSelectABeneficiaryFromYourListMessage';

/** Opens the step for a transfer above ten thousand. */
async function open(beneficiario: Beneficiary, saved?: Beneficiary[]) {
  pretendKit();
  const { bank, logIn } = startSandbox();
  await logIn('helena');
  await start();
  // Left out, the sandbox answers with its own list. It has to be set before rendering, since the
  // screen asks for the list at once.
  if (saved) standBefore(bank).at(getListaBeneficiarios, answering(200, { mensagemSucesso: true, objetoRetorno: saved }));
  const { rotulos, contaSelecionada } = abroad.getState();
  const conta = contaSelecionada as Conta;
  const stack = { navigate: vi.fn(), dispatch: vi.fn(), addListener: () => () => {}, getState: () => ({ routes: [] }) };
  const navigation = stack as unknown as Navigation;
  const valorDebito = Money.foreign(Money.cents(1_000_100));
  transferFlow.begin({ ...emptyTransfer(conta), ...ofTemplate({ beneficiario }, conta), valorDebito }, navigation);
  // Taken from the call that begin has just made, so the screen opens the same draft.
  const route = { name: 'TransferenciaEUABeneficiario', params: stack.navigate.mock.lastCall?.[0].params } as any;
  render(<TransferenciaEUABeneficiario navigation={navigation} route={route} />);
  return rotulos;
}

test.each([
  ['a saved beneficiary', {}, false],
  ['another account', { textoContaBeneficiario: '99999-9' }, true],
])('above ten thousand, %s is sent back to the list: %s', async (_, typed, isSentBack) => {
  // Another account number changes the key that entries are compared by, so the first beneficiary
  // is no longer found.
  const rotulos = await open({ ...BENEFICIARIES[0], ...typed });
  await (isSentBack ? screen.findByText(rotulos[notice]) : screen.findByText('Marina Duarte Alves'));
});

test('the country of a saved beneficiary can be chosen if the bank has none, because the transfer needs it', async () => {
  // The same entry serves as draft and list, so it matches and only its country is missing.
  const { textoSiglaPais: _, ...saved } = BENEFICIARIES[1];
  const { paisBeneficiario } = await open(saved, [saved]);
  await screen.findByText(paisBeneficiario);
});
