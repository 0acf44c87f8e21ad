/*
 * Follows one request while it is open and offers what the customer can still do with it. The
 * tracking query feeds everything: its state gives the headline, the next action and the permitted
 * changes, and its steps become the timeline. For an open claim, a second query asks whether a
 * cancellation is already under way. The footer is built from both answers and stays away until
 * the first tracking answer has arrived.
 */
import { View } from 'react-native';
import type { ScreenProps } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { useLiveRegion } from '@/design-system/accessibility';
import { Card } from '@/design-system/components/card/Card';
import { SimpleLine } from '@/design-system/components/line/SimpleLine';
import { Button } from '@/design-system/components/press/Button';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { Paragraph } from '@/design-system/components/text/Paragraph';
import { Title } from '@/design-system/components/text/Title';
import { Timeline } from '@/design-system/components/timeline/Timeline';
import { bankIcon } from '@/design-system/icons/bankIcon';
import { CardRows } from '@/journeys/pages/CardRows';
import { Details, fact } from '@/journeys/pages/Details';
import { Loaded } from '@/journeys/pages/Loaded';
import type { StateView } from '@/journeys/tracker/states';
import { callInsurer } from '../central/callInsurer';
import { cancel } from './follow-up';
import { getTracking, isInCancellation } from './operations';
import { writeAttendance } from './periods';
import { type InfoCard, type RequestKey, RequestType, type TrackingInfo } from './records';
import { changesTo, isOver, stateView } from './states';
import { timelineOf } from './timeline';

/**
 * The interval for `every` below, used as long as the request is not over.
 */
const ASKS_AGAIN_AFTER = 5000;
const FAILURE =
  'Não foi possível prosseguir com a sua solicitação. Por favor, tente novamente em alguns instantes. Se o erro persistir, entre em contato com a nossa Central de Atendimento.';

/** The progress of a request for assistance or a claim, and the possible actions. */
export default function RequestTrackingScreen({ navigation, route: { params: request } }: ScreenProps<RequestKey>) {
  // `every` gives false before the first answer and again once the state is over, which ends the
  // polling. In between it gives the interval, so a changed state reaches the headline, steps and
  // buttons without the customer doing anything.
  const query = useAnswer(getTracking, request, {
    every: (known) => known !== undefined && !isOver(known.info.situacao) && ASKS_AGAIN_AFTER,
  });
  // Undefined until the first answer. The header then falls back to a general title and the footer
  // is left out.
  const info = query.data?.info;
  const isClaim = request.type === RequestType.CLAIM;
  // Without an answer both flags are undefined, so no change is offered on a guess.
  const { mayCancel: isOpen, mayReschedule } = query.data ? changesTo(query.data) : {};
  // Asked only for claims that can still be cancelled. Assistance requests don't need it, because
  // the flag from `changesTo` is enough for them.
  const cancellation = useAnswer(isInCancellation, request, { enabled: isClaim && isOpen === true });

  // If this can't be loaded, the insurer decides.
  const isCancelled = cancellation.data ?? cancellation.error === null;
  // For an open claim, an answer of true hides the button and false shows it. With neither an
  // answer nor an error yet, the claim counts as cancelled, so the button doesn't appear and then
  // vanish. After an error without an answer, the button is shown. `isOpen` stays separate because
  // the documents button depends on it alone.
  const mayCancel = isOpen && (!isClaim || !isCancelled);
  // What the state asks of the customer comes first in the footer. It also replaces the general
  // documents button of a claim.
  const action = info && stateView(info.situacao).action;
  // Rescheduling needs the service code to look up free days, so its button is missing when the
  // insurer sends no code.
  const { codigoServico: serviceCode, agendamento } = info ?? {};
  return (
    <ScreenContainer
      header={info?.titulo ?? 'Acompanhamento'}
      footer={
        info &&
        (action || isOpen || mayReschedule) && (
          <>
            {action && <Button label={action.label} onPress={() => action.run({ navigation, request })} />}
            {isClaim && isOpen && !action && (
              <Button label="Documentos" kind="secondary" onPress={() => navigation.navigate('ClaimDocumentsScreen', request)} />
            )}
            {mayReschedule && serviceCode && (
              <Button
                label="Reagendar"
                kind="secondary"
                onPress={() => navigation.navigate('AssistanceRescheduleScreen', { request, serviceCode })}
              />
            )}
            {mayCancel && <Button label="Cancelar" kind="transparent" onPress={() => cancel(request, info)} />}
          </>
        )
      }
    >
      <Loaded query={query} alert={{ text: FAILURE, leave: navigation.goBack }}>
        {({ steps, info: known }) => (
          <>
            <Headline {...stateView(known.situacao)} />
            <Details
              details={[
                ...fact('Visita', agendamento && writeAttendance(agendamento)),
                ...fact('Número do protocolo', known.categoria === 'residencial' && known.protocols[0].numeroProtocolo),
              ]}
            />
            <Information info={known} position="header" />
            {steps.length > 0 && (
              <Card>
                <Timeline timelineItems={timelineOf(steps, callInsurer)} />
              </Card>
            )}
            <Information info={known} position="footer" />
          </>
        )}
      </Loaded>
    </ScreenContainer>
  );
}

/**
 * Label and text are joined into one announcement for screen readers, as in "label. text". Without
 * a text, only the label is read, with no stray full stop.
 */
function Headline({ label, text }: StateView) {
  return (
    <View {...useLiveRegion([label, text].filter(Boolean).join('. '))}>
      <Title size="large">{label}</Title>
      {text && <Paragraph soft>{text}</Paragraph>}
    </View>
  );
}

/** Only life insurance has cards above and below the steps. */
function Information({ info: { categoria, cartoes = [] }, position }: { info: TrackingInfo; position: InfoCard['posicao'] }) {
  // The caller can place this above and below the steps without checking the category itself.
  if (categoria !== 'vida') return null;
  return (
    <CardRows>
      {cartoes
        .filter(({ posicao }) => posicao === position)
        .map(({ icone, titulo, descricao }) => (
          <SimpleLine
            key={titulo}
            prefixIconProps={{ name: bankIcon(icone, 'ui-information') }}
            label={titulo}
            description={descricao}
          />
        ))}
    </CardRows>
  );
}
