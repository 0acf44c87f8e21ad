import { View } from 'react-native';
import { type Cents, writeMoney } from '@/core/text';
import { Paragraph } from '@/design-system/components/text/Paragraph';
import { Title } from '@/design-system/components/text/Title';
import { AmountField } from '@/journeys/amounts/AmountField';

interface Props {
  /** In cents. */
  amount: Cents;
  payee?: string;
  /** Only set if the payer can choose the amount. */
  onChange?(amount: Cents): void;
}

/** Amount and recipient, at the top of each step. */
export function BillAmount({ amount, payee, onChange }: Props) {
  return (
    <View style={{ gap: 4 }}>
      {onChange ? (
        <AmountField
          name="amount"
          accessibilityLabel="Valor"
          value={amount}
          onChange={onChange}
          check={(cents) => (cents > 0 ? undefined : 'Digite quanto você quer pagar')}
        />
      ) : (
        <Title size="display">{writeMoney(amount)}</Title>
      )}
      {payee ? <Paragraph>{`para ${payee}`}</Paragraph> : null}
    </View>
  );
}
