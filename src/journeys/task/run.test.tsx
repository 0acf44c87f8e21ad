import { render } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { readDeviceStatus } from '@/core/authorisation/status';
import { ACCESS_EXPIRED, KovError } from '@/core/errors';
import { EventBus } from '@/core/events';
import { gateway } from '@/core/request';
import { KovUser } from '@/core/user';
import { OverlayHost } from '@/design-system/overlay';
import { startSandbox } from '@/sandbox';
import { ask } from '../asking/ask';
import { press, see } from '../flow/testing';
import { answering, pretendKit, standBefore } from '../testing';
import { run } from './run';

const fail = async () => {
  throw new KovError('Não deu');
};

const UNCERTAIN = 'Ainda não sabemos se deu certo. Se nada mudou aqui, tente de novo: nada será feito duas vezes.';

test('the loader always closes, and errors are shown after that', async () => {
  const customer = pretendKit();
  expect(await run(async () => 'saldo')).toBe('saldo');
  expect(await run(fail)).toBeUndefined();
  await vi.waitFor(() => expect(customer.saw).toEqual(['loader', 'no loader', 'loader', 'no loader', 'Não deu']));

  const onError = vi.fn();
  await run(fail, onError);
  await vi.waitFor(() => expect(onError).toHaveBeenCalledExactlyOnceWith(new KovError('Não deu')));
  expect(customer.saw.filter((text) => text === 'Não deu')).toHaveLength(1);
});

test('simultaneous tasks share one loader, which gives way to questions', async () => {
  const customer = pretendKit();
  render(<OverlayHost />);
  let end = () => {};
  const slow = run(() => new Promise<void>((resolve) => (end = resolve)));
  await run(async () => {});
  expect(customer.saw).toEqual(['loader']);

  const answer = run(() => ask({ title: 'Título', text: 'Quer?', yes: 'SIM', no: 'NÃO' }));
  await see('Quer?');
  expect(customer.saw).toEqual(['loader', 'no loader']);
  await press('NÃO');
  expect(await answer).toBe(false);
  end();
  await slow;
  expect(customer.saw).toEqual(['loader', 'no loader', 'loader', 'no loader']);
});

test('customers whose session has expired at the bank are asked to log in again', async () => {
  const customer = pretendKit();
  const { bank, logIn } = startSandbox();
  await logIn('marina');
  const asked = vi.fn();
  EventBus.subscribe(ACCESS_EXPIRED, 'test', asked);
  bank.endSessions();
  const onError = vi.fn();
  await run(() => readDeviceStatus(), onError);
  await vi.waitFor(() => expect(asked).toHaveBeenCalledOnce());
  expect(onError).not.toHaveBeenCalled();
  expect(customer.saw).toContain('Seu acesso expirou. Entre novamente para continuar.');

  KovUser.clear();
  await run(() => readDeviceStatus());
  await vi.waitFor(() => expect(customer.saw.filter((text) => text.startsWith('Seu acesso'))).toHaveLength(2));
  expect(asked).toHaveBeenCalledOnce();
});

test.each([
  [{ changes: true }, 504, 'Falhou', `${UNCERTAIN}\n\nO banco informou: “Falhou”`],
  [{ mayBeEmpty: true }, 408, '', UNCERTAIN],
  [{ changes: true }, 500, 'Saldo insuficiente', 'Saldo insuficiente'],
  [{ changes: true }, 422, 'Falhou', 'Falhou'],
  [{}, 504, 'Falhou', 'Falhou'],
])(
  'the customer only hears that a change is unconfirmed if it may have been made: %o, %i "%s"',
  async (row, status, error, told) => {
    const customer = pretendKit();
    const operation = gateway('pgr').post(`v1/apelido/${status}/${Object.keys(row)}`, row);
    standBefore(startSandbox().bank).at(operation, answering(status, { error }));
    await run(operation);
    await vi.waitFor(() => expect(customer.saw).toEqual(['loader', 'no loader', told]));
  },
);
