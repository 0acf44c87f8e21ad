import type { AccountRecord } from '@/core/accounts';
import type { ScreenProps } from '@/core/navigation';
import { NavbarHeader } from '@/design-system/components/bar/NavbarHeader';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import type { Category } from '../inbox/categories';
import { MessageList } from './MessageList';

/** The messages of one category. */
export default function MessageListScreen({
  navigation,
  route: { params },
}: ScreenProps<{ account: AccountRecord; category: Category }>) {
  const { account, category } = params;
  return (
    <ScreenContainer
      header={<NavbarHeader title={category.categoryName} />}
      scrollable={false}
      withoutHorizontalPadding
      withoutVerticalPadding
    >
      <MessageList account={account} category={category.categoryCode} navigation={navigation} />
    </ScreenContainer>
  );
}
