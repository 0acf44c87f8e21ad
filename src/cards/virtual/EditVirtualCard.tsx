import type { ScreenProps } from '@/core/navigation';
import { NavbarHeader } from '@/design-system/components/bar/NavbarHeader';
import { Button } from '@/design-system/components/press/Button';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { WithCardPassword } from '../credential';
import { type CardParams, useCard, WithCard } from '../store';
import { saveVirtualCardSettings } from './actions';
import { SettingsForm } from './SettingsForm';
import { settingsOf } from './virtualCard';

export default function EditVirtualCard({ navigation, route }: ScreenProps<CardParams>) {
  return (
    <ScreenContainer
      header={<NavbarHeader title="Editar Lumeno-e" />}
      footer={useCard(route.params) && <Button label="Salvar" width="auto" onPressFormBehavior="submit" />}
    >
      <WithCard params={route.params}>
        {(card) => (
          <WithCardPassword card={card}>
            <SettingsForm
              card={card}
              initial={settingsOf(card)}
              onSubmit={(settings) => saveVirtualCardSettings(card, settings, navigation)}
            />
          </WithCardPassword>
        )}
      </WithCard>
    </ScreenContainer>
  );
}
