/*
 * Draws a touchable card with a picture, an optional tag, a title and a description, and adapts
 * its spacing and title to a preset. The width of the item decides everything about its size: the
 * card takes it directly, and the picture's height follows from it and the aspect ratio. The names
 * of the presets are attached to the exported component, so callers can use them without another
 * import.
 */
import { useEffect } from 'react';
import { View } from 'react-native';
import type { Box } from '@/design-system/box';
import type { Img } from '@/design-system/pictures';
import { createStyles, useStyles } from '@/design-system/theme';
import { KovBadge } from '../basics/KovBadge';
import { KovText } from '../basics/KovText';
import { KovTouchable } from '../basics/KovTouchable';
import { KovImage } from './KovImage';

/**
 * The values are also the keys of `presets` in the styles. 'default' has no entry there and so
 * adds no style.
 */
const SUPPORTED_PRESETS = {
  DEFAULT: 'default',
  CAROUSEL: 'carousel',
  WHITE_CARD: 'whiteCard',
  WHITE_CARD2: 'whiteCard2',
} as const;

export interface KovGridImageProps extends Box {
  image?: Img;
  placeholder?: Img;
  title?: string;
  description?: string;
  /** A label on top of the picture, such as "Novo". */
  tag?: string;
  /** Only for the default preset. */
  titleSize?: 'regular' | 'small';
  /**
   * Accepts any string. An unknown one gets no preset style and the larger title, because only the
   * default preset can have the small one.
   */
  preset?: string;
  /** Width divided by height. */
  aspectRatio?: number;
  itemWidth?: number;
  onPress?(): void;
  /** Called once, when the card is first shown. */
  onMount?(): void;
}

const KovGridImageStyles = createStyles((tokens) => {
  // Shared by both white presets, which differ only in the centred title of `whiteCard2`.
  const white = {
    backgroundColor: tokens.ColorBackgroundNeutralDefault,
    borderRadius: tokens.SizeBorderRadiusLarge,
    paddingBottom: tokens.SizeSpaceRegular,
  };
  return {
    presets: {
      carousel: { marginRight: tokens.SizeSpaceSemiregular },
      whiteCard: white,
      whiteCard2: white,
    } as Record<string, object>,
    picture: { borderRadius: tokens.SizeBorderRadiusLarge, backgroundColor: tokens.ColorBackgroundPressed },
    tag: { position: 'absolute', top: tokens.SizeSpaceSmall, left: tokens.SizeSpaceSmall },
    text: { paddingTop: tokens.SizeSpaceSmall },
    inset: { paddingHorizontal: tokens.SizeSpaceSemiregular },
    smallTitle: { marginTop: tokens.SizeSpaceXsmall, lineHeight: 18 },
    description: { marginTop: tokens.SizeSpaceXsmall },
    centred: { textAlign: 'center' },
  };
});

/** A card with a picture, a title and a short text, for grids and carousels. */
function GridImage(props: KovGridImageProps) {
  const { title, description, tag, titleSize, preset = 'default', aspectRatio = 1.6, itemWidth = 160, onMount, style } = props;
  const styles = useStyles(KovGridImageStyles);
  // The empty list keeps later renders from calling it again, even with a new function. Its result
  // is handed to React, which would run a returned function as clean-up, so `onMount` should
  // return nothing.
  useEffect(() => onMount?.(), []);

  const isWhite = preset === SUPPORTED_PRESETS.WHITE_CARD || preset === SUPPORTED_PRESETS.WHITE_CARD2;
  // Small unless 'regular' is asked for, so leaving out `titleSize` gives the small title. That
  // one may take as many lines as it needs, the larger one is cut after two.
  const isSmall = preset === SUPPORTED_PRESETS.DEFAULT && titleSize !== 'regular';
  // With the defaults the picture is 160 wide and 160 / 1.6 = 100 high. A ratio of 2 would make it
  // 80 high.
  const picture = { width: itemWidth, height: itemWidth / aspectRatio };
  // The props come first, so that the type, label and style set here win over them. The caller's
  // `style` is last in its list and can still override the preset and the width.
  return (
    <KovTouchable
      {...props}
      type="withoutFeedback"
      accessibilityLabel={props.accessibilityLabel ?? [tag, title, description].filter(Boolean).join('. ')}
      style={[styles.presets[preset], { width: itemWidth }, style]}
    >
      <KovImage source={props.image} placeholder={props.placeholder} resizeMode="cover" style={[styles.picture, picture]} />
      {tag && (
        <View style={styles.tag}>
          <KovBadge primary>{tag}</KovBadge>
        </View>
      )}
      <View style={[styles.text, isWhite && styles.inset]}>
        <KovText
          id="kovgridimage_title"
          small={isSmall}
          smallTitle={!isSmall}
          numberOfLines={isSmall ? 0 : 2}
          style={[isSmall && styles.smallTitle, preset === SUPPORTED_PRESETS.WHITE_CARD2 && styles.centred]}
        >
          {title}
        </KovText>
        <KovText id="kovgridimage_description" small regular secondaryText numberOfLines={3} style={styles.description}>
          {description}
        </KovText>
      </View>
    </KovTouchable>
  );
}

/**
 * Adds the names to the function itself, as in `KovGridImage.SUPPORTED_PRESETS.CAROUSEL`.
 */
export const KovGridImage = Object.assign(GridImage, { SUPPORTED_PRESETS });
