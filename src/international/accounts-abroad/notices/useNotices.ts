import { useResource } from '../frame/resources';
import { useConta } from '../frame/store';
import { getNotificacoes } from './operations';

export const useNotices = () => useResource(getNotificacoes, { siglaAgencia: useConta().siglaAgencia });

/** The number of unread messages. */
export const useUnread = (): number => useNotices().data?.filter(({ lida }) => !lida).length ?? 0;
