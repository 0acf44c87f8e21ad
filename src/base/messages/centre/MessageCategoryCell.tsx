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
  /** Absent when there is nothing to mark. */
  onMarkAsRead?(): void;
}

export function MessageCategoryCell({ category, onPress, onMarkAsRead }: Props) {
  const styles = useStyles(MessageCategoryCellStyles);
  const { categoryName, categoryMessageTitle, categoryMessageHour, hasMessages, iconName, naoLidaBadge } = category;
  return (
    <View style={styles.row}>
      <PressArea debounceTime={500} onPress={onPress} style={styles.press}>
        <View style={styles.square}>
          <Icon name={iconName} color={styles.icon} />
        </View>
        <View style={styles.texts}>
          <View style={styles.line}>
            <Label numberOfLines={2} style={styles.shrink}>
              {categoryName}
            </Label>
            <UnreadBadge count={naoLidaBadge} />
            {hasMessages && (
              <Caption color={styles.soft} style={styles.hour}>
                {categoryMessageHour}
              </Caption>
            )}
          </View>
          <Caption numberOfLines={hasMessages ? 1 : 2} color={styles.soft}>
            {categoryMessageTitle}
          </Caption>
        </View>
      </PressArea>
      {/* Keeps the hours in line. */}
      <View style={hasMessages && styles.mark}>
        {onMarkAsRead && (
          <IconButton
            iconProps={{ name: 'check-double' }}
            accessibilityLabel={`Marcar ${categoryName} como lidas`}
            onPress={onMarkAsRead}
          />
        )}
      </View>
    </View>
  );
}

const MessageCategoryCellStyles = createStyles((tokens) => ({
  row: { flexDirection: 'row', alignItems: 'center' },
  press: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: tokens.SizeSpaceSemiregular,
    minHeight: 72,
    marginHorizontal: -tokens.SizeSpaceSmall,
    padding: tokens.SizeSpaceSmall,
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
  line: { flexDirection: 'row', alignItems: 'center', gap: tokens.SizeSpaceSmall },
  shrink: { flexShrink: 1 },
  hour: { flexGrow: 1, textAlign: 'right' },
  mark: { width: tokens.SizeIconRegular, marginLeft: tokens.SizeSpaceSemiregular },
  icon: tokens.ColorIconHighlight,
  soft: tokens.ColorTextSoft,
}));
