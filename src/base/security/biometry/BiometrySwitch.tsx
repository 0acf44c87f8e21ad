import { useState } from 'react';
import { BiometryManager, hasBiometry, LoginBiometryAutorizationModal } from '@/base/login';
import { SettingSwitch } from '@/base/shared/SettingSwitch';
import type { AccountRecord } from '@/core/accounts';

/** Turns login by finger or face on or off for an account, on a phone that can do it. */
export function BiometrySwitch({ account }: { account: AccountRecord }) {
  const [isOn, setOn] = useState(() => hasBiometry(account));

  async function changeSwitchBiometry(next: boolean) {
    void BiometryManager.stopBiometricAuthorizationRequests();
    setOn(next);
    if (!next) await BiometryManager.clearBiometryForAccount(account);
    else if ((await LoginBiometryAutorizationModal.showForAccount(account)) === 'fail') setOn(false);
  }

  return (
    <SettingSwitch
      iconName={BiometryManager.getBiometryImageName()}
      title={BiometryManager.getBiometryInfoLabel()}
      value={isOn}
      onValueChange={(next) => void changeSwitchBiometry(next)}
    />
  );
}
