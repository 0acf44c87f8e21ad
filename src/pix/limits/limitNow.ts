import { DateUtil } from '@/core/date';
import { type Cents, Money } from '@/core/text';
import { KovUser } from '@/core/user';
import { byKind, cellsOf } from './limits';
import { windowOf } from './night/window';
import { LimitsPixService } from './operations';
import { requestAvailablePixLimits } from './queries';

const OF_DAY = /diurn/i;
const OF_NIGHT = /noturn/i;

/** How much the customer can schedule. Undefined if the account has no limits. */
export async function findScheduleLimit(): Promise<Cents | undefined> {
  const cells = cellsOf(byKind(await requestAvailablePixLimits()).limitesPIXAgendado);
  // What is still available depends on the day of the payment.
  return cells.length > 0 ? Money.min(...cells.map(({ current }) => current)) : undefined;
}

/** How much the customer can send by Pix at this moment. Undefined if the account has no limits. */
export async function findLimitNow(): Promise<Cents | undefined> {
  const [limits, { horarios }] = await Promise.all([requestAvailablePixLimits(), LimitsPixService.getPixNightTime()]);
  const { start, former = start, end } = windowOf(horarios);
  const time = DateUtil.format(KovUser.serverNow(), 'HHmmss');
  const isNight = former > end ? time >= former || time < end : time >= former && time < end;
  const amounts = cellsOf(byKind(limits).limitesPIX)
    .filter(({ label }) => !(isNight ? OF_DAY : OF_NIGHT).test(label))
    .map(({ available, current }) => available ?? current);
  return amounts.length > 0 ? Money.min(...amounts) : undefined;
}
