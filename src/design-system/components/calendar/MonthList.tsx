/*
 * Shows many months below each other in a virtual list, each with a title and its grid of days.
 * The offset and height of every row are calculated in advance, so the list can open at `month`
 * without drawing and measuring the months above it.
 */
import { useMemo } from 'react';
import { FlatList, type StyleProp, View, type ViewStyle } from 'react-native';
import { type Month, monthOf, monthsBetween, shiftMonth, weeksOf } from '../../calendar/months';
import { DAY_HEIGHT } from './CalendarDay';
import { CalendarMonth, type CalendarMonthProps } from './CalendarMonth';
import { CalendarTitle } from './CalendarPager';
import { monthTitle } from './write-choice';

interface Props extends CalendarMonthProps {
  /** How many months the list goes back and ahead. By default, `minDate` and `maxDate` decide. */
  past?: number;
  future?: number;
  onPressTitle?(): void;
  showScrollIndicator?: boolean;
  style?: StyleProp<ViewStyle>;
}

const TITLE_HEIGHT = 48;
/**
 * Must equal what `renderItem` draws, otherwise the list opens at the wrong place. A month with
 * five weeks is 48 + 5 × 44 = 268 high.
 */
const heightOf = (month: Month) => TITLE_HEIGHT + weeksOf(month).length * DAY_HEIGHT;

/** A scrolling list of months that starts at `month`. Only the months near the screen are drawn. */
export function MonthList(props: Props) {
  // `days` keeps the props that every `CalendarMonth` gets unchanged, such as the marks and
  // `onPress`.
  const { month, past, future, onPressTitle, showScrollIndicator = true, style, ...days } = props;
  const { minDate, maxDate } = days.limits;
  const rows = useMemo(() => {
    // A given `past` takes precedence over `minDate`, even if it is 0. With neither, the list goes
    // back 120 months, which is ten years.
    const first = minDate && past === undefined ? monthOf(minDate) : shiftMonth(month, -(past ?? 120));
    const last = maxDate && future === undefined ? monthOf(maxDate) : shiftMonth(month, future ?? 24);
    // Adds up the heights: if the first month is 268 high, the second one starts at 268.
    let offset = 0;
    return monthsBetween(first, last).map((each) => {
      const row = { month: each, offset, length: heightOf(each) };
      offset += row.length;
      return row;
    });
  }, [month, minDate, maxDate, past, future]);

  // `rows` stays the same when another day is chosen, so `extraData` tells the list to draw again.
  // If `month` isn't among the rows, `findIndex` gives -1 and the list starts at its first row.
  return (
    <FlatList
      data={rows}
      extraData={days.marks}
      keyExtractor={(row) => row.month}
      getItemLayout={(_, index) => ({ index, offset: rows[index]?.offset ?? 0, length: rows[index]?.length ?? 0 })}
      initialScrollIndex={Math.max(
        0,
        rows.findIndex((row) => row.month === month),
      )}
      initialNumToRender={2}
      windowSize={5}
      showsVerticalScrollIndicator={showScrollIndicator}
      style={style}
      renderItem={({ item }) => (
        <View>
          <View style={{ height: TITLE_HEIGHT, justifyContent: 'center' }}>
            <CalendarTitle title={monthTitle(item.month)} onPress={onPressTitle} />
          </View>
          <CalendarMonth month={item.month} {...days} />
        </View>
      )}
    />
  );
}
