/*
 * Shows how far a withdrawal request has come, as a timeline with two entries. The first is the
 * day on which it was asked for, and the second depends on its current situation. The request is
 * loaded by the number in the route, and its details are combined with the element that opened the
 * screen before the timeline is built.
 */
import type { ScreenProps } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { inReais } from '@/core/text';
import { Card } from '@/design-system/components/card/Card';
import { Timeline } from '@/design-system/components/timeline/Timeline';
import { AmountHead } from '@/journeys/amounts/AmountHead';
import { Loaded } from '@/journeys/pages/Loaded';
import { PensionPage } from '../../shared/PensionPage';
import { detailRequestedRedemptionRequest, type RequestElement, situationOf, type WithdrawalRequest } from '../operations';

/**
 * Shows the net amount, which is what reaches the account, except after a cancellation, when
 * nothing is paid out.
 */
function latestStep(request: WithdrawalRequest) {
  const net = inReais(request.valorLiquido);
  const day = request.textoDataPrevisaoCredito;
  switch (request.textoSituacao) {
    case 'SOLICITADO':
      // The day can be missing from the answer, and then the amount stands alone.
      return { iconName: 'ui-clock', label: 'Aguardando o crédito', content: day ? `${net}, previsto para ${day}` : net };
    case 'CREDITADO':
      return { iconName: 'check', label: 'Creditado na conta', content: day ? `${net}, em ${day}` : net };
    case 'CANCELADO':
      return { iconName: 'ui-close', label: 'Resgate cancelado', content: 'O valor continua investido no plano.' };
    // A situation without its own case gets no day, since it's unclear whether the money will be
    // credited at all.
    default:
      return { iconName: 'ui-clock', label: situationOf(request), content: net };
  }
}

const stepsOf = (request: WithdrawalRequest) => [
  { iconName: 'check', label: 'Pedido recebido', content: request.textoDataSolicitacao },
  latestStep(request),
];

export default function FollowWithdraw({ navigation, route }: ScreenProps<{ data: { element: RequestElement } }>) {
  const { element } = route.params.data;
  const numero = element.numeroIdentificadorSolicitacao;
  // The detail is spread last, so its fresh values win. The element fills in the number or the day
  // of the credit where the detail leaves them out.
  const query = useAnswer(detailRequestedRedemptionRequest, { numero }, { select: (detail) => ({ ...element, ...detail }) });
  return (
    <PensionPage title="Acompanhar resgate">
      <Loaded shape="amount" query={query} alert={{ leave: navigation.goBack }}>
        {(request) => (
          <>
            <AmountHead amount={inReais(request.valorBruto)} text={`${request.textoNomePlano} · solicitação ${numero}`} />
            <Card>
              <Timeline timelineItems={stepsOf(request)} />
            </Card>
          </>
        )}
      </Loaded>
    </PensionPage>
  );
}
