/*
 * Holds the state behind the notification switch. A change shows at once and goes to the shell,
 * whose reported status then replaces it and is stored in the account.
 */
import { useState } from 'react';
import { AccountManagerPersistenceAS as accounts } from '@/core/accounts';
import { KovRNNotificationManager } from '@/core/shell';
import { KovUser } from '@/core/user';

/** Whether the account in use receives notifications. The phone's own setting has priority. */
export function useNotificationStatus(): [isOn: boolean, change: (on: boolean) => void] {
  // Fixed at the first render, so that a late answer is stored for the account that asked.
  const [account] = useState(KovUser.account);
  // A missing setting counts as on; only an explicit false is off.
  const [isOn, setOn] = useState(account?.notification !== false);
  const settle = (status: boolean) => {
    setOn(status);
    if (account) void accounts.updateAccountNotificationStatus(account, status);
  };
  return [
    isOn,
    (on) => {
      setOn(on);
      KovRNNotificationManager.setNotificationStatus(on, settle);
    },
  ];
}
