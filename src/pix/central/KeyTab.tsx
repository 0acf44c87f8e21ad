/*
 * Lets the customer enter a key, above the recent recipients or, in safe mode, a warning.
 * `onlyKeys` is set if another payment method merely needs the recipient, because the charge of a
 * Pix code would then stay unpaid.
 */
import { Button } from '@/design-system/components/press/Button';
import { TabPage } from '@/journeys/pages/TabPage';
import { KeyEntry } from '../payment/payee/KeyEntry';
import { RecentPayees } from '../payment/payee/known/RecentPayees';
import { SafeModeWarning } from './SafeModeWarning';
import type { TabProps } from './tabs';

export const KeyTab = (props: TabProps) => (
  <TabPage footer={<Button label="AVANÇAR" onPressFormBehavior="submit" />}>
    <KeyEntry
      safeMode={props.safeMode}
      onlyKeys={props.params.onPaymentAlternativeMethod !== undefined}
      onPayment={props.onPayment}
      onPixKeySelected={props.onPixKeySelected}
    />
    {props.safeMode ? <SafeModeWarning /> : <RecentPayees {...props} />}
  </TabPage>
);
