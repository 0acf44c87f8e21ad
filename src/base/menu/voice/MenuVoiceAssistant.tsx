import type { TabScreenProps } from '@/base/home';
import { Card } from '@/design-system/components/card/Card';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { TabTitle } from '../TabTitle';
import { VoiceAssistant } from './VoiceAssistant';

/** The search tab of customers who speak with the assistant. */
export default function MenuVoiceAssistant({ navigation, ...title }: TabScreenProps) {
  return (
    <ScreenContainer>
      <TabTitle {...title} />
      <Card>
        <VoiceAssistant navigation={navigation} />
      </Card>
    </ScreenContainer>
  );
}
