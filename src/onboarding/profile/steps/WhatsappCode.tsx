/*
 * Asks for the four-digit code sent over WhatsApp and completes the step once SmsCode reports that
 * it is done. The typed code goes to the bank together with the access token.
 */
import { SmsCode } from '@/journeys/sms-code/SmsCode';
import { withToken } from '../../guided/access';
import { DEFAULT_VERIFICATION_COUNTER_TIME_IN_SECONDS } from '../journey/constants';
import { completeStep } from '../journey/JourneyNavigator';
import { checkWhatsappCode } from '../journey/operations';
import { StepPage, type StepProps } from '../journey/StepPage';
import { sendCode } from './sendCode';

export default function WhatsappCode({ navigation }: StepProps) {
  // sendCode is passed as it is because it adds the token itself, whereas check has to wrap the
  // typed code.
  return (
    <StepPage navigation={navigation} title="Enviei um código pro seu WhatsApp." description="Ele é válido por 5 minutos, ok?">
      <SmsCode
        length={4}
        texts={{ label: 'Informe o código de verificação', placeholder: '0000', confirm: 'Avançar' }}
        wait={DEFAULT_VERIFICATION_COUNTER_TIME_IN_SECONDS}
        check={(codigo) => checkWhatsappCode(withToken({ codigo }))}
        resend={sendCode}
        onDone={() => void completeStep(navigation)}
      />
    </StepPage>
  );
}
