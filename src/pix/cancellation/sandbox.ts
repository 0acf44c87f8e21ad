/*
 * Plays the bank's part for cancellations and for questions about a payment's state. Both
 * cancellations first look for the payment with `paymentToCancel`, which refuses whatever can't be
 * cancelled, and then change the bank's data. Since the state question reads the same bank, a
 * client that was refused can ask it whether the payment had been cancelled before.
 */
import { DateUtil } from '@/core/date';
import { ANY, type Answer, answer, type Bank, type Customer, reais, refuse } from '@/sandbox';
import { cancelWaiting, follow } from '../payment/sandbox';
import { seriesOf } from '../periodic/sandbox';
import { consultPaymentState } from '../shared/askState';
import { payments } from '../shared/sandbox';
import { isCancelled, PIX_ESTADO_PAGAMENTOS as states } from '../shared/states';
import { DATES } from '../shared/tables';
import { isSentBy, transferOf, transfers } from '../statement/transfers/sandbox';
import { mayBeCancelled } from './mayBeCancelled';
import { type Cancellation, cancelPixPayment, cancelSecuritySchedule } from './operations';

/** Finds the payment to cancel. Identifier, amount and date must all match. */
function paymentToCancel({ body, bank, customer }: { body: Cancellation; bank: Bank; customer: Customer }) {
  // The day comes from the sandbox's own clock and is handed to `mayBeCancelled`, whose default
  // would be `bankDay()`.
  const today = DateUtil.format(bank.clock.now(), DATES.DATE);
  const found = transfers(bank).find(
    (transfer) => isSentBy(customer, transfer) && [transfer.id, transfer.endToEndId].includes(body.identificadorBacen),
  );
  // The order may never have arrived. That it can't be cancelled any more would sound as if the money will leave.
  if (!found) throw refuse(422, 'Este Pix não está agendado', { providencia: 'Não há o que cancelar.' });
  // This comes before the general refusal, so a repeated cancellation gets its own message.
  if (isCancelled(found.state)) throw refuse(422, 'Este Pix já foi cancelado');
  const { amount, moment, state } = found;
  // Transfers hold cents and the request holds reais, so the amount is converted before the
  // comparison: 700 cents match a `valor` of 7. The date must match as text without slashes.
  const isMeant = reais(amount) === body.valor && DateUtil.format(moment, DATES.BR_CLEAN_BASE_DATE) === body.dataPagamento;
  if (!isMeant || !mayBeCancelled({ state, date: DateUtil.format(moment, DATES.DATE) }, today))
    throw refuse(422, 'Este pagamento não pode mais ser cancelado');
  return found;
}

/**
 * Both cancellations take these three fields with any value. `paymentToCancel` compares them with
 * the transfer.
 */
const identified = { fields: { valor: ANY, dataPagamento: ANY, identificadorBacen: ANY } };

export const answers: Answer[] = [
  answer(
    consultPaymentState,
    (visit) => {
      const id = visit.body.codigoIdentificadorPagamento;
      const payment = payments(visit.bank).get(id);
      // An identifier that isn't among the payments is looked up among the transfers. A payment
      // that is known but has no state yet counts as not found.
      if (!payment) return { codigoTipoEstado: transferOf(visit, id).state };
      if (payment.state === undefined) throw refuse(404, 'Pagamento não localizado');
      follow(payment);
      return { codigoTipoEstado: payment.state, textoComplementarErro: payment.text };
    },
    { fields: { codigoIdentificadorPagamento: ANY } },
  ),
  answer(cancelPixPayment, (visit) => cancelWaiting(visit.bank, paymentToCancel(visit).endToEndId), identified),
  answer(
    cancelSecuritySchedule,
    (visit) => {
      const payment = paymentToCancel(visit);
      // A payment in analysis is cancelled alone, even if it belongs to a series. Only for other
      // states is the series looked up and ended.
      if (payment.state === states.ANALISE_SEGURANCA.code) return cancelWaiting(visit.bank, payment.endToEndId);
      const series = seriesOf(visit.bank, payment);
      // This refusal lets `cancelSeries` go on to its second request, which cancels the single
      // payment.
      if (!series) throw refuse(422, 'Este Pix não faz parte de uma série');
      series.end();
    },
    identified,
  ),
];
