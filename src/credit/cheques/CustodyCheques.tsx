/*
 * Lists a company's cheques in custody in two sections fed by one query, which pulling to refresh
 * repeats. A pressed row hands ChequeImages only the protocol number, and that screen finds the
 * cheque in the list again. Without cheques, the page offers the way to CustodyBuyers.
 */
import { withSlashes } from '@/core/date';
import type { ScreenProps } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { inReais } from '@/core/text';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { ListScreen } from '@/journeys/lists/ListScreen';
import { SectionCards } from '@/journeys/lists/SectionCards';
import { Loaded } from '@/journeys/pages/Loaded';
import { type Cheque, isRejected, listCheques } from './operations';

/**
 * The filters are opposites, so no cheque is left out or shown twice, and the rejected ones come
 * first. If isRejected changes, both sections change with it.
 */
const sectionsOf = (cheques: Cheque[]) => [
  { key: 'rejected', title: 'Rejeitados', data: cheques.filter(isRejected) },
  { key: 'kept', title: 'Em custódia', data: cheques.filter((cheque) => !isRejected(cheque)) },
];

/** The cheques that the customer has deposited for later payment. */
export default function CustodyCheques({ navigation }: ScreenProps) {
  // This is the same operation that ChequeImages selects its one cheque from, so both screens work
  // from the same kind of answer.
  const query = useAnswer(listCheques);
  return (
    <ListScreen header="Cheques em custódia">
      <Loaded
        query={query}
        empty={{ iconName: 'file-dollar', title: 'Nenhum cheque', action: { label: 'Entregar cheques', opens: 'CustodyBuyers' } }}
      >
        {(cheques) => (
          <SectionCards
            sections={sectionsOf(cheques)}
            keyExtractor={({ numeroProtocolo }) => String(numeroProtocolo)}
            onRefresh={query.refetch}
            renderRow={(cheque) => (
              <NavigationLine
                label={cheque.nomeEmitente}
                description={`Para ${withSlashes(cheque.dataApresentacao)}`}
                value={inReais(cheque.valorCheque)}
                onPress={() => navigation.navigate('ChequeImages', { numeroProtocolo: cheque.numeroProtocolo })}
              />
            )}
          />
        )}
      </Loaded>
    </ListScreen>
  );
}
