/*
 * Asks whether the applicant also wants a credit card, and passes the step at once if the card is
 * already their product. Accepting includes the card feature as part of completing the task;
 * declining completes it with nothing added. While the step is being skipped the screen has no
 * content, unless completing fails and a retry is offered.
 */
import { useEffect, useState } from 'react';
import { Illustration } from '@/design-system/components/icon/Illustration';
import { Button } from '@/design-system/components/press/Button';
import { Message } from '@/journeys/pages/Message';
import { ParameterConstants } from '../core/codes';
import { checkAndSendFireBaseEvent, OnboardingFirebaseConstants } from '../core/events';
import { includeFeature } from '../core/operations';
import { TaskScreen } from '../core/TaskScreen';
import { type TaskProps, useTask } from '../core/useTask';

/** Offers a credit card with the account. Applicants who came for a card skip this step. */
export default function CreditCardOfferStep(props: TaskProps) {
  const task = useTask(props);
  // An undefined product code becomes NaN, which differs from the constant, so the offer is shown
  // in that case.
  const isOffer = Number(task.client.productCode) !== ParameterConstants.CLIENT_CREDIT_CARD_PRODUCT_CODE;
  const [isStuck, setStuck] = useState(false);
  // A falsy result from complete brings up the retry message of the skipping path; a retry that
  // succeeds takes it away again.
  const pass = async () => setStuck(!(await task.complete()));
  // The feature is included through task.once under the key 'card', so that trying the step again
  // doesn't include it a second time.
  const accept = () =>
    task.complete(() => task.once('card', () => includeFeature(ParameterConstants.FEATURE_CODE_TO_CREDIT_CARD)), {
      content: 'card',
    });

  // biome-ignore lint/correctness/useExhaustiveDependencies: decides once, when the step opens
  useEffect(() => {
    if (isOffer) checkAndSendFireBaseEvent(OnboardingFirebaseConstants.CARTAO_PROMO, false);
    else void pass();
  }, []);

  if (!isOffer) {
    const action = { label: 'Tentar de novo', onPress: pass };
    return (
      <TaskScreen task={task}>
        {isStuck && <Message iconName="ui-warning" title="Não foi possível continuar" action={action} />}
      </TaskScreen>
    );
  }
  return (
    <TaskScreen
      task={task}
      footer={
        <>
          <Button label="Quero um cartão" onPress={accept} />
          <Button label="Agora não" kind="transparent" onPress={pass} />
        </>
      }
    >
      <Message
        picture={<Illustration illustration="cartaocreditopf-promo1" size="small" />}
        title="Quer também um cartão de crédito?"
        text="Você vê as opções e a anuidade de cada uma antes de escolher."
      />
    </TaskScreen>
  );
}
