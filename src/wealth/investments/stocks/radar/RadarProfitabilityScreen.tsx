/*
 * Shows how the strategy has performed, as one figure for twelve months and as a bar for each
 * month. The two come from separate requests, so one can be on screen while the other is loading
 * or has failed. A failure of the monthly request goes to `useLeavingOnFailure`, while the
 * twelve-month block keeps its own error.
 */
import type { ScreenProps } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { Card } from '@/design-system/components/card/Card';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { AmountHead } from '@/journeys/amounts/AmountHead';
import { writePercent } from '@/journeys/amounts/writePercent';
import { shortPercent } from '@/journeys/charts/axis';
import { BarChart } from '@/journeys/charts/BarChart';
import { Loaded } from '@/journeys/pages/Loaded';
import { Note } from '@/journeys/pages/Note';
import { StocksHeader } from '../shared/StocksHeader';
import { useLeavingOnFailure } from '../shared/sheets';
import { getLastMonthsProfitability, getProfitability } from './operations';

export default function RadarProfitabilityScreen({ navigation }: ScreenProps) {
  const query = useAnswer(getLastMonthsProfitability);
  const year = useAnswer(getProfitability);
  // Watches only the monthly query. The copy of that query given to `Loaded` has its error
  // blanked, so the failure is handled here and not a second time in the chart's place.
  useLeavingOnFailure(query.error, navigation, 'corvane/radar/rentabilidade', 'Erro ao carregar rentabilidade');
  // Labels and values come from the same array, so bars and months stay aligned. Labels shorten
  // the year, so "03/2025" becomes "03/25".
  return (
    <ScreenContainer header={<StocksHeader navigation={navigation} title="Rentabilidade" />}>
      <Loaded shape="amount" query={year} isPart>
        {({ rentabilidadeDozeMeses: result }) => <AmountHead amount={writePercent(result)} text="Radar, nos últimos 12 meses" />}
      </Loaded>
      <Loaded
        shape="chart"
        query={{ ...query, error: null }}
        listIn={({ listaRentabilidades: months }) => months}
        empty={{ iconName: 'business-graph-bar', title: 'Ainda sem resultados', text: 'Eles aparecem ao fim de cada mês.' }}
      >
        {(_, months) => (
          <Card>
            <BarChart
              title="Rentabilidade mês a mês"
              labels={months.map(({ mes }) => mes.replace(/\/\d\d(\d\d)$/, '/$1'))}
              series={[{ name: 'Radar', values: months.map(({ rentabilidade }) => rentabilidade) }]}
              write={writePercent}
              writeTick={shortPercent}
            />
          </Card>
        )}
      </Loaded>
      <Note>A rentabilidade passada não garante a futura.</Note>
    </ScreenContainer>
  );
}
