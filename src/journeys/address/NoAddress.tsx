import { Message } from '../pages/Message';

/** `what` would be sent, such as "o cartão". */
export const NoAddress = ({ what }: { what: string }) => (
  <Message
    iconName="ui-location"
    title="Nenhum endereço para a entrega"
    text={`Cadastre um endereço e peça ${what} de novo.`}
    action={{ label: 'Cadastrar endereço', opens: 'RegistrationAddresses' }}
  />
);
