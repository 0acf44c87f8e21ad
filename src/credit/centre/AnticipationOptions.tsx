import { useQuery } from '@tanstack/react-query';
import type { ScreenProps } from '@/core/navigation';
import { queryClient } from '@/core/query';
import { EntryList } from '@/journeys/entries/EntryList';
import { Loaded } from '@/journeys/pages/Loaded';
import { linesQuery } from '../lines/operations';
import { CreditPage } from '../shared/CreditPage';
import { anticipations } from './anticipations';

export default function AnticipationOptions({ navigation }: ScreenProps) {
  const query = useQuery(linesQuery, queryClient);
  return (
    <CreditPage title="O que você quer antecipar?">
      <Loaded query={query} shapes={1}>
        {({ listaLinhaCredito = [] }) => <EntryList entries={anticipations(listaLinhaCredito)} navigation={navigation} />}
      </Loaded>
    </CreditPage>
  );
}
