import { useQuery } from '@tanstack/react-query';
import { queryClient } from '@/core/query';
import { ordersIn } from './orders';
import { myWalletQuery } from './queries';

const PAUSE = 5000;

/** Asks again for as long as an order waits for the exchange. */
export const useMyWallet = () =>
  useQuery(
    { ...myWalletQuery, refetchInterval: ({ state }) => ordersIn('open', state.data?.listaOrdens).length > 0 && PAUSE },
    queryClient,
  );
