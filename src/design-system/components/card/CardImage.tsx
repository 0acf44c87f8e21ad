import { type ImageResizeMode, View } from 'react-native';
import type { Img } from '../../pictures';
import { PressArea } from '../../press/PressArea';
import { createStyles, useStyles } from '../../theme';
import { Badge, type BadgePropsType } from '../icon/Badge';
import { Icon } from '../icon/Icon';
import { Image } from '../icon/Image';
import { LinkNavigation, type LinkNavigationPropsType } from '../press/LinkNavigation';
import { Tag, type TagPropsType } from '../tag/Tag';
import { Caption } from '../text/Caption';
import { Label } from '../text/Label';
import { Card, type CardPropsType } from './Card';

export interface CardImagePropsType extends CardPropsType {
  title?: string;
  paragraph?: string;
  imageSource?: Img;
  /** Drawn if there is no picture. */
  iconName?: string;
  /** "contain" shows the whole picture, "cover" fills the area. */
  imageResizeMode?: ImageResizeMode;
  size?: 'small' | 'regular';
  /** Overrides the height that comes with `size`. */
  imageHeight?: number;
  /** Maximum number of lines. A longer title is cut off. */
  titleLines?: number;
  /** A short label above the picture. */
  tagProps?: TagPropsType;
  badgeProps?: BadgePropsType;
  /** A link at the bottom of the card. */
  buttonProps?: LinkNavigationPropsType;
  /** Test ids of the parts, for components that are built on this one. */
  partIds?: { image?: string; texts?: string; link?: string };
}

export const CardImageStyles = createStyles((tokens) => ({
  card: { padding: 0, overflow: 'hidden', borderRadius: tokens.SizeBorderRadiusLarge },
  regular: { height: 160 },
  small: { height: 96 },
  badge: { position: 'absolute', top: tokens.SizeSpaceSmall, left: tokens.SizeSpaceSmall },
  // In the flow, above the picture, so that a card in a row grows with the tag.
  picture: { position: 'absolute' },
  icon: {
    position: 'absolute',
    inset: 0,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: tokens.ColorBackgroundHighlightSoft,
  },
  iconColor: tokens.ColorIconHighlight,
  tag: { margin: tokens.SizeSpaceSmall, maxWidth: '90%' },
  pressed: { flexGrow: 1 },
  texts: { padding: tokens.SizeSpaceRegular },
  smallTexts: { padding: tokens.SizeSpaceSemiregular },
  title: { fontWeight: '600' },
  paragraph: { marginTop: tokens.SizeSpaceXsmall },
  // The link's touch area is higher than its text, so the margin compensates for it.
  button: { marginTop: -tokens.SizeSpaceSmall, marginHorizontal: tokens.SizeSpaceRegular, marginBottom: tokens.SizeSpaceXsmall },
  smallButton: { marginHorizontal: tokens.SizeSpaceSemiregular },
}));
export type CardImageStylesType = ReturnType<typeof CardImageStyles>;

/** A card with picture and texts, for offers and benefits. Children appear below the texts. */
export function CardImage(props: CardImagePropsType) {
  const {
    title,
    paragraph = '',
    imageSource,
    iconName,
    imageResizeMode,
    size = 'regular',
    imageHeight,
    titleLines,
    tagProps,
    badgeProps,
    buttonProps,
    partIds,
    onPress,
    children,
    ...rest
  } = props;
  const { debounceTime, disabled, accessible, accessibilityLabel, accessibilityHint, ...card } = rest;
  const styles = useStyles(CardImageStyles);
  return (
    <Card testID="CARD_IMAGE_CONTAINER_TEST_ID" {...card} contentStyle={styles.card}>
      {/* The link isn't inside the touchable area, because screen readers couldn't reach it there. */}
      <PressArea
        onPress={onPress}
        debounceTime={debounceTime}
        disabled={disabled}
        accessible={accessible}
        accessibilityLabel={accessibilityLabel}
        accessibilityHint={accessibilityHint}
        style={styles.pressed}
      >
        <View style={[styles[size] ?? styles.regular, imageHeight !== undefined && { height: imageHeight }]}>
          {iconName && !imageSource ? (
            <View style={styles.icon}>
              <Icon name={iconName} size="large" color={styles.iconColor} />
            </View>
          ) : (
            <Image testID={partIds?.image} source={imageSource} resizeMode={imageResizeMode} style={styles.picture} />
          )}
          {tagProps && <Tag {...tagProps} style={[styles.tag, tagProps.style]} />}
          {badgeProps && <Badge {...badgeProps} style={[styles.badge, badgeProps.style]} />}
        </View>
        <View
          testID={partIds?.texts ?? 'CARD_CONTENT_CONTAINER_TEST_ID'}
          style={[styles.texts, size === 'small' && styles.smallTexts]}
        >
          <Label size={size} numberOfLines={titleLines} style={styles.title}>
            {title}
          </Label>
          {paragraph ? (
            <Caption soft style={styles.paragraph}>
              {paragraph}
            </Caption>
          ) : null}
          {children}
        </View>
      </PressArea>
      {buttonProps && (
        <View testID={partIds?.link} style={[styles.button, size === 'small' && styles.smallButton]}>
          <LinkNavigation testID="CARD_BUTTON_CAPTION_COMPONENT_TEST_ID" size="small" {...buttonProps} />
        </View>
      )}
    </Card>
  );
}
