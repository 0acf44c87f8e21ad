/*
 * Draws a small pill with one line of text, an optional icon and an optional button to remove it.
 * The type selects a pair of colours, one for the surface and one shared by the text and the
 * icons, from a strong or a light set. The tag keeps no state: pressing the button calls
 * `onRemove`, and the owner has to stop rendering the tag.
 */
import { Text, View } from 'react-native';
import { a11y, type Box } from '../../box';
import { PressArea } from '../../press/PressArea';
import { createStyles, textStyle, useStyles } from '../../theme';
import { Common } from '../../translations/shared';
import { Icon } from '../icon/Icon';

export interface TagPropsType extends Box {
  /** One or two words, because a tag has only one line. */
  label: string;
  /**
   * Selects the colours and the usual icon. Left out, it is "status".
   */
  type?: 'status' | 'success' | 'critical' | 'archived' | 'highlight';
  /** Less prominent, for screens with many tags. */
  light?: boolean;
  /** Replaces the icon of the tag's type. */
  iconName?: string;
  /** Adds a button that removes the tag. */
  onRemove?(): void;
}

/**
 * "highlight" has no entry and therefore shows no icon unless `iconName` is given.
 */
const icons: Partial<Record<NonNullable<TagPropsType['type']>, string>> = {
  status: 'ui-bullet',
  success: 'ui-success',
  critical: 'ui-warning',
  archived: 'ui-folder',
};

/**
 * `full` and `light` are not styles but tables of colours, which `Tag` looks up by type. A new
 * type needs an entry in both. The label may shrink, so a long text is cut off instead of pushing
 * the icon or the remove button out of the pill.
 */
export const TagStyles = createStyles((tokens) => ({
  tag: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-start',
    gap: tokens.SizeSpaceXsmall,
    maxWidth: tokens.WidthBlocked,
    minHeight: 24,
    paddingHorizontal: 10,
    borderRadius: tokens.SizeBorderRadiusPill,
  },
  label: { ...textStyle(12, '600'), flexShrink: 1 },
  // A fingertip needs more space than the icon, so the margin compensates for the larger touch area.
  remove: { padding: 14, margin: -14 },
  full: {
    status: { surface: tokens.ColorIconHighlight, text: tokens.ColorTextOnHighlight },
    success: { surface: tokens.ColorIconSuccess, text: tokens.ColorTextOnHighlight },
    critical: { surface: tokens.ColorTextCritical, text: tokens.ColorTextOnHighlight },
    archived: { surface: tokens.ColorTextSoft, text: tokens.ColorTextOnHighlight },
    highlight: { surface: tokens.ColorBackgroundEmphasisDefault, text: tokens.ColorTextDefault },
  },
  light: {
    status: { surface: tokens.ColorBackgroundHighlightSoft, text: tokens.ColorTextHighlight },
    success: { surface: tokens.ColorBackgroundSuccessSoft, text: tokens.ColorIconSuccess },
    critical: { surface: tokens.ColorBackgroundCriticalSoft, text: tokens.ColorTextCritical },
    archived: { surface: tokens.ColorBackgroundPressed, text: tokens.ColorTextSoft },
    highlight: { surface: tokens.ColorBackgroundEmphasisSoft, text: tokens.ColorIconWarning },
  },
}));
export type TagStylesType = ReturnType<typeof TagStyles>;

/**
 * The order of the parameters matters: the default of `iconName` reads `type`, which must already
 * have its own default. So a tag with nothing but a label gets the "ui-bullet" icon.
 */
export function Tag({ label, type = 'status', light, iconName = icons[type], onRemove, style, ...props }: TagPropsType) {
  const styles = useStyles(TagStyles);
  // A type that is missing from the table, for instance one from untyped data, falls back to the
  // light "status" colours, even if `light` isn't set.
  const { surface, text } = (light ? styles.light : styles.full)[type] ?? styles.light.status;
  // Props given by the caller override the test id, and `style` comes last, so it can replace the
  // colour of the surface. The remove button includes the tag's label in what is read aloud,
  // because several tags side by side would otherwise have buttons that sound the same.
  return (
    <View {...a11y({ testID: 'TAG_CONTAINER_TEST_ID', ...props })} style={[styles.tag, { backgroundColor: surface }, style]}>
      {iconName ? <Icon name={iconName} size="small" color={text} testID="TAG_ICON_TEST_ID" /> : null}
      <Text testID="TAG_LABEL_TEST_ID" numberOfLines={1} style={[styles.label, { color: text }]}>
        {label}
      </Text>
      {onRemove && (
        <PressArea
          testID="TAG_ICON_REMOVABLE_TEST_ID"
          accessibilityLabel={`${Common.default.remove} ${label}`}
          feedback="opacity"
          onPress={onRemove}
          style={styles.remove}
        >
          <Icon name="ui-clear" size="small" color={text} />
        </PressArea>
      )}
    </View>
  );
}
