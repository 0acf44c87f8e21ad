import type { Answered } from '@/core/query';
import { Message } from '@/journeys/pages/Message';
import { tryAgain } from '@/journeys/task/retry';
import { run } from '@/journeys/task/run';

/** The bank has answered, but without the balances. */
export const NoBalances = ({ refetch }: Pick<Answered<unknown>, 'refetch'>) => (
  <Message
    iconName="ui-warning"
    title="Erro ao recuperar os dados, tente novamente"
    action={{ label: tryAgain(), onPress: () => void run(() => refetch({ throwOnError: true })) }}
  />
);
