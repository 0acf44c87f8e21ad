/*
 * Checks for which customers the search tab appears, and that the home tab is there in each of
 * these cases. The pilots alone don't decide it: aurora has the search without any, and rafael
 * lacks it even with the pilot that gives it to marina.
 */
import { expect, test } from 'vitest';
import { tabBarIndexes } from '@/base/tabs/indexes';
import { KovUser } from '@/core/user';
import { startSandbox } from '@/sandbox';
import { generateRoutes } from './tabs';

const labels = () => generateRoutes().map(({ label }) => label);
test.each([
  ['marina', ['FLUXO_MELHORIA_BUSCA'], true],
  ['marina', [], false],
  ['marina', ['ASSISTENTE_VIRTUAL'], false], // this phone can't recognise speech
  ['aurora', [], true],
  ['rafael', ['FLUXO_MELHORIA_BUSCA'], false],
] as const)('the tabs of %s with the pilots %o include the search: %s', async (name, pilots, hasSearch) => {
  // The login has to come first, because the pilots are then written onto the account in place.
  await startSandbox().logIn(name);
  Object.assign(KovUser.account ?? {}, { pilotList: [...pilots] });
  expect(labels().includes('Busca')).toBe(hasSearch);
  expect(generateRoutes().map(({ index }) => index)).toContain(tabBarIndexes.HOME);
});
