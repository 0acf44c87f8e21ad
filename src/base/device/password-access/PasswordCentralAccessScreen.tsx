/*
 * Asks for the phone's location before the password screens open. The footer button first checks
 * the permission, then asks the shell whether location is available, and goes on to
 * PasswordCentralScreen. If either check fails, a bottom sheet explains why and leads to the
 * phone's settings. On Android the second check decides whether the customer goes on; elsewhere it
 * only decides whether the reminder appears.
 */
import type { ScreenProps } from '@/core/navigation';
import { KovRNLocationManagerWithResult, KovRNPlatform } from '@/core/shell';
import { closeBottomSheet, openBottomSheet } from '@/design-system/components/overlay/openBottomSheet';
import { Button } from '@/design-system/components/press/Button';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { Title } from '@/design-system/components/text/Title';
import { mayLocate, openLocationSettings } from '@/journeys/location/mayLocate';
import { CardRows } from '@/journeys/pages/CardRows';
import { KovNavigationHeader } from '@/ui-kit/header/KovNavigationHeader';
import { KovSimpleItem } from '@/ui-kit/row/KovSimpleItem';

/**
 * Opening and closing must use the same id, or the sheet would stay open.
 */
const bottomSheetId = 'EnableLocationBottomSheet';

const needed = [
  { icon: 'ui-location', title: 'Localização ligada', subtitle: 'Para saber que é você, e não outra pessoa' },
  { icon: 'ui-mobile', title: 'Este celular', subtitle: 'Com Kov Code ou notificações habilitadas' },
];

/** Shown before the password screens, because the bank wants to know where the phone is. */
export default function PasswordCentralAccessScreen({ navigation }: ScreenProps) {
  // Replaces this screen, so going back from the password screens doesn't return to it.
  const proceed = () => navigation.replace('PasswordCentralScreen');

  async function proceedOrRequestLocation() {
    // A missing permission stops the customer on every system, before the platform makes a
    // difference.
    if (!(await mayLocate())) return explain('Permita que o Kov veja a localização precisa deste celular.');
    // Only Android waits for the location. On other systems the customer is merely reminded.
    const waits = KovRNPlatform.OS === 'android';
    // `waits` separates the two calls of proceed, so an answer never opens the password screens
    // twice: they open either here or in the callback.
    if (!waits) proceed();
    KovRNLocationManagerWithResult.isLocationRelatedInfoAreAvailable((isAvailable) => {
      if (!isAvailable) return explain('Ligue a localização nos ajustes do celular e volte ao Kov.');
      closeBottomSheet(bottomSheetId);
      if (waits) proceed();
    });
  }

  return (
    <ScreenContainer
      header={<KovNavigationHeader title="Central de Senhas" navigation={navigation} />}
      footer={<Button label="CONTINUAR" onPress={() => void proceedOrRequestLocation()} />}
    >
      <Title size="large">Antes de cuidar das suas senhas</Title>
      <CardRows>
        {needed.map((item) => (
          <KovSimpleItem key={item.title} {...item} />
        ))}
      </CardRows>
    </ScreenContainer>
  );
}

function explain(paragraph: string) {
  function openSettings() {
    // Closed before the settings open, so the customer comes back to the button and can try again.
    closeBottomSheet(bottomSheetId);
    void openLocationSettings();
  }
  openBottomSheet({
    bottomSheetId,
    title: 'Precisamos da localização',
    paragraph,
    buttonGroupProps: { children: <Button label="Abrir ajustes" onPress={openSettings} /> },
  });
}
