import { saveYxoImageAndGetEncryptKey } from '@/base/security';
import type { Navigation } from '@/core/navigation';
import { sign } from '@/journeys/sign';
import { KovToast } from '@/ui-kit/overlays/KovToast';

/** Lets the bank get to know the customer's face: a picture, confirmed with the password. */
export function registerFace(navigation: Navigation): void {
  navigation.navigate('YxoFaceDetector', {
    obrigatorio: true,
    onCloseCamera: navigation.goBack,
    async onResultCamera(picture: string) {
      navigation.goBack();
      const send = (password: string) => saveYxoImageAndGetEncryptKey(picture, password);
      if (await sign({ title: 'Cadastrar seu rosto', send })) KovToast.show({ text: 'Pronto, seu rosto foi cadastrado.' });
    },
  });
}
