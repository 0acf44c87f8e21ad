import { KovBundleNavigation } from '@/core/bundles';
import type { Navigation } from '@/core/navigation';
import { GuidedPage } from './GuidedPage';

export interface Failure {
  title?: string;
  message?: string;
  /** The step below may be tried again. */
  retry?: boolean;
}

/** Lies above the step that failed, which keeps what was typed. With no step below, the journey is over. */
export default function ErrorPage({ navigation, route }: { navigation: Navigation; route: { params?: Failure } }) {
  const { title, message, retry } = route.params ?? {};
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
