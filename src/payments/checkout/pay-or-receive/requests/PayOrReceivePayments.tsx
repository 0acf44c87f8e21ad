/*
 * Lists the payments a request has received, grouped by month. The months of the answer are joined
 * to one list by `withMonths`, and `byItsMonth` separates them again for display.
 */
import type { ScreenProps } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { inReais } from '@/core/text';
import { ListScreen } from '@/journeys/lists/ListScreen';
import { RecordList } from '@/journeys/lists/RecordList';
import { RecordRow } from '@/journeys/lists/RecordRow';
import { inOnePage } from '@/journeys/lists/records';
import { requestPaymentDetail } from './operations';
import { byItsMonth, withMonths } from './records';

export default function PayOrReceivePayments({ route }: ScreenProps<{ id: number }>) {
  const query = useAnswer(requestPaymentDetail, { id: route.params.id });
  // Payments have no id, so their place in the joined list becomes their key. Two payments with
  // the same name, date and amount thus remain two rows. Until the answer arrives, `payments` is
  // undefined.
  const payments = query.data && withMonths(query.data.pagamentos).map((payment, place) => ({ ...payment, place }));
  return (
    <ListScreen header="Pagamentos recebidos">
      <RecordList<NonNullable<typeof payments>[number], never>
        list={inOnePage(query, payments, ({ place }) => String(place))}
        grouping={byItsMonth}
        empty={{
          iconName: 'banking-bill-paid-1',
          title: 'Ninguém pagou ainda',
          text: 'Cada pagamento aparece aqui assim que chega.',
        }}
        renderRow={({ nome, data, valor }) => <RecordRow title={nome} amount={inReais(valor)} tone="credit" lines={[[data]]} />}
      />
    </ListScreen>
  );
}
