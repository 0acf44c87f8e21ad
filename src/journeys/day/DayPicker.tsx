/*
 * Shows days of the month as round radio buttons inside a choice group. The caller works with
 * numbers, but `useChoice` works with string ids, so days are converted on the way in and back
 * again when one is chosen. The frame's properties go both to that hook and to the group, which
 * also gets the hook's ref and error.
 */
import { View } from 'react-native';
import { ChoiceGroup } from '@/design-system/components/choice/ChoiceGroup';
import { useChoice } from '@/design-system/components/choice/useChoice';
import type { FieldFrameProps } from '@/design-system/components/field/FieldBase';
import { Label } from '@/design-system/components/text/Label';
import { PressArea } from '@/design-system/press/PressArea';
import { createStyles, useStyles } from '@/design-system/theme';

/** Every month has these days. */
export const EVERY_MONTH = Array.from({ length: 28 }, (_, index) => index + 1);

/** As many days as fit next to each other. */
const ROW = 7;

interface Props extends FieldFrameProps {
  /**
   * Without it, days 1 to 28 are offered.
   */
  days?: number[];
  /**
   * Undefined means that no day is chosen yet.
   */
  value?: number;
  onChange(day: number): void;
  /** The day that the bank recommends. */
  suggested?: number;
}

/** Lets the customer choose a day of the month, for a debit or a due date. */
export function DayPicker({ days = EVERY_MONTH, value, onChange, suggested, ...frame }: Props) {
  const styles = useStyles(DayPickerStyles);
  // The id has no leading zero, because it must equal `String(value)`: day 5 has the id "5" and
  // the label "05". With a padded id, the chosen day wouldn't be marked.
  const options = days.map((day) => ({ id: String(day), label: String(day).padStart(2, '0') }));
  // The hook handles lists of ids, so a single day is wrapped in one, and an empty list stands for
  // none. If a choice comes back empty, `onChange` isn't called.
  const { ref, chosen, error, press } = useChoice(
    { ...frame, options },
    { given: value === undefined ? [] : [String(value)], onChoose: ([id]) => id && onChange(Number(id)) },
  );
  // The caller's own hint wins. The suggested day is then marked only by its background, and
  // screen readers aren't told about it here.
  const hint = frame.hint ?? (suggested ? `Sugerimos o dia ${String(suggested).padStart(2, '0')}.` : undefined);
  return (
    <ChoiceGroup {...frame} ref={ref} count={days.length} role="radiogroup" hint={hint} error={error} testPrefix="DAY_PICKER">
      <View style={styles.days}>
        {options.map(({ id, label }) => (
          <PressArea
            key={id}
            accessibilityRole="radio"
            accessibilityLabel={`Dia ${id}`}
            accessibilityState={{ checked: chosen.has(id) }}
            disabled={frame.disabled}
            onPress={() => press(id)}
            style={[styles.day, Number(id) === suggested && styles.suggested, chosen.has(id) && styles.chosen]}
          >
            <Label color={chosen.has(id) ? styles.onChosen : undefined}>{label}</Label>
          </PressArea>
        ))}
        {/* Empty places keep the days of the last row below the others. */}
        {options.length > ROW && options.slice(0, ROW).map(({ id }) => <View key={id} style={styles.blank} />)}
      </View>
    </ChoiceGroup>
  );
}

/**
 * `blank` must stay as wide as `day`, or the last row would lose its alignment. With ten days and
 * seven in a row, the second row has three days, and four blanks fill it up. Blanks have no
 * height, so those left over take up hardly any room. `onChosen` is a plain colour for the label,
 * not a style.
 */
const DayPickerStyles = createStyles((tokens) => ({
  days: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-between',
    columnGap: tokens.SizeSpaceXsmall,
    rowGap: tokens.SizeSpaceSmall,
  },
  blank: { width: 44 },
  day: {
    width: 44,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: tokens.SizeBorderWidthRegular,
    borderColor: tokens.ColorBorderPrimary,
    borderRadius: tokens.SizeBorderRadiusPill,
    backgroundColor: tokens.ColorBackgroundNeutralDefault,
  },
  suggested: { backgroundColor: tokens.ColorBackgroundEmphasisSoft },
  chosen: { borderColor: tokens.ColorBorderSelected, backgroundColor: tokens.ColorBorderSelected },
  onChosen: tokens.ColorTextOnHighlight,
}));
