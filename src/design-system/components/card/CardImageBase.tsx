/*
 * Wraps CardImage with a details link and a heart that switches the favourite state. The state
 * belongs to the caller: a tap reports the opposite value, and the heart changes only when the new
 * favorite prop arrives.
 */
import { View } from 'react-native';
import { PressArea } from '../../press/PressArea';
import { createStyles, useStyles } from '../../theme';
import { createTranslationGettersByNamespace } from '../../translations';
import { Icon } from '../icon/Icon';
import { CardImage, type CardImagePropsType } from './CardImage';

export interface CardImageBasePropsType extends CardImagePropsType {
  favorite?: boolean;
  /** Called with the new state. Without it the card has no heart. */
  onFavorite?(favorite: boolean): void;
}

/**
 * Kept outside the component, so the same object is passed on every render.
 */
const partIds = {
  image: 'CARD_IMAGE_BASE_IMAGE_TEST_ID',
  texts: 'CARD_IMAGE_BASE_CONTENT_TEST_ID',
  link: 'CARD_IMAGE_BASE_ACCESSIBLE_CONTAINER_TEST_ID',
};

export const CardImageBaseStyles = createStyles((tokens) => ({
  favorite: {
    position: 'absolute',
    top: tokens.SizeSpaceXsmall,
    right: tokens.SizeSpaceXsmall,
    alignItems: 'center',
    justifyContent: 'center',
    width: 40,
    height: 40,
    borderRadius: 20,
    backgroundColor: tokens.ColorBackgroundNeutralDefault,
  },
  color: tokens.ColorIconHighlight,
}));
export type CardImageBaseStylesType = ReturnType<typeof CardImageBaseStyles>;

/** A card that can be marked as a favourite, with a link to its details. */
export function CardImageBase({ favorite = false, onFavorite, onPress, ...props }: CardImageBasePropsType) {
  const styles = useStyles(CardImageBaseStyles);
  const { label_button_detail, accessibility_label_button_detail } = createTranslationGettersByNamespace('CardImage').a11y;
  const { title = '', width, height, badgeProps } = props;
  // The test id comes first, so one inside badgeProps wins. Without badgeProps this stays
  // undefined and no badge is drawn.
  const badge = badgeProps && { testID: 'CARD_IMAGE_BASE_BADGE_CONTAINER_TEST_ID', ...badgeProps };
  // The title is part of the spoken label, so that links on several cards can be told apart.
  const details = {
    testID: 'CARD_IMAGE_BASE_ACCESSIBLE_BUTTON_TEST_ID',
    label: label_button_detail,
    accessibilityLabel: `${accessibility_label_button_detail} ${title}`,
    onPress,
  };
  // onPress was taken out of props, so it reaches only the link and not the picture area. Props
  // are spread after buttonProps, so a caller's own buttonProps replace the details link. The
  // heart follows the card as a sibling, which draws it on top and keeps it a separate control for
  // screen readers.
  return (
    <View testID="CARD_IMAGE_BASE_CARD_TEST_ID" style={{ width, height }}>
      <CardImage buttonProps={onPress && details} partIds={partIds} {...props} badgeProps={badge} />
      {onFavorite && (
        <PressArea
          testID="CARD_IMAGE_BASE_FAVORITE_TEST_ID"
          accessibilityLabel={`Favorito: ${title}`}
          accessibilityRole="switch"
          accessibilityState={{ checked: favorite }}
          hitSlop={2}
          onPress={() => onFavorite(!favorite)}
          style={styles.favorite}
        >
          <Icon name={favorite ? 'heart-full' : 'ui-fave'} color={styles.color} />
        </PressArea>
      )}
    </View>
  );
}
