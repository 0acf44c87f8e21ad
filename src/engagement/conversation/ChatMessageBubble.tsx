/*
 * Draws one message of the chat: author, quoted message, file, text and time, with a delivery mark
 * for the customer's own. A removed message keeps its bubble and time, but a fixed text replaces
 * its content and the quote is left out. A quote either comes with the message or is looked up
 * among the messages in the store.
 */
import { Text, View } from 'react-native';
import { useStyles } from '@/design-system/theme';
import { markup } from '@/ui-kit/basics/markup';
import { BubbleStyles } from './bubble-styles';
import { ChatFileMessage } from './ChatFileMessage';
import type { Conversation, ConversationState } from './conversation';
import { DeliveryMark, markWord } from './DeliveryMark';
import { getDateFormatted, timeOfDay } from './days';
import type { ChatFile, Quote, ShownMessage } from './message';
import { markupOf, REMOVED_TEXT, summaryOf } from './text';

interface Props {
  conversation: Conversation;
  message: ShownMessage;
  /** Undefined if the previous message has the same author. */
  author?: string;
  onOpenFile(file: ChatFile): void;
}

export function ChatMessageBubble({ conversation, message, author, onOpenFile }: Props) {
  // For a file named conta.pdf, the text "conta.pdf" would only repeat the name and is hidden, and
  // so is any text before the message has a reference.
  const { from, file, mark, time, isRemoved, reference, text } = message;
  // The bank adds something to the text that goes with a file, such as the number of a request.
  const hasText = !file || (reference !== undefined && text.trim() !== '' && text !== file.name);
  const styles = useStyles(BubbleStyles);
  const side = from === 'customer' ? styles.customer : styles.bank;
  // Reads the store without subscribing, so the quote is looked up only when the bubble renders.
  const quote = isRemoved ? undefined : (message.quote ?? findQuote(conversation.state.getState(), message));
  return (
    <View style={[side.bubble, mark === 'fail' && styles.failed]}>
      {author ? <Text style={side.name}>{author}</Text> : null}
      {quote && (
        <View style={side.quote}>
          <Text style={side.name}>{quote.author}</Text>
          <Text numberOfLines={2} style={side.detail}>
            {quote.text}
          </Text>
        </View>
      )}
      {isRemoved ? (
        <Text style={[side.text, styles.removed]}>{REMOVED_TEXT}</Text>
      ) : (
        <>
          {file && <ChatFileMessage conversation={conversation} message={message} file={file} side={side} onOpen={onOpenFile} />}
          {hasText && <Text style={side.text}>{markup(markupOf(message), side)}</Text>}
        </>
      )}
      <View style={styles.foot}>
        <Text accessibilityHint={getDateFormatted(time)} style={side.time}>
          {markWord(mark) + timeOfDay(time)}
        </Text>
        {from === 'customer' && <DeliveryMark mark={mark} />}
      </View>
    </View>
  );
}

function findQuote({ messages, people }: ConversationState, { answers }: ShownMessage): Quote | undefined {
  // Compared as text, so the number 12 matches '12'. The check for undefined must come first: as
  // text it would equal the missing reference of a message that is still being sent.
  const answered = answers === undefined ? undefined : messages.find(({ reference }) => String(reference) === String(answers));
  // The answered message may not be in the list, and then the bubble simply has no quote.
  if (!answered) return undefined;
  const { from, authorId = '', title = '' } = answered;
  // For the bank, the name known for the author comes first and the message's own title is the
  // fallback.
  return { author: from === 'customer' ? 'Você' : (people[authorId]?.name ?? title), text: summaryOf(answered) };
}
