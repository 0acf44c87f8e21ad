import { FaceCaptureCamera } from '@/base/life-proof/face/FaceCaptureCamera';
import { saveYxoImageAndGetEncryptKey } from '@/base/security';
import type { ScreenProps } from '@/core/navigation';
import { showToast } from '@/design-system/components/overlay/showToast';
import { IconButton } from '@/design-system/components/press/IconButton';
import { useInsets } from '@/design-system/components/screen/insets';
import { sign } from '@/journeys/order/sign';

/** Registers the customer's face with the bank. It has to be confirmed with the password. */
export default function FaceRegistrationScreen({ navigation }: ScreenProps) {
  const { top } = useInsets();

  async function register(picture: string) {
    navigation.goBack();
    const send = (password: string) => saveYxoImageAndGetEncryptKey(picture, password);
    const done = await sign({ title: 'Cadastrar seu rosto', send, repeatable: true });
    if (done) showToast({ message: 'Pronto, seu rosto foi cadastrado.' });
  }

  return (
    <>
      <FaceCaptureCamera obrigatorio onResultCamera={register} onCloseCamera={navigation.goBack} />
      <IconButton
        iconProps={{ name: 'ui-close-small', color: 'white' }}
        accessibilityLabel="fechar"
        onPress={navigation.goBack}
        style={{ position: 'absolute', top: top + 8, right: 8 }}
      />
    </>
  );
}
