// For use by other areas. Screens are opened by name.

export { BiometryManager } from './biometry/BiometryManager';
export { hasBiometry, mayHaveBiometry } from './biometry/hasBiometry';
export { LoginBiometryAutorizationModal } from './biometry/LoginBiometryAutorizationModal';
export { withdrawBiometry } from './biometry/withdrawBiometry';
export type { EnterPasswordParams } from './company/company';
export { parseParamsPJ } from './company/parseParamsPJ';
export { forgotPasswordFirstStep } from './company/password-change';
export { type Credentials, credentialsOf } from './flow/credentials';
export { LoginSessionCoordinator } from './flow/LoginSessionCoordinator';
export { LOGIN_MODE } from './flow/login-mode';
export { CHANGE_ACCESS_PASSWORD, CHANGE_TRANSACTIONAL_PASSWORD } from './flow/other-screens';
export { getLoginParameters, toNC, toPF, toPJ } from './flow/phone-side';
export { LogoutService } from './flow/session';
export { signIn } from './flow/sign-in';
export { getDeviceID, getMciFromAccountLastLogged } from './flow/target-server';
export { chooseHolder } from './new-account/chooseHolder';
export { changePasswordPj, executeGetUserData, type SafeModeUser } from './operations';
export { handleSafeModeError } from './safe-mode/safe-mode';
export { describeNumbers } from './screen/account-types';
export { mayEnableKovCode, openKovCode } from './shortcuts/openKovCode';
