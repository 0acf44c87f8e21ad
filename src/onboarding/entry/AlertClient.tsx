/*
 * Tells applicants that they already have a card and sends them to the login with the CPF of their
 * request. The card's name comes from an optional answer in the route parameters; without it, the
 * text just says "cartão". Closing pops the screen.
 */
import type { ScreenProps } from '@/core/navigation';
import { ResultScreen } from '@/journeys/pages/ResultScreen';
import { goToLoginCpf } from '../core/logins';
import type { CardRequest } from './operations';

type Props = ScreenProps<{
  navigationParameters: CardRequest;
  jsonResult?: { consultaCartaoCorrentista?: { nomeCartao?: string } };
}>;

/** For applicants who want a card but already have one. */
export default function AlertClient({ navigation, route: { params } }: Props) {
  return (
    <ResultScreen
      kind="notice"
      iconName="credit-card"
      title="Você já tem um cartão"
      text={`Entre com seu CPF e senha para usar o ${params.jsonResult?.consultaCartaoCorrentista?.nomeCartao ?? 'cartão'} ou pedir outro.`}
      next={{ label: 'Entrar com meu CPF', onPress: () => goToLoginCpf(navigation, params.navigationParameters.cpf) }}
      onClose={() => navigation.pop()}
    />
  );
}
