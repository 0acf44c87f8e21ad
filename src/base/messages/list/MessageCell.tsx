/*
 * Draws one message in either of two modes, chosen by whether selected is defined. Normally the
 * row is a button with a dot for unread messages and, if there are any, further options; during a
 * selection it is a checkbox without options. It has no state of its own and passes each press to
 * its parent.
 */
import { View } from 'react-native';
import { ChoiceMark } from '@/design-system/components/choice/ChoiceMark';
import { LineStyles } from '@/design-system/components/line/line-styles';
import { IconButton } from '@/design-system/components/press/IconButton';
import { Caption } from '@/design-system/components/text/Caption';
import { Label } from '@/design-system/components/text/Label';
import { PressArea } from '@/design-system/press/PressArea';
import { createStyles, useStyles } from '@/design-system/theme';
import { whenOf } from '../inbox/dates';
import type { InboxMessage } from '../inbox/InboxMessage';

interface Props {
  message: InboxMessage;
  /** Undefined unless messages are being selected. */
  selected?: boolean;
  /**
   * Called in both modes without telling which, so the caller must know whether to open the
   * message or to toggle it.
   */
  onPress(): void;
  /** Opens further actions for this message. */
  onPressOptions?(): void;
}

export function MessageCell({ message, selected, onPress, onPressOptions }: Props) {
  const styles = useStyles(MessageCellStyles);
  const line = useStyles(LineStyles);
  const { titulo, mensagem, lida } = message;
  // Compares with undefined because false has a meaning of its own: a selection is under way and
  // this message isn't part of it.
  const isEditing = selected !== undefined;
  // While selecting, the debounce time is 0 so that two quick taps select and deselect again;
  // otherwise 500 keeps a double tap from opening the message twice. The dot of a read message
  // turns transparent but keeps its space, so all titles start at the same edge.
  return (
    <View style={styles.row}>
      <PressArea
        accessibilityRole={isEditing ? 'checkbox' : 'button'}
        accessibilityState={isEditing ? { checked: selected } : undefined}
        debounceTime={isEditing ? 0 : 500}
        onPress={onPress}
        style={styles.press}
      >
        {isEditing ? (
          <ChoiceMark kind="checkbox" chosen={selected} />
        ) : (
          <View {...(!lida && unread)} style={[styles.mark, lida && styles.read]} />
        )}
        <View style={styles.texts}>
          <View style={[line.pair, styles.head]}>
            <Label style={[line.yieldingLeft, !lida && styles.unread]}>{titulo}</Label>
            <Caption soft>{whenOf(message)}</Caption>
          </View>
          {/* The text isn't shortened, because some messages have no screen for reading the rest. */}
          <Caption soft>{mensagem}</Caption>
        </View>
      </PressArea>
      {onPressOptions && !isEditing && (
        <IconButton
          iconProps={{ name: 'ui-more-vert' }}
          accessibilityLabel={`Opções de ${titulo}`}
          onPress={onPressOptions}
          style={styles.options}
        />
      )}
    </View>
  );
}

/**
 * Gives the dot a name for screen readers, which can't convey its colour or the bold title. For
 * read messages the spread adds nothing.
 */
const unread = { accessibilityRole: 'image', accessibilityLabel: 'Não lida' } as const;

/**
 * The negative margin of press equals its padding, so the two cancel out: the content stays in
 * line with its surroundings while the area that reacts reaches further out on both sides.
 */
const MessageCellStyles = createStyles((tokens) => ({
  row: { flexDirection: 'row', alignItems: 'center' },
  press: {
    flex: 1,
    flexDirection: 'row',
    gap: tokens.SizeSpaceSemiregular,
    minHeight: 64,
    marginHorizontal: -tokens.SizeSpaceSmall,
    paddingHorizontal: tokens.SizeSpaceSmall,
    paddingVertical: tokens.SizeSpaceSemiregular,
    borderRadius: tokens.SizeBorderRadiusRegular,
  },
  mark: { width: 8, height: 8, marginTop: 8, borderRadius: 4, backgroundColor: tokens.ColorTextCritical },
  read: { backgroundColor: 'transparent' },
  texts: { flex: 1, gap: tokens.SizeSpaceTiny },
  head: { alignItems: 'baseline' },
  unread: { fontWeight: '700' },
  options: { alignSelf: 'center', marginLeft: tokens.SizeSpaceSmall },
}));
