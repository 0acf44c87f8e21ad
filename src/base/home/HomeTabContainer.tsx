import { useQuery } from '@tanstack/react-query';
import { LogoutService } from '@/base/login';
import { modeOf } from '@/core/accounts';
import { queryClient } from '@/core/query';
import { Money } from '@/core/text';
import { KovUser } from '@/core/user';
import { Card } from '@/design-system/components/card/Card';
import { Button } from '@/design-system/components/press/Button';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { Caption } from '@/design-system/components/text/Caption';
import { Title } from '@/design-system/components/text/Title';
import { readBalance } from './operations';

export default function HomeTabContainer() {
  const { account } = KovUser;
  const hasBalance = account && modeOf(account) !== 'NC';
  const balance = useQuery({ queryKey: ['balance'], queryFn: () => readBalance(), enabled: hasBalance }, queryClient);
  return (
    <ScreenContainer footer={<Button label="Sair" kind="secondary" width="auto" onPress={() => LogoutService.logout()} />}>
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
