/*
 * Loads the entry files of all bundles and checks the two registries that they fill: the routes,
 * where a screen may have one owner, and React Native's list of applications.
 */
import { AppRegistry } from 'react-native';
import { expect, test } from 'vitest';
import { BASE_BUNDLE, DynamicRoutes, knownBundles } from '@/core/bundles';
import { startSandbox } from '@/sandbox';

startSandbox();

test('no screen belongs to two bundles', async () => {
  for (const start of Object.values(import.meta.glob('../*.ts'))) await start();
  const { routes } = DynamicRoutes;
  // Without this, an empty table of routes would pass the next check too.
  expect(routes).toHaveProperty('PixPaymentValue');
  expect(Object.keys(routes).filter((screen) => routes[screen].duplicatedOnRoot)).toEqual([]);
});

test("the phone finds the application under its own name, and every other bundle under the bundle's", async () => {
  for (const start of Object.values(import.meta.glob('../*.ts'))) await start();
  // The base bundle is taken out because its application is registered under a different name,
  // which the expected list adds by hand.
  const others = knownBundles().filter((name) => name !== BASE_BUNDLE);
  expect([...AppRegistry.getAppKeys()].sort()).toEqual(['yxofacedetectorcustom', ...others].sort());
});
