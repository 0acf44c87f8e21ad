import type { Navigation } from '@/core/navigation';
import { Money, writeReais } from '@/core/text';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { CardRows } from '@/journeys/pages/CardRows';
import type { ChargePayment } from './operations';
import { PaymentRow } from './PaymentRow';

const SHOWN = 2;

const totalOf = (payments: ChargePayment[]) =>
  Money.sum(payments.map(({ valorPagamento = Number.NaN }) => Money.cents(valorPagamento)));

interface Props {
  number: number;
  payments: ChargePayment[];
  navigation: Navigation;
}

export const LatestPayments = ({ number, payments, navigation }: Props) => (
  <CardRows title={`Total recebido: ${writeReais(totalOf(payments))}`} empty="never">
    {payments.slice(0, SHOWN).map((payment) => (
      <PaymentRow key={payment.numeroPagamento} payment={payment} navigation={navigation} />
    ))}
    {payments.length > SHOWN && (
      <NavigationLine
        chevron
        label={`Ver os ${payments.length} pagamentos`}
        onPress={() => navigation.navigate('ChargePayments', { numberReceivePayment: number })}
      />
    )}
  </CardRows>
);
