/*
 * Draws the accumulated spending as a line with one point per day, using the totals that
 * `runningTotals` builds from the daily sums.
 */
import { DateUtil } from '@/core/date';
import { writeMoney } from '@/core/text';
import { Card } from '@/design-system/components/card/Card';
import { SectionHeading } from '@/design-system/components/text/SectionHeading';
import { shortReais } from '@/journeys/charts/axis';
import { LineChart } from '@/journeys/charts/LineChart';
import type { Period } from '../period/period';
import type { DailySpending } from './operations';
import { runningTotals } from './spending';

const TITLE = 'Evolução dos gastos';

/** A chart of how the spending has grown during the period. */
export function SpendingCourse({ days, period, color }: { days: DailySpending[]; period: Period; color?: string }) {
  if (days.length === 0) return null;
  // The labels get a year once there are more than 365 points, because day and month would then
  // repeat: from 1 March 2024 to 1 March 2025 there are 366 points, and both ends would read
  // "01/03".
  const totals = runningTotals(days, period);
  return (
    <>
      <SectionHeading>{TITLE}</SectionHeading>
      <Card>
        <LineChart
          title={TITLE}
          labels={totals.map(({ day }) => DateUtil.format(day, totals.length > 365 ? 'DD/MM/YY' : 'DD/MM'))}
          series={[{ name: 'Gasto até o dia', values: totals.map(({ cents }) => cents), color }]}
          write={writeMoney}
          writeTick={shortReais}
          marksEdges
        />
      </Card>
    </>
  );
}
