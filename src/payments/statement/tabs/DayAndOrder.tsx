import { View } from 'react-native';
import { track } from '@/core/analytics';
import { PeriodGrid } from '@/design-system/components/calendar/PeriodGrid';
import { openBottomSheet } from '@/design-system/components/overlay/openBottomSheet';
import { LinkNavigation } from '@/design-system/components/press/LinkNavigation';
import { choose } from '@/journeys/asking/choose';
import type { AccountEntry } from '../record/entry';
import { keepOrder, type Ordering } from '../record/order';
import { preparePickerData } from './rows';

interface Props {
  /** The balance of the period. Its date is the last one that can be chosen. */
  balance?: AccountEntry;
  fromDay: number;
  /** "DD/MM/YYYY" */
  onDay(day: string): void;
  ordering: Ordering;
}

const ORDERINGS = { descending: 'Mais recentes', default: 'Mais antigos' };

async function chooseOrdering() {
  const options = (['descending', 'default'] as const).map((value) => ({ value, label: ORDERINGS[value] }));
  const ordering = await choose({ title: 'Mostrar primeiro', options });
  if (!ordering) return;
  track({ category: 'ORDERING_EXTRACT', action: 'ORDERING', name: ordering });
  keepOrder(ordering);
}

/** Lets the customer choose the first day and the sort order. */
export function DayAndOrder({ balance, fromDay, onDay, ordering }: Props) {
  const days = preparePickerData(balance);
  function chooseDay() {
    const pick = (day: string) => {
      close();
      onDay(day);
    };
    const close = openBottomSheet({
      title: 'A partir do dia',
      children: <PeriodGrid columns={5} periods={days.map(({ value, label }) => ({ id: value, label }))} onSelect={pick} />,
    });
  }
  const link = { size: 'small', iconName: 'ui-chevron-small-down', iconAlign: 'right' } as const;
  return (
    <View style={row}>
      {days.length > 0 && <LinkNavigation {...link} label={`A partir do dia ${fromDay}`} onPress={chooseDay} />}
      <LinkNavigation {...link} label={ORDERINGS[ordering]} onPress={() => void chooseOrdering()} />
    </View>
  );
}

// The touch areas are higher than the texts, so the margin compensates for it.
const row = { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', marginTop: 8, marginBottom: -16 } as const;
