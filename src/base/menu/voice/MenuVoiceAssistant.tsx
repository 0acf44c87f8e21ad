/*
 * Wraps the voice assistant in a tab screen with a title and a card. It passes no onFound, because
 * here no sheet has to close before another screen opens.
 */
import type { TabScreenProps } from '@/base/tabs';
import { TabTitle } from '@/base/tabs/TabTitle';
import { Card } from '@/design-system/components/card/Card';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { VoiceAssistant } from './VoiceAssistant';

/** The search tab for customers who use the voice assistant. */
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
