/*
 * Draws a reduced home from the user record in the route's params: greeting, balance, Pix,
 * statement and logout. The balance isn't requested here, so it stays as it was at the login,
 * which its label says with `ao entrar`. Pix opens through a record that names its bundle, while
 * the statement is a plain navigation.
 */
import { ScrollView, View } from 'react-native';
import { LogoutService, type SafeModeUser } from '@/base/login';
import { usePendingOperation } from '@/base/operations/usePendingOperation';
import { BUNDLES } from '@/core/bundles';
import { type ScreenProps, screenRecord } from '@/core/navigation';
import { open } from '@/core/open';
import { Money } from '@/core/text';
import { Button } from '@/design-system/components/press/Button';
import { useInsets } from '@/design-system/components/screen/insets';
import { useTokens } from '@/design-system/theme';
import { Message } from '@/journeys/pages/Message';
import { greetedName } from '@/ui-kit/header/customer-name';
import { KovNavigationHeader } from '@/ui-kit/header/KovNavigationHeader';
import { BalancePanel } from './balance/BalancePanel';
import { HomeSheet } from './screen/HomeSheet';

/**
 * Built once when the module loads, as nothing in it depends on the customer.
 */
const pix = { ...screenRecord('PixInitial', { safeMode: true }), targetBundle: BUNDLES.PIX, checkAuthorization: true };

/**
 * An empty name gives just `Olá`, without a loose comma. The title greets with the result of
 * `greetedName`, and the label for screen readers with the whole nickname.
 */
const greet = (name: string) => (name ? `Olá, ${name}` : 'Olá');

/** The home of the safe mode, which runs while the bank's main systems are down. */
export default function HomeTabContainerSafeMode({
  navigation,
  route: { params },
}: ScreenProps<{ currentSafeModeUser: SafeModeUser }>) {
  // The record is required: without it, this line throws and nothing is drawn.
  const { nickname, accountDescription, accountAccessibilityLabel, saldoDisponivel } = params.currentSafeModeUser;
  const { ColorBackgroundHighlightDefault } = useTokens();
  // The view adds the top inset as padding itself, so its background colour also fills the area
  // behind the status bar.
  const { top } = useInsets();
  usePendingOperation(navigation);
  return (
    <View style={{ flex: 1, paddingTop: top, backgroundColor: ColorBackgroundHighlightDefault }}>
      <KovNavigationHeader
        is35Style
        is35Home
        title={greet(greetedName(nickname))}
        accessibilityLabel={`${greet(nickname)}. ${accountAccessibilityLabel}`}
        leftButtons={{ imageName: 'rel-kov-icon', accessibilityLabel: 'Kovara' }}
        style={{ paddingHorizontal: 4, paddingVertical: 6 }}
      />
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={{ flexGrow: 1 }}>
        <BalancePanel
          label={`Saldo disponível ao entrar\n${accountDescription}`}
          balance={{ data: Money.cents(saldoDisponivel) }}
        />
        <HomeSheet>
          <Button label="Pagar com Pix" onPress={() => void open(pix, navigation)} />
          <Button label="Ver extrato" kind="secondary" onPress={() => navigation.navigate('MonthlyAccountStatement')} />
          <Message
            iconName="ui-maintenance"
            title="Estamos ajustando alguns serviços"
            text="Por enquanto você vê seu extrato e paga com Pix. O resto volta em instantes."
          />
          <Button label="Sair" kind="transparent" onPress={() => LogoutService.logout()} />
        </HomeSheet>
      </ScrollView>
    </View>
  );
}
