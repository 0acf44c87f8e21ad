import type { Navigation } from '@/core/navigation';
import { type StateView, trackStates } from '@/journeys/tracker/states';

const simulate = {
  label: 'Fazer nova simulação',
  run: (navigation: Navigation) => navigation.navigate('RealEstateSimulation'),
};
const seeInstalments = { label: 'Ver parcelas', run: (navigation: Navigation) => navigation.navigate('FinancingBills') };

const lookOf = trackStates<Navigation>({
  'Em preenchimento': { label: '', tone: 'to do' },
  'Em análise': { label: '', tone: 'waiting', text: 'Avisaremos você quando houver novidades.' },
  'Com pendência': { label: '', tone: 'returned' },
  'Pronta para contratar': { label: '', tone: 'to do' },
  Contratada: {
    label: '',
    tone: 'done',
    text: 'O financiamento é seu. As parcelas já podem ser acompanhadas aqui no aplicativo.',
    action: seeInstalments,
  },
  Cancelada: { label: '', tone: 'ended', text: 'Se mudar de ideia, faça uma nova simulação.', action: simulate },
  'Não aprovada': {
    label: '',
    tone: 'ended',
    text: 'Você pode simular um valor menor ou um prazo maior.',
    action: simulate,
  },
});

/** Finds the display for the state that the bank sends as text. */
export function situationView(statusText: string): StateView<Navigation> {
  const look = lookOf(statusText);
  return { ...look, label: statusText || look.label };
}

/** True if the proposal was signed, refused or cancelled. */
export const hasEnded = ({ tone }: StateView<Navigation>) => tone === 'done' || tone === 'ended';
