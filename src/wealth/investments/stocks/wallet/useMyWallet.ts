import { useAnswer } from '@/core/query';
import { ordersIn } from './orders';
import { loadMyWallet } from './queries';

const PAUSE = 5000;

/** Reloads regularly while an order is being traded. */
export const useMyWallet = () =>
  useAnswer(loadMyWallet, undefined, { every: (wallet) => ordersIn('open', wallet?.listaOrdens).length > 0 && PAUSE });
