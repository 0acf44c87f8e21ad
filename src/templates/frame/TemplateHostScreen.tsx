import { NavbarHeader } from '@/design-system/components/bar/NavbarHeader';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { Loaded } from '@/journeys/pages/Loaded';

interface Props {
  headerTitle?: string;
  templateError?: Error | null;
  onRetry?(): unknown;
}

/** Shown instead of a template while it is loading or if that has failed. */
export const TemplateHostScreen = ({ headerTitle, templateError = null, onRetry = () => {} }: Props) => (
  <ScreenContainer header={<NavbarHeader title={headerTitle} />}>
    <Loaded query={{ data: undefined, error: templateError, refetch: onRetry }}>{() => null}</Loaded>
  </ScreenContainer>
);
