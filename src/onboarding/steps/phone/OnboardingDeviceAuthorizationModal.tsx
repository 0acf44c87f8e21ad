import { View } from 'react-native';
import { formatPhone } from '@/core/text/phone-number';
import { IconButton } from '@/design-system/components/press/IconButton';
import { Paragraph } from '@/design-system/components/text/Paragraph';
import { Title } from '@/design-system/components/text/Title';
import { SmsCode } from '@/journeys/sms-code/SmsCode';
import { alertError } from '@/journeys/task/run';
import type { OpeningTask } from '../../core/useTask';
import type { Phone } from './operations';
import { authorizeDevice, resendSMS } from './requests';

interface Props {
  task: OpeningTask;
  phone: Phone;
  /** The partly hidden number, for numbers that the applicant hasn't typed. */
  presentingPhoneNumber?: string;
  /** Must only close this modal, even if it is called late. */
  closeModal(): void;
  /** Called when the phone has been authorised. */
  onSMSReceived(): void;
}

/** Authorises the phone of someone who is opening an account. The bank has already sent the code. */
export function OnboardingDeviceAuthorizationModal({ task, phone, presentingPhoneNumber, closeModal, onSMSReceived }: Props) {
  function tell(error: Error) {
    closeModal();
    alertError(error);
  }

  async function check(code: string) {
    try {
      await authorizeDevice(task, code);
    } catch (error) {
      tell(error as Error);
      throw error;
    }
    closeModal();
  }

  return (
    <View style={{ gap: 12, padding: 16 }}>
      <View style={{ flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' }}>
        <Title size="small">Código por SMS</Title>
        <IconButton iconProps={{ name: 'close' }} accessibilityLabel="Voltar" onPress={closeModal} />
      </View>
      <Paragraph>{`Enviamos um SMS para ${presentingPhoneNumber ?? formatPhone(phone.ddd + phone.phoneNumber)}.`}</Paragraph>
      <SmsCode check={check} resend={() => resendSMS(task, phone).catch(tell)} onDone={onSMSReceived} />
    </View>
  );
}
