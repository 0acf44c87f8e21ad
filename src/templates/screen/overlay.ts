/*
 * Opens a sheet named by the description, unless storage holds a mark that it was opened before
 * for this account and service. The mark is looked up asynchronously, so the sheet may open a
 * little after the screen appears.
 */
import { useEffect } from 'react';
import { persisted, plain } from '@/core/storage';
import { KovUser } from '@/core/user';
import type { ActionPerformer } from '../actions/screen';
import type { Configuration } from '../description/configuration';

function generateKeyForOverlay(service: string, sheet: string): string {
  const account = KovUser.isUserLoggedIn() ? KovUser.account?.accountPF : undefined;
  // The account is part of the key, so another customer on the same device has a mark of their
  // own.
  const owner = account
    ? [account.branch, account.branch_digit, account.number, account.number_digit, account.holder].join('')
    : '';
  return `OSTREL_SCREEN_OVERLAY_${owner}:${service}:${sheet}`;
}

/** Opens the sheet that greets customers on their first visit. */
export function useOverlay(configuration: Configuration | undefined, performer: ActionPerformer) {
  const sheet = configuration?.parameters?.screenParams?.overlay;
  useEffect(() => {
    if (typeof sheet !== 'string') return;
    const greeted = persisted(generateKeyForOverlay(performer.getOstrelParams().serviceName ?? '', sheet), plain, 'device');
    // Cleared when the screen goes or the sheet changes, so that a lookup still under way then
    // opens nothing.
    let isThere = true;
    async function greet() {
      if ((await greeted.get()) || !isThere) return;
      void performer.executeAction({ name: 'openBottomSheet', params: { type: 'info', key: sheet } });
      // Set without waiting for the sheet's action to finish.
      await greeted.set('true');
    }
    void greet();
    return () => {
      isThere = false;
    };
  }, [sheet, performer]);
}
