import { FeatureFlag } from '@/core/features';
import { KovRenderer } from '@/core/navigation';
import { isNo } from '@/core/text';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { CardRows } from '@/journeys/pages/CardRows';
import { BillResult } from '../shared/BillResult';
import { usePublishedText } from '../shared/usePublishedText';
import { billPaymentOf, choiceFacts, describeBill } from './facts';
import { billFlow, closeBill } from './flow';

export default function PaymentSuccess(props: FlowProps) {
  const { draft } = useFlow(billFlow, props);
  const { paid, isConvenio, opener } = draft;
  const { line } = describeBill(draft.paymentConfirmParams);
  const displayActionCard = isConvenio && !isNo(paid?.indicadorDebitoAutomatico);
  const hasOffer = displayActionCard && FeatureFlag.isFeatureEnabledRuleException('SHOW_DBT_AUT_OFFER');
  const alertText = usePublishedText(hasOffer ? 'texto_oferta_debito_automatico_convenio' : undefined);
  if (!paid) throw new Error('The result of a bill was opened before its payment');

  return (
    <BillResult
      navigation={props.navigation}
      movement={billPaymentOf(draft)}
      details={choiceFacts(draft)}
      receipt={paid}
      isPaymentFromClipboard={opener.isPaymentFromClipboard}
      isForOther={opener.paymentModuleCallback !== undefined}
      onClose={() => closeBill(draft)}
    >
      <CardRows>
        {hasOffer && (
          <NavigationLine
            label="Pôr em débito automático"
            description={alertText}
            prefixIconProps={{ name: 'banking-transfer-reccuring' }}
            onPress={() => KovRenderer.render('tela/DebitoAutomatico/entrada', { linhaDigitavel: line })}
          />
        )}
      </CardRows>
    </BillResult>
  );
}
