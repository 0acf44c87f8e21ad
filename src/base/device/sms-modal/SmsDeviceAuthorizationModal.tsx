import { useRef } from 'react';
import { View } from 'react-native';
import { KovRNPlatform } from '@/core/shell';
import { StringUtil } from '@/core/text';
import { Paragraph } from '@/design-system/components/text/Paragraph';
import { SmsCode } from '@/journeys/sms-code/SmsCode';
import { KovNavigationHeader } from '@/ui-kit/header/KovNavigationHeader';
import { KovErrorHandler } from '@/ui-kit/overlays/KovAlert';
import { resendSmsCode, validateSmsCode } from './operations';

interface Props {
  /** The customer numbers of the person whose phone is released, and of the company that opens an account. */
  mci: string | number;
  mciEmpresa?: string | number;
  ddd: string;
  /** Without the area code, as the customer sees it. */
  presentingPhoneNumber: string;
  closeModal(): void;
  /** The phone is released. */
  onSMSReceived(): void;
}

const IPHONE = 3;
const ANDROID_PHONE = 9;

/** Releases the phone of somebody who opens an account. The bank has sent the code before. */
export function SmsDeviceAuthorizationModal(props: Props) {
  const { mci, mciEmpresa, ddd, presentingPhoneNumber, onSMSReceived } = props;
  const who = {
    codigoTipoEquipamento: KovRNPlatform.getPlatform() === 'ios' ? IPHONE : ANDROID_PHONE,
    codigoCliente: mci,
    ...(mciEmpresa && { codigoEmpresa: mciEmpresa }),
  };

  // A request may end after the customer has closed the modal, and must not close what is open by then.
  const isClosed = useRef(false);
  function closeModal() {
    if (!isClosed.current) props.closeModal();
    isClosed.current = true;
  }

  function tell(error: Error) {
    closeModal();
    KovErrorHandler.errorMessage(error);
  }

  async function authorizeDevice(codigoLiberacao: string) {
    try {
      await validateSmsCode({ ...who, agencia: 0, conta: 0, titularidade: 0, codigoLiberacao });
    } catch (error) {
      tell(error as Error);
      throw error;
    }
    closeModal();
  }

  const resendSMS = () =>
    resendSmsCode({ ...who, codigoDdd: ddd, numeroTelefone: StringUtil.keepOnlyNumbers(presentingPhoneNumber) }).catch(tell);

  return (
    <View style={{ gap: 12 }}>
      <KovNavigationHeader
        title="Código por SMS"
        leftButtons={[]}
        rightButtons={{ imageName: 'close', accessibilityLabel: 'Voltar', onPress: closeModal }}
      />
      <View style={{ gap: 12, padding: 16 }}>
        <Paragraph>{`Enviamos um SMS para (${ddd}) ${presentingPhoneNumber}.`}</Paragraph>
        <SmsCode check={authorizeDevice} resend={resendSMS} onDone={onSMSReceived} />
      </View>
    </View>
  );
}
