/*
 * Lays out a chat from top to bottom: the protocol number, the messages, a status line and a foot.
 * Everything is read from the one store in `conversation.state`, and what the customer does goes
 * back through the conversation's own methods, such as `load` and `rate`. The parts that pass a
 * selector to the store render again only when the value they pick changes. The foot is either the
 * input bar or whatever ends the chat, so the two can't be on screen together.
 */
import { useEffect } from 'react';
import { View } from 'react-native';
import { customerText } from '@/core/errors';
import type { Navigation } from '@/core/navigation';
import { useLiveRegion } from '@/design-system/accessibility';
import { LinkNavigation } from '@/design-system/components/press/LinkNavigation';
import { ListScreen } from '@/journeys/lists/ListScreen';
import { Loaded } from '@/journeys/pages/Loaded';
import { Message } from '@/journeys/pages/Message';
import { Note } from '@/journeys/pages/Note';
import { wayOut } from '@/journeys/task/wayOut';
import { ChatInputBar } from './ChatInputBar';
import type { Conversation } from './conversation';
import { MessageList } from './MessageList';
import { ChatNote } from './MessageRow';
import { SatisfactionPanel } from './SatisfactionPanel';
import { TYPING_TEXT } from './text';

interface Props {
  conversation: Conversation;
  navigation: Navigation;
}

/** The chat screen for both the newer chat and the debates. */
export function ConversationScreen({ title, ...props }: Props & { title: string }) {
  const { conversation } = props;
  // `watch` returns the function that stops it, and React runs that as the cleanup. A different
  // `conversation` therefore stops the old one before the new one starts, and leaving the screen
  // stops the last.
  useEffect(() => conversation.watch(), [conversation]);
  const protocol = conversation.state(({ protocol }) => protocol);
  return (
    <ListScreen header={title}>
      <View style={fill}>
        {protocol ? <ChatNote>{`Protocolo: ${protocol}`}</ChatNote> : null}
        <View style={fill}>
          <Messages {...props} />
        </View>
        <Status {...props} />
        <Foot {...props} />
      </View>
    </ListScreen>
  );
}

function Messages(props: Props) {
  const { state, load } = props.conversation;
  const isEmpty = state(({ messages }) => messages.length === 0);
  const isLoading = state(({ isLoadingMessages }) => isLoadingMessages);
  const error = state(({ error }) => error ?? null);
  // Messages that are already there stay visible even if a later load fails. Loading and errors
  // only take over the space while the list is empty.
  if (!isEmpty) return <MessageList {...props} />;
  return (
    <Loaded query={{ data: isLoading ? undefined : true, error, refetch: load }}>
      {() => <Message iconName="ui-chat" title="Nenhuma mensagem ainda" text="Conte como podemos ajudar." />}
    </Loaded>
  );
}

function Status({ conversation }: Props) {
  const { isOffline, isTyping, error } = conversation.state();
  // After the session has expired, trying again can't help.
  const way = isOffline && error ? wayOut(error) : undefined;
  // A way out replaces the promise to try again with the text of the error itself.
  const lost = way ? customerText(error) : 'Sem conexão com o atendimento. Tentando de novo...';
  // Being offline wins over typing, so a typing state left from before the connection was lost
  // isn't shown.
  const text = isOffline ? lost : isTyping ? TYPING_TEXT : '';
  return (
    <View {...useLiveRegion(text)}>
      {text ? <ChatNote>{text}</ChatNote> : null}
      {way && <LinkNavigation {...way} style={centred} />}
    </View>
  );
}

function Foot(props: Props) {
  const { state, rate } = props.conversation;
  const showFeedback = state(({ showFeedback, isLoadingMessages }) => showFeedback && !isLoadingMessages);
  const closingText = state(({ closingText }) => closingText);
  // The survey needs a conversation that has `rate`; without it the closing text is used. If
  // neither applies, the value is falsy and the input bar stays.
  const ending = showFeedback && rate ? <SatisfactionPanel rate={rate} /> : closingText && <Note>{closingText}</Note>;
  return ending ? <View style={margins}>{ending}</View> : <ChatInputBar {...props} />;
}

const centred = { alignSelf: 'center' } as const;
const fill = { flex: 1 };
const margins = { paddingHorizontal: 16, paddingBottom: 12, paddingTop: 4 };
