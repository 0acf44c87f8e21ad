import { useCallback, useEffect, useRef } from 'react';
import { AccessibilityInfo, type FlatList, Platform, View } from 'react-native';
import { AccessibilityUtil } from '@/core/device';
import type { Navigation } from '@/core/navigation';
import { List } from '@/design-system/components/line/List';
import type { Conversation } from './conversation';
import { openFile } from './files';
import { LoadEarlierMessagesButton } from './LoadEarlierMessagesButton';
import { MessageRow } from './MessageRow';
import type { ChatFile, ShownMessage } from './message';
import { summaryOf } from './text';

const idOf = ({ id }: ShownMessage) => id;

/**
 * An inverted list: the newest message comes first and is shown at the bottom. Android's screen reader would also read it first, so
 * for its users the list begins with the oldest one.
 */
export function MessageList({ conversation, navigation }: { conversation: Conversation; navigation: Navigation }) {
  const { state, loadEarlier } = conversation;
  const messages = state(({ messages }) => messages);
  const canAnswer = state(({ canAnswer, closingText, showFeedback }) => Boolean(canAnswer && !closingText && !showFeedback));
  const hasEarlier = state(({ hasEarlier }) => hasEarlier);
  const isLoadingEarlier = state(({ isLoadingEarlier }) => isLoadingEarlier);
  const onOpenFile = useCallback((file: ChatFile) => openFile(navigation, file), [navigation]);
  const inverted = Platform.OS !== 'android' || !AccessibilityUtil.isScreenReaderEnabled();
  const list = useRef<FlatList<ShownMessage>>(null);
  const showNewest = () =>
    inverted ? list.current?.scrollToOffset({ offset: 0, animated: false }) : list.current?.scrollToEnd({ animated: false });
  useNewest(messages[0], showNewest);
  const earlier =
    hasEarlier && loadEarlier ? (
      <View style={above}>
        <LoadEarlierMessagesButton onLoadEarlier={loadEarlier} isLoadingEarlier={isLoadingEarlier} />
      </View>
    ) : null;
  const order = inverted
    ? { inverted, data: messages, ListFooterComponent: earlier, maintainVisibleContentPosition: STAYS_IN_PLACE }
    : { data: [...messages].reverse(), ListHeaderComponent: earlier, onLayout: showNewest };
  return (
    <List
      {...order}
      ref={list}
      accessibilityLabel="Mensagens"
      keyExtractor={idOf}
      keyboardShouldPersistTaps="handled"
      contentContainerStyle={content}
      renderItem={({ item }) => (
        <MessageRow
          conversation={conversation}
          message={item}
          earlier={messages[messages.indexOf(item) + 1]}
          canAnswer={canAnswer}
          onOpenFile={onOpenFile}
        />
      )}
    />
  );
}

/** Shows a message that the customer has sent. A message from the bank is read aloud, but the list doesn't move. */
function useNewest(newest: ShownMessage | undefined, show: () => void) {
  const known = useRef(newest?.id);
  useEffect(() => {
    if (!newest || known.current === newest.id) return;
    known.current = newest.id;
    if (newest.from === 'customer') show();
    else AccessibilityInfo.announceForAccessibility(summaryOf(newest));
  }, [newest, show]);
}

/**
 * For phones. On their own, they would move what the customer is reading with each new message. At the bottom, the newest one still
 * appears.
 */
const STAYS_IN_PLACE = { minIndexForVisible: 0, autoscrollToTopThreshold: 64 };

const content = { paddingHorizontal: 16, paddingVertical: 8 };
const above = { paddingTop: 8 };
