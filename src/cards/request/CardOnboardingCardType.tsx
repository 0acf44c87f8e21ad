/*
 * Offers the forms in which the card can be issued and keeps the choice in the draft. Continuing
 * with plastic goes straight to the next step, whereas a digital card must first be accepted by
 * the bank.
 */
import { customerText } from '@/core/errors';
import { useAnswer } from '@/core/query';
import { RadioButtonGroup } from '@/design-system/components/choice/RadioButtonGroup';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { Loaded } from '@/journeys/pages/Loaded';
import { run } from '@/journeys/task/run';
import { CardForm } from '../codes';
import { requestFlow } from './flow';
import { fetchCardTypeScreen, validateDigitalCard } from './operations';
import { RequestPage } from './RequestPage';

const GO_ON = 'Você pode continuar o pedido com o cartão físico.';

/** Asks whether the card should be plastic or digital. */
export default function CardOnboardingCardType(props: FlowProps) {
  const { draft, change, next } = useFlow(requestFlow, props);
  // Renamed because the validation spells this field with a capital M, unlike the offer.
  const { codigoModalidade, codigoSubmodalidade: codigoSubModalidade } = draft.offer;
  const query = useAnswer(fetchCardTypeScreen, { codigoModalidade });

  async function goOn() {
    // The result is replaced with true, so that success doesn't depend on what the bank's answer
    // contains.
    const validate = () => validateDigitalCard({ codigoModalidade, codigoSubModalidade }).then(() => true);
    // For plastic the `||` stops before any request. Otherwise a failed validation leaves the
    // customer on this page, where plastic can still be chosen.
    if (draft.cardType === CardForm.PLASTIC || (await run(validate))) await next();
  }

  // If the forms can't be loaded, customers can still continue, because the draft starts with
  // plastic.
  return (
    <RequestPage page="cardType" offer={draft.offer} {...props} onSubmit={!query.isLoading && goOn}>
      <Loaded
        query={query}
        isPart
        why={(error) => `${customerText(error)}\n${GO_ON}`}
        empty={{ iconName: 'credit-card', title: 'Por enquanto, só há o cartão físico', text: GO_ON }}
      >
        {(types) => (
          <RadioButtonGroup
            label="Como você quer seu cartão?"
            options={types.map((type) => ({ id: type.codigoTipoCartao, label: type.titulo, description: type.descricao }))}
            selectedId={draft.cardType}
            onSelect={(cardType) => change({ cardType })}
          />
        )}
      </Loaded>
    </RequestPage>
  );
}
