import type { ComponentProps } from 'react';
import { NavbarHeader } from '@/design-system/components/bar/NavbarHeader';
import { ScreenContainer, type ScreenContainerPropsType } from '@/design-system/components/screen/ScreenContainer';
import { ListScreen } from '@/journeys/lists/ListScreen';
import { Loaded, type LoadedProps } from '@/journeys/pages/Loaded';
import { TabPage } from '@/journeys/pages/TabPage';
import { failureText } from './failures';
import { useRotulos } from './store';
import { useOwnConta } from './useOwnConta';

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
