import { View } from 'react-native';
import { track } from '@/core/analytics';
import { PeriodGrid } from '@/design-system/components/calendar/PeriodGrid';
import { closeBottomSheet, openBottomSheet } from '@/design-system/components/overlay/openBottomSheet';
import { LinkNavigation } from '@/design-system/components/press/LinkNavigation';
import { choose } from '@/journeys/asking/choose';
import type { Entry } from '../record/entry';
import { keepOrder, type Ordering } from '../record/order';
import { preparePickerData } from './rows';

interface Props {
  /** The balance of the period: its day is the last to choose. */
  balance?: Entry;
  fromDay: number;
  /** "DD/MM/YYYY" */
  onDay(day: string): void;
  ordering: Ordering;
}

const DAY_SHEET = 'STATEMENT_DAY';
const ORDERINGS = { descending: 'Mais recentes', default: 'Mais antigos' };

async function chooseOrdering() {
  const options = (['descending', 'default'] as const).map((value) => ({ value, label: ORDERINGS[value] }));
  const ordering = await choose({ title: 'Mostrar primeiro', options });
  if (!ordering) return;
  track({ category: 'ORDERING_EXTRACT', action: 'ORDERING', name: ordering });
  keepOrder(ordering);
}

/** From which day on a month is shown, and in which order. */
export function DayAndOrder({ balance, fromDay, onDay, ordering }: Props) {
  const days = preparePickerData(balance);
  function pick(day: string) {
    closeBottomSheet(DAY_SHEET);
    onDay(day);
  }
  const chooseDay = () =>
    openBottomSheet({
      bottomSheetId: DAY_SHEET,
      title: 'A partir do dia',
      children: <PeriodGrid columns={5} periods={days.map(({ value, label }) => ({ id: value, label }))} onSelect={pick} />,
    });
  const link = { size: 'small', iconName: 'ui-chevron-small-down', iconAlign: 'right' } as const;
  return (
    <View style={row}>
      {days.length > 0 && <LinkNavigation {...link} label={`A partir do dia ${fromDay}`} onPress={chooseDay} />}
      <LinkNavigation {...link} label={ORDERINGS[ordering]} onPress={() => void chooseOrdering()} />
    </View>
  );
}

// The links' touch areas are higher than their texts.
const row = { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', marginTop: 8, marginBottom: -16 } as const;
