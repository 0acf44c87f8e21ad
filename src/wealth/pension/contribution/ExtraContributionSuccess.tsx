import { writeReais } from '@/core/text';
import { Card } from '@/design-system/components/card/Card';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { fact } from '@/journeys/pages/Details';
import { ResultScreen } from '@/journeys/pages/ResultScreen';
import { copyText } from '@/journeys/task/copyText';
import { closeBundle } from '../shared/PensionExceptions';
import { contributionFlow } from './flow';
import { QrCode } from './QrCode';

export default function ExtraContributionSuccess(props: FlowProps) {
  const { navigation } = props;
  const { registration, amount, dataSuccess, qrCodeString } = useFlow(contributionFlow, props).draft;
  const leave = () => (navigation.getState().routes.length > 1 ? navigation.pop() : closeBundle());
  const done = { label: 'Concluir', onPress: leave };
  const isPix = qrCodeString !== undefined;

  return (
    <ResultScreen
      navigation={navigation}
      kind={isPix ? 'waiting' : 'done'}
      title={isPix ? 'Falta pagar o Pix' : 'Aporte feito'}
      amount={writeReais(amount)}
      text={isPix ? `O aporte entra no ${registration.textoNomePlano} assim que for pago.` : undefined}
      details={
        isPix
          ? []
          : [
              ...fact('Plano', registration.textoNomePlano),
              ...fact('Solicitação', dataSuccess && String(dataSuccess.numeroSolicitacao)),
            ]
      }
      next={qrCodeString ? { label: 'Copiar código Pix', onPress: () => copyText(qrCodeString) } : done}
      other={qrCodeString ? done : undefined}
      onClose={leave}
    >
      {qrCodeString ? (
        <Card>
          <QrCode text={qrCodeString} />
        </Card>
      ) : null}
    </ResultScreen>
  );
}
