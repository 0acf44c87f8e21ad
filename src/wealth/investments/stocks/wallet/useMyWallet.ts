import { useAnswer } from '@/core/query';
import { getMyWallet } from './operations';
import { ordersIn } from './orders';

const PAUSE = 5000;

/** Reloads regularly while an order is being traded. */
export const useMyWallet = () =>
  useAnswer(getMyWallet, undefined, { every: (wallet) => ordersIn('open', wallet?.listaOrdens).length > 0 && PAUSE });
