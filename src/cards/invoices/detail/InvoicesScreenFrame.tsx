/*
 * Provides the surroundings of an invoice screen: a list screen with title and options menu, and a
 * carousel of months above the selected invoice. The caller owns the selection; the carousel
 * reports a position, which is translated back into an invoice.
 */
import type { ReactNode } from 'react';
import { NavbarHeader } from '@/design-system/components/bar/NavbarHeader';
import { ListScreen } from '@/journeys/lists/ListScreen';
import { Message } from '@/journeys/pages/Message';
import { PeriodCarousel } from '@/journeys/periods/PeriodCarousel';
import { mountPeriodLabel } from '@/journeys/periods/periods';
import type { MenuOption } from '@/ui-kit/overlays/KovListSheet';
import { KovOptionsModal } from '@/ui-kit/overlays/KovOptionsModal';
import type { Bill } from '../model';
import { type InvoicePeriod, monthOfPeriod } from '../model/periods';

/** `options` belong to the selected invoice. Without them there is no menu. */
export function InvoicesScreenFrame({ options, children }: { options?: MenuOption[]; children: ReactNode }) {
  // Stays undefined without options, and the header then receives an undefined entry in its button
  // list.
  const menu = options && {
    iconProps: { name: 'ui-more-vert' },
    accessibilityLabel: 'Opções da fatura',
    onPress: () => new KovOptionsModal().showOptionsTitle(options, 'Opções da fatura'),
  };
  return <ListScreen header={<NavbarHeader title="Faturas" rightIconButtons={[menu]} />}>{children}</ListScreen>;
}

interface Props {
  periods: InvoicePeriod[];
  index: number;
  onSelect(bill: Bill): void;
  /** The selected invoice. */
  children: ReactNode;
}

export function InvoiceMonths({ periods, index, onSelect, children }: Props) {
  // Without this exit the carousel would have no items and `index` would point at nothing.
  if (periods.length === 0) {
    const text = 'As faturas aparecem aqui depois da primeira compra no crédito.';
    const action = { label: 'Ver meus cartões', opens: 'CardTimeline' } as const;
    return <Message iconName="credit-card-close" title="Não há Faturas para serem exibidas." text={text} action={action} />;
  }
  // One item per period in the same order. The carousel reports a place in `items` that is used as
  // an index into `periods`, so filtering or sorting just one of them would select the wrong
  // invoice.
  const items = periods
    .map(({ anoMes }) => monthOfPeriod(anoMes))
    .map((month) => ({ label: mountPeriodLabel(month), accessibilityLabel: month.monthComplete }));
  return (
    <>
      <PeriodCarousel items={items} selectedItemIndex={index} onSelect={(place) => onSelect(periods[place].fatura)} />
      {children}
    </>
  );
}
