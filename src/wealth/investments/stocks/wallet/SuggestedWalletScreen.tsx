/*
 * Presents the suggested portfolio in two tabs, its shares and its description with the risks, and
 * leads to the purchase from either. Everything about the portfolio comes from one answer, while
 * the customer's limit is loaded separately. Pressing the button checks the market first and
 * mayBuy second, and only then opens the screen for the amount.
 */
import type { ScreenProps } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { inReais, writeMoney } from '@/core/text';
import { Button } from '@/design-system/components/press/Button';
import { Paragraph } from '@/design-system/components/text/Paragraph';
import { SectionHeading } from '@/design-system/components/text/SectionHeading';
import { Title } from '@/design-system/components/text/Title';
import { writePercent } from '@/journeys/amounts/writePercent';
import { ListScreen } from '@/journeys/lists/ListScreen';
import { Details, fact } from '@/journeys/pages/Details';
import { Loaded } from '@/journeys/pages/Loaded';
import { TabPage } from '@/journeys/pages/TabPage';
import { Tabs } from '@/journeys/pages/Tabs';
import { INVOLVED_RISK } from '../adhesion/terms';
import { mayBuy } from '../shared/mayBuy';
import { StockRows } from '../shared/StockRows';
import { StocksHeader } from '../shared/StocksHeader';
import { whenMarketOpen } from '../shared/sheets';
import { getSuggestedWallet } from './operations';
import { useMaximum } from './queries';
import { ReportLine } from './ReportLine';

export default function SuggestedWalletScreen({ navigation }: ScreenProps) {
  const query = useAnswer(getSuggestedWallet);
  // The data is undefined until the portfolio has loaded. The page doesn't wait for the limit, so
  // the line about the profile can appear later than the rest.
  const { maximum } = useMaximum(query.data);
  return (
    <ListScreen header={<StocksHeader navigation={navigation} title="Carteira sugerida" />}>
      <Loaded query={query}>
        {(wallet) => {
          // Runs after whenMarketOpen has found the market open. The loaded portfolio is handed
          // on, so that the amount is entered for the one the customer has seen.
          const invest = async () => {
            if (await mayBuy(navigation)) navigation.push('WalletInvestmentScreen', { wallet });
          };
          const footer = <Button label="Investir nesta carteira" onPress={() => void whenMarketOpen(invest)} />;
          // Both an unknown limit and one of 0 count as false in the line about the profile, so
          // neither is written as a recommended amount.
          const stocks = (
            <TabPage footer={footer}>
              <Title size="small">{wallet.carteira.nomeCarteira}</Title>
              <StockRows
                stocks={wallet.listaTitulos}
                describe={({ percentualCarteira: share, valorCotacao: price }) => ({
                  description: `${writePercent(share, 0)} da carteira · ${inReais(price)}`,
                })}
              />
              <Details
                details={[
                  { label: 'Investimento mínimo', value: inReais(wallet.valorMinimo) },
                  ...fact('Indicado para o seu perfil', !!maximum && `Até ${writeMoney(maximum)}`),
                ]}
              />
            </TabPage>
          );
          const about = (
            <TabPage footer={footer}>
              <Paragraph>{wallet.textoDescricao}</Paragraph>
              <ReportLine navigation={navigation} wallet={wallet.carteira} />
              <SectionHeading>Riscos</SectionHeading>
              <Paragraph>{INVOLVED_RISK}</Paragraph>
            </TabPage>
          );
          return (
            <Tabs
              tabs={[
                { title: 'Ações', content: stocks },
                { title: 'Sobre', content: about },
              ]}
            />
          );
        }}
      </Loaded>
    </ListScreen>
  );
}
