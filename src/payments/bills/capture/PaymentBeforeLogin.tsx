import type { ScreenProps } from '@/core/navigation';
import { toBarCode } from '@/core/text/bill-code';
import { type ReplyTo, reply } from '@/journeys/flow/reply';
import { alertError } from '@/journeys/task/run';
import { CaptureScreen } from './CaptureScreen';
import type { CapturedCode } from './useCapture';

/** Reads a bill's code before the login. The payment follows after it. */
export default function PaymentBeforeLogin({ navigation, route: { params } }: ScreenProps<{ reader: ReplyTo<string> }>) {
  function take({ code }: CapturedCode) {
    // Without a login the bank can't be asked, so check the code here before the customer logs in for nothing.
    const barCode = toBarCode(code);
    if (!barCode) return alertError('Este código não é de uma conta. Confira os números e tente de novo.');
    navigation.goBack();
    reply(params.reader, barCode);
  }
  return <CaptureScreen navigation={navigation} onCode={take} />;
}
