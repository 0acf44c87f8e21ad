import { type Month, shiftMonth } from '@/design-system/calendar/months';
import type { Statement } from '../operations';

/** A month's statement, and the one before it. */
export function statementsOf(all: Statement[], referenceId: string, month: Month) {
  const of = (wanted: Month) => all.find((each) => each.referenceId === referenceId && each.mesAno === wanted);
  return { statement: of(month), former: of(shiftMonth(month, -1)) };
}
