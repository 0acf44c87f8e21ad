/*
 * Shows how the whole portfolio has yielded, with an explanation of the calculation and a way to
 * the investments app. One query feeds the page, and `Loaded` passes its answer on to the view of
 * the periods. The lines below belong to the loaded content, so they appear together with the
 * figures.
 */
import { useAnswer } from '@/core/query';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { tell } from '@/journeys/asking/ask';
import { CardRows } from '@/journeys/pages/CardRows';
import { Loaded } from '@/journeys/pages/Loaded';
import { offerInvestmentsApp } from '../partners/exits';
import { ProfitabilityPeriodView } from '../yield/ProfitabilityPeriodView';
import { loadPortfolioYield } from '../yield/profitability';

const explain = () =>
  tell({
    icon: 'ui-information',
    title: 'Como calculamos',
    text: 'Somamos o que seus investimentos renderam em cada mês, antes dos impostos, e comparamos com o CDI, a taxa de referência da renda fixa.',
  });

const openApp = () =>
  offerInvestmentsApp({
    product: 'RENTABILIDADE',
    insert: 'mais opções',
    event: ['fluxo_transbordo_tela_rentabilidade', 'SSO'],
  });

/**
 * Has to be the default export, because `portfolioScreens` loads this module with `import()` and
 * names no export.
 */
export default function PortfolioProfitability() {
  // No text for an empty portfolio is passed to `Loaded`. The line in `Portfolio` that leads here
  // appears only if there are investments.
  const query = useAnswer(loadPortfolioYield);
  return (
    <ScreenContainer header="Rentabilidade da carteira">
      <Loaded shape="chart" query={query}>
        {(profitability) => (
          <>
            <ProfitabilityPeriodView name="Sua carteira" profitability={profitability} />
            <CardRows>
              <NavigationLine label="Como calculamos" prefixIconProps={{ name: 'ui-information' }} onPress={explain} />
              <NavigationLine
                chevron={false}
                label="Mais opções no app de investimentos"
                prefixIconProps={{ name: 'logout' }}
                onPress={openApp}
              />
            </CardRows>
          </>
        )}
      </Loaded>
    </ScreenContainer>
  );
}
