/*
 * Feeds the shared preview block from the same record store as the full statement, renaming the
 * hook's records and reload to the data and refetch that the block takes.
 */
import type { Navigation } from '@/core/navigation';
import { useRecords } from '@/journeys/lists/records';
import { Latest } from '../shared/Latest';
import { SCREEN_NAMES } from '../shared/tables';
import { idOfEntry, PixStatementStore } from './entries';
import { PixStatementRow } from './PixStatementRow';

/** The last three entries with a link to the full statement. */
export function LatestEntries({ navigation }: { navigation: Navigation }) {
  // Limits the request to 3 entries and, unlike the full statement, passes no start date.
  const { records, error, reload } = useRecords(PixStatementStore, { latest: 3 });
  return (
    <Latest
      query={{ data: records, error, refetch: reload }}
      renderRow={(entry) => <PixStatementRow key={idOfEntry(entry)} transaction={entry} navigation={navigation} />}
      empty={{ iconName: 'fin-pix', title: 'Nenhum Pix ainda', text: 'O que você enviar ou receber aparece aqui.' }}
      all={{ label: 'Ver extrato completo', onPress: () => navigation.navigate(SCREEN_NAMES.PIX_STATEMENT) }}
    />
  );
}
