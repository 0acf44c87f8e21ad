import { useState } from 'react';
import { AuthorizedBundleNavigation as gate } from '@/core/authorisation';
import { KovApplicationContext } from '@/core/bundles';
import type { ScreenProps } from '@/core/navigation';
import { Button } from '@/design-system/components/press/Button';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { Paragraph } from '@/design-system/components/text/Paragraph';
import { Title } from '@/design-system/components/text/Title';
import { ResultScreen } from '@/journeys/pages/ResultScreen';
import { run } from '@/journeys/task/run';
import { KovNavigationHeader } from '@/ui-kit/header/KovNavigationHeader';
import { blockDevice } from '../operations';

async function blockThisDevice() {
  const { idDispositivo } = await KovApplicationContext.getNicknameAndDeviceId();
  await blockDevice({ idDispositivo });
  await new Promise<void>((resolve) => void gate.checkAuthorization(resolve));
  return true;
}

/** Stops this device from moving money. */
export default function DeviceBlock({ navigation }: ScreenProps) {
  const [isBlocked, setBlocked] = useState(false);
  if (isBlocked) {
    return (
      <ResultScreen
        title="Este celular está bloqueado"
        text="Para voltar a fazer transações por ele, libere de novo."
        next={{ label: 'CONTINUAR' }}
        onClose={navigation.goBack}
      />
    );
  }
  return (
    <ScreenContainer
      header={<KovNavigationHeader title="Bloquear celular" navigation={navigation} />}
      footer={
        <Button
          label="Bloquear este celular"
          kind="critical"
          onPress={async () => (await run(blockThisDevice)) && setBlocked(true)}
        />
      }
    >
      <Title size="large">Bloquear este celular?</Title>
      <Paragraph>Você continua vendo suas contas, mas não faz transações por ele até liberar de novo.</Paragraph>
    </ScreenContainer>
  );
}
