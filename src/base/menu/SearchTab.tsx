import { hasSearchScreen, type TabScreenProps } from '@/base/tabs';
import { TabTitle } from '@/base/tabs/TabTitle';
import { Card } from '@/design-system/components/card/Card';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import SearchScreen from './search/SearchScreen';
import { VoiceAssistant } from './voice/VoiceAssistant';

/** The search tab for customers who use the voice assistant. */
function MenuVoiceAssistant({ navigation, ...title }: TabScreenProps) {
  return (
    <ScreenContainer>
      <TabTitle {...title} />
      <Card>
        <VoiceAssistant navigation={navigation} />
      </Card>
    </ScreenContainer>
  );
}

/** Some customers have a search, others the voice assistant. */
export default (props: TabScreenProps) => (hasSearchScreen() ? <SearchScreen {...props} /> : <MenuVoiceAssistant {...props} />);
