/*
 * Shows the proposal texts that came with the simulation, separated by empty lines, between the
 * two visits to the confirmation screen. Nothing is requested or stored here: agreeing just moves
 * the flow on to the signature.
 */
import { Button } from '@/design-system/components/press/Button';
import { Paragraph } from '@/design-system/components/text/Paragraph';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { CreditPage } from '../shared/CreditPage';
import { custodyFlow, HEADING } from './flow';

export default function CustodyProposalScreen(props: FlowProps) {
  const { draft, next } = useFlow(custodyFlow, props);
  return (
    <CreditPage
      heading={HEADING}
      progress={75}
      title="Proposta de antecipação"
      footer={<Button label="Li e concordo" onPress={() => void next()} />}
    >
      <Paragraph>{draft.simulationInfo?.listaTextoProposta.join('\n\n')}</Paragraph>
    </CreditPage>
  );
}
