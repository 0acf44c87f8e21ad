/*
 * Lays out the content that the different lines share. It first works out which parts exist, then
 * chooses the styles for that combination, and finally returns the parts side by side. They come
 * in a fragment, so the parent must be a row, as the inside of ContainerLine is. The value's text
 * and status are read through getLineTypeData and getLineTypeStatus, because a value can be plain
 * or an object with both.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { createStyles, useStyles } from '../../theme';
import { Icon, type IconPropsType } from '../icon/Icon';
import { Image, type ImagePropsType } from '../icon/Image';
import { Caption } from '../text/Caption';
import { Label } from '../text/Label';
import { LineStyles } from './line-styles';
import { getLineTypeData, getLineTypeStatus, type LineValue } from './line-value';

export interface LineBodyProps {
  /**
   * Its entries override the default size and colour, and its style is added last.
   */
  prefixIconProps?: IconPropsType | null;
  /** Picture instead of an icon. */
  prefixImageProps?: ImagePropsType;
  label?: string;
  description?: string;
  /** Replaces the description. */
  errorMessage?: string;
  value?: LineValue;
}

interface Props extends LineBodyProps {
  /** Below label and value. */
  children?: ReactNode;
  /**
   * NavigationLine decides this from onPress; LineBody itself doesn't look at presses.
   */
  chevron?: boolean;
  suffix?: ReactNode;
  /** The label is less prominent than the value, for lines that only inform. */
  isFact?: boolean;
}

/**
 * The last four entries are a size and colours to pass on, not styles.
 */
const LineBodyStyles = createStyles((tokens) => ({
  icon: { marginRight: tokens.SizeSpaceRegular },
  prefix: { marginRight: tokens.SizeSpaceSemiregular },
  centred: { alignSelf: 'center' },
  content: { flex: 1 },
  alone: { flex: 1, alignSelf: 'center' },
  description: { marginTop: tokens.SizeSpaceTiny },
  suffix: { marginLeft: tokens.SizeSpaceSmall },
  // Value and arrow are aligned with the first line of text.
  first: { alignItems: 'baseline' },
  raised: { marginTop: 0.5 },
  imageSide: tokens.SizeXlarge,
  iconColor: tokens.ColorIconHighlight,
  softColor: tokens.ColorTextSoft,
  errorColor: tokens.ColorTextCritical,
}));

/** The content of a line: icon, label with description, value, and an element at the end. */
export function LineBody(props: Props) {
  const { prefixIconProps, prefixImageProps, label, description, errorMessage, value, children, chevron, suffix } = props;
  const styles = useStyles(LineBodyStyles);
  const shownValue = getLineTypeData(value);
  // An empty text counts as no value, so the label gets the whole width.
  const hasValue = shownValue !== undefined && shownValue !== '';
  const line = useStyles(LineStyles);
  // An empty error message doesn't hide the description.
  const detail = errorMessage || description;
  // Without children, the elements at the sides are centred on the line. With children the line
  // can grow tall, so they stay at the top, beside the label.
  const place = children ? undefined : styles.centred;

  // A label steps back only beside a value and without a second text below it. "Total" with "R$
  // 318,90" does; with a description or an error it keeps its normal look.
  const standsBack = props.isFact && hasValue && !detail;
  // Without a value, the texts stand directly in the row and must fill it. If there are children,
  // they stand in a column instead, where `flex: 1` would stretch them in height, so they get no
  // style.
  const room = !hasValue ? !children && styles.alone : standsBack ? line.left : line.yieldingLeft;

  // Long lists contain thousands of these, so don't add views that aren't needed.
  const texts = detail ? (
    <View style={room}>
      {label ? <Label>{label}</Label> : null}
      <Caption color={errorMessage ? styles.errorColor : styles.softColor} style={styles.description}>
        {detail}
      </Caption>
    </View>
  ) : (
    <Label style={[room, standsBack && line.detail]}>{label}</Label>
  );
  // A value without a status, or with one that has no colour of its own, keeps the normal colour.
  const color = line.valueColors[getLineTypeStatus(value)] ?? line.value.color;
  // Label and value need a common view only if there is a value. That view fills the row by
  // itself, or, above children, aligns both texts on their baseline.
  const main = hasValue ? (
    <View style={[line.pair, children ? styles.first : styles.content]}>
      {texts}
      <Label style={[line.value, line.right, { color }]}>{shownValue}</Label>
    </View>
  ) : (
    texts
  );
  // The defaults stand before the spread props, so callers can replace size and colour, while
  // margin and placement are merged with the caller's style. The arrow has no centring when there
  // are children, so `raised` moves it down slightly to meet the first line of text.
  return (
    <>
      {prefixIconProps && (
        <Icon size="line" color={styles.iconColor} {...prefixIconProps} style={[styles.icon, place, prefixIconProps.style]} />
      )}
      {prefixImageProps && (
        <Image
          width={styles.imageSide}
          height={styles.imageSide}
          {...prefixImageProps}
          style={[styles.prefix, place, prefixImageProps.style]}
        />
      )}
      {children ? (
        <View style={styles.content}>
          {main}
          {children}
        </View>
      ) : (
        main
      )}
      {suffix && <View style={[styles.suffix, place]}>{suffix}</View>}
      {chevron && <Icon name="ui-chevron-small-right" color={styles.softColor} style={[styles.suffix, place ?? styles.raised]} />}
    </>
  );
}
