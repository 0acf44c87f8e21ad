/*
 * Draws a card with two switches, for notifications and for showing amounts. Both states come from
 * hooks, so the card keeps none itself, and a tap on the second switch goes straight to
 * showAmounts.
 */
import { NotificationSwitch } from '@/base/messages/settings/NotificationSwitch';
import { useNotificationStatus } from '@/base/messages/settings/useNotificationStatus';
import { SettingSwitch } from '@/base/shared/drawn/SettingSwitch';
import { showAmounts, useAmountsShown } from '@/journeys/amounts/amounts';
import { CardRows } from '@/journeys/pages/CardRows';

export function Adjustments() {
  const isShown = useAmountsShown();
  return (
    <CardRows>
      <NotificationSwitch status={useNotificationStatus()} />
      <SettingSwitch
        externalControl
        iconName="password-opened-eye"
        title="Mostrar valores no início"
        value={isShown}
        onValueChange={showAmounts}
      />
    </CardRows>
  );
}
