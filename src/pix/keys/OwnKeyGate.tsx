import { type ReactNode, useEffect } from 'react';
import type { Navigation } from '@/core/navigation';
import { Loaded } from '@/journeys/pages/Loaded';
import { Message } from '@/journeys/pages/Message';
import type { OwnKey } from './operations';
import { goToRegistrationFlux, offerRegistration, type Purpose, useOwnKeys } from './ownKeys';

interface Props {
  purpose: Purpose;
  navigation: Navigation;
  /** There is at least one key. */
  children(keys: OwnKey[]): ReactNode;
}

/**
 * The content of a screen that needs a key of the customer's. Who has none is offered a registration, and finds the content
 * on coming back from it; who declines leaves the screen. A footer can ask `useOwnKeys`, which shares the answer.
 */
export function OwnKeyGate({ children, ...offer }: Props) {
  return <Loaded query={useOwnKeys()}>{(keys) => (keys.length > 0 ? children(keys) : <NoKey {...offer} />)}</Loaded>;
}

function NoKey({ purpose, navigation }: Omit<Props, 'children'>) {
  useEffect(() => {
    let isShown = true;
    void offerRegistration(purpose, navigation).then((isWanted) => !isWanted && isShown && navigation.goBack());
    return () => {
      isShown = false;
    };
  }, [purpose, navigation]);
  return (
    <Message
      iconName="user-key"
      title="Você ainda não tem uma chave Pix"
      text="É por ela que o dinheiro chega à sua conta."
      action={{ label: 'Cadastrar chave', onPress: () => goToRegistrationFlux(navigation) }}
    />
  );
}
