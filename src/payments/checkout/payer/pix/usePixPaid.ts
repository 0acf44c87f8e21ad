import { useEffect, useRef } from 'react';
import { isPaid, type Payment } from '../../shared/payment-state';
import { useAskingAgain } from '../../shared/useAskingAgain';
import { listOwnPixPayments } from '../operations';

/** The code is paid elsewhere. `onPaid` gets the customer's payment of it, once the bank has it. */
export function usePixPaid(idQrcode: string, onPaid: (payment: Payment) => void) {
  const { data, isFetchedAfterMount } = useAskingAgain({
    queryKey: ['checkout', 'pix payments', idQrcode],
    queryFn: async () => (await listOwnPixPayments({ idQrcode })).filter(isPaid),
  });
  // Some charges are paid again and again: what was there at first is no news.
  const known = useRef<number[]>(undefined);
  useEffect(() => {
    if (!data || !isFetchedAfterMount) return;
    const before = known.current;
    known.current = data.map(({ numeroPagamento }) => numeroPagamento);
    const fresh = before && data.find(({ numeroPagamento }) => !before.includes(numeroPagamento));
    if (fresh) onPaid(fresh);
  });
}
