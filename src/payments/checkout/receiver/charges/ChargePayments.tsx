/*
 * Shows the payments of a charge as a searchable list, reached from LatestPayments when there are
 * more than fit there. The whole answer is treated as a single page, so nothing further is loaded
 * on scrolling.
 */
import type { ScreenProps } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { ListScreen } from '@/journeys/lists/ListScreen';
import { RecordList } from '@/journeys/lists/RecordList';
import { inOnePage } from '@/journeys/lists/records';
import type { Search } from '@/journeys/lists/useFound';
import { type ChargeParams, loadPayments } from './charges';
import type { ChargePayment } from './operations';
import { PaymentRow } from './PaymentRow';

/**
 * Converted to text for the list, which uses it to identify a payment.
 */
const idOf = ({ numeroPagamento }: ChargePayment) => String(numeroPagamento);
/**
 * Matches the payer's name, not amounts or dates.
 */
const search: Search<ChargePayment> = { placeholder: 'Busque pelo pagador', textsOf: ({ nomePagador }) => [nomePagador] };

/** All payments of one charge. */
export default function ChargePayments({ navigation, route }: ScreenProps<ChargeParams>) {
  const query = useAnswer(loadPayments, route.params.numberReceivePayment);
  return (
    <ListScreen header="Pagamentos">
      <RecordList
        list={inOnePage(query, query.data, idOf)}
        search={search}
        empty={{ iconName: 'coins', title: 'Esta cobrança ainda não foi paga' }}
        renderRow={(payment) => <PaymentRow payment={payment} navigation={navigation} />}
      />
    </ListScreen>
  );
}
