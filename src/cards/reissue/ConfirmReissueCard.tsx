import { Title } from '@/design-system/components/text/Title';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { labelOf } from '@/journeys/movement/movement';
import { Details } from '@/journeys/pages/Details';
import { Note } from '@/journeys/pages/Note';
import { FormPage } from '../pages/FormPage';
import { isBlocked, useCard, WithCard } from '../store';
import { actionFor, detailsOf, orderReissue, reissueFlow } from './reissue';

export default function ConfirmReissueCard(props: FlowProps) {
  const { draft } = useFlow(reissueFlow, props);
  const card = useCard(draft);
  return (
    <FormPage
      title="Segunda via"
      action={labelOf(actionFor(draft))}
      onSubmit={card && (() => orderReissue(card, draft, props.navigation))}
    >
      <Title>Confira seu pedido</Title>
      <WithCard params={draft}>{(found) => <Details details={detailsOf(found, draft)} />}</WithCard>
      {card && !isBlocked(card) && (
        <Note>Perdeu o cartão ou foi roubado? Bloqueie-o também: ele pode continuar valendo até o novo chegar.</Note>
      )}
    </FormPage>
  );
}
