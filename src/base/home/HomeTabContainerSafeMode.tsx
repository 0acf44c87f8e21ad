import { LogoutService, type SafeModeUser } from '@/base/login';
import { Money } from '@/core/text';
import { Card } from '@/design-system/components/card/Card';
import { Button } from '@/design-system/components/press/Button';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { Caption } from '@/design-system/components/text/Caption';
import { Title } from '@/design-system/components/text/Title';

interface Props {
  route: { params: { currentSafeModeUser: SafeModeUser } };
}

/** The home while the bank's main systems rest. */
export default function HomeTabContainerSafeMode({ route: { params } }: Props) {
  const { nickname, accountDescription, saldoDisponivel } = params.currentSafeModeUser;
  return (
    <ScreenContainer footer={<Button label="Sair" kind="secondary" width="auto" onPress={() => LogoutService.logout()} />}>
      <Title size="large">{`Olá, ${nickname.split(' ')[0]}`}</Title>
      <Caption>{accountDescription}</Caption>
      {saldoDisponivel !== undefined && (
        <Card>
          <Caption>Saldo disponível</Caption>
          <Title size="display">{`R$ ${Money.format(Money.cents(saldoDisponivel))}`}</Title>
        </Card>
      )}
    </ScreenContainer>
  );
}
