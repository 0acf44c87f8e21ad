import { useAmountsShown } from '@/journeys/amounts/amounts';
import { formatAmount, signOf } from './money';
import { abroad } from './store';

/** Gives the function that writes amounts as the customer wants them: as they are, or hidden from whoever looks on. */
export function useAmounts(): (amount: number, moeda: string) => string {
  const idioma = abroad(({ idiomaSelecionado }) => idiomaSelecionado);
  const areShown = useAmountsShown();
  return (amount, moeda) => (areShown ? formatAmount(amount, moeda, idioma) : `${signOf(moeda)} ***`);
}
