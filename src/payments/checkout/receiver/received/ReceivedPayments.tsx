/*
 * Lists the payments received in a chosen period, by month, with a search and the totals above.
 * The period is the argument of the query, so choosing another one asks for another list. Rows,
 * totals and search share that one answer.
 */
import { useState } from 'react';
import { View } from 'react-native';
import type { ScreenProps } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { SelectButtons } from '@/design-system/components/choice/SelectButtons';
import { useReais } from '@/journeys/amounts/amounts';
import { ListScreen } from '@/journeys/lists/ListScreen';
import { RecordList } from '@/journeys/lists/RecordList';
import { inOnePage } from '@/journeys/lists/records';
import { byMonth } from '@/journeys/lists/sections';
import type { Search } from '@/journeys/lists/useFound';
import { Details, fact } from '@/journeys/pages/Details';
import { totalsOf } from '../shared/totals';
import type { Received } from './operations';
import { ReceivedRow } from './ReceivedRow';
import { loadReceived } from './received';

/**
 * The ids are the numbers of days as text. They serve as button ids and, through Number, as the
 * argument of loadReceived.
 */
const PERIODS = [
  { id: '7', label: '7 dias' },
  { id: '30', label: '30 dias' },
  { id: '90', label: '90 dias' },
  { id: '365', label: '1 ano' },
];

const idOf = (received: Received) => String(received.numeroPagamentoSolicitacao);
/**
 * Months go by the day of payment, even for a sale that is credited in a later one.
 */
const grouping = byMonth((received: Received) => received.dataPagamento);
const search: Search<Received> = {
  placeholder: 'Pagador ou cobrança',
  // Either text can match, so a payment is found by its payer or by the name of its charge.
  textsOf: (received) => [received.nomePagador, received.nomeSolicitacaoPagamento],
};

/** All payments of a period. */
export default function ReceivedPayments({ navigation }: ScreenProps) {
  // Must be one of the ids in PERIODS. onSelect falls back to the present value when it gets an
  // empty selection, so a period stays chosen.
  const [days, setDays] = useState('30');
  const query = useAnswer(loadReceived, Number(days));
  const reais = useReais();
  // An empty list stands in until data arrives, but the header shows no totals then. It also drops
  // them during a search, since they are for the whole period and not for the rows found.
  const { received, coming } = totalsOf(query.data ?? []);
  return (
    <ListScreen header="Recebimentos">
      <RecordList
        list={inOnePage(query, query.data, idOf)}
        grouping={grouping}
        search={search}
        tools={
          <SelectButtons
            accessibilityLabel="Período"
            options={PERIODS}
            checkedIds={new Set([days])}
            onSelect={([id = days]) => setDays(id)}
          />
        }
        header={(term) =>
          !term && query.data?.length ? (
            <View style={{ marginTop: 12 }}>
              <Details
                details={[...fact('Total recebido', reais(received)), ...fact('A receber', coming > 0 && reais(coming))]}
              />
            </View>
          ) : null
        }
        empty={{
          iconName: 'coins',
          title: 'Nada recebido neste período',
          text: 'Os pagamentos das suas cobranças aparecem aqui.',
        }}
        renderRow={(received) => <ReceivedRow received={received} navigation={navigation} />}
      />
    </ListScreen>
  );
}
