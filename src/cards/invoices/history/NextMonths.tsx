import type { Navigation } from '@/core/navigation';
import { NavbarHeader } from '@/design-system/components/bar/NavbarHeader';
import { ListScreen } from '@/journeys/lists/ListScreen';
import type { InvoiceMonth } from '../model/operations';
import { translate } from '../model/texts';
import { InvoiceHistoryList } from './InvoiceHistoryList';

interface Props {
  navigation: Navigation;
  route: { params: { futureInvoices: InvoiceMonth[] } };
}

export default function NextMonths({ navigation, route }: Props) {
  return (
    <ListScreen header={<NavbarHeader title={translate('invoices.nextMonths')} />}>
      <InvoiceHistoryList months={route.params.futureInvoices} navigation={navigation} />
    </ListScreen>
  );
}
