import { customerText, isWrongPassword, KovError, wrongPasswordText } from '@/core/errors';
import type { Navigation } from '@/core/navigation';
import { tell } from '@/journeys/asking/ask';
import { alertError } from '@/journeys/task/run';
import { Unconfirmed } from '@/journeys/task/uncertain';
import { wayOut } from '@/journeys/task/wayOut';
import { showPage } from './records';

/** For use as `run(task, tellFailure(navigation))`. Without a connection, the customer stays on the screen and can try again. */
export const tellFailure = (navigation: Navigation) => (error: Error) => {
  if (error instanceof Unconfirmed || wayOut(error)) return alertError(error);
  const hasWrongPassword = error instanceof KovError && isWrongPassword(error);
  const text = hasWrongPassword ? wrongPasswordText(error) : customerText(error);
  if (error instanceof KovError && error.code === KovError.ERROR_CODES.NETWORK_ERROR) {
    return tell({ icon: 'payment-attention', title: 'Sem conexão', text });
  }
  const onClose = () => navigation.goBack();
  // After a wrong password, the customer returns to the screen that asked for it.
  const next = hasWrongPassword
    ? { label: 'Tentar de novo', onPress: onClose }
    : { label: 'Entendi', onPress: () => navigation.popToTop() };
  showPage(navigation, 'FeedbackFlow', {
    kind: 'failed',
    titleHeader: 'Cartões',
    iconName: 'payment-attention',
    title: 'Não foi possível continuar',
    text,
    next,
    onClose,
  });
};
