import type { Navigation } from '@/core/navigation';
import { NavbarHeader } from '@/design-system/components/bar/NavbarHeader';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { EntryList } from '@/journeys/entries';
import type { MenuItem } from './tree/MenuItem';
import { menuEntries } from './tree/menuEntries';

interface Props {
  navigation: Navigation;
  route: { params: { selectedItem: MenuItem } };
}

/** The entries of a group. */
export default function MenuSublevel({ navigation, route: { params } }: Props) {
  const { texto, subitemDeMenu } = params.selectedItem;
  return (
    <ScreenContainer header={<NavbarHeader title={texto} onGoBack={navigation.goBack} />}>
      <EntryList entries={menuEntries(subitemDeMenu ?? [], navigation)} navigation={navigation} />
    </ScreenContainer>
  );
}
