/*
 * Opens a bottom sheet in which the code can be typed, pasted or read from a PDF. A recognised
 * code closes the sheet first and then goes to the caller's `onCode`.
 */
import { View } from 'react-native';
import { closeBottomSheet, openBottomSheet } from '@/design-system/components/overlay/openBottomSheet';
import { Button } from '@/design-system/components/press/Button';
import { CodeForm } from './CodeForm';
import { type OnCode, useCapture } from './useCapture';

const bottomSheetId = 'PaymentCameraWidget';

/** For companies: the keyboard opens in a sheet above the camera. */
export const openPaymentCameraWidget = (onCode: OnCode) =>
  openBottomSheet({ bottomSheetId, title: 'Qual é o código?', children: <Widget onCode={onCode} /> });

function Widget({ onCode }: { onCode: OnCode }) {
  const capture = useCapture((captured) => {
    // Closing comes first, so the sheet doesn't cover whatever `onCode` opens.
    closeBottomSheet(bottomSheetId);
    return onCode(captured);
  });
  return (
    <View style={{ gap: 12 }}>
      <CodeForm capture={capture} />
      <Button label="Continuar" onPress={() => void capture.submit()} />
    </View>
  );
}
