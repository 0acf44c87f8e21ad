/*
 * Confirms a refund that the bank has answered, with its amount, the payer and the receipt.
 * DevolutionSummary removes the refund form from the stack before opening this, so a single goBack
 * on closing lands on the payment.
 */
import type { ScreenProps } from '@/core/navigation';
import { inReais } from '@/core/text';
import { ResultScreen } from '@/journeys/pages/ResultScreen';
import type { Devolution } from './operations';
import { type DevolutionSummaryParams, payerFacts, payerOf, receiptOfPayment } from './received';

export default function DevolutionResult({
  navigation,
  route: { params },
}: ScreenProps<DevolutionSummaryParams & { devolution: Devolution }>) {
  const { numeroDevolucao } = params.devolution;
  return (
    <ResultScreen
      title="Devolução realizada"
      amount={inReais(params.devolutionValue)}
      details={payerFacts(payerOf(params.receiveDetailInfo))}
      receipt={receiptOfPayment({ numeroPagamento: params.paymentNumber, numeroDevolucao }, navigation)}
      next={{ label: 'Voltar ao pagamento' }}
      onClose={() => navigation.goBack()}
    />
  );
}
