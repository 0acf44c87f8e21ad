import { useQuery } from '@tanstack/react-query';
import { queryClient } from '@/core/query';
import { ordersIn } from './orders';
import { myWalletQuery } from './queries';

const PAUSE = 5000;

/** Reloads regularly while an order is being traded. */
export const useMyWallet = () =>
  useQuery(
    { ...myWalletQuery, refetchInterval: ({ state }) => ordersIn('open', state.data?.listaOrdens).length > 0 && PAUSE },
    queryClient,
  );
