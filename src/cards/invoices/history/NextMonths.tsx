/*
 * Shows the future months handed over by the history screen and loads nothing itself, so it can't
 * be opened without the `futureInvoices` parameter.
 */
import type { ScreenProps } from '@/core/navigation';
import { ListScreen } from '@/journeys/lists/ListScreen';
import type { InvoiceMonth } from '../model/operations';
import { translate } from '../model/texts';
import { InvoiceHistoryList } from './InvoiceHistoryList';

export default function NextMonths({ navigation, route }: ScreenProps<{ futureInvoices: InvoiceMonth[] }>) {
  return (
    <ListScreen header={translate('invoices.nextMonths')}>
      <InvoiceHistoryList months={route.params.futureInvoices} navigation={navigation} />
    </ListScreen>
  );
}
