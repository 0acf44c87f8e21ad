import { modeRecord, tokenName, tokenOf } from './biometry';
import { modeOf } from './identity';

export const AccountUtil = {
  _getAccountMode: modeOf,
  _getAccountChildFromAccount: modeRecord,
  getBiometricParamsForToken: tokenName,
  getBiometricParamsFromAccount: tokenOf,
};
