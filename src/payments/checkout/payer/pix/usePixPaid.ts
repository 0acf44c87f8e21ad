import { useEffect, useRef } from 'react';
import { useAnswer } from '@/core/query';
import { isPaid, PAID_ELSEWHERE_PERIOD, type Payment } from '../../shared/payment-state';
import { listOwnPixPayments } from '../operations';

const every = () => PAID_ELSEWHERE_PERIOD;

/** Waits until the customer has paid the code in another application, and then calls `onPaid`. */
export function usePixPaid(idQrcode: string, onPaid: (payment: Payment) => void) {
  const { data, isFetching } = useAnswer(listOwnPixPayments, { idQrcode }, { every });
  // Some charges can be paid several times, so earlier payments don't count.
  const known = useRef<number[]>(undefined);
  useEffect(() => {
    if (!data || (isFetching && !known.current)) return;
    const before = known.current;
    const payments = data.filter(isPaid);
    known.current = payments.map(({ numeroPagamento }) => numeroPagamento);
    const fresh = before && payments.find(({ numeroPagamento }) => !before.includes(numeroPagamento));
    if (fresh) onPaid(fresh);
  });
}
