import { Button } from '@/design-system/components/press/Button';
import { ScreenForm } from '@/journeys/asking/ScreenForm';
import { AccountFields, type AccountValues } from '@/journeys/bank-account';
import { run } from '@/journeys/task/run';
import { newPayment } from '../payment/draft';
import { resolveAccount } from '../payment/payee/account/resolveAccount';
import { getCurrentDate } from '../shared/customer';
import { PAYMENT_ORIGIN } from '../shared/tables';
import { TabPage } from './TabPage';
import type { TabProps } from './tabs';

/** For who knows the payee's account, but no key. */
export function AccountTab({ safeMode, onPayment }: TabProps) {
  async function find(values: AccountValues) {
    const payee = await run(() => resolveAccount(values));
    if (payee) onPayment(newPayment(payee, PAYMENT_ORIGIN.MANUAL, getCurrentDate(), { safeMode }));
  }
  return (
    <TabPage footer={<Button label="AVANÇAR" width="auto" onPressFormBehavior="submit" />}>
      <ScreenForm onSubmit={(values) => void find(values as AccountValues)}>
        <AccountFields />
      </ScreenForm>
    </TabPage>
  );
}
