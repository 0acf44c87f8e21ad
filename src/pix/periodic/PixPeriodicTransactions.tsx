/*
 * Lists the scheduled payments of repeated Pix and opens the series of the one that is pressed.
 * The records come from the caller or are loaded through periodicPix, and useRecords serves both
 * cases. Grouping, search and the payee's text come from the periodic module, so the screen itself
 * only lays out the rows.
 */
import { useState } from 'react';
import type { ScreenProps } from '@/core/navigation';
import { inReais } from '@/core/text';
import { useTokens } from '@/design-system/theme';
import { ListScreen } from '@/journeys/lists/ListScreen';
import { RecordList } from '@/journeys/lists/RecordList';
import { RecordRow } from '@/journeys/lists/RecordRow';
import { useRecords } from '@/journeys/lists/records';
import type { PixPeriodicRecord } from './operations';
import { grouping, payeeOf, periodicPix, search } from './periodic';

/** The list, if the caller has already loaded it. */
type Props = ScreenProps<{ periodicTransactions?: PixPeriodicRecord[] }>;

/**
 * Shown in place of the rows when there is nothing to list, with a way to start a payment.
 */
const empty = {
  iconName: 'ui-information',
  title: 'Você não possui nenhum Pix agendado.',
  text: 'Os Pix que você escolhe repetir toda semana ou todo mês aparecem aqui.',
  action: { label: 'Fazer um Pix', opens: 'PixReceiverIdentification' },
} as const;

/** All scheduled payments that belong to a series, by month. */
export default function PixPeriodicTransactions({ navigation, route: { params } }: Props) {
  // Kept as state rather than read from the parameters each time, because the list must be dropped
  // once a series has been opened.
  const [given, setGiven] = useState(params?.periodicTransactions);
  const list = useRecords(periodicPix, given);
  const { ColorIconWarning } = useTokens();

  function open(series: PixPeriodicRecord) {
    navigation.navigate('PixScheduledSeries', { series });
    // A payment may be cancelled there, so the given list is no longer valid.
    setGiven(undefined);
  }

  // The search disappears only when the list is known to be empty. While records is still
  // undefined, it stays in place.
  return (
    <ListScreen header="Pix periódicos">
      <RecordList
        list={list}
        grouping={grouping}
        search={list.records?.length === 0 ? undefined : search}
        empty={empty}
        renderRow={(record) => (
          <RecordRow
            title="Pix - Periódico agendado"
            amount={inReais(record.valor)}
            amountColor={ColorIconWarning}
            lines={[['Agendado para', record.dataLiquidacao], [payeeOf(record)]]}
            onPress={() => open(record)}
          />
        )}
      />
    </ListScreen>
  );
}
