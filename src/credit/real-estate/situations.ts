import { type StateView, trackStates } from '@/journeys/tracker/states';

const lookOf = trackStates({
  'Em preenchimento': { label: '', tone: 'to do' },
  'Com pendência': { label: '', tone: 'returned' },
  'Pronta para contratar': { label: '', tone: 'to do' },
  Contratada: { label: '', tone: 'done' },
  Cancelada: { label: '', tone: 'ended' },
  'Não aprovada': { label: '', tone: 'ended' },
});

/** The bank says in its own words how a proposal stands. */
export function situationView(statusText: string): StateView {
  const look = lookOf(statusText);
  return { ...look, label: statusText || look.label };
}

/** Nothing more comes of the proposal: it was contracted, refused or cancelled. */
export const hasEnded = ({ tone }: StateView) => tone === 'done' || tone === 'ended';
