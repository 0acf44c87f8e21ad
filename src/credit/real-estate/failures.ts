import { alertError } from '@/journeys/task/run';
import { KovAlert } from '@/ui-kit/overlays/KovAlert';

/** Shows an error, or a message about invalid input: `callErrorAction({ message: 'É necessário …' })`. */
export function callErrorAction(error?: { message?: string }) {
  if (error instanceof Error && error.message) alertError(error);
  else KovAlert.alert(error?.message || 'Algo deu errado, tente novamente mais tarde.', 'ERROR', 'Atenção');
}
