/*
 * Checks that the replacement for native screens has a name for each screen that the sources
 * mention, and that its buttons have the right effect on a blocked phone.
 */
import { readdirSync, readFileSync } from 'node:fs';
import { fireEvent, screen } from '@testing-library/react';
import { expect, test } from 'vitest';
import { blockDevice } from '@/base/device/operations';
import { openNativeRelease } from '@/core/authorisation';
import { KovUser } from '@/core/user';
import { startSandbox } from '..';
import { browserHolder } from './holder';
import { placeOf } from './native-screen';

test('the stand-in can name every native screen that the app opens', () => {
  const files = readdirSync('src', { recursive: true }).map((file) => `src/${file}`);
  // The lookbehind skips tests: `a.tsx` is read, `a.test.tsx` isn't.
  const texts = files.filter((file) => /(?<!\.test)\.tsx?$/.test(file)).map((file) => readFileSync(file, 'utf8'));
  const named = texts.flatMap((text) => [
    ...text.matchAll(/(tela\/\w+)\//g),
    ...text.matchAll(/NATIVE_SCREEN, target: '(\w+)'/g),
  ]);
  const actions = [...new Set(named.map(([, action]) => action))];
  // Without this, a pattern that no longer matches anything would let the next check pass on an
  // empty list.
  expect(actions.length).toBeGreaterThan(20);
  expect(actions.filter((action) => !placeOf(action))).toEqual([]);
});

test('a company can release a blocked phone, for which the app has no screens of its own', async () => {
  const { phone, logIn } = startSandbox();
  await logIn('aurora');
  phone.holder = browserHolder;
  await blockDevice({ idDispositivo: '1' });
  // Going back comes first, because it leaves the phone blocked and the release can still be tried
  // afterwards.
  for (const [button, status] of [
    ['Voltar ao aplicativo', 'NAO_AUTORIZADO'],
    ['Liberar este telefone', 'QUARENTENA'],
  ]) {
    const returned = openNativeRelease();
    fireEvent.click(await screen.findByText(button));
    await returned;
    expect(KovUser.statusAuthorizationFinancialTransactions).toBe(status);
  }
});
