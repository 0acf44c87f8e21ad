/*
 * Puts together the settings for notifications: switches for the account in use, a line that leads
 * to the SMS plans, and a card that opens the phone's own settings. The state of the main switch
 * lives in useNotificationStatus and is shared by the rows in Switches, whereas the preview choice
 * is read from the account's preferences through showsPreview.
 */
import { SettingSwitch } from '@/base/shared/drawn/SettingSwitch';
import { missingNeed } from '@/core/bundles';
import type { ScreenProps } from '@/core/navigation';
import { KovSettings } from '@/core/shell';
import { KovUser } from '@/core/user';
import { Card } from '@/design-system/components/card/Card';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { Paragraph } from '@/design-system/components/text/Paragraph';
import { SectionHeading } from '@/design-system/components/text/SectionHeading';
import { CardRows } from '@/journeys/pages/CardRows';
import { NotificationSwitch } from './NotificationSwitch';
import { changePreview, showsPreview } from './preview';
import { useNotificationStatus } from './useNotificationStatus';

/** Settings for push notifications. Companies have none. */
export default function NotificationSettingsScreen({ navigation }: ScreenProps) {
  // Only the switches depend on isPJ. The SMS line depends on missingNeed alone, and the advanced
  // card is there for everybody, companies included.
  return (
    <ScreenContainer header="Notificações">
      {!KovUser.isPJ() && <Switches />}
      {!missingNeed({ target: 'NotificationPlans' }) && (
        <CardRows>
          <NavigationLine
            label="Avisos por SMS"
            description="Compras, saques e Pix, mesmo sem internet"
            onPress={() => navigation.navigate('NotificationPlans')}
          />
        </CardRows>
      )}
      <SectionHeading>AVANÇADO</SectionHeading>
      <Card contentStyle={{ paddingBottom: 8 }}>
        <Paragraph accessibilityLabel="Configure acessos e permissões do aplicativo Kov no sistema do seu telefone">
          Esta é uma configuração muito importante para garantir sua segurança ao utilizar o app. Acesse as configurações de
          sistema e confirme que o Kov está autorizado a receber notificações.
        </Paragraph>
        <NavigationLine label="Configurações de sistema" onPress={() => KovSettings.openSettings()} />
      </Card>
    </ScreenContainer>
  );
}

/**
 * A component of its own, so that the hook runs only where the switches are shown. A hook can't be
 * called conditionally inside the screen itself.
 */
function Switches() {
  // Called once here and handed down, so that both rows follow the same state. If
  // NotificationSwitch called the hook itself, switching it off wouldn't hide the preview row.
  const status = useNotificationStatus();
  const [showNotifications] = status;
  return (
    <CardRows title="Ajustes">
      <NotificationSwitch status={status} />
      {showNotifications && (
        <SettingSwitch
          iconName="alarm-clock"
          title="Pré-visualizar notificações"
          value={showsPreview(KovUser.account)}
          onValueChange={changePreview}
        />
      )}
    </CardRows>
  );
}
