/*
 * Draws months or years as a grid of buttons. One rule, `touches`, decides which are chosen and
 * which are disabled, and the month and day views use it for their arrows too. It compares an id
 * with the equally long beginning of a day, which works as text because years have four digits and
 * months two.
 */
import { View } from 'react-native';
import type { DayLimits, Period } from '../../calendar';
import { PressArea } from '../../press/PressArea';
import { createStyles, useStyles } from '../../theme';
import { sentenceCase } from '../../writing/sentenceCase';
import { Label } from '../text/Label';

interface Props extends DayLimits {
  /** Ids are the beginning of a date: "2026-12" for a month, "2026" for a year. */
  periods: { id: string; label: string }[];
  columns?: number;
  selected?: Partial<Period>;
  onSelect(id: string): void;
}

/**
 * The last three entries are plain colours for the `color` prop of `Label`, not styles.
 */
const PeriodGridStyles = createStyles((tokens) => ({
  grid: { flexDirection: 'row', flexWrap: 'wrap' },
  cell: { padding: tokens.SizeSpaceXsmall },
  button: { alignItems: 'center', justifyContent: 'center', height: 48, borderRadius: tokens.SizeBorderRadiusRegular },
  chosen: { backgroundColor: tokens.ColorBorderSelected },
  color: tokens.ColorTextDefault,
  chosenColor: tokens.ColorTextOnHighlight,
  disabledColor: tokens.ColorTextDisabled,
}));

/** Whether any day of this month or year is between the two days. */
export const touches = (id: string, first?: string, last?: string) =>
  !(first && id < first.slice(0, id.length)) && !(last && id > last.slice(0, id.length));

export function PeriodGrid({ periods, columns = 3, selected, minDate, maxDate, onSelect }: Props) {
  const styles = useStyles(PeriodGridStyles);
  return (
    <View style={styles.grid}>
      {periods.map(({ id, label }) => {
        // `touches` treats a missing day as no limit. Without the test for `initialDate`, every
        // button would look chosen before anything is.
        const chosen = Boolean(selected?.initialDate) && touches(id, selected?.initialDate, selected?.finalDate);
        // A month that is only partly allowed stays available. With `minDate` "2026-12-18",
        // "2026-12" equals the shortened limit and can be pressed, while "2026-11" comes before it
        // and can't.
        const disabled = !touches(id, minDate, maxDate);
        // Three columns give each cell a third of the row. The space between the buttons is
        // padding inside the cell, because a gap between cells would push the third one to the
        // next line.
        return (
          <View key={id} style={[styles.cell, { width: `${100 / columns}%` }]}>
            <PressArea
              accessibilityState={{ selected: chosen }}
              disabled={disabled}
              onPress={() => onSelect(id)}
              style={[styles.button, chosen && styles.chosen]}
            >
              <Label color={disabled ? styles.disabledColor : chosen ? styles.chosenColor : styles.color}>
                {sentenceCase(label)}
              </Label>
            </PressArea>
          </View>
        );
      })}
    </View>
  );
}
