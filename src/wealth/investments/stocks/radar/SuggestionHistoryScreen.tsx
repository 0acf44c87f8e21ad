/*
 * Shows suggestions that have ended, with the date and the gain or loss of each, in one section
 * with stops and one without. The sections come from two requests that run together. If only the
 * request for those with stops fails, the screen still shows the others and says what is missing.
 */
import { withSlashes } from '@/core/date';
import type { ScreenProps } from '@/core/navigation';
import { orFailure, useAnswer } from '@/core/query';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { writePercent } from '@/journeys/amounts/writePercent';
import { Loaded } from '@/journeys/pages/Loaded';
import { NotLoaded } from '@/journeys/pages/NotLoaded';
import { StockRows } from '../shared/StockRows';
import { StocksHeader } from '../shared/StocksHeader';
import { useLeavingOnFailure } from '../shared/sheets';
import { getRecomendationHistoric, getSugestionHistory } from './operations';

async function readHistory() {
  // `orFailure` hands a failure back as a value, so the first request can't make `Promise.all`
  // reject. The second isn't wrapped, so its failure rejects the whole read.
  const [{ data: stopped = [], failure }, plain] = await Promise.all([
    orFailure(getRecomendationHistoric({ quantidadeMeses: 6 })),
    getSugestionHistory(),
  ]);
  // With no plain suggestions to show either, a swallowed failure would look like an empty
  // history, so it is thrown. With two plain ones, those are shown and `lacksStopped` becomes
  // true.
  if (failure && plain.length === 0) throw failure;
  // Sections without stocks are dropped. If both are, `sections` is empty and the text for an
  // empty history applies.
  const sections = [
    { title: 'Com stops', stocks: stopped },
    { title: 'Sem stops', stocks: plain },
  ].filter(({ stocks }) => stocks.length > 0);
  return { sections, lacksStopped: failure !== undefined };
}

export default function SuggestionHistoryScreen({ navigation }: ScreenProps) {
  const query = useAnswer(readHistory);
  useLeavingOnFailure(query.error, navigation, 'corvane/radar/historico', 'Erro ao carregar histórico de sugestões');
  return (
    <ScreenContainer header={<StocksHeader navigation={navigation} title="Histórico" />}>
      <Loaded
        query={{ ...query, error: null }}
        listIn={({ sections }) => sections}
        empty={{ iconName: 'ui-clock', title: 'Nenhuma sugestão encerrada', text: 'O resultado de cada uma aparece aqui.' }}
      >
        {({ sections, lacksStopped }) => (
          <>
            {sections.map((section) => (
              <StockRows
                key={section.title}
                {...section}
                oneByOne
                describe={({ dataRecomendacao, percentualResultado: result }) => {
                  // The word carries the sign, so the number is written without it: -2.5 is a
                  // "Perda" of 2.5. A result of 0 counts as "Ganho".
                  const outcome = `${result < 0 ? 'Perda' : 'Ganho'} de ${writePercent(Math.abs(result))}`;
                  return { description: `${withSlashes(dataRecomendacao)} · ${outcome}` };
                }}
              />
            ))}
            {lacksStopped && <NotLoaded what="as sugestões com stops" />}
          </>
        )}
      </Loaded>
    </ScreenContainer>
  );
}
