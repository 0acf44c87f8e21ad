/*
 * Shows the two statement tabs, with a badge for recent postings on the first. The parent owns the
 * chosen tab: a press only reports through `onChange`, and the highlight moves when `tab` comes
 * back changed.
 */
import { useMemo } from 'react';
import { TabRow } from '@/ui-kit/basics/TabRow';
import type { AccountEntry } from '../record/entry';
import { addRecentsBankPostingNumber, type BalanceType, recentsBankPosting } from './filters';

interface Props {
  tab: BalanceType;
  onChange(tab: BalanceType): void;
  /** Only entries that have been booked. The tab shows how many of them are new. */
  entries?: AccountEntry[];
}

export function BalanceTabs({ tab, onChange, entries }: Props) {
  // Undefined entries sum to 0, which hides the badge, and a sum of 12 is shown as "9+".
  const recents = useMemo(() => addRecentsBankPostingNumber(entries ?? []), [entries]);
  const tabs = [
    {
      label: 'Lançamentos',
      badge: recents > 0 ? recentsBankPosting(recents).label : undefined,
      onPress: () => onChange('Defined'),
    },
    { label: 'Futuros', onPress: () => onChange('Scheduled') },
  ];
  return <TabRow look="pills" tabs={tabs} chosen={tab === 'Defined' ? 0 : 1} style={margins} />;
}

const margins = { marginHorizontal: 16 };
