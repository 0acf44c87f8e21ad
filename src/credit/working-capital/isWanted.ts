import { leaveForHome } from '@/journeys/flow/goHome';
import { mayOrder } from '@/journeys/order/mayOrder';
import { workingCapitalOf } from './draft';

/**
 * Each proposal waits in “Pendências” until somebody signs it. So nobody should get or sign another one before they know what has become
 * of the first.
 */
export async function isWanted(loan: Parameters<typeof workingCapitalOf>[0]): Promise<boolean> {
  const answer = await mayOrder({ title: workingCapitalOf(loan) });
  if (answer === false) leaveForHome();
  return answer === true;
}
