/*
 * Brings together loading, search, selection and the changes to messages. useMessages supplies the
 * account's messages, the search narrows them to those shown, and these are grouped by date for
 * drawing. Changes go through MessagesDataSource, which reads the inbox again, so the new list
 * arrives here by itself and nothing is removed or marked locally. The edition decides whether a
 * press opens or selects, and which actions surround the list.
 */
import { type ReactElement, useEffect, useState } from 'react';
import { View } from 'react-native';
import type { AccountRecord } from '@/core/accounts';
import type { Navigation } from '@/core/navigation';
import { KovUser } from '@/core/user';
import { CardListStyles } from '@/design-system/components/card/card-list';
import { SearchField } from '@/design-system/components/field/SearchField';
import { SectionHeading } from '@/design-system/components/text/SectionHeading';
import { matchesText } from '@/design-system/search/matchesText';
import { useStyles } from '@/design-system/theme';
import { ask } from '@/journeys/asking/ask';
import { choose } from '@/journeys/asking/choose';
import { SectionCards } from '@/journeys/lists/SectionCards';
import { Loaded } from '@/journeys/pages/Loaded';
import { run } from '@/journeys/task/run';
import { buildNotificationsDataSource } from '../inbox/dates';
import type { InboxMessage } from '../inbox/InboxMessage';
import { MessagesDataSource, useMessages } from '../inbox/MessagesDataSource';
import { MessagePresenter } from '../opened/MessagePresenter';
import { showRetryErrorAlert } from '../parts/showRetryErrorAlert';
import { EditionFooter } from './EditionFooter';
import { ListActions } from './ListActions';
import { MessageCell } from './MessageCell';
import { deletion } from './questions';
import { useBatchEdition } from './useBatchEdition';

interface Props {
  account: AccountRecord;
  /** A category's code. Without it the list contains all messages. */
  category?: string;
  navigation: Navigation;
  /** Scrolls with the list. */
  header?: ReactElement;
  /** Returns to the categories. This happens automatically when the last message is deleted. */
  onGroup?(): void;
}

/** A list of messages by date, with a search. Messages can be opened, and changed one by one or together. */
export function MessageList({ account, category, navigation, header, onGroup }: Props) {
  const query = useMessages(account, category);
  const messages = query.data ?? [];
  const [searchText, setSearchText] = useState('');
  const { heading } = useStyles(CardListStyles);
  // Filtering keeps the order of the inbox, newest first, on which the order of the date sections
  // depends.
  const shown = messages.filter(({ titulo, mensagem }) => matchesText(searchText, titulo, mensagem));
  const edition = useBatchEdition(messages, shown);

  // Looks at query.data instead of messages, which is also empty during loading. While data is
  // undefined this is false, so a list that hasn't loaded yet doesn't send the customer back.
  const isEmpty = query.data?.length === 0;
  // Calls the parent, which mustn't happen during rendering. It also runs if the list is empty
  // from the start, and again whenever onGroup is a new function while the list is empty.
  useEffect(() => {
    if (isEmpty) onGroup?.();
  }, [isEmpty, onGroup]);

  function press(message: InboxMessage) {
    // MessageCell reports presses alike in both modes, so the mode is looked up here.
    if (edition.isEditing) edition.toggleMessageSelectedState(message);
    else void MessagePresenter.presentTemplateNotification(message, navigation, account);
  }

  // The search field depends on all messages and not on those shown. Otherwise it would vanish as
  // soon as a search finds nothing, and the text couldn't be corrected.
  const top = (
    <View>
      {header && <View style={{ marginBottom: 12 }}>{header}</View>}
      {messages.length > 0 && <SearchField placeholder="Pesquisar..." value={searchText} onChangeText={setSearchText} />}
      <ListActions edition={edition} onGroup={onGroup} />
    </View>
  );
  // For a search without result: with 12 messages of which none matches, this appears instead of
  // "Sem notificações".
  const notFound = {
    iconName: 'ui-search',
    title: `Não encontramos “${searchText.trim()}”`,
    action: { label: 'Limpar busca', onPress: () => setSearchText('') },
  };
  // SectionCards draws the rows, so Loaded has nothing to add for a filled list and returns null.
  // It sits in the footer to keep header and search in place above whatever it shows instead.
  // EditionFooter stands outside the list and therefore doesn't scroll away.
  return (
    <>
      <SectionCards
        renderHeading={({ title }) => (
          <SectionHeading accessibilityLabel={`Mensagens de ${title}`} style={heading}>
            {title}
          </SectionHeading>
        )}
        header={top}
        sections={buildNotificationsDataSource(shown)}
        keyExtractor={({ codigoDoPush }) => codigoDoPush}
        onRefresh={MessagesDataSource.updateMessagesAndBadges}
        footer={
          <Loaded
            query={query}
            listIn={() => shown}
            empty={messages.length > 0 ? notFound : { iconName: 'ui-notification', title: 'Sem notificações' }}
          >
            {() => null}
          </Loaded>
        }
        renderRow={(message) => (
          <MessageCell
            message={message}
            selected={edition.isEditing ? edition.isSelected(message) : undefined}
            onPress={() => press(message)}
            onPressOptions={optionsOf(message)}
          />
        )}
      />
      {edition.isEditing && <EditionFooter edition={edition} />}
    </>
  );
}

/**
 * The shape that marking and deleting share, which lets an option carry its action as its value.
 */
type Change = (codes: string[]) => Promise<void>;

/** Without a login, messages can't be deleted, because somebody else may be holding the phone. */
function optionsOf({ codigoDoPush, titulo, lida }: InboxMessage): (() => void) | undefined {
  // Both can be taken out of the object because they refer to MessagesDataSource by name and never
  // use this.
  const { markAsReadSelectedMessages, deleteSelectedMessages } = MessagesDataSource;
  // An unread message has both options after login and only the first without it. A read one has
  // just "Excluir", or none at all without a login.
  const options = [
    ...(lida ? [] : [{ label: 'Marcar como lida', iconName: 'check-double', value: markAsReadSelectedMessages as Change }]),
    ...(KovUser.isUserLoggedIn() ? [{ label: 'Excluir', iconName: 'bin', value: deleteSelectedMessages as Change }] : []),
  ];
  // With undefined instead of a function, MessageCell leaves out the options button, so no empty
  // menu can open.
  if (options.length === 0) return undefined;
  return async () => {
    const change = await choose({ title: titulo, options });
    // Deletion is recognised by comparing the functions themselves, and only it asks for
    // confirmation. Without a choice or a confirmation nothing is changed.
    if (!change || (change === deleteSelectedMessages && !(await ask(deletion(1))))) return;
    await run(() => change([codigoDoPush]), showRetryErrorAlert);
  };
}
