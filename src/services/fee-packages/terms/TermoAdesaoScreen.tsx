import type { ScreenProps } from '@/core/navigation';
import { TermPage } from './TermPage';

/** The text of the customer's contract. */
export default function TermoAdesaoScreen({ route }: ScreenProps<{ comprovante: string[] }>) {
  return <TermPage header="Termo de contratação" text={route.params.comprovante.join('\n')} />;
}
