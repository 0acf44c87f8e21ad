/*
 * Offers the biometric login setting for the account in use, or explains why there is none. The
 * phone is asked first, and the content depends on its answer. With a capable phone and an
 * account, the switch takes over all further work; otherwise the customer is pointed to the
 * phone's own settings.
 */
import { BiometryManager } from '@/base/login';
import type { ScreenProps } from '@/core/navigation';
import { KovUser } from '@/core/user';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { CardRows } from '@/journeys/pages/CardRows';
import { Loaded } from '@/journeys/pages/Loaded';
import { Message } from '@/journeys/pages/Message';
import { KovNavigationHeader } from '@/ui-kit/header/KovNavigationHeader';
import { BiometrySwitch } from './BiometrySwitch';
import { useDeviceBiometry } from './useDeviceBiometry';

export default function BiometrySettingsScreen({ navigation }: ScreenProps) {
  // May be undefined, but the switch needs an account. So the check below treats a missing account
  // like a phone without biometry.
  const { account } = KovUser;
  const capability = useDeviceBiometry();
  return (
    <ScreenContainer header={<KovNavigationHeader title="Geral" navigation={navigation} />}>
      <Loaded query={capability}>
        {(isAble) =>
          isAble && account ? (
            <CardRows title="Ajustes">
              <BiometrySwitch account={account} />
            </CardRows>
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
