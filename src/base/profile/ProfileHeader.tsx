import { View } from 'react-native';
import { getAccountDescriptor } from '@/base/menu/getAccountDescriptor';
import { ProfilePhoto, useProfileImage } from '@/base/registration';
import type { Navigation } from '@/core/navigation';
import { KovUser } from '@/core/user';
import { Card } from '@/design-system/components/card/Card';
import { Avatar } from '@/design-system/components/icon/Avatar';
import { Button } from '@/design-system/components/press/Button';
import { IconButton } from '@/design-system/components/press/IconButton';
import { createStyles, useStyles } from '@/design-system/theme';
import { changeAccess, logout } from './leave';

/** The customer's name and picture, with buttons for logging out and for changing the account. */
export function ProfileHeader({ navigation }: { navigation: Navigation }) {
  const styles = useStyles(ProfileHeaderStyles);
  const source = useProfileImage();
  const { account } = KovUser;
  if (!account) return null;
  return (
    <Card>
      <Avatar
        isOwn
        size="large"
        source={source}
        label={account.nickname}
        description={getAccountDescriptor()?.replace(' · ', '\n')}
        rightView={
          <IconButton
            iconProps={{ name: 'ui-camera' }}
            accessibilityLabel="Trocar foto"
            onPress={() => ProfilePhoto.editProfilePhoto(navigation)}
          />
        }
      />
      <View style={styles.ways}>
        <Button label="Trocar de conta" kind="secondary" size="small" onPress={() => changeAccess(navigation)} />
        <Button label="Sair" kind="secondary" size="small" onPress={() => logout(navigation)} />
      </View>
    </Card>
  );
}

const ProfileHeaderStyles = createStyles((tokens) => ({
  ways: { flexDirection: 'row', flexWrap: 'wrap', gap: tokens.SizeSpaceSmall, marginTop: tokens.SizeSpaceRegular },
}));
