import { useState } from 'react';
import { useNotificationStatus } from '@/base/messages/settings/useNotificationStatus';
import { Divider } from '@/design-system/components/line/Divider';
import { showAmounts, useAmountsShown } from '@/journeys/amounts';
import { mayNotify } from './mayNotify';
import { SettingSwitch } from './SettingSwitch';

export function Adjustments() {
  const isShown = useAmountsShown();
  return (
    <>
      <NotificationSwitch />
      <Divider />
      <SettingSwitch
        iconName="password-opened-eye"
        title="Mostrar valores no início"
        value={isShown}
        onValueChange={showAmounts}
      />
    </>
  );
}

function NotificationSwitch() {
  const [isOn, change] = useNotificationStatus();
  const [isAsking, setAsking] = useState(false);

  async function changeSwitchNotifications(next: boolean) {
    setAsking(true);
    const isAllowed = !next || (await mayNotify());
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
