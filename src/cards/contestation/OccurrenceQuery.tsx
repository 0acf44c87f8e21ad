/*
 * Lists the disputes of one card account, with the state and protocol of each, and leads to a new
 * one. The rows come from the query, or from the route's params as long as the query has no data.
 * The protocol is the key of a row, so it has to be unique within the account.
 */
import type { ScreenProps } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { inReais } from '@/core/text';
import { Button } from '@/design-system/components/press/Button';
import { ListScreen } from '@/journeys/lists/ListScreen';
import { RecordRow } from '@/journeys/lists/RecordRow';
import { SectionCards } from '@/journeys/lists/SectionCards';
import { Loaded } from '@/journeys/pages/Loaded';
import type { Contested } from './operations';
import { loadContested } from './options';

/** The disputed purchases of a card account and the state of each dispute. */
export default function OccurrenceQuery({
  navigation,
  route: { params },
}: ScreenProps<{ cardAccount: number; transactions?: Contested[] }>) {
  // An empty list from the bank still counts as data and replaces the transactions from the
  // params. These are only a stand-by while query.data is undefined.
  const query = useAnswer(loadContested, params.cardAccount);
  // Hands on the same account, so the purchases to choose from belong to the card whose disputes
  // are shown.
  const contest = () => navigation.navigate('ContestationCardSelection', { cardAccountNumber: params.cardAccount });
  // The button is outside Loaded on purpose: it stays usable while the list is loading or if it
  // fails. In the rows, a day such as 09.12.2025 is shown as 09/12/2025.
  return (
    <ListScreen header="Contestações" footer={<Button label="Contestar uma compra" onPress={contest} />}>
      <Loaded
        query={{ ...query, data: query.data ?? params.transactions }}
        empty={{
          iconName: 'file-check',
          title: 'Nenhuma compra contestada',
          text: 'Aqui você acompanha as contestações deste cartão.',
        }}
      >
        {(data) => (
          <SectionCards
            sections={[{ key: 'all', data }]}
            keyExtractor={({ numeroProtocolo }) => numeroProtocolo}
            renderRow={(each) => (
              <RecordRow
                title={each.nomeEstabelecimento}
                amount={inReais(each.valorOriginalAutorizacao)}
                lines={[[each.dataAutorizacao.replaceAll('.', '/'), each.textoSituacao], [`Protocolo ${each.numeroProtocolo}`]]}
              />
            )}
          />
        )}
      </Loaded>
    </ListScreen>
  );
}
