import { useAnswer } from '@/core/query';
import { newestFirst } from '@/core/request';
import { useConta } from '../frame/store';
import { getNotificacoes, type Notificacao } from './operations';

const sorted = (notices: Notificacao[]) => newestFirst(notices, ({ data }) => data);

export const useNotices = () => useAnswer(getNotificacoes, { siglaAgencia: useConta().siglaAgencia }, { select: sorted });

/** The number of unread messages. Undefined if it isn't known. */
export const useUnread = (): number | undefined => useNotices().data?.filter(({ lida }) => !lida).length;
