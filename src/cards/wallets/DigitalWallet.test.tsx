/*
 * Opens the wallet screen with the platform flag set to iOS and the wallet module taken out of the
 * shell, then checks that the Google Pay line is absent.
 */
import { screen } from '@testing-library/react';
import { expect, it, vi } from 'vitest';
import { installShell } from '@/core/shell';
import { see } from '@/journeys/flow/testing';
import { sandbox } from '@/journeys/testing';
import { giveCardPassword, logInWithCard, openCards, prepareCards } from '../testing';

vi.mock('@/core/device', async (original) => ({ ...(await original<object>()), IS_IOS: true }));

prepareCards();

it("doesn't offer Google Pay on iPhones, which have none", async () => {
  installShell({ ...sandbox.phone, KovRNGooglePay: undefined });
  await logInWithCard('marina');
  await openCards('DigitalWallet');
  await giveCardPassword();
  // Waiting for this line first shows that the rows have rendered, so the next check can't pass on
  // a page that is still loading.
  await see('Pagamentos no WhatsApp');
  expect(screen.queryByText('Adicionar ao Google Pay')).toBeNull();
});
