/*
 * Lists the suggestions it is given, with limit price and stops, and starts a purchase when one is
 * pressed. The pressed suggestion is cut down to the values that identify it, which go to the buy
 * screen as route parameters. The lines under the list, to the explanation, the history and the
 * profitability, are there even when no suggestion is.
 */
import type { Navigation } from '@/core/navigation';
import { inReais } from '@/core/text';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { tell } from '@/journeys/asking/ask';
import { CardRows } from '@/journeys/pages/CardRows';
import { INVOLVED_RISK } from '../adhesion/terms';
import { StockRows } from '../shared/StockRows';
import type { Suggestion } from './operations';
import { type BuyDataRequest, hasStops } from './suggestions';

/**
 * The risk text comes from the adhesion terms, so a change there shows up here too.
 */
const explain = () =>
  tell({
    title: 'Sobre a estratégia Radar',
    text: `Os analistas procuram ações com chance de subir nas próximas semanas e indicam até que preço vale comprar.\n\n${INVOLVED_RISK}`,
    yes: 'OK',
  });

export function RadarSuggestionsList({ navigation, suggestions }: { navigation: Navigation; suggestions: Suggestion[] }) {
  function buy({ codigoTitulo, dataRecomendacao, numeroRecomendacao }: Suggestion) {
    // The number changes its name on the way: `numeroRecomendacao` in the list is
    // `numeroIdentificacao` for the buy screen. The limit price isn't passed on.
    const buyDataRequest: BuyDataRequest = { codigoTitulo, dataRecomendacao, numeroIdentificacao: numeroRecomendacao };
    navigation.push('Buy', { buyDataRequest });
  }
  return (
    <>
      <StockRows
        empty={{
          iconName: 'business-graph-line',
          title: 'Nenhuma sugestão agora',
          text: 'Ative os avisos para saber da próxima.',
        }}
        stocks={suggestions}
        describe={(each) => ({
          description: `Preço limite ${inReais(each.precoLimite)}\n${hasStops(each) ? 'Com stops' : 'Sem stops'}`,
        })}
        onPress={buy}
      />
      <CardRows title="Mais informações">
        <NavigationLine label="Sobre a estratégia Radar" onPress={explain} />
        <NavigationLine label="Histórico de sugestões" onPress={() => navigation.push('SuggestionHistoryScreen')} />
        <NavigationLine label="Rentabilidade" onPress={() => navigation.push('RadarProfitabilityScreen')} />
      </CardRows>
    </>
  );
}
