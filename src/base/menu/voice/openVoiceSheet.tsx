import type { Navigation } from '@/core/navigation';
import { closeBottomSheet, openBottomSheet } from '@/design-system/components/overlay/openBottomSheet';
import { VoiceAssistant } from './VoiceAssistant';

const bottomSheetId = 'voice search';

export const openVoiceSheet = (navigation: Navigation) =>
  openBottomSheet({
    bottomSheetId,
    children: <VoiceAssistant navigation={navigation} onFound={() => closeBottomSheet(bottomSheetId)} />,
  });
