import { NotificationSwitch } from '@/base/messages/settings/NotificationSwitch';
import { useNotificationStatus } from '@/base/messages/settings/useNotificationStatus';
import { SettingSwitch } from '@/base/shared/drawn/SettingSwitch';
import { Divider } from '@/design-system/components/line/Divider';
import { showAmounts, useAmountsShown } from '@/journeys/amounts/amounts';

export function Adjustments() {
  const isShown = useAmountsShown();
  return (
    <>
      <NotificationSwitch status={useNotificationStatus()} />
      <Divider />
      <SettingSwitch
        externalControl
        iconName="password-opened-eye"
        title="Mostrar valores no início"
        value={isShown}
        onValueChange={showAmounts}
      />
    </>
  );
}
