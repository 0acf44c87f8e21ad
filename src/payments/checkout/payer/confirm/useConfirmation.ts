import { useAnswer } from '@/core/query';
import { takeSecret } from '@/core/user';
import type { Ending } from '@/journeys/order/ending';
import { sign } from '@/journeys/order/sign';
import { alertError } from '@/journeys/task/run';
import type { PaymentType } from '../../shared/codes';
import { getSolicitationValues, type Paying } from '../operations';
import { mayPay } from '../payer';
import { type Checkout, payingOf, useSolicitation } from '../useCheckout';
import { checkoutPaymentOf, type Means } from '../values';
import type { PaymentOrder } from './orders';

/** Creates the order for a payment method. Undefined if the customer cancelled. */
export type Ordering = (
  paying: Paying,
) => Promise<(PaymentOrder & Means & { onEnd?(ending: Ending<unknown>): void }) | undefined>;

/** Shared by the summaries of all payment methods: the current price, and sending the payment with the password. */
export function useConfirmation(checkout: Checkout, kind: PaymentType) {
  const { data: request } = useSolicitation(checkout.draft);
  const paying = request && payingOf(request, checkout.draft, kind);
  // Only send the amount if the payer could choose it. Otherwise the bank's current price applies.
  const asked = paying && { ...paying, valorPagamento: request.valorFimCalculado ? undefined : paying.valorPagamento };
  const query = useAnswer(getSolicitationValues, asked as Paying, { enabled: Boolean(asked) });
  const values = query.data;

  async function pay(secret: string, ordering: Ordering) {
    const order =
      paying && values && (await mayPay()) && (await ordering({ ...paying, valorPagamento: values.valorFimCalculado }));
    if (!order) return void takeSecret(secret);
    const known = {
      codigoTipoPagamento: kind,
      valorPagamento: values.valorFimCalculado,
      nomeRecebedor: request?.nomeRecebedor,
    };
    const done = await sign({
      ...order,
      // Somebody may have sent several charges.
      title: { ...checkoutPaymentOf(known, order), payee: `${request?.nomeRecebedor} (${request?.nomeSolicitacaoPagamento})` },
      typed: secret,
      checksDevice: false,
      tell(refusal) {
        // The price may have changed, for example because a discount ended at midnight.
        void query.refetch();
        alertError(refusal);
      },
    });
    if (!done) return;
    const { card, account, plan, instalments } = order;
    checkout.paid({ ...known, ...done.answer }, { values, card, account, plan, instalments });
  }

  return { checkout, request, query, values, payee: request?.nomeRecebedor, pay };
}
