import { Message } from '@/journeys/pages/Message';

/** The bank has answered, but without the balances. */
export const NoBalances = ({ onRetry }: { onRetry(): void }) => (
  <Message
    iconName="ui-warning"
    title="Erro ao recuperar os dados, tente novamente"
    action={{ label: 'Tentar de novo', onPress: onRetry }}
  />
);
