/*
 * Shows one group of the menu as a screen of its own, with the group's text as the title and its
 * entries as a list.
 */
import type { ScreenProps } from '@/core/navigation';
import { NavbarHeader } from '@/design-system/components/bar/NavbarHeader';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { EntryList } from '@/journeys/entries';
import type { MenuItem } from './tree/MenuItem';
import { menuEntries } from './tree/menuEntries';

/** The entries of a group. */
export default function MenuSublevel({ navigation, route: { params } }: ScreenProps<{ selectedItem: MenuItem }>) {
  const { texto, subitemDeMenu } = params.selectedItem;
  // A group without subitemDeMenu gives an empty list. The back button and the entries share one
  // navigation object.
  return (
    <ScreenContainer header={<NavbarHeader title={texto} onGoBack={navigation.goBack} />}>
      <EntryList entries={menuEntries(subitemDeMenu ?? [], navigation)} navigation={navigation} />
    </ScreenContainer>
  );
}
