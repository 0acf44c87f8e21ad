import { type Navigation, screenRecord } from '@/core/navigation';
import { useOpener } from '../entries';
import { Message } from '../pages/Message';

interface Props {
  navigation: Navigation;
  /** What would be sent, such as "o cartão". */
  what: string;
}

export function NoAddress({ navigation, what }: Props) {
  const register = useOpener(screenRecord('RegistrationAddresses'), navigation);
  return (
    <Message
      iconName="ui-location"
      title="Nenhum endereço para a entrega"
      text={`Cadastre um endereço e peça ${what} de novo.`}
      action={register && { label: 'Cadastrar endereço', onPress: () => register() }}
    />
  );
}
