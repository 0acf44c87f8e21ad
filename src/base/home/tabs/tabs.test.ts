import { expect, test, vi } from 'vitest';
import { tabBarIndexes } from '@/base/tabs/indexes';
import { AccessibilityUtil } from '@/core/device';
import { KovUser } from '@/core/user';
import { startSandbox } from '@/sandbox';
import { createTitleFocus } from './focus';
import { generateRoutes } from './tabs';

const labels = () => generateRoutes().map(({ label }) => label);
test.each([
  ['marina', ['FLUXO_MELHORIA_BUSCA'], true],
  ['marina', [], false],
  ['marina', ['ASSISTENTE_VIRTUAL'], false], // this phone can't recognise speech
  ['aurora', [], true],
  ['rafael', ['FLUXO_MELHORIA_BUSCA'], false],
] as const)('the tabs of %s with the pilots %o include the search: %s', async (name, pilots, hasSearch) => {
  await startSandbox().logIn(name);
  Object.assign(KovUser.account ?? {}, { pilotList: [...pilots] });
  expect(labels().includes('Busca')).toBe(hasSearch);
  expect(generateRoutes().map(({ index }) => index)).toContain(tabBarIndexes.HOME);
});

test('the screen reader follows the visible tab, not those that are loading', async () => {
  const focused = vi.spyOn(AccessibilityUtil, 'focusOnView').mockReturnValue();
  const isOn = (header: string) => vi.waitFor(() => expect(focused.mock.lastCall).toEqual([header]));
  const { showTab, accessibilityFocusCallback } = createTitleFocus('Home');
  accessibilityFocusCallback('Olá, Marina', 'home');
  await isOn('home');
  showTab('Menu');
  accessibilityFocusCallback('Menu', 'menu');
  accessibilityFocusCallback('Meu Perfil', 'profile');
  await isOn('menu');
  showTab('Home');
  await isOn('home');
});
