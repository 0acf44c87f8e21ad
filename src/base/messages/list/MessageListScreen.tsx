import type { AccountRecord } from '@/core/accounts';
import type { Navigation } from '@/core/navigation';
import { NavbarHeader } from '@/design-system/components/bar/NavbarHeader';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import type { Category } from '../inbox/categories';
import { MessageList } from './MessageList';

interface Props {
  navigation: Navigation;
  route: { params: { account: AccountRecord; category: Category } };
}

/** The messages of one category. */
export default function MessageListScreen({ navigation, route: { params } }: Props) {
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
