import { NavbarHeader, type NavbarHeaderPropsTypes } from '@/design-system/components/bar/NavbarHeader';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { Loaded } from './Loaded';

interface Props extends NavbarHeaderPropsTypes {
  query: { error: Error | null; refetch(): unknown };
}

/** Shown in place of a screen that can only be drawn with its data, until that has loaded. Says why if it can't be loaded. */
export const LoadingScreen = ({ query: { error, refetch }, ...header }: Props) => (
  <ScreenContainer header={<NavbarHeader {...header} />}>
    <Loaded query={{ data: undefined, error, refetch }}>{() => null}</Loaded>
  </ScreenContainer>
);
