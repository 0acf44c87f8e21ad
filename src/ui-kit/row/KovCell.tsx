/*
 * Provides a pressable row and the parts that a screen puts into it: left, body, right, or a free
 * item. The parts don't know each other; they are laid out by the flex row of `KovCell`, in which
 * the body takes the space that the others leave. All of them read the same `KovCellStyles`, so a
 * change there affects the whole row. Inside a card, signalled by the `InCard` context, the row
 * gives up its side padding.
 */
import { useContext } from 'react';
import { View } from 'react-native';
import { a11y, type Box } from '@/design-system/box';
import { InCard } from '@/design-system/components/card/card-list';
import { createStyles, useStyles } from '@/design-system/theme';
import { KovIcon } from '../basics/KovIcon';
import { KovText } from '../basics/KovText';
import { KovTouchable } from '../basics/KovTouchable';

/** The style of one label, with the names of `KovText`. */
type CellTextProps = { regularText?: boolean; disabledText?: boolean; bold?: boolean; [ofKovText: string]: any };

/**
 * `right` may take at most half of the row, so long values can't push the body away. `rightTexts`
 * can shrink within that half, which leaves room for the icon beside it.
 */
const KovCellStyles = createStyles((tokens) => ({
  cell: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: tokens.SizeSpaceSemiregular,
    minHeight: 48,
    paddingHorizontal: tokens.SizeSpaceRegular,
    paddingVertical: tokens.SizeSpaceSemiregular,
    backgroundColor: tokens.ColorBackgroundNeutralDefault,
  },
  inCard: { paddingHorizontal: 0 },
  top: { alignSelf: 'flex-start' },
  body: { flex: 1, gap: tokens.SizeSpaceTiny },
  right: { flexDirection: 'row', alignItems: 'center', gap: tokens.SizeSpaceSmall, maxWidth: '50%' },
  rightTexts: { flexShrink: 1, alignItems: 'flex-end' },
  rightLabel: { textAlign: 'right' },
}));

/** A row that the screen builds from the parts below. */
export function KovCell({ style, ...props }: Box & { onPress?(): void; debounceTime?: number; disabled?: boolean }) {
  const styles = useStyles(KovCellStyles);
  const isInCard = useContext(InCard);
  // `accessible` stands before the spread, so a caller can switch it off. The caller's `style` is
  // last in the list and therefore wins over the row's own styles, including the padding for
  // cards.
  return <KovTouchable accessible {...props} style={[styles.cell, isInCard && styles.inCard, style]} />;
}

interface KovCellLeftProps extends Box {
  icon?: string;
  customColor?: string;
  iconStyle?: any;
  /**
   * "center" needs no style, because the row already centres its parts. "top" overrides that for
   * this part alone, which helps beside a body of several lines.
   */
  iconPosition?: 'top' | 'center';
}

export function KovCellLeft({ icon, customColor, iconStyle, iconPosition, style, children, ...props }: KovCellLeftProps) {
  const styles = useStyles(KovCellStyles);
  return (
    <View {...a11y(props)} style={[iconPosition === 'top' && styles.top, style]}>
      {icon && <KovIcon name={icon} customColor={customColor} style={iconStyle} />}
      {children}
    </View>
  );
}

/** For any other content. */
export function KovCellItem({ style, children, ...props }: Box) {
  return (
    <View {...a11y(props)} style={style}>
      {children}
    </View>
  );
}

interface KovCellBodyProps extends Omit<Box, 'style'> {
  firstLabel?: string;
  secondLabel?: string;
  thirdLabel?: string;
  /** Next to its label, on the same line. */
  secondExtraLabel?: string;
  thirdExtraLabel?: string;
  /**
   * Put between a label and its extra label, a single space by default.
   */
  extraLabelSeparator?: string;
  /**
   * Passed on to `KovText` after the defaults, so `small` or `secondaryText` can be switched off
   * here. A `style` in these props has no effect, because the one from `style.label` replaces it,
   * even when that is undefined.
   */
  firstLabelProps?: CellTextProps;
  secondLabelProps?: CellTextProps;
  thirdLabelProps?: CellTextProps;
  /**
   * `label` applies to all three labels, `container` to the view around them.
   */
  style?: { label?: any; container?: any };
}

export function KovCellBody({ style, extraLabelSeparator = ' ', children, ...props }: KovCellBodyProps) {
  const styles = useStyles(KovCellStyles);
  // Missing and empty parts are dropped before joining, so the separator appears just between two
  // real texts. With " - ", "Conta" and "123" give "Conta - 123", "Conta" alone stays "Conta", and
  // two missing parts give an empty string.
  const join = (label?: string, extra?: string) => [label, extra].filter(Boolean).join(extraLabelSeparator);
  return (
    <View {...a11y(props)} style={[styles.body, style?.container]}>
      <KovText medium {...props.firstLabelProps} style={style?.label}>
        {props.firstLabel}
      </KovText>
      <KovText small secondaryText {...props.secondLabelProps} style={style?.label}>
        {join(props.secondLabel, props.secondExtraLabel)}
      </KovText>
      <KovText small secondaryText {...props.thirdLabelProps} style={style?.label}>
        {join(props.thirdLabel, props.thirdExtraLabel)}
      </KovText>
      {children}
    </View>
  );
}

interface KovCellRightProps extends Omit<Box, 'style'> {
  firstLabel?: string;
  secondLabel?: string;
  firstLabelProps?: CellTextProps;
  secondLabelProps?: CellTextProps;
  /** Use "chevron" for a row that opens something. */
  icon?: string;
  /**
   * Spread after the name and the chevron flag, so it can replace both, but not the style, which
   * comes from `style.icon`.
   */
  iconProps?: object;
  style?: { container?: any; icon?: any };
}

/**
 * The order is texts, then children, then the icon, so an icon stays at the outer edge whatever
 * the screen adds. The name "chevron" also sets the `chevron` flag of `KovIcon`.
 */
export function KovCellRight({ icon, iconProps, style, children, ...props }: KovCellRightProps) {
  const styles = useStyles(KovCellStyles);
  return (
    <View {...a11y(props)} style={[styles.right, style?.container]}>
      <View style={styles.rightTexts}>
        <KovText {...props.firstLabelProps} style={styles.rightLabel}>
          {props.firstLabel}
        </KovText>
        <KovText small secondaryText {...props.secondLabelProps} style={styles.rightLabel}>
          {props.secondLabel}
        </KovText>
      </View>
      {children}
      {icon && <KovIcon name={icon} chevron={icon === 'chevron'} {...iconProps} style={style?.icon} />}
    </View>
  );
}
