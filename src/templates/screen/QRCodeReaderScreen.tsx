/*
 * Shows the camera reader and passes the scanned code to whoever opened the screen with a
 * `reader`.
 */
import type { ScreenProps } from '@/core/navigation';
import { type ReplyTo, reply } from '@/journeys/flow/reply';
import { KovCameraReader } from '@/ui-kit/scanner/KovCameraReader';

/** Scans a code and returns it to the previous screen. */
export default function QRCodeReaderScreen({ navigation, route: { params } }: ScreenProps<{ reader?: ReplyTo<string> }>) {
  function take(code: string) {
    // Leaves first and replies afterwards. Without a `reader`, scanning just closes the screen.
    navigation.goBack();
    if (params.reader) reply(params.reader, code);
  }
  return <KovCameraReader onlyQrcode onReceivedData={take} goBackIcon="close" onGoBackIconPressed={navigation.goBack} />;
}
