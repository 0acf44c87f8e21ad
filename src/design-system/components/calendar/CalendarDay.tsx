/*
 * Draws one day as a cell that can be pressed: the band of a period at the back, then the circle
 * with the number, then an optional dot. `mark` alone decides how a choice looks, and `spoken`
 * supplies the full date that screen readers get instead of the bare number. The cell keeps no
 * state and hands its own `day` string to `onPress`.
 */
import { memo } from 'react';
import { Text, View } from 'react-native';
import { calendarNames, type Day, type DayMark } from '../../calendar';
import { PressArea } from '../../press/PressArea';
import { createStyles, textStyle, useStyles } from '../../theme';
import { createTranslationGettersByNamespace } from '../../translations';
import { inLanguage } from '../../translations/language';

interface Props {
  day: Day;
  mark?: DayMark;
  /** Shows a dot on the day. The text tells screen readers what the dot means. */
  dot?: string;
  isToday: boolean;
  disabled: boolean;
  isTabStop: boolean;
  onPress(day: Day): void;
}

/**
 * The month grid, the scrolling list and the sheet calculate their heights from this number, so
 * the cells must really be this tall.
 */
export const DAY_HEIGHT = 44;

const CalendarDayStyles = createStyles((tokens) => ({
  cell: { flex: 1, height: DAY_HEIGHT, alignItems: 'center', justifyContent: 'center' },
  // The band of a chosen period, from the middle of its first day to the middle of its last.
  band: { position: 'absolute', top: 3, bottom: 3, left: 0, right: 0, backgroundColor: tokens.ColorBackgroundHighlightSoft },
  start: { left: '50%' },
  end: { right: '50%' },
  day: { alignItems: 'center', justifyContent: 'center', width: 38, height: 38, borderRadius: 19 },
  chosen: { backgroundColor: tokens.ColorBorderSelected },
  today: { borderWidth: tokens.SizeBorderWidthRegular, borderColor: tokens.ColorBorderSelected },
  text: { ...textStyle(16), color: tokens.ColorTextDefault },
  chosenText: { ...textStyle(16, '600'), color: tokens.ColorTextOnHighlight },
  dot: { position: 'absolute', bottom: 3, width: 4, height: 4, borderRadius: 2, backgroundColor: tokens.ColorBorderSelected },
  chosenDot: { backgroundColor: tokens.ColorTextOnHighlight },
  disabledText: { color: tokens.ColorTextDisabled },
}));

const spoken = (day: Day) => {
  const [year, month, date] = day.split('-').map(Number);
  const { monthNames, dayNames } = calendarNames();
  const name = monthNames[month - 1];
  // Built from separate numbers, the date is in local time. Parsing "2026-12-26" as a string would
  // mean midnight UTC, which is still Friday the 25th in Brazil, not Saturday. Months count from 0
  // here, hence the `- 1`.
  const weekday = dayNames[new Date(year, month - 1, date).getDay()];
  return inLanguage(
    `${date} de ${name.toLowerCase()} de ${year}, ${weekday.toLowerCase()}`,
    `${name} ${date}, ${year}, ${weekday}`,
  );
};

/** Memoised, because a month has many days and a tap changes only a few. */
export const CalendarDay = memo(function CalendarDay({ day, mark, dot, isToday, disabled, isTabStop, onPress }: Props) {
  const styles = useStyles(CalendarDayStyles);
  // The days marked 'start', 'end' and 'only' get a filled circle, while 'middle' shows just the
  // band. 'only' has no band, since there is no second day to connect it to.
  const isEnd = mark !== undefined && mark !== 'middle';
  const { selected, today } = createTranslationGettersByNamespace('Calendar').a11y.calendar;
  // The label joins just the parts that apply, for example "3 de dezembro de 2026, quinta,
  // selecionado" for a day inside a chosen period.
  return (
    <PressArea
      accessibilityLabel={[spoken(day), isToday && today, dot, mark && selected].filter(Boolean).join(', ')}
      disabled={disabled}
      skippedByTab={!isTabStop}
      feedback="opacity"
      onPress={() => onPress(day)}
      style={styles.cell}
    >
      {mark && mark !== 'only' && <View style={[styles.band, mark === 'start' && styles.start, mark === 'end' && styles.end]} />}
      <View style={[styles.day, isToday && styles.today, isEnd && styles.chosen]}>
        <Text style={[styles.text, disabled && styles.disabledText, isEnd && styles.chosenText]}>{Number(day.slice(-2))}</Text>
        {dot && <View style={[styles.dot, isEnd && styles.chosenDot]} />}
      </View>
    </PressArea>
  );
});
