/*
 * The bar in which the customer writes a message, attaches a file or cancels an answer to an
 * earlier message. The draft and the marked message live in the conversation's store, not in this
 * component, so `send` can read their latest values and other parts can mark a message. Sending
 * and attaching both remove the mark, since an answer belongs to one message. Methods that a
 * conversation may lack, such as `setTyping`, are called only if present.
 */
import { useEffect, useRef } from 'react';
import { Platform, Text, type TextInput, View } from 'react-native';
import type { Navigation } from '@/core/navigation';
import { Icon } from '@/design-system/components/icon/Icon';
import { InputText } from '@/design-system/components/text/InputText';
import { PressArea } from '@/design-system/press/PressArea';
import { createStyles, textStyle, useStyles } from '@/design-system/theme';
import { KovAlert } from '@/ui-kit/overlays/KovAlert';
import type { Conversation } from './conversation';
import { selectDocument } from './files';
import { isTextValid, summaryOf } from './text';

export function ChatInputBar({ conversation, navigation }: { conversation: Conversation; navigation: Navigation }) {
  const { state } = conversation;
  const styles = useStyles(ChatInputBarStyles);
  const draft = state(({ draft }) => draft);
  const canAttach = state(({ canAttach }) => canAttach);
  const messageToAnswer = state(({ messageToAnswer }) => messageToAnswer);
  // A ref, because a change of it needn't draw the bar again. The notice can appear once for as
  // long as the bar stays mounted.
  const outOfScheduleAlertShown = useRef(false);
  const field = useRef<TextInput>(null);
  // Marking a message puts the cursor in the field, and removing the mark leaves the focus alone.
  // `void` keeps the effect from returning a value that React would take for a cleanup.
  useEffect(() => void (messageToAnswer && field.current?.focus()), [messageToAnswer]);

  const unmark = () => state.setState({ messageToAnswer: undefined });

  // Reports typing on every change, and an emptied field counts as having stopped.
  function type(text: string) {
    state.setState({ draft: text });
    conversation.setTyping?.(text !== '');
  }

  function send() {
    // Read from the store, because a second press may come before the bar has rendered again.
    const { draft, messageToAnswer } = state.getState();
    // A text that isn't valid isn't sent and keeps the marked message, but the field is emptied
    // all the same.
    if (isTextValid(draft)) {
      conversation.send(draft.trim(), messageToAnswer);
      unmark();
    }
    // Goes through `type` so that the conversation also learns that typing has ended. The store is
    // empty from here on, so a quick second press doesn't find the same draft.
    type('');
    // Once the notice was shown, the conversation isn't asked again. If there is none yet, the
    // flag stays false and the next press asks anew, so a chat that goes out of hours later still
    // gets its notice.
    const notice = !outOfScheduleAlertShown.current && conversation.outOfScheduleNotice?.();
    if (!notice) return;
    outOfScheduleAlertShown.current = true;
    KovAlert.alert(notice, 'INFO');
  }

  // The file answers the message that was marked when the button was pressed. The mark is removed
  // only when a file comes back, so leaving the selection without one keeps it.
  const attach = () =>
    selectDocument(
      navigation,
      (file) => {
        conversation.attach(file, messageToAnswer);
        unmark();
      },
      conversation.fileSize,
    );

  // The key handling is added only in browsers. Elsewhere the spread of false adds nothing, and
  // the field is multiline.
  return (
    <View style={styles.bar}>
      {messageToAnswer && (
        <View style={styles.row}>
          <Text numberOfLines={1} style={styles.answered}>
            {summaryOf(messageToAnswer)}
          </Text>
          <PressArea accessibilityLabel="Cancelar resposta" onPress={unmark} style={styles.button}>
            <Icon name="close-circle" color={styles.softColor} />
          </PressArea>
        </View>
      )}
      <View style={[styles.row, styles.writing]}>
        {canAttach && (
          <PressArea accessibilityLabel="Mais opções" accessibilityHint="Anexar arquivo" onPress={attach} style={styles.button}>
            <Icon name="ui-append" color={styles.actionColor} />
          </PressArea>
        )}
        <InputText
          ref={field}
          multiline
          accessibilityLabel="Mensagem"
          placeholder="Escreva aqui"
          value={draft}
          onChangeText={type}
          {...(Platform.OS === 'web' && inBrowser(send))}
          style={styles.field}
        />
        <PressArea accessibilityLabel="Enviar mensagem" feedback="opacity" onPress={send} style={[styles.button, styles.send]}>
          <Icon name="paperplane" color={styles.sendColor} />
        </PressArea>
      </View>
    </View>
  );
}

/** Enter sends the message, Shift+Enter starts a new line. */
const inBrowser = (send: () => void) => ({
  rows: 1,
  onKeyPress(event: any) {
    // While an input method is composing, Enter confirms the characters and must not send the
    // half-written text.
    if (event.key !== 'Enter' || event.shiftKey || event.nativeEvent.isComposing) return;
    // Otherwise the browser would also put a line break into the field that `send` has just
    // emptied.
    event.preventDefault();
    send();
  },
});

/**
 * The field is at least as high as the 44 of the buttons, so they line up while there is one line.
 * As it grows up to 120, `writing` keeps the buttons at the bottom. The three colors at the end
 * are for icons, which take a color rather than a style.
 */
const ChatInputBarStyles = createStyles((tokens) => ({
  bar: { padding: tokens.SizeSpaceSmall, backgroundColor: tokens.ColorBackgroundNeutralDefault },
  row: { flexDirection: 'row', alignItems: 'center', gap: tokens.SizeSpaceSmall },
  writing: { alignItems: 'flex-end' },
  answered: {
    ...textStyle(14),
    flex: 1,
    marginLeft: tokens.SizeSpaceSmall,
    paddingLeft: tokens.SizeSpaceSmall,
    borderLeftWidth: 3,
    borderColor: tokens.ColorBorderSelected,
    color: tokens.ColorTextDefault,
  },
  field: {
    flex: 1,
    minWidth: 0,
    minHeight: 44,
    maxHeight: 120,
    paddingHorizontal: tokens.SizeSpaceSemiregular,
    paddingVertical: 11,
    borderWidth: tokens.SizeBorderWidthRegular,
    borderColor: tokens.ColorBorderPrimary,
    borderRadius: 14,
    // On phones the field grows with its text anyway.
    ...(Platform.OS === 'web' && { fieldSizing: 'content' }),
  },
  button: { alignItems: 'center', justifyContent: 'center', width: 44, height: 44, borderRadius: 22 },
  send: { backgroundColor: tokens.ColorButtonPrimaryDefault },
  softColor: tokens.ColorIconSoft,
  actionColor: tokens.ColorIconHighlight,
  sendColor: tokens.ColorIconOnHighlight,
}));
