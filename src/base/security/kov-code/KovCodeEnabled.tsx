/*
 * Enables this phone for the Kov Code in up to three stages, chosen by the route parameter and one
 * piece of state. Without a scanned code, the screen only leads to the reader. With one, it asks
 * for confirmation and has the order signed. After success, a result page takes the place of the
 * form.
 */
import { useState } from 'react';
import { EventBus, LIRRA_CONSTANTS } from '@/core/events';
import type { ScreenProps } from '@/core/navigation';
import { Illustration } from '@/design-system/components/icon/Illustration';
import { Button } from '@/design-system/components/press/Button';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { Paragraph } from '@/design-system/components/text/Paragraph';
import { Title } from '@/design-system/components/text/Title';
import { goHome } from '@/journeys/flow/goHome';
import { sign } from '@/journeys/order/sign';
import { ResultScreen } from '@/journeys/pages/ResultScreen';
import { KovNavigationHeader } from '@/ui-kit/header/KovNavigationHeader';
import { enabling } from './kov-code';

/** The scanned code. */
type Props = ScreenProps<{ qrcode?: string }>;

/** Uses this phone to authorise operations on computers. */
export default function KovCodeEnabled({ navigation, route: { params } }: Props) {
  const [isEnabled, setEnabled] = useState(false);
  const qrcode = params?.qrcode;

  // Closing the result publishes the event before going home, so that its listeners hear of the
  // change. Leaving by the header's back button doesn't publish it.
  function navigateToHome() {
    EventBus.publish(LIRRA_CONSTANTS.UPDATE_PROFILE_INFO, {});
    goHome();
  }

  // Takes the code as an argument because `qrcode` may be undefined; the button that calls this
  // exists only if there is one.
  async function confirm(code: string) {
    // `enabling` contributes two steps: `prepare` has the shell sign the code, and `send` passes
    // the resulting token to the bank with the password. If the order isn't completed, the state
    // stays false and the customer can press the button again.
    const done = await sign({ title: 'Habilitar o Kov Code', confirm: 'Habilitar', repeatable: true, ...enabling(code) });
    if (done) setEnabled(true);
  }

  if (isEnabled) {
    return (
      <ResultScreen
        onClose={navigateToHome}
        title="Kov Code habilitado"
        text="Use este celular para autorizar o que você faz no computador."
        next={{ label: 'Voltar ao início' }}
      />
    );
  }
  return (
    <ScreenContainer
      header={<KovNavigationHeader title="Kov Code" navigation={navigation} />}
      footer={
        qrcode ? (
          <Button label="Habilitar" debounceTime={500} onPress={() => void confirm(qrcode)} />
        ) : (
          <Button label="Ler QR Code" onPress={() => navigation.replace('KovCodeReader')} />
        )
      }
    >
      <Illustration illustration="tutorial_1" size="small" style={{ alignSelf: 'center' }} />
      <Title size="large">{qrcode ? 'Usar este celular para autorizar no computador?' : 'Leia o QR Code do computador'}</Title>
      <Paragraph>
        {qrcode
          ? 'Se outro celular estava habilitado, ele deixa de autorizar.'
          : 'Ele aparece no internet banking, em Segurança, Kov Code.'}
      </Paragraph>
    </ScreenContainer>
  );
}
