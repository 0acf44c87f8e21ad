/*
 * Shows the transfers of the chosen month. The request has no month in it: the whole list is
 * loaded, and another month only filters it again. The frame, the filter and the text for an empty
 * month all take the month from `useMonths`, so they agree.
 */
import type { ScreenProps } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { ListScreen } from '@/journeys/lists/ListScreen';
import { Loaded } from '@/journeys/pages/Loaded';
import { TabPage } from '@/journeys/pages/TabPage';
import { MonthFrame } from '@/journeys/periods/MonthFrame';
import { useMonths } from '@/journeys/periods/useMonths';
import { fetchDossieAsync } from './operations';
import { RemittanceRows } from './RemittanceRows';

/** All transfers sent and received, by month. */
export default function RemessasCambio({ navigation }: ScreenProps) {
  const months = useMonths();
  const query = useAnswer(fetchDossieAsync);
  // `mesAno` must have the form "032024", because the filter cuts the day and the dot from a date:
  // "05.03.2024" becomes "03.2024", then "032024".
  const { mesAno, monthComplete } = months.period;
  return (
    <ListScreen header="Minhas remessas">
      <MonthFrame months={months} grid={{ fromJanuary: true }} query={query} onLoad={() => void query.refetch()}>
        <TabPage onRefresh={query.refetch}>
          <Loaded
            query={query}
            // A transfer without a date is shown in every month, or nobody would find it.
            listIn={(all) => all.filter(({ dataOperacao = '' }) => ['', mesAno].includes(dataOperacao.slice(3).replace('.', '')))}
            empty={{
              iconName: 'travel-globe',
              title: `Nenhuma remessa em ${monthComplete}`,
              text: 'Escolha outro mês, ou envie dinheiro para o exterior.',
              action: { label: 'Enviar dinheiro', opens: 'CentralVenda' },
            }}
          >
            {(_, list) => <RemittanceRows list={list} navigation={navigation} />}
          </Loaded>
        </TabPage>
      </MonthFrame>
    </ListScreen>
  );
}
