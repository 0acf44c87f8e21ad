import { BiometryManager, hasBiometry, LoginBiometryAutorizationModal, withdrawBiometry } from '@/base/login';
import { SettingSwitch } from '@/base/shared/drawn/SettingSwitch';
import type { AccountRecord } from '@/core/accounts';

/** Turns login by finger or face on or off for an account, on a phone that can do it. */
export function BiometrySwitch({ account }: { account: AccountRecord }) {
  async function changeSwitchBiometry(next: boolean) {
    BiometryManager.stopBiometricAuthorizationRequests().catch(() => {}); // at worst the offer comes once more
    return next ? (await LoginBiometryAutorizationModal.showForAccount(account)) === 'success' : withdrawBiometry(account);
  }

  return (
    <SettingSwitch
      iconName={BiometryManager.getBiometryImageName()}
      title={BiometryManager.getBiometryInfoLabel()}
      value={hasBiometry(account)}
      onValueChange={changeSwitchBiometry}
    />
  );
}
