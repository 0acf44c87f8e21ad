/*
 * Lists the scheduled entries of a period between a total card and a footer. The list begins at
 * the later of the period's first day and today: for a period from the 1st to the 31st, opened on
 * the 15th, it begins on the 15th. This relies on days being texts that sort in date order.
 */
import type { ComponentProps, ReactNode } from 'react';
import { today } from '@/design-system/calendar/months';
import { Loaded } from '@/journeys/pages/Loaded';
import { OtherBanksNote } from '../agenda/OtherBanksNote';
import { TotalCard } from '../breakdown/TotalCard';
import { FinanceEntryList } from '../entries/FinanceEntryList';
import { withSign } from '../entries/texts';
import type { Scope } from '../frame/FinanceScreen';
import { type ScheduledTotal, totalLabel } from './totals';

interface Props extends Pick<Scope, 'period' | 'banks'> {
  /**
   * The caller passes the query, because the screens read their totals in different ways.
   */
  total: ComponentProps<typeof Loaded<ScheduledTotal>>['query'];
  footer: ReactNode;
}

/** Scheduled entries of a period, next one first, with their total above. */
export const ScheduledList = ({ period, banks, total, footer }: Props) => (
  <FinanceEntryList
    // What has been paid in this period isn't scheduled any more.
    period={{ ...period, firstDay: [period.firstDay, today()].sort()[1] }}
    banks={banks}
    filter={{ indicadorLancamentoFuturo: 'S' }}
    header={
      <Loaded shape="amount" query={total} what="o total do período">
        {({ count, cents }) => (count > 0 ? <TotalCard label={totalLabel(period)} amount={withSign(cents)} /> : null)}
      </Loaded>
    }
    footer={
      <>
        {banks.length > 1 && <OtherBanksNote />}
        {footer}
      </>
    }
  />
);
