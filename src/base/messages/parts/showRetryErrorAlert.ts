import { KovAlert } from '@/ui-kit/overlays/KovAlert';

/** A general error for actions on messages. */
export const showRetryErrorAlert = () => KovAlert.alert('Ocorreu um erro, tente novamente!', 'ERROR', 'Opa...');
