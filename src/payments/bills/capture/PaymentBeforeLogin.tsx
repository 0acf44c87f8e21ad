import { KovError } from '@/core/errors';
import type { Navigation } from '@/core/navigation';
import { toBarCode } from '@/core/text/bill-code';
import { alertError } from '@/journeys/task/run';
import { CaptureScreen } from './CaptureScreen';
import type { CapturedCode } from './useCapture';

interface Props {
  navigation: Navigation;
  route: { params: { onCode(barCode: string): void } };
}

/** Takes the code of who isn't logged in yet, so that only the payment is left to do after the login. */
export default function PaymentBeforeLogin({ navigation, route: { params } }: Props) {
  function take({ code }: CapturedCode) {
    // The bank can't be asked yet, and nobody should log in for a mistyped line.
    const barCode = toBarCode(code);
    if (!barCode) return alertError(new KovError('Este código não é de uma conta. Confira os números e tente de novo.'));
    navigation.goBack();
    params.onCode(barCode);
  }
  return <CaptureScreen navigation={navigation} onCode={take} />;
}
