/*
 * Lists an account's message categories, with a section above them for pending confirmations. The
 * messages come from useMessages and are grouped by buildCategoriesDataSource, while a separate
 * hook supplies the confirmations as one extra category. Pressing a row opens either the
 * confirmations or the message list of its category. Marking as read asks first, then hands the
 * codes of the category's messages to MessagesDataSource.
 */
import type { ReactElement } from 'react';
import type { AccountRecord } from '@/core/accounts';
import type { Navigation } from '@/core/navigation';
import { KovUser } from '@/core/user';
import { ask } from '@/journeys/asking/ask';
import { SectionCards } from '@/journeys/lists/SectionCards';
import { Loaded } from '@/journeys/pages/Loaded';
import { run } from '@/journeys/task/run';
import { KovAlert } from '@/ui-kit/overlays/KovAlert';
import { buildCategoriesDataSource, type Category, getMessagesByCategory } from '../inbox/categories';
import type { InboxMessage } from '../inbox/InboxMessage';
import { MessagesDataSource, useMessages } from '../inbox/MessagesDataSource';
import { showRetryErrorAlert } from '../parts/showRetryErrorAlert';
import { MessageCategoryCell } from './MessageCategoryCell';
import { usePendingConfirmations } from './usePendingConfirmations';

interface Props {
  account: AccountRecord;
  navigation: Navigation;
  header?: ReactElement;
  /** Switches to a single list of all messages. */
  onUngroup(): void;
}

/** The messages grouped by category. */
export function MessageCategoriesView({ account, navigation, header, onUngroup }: Props) {
  const query = useMessages(account);
  const pending = usePendingConfirmations(account, navigation);
  const categories = buildCategoriesDataSource(query.data ?? []);
  // The single list is offered only while nobody is logged in, and only if there is something to
  // list.
  const canUngroup = !KovUser.isUserLoggedIn() && categories.length > 0;
  const ungroup = { label: 'Desagrupar', accessibilityLabel: 'Desagrupar: LISTAR TODAS AS NOTIFICAÇÕES', onPress: onUngroup };
  const sections = [
    { key: 'PROVIDÊNCIAS', title: 'PROVIDÊNCIAS', data: pending ? [pending.category] : [] },
    { key: 'MENSAGENS', title: 'MENSAGENS', data: categories, action: canUngroup ? ungroup : undefined },
  ];

  function showCategoryMessages(category: Category) {
    // The pending row is recognised by object identity, not by its code. This works because
    // sections holds the very object that pending carries in the same render; a copy would be sent
    // to MessageListScreen instead.
    if (category === pending?.category) pending.open();
    else navigation.navigate('MessageListScreen', { account, category });
  }
  // The rows are drawn from sections. Loaded in the footer follows the same query and supplies the
  // empty message, so its own child renders nothing.
  return (
    <SectionCards
      header={header}
      sections={sections}
      keyExtractor={({ categoryCode }) => categoryCode}
      onRefresh={MessagesDataSource.updateMessagesAndBadges}
      footer={
        <Loaded
          query={query}
          listIn={() => categories}
          empty={{
            iconName: 'ui-notification',
            title: 'Sem notificações',
            action: { label: 'Configurar notificações', opens: 'NotificationSettingsScreen' },
          }}
        >
          {() => null}
        </Loaded>
      }
      renderRow={(category) => (
        <MessageCategoryCell
          category={category}
          onPress={() => showCategoryMessages(category)}
          onMarkAsRead={
            category.hasMessages && category.naoLidaBadge > 0
              ? () => void markAsReadCategoryMessages(category, query.data)
              : undefined
          }
        />
      )}
    />
  );
}

async function markAsReadCategoryMessages({ categoryCode }: Category, messages: InboxMessage[] = []): Promise<void> {
  // The codes are fixed before the question appears, so a message that arrives while the dialog is
  // open isn't marked along with the others.
  const codes = getMessagesByCategory(categoryCode, messages).map(({ codigoDoPush }) => codigoDoPush);
  if (codes.length === 0) return KovAlert.description('Nenhuma notificação selecionada', 'Aviso');
  const agreed = await ask({
    title: 'Marcar como lidas?',
    text: 'Todas as notificações desta categoria serão marcadas como lidas.',
    yes: 'MARCAR',
    no: 'CANCELAR',
  });
  if (agreed) await run(() => MessagesDataSource.markAsReadSelectedMessages(codes), showRetryErrorAlert);
}
