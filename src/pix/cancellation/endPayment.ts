import { optional } from '@/core/query';
import { isRefusedQuestion } from '@/journeys/task/orNone';
import { askState } from '../shared/askState';
import { isCancelled } from '../shared/states';
import { type Cancellation, cancelPixPayment } from './operations';

/** For an order's `lookUp`, if the answer to the cancellation got lost. */
export async function findCancelled({ identificadorBacen }: Pick<Cancellation, 'identificadorBacen'>) {
  const found = await optional(askState(identificadorBacen));
  return found && isCancelled(found.state) ? ('payment' as const) : undefined;
}

/** The bank refuses to cancel a payment twice. After a lost answer, that would sound as if it hadn't been cancelled at all. */
export const endPayment = (payment: Cancellation) =>
  cancelPixPayment(payment).then(
    () => 'payment' as const,
    async (failure) => {
      const found = isRefusedQuestion(failure) && (await findCancelled(payment));
      if (!found) throw failure;
      return found;
    },
  );
