import { useState } from 'react';
import type { Navigation } from '@/core/navigation';
import { NavbarHeader } from '@/design-system/components/bar/NavbarHeader';
import { useTokens } from '@/design-system/theme';
import { ListScreen } from '@/journeys/lists/ListScreen';
import { RecordList } from '@/journeys/lists/RecordList';
import { RecordRow } from '@/journeys/lists/RecordRow';
import { useRecords } from '@/journeys/lists/records';
import type { PixPeriodicRecord } from './operations';
import { amountOf, grouping, payeeOf, periodicPix, search } from './periodic';

interface Props {
  navigation: Navigation;
  /** What the opener has fetched already. */
  route: { params?: { periodicTransactions?: PixPeriodicRecord[] } };
}

const empty = {
  iconName: 'ui-information',
  title: 'Você não possui nenhum Pix agendado.',
  text: 'Os Pix que você escolhe repetir toda semana ou todo mês aparecem aqui.',
};

/** The transfers of the customer's series that are still to come, month by month. */
export default function PixPeriodicTransactions({ navigation, route: { params } }: Props) {
  const [given, setGiven] = useState(params?.periodicTransactions);
  const list = useRecords(periodicPix, given);
  const { ColorIconWarning } = useTokens();

  function open(series: PixPeriodicRecord) {
    navigation.navigate('PixScheduledSeries', { series });
    // It may be cancelled there: from now on only the bank knows the list.
    setGiven(undefined);
  }

  return (
    <ListScreen header={<NavbarHeader title="Pix periódicos" />}>
      <RecordList
        list={list}
        grouping={grouping}
        search={list.records?.length === 0 ? undefined : search}
        empty={empty}
        renderRow={(record) => (
          <RecordRow
            title="Pix - Periódico agendado"
            titleLines={2}
            amount={amountOf(record)}
            amountColor={ColorIconWarning}
            lines={[['Agendado para', record.dataLiquidacao], [payeeOf(record)]]}
            onPress={() => open(record)}
          />
        )}
      />
    </ListScreen>
  );
}
