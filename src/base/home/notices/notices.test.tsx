/*
 * Tests the notices together with HomeNotice, which draws them and notes what was seen. Calling
 * findNotices alone notes nothing, so a notice disappears from later results only after the
 * component has shown it. Each test starts with a cleared user and then logs in to a new sandbox.
 */
import { render, screen } from '@testing-library/react';
import { createElement } from 'react';
import { Platform } from 'react-native';
import { beforeEach, expect, onTestFinished, test, vi } from 'vitest';
import { BASE_BUNDLE } from '@/core/bundles';
import { defineBundle } from '@/core/define-bundle';
import { KovClipboard } from '@/core/files';
import type { Navigation } from '@/core/navigation';
import { findOffers } from '@/core/publisher/operations';
import { KovUser } from '@/core/user';
import { press } from '@/journeys/flow/testing';
import { standBefore, without } from '@/journeys/testing';
import { startSandbox } from '@/sandbox';
import HomeNotice from './HomeNotice';
import { findNotices } from './notices';

const scene = { screen: () => null };
// Without a registered Payment scene, canOpen would suppress the bill notice.
defineBundle({ name: BASE_BUNDLE, scenes: { Payment: scene, BannerDetailCampaign: scene } });

const BILL = '99990.00004 02718.281823 84590.452177 3 00000000048000';

const navigation = { navigate: vi.fn() } as unknown as Navigation;
const texts = async () => (await findNotices()).map(({ text }) => text);
beforeEach(() => {
  KovUser.clear();
  // The mock is shared, so calls from an earlier test could otherwise satisfy a later expectation.
  vi.mocked(navigation.navigate).mockClear();
});

test('each notice is shown once after a login, although the home starts again after every journey', async () => {
  await startSandbox().logIn('marina');
  KovUser.exibeAvisoVersaoApp = true;
  KovClipboard.setString(BILL);
  const home = createElement(HomeNotice, { navigation });
  const first = render(home);
  await screen.findByText(/nova versão/);
  first.unmount();
  // The new component starts at the first notice again. The version notice was noted when it was
  // drawn, so the bill is now first.
  render(home);
  await screen.findByText(/código de barras/);
  expect(await texts()).toEqual([]);
  // The id of a bill notice contains the code, so another bill counts as a new notice.
  KovClipboard.setString(BILL.replace('48000', '49000'));
  expect(await texts()).toEqual([expect.stringContaining('código de barras')]);
});

test('an iPhone reads the clipboard only once after a login, because it asks the customer each time', async () => {
  const { OS } = Platform;
  // The spy both supplies the bill and counts how often the clipboard is read.
  const read = vi.spyOn(KovClipboard, 'getString').mockResolvedValue(BILL);
  // Runs even if an expectation fails, so later tests get the real clipboard and platform back.
  onTestFinished(() => {
    read.mockRestore();
    Object.assign(Platform, { OS });
  });
  Object.assign(Platform, { OS: 'ios' });
  for (const login of [1, 2]) {
    KovUser.clear();
    await startSandbox().logIn('marina');
    // Both calls find the bill, since nothing has drawn it, but the second takes it from the
    // session's store. The count of reads runs on across logins: 1 after the first, 2 after the
    // second.
    expect([(await texts()).length, (await texts()).length, read.mock.calls.length]).toEqual([1, 1, login]);
  }
});

test('accepting a campaign opens its details, and both answers are counted', async () => {
  const { phone, logIn } = startSandbox();
  await logIn('teresa');
  const [campaign] = await findNotices();
  expect(campaign).toMatchObject({ accept: 'SAIBA MAIS', refuse: 'NÃO, OBRIGADO' });
  campaign.onAccept(navigation);
  const more = { title: campaign.text, buttonText: 'CRIAR OBJETIVO', message: expect.stringContaining('juntar') };
  expect(navigation.navigate).toHaveBeenCalledWith('BannerDetailCampaign', expect.objectContaining(more));
  // On the screen a customer gives one answer. Here both handlers are called directly to see each
  // reported.
  campaign.onRefuse?.();
  const counted = phone.reported.filter(([operation]) => operation === 'sendFabricEvent').map(([, , answer]) => answer);
  // The key of each event names the campaign, so only the values are compared.
  expect(counted.flatMap((answer) => Object.values(answer as object))).toEqual(['Sim', 'Não']);
});

test('a campaign can also be accepted if the bank sends no label for that', async () => {
  const { bank, logIn } = startSandbox();
  await logIn('teresa');
  // Without this field, the notice falls back to the label that is pressed below. If the label
  // were empty, press would find no such button.
  standBefore(bank).at(findOffers, without('textoBotaoBanner'));
  render(createElement(HomeNotice, { navigation }));
  await press('SAIBA MAIS');
  expect(navigation.navigate).toHaveBeenCalledWith('BannerDetailCampaign', expect.anything());
});

// Cutting off the last digit makes the code invalid, so the clipboard is ignored.
test.each([
  [BILL, 1],
  [BILL.slice(0, -1), 0],
])('a copied bill code can be paid: %s', async (text, notices) => {
  await startSandbox().logIn('marina');
  KovClipboard.setString(text);
  expect(await findNotices()).toHaveLength(notices);
});
