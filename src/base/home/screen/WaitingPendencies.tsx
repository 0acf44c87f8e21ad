import { countOf } from '@/core/text';
import { PendencyCard } from '@/journeys/pendencies/PendencyCard';
import { usePendencyCount } from '@/journeys/pendencies/pendencies';

/** Operations that wait for the customer's approval. Draws nothing if there are none. */
export default function WaitingPendencies() {
  const count = usePendencyCount();
  return (
    count > 0 && <PendencyCard title={countOf(count, 'operação pendente', 'operações pendentes')} text="Confirme ou exclua" />
  );
}
