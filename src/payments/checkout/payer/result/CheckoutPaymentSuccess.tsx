import { SimpleLine } from '@/design-system/components/line/SimpleLine';
import { headOf, sourceFacts } from '@/journeys/movement/movement';
import { CardRows } from '@/journeys/pages/CardRows';
import { Note } from '@/journeys/pages/Note';
import { ResultScreen } from '@/journeys/pages/ResultScreen';
import { isPaid } from '../../shared/payment-state';
import { navigateWithCustomTracking } from '../../shared/tracking';
import { KINDS } from '../kinds';
import { type CheckoutProps, useCheckout } from '../useCheckout';
import { movementOf } from '../values';
import { receiptParameters } from './receipt';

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
  const movement = movementOf(payment, means);
  const kind = KINDS[payment.codigoTipoPagamento];
  const showReceipt = () =>
    navigateWithCustomTracking(navigation, 'PaymentReceipt', receiptParameters(payment), {
      flowName: 'paymentReceipt',
      flowVersion: '1',
    });
  return (
    <ResultScreen
      navigation={navigation}
      kind={isPaid(payment) ? 'done' : 'waiting'}
      title={title}
      amount={payment.valorPagamento === undefined ? undefined : headOf(movement).amount}
      text={subtitle}
      onClose={close}
      next={{ label: 'Concluir', onPress: close }}
      other={isPaid(payment) ? { label: 'Ver comprovante', onPress: showReceipt } : undefined}
    >
      {lead && <Note>{lead}</Note>}
      <CardRows empty={null}>
        {kind && <SimpleLine label={kind.title} prefixIconProps={{ name: kind.icon }} />}
        {means.instalments && <SimpleLine label="Parcelas" value={means.instalments} />}
        {sourceFacts(movement, isPaid(payment)).map((detail) => (
          <SimpleLine key={detail.label} {...detail} />
        ))}
        {payment.nomeRecebedor && <SimpleLine label="Para" value={payment.nomeRecebedor} />}
        {payment.dataPagamento && <SimpleLine label="Data" value={payment.dataPagamento} />}
      </CardRows>
    </ResultScreen>
  );
}
