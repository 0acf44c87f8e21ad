/*
 * Tests findNotices without drawing anything: a sandbox customer logs in, a source of notices is
 * prepared, and the resulting list is examined.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { BASE_BUNDLE } from '@/core/bundles';
import { defineBundle } from '@/core/define-bundle';
import { KovClipboard } from '@/core/files';
import type { Navigation } from '@/core/navigation';
import { KovUser } from '@/core/user';
import { startSandbox } from '@/sandbox';
import { findNotices } from './notices';

const screen = { screen: () => null };
// The bill notice depends on canOpen, so the Payment scene has to be registered. The scenes draw
// nothing, because only navigation is examined.
defineBundle({ name: BASE_BUNDLE, scenes: { Payment: screen, BannerDetailCampaign: screen } });

const navigation = { navigate: vi.fn() } as unknown as Navigation;
const texts = async () => (await findNotices()).map(({ text }) => text);
beforeEach(() => KovUser.clear());

test('a new version of the app is only mentioned once after a login', async () => {
  await startSandbox().logIn('marina');
  KovUser.exibeAvisoVersaoApp = true;
  expect(await texts()).toEqual([expect.stringContaining('nova versão')]);
  expect(await texts()).toEqual([]);
});

test('accepting a campaign opens its details', async () => {
  await startSandbox().logIn('teresa');
  // Teresa's campaign comes first because no version notice is set.
  const [campaign] = await findNotices();
  expect(campaign).toMatchObject({ accept: 'SAIBA MAIS', refuse: 'NÃO, OBRIGADO' });
  campaign.onAccept(navigation);
  // The campaign's banner text becomes the title of the detail screen, and the button's label
  // arrives in capitals.
  const more = { title: campaign.text, buttonText: 'CRIAR OBJETIVO', message: expect.stringContaining('juntar') };
  expect(navigation.navigate).toHaveBeenCalledWith('BannerDetailCampaign', expect.objectContaining(more));
});

// The second code lacks its last digit, 46 instead of 47, so isBillCode refuses it and no notice
// appears.
test.each([
  ['99990.00004 02718.281823 84590.452177 3 00000000048000', 1],
  ['99990.00004 02718.281823 84590.452177 3 0000000004800', 0],
])('a copied bill code can be paid: %s', async (text, notices) => {
  await startSandbox().logIn('marina');
  KovClipboard.setString(text);
  expect(await findNotices()).toHaveLength(notices);
});
