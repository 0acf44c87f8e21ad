import type { ReactNode } from 'react';
import { View } from 'react-native';
import type { AccountRecord } from '@/core/accounts';
import { Avatar } from '@/design-system/components/icon/Avatar';
import { Icon } from '@/design-system/components/icon/Icon';
import { PressArea } from '@/design-system/press/PressArea';
import { createStyles, useStyles } from '@/design-system/theme';
import { typeOf } from './account-types';

interface Props {
  account: AccountRecord;
  /** Absent where only this account may log in. */
  onSwitch?(): void;
  children: ReactNode;
}

/** The account that logs in, and under it what the login asks for. */
export function AccountCard({ account, onSwitch, children }: Props) {
  const styles = useStyles(AccountCardStyles);
  const { nickname, image } = account;
  const description = typeOf(account).describe(account);
  return (
    <View style={styles.card}>
      <PressArea onPress={onSwitch} accessibilityHint={onSwitch && 'Troca de conta'} style={styles.account}>
        <Avatar
          source={image ? { base64: image } : undefined}
          label={nickname}
          description={description}
          rightView={onSwitch && <Icon name="ui-chevron-small-down" color={styles.softColor} />}
        />
      </PressArea>
      {children}
    </View>
  );
}

export const AccountCardStyles = createStyles((tokens) => ({
  card: { padding: 20, gap: 12, borderRadius: 20, backgroundColor: tokens.ColorBackgroundNeutralDefault },
  account: { margin: -8, padding: 8, borderRadius: 14 },
  softColor: tokens.ColorIconSoft,
}));
