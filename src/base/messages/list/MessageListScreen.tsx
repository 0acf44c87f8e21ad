import type { AccountRecord } from '@/core/accounts';
import type { ScreenProps } from '@/core/navigation';
import { NavbarHeader } from '@/design-system/components/bar/NavbarHeader';
import { ListScreen } from '@/journeys/lists/ListScreen';
import type { Category } from '../inbox/categories';
import { MessageList } from './MessageList';

/** The messages of one category. */
export default function MessageListScreen({
  navigation,
  route: { params },
}: ScreenProps<{ account: AccountRecord; category: Category }>) {
  const { account, category } = params;
  return (
    <ListScreen header={<NavbarHeader title={category.categoryName} />}>
      <MessageList account={account} category={category.categoryCode} navigation={navigation} />
    </ListScreen>
  );
}
