import type { TabScreenProps } from '@/base/home';
import { LogoutService } from '@/base/login';
import { KovUser } from '@/core/user';
import { Card } from '@/design-system/components/card/Card';
import { Avatar } from '@/design-system/components/icon/Avatar';
import { Button } from '@/design-system/components/press/Button';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { Title } from '@/design-system/components/text/Title';

export default function ProfileScreen({ screenTitle, navigation }: TabScreenProps) {
  const { account } = KovUser;
  return (
    <ScreenContainer>
      <Title size="large">{screenTitle}</Title>
      <Card>
        <Avatar source={account?.image ? { base64: account.image } : undefined} label={account?.nickname} />
      </Card>
      <Button label="Sair" kind="secondary" width="auto" onPress={() => LogoutService.logout(navigation)} />
    </ScreenContainer>
  );
}
