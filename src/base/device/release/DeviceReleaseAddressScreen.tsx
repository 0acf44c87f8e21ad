/*
 * Takes the customer's address from dependent lists, has it signed and sends it to the bank to
 * release this device. Submitting the form calls release, which goes on to finishRelease only if
 * sign yields a result. That last step asks the bank for the device's status, so an accepted
 * address alone doesn't open the result screen.
 */
import type { ScreenProps } from '@/core/navigation';
import { Button } from '@/design-system/components/press/Button';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { Title } from '@/design-system/components/text/Title';
import type { Values } from '@/design-system/form';
import { places } from '@/journeys/address/places';
import { ScreenForm } from '@/journeys/asking/ScreenForm';
import { DependentChoices } from '@/journeys/dependent-choices/DependentChoices';
import { sign } from '@/journeys/order/sign';
import { KovNavigationHeader } from '@/ui-kit/header/KovNavigationHeader';
import { releaseByAddress } from '../operations';
import { finishRelease, isReleased, leaveRelease } from './ending';

/** Releases this device if the customer can choose the right address from a list. */
export default function DeviceReleaseAddressScreen({ navigation }: ScreenProps) {
  // Closing leaves the whole release, not just this screen.
  const close = { imageName: 'close', accessibilityLabel: 'Fechar', onPress: () => leaveRelease(navigation) };

  async function release({ uf, cidade, bairro }: Values) {
    // The bank's operation takes the city as a number, but the form holds it as text. The district
    // may be missing, while nomeBairro must be a string.
    const address = { siglaUf: uf, codigoMunicipio: Number(cidade), nomeBairro: bairro ?? '' };
    const done = await sign({
      title: 'Liberar este celular',
      checksDevice: false,
      repeatable: true,
      send: (password) => releaseByAddress(address, password),
      // Judges by the device's status: a released device gives the address as the result,
      // otherwise there is none.
      lookUp: async () => ((await isReleased()) ? address : undefined),
    });
    if (done)
      await finishRelease(navigation, 'Recebemos seu endereço, mas a liberação ainda não terminou. Tente de novo em instantes.');
  }

  return (
    <ScreenContainer
      header={<KovNavigationHeader title="Liberação de dispositivo" navigation={navigation} rightButtons={close} />}
      footer={<Button label="Liberar este celular" debounceTime={500} onPressFormBehavior="submit" />}
    >
      <Title size="large">Onde você mora?</Title>
      <ScreenForm onSubmit={release}>
        <DependentChoices lists={places} />
      </ScreenForm>
    </ScreenContainer>
  );
}
