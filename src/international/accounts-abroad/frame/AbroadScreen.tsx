import type { ComponentProps } from 'react';
import { NavbarHeader } from '@/design-system/components/bar/NavbarHeader';
import { ScreenContainer, type ScreenContainerPropsType } from '@/design-system/components/screen/ScreenContainer';
import { Loaded } from '@/journeys/pages/Loaded';
import { useRotulos } from './store';

/** A screen whose header speaks the customer's language. */
export function AbroadScreen({ title, ...screen }: Omit<ScreenContainerPropsType, 'header'> & { title: string }) {
  const { voltar } = useRotulos();
  return <ScreenContainer {...screen} header={<NavbarHeader title={title} backLabel={voltar} />} />;
}

/** `Loaded` in the customer's language. */
export function LoadedAbroad<T>(props: ComponentProps<typeof Loaded<T>>) {
  const { naoCarregou, tentarDeNovo, entrarDeNovo } = useRotulos();
  return <Loaded {...props} texts={{ failed: naoCarregou, retry: tentarDeNovo, logIn: entrarDeNovo }} />;
}

/** For a list that scrolls by itself and brings its own margins. */
export const AbroadList = (screen: ComponentProps<typeof AbroadScreen>) => (
  <AbroadScreen {...screen} scrollable={false} withoutHorizontalPadding withoutVerticalPadding />
);
