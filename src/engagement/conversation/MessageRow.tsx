/*
 * Draws one message of the list and decides, by comparing it with the one above, whether it needs
 * a day heading, extra space, an avatar and a name. Notices from the system become a plain centred
 * line; the rest goes to `Spoken`, which places the bubble on its side and handles answering by
 * swipe or button. Answering only stores the message as `messageToAnswer` in the shared state.
 * Sending again goes through `conversation.resend`.
 */
import { memo } from 'react';
import { Animated, Text, View } from 'react-native';
import { Icon } from '@/design-system/components/icon/Icon';
import { Image } from '@/design-system/components/icon/Image';
import { Button } from '@/design-system/components/press/Button';
import { LinkNavigation } from '@/design-system/components/press/LinkNavigation';
import { draggableSideways, releaseDrag, useDrag } from '@/design-system/overlay/drag';
import { PressArea } from '@/design-system/press/PressArea';
import { createStyles, textStyle, useStyles } from '@/design-system/theme';
import { KovColors } from '@/ui-kit/theme/KovColors';
import { ChatMessageBubble } from './ChatMessageBubble';
import type { Conversation } from './conversation';
import { getDayOfWeek, isSameDay } from './days';
import type { ChatFile, ShownMessage } from './message';
import { formatText } from './text';

/**
 * The row is memoised, so props that keep their identity spare it a render. `MessageList` keeps
 * `onOpenFile` stable for this reason, and the functions in `messages.ts` leave unchanged messages
 * as the same objects.
 */
interface Props {
  conversation: Conversation;
  message: ShownMessage;
  /** The message shown above this one. */
  earlier?: ShownMessage;
  canAnswer: boolean;
  onOpenFile(file: ChatFile): void;
}

/**
 * The swipe has to go beyond this: 56 does nothing, 57 answers.
 */
const SWIPE_THRESHOLD = 56;
const AVATAR = 32;

/** A message with everything around it: the day, the author and the buttons. */
export const MessageRow = memo(function MessageRow(props: Props) {
  const { conversation, message, earlier } = props;
  const styles = useStyles(MessageRowStyles);
  // The topmost message has nothing above it and so gets a heading. Once older messages of the
  // same day are loaded, the heading moves up to the first of those.
  const beginsDay = !earlier || !isSameDay(earlier.time, message.time);
  // A missing `earlier` already counts as a new day, so its fields are only read when it exists.
  // Two messages in a row from one employee form a turn; a second employee begins a new one,
  // although both are "bank".
  const beginsTurn = beginsDay || earlier.from !== message.from || earlier.authorId !== message.authorId;
  const buttons = message.isRemoved ? undefined : message.buttons;
  return (
    <View style={beginsTurn ? styles.turn : styles.row}>
      {beginsDay && <ChatNote>{getDayOfWeek(message.time)}</ChatNote>}
      {message.from === 'system' ? (
        <ChatNote>{formatText(message.text)}</ChatNote>
      ) : (
        <Spoken {...props} beginsTurn={beginsTurn} />
      )}
      {buttons?.map((button, place) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the buttons never change places
        <Button key={place} {...button} kind="secondary" size="small" style={styles.button} />
      ))}
      {message.mark === 'fail' && (
        <LinkNavigation label="Enviar de novo" size="small" onPress={() => conversation.resend(message)} style={styles.again} />
      )}
    </View>
  );
});

/** A bubble on the left or the right. Swiping it to the right answers the message. */
function Spoken({ conversation, message, canAnswer, beginsTurn, onOpenFile }: Props & { beginsTurn: boolean }) {
  const styles = useStyles(MessageRowStyles);
  // Selecting the one author lets the row show a name or photo that arrives later, even though its
  // props are the same.
  const person = conversation.state(({ people }) => people[message.authorId ?? '']);
  const isKovMessage = message.from === 'bank';
  // The answer refers to the bank's `reference`, so a message that doesn't have one yet can't be
  // chosen. Comparing with undefined lets the number 0 count as a reference.
  const isAnswerable = canAnswer && message.reference !== undefined && !message.isRemoved;
  const answer = () => conversation.state.setState({ messageToAnswer: message });
  // The last function limits how far the bubble follows the finger: -30 becomes 0 and 200 becomes
  // 112, so it never moves to the left.
  const { offset, panHandlers } = useDrag(
    'x',
    (dragged, { dx }) => {
      // This tests the distance of the gesture, not the limited offset. The bubble goes back to 0
      // whether or not the swipe was long enough.
      if (isAnswerable && dx > SWIPE_THRESHOLD) answer();
      releaseDrag(dragged, { leaves: false, to: 0 });
    },
    (moved) => Math.max(0, Math.min(moved, 2 * SWIPE_THRESHOLD)),
  );
  // The name appears once per turn. Until the person is known, the message's own title stands in.
  const author = isKovMessage && beginsTurn ? (person?.name ?? message.title) : undefined;
  return (
    <Animated.View
      {...panHandlers}
      style={[isKovMessage ? styles.bank : styles.customer, draggableSideways, { transform: [{ translateX: offset }] }]}
    >
      {isKovMessage && beginsTurn && (
        <View style={styles.avatar}>
          {person?.photo ? (
            <Image source={{ base64: person.photo }} width={AVATAR} height={AVATAR} />
          ) : (
            <Icon name="rel-kov-icon" color={KovColors.KovBlue} />
          )}
        </View>
      )}
      <ChatMessageBubble conversation={conversation} message={message} author={author} onOpenFile={onOpenFile} />
      {isKovMessage && isAnswerable && (
        <PressArea accessibilityLabel="Responder" onPress={answer} style={styles.answer}>
          <Icon name="reply" size="small" color={styles.note.color} />
        </PressArea>
      )}
    </Animated.View>
  );
}

/** A line that isn't from a person: the day, the protocol number or a notice from the service. */
export function ChatNote({ children }: { children: string }) {
  return <Text style={useStyles(MessageRowStyles).note}>{children}</Text>;
}

/**
 * The answer button has a negative margin as large as its width, 44, so it takes no room away from
 * the bubble.
 */
const MessageRowStyles = createStyles((tokens) => {
  // The avatar is positioned absolutely and takes up no space. Bubbles and buttons share this
  // indent, which keeps them aligned whether or not the row shows an avatar.
  const besideAvatar = AVATAR + tokens.SizeSpaceSmall;
  return {
    row: { paddingTop: tokens.SizeSpaceXsmall },
    turn: { paddingTop: tokens.SizeSpaceSemiregular },
    bank: { flexDirection: 'row', paddingLeft: besideAvatar, paddingRight: 28 },
    customer: { flexDirection: 'row', justifyContent: 'flex-end', paddingLeft: 56 },
    avatar: {
      position: 'absolute',
      left: 0,
      alignItems: 'center',
      justifyContent: 'center',
      overflow: 'hidden',
      width: AVATAR,
      height: AVATAR,
      borderRadius: AVATAR / 2,
      backgroundColor: tokens.ColorBackgroundEmphasisDefault,
    },
    answer: {
      alignSelf: 'center',
      alignItems: 'center',
      justifyContent: 'center',
      width: 44,
      height: 44,
      marginRight: -44,
      borderRadius: 22,
    },
    button: { marginTop: tokens.SizeSpaceSmall, marginLeft: besideAvatar },
    again: { alignSelf: 'flex-end' },
    note: {
      ...textStyle(12),
      marginHorizontal: tokens.SizeSpaceRegular,
      marginBottom: tokens.SizeSpaceSmall,
      textAlign: 'center',
      color: tokens.ColorTextSoft,
    },
  };
});
