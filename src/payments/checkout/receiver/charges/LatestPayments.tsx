/*
 * Summarises a charge's payments inside ChargeDetail: totals, the first rows and a link to the
 * full list. It loads nothing itself, so it changes when its parent passes newer payments.
 */
import type { Navigation } from '@/core/navigation';
import { writeMoney } from '@/core/text';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { SimpleLine } from '@/design-system/components/line/SimpleLine';
import { CardRows } from '@/journeys/pages/CardRows';
import { totalsOf } from '../shared/totals';
import type { ChargePayment } from './operations';
import { PaymentRow } from './PaymentRow';

/**
 * With two payments both are shown and there is no link; with five, two appear and the link reads
 * "Ver os 5 pagamentos".
 */
const SHOWN = 2;

interface Props {
  number: number;
  payments: ChargePayment[];
  navigation: Navigation;
}

export function LatestPayments({ number, payments, navigation }: Props) {
  // Covers the payments that are cut off below as well.
  const { received, coming } = totalsOf(payments);
  return (
    <CardRows title={`Total recebido: ${writeMoney(received)}`}>
      {coming > 0 && <SimpleLine label="A receber" value={writeMoney(coming)} />}
      {payments.slice(0, SHOWN).map((payment) => (
        <PaymentRow key={payment.numeroPagamento} payment={payment} navigation={navigation} />
      ))}
      {payments.length > SHOWN && (
        <NavigationLine
          label={`Ver os ${payments.length} pagamentos`}
          onPress={() => navigation.navigate('ChargePayments', { numberReceivePayment: number })}
        />
      )}
    </CardRows>
  );
}
