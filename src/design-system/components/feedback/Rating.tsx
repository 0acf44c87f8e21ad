/*
 * Draws a row of items for the values from 1 upwards and marks them according to `ratingValue`.
 * `Rating` settles the kind, the spoken label and the presses, and `Option` draws a single item.
 * The component holds no state: a tap only calls `onChange`, and the picture changes when the
 * parent passes the new value. Without `onChange` the same row becomes a single image for screen
 * readers.
 */
import { Fragment } from 'react';
import { Platform, View } from 'react-native';
import { a11y, type Box } from '../../box';
import { PressArea } from '../../press/PressArea';
import { createStyles, useStyles } from '../../theme';
import { Icon, type IconSize } from '../icon/Icon';
import { Caption } from '../text/Caption';
import { Label } from '../text/Label';
import { likeLabel, MAX_RATING, optionLabel, type RatingKind, type RatingType, ratingLabel } from './rating-kinds';

export interface RatingPropsType extends Box {
  /** 1 to 5. For thumbs, 1 is up and 2 is down. 0 means no rating yet. */
  ratingValue?: number;
  /** Without it the rating can't be changed. */
  onChange?(value: number): void;
  /**
   * `string & {}` accepts any text while editors still suggest the known names. An unknown type
   * gets the default colour.
   */
  type?: RatingType | (string & {});
  /**
   * An unknown or absent kind is drawn as stars.
   */
  kind?: RatingKind | (string & {});
  size?: 'small' | 'regular' | 'large' | (string & {});
  /** One of `RATING_LABEL_OF_LIKE`, which chooses the words below the thumbs. */
  labelOfLike?: string;
  /** Text after stars and hearts, such as the number of ratings. */
  suffixText?: string;
  /** Only needed if the suffix sounds wrong when read aloud, such as "(12)". */
  suffixAccessibilityLabel?: string;
}

export const RatingStyles = createStyles((tokens) => ({
  options: { flexDirection: 'row', alignItems: 'center' },
  option: { alignItems: 'center', justifyContent: 'center', borderRadius: tokens.SizeBorderRadiusRegular },
  pressable: { minWidth: 44, minHeight: 44 },
  number: {
    flexShrink: 1,
    width: 44,
    height: 44,
    marginRight: tokens.SizeSpaceSmall,
    borderWidth: tokens.SizeBorderWidthRegular,
    borderColor: tokens.ColorBorderPrimary,
  },
  last: { marginRight: 0 },
  likeSpace: { width: tokens.SizeSpaceLarge },
  suffix: { marginLeft: tokens.SizeSpaceXsmall },
  colors: {
    default: tokens.ColorIconHighlight,
    primary: tokens.ColorBackgroundHighlightDefault,
    secondary: tokens.ColorIconWarning,
  } as Record<string, string>,
  unselected: tokens.ColorBorderPrimary,
  numberColor: tokens.ColorTextDefault,
  chosenNumberColor: tokens.ColorTextOnHighlight,
  softColor: tokens.ColorTextSoft,
}));
export type RatingStylesType = ReturnType<typeof RatingStyles>;

/**
 * The kinds as values, because the type can't be checked at run time.
 */
const kinds = ['number', 'star', 'heart', 'like'];

/** Stars, hearts, numbers or two thumbs. */
export function Rating(props: RatingPropsType) {
  const { ratingValue = 0, onChange, labelOfLike, suffixText, suffixAccessibilityLabel, style } = props;
  const styles = useStyles(RatingStyles);
  const kind = (kinds.includes(props.kind ?? '') ? props.kind : 'star') as RatingKind;
  const hasIcons = kind === 'star' || kind === 'heart';
  const values = Array.from({ length: kind === 'like' ? 2 : MAX_RATING }, (_, index) => index + 1);
  // Numbers and thumbs drop the suffix, and text made only of spaces counts as none. Other text
  // keeps its spaces, as the trimmed form is only used for the test.
  const suffix = hasIcons && suffixText?.trim() ? suffixText : '';
  const rating = ratingLabel(ratingValue, kind, labelOfLike);
  // A rating that only displays a value is a single element, so its label includes the suffix.
  const label = suffix && !onChange ? `${rating}, ${suffixAccessibilityLabel ?? suffix}` : rating;

  // The caller's props follow the computed label, so an `accessibilityLabel` of their own replaces
  // it. The role comes after both, so it depends on `onChange` alone.
  return (
    <View
      {...a11y({ accessibilityLabel: label, ...props })}
      {...(onChange ? { role: 'radiogroup' } : { accessible: true, role: 'img' })}
      style={[styles.options, style]}
    >
      {values.map((value) => {
        // Exact, unlike the filling in `Option`: at a rating of 4 four stars are full, but only
        // the fourth counts as the chosen radio button.
        const isChosen = value === ratingValue;
        // Test ids count from 0, so the item for value 1 ends in `_0`.
        return (
          <Fragment key={value}>
            <PressArea
              testID={`RATING_ITEM_TEST_ID_${value - 1}`}
              accessibilityRole={onChange && 'radio'}
              accessibilityLabel={onChange && optionLabel(value, kind, labelOfLike)}
              accessibilityState={Platform.OS === 'android' ? { selected: isChosen } : { checked: isChosen }}
              onPress={onChange && (() => onChange(value))}
              style={[styles.option, onChange && styles.pressable]}
            >
              <Option {...props} kind={kind} value={value} />
            </PressArea>
            {kind === 'like' && value === 1 && <View testID="RATING_LIKE_SPACE_TEST_ID" style={styles.likeSpace} />}
          </Fragment>
        );
      })}
      {suffix ? (
        <Caption
          testID="RATING_CAPTION_TEST_ID"
          accessibilityLabel={suffixAccessibilityLabel}
          size={props.size === 'large' ? 'large' : 'regular'}
          soft
          style={styles.suffix}
        >
          {suffix}
        </Caption>
      ) : null}
    </View>
  );
}

/**
 * For each kind the icon of a reached item comes first, then that of the others.
 */
const icons = { star: ['star-full', 'ui-rating'], heart: ['heart-full', 'ui-fave'] };

/**
 * Gets all props of the rating, but with the `kind` already checked, so one of the three branches
 * below always fits.
 */
function Option({
  kind,
  value,
  ratingValue = 0,
  type = 'default',
  size = 'regular',
  labelOfLike,
}: RatingPropsType & { kind: RatingKind; value: number }) {
  const styles = useStyles(RatingStyles);
  const color = styles.colors[type] ?? styles.colors.default;
  // At a rating of 3 the items 1, 2 and 3 are reached, at 0 none is. A rating of 3.5 also fills
  // three, as there are no half items.
  const isReached = value <= ratingValue;
  // Boxes fill up to the rating just as stars do. The last one drops its right margin, so that the
  // row ends flush.
  if (kind === 'number') {
    return (
      <View
        style={[
          styles.option,
          styles.number,
          isReached && { borderColor: color, backgroundColor: color },
          value === MAX_RATING && styles.last,
        ]}
      >
        <Label color={isReached ? styles.chosenNumberColor : styles.numberColor}>{value}</Label>
      </View>
    );
  }
  // Thumbs are alternatives and not steps, so they compare for equality. With `isReached`, a thumb
  // down (2) would light the thumb up (1) as well.
  if (kind === 'like') {
    const isChosen = value === ratingValue;
    return (
      <>
        <Icon
          testID={`RATING_ICON_TEST_ID_${value - 1}`}
          name={value === 1 ? 'ui-like' : 'ui-dislike'}
          size={size as IconSize}
          color={isChosen ? color : styles.unselected}
        />
        {labelOfLike && (
          <Caption testID={`RATING_LABEL_TEST_ID_${value - 1}`} color={isChosen ? color : styles.softColor}>
            {likeLabel(value, labelOfLike)}
          </Caption>
        )}
      </>
    );
  }
  // Only stars and hearts get this far, and they are the two keys of `icons`.
  return (
    <Icon
      testID={`RATING_ICON_TEST_ID_${value - 1}`}
      name={icons[kind][isReached ? 0 : 1]}
      size={size as IconSize}
      color={isReached ? color : styles.unselected}
    />
  );
}
