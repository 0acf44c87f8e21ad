/*
 * Shows who paid and the refunds made of that payment, a row for each with its date and amount.
 * The refunds come with the route params from ReceivedPaymentDetail and are not requested again,
 * so the list is as fresh as the details that opened it.
 */
import { DateUtil } from '@/core/date';
import type { ScreenProps } from '@/core/navigation';
import { inReais } from '@/core/text';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { CardRows } from '@/journeys/pages/CardRows';
import { Details } from '@/journeys/pages/Details';
import { useTrackedView } from '../../shared/tracking';
import { Page } from '../shared/Page';
import type { Devolution } from './operations';
import { type Payer, payerFacts, receiptOfPayment } from './received';

type Props = ScreenProps<{ devolutionInfo: Payer & { listaDevolucoes: Devolution[] }; paymentNumber: number }>;

/** Refunds of a payment. Each one opens its receipt. */
export default function DevolutionList({ navigation, route }: Props) {
  useTrackedView(route);
  // Renamed because receiptOfPayment expects numeroPagamento. Together with numeroDevolucao it
  // asks for the receipt of that refund, whereas the payment number alone asks for the payment's
  // own.
  const { devolutionInfo, paymentNumber: numeroPagamento } = route.params;
  const { listaDevolucoes } = devolutionInfo;
  return (
    <Page title="Devoluções">
      <Details details={payerFacts(devolutionInfo)} />
      <CardRows empty={{ iconName: 'undo', title: 'Nenhuma devolução', text: 'Nada deste pagamento foi devolvido.' }}>
        {listaDevolucoes.map(({ numeroDevolucao, dataDevolucao, valorDevolucao }) => (
          <NavigationLine
            key={numeroDevolucao}
            label={DateUtil.format(dataDevolucao)}
            value={inReais(valorDevolucao)}
            onPress={receiptOfPayment({ numeroPagamento, numeroDevolucao }, navigation).open}
          />
        ))}
      </CardRows>
    </Page>
  );
}
