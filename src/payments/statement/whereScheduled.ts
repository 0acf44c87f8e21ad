import { open } from '@/core/open';
import { screenRecord } from '@/core/records';
import { KovUser } from '@/core/user';
import { goHome } from '@/journeys/flow/goHome';
import { isForLater, type Movement } from '@/journeys/movement/movement';

const future = screenRecord('AccountStatementEntry', { showsFuture: true });

function showFuture() {
  goHome();
  void open(future);
}

/**
 * For an order's `leave`: what is scheduled is only among the future entries. A company's payment may also wait for a signature elsewhere, so
 * its users are told about both places instead.
 */
export const whereScheduled = (movement: Movement) => (isForLater(movement) && !KovUser.isPJ() ? showFuture : undefined);
