/*
 * Draws a rounded box with a label, a description or both, next to an icon that depends on a
 * status or a financial category. The matching entry supplies the icon and one colour, which is
 * used fully for the icon and faintly for the background. Without a match, the chip is neutral and
 * has no icon.
 */
import { Text, View } from 'react-native';
import { a11y, type Box } from '../../box';
import { createStyles, hexToRgba, textStyle, useStyles, useTokens } from '../../theme';
import { Icon } from '../icon/Icon';
import { FinancialCategoriesStyles, StatusesStyles } from '../icon/icon-colours';
import { Label } from '../text/Label';

export interface TextChipPropsType extends Box {
  label?: string;
  description?: string;
  /**
   * The odd second half accepts any string while editors still suggest the two names. Whatever
   * isn't "small" is drawn as regular.
   */
  size?: 'small' | 'regular' | (string & {});
  /** "critical", "warning" or "success". It decides on colour and icon, and overrides the category's. */
  status?: string;
  /** Such as "food", "home" or "transportation". */
  financialCategory?: string;
  /**
   * Moves the chip to the right side of its parent and also aligns its texts to the right.
   */
  alignRight?: boolean;
  /** Puts the description above the label. */
  inverterColumn?: boolean;
}

/**
 * The background is the icon's colour at a tenth of its strength, so that the text on it remains
 * readable.
 */
const BACKGROUND_OPACITY = 0.1;

/**
 * `inverted` reverses the column, so the label moves below the description on the screen but stays
 * first in the tree. `texts` may shrink, which makes a long text wrap beside the icon instead of
 * widening the chip beyond its limit.
 */
export const TextChipStyles = createStyles((tokens) => ({
  chip: {
    alignSelf: 'flex-start',
    maxWidth: tokens.WidthBlocked,
    paddingHorizontal: tokens.SizeSpaceSemiregular,
    paddingVertical: tokens.SizeSpaceSmall,
    borderRadius: tokens.SizeBorderRadiusRegular,
    backgroundColor: tokens.ColorBackgroundPressed,
  },
  small: { paddingHorizontal: tokens.SizeSpaceSmall, paddingVertical: tokens.SizeSpaceXsmall },
  right: { alignSelf: 'flex-end' },
  content: { flexDirection: 'row', alignItems: 'center', gap: tokens.SizeSpaceSmall },
  texts: { flexShrink: 1 },
  inverted: { flexDirection: 'column-reverse' },
  textRight: { textAlign: 'right' },
  description: { ...textStyle(14), color: tokens.ColorTextDefault },
  smallDescription: textStyle(12),
}));
export type TextChipStylesType = ReturnType<typeof TextChipStyles>;

export function TextChip(props: TextChipPropsType) {
  const { label, description, size = 'regular', status, financialCategory, alignRight, inverterColumn, style } = props;
  const styles = useStyles(TextChipStyles);
  const tokens = useTokens();
  // The status is looked up first, and the category counts only if no status matches. "warning"
  // with "food" looks like a warning, whereas an unknown status with "food" looks like food.
  const kind =
    StatusesStyles(tokens).find(({ id }) => id === status) ??
    FinancialCategoriesStyles(tokens).find(({ id }) => id === financialCategory);
  const isSmall = size === 'small';
  // The chip is one element for screen readers, so label and description aren't separate stops;
  // the caller's props come later and can change that. In the list of styles later entries win:
  // the tinted background replaces the neutral one, and `style` overrides both. A missing label or
  // description leaves out its text element entirely.
  return (
    <View
      {...a11y({ testID: 'TEXT_CHIP_CONTAINER_TEST_ID', accessible: true, ...props })}
      style={[
        styles.chip,
        isSmall && styles.small,
        alignRight && styles.right,
        kind && { backgroundColor: hexToRgba(kind.iconColor, BACKGROUND_OPACITY) },
        style,
      ]}
    >
      <View testID="TEXT_CHIP_CONTENT_TEST_ID" style={styles.content}>
        {kind?.iconName && (
          <Icon name={kind.iconName} size={isSmall ? 'small' : 'regular'} color={kind.iconColor} testID="TEXT_CHIP_ICON" />
        )}
        <View testID="TEXT_CHIP_VIEW_CONTENT_TEST_ID" style={[styles.texts, inverterColumn && styles.inverted]}>
          {label && (
            <Label testID="TEXT_CHIP_LABEL_TEST_ID" size={isSmall ? 'small' : 'regular'} style={alignRight && styles.textRight}>
              {label}
            </Label>
          )}
          {description && (
            <Text
              testID="TEXT_CHIP_DESCRIPTION_TEST_ID"
              textBreakStrategy="simple"
              style={[styles.description, isSmall && styles.smallDescription, alignRight && styles.textRight]}
            >
              {description}
            </Text>
          )}
        </View>
      </View>
    </View>
  );
}
