/*
 * Checks what has to end together with a login. Overlays must disappear without answering the code
 * that waits for them, and running tasks must neither reach the bank nor show anything afterwards.
 * Both tests wait a while before the final check, because a late effect would otherwise go
 * unnoticed.
 */
import { render, screen } from '@testing-library/react';
import { Text } from 'react-native';
import { expect, test, vi } from 'vitest';
import { readDeviceStatus } from '@/core/authorisation/status';
import { KovApplicationContext } from '@/core/bundles';
import { registerKit } from '@/core/ports';
import { KovUser } from '@/core/user';
import { areScreensCovered, OverlayHost } from '@/design-system/overlay';
import { startSandbox } from '@/sandbox';
import { KovAlert } from '@/ui-kit/overlays/KovAlert';
import { KovLoaderIndicator } from '@/ui-kit/overlays/KovLoaderIndicator';
import { KovModal } from '@/ui-kit/overlays/KovModal';
import { ask } from '../asking/ask';
import { choose } from '../asking/choose';
import { resumable } from './resumable';
import { run } from './run';

/**
 * Serves both as the duration of a slow task and as the time in which late effects can show up.
 */
const aWhile = () => new Promise((resolve) => setTimeout(resolve, 300));

async function start() {
  registerKit({ KovAlert, KovLoaderIndicator, KovTheme: () => null, OverlayHost, ScreenFailure: () => null });
  const sandbox = startSandbox();
  await sandbox.logIn('marina');
  const { container } = render(
    <>
      <KovLoaderIndicator />
      <OverlayHost />
    </>,
  );
  return { ...sandbox, shown: () => container.textContent };
}

test.each(['a logout', 'another customer'])("%s closes every overlay, and doesn't answer any question", async (how) => {
  const { logIn, shown } = await start();
  const goesOn = vi.fn();
  // The questions are not awaited, since their promises must stay open. Any answer would be
  // recorded in goesOn.
  void choose({ title: 'Transferir com', options: [{ label: 'R$ 4.280,00', value: 1 }] }).then(goesOn);
  void ask({ title: 'Pix', text: 'Quer parcelar?', yes: 'SIM', no: 'NÃO' }).then(goesOn);
  KovModal.showModal(<Text>Extrato</Text>);
  // Closing proves something only if each overlay was really there before.
  for (const text of ['R$ 4.280,00', 'Quer parcelar?', 'Extrato']) await screen.findByText(text);

  // The test doesn't wait for this alert to appear, so the logout also meets one that has only
  // just been requested.
  KovAlert.alert('Ainda a caminho');
  if (how === 'a logout') KovUser.clear();
  else KovUser.update({ idClient: 'other', mci: '7', accounts: [] } as any);
  // Screens must be uncovered immediately, whereas the text is read after a while.
  expect(areScreensCovered()).toBe(false);
  await aWhile();
  expect([shown(), goesOn.mock.calls]).toEqual(['', []]);

  // Questions that were still open at the logout must not hide the loader for the next customer.
  await logIn('otavio');
  expect(await run(async () => KovLoaderIndicator.isLoading)).toBe(true);
});

test('after another login, an old task sends nothing more, and neither its result nor its error is shown', async () => {
  const { bank, shown } = await start();
  // The spy starts after the login, so the login's own requests aren't counted.
  const sent = vi.spyOn(bank, 'handle');
  // The tasks cover a direct request, a late result, a late error, a request that follows another
  // asynchronous step, one inside a resumable chain, and one without run whose error goes to an
  // alert.
  const tasks = [
    run(readDeviceStatus),
    run(() => aWhile().then(() => 'saldo')),
    run(() => aWhile().then(() => Promise.reject(new Error('Recusado')))),
    run(() => KovApplicationContext.getNicknameAndDeviceId().then(() => readDeviceStatus())),
    run(() => resumable('chain').step('first', () => readDeviceStatus())),
    readDeviceStatus().catch(KovAlert.error),
  ];
  // Nothing is awaited between the start of the tasks and this logout, so none of their promise
  // callbacks has run yet.
  KovUser.clear();
  // Even the task that fails late must resolve to undefined: a rejection would make Promise.all
  // throw.
  expect(await Promise.all(tasks)).toEqual(tasks.map(() => undefined));
  await aWhile();
  expect([shown(), sent.mock.calls]).toEqual(['', []]);
});
