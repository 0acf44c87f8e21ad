/*
 * Tells whether the new limit already applies or still waits for the bank, judging by the params
 * that the overdraft screen passes.
 */
import type { ScreenProps } from '@/core/navigation';
import { inReais } from '@/core/text';
import { ResultScreen } from '@/journeys/pages/ResultScreen';

const CHANGED = { title: 'Limite alterado', text: 'O novo limite já vale. Você só paga juros pelo que usar.' };
const PENDING = {
  kind: 'waiting',
  title: 'O novo limite ainda não vale',
} as const;

export default function OverdraftLimitChanged({
  navigation,
  route,
}: ScreenProps<{ limit: number; isPending: boolean; why?: string }>) {
  // The default only replaces a missing text, and the text is shown only while the change is
  // pending.
  const { limit, isPending, why = 'Até a resposta do banco, vale o seu limite atual.' } = route.params;
  return (
    <ResultScreen
      {...(isPending ? { ...PENDING, text: why } : CHANGED)}
      amount={inReais(limit)}
      next={{ label: 'Ver cheque especial' }}
      onClose={() => navigation.pop()}
    />
  );
}
