import type { ScreenProps } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { Card } from '@/design-system/components/card/Card';
import { Timeline } from '@/design-system/components/timeline/Timeline';
import { AmountHead } from '@/journeys/amounts/AmountHead';
import { Loaded } from '@/journeys/pages/Loaded';
import { formatCurrencyBRL } from '../../../investments/shared/format';
import { PensionPage } from '../../shared/PensionPage';
import { useFailure } from '../../shared/useFailure';
import { detailRequestedRedemptionRequest, type RequestElement, type WithdrawalRequest } from '../operations';

function stepsOf({ textoSituacao, textoDataSolicitacao, textoDataPrevisaoCredito: day, valorLiquido }: WithdrawalRequest) {
  const net = formatCurrencyBRL(valorLiquido);
  const last = {
    SOLICITADO: { iconName: 'ui-clock', label: 'Aguardando o crédito', content: `${net}, previsto para ${day}` },
    CREDITADO: { iconName: 'check', label: 'Creditado na conta', content: `${net}, em ${day}` },
    CANCELADO: { iconName: 'ui-close', label: 'Resgate cancelado', content: 'O valor continua investido no plano.' },
  }[textoSituacao];
  return [{ iconName: 'check', label: 'Pedido recebido', content: textoDataSolicitacao }, last];
}

export default function FollowWithdraw({ route }: ScreenProps<{ data: { element: RequestElement } }>) {
  const numero = route.params.data.element.numeroIdentificadorSolicitacao;
  const request = useFailure(useAnswer(detailRequestedRedemptionRequest, { numero }), 'back');
  return (
    <PensionPage title="Acompanhar resgate">
      <Loaded query={request}>
        {(found) => (
          <>
            <AmountHead amount={formatCurrencyBRL(found.valorBruto)} text={`${found.textoNomePlano} · solicitação ${numero}`} />
            <Card>
              <Timeline timelineItems={stepsOf(found)} />
            </Card>
          </>
        )}
      </Loaded>
    </PensionPage>
  );
}
