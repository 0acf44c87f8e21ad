/*
 * Asks whether the card may have been copied and stores the matching answer from the bank's offer
 * as duplicate. Usually a switch is enough, because duplicateAnswer translates its position into
 * one of the bank's answers. If it finds neither a yes nor a no, the bank's own list is shown
 * instead.
 */
import { useState } from 'react';
import { Switch } from '@/design-system/components/choice/Switch';
import { Button } from '@/design-system/components/press/Button';
import { Paragraph } from '@/design-system/components/text/Paragraph';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { CardRows } from '@/journeys/pages/CardRows';
import { Answers } from './Answers';
import { contestation, duplicateAnswer } from './draft';
import { StepScreen } from './StepScreen';

export default function DuplicateCardStep(props: FlowProps) {
  const { draft, next } = useFlow(contestation, props);
  // Off at first, so a customer who just continues gives the answer for a card that wasn't copied.
  const [switchDuplicateCard, setDuplicated] = useState(false);
  // The result may be undefined if the bank offers only one of the two answers. The draft then
  // holds no duplicate.
  const goOn = () => next({ duplicate: duplicateAnswer(draft, switchDuplicateCard) });
  const title = 'Seu cartão pode ter sido clonado?';
  // If the bank uses other codes, customers choose among its own answers.
  if (!duplicateAnswer(draft, true) && !duplicateAnswer(draft, false)) {
    return (
      <StepScreen title={title}>
        <Answers answers={draft.offer?.listaParticularidades ?? []} onChoose={(duplicate) => next({ duplicate })} />
      </StepScreen>
    );
  }
  // Reached when at least one position of the switch has an answer in the offer.
  return (
    <StepScreen title={title} footer={<Button label="Continuar" onPress={goOn} />}>
      <Paragraph>Por exemplo, se ele saiu da sua vista em uma loja, ou se a compra foi feita onde você não esteve.</Paragraph>
      <CardRows>
        <Switch label="Acho que foi clonado" value={switchDuplicateCard} onValueChange={setDuplicated} />
      </CardRows>
    </StepScreen>
  );
}
