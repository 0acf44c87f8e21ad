/*
 * Runs the developer tools against a sandbox phone: opening a bundle from a local server, opening
 * a journey by its names, and installing other versions. The tests share one phone, one catalogue
 * answer and one spy on the alert. So the hook before each test clears the recorded alerts and
 * puts the sandbox's own fetch back. Other functions that a test replaces on the phone stay
 * replaced for the tests after it.
 */
import { fireEvent, render, screen } from '@testing-library/react';
import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { BundleManager, environment, runningBundles } from '@/core/bundles';
import { readCatalogue } from '@/core/bundles/readCatalogue';
import { defineBundle } from '@/core/define-bundle';
import { registerJourneyOpener } from '@/core/ports';
import { pretendKit } from '@/journeys/testing';
import { answerAnyone, startSandbox } from '@/sandbox';
import { KovAlert } from '@/ui-kit/overlays/KovAlert';
import BundleVersions from './BundleVersions';
import LocalBundleConfig from './LocalBundleConfig';
import { openOstrel } from './openOstrel';

/**
 * The last test has 9.4.0 of both on the phone, so 9.5.0 is an update and 9.3.0 a downgrade.
 */
const offered = [
  { name: 'qel-react-native-pix', version: '9.5.0', minRequiredVersion: '9.0.0' },
  { name: 'qel-extrato-qelapp', version: '9.3.0' },
];
const { phone } = startSandbox({ answers: [answerAnyone(readCatalogue, () => offered)] });
pretendKit();
const alert = vi.spyOn(KovAlert, 'alert').mockImplementation(() => {});
const navigation = {} as any;
/**
 * Kept before a test replaces it, because the hook below needs the original to restore it.
 */
const bank = phone.fetch;

beforeAll(environment);
beforeEach(() => {
  alert.mockClear();
  phone.fetch = bank;
});

test('a developer opens bundles from their own computer, with parameters', async () => {
  // Defines a bundle under the requested name while the call runs, so that there is something to
  // show afterwards.
  phone.NativeShell.openBundle = vi.fn(async (name) => {
    defineBundle({ name, scenes: { First: { screen: () => null } } });
  });
  render(<LocalBundleConfig route={{ name: 'LocalBundleConfig', params: {} }} navigation={navigation} />);
  const submit = async (json: string) => {
    fireEvent.change(await screen.findByLabelText('JSON dos parâmetros'), { target: { value: json } });
    fireEvent.click(screen.getByText('ABRIR BUNDLE'));
    await screen.findByText('ABRIR BUNDLE');
  };

  // Cut-off JSON can't be parsed, so the alert has to be about the JSON and not about the server.
  await submit('{"id": ');
  await vi.waitFor(() => expect(alert).toHaveBeenCalledWith(expect.stringContaining('JSON'), 'ERROR', undefined));

  // The server answers, but with a page instead of a package.json. That has to be told as a failed
  // connection, with the address that was tried.
  const server = vi.fn(async () => new Response('<html>'));
  phone.fetch = server;
  await submit('{"id": 7}');
  await vi.waitFor(() =>
    expect(alert).toHaveBeenLastCalledWith(
      expect.stringContaining('localizado em http://localhost:8081/package.json.'),
      'ERROR',
      'Erro ao tentar se conectar ao servidor',
    ),
  );

  // The phone still uses this mock for fetch, so changing its answer is enough for the next
  // attempt.
  server.mockImplementation(async () => new Response('{"name": "my-bundle", "version": "0.1.0"}'));
  await submit('{"id": 7}');
  await vi.waitFor(() => expect(runningBundles().at(-1)).toMatchObject({ name: 'my-bundle', params: { id: 7 } }));
  expect(phone.NativeShell.openBundle).toHaveBeenCalledWith('my-bundle', { localServer: 'localhost:8081' });
});

test('a template journey needs a partner or service and an entry point', async () => {
  const opened = vi.fn(() => true);
  registerJourneyOpener(opened);
  // Each call stops at a different check: "[1]" is valid JSON but an array, the second call has
  // neither partner nor service, and the third has no entry point. The alerts below come in the
  // same order.
  await openOstrel({ partnerName: 'cartoes', entryPoint: 'menu', requestParams: '[1]' });
  await openOstrel({ entryPoint: 'menu' });
  await openOstrel({ partnerName: 'cartoes' });
  expect(alert.mock.calls.map(([text]) => String(text).slice(0, 20))).toEqual([
    'Escreva os parâmetro',
    'Preencha os campos d',
    'O campo entry point ',
  ]);
  expect(opened).not.toHaveBeenCalled();
});

test('the list offers newer versions, and older ones only after a switch is turned on', async () => {
  const installed = ['qel-react-native-pix', 'qel-extrato-qelapp', 'only-here'];
  phone.NativeShell.installedBundles = async () => installed.map((name) => ({ name, version: '9.4.0' }));
  phone.NativeShell.installApp = vi.fn(async () => {});
  new BundleManager().clear();
  render(<BundleVersions route={{ name: 'BundleVersions', params: {} }} navigation={navigation} />);
  const row = async (name: string) => (await screen.findByText(name)).closest('button, [role="button"]') as HTMLElement;
  const isOffered = async (name: string) => (await row(name)).getAttribute('aria-disabled') !== 'true';
  // The phone has 9.4.0 of all three. "pix" has 9.5.0 on the server and is offered, "extrato" has
  // the older 9.3.0 and the switch is still off, and "only-here" isn't in the catalogue at all.
  expect(await Promise.all(['pix', 'extrato', 'only-here'].map(isOffered))).toEqual([true, false, false]);
  expect((await row('only-here')).textContent).toContain('Servidor---');

  fireEvent.click(screen.getByRole('switch'));
  await vi.waitFor(async () => expect(await isOffered('extrato')).toBe(true));
  fireEvent.click(await row('extrato'));
  // The phone gets the whole catalogue entry as JSON text, not just the name and version.
  await vi.waitFor(() => expect(phone.NativeShell.installApp).toHaveBeenCalledWith(JSON.stringify(offered[1])));
});
