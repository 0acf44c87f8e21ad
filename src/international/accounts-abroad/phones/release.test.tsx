/*
 * Checks how a release code is read from a link, and then the whole release against the sandbox: a
 * request, the opened link, the delay, the call to the bank and the way back.
 */
import { act, render, screen } from '@testing-library/react';
import { afterEach, expect, test, vi } from 'vitest';
import { KovRNUtils } from '@/core/shell';
import { pretendKit, standBefore, without } from '@/journeys/testing';
import { startSandbox } from '@/sandbox';
import { start } from '../frame/start';
import { abroad } from '../frame/store';
import HabilitarDispositivo from './HabilitarDispositivo';
import { carregarNumerosCadastrados, enviarSMSLiberacaoDispositivo, liberarDispositivoATOD } from './operations';
import { releaseCodeOf } from './release';
import { phonesOf } from './sandbox';

afterEach(() => void vi.useRealTimers());

// The code is everything after the first "c=", so a second "c=" stays part of it. An empty rest
// counts as no code.
test.each([
  ['https://www.kovara.com.br/exterior/liberacao?c=abc', 'abc'],
  ['https://exterior.example/l?c=abc&c=d', 'abc&c=d'],
  ['https://www.kovara.com.br/exterior/liberacao?c=', undefined],
  ['https://www.kovara.com.br/exterior/liberacao', undefined],
  ['', undefined],
])('in %s the code is %s', (url, code) => {
  expect(releaseCodeOf(url)).toBe(code);
});

test('a link releases the phone a second after it was opened, even if it was requested before this login', async () => {
  const customer = pretendKit();
  const { bank, phone, logIn } = startSandbox();
  const helena = await logIn('helena');
  await start();
  const { idDispositivo: idh } = await KovRNUtils.getNicknameAndDeviceId();
  // Sent directly and not through `sendLink`, so the screen doesn't know of any request, and the
  // link has to work all the same.
  await enviarSMSLiberacaoDispositivo({ codigoTelefoneHabilitadoCliente: 1, idh });
  phonesOf(helena).links = []; // in this test, the customer opens the link
  const { at, sent } = standBefore(bank);
  at(carregarNumerosCadastrados, without('situacao')); // the bank only promises that the listed phones are enabled
  const goBack = vi.fn();
  render(<HabilitarDispositivo route={{ name: 'HabilitarDispositivo', params: {} }} navigation={{ goBack } as any} />);
  await screen.findByText('(305) ***-0142');
  // Only the timers are faked, and only after `findByText`, which needs real ones to wait for the
  // phones.
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout', 'setInterval', 'clearInterval'] });
  const open = (code: string) => act(async () => phone.emit('AAISMSEvent', { url: `https://www.kovara.com.br/l?c=${code}` }));
  const pass = (milliseconds: number) => act(() => vi.advanceTimersByTimeAsync(milliseconds));

  await open(phonesOf(helena).release?.code ?? '');
  // The delay is 1000 ms: at 900 nothing may have been sent, and 200 more make 1100, which is past
  // it.
  await pass(900);
  expect(sent(liberarDispositivoATOD)).toBe(0);
  await pass(200);
  await vi.waitFor(() => expect(goBack).toHaveBeenCalledOnce());
  expect(abroad.getState().autorizado).toBe('S');
  expect(customer.saw).toContain('Este aparelho está liberado para transações.');
});
