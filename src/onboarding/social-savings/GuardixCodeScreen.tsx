/*
 * Checks the code sent to the saver's phone and moves on to the passwords. Using replace takes
 * this screen off the stack, so going back doesn't lead to a code that has already been used.
 */
import type { ScreenProps } from '@/core/navigation';
import { SmsCodeScreen } from '@/journeys/sms-code/SmsCodeScreen';
import { withToken } from '../guided/access';
import { checkCode, resendCode } from './operations';

export default function GuardixCodeScreen({ navigation, route }: ScreenProps<{ phone: string }>) {
  return (
    <SmsCodeScreen
      headerTitle="Poupança social Guardix"
      phone={route.params.phone}
      check={(codigo) => checkCode(withToken({ codigo }))}
      resend={() => resendCode(withToken())}
      onDone={() => navigation.replace('GuardixPassword6')}
    />
  );
}
