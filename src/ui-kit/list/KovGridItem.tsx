/*
 * Draws a pressable tile whose picture area keeps its height whatever it contains, so that the
 * texts of neighbouring tiles start at the same level. Sizes, colours and alignment come from the
 * props. A surrounding layout can also set colours and reserve lines for the text.
 */
import { View } from 'react-native';
import type { Box } from '@/design-system/box';
import type { Img } from '@/design-system/pictures';
import { createStyles, getShadowLevelStyle, textStyle, useStyles } from '@/design-system/theme';
import { KovIcon } from '../basics/KovIcon';
import { KovText } from '../basics/KovText';
import { KovTouchable } from '../basics/KovTouchable';
import { KovImage } from '../picture/KovImage';

export interface GridItemProps extends Box {
  icon?: string;
  image?: Img;
  text?: string;
  numberOfLines?: number;
  textSize?: 'small' | 'regular';
  iconSize?: 'small' | 'regular';
  itemPosition?: 'center' | 'flex-start';
  /** Uses the theme's colour for the text. */
  themedText?: boolean;
  shadow?: boolean;
  borderStyle?: any;
  onPress?(): void;
}

/**
 * `lineHeight` is a number for calculating and not a style. It comes from the regular text size
 * and is also used for small text. If the text style has no line height, it is 0 and nothing is
 * reserved.
 */
const KovGridItemStyles = createStyles((tokens) => ({
  tile: {
    flexGrow: 1,
    gap: tokens.SizeSpaceSmall,
    minHeight: 88,
    padding: tokens.SizeSpaceSemiregular,
    borderRadius: tokens.SizeBorderRadiusRegular,
    backgroundColor: tokens.ColorBackgroundNeutralDefault,
  },
  shadow: getShadowLevelStyle(tokens, '01'),
  centred: { textAlign: 'center' },
  text: textStyle(14, '500'),
  lineHeight: textStyle(14).lineHeight ?? 0,
  smallText: textStyle(12, '500'),
  themed: { color: tokens.ColorTextHighlight },
}));

/**
 * Kept out of the exported `GridItemProps`, because KovGridLayout sets these for its tiles.
 */
interface FromLayout {
  iconColor?: string;
  textColor?: string;
  /** Reserves the height of this many lines, so that all tiles are equally high. */
  minTextLines?: number;
}

/** A tile with an image or icon above a text. */
export function KovGridItem({ minTextLines = 1, ...props }: GridItemProps & FromLayout) {
  const { icon, image, text, textSize, iconSize, itemPosition = 'center', themedText, shadow, onPress, style } = props;
  const styles = useStyles(KovGridItemStyles);
  // The image, the icon and the blank space without either all use this size. An image wins if
  // both are given.
  const side = iconSize === 'small' ? 20 : 28;
  // `onPress` and `style` come after the spread in order to replace the caller's values. The
  // wrapper keeps the press event from the handler, and a tile without a handler passes none on.
  // In the styles later entries win: `style` beats `borderStyle`, and `textColor` beats the
  // theme's colour. With a line height of 20, 2 reserved lines give a minimum height of 40.
  return (
    <KovTouchable
      accessible
      {...props}
      onPress={onPress && (() => onPress())}
      style={[styles.tile, { alignItems: itemPosition }, shadow && styles.shadow, props.borderStyle, style]}
    >
      {image ? (
        <KovImage source={image} style={{ width: side, height: side }} />
      ) : icon ? (
        <KovIcon name={icon} size={side} customColor={props.iconColor} />
      ) : (
        <View style={{ height: side }} />
      )}
      <KovText
        numberOfLines={props.numberOfLines}
        style={[
          textSize === 'small' ? styles.smallText : styles.text,
          { minHeight: minTextLines * styles.lineHeight },
          itemPosition === 'center' && styles.centred,
          themedText && styles.themed,
          props.textColor && { color: props.textColor },
        ]}
      >
        {text}
      </KovText>
    </KovTouchable>
  );
}
