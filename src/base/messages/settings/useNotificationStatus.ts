import { useState } from 'react';
import { AccountManagerPersistenceAS as accounts } from '@/core/accounts';
import { KovRNNotificationManager } from '@/core/shell';
import { KovUser } from '@/core/user';

/** Whether the account in use gets notifications. The phone has the last word on that. */
export function useNotificationStatus(): [isOn: boolean, change: (on: boolean) => void] {
  const [account] = useState(KovUser.account);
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
