import { useQuery } from '@tanstack/react-query';
import { modeOf } from '@/core/accounts';
import { queryClient } from '@/core/query';
import { Money } from '@/core/text';
import { KovUser } from '@/core/user';
import { Card } from '@/design-system/components/card/Card';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { Caption } from '@/design-system/components/text/Caption';
import { Title } from '@/design-system/components/text/Title';
import { readBalance } from '../operations';

export default function HomeScreen() {
  const { account } = KovUser;
  const hasBalance = account && modeOf(account) !== 'NC';
  const balance = useQuery({ queryKey: ['balance'], queryFn: () => readBalance(), enabled: hasBalance }, queryClient);
  return (
    <ScreenContainer>
      <Title size="large">{`Olá, ${account?.nickname}`}</Title>
      {hasBalance && (
        <Card>
          <Caption>Saldo disponível</Caption>
          <Title size="display">{balance.data === undefined ? ' ' : `R$ ${Money.format(balance.data)}`}</Title>
          {balance.error && <Caption>{balance.error.message}</Caption>}
        </Card>
      )}
    </ScreenContainer>
  );
}
