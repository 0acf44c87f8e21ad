/*
 * Draws a category as a row with icon, name, badge, time and text, and optionally a button that
 * marks its messages as read. The content comes from the category. The presence of onMarkAsRead
 * decides both whether the button exists and whether the text leaves room for it.
 */
import { View } from 'react-native';
import { Icon } from '@/design-system/components/icon/Icon';
import { IconButton } from '@/design-system/components/press/IconButton';
import { Caption } from '@/design-system/components/text/Caption';
import { Label } from '@/design-system/components/text/Label';
import { PressArea } from '@/design-system/press/PressArea';
import { createStyles, useStyles } from '@/design-system/theme';
import type { Category } from '../inbox/categories';
import { UnreadBadge } from '../parts/UnreadBadge';

interface Props {
  category: Category;
  onPress(): void;
  /** Leave it out if all messages have been read. */
  onMarkAsRead?(): void;
}

export function MessageCategoryCell({ category, onPress, onMarkAsRead }: Props) {
  const styles = useStyles(MessageCategoryCellStyles);
  const { categoryName, categoryMessageTitle, categoryMessageHour, hasMessages, iconName, naoLidaBadge } = category;
  // The mark button is a sibling of the press area, not its child, so that it stays a control of
  // its own and a press on it doesn't open the category.
  return (
    <View style={styles.row}>
      <PressArea debounceTime={500} onPress={onPress} style={styles.press}>
        <View style={styles.square}>
          <Icon name={iconName} color={styles.icon} />
        </View>
        <View style={styles.texts}>
          <View style={styles.line}>
            <Label style={styles.shrink}>{categoryName}</Label>
            <View style={styles.badge}>
              <UnreadBadge count={naoLidaBadge} />
            </View>
            {hasMessages && <Caption soft>{categoryMessageHour}</Caption>}
          </View>
          <Caption soft style={onMarkAsRead && styles.besideMark}>
            {categoryMessageTitle}
          </Caption>
        </View>
      </PressArea>
      {onMarkAsRead && (
        <IconButton
          iconProps={{ name: 'check-double' }}
          accessibilityLabel={`Marcar ${categoryName} como lidas`}
          onPress={onMarkAsRead}
          style={styles.mark}
        />
      )}
    </View>
  );
}

/**
 * In press, the negative margin and the equal padding cancel out: the content stays aligned with
 * its surroundings, while the pressable area reaches further on both sides. mark is placed
 * absolutely and takes no space in the row, so besideMark keeps the text clear of it by the width
 * of a regular icon plus a small gap. If the button changes its size, that margin has to follow.
 * icon is a plain colour, not a style object.
 */
const MessageCategoryCellStyles = createStyles((tokens) => ({
  row: { flexDirection: 'row', alignItems: 'center' },
  press: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'flex-start',
    gap: tokens.SizeSpaceSemiregular,
    minHeight: 72,
    marginHorizontal: -tokens.SizeSpaceSmall,
    paddingHorizontal: tokens.SizeSpaceSmall,
    paddingVertical: tokens.SizeSpaceSemiregular,
    borderRadius: tokens.SizeBorderRadiusRegular,
  },
  square: {
    width: tokens.SizeLarge,
    height: tokens.SizeLarge,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: tokens.SizeBorderRadiusRegular,
    backgroundColor: tokens.ColorBackgroundHighlightSoft,
  },
  texts: { flex: 1, gap: tokens.SizeSpaceTiny },
  // On the icon's corner, but in the code after the name, so that it is read after that.
  badge: { position: 'absolute', top: -6, right: '100%', marginRight: 6 },
  // If there isn't enough space, the time moves below the name.
  line: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'baseline',
    justifyContent: 'space-between',
    columnGap: tokens.SizeSpaceSmall,
  },
  shrink: { flexShrink: 1 },
  besideMark: { marginRight: tokens.SizeIconRegular + tokens.SizeSpaceSmall },
  mark: { position: 'absolute', right: 0, bottom: tokens.SizeSpaceSmall },
  icon: tokens.ColorIconHighlight,
}));
