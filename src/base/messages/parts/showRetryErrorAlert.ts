import { kit } from '@/core/ports';

/** A general error for actions on messages. */
export const showRetryErrorAlert = () => kit().KovAlert.alert('Ocorreu um erro, tente novamente!', 'ERROR', 'Opa...');
