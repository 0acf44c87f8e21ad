import { inLanguage } from '@/design-system/translations/language';
import { failureMessage } from '../pages/failure';
import { Message } from '../pages/Message';
import type { Records } from './records';

interface Props {
  list: Pick<Records<any, any>, 'records' | 'error' | 'hasMoreFailed' | 'reload'>;
  /** Converts a failure into a text for the customer. */
  why?(error: Error): string;
}

/** For the top of a list that stays on the screen though it couldn't be reloaded. */
export function NotReloaded({ list: { records, error, hasMoreFailed, reload }, why }: Props) {
  if (!records || !error || hasMoreFailed) return null;
  const title = inLanguage('Não foi possível atualizar', 'This could not be updated');
  return <Message {...failureMessage({ error, why, isPart: true, title, onRetry: reload })} />;
}
