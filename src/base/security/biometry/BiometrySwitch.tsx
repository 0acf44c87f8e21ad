import { useState } from 'react';
import { View } from 'react-native';
import { BiometryManager, hasBiometry, LoginBiometryAutorizationModal } from '@/base/login';
import type { AccountRecord } from '@/core/accounts';
import { Icon } from '@/design-system/components/icon/Icon';
import { createStyles, useStyles } from '@/design-system/theme';
import { KovSwitch } from '@/ui-kit/choice/KovSwitch';

/** Turns login by finger or face on or off for an account, on a phone that can do it. */
export function BiometrySwitch({ account }: { account: AccountRecord }) {
  const styles = useStyles(BiometrySwitchStyles);
  const [isOn, setOn] = useState(() => hasBiometry(account));

  async function changeSwitchBiometry(next: boolean) {
    void BiometryManager.stopBiometricAuthorizationRequests();
    setOn(next);
    if (!next) await BiometryManager.clearBiometryForAccount(account);
    else if ((await LoginBiometryAutorizationModal.showForAccount(account)) === 'fail') setOn(false);
  }

  return (
    <View style={styles.row}>
      <Icon name={BiometryManager.getBiometryImageName()} color={styles.iconColor} />
      <KovSwitch
        title={BiometryManager.getBiometryInfoLabel()}
        value={isOn}
        onValueChange={(next) => void changeSwitchBiometry(next)}
        withMargins={false}
        borderless
        style={styles.switch}
      />
    </View>
  );
}

const BiometrySwitchStyles = createStyles((tokens) => ({
  row: { flexDirection: 'row', alignItems: 'center', gap: tokens.SizeSpaceSemiregular, minHeight: 48 },
  switch: { flex: 1 },
  iconColor: tokens.ColorIconHighlight,
}));
