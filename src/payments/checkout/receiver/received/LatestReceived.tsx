/*
 * Summarises the last 30 days of income as a part of another screen: totals, the first three
 * payments and a link to the full list. The totals are taken from the whole loaded list, not from
 * the three rows.
 */
import type { Navigation } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { SimpleLine } from '@/design-system/components/line/SimpleLine';
import { useReais } from '@/journeys/amounts/amounts';
import { CardRows } from '@/journeys/pages/CardRows';
import { Loaded } from '@/journeys/pages/Loaded';
import { totalsOf } from '../shared/totals';
import { ReceivedRow } from './ReceivedRow';
import { loadReceived } from './received';

/**
 * Days asked for, and rows shown out of what they bring.
 */
const [DAYS, SHOWN] = [30, 3];

export function LatestReceived({ navigation }: { navigation: Navigation }) {
  const query = useAnswer(loadReceived, DAYS);
  const reais = useReais();
  return (
    <Loaded query={query} isPart>
      {(list) => {
        // coming gets a line when it is above zero. Inside the slice below, received is a single
        // payment and hides this total of the same name.
        const { received, coming } = totalsOf(list);
        return (
          <CardRows title={`Últimos ${DAYS} dias`}>
            <SimpleLine label="Total recebido" value={reais(received)} />
            {coming > 0 && <SimpleLine label="A receber" value={reais(coming)} />}
            {list.slice(0, SHOWN).map((received) => (
              <ReceivedRow key={received.numeroPagamentoSolicitacao} received={received} navigation={navigation} />
            ))}
            <NavigationLine label="Todos os recebimentos" onPress={() => navigation.navigate('ReceivedPayments')} />
          </CardRows>
        );
      }}
    </Loaded>
  );
}
