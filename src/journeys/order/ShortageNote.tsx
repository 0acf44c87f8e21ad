import { type Cents, Money, writeReais } from '@/core/text';
import { type Funds, redeemedFor } from '../balances/funds';
import { firstPayment } from '../movement/cost';
import { isForLater, isIncoming, isSaving, type Movement } from '../movement/movement';
import { Note } from '../pages/Note';
import { BALANCE_TYPES, type PaymentSource, sourceId } from '../source/source';
import { useSources } from '../source/useSources';

/** Where the bank takes the money from if the account has too little for a payment. Customers have to know that before they sign. */
export function ShortageNote(movement: Movement) {
  const { source } = movement;
  const amount = firstPayment(movement.amount);
  const isDebitedNow = source?.kind === BALANCE_TYPES.SALDO_DISPONIVEL && !isForLater(movement) && !isIncoming(movement);
  if (!isDebitedNow || amount === undefined) return null;
  return <Shortage {...{ source, amount }} isLimit={movement.isLimit} mayBorrow={!isSaving(movement)} />;
}

interface Props extends Pick<Movement, 'isLimit'> {
  source: PaymentSource;
  amount: Cents;
  mayBorrow: boolean;
}

function Shortage({ source, amount, isLimit, mayBorrow }: Props) {
  // The balance may not have been known yet when the customer chose the account.
  const { funds } = useSources().find((each) => sourceId(each) === sourceId(source)) ?? source;
  const text = funds && shortageText(amount, mayBorrow ? funds : { ...funds, overdraftLeft: funds.overdraftLeft && 0 }, isLimit);
  return text ? <Note>{`Falta saldo na conta. ${text}`}</Note> : null;
}

function shortageText(amount: Cents, funds: Funds, isLimit = false): string {
  const write = (part: Cents) => `${isLimit ? 'até ' : ''}${writeReais(part)}`;
  const redeemed = redeemedFor(amount, funds);
  const lent = Money.minus(amount, funds.own);
  if (funds.overdraftLeft !== undefined && lent > funds.overdraftLeft) return 'Este valor passa do que você pode usar agora.';
  return [
    redeemed > 0 && `O banco resgata ${write(redeemed)} dos seus investimentos, já sem o Imposto de Renda.`,
    lent > 0 && funds.overdraftLeft !== undefined && `O limite da conta cobre ${write(lent)}, com juros.`,
  ]
    .filter(Boolean)
    .join(' ');
}
