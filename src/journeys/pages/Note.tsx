/*
 * Draws a highlighted box with an icon, a caption and, if one is given, an action as a link. The
 * style sheet also carries two plain colours, because the icon and the caption take their colour
 * as a prop.
 */
import { View } from 'react-native';
import { Icon } from '@/design-system/components/icon/Icon';
import { Caption } from '@/design-system/components/text/Caption';
import { createStyles, useStyles } from '@/design-system/theme';
import { type Action, ActionButton } from './ActionButton';

interface Props {
  iconName?: string;
  action?: Action;
  children: string;
}

/** A box with information that the customer should read before going on. */
export function Note({ iconName = 'ui-information', action, children }: Props) {
  const styles = useStyles(NoteStyles);
  return (
    <View style={styles.note}>
      <Icon name={iconName} color={styles.iconColor} />
      <Caption color={styles.color} style={styles.text}>
        {children}
      </Caption>
      {action && <ActionButton isLink {...action} style={styles.action} />}
    </View>
  );
}

/**
 * The text claims only 100 points before it grows, so the action wraps to a second line once icon,
 * gaps, text and action don't fit side by side. There its automatic left margin keeps it at the
 * right edge.
 */
const NoteStyles = createStyles((tokens) => ({
  note: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    gap: tokens.SizeSpaceSemiregular,
    padding: tokens.SizeSpaceRegular,
    borderRadius: tokens.SizeBorderRadiusLarge,
    backgroundColor: tokens.ColorBackgroundHighlightSoft,
  },
  text: { flex: 1, flexBasis: 100, alignSelf: 'center' },
  action: { alignSelf: 'center', marginLeft: 'auto', marginVertical: -tokens.SizeSpaceSemiregular },
  color: tokens.ColorTextDefault,
  iconColor: tokens.ColorIconHighlight,
}));
