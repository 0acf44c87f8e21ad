import { useAnswer } from '@/core/query';
import { useConta } from '../frame/store';
import { getNotificacoes } from './operations';

export const useNotices = () => useAnswer(getNotificacoes, { siglaAgencia: useConta().siglaAgencia });

/** The number of unread messages. Undefined if it isn't known. */
export const useUnread = (): number | undefined => useNotices().data?.filter(({ lida }) => !lida).length;
