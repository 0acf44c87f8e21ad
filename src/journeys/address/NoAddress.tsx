import { type Navigation, screenRecord } from '@/core/navigation';
import { open } from '@/core/open';
import { useCanOpen } from '../entries';
import { Message } from '../pages/Message';

interface Props {
  navigation: Navigation;
  /** What would be sent, such as "o cartão". */
  what: string;
}

const addresses = screenRecord('RegistrationAddresses');

export function NoAddress({ navigation, what }: Props) {
  const canRegister = useCanOpen(addresses);
  const register = { label: 'Cadastrar endereço', onPress: () => void open(addresses, navigation) };
  return (
    <Message
      iconName="ui-location"
      title="Nenhum endereço para a entrega"
      text={`Cadastre um endereço e peça ${what} de novo.`}
      action={canRegister ? register : undefined}
    />
  );
}
