/*
 * Shows the messages of the account that KovUser holds while rendering. The title row with its
 * link to the notification settings is built here and handed on as the list's header.
 */
import { View } from 'react-native';
import type { TabScreenProps } from '@/base/tabs';
import { TabTitle } from '@/base/tabs/TabTitle';
import { KovUser } from '@/core/user';
import { IconButton } from '@/design-system/components/press/IconButton';
import { ListScreen } from '@/journeys/lists/ListScreen';
import { AccountMessages } from './AccountMessages';

/** The messages of the account in use. */
export default function NotificationTab({ navigation, ...title }: TabScreenProps) {
  const { account } = KovUser;
  const header = (
    <View style={heading}>
      <TabTitle {...title} />
      <IconButton
        iconProps={{ name: 'ui-settings' }}
        accessibilityLabel="Ajustes de notificações"
        onPress={() => navigation.navigate('NotificationSettingsScreen')}
      />
    </View>
  );
  // The header reaches the screen only through AccountMessages, so without an account neither the
  // title nor the settings button appears.
  return <ListScreen>{account && <AccountMessages account={account} navigation={navigation} header={header} />}</ListScreen>;
}

const heading = { flexDirection: 'row', justifyContent: 'space-between', paddingTop: 16 } as const;
