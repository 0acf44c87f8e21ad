/*
 * Checks the beneficiary step against the sandbox bank: who is sent back to the list, when a
 * country can be chosen, and how the looked-up name of an account holder is filled in. Every test
 * goes through open, which logs in, puts a draft into transferFlow and renders the screen with the
 * parameters the flow passed to navigate.
 */
import { act, fireEvent, render, screen } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import type { Navigation } from '@/core/navigation';
import { Money } from '@/core/text';
import { answering, pretendKit, standBefore } from '@/journeys/testing';
import { startSandbox } from '@/sandbox';
import { start } from '../../frame/start';
import type { Conta } from '../../frame/store';
import { abroad } from '../../frame/store';
import type { Beneficiary } from '../draft';
import { emptyTransfer, ofTemplate, transferFlow } from '../flow';
import { getAgenciaContaBrasil, getListaBeneficiarios } from '../operations';
import { BENEFICIARIES } from '../register/known';
import TransferenciaEUABeneficiario from './TransferenciaEUABeneficiario';

const notice = 'pleaseSelectABeneficiaryFromYourListMessage';

/**
 * The arguments of at: the operation to replace and the answer that it gives instead.
 */
type Replacement = Parameters<ReturnType<typeof standBefore>['at']>;

/** Opens the step for a transfer, by default above ten thousand. */
async function open(beneficiario: Beneficiary, replacement?: Replacement, amount = 1_000_100) {
  pretendKit();
  const { bank, logIn } = startSandbox();
  await logIn('helena');
  await start();
  // Comes after logging in and starting, so those still get the sandbox's own answers, and before
  // rendering, so the screen's first request gets the replacement.
  if (replacement) standBefore(bank).at(...replacement);
  const { rotulos, contaSelecionada } = abroad.getState();
  const conta = contaSelecionada as Conta;
  const stack = { navigate: vi.fn(), dispatch: vi.fn(), addListener: () => () => {}, getState: () => ({ routes: [] }) };
  const navigation = stack as unknown as Navigation;
  const valorDebito = Money.foreign(Money.cents(amount));
  // Later properties win: the template fills the empty transfer, and the amount is set last so
  // that it decides which side of the limit the test is on.
  transferFlow.begin({ ...emptyTransfer(conta), ...ofTemplate({ beneficiario }, conta), valorDebito }, navigation);
  // The screen finds its draft through these parameters, so begin has to run before they are read
  // from the last navigate call.
  const route = { name: 'TransferenciaEUABeneficiario', params: stack.navigate.mock.lastCall?.[0].params } as any;
  render(<TransferenciaEUABeneficiario navigation={navigation} route={route} />);
  return rotulos;
}

test.each([
  ['a saved beneficiary', {}, false],
  ['another account', { textoContaBeneficiario: '99999-9' }, true],
])('above ten thousand, %s is sent back to the list: %s', async (_, typed, isSentBack) => {
  const rotulos = await open({ ...BENEFICIARIES[0], ...typed });
  await (isSentBack ? screen.findByText(rotulos[notice]) : screen.findByText('Marina Duarte Alves'));
});

/**
 * The second saved beneficiary with the country code taken out, used both as the draft and as the
 * bank's entry.
 */
const { textoSiglaPais: _, ...withoutCountry } = BENEFICIARIES[1];

test.each([
  ['the bank has none', answering(200, { mensagemSucesso: true, objetoRetorno: [withoutCountry] })],
  ['the bank refuses the list', answering(422, { error: 'Consulta recusada' })],
])('the country of a saved beneficiary can be chosen if %s, because the transfer needs it', async (_, list) => {
  // The two cases get here differently. With a list, the matching entry lacks a country. With a
  // refused list, the account number counts as saved, and the draft lacked a country when the
  // screen opened.
  const { paisBeneficiario } = await open(withoutCountry, [getListaBeneficiarios, list]);
  await screen.findByText(paisBeneficiario);
});

test.each([
  ['fills in the name', undefined, 'Marina Duarte Alves'],
  ["doesn't replace a name that the customer is typing", 'Mar', 'Mar'],
])('the holder of an account in Brazil %s', async (_, typed, expected) => {
  const { textoIdentificadorBanco, textoAgenciaBeneficiario, textoContaBeneficiario } = BENEFICIARIES[0];
  const account = { textoIdentificadorBanco, textoAgenciaBeneficiario, textoContaBeneficiario };
  let answer = () => {};
  // Holds back the bank's answer about the account until the test calls answer, so typing can come
  // first.
  const hasTyped = new Promise<void>((done) => {
    answer = done;
  });
  // A small amount, because above the limit the name field isn't shown.
  const rotulos = await open(account, [getAgenciaContaBrasil, (pass) => hasTyped.then(pass)], 1_000);
  const name = await screen.findByLabelText<HTMLInputElement>(rotulos.nomeBeneficiario);
  fireEvent.blur(screen.getByLabelText(rotulos.account));
  if (typed) fireEvent.change(name, { target: { value: typed } });
  answer();
  // The screen has asked earlier, so it has its answer when this one arrives.
  await act(() => getAgenciaContaBrasil({ agencia: '1234', conta: '456789' }));
  expect(name.value).toBe(expected);
});
