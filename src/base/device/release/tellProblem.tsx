import { closeBottomSheet, openBottomSheet } from '@/design-system/components/overlay/openBottomSheet';
import { Button } from '@/design-system/components/press/Button';

const bottomSheetId = 'release problem';

export const tellProblem = (title?: string, paragraph?: string) =>
  openBottomSheet({
    bottomSheetId,
    title,
    paragraph,
    buttonGroupProps: { children: <Button label="ENTENDI" onPress={() => closeBottomSheet(bottomSheetId)} /> },
  });
