import type { Navigation } from '@/core/navigation';
import { type StateView, trackStates } from '@/journeys/tracker/states';

const simulate = {
  label: 'Fazer nova simulação',
  run: (navigation: Navigation) => navigation.navigate('RealEstateSimulation'),
};
const seeInstalments = { label: 'Ver parcelas', run: (navigation: Navigation) => navigation.navigate('FinancingBills') };

/** The contract of a proposal that has been sent. */
const contracts: Record<string, StateView<Navigation>> = {
  'Contrato para assinar': {
    label: 'Contrato para assinar',
    tone: 'to do',
    text: 'Leia e assine o contrato em “Pendências”. Depois ele vai para o cartório, e o financiamento só começa com o registro.',
    action: { label: 'Ir para Pendências', run: (navigation) => navigation.navigate('PendingSignatures') },
  },
  'Contrato em registro': {
    label: 'Contrato em registro',
    tone: 'waiting',
    text: 'Você já assinou o contrato, e ele está no cartório. O financiamento só começa com o registro. Avisaremos você.',
  },
};

/** Until the bank tells more about the contract. */
export const contractView = trackStates<Navigation>(contracts, {
  label: 'Proposta enviada',
  tone: 'waiting',
  text: 'Estamos preparando seu contrato, e avisaremos quando você puder assinar. O financiamento só começa depois do registro no cartório: até lá, você não deve nada.',
});

const lookOf = trackStates<Navigation>({
  ...contracts,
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
