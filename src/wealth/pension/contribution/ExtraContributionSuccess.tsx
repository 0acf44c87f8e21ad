/*
 * Closes the contribution flow with one of two results: a finished debit with its request number,
 * or a Pix that is still to be paid, with its QR code and a button to copy the code. Everything
 * shown comes from the draft that the confirmation step completed.
 */
import { KovBundleNavigation } from '@/core/bundles';
import { Card } from '@/design-system/components/card/Card';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { headOf } from '@/journeys/movement/movement';
import { fact } from '@/journeys/pages/Details';
import { ResultScreen } from '@/journeys/pages/ResultScreen';
import { copyText } from '@/journeys/task/copyText';
import { contributionFlow, contributionOf } from './flow';
import { QrCode } from './QrCode';

export default function ExtraContributionSuccess(props: FlowProps) {
  const { navigation } = props;
  const { draft } = useFlow(contributionFlow, props);
  const { registration, dataSuccess, qrCodeString } = draft;
  // If this is the only route there is nothing to go back to, so the whole bundle is closed
  // instead.
  const leave = () => (navigation.getState().routes.length > 1 ? navigation.pop() : KovBundleNavigation.closeBundle());
  // The confirmation step sets the code only for a Pix. The money hasn't been paid at that point,
  // hence the waiting result.
  const isPix = qrCodeString !== undefined;

  return (
    <ResultScreen
      kind={isPix ? 'waiting' : 'done'}
      title={isPix ? 'Falta pagar o Pix' : 'Aporte feito'}
      {...headOf(contributionOf(draft))}
      {...(isPix && { text: `O aporte entra no ${registration.textoNomePlano} assim que for pago.` })}
      details={isPix ? [] : fact('Solicitação', dataSuccess?.numeroSolicitacao?.toString())}
      next={qrCodeString ? { label: 'Copiar código Pix', onPress: () => copyText(qrCodeString) } : undefined}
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
