import { customerText, KovError } from '@/core/errors';
import type { Navigation } from '@/core/navigation';
import { tellInSheet } from '@/journeys/asking/tellInSheet';
import { wayToNewLogin } from '@/journeys/task/expired';
import { alertError } from '@/journeys/task/run';
import { Unconfirmed } from '@/journeys/task/uncertain';
import { showPage } from './records';

/** For `run(task, tellFailure(navigation))`. Without a connection the customer stays where a second try is one press away. */
export const tellFailure = (navigation: Navigation) => (error: Error) => {
  if (error instanceof Unconfirmed || wayToNewLogin(error)) return alertError(error);
  const text = customerText(error);
  if (error instanceof KovError && error.code === KovError.ERROR_CODES.NETWORK_ERROR) {
    return tellInSheet({ id: 'UnhandledPromiseBottomSheet_ID', icon: 'payment-attention', title: 'Sem conexão', text });
  }
  const onClose = () => navigation.goBack();
  showPage(navigation, 'FeedbackFlow', {
    kind: 'failed',
    title: 'Não foi possível continuar',
    text,
    next: { label: 'Voltar', onPress: onClose },
    onClose,
  });
};
