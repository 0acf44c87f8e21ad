import type { Navigation } from '@/core/navigation';
import { NavbarHeader } from '@/design-system/components/bar/NavbarHeader';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { EntryList } from '@/journeys/entries';
import { productsData } from './products';

/** For who isn't a customer yet. */
export default function ServicesAndProductsScreen({ navigation }: { navigation: Navigation }) {
  return (
    <ScreenContainer header={<NavbarHeader title="Abra sua conta" />}>
      <EntryList title="O que você procura?" entries={productsData} navigation={navigation} />
    </ScreenContainer>
  );
}
