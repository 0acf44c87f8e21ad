/*
 * Shows the form for a bank account and turns what was entered into a new payment. On submit,
 * `find` reserves an identifier, resolves the account and hands the draft to `onPayment`.
 * Customers outside the relevant pilot see the same kinds of account, but one is sent with an
 * older identifier.
 */
import { Button } from '@/design-system/components/press/Button';
import { ScreenForm } from '@/journeys/asking/ScreenForm';
import { ACCOUNT_KINDS, AccountFields, type AccountValues, accountKinds } from '@/journeys/bank-account';
import { isFurtherHolder } from '@/journeys/bank-account/own-account';
import { TabPage } from '@/journeys/pages/TabPage';
import { bankDay } from '@/journeys/source/bankDay';
import { run } from '@/journeys/task/run';
import { newPayment } from '../payment/draft';
import { resolveAccount } from '../payment/payee/account/resolveAccount';
import { reserveIdentifier } from '../shared/end-to-end/reserveIdentifier';
import { passesPilot } from '../shared/pilots';
import { pixProfile } from '../shared/profile';
import { PAYMENT_ORIGIN } from '../shared/tables';
import type { TabProps } from './tabs';

/**
 * Only the `id` of the payment account is replaced. Its other properties stay, so the choice looks
 * the same to the customer.
 */
const olderAccountKinds = accountKinds.map((kind) =>
  kind.id === ACCOUNT_KINDS.pagamento ? { ...kind, id: ACCOUNT_KINDS.pagamentoOld } : kind,
);

/** Pays to an account, for customers who don't know a Pix key. */
export function AccountTab({ safeMode, onPayment }: Pick<TabProps, 'safeMode' | 'onPayment'>) {
  async function find(values: AccountValues) {
    const payment = await run(async () => {
      // Each submission reserves a new identifier, also when an earlier one has failed.
      const endToEndId = await reserveIdentifier();
      return newPayment(await resolveAccount(values), PAYMENT_ORIGIN.MANUAL, bankDay(), { endToEndId, safeMode });
    });
    // Without a payment from `run`, the customer stays on the form and nothing is passed on.
    if (payment) onPayment(payment);
  }
  return (
    <TabPage footer={<Button label="AVANÇAR" onPressFormBehavior="submit" />}>
      <ScreenForm onSubmit={(values) => void find(values as unknown as AccountValues)}>
        <AccountFields
          kinds={passesPilot(pixProfile().accountKindsPilot) ? accountKinds : olderAccountKinds}
          // The safe mode's login doesn't tell the app which account the customer has.
          knowsCustomer={!safeMode && !isFurtherHolder()}
        />
      </ScreenForm>
    </TabPage>
  );
}
