/*
 * Shows what was redeemed after signing, with the amounts and dates that the previous step put
 * into the draft. Closing it goes back to the goal or home, not into the finished steps.
 */
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { headOf } from '@/journeys/movement/movement';
import { ResultScreen } from '@/journeys/pages/ResultScreen';
import { goBackOrHome } from '../../plan/exits';
import { redemptionFlow, redemptionOf, taxFactsOf } from './flow';
import { RedemptionRows } from './RedemptionRows';

export default function RedeemInvestmentResultScene(props: FlowProps) {
  const { draft } = useFlow(redemptionFlow, props);
  return (
    <ResultScreen
      title="Resgate solicitado"
      {...headOf(redemptionOf(draft))}
      details={taxFactsOf(draft)}
      next={{ label: 'Voltar ao objetivo' }}
      onClose={() => goBackOrHome(props.navigation)}
    >
      <RedemptionRows redemptions={draft.redemptions} />
    </ResultScreen>
  );
}
