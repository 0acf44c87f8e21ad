/*
 * Lists the kinds of money a customer can get in advance. It loads the credit lines and gives them
 * to `anticipations`, whose entries look at these lines to decide whether they are shown.
 */
import type { ScreenProps } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { EntryList } from '@/journeys/entries/EntryList';
import { Loaded } from '@/journeys/pages/Loaded';
import { getCreditLinesForClient } from '../lines/operations';
import { CreditPage } from '../shared/CreditPage';
import { anticipations } from './anticipations';

export default function AnticipationOptions({ navigation }: ScreenProps) {
  const query = useAnswer(getCreditLinesForClient);
  return (
    <CreditPage title="O que você quer antecipar?">
      <Loaded query={query}>
        {({ listaLinhaCredito }) => <EntryList entries={anticipations(listaLinhaCredito)} navigation={navigation} />}
      </Loaded>
    </CreditPage>
  );
}
