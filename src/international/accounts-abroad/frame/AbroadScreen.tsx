import { NavigationContext } from '@react-navigation/native';
import { type ComponentProps, useContext, useEffect } from 'react';
import { currentLogin } from '@/core/user';
import { NavbarHeader } from '@/design-system/components/bar/NavbarHeader';
import { ScreenContainer, type ScreenContainerPropsType } from '@/design-system/components/screen/ScreenContainer';
import { ListScreen } from '@/journeys/lists/ListScreen';
import { Loaded, type LoadedProps } from '@/journeys/pages/Loaded';
import { TabPage } from '@/journeys/pages/TabPage';
import { failureText } from './failures';
import { abroad, type Conta, useRotulos } from './store';

/**
 * A message or a menu can open this area again on top of itself, and the customer may select another account there. When they come
 * back to this screen, its own account is selected again. Otherwise a transfer would show another account than the one that pays.
 */
function useOwnConta() {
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

interface Props extends Omit<ScreenContainerPropsType, 'header'> {
  title: string;
  /** Called when the customer pulls the screen down. */
  onRefresh?(): Promise<unknown>;
  /** Called when the customer closes the whole journey. */
  onClose?(): void;
}

/** A screen whose header uses the customer's language. */
export function AbroadScreen({ title, onRefresh, onClose, ...screen }: Props) {
  const { voltar } = useRotulos();
  useOwnConta();
  const header = <NavbarHeader title={title} backLabel={voltar} onClose={onClose} />;
  if (!onRefresh) return <ScreenContainer {...screen} header={header} />;
  return (
    <ListScreen {...screen} header={header}>
      <TabPage onRefresh={onRefresh}>{screen.children}</TabPage>
    </ListScreen>
  );
}

/** `Loaded` with texts in the customer's language. */
export const LoadedAbroad = ((props: LoadedProps<unknown>) => <Loaded {...props} why={failureText} />) as typeof Loaded;

/** For lists that have their own scrolling and margins. */
export const AbroadList = (screen: ComponentProps<typeof AbroadScreen>) => (
  <AbroadScreen {...screen} scrollable={false} withoutHorizontalPadding withoutVerticalPadding />
);
