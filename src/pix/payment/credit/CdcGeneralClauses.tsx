/*
 * Shows the general clauses of the loan and, once they are accepted, moves the flow on with the
 * draft's needsClauses set back to false.
 */
import { GeneralClauses } from '@/credit';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { pixFlow } from '../flow';
import { reportCredit } from './events';

export default function CdcGeneralClauses(props: FlowProps) {
  const { next } = useFlow(pixFlow, props);
  return (
    <GeneralClauses
      navigation={props.navigation}
      heading="Parcela Pix"
      onAccepted={() => void next({ needsClauses: false })}
      onClose={() => reportCredit('CLOSE_SCREEN', ' das cláusulas gerais.')}
    />
  );
}
