/*
 * Shows the result of issuing a charge. It reads the draft that the issuing steps share and builds
 * one charge object from it, which both sharing and the detail route receive.
 */
import { Money } from '@/core/text';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { ResultScreen } from '@/journeys/pages/ResultScreen';
import { shareCharge } from '../charges/share';
import { chargeValueText } from '../shared/words';
import { issuingFlow } from './flow';

export default function ChargeIssued(props: FlowProps) {
  const { navigation } = props;
  const { issued, chargeName, chargeValue } = useFlow(issuingFlow, props).draft;
  // The draft holds cents and this object holds reais, so a chargeValue of 1050 becomes 10.5 here.
  // The number falls back to 0 as long as issued is not set.
  const charge = {
    numberReceivePayment: issued?.numeroSolicitacaoPagamento ?? 0,
    chargeValue: Money.reais(chargeValue),
    chargeDescription: chargeName,
    qttTotalReceive: 0,
  };
  return (
    <ResultScreen
      title="Cobrança emitida"
      amount={chargeValueText(charge.chargeValue)}
      text="Agora é só enviar o link a quem vai pagar."
      details={[
        { label: 'Descrição', value: chargeName },
        { label: 'Número', value: String(charge.numberReceivePayment) },
      ]}
      next={{ label: 'Compartilhar cobrança', onPress: () => void shareCharge(charge, issued?.urlSolicitacaoPagamento) }}
      other={{ label: 'Ver cobrança', onPress: () => navigation.replace('ChargeDetail', charge) }}
      onClose={() => navigation.goBack()}
    />
  );
}
