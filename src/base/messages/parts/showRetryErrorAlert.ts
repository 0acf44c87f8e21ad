import { kit } from '@/core/ports';

/** For what went wrong with the messages on this phone, where there is no more to say. */
export const showRetryErrorAlert = () => kit().KovAlert.alert('Ocorreu um erro, tente novamente!', 'ERROR', 'Opa...');
