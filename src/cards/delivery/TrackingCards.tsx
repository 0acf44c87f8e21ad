/*
 * Shows the tracking answer as one block for each order. Loaded stands between the query and the
 * list, and offers to order a card when the list is empty. Each block turns its record into
 * details, a notice and a timeline, using the helpers that put events in order and pick the
 * notice.
 */
import { useAnswer } from '@/core/query';
import { Card } from '@/design-system/components/card/Card';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { Timeline } from '@/design-system/components/timeline/Timeline';
import { Details, fact } from '@/journeys/pages/Details';
import { Loaded } from '@/journeys/pages/Loaded';
import { Note } from '@/journeys/pages/Note';
import { requestCardTracking, type Tracking } from './operations';
import { deliveryNotice, eventsOf } from './tracking';

/** Where each card that was sent to the customer is now. */
export default function TrackingCards() {
  const query = useAnswer(requestCardTracking);
  return (
    <ScreenContainer header="Acompanhar entrega">
      <Loaded
        query={query}
        empty={{
          iconName: 'credit-card',
          title: 'Nenhum cartão a caminho',
          text: 'Quando você pedir um, a entrega aparece aqui.',
          action: { label: 'Pedir cartão', opens: 'CardOnboarding' },
        }}
      >
        {(list) => list.map((tracking) => <Shipment key={tracking.numeroPedido} tracking={tracking} />)}
      </Loaded>
    </ScreenContainer>
  );
}

function Shipment({ tracking }: { tracking: Tracking }) {
  // An empty text if no month has a notice. It is turned into null below, as React Native can't
  // render bare text outside a Text component.
  const notice = deliveryNotice(tracking);
  // The newest event comes first and gets id "0". Events have no number of their own, and two can
  // share a text and a date, so the position tells them apart.
  const events = eventsOf(tracking).map(({ textoEvento: label, dataEvento: content }, index) => ({
    id: String(index),
    label,
    content,
  }));
  return (
    <>
      <Details
        title={`${tracking.nomeModalidade} final ${tracking.quatroUltimosDigitosCartao}`}
        details={[
          ...fact('Previsão', tracking.dataPrevisaoEntrega),
          ...fact('Nome no cartão', tracking.nomePersonalizadoPortador),
          ...fact('Entrega', tracking.textoEnderecoEntrega),
        ]}
      />
      {notice ? <Note>{notice}</Note> : null}
      {events.length > 0 && (
        <Card>
          <Timeline timelineItems={events} />
        </Card>
      )}
    </>
  );
}
