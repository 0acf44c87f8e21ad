import { NavigationContext } from '@react-navigation/native';
import { useContext, useEffect } from 'react';
import { currentLogin } from '@/core/user';
import { abroad, type Conta } from './store';

/**
 * A message or a menu can open this area again on top of itself, and the customer may select another account there. When they come
 * back to this screen, its own account is selected again. Otherwise a transfer would show another account than the one that pays.
 */
export function useOwnConta() {
  const navigation = useContext(NavigationContext);
  useEffect(() => {
    const login = currentLogin();
    let own: Conta | undefined;
    const stopBlur = navigation?.addListener('blur', () => {
      own = abroad.getState().contaSelecionada;
    });
    const stopFocus = navigation?.addListener('focus', () => {
      if (own && !login.isOver) abroad.setState({ contaSelecionada: own });
    });
    return () => {
      stopBlur?.();
      stopFocus?.();
    };
  }, [navigation]);
}
