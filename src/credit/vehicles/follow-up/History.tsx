/*
 * Draws the status entries of a proposal as a timeline. It loads the whole proposal through
 * `useProposal` and takes only `status` from it, while `stateView` gives each entry's code its
 * label and icon.
 */
import { withSlashes } from '@/core/date';
import { Card } from '@/design-system/components/card/Card';
import { Timeline } from '@/design-system/components/timeline/Timeline';
import { Loaded } from '@/journeys/pages/Loaded';
import { iconOf } from '@/journeys/tracker/Tracker';
import { CreditPage } from '../../shared/CreditPage';
import { numbered, type ProposalProps, useProposal } from './proposal';
import { stateView } from './states';

/**
 * The ids come from `numbered`, which counts from the end: three entries get 2, 1 and 0. A new
 * entry at the front therefore leaves the ids of the others as they were.
 */
export default function History({ route }: ProposalProps) {
  const query = useProposal(route.params);
  return (
    <CreditPage heading="Histórico da proposta">
      <Loaded query={query}>
        {({ status }) => (
          <Card>
            <Timeline
              timelineItems={numbered(status).map(({ id, code, date, reason }) => ({
                id: String(id),
                label: stateView(code).label,
                iconName: iconOf(stateView(code)),
                info: withSlashes(date),
                paragraph: reason,
              }))}
            />
          </Card>
        )}
      </Loaded>
    </CreditPage>
  );
}
