/*
 * Offers the ways to pay a loan, each as a row that starts its own flow. The bank's answers in the
 * payment data decide which rows appear. Having an account decides how instalments are paid:
 * holders go through beginRepayment, others to the screen for a slip. An open slip gets a row of
 * its own, and for companies it is also looked up for a note about a payment that is still
 * waiting.
 */
import { KovError } from '@/core/errors';
import type { Navigation } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { KovUser } from '@/core/user';
import { CardRows } from '@/journeys/pages/CardRows';
import { WaitingNote } from '@/journeys/pendencies/WaitingNote';
import { run } from '@/journeys/task/run';
import { beginRepayment } from '../../repayment/flow';
import { consultTicket, type LoanSlip } from '../../repayment/operations';
import { slipParamsOf } from '../../repayment/slip/slip';
import { trackingOf } from '../../shared/events';
import { Action } from './Action';
import { isOffered, openSlip, type Payment } from './details';

interface Props {
  navigation: Navigation;
  numberOperation: string;
  codeLine: number;
  payment: Payment;
  /** The unpaid slip, if it has already been loaded. */
  slip?: LoanSlip;
}

export function PaymentActions({ navigation, numberOperation, codeLine, payment, slip }: Props) {
  const { parcelasPagaveis } = payment;
  const key = { numeroContratoOperacao: numberOperation };
  // Shared by the flows for paying instalments and for lowering their value. parcelasPagaveis is
  // undefined if the limits couldn't be loaded, and is passed on like that.
  const loan = { numberOperation, codeLine, parcelasPagaveis };
  const isHolder = !KovUser.isNaoCorrentista();
  // A missing indicator counts as offered, so only an explicit no hides the instalment rows.
  const paysParcels = isOffered(payment.indicadorPagamentoParcela);

  // A company may already have ordered to pay it.
  const open = useAnswer(consultTicket, key, { enabled: payment.billExists === true && KovUser.isPJ() });

  const showSlip = () =>
    run(async () => {
      // A slip that came with the details is shown without a new request. Otherwise it is fetched
      // on the tap, and openSlip gives undefined when the answer has no slip code, which ends in
      // the error below.
      const waiting = slip ?? (await openSlip(key));
      if (!waiting) throw new KovError('Este boleto já foi pago ou venceu.');
      navigation.navigate('GeneratedSlip', slipParamsOf(waiting, codeLine));
    });

  return (
    <>
      <WaitingNote about={open.data?.codigoLinhaBloqueto} />
      <CardRows title="Pagamento">
        {payment.billExists && <Action icon="ui-clock" label="Boleto aguardando pagamento" onPress={showSlip} />}
        {paysParcels && isHolder && (
          <Action
            icon="banking-bill-paid"
            label="Pagar ou antecipar parcelas"
            description="Antecipando, há desconto"
            onPress={() => beginRepayment({ ...loan, allowsLastFirst: isOffered(payment.indicadorOrdemDecrescente) }, navigation)}
          />
        )}
        {paysParcels && !isHolder && (
          <Action
            icon="file-dollar"
            label="Pagar ou antecipar com boleto"
            onPress={() => navigation.navigate('PaymentSlip', { ...loan, creditLine: codeLine, ...trackingOf(codeLine) })}
          />
        )}
        {isOffered(payment.indicadorPagamentoLinear) && isHolder && (
          <Action
            icon="percent-box"
            label="Diminuir o valor das parcelas"
            description="O prazo continua o mesmo"
            onPress={() => beginRepayment({ ...loan, paymentTypeIndicator: 'linear' }, navigation)}
          />
        )}
        {isOffered(payment.indicadorPulaParcela) && (
          <Action
            icon="calendar-sync"
            label="Pular uma parcela"
            onPress={() => navigation.navigate('SkipInstallment', { numberOperation, ...trackingOf(codeLine) })}
          />
        )}
      </CardRows>
    </>
  );
}
