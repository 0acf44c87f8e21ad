import { useEffect } from 'react';
import { KovAsyncStorage } from '@/core/storage';
import { KovUser } from '@/core/user';
import type { ActionPerformer } from '../actions/screen';
import type { Configuration } from '../description/configuration';

const storage = new KovAsyncStorage();

function generateKeyForOverlay(service: string, sheet: string): string {
  const account = KovUser.isUserLoggedIn() ? KovUser.account?.accountPF : undefined;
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
    const key = generateKeyForOverlay(performer.getOstrelParams().serviceName ?? '', sheet);
    let isThere = true;
    async function greet() {
      if ((await storage.get(key)) || !isThere) return;
      void performer.executeAction({ name: 'openBottomSheet', params: { type: 'info', key: sheet } });
      await storage.put(key, 'true');
    }
    greet().catch(() => {}); // if it can't be stored, the customer merely sees the sheet again
    return () => {
      isThere = false;
    };
  }, [sheet, performer]);
}
