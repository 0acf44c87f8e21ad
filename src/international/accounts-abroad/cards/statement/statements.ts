import { type Month, shiftMonth } from '@/design-system/calendar/months';
import type { Statement } from '../operations';

/** The statements of a month and of the one before. */
export function statementsOf(all: Statement[], referenceId: string, month: Month) {
  const of = (wanted: Month) => all.find((each) => each.referenceId === referenceId && each.mesAno === wanted);
  return { statement: of(month), former: of(shiftMonth(month, -1)) };
}
