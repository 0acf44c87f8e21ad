import { Platform } from 'react-native';
import type { Box } from '@/design-system/box';
import { PressArea } from '@/design-system/press/PressArea';
import { createStyles, textStyle, useStyles } from '@/design-system/theme';
import { KovIcon } from '../basics/KovIcon';
import { KovText } from '../basics/KovText';

export interface PeriodCarouselItemProps extends Box {
  label?: string;
  isSelectedItem?: boolean;
  /** Leads to periods that aren't in the carousel. */
  isOtherPeriod?: boolean;
  onPress?(): void;
}

export const PERIOD_ITEM_HEIGHT = 48;

const PeriodCarouselItemStyles = createStyles((tokens) => ({
  item: {
    alignItems: 'center',
    justifyContent: 'center',
    minHeight: PERIOD_ITEM_HEIGHT,
    borderBottomWidth: 2,
    borderColor: 'transparent',
  },
  selected: { borderColor: tokens.ColorBorderSelected },
  label: { ...textStyle(14), color: tokens.ColorTextSoft },
  selectedLabel: { ...textStyle(14, '600'), color: tokens.ColorTextSelected },
}));

/** One month of a carousel. */
export function PeriodCarouselItem({ label, isSelectedItem, isOtherPeriod, onPress, style, ...props }: PeriodCarouselItemProps) {
  const styles = useStyles(PeriodCarouselItemStyles);
  const spoken = props.accessibilityLabel ?? (isOtherPeriod ? 'Outros períodos' : undefined);
  // Who steers a browser by voice says what they see.
  const isNamedAloud = Platform.OS === 'web' && label && spoken && spoken !== label;
  return (
    <PressArea
      {...props}
      accessibilityLabel={isNamedAloud ? `${label}, ${spoken}` : spoken}
      accessibilityState={{ selected: isSelectedItem }}
      onPress={() => onPress?.()}
      style={[styles.item, isSelectedItem && styles.selected, style]}
    >
      {isOtherPeriod && <KovIcon name="calendar" size={20} primary={isSelectedItem} secondary={!isSelectedItem} />}
      {label ? <KovText style={isSelectedItem ? styles.selectedLabel : styles.label}>{label}</KovText> : null}
    </PressArea>
  );
}
