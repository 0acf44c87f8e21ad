/*
 * Changes the settings of an existing virtual card. The wrappers run from the outside in: the card
 * must be found, then its password given, then its settings known, and only then does the form
 * appear with those settings as its starting values.
 */
import type { ScreenProps } from '@/core/navigation';
import { Button } from '@/design-system/components/press/Button';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { WithCardPassword } from '../credential';
import { type CardParams, useCard, WithCard } from '../store';
import { saveVirtualCardSettings } from './actions';
import { SettingsForm } from './SettingsForm';
import { settingsOf } from './virtualCard';
import { WithSettings } from './WithSettings';

export default function EditVirtualCard({ navigation, route }: ScreenProps<CardParams>) {
  // Looks the card up a second time because the footer lies outside WithCard. The save button is
  // left out while the card or its settings are unknown, since there is no form to submit then.
  const shown = useCard(route.params);
  return (
    <ScreenContainer
      header="Editar Lumeno-e"
      footer={shown && settingsOf(shown) && <Button label="Salvar" onPressFormBehavior="submit" />}
    >
      <WithCard params={route.params}>
        {(card) => (
          <WithCardPassword card={card}>
            <WithSettings card={card}>
              {(initial) => (
                <SettingsForm
                  card={card}
                  initial={initial}
                  onSubmit={(settings) => saveVirtualCardSettings(card, settings, navigation)}
                />
              )}
            </WithSettings>
          </WithCardPassword>
        )}
      </WithCard>
    </ScreenContainer>
  );
}
