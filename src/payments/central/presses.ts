import { type CentralItem, type PaymentCentralHomeController, recordOfCentralItem } from '@/base';
import { AnalyticsCentral } from '@/core/analytics';
import type { Navigation } from '@/core/navigation';
import { open } from '@/core/open';
import { useEntries } from '@/journeys/entries';
import { regionID, type Shortcut } from './home-data';

export type Control = Pick<PaymentCentralHomeController, 'onRegionItemPress'>;

/** Only the items whose target exists on this phone. */
export function useOffered<T extends { id: string; url?: CentralItem; screen?: CentralItem }>(items: T[]): T[] {
  const entries = items.flatMap(({ id, url, screen = url }) =>
    screen ? { id, label: id, target: recordOfCentralItem(screen) } : [],
  );
  const offered = useEntries(entries);
  return items.filter(({ id }) => offered.some((entry) => entry.id === id));
}

/** Published shortcuts are reported by title, all others like items of a region. */
export function pressShortcut({ id, title, url, screen }: Shortcut, control: Control, navigation: Navigation) {
  if (!url) return void (screen && control.onRegionItemPress(screen, regionID.quickAccess, id));
  void open(recordOfCentralItem(url), navigation);
  const label = title.replaceAll(' ', '_');
  AnalyticsCentral.getInstance().sendPiwikEvent(
    'CENTRAL_PAGAMENTOS',
    `CLICK||ACESSA||${label}`,
    `CENTRAL_PAGAMENTOS||ACESSA_${label}`,
  );
}
