/*
 * Builds the tab with the customer's own funds: notes on what is waiting, the funds held, those
 * already redeemed and a way to cancel a movement. The holdings and the redeemed funds are
 * separate queries, and only the rows of held funds sit inside the holdings' Loaded, so the other
 * sections don't depend on that answer. If no holding is a fund, a message leads to the
 * suggestions through onInvest, which the parent supplies.
 */
import { inPilot } from '@/core/features';
import { KovRenderer, type Navigation } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { Illustration } from '@/design-system/components/icon/Illustration';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { CardRows } from '@/journeys/pages/CardRows';
import { Loaded } from '@/journeys/pages/Loaded';
import { Message } from '@/journeys/pages/Message';
import { TabPage } from '@/journeys/pages/TabPage';
import { useWaiting } from '@/journeys/pendencies/useWaiting';
import { WaitingNote } from '@/journeys/pendencies/WaitingNote';
import { retry } from '@/journeys/task/retry';
import { HoldingRows } from '../../portfolio/HoldingRows';
import { isFund, useHoldings } from '../../portfolio/holdings';
import { report } from '../../shared/events';
import { aboutProduct } from '../../shared/products';
import { makeExtractFundsAlreadyRedeemed } from '../operations';
import { openStatement } from '../position/actions';
import { useFunds } from '../queries';

interface Props {
  navigation: Navigation;
  smartLink?: boolean;
  onInvest(): void;
}

export function MyFunds({ navigation, smartLink, onInvest }: Props) {
  const query = useHoldings();
  // Read without Loaded: rows come from whatever data there is, and the retry row appears only if
  // there is an error and no data.
  const redeemed = useAnswer(makeExtractFundsAlreadyRedeemed);
  const waiting = useWaiting();
  // Goes through the bank's whole fund list, not the holdings, so a fund can get its note before
  // the customer holds any of it. Until that list has loaded this is empty, and only the general
  // note is rendered.
  const ordered = (useFunds().data ?? []).map(({ codigoFundo }) => aboutProduct(codigoFundo)).filter(waiting);

  function cancel() {
    report('Iniciou um cancelamento de movimentação', 'InvestmentFunds');
    // The two paths differ in what they receive: smartLink is passed on only to the
    // CancelTransactions route.
    if (inPilot('PILOTO_MOVIMENTACOES_FUNDOS')) KovRenderer.render('tela/CancelamentoCDB/entrada');
    else navigation.navigate('CancelTransactions', { smartLink, byOtherOptionsMenu: true });
  }

  // Promise.all starts both refetches together and gives TabPage one promise, which is fulfilled
  // only when both are.
  return (
    <TabPage onRefresh={() => Promise.all([query.refetch(), redeemed.refetch()])}>
      <WaitingNote />
      {ordered.map((fund) => (
        <WaitingNote key={fund} about={fund} />
      ))}
      <Loaded query={query} isPart>
        {(products) =>
          products.some(isFund) ? (
            <HoldingRows products={products.filter(isFund)} navigation={navigation} />
          ) : (
            <Message
              picture={<Illustration illustration="nenhum-fundo" size="small" />}
              title="Você ainda não tem fundos"
              text="Veja os que combinam com o seu perfil."
              action={{ label: 'Ver sugestões', onPress: onInvest }}
            />
          )
        }
      </Loaded>
      <CardRows title="Fundos já resgatados">
        {redeemed.data?.map((fund) => (
          <NavigationLine
            key={fund.codigoFundo}
            label={fund.nomeReduzidoFundo}
            description="Ver extrato"
            onPress={() => openStatement(fund, navigation)}
          />
        ))}
        {!redeemed.data && redeemed.error && (
          <NavigationLine
            chevron={false}
            {...retry(redeemed.error, redeemed.refetch)}
            description="Não foi possível carregar estes fundos."
            prefixIconProps={{ name: 'ui-warning' }}
          />
        )}
      </CardRows>
      <CardRows title="Outras opções">
        <NavigationLine label="Cancelar movimentação" prefixIconProps={{ name: 'undo' }} onPress={cancel} />
      </CardRows>
    </TabPage>
  );
}
