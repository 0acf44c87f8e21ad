/*
 * Builds a card from an icon, a label and an optional description on top of Card. One setting,
 * contentSize, decides the icon size, the paddings and the size of the label together, and the
 * remaining props go to Card unchanged.
 */
import { View } from 'react-native';
import { createStyles, useStyles } from '../../theme';
import { Icon, type IconSize } from '../icon/Icon';
import { Caption } from '../text/Caption';
import { Label } from '../text/Label';
import { Card, type CardPropsType } from './Card';

export interface CardIconPropsType extends CardPropsType {
  iconName: string;
  label?: string;
  description?: string;
  /** 0 shows the whole description, however long it is. */
  descriptionNumberOfLines?: number;
  contentSize?: 'small' | 'regular' | 'large';
}

/**
 * The icon is one or more steps larger than the name of the content size: "small" content gets a
 * "regular" icon. An unknown size falls back to the entry for "regular".
 */
const iconSizes: Record<string, IconSize> = { small: 'regular', regular: 'large', large: 'xxlarge' };

export const CardIconStyles = createStyles((tokens) => ({
  content: { padding: tokens.SizeSpaceSemiregular },
  icon: { marginBottom: tokens.SizeSpaceRegular },
  largeContent: { padding: tokens.SizeSpaceRegular, paddingHorizontal: tokens.SizeSpaceRegular },
  largeIcon: { marginBottom: tokens.SizeSpaceLarge },
  description: { marginTop: tokens.SizeSpaceXsmall },
  iconColor: tokens.ColorIconHighlight,
}));
export type CardIconStylesType = ReturnType<typeof CardIconStyles>;

/** A shortcut with icon and text. */
export function CardIcon(props: CardIconPropsType) {
  // The rest, card, still holds onPress, width, neutral and the other props of Card.
  const { iconName, label, description, descriptionNumberOfLines, contentSize = 'regular', ...card } = props;
  const styles = useStyles(CardIconStyles);
  const isLarge = contentSize === 'large';
  // The card props are spread first, so a contentStyle from the caller is replaced by the paddings
  // chosen here. The large styles follow the normal ones in each array and override them.
  return (
    <Card {...card} contentStyle={[styles.content, isLarge && styles.largeContent]}>
      <Icon
        name={iconName}
        size={iconSizes[contentSize] ?? iconSizes.regular}
        color={styles.iconColor}
        testID="CARD_ICON_ICON_COMPONENT_TEST_ID"
        style={[styles.icon, isLarge && styles.largeIcon]}
      />
      <View testID="CARD_ICON_LABEL_WRAPPER_TEST_ID">
        <Label size={isLarge ? 'regular' : 'small'} testID="CARD_ICON_LABEL_COMPONENT_TEST_ID">
          {label}
        </Label>
      </View>
      {description ? (
        <View testID="CARD_ICON_DESCRIPTION_WRAPPER_TEST_ID" style={styles.description}>
          <Caption soft numberOfLines={descriptionNumberOfLines || undefined} testID="CARD_ICON_CAPTION_COMPONENT_TEST_ID">
            {description}
          </Caption>
        </View>
      ) : null}
    </Card>
  );
}
