import { act, fireEvent, render, screen, waitFor } from '@testing-library/react';
import { Text } from 'react-native';
import { beforeEach, expect, test, vi } from 'vitest';
import { AuthorizedBundleNavigation as gate } from '@/core/authorisation';
import { BASE_BUNDLE } from '@/core/bundles';
import { defineBundle } from '@/core/define-bundle';
import { BundleStage, KovNavigation, screenRecord } from '@/core/navigation';
import { open } from '@/core/open';
import { KovUser } from '@/core/user';
import { press, pressEnter, stack } from '@/journeys/flow/testing';
import { type Answer, answer, noted, refuse, SMS_CODE, startSandbox } from '@/sandbox';
import '@/ui-kit/register';
import { answerReversePush, checkReleaseCode, checkSelfie, registerPhone, requestSendSMS } from '../operations';
import { deviceScreens } from '../screens';
import { onFacetecSelfieResult, releaseBySelfie, splitPhoneId } from './phone-release';

const draw = (text: string) => ({ screen: () => <Text>{text}</Text> });
defineBundle({ name: BASE_BUNDLE, scenes: { HomeTabContainer: draw('Início'), Pay: draw('Pagamento'), ...deviceScreens } });

beforeEach(() => KovUser.clear());

const type = async (code: string) =>
  fireEvent.change(await screen.findByLabelText('Código recebido'), { target: { value: code } });
const pay = () => gate.navigate('Pay', KovNavigation.navigation?.navigate as any);

/** Otávio wants to pay, but his phone hasn't been released. */
async function start(...answers: Answer[]) {
  const sandbox = startSandbox({ answers });
  await sandbox.logIn('otavio');
  Object.assign(KovUser.account ?? {}, { pilotList: ['LIB_100_DIGITAL'] });
  Object.assign(gate, { deviceId: 'phone', vskSessionId: 'session' });
  render(<BundleStage />);
  await screen.findByText('Início');
  expect(await pay()).toBe(false);
  await press('LIBERAR AGORA');
  await press('Código por SMS');
  await press('Enviar código');
  return sandbox;
}

test.each(['typed', 'automatic'])(
  'after the phone has been released with a code that is %s, its owner is led to the payment',
  async (way) => {
    const { phone, bank } = await start();
    await type('111111');
    await screen.findByText(/Código incorreto/);
    if (way === 'typed') await type(SMS_CODE);
    else phone.emit('AtoSmsReceived', { smsToken: SMS_CODE });

    await screen.findByText('Pronto, seu telefone já está liberado!');
    expect(noted(bank)).toMatchObject([{ titulo: 'Celular liberado' }]);
    await screen.findByText('R$ 1.000,00');
    expect(KovUser.statusAuthorizationFinancialTransactions).toBe('QUARENTENA');
    await press('CONTINUAR');
    await screen.findByText('Pagamento');
    expect(stack()).toEqual(['HomeTabContainer', 'Pay']);
  },
);

test('a code is only used once, even if the phone reads it several times', async () => {
  const checked = vi.fn();
  const { phone } = await start(answer(checkReleaseCode, checked));
  await screen.findByLabelText('Código recebido');
  for (const _ of [1, 2]) phone.emit('AtoSmsReceived', { smsToken: SMS_CODE });
  await screen.findByText(/a liberação ainda não terminou/);
  expect(checked).toHaveBeenCalledOnce();
  await press('OK');
});

test('after too many codes, the customer can only release the phone at a cash machine', async () => {
  const tooMany = () => {
    throw refuse(429, 'Limite de desafios atingido');
  };
  await start(answer(requestSendSMS, tooMany), answer(registerPhone, tooMany));
  const told = 'Quantidade limite de sms recebidos ultrapassada. Tente novamente mais tarde.';
  await screen.findByText(told);
  await press('OK');
  act(() => KovNavigation.navigation?.navigate('PhoneRegistration', {}));
  fireEvent.change(await screen.findByLabelText('Celular com DDD'), { target: { value: '61999990000' } });
  await press('Enviar código');
  await screen.findByText(told);
  await press('OK');
  await press('Ver como liberar');
  await press('Já liberei');
  await screen.findByText(/Ainda não recebemos a liberação/);
  await press('OK');
  expect(KovUser.statusAuthorizationFinancialTransactions).toBe('NAO_AUTORIZADO');
});

test.each([
  [302, 'PhoneRegistration'],
  ['314', 'HighRisk'],
  [undefined, 'a new selfie'],
])('if the bank answers a selfie with %s, the next screen is %s', async (codigoResposta, expected) => {
  const { phone } = startSandbox({ answers: [answer(checkSelfie, () => ({ codigoResposta: '314' }))] });
  await KovUser.clear();
  render(<BundleStage />);
  const navigate = vi.fn();
  const takeSelfie = vi.spyOn(phone.KovRNSelfie, 'selfie').mockImplementation(() => {});
  const params = { loginAccessArea: 'area', jsonDadoAmbiente: '{}', useFacetec: true, protocolo: '7' };
  onFacetecSelfieResult({ codigoResposta: '0', response: { codigoResposta } }, { navigate } as any, params);
  expect(phone.reported.at(-1)).toContainEqual({ codigo: '0' });
  if (codigoResposta) {
    expect(navigate).toHaveBeenCalledExactlyOnceWith(expected, codigoResposta === 302 ? params : { loginAccessArea: 'area' });
    return;
  }
  await press('OK');
  await waitFor(() => expect(takeSelfie).toHaveBeenCalledOnce());
});

test('customers learn that a selfie has failed, and are led to the settings if the phone refuses the camera', async () => {
  const { phone } = startSandbox();
  render(<BundleStage />);
  const selfie = vi.spyOn(phone.KovRNSelfie, 'selfie').mockImplementation((callback) => callback('RETRY'));
  await releaseBySelfie({} as any, {});
  await screen.findByText('Não foi possível obter a selfie');
  await press('OK');
  selfie.mockImplementation((callback) => callback());
  const isAllowed = vi.spyOn(phone.KovRNLocationManagerWithResult, 'checkIsCameraAllowed');
  await releaseBySelfie({} as any, {});
  expect(screen.queryByText('Permita o uso da câmera')).toBeNull(); // the customer has closed the camera
  isAllowed.mockImplementation((callback) => callback(false));
  await releaseBySelfie({} as any, {});
  await press('AGORA NÃO');
});

test('a phone number is split into area code and number', () => {
  expect(splitPhoneId('5561999990000')).toEqual({ ddd: '61', telefone: '999990000' });
  expect(() => splitPhoneId('5561')).toThrow('incompleto');
});

test('the answer about an access repeats all of its message, so the bank knows which one is meant', async () => {
  const answered = vi.fn();
  const { logIn } = startSandbox({ answers: [answer(answerReversePush, ({ body }) => void answered(body))] });
  await logIn('marina');
  render(<BundleStage />);
  await screen.findByText('Início');
  const push = { numeroAcesso: 7, apelidoDispositivo: 'Celular da sala' };
  await open({ ...screenRecord('ReversePushQuestion', push) });
  await press('Não reconheço');
  await press('Bloquear acesso');
  await screen.findByText('Acesso bloqueado');
  expect(answered).toHaveBeenCalledExactlyOnceWith({ ...push, indicadorReconhecido: 'N' });
  await press('Trocar minha senha');
  await screen.findByText('Antes de cuidar das suas senhas');
});

test("an access that no device is waiting for can't be allowed, whoever has asked for it", async () => {
  const { logIn } = startSandbox();
  await logIn('marina');
  render(<BundleStage />);
  await screen.findByText('Início');
  const forged = { codigoSolicitacao: 'P1', apelidoDispositivo: 'Este celular' };
  await open({ ...screenRecord('ReversePushQuestion', forged) });
  await press('Sim, sou eu');
  await press('Autorizar');
  fireEvent.change(await screen.findByLabelText(/^Senha de 8/), { target: { value: '11223344' } });
  await pressEnter();
  await screen.findByText(/Nenhum aparelho está esperando sua resposta/);
  expect(screen.queryByText('Acesso autorizado')).toBeNull();
});
