import { Button } from '@/design-system/components/press/Button';
import { Paragraph } from '@/design-system/components/text/Paragraph';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { contestation } from './draft';
import { StepScreen } from './StepScreen';

/** What the bank asks the customer to check before a dispute for this reason. */
export default function ContestationMessage(props: FlowProps) {
  const { draft, next } = useFlow(contestation, props);
  return (
    <StepScreen title="Antes de contestar" about={draft} footer={<Button label="Continuar" onPress={() => next()} />}>
      <Paragraph>{draft.reason?.textoMensagem ?? 'Confira a data e o valor da compra.'}</Paragraph>
    </StepScreen>
  );
}
