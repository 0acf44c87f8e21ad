import { inReais } from '@/core/text';
import { NotLoaded } from '../pages/NotLoaded';
import { PendencyCard } from './PendencyCard';
import { useLacksWaiting, useWaiting, waitingText } from './useWaiting';

/**
 * Put this on every screen that shows something which a company can pay, change or end: it says if that has been ordered and still needs
 * a signature, or if nobody knows. `about` is the thing's number or bar code. Leave it out above a list whose rows say it themselves.
 * Draws nothing if nothing waits.
 */
export function WaitingNote({ about }: { about?: string | number }) {
  const waiting = useWaiting()(about);
  const isLacking = useLacksWaiting();
  if (!waiting) return isLacking ? <NotLoaded what="se já há um pedido à espera de assinatura" /> : null;
  const { textoOperacao, valorOperacao } = waiting;
  return (
    <PendencyCard title={waitingText(waiting)} text={`${textoOperacao}${valorOperacao ? `, ${inReais(valorOperacao)}` : ''}`} />
  );
}
