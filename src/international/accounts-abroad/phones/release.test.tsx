import { act, fireEvent, render, screen } from '@testing-library/react';
import { afterEach, expect, test, vi } from 'vitest';
import { pretendKit, standBefore } from '@/journeys/testing';
import { startSandbox } from '@/sandbox';
import { start } from '../frame/start';
import { abroad } from '../frame/store';
import HabilitarDispositivo from './HabilitarDispositivo';
import { liberarDispositivoATOD } from './operations';
import { releaseCodeOf } from './release';
import { phonesOf } from './sandbox';

afterEach(() => void vi.useRealTimers());

test.each([
  ['https://www.kovara.com.br/exterior/liberacao?c=abc', 'abc'],
  ['https://kovara.com.br/l?c=abc&c=d', 'abc&c=d'],
  ['https://www.kovara.com.br/exterior/liberacao?c=', undefined],
  ['https://www.kovara.com.br/exterior/liberacao', undefined],
  ['http://www.kovara.com.br/l?c=abc', undefined],
  ['https://kovara.com.br.example/l?c=abc', undefined],
  ['https://minhakovara.com.br/l?c=abc', undefined],
  ['https://www.kovara.com.br@example.com/l?c=abc', undefined],
  ['', undefined],
])('in %s the code is %s', (url, code) => {
  expect(releaseCodeOf(url)).toBe(code);
});

test('only a requested link releases the phone, a second after it was opened', async () => {
  const customer = pretendKit();
  const { bank, phone, logIn } = startSandbox();
  const helena = await logIn('helena');
  await start();
  const { sent } = standBefore(bank);
  const goBack = vi.fn();
  render(<HabilitarDispositivo route={{ name: 'HabilitarDispositivo', params: {} }} navigation={{ goBack } as any} />);
  await screen.findByText('(305) ***-0142');
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout', 'setInterval', 'clearInterval'] });
  const open = (code: string) => act(async () => phone.emit('AAISMSEvent', { url: `https://www.kovara.com.br/l?c=${code}` }));
  const pass = (milliseconds: number) => act(() => vi.advanceTimersByTimeAsync(milliseconds));

  await open('stray');
  await pass(1500);
  expect(sent(liberarDispositivoATOD)).toBe(0);

  fireEvent.click(screen.getByText('Enviar link'));
  await vi.waitFor(() => expect(phonesOf(helena).release).toBeDefined());
  await pass(10);
  phonesOf(helena).links = []; // in this test, the customer opens the link
  await open(phonesOf(helena).release?.code ?? '');
  await pass(900);
  expect(sent(liberarDispositivoATOD)).toBe(0);
  await pass(200);
  await vi.waitFor(() => expect(goBack).toHaveBeenCalledOnce());
  expect(abroad.getState().autorizado).toBe('S');
  expect(customer.saw).toContain('Este aparelho está liberado para transações.');
});
