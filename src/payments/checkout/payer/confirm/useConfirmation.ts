import { useQuery } from '@tanstack/react-query';
import { useRef } from 'react';
import { queryClient } from '@/core/query';
import { takeSecret } from '@/core/user';
import type { Ending } from '@/journeys/order/ending';
import type { SecretFieldHandle } from '@/journeys/order/SecretField';
import { sign } from '@/journeys/order/sign';
import type { PaymentType } from '../../shared/codes';
import { inOwnWords, tellFailure } from '../../shared/failure';
import type { PaymentState } from '../../shared/payment-state';
import { getSolicitationValues, type Paying } from '../operations';
import { mayPay } from '../payer';
import { type Checkout, payingOf, useSolicitation } from '../useCheckout';
import type { Means } from '../values';
import { type PaymentOrder, refusalIn, withPasswordWords } from './orders';

/** Makes the order of a kind. Nothing: the customer has given up on the way. */
export type Ordering = (
  paying: Paying,
) => Promise<(PaymentOrder & Means & { onEnd?(ending: Ending<PaymentState>): void }) | undefined>;

/** What the confirmations of all kinds share: today's values, and the one way in which a password pays them. */
export function useConfirmation(checkout: Checkout, kind: PaymentType) {
  const { data: request } = useSolicitation(checkout.draft);
  const paying = request && payingOf(request, checkout.draft, kind);
  // Only an open amount is sent: the bank knows better what any other comes to by now.
  const asked = paying && { ...paying, valorPagamento: request.valorFimCalculado ? undefined : paying.valorPagamento };
  const queryFn = () => inOwnWords(getSolicitationValues(asked as Paying));
  const query = useQuery({ queryKey: ['checkout', 'values', asked], queryFn, enabled: Boolean(asked), gcTime: 0 }, queryClient);
  const values = query.data;
  const field = useRef<SecretFieldHandle>(null);

  async function pay(secret: string, ordering: Ordering) {
    const order =
      paying && values && (await mayPay()) && (await ordering({ ...paying, valorPagamento: values.valorFimCalculado }));
    if (!order) return void takeSecret(secret);
    const ending = await sign({
      ...order,
      title: 'Confirmação',
      typed: { secret, field: field.current },
      checksDevice: false,
      showsEnding: false,
      send: (password, started) => order.send(password, started).catch(withPasswordWords),
      refusalIn,
      tell(refusal) {
        // The price may be why: a discount ends at midnight.
        void query.refetch();
        tellFailure(refusal);
        return true;
      },
    });
    order.onEnd?.(ending);
    if (ending.kind !== 'done') return;
    const known = {
      codigoTipoPagamento: kind,
      valorPagamento: values.valorFimCalculado,
      nomeRecebedor: request?.nomeRecebedor,
    };
    checkout.paid({ ...known, ...ending.answer }, { values, card: order.card, account: order.account, plan: order.plan });
  }

  return { checkout, query, values, field, pay };
}
