import type { Navigation } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { inReais } from '@/core/text';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { CardRows } from '@/journeys/pages/CardRows';
import { Loaded } from '@/journeys/pages/Loaded';
import { loadPayments } from './charges';
import { PaymentRow } from './PaymentRow';

const SHOWN = 2;

export function LatestPayments({ number, total, navigation }: { number: number; total?: number; navigation: Navigation }) {
  const query = useAnswer(loadPayments, number);
  return (
    <Loaded query={query} isPart empty="left out">
      {(payments) => (
        <CardRows title={`Total recebido: ${inReais(total)}`} empty="never">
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
      )}
    </Loaded>
  );
}
