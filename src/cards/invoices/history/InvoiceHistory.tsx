/*
 * Lists an account's invoices by month and puts the future ones behind a single line with their
 * sum. One request supplies both: splitMonths divides its months, the past ones go into the list,
 * and the future ones travel to "NextMonths" as a route parameter, so that screen needn't load
 * them again.
 */
import { View } from 'react-native';
import type { ScreenProps } from '@/core/navigation';
import { writeMoney } from '@/core/text';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { Caption } from '@/design-system/components/text/Caption';
import { ListScreen } from '@/journeys/lists/ListScreen';
import { CardRows } from '@/journeys/pages/CardRows';
import { Loaded } from '@/journeys/pages/Loaded';
import { useInvoiceList } from '../model/queries';
import { translate } from '../model/texts';
import { InvoiceHistoryList } from './InvoiceHistoryList';
import { splitMonths, totalOf } from './months';

export default function InvoiceHistory({ navigation, route }: ScreenProps<{ cardAccountNumber: number }>) {
  const list = useInvoiceList();
  // Runs before the data has arrived, too, hence the empty default. The account is converted
  // because splitMonths compares it with `===`, and a string would match no invoice.
  const { past, futureInvoices } = splitMonths(list.data?.meses ?? [], Number(route.params.cardAccountNumber));
  // The asterisk after the sum refers to the caption below it. The block is used as the list's
  // header if there are future invoices.
  const coming = (
    <View style={{ paddingTop: 16, gap: 8 }}>
      <CardRows>
        <NavigationLine
          label={translate('invoices.nextMonths')}
          value={`${writeMoney(totalOf(futureInvoices.flatMap(({ faturasMes = [] }) => faturasMes)))}*`}
          onPress={() => navigation.navigate('NextMonths', { futureInvoices })}
        />
      </CardRows>
      <Caption>* Só as parcelas de compras já feitas.</Caption>
    </View>
  );
  return (
    <ListScreen header="Histórico de faturas">
      <Loaded query={list}>
        {() => <InvoiceHistoryList months={past} header={futureInvoices.length ? coming : undefined} navigation={navigation} />}
      </Loaded>
    </ListScreen>
  );
}
