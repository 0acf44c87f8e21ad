import { type ReactNode, useEffect } from 'react';
import type { Navigation } from '@/core/navigation';
import { Loaded } from '@/journeys/pages/Loaded';
import type { OwnKey } from './operations';
import { goToRegistrationFlux, offerRegistration, type Purpose, useOwnKeys } from './ownKeys';

interface Props {
  purpose: Purpose;
  navigation: Navigation;
  /** Only called if there is at least one key. */
  children(keys: OwnKey[]): ReactNode;
}

/**
 * Wraps content that needs one of the customer's Pix keys. Without a key it offers to register one: accepting leads back to the
 * content afterwards, declining closes the screen. Footers can use `useOwnKeys`, which shares the same request.
 */
export function OwnKeyGate({ purpose, navigation, children }: Props) {
  const query = useOwnKeys();
  const hasNone = query.data?.length === 0;
  useEffect(() => {
    if (!hasNone) return;
    let isShown = true;
    void offerRegistration(purpose, navigation).then((isWanted) => !isWanted && isShown && navigation.goBack());
    return () => {
      isShown = false;
    };
  }, [hasNone, purpose, navigation]);
  const empty = {
    iconName: 'user-key',
    title: 'Você ainda não tem uma chave Pix',
    text: 'É por ela que o dinheiro chega à sua conta.',
    action: { label: 'Cadastrar chave', onPress: () => goToRegistrationFlux(navigation) },
  };
  return (
    <Loaded query={query} empty={empty}>
      {children}
    </Loaded>
  );
}
