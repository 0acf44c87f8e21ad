import { BiometryManager } from '@/base/login';
import type { Navigation } from '@/core/navigation';
import { KovUser } from '@/core/user';
import { Card } from '@/design-system/components/card/Card';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { Title } from '@/design-system/components/text/Title';
import { Loaded } from '@/journeys/pages/Loaded';
import { Message } from '@/journeys/pages/Message';
import { KovNavigationHeader } from '@/ui-kit/header/KovNavigationHeader';
import { BiometrySwitch } from './BiometrySwitch';
import { useDeviceBiometry } from './useDeviceBiometry';

export default function BiometrySettingsScreen({ navigation }: { navigation: Navigation }) {
  const { account } = KovUser;
  const capability = useDeviceBiometry();
  return (
    <ScreenContainer header={<KovNavigationHeader centerTitle title="Geral" navigation={navigation} />}>
      <Loaded query={capability} shapes={1}>
        {(isAble) =>
          isAble && account ? (
            <Card>
              <Title size="small">Ajustes</Title>
              <BiometrySwitch account={account} />
            </Card>
          ) : (
            <Message
              iconName={BiometryManager.getBiometryImageName()}
              title="Biometria não disponível"
              text="Cadastre sua digital ou seu rosto nos ajustes do celular para entrar sem digitar a senha."
            />
          )
        }
      </Loaded>
    </ScreenContainer>
  );
}
