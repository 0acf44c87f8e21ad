import type { Navigation } from '@/core/navigation';
import { NavbarHeader } from '@/design-system/components/bar/NavbarHeader';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { Titles } from './Titles';

const TitlesScreen = ({ navigation }: { navigation: Navigation }) => (
  <ScreenContainer header={<NavbarHeader title="Capitalização" />}>
    <Titles navigation={navigation} />
  </ScreenContainer>
);

export default TitlesScreen;
