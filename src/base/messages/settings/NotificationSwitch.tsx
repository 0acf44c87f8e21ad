/*
 * Draws the main notification switch and asks for permission before it is turned on. `change` is
 * called only after consent, so a refusal leaves `isOn` as it was.
 */
import { useState } from 'react';
import { SettingSwitch } from '@/base/shared/drawn/SettingSwitch';
import { mayNotify } from './mayNotify';
import type { useNotificationStatus } from './useNotificationStatus';

/** Can only be switched on if the phone allows notifications. */
export function NotificationSwitch({ status: [isOn, change] }: { status: ReturnType<typeof useNotificationStatus> }) {
  const [isAsking, setAsking] = useState(false);

  async function changeSwitchNotifications(next: boolean) {
    setAsking(true);
    // Switching off needs no permission. A request that fails counts as a refusal, and the catch
    // also makes sure that the loading state ends.
    const isAllowed = !next || (await mayNotify().catch(() => false));
    setAsking(false);
    if (isAllowed) change(next);
  }
  return (
    <SettingSwitch
      externalControl
      iconName="ui-notification"
      title="Receber notificações"
      loading={isAsking}
      value={isOn}
      onValueChange={(next) => void changeSwitchNotifications(next)}
    />
  );
}
