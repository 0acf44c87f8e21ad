import { useAnswer } from '@/core/query';
import { useConta } from '../frame/store';
import { getNotificacoes } from './operations';

export const useNotices = () => useAnswer(getNotificacoes, { siglaAgencia: useConta().siglaAgencia });

/** The number of unread messages. */
export const useUnread = (): number => useNotices().data?.filter(({ lida }) => !lida).length ?? 0;
