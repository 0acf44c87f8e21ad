/*
 * Shows the result after a single product was bought in the simulator. Product and redemption time
 * come from the flow's draft, where the earlier screens have put them, so nothing is loaded here.
 * The redemption time is there only for funds.
 */
import { withSlashes } from '@/core/date';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { headOf } from '@/journeys/movement/movement';
import { fact } from '@/journeys/pages/Details';
import { ResultScreen } from '@/journeys/pages/ResultScreen';
import { backTo, goBackOrHome } from '../plan/exits';
import { investmentOf, simulatorFlow } from './flow';

/**
 * The button first tries to go back to this scene. If `backTo` reports that it couldn't, the scene
 * takes the place of the result screen instead, so that the result isn't left underneath.
 */
const PORTFOLIO = 'InvestmentPortfolio';

export default function ApplicationPerformedSimulatorScene(props: FlowProps) {
  const { navigation } = props;
  // Both can be missing from the draft. Without a product, the spread below adds nothing to the
  // screen's head.
  const { product, accountCredit } = useFlow(simulatorFlow, props).draft;
  return (
    <ResultScreen
      title="Investimento realizado"
      {...(product && headOf(investmentOf(product)))}
      details={[...fact('Data', withSlashes(product?.dataInicioAplicacao)), ...fact('Prazo de resgate', accountCredit)]}
      next={{ label: 'Ver minha carteira', onPress: () => backTo(navigation, [PORTFOLIO]) || navigation.replace(PORTFOLIO) }}
      onClose={() => goBackOrHome(navigation)}
    />
  );
}
