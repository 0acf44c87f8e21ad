/*
 * Gives access to an account's mode, the record of that mode and its biometric parameters.
 */
import { tokenName, tokenOf } from './biometry';
import { modeOf, modeRecord } from './identity';

export const AccountUtil = {
  _getAccountMode: modeOf,
  _getAccountChildFromAccount: modeRecord,
  getBiometricParamsForToken: tokenName,
  getBiometricParamsFromAccount: tokenOf,
};
