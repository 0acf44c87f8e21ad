/*
 * Puts the list of bonds into a screen with a header and hands the navigation through to it.
 */
import type { Navigation } from '@/core/navigation';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { Titles } from './Titles';

const TitlesScreen = ({ navigation }: { navigation: Navigation }) => (
  <ScreenContainer header="Capitalização">
    <Titles navigation={navigation} />
  </ScreenContainer>
);

export default TitlesScreen;
