import { useResource } from '../frame/resources';
import { useConta } from '../frame/store';
import { getNotificacoes } from './operations';

export const useNotices = () => useResource(getNotificacoes, { siglaAgencia: useConta().siglaAgencia });

/** How many notices the customer hasn't opened. */
export const useUnread = (): number => useNotices().data?.filter(({ lida }) => !lida).length ?? 0;
