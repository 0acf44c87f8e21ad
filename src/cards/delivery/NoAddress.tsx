/*
 * Tells customers that there is no address to deliver to, and offers to register one.
 */
import { type Navigation, NavigationTypes } from '@/core/navigation';
import { useOpener } from '@/journeys/entries';
import { Message } from '@/journeys/pages/Message';

export function NoAddress({ navigation }: { navigation: Navigation }) {
  // Without an opener for the registration screen, the message is shown with no button.
  const register = useOpener({ type: NavigationTypes.SCREEN, target: 'RegistrationAddresses' }, navigation);
  return (
    <Message
      iconName="ui-location"
      title="Nenhum endereço para a entrega"
      text="Cadastre um endereço e peça o cartão de novo."
      action={register && { label: 'Cadastrar endereço', onPress: () => register() }}
    />
  );
}
