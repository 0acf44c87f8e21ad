import { KovBundleNavigation } from '@/core/bundles';
import type { ScreenProps } from '@/core/navigation';
import { GuidedPage } from './GuidedPage';

export interface Failure {
  title?: string;
  message?: string;
  /** Whether the customer can return to the step and try again. */
  retry?: boolean;
}

/**
 * Shown on top of the step that failed, so that its fields keep their values. If there is no step below, the journey has ended.
 */
export default function ErrorPage({ navigation, route }: ScreenProps<Failure>) {
  const { title, message, retry } = route.params;
  const handleConfirmError = () =>
    navigation.getState().routes.length > 1 ? navigation.goBack() : KovBundleNavigation.closeBundle();
  return (
    <GuidedPage
      navigation={navigation}
      title={title || 'Hmm, não será possível continuar com a sua solicitação.'}
      description={message || 'Infelizmente não conseguimos validar os dados informados.'}
      label={retry ? 'TENTAR NOVAMENTE' : 'Ok'}
      critical={!retry}
      onSubmit={handleConfirmError}
    />
  );
}
