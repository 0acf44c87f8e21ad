import { inReais } from '@/core/text';
import { PendencyCard } from './PendencyCard';
import { useWaiting, waitingText } from './useWaiting';

/**
 * Put this on every screen that shows something which a company can pay, change or end: it says if that has been ordered and still needs
 * a signature. `about` is the thing's number or bar code. Draws nothing if nothing waits.
 */
export function WaitingNote({ about }: { about?: string | number }) {
  const waiting = useWaiting()(about);
  if (!waiting) return null;
  const { textoOperacao, valorOperacao } = waiting;
  return (
    <PendencyCard title={waitingText(waiting)} text={`${textoOperacao}${valorOperacao ? `, ${inReais(valorOperacao)}` : ''}`} />
  );
}
