import { modeRecord, tokenName, tokenOf } from './biometry';
import { modeOf } from './identity';

export const AccountUtil = {
  _getAccountMode: modeOf,
  _getAccountChildFromAccount: modeRecord,
  /** What `KovRNBiometry.getToken` asks for. */
  getBiometricParamsForToken: tokenName,
  /** What `KovRNBiometry.saveBiometry` asks for. */
  getBiometricParamsFromAccount: tokenOf,
};
