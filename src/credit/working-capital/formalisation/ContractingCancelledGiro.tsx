/*
 * Tells the company that its proposal has been cancelled, with the amount and instalments it would
 * have had.
 */
import { inReais } from '@/core/text';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { goHome } from '@/journeys/flow/goHome';
import { ResultScreen } from '@/journeys/pages/ResultScreen';
import { describeDeadline } from '../../shared/figures';
import type { Summary } from '../draft';
import { workingCapitalFlow } from '../flow';

export default function ContractingCancelledGiro(props: FlowProps) {
  // The summary is optional in the draft, but the step that cancels has already read it, so it's
  // there when this screen opens.
  const { contractingInfos } = useFlow(workingCapitalFlow, props).draft.summary as Summary;
  return (
    <ResultScreen
      kind="notice"
      title="Contratação cancelada"
      text="Nada foi contratado e nada será cobrado."
      amount={inReais(contractingInfos.valorSolicitado)}
      details={[{ label: 'Parcelas', value: describeDeadline(contractingInfos) }]}
      next={{ label: 'Ir para o início' }}
      onClose={goHome}
    />
  );
}
