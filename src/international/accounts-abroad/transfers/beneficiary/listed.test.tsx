import { render, screen } from '@testing-library/react';
import { test, vi } from 'vitest';
import type { Navigation } from '@/core/navigation';
import { Money } from '@/core/text';
import { pretendKit } from '@/journeys/testing';
import { startSandbox } from '@/sandbox';
import { start } from '../../frame/start';
import type { Conta } from '../../frame/store';
import { abroad } from '../../frame/store';
import { emptyTransfer, transferFlow } from '../flow';
import { BENEFICIARIES } from '../register/known';
import TransferenciaEUABeneficiario from './TransferenciaEUABeneficiario';

const notice = 'pleaseSelectABeneficiaryFromYourListMessage';

test.each([
  ['a saved beneficiary', {}, false],
  ['another account', { textoContaBeneficiario: '99999-9' }, true],
])('above ten thousand, %s is sent back to the list: %s', async (_, typed, isSentBack) => {
  pretendKit();
  await startSandbox().logIn('helena');
  await start();
  const { rotulos, contaSelecionada } = abroad.getState();
  const stack = { navigate: vi.fn(), dispatch: vi.fn(), addListener: () => () => {}, getState: () => ({ routes: [] }) };
  const navigation = stack as unknown as Navigation;
  const beneficiario = { ...BENEFICIARIES[0], ...typed };
  transferFlow.begin(
    { ...emptyTransfer(contaSelecionada as Conta), beneficiario, valorDebito: Money.foreign(Money.cents(1_000_100)) },
    navigation,
  );
  const route = { name: 'TransferenciaEUABeneficiario', params: stack.navigate.mock.lastCall?.[0].params } as any;
  render(<TransferenciaEUABeneficiario navigation={navigation} route={route} />);
  await (isSentBack ? screen.findByText(rotulos[notice]) : screen.findByText('Marina Duarte Alves'));
});
