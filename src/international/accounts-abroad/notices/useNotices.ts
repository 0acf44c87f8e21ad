import { useAnswer } from '@/core/query';
import { compareCodes } from '@/core/text';
import { useConta } from '../frame/store';
import { getNotificacoes, type Notificacao } from './operations';

const newestFirst = (notices: Notificacao[]): Notificacao[] =>
  [...notices].sort(({ data: one = '' }, { data: other = '' }) => compareCodes(other, one));

export const useNotices = () => useAnswer(getNotificacoes, { siglaAgencia: useConta().siglaAgencia }, { select: newestFirst });

/** The number of unread messages. Undefined if it isn't known. */
export const useUnread = (): number | undefined => useNotices().data?.filter(({ lida }) => !lida).length;
