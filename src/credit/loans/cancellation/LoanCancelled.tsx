/*
 * Tells the customer how the cancellation ended, as still waiting for the returned money or as
 * complete, and then leads back to their loans.
 */
import type { ScreenProps } from '@/core/navigation';
import { ResultScreen } from '@/journeys/pages/ResultScreen';
import { resetToMyLoans } from '../../contracts/queries';

export default function LoanCancelled({ navigation, route }: ScreenProps<{ creditLine: string; isCredited: boolean }>) {
  // The customer still has to return the money.
  const news = route.params.isCredited
    ? {
        kind: 'waiting' as const,
        title: 'Cancelamento pedido',
        text: 'O empréstimo só é cancelado quando você pagar o boleto de devolução. Ele fica nos detalhes do empréstimo.',
      }
    : { title: 'Empréstimo cancelado', text: 'Nenhuma parcela será cobrada.' };
  // `news` sets a `kind` only while money is still due; otherwise `ResultScreen` uses its default.
  return (
    <ResultScreen
      lead={route.params.creditLine}
      {...news}
      next={{ label: 'Ver meus empréstimos' }}
      onClose={() => resetToMyLoans(navigation)}
    />
  );
}
