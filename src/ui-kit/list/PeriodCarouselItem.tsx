/*
 * Draws one pressable period with its label, a mark when it is selected and a calendar icon when
 * it leads to other periods. It keeps no state: the parent decides what is selected and reacts to
 * the press. The text that is drawn and the text that is read aloud are worked out separately.
 */
import { Platform, View } from 'react-native';
import type { Box } from '@/design-system/box';
import { PressArea } from '@/design-system/press/PressArea';
import { createStyles, textStyle, useStyles } from '@/design-system/theme';
import { sentenceCase } from '@/design-system/writing/sentenceCase';
import { KovIcon } from '../basics/KovIcon';
import { KovText } from '../basics/KovText';
import { ChosenMark } from '../basics/TabRow';

export interface PeriodCarouselItemProps extends Box {
  /**
   * Only an ending such as "/2026" is shortened, here to "/26". A label like "OUT" has no year to
   * shorten.
   */
  label?: string;
  isSelectedItem?: boolean;
  /** Opens periods that the carousel doesn't contain. */
  isOtherPeriod?: boolean;
  onPress?(): void;
}

/**
 * The render picks one of the two label styles instead of combining them, so each has to be
 * complete.
 */
const PeriodCarouselItemStyles = createStyles((tokens) => ({
  item: { alignItems: 'center', minHeight: 44 },
  inner: { flexGrow: 1, minWidth: 64, alignItems: 'center', justifyContent: 'center' },
  label: { ...textStyle(14), color: tokens.ColorTextSoft },
  selectedLabel: { ...textStyle(14, '600'), color: tokens.ColorTextSelected },
}));

/** One month of a carousel. */
export function PeriodCarouselItem({ label, isSelectedItem, isOtherPeriod, onPress, style, ...props }: PeriodCarouselItemProps) {
  const styles = useStyles(PeriodCarouselItemStyles);
  // Some lists write "OUT/26" and others "OUT/2026".
  const drawn = label && sentenceCase(label).replace(/\/20(?=\d\d$)/, '/');
  // The caller's label wins over the default for other periods. For an ordinary period without
  // one, this stays undefined.
  const spoken = props.accessibilityLabel ?? (isOtherPeriod ? 'Outros períodos' : undefined);
  // With voice control, people say the text that they see. So the label has to contain it.
  const isNamedAloud = Platform.OS === 'web' && label && spoken && spoken !== label;
  // On the web, "JAN" as the other period is named "JAN, Outros períodos"; elsewhere it is just
  // "Outros períodos". This label comes after the spread, so that it replaces the one in `props`.
  return (
    <PressArea
      {...props}
      accessibilityLabel={isNamedAloud ? `${label}, ${spoken}` : spoken}
      accessibilityState={{ selected: isSelectedItem }}
      onPress={() => onPress?.()}
      style={[styles.item, style]}
    >
      <View style={styles.inner}>
        {isOtherPeriod && <KovIcon name="calendar" size={20} primary={isSelectedItem} secondary={!isSelectedItem} />}
        <KovText maxFontSizeMultiplier={1.3} style={isSelectedItem ? styles.selectedLabel : styles.label}>
          {drawn}
        </KovText>
        {isSelectedItem && <ChosenMark />}
      </View>
    </PressArea>
  );
}
