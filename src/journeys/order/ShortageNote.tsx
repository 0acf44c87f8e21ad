import { View } from 'react-native';
import { type Cents, Money, writeMoney } from '@/core/text';
import { useAlert } from '@/design-system/accessibility';
import { type Funds, redeemedFor } from '../balances/funds';
import { firstPayment } from '../movement/cost';
import { isForLater, isIncoming, isSaving, type Movement } from '../movement/movement';
import { Note } from '../pages/Note';
import { BALANCE_TYPES, currentSource, type PaymentSource } from '../source/source';
import { useSources } from '../source/useSources';

/** The bank doesn't tell companies how much they can overdraw, nor what it redeems first. */
const UNKNOWN_OVERDRAFT = 'O restante pode sair do limite da conta, com juros.';

/** Where the bank takes the money from if the account has too little for a payment. Customers have to know that before they sign. */
export function ShortageNote(movement: Movement) {
  const { source } = movement;
  const amount = firstPayment(movement.amount);
  const isDebitedNow = source?.kind === BALANCE_TYPES.SALDO_DISPONIVEL && !isForLater(movement) && !isIncoming(movement);
  if (!isDebitedNow || amount === undefined) return null;
  return <Shortage source={source} amount={amount} isLimit={movement.isLimit} mayBorrow={!isSaving(movement)} />;
}

interface Props extends Pick<Movement, 'isLimit'> {
  source: PaymentSource;
  amount: Cents;
  mayBorrow: boolean;
}

function Shortage({ source, amount, isLimit, mayBorrow }: Props) {
  // The balance may not have been known yet when the customer chose the account.
  const { funds } = currentSource(useSources(), source);
  const text = funds && shortageText(amount, funds, { isLimit, mayBorrow });
  const warning = text && `Falta saldo na conta. ${text}`;
  const alert = useAlert(warning); // since screen readers begin at the password, which comes after it
  return warning ? (
    <View {...alert}>
      <Note>{warning}</Note>
    </View>
  ) : null;
}

function shortageText(amount: Cents, funds: Funds, { isLimit, mayBorrow }: Pick<Props, 'isLimit' | 'mayBorrow'>): string {
  const write = (part: Cents) => `${isLimit ? 'até ' : ''}${writeMoney(part)}`;
  const redeemed = redeemedFor(amount, funds);
  const missing = Money.minus(amount, funds.own);
  const { overdraftLeft } = funds;
  if (overdraftLeft !== undefined && missing > (mayBorrow ? overdraftLeft : 0))
    return 'Este valor passa do que você pode usar agora.';
  const lent = overdraftLeft === undefined ? UNKNOWN_OVERDRAFT : `O limite da conta cobre ${write(missing)}, com juros.`;
  return [
    redeemed > 0 && `O banco resgata ${write(redeemed)} dos seus investimentos, já sem o Imposto de Renda.`,
    missing > 0 && (mayBorrow ? lent : 'O banco pode recusar.'),
  ]
    .filter(Boolean)
    .join(' ');
}
