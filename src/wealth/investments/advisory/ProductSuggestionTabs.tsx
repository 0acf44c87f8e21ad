/*
 * Offers the simulated products in two tabs, suggested and preferred, with a suggested portfolio
 * on top of the first. Every row is opened through `ifAffordable`, which compares the amount with
 * the available balance. A product goes straight to its confirmation with what the simulator
 * already knows, while the portfolio needs a simulation of its own before its screen can open.
 */
import { KovError } from '@/core/errors';
import { inReais, Money, writeMoney, writeMonths } from '@/core/text';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { tell } from '@/journeys/asking/ask';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { ListScreen } from '@/journeys/lists/ListScreen';
import { CardRows } from '@/journeys/pages/CardRows';
import { TabPage } from '@/journeys/pages/TabPage';
import { Tabs } from '@/journeys/pages/Tabs';
import { run } from '@/journeys/task/run';
import { useAvailableBalance } from '../order/amount';
import { findPlanObjective, simulate } from '../plan/simulation';
import { type SimulatorDraft, simulatorFlow } from './flow';
import type { SimulatedProduct } from './operations';

/**
 * Runs only when the customer opens the portfolio, so those who choose a single product don't
 * cause these requests.
 */
async function simulatePortfolio({ amount, months, profile }: NonNullable<SimulatorDraft['asked']>) {
  const objective = await findPlanObjective(profile);
  // Compared with undefined instead of tested for truth, so that an objective numbered 0 would
  // count as found. Throwing here stops before the portfolio is simulated.
  if (objective === undefined) throw new KovError('Não há carteira sugerida para o seu perfil agora.', { nothingDone: true });
  // Describes a single investment: the whole amount at the start, converted from cents to reais,
  // with no further deposits and no target sum.
  const wish = {
    codigoObjetivoPlanoInvestimento: objective,
    valorAplicacaoInicioInvestimento: Money.reais(amount),
    valorAdicionalInvestimento: 0,
    valorObjetivoContrato: 0,
    quantidadeMes: months,
  };
  return simulate(wish, profile);
}

export default function ProductSuggestionTabs(props: FlowProps) {
  const { draft, goTo } = useFlow(simulatorFlow, props);
  const balance = useAvailableBalance().data;
  const { asked } = draft;
  if (!asked) return null;
  const { amount, months, suggestions } = asked;

  // If the balance couldn't be loaded, only the bank checks the amount.
  const ifAffordable = (go: () => unknown) => () => {
    // An amount equal to the balance passes: with 50,000 cents available, 50,000 opens the product
    // and 50,001 brings up the message. While the balance is still loading there is nothing to
    // compare with, and the row opens too.
    if (!(balance && amount > balance.available)) return void go();
    tell({
      icon: 'wallet',
      title: 'Saldo insuficiente',
      text: `Para investir ${writeMoney(amount)}, traga mais dinheiro para a conta ou simule um valor menor.`,
    });
  };

  const openPortfolio = async () => {
    // Without a result from `run`, the customer stays on the list and can press the row again.
    const simulation = await run(() => simulatePortfolio(asked));
    if (simulation) goTo('SuggestedPortfolioScene', { simulation });
  };

  // Used for both tabs. A list that the bank leaves out counts as empty and shows the hint instead
  // of rows.
  const rows = (products: SimulatedProduct[] = []) => (
    <CardRows
      title={`${writeMoney(amount)} em ${writeMonths(months)}`}
      empty={{ iconName: 'ui-search', title: 'Nenhum produto para este valor', action: { label: 'Simular um valor maior' } }}
    >
      {products.map((product) => (
        <NavigationLine
          key={product.codigoAtivoFinanceiro}
          label={product.nomeAtivoFinanceiro}
          description={`Previsão de ${inReais(product.valorProjetado)}\n${product.nomeTipoRiscoAtivo}`}
          onPress={ifAffordable(() => goTo('ContractingApplicationSimulatorFunc', { product }))}
        />
      ))}
    </CardRows>
  );

  // The portfolio has its own card above the products, so it is offered even if the bank suggests
  // no single product.
  const suggested = (
    <TabPage>
      <CardRows>
        <NavigationLine
          label="Carteira sugerida"
          description={`Seu valor dividido entre produtos para o perfil ${asked.profile.textoDescricaoPerfil}`}
          prefixIconProps={{ name: 'wallet' }}
          onPress={ifAffordable(openPortfolio)}
        />
      </CardRows>
      {rows(suggestions.listaProdutoSugerido)}
    </TabPage>
  );
  return (
    <ListScreen header="Onde investir">
      <Tabs
        tabs={[
          { title: 'SUGERIDOS', content: suggested },
          { title: 'PREFERIDOS', content: <TabPage>{rows(suggestions.listaProdutoPreferido)}</TabPage> },
        ]}
      />
    </ListScreen>
  );
}
