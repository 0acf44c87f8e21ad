/*
 * Shows the customer's investments as a chart by asset class and as rows by product, above the
 * goals and some lines that lead elsewhere. `Portfolio` holds the balances query, the investor
 * profile and the chosen class. It passes the loaded products to `Holdings`, which derives the
 * chart and the filtered rows from them and reports taps back through `onChoose`. Pulling to
 * refresh clears the chosen class before the answers are renewed.
 */
import { useContext, useEffect, useState } from 'react';
import type { Navigation } from '@/core/navigation';
import { renewAnswers, SightContext } from '@/core/query';
import { Card } from '@/design-system/components/card/Card';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { useReais } from '@/journeys/amounts/amounts';
import { ask } from '@/journeys/asking/ask';
import { ShareChart } from '@/journeys/charts/ShareChart';
import { sharesOf } from '@/journeys/charts/shares';
import { CardRows } from '@/journeys/pages/CardRows';
import { Loaded } from '@/journeys/pages/Loaded';
import { Message } from '@/journeys/pages/Message';
import { TabPage } from '@/journeys/pages/TabPage';
import { retry } from '@/journeys/task/retry';
import { wayOut } from '@/journeys/task/wayOut';
import { PortfolioGoals } from '../goals/PortfolioGoals';
import { offerInvestmentsApp } from '../partners/exits';
import { askForProfile, hasInvestorProfile, useInvestorProfile } from '../profile/gate';
import type { InvestorProfile } from '../profile/operations';
import { useClassColors } from '../shared/useClassColors';
import { HoldingRows } from './HoldingRows';
import { useHoldings, worthOf } from './holdings';
import type { HeldProduct } from './operations';
import { showEyeTutorial } from './tutorial';

const UNLISTED = 'Não foi possível obter a lista de investimentos.';

const openApp = () =>
  offerInvestmentsApp({
    product: 'CARTEIRA',
    insert: 'sua carteira completa',
    event: ['fluxo_transbordo_tela_carteira', 'SSO'],
  });

/**
 * The first check rejects an expired profile and the second accepts one, so passing only the
 * second means that the profile has expired. With `codigoPerfilInvestidor` 3 and the state
 * "VENCIDO", the customer is told to answer again. With 0, both checks fail and the text invites
 * them to the questionnaire.
 */
function describeProfile(profile: InvestorProfile) {
  if (hasInvestorProfile(profile)) return profile.textoDescricaoPerfil;
  return hasInvestorProfile(profile, undefined, true) ? 'Venceu. Responda de novo' : 'Responda ao questionário';
}

async function offerQuestionnaire(navigation: Navigation) {
  const agrees = await ask({
    icon: 'interface-information-solid',
    title: 'Qual é o seu perfil de investidor?',
    text: 'Responda a algumas perguntas para sabermos o que combina com você.',
    yes: 'Vamos lá',
    no: 'Agora não',
  });
  if (agrees) await askForProfile(navigation);
}

/** The customer's investments by asset class and by product. If there are none, `onInvest` opens the bank's offers. */
export function Portfolio({ navigation, onInvest }: { navigation: Navigation; onInvest(): void }) {
  const { data, error, reloadError, refetch } = useHoldings();
  // Errors are ignored here. Until a profile is there, its line is left out and the rest of the
  // page works as usual.
  const profile = useInvestorProfile().data;
  // The way out is shown below.
  const isUnlisted = reloadError || (error && !wayOut(error));
  // The choice lives here and not in `Holdings`, because `refresh` has to clear it.
  const [chosen, choose] = useState<string>();
  // False without data as well as for an empty list. In both cases there is neither a hint about
  // hiding amounts nor a line for the profitability.
  const hasAmounts = Boolean(data?.length);
  const isInSight = useContext(SightContext);
  // The effect depends on whether there are amounts and not on the data itself, so new balances
  // don't restart the wait.
  useEffect(() => {
    if (!hasAmounts) return;
    // Wait a little, so that the sheet doesn't cover the amounts right away. By then, the customer may have left.
    const timer = setTimeout(() => void showEyeTutorial(isInSight), 500);
    // Leaving the page for good within the 500 ms cancels the hint. If the page is still mounted
    // but out of sight, `showEyeTutorial` finds out by calling `isInSight` when the timer fires.
    return () => clearTimeout(timer);
  }, [hasAmounts, isInSight]);

  function refresh() {
    choose(undefined);
    return renewAnswers();
  }

  // After a failure with earlier data, the warning stands above the old amounts. Without data, it
  // takes the place of the list, unless `wayOut` recognises the error and `Loaded` shows it. The
  // goals and the line to the investments app don't depend on the list, so they stay in all these
  // cases.
  return (
    <TabPage onRefresh={refresh}>
      {isUnlisted && (
        <Message
          isPart
          iconName="ui-warning"
          title="Ops..."
          text={data ? `${UNLISTED} Os valores abaixo podem estar desatualizados.` : UNLISTED}
          action={retry(reloadError ?? error, refetch)}
        />
      )}
      {(data || !isUnlisted) && (
        <Loaded
          shape="chart"
          query={{ data, error, refetch }}
          empty={{
            iconName: 'business-graph-line',
            title: 'Você ainda não tem investimentos',
            text: 'Dá para começar com pouco, e acompanhar tudo por aqui.',
            action: { label: 'Começar a investir', onPress: onInvest },
          }}
        >
          {(products) => <Holdings products={products} navigation={navigation} chosen={chosen} onChoose={choose} />}
        </Loaded>
      )}
      <PortfolioGoals navigation={navigation} />
      <CardRows>
        {hasAmounts && (
          <NavigationLine
            label="Rentabilidade da carteira"
            prefixIconProps={{ name: 'business-graph-line' }}
            onPress={() => navigation.navigate('PortfolioProfitability')}
          />
        )}
        {profile && (
          <NavigationLine
            label="Perfil de investidor"
            description={describeProfile(profile)}
            prefixIconProps={{ name: 'user-check' }}
            onPress={() => (hasInvestorProfile(profile) ? askForProfile(navigation) : offerQuestionnaire(navigation))}
          />
        )}
        <NavigationLine
          chevron={false}
          label="Ver no app de investimentos"
          prefixIconProps={{ name: 'logout' }}
          onPress={openApp}
        />
      </CardRows>
    </TabPage>
  );
}

interface HoldingsProps {
  products: HeldProduct[];
  navigation: Navigation;
  /** The asset class that the customer has chosen in the chart. */
  chosen?: string;
  /**
   * Called without a name to show all the classes again.
   */
  onChoose(name?: string): void;
}

function Holdings({ products, navigation, chosen, onChoose }: HoldingsProps) {
  const write = useReais();
  const colorOf = useClassColors();
  // The name identifies a class in the shares, in `chosen` and in the filter below, while the code
  // only picks the colour. The shares are needed even when the chart is hidden, because `selected`
  // is checked against them.
  const shares = sharesOf(
    products.map((each) => ({ name: each.nomeClasse, value: worthOf(each), color: colorOf(each.codigoClasse) })),
  );
  // Without one of the amounts, the total would be wrong.
  const isKnown = products.every((each) => worthOf(each) !== undefined);
  // The class may no longer exist, for example after everything in it has been redeemed.
  const selected = shares.some(({ name }) => name === chosen) ? chosen : undefined;
  // A tap on a class that isn't selected selects it, and a second tap on it passes undefined and
  // so clears the choice. While `selected` is undefined, the rows have the general title and the
  // filter lets every product through.
  return (
    <>
      {isKnown && (
        <Card>
          <ShareChart
            title="Total investido"
            shares={shares}
            write={write}
            selected={selected}
            onPress={({ name }) => onChoose(name === selected ? undefined : name)}
          />
        </Card>
      )}
      <HoldingRows
        title={selected ?? 'Seus investimentos'}
        products={products.filter(({ nomeClasse }) => !selected || nomeClasse === selected)}
        navigation={navigation}
      />
    </>
  );
}
