import type { ForeignAmount } from '@/core/text';
import { useAmountsShown } from '@/journeys/amounts/amounts';
import { formatAmount, signOf } from './money';
import { abroad } from './store';

/** Returns a function that formats amounts, or hides them if the customer wants that. */
export function useAmounts(): (amount: ForeignAmount | undefined, moeda: string) => string {
  const idioma = abroad(({ idiomaSelecionado }) => idiomaSelecionado);
  const areShown = useAmountsShown();
  return (amount, moeda) => (areShown ? formatAmount(amount, moeda, idioma) : `${signOf(moeda)} ***`);
}
