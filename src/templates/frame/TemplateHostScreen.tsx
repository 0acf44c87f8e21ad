import { LoadingScreen } from '@/journeys/pages/LoadingScreen';

interface Props {
  headerTitle?: string;
  templateError?: Error | null;
  onRetry?(): unknown;
}

/** Shown instead of a template while it is loading or if that has failed. */
export const TemplateHostScreen = ({ headerTitle, templateError = null, onRetry = () => {} }: Props) => (
  <LoadingScreen query={{ error: templateError, refetch: onRetry }} title={headerTitle} />
);
