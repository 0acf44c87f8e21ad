import { optional, useAnswer } from '@/core/query';
import { type Cents, Money } from '@/core/text';
import { getMyWallet, getProfileAlocation, type SuggestedWallet } from './operations';
import { ordersIn } from './orders';

const STOCKS_CLASS = 4;

/** In cents. Returns 0 if the limit has been exceeded, and null if the bank hasn't told it. */
export async function readMaximum(): Promise<Cents | null> {
  const allocation = await optional(getProfileAlocation());
  const stocks = allocation?.listaClasses?.find(({ codigoClasse }) => codigoClasse === STOCKS_CLASS);
  const maximum = Money.cents(stocks?.valorMaximoDisponivel);
  return maximum === undefined ? null : Money.max(0, maximum);
}

/** How much more the customer's profile allows in stocks. Only loaded if the profile sets a limit. */
export function useMaximum(wallet?: SuggestedWallet) {
  const isLimited = wallet?.indicadorPerfilInvestimento === 'A';
  const { data } = useAnswer(readMaximum, undefined, { enabled: isLimited });
  return { maximum: isLimited ? data : undefined, isAwaited: isLimited && data === undefined };
}

const PAUSE = 5000;

/** Reloads regularly while an order is being traded. */
export const useMyWallet = () =>
  useAnswer(getMyWallet, undefined, { every: (wallet) => ordersIn('open', wallet?.listaOrdens).length > 0 && PAUSE });
