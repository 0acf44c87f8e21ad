import { closeJourney } from '@/journeys/flow/goHome';
import { askToLeave } from '../shared/askToLeave';
import { CreditPage, type CreditPageProps } from '../shared/CreditPage';
import type { Draft } from './draft';
import { cancelContracting } from './operations';

/** With a `draft`, the cross asks first, because the company would have to enter a lot again. */
export const GiroPage = ({ draft, ...props }: CreditPageProps & { draft?: Draft }) => (
  <CreditPage heading="Capital de giro" leave={draft && (() => void askToLeave(() => abandon(draft)))} {...props} />
);

/** A proposal that nobody withdraws waits in “Pendências”, where it could still be signed. */
function abandon({ proposalNumber: numeroProposta }: Draft) {
  if (numeroProposta) cancelContracting({ numeroProposta }).catch(() => {});
  closeJourney();
}
