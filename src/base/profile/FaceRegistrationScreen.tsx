import { useState } from 'react';
import { FaceCaptureCamera } from '@/base/life-proof/face/FaceCaptureCamera';
import { saveYxoImageAndGetEncryptKey } from '@/base/security';
import type { ScreenProps } from '@/core/navigation';
import { showToast } from '@/design-system/components/overlay/showToast';
import { Button } from '@/design-system/components/press/Button';
import { IconButton } from '@/design-system/components/press/IconButton';
import { useInsets } from '@/design-system/components/screen/insets';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { sign } from '@/journeys/order/sign';
import { Message } from '@/journeys/pages/Message';

/** Registers the customer's face with the bank. It has to be confirmed with the password. */
export default function FaceRegistrationScreen({ navigation }: ScreenProps) {
  const { top } = useInsets();
  const [isInformed, inform] = useState(false);

  async function register(picture: string) {
    navigation.goBack();
    const send = (password: string) => saveYxoImageAndGetEncryptKey(picture, password);
    const done = await sign({ title: 'Cadastrar seu rosto', send, repeatable: true });
    if (done) showToast({ message: 'Pronto, seu rosto foi cadastrado.' });
  }

  if (!isInformed) {
    return (
      <ScreenContainer header="Biometria facial" footer={<Button label="Continuar" onPress={() => inform(true)} />}>
        <Message
          iconName="focus-face"
          title="Para confirmar que é você"
          text="O Kovara guarda a foto do seu rosto e a compara com outra quando precisa ter certeza de que é você, por exemplo para liberar um celular."
        />
      </ScreenContainer>
    );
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
