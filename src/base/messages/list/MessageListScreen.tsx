/*
 * Renders one category's messages under the category's name. Account and category arrive as route
 * params; the hook turns the account into an optional cell about waiting operations, and that cell
 * travels down as the list's header.
 */
import type { AccountRecord } from '@/core/accounts';
import type { ScreenProps } from '@/core/navigation';
import { ListScreen } from '@/journeys/lists/ListScreen';
import { CardRows } from '@/journeys/pages/CardRows';
import { MessageCategoryCell } from '../centre/MessageCategoryCell';
import { usePendingConfirmations } from '../centre/usePendingConfirmations';
import type { Category } from '../inbox/categories';
import { MessageList } from './MessageList';

/** The messages of one category. Above them, customers see how many operations wait for them. */
export default function MessageListScreen({
  navigation,
  route: { params },
}: ScreenProps<{ account: AccountRecord; category: Category }>) {
  const { account, category } = params;
  const pending = usePendingConfirmations(account, navigation);
  // A badge of 0 is falsy, and so is a hook result that is still undefined; either way the list
  // gets no header instead of an empty one.
  const waiting = pending?.category.naoLidaBadge ? (
    <CardRows>
      <MessageCategoryCell category={pending.category} onPress={pending.open} />
    </CardRows>
  ) : undefined;
  return (
    <ListScreen header={category.categoryName}>
      <MessageList account={account} category={category.categoryCode} navigation={navigation} header={waiting} />
    </ListScreen>
  );
}
