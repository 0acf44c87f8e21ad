/*
 * Lets a customer cancel a life insurance policy. Loading asks the insurer whether the
 * cancellation is allowed and yields either the texts to show or the message that explains the
 * refusal; the footer button depends on the texts, so it is missing after a refusal. Pressing it
 * runs the question, the gate and the request in that order, and each of them can end the attempt.
 * Only a finished order leaves the screen and shows the result.
 */
import { passGate } from '@/core/authorisation';
import { useAnswer } from '@/core/query';
import { Button } from '@/design-system/components/press/Button';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { Paragraph } from '@/design-system/components/text/Paragraph';
import { ask, tell } from '@/journeys/asking/ask';
import { order } from '@/journeys/order/order';
import { Loaded } from '@/journeys/pages/Loaded';
import { Message } from '@/journeys/pages/Message';
import { Note } from '@/journeys/pages/Note';
import { backToCentral } from '../../kit/exits';
import { QuoteStepHeader } from '../../quote/QuoteScreen';
import type { EndorsementProps } from '../EndorsementMenuScreen';
import { CANCELLED, fetchEndorsementTexts, hasEnded, includeEndorsement, validateEndorsement } from './operations';

const CANCELLATION = 'CANCELAMENTO';

/** The explanations are only loaded if the insurer allows the cancellation. */
async function load(proposalId: number) {
  const { endorsementValid, textMessage } = await validateEndorsement({ proposalId });
  return endorsementValid ? { texts: await fetchEndorsementTexts({ proposalId, code: CANCELLATION }) } : { textMessage };
}

/** Cancels life insurance. The insurer doesn't ask for a password, so the customer has to confirm twice. */
export default function LifeCancellationScreen({ navigation, route }: EndorsementProps) {
  const { proposalId, product } = route.params;
  const query = useAnswer(load, proposalId);

  async function cancel() {
    const isSure = await ask({
      icon: 'ui-warning',
      title: 'Cancelar o seguro de vida?',
      text: 'A proteção não volta sem uma nova contratação.',
      yes: 'Cancelar seguro',
      no: 'Manter seguro',
      critical: true,
    });
    // The gate is only tried after a yes, because || stops at the first operand that is true. Up
    // to here nothing has been sent, so returning leaves the policy as it was.
    if (!isSure || !(await passGate(navigation.navigate))) return;
    const done = await order({
      repeatable: true,
      send: () => includeEndorsement({ proposalId, code: CANCELLATION }),
      // Gives the result the same shape as the answer of includeEndorsement, so the code below can
      // read textReasonResponse in both cases. Undefined means that the policy hasn't ended.
      lookUp: async () => ((await hasEnded(proposalId)) ? { textReasonResponse: CANCELLED } : undefined),
    });
    if (!done) return;
    backToCentral(product);
    // The insurer may answer without a text, so the fixed sentence takes its place.
    tell({ icon: 'check', title: 'Tudo certo', text: done.answer.textReasonResponse || CANCELLED });
  }

  return (
    <ScreenContainer
      header="Cancelar seguro"
      footer={query.data?.texts && <Button label="Cancelar seguro" kind="critical" onPress={cancel} />}
    >
      <Loaded query={query}>
        {({ texts, textMessage }) =>
          texts ? (
            <>
              <QuoteStepHeader title={texts.titleText} />
              <Paragraph>{texts.textContent}</Paragraph>
              {texts.textComplement && <Note>{texts.textComplement}</Note>}
            </>
          ) : (
            <Message iconName="ui-warning" title="Este seguro não pode ser cancelado agora" text={textMessage} />
          )
        }
      </Loaded>
    </ScreenContainer>
  );
}
