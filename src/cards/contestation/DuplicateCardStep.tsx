import { Paragraph } from '@/design-system/components/text/Paragraph';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { Answers } from './Answers';
import { contestation } from './draft';
import { StepScreen } from './StepScreen';

export default function DuplicateCardStep(props: FlowProps) {
  const { draft, next } = useFlow(contestation, props);
  return (
    <StepScreen title="Seu cartão pode ter sido clonado?">
      <Paragraph>Por exemplo, se ele saiu da sua vista em uma loja, ou se a compra foi feita onde você não esteve.</Paragraph>
      <Answers answers={draft.offer?.listaParticularidades ?? []} onChoose={(duplicate) => next({ duplicate })} />
    </StepScreen>
  );
}
