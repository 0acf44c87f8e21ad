import { BiometryManager, hasBiometry, LoginBiometryAutorizationModal, withdrawBiometry } from '@/base/login';
import { SettingSwitch } from '@/base/shared/drawn/SettingSwitch';
import type { AccountRecord } from '@/core/accounts';

/** Switches biometric login on or off for an account. */
export function BiometrySwitch({ account }: { account: AccountRecord }) {
  async function changeSwitchBiometry(next: boolean) {
    BiometryManager.stopBiometricAuthorizationRequests().catch(() => {}); // if this fails, the offer merely appears once more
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
