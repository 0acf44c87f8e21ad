/*
 * Draws one received payment as a list row for LatestReceived and ReceivedPayments, and opens its
 * details on press.
 */
import { DateUtil } from '@/core/date';
import type { Navigation } from '@/core/navigation';
import { capitalizeWithExceptions, Money } from '@/core/text';
import { useReais } from '@/journeys/amounts/amounts';
import { RecordRow } from '@/journeys/lists/RecordRow';
import { netOf } from '../shared/totals';
import type { Received } from './operations';

export function ReceivedRow({ received, navigation }: { received: Received; navigation: Navigation }) {
  const reais = useReais();
  // Undefined means that there is no net amount to show, and the second line stays empty. A net of
  // 0 would still be shown.
  const net = netOf(received);
  return (
    <RecordRow
      title={capitalizeWithExceptions(received.nomePagador)}
      amount={reais(Money.cents(received.valorPagamento))}
      tone="credit"
      lines={[
        [received.nomeSolicitacaoPagamento, DateUtil.format(received.dataPagamento, 'DD/MM')],
        net === undefined ? [] : ['Valor líquido', reais(net)],
      ]}
      onPress={() => navigation.navigate('ReceivedPaymentDetail', { receiveDetailDataFromHome: received })}
    />
  );
}
