/*
 * Opens the voice assistant in a bottom sheet that closes before the entry's screen opens.
 */
import type { Navigation } from '@/core/navigation';
import { openBottomSheet } from '@/design-system/components/overlay/openBottomSheet';
import { VoiceAssistant } from './VoiceAssistant';

export const openVoiceSheet = (navigation: Navigation) => {
  // The arrow function reads close only when it is called, after the assignment.
  const close = openBottomSheet({
    children: <VoiceAssistant navigation={navigation} onFound={() => close()} />,
  });
};
