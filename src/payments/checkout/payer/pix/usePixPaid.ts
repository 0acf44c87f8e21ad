import { useEffect, useRef } from 'react';
import { isPaid, type Payment } from '../../shared/payment-state';
import { useAskingAgain } from '../../shared/useAskingAgain';
import { listOwnPixPayments } from '../operations';

/** Waits until the customer has paid the code in another application, and then calls `onPaid`. */
export function usePixPaid(idQrcode: string, onPaid: (payment: Payment) => void) {
  const { data, isFetchedAfterMount } = useAskingAgain({
    queryKey: ['checkout', 'pix payments', idQrcode],
    queryFn: async () => (await listOwnPixPayments({ idQrcode })).filter(isPaid),
  });
  // Some charges can be paid several times, so earlier payments don't count.
  const known = useRef<number[]>(undefined);
  useEffect(() => {
    if (!data || !isFetchedAfterMount) return;
    const before = known.current;
    known.current = data.map(({ numeroPagamento }) => numeroPagamento);
    const fresh = before && data.find(({ numeroPagamento }) => !before.includes(numeroPagamento));
    if (fresh) onPaid(fresh);
  });
}
