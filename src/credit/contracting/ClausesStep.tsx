import type { FlowProps } from '@/journeys/flow/flow';
import { GeneralClauses } from '../authorisation/GeneralClauses';
import { registerCloseScreen } from '../shared/events';
import { useJourney } from './useJourney';

export default function ClausesStep(props: FlowProps) {
  const { draft, next, page } = useJourney(props);
  return (
    <GeneralClauses
      {...page}
      progress={90}
      adhere={() => draft.backEnd.adhere(draft)}
      onAccepted={() => void next({ needsClauses: false, hasReadClauses: true })}
      // Analytics knows the screen by this spelling.
      onClose={() => registerCloseScreen('claúsulas gerais')}
    />
  );
}
