/*
 * Turns one payment of a charge into a list row with the payer, the amount, the fee and the
 * transfer day, and opens the payment's detail when pressed.
 */
import { withSlashes } from '@/core/date';
import type { Navigation } from '@/core/navigation';
import { capitalizeWithExceptions, inReais, writeMoney } from '@/core/text';
import { RecordRow } from '@/journeys/lists/RecordRow';
import { netOf } from '../shared/totals';
import type { ChargePayment } from './operations';

/** Opens the payment's detail. */
export function PaymentRow({ payment, navigation }: { payment: ChargePayment; navigation: Navigation }) {
  const { valorPagamento, valorTarifaRecebedor: fee, nomeTipoPagamento: kind = '' } = payment;
  const name = capitalizeWithExceptions(payment.nomePagador);
  const amount = valorPagamento ? inReais(valorPagamento) : '';
  // The fee is negated to read as a deduction: 1.5 is written as -1.5 in reais. Zero and absent
  // both give the text without a fee.
  const feeText = fee ? inReais(-fee) : 'sem tarifa';
  const net = netOf(payment);
  // An empty day also empties its label in the last line, so the label doesn't stand alone.
  const day = withSlashes(payment.dataPrevistoRepasse);
  return (
    <RecordRow
      testID="button-receive-details"
      title={name}
      amount={amount}
      tone="credit"
      hasArrow
      lines={[
        ['Forma de pagamento', kind],
        ['Tarifa', feeText],
        net === undefined ? [] : ['Valor líquido', writeMoney(net)],
        [day && 'Repasse', day],
      ]}
      onPress={() => navigation.navigate('ReceivedPaymentDetail', { receiveDetailData: payment })}
    />
  );
}
