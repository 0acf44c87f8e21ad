import { headOf, sourceFacts } from '@/journeys/movement/movement';
import { fact } from '@/journeys/pages/fact';
import { ResultScreen } from '@/journeys/pages/ResultScreen';
import { isPaid } from '../../shared/payment-state';
import { navigateWithCustomTracking } from '../../shared/tracking';
import { KINDS } from '../kinds';
import { type CheckoutProps, useCheckout } from '../useCheckout';
import { checkoutPaymentOf } from '../values';
import { receiptOfCheckout, receiptParameters } from './receipt';

const states: Record<string, { title: string; subtitle: string; lead?: string } | undefined> = {
  CONFIRMADO: { title: 'Pagamento confirmado', subtitle: 'Pronto! O seu pagamento foi realizado.' },
  AGENDADO: {
    title: 'Agendamento confirmado',
    subtitle: 'Pronto! O seu agendamento foi realizado.',
    lead: 'Certifique-se de ter saldo em conta na data escolhida para pagamento.',
  },
};
const underWay = {
  title: 'Em processamento',
  subtitle: 'Aguarde, o seu pagamento está sendo processado.',
  lead: 'Você pode acompanhar a confirmação em seu extrato ou com o vendedor.',
};

export default function CheckoutPaymentSuccess(props: CheckoutProps) {
  const { navigation } = props;
  const { draft, close } = useCheckout(props);
  const { payment, means = {} } = draft;
  if (!payment) throw new Error('The result was opened without its payment');
  const { title, subtitle, lead } = states[payment.codigoEstadoPagamento] ?? underWay;
  const movement = checkoutPaymentOf(payment, means);
  const showReceipt = () =>
    navigateWithCustomTracking(navigation, 'PaymentReceipt', receiptParameters(payment), {
      flowName: 'paymentReceipt',
      flowVersion: '1',
    });
  return (
    <ResultScreen
      kind={isPaid(payment) ? 'done' : 'waiting'}
      title={title}
      amount={payment.valorPagamento === undefined ? undefined : headOf(movement).amount}
      text={[subtitle, lead].filter(Boolean).join(' ')}
      onClose={close}
      details={[
        ...fact('Forma de pagamento', KINDS[payment.codigoTipoPagamento]?.title),
        ...fact('Parcelas', means.instalments),
        ...sourceFacts(movement, isPaid(payment)),
        ...fact('Para', payment.nomeRecebedor),
        ...fact('Data', payment.dataPagamento),
      ]}
      receipt={isPaid(payment) ? { ...receiptOfCheckout(payment, navigation), open: showReceipt } : undefined}
    />
  );
}
