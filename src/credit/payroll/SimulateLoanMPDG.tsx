/*
 * Shows the figures of the simulated loan between choosing the instalments and the next step of
 * the journey. The summary is loaded from the draft, and both the details and the button depend on
 * it. `useJourney` supplies the draft, the page's properties and the way forward.
 */
import { useAnswer } from '@/core/query';
import { Button } from '@/design-system/components/press/Button';
import type { FlowProps } from '@/journeys/flow/flow';
import { Details } from '@/journeys/pages/Details';
import { Loaded } from '@/journeys/pages/Loaded';
import { Note } from '@/journeys/pages/Note';
import { loadSummary } from '../contracting/confirmation/summary';
import { useJourney } from '../contracting/useJourney';
import { CreditPage } from '../shared/CreditPage';
import { financedFigures, mainFigures } from '../shared/figures';

/** Shows federal employees how much of their salary will be reserved, before they authorise anything else. */
export default function SimulateLoanMPDG(props: FlowProps) {
  const { draft, next, page } = useJourney(props);
  // The summary needs a deadline. Without one the query stays disabled, so there are no data and
  // no button to continue with.
  const query = useAnswer(loadSummary, draft, { enabled: draft.deadline !== undefined });
  return (
    <CreditPage
      {...page}
      progress={75}
      title="Sua simulação"
      footer={query.data && <Button label="Continuar" onPress={() => void next()} />}
    >
      <Loaded query={query}>
        {({ summary }) => (
          <>
            <Details details={[...financedFigures(summary), ...mainFigures(summary)]} />
            <Note>O valor da parcela fica reservado na sua margem e é descontado do contracheque.</Note>
          </>
        )}
      </Loaded>
    </CreditPage>
  );
}
