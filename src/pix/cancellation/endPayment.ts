import { KovError } from '@/core/errors';
import { optional } from '@/core/query';
import { isRefusedQuestion } from '@/journeys/task/refused';
import { askState } from '../shared/askState';
import { isCancelled, PIX_ESTADO_PAGAMENTOS } from '../shared/states';
import { type Cancellation, cancelPixPayment } from './operations';

/** For an order's `lookUp`, if the answer to the cancellation got lost. */
export async function findCancelled({ identificadorBacen }: Pick<Cancellation, 'identificadorBacen'>) {
  const found = await optional(askState(identificadorBacen));
  return found && isCancelled(found.state) ? ('payment' as const) : undefined;
}

/**
 * The bank refuses to cancel a payment twice. After a lost answer, that would sound as if it hadn't been cancelled at all. If the payment
 * has been made meanwhile, customers have to know that, and that the others of its series go on.
 */
export const endPayment = (payment: Cancellation) =>
  cancelPixPayment(payment).then(
    () => 'payment' as const,
    async (failure) => {
      const found = isRefusedQuestion(failure) && (await optional(askState(payment.identificadorBacen)));
      if (found && isCancelled(found.state)) return 'payment' as const;
      if (found && found.state === PIX_ESTADO_PAGAMENTOS.PAGO.code) {
        const others = 'Se ele se repete, os próximos continuam agendados. Para cancelar, abra o próximo em “Pix periódicos”.';
        throw new KovError(`Este Pix já foi enviado\n${others}`, { nothingDone: true });
      }
      throw failure;
    },
  );
