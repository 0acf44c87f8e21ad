/*
 * Lists the archived charges and lets the customer restore them. It reads the same store as the
 * main list and keeps only the records whose archive flag is set. The button above the list
 * switches a mode in which the rows offer recovery instead of opening. A successful recovery
 * clears the flag in the store, so the charge no longer belongs here.
 */
import { useState } from 'react';
import type { ScreenProps } from '@/core/navigation';
import { ListScreen } from '@/journeys/lists/ListScreen';
import { RecordList } from '@/journeys/lists/RecordList';
import { useRecords } from '@/journeys/lists/records';
import type { PixChargeRecord } from '../operations';
import { recover } from './archive';
import { ChargeRow } from './ChargeRow';
import { chargeListProps, isArchived, PixChargeStore } from './records';

/** Archived charges, which can no longer be paid. */
export default function PixArchivedTransactionsRequest({ navigation }: ScreenProps) {
  const list = useRecords(PixChargeStore);
  const [editable, setEditable] = useState(false);
  const recovery = (charge: PixChargeRecord) => ({
    label: 'Recuperar',
    icon: 'undo',
    // Cancelling the question or a failed request gives false, and the mode stays on for another
    // try.
    onPress: () => void recover(charge).then((isDone) => isDone && setEditable(false)),
  });
  return (
    <ListScreen header="Cobranças arquivadas">
      <RecordList
        {...chargeListProps}
        list={list}
        belongs={isArchived}
        action={{ label: editable ? 'Cancelar' : 'Recuperar', debounceTime: 0, onPress: () => setEditable(!editable) }}
        empty={{ iconName: 'archive', title: 'Nenhuma cobrança arquivada', text: 'As que você arquivar ficam guardadas aqui.' }}
        renderRow={(charge) => (
          <ChargeRow charge={charge} navigation={navigation} action={editable ? recovery(charge) : undefined} />
        )}
      />
    </ListScreen>
  );
}
