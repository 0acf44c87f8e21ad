/*
 * Draws a list row from flat props: something on the left, up to several text lines with values,
 * then the caller's children, an action icon and a chevron. `linesOf` turns the props into lines,
 * and `ItemLine` draws one line with its label and value. `KovSimpleItem` picks the label styles,
 * because they depend on the whole row, while `ItemLine` finds the value styles by the line's
 * name. The `InCard` context removes the side padding and the separator.
 */
import { useContext } from 'react';
import { View } from 'react-native';
import type { Box } from '@/design-system/box';
import { InCard } from '@/design-system/components/card/card-list';
import { LineStyles } from '@/design-system/components/line/line-styles';
import { createStyles, textStyle, useStyles } from '@/design-system/theme';
import { KovIcon } from '../basics/KovIcon';
import { KovText } from '../basics/KovText';
import { KovTouchable } from '../basics/KovTouchable';
import { KovBalance } from '../chart/KovBalance';
import { usePalette } from '../theme/usePalette';
import { LeftCell, type LeftCellProps } from './LeftCell';
import { RowLine } from './RowLine';
import { type Line, type LineName, linesOf, type RowTexts } from './row-lines';

export interface SimpleItemProps extends Box, RowTexts, LeftCellProps {
  id?: string;
  /** A smaller look, for information that can't be changed. */
  info?: boolean;
  /** Draws the row with the background of a cell. */
  cell?: boolean;
  /**
   * Ignored inside a card.
   */
  separator?: boolean;
  /**
   * Takes precedence over `chevronMargin`, so a row has either the chevron or the space for it.
   */
  enabledChevron?: boolean;
  /** Keeps the space for a chevron, so that the values of all rows are aligned. */
  chevronMargin?: boolean;
  disabled?: boolean;
  /** Emphasises the subtitle instead of the title. */
  reversed?: boolean;
  /**
   * Another way to ask for `reversed`; one of the two is enough.
   */
  template?: 'reversed';
  actionIcon?: string;
  /**
   * Without a type, the icon gets the colour of "default".
   */
  actionIconType?: 'primary' | 'secondary' | 'danger' | 'success' | 'default';
  onPress?(): void;
}

const KovSimpleItemStyles = createStyles((tokens) => {
  const soft = { color: tokens.ColorTextSoft };
  // Label, detail and value styles come from `LineStyles`, so a change there also changes these
  // rows. `reversedLabels` and `infoLabels` below hold just a title and a subtitle; the other
  // lines fall back to `labels`.
  const { label: strong, detail: light, value } = LineStyles(tokens);
  return {
    row: {
      flexDirection: 'row',
      alignItems: 'center',
      minHeight: 48,
      paddingHorizontal: tokens.SizeSpaceRegular,
      paddingVertical: tokens.SizeSpaceSemiregular,
    },
    inCard: { paddingHorizontal: 0 },
    cell: { backgroundColor: tokens.ColorBackgroundNeutralDefault },
    separator: { borderBottomWidth: 1, borderColor: tokens.ColorBorderDefault },
    disabled: { opacity: 0.5 },
    texts: { flex: 1, gap: tokens.SizeSpaceTiny },
    end: { marginLeft: tokens.SizeSpaceSmall },
    chevronRoom: { width: 20, marginLeft: tokens.SizeSpaceSmall },
    labels: { title: strong, subtitle: light, description: light, complement: { ...textStyle(12), ...soft } },
    reversedLabels: { title: light, subtitle: strong },
    infoLabels: { title: light, subtitle: textStyle(14) },
    values: { title: value, subtitle: textStyle(14), description: textStyle(14), complement: textStyle(12) },
    colours: {
      default: { color: tokens.ColorTextDefault },
      disabled: soft,
      light: soft,
      highlight: { color: tokens.ColorTextHighlight },
      warning: { color: tokens.ColorIconWarning },
    },
  };
});

/**
 * The values are keys of the palette, not colours. They are looked up on rendering, so the icon
 * follows the current theme.
 */
const actionColours = {
  primary: 'brandPrimary',
  secondary: 'brandSecondary',
  danger: 'brandDanger',
  success: 'brandSuccess',
  default: 'arrowAndIconsColor',
} as const;

/** A row of a list. Screen readers treat it as a single element. */
export function KovSimpleItem(props: SimpleItemProps) {
  const { info, cell, separator, enabledChevron, chevronMargin, disabled, actionIcon, onPress, style } = props;
  const styles = useStyles(KovSimpleItemStyles);
  const isInCard = useContext(InCard);
  const lines = linesOf(props);
  const palette = usePalette();
  const reversed = props.reversed || props.template === 'reversed';
  // `reversed` wins over `info` if both are set. A reversed row has a light title and a strong
  // subtitle, while its description isn't found here and stays light through `styles.labels`. The
  // order of the lines and the style of the values don't change.
  const own: Partial<Record<LineName, object>> = reversed ? styles.reversedLabels : info ? styles.infoLabels : {};
  // The first fallback covers a missing type, the second a name that isn't in the table, which can
  // still arrive at run time from code without type checks.
  const actionColour = actionColours[props.actionIconType ?? 'default'] ?? actionColours.default;
  // The spread hands all props to `KovTouchable`, so what has to differ must come after it.
  // `onPress` is wrapped to drop the event, but stays undefined if there is none, so that the row
  // doesn't get a handler that does nothing. The children written here replace those from the
  // spread, which is why `props.children` is placed by hand between the texts and the icons.
  return (
    <KovTouchable
      accessible
      {...props}
      onPress={onPress && (() => onPress())}
      style={[
        styles.row,
        cell && styles.cell,
        isInCard ? styles.inCard : separator && styles.separator,
        disabled && styles.disabled,
        style,
      ]}
    >
      <LeftCell {...props} isRecord={lines.some(({ rightValue }) => rightValue !== undefined)} />
      <View style={styles.texts}>
        {lines.map((line) => (
          <ItemLine key={line.name} line={line} labelStyle={own[line.name] ?? styles.labels[line.name]} />
        ))}
      </View>
      {props.children}
      {actionIcon && <KovIcon name={actionIcon} customColor={palette[actionColour]} style={styles.end} />}
      {enabledChevron ? <KovIcon chevron style={styles.end} /> : chevronMargin && <View style={styles.chevronRoom} />}
    </KovTouchable>
  );
}

/**
 * The value has three cases. With `rightBalanceValue` it is drawn by `KovBalance`, whatever
 * `rightValue` holds. Otherwise it is a plain text, and without a `rightValue` there is nothing.
 * The test is against undefined, so a value of 0 is still shown.
 */
function ItemLine({ line, labelStyle }: { line: Line; labelStyle: object }) {
  const styles = useStyles(KovSimpleItemStyles);
  const { name, label, rightValue, labelColor, rightColor, rightAccessibilityLabel, numberOfLines, ellipsizeMode } = line;
  // The colour comes second in the list, so it overrides the colour of the line's own style. A
  // balance gets just this colour, not the text style for the line.
  const valueStyle = [styles.values[name], rightColor && styles.colours[rightColor]];
  return (
    <RowLine
      label={
        <KovText
          accessibilityLabel={line.accessibilityLabel}
          numberOfLines={numberOfLines}
          ellipsizeMode={ellipsizeMode}
          style={[labelStyle, labelColor && styles.colours[labelColor]]}
        >
          {label}
        </KovText>
      }
      value={
        line.rightBalanceValue ? (
          <KovBalance small showDollar={!line.rightHideDollar} style={rightColor && styles.colours[rightColor]}>
            {rightValue}
          </KovBalance>
        ) : (
          rightValue !== undefined && (
            <KovText accessibilityLabel={rightAccessibilityLabel} style={valueStyle}>
              {rightValue}
            </KovText>
          )
        )
      }
    />
  );
}
