/*
 * Confirms a payment by debit from an account. The account line and the order both read the
 * account from the same draft, so what is shown is what gets debited.
 */
import { CardRows } from '@/journeys/pages/CardRows';
import { BALANCE_TYPES } from '@/journeys/source';
import { ACCOUNT_TYPES, PAYMENT_TYPE } from '../../shared/codes';
import { postDebitAccountPaymentConfirmation, postDebitAccountPaymentStarter } from '../operations';
import { type CheckoutProps, useCheckout } from '../useCheckout';
import { AccountLine, useAccounts } from './AccountLine';
import { Confirmation } from './Confirmation';
import { startedBy } from './orders';
import { type Ordering, useConfirmation } from './useConfirmation';

export default function DebitPaymentSummary(props: CheckoutProps) {
  const checkout = useCheckout(props);
  const confirmation = useConfirmation(checkout, PAYMENT_TYPE.DEBITO);
  const { chosen: account } = useAccounts(checkout.draft);
  // Every kind other than savings is sent as a checking account.
  const tipoConta = account.kind === BALANCE_TYPES.POUPANCA ? ACCOUNT_TYPES.SAVINGS : ACCOUNT_TYPES.CHECKING_ACCOUNT;

  // The account is fixed when the order is made during drawing; changing it makes a new order. The
  // start names the account, while the confirmation only needs the payment's number and the
  // password.
  const ordering: Ordering = async (paying) => ({
    account,
    ...startedBy(
      () => postDebitAccountPaymentStarter({ ...paying, tipoConta, numeroVariacaoPoupanca: account.variation }),
      (password, { numeroPagamento }) => postDebitAccountPaymentConfirmation({ numeroPagamento }, password),
    ),
  });

  return (
    <Confirmation confirmation={confirmation} ordering={ordering} means={{ account }}>
      <CardRows>
        <AccountLine checkout={checkout} />
      </CardRows>
    </Confirmation>
  );
}
