import { View } from 'react-native';
import { Icon } from '@/design-system/components/icon/Icon';
import { Caption } from '@/design-system/components/text/Caption';
import { createStyles, useStyles } from '@/design-system/theme';

/** A box with information that the customer should read before going on. */
export function Note({ children }: { children: string }) {
  const styles = useStyles(NoteStyles);
  return (
    <View style={styles.note}>
      <Icon name="ui-information" color={styles.iconColor} />
      <Caption color={styles.color} style={styles.text}>
        {children}
      </Caption>
    </View>
  );
}

const NoteStyles = createStyles((tokens) => ({
  note: {
    flexDirection: 'row',
    gap: tokens.SizeSpaceSemiregular,
    padding: tokens.SizeSpaceRegular,
    borderRadius: tokens.SizeBorderRadiusLarge,
    backgroundColor: tokens.ColorBackgroundHighlightSoft,
  },
  text: { flex: 1, alignSelf: 'center' },
  color: tokens.ColorTextDefault,
  iconColor: tokens.ColorIconHighlight,
}));
